/*
 * Keeps what the server tells about recharges, spending and the rush buy, and derives from it
 * which buttons glow and which pages open by themselves. Answers go through the setters, which
 * store them in `lumo.ActivityData`, tell the open page by `notify` and have the button drawn
 * again. The tests for rewards read that stored state, together with the tables of `Config` and
 * the role's own counts. State is reached through `lumo` and not through `this`, so the methods
 * can be handed about as plain functions. Times are in seconds.
 */
import { LocalData } from '../../core/LocalData.ts';
import { ActivityTyps } from '../../core/shared/activityTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type {
  GResAccumulateGiftedList,
  GResAccumulateRecharge,
  GResAccumulateSpendGold,
  GResAllPanicBuyingGift,
  GResNewServerRechargePosition,
  GResPanicBuyingGift,
} from '../../net/messages.ts';
import { request } from '../../net/request.ts';
import { FirstGift } from '../reward/offers/first/FirstGift.ts';
import { reachedGift } from '../reward/offers/renewal/renewal.ts';

/**
 * The `state` of a rush buy pack that is paid for and can be claimed.
 */
const WAITING = 1;
/**
 * A mark in an `awardList`. It equals `WAITING` by number only; the two belong to different
 * fields.
 */
const TAKEN = 1;
/** A company that has only begun is left alone. */
const SHOWN_FROM_LEVEL = 2;

type RushBuy = GResAllPanicBuyingGift['list'][number];

/**
 * `awardList` and `rewards` share their keys, the `type` of a tier, so one can be looked up by the
 * other.
 */
interface Tiers<Tier> {
  endTime: number;
  /** By tier: 1 when it is taken. */
  awardList: Record<number, number | undefined>;
  rewards: Record<number, Tier>;
}

/**
 * A function, so that each call gives new lists and records and no state is shared between two
 * uses. The empty objects mean that nothing was told yet, which the readers must allow for.
 */
export const freshRecharge = () => ({
  AccRechargeData: {} as Partial<
    Tiers<GResAccumulateRecharge['rewards'][number]> & {
      rechargeSum: number;
    }
  >,
  SpendGoldData: {} as Partial<Tiers<GResAccumulateSpendGold['rewards'][number]> & { spendSum: number }>,
  CumulativeReward: false,
  NSSingleRecharge: [] as number[],
  RushBuyList: [] as RushBuy[],
  RushBuyIsOpen: null as number | null,
  RushBuyEndTime: null as number | null,
  RushBuyCanGetNum: null as number | null,
  IsShowRushBuyRedPoint: true,
});

/**
 * If two tiers had the same type, the later one would win.
 */
const byType = <Tier extends { type: number }>(tiers: readonly Tier[]): Record<number, Tier> =>
  Object.fromEntries(tiers.map((tier) => [tier.type, tier]));

const now = (): number => lumo.Utils.getServerTime();

/** By the device's calendar. */
const isToday = (seconds: string | null): boolean =>
  new Date(Number(seconds ?? 0) * 1000).toDateString() === new Date(now() * 1000).toDateString();

const renewalSteps = () => Object.values(Config.RechargeGift);
/**
 * Ids count from 1, so with 5 steps an id of 5 is the last gift and 6 means that all are taken.
 */
const hasRenewalLeft = (): boolean => lumo.RoleData.recharge_gift_id <= renewalSteps().length;

