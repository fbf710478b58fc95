import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { lumo } from '../../../lumo.ts';

/** The event that rewards recharges just now; that of single days goes first. */
export function rechargeEvent(): ActivityTyps.EveryRecharge | ActivityTyps.TotalRecharge | undefined {
  const now = lumo.Utils.getServerTime();
  return ([ActivityTyps.EveryRecharge, ActivityTyps.TotalRecharge] as const).find(
    (type) => (lumo.LanternAndLoverData.getOtherDataByType(type)?.end_time ?? 0) > now,
  );
}
