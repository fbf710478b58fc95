import type { GResWorldRichTopRewardInfo } from '../../../net/messages.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { RichRanking } from './RichRanking.ts';
import { RichRankingsPage } from './RichRankingsPage.ts';

/** The prizes of the whole event. */
export class RichTotleRankingsView extends RichRankingsPage {
  declare itemList: ListBox<GResWorldRichTopRewardInfo>;
  protected readonly words = { content: 725016, tip: 725017 };

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/RichRankings/RichTotleRankingsSkin');
  }

  protected get type(): RichRanking {
    return RichRanking.total;
  }

  protected get list() {
    return this.itemList;
  }

  protected openRanking(): void {
    this.open('RichTotleRankingsListView');
  }
}
