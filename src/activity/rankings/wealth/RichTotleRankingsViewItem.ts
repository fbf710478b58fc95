import { RichRankingsViewItem } from './RichRankingsViewItem.ts';

/** What some places of the whole event's ranking win. */
export class RichTotleRankingsViewItem extends RichRankingsViewItem {
  constructor() {
    super('RichRankings/RichRankingsItemSkin');
  }
}
