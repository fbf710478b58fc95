import { RichRanking } from './RichRanking.ts';
import { RichRankingsList } from './RichRankingsList.ts';
import { RichRankingsListItems } from './RichRankingsListItems.ts';

/** Who has spent the most gold today. */
export class RichRankingsListView extends RichRankingsList {
  protected get type(): RichRanking {
    return RichRanking.today;
  }

  protected get rowClass() {
    return RichRankingsListItems;
  }
}
