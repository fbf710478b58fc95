/*
 * Shows the first recharge gift and carries the player from recharging to claiming it. The state
 * in lumo.RoleData and the clock together decide which of two gifts is drawn, how the button looks
 * and whether the countdowns run. It redraws when the role data is updated and when the countdown
 * ends. After a claim the state is set to taken and the menu passes on to the renewal gifts.
 */
import { Config } from '../../../../core/tables/Config.ts';
import { notify, rich, text } from '../../../../core/words.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import { request } from '../../../../net/request.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../../../ui/panel/closeWindow.ts';
import { Countdown } from '../../../../ui/pieces/Countdown.ts';
import type { Rich } from '../../../../ui/pieces/Rich.ts';
import { FirstGift } from './FirstGift.ts';

const TEXT = {
  recharge: 190005,
  claim: 190006,
  claimed: 190007,
  atOnce: 190012,
  fund: 190014,
  carportIsFull: 10000013,
  bagIsFull: 10000012,
  car: 119500,
  carAddition: 119577,
  forEver: 118305,
};
/**
 * Both waiting states share the claim caption; they differ in which gift is due, not in what the
 * button does.
 */
const CAPTIONS: Record<number, number | undefined> = {
  [FirstGift.open]: TEXT.recharge,
  [FirstGift.waiting]: TEXT.claim,
  [FirstGift.taken]: TEXT.claimed,
  [FirstGift.waitingInTime]: TEXT.claim,
};
/**
 * The order of the keys is the order in which the sums are listed in the third slot.
 */
const MONEY = { cash: 710011, silver: 710012, gold: 710013, personal_cash: 710015 };

type Gift = Partial<Record<keyof typeof MONEY, number>> & {
  car: { id: number }[];
  item: { id: number; num: number }[];
};

/** The gift for the first recharge: a richer one for a company that is still young. */
export class ActivityFrist extends BasePanel {
  declare Btn_Com: ComButton;
  declare lbl_limitTime2: Countdown;
  declare lbl_limitTime3: Countdown;
  declare slot1_icon_img: Image;
  declare slot1_title_txt: Label;
  declare slot1_desc_txt: Rich;
  declare slot2_icon: ItemIcon;
  declare slot2_title_txt: Label;
  declare slot2_desc_txt: Rich;
  declare slot3_icon_img: Image;
  declare slot3_title_txt: Label;
  declare slot3_desc_txt: Label;

  constructor() {
    super();
    this.initApp('activity/Act_First');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.RechargeGiftData.HasOpenFirstCharge = true;
    for (const label of [this.lbl_limitTime2, this.lbl_limitTime3]) {
      label.format = (seconds) => lumo.TimeUtil.FormatTime(seconds, 3);
    }
    this.hear(lumo.MenuCommand.UPDATEINFO, this.onrefresh);
    // Both countdowns get the same end time, so listening to one of them is enough to redraw once
    // when it runs out.
    this.listen(this.lbl_limitTime2, Countdown.END, this.onrefresh);
    this.tap(this.Btn_Com, this.act);
    this.atEnd(() => lumo.MenuBtnData.RefreshBtn('FirstBtn'));
    this.onrefresh();
  }

  private get state(): number {
    return lumo.RoleData.FirstRechargeGifted ?? 0;
  }

  private get isWaiting(): boolean {
    return this.state === FirstGift.waiting || this.state === FirstGift.waitingInTime;
  }

  /** When the richer gift goes. */
  private get quickUntil(): number {
    // Without the config entry the span is 0 and the end falls on the creation time itself.
    return lumo.AppConfig.CompanyCreateTime + Number(Config.System.First_Charge_Limit_Time?.Value ?? 0);
  }

