/*
 * Works out the player's VIP position and carries out the exchanges for silver and codes. The
 * panels ask it for range, rate and top level, and call `canRise` before sending anything. Both
 * requests update `lumo.RoleData` in their `answered` step and hand the request back, so a panel
 * can add its own redrawing.
 */
import { Config } from '../../core/tables/Config.ts';
import { notify, rich } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { request } from '../../net/request.ts';
import { pointsFor, pointsUpTo, type Rate, silverRange } from './vipFigures.ts';

const TEXT = { topLevel: 119619, exchanged: 119624, redeemed: 119637 };

/**
 * Points needed for a level; 0 for a level that the table lacks.
 */
const totalOf = (level: number): number => Config.Vip[level]?.Total ?? 0;

/** The ways to a higher VIP level that need no payment: silver, and codes. */
export class VipModel {
  /**
   * The top is reached when the table has no row for the next level.
   */
  static get isTop(): boolean {
    return !Config.Vip[lumo.RoleData.VipLevel + 1];
  }

  /** Tells the player when there is nothing left to rise to. */
  static canRise(): boolean {
    if (this.isTop) lumo.MessageTip.AddMessageError2Tag(TEXT.topLevel);
    return !this.isTop;
  }

  static rateOf(key: 'Gold_VIP' | 'Silver_VIP'): Rate {
    const [money, points] = lumo.ConfigExchange.getExchage(key);
    return [Number(money), Number(points)];
  }

  /**
   * `missing` is what the next level still takes: a total of 500 with 120 gained leaves 380. At
   * the top `totalOf` gives 0, and `Math.max` keeps the result from going negative.
   */
  static silverRange() {
    const { VipLevel, VipProgress, Silver } = lumo.RoleData;
    return silverRange({
      missing: Math.max(0, totalOf(VipLevel + 1) - VipProgress),
      held: Silver,
      rate: this.rateOf('Silver_VIP'),
      least: Number(Config.SystemScroll.Vip_Silver_Min?.Value),
      mostShare: Number(Config.SystemScroll.Vip_Silver_Max_Rate?.Value),
    });
  }

  static exchangeSilver(silver: number) {
    const answered = (): void => {
      // The answer is not read for points, so the gain is worked out here from the rate and
      // rounded down to whole points.
      const gained = Math.floor(pointsFor(silver, this.rateOf('Silver_VIP')));
      lumo.RoleData.updataVIPInfo(gained);
      lumo.MessageTip.AddMessageInfo(rich(TEXT.exchanged, silver, lumo.Utils.ConvertNumberCommon(gained)));
      lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.vipLevel);
    };
    return request(
      lumo.ConfigProto.PRO_REQ_ROLE_UP_VIPPROGRESS,
      { up_process: silver },
      { answered, reads: () => lumo.RoleData.reload() },
    );
  }

  static redeem(vip_process_code: string) {
    return request(
      lumo.ConfigProto.GReqUseVipProcessCode,
      { vip_process_code },
      {
        // Unlike the silver exchange, this answer brings the new level and progress itself.
        answered: (answer) => this.takeStanding(answer.vip_level, answer.vip_progress),
        reads: () => lumo.RoleData.reload(),
      },
    );
  }

  private static takeStanding(level: number, progress: number): void {
    const role = lumo.RoleData;
    // Taken before the role's fields are overwritten, as the gain is the difference between the
    // two sums. Both count level and progress together, so a rise in level is included.
    const before = pointsUpTo(role.VipLevel, role.VipProgress, totalOf);
    // An answer with a lower level does not take the player down.
    role.VipLevel = Math.max(role.VipLevel, level);
    role.VipProgress = progress;
    const gained = pointsUpTo(role.VipLevel, role.VipProgress, totalOf) - before;
    lumo.MessageTip.AddMessageInfo(rich(TEXT.redeemed, lumo.Utils.ConvertNumberCommon(gained)));
    // The open VIP panels redraw on this event, so it follows the new values.
    notify(lumo.MenuCommand.UPDATEINFO);
    lumo.GoldDoubleData.reqAdditionData();
    lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.vipLevel);
  }
}