/** The share of `ActivityData` for what follows recharges and spending, and for the rush buy. */
export const recharge = {
  ...freshRecharge(),

  // ── The first recharge ──

  /** Once it was opened, its button needs no more dot. This is not a matter of the account. */
  HasOpenFirstCharge: false,

  /** Once a day. */
  autoShowFirstRechargeView(): void {
    const { ActivityData, ActivityCommand, RoleData } = lumo;
    const isOffered = ActivityData.FirstChargeData?.switch_state === 1;
    if (!isOffered || RoleData.FirstRechargeGifted === FirstGift.taken) return;
    if (RoleData.CompanyLevel < SHOWN_FROM_LEVEL || isToday(LocalData.getFirstRechargeShowTime())) return;
    // Noted when the page is called up, so a second call on the same day ends at the check above.
    LocalData.setFirstRechargeShowTime(now());
    notify(ActivityCommand.Act_First);
  },

  // Lit while a gift waits, and also until the page was opened once, even if there is nothing to
  // claim.
  isShowActFirstNotice: (): boolean =>
    [FirstGift.waiting, FirstGift.waitingInTime].includes(Number(lumo.RoleData.FirstRechargeGifted)) ||
    !lumo.ActivityData.HasOpenFirstCharge,

  // ── The gifts for further recharges ──

  showRenewGift: (): void => lumo.MenuBtnData.initBtn('RenewGiftBtn'),

  /** Once a day. */
  autoShowRenewGiftView(): void {
    const { ActivityCommand, RoleData } = lumo;
    // The renewal gifts follow the first gift: until that one is taken, this page does not open by
    // itself.
    if (RoleData.FirstRechargeGifted !== FirstGift.taken || !hasRenewalLeft()) return;
    if (RoleData.CompanyLevel < SHOWN_FROM_LEVEL || isToday(LocalData.getRenewGiftShowTime())) return;
    LocalData.setRenewGiftShowTime(now());
    notify(ActivityCommand.RenewGiftView);
  },

  /** Gifts that are taken already cost less, and do not count. */
  hasRenewGiftReward: (): boolean =>
    renewalSteps().some(
      ({ GiftId, NeedRechargeMoney }) =>
        GiftId >= lumo.RoleData.recharge_gift_id && NeedRechargeMoney <= lumo.RoleData.recharge_gift_cash,
    ),

  // Counts a payment at once on the client. An index without goods, or goods without
  // `RechargeGold`, adds nothing. The sum must grow before `reachedGift` is asked, as the gift is
  // worked out from the new sum.
  updateRenewGiftRechargeCash(index: number): void {
    const { RoleData, MenuBtnData } = lumo;
    const goods = Config.BuyGold[index];
    if (goods?.RechargeGold) RoleData.recharge_gift_cash += goods.Money;
    RoleData.recharge_gift_id = reachedGift(renewalSteps(), RoleData.recharge_gift_id, RoleData.recharge_gift_cash);
    MenuBtnData.RefreshBtn('RenewGiftBtn');
  },

  GReqRechargeGiftReward(gift_id: number) {
    const answered = (): void => {
      const { ActivityCommand, MenuBtnData, RoleData } = lumo;
      RoleData.recharge_gift_cash = 0;
      // The next step is on offer now, and its sum starts again from 0. With 5 steps, taking gift
      // 5 gives 6, so the button goes.
      RoleData.recharge_gift_id = gift_id + 1;
      MenuBtnData.RefreshBtn('RenewGiftBtn');
      if (hasRenewalLeft()) notify(ActivityCommand.RenewGiftView_Refresh);
      else MenuBtnData.RemoveBtn('RenewGiftBtn');
    };
    return request(ConfigProto.GReqRechargeGiftReward, { gift_id }, { answered, reads: () => lumo.RoleData.reload() });
  },

  // ── Tiers of recharging and spending ──

  setAccRechargeData({ end_time, recharge_sum, reward_type, rewards }: GResAccumulateRecharge): void {
    // An event that is over leaves the earlier data as they were; the last second itself still
    // counts.
    if (now() > end_time) return;
    // The taken tiers come as one string: '1,3' becomes { 1: 1, 3: 1 }. Splitting an empty string
    // gives one empty part, which without the filter would mark a tier 0 as taken.
    const taken = reward_type?.split(',').filter(Boolean) ?? [];
    lumo.ActivityData.AccRechargeData = {
      endTime: end_time,
      rechargeSum: recharge_sum,
      awardList: Object.fromEntries(taken.map((type) => [Number(type), TAKEN])),
      rewards: byType(rewards),
    };
    // A payment may be told when the player is back on the page.
    notify(lumo.ActivityCommand.AccRecharge_Refresh);
    lumo.MenuBtnData.RefreshBtn('ActBtn');
  },

  canGetAccRechargeAward(): boolean {
    const { awardList, rewards = {}, rechargeSum = 0 } = lumo.ActivityData.AccRechargeData;
    // No message has come yet, so it is not known what is taken, and the usual tiers below must
    // not light the button.
    if (!awardList) return false;
    const own = Object.values(rewards).map(({ type, money }) => ({ type, need: money }));
    const usual = Object.values(Config.NewServerAccumulateRecharge).map((row) => {
      return { type: Number(row.Type), need: Number(row.AccumulateRecharge) };
    });
    // The server's own tiers replace the table's as a whole. With a sum of 300 and tiers at 100
    // and 500, the button glows until the first is taken, and again from 500.
    return (own.length ? own : usual).some(({ type, need }) => awardList[type] !== TAKEN && rechargeSum >= need);
  },

  setSpendGoldData({ end_time, spend_sum, rewards }: GResAccumulateSpendGold): void {
    if (now() > end_time) return;
    lumo.ActivityData.SpendGoldData = {
      endTime: end_time,
      spendSum: spend_sum,
      awardList: Object.fromEntries(rewards.map(({ type, alreadly_reward }) => [type, alreadly_reward])),
      rewards: byType(rewards),
    };
    notify(lumo.ActivityCommand.Spend_Refresh);
    lumo.MenuBtnData.RefreshBtn('ActBtn');
  },

  canGetSpendGoldAward(): boolean {
    const { awardList = {}, rewards = {}, spendSum = 0 } = lumo.ActivityData.SpendGoldData;
    // There is no table to fall back on: without tiers from the server the answer is false.
    return Object.values(rewards).some(({ type, condition }) => !awardList[type] && spendSum >= condition);
  },

  /** After a payment: what it counts for in the festival hub, which not every server tells unasked. */
  reqRechargeEvents(): void {
    const counting = [ActivityTyps.EveryRecharge, ActivityTyps.TotalRecharge, ActivityTyps.NewSerialRecharge];
    // Types that are not open in the festival hub are left out, and if none remains nothing is
    // asked.
    const types = counting.filter((type) => lumo.LanternAndLoverData.checkFestivalDataActivityOpen(type));
    if (types.length) lumo.ActivityData.getActivityDetailedInfo(types);
  },

  // ── The ladder over all that was ever paid ──

  reqAccumulateGiftedList: () =>
    request(
      ConfigProto.GReqAccumulateGiftedList,
      {},
      {
        again: true,
        answered: (answer) => lumo.ActivityData.resAccumulateGiftedList(answer),
      },
    ),

  /** Only its page puts the mark out again. */
  resAccumulateGiftedList({ indexes }: GResAccumulateGiftedList): void {
    // The number of gifts taken is also the index of the next rung: after 3 it is the fourth row.
    // This holds because the rungs are taken in order. Past the last rung there is no row, and the
    // mark stays as it is.
    const next = Object.values(Config.ActivityRecharge).at(indexes.length);
    const paid = lumo.RoleData.RoleDetail?.accumulate_recharge_cash ?? 0;
    if (!next || paid < next.Recharge) return;
    lumo.ActivityData.CumulativeReward = true;
    lumo.MenuBtnData.RefreshBtn('ActBtn');
  },

  // ── A new server's single recharges ──

  updateNSSingleRecharge({ position }: GResNewServerRechargePosition): void {
    // Replaces the whole list; the place in it is the slot that `getNSActivitySingleState` is
    // asked for.
    lumo.ActivityData.NSSingleRecharge = position;
    notify(lumo.ActivityCommand.NSSingleRefrensh);
    lumo.MenuBtnData.RefreshBtn('NoticeBtn');
  },

  GReqNewServerRechargePosition: () =>
    request(ConfigProto.GReqNewServerRechargePosition, {}, (answer) =>
      lumo.ActivityData.updateNSSingleRecharge(answer),
    ),

  // The claim itself changes nothing here; the slots follow from the positions that are read
  // again.
  GReqNewServerRechargeReward: (reward_type: number) =>
    request(
      ConfigProto.GReqNewServerRechargeReward,
      { reward_type },
      { reads: () => lumo.ActivityData.GReqNewServerRechargePosition() },
    ),

  getNSActivitySingleState: (slot: number): number | undefined => lumo.ActivityData.NSSingleRecharge[slot],

  // ── The rush buy: packs of which the player, and the world, can have only so many ──

  GReqAllPanicBuyingGift: () =>
    request(ConfigProto.GReqAllPanicBuyingGift, {}, (answer) =>
      lumo.ActivityData.SetRushBuyActivityIsOpen(answer, true),
    ),

  SetRushBuyActivityIsOpen({ list, is_open, end_time }: GResAllPanicBuyingGift, refresh = false): void {
    const { ActivityData, MenuBtnData } = lumo;
    // The level of a pack is its place plus 1, so the list must come in the order of levels.
    const isAnyLeft = list.some((entry, place) => isRushBuyLeft(entry, place + 1));
    ActivityData.RushBuyList = list;
    // An event in which no pack can be bought or claimed counts as closed, even if the server says
    // it is open.
    ActivityData.RushBuyIsOpen = isAnyLeft ? is_open : 0;
    ActivityData.RushBuyEndTime = end_time;
    ActivityData.RushBuyCanGetNum = list.filter(({ state }) => state === WAITING).length;
    // A caller that passes no `refresh` has to see to the button itself.
    if (refresh) MenuBtnData.RefreshBtn('RushBuyBtn');
  },

  /** Who orders asks once more, though the page has only just done so. */
  GReqPanicBuyingGift: (level: number, callback?: (answer: GResPanicBuyingGift) => unknown) =>
    request(ConfigProto.GReqPanicBuyingGift, { level }, { again: true, answered: (answer) => callback?.(answer) }),

  GeqReceivePanicBuyingGift: (level: number) =>
    request(
      ConfigProto.GeqReceivePanicBuyingGift,
      { level },
      {
        answered() {
          const { ActivityCommand, ActivityData, MenuBtnData } = lumo;
          notify(ActivityCommand.RefreshActivityRushBuy);
          // Lowers the count without waiting for the list: 2 becomes 1. It stops at 0, also when
          // no list has come and the count is null.
          ActivityData.RushBuyCanGetNum = Math.max(0, (ActivityData.RushBuyCanGetNum ?? 0) - 1);
          // The page may have closed meanwhile, and left its dot for this pack.
          ActivityData.IsShowRushBuyRedPoint = ActivityData.RushBuyCanGetNum > 0;
          MenuBtnData.RefreshBtn('NoticeBtn');
        },
        // The page is told a second time once the new list is stored, as the first notice came
        // before it.
        reads: () =>
          lumo.ActivityData.GReqAllPanicBuyingGift().for({}, () => notify(lumo.ActivityCommand.RefreshActivityRushBuy)),
      },
    ),

  setRushButListData(level: number, { state, all_buy_number, personal_buy_number }: GResPanicBuyingGift): void {
    // Changes the entry within `RushBuyList`, so whoever holds that list sees the new numbers. A
    // level that is not listed is passed over. `RushBuyCanGetNum` and `RushBuyIsOpen` are not
    // counted again here.
    const entry = lumo.ActivityData.RushBuyList.find((one) => one.level === level);
    if (entry) Object.assign(entry, { state, all_buy_number, personal_buy_number });
  },
};

/** Whether a pack can be bought, or waits to be claimed. */
export function isRushBuyLeft(entry: Omit<RushBuy, 'level'> | undefined, level: number): boolean {
  // A pack that waits to be claimed counts even when both limits are reached. Otherwise there must
  // be room under both: with limits of 100 for the world and 1 for the player, 40 sold and 1 of
  // them the player's gives false.
  const limits = Config.BuyLimitGift[level];
  if (!entry || !limits) return false;
  const { state, all_buy_number, personal_buy_number } = entry;
  return state === WAITING || (all_buy_number < limits.WorldBuyLimit && personal_buy_number < limits.SelfBuyLimit);
}