  override onrefresh(): void {
    const isInTime = this.quickUntil > lumo.Utils.getServerTime();
    // Once a gift is waiting, the state fixes which one it is: waitingInTime keeps the richer gift
    // after the time is over, and waiting keeps the ordinary one even if time is left. In the
    // other states the clock decides.
    const isRich = this.state === FirstGift.waitingInTime || (this.state !== FirstGift.waiting && isInTime);
    this.showGift(isRich ? 'First_Charge_Time_Limit_Gift' : 'First_Charge_Gift');

    const caption = CAPTIONS[this.state];
    // A state without a caption leaves the button's text as it was.
    if (caption) this.Btn_Com.text = text(caption);
    this.Btn_Com.changeCurrentState(this.isWaiting ? 'Yellow' : 'Blue');
    this.Btn_Com.visible = this.state !== FirstGift.taken;

    // The countdown concerns the chance to recharge in time, so it disappears as soon as the gift
    // is waiting or taken.
    const isOffered = this.state === FirstGift.open && isInTime;
    for (const label of [this.lbl_limitTime2, this.lbl_limitTime3]) {
      label.visible = isOffered;
      label.until = isOffered ? this.quickUntil : null;
    }
  }

  private showGift(key: 'First_Charge_Gift' | 'First_Charge_Time_Limit_Gift'): void {
    const { IconHelper, Utils } = lumo;
    const gift = Config.SystemStr[key]?.Value as unknown as Gift | undefined;
    if (!gift) return;
    // The first car and the first item are the ones shown, and each list must hold at least one
    // entry, or this unpacking throws.
    const [{ id: car }] = gift.car;
    this.slot1_icon_img.source = IconHelper.getCarIcon(car);
    // The name's text number repeats every 50 ids: car 103 gives 119500 + 3 = 119503.
    this.slot1_title_txt.text = `${text(TEXT.car + (car % 50))} (${text(TEXT.forEver)})`;
    // The config value is divided by ten and rounded down, so 125 is shown as 12. A car missing
    // from the table counts as 0.
    this.slot1_desc_txt.text = rich(TEXT.carAddition, Math.floor(Number(Config.Car[car]?.Addition ?? 0) / 10));

    const [{ id: item }] = gift.item;
    this.slot2_icon.setItemId(item);
    this.slot2_icon.setBgVisible(false);
    this.slot2_title_txt.text = IconHelper.getItemName(item);
    this.slot2_desc_txt.text = IconHelper.getItemDesc(item);

    // Kinds that are absent or zero are left out, so the list names just the money that the gift
    // contains.
    const money = (Object.keys(MONEY) as (keyof typeof MONEY)[])
      .filter((kind) => gift[kind])
      .map((kind) => `${Utils.formatNumber(gift[kind]!, 0)} ${text(MONEY[kind])}`);
    this.slot3_icon_img.source = gift.cash ? 'FActivity_fund_png' : 'FCommon_Gold_png';
    this.slot3_title_txt.text = text(TEXT.fund);
    this.slot3_desc_txt.text = `${text(TEXT.atOnce)}\n${money.join(text('common.comma'))}`;
  }

  private act(): void {
    // A taken gift matches neither branch, so a tap then does nothing.
    if (this.state === FirstGift.open) notify(lumo.MallCommand.MALL_RECHARGE);
    else if (this.isWaiting) this.claim();
  }

  private claim(): void {
    const { BagData, MessageTip, RoleData } = lumo;
    // Room is checked before the request, as the gift brings a car and an item. Either check ends
    // the claim with a message, and the gift stays waiting for another try.
    if (RoleData.CheckCarPortFull()) return MessageTip.AddMessageError2Tag(TEXT.carportIsFull);
    if (BagData.GetItemCount() >= BagData.GetItemLimit()) return MessageTip.AddMessageError2Tag(TEXT.bagIsFull);
    request(ConfigProto.GReqGetGift, {}, { answered: beginRenewals, reads: () => lumo.RoleData.reload() }).for(
      this,
      () => closeWindow(this),
    );
  }
}

/** The gifts for further recharges take the place of the first. */
function beginRenewals(): void {
  const { MainTaskModule, MenuBtnData, RoleData, TaskKey } = lumo;
  // The state is set to taken before the menu is changed and the renewal gift shown, so whatever
  // reads RoleData in those calls finds the first gift closed and the renewal fields back at zero.
  Object.assign(RoleData, { FirstRechargeGifted: FirstGift.taken, recharge_gift_id: 0, recharge_gift_cash: 0 });
  MenuBtnData.RemoveBtn('FirstBtn');
  lumo.RechargeGiftData.showRenewGift();
  MainTaskModule.CheckFinishTask(TaskKey.carNum);
}
