import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import { rich, text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { GResTotalAndContinuationLoginInfo } from '../../../../net/messages.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import type { Rich } from '../../../../ui/pieces/Rich.ts';
import { hasRoomForCars } from '../../../awards/room.ts';
import { closeOwnHub } from '../../../hub/closeOwnHub.ts';
import { lightTray } from '../../../hub/tray.ts';
import { asIcons } from '../entries.ts';
import { LOGIN_STATE, OUTCOME } from './CumulativeLoginData.ts';

const TEXT = { total: 724002, inARow: 724003, claim: 724048, taken: 724049 };
const TOTAL = 1;
const COLOUR = 0x239a86;

/** One number of login days, and what it brings. */
export class CumulativeLoginItem extends ListItemRenderer<GResTotalAndContinuationLoginInfo> {
  declare lblCondition: Rich;
  declare lblProgress: Label;
  declare tray: Image;
  declare rewardGroup: Group;
  declare getBtn: ComButton;
  declare hasGet: Group;
  declare getTip: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/LanternAndLover', 'ActRechargeItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.getTip.text = text(TEXT.taken);
    this.getBtn.text = text(TEXT.claim);
    this.tap(this.getBtn, this.claim);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, days, state, rewards } = this.data;
    const { ActivityData, ActivityReItem, CumulativeLoginData } = lumo;
    const reached = type === TOTAL ? CumulativeLoginData.totalDay : CumulativeLoginData.continuationDay;
    this.lblCondition.text = rich(type === TOTAL ? TEXT.total : TEXT.inARow, days);
    this.lblProgress.text = `(${Math.min(reached, days)}/${days})`;
    this.hasGet.visible = state === LOGIN_STATE.taken;
    this.getBtn.visible = state !== LOGIN_STATE.taken;
    this.getBtn.whyNot = state === LOGIN_STATE.due ? null : text('free.comeBack');
    lightTray(this, this.hasGet.visible ? 'taken' : state === LOGIN_STATE.due ? 'due' : 'short', COLOUR);
    ActivityReItem.fill(this.rewardGroup, asIcons(ActivityData.ParseServerGResRewards(rewards)));
  }

  private claim(): void {
    if (!this.data) return;
    const { type, days, rewards } = this.data;
    if (!hasRoomForCars(rewards?.cars)) return;
    lumo.CumulativeLoginData.getReward(type, days).for({}, ({ isSuccess }) => {
      if (isSuccess === OUTCOME.tooLate) closeOwnHub(this);
    });
  }
}
