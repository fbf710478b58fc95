/*
 * Gives `Visitor` its three figures and the request for the gift. The first figure waits for the
 * tap; the other two then play in turn before the scene fades.
 */
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { lumo } from '../../lumo.ts';
import { Visitor } from './Visitor.ts';

/** The god of wealth looks in with a gift. */
export class EffectGodOfWealth extends Visitor {
  constructor(meetTime = 0) {
    super('activity/GodOfWealth/EffectGodOfWealthSkin', meetTime);
  }

  protected override figures() {
    const figure = (effect: string, x: number) =>
      this.addSprite(effect, this.grp_main, { x, y: 230, scale: 1.8, below: true });
    return [
      figure(ImageEffectType.Eff_GodOfWealthWait, 7),
      figure(ImageEffectType.Eff_GodOfWealthWave, -5),
      figure(ImageEffectType.Eff_GodOfWealthEnd, 10),
    ];
  }

  protected override claim(): void {
    // Nothing here reads the answer, so the farewell plays on regardless.
    lumo.ActivityData.GReqMeetGodOfWealthReward(this.meetTime);
    this.later(() => lumo.Sound.loadSound('GodOfWealth', true));
  }
}
