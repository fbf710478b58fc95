/*
 * Runs the fruit machine's page: it fills the cells, the money prizes and the draw buttons from
 * FruitMachineInfo, and carries a draw from the tap to the prizes. A tap hands Draw its steps: the
 * light runs first, then the request goes out, and the answer picks the cell to rest on, so the
 * path of the light has no bearing on the prize. The record may be missing at first, and the page
 * is filled again at each FruitMachineInfoRefresh. If the page ends while the light runs, the draw
 * is sent from operData instead.
 */
import { MoneyEvent } from '../../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../../core/MoneyTypeConfig.ts';
import { ActivityRewardType } from '../../../../core/shared/ActivityRewardType.ts';
import { ActivityTyps, LuckyRollerLogType } from '../../../../core/shared/activityTypes.ts';
import { notify, text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { GResUseFruitMachine } from '../../../../net/messages.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../../ui/pieces/Rich.ts';
import { afterwards, Draw } from '../../wheels/Draw.ts';
import { pointsForDraw, type ScoreBar } from '../../wheels/ScoreBar.ts';
import { wheelDates } from '../../wheels/WheelPanel.ts';
import type { FruitRollerItem } from './FruitRollerItem.ts';
import type { FruitRollerMoneyItem } from './FruitRollerMoneyItem.ts';

const TEXT = {
  points: 744713,
  ticket: 744714,
  option: 744721,
  heading: 744737,
  about: 744752,
  somebodyWon: 744754,
  isOver: 744199,
  gift: 744160,
  total: 744711,
  mark: 744712,
};
/** The money prizes among the cells, by their places; the others are the items in order. */
const POOL_CELLS: Record<number, number | undefined> = { 1: 2, 2: 1, 3: 3 };
/**
 * From left to right, so the first prize gets the middle plate, which the skin makes the jackpot.
 */
const POOL_ROW = [2, 1, 3];
const TICK = 100;
const FEWEST_TICKS = 20;
const PRIZES_AFTER = 1000;
const PRIZES_AFTER_CLOSING = 500;

/** A light jumps from cell to cell, and comes to rest on the prize. */
export class FruitRollerView extends BasePanel {
  declare TimeInfo: Label;
  declare label_tip: Label;
  declare lbl_des: Rich;
  declare OneRadioBtn: ComButton;
  declare OneRadioLabelTip: Label;
  declare MulRadioBtn: ComButton;
  declare MulRadioLabelTip: Label;
  declare LogButton: ComButton;
  declare rewardGroup: Group;
  declare moneyRewardGroup: Group;
  declare scoreBar: ScoreBar;

  private readonly draw = new Draw(this);
  /** The light jumps, and the draw is still to be sent. */
  isRolling = false;
  private isFirstOpen = true;
  /**
   * Place of the cell lit last, so that the next jump can go elsewhere.
   */
  private lastNum = 0;
  /**
   * What the running draw will ask for, kept so that drawUnseen can send the same.
   */
  private operData: { num: number; type: 0 | 1 } = { num: 1, type: 0 };

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/FruitRoller/FruitRollerViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.SecretaryModule.secretary_receive_item = false;
    this.tap(this.LogButton, () =>
      notify(lumo.ActivityCommand.LuckyRollerLog, { log_type: LuckyRollerLogType.FRUITROLLER }),
    );
    this.tap(this.OneRadioBtn, () => this.start(0));
    this.tap(this.MulRadioBtn, () => this.start(1));
    for (const cell of this.cells) this.tap(cell, () => this.explain(cell));
    this.scoreBar.onGift = (index) => this.openGift(index);
    this.atEnd(() => this.drawUnseen());
    this.hear(lumo.ActivityCommand.FruitMachineInfoRefresh, () => this.onrefresh());
    this.onrefresh();
    // All players have filled the pool since the login.
    lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.FruitRoller]);
  }

  /** Missing until the details have come. */
  private get record() {
    return lumo.FruitRollerData.FruitMachineInfo;
  }

  /**
   * Their order is that of the skin, and the places in POOL_CELLS count on it.
   */
  private get cells(): FruitRollerItem[] {
    return this.rewardGroup.children as FruitRollerItem[];
  }

  private get ticketNum(): number {
    return lumo.BagData.GetNum(this.record?.spend_items ?? 0);
  }

  /**
   * Without a record the cells are hidden and the rest is left as it is, so isFirstOpen stays set
   * until a refresh has really filled the page.
   */
  override onrefresh(): void {
    const { record } = this;
    for (const cell of this.cells) cell.visible = record !== null;
    if (!record) return;
    this.TimeInfo.text = wheelDates(record);
    const ticket = lumo.IconHelper.getItemName(record.spend_items);
    this.label_tip.text = `${text(TEXT.points, pointsForDraw)}\n${text(TEXT.ticket, ticket)}`;
    this.lbl_des.text = `<color=#FEE885>${text(TEXT.heading)}</color>\n${text(TEXT.about)}`;
    this.showCells();
    for (const [place, share] of (this.moneyRewardGroup.children as FruitRollerMoneyItem[]).entries()) {
      share.setReward(POOL_ROW[place]);
    }
    this.scoreBar.show(record, { total: TEXT.total, mark: TEXT.mark });
    this.showOptions();

    const { FruitRollerData } = lumo;
    // The notice is cleared only once it has been shown. The refresh that first fills the page
    // passes over it, as does one while the hub shows something else, and a later refresh can
    // still bring it.
    if (!this.isFirstOpen && FruitRollerData.isCurrentView && FruitRollerData.isShowNotice) {
      lumo.MessageTip.AddMessageInfo2Tag(TEXT.somebodyWon);
      FruitRollerData.isShowNotice = false;
    }
    this.isFirstOpen = false;
  }

  private showCells(): void {
    // map makes a new array, so the shift below does not empty the record's own list.
    const items = this.record!.list.map(({ item }) => item);
    // Items are dealt to the cells between the money prizes: the first goes to place 0 and the
    // second to place 4, as places 1 to 3 hold prizes 2, 1 and 3. Cells left over when the items
    // run out are hidden.
    for (const [place, cell] of this.cells.entries()) {
      const share = POOL_CELLS[place];
      const prize = share ? null : items.shift();
      cell.visible = Boolean(share ?? prize);
      if (share) cell.setSpecialReward(share);
      else if (prize) {
        const count = `x${lumo.Utils.ConvertNumberCommon2(prize.number)}`;
        cell.setReward(ActivityRewardType.Item, prize.item_id, count);
      }
    }
  }

  private showOptions(): void {
    const { Wheel_A_Electionvote_Num: one, Wheel_B_Electionvote_Num: batch } = lumo.Config.System;
    const places = [
      [this.OneRadioBtn, this.OneRadioLabelTip, one],
      [this.MulRadioBtn, this.MulRadioLabelTip, batch],
    ] as const;
    // The place of a button is its index in the record's times, the same index that onCreate hands
    // to start.
    for (const [place, [button, tip, { Value }]] of places.entries()) {
      const option = this.record!.times.at(place);
      if (!option) continue;
      const { num, gold } = option;
      button.text = text('wheels.spin', num);
      // A function, so the tickets are counted when the price is asked for. Tickets and gold are
      // not mixed: 9 tickets for 10 draws give the full price in gold. start makes the same
      // comparison, so the two have to change together.
      button.price = () =>
        this.ticketNum >= num
          ? { icon: lumo.IconHelper.getItemIcon(this.record!.spend_items), amount: num }
          : { money: MoneyTypeConfig.MTC_GOLD, amount: gold, reason: MoneyEvent.CoinLuckyRoller };
      tip.text = text(TEXT.option, num, Number(Value));
    }
  }

  private explain({ index, itemId }: FruitRollerItem): void {
    const { ActivityCommand } = lumo;
    if (index > 0) notify(ActivityCommand.FruitMachineMoneyAward, index);
    else notify(ActivityCommand.AwardItemInfo, { itemId: Number(itemId), itemType: ActivityRewardType.Item });
  }

  private openGift(index: number): void {
    const gift = this.record?.point_reward.at(index);
    if (!gift) return;
    // need_times counts draws, while the title speaks of points.
    const title = text(TEXT.gift, pointsForDraw * gift.need_times);
    notify(lumo.ActivityCommand.FruitMachineRewardPanel, { title, rewards: gift.reward, index });
  }

  // ── A draw ──

  /** Closes the hub and tells the player, if so. */
  private isOver(): boolean {
    const { LanternAndLoverData: hub, MenuBtnData, MessageTip, UpManager } = lumo;
    if (hub.checkFestivalDataActivityOpen(ActivityTyps.FruitRoller)) return false;
    const isHubOver = !hub.checkOpen();
    UpManager.closeAll();
    // The menu button goes only if the whole festival is over, not when just this machine has
    // ended.
    if (isHubOver) MenuBtnData.RemoveBtn('LanternAndLoverBtn');
    MessageTip.AddMessageInfo2Tag(TEXT.isOver);
    return true;
  }

  private start(place: number): void {
    const option = this.record?.times.at(place);
    // isOver comes last because it closes everything when the machine has ended; a tap on a
    // missing option or during a draw must not get that far.
    if (!option || this.draw.isBusy || this.isOver()) return;
    const { num, gold } = option;
    const type = this.ticketNum >= num ? 1 : 0;
    this.draw.start({
      gold: type ? 0 : gold,
      reason: MoneyEvent.CoinLuckyRoller,
      // The choice is stored before the light starts, so drawUnseen cannot find that of an earlier
      // draw.
      lead: (ask) => {
        this.operData = { num, type };
        this.runLight(ask);
      },
      ask: () => lumo.FruitRollerData.GReqUseFruitMachine(num, type),
      show: (answer) => this.rest(answer),
      // Called without a cell, light matches none and puts them all out.
      free: () => this.light(),
    });
  }

  private light(lit?: FruitRollerItem): void {
    for (const cell of this.cells) cell.selectState = cell === lit;
  }

  private runLight(ask: () => void): void {
    this.isRolling = true;
    // With ten cells this gives 20 to 29 jumps.
    let left = FEWEST_TICKS + Math.floor(Math.random() * this.cells.length);
    const stop = this.every(TICK, () => {
      // The present place is taken out before the choice, so the light moves at each tick and does
      // not seem to stall.
      const others = this.cells.map((_, place) => place).filter((place) => place !== this.lastNum);
      this.lastNum = others[Math.floor(Math.random() * others.length)];
      this.light(this.cells[this.lastNum]);
      if (--left > 0) return;
      stop();
      // Has to fall before the request goes out: if the page ended with it still set, drawUnseen
      // would send a second draw.
      this.isRolling = false;
      ask();
    });
  }

  /**
   * After several draws the light rests on the last prize only: the last share if it brought gold,
   * otherwise the last item. Item cells are sought among those with index 0, so that a money cell
   * cannot match by its item id. If no cell matches, all go dark.
   */
  private rest(answer: GResUseFruitMachine): void {
    const share = answer.reward.at(-1);
    const item = answer.items.at(-1);
    const isShare = share !== undefined && share.gold > 0;
    this.light(
      this.cells.find(({ index, itemId }) =>
        isShare ? index === share.id : index === 0 && item !== undefined && Number(itemId) === item.item_id,
      ),
    );
    afterwards(PRIZES_AFTER, () => {
      this.draw.end();
      tell(answer);
    });
  }

  /** Whoever leaves while the light runs has chosen to draw. */
  private drawUnseen(): void {
    // Unset means that no draw was begun or that its request has already gone out, so there is
    // nothing to send.
    if (!this.isRolling) return;
    this.isRolling = false;
    const { num, type } = this.operData;
    const answered = (answer: GResUseFruitMachine): void => afterwards(PRIZES_AFTER_CLOSING, () => tell(answer));
    // Goes round Draw, whose steps light up cells of a page that is ending; only the prizes are
    // still shown.
    lumo.FruitRollerData.GReqUseFruitMachine(num, type).for({}, answered);
  }
}

/**
 * Kept outside the class because it needs nothing of the page, which may be gone by the time it
 * runs.
 */
const tell = ({ items, reward: moneys }: GResUseFruitMachine): void =>
  notify(lumo.BagCommand.FruitRollerItemList_SmallView, { items, moneys });
