/*
 * Plays the award of a medal on one count of frames. SetData fills the pictures and texts and
 * makes the sprites, which StartEffect needs when it sets off all the moves at once. The condition
 * comes and goes first, then the medal flips in, and the ribbon and the title follow. Taps are
 * ignored, so closing hangs on the callback that dimUntil gets for the last frame.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { addTitleSprites, bounceTitle, dimUntil, openRibbon, uncoverScreen } from '../badge/badgeMoves.ts';
import { Celebration } from '../Celebration.ts';
import { throwConfetti } from '../confetti.ts';
import { spriteOn } from '../spriteOn.ts';

/**
 * Fetched in the constructor and played at frame 125, so both must use the same name.
 */
const SOUND = 'getRoleMedal';
/** The frames at which things happen. */
const AT = { ribbon: 148, title: 155, medalLeaves: 288, titleLeaves: 290, end: 320 };

/** First says what the player has achieved, then flips the medal in. */
export class EffectRoleMedal extends Celebration<{ medal_id: number }> {
  declare effectBackground: Group;
  declare city: Group;
  /** What the player has done for it, below the medal as it was until now. */
  declare condition: Group;
  declare medalToWin: Image;
  declare infoText: Label;
  declare medalIcon: Group;
  declare medalIconImg: Image;
  declare medalEffect: Group;
  declare ribbonImg: Image;
  declare successTips: Group;
  declare successText: Label;

  private halo!: EImageSprite;
  private stars!: EImageSprite;
  private titleSprites: EImageSprite[] = [];

  constructor() {
    super({ skin: 'role/EffRoleMedalSkin', taps: 'ignored', capped: true });
    lumo.PurchaseTipsView.instance.hideTips();
    lumo.Sound.fetch(SOUND);
  }

  override SetData({ medal_id }: { medal_id: number }): void {
    this.medalIconImg.source = lumo.IconHelper.getMedalIcon(medal_id);
    // Built from the source set just above, so the two lines cannot change places: icon X gives
    // gray_X.
    this.medalToWin.source = `gray_${this.medalIconImg.source}`;
    this.successText.text = lumo.Medals.nameOf(medal_id);
    this.infoText.text = lumo.Medals.conditionOf(medal_id);
    this.halo = this.addSprite(ImageEffectType.Eff_HaloYellow, this.medalEffect, { y: 45 });
    // Repeating stars do not end by themselves, which is why flipMedal fades them out.
    ImageEffect.setIsRepeat(ImageEffectType.Eff_UpStarPoint, true);
    this.stars = spriteOn(this, ImageEffectType.Eff_UpStarPoint, this.medalEffect, 2);
    this.titleSprites = addTitleSprites(this, this.successTips);
  }

  override StartEffect(): void {
    super.StartEffect();
    dimUntil(this.effectBackground, AT.end, () => this.onClose());
    // Gets the frame at which the medal flies off, so that both happen together.
    uncoverScreen(this.city, AT.medalLeaves);
    this.showCondition();
    this.flipMedal();
    openRibbon(this.ribbonImg, AT.ribbon, AT.titleLeaves);
    bounceTitle(this.successTips, this.titleSprites, AT.title, AT.titleLeaves);
    throwConfetti(this, AT.title);
  }

  /**
   * Grows to 92 percent, eases back to 83 and is gone by frame 100, before the medal starts at
   * 112. Without wait(95) the fade would begin at 35 and drag on for 65 frames.
   */
  private showCondition(): void {
    NTweenAction.create(this.condition)
      .wait(10)
      .set()
      .scaleTo(70)
      .alphaTo(0)
      .next(24)
      .scaleTo(92)
      .alphaTo(1)
      .next(35)
      .scaleTo(83)
      .wait(95)
      .next(100)
      .scaleTo(70)
      .alphaTo(0)
      .play();
  }

  /**
   * A negative width mirrors the medal. On its way from -120 to 160 it passes through zero, which
   * looks like a coin turning over. From 288 it flies up and to the left in two equal steps of 145
   * and 139, and shrinks to nothing during the second.
   */
  private flipMedal(): void {
    const { x, y } = this.medalIcon;
    NTweenAction.create(this.medalIcon)
      .wait(112)
      .set()
      .scaleTo(0)
      .next(125)
      .scaleTo(-120, 120)
      .call(() => {
        lumo.Sound.loadSound(SOUND, true);
        ImageEffect.runAction(this.stars);
      })
      .next(138)
      .scaleTo(160)
      .next(146)
      .scaleTo(110)
      .call(() => ImageEffect.runAction(this.halo))
      .wait(AT.medalLeaves)
      .call(() => lumo.Sound.loadSound('EffXiu', true))
      .next(298)
      .orderTo(x - 145, y - 139)
      .next(308)
      .orderTo(x - 290, y - 278)
      .scaleTo(0)
      .play();
    NTweenAction.create(this.stars).wait(122).next(158).alphaTo(0).play();
  }
}
