/*
 * Lists the friends with investments below a line that gives their number and the limit of the
 * company's level. Creation asks for the list without drawing; the drawing follows on
 * GOODSORT_REFRESH, which SocialFriendsModule sends after it has stored the count and the sorted
 * rows.
 */
import type { FriendInvestment } from '../../../data/schema/messages.d.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { OptimisiticFriendsItem } from './OptimisiticFriendsItem.ts';
import { countLine, RoleListPage } from './RoleListPage.ts';
import { SocialData } from './SocialData.ts';
import { SocialFriendsModule } from './SocialFriendsModule.ts';

const TEXT = { count: 740710, remark: 740711 };

/** The friends in whom the player has invested. */
export class OptimisiticFriendsListView extends RoleListPage<FriendInvestment> {
  declare friends_num: Rich;

  constructor() {
    super('SocialFriends/FriendsOptimisticList', OptimisiticFriendsItem);
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.SocialFriendsCommand.GOODSORT_REFRESH, this.RefreshData);
    SocialFriendsModule.GReqGoodSortListData();
  }

  RefreshData(): void {
    const limit = SocialData.limitOf('FriendInvestment');
    this.friends_num.text = countLine(TEXT.count, SocialData.GoodSortNum, limit, `(${text(TEXT.remark)})`);
    // GoodSortList is null before the first answer, and showRows spreads its argument, which would
    // throw on null.
    this.showRows(SocialData.GoodSortList ?? []);
  }
}
