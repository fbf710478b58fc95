import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { runAll } from '../badge/badgeMoves.ts';
import { Celebration } from '../Celebration.ts';
import { spriteOn } from '../spriteOn.ts';

const RESULTS = {
  level: [291408, 'FPraise_Level_png'],
  star: [291280, 'FPraise_Star_png'],
} as const;

/** A word that hops on its ribbon, and fades. */
export class EffectIslandSecretaryUpgrade extends Celebration<keyof typeof RESULTS> {
  declare title: Group;
  declare lights: Group;
  declare lblResult: Label;
  declare honour: Image;

  private sprites: EImageSprite[] = [];

  constructor() {
    super({ skin: 'island/EffectIslandSecretaryUpgradeSkin', taps: 'ignored', capped: true });
  }

  override SetData(step: keyof typeof RESULTS): void {
    const [line, picture] = RESULTS[step];
    this.lblResult.text = text(line);
    this.honour.source = picture;
    this.sprites = [
      spriteOn(this, ImageEffectType.Eff_HaloYellow, this.lights, 2, 20),
      spriteOn(this, ImageEffectType.Eff_Yanhua, this.lights, 3, 60),
    ];
  }

  override StartEffect(): void {
    super.StartEffect();
    runAll(this.sprites);
    NTweenAction.create(this.title)
      .set()
      .alphaTo(1)
      .wait(41)
      .next(130)
      .alphaTo(0)
      .play(() => this.onClose());
    NTweenAction.create(this.lblResult)
      .wait(1)
      .set()
      .alphaTo(1)
      .wait(11)
      .next(16)
      .offsetTo(0, 77)
      .scaleTo(100, 125)
      .next(22)
      .offsetTo(0, 129)
      .scaleTo(100, 68)
      .next(28)
      .offsetTo(0, 0)
      .scaleTo(100)
      .play();
  }
}
