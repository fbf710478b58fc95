/*
 * Lists the applications for friendship and lets the player refuse them together. Data takes a
 * round trip: `load` asks for the list, and `RefreshData` shows what `SocialData` holds once the
 * refresh signal arrives. Loading happens on creation, when the dot lights, and when the window
 * returns with the dot lit.
 */
import type { FriendCandidate } from '../../../../data/schema/messages.d.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { isLit, putOut } from '../marks.ts';
import { RoleListPage } from '../RoleListPage.ts';
import { SocialData } from '../SocialData.ts';
import { ApplyAnswer, SocialFriendsModule } from '../SocialFriendsModule.ts';
import { ApplyFriendsItem } from './ApplyFriendsItem.ts';

const NO_APPLICATION = 740704;

/** Those who ask to be the player's friends. */
export class ApplyFriendsListView extends RoleListPage<FriendCandidate> {
  declare DeleteAllApply: ComButton;

  constructor() {
    super('SocialFriends/FriendsApplyList', ApplyFriendsItem);
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.DeleteAllApply, this.refuseAll);
    this.hear(lumo.SocialFriendsCommand.APPLYLIST_REFRESH, this.RefreshData);
    this.followDot('FriendApply', this.load);
    this.load();
  }

  /** The dot tells of an application that has come since. */
  override onrefresh(): void {
    super.onrefresh();
    if (isLit('FriendApply')) this.load();
  }

  /**
   * The dot goes out before the request leaves, so one that lights during the wait stands for a
   * newer application.
   */
  private load(): void {
    putOut('FriendApply');
    SocialFriendsModule.GReqFriendApplyListData();
  }

  RefreshData(): void {
    this.showRows(SocialData.FriendApplyList);
    this.DeleteAllApply.gray = !SocialData.FriendApplyList.length;
  }

  private refuseAll(): void {
    // The gray button still takes taps, so an empty list is answered with a message instead of a
    // request.
    if (!SocialData.FriendApplyList.length) return lumo.MessageTip.AddMessageInfo2Tag(NO_APPLICATION);
    putOut('FriendApply');
    // The 0 fills the place of the `rid`, as this answer is meant for no single applicant.
    SocialFriendsModule.GReqFriendOperation(ApplyAnswer.RefuseAll, 0);
  }
}
