import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { YProgressBar } from '../../ui/bars/YProgressBar.ts';
import { Celebration } from '../Celebration.ts';
import { throwConfetti } from '../confetti.ts';
import { raiseCrowd } from '../raiseCrowd.ts';
import { crestfallen } from '../sceneLook.ts';
import { spriteOn } from '../spriteOn.ts';
import { type BarScript, TrialBar, TrialEnding } from '../trial/Trial.ts';
import { fillingBar, play, preload } from './moves.ts';

interface StarTry {
  success: boolean | number;
  /** After the try. */
  stars: number;
  /** Whose they are. */
  head?: number;
}

const SLOTS = 5;
const SLOT_WIDTH = 122;
const STAR = { plain: 'FStaff_Star11_png', higher: 'FStaff_Star12_png', broken: 'FStaff_StarFail_png' };
const NEW_STAR = 291134;

const FALLS_BACK: BarScript = {
  fadeIn: [22, 37],
  start: 47,
  steps: [
    [60, 60],
    [70, 66],
    [0, 85],
  ],
  fadedOut: 95,
};

/** One member tries for a star: it pops into the row, or breaks. */
export class EffectStaffStarUp extends Celebration<StarTry> {
  /** Five slots, each a background and a star. */
  declare StarGroup: Group;
  declare portrait: Image;
  declare m_pProgressBar: YProgressBar;
  declare TitleGroup: Group;
  /** Behind the title, for its halo. */
  declare haloGroup: Group;
  declare ResultBg: Image;
  declare ResultIcon: Label;
  declare EffGroup: Group;
  declare crowd: Image;
  declare letDown: Image;

  is_success = false;
  /** The one that is tried for. */
  star!: Image;
  private bar!: TrialBar;
  private ending!: TrialEnding;
  private winLightE!: EImageSprite;
  /** A red burst, or a dark cloud. */
  private overStar!: EImageSprite;

  constructor() {
    super({ skin: 'staff/EffectStaffStarUpSkin', taps: 'fromLevel25', capped: true });
    preload('staffStarUpS', 'staffStarUpF');
  }

  override SetData({ success, stars, head }: StarTry): void {
    this.is_success = Boolean(success);
    this.portrait.visible = !!head;
    if (head) this.portrait.source = lumo.IconHelper.getStaffBodyIcon(head);
    if (this.is_success) {
      this.ResultIcon.text = text(NEW_STAR);
    } else {
      this.ResultBg.source = 'FCommonEffect_FailedTitle_png';
      Object.assign(this.ResultIcon, { textColor: crestfallen.textColor, strokeColor: crestfallen.strokeColor });
    }
    this.showStars(Math.max(1, this.is_success ? stars : stars + 1));
    this.initEffect();
  }

  private showStars(count: number): void {
    const slots = [...this.StarGroup.children] as Group[];
    const filled = Math.min(count, SLOTS);
    slots.forEach((slot, n) => {
      const [ground, star] = slot.children as Image[];
      const isHigher = n < count - SLOTS;
      ground.source = isHigher ? STAR.plain : 'FStaff_Star0_png';
      star.source = isHigher ? STAR.higher : STAR.plain;
      slot.x = (n + (SLOTS - filled) / 2) * SLOT_WIDTH;
      if (n >= filled) slot.removeFromParent();
    });
    this.star = slots[(count - 1) % SLOTS].getChildAt(1) as Image;
    this.star.visible = false;
  }

  private initEffect(): void {
    const { Eff_HaloYellow, Eff_RedPa, Eff_Heiyunshi } = ImageEffectType;
    const slot = this.StarGroup.addChild(this.star.parent as Group);
    this.bar = new TrialBar(this, this.m_pProgressBar);
    this.ending = new TrialEnding(this, this.EffGroup);
    this.winLightE = spriteOn(this, Eff_HaloYellow, this.haloGroup, 1, 20);
    this.overStar = this.is_success
      ? spriteOn(this, Eff_RedPa, slot, 1.5)
      : spriteOn(this, Eff_Heiyunshi, slot, 1.8, 70);
  }

  override StartEffect(): void {
    super.StartEffect();
    const row = NTweenAction.create(this.StarGroup).set().alphaTo(0).wait(10).next(20).alphaTo(1);
    row.wait(240).next(249).alphaTo(0).play(this.onClose, this);
    this.bar.run(this.is_success ? fillingBar : FALLS_BACK);
    this.playStar();
    this.playTitle();
  }

  private playStar(): void {
    const star = NTweenAction.create(this.star).wait(118).set().scaleTo(200);
    const flash = (): void => ImageEffect.runAction(this.overStar);
    if (this.is_success) {
      star
        .alphaTo(0)
        .next(123)
        .alphaTo(1)
        .scaleTo(150)
        .next(126)
        .scaleTo(300)
        .call(flash)
        .next(129)
        .scaleTo(100)
        .play();
    } else {
      star.next(123).scaleTo(30);
      star.call(() => (this.star.source = STAR.broken));
      star.next(126).scaleTo(100).play(flash);
    }
  }

  private playTitle(): void {
    const title = NTweenAction.create(this.TitleGroup).wait(134).set().alphaTo(0).next(141).alphaTo(1);
    title.call(this.announce, this).wait(240).next(256).alphaTo(0).play();
    NTweenAction.create(this.ResultBg).wait(134).set().scaleToX(12).next(141).scaleToX(100).play();
    const { y } = this.ResultIcon;
    NTweenAction.create(this.ResultIcon).wait(141).set().alphaTo(0).next(149).alphaTo(1).play();
    const word = NTweenAction.create(this.ResultIcon).wait(141);
    word
      .next(146)
      .orderToY(y - 53.5)
      .scaleToY(125);
    word
      .next(152)
      .orderToY(y - 89.6)
      .scaleToY(68);
    word.next(158).orderToY(y).scaleToY(100).play();
  }

  private announce(): void {
    play(this.is_success ? 'staffStarUpS' : 'staffStarUpF');
    raiseCrowd(this, this.is_success ? this.crowd : this.letDown);
    if (!this.is_success) return this.ending.mourn();
    this.ending.cheer();
    throwConfetti(this);
    ImageEffect.runAction(this.winLightE);
  }
}
