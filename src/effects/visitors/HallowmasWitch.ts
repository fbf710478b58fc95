/*
 * Gives `Visitor` a witch who waits and then waves, with music that starts before the figures are
 * set up. The tap sends the request, and the scene fades after the wave.
 */
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { lumo } from '../../lumo.ts';
import { Visitor } from './Visitor.ts';

/**
 * The height is left out because the two sprites need different ones, 250 and 230.
 */
const PLACE = { x: 120, scale: 1.8, below: true };

/** A witch who can be talked into leaving. */
export class HallowmasWitch extends Visitor {
  constructor(meetTime = 0) {
    super('activity/HallowmasWitchSkin', meetTime);
  }

  override SetData(): void {
    this.playMusic('HallowmasBg');
    super.SetData();
  }

  protected override figures() {
    return [
      this.addSprite(ImageEffectType.Eff_WitchWait, this.grp_main, { ...PLACE, y: 250 }),
      this.addSprite(ImageEffectType.Eff_WitchWave, this.grp_main, { ...PLACE, y: 230 }),
    ];
  }

  protected override claim(): void {
    lumo.ActivityData.GReqMeetTheWitchReward(this.meetTime);
    this.later(() => lumo.Sound.loadSound('wave', true));
  }
}
