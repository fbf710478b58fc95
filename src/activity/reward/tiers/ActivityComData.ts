import { ActivityTyps as Type } from '../../../core/shared/activityTypes.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { GResTotalActivity } from '../../../net/messages.ts';
import { request } from '../../../net/request.ts';
import { noted } from '../../data/noted.ts';

type Counted = Type.TotalRecharge | Type.TotalChipResearch | Type.LearnSkill;

const COUNTED: readonly number[] = [Type.TotalRecharge, Type.TotalChipResearch, Type.LearnSkill];
const isCounted = (type: number): type is Counted => COUNTED.includes(type);

/** The activities that only add something up: recharges, research and skills. The festival hub keeps their records. */
export class ActivityComData {
  private static recordOf(type: number) {
    return isCounted(type) ? lumo.LanternAndLoverData.getOtherDataByType(type) : undefined;
  }

  static saveActivityComData(message: GResTotalActivity): void {
    const { activity_type: type } = message;
    if (!isCounted(type)) return;
    lumo.LanternAndLoverData.othersData[type] = message;
    lumo.LanternAndLoverData.refreshButtons();
    this.refreshActivityPanel(type);
  }

  static GReqTotalActivityReward(activity_type: number, type: number) {
    const answered = (): void => {
      this.updateActComData(activity_type, type);
      this.refreshActivityPanel(activity_type);
    };
    return request(ConfigProto.GReqTotalActivityReward, { activity_type, type }, noted(activity_type, answered));
  }

  static updateActComData(activityType: number, tier: number): void {
    for (const one of this.recordOf(activityType)?.infos ?? []) if (one.type === tier) one.alreadly_reward = 1;
  }

  static checkActivityIsOpen(type: number): boolean {
    return (this.recordOf(type)?.end_time ?? 0) > lumo.Utils.getServerTime();
  }

  static checkActComDataPop(type: number): boolean {
    const record = this.recordOf(type);
    if (!record || !this.checkActivityIsOpen(type)) return false;
    return record.infos.some(({ condition, alreadly_reward }) => !alreadly_reward && condition <= record.total);
  }

  static refreshActivityPanel(type: number): void {
    const { Recharge4_Refresh, Recharge5_Refresh, Recharge8_Refresh } = lumo.ActivityCommand;
    if (type === Type.TotalRecharge) notify(Recharge4_Refresh);
    else if (type === Type.TotalChipResearch) notify(Recharge5_Refresh);
    else if (type === Type.LearnSkill) notify(Recharge8_Refresh);
  }
}
