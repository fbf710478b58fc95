import type { RoleTitle } from '../../data/schema/messages.d.ts';
import { TitleType } from '../../src/company/titles/TitleType.ts';
import { invitedFriends } from '../activity/freeInvitations.ts';
import { company } from '../company.ts';
import { corner, FOREVER, type Player, table, valueIn } from '../kit/index.ts';

const titles = corner('titles', () => ({ won: [] as RoleTitle[] }));

const rowOf = ({ type, index }: Pick<RoleTitle, 'type' | 'index'>) =>
  table('RoleTitle').find(({ TitleType, Index }) => TitleType === type && Index === index)!;

export const heldTitles = (player: Player): RoleTitle[] =>
  titles(player).won.filter(({ end_time }) => end_time > player.seconds);

/** What the titles add to every shop's sales, in thousandths, as far as the company's level lets them. */
export function titleAddition(player: Player): number {
  const level = table('CompanyLevel').find(({ CompanyLv }) => CompanyLv === player.role.company_level);
  const sum = heldTitles(player).reduce((total, title) => total + rowOf(title).Addition, 0);
  return Math.min(sum, level?.RoleTitleAdditionLimit ?? 0);
}

const setting = (key: string): string[] => String(valueIn('SystemStr', key)).split('|');

/** Which of the buildings that earn a constellation title the company has, by their kinds. */
export const starBuildings = (player: Player): number[] =>
  setting('Role_Title_Constellation_Building')
    .map(Number)
    .filter((kind) => company(player).publics.some(({ building_type }) => building_type === kind));

/** So many of them earn each of the titles. */
export function grantStarTitles(player: Player): void {
  const count = starBuildings(player).length;
  for (const [place, needed] of setting('Role_Title_Constellation_Num').entries()) {
    const isDue = count >= Number(needed.split('*')[0]) && !holdsTitle(player, TitleType.Constellation, place + 1);
    if (isDue) grantTitle(player, TitleType.Constellation, place + 1);
  }
}

/** For the time that the table gives it; one that is held already lasts so much longer. */
export function grantTitle(player: Player, type: number, index: number): void {
  const isThis = (title: RoleTitle): boolean => title.type === type && title.index === index;
  const { Duration } = rowOf({ type, index });
  const from = heldTitles(player).find(isThis)?.end_time ?? player.seconds;
  const title = { type, index, end_time: Duration ? from + Duration : FOREVER, data: null };
  titles(player).won = [...heldTitles(player).filter((other) => !isThis(other)), title];
  player.push('GResTitle', { ...title, costellation_building: starBuildings(player) });
}

/** By index: so many friends, and for the second title the level that they must reach. */
const FRIENDS_NEEDED = [[3], [5, 10], [10]];

/** The friend titles that are earned, and wait to be put in use. */
export function readyTitles(player: Player): RoleTitle[] {
  const levels = invitedFriends(player).map(({ role }) => role.company_level);
  return FRIENDS_NEEDED.flatMap((needed, place) => {
    const friends = levels.filter((level) => level >= (needed[1] ?? 0)).length;
    const title = { type: TitleType.Friend, index: place + 1, end_time: 0, data: [friends, ...needed].join('_') };
    return friends >= needed[0] && !holdsTitle(player, title.type, title.index) ? [title] : [];
  });
}

export const holdsTitle = (player: Player, type: number, index: number): boolean =>
  heldTitles(player).some((title) => title.type === type && title.index === index);

/** A team that is complete earns its title. */
export function grantTeamTitles(player: Player): void {
  const heads = new Set(company(player).staff.map(({ head }) => head));
  for (const { TitleID, NeedStaff } of table('RoleStaffTitle')) {
    const isComplete = `${NeedStaff}`.split('*').every((head) => heads.has(Number(head)));
    if (isComplete && !holdsTitle(player, TitleType.Staff, TitleID)) grantTitle(player, TitleType.Staff, TitleID);
  }
}
