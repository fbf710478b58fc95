/*
 * Turns consortium answers from the network into plain records and reads the tables that go with
 * them. recordOf reshapes the consortium itself and memberOf a single fellow, both into new
 * objects, so the answer is left as it was. levelRow finds the row for a level, and honorName
 * turns that row into a title.
 */
import { Config, type Row } from '../../core/tables/Config.ts';
import { lumo } from '../../lumo.ts';
import type { ConsortiumFellow, ConsortiumLog, GResConsortiumInfo } from '../../net/messages.ts';

const FIRST_HONOR = 110000;

export type ConsortiumRecord = ReturnType<typeof recordOf>;

export interface ConsortiumMember extends Omit<ConsortiumFellow, 'donate_total' | 'upgrade_get_gold'> {
  gold_donate: number;
  exit_return: number;
}

export function recordOf(answer: GResConsortiumInfo) {
  const { consortium_id, consortium_name, nick, head, create_time, level, storage } = answer;
  return {
    consortium_id,
    consortium_name,
    nick,
    head,
    create_time,
    level,
    storage,
    member_count: answer.number,
    /** What the player has given today, and what he still may. */
    trade_limit: answer.trade_limit,
    remain_limit: answer.remain_limit,
  };
}

/**
 * Both renamed fields are taken out before the spread, so a member carries donate_total only as
 * gold_donate and upgrade_get_gold only as exit_return.
 */
export const memberOf = ({ donate_total, upgrade_get_gold, ...member }: ConsortiumFellow): ConsortiumMember => ({
  ...member,
  gold_donate: donate_total,
  exit_return: upgrade_get_gold,
});

/** The log's line for what the player has just done. */
export const ownLine = (deed: Partial<ConsortiumLog>): ConsortiumLog => ({
  operator_nick: lumo.RoleData.Nick,
  receiver_nick: '',
  event: 0,
  silver: 0,
  cash: 0,
  item_id: 0,
  number: 0,
  time: lumo.Utils.getServerTime(),
  ...deed,
});

export type LevelRow = Row<'ConsortiumLevel'>;

/** None for level 0, and beyond the highest. */
export const levelRow = (level: number): LevelRow | undefined => Config.ConsortiumLevel[level];

/**
 * A NeedHonor of 3 reads text 110003. Rule out levelRow's undefined before calling, as the
 * destructuring would throw on it.
 */
export const honorName = ({ NeedHonor }: LevelRow): string => lumo.Language.getLanguage(FIRST_HONOR + NeedHonor);
