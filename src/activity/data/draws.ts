import { ActivityTyps as Type, CoinLuckyRollerOption } from '../../core/shared/activityTypes.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type * as Message from '../../net/messages.ts';
import { request } from '../../net/request.ts';
import { hasGift } from '../festival/wheels/ScoreBar.ts';
import type { FestivalRecord } from '../hub/LanternAndLoverData.ts';
import { noted } from './noted.ts';
import { usesUp } from './prices.ts';

export const freshDraws = () => ({
  ScratchTicketTimes: 0,
  ScratchTicketChange: false as boolean | number,
  /** Lucky coins. */
  LuckyShopScore: 0,
  /** Until an offer has come, no gain can be told from what was there before. */
  isLuckyShopScoreKnown: false,
});

/** Who won what at a wheel. */
type Log = (answer: { List: Message.GResWheelRewardInfo[] }) => void;

type Roller = Type.CoinLuckyRoller | Type.FestivalRoller | Type.ItemWheel;
/** Of the wheels whose draws the client counts itself. */
type Counted = Exclude<Roller, Type.ItemWheel>;

const recordOf = <T extends number>(type: T) => lumo.LanternAndLoverData.getOtherDataByType(type);

const usesUpRecord = (type: number) =>
  usesUp(
    () => recordOf(type) as object | undefined,
    () => lumo.ActivityData.getActivityDetailedInfo([type]),
  );

const REFRESHES = {
  [Type.CoinLuckyRoller]: 'RefreshCoinLuckyRoller',
  [Type.FestivalRoller]: 'RefreshFestivalRoller',
} as const;

const countDraws = (type: Counted, draws: number) => ({
  addsTo: () => recordOf(type)?.wheel_times,
  ...noted(type, (_, isKnown) => {
    const record = recordOf(type);
    if (record && !isKnown) record.wheel_times += draws;
    notify(lumo.ActivityCommand[REFRESHES[type]]);
  }),
});

function markTaken(type: Counted, times: number): void {
  for (const gift of recordOf(type)?.point_reward ?? []) if (gift.need_times === times) gift.have_reward = 1;
  notify(lumo.ActivityCommand[REFRESHES[type]]);
  tellHub();
}

/** A gift was taken, and the tab's dot may go. */
function tellHub(): void {
  notify(lumo.ActivityCommand.SingleRecharge_Refresh, undefined);
  notify(lumo.ActivityCommand.LanternAndLoverPanel_Refresh);
}

function hasGiftOrTicket(type: Type.FestivalRoller | Type.ItemWheel): boolean {
  const record = recordOf(type);
  return Boolean(record && (hasGift(record) || lumo.BagData.GetNum(record.spend_items) > 0));
}

/** Whether the server has lit the dot of this lucky roller: 0 for that of recharging, 1 for that of spending. */
function isWheelLit(kind: number): boolean {
  return lumo.RedPoint.idsOf(lumo.RedPointType.Wheel).includes(kind);
}

const NOTE = { ticketIsDrawn: 421018 };
const LUCKY_COIN = 'FActivity_Lucky_Coin2_png';

