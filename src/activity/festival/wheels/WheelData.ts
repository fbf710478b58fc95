import { ActivityTyps as Type, CoinLuckyRollerOption } from '../../../core/shared/activityTypes.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { GResWheelActivityConfig, GResWheelRewardInfo } from '../../../net/messages.ts';
import { request } from '../../../net/request.ts';
import { noted, usesUpRecord } from '../../data/noted.ts';
import type { FestivalRecord } from '../../hub/LanternAndLoverData.ts';
import { hasGift } from './ScoreBar.ts';

/** Who won what at a wheel. */
type Log = (answer: { List: GResWheelRewardInfo[] }) => void;

const REFRESHES = {
  [Type.CoinLuckyRoller]: 'RefreshCoinLuckyRoller',
  [Type.FestivalRoller]: 'RefreshFestivalRoller',
} as const;
/** The wheels whose draws the client counts itself. */
type Counted = keyof typeof REFRESHES;

const recordOf = <T extends number>(type: T) => lumo.LanternAndLoverData.getOtherDataByType(type);

const countDraws = (type: Counted, draws: number) => ({
  addsTo: () => recordOf(type)?.wheel_times,
  ...noted(type, (_, isKnown) => {
    const record = recordOf(type);
    if (record && !isKnown) record.wheel_times += draws;
    notify(lumo.ActivityCommand[REFRESHES[type]]);
  }),
});

const markTaken = (type: Counted, times: number) =>
  noted(type, () => {
    for (const gift of recordOf(type)?.point_reward ?? []) if (gift.need_times === times) gift.have_reward = 1;
    notify(lumo.ActivityCommand[REFRESHES[type]]);
    tellHub();
  });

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
const isWheelLit = (kind: number): boolean => lumo.RedPoint.idsOf(lumo.RedPointType.Wheel).includes(kind);

/** The draws at all wheels. What a wheel offers, and how often it was turned, is in the festival hub's records. */
export class WheelData {
  /** The draw that all wheels offer first. One choice for all; it outlasts the session. */
  static CoinLuckyRollerOptionVal = CoinLuckyRollerOption.ONE;

  // ── The lucky rollers, whose draws are earned by recharging and by spending ──

  static loadRollingActList({ list }: GResWheelActivityConfig): void {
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
  }

  static canGetRollingRecharge(): boolean {
    return isWheelLit(0);
  }

  static canGetRollingPay(): boolean {
    return isWheelLit(1);
  }

  static GetWheelRoleInfo(id: number) {
    return request(ConfigProto.GReqWheelRoleInfo, { id }, { answered() {} });
  }

  static GetWheelActivity(id: number, sub_type: number, lottery_type: number) {
    return request(ConfigProto.GReqGetWheelActivity, { id, sub_type, lottery_type }, () => {});
  }

  static GetWheelRewardList(id: number, sub_type: number, shows: Log): void {
    request(ConfigProto.GReqWheelRewardList, { id, sub_type }).for({}, { shows });
  }

  // ── The wheel that takes gold ──

  static GetCoinLuckRollerReward(num: number) {
    return request(ConfigProto.GReqSpendWheel, { num }, countDraws(Type.CoinLuckyRoller, num));
  }

  static GetCoinLuckRollerLog(shows: Log): void {
    request(ConfigProto.GReqSpendWheelRewardList, {}).for({}, { shows });
  }

  static GReqSpendWheelPointReward(times: number): void {
    request(ConfigProto.GReqSpendWheelPointReward, { times }, markTaken(Type.CoinLuckyRoller, times));
  }

  static haveCoinRollerReward(): boolean {
    const record = recordOf(Type.CoinLuckyRoller);
    return record !== undefined && hasGift(record);
  }

  // ── The festival's wheel, for tickets or gold ──

  /** `type` is 1 for tickets, 0 for gold. */
  static GetFestivalRollerReward(type: 0 | 1, num: number) {
    return request(ConfigProto.GReqFestivalWheel, { type, num }, countDraws(Type.FestivalRoller, num));
  }

  static GetFestivalRollerLog(shows: Log): void {
    request(ConfigProto.GReqFestivalWheelRewardList, {}).for({}, { shows });
  }

  static GReqFestivalWheelPointReward(times: number): void {
    request(ConfigProto.GReqFestivalWheelPointReward, { times }, markTaken(Type.FestivalRoller, times));
  }

  static haveFestivalReward(): boolean {
    return hasGiftOrTicket(Type.FestivalRoller);
  }

  // ── The item wheel, for tickets only ──

  static GetItemWheelReward(type: number, num: number) {
    const reads = (): void => void lumo.ActivityData.getActivityDetailedInfo([Type.ItemWheel]);
    return request(ConfigProto.GReqItemWheel, { type, num }, { reads });
  }

  static GetItemWheelLog(shows: Log): void {
    request(ConfigProto.GReqItemWheelRewardList, {}).for({}, { shows });
  }

  static GReqItemWheelPointReward(times: number): void {
    const reads = (): void => void lumo.ActivityData.getActivityDetailedInfo([Type.ItemWheel], tellHub);
    request(ConfigProto.GReqItemWheelPointReward, { times }, { reads });
  }

  static haveItemWheelReward(): boolean {
    return hasGiftOrTicket(Type.ItemWheel);
  }

  // ── The gold wheel ──

  static GReqGoldWheelReward() {
    return request(ConfigProto.GReqGoldWheelReward, {}, usesUpRecord(Type.GoldWheel));
  }

  static hasGoldWheelChance(): boolean {
    const record = recordOf(Type.GoldWheel);
    return record !== undefined && record.times < record.item.length;
  }
}
