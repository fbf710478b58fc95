/*
 * Shows the running car sale and lets the player bid on it. The view asks for the sale again every
 * second, and each answer comes back as CAR_REFRESH and goes through show, which redraws the log,
 * the leader and the prices. A new car first passes through driveIn, which gives it a fresh log. A
 * bid takes its raise from the slider, passes the checks for carport, start and money, and is sent
 * by CarModule. Until the first sale has arrived there is nothing to bid on or to poll for.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { figure, notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { TouchEvent } from '../../engine/events.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { Ease } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import type { GResCarOpen } from '../../net/messages.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { colours } from '../../ui/skins/look.ts';
import type { Bidders } from '../Bidders.tsx';
import { CarAuctionLog, wordsOf } from './CarAuctionLog.ts';

const TEXT = {
  bid: 721479,
  addition: 722006,
  hours: 722007,
  opensAt: 722008,
  onShow: 722037,
  raise: 722050,
  carportFull: 722081,
  toCarport: 722082,
  firstBid: 722083,
  notStarted: 722094,
};
/**
 * Both the time between two polls and the least time between two presses that count.
 */
const SECOND = 1000;
const MOST_STEPS = 90;
const STEPS_A_PRESS = 9;
const TOO_DEAR = 0xf62626;

const personalCash = (): number => lumo.RoleData.PersonalCash;

/** The car on auction, who leads, and the next bid. */
export class CarMainView extends BasePanel {
  /**
   * These declarations only give types and create no fields; the parts have to be in place before
   * onCreate uses them.
   */
  declare innerFrame: Label;
  declare lost_time_label: Label;
  declare auction_item_icon: Image;
  declare bidders: Bidders;
  declare CarName: Label;
  declare Price: Label;
  declare Adds: Label;
  declare TimeLimit: Label;
  declare HasPer: Group;
  declare Name: Label;
  declare MaxCash: Label;
  declare NoPer: Rich;
  /** Stands in the place of the bids. */
  declare preview: Group;
  declare imgPreview: Image;
  declare logCard: Group;
  declare DetailTip1: Rich;
  declare DetailTip2: Rich;
  declare DetailTip3: Rich;
  declare DetailTip4: Rich;
  declare SliderBuy: SelectProgress;
  declare StageGroup: Group;
  declare PersonCash: Label;
  declare lblPurse: Label;
  declare ToPrice: ComButton;

  private sale: GResCarOpen | null = null;
  private log = new CarAuctionLog();
  /**
   * Where the slider starts when it is next set up. The player's choice is kept from car to car
   * until he presses for a bid, which puts it back to 1.
   */
  private chosenSteps = 1;
  /**
   * Minus infinity lets the very first press pass the test for a double press.
   */
  private lastPress = -Infinity;

  constructor(data?: unknown) {
    super(data);
    lumo.RedPoint.putOut(lumo.RedPointType.Car);
    this.initApp('Car/CarAuctionSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // The tip tells money and not steps, so showIncrease writes it.
    this.SliderBuy.canAutoChangeTipText(false);
    this.SliderBuy.setTipVisible(true);
    this.SliderBuy.addChangeCallBack(() => {
      this.chosenSteps = this.SliderBuy.getValue();
      this.showIncrease();
    });
    this.tap(this.ToPrice, this.bid);
    this.tap(this.logCard, this.ClickMoreBtn, { spring: true });
    // After a bid of the player's the message carries no sale, so only the slider is set back; the
    // new prices come with the answer to a request of their own.
    this.hear(lumo.CarCommand.CAR_REFRESH, (sale) => (sale ? this.show(sale) : this.setUpSlider()));
    // The countdown moves only with these answers, since the log works out the seconds left from
    // each of them.
    this.every(SECOND, () => this.sale && lumo.CarModule.GReqCarOpenData());
  }

  ClickMoreBtn(): void {
    // The log builds a new array for each answer, so a record that is open keeps the entries of
    // the moment it was tapped.
    notify(lumo.CarCommand.CAR_RECORD, { body: this.log.entries });
  }

  private get car() {
    // The lookup may find nothing, so users of this fall back to 0.
    return lumo.Config.Car[this.sale?.car_id ?? 0];
  }

  /** The opening price leaves no choice; should a rival be quicker, the bid goes over his by the least step. */
  private get increase(): number {
    // Part steps are cut off: 3.7 with a step of 1000 raises by 3000. A hidden slider counts as
    // one step, wherever it was left.
    const steps = this.SliderBuy.visible ? Math.floor(this.SliderBuy.getValue()) : 1;
    return steps * (this.car?.AddPersonalCash ?? 0);
  }

  private show(sale: GResCarOpen): void {
    // Has to be compared before the old sale is replaced. The start time tells sales apart, so the
    // same car put up again still counts as new.
    const isNewCar = sale.start_time !== this.sale?.start_time;
    // Must come before driveIn, which reads the car through the sale. The log in turn follows the
    // sale only after driveIn may have replaced it.
    this.sale = sale;
    if (isNewCar) this.driveIn(sale.car_id);
    this.log.follow(sale);
    if (this.log.hasEnded) lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.carNum);
    this.showLog(sale);

    const hasBids = sale.round > 0;
    const opening = this.car?.StartPersonalCash ?? 0;
    // Set before showIncrease runs, because the raise depends on whether the slider is visible.
    this.SliderBuy.visible = hasBids;
    this.StageGroup.visible = !hasBids;
    this.PersonCash.text = lumo.Utils.ConvertNumberCommon(opening, 0, false);
    this.PersonCash.textColor = opening > personalCash() ? TOO_DEAR : colours.white;
    this.lblPurse.text = figure(personalCash());
    this.ToPrice.text = text(hasBids ? TEXT.raise : TEXT.bid);
    // At a price of 5000, a player whose own price is 5000 leads and one with 4000 does not. A
    // price of 0 means he has not bid.
    const isLeading = sale.my_price > 0 && sale.now_price === sale.my_price;
    // Grey changes only the look: a tap before the start still reaches bid, which answers with a
    // message.
    this.ToPrice.gray = isLeading || sale.start_time > lumo.Utils.getServerTime();
    this.lost_time_label.text = lumo.TimeUtil.FormatTime(this.log.secondsLeft, 3);
    this.showIncrease();
  }

