import { freshAtLogout } from '../../../../core/atLogout.ts';
import { Config } from '../../../../core/tables/Config.ts';
import { notify } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import type { GResAllPanicBuyingGift, GResPanicBuyingGift } from '../../../../net/messages.ts';
import { query, request } from '../../../../net/request.ts';

const WAITING = 1;

type RushBuy = GResAllPanicBuyingGift['list'][number];

/** The rush buy: packs of which the player, and the world, can have only so many. */
export class RushBuyData {
  static RushBuyList: RushBuy[] = [];
  static RushBuyIsOpen: number | null = null;
  static RushBuyEndTime: number | null = null;
  static RushBuyCanGetNum = 0;
  static IsShowRushBuyRedPoint = true;

  static readonly clear = freshAtLogout(this);

  static GReqAllPanicBuyingGift() {
    return query(ConfigProto.GReqAllPanicBuyingGift, {}, (answer) => this.SetRushBuyActivityIsOpen(answer, true));
  }

  static SetRushBuyActivityIsOpen({ list, is_open, end_time }: GResAllPanicBuyingGift, refresh = false): void {
    this.RushBuyList = list;
    this.RushBuyIsOpen = this.isAnyLeft() ? is_open : 0;
    this.RushBuyEndTime = end_time;
    this.countWaiting();
    if (refresh) lumo.MenuBtnData.RefreshBtn('RushBuyBtn');
  }

  static countWaiting(): void {
    this.RushBuyCanGetNum = this.RushBuyList.filter(({ state }) => state === WAITING).length;
  }

  /** The dot stays for as long as a pack waits. */
  static keepDot(): void {
    this.IsShowRushBuyRedPoint = this.RushBuyCanGetNum > 0;
  }

  /** Who orders asks once more, though the page has only just done so. */
  static GReqPanicBuyingGift(level: number) {
    return request(ConfigProto.GReqPanicBuyingGift, { level }, { again: true, answered() {} });
  }

  static GeqReceivePanicBuyingGift(level: number) {
    const told = (): void => notify(lumo.ActivityCommand.RefreshActivityRushBuy);
    const answered = (): void => {
      told();
      this.RushBuyCanGetNum = Math.max(0, this.RushBuyCanGetNum - 1);
      // The page may have closed meanwhile, and left its dot for this pack.
      this.keepDot();
      lumo.MenuBtnData.RefreshBtn('NoticeBtn');
    };
    const reads = () => this.GReqAllPanicBuyingGift().for({}, { shows: told });
    return request(ConfigProto.GeqReceivePanicBuyingGift, { level }, { answered, reads });
  }

  static setRushButListData(level: number, { state, all_buy_number, personal_buy_number }: GResPanicBuyingGift): void {
    const entry = this.RushBuyList.find((one) => one.level === level);
    if (entry) Object.assign(entry, { state, all_buy_number, personal_buy_number });
  }

  static isAnyLeft(): boolean {
    return this.RushBuyList.some((entry, place) => isRushBuyLeft(entry, place + 1));
  }
}

/** Whether a pack can be bought, or waits to be claimed. */
export function isRushBuyLeft(entry: Omit<RushBuy, 'level'> | undefined, level: number): boolean {
  const limits = Config.BuyLimitGift[level];
  if (!entry || !limits) return false;
  const { state, all_buy_number, personal_buy_number } = entry;
  return state === WAITING || (all_buy_number < limits.WorldBuyLimit && personal_buy_number < limits.SelfBuyLimit);
}
