// The business competition. Each saved game is a company of its own: the rules of land and shops work on it as on any
// other, and nothing that happens there reaches the real one.
import type { LandBuilding } from '../../data/schema/messages.d.ts';
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { runs } from '../activity/timetable.ts';
import { company, type Land } from '../company.ts';
import {
  DAY,
  type Player,
  refuse,
  seasonOf,
  sendMail,
  settingIn,
  table,
  untold,
  when,
  type World,
} from '../kit/index.ts';
import { type Corners, renewed } from '../kit/corner.ts';
import { addHouse } from '../land/building.ts';
import { COMPETITION, type Ground, groundsOf, type Holdings, isShop, ownLand, type Place } from '../land/ground.ts';
import { addLand } from '../land/holdings.ts';
import { Player as Company } from '../Player.ts';
import { figuresOf } from '../shop/figures.ts';
import { shopOf } from '../shop/shops.ts';
import { deploy } from './staff.ts';

interface SavedGame {
  type: number;
  is_init: boolean;
  points: number;
  /** The buildings that it began with, by their ids. */
  fixed: number[];
  /** What its company owns. */
  corners: Corners;
}

const GAMES = 2;
export const START_POINTS = 30_000;
/** What a good layout earns a day. */
export const TARGET_INCOME = 10_000_000;
/** A season that lasts has one competition after another. */
const ROUND = 4 * DAY;
const IS_OVER = 53003;
const TOO_FEW_POINTS = 370383;

export const competitionSetting = (key: string): number => settingIn('CompetitionSystem', key);

export const isAdmitted = ({ role }: Player): boolean => role.company_level >= competitionSetting('Open_Level');

/** It has a button and dates of its own, and so no entry in the list. */
export const competition = runs(ActivityTyps.BusinessCompetition, { listed: () => null, button: 'ActivityBcBtn' });

export function roundOf(who: Player | World): { start_time: number; play_end: number; end_time: number } {
  const { start, end } = seasonOf(who);
  const start_time = start + Math.floor((who.seconds - start) / ROUND) * ROUND;
  const play_end = start_time + competitionSetting('Activity_Time');
  return { start_time, play_end, end_time: Math.min(start_time + ROUND, end) };
}

/** The client keeps the dates until it is told others, so it is also told that there are none. */
function tellDates(player: Player): void {
  const { start_time, end_time } = competition.isOn(player) ? roundOf(player) : { start_time: 0, end_time: 0 };
  player.push('GResBcActivity', { start_time, end_time });
}

when('login', tellDates);
when('newDay', tellDates);

// ── Saved games ────────────────────────────────────────────────────────────────────────────────────────────────────

const saved = renewed(
  'competition',
  (who: Player) => roundOf(who).start_time,
  () => ({ games: [] as SavedGame[], isInvited: false }),
);

/** One saved game, with the company that plays it. */
export interface Game {
  save: SavedGame;
  /** Knows no clan, no friends and no skills, and nobody finds it by its id. */
  entrant: Player;
  holdings: Holdings;
  ground: Ground;
}

function open(player: Player, save: SavedGame): Game {
  const { name, owner, role } = player.account;
  const entrant = new Company(
    { name, owner, corners: save.corners, role: { ...role, rid: 0, vip_level: 0 } },
    player.world,
  );
  entrant.clockOffset = player.clockOffset;
  return { save, entrant, holdings: company(entrant), ground: groundsOf(entrant)(COMPETITION) };
}

function begin(player: Player, type: number): SavedGame {
  const save: SavedGame = { type, is_init: false, points: START_POINTS, fixed: [], corners: {} };
  const { entrant, holdings } = open(player, save);
  for (const place of playableBlocks()) addLand(entrant, holdings, place);
  return save;
}

/** Whoever has never played finds blank ones. */
export function gamesOf(player: Player): Game[] {
  const { games } = saved(player);
  while (games.length < GAMES) games.push(begin(player, games.length + 1));
  return games.map((save) => open(player, save));
}

