import { RichRankingsViewItem } from './RichRankingsViewItem.ts';

/** What some places of the whole event's ranking win. */
export class RichTotleRankingsViewItem extends RichRankingsViewItem {
  protected override readonly best = 'FRankings_Richest_png';

  constructor() {
    super('RichRankings/RichRankingsItemSkin');
  }
}
