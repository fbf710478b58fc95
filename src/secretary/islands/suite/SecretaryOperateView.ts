import { markup, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { CardStrip } from '../../../ui/controls/CardStrip.tsx';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { Star } from '../../../ui/controls/Star.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { additionOf } from '../formulas.ts';
import { additionFigure, additionName, firstItem, itemPrice } from './secretaries.ts';
import type { GiftEntry } from './SecretaryGiveGiftItem.ts';
import { SecretaryPage } from './SecretaryPage.ts';

const NOT_EMPLOYED = 726430;

/** A page on which a secretary grows. The three share a skin, and each is one of its states. */
export abstract class SecretaryOperateView extends SecretaryPage {
  declare btnOperate: ComButton;
  /** Says why there is no step to take. */
  declare lblNoStep: Label;
  declare imgNoStep: Image;
  /** What she brings once she cannot grow any more. */
  declare lblBest: Rich;
  declare cardBest: Group;
  declare grpNoStep: Group;
  declare grpStep: Group;

  declare gifts: CardStrip<GiftEntry>;
  declare lblGiftCount: Label;
  declare lblPurchase: Label;
  declare btnAddGifts: ComButton;

  declare starsNow: Star;
  declare starsNext: Star;
  declare lblNow: Rich;
  declare lblNext: Rich;
  declare lblCost: Label;
  declare lblRequirement: Rich;

  constructor(state: 'GiveGift' | 'upgradeLevel' | 'upgradeStar', caption: number) {
    super();
    this.initApp('sceneOper/island/SecretaryOperateViewSkin');
    this.currentState = state;
    this.btnOperate.text = text(caption);
  }

  protected showStranger(): void {
    this.showNoStep(NOT_EMPLOYED);
    this.btnOperate.visible = true;
    this.btnOperate.price = null;
    this.btnOperate.whyNot = text(NOT_EMPLOYED);
  }

  protected showNoStep(why: number | string, best = ''): void {
    this.lblNoStep.text = text(why);
    this.lblBest.text = best;
    this.cardBest.visible = Boolean(best);
    this.imgNoStep.source = why === NOT_EMPLOYED ? 'FCat_Balloon_png' : 'FCat_Cup_png';
    this.grpNoStep.visible = true;
    this.grpStep.visible = this.btnOperate.visible = false;
  }

  /** `obstacle` is the text that says what she still lacks. */
  protected showStep(obstacle = 0): void {
    this.grpNoStep.visible = false;
    this.grpStep.visible = this.btnOperate.visible = true;
    this.btnOperate.whyNot = obstacle ? text(obstacle) : null;
  }

  /** Whether the bag holds it is the server's to say. */
  protected showCost(row: Parameters<typeof firstItem>[0]): void {
    const item = firstItem(row);
    this.lblCost.text = text('islands.itemCost', item.name, item.num);
    this.btnOperate.price = itemPrice(item);
  }

  protected additionLines(...[type, level, star]: Parameters<typeof additionOf>) {
    const figure = additionFigure(type, additionOf(type, level, star));
    return markup`${additionName(type)}\n<font size='50' b='true'>${figure}</font>`;
  }
}
