import { freshAtLogout } from '../../core/atLogout.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { ClanArenaLevel, ClanArenaScore } from '../../net/messages.ts';
import { query } from '../../net/request.ts';

const MONEY_NAMES = { cash: 742322, silver: 742323, gold: 742324, bGold: 742325, personalCash: 742326 };
const ITEM_NAMES = 900000;
const CLAN_LEVELS_A_TIER = 5;

type Money = keyof typeof MONEY_NAMES;
type ArenaReward = { [Kind in Money]?: number | null } & { item?: readonly { id: number; num: number }[] };

/** The clan arena, and the score of the clan battle. */
export class ClanArenaData {
  /** A record for each level; `position` is the post that the player holds there, or 0. */
  static ClanArenaInfo: ClanArenaLevel[] | null = null;
  static SearchTime = 0;
  static BuyTimes = 0;
  /** The `type` of the level that is being fought. */
  static currClanLevel = 0;
  static clanScoreList: ClanArenaScore[] | null = null;
  /** The computer's head, for the replay. */
  static BattleNpcHead = 0;
  static gameEndTime = 0;
  static currScore = 0;

  static {
    freshAtLogout(this);
  }

  static requestClanArenaData(callback?: () => void) {
    const level = Math.ceil(lumo.ClanInfo.ClanLevel / CLAN_LEVELS_A_TIER);
    return query(ConfigProto.GReqClanBattleUI, { level }, ({ battle_end_time, self_score }) => {
      this.gameEndTime = battle_end_time;
      this.currScore = self_score;
      callback?.();
    });
  }

  static getHoldingType(): number {
    return this.ClanArenaInfo?.find(({ position }) => position > 0)?.type ?? 0;
  }

  static getRewardMsg(reward: ArenaReward): string {
    const money = (Object.keys(MONEY_NAMES) as Money[])
      .filter((kind) => Number(reward[kind]))
      .map((kind) => lumo.Utils.ConvertNumberCommon(Number(reward[kind])) + text(MONEY_NAMES[kind]));
    const items = (reward.item ?? []).filter(({ num }) => num).map(({ id, num }) => `${text(ITEM_NAMES + id)} X${num}`);
    return [...money, ...items].join(text('clanArena.rewardComma'));
  }
}
