import { freshAtLogout } from '../../../../core/atLogout.ts';
import { ActivityTyps } from '../../../../core/shared/activityTypes.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import type { GResFruitMachineInfo, GResFruitMachineLogList, GResNotice } from '../../../../net/messages.ts';
import { request } from '../../../../net/request.ts';
import { hasGift } from '../../wheels/ScoreBar.ts';

const SHARES = ['First', 'Second', 'Third'];

const askRecord = (): void => void lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.FruitRoller]);

/** The fruit machine, whose pool of gold all players fill. */
export class FruitRollerData {
  static FruitMachineInfo: GResFruitMachineInfo | null = null;
  /** Somebody else has won from the pool, and the player has not heard of it. */
  static isShowNotice = false;
  /** The festival hub shows the machine. */
  static isCurrentView = false;

  static {
    freshAtLogout(this);
  }

  /** False for the player's own win. */
  static checkShowNotice({ parameters }: Pick<GResNotice, 'parameters'>): boolean {
    return !parameters.some((one) => lumo.NetArgDecoder.DecodeSingleParam(one) === lumo.RoleData.Nick);
  }

  /** Of the pool, as a fraction. */
  static getMoneyPercent(prize: number): number {
    const name = SHARES.at(prize - 1);
    if (prize < 1 || !name) return 0;
    return Number(lumo.Config.ActivitySystem[`Fruit_Machine_${name}_Prize_Proportion`]?.Value ?? 0) / 1000;
  }

  /** `type` is 1 for tickets, 0 for gold. */
  static GReqUseFruitMachine(num: number, type: 0 | 1) {
    return request(ConfigProto.GReqUseFruitMachine, { num, type }, { reads: askRecord });
  }

  static GReqFruitMachinePointReward(times: number) {
    return request(ConfigProto.GReqFruitMachinePointReward, { times }, { reads: askRecord });
  }

  static GReqFruitMachineLogList(shows: (answer: GResFruitMachineLogList) => void): void {
    request(ConfigProto.GReqFruitMachineLogList).for({}, { shows });
  }

  static hasRedSpotTip(): boolean {
    const record = this.FruitMachineInfo;
    return record !== null && (hasGift(record) || lumo.BagData.GetNum(record.spend_items) > 0);
  }
}
