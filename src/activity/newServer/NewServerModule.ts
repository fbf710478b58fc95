/*
 * Keeps what the server has told about packs and goals, and sends the requests for them and for
 * rankings. Answers about packs and goals are stored first and announced afterwards, so pages that
 * hear the notice read the new values. A ranking is not kept: it travels with its notice.
 */
import { freshAtLogout } from '../../core/atLogout.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResNewServerRechargePosition } from '../../net/messages.ts';
import { query, request } from '../../net/request.ts';

const CLAIMABLE = 1;

/** The packs, goals and rankings of a young server. */
export class NewServerModule {
  /** By the slot of a pack for a single recharge: how it stands. */
  static NSSingleRecharge: number[] = [];
  /** The targets that are taken, a bit for each. */
  static NewServerData = 0;

  /**
   * Static fields are set from top to bottom, so both fields above hold their starting values when
   * this runs.
   */
  static readonly clear = freshAtLogout(this);

  static updateNSSingleRecharge({ position }: GResNewServerRechargePosition): void {
    this.NSSingleRecharge = position;
    notify(lumo.ActivityCommand.NSSingleRefrensh);
    lumo.MenuBtnData.RefreshBtn('NoticeBtn');
  }

  static GReqNewServerRechargePosition() {
    return query(ConfigProto.GReqNewServerRechargePosition, {}, (answer) => this.updateNSSingleRecharge(answer));
  }

  static GReqNewServerRechargeReward(reward_type: number) {
    // A claim changes how the pack stands, so the positions are read again with it.
    const reads = () => this.GReqNewServerRechargePosition();
    return request(ConfigProto.GReqNewServerRechargeReward, { reward_type }, { reads });
  }

  /**
   * Slots count from 0, so the pack with subType 1 is in slot 0. A slot that the server has not
   * named counts as 0, which the item shows as a pack to buy.
   */
  static getNSActivitySingleState(slot: number): number {
    return this.NSSingleRecharge[slot] ?? 0;
  }

  static hasSingleReward(): boolean {
    return this.NSSingleRecharge.includes(CLAIMABLE);
  }

  static reqNewServerData(): void {
    query(ConfigProto.GReqSevenTargetAlreadyReward, {}, ({ flag }) => {
      this.NewServerData = flag;
      notify(lumo.ActivityCommand.SingleRecharge_Refresh, undefined);
    });
  }

  static GReqNewServerRank(type: number) {
    return query(ConfigProto.GReqNewServerRank, { type }, (ranking) =>
      notify(lumo.ActivityCommand.NewServerRankRefresh, ranking),
    );
  }
}
