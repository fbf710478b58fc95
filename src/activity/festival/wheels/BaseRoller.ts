import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { CoinLuckyRollerOption, type LuckyRollerLogType } from '../../../core/shared/activityTypes.ts';
import { notify, text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GResItem } from '../../../net/messages.ts';
import type { Asked } from '../../../net/request.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { CoinLuckyRollerItem } from '../CoinLuckyRollerItem.ts';
import type { Price } from '../../../ui/pieces/Cost.tsx';
import type { FestivalRecord } from '../../hub/LanternAndLoverData.ts';
import { pointsForDraw, type ScoreBar, type Scores } from './ScoreBar.ts';
import { wheelDates, WheelPanel } from './WheelPanel.ts';

const IS_OVER = 732057;
const MARK = 744157;

/** Paid with gold or tickets, as the wheel has it. */
export interface RollerOption {
  /** Spins in one go. */
  num: number;
  gold?: number;
  item_num?: number;
}

/** What the records of the coin, festival and item wheels have in common. */
export interface RollerRecord extends Scores {
  start_date: number;
  end_date: number;
  list: readonly GResItem[];
  /** The single draw, and the batch. */
  times: readonly RollerOption[];
  /** The ticket, where one is taken. */
  spend_items?: number;
}

interface RollerWords {
  tip: number;
  total: number;
}

/** A wheel with a single and a batch draw, and a score bar. Its heirs say what a draw costs, and whom to ask. */
export abstract class BaseRoller extends WheelPanel {
  declare OneRadioBtn: ComButton;
  declare OneRadioLabelTip: Label;
  declare MulRadioBtn: ComButton;
  declare MulRadioLabelTip: Label;
  declare scoreBar: ScoreBar;

  /** False from a draw until its prizes are shown. A page that is uncovered meanwhile may be tapped, to hurry the wheel. */
  canTouch = true;

