import { lumo } from '../../../lumo.ts';
import type { GResOfficialStriveData, GResOfficialStriveDataInfos } from '../../../net/messages.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';

/** Who holds the posts, by their ids. */
export type Holders = Record<number, GResOfficialStriveData | undefined>;
/** Of a vacant post only its id is known, and a head that nobody has. */
export type StrivePost = Partial<GResOfficialStriveData> & { officialId: number };

const NO_HEAD = 999999;

export const holdersIn = ({ dataLists }: GResOfficialStriveDataInfos): Holders =>
  Object.fromEntries(dataLists.map((holder) => [holder.officialId, holder]));

/** The watched posts of one tree of offices. */
export abstract class OfficialStriveRankPage extends BasePanel<Holders> {
  declare contentGroup: ListBox<StrivePost>;

  constructor(holders: Holders) {
    super(holders);
    this.initApp('activity/OfficialStrive/OfficialStriveRank');
  }

  protected abstract get posts(): number[];

  override onCreate(): void {
    super.onCreate();
    this.contentGroup.hasSky = false;
    this.hear(lumo.ActivityCommand.OfficialStriveRefresh, (answer) => this.show(holdersIn(answer)));
    this.show(this.viewData);
  }

  private show(holders: Holders): void {
    this.contentGroup.items = this.posts.map(
      (officialId) => holders[officialId] ?? { officialId, playerHead: NO_HEAD },
    );
  }
}
