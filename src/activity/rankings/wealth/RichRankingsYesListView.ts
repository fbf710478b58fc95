import { RichRanking } from './RichRanking.ts';
import { RichRankingsList } from './RichRankingsList.ts';
import { RichRankingsYesListItems } from './RichRankingsYesListItems.ts';

/** How the day before ended. */
export class RichRankingsYesListView extends RichRankingsList {
  protected get type(): RichRanking {
    return RichRanking.yesterday;
  }

  protected get rowClass() {
    return RichRankingsYesListItems;
  }
}
