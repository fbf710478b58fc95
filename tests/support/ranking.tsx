import { ListItemRenderer } from '../../src/core/ListItemRenderer.ts';
import { text } from '../../src/core/words.ts';
import { skin } from '../../src/engine/skin/skin.ts';
import { lumo } from '../../src/lumo.ts';
import type { RankBase, Ranked } from '../../src/social/rank/RankBase.ts';

const look = skin<ListItemRenderer<Ranked>>(({ RankRow }, { data }) => (
  <RankRow
    height={154}
    rank={data(({ rank }) => rank ?? 0)}
    name={data(({ rid }) => `No. ${rid}`)}
    marked={data(({ rid }) => Number(rid) === lumo.RoleData.RoleID)}
  />
));

class PlainRow extends ListItemRenderer<Ranked> {
  constructor() {
    super();
    this.skin = look;
  }
}

/** Opens the bare frame of a ranking. */
export const openRanking = (): void => lumo.UpManager.tabOneView(text(400700), text(400701), 'RankBase');

/** Gives it so many rows without ranks, with the player at one place. */
export function fillRanking(view: RankBase, rows: number, place: number): void {
  if (!view.rank_list.length) view.initRank(text('listEmpty'), PlainRow, true);
  view.setData(
    Array.from({ length: rows }, (_, n) => ({ rid: n + 1 === place ? `${lumo.RoleData.RoleID}` : 9001 + n })),
  );
}
