import { atLogout, freshAtLogout } from '../../../core/atLogout.ts';
import { lateScreens } from '../../../core/lateScreens.ts';
import { LocalData } from '../../../core/LocalData.ts';
import { Config } from '../../../core/tables/Config.ts';
import { notify } from '../../../core/words.ts';
import { MOMENT } from '../../../engine/resource/showWhenWhole.ts';
import { whenWhole } from '../../../engine/resource/whenWhole.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { GResAccumulateGiftedList } from '../../../net/messages.ts';
import { request } from '../../../net/request.ts';
import { FirstGift } from './first/FirstGift.ts';
import { reachedGift } from './renewal/renewal.ts';

/** A company that has only begun is left alone. */
const SHOWN_FROM_LEVEL = 2;

const now = (): number => lumo.Utils.getServerTime();

/** By the device's calendar. */
const isToday = (seconds: string | null): boolean =>
  new Date(Number(seconds ?? 0) * 1000).toDateString() === new Date(now() * 1000).toDateString();

const renewalSteps = () => Object.values(Config.RechargeGift);
const hasRenewalLeft = (): boolean => lumo.RoleData.recharge_gift_id <= renewalSteps().length;

let callOff = (): void => {};
atLogout(() => callOff());

/** The player sees his main screen first, whose bars may still wait for their pictures. */
function onceBarsAreSeen(open: () => void): void {
  const areSeen = (): boolean => !lumo.GameMain.getToolBar()?.veiled;
  lateScreens.whenThere(() => (callOff = whenWhole(areSeen, MOMENT, open)));
}

/** The gifts for the first recharge, for further ones, and for all that was ever paid. */
export class RechargeGiftData {
  /** Something waits on the ladder over all that was ever paid. Only its page puts the mark out again. */
  static CumulativeReward = false;

  /** Once it was opened, its button needs no more dot. This is not a matter of the account. */
  static HasOpenFirstCharge = false;

  static readonly clear = freshAtLogout(this, 'HasOpenFirstCharge');

  // ── The gift for the first recharge ──

  /** Once a day. */
  static autoShowFirstRechargeView(): void {
    const { ActivityData, ActivityCommand, RoleData } = lumo;
    const isOffered = ActivityData.FirstChargeData?.switch_state === 1;
    if (!isOffered || RoleData.FirstRechargeGifted === FirstGift.taken) return;
    if (RoleData.CompanyLevel < SHOWN_FROM_LEVEL || isToday(LocalData.getFirstRechargeShowTime())) return;
    LocalData.setFirstRechargeShowTime(now());
    onceBarsAreSeen(() => notify(ActivityCommand.Act_First));
  }

  // ── The gifts for further recharges ──

  static showRenewGift(): void {
    lumo.MenuBtnData.initBtn('RenewGiftBtn');
  }

  /** Once a day. */
  static autoShowRenewGiftView(): void {
    const { ActivityCommand, RoleData } = lumo;
    if (RoleData.FirstRechargeGifted !== FirstGift.taken || !hasRenewalLeft()) return;
    if (RoleData.CompanyLevel < SHOWN_FROM_LEVEL || isToday(LocalData.getRenewGiftShowTime())) return;
    LocalData.setRenewGiftShowTime(now());
    onceBarsAreSeen(() => notify(ActivityCommand.RenewGiftView));
  }

  static updateRenewGiftRechargeCash(index: number): void {
    const { RoleData, MenuBtnData } = lumo;
    const goods = Config.BuyGold[index];
    if (goods?.RechargeGold) RoleData.recharge_gift_cash += goods.Money;
    RoleData.recharge_gift_id = reachedGift(renewalSteps(), RoleData.recharge_gift_id, RoleData.recharge_gift_cash);
    MenuBtnData.RefreshBtn('RenewGiftBtn');
  }

  static GReqRechargeGiftReward(gift_id: number) {
    const answered = (): void => {
      const { ActivityCommand, MenuBtnData, RoleData } = lumo;
      RoleData.recharge_gift_cash = 0;
      RoleData.recharge_gift_id = gift_id + 1;
      MenuBtnData.RefreshBtn('RenewGiftBtn');
      if (hasRenewalLeft()) notify(ActivityCommand.RenewGiftView_Refresh);
      else MenuBtnData.RemoveBtn('RenewGiftBtn');
    };
    return request(ConfigProto.GReqRechargeGiftReward, { gift_id }, { answered, reads: () => lumo.RoleData.reload() });
  }

  // ── The ladder over all that was ever paid ──

  static reqAccumulateGiftedList() {
    const shows = (answer: GResAccumulateGiftedList): void => this.resAccumulateGiftedList(answer);
    return request(ConfigProto.GReqAccumulateGiftedList, {}, { again: true, shows });
  }

  static resAccumulateGiftedList({ indexes }: GResAccumulateGiftedList): void {
    const next = Object.values(Config.ActivityRecharge).at(indexes.length);
    const paid = lumo.RoleData.RoleDetail?.accumulate_recharge_cash ?? 0;
    if (!next || paid < next.Recharge) return;
    this.CumulativeReward = true;
    lumo.MenuBtnData.RefreshBtn('ActBtn');
  }
}
