/*
 * Draws the friends tab from SocialData and sends the requests that invite or accept everybody.
 * SocialFriendsModule stores the answer to such a request and sends FRIENDLIST_REFRESH, on which
 * takeAnswer draws the rows, the count, the buttons and the marks anew. The gray state of the two
 * cooperation buttons is more than looks: showButtons computes it from the friends' cooperation
 * states, and invite, accept and takeAnswer read it back as the test for whether anything can be
 * done. It therefore has to be up to date before they run.
 */
import type { Friend } from '../../../data/schema/messages.d.ts';
import { notify, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { cooperationOf } from './cooperation.ts';
import { FriendsItem } from './FriendsItem.ts';
import { isLit, putOut, refreshMarks } from './marks.ts';
import { countLine, RoleListPage } from './RoleListPage.ts';
import { SocialData } from './SocialData.ts';
import { SocialFriendsModule } from './SocialFriendsModule.ts';

const TEXT = { count: 740614, remark: 740676, nobodyToInvite: 740678, noInvitation: 740679 };
const [SEARCH_TAB, APPLICATIONS_TAB] = [0, 1];
const EVERYBODY = 0;

/** The friends, and the buttons that invite or accept all of them at once. */
export class FriendsListView extends RoleListPage<Friend> {
  declare friends_num: Rich;
  declare InviteBtn: ComButton;
  declare AgreeBtn: ComButton;
  declare ApplyBtn: ComButton;
  declare FriendNotice: Image;
  declare FriendApplyNotice: Image;

  constructor() {
    super('SocialFriends/FriendsListSkin', FriendsItem);
  }

  override onCreate(): void {
    super.onCreate();
    const { SocialFriendsCommand: says, RedPointType } = lumo;
    this.tap(this.InviteBtn, this.invite);
    this.tap(this.AgreeBtn, this.accept);
    // A lit FriendApply mark leads straight to the applications (tab 1); otherwise the window
    // opens on the search (tab 0).
    this.tap(this.ApplyBtn, () => notify(says.APPLY, isLit('FriendApply') ? APPLICATIONS_TAB : SEARCH_TAB));
    this.hear(says.FRIENDLIST_REFRESH, this.takeAnswer);
    // A new mark leads to a request for the list; the two notices of this tab are redrawn when the
    // answer reaches takeAnswer.
    this.hear(lumo.ToolBarCommand.ShowRedPoint, ({ red_point_type: type }) => {
      if (type === RedPointType.Friend || type === RedPointType.FriendApply) SocialFriendsModule.GReqFriendListData();
    });
    // A friend can be invited again the moment a cooperation has run out.
    this.every(1000, this.showButtons);
    this.atEnd(() => putOut('Friend'));

    // Shows what SocialData already holds, so that the tab is filled while the request below is
    // under way.
    this.RefreshData();
    this.refreshRedPoint();
    SocialFriendsModule.GReqFriendListData();
    this.showGuideWithType(lumo.GuideUI.FriendsListView);
  }

  override onrefresh(): void {
    super.onrefresh();
    SocialFriendsModule.GReqFriendListData();
  }

  /** Only a fresh list can tell that no invitation waits. */
  private takeAnswer(): void {
    this.RefreshData();
    // RefreshData has just set gray from the new list, and refreshRedPoint reads the mark
    // afterwards, so this line has to stay between the two.
    if (this.AgreeBtn.gray) putOut('Friend');
    this.refreshRedPoint();
  }

  RefreshData(): void {
    const limit = SocialData.limitOf('Friend');
    this.friends_num.text = countLine(TEXT.count, SocialData.FriendsNum, limit, `(${text(TEXT.remark)})`);
    this.showRows(SocialData.FriendsList);
    this.showButtons();
  }

  private showButtons(): void {
    const states = SocialData.FriendsList.map(cooperationOf);
    // States of 'running' and 'inviting' leave AgreeBtn usable and InviteBtn gray; an empty list
    // grays both.
    this.AgreeBtn.gray = !states.includes('inviting');
    this.InviteBtn.gray = !states.includes('free');
  }

  refreshRedPoint(): void {
    this.FriendNotice.visible = isLit('Friend');
    this.FriendApplyNotice.visible = isLit('FriendApply');
    refreshMarks();
  }

  private invite(): void {
    if (this.InviteBtn.gray) lumo.MessageTip.AddMessageInfo2Tag(TEXT.nobodyToInvite);
    else SocialFriendsModule.GReqFriendCooperateData(EVERYBODY);
  }

  private accept(): void {
    if (this.AgreeBtn.gray) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.noInvitation);
    SocialFriendsModule.GReqFriendCooperateApplyData(EVERYBODY);
    putOut('Friend');
    this.refreshRedPoint();
  }
}
