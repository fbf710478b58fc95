/*
 * Gives access to the treasury's record and sends its requests for a draw and for the list of past
 * prizes. It keeps no copy, so callers see the record as LanternAndLoverData holds it at that
 * moment.
 */
import { ActivityTyps } from '../../../../core/shared/activityTypes.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import { request } from '../../../../net/request.ts';
import { usesUpRecord } from '../../../data/noted.ts';

/** The treasury, whose chests hold money, items and cars. */
export class TreasuryData {
  /** Missing until the details have come. */
  static get record() {
    return lumo.LanternAndLoverData.getOtherDataByType(ActivityTyps.Treasury);
  }

  static GetTreasureReward(num: number) {
    return request(ConfigProto.GReqTreasure, { num }, usesUpRecord(ActivityTyps.Treasury));
  }

  static GetTreasureRewardList() {
    return request(ConfigProto.GReqTreasureRewardList);
  }

  /**
   * Without a record this answers false.
   */
  static checkTreasuryFreeTimes(): boolean {
    return (this.record?.free_times ?? 0) > 0;
  }
}
