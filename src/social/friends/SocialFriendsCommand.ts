/*
 * Names the notifications of the friends feature and opens its windows. MAIN, APPLY, INVESTMENT
 * and FRIEND_PRESENT have a handler that builds a window or view from the payload. Names such as
 * GOODSORT_REFRESH have none here: SocialFriendsModule sends them once it has stored an answer,
 * and the tabs listen for them.
 */
import type { BlockedRole } from '../../../data/schema/messages.d.ts';
import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { InvestmentOffer } from '../invest/FriendsInvestmentView.ts';
import { keepMarks } from './marks.ts';
import type { Presentee } from './present/FriendPresent.ts';

const TITLE = { friends: 740687, search: 740688, investment: 740601, present: 740741 };
/**
 * Captions and views are matched by position: the second caption of `friends` belongs to
 * OptimisiticFriendsListView. Whoever moves a tab has to move both, and the tab numbers in
 * FriendsListView and SocialFriendsModule with them.
 */
const TABS = { friends: [740612, 740705, 740712, 740750], search: [740689, 740699], present: 740742 };

export class SocialFriendsCommand extends FeatureCommand {
  static readonly MAIN = this.answers('socialFriend_main', (tab: number | undefined) => {
    const { UpManager } = lumo;
    const views = ['FriendsListView', 'OptimisiticFriendsListView', 'RivalFriendsListView', 'ShildListView'] as const;
    // Number(tab) || 0 turns undefined into the first tab, while the 1 sent after an investment
    // opens the second.
    const window = UpManager.tabView(text(TITLE.friends), UpManager.tabTitles(TABS.friends), views, Number(tab) || 0);
    UpManager.setTitleIcon('Friend');
    keepMarks(window, 'friends');
  });

  static readonly APPLY = this.answers('socialFriend_apply', (tab: number | undefined) => {
    const { UpManager } = lumo;
    const views = ['SearchFriendsListView', 'ApplyFriendsListView'] as const;
    const window = UpManager.tabView(text(TITLE.search), UpManager.tabTitles(TABS.search), views, tab);
    UpManager.setTitleIcon('Friend');
    keepMarks(window, 'friendSearch');
  });

  static readonly INVESTMENT = this.answers('SocialFriendsInvestment', (offer: InvestmentOffer) =>
    lumo.UpManager.popSmallView(new lumo.FriendsInvestmentView(offer), text(TITLE.investment)),
  );

  static readonly FRIEND_PRESENT = this.answers('FriendPresent', (friend: Presentee) =>
    lumo.UpManager.tabOneView(text(TITLE.present), text(TABS.present), 'FriendPresent', friend),
  );

  static readonly GOODSORT = this.answers('socialFriend_goodsort');
  static readonly APPLYLIST_REFRESH = this.answers('ApplyList_refresh');
  /**
   * GResFriendListData sends true and GResFriendDeleteData passes undefined, so a listener has to
   * cope with both.
   */
  static readonly FRIENDLIST_REFRESH = this.answers<true | undefined>('FriendList_refresh');
  static readonly GOODSORT_REFRESH = this.answers('GoodSortList_refresh');
  static readonly RIVALLIST_REFRESH = this.answers('RivalList_refresh');
  static readonly SEARCHLIST_REFRESH = this.answers('SearchList_refresh');
  static readonly RECOMMENDLIST_REFRESH = this.answers('RecommendList_refresh');
  static readonly FRIEND_PRESENT_REFRESH = this.answers('FriendPresent_refresh');
  /**
   * Carries the rows themselves, since they are not kept in SocialData.
   */
  static readonly SHILDLIST_REFRESH = note<BlockedRole[]>('ShildList_refresh');
  static readonly SHILDDATA_REFRESH = note('ShildData_refresh');
}