/** The secretary tells of each competition once. The mailbox is loaded after the login, so nothing need be pushed. */
when('login', (player) => {
  if (!competition.isOn(player) || saved(player).isInvited || !isAdmitted(player)) return;
  saved(player).isInvited = true;
  untold(() => sendMail(player, SecretaryType.MBcEnter));
});

export const gameOf = (player: Player, type: number): Game =>
  gamesOf(player).find(({ save }) => save.type === type) ?? refuse('refused.noSuchGame');

/** For a rule that changes the game: refuses when the time to play is over. */
export function playedGame(player: Player, type: number): Game {
  if (!competition.isOn(player) || player.seconds >= roundOf(player).play_end) refuse(IS_OVER);
  if (!isAdmitted(player)) refuse('refused.competitionLevel');
  return gameOf(player, type);
}

export function clearGame(player: Player, type: number): void {
  const { save } = playedGame(player, type);
  const { games } = saved(player);
  games[games.indexOf(save)] = begin(player, type);
}

function playableBlocks() {
  const side = Number(table('District').find(({ MapType }) => MapType === COMPETITION)?.BaseSize);
  const closed = new Set(table('CompetitionDistrictUseless').map((row) => `${row.PositionX} ${row.PositionY}`));
  return Array.from({ length: side * side }, (_, n) => ({
    map_type: COMPETITION,
    x: Math.floor(n / side),
    y: n % side,
  })).filter(({ x, y }) => !closed.has(`${x} ${y}`));
}

/** Puts up what every game begins with. It costs nothing, and cannot be taken down. */
export function setUp(game: Game): void {
  if (game.save.is_init) return;
  game.save.is_init = true;
  for (const row of table('CompetitionDistrict')) {
    const place = { map_type: COMPETITION, x: row.PositionX, y: row.PositionY };
    const plan = { building_type: row.BuildingID, scale_size: row.SizeId, level: row.Level, pos_x: 0, pos_y: 0 };
    const { building_id } = raise(game, place, plan);
    game.save.fixed.push(building_id);
  }
}

/** A new shop takes its managers from the idle at once. There is no publicity: all are equally well known. */
export function raise(game: Game, place: Place, plan: Omit<LandBuilding, 'building_id' | 'is_associated'>) {
  const record = addHouse(game.entrant, game.holdings, place, plan);
  if (!isShop(plan.building_type)) return record;
  deploy(game.holdings, record);
  const fame = { popularity: table('BuildingShopPopularity').find(({ Add }) => Add >= 0)!.Popularity };
  Object.assign(shopOf(game.holdings, record.building_id), fame);
  return { ...record, ...fame };
}

export const isFixed = ({ save }: Game, { building_id }: Pick<LandBuilding, 'building_id'>): boolean =>
  save.fixed.includes(building_id);

export const blockOf = ({ holdings }: Game, { x, y }: Pick<Place, 'x' | 'y'>): Land =>
  ownLand(holdings, { map_type: COMPETITION, x, y });

// ── Points and income ──────────────────────────────────────────────────────────────────────────────────────────────

export function payPoints({ save }: Game, price: number): void {
  if (save.points < price) refuse(TOO_FEW_POINTS);
  save.points -= price;
}

/** What its shops earn a day. */
export const incomeOfGame = ({ holdings }: Game): number =>
  holdings.shops.reduce((sum, { expected_income }) => sum + expected_income, 0);

export const summaryOf = (game: Game) => ({
  type: game.save.type,
  incomme: incomeOfGame(game),
  bc_points: game.save.points,
  staff_nums: game.holdings.staff.filter(({ building_id }) => building_id).length,
});

/** After any change: the shops' figures follow, and the player hears what it did to the game. */
export function settle(player: Player, game: Game): void {
  const { entrant, holdings } = game;
  // Land that has just changed is looked at anew.
  const ground = groundsOf(entrant)(COMPETITION);
  for (const shop of holdings.shops) Object.assign(shop, figuresOf(entrant, shop, holdings, ground).listed);
  player.push('GResBcPushData', { game: summaryOf(game) });
}

/** The income of a player's best game; null for one who has not earned anything. */
export const bestIncomeOf = (player: Player): number | null =>
  Math.max(0, ...saved(player).games.map((save) => incomeOfGame(open(player, save)))) || null;