/** The share of `ActivityData` for wheels, the treasury, the lucky shop and scratch tickets. */
export const draws = {
  ...freshDraws(),

  // ── The draw that all wheels offer first ──

  /** One choice for all wheels; it outlasts the session. */
  CoinLuckyRollerOptionVal: CoinLuckyRollerOption.ONE,

  GetCoinLuckyRollerOptionVal(): CoinLuckyRollerOption {
    return this.CoinLuckyRollerOptionVal;
  },

  SetCoinLuckyRollerOptionVal(option: CoinLuckyRollerOption): void {
    this.CoinLuckyRollerOptionVal = option;
  },

  // ── The lucky rollers, whose draws are earned by recharging and by spending ──

  loadRollingActList({ list }: Message.GResWheelActivityConfig): void {
    const now = lumo.Utils.getServerTime();
    for (const record of list) {
      const { type, sub_type, start_date, end_date } = record;
      if (type !== Type.Activity_Rolling || (sub_type !== 0 && sub_type !== 1)) continue;
      if (now < start_date || now > end_date) continue;
      const own = `${type}0${sub_type}`;
      const filed = { ...record, type: own, end_time: end_date } as unknown as FestivalRecord;
      lumo.LanternAndLoverData.festivalData[Number(own)] = filed;
    }
    lumo.ActivityData.awaitNext('NextRoller', list);
    lumo.MenuBtnData.RefreshBtn('ActBtn');
  },

  /** The client keeps no state of its own for them: a link always asks for the list first. */
  checkLuckyRollerIsOpen: (_type: number): boolean => false,

  canGetRollingRecharge: (): boolean => isWheelLit(0),
  canGetRollingPay: (): boolean => isWheelLit(1),

  GetWheelRoleInfo: (id: number) => request(ConfigProto.GReqWheelRoleInfo, { id }, { answered() {} }),

  GetWheelActivity: (id: number, sub_type: number, lottery_type: number) =>
    request(ConfigProto.GReqGetWheelActivity, { id, sub_type, lottery_type }, () => {}),

  GetWheelRewardList(id: number, sub_type: number, answered: Log): void {
    request(ConfigProto.GReqWheelRewardList, { id, sub_type }).for({}, answered);
  },

  // ── The wheel that takes gold ──

  GetCoinLuckRollerReward: (num: number) =>
    request(ConfigProto.GReqSpendWheel, { num }, countDraws(Type.CoinLuckyRoller, num)),

  GetCoinLuckRollerLog(answered: Log): void {
    request(ConfigProto.GReqSpendWheelRewardList, {}).for({}, answered);
  },

  GReqSpendWheelPointReward(times: number): void {
    const answered = (): void => markTaken(Type.CoinLuckyRoller, times);
    request(ConfigProto.GReqSpendWheelPointReward, { times }, noted(Type.CoinLuckyRoller, answered));
  },

  haveCoinRollerReward(): boolean {
    const record = recordOf(Type.CoinLuckyRoller);
    return record !== undefined && hasGift(record);
  },

  // ── The festival's wheel, for tickets or gold ──

  /** `type` is 1 for tickets, 0 for gold. */
  GetFestivalRollerReward: (type: 0 | 1, num: number) =>
    request(ConfigProto.GReqFestivalWheel, { type, num }, countDraws(Type.FestivalRoller, num)),

  GetFestivalRollerLog(answered: Log): void {
    request(ConfigProto.GReqFestivalWheelRewardList, {}).for({}, answered);
  },

  GReqFestivalWheelPointReward(times: number): void {
    const answered = (): void => markTaken(Type.FestivalRoller, times);
    request(ConfigProto.GReqFestivalWheelPointReward, { times }, noted(Type.FestivalRoller, answered));
  },

  haveFestivalReward: (): boolean => hasGiftOrTicket(Type.FestivalRoller),

  // ── The item wheel, for tickets only ──

  GetItemWheelReward(type: number, num: number) {
    const reads = (): void => void lumo.ActivityData.getActivityDetailedInfo([Type.ItemWheel]);
    return request(ConfigProto.GReqItemWheel, { type, num }, { reads });
  },

  GetItemWheelLog(answered: Log): void {
    request(ConfigProto.GReqItemWheelRewardList, {}).for({}, answered);
  },

  GReqItemWheelPointReward(times: number): void {
    const reads = (): void => void lumo.ActivityData.getActivityDetailedInfo([Type.ItemWheel], tellHub);
    request(ConfigProto.GReqItemWheelPointReward, { times }, { reads });
  },

  haveItemWheelReward: (): boolean => hasGiftOrTicket(Type.ItemWheel),

  hasItemWheelopen(): boolean {
    const [record, now] = [recordOf(Type.ItemWheel), lumo.Utils.getServerTime()];
    return record !== undefined && record.start_date < now && now < record.end_date;
  },

  // ── The gold wheel ──

  GReqGoldWheelReward: () => request(ConfigProto.GReqGoldWheelReward, {}, usesUpRecord(Type.GoldWheel)),

  hasGoldWheelChance(): boolean {
    const record = recordOf(Type.GoldWheel);
    return record !== undefined && record.times < record.item.length;
  },

  // ── The treasury ──

  GetTreasureReward: (num: number) => request(ConfigProto.GReqTreasure, { num }, usesUpRecord(Type.Treasury)),

  GetTreasureRewardList: () => request(ConfigProto.GReqTreasureRewardList, {}, { answered() {} }),

  // ── Scratch tickets ──

  /** A card counts its tickets as used with the first stroke; if the draw fails after all, the record sets that right. */
  GReqScratchCard: (times: number) =>
    request(
      ConfigProto.GReqScratchCard,
      { times },
      {
        // The next card may be scratched before the last has its answer.
        again: true,
        answered(answer) {
          lumo.MessageTip.AddMessageInfo2Tag(NOTE.ticketIsDrawn);
          notify(lumo.ActivityCommand.ScratchCardView_Refresh, answer);
        },
        reads: () => void lumo.ActivityData.getActivityDetailedInfo([Type.ScratchTicket]),
      },
    ),

  GReqScratchExchange(type: number, cost: number) {
    const answered = (): void => {
      notify(lumo.ActivityCommand.ScratChangeView_ChangeScore, cost);
      notify(lumo.ActivityCommand.ScratchTicketView_ChangeScore, cost);
      notify(lumo.ActivityCommand.LanternAndLoverPanel_Refresh);
    };
    return request(ConfigProto.GReqScratchExchange, { type }, noted(Type.ScratchTicket, answered));
  },

  hasScratchTimesOrExchange(): boolean {
    return this.ScratchTicketTimes > 0 || Boolean(this.ScratchTicketChange);
  },

  // ── The lucky shop ──

  GReqLuckyShoppingList: () =>
    request(ConfigProto.GReqLuckyShoppingList, {}, (offer) => lumo.ActivityData.GResLuckyShoppingList(offer, true)),

  /** Only coins that come unasked are shown as a gain. */
  GResLuckyShoppingList(offer: Message.GResLuckyShoppingList, silent = false): void {
    const { ActivityData, ActivityCommand } = lumo;
    const gain = offer.luckyCoin - ActivityData.LuckyShopScore;
    if (gain > 0 && !silent && ActivityData.isLuckyShopScoreKnown)
      lumo.GainEffectManager.getInstance().AddMessage(null, gain, null, LUCKY_COIN);
    ActivityData.LuckyShopScore = offer.luckyCoin;
    ActivityData.isLuckyShopScoreKnown = true;
    notify(ActivityCommand.ScoreShopView_Refresh, offer);
    notify(ActivityCommand.LuckyShopView_Refresh, offer);
  },

  GReqRefreshLuckyShoppingList: () =>
    request(
      ConfigProto.GReqRefreshLuckyShoppingList,
      {},
      {
        answered(offer) {
          lumo.ActivityData.LuckyShopScore = offer.luckyCoin;
          notify(lumo.ActivityCommand.LuckyShopView_Refresh, offer);
        },
        reads: () => lumo.ActivityData.GReqLuckyShoppingList(),
      },
    ),

  GReqLuckyShopping(item_index: number) {
    return request(
      ConfigProto.GReqLuckyShopping,
      { item_index },
      { reads: () => lumo.ActivityData.GReqLuckyShoppingList() },
    );
  },

  GReqScoreShopping(item_index: number) {
    return request(
      ConfigProto.GReqScoreShopping,
      { item_index },
      // Its window closes with each purchase: the next of the same goods is no double tap.
      { again: true, reads: () => lumo.ActivityData.GReqLuckyShoppingList() },
    );
  },

  GReqScoreShoppingList() {
    return request(ConfigProto.GReqScoreShoppingList, {}, (answer) => {
      lumo.ActivityData.LuckyShopScore = answer.luckyCoin;
      notify(lumo.ActivityCommand.ScoreShopView_Refresh, answer);
    });
  },
};
