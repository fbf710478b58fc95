import { text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { GResWorldRichTopRewardInfo } from '../../../net/messages.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { RichRanking } from './RichRanking.ts';
import { RichRankingsPage } from './RichRankingsPage.ts';

const DAILY = 725013;

/** The prizes of each day. */
export class RichRankingsView extends RichRankingsPage {
  declare itemList0: ListBox<GResWorldRichTopRewardInfo>;
  declare label_rank0: Label;
  protected readonly words = { content: 725014, tip: 725015 };

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/RichRankings/RichRankingsSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.label_rank0.text = text(DAILY);
  }

  protected get type(): RichRanking {
    return RichRanking.today;
  }

  protected get list() {
    return this.itemList0;
  }

  protected openRanking(): void {
    this.open('RichRankingsListView');
  }
}
