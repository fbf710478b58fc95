import type { GResRoleInfo } from '../../data/schema/messages.d.ts';
import { copyOf, merge } from '../merge.ts';
import type { Player } from '../Player.ts';
import type { Fields, Fitting } from '../rule.ts';
import { table } from '../tables.ts';

const parts: ((player: Player) => object)[] = [];

/** Adds a feature's fields to what a role is told at its login: `addsToRole((player) => ({ role_detail: { … } }))`. */
export function addsToRole<R extends object>(part: (player: Player) => R & Fitting<GResRoleInfo, R>): void {
  parts.push(part);
}

/** The features' fields laid over the plain ones. Also what a company's card is made of, a rival's too. */
export function roleInfo(player: Player): Fields<GResRoleInfo> {
  const { rid: _rid, forbid_time: _ban, ...role } = player.role;
  const info = { ...role, actor: role.head, clan_id: 0, consortium_id: 0, role_detail: { ...PLAIN_DETAIL } };
  for (const part of parts) merge(info, copyOf(part(player)));
  return info;
}

/** From which company level on a feature is there, by its `FuncName`. */
export const openingLevel = (feature: string): number =>
  table('FunctionLimit').find(({ FuncName }) => FuncName === feature)?.CompanyLevel ?? 0;

export const isOpenTo = ({ role }: Player, feature: string): boolean => role.company_level >= openingLevel(feature);

/** What the client reckons with even for a company that has none of it. */
const PLAIN_DETAIL = {
  carport_level: 1,
  friend_to_follow: 0,
  micro_reward_state: 0,
};
