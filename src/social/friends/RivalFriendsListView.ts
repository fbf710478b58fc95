/*
 * Shows the rivals with the tries left, and sets SocialData.canRob, on which the rows' rob button
 * depends. load puts out the Rival mark and asks for a scan; the answer is stored and announced as
 * RIVALLIST_REFRESH, which runs RefreshData.
 */
import type { Rival } from '../../../data/schema/messages.d.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { isLit, putOut } from './marks.ts';
import { RivalFriendsItem } from './RivalFriendsItem.ts';
import { countLine, RoleListPage } from './RoleListPage.ts';
import { SocialData } from './SocialData.ts';
import { SocialFriendsModule } from './SocialFriendsModule.ts';

const TEXT = { count: 740732, remark: 740733 };

/** The companies that the player may rob, each once a day. */
export class RivalFriendsListView extends RoleListPage<Rival> {
  declare rivals_num: Rich;

  constructor() {
    super('SocialFriends/FriendsRivalList', RivalFriendsItem);
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.SocialFriendsCommand.RIVALLIST_REFRESH, this.RefreshData);
    this.followDot('Rival', this.load);
    this.RefreshData();
    this.load();
  }

  /** The dot tells of a rival who has come since. */
  override onrefresh(): void {
    // Without a lit mark the stored rivals are drawn again and no request is sent.
    if (isLit('Rival')) this.load();
    this.RefreshData();
  }

  private load(): void {
    // Put out at the request and not at the answer, so that an answer does not extinguish a mark
    // lit while it was under way.
    putOut('Rival');
    SocialFriendsModule.GreqFriendRivalScan();
  }

  RefreshData(): void {
    const { RivalList, RobTims } = SocialData;
    // A setting of 5 with 3 robberies leaves 2 tries; more robberies than the setting give 0, not
    // a negative number.
    const triesLeft = Math.max(0, SocialData.setting('Friend_Rob_Num') - RobTims);
    const limit = SocialData.limitOf('FriendRivalNum');
    SocialData.canRob = triesLeft > 0;
    this.rivals_num.text = countLine(TEXT.count, RivalList.length, limit, `(${text(TEXT.remark, triesLeft)})`);
    this.showRows(RivalList);
  }
}
