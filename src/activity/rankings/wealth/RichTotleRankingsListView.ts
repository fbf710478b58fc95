import { RichRanking } from './RichRanking.ts';
import { RichRankingsList } from './RichRankingsList.ts';
import { RichTotleRankingsListItem } from './RichTotleRankingsListItem.ts';

/** Who has spent the most gold since the event began. */
export class RichTotleRankingsListView extends RichRankingsList {
  protected get type(): RichRanking {
    return RichRanking.total;
  }

  protected get rowClass() {
    return RichTotleRankingsListItem;
  }
}