  constructor(
    viewData: unknown,
    readonly rollerType: number,
    private readonly words: RollerWords,
  ) {
    super(viewData);
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.OneRadioBtn, () => this.radioBtnsOnChange(CoinLuckyRollerOption.ONE));
    this.tap(this.MulRadioBtn, () => this.radioBtnsOnChange(CoinLuckyRollerOption.MUL));
    this.scoreBar.onGift = (index) => this.clickGift(index);
    this.onrefresh();
  }

  /** The hub has chosen the page again, or something above it has closed. */
  override onrefresh(): void {
    this.canTouch = true;
    this.showRecord();
  }

  /** Also while the wheel turns. */
  protected showRecord(): void {
    const record = this.actDetailData;
    if (record) {
      this.TimeInfo.text = wheelDates(record);
      this.initRewardList(record.list, CoinLuckyRollerItem);
    }
    this.updateOptions();
    this.updateScoreView();
  }

  get actData(): FestivalRecord | undefined {
    return lumo.LanternAndLoverData.getFestivalDataByType(this.rollerType);
  }

  /** Missing until the details have come. */
  get actDetailData(): RollerRecord | undefined {
    return lumo.LanternAndLoverData.getOtherDataByType(this.rollerType) as RollerRecord | undefined;
  }

  get ticketNum(): number {
    return lumo.BagData.GetNum(this.actDetailData?.spend_items ?? 0);
  }

  protected abstract priceOf(option: RollerOption): Price;
  /** What the draw gives; so many ballots come with it. */
  protected abstract tipOf(option: RollerOption, ballots: number): string;
  protected abstract clickGift(index: number): void;
  protected abstract getRollerReward(useTickets: 0 | 1, draws: number): Asked<{ items: GResItem[] }>;

  protected updateOptions(): void {
    const { Wheel_A_Electionvote_Num: one, Wheel_B_Electionvote_Num: batch } = lumo.Config.System;
    const places = [
      [this.OneRadioBtn, this.OneRadioLabelTip, one],
      [this.MulRadioBtn, this.MulRadioLabelTip, batch],
    ] as const;
    for (const [place, [button, tip, ballots]] of places.entries()) {
      const option = this.actDetailData?.times.at(place);
      button.text = text('wheels.spin', option?.num ?? 1);
      button.price = option ? () => this.priceOf(option) : null;
      tip.text = option ? this.tipOf(option, Number(ballots.Value)) : '';
    }
  }

  protected updateScoreView(): void {
    this.scoreBar.label_tip.text = text(this.words.tip, pointsForDraw);
    this.scoreBar.show(this.actDetailData, { total: this.words.total, mark: MARK });
  }

  protected itemClickCallback(slot: DisplayObject): void {
    const cell = this.cellIn(slot);
    if (cell) {
      const itemType = lumo.ActivityRewardType.Item;
      notify(lumo.ActivityCommand.AwardItemInfo, { itemId: cell.itemId, itemType });
    }
    this.updateScoreView();
  }

  private radioBtnsOnChange(option: CoinLuckyRollerOption): void {
    if (!this.canTouch || !this.actDetailData) return;
    lumo.WheelData.CoinLuckyRollerOptionVal = option;
    if (!this.activityTimeIsEnd()) this.getReward();
  }

  /** Tells the player if so. */
  protected activityTimeIsEnd(): boolean {
    if ((this.actData?.end_time ?? 0) >= lumo.Utils.getServerTime()) return false;
    notify(lumo.ActivityCommand.LanternAndLoverPanel_Refresh);
    lumo.MessageTip.AddMessageError2Tag(IS_OVER);
    return true;
  }

  protected getReward(): void {
    if (this.isPlayingAnimation) return this.stopRollingAction();
    const option = this.actDetailData?.times.at(lumo.WheelData.CoinLuckyRollerOptionVal);
    if (option) this.spend(option);
  }

  /** Tickets, if there are enough, or gold. */
  protected spend({ num, gold }: RollerOption): void {
    const useTickets = this.ticketNum >= num && this.actDetailData?.spend_items ? 1 : 0;
    this.startDraw(() => this.getRollerReward(useTickets, num), useTickets ? 0 : gold);
  }

  protected startDraw(ask: () => Asked<{ items: GResItem[] }>, gold = 0): void {
    this.draw.start({
      gold,
      reason: MoneyEvent.CoinLuckyRoller,
      ask: () => {
        this.canTouch = false;
        this.getRewardTime = lumo.Utils.getServerTime();
        return ask();
      },
      show: (answer) => this.startRolling(answer),
      free: () => this.comeToRest(),
    });
  }

  /** To the slot of the last prize; of two with that prize, to the later. */
  protected startRolling({ items }: { items: readonly GResItem[] }): void {
    this.rewardItems = items;
    const won = items.at(-1);
    if (!won) return this.draw.end();
    this.beforeSpin(() => {
      const slot = this.iconList.findLastIndex(({ itemId }) => itemId === won.item_id);
      if (slot >= 0) this.rewardIndex = slot;
      this.playRollingAction();
    });
  }

  /** What comes with the draw is shown at once; the prizes wait. */
  protected beforeSpin(spin: () => void): void {
    this.draw.giveFirst(spin);
  }

  protected reSetData(): void {
    this.canTouch = true;
  }

  /** How a button shows a price in gold. */
  protected inGold({ gold = 0 }: RollerOption): Price {
    return { money: MoneyTypeConfig.MTC_GOLD, amount: gold, reason: MoneyEvent.CoinLuckyRoller };
  }

  /** The same in tickets. */
  protected inTickets(amount: number): Price {
    return { icon: lumo.IconHelper.getItemIcon(this.actDetailData?.spend_items ?? 0), amount };
  }

  /** What the popup of a gift is told. */
  protected giftAt(index: number, title: number) {
    const { need_times, reward } = this.actDetailData!.point_reward[index];
    return { title: text(title, pointsForDraw * need_times), rewards: reward, index };
  }

  protected openLog(log_type: LuckyRollerLogType): void {
    if (this.activityTimeIsEnd()) return;
    // The server may have drawn before the wheel turns.
    const { isBusy: isPlayingAnimation } = this.draw;
    notify(lumo.ActivityCommand.LuckyRollerLog, { log_type, isPlayingAnimation, getRewardTime: this.getRewardTime });
  }
}
