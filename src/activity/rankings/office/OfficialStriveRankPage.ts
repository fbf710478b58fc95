import type { GResOfficialStriveData } from '../../../net/messages.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';

/** Who holds the posts, by their ids. */
export type Holders = Record<number, GResOfficialStriveData | undefined>;
/** Of a vacant post only its id is known, and a head that nobody has. */
export type StrivePost = Partial<GResOfficialStriveData> & { officialId: number };

const NO_HEAD = 999999;

/** The watched posts of one tree of offices, as they were when the page was opened. */
export abstract class OfficialStriveRankPage extends BasePanel<Holders> {
  declare contentGroup: ListBox<StrivePost>;

  constructor(holders: Holders) {
    super(holders);
    this.initApp('activity/OfficialStrive/OfficialStriveRank');
  }

  protected abstract get posts(): number[];

  override onCreate(): void {
    super.onCreate();
    this.contentGroup.items = this.posts.map(
      (officialId) => this.viewData[officialId] ?? { officialId, playerHead: NO_HEAD },
    );
  }
}
