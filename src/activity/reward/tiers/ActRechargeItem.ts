import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { GResRewards } from '../../../net/messages.ts';
import { request } from '../../../net/request.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { prizesOf } from '../../awards/prizesOf.ts';
import { hasRoomForCars } from '../../awards/room.ts';
import { noted } from '../../data/noted.ts';
import { lightTray } from '../../hub/tray.ts';
import { progressIn } from './progress.ts';

const TAKEN = 744423;

export interface FestivalTier {
  /** The tier, by which it is claimed. */
  type: number;
  /** What is to be reached, and what is. */
  condition: number;
  spend_sum: number;
  /** Of the activity. */
  act_type: number;
  rewards: GResRewards | null;
  alreadly_reward?: number;
  /** The daily recharge's word for the same. */
  flag?: number;
}

/** One tier of a `RechargePanel`. By itself it counts briefcases. */
export class ActRechargeItem<Tier extends FestivalTier = FestivalTier> extends ListItemRenderer<Tier> {
  declare tray: Image;
  declare getTip: Label;
  declare btn: ComButton;
  declare hasGet: Group;
  declare label_condition: Rich;
  declare rewardGroup: Group;

  readonly unreach = 1;
  readonly unreceived = 2;
  readonly received = 3;
  cur_state = 0;
  /** Of its event. */
  protected readonly colour: number = 0x9a6238;
  /** Texts of the button below the tier and at it, and of the progress. */
  protected words = { below: 744421, due: 744422, progress: 744411 };

  constructor(skin = 'Tiers/ActRechargeItemSkin') {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', skin);
  }

  // ── For an heir to say ──

  /** Where a player who is short of the tier comes nearer to it. */
  protected goAhead(): void {
    notify(lumo.BagCommand.OpenBriefcase);
  }

  protected claim({ type }: Tier): void {
    const answered = (): void => {
      lumo.ActivityComData.updateBriefcaseData(lumo.ActivityTyps.CompanyGift, type);
      notify(lumo.ActivityCommand.Recharge3_Refresh);
    };
    request(ConfigProto.GReqCompanyGiftActivityReward, { type }, noted(lumo.ActivityTyps.CompanyGift, answered));
  }

  /** In mark-up. */
  protected progress({ spend_sum, condition }: Tier): string {
    return progressIn(this.words.progress, Math.min(spend_sum, condition), condition);
  }

  getCurState(): number {
    const { condition = 0, spend_sum = 0, alreadly_reward, flag } = this.data ?? {};
    if (spend_sum < condition) return this.unreach;
    return (alreadly_reward ?? flag) ? this.received : this.unreceived;
  }

  // ── The row ──

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.getTip.text = text(TAKEN);
    this.tap(this.btn, this.btnClick);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.cur_state = this.getCurState();
    const isDue = this.cur_state === this.unreceived;
    this.hasGet.visible = this.cur_state === this.received;
    lightTray(this, isDue ? 'due' : this.hasGet.visible ? 'taken' : 'short', this.colour);
    this.btn.visible = !this.hasGet.visible;
    this.btn.changeCurrentState(isDue ? 'SYellow' : 'SBlue');
    this.btn.text = text(isDue ? this.words.due : this.words.below);
    this.label_condition.text = this.progress(this.data);
    this.updateItems();
  }

  updateItems(written = lumo.Utils.ConvertNumberCommon2): void {
    lumo.ActivityReItem.fill(this.rewardGroup, prizesOf(this.data?.rewards), written);
  }

  btnClick(): void {
    if (!this.data) return;
    if (this.getCurState() === this.unreach) this.goAhead();
    else if (hasRoomForCars(this.data.rewards?.cars)) this.claim(this.data);
  }
}
