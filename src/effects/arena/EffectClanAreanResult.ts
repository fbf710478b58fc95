/*
 * Shows a badge and a title for two seconds, in colour for a win and in grey for a defeat.
 * `SetData` settles the outcome in `hasWon` and prepares the sprites; `StartEffect` reads both, so
 * it must come second. Its moves run side by side on one frame count, and a timer then closes the
 * scene.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { letGo } from '../../net/holds.ts';
import { Celebration } from '../Celebration.ts';
import { throwConfetti } from '../confetti.ts';
import { raiseCrowd } from '../raiseCrowd.ts';
import { spriteOn } from '../spriteOn.ts';

const TEXT = { taken: 322509, defeated: 322510 };
const GREY = { textColor: 0xa8a8a8, strokeColor: 0x424040 };
const LASTS = 2000;

/** The arena's verdict: the post that was taken, or defeat. */
export class EffectClanAreanResult extends Celebration<{ state: number; position: number }> {
  declare m_pTitleName: Label;
  /** Behind the grey word of a defeat. */
  declare ground: Image;
  declare EffGroup: Group;
  declare imgPrize: Image;
  declare crowd: Image;
  declare letDown: Image;
  private winE!: EImageSprite;
  private failE!: EImageSprite;
  private failE1!: EImageSprite;
  /**
   * True for a `state` of 1 alone; every other value plays as a defeat.
   */
  private hasWon = false;

  constructor() {
    super({ skin: 'clan/EffectClanAreanResult', taps: 'ignored' });
  }

  override SetData({ state, position }: { state: number; position: number }): void {
    this.hasWon = state === 1;
    this.m_pTitleName.text = this.hasWon ? text(TEXT.taken, position) : text(TEXT.defeated);
    if (!this.hasWon) Object.assign(this.m_pTitleName, GREY);
    this.m_pTitleName.visible = false;
    this.imgPrize.source = this.hasWon ? 'FClanArena_Prize_png' : 'gray_FClanArena_Prize_png';
    // All of it bursts above the badge, so as not to hide the face.
    this.winE = spriteOn(this, ImageEffectType.Eff_Yanhua, this.EffGroup, 3, 330);
    // Sprites for both outcomes are made whatever the state, and `StartEffect` runs only those
    // that fit.
    this.failE = spriteOn(this, ImageEffectType.Eff_Smoke, this.EffGroup, 2, 310);
    this.failE1 = spriteOn(this, ImageEffectType.Eff_lightning1, this.EffGroup, 1.2, 300);
  }

  override StartEffect(): void {
    super.StartEffect();
    // The resting height from the skin. A defeat's word starts 25 below it and rises back to it,
    // while a winner's title keeps its place and changes scale.
    const { y } = this.m_pTitleName;
    const title = NTweenAction.create(this.m_pTitleName).set().alphaTo(0);
    if (this.hasWon) title.scaleTo(200).wait(15).next(23).alphaTo(1).scaleTo(50).next(28).scaleTo(100);
    else
      title
        .orderToY(y + 25)
        .wait(15)
        .next(23)
        .alphaTo(1)
        .orderToY(y + 5.56)
        .next(28)
        .orderToY(y);
    if (this.hasWon) throwConfetti(this, 15);
    raiseCrowd(this, this.hasWon ? this.crowd : this.letDown, 15);
    const sprites = this.hasWon ? [this.winE] : [this.failE, this.failE1];
    // Fades in from frame 15 to 23, together with the word in front of it.
    if (!this.hasWon) NTweenAction.create(this.ground).wait(15).set().alphaTo(0).next(23).alphaTo(1).play();
    title.play(() => sprites.forEach((sprite) => ImageEffect.runAction(sprite)));
    // Overshoots to 112 percent at frame 14 and rests at 100 by frame 20, while the title is still
    // coming in.
    NTweenAction.create(this.imgPrize).set().scaleTo(20).next(14).scaleTo(112).next(20).scaleTo(100).play();
    this.after(LASTS, this.onClose);
  }

  /**
   * Runs once, before the queue moves on, so the hold on 'items' is gone when the next celebration
   * starts.
   */
  protected override beforeClose(): void {
    letGo('items');
  }
}
