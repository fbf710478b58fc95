import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { lumo } from '../../lumo.ts';
import { type CardFace, EffectStaffItem } from '../hire/EffectStaffItem.ts';
import { play } from './moves.ts';

/** How a try went for one member of a batch. */
export interface StaffResult extends CardFace {
  status: number | boolean;
}

/** The frames of a card's drop. */
export interface Drop {
  /** Where the next card starts. */
  next: number;
  rises: readonly [from: number, to: number];
  sound: number;
  landed: number;
}

const DROP_DISTANCE = 90.3;

/** A card of a batch's result: it drops into its place, and then tells how the try went. */
export abstract class StaffResultCard<Result extends StaffResult> extends EffectStaffItem<Result> {
  declare img_fail: Image;
  declare group_Success: Group;
  /** Behind the two marks, for their sprites. */
  declare group_Effect: Group;
  /** Behind the grade, where its colour alone could not be read on the picture. */
  declare savvyPlate: Image;

  is_load = false;
  nextItem: StaffResultCard<Result> | null = null;
  /** Set on the last card that is dealt. */
  startAllEffect: (() => void) | null = null;

  protected abstract get drop(): Drop;
  /** As he was before the try. */
  protected abstract showBefore(result: Result): void;
  protected abstract playSuccess(result: Result): void;
  protected abstract playFailure(result: Result): void;
  /** The outcome without its animation, for a card that was scrolled to. */
  abstract playEffect(): void;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const card = this.Group_Main;
    Object.assign(card, { anchorX: card.width / 2, anchorY: card.height / 2, x: card.width / 2, y: card.height / 2 });
    this.Img_SavvyBg.source = lumo.IconHelper.getStaffEffSavvyBg(0);
    this.m_pStar.visible = this.Group_Lv.visible = false;
  }

  override refreshHireInfo(result: Result): void {
    this.is_load = true;
    this.setStaffInfo(result, !result.status);
    this.img_fail.visible = !result.status;
  }

  /** `following` cards are still to drop after this one. */
  playCardAction(following: number): void {
    const result = this.m_pStaffInfo;
    if (!result) return;
    const { next, rises, sound, landed } = this.drop;
    const { y } = this.Group_Main;
    this.visible = true;
    this.img_fail.visible = false;
    this.showBefore(result);
    if (following > 0) this.atFrame(next, () => this.nextItem?.playCardAction(following - 1));
    this.atFrame(sound, () => play('staffUp1'));
    const card = NTweenAction.create(this.Group_Main)
      .set()
      .alphaTo(0)
      .orderToY(y + DROP_DISTANCE);
    card.wait(rises[0]).next(rises[1]).orderToY(y).scaleTo(135).alphaTo(1);
    card
      .next(landed)
      .scaleTo(100)
      .play(() => following === 0 && this.startAllEffect?.());
  }

  StartEffect(): void {
    const result = this.m_pStaffInfo;
    if (result?.status) this.playSuccess(result);
    else if (result) this.playFailure(result);
  }

  protected atFrame(frame: number, call: () => void): void {
    this.after(Math.floor((frame * 1000) / 60), call);
  }
}
