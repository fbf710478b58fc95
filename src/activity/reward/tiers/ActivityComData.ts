/*
 * Claims tiers, marks them as taken and tells whether one is waiting, for activities whose records
 * lie in `LanternAndLoverData`. It keeps no records itself. Total recharge, chip research and
 * learned skills share one path by their type, from the saved message through the claim to the
 * refresh of the panel; the other records differ in shape and have methods of their own. An
 * answered claim changes the record first and notifies the panel after, so that the panel reads
 * the new state.
 */
import { ActivityTyps as Type } from '../../../core/shared/activityTypes.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { GResTotalActivity } from '../../../net/messages.ts';
import { request } from '../../../net/request.ts';
import { noted } from '../../data/noted.ts';
import type { Counted } from '../../hub/LanternAndLoverData.ts';

/**
 * These numbers must agree with `KIND` in `ActRechargeItem5`, which passes them to
 * `updateNewChargeData`.
 */
const SERIAL_REWARD = { ofDay: 1, added: 2 };
const COUNTED: readonly number[] = [Type.TotalRecharge, Type.TotalChipResearch, Type.LearnSkill];
/**
 * Narrows a plain number to the types that share one shape of record. For other types `countedOf`
 * gives undefined, which its callers treat as having no record.
 */
const isCounted = (type: number): type is Counted => COUNTED.includes(type);

const recordOf = <T extends number>(type: T) => lumo.LanternAndLoverData.getOtherDataByType(type);
const countedOf = (type: number) => (isCounted(type) ? recordOf(type) : undefined);

/** Whether a tier is reached and not taken. */
const anyDue = <Tier extends { condition: number; alreadly_reward: number }>(
  tiers: Tier[] | undefined,
  reached: (tier: Tier) => number,
): boolean => tiers?.some((tier) => !tier.alreadly_reward && tier.condition <= reached(tier)) ?? false;

/** Rewards in tiers for what is counted while an activity runs. The festival hub keeps the records. */
export class ActivityComData {
  static saveActivityComData(message: GResTotalActivity): void {
    const { activity_type: type } = message;
    // A message of another type is dropped here, and neither record nor panel changes.
    if (!isCounted(type)) return;
    lumo.LanternAndLoverData.othersData[type] = message;
    lumo.LanternAndLoverData.refreshButtons();
    this.refreshActivityPanel(type);
  }

  static GReqTotalActivityReward(activity_type: number, type: number) {
    const answered = (): void => {
      // The mark has to come first, since the refreshed rows are drawn from the record.
      this.updateActComData(activity_type, type);
      this.refreshActivityPanel(activity_type);
    };
    return request(ConfigProto.GReqTotalActivityReward, { activity_type, type }, noted(activity_type, answered));
  }

  /** After a payment: what it counts for in the festival hub, which not every server tells unasked. */
  static reqRechargeEvents(): void {
    const counting = [Type.EveryRecharge, Type.TotalRecharge, Type.NewSerialRecharge];
    const types = counting.filter((type) => lumo.LanternAndLoverData.checkFestivalDataActivityOpen(type));
    // With none of these activities open, nothing is asked.
    if (types.length) lumo.ActivityData.getActivityDetailedInfo(types);
  }

  static updateActComData(activityType: number, tier: number): void {
    // Without a record the loop runs over an empty list and changes nothing.
    for (const one of countedOf(activityType)?.infos ?? []) if (one.type === tier) one.alreadly_reward = 1;
  }

  static checkActivityIsOpen(type: number): boolean {
    // A missing record counts as ended at 0. The activity is also closed in the very second of its
    // `end_time`.
    return (countedOf(type)?.end_time ?? 0) > lumo.Utils.getServerTime();
  }

  static checkActComDataPop(type: number): boolean {
    const record = countedOf(type);
    // A tier that is reached exactly is due: a condition of 30 with a total of 30 counts. After
    // the end nothing is due, even if a tier was left untaken.
    return record !== undefined && this.checkActivityIsOpen(type) && anyDue(record.infos, () => record.total);
  }

  static refreshActivityPanel(type: number): void {
    const { Recharge4_Refresh, Recharge5_Refresh, Recharge8_Refresh } = lumo.ActivityCommand;
    // A type outside these three notifies nobody.
    if (type === Type.TotalRecharge) notify(Recharge4_Refresh);
    else if (type === Type.TotalChipResearch) notify(Recharge5_Refresh);
    else if (type === Type.LearnSkill) notify(Recharge8_Refresh);
  }

  // ── Claims, noted before the next push ──

  static updateBriefcaseData(type: Type.CompanyGift | Type.StaffUpgrade, tier: number): void {
    for (const one of recordOf(type)?.info ?? []) if (one.type === tier) one.alreadly_reward = 1;
  }

  static updateEveryChargeData(type: Type.EveryRecharge, tier: number): void {
    for (const one of recordOf(type)?.info ?? []) if (one.type === tier) one.flag = 1;
  }

  /** `key` is the day of a daily reward, or the days that an added one needs. */
  static updateNewChargeData(kind: number, key: number): void {
    const serial = recordOf(Type.NewSerialRecharge);
    // The kind has to pick the list, because the same key can occur in both: 3 is the third day in
    // one and a need of three days in the other. An unknown key finds nothing, and nothing is
    // marked.
    const taken =
      (kind === SERIAL_REWARD.ofDay && serial?.every_info.find(({ day }) => day === key)) ||
      (kind === SERIAL_REWARD.added && serial?.added_info.find(({ condition }) => condition === key));
    if (taken) taken.alreadly_reward = 1;
  }

  // ── Red dots ──

  static checkEveryChargePop(): boolean {
    const today = recordOf(Type.EveryRecharge);
    // `anyDue` does not fit here, since this record marks taken tiers by `flag`. The sum is one
    // for the whole day, so it is read from the record and not from the tier.
    return today?.info.some(({ flag, condition }) => !flag && condition <= today.spend_num) ?? false;
  }

  static checkCompanyGiftPop(): boolean {
    const gift = recordOf(Type.CompanyGift);
    return gift !== undefined && anyDue(gift.info, () => gift.spend_sum);
  }

  static checkNewSerialChargePop(): boolean {
    const serial = recordOf(Type.NewSerialRecharge);
    if (!serial) return false;
    // Daily tiers are each measured by their own `spend`, while the added ones share the single
    // count `serial.day`.
    return anyDue(serial.every_info, ({ spend }) => spend) || anyDue(serial.added_info, () => serial.day);
  }

  static checkStaffUpgradePop(): boolean {
    // Each tier brings its own count in `finish`, so there is no common sum to compare with.
    return anyDue(recordOf(Type.StaffUpgrade)?.info, ({ finish }) => finish);
  }

  static checkTatalConsumePop(): boolean {
    const spent = recordOf(Type.TotalConsume);
    if (!spent) return false;
    const { allConsume, alreadyGetList, dataInfos } = spent;
    // Taken tiers are listed by their condition here. With 100 spent, tiers at 50 and 100 and a
    // list of only 50, the tier at 100 is still waiting.
    return dataInfos.some(({ condition }) => condition <= allConsume && !alreadyGetList.includes(condition));
  }
}
