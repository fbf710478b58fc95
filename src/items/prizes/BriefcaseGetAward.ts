import { ItemId } from '../../core/shared/itemTypes.ts';
import { lumo } from '../../lumo.ts';
import { BriefcaseItemRender } from './BriefcaseItemRender.ts';
import { PrizeList } from './PrizeList.ts';
import type { Award } from './PrizeRow.ts';

const chanceOf = ({ item_id }: Award): number =>
  item_id === ItemId.Jackpot ? -1 : Number(lumo.Config.Briefcase[item_id]?.Percentage ?? Number.MAX_SAFE_INTEGER);

/** What briefcases held, the rarest first. */
export class BriefcaseGetAward extends PrizeList<Award> {
  constructor(awards: readonly Award[]) {
    super(
      [...awards].sort((a, b) => chanceOf(a) - chanceOf(b)),
      BriefcaseItemRender,
    );
  }
}
