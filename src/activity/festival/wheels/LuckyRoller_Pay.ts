import { ActivityTyps, LuckyRollerLogType } from '../../../core/shared/activityTypes.ts';
import { figure, notify, text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GResItem, GResWheelActivity, GResWheelRoleInfo } from '../../../net/messages.ts';
import { LuckyRollerItem } from '../LuckyRollerItem.ts';
import { wheelDates, WheelPanel } from './WheelPanel.ts';

const START = { one: 744105, ten: 744142, fifty: 744143, turning: 744141 };
/** What the two kinds say: that of recharging, and that of spending. */
const KINDS = [
  { condition: 744102, noDraws: 744122, go: 744123 },
  { condition: 744104, noDraws: 744132, go: 744133 },
];
/** Whatever is left is drawn in the largest batch that it fills. */
const BATCHES = [
  { lottery: 2, draws: 50, caption: START.fifty },
  { lottery: 1, draws: 10, caption: START.ten },
  { lottery: 0, draws: 1, caption: START.one },
];

/** The wheel whose draws are earned by spending gold. That of recharging differs only in its record. */
export class LuckyRoller_Pay extends WheelPanel {
  declare Pointer: Image;
  declare PointerText: Label;
  declare RestTime: Label;
  declare ConditionInfo: Label;

  /** Gold recharged or spent, and draws made, once the server has told. */
  private isKnown = false;
  payGold = 0;
  rewardTime = 0;
  /** Gold for a draw. */
  singleTimeCost = 0;
  private drawing = 0;

  constructor(
    viewData?: unknown,
    private readonly type = ActivityTyps.Activity_Rolling_Pay,
    skin = 'LuckyRoller_PaySkin',
  ) {
    super(viewData);
    this.initApp(`activity/${skin}`);
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.Pointer, this.getReward, { spring: true });
    this.tap(this, () => (this.RewardInfo.visible = false));
    const { record } = this;
    if (record) {
      const { rechargeRmb, spendGold } = JSON.parse(record.remark || '{}') as Record<string, number | undefined>;
      this.singleTimeCost = Number((this.kind === 0 ? rechargeRmb : spendGold) ?? 0);
      this.TimeInfo.text = wheelDates(record);
      this.initRewardList(record.list, LuckyRollerItem);
    }
    this.initViewData();
    // A payment may be told when the player is back on the page.
    this.refreshOnChange(() => lumo.RoleData.RoleDetail?.accumulate_recharge_cash);
    this.onrefresh();
  }

  override onrefresh(): void {
    if (!this.record) return;
    lumo.WheelData.GetWheelRoleInfo(this.record.id).for(this, { shows: (info) => this.takeInfo(info) });
  }

  private get record(): GResWheelActivity | undefined {
    return lumo.LanternAndLoverData.getFestivalDataByType(this.type) as GResWheelActivity | undefined;
  }

  private get kind(): 0 | 1 {
    return this.record?.sub_type === 0 ? 0 : 1;
  }

  get totalTime(): number {
    return this.singleTimeCost > 0 ? Math.floor(this.payGold / this.singleTimeCost) : 0;
  }

  get restTime(): number {
    return Math.max(0, this.totalTime - this.rewardTime);
  }

  /** Gold that no draw has used yet. */
  get remainNum(): number {
    return Math.max(0, this.payGold - this.rewardTime * this.singleTimeCost);
  }

  private get batch() {
    return BATCHES.find(({ draws }) => this.restTime >= draws) ?? BATCHES[2];
  }

  private takeInfo(info: GResWheelRoleInfo): void {
    // What is being drawn right now is counted when the wheel has stopped.
    if (this.draw.isBusy) return;
    this.isKnown = true;
    [this.payGold, this.rewardTime] =
      this.kind === 0 ? [info.rechange_gold, info.rechange_reward_time] : [info.consume_gold, info.consume_reward_time];
    this.initViewData();
  }

  private initViewData(): void {
    const { singleTimeCost: cost, restTime } = this;
    const [each, saved] = [cost, this.remainNum].map(figure);
    this.ConditionInfo.text = this.isKnown ? text(KINDS[this.kind].condition, each, saved, each) : '';
    this.RestTime.text = this.isKnown ? `${restTime}/${this.totalTime}` : '';
    this.PointerText.text = text(this.batch.caption);
    this.Pointer.source = restTime > 0 ? 'FActivity_Roller_StartBtn_png' : 'FActivity_Roller_StartBtn_Gray_png';
    if (this.isKnown && restTime === 0) lumo.RedPoint.putOutOne(lumo.RedPointType.Wheel, this.kind);
  }

  private getReward(): void {
    const { record } = this;
    if (!record) return;
    // How many draws there are was never told.
    if (!this.isKnown) return this.onrefresh();
    if (this.isPlayingAnimation) return this.stopRollingAction();
    if (this.draw.isBusy) return;
    if (this.restTime <= 0) return this.showNoDraws();
    const { lottery, draws } = this.batch;
    this.draw.start({
      ask: () => {
        this.getRewardTime = lumo.Utils.getServerTime();
        return lumo.WheelData.GetWheelActivity(record.id, record.sub_type, lottery);
      },
      show: ({ items }) => this.startRolling(items, draws),
      free: () => this.comeToRest(),
    });
  }

  /** To the first prize; where two slots have it, to either. */
  private startRolling(items: readonly GResItem[], draws: number): void {
    this.rewardItems = items;
    if (items.length === 0) return this.draw.end();
    this.drawing = draws;
    // Who leaves before the wheel stops finds no dot for it either.
    if (this.restTime <= draws) lumo.RedPoint.putOutOne(lumo.RedPointType.Wheel, this.kind);
    const slots = [...this.iconList.keys()].filter((slot) => this.iconList[slot].itemId === items[0].item_id);
    if (slots.length > 0) this.rewardIndex = slots[Math.floor(Math.random() * slots.length)];
    this.PointerText.text = text(START.turning);
    this.playRollingAction();
  }

  protected reSetData(): void {
    // Nobody knows of a draw that was never answered whether it was made.
    if (!this.drawing) this.onrefresh();
    this.rewardTime += this.drawing;
    this.drawing = 0;
    this.initViewData();
    notify(lumo.ActivityCommand.Refresh_LuckyRollerLog);
  }

  private showNoDraws(): void {
    const { noDraws, go } = KINDS[this.kind];
    const answered = (): void => {
      if (this.kind === 0) notify(lumo.MallCommand.MALL_RECHARGE);
      else notify(lumo.MallCommand.MALL_TOOLS, undefined);
    };
    const why = text(noDraws, lumo.Utils.ConvertNumberCommon(this.singleTimeCost));
    lumo.UpManager.offer(why, text(go), answered, '', 'Blue');
  }

  protected itemClickCallback(slot: DisplayObject): void {
    this.showName(slot);
  }

  protected logBtnCallback(): void {
    const { record, getRewardTime } = this;
    if (!record) return;
    const { isBusy: isPlayingAnimation } = this.draw;
    const { id, sub_type } = record;
    const log_type = LuckyRollerLogType.LUCKYROLLER;
    notify(lumo.ActivityCommand.LuckyRollerLog, { id, sub_type, log_type, isPlayingAnimation, getRewardTime });
  }
}
