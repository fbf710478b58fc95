/*
 * Shows the blacklist from the rows that SHILDLIST_REFRESH carries, because SocialData.BlackList
 * keeps bare ids. A changed blacklist is announced by SHILDDATA_REFRESH, which brings no rows and
 * so leads to a new request instead of a drawing.
 */
import type { BlockedRole } from '../../../data/schema/messages.d.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { countLine, RoleListPage } from './RoleListPage.ts';
import { ShildListItem } from './ShildListItem.ts';
import { SocialData } from './SocialData.ts';
import { SocialFriendsModule } from './SocialFriendsModule.ts';

const TEXT = { count: 740753, remark: 740754 };

/** The blacklist. */
export class ShildListView extends RoleListPage<BlockedRole> {
  declare rivals_num: Rich;

  constructor() {
    super('SocialFriends/FriendsShildList', ShildListItem);
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.SocialFriendsCommand.SHILDLIST_REFRESH, this.RefreshData);
    this.hear(lumo.SocialFriendsCommand.SHILDDATA_REFRESH, this.onrefresh);
    // There are no stored rows to draw beforehand, so the count and the list are filled when the
    // answer arrives.
    this.onrefresh();
  }

  override onrefresh(): void {
    super.onrefresh();
    SocialFriendsModule.GReqBlackFriendList();
  }

  RefreshData(blocked: BlockedRole[]): void {
    const limit = SocialData.setting('Friend_BlackList_Num');
    this.rivals_num.text = countLine(TEXT.count, blocked.length, limit, text(TEXT.remark));
    this.showRows(blocked);
  }
}