  private driveIn(id: number): void {
    const { StartPersonalCash = 0, Addition = 0, ExpiryTime = 0 } = this.car ?? {};
    this.log = new CarAuctionLog();
    this.CarName.text = lumo.IconHelper.getCarName(id);
    this.Price.text = text(TEXT.opensAt, figure(StartPersonalCash));
    // Addition is in tenths of a percent, so 85 reads 8.5%.
    this.Adds.text = text(TEXT.addition, `${Addition / 10}%`);
    // Seconds become whole hours, rounded down: 9000 gives 2.
    this.TimeLimit.text = text(TEXT.hours, Math.floor(ExpiryTime / 3600));
    // The picture starts unseen at the left edge and slides to the middle: 200 wide in a parent of
    // 600, it ends at x = 200.
    const picture = Object.assign(this.auction_item_icon, { source: lumo.IconHelper.getCarIcon(id), x: 0, alpha: 0 });
    this.tween(picture).to({ x: (picture.parent!.width - picture.width) / 2, alpha: 1 }, 500, Ease.backOut);
    this.setUpSlider();
  }

  private showLog({ price_list: [leader], now_price }: GResCarOpen): void {
    // The newest entry has the large place; up to four older ones fill the lines below, and lines
    // left over are hidden.
    const [latest, ...earlier] = this.log.entries;
    [this.DetailTip1, this.DetailTip2, this.DetailTip3, this.DetailTip4].forEach((line, n) => {
      line.text = earlier[n] ? wordsOf(earlier[n]) : '';
      line.visible = earlier.length > n;
    });
    // Marks have negative rounds and an empty log gives undefined, so in both cases the news
    // stands here instead of a leader.
    this.HasPer.visible = latest?.round > 0;
    this.preview.visible = this.NoPer.visible = !this.HasPer.visible;
    // A car that is sold keeps its last bids below the news.
    this.imgPreview.visible = !earlier.length;
    this.NoPer.text = latest ? wordsOf(latest) : rich(TEXT.onShow);
    this.Name.text = leader?.name ?? '';
    this.MaxCash.text = figure(now_price);
    this.bidders.show(leader ? [{ rid: leader.rid, caption: figure(now_price) }] : []);
  }

  private setUpSlider(): void {
    this.SliderBuy.initSlider(1, MOST_STEPS, this.chosenSteps);
    this.SliderBuy.setStepValue(STEPS_A_PRESS);
    this.showIncrease();
  }

  private showIncrease(): void {
    if (!this.sale) return;
    // Whoever has a stake pays only the raise; a newcomer pays the whole price. At 5000 with a
    // raise of 500 that is 500 against 5500.
    const due = this.increase + (this.sale.my_price >= 1 ? 0 : this.sale.now_price);
    const colour = personalCash() < due ? '#F61978' : '#4d6d7c';
    this.SliderBuy.setTipText(
      `${lumo.Utils.getRichPersonCach()}<font color='${colour}'>${figure(this.increase)}</font>`,
    );
  }

  private bid({ at }: TouchEvent): void {
    if (!this.sale) return;
    // Checked before the press is noted, so the offer of the carport comes at each tap.
    if (lumo.RoleData.CheckCarPortFull()) return offerCarport();
    if (at - this.lastPress < SECOND) return;
    this.lastPress = at;
    // This bid is not affected, as its raise is read from the slider itself.
    this.chosenSteps = 1;
    const { start_time, now_price, my_price, price_list } = this.sale;
    if (start_time > lumo.Utils.getServerTime()) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.notStarted);

    // Fixed before any question is asked, so polling and the slider cannot change the amount the
    // player agrees to.
    const { increase } = this;
    const send = (due: number): void => {
      // The next car may have driven in behind the question.
      if (this.sale?.start_time !== start_time) return lumo.MessageTip.AddMessageInfo(text('car.gone'));
      lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_PERSONAL_CASH, due, MoneyEvent.CarBidCost, () =>
        lumo.CarModule.GReqCarBidData(increase),
      );
    };
    // Only a first bid over a rival asks for consent. The question names the raise, while the
    // money check covers the price with the raise on top.
    if (my_price >= 1) send(0);
    else if (!price_list.length) send(now_price);
    else lumo.UpManager.dialog(rich(TEXT.firstBid, figure(increase)), (agreed) => agreed && send(now_price + increase));
  }
}

function offerCarport(): void {
  const go = () => notify(lumo.RoleCommand.ROLE_CARINFO);
  lumo.UpManager.offer(text(TEXT.carportFull), text(TEXT.toCarport), go, '', 'MBlue');
}
