/*
 * Supplies ready-made situations in which the staff training views can be opened, and summaries of
 * the game state taken from both client and server. A sample is either just a way to open a view,
 * or an arrangement of the player's staff together with that way. The summaries are plain strings
 * built alike for both sides, so equal state gives equal text.
 */
import type { Player } from '../../../practice/Player.ts';
import { standing } from '../../../practice/role/standing.ts';
import { dismiss, employ, makeStaff, staffOf } from '../../../practice/staff/roster.ts';
import type { Books, Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';
import type { StaffModel } from '../model/StaffModel.ts';

/**
 * Loops over a copy, so that dismissing cannot disturb the walk through the list.
 */
const nobody = (player: Player): void => [...staffOf(player)].forEach((staff) => dismiss(player, staff));

function someReady(player: Player): void {
  for (const level of [3, 6]) employ(player, makeStaff(player, { level, exp: 1000, ability: 1000, loyalty: 1000 }));
}

/**
 * Opens the view for the last of the staff, which is the one that withStars has just employed.
 */
const starsOfNewcomer = (game: Visitor) =>
  game.open(lumo.StaffCommand.STAFF_STARUPGRADE, lumo.StaffData.everybody.at(-1)!);
const withStars = (stars: number) => (player: Player) => void employ(player, makeStaff(player, { stars, level: 8 }));

export const samples: Samples = {
  StaffTrainUp: { arrange: someReady, open: (game) => game.open(lumo.StaffCommand.STAFF_TRAIN_UP) },
  'StaffTrainUp.empty': { arrange: nobody, open: (game) => game.open(lumo.StaffCommand.STAFF_TRAIN_UP) },
  StaffTrainBase: (game) => game.open(lumo.StaffCommand.STAFF_TRAIN_BASE),
  StaffTrainStudy: { like: 'tycoon', open: (game) => game.open(lumo.StaffCommand.STAFF_TRAIN_STUDY) },
  StaffTrainExchange: (game) => game.open(lumo.StaffCommand.STAFF_TRAIN_EXCHANGE),
  'StaffTrainExchange.empty': (game) => game.open(lumo.StaffCommand.STAFF_TRAIN_EXCHANGE, { list: [] }),
  StaffTrainUpStar: (game) => game.open(lumo.StaffCommand.STAFF_TRAIN_UP_STAR),
  StaffStarUpgrade: { arrange: withStars(5), open: starsOfNewcomer },
  'StaffStarUpgrade.top': { arrange: withStars(10), open: starsOfNewcomer },
};

type Grown = Pick<StaffModel, 'staff_id' | 'level' | 'stars' | 'salary' | 'exp' | 'ability' | 'loyalty' | 'score'>;

/**
 * Each member becomes one comma-separated entry. Sorting the entries makes the order of the two
 * lists irrelevant, so only a differing value or a missing member shows.
 */
const growthOf = (all: readonly Grown[]): string =>
  all
    .map((one) => [one.staff_id, one.level, one.stars, one.salary, one.exp, one.ability, one.loyalty, one.score].join())
    .sort()
    .join(' ');

export const books: Books = {
  'growth of the staff': {
    client: () => growthOf(lumo.StaffData.everybody),
    server: (player) => growthOf(staffOf(player)),
  },
  'leadership and charm': {
    client: () => `${lumo.RoleData.LeaderExp} ${lumo.RoleData.CharmExp}`,
    server: (player) => `${standing(player).leader_exp} ${standing(player).charm_exp}`,
  },
};
