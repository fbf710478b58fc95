import type { RoleTitle } from '../../data/schema/messages.d.ts';
import { corner, FOREVER, type Player, table } from '../kit/index.ts';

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

/** For the time that the table gives it; one that is held already lasts so much longer. */
export function grantTitle(player: Player, type: number, index: number): void {
  const isThis = (title: RoleTitle): boolean => title.type === type && title.index === index;
  const { Duration } = rowOf({ type, index });
  const from = heldTitles(player).find(isThis)?.end_time ?? player.seconds;
  const title = { type, index, end_time: Duration ? from + Duration : FOREVER };
  titles(player).won = [...heldTitles(player).filter((other) => !isThis(other)), title];
  player.push('GResTitle', title);
}
