/*
 * Plays the short scene for a finished main task and then closes itself. `SetData` must come
 * before `StartEffect`, because it makes the burst that the title sets off on its way down.
 * `StartEffect` runs four scripts side by side on one count of frames: title, ribbon, laurel and
 * the fading of the whole group. The fade is the last to end, so it does the closing.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { Celebration } from '../Celebration.ts';
import { spriteOn } from '../spriteOn.ts';

/** The frames at which things happen. */
const AT = { unfolds: 8, drops: 10, overshoots: 22, rests: 24, fades: 60, end: 100 };

/** A main task is done. The game goes on below: it takes no touches. */
export class EffectTaskFinish extends Celebration<{ open: boolean }> {
  declare m_pMainGroup: Group;
  declare Title: Label;
  declare ImageBG: Image;
  declare ImageGrass: Image;
  declare EffectGroup: Group;

  private burst!: EImageSprite;

  constructor() {
    super({ skin: 'task/EffectTaskfinish', taps: 'noTouches', capped: true });
  }

  override SetData(): void {
    this.burst = spriteOn(this, ImageEffectType.Eff_TaskFinish, this.EffectGroup, 2.7);
  }

  override StartEffect(): void {
    super.StartEffect();
    this.dropTitle();
    unfold(this.ImageBG, [0, 100], [121, 100]);
    unfold(this.ImageGrass, [117, 0], [117, 150]);
    NTweenAction.create(this.m_pMainGroup, 0, 0, true)
      .wait(AT.fades)
      .next(AT.end)
      .alphaTo(0)
      .play(() => this.onClose());
  }

  /**
   * Reads the resting height before anything moves, since each step is measured from it. With y at
   * 378 the title starts at 135, passes its place to 394 by frame 22 and is back at 378 by frame
   * 24.
   */
  private dropTitle(): void {
    const { y } = this.Title;
    NTweenAction.create(this.Title)
      .set()
      .scaleTo(98, 0)
      .orderToY(y - 243)
      .wait(AT.drops)
      .call(() => {
        ImageEffect.runAction(this.burst);
        lumo.Sound.loadSound('taskFinished', true);
      })
      .next(AT.overshoots)
      .orderToY(y + 16)
      .scaleTo(98, 147)
      .next(AT.rests)
      .orderToY(y)
      .scaleTo(80)
      .play();
  }
}

type Percent = [wide: number, high: number];

/**
 * Scales are in percent, width first. The ribbon opens sideways from 0 to 121 and the laurel
 * upwards from 0 to 150; both end at 100.
 */
function unfold(picture: Image, flat: Percent, widest: Percent): void {
  NTweenAction.create(picture)
    .set()
    .scaleTo(...flat)
    .wait(AT.unfolds)
    .next(AT.overshoots)
    .scaleTo(...widest)
    .next(AT.rests)
    .scaleTo(100)
    .play();
}
