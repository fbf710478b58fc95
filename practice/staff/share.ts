import type { Shop } from '../../data/schema/messages.d.ts';
import { company } from '../company.ts';
import { type Dice, type Player, share, table } from '../kit/index.ts';
import { shopShare } from '../shop/share.ts';
import {
  employAt,
  holderOf,
  postOf,
  roomInShop,
  someSkills,
  staffIn,
  StaffPost,
  StaffPostKind,
  type Traits,
} from './roster.ts';

const TEAM_SEATS = 6;
const IDLE = 4;
const CLERKS = 2;
/** So many more work in the player's first shop. */
const MORE_CLERKS = 3;

/** Somebody such as a company of that level has; `merit` from 0 for the rank and file to 2 for its very best. */
export function seasoned(dice: Dice, companyLevel: number, merit = 0): Traits {
  const rank = companyLevel / 4 + merit;
  const skills = Math.min(5, Math.floor(rank / 3) + dice.between(0, 1) + (merit ? 1 : 0));
  return {
    level: Math.ceil(rank) + merit + dice.between(0, 3),
    stars: Math.max(1, Math.floor(rank / 2) + dice.between(0, 1)),
    savvy: Math.min(5, 1 + merit + dice.between(0, companyLevel < 30 ? 2 : 3)),
    skills: someSkills(dice, skills),
    skillLevel: Math.ceil(rank / 2),
  };
}

export function staffShop(player: Player, at: Shop, level: number, dice: Dice): void {
  employAt(player, StaffPost.KEEPER, seasoned(dice, level, 1), { at, dice });
  for (let n = 0; n < CLERKS; n++) employAt(player, StaffPost.CLERK, seasoned(dice, level), { at, dice });
}

/** A keeper and clerks for each shop that has none, a contest team, and a few without a post. */
export const staffShare = share('staff', [shopShare], (player, { kind, level, dice }) => {
  for (const at of company(player).shops) {
    if (staffIn(player, at.building_id).some(({ is_manager }) => !is_manager)) continue;
    staffShop(player, at, level, dice);
  }
  for (let slot = 1; slot <= TEAM_SEATS; slot++) {
    const position = postOf(StaffPostKind.Contest, slot);
    if (holderOf(player, position)) continue;
    const member = employAt(player, position, seasoned(dice, level, slot > 2 ? 1 : 2), { dice });
    if (slot === 1) member.card_list.push(table('Equipment')[0].ItemId);
  }
  for (let n = 0; n < IDLE; n++) employAt(player, StaffPost.IDLE, seasoned(dice, level), { dice });
  if (kind === 'rival') return;
  const [first] = company(player).shops;
  for (let n = Math.min(MORE_CLERKS, roomInShop(player, first)); n > 0; n--)
    employAt(player, StaffPost.CLERK, seasoned(dice, level), { at: first, dice });
});
