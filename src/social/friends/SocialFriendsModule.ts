/*
 * Sends the requests about friends, rivals and the blacklist, stores the answers in SocialData and
 * tells the views by notification. Lists are fetched through query; changes go through request,
 * where `answered` acts on the server's consent and `reads` fetches the list that shows what has
 * become of a change left without an answer. Data is stored before the notification goes out,
 * because listeners read SocialData at once. Limits that can be checked locally are checked first
 * and end in a message without a request.
 */
import type * as Wire from '../../../data/schema/messages.d.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { letGo } from '../../net/holds.ts';
import { query, request } from '../../net/request.ts';
import { type Rid, SocialData } from './SocialData.ts';

const SAID = {
  applied: 740697,
  fullToApply: 740698,
  accepted: 740701,
  fullToAccept: 740702,
  refused: 740731,
  friendDeleted: 740644,
  invited: 740668,
  cooperating: 740671,
  invested: 740610,
  investmentEnded: 740729,
  rivalAdded: 740721,
  rivalsFull: 740722,
  rivalDeleted: 740723,
  blocked: 740771,
  unblocked: 740772,
  blacklistFull: 740773,
  pushOff: 740682,
  pushOn: 740683,
};

/**
 * The position of OptimisiticFriendsListView among the views of SocialFriendsCommand.MAIN; it has
 * to follow when the tabs are reordered.
 */
const INVESTMENT_TAB = 1;
/** Among the states of the settings' switch. */
const SWITCHED_OFF = 2;

/**
 * The values travel to the server as `type`, so their order is fixed: 0, 1 and 2.
 */
export enum ApplyAnswer {
  Refuse,
  Accept,
  RefuseAll,
}

const info = (key: number): void => lumo.MessageTip.AddMessageInfo2Tag(key);
const error = (key: number): void => lumo.MessageTip.AddMessageError2Tag(key);
/**
 * Highest level first: 3, 9, 5 becomes 9, 5, 3. toSorted returns a new array and keeps the
 * server's order among equals.
 */
const byLevel = <T extends { level: number }>(list: readonly T[]): T[] => list.toSorted((a, b) => b.level - a.level);
/** Says that it is done and lists anew; after silence only the list can tell. */
const told = (key: number, list: () => unknown) => ({
  answered(): void {
    info(key);
    list();
  },
  reads: list,
});
/**
 * At a limit of 20, 19 friends leave room and 20 do not. FriendsNum dates from the last answer
 * with the friend list.
 */
const hasNoRoomForFriends = (): boolean => SocialData.FriendsNum >= SocialData.limitOf('Friend');

/** Every request about friends, rivals and the blacklist, and its answer. */
export class SocialFriendsModule {
  // ── Friends ────────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqFriendListData() {
    return query(ConfigProto.GReqFriendList, {}, (answer) => this.GResFriendListData(answer));
  }

  static GResFriendListData(answer: Wire.GResFriendList): void {
    const { FRIENDLIST_REFRESH, SEARCHLIST_REFRESH } = lumo.SocialFriendsCommand;
    SocialData.FriendsNum = answer.friend_num;
    SocialData.CooperateingShopNum = answer.cooperating_shop_num;
    SocialData.CooperateShopNum = answer.cooperate_shop_num;
    SocialData.FriendsList = byLevel(answer.list);
    SocialData.SendedApplyList = answer.rid_ids;
    notify(FRIENDLIST_REFRESH, true);
    // The same answer has replaced SendedApplyList, so the search results are told as well.
    notify(SEARCHLIST_REFRESH);
  }

  /** Ends a friendship; `GReqFriendDelete` ends an investment. */
  static GReqFriendDeleteData(rid: Rid) {
    return request(
      ConfigProto.GReqDeleteFriends,
      { rid: Number(rid) },
      { answered: () => this.GResFriendDeleteData(), reads: () => this.GReqFriendListData() },
    );
  }

  static GResFriendDeleteData(): void {
    info(SAID.friendDeleted);
    // The list is fetched again rather than shortened here, as the answer also renews the friend
    // count and the shop numbers.
    this.GReqFriendListData().for({}, () => notify(lumo.SocialFriendsCommand.FRIENDLIST_REFRESH, undefined));
  }

  /** Invites to cooperate; 0 is everybody who can be invited. */
  static GReqFriendCooperateData(rid: number) {
    return request(
      ConfigProto.GReqFriendCooperate,
      { rid },
      told(SAID.invited, () => this.GReqFriendListData()),
    );
  }

  /** Accepts an invitation; 0 is all of them. */
  static GReqFriendCooperateApplyData(rid: number) {
    return request(
      ConfigProto.GReqFriendCooperateApply,
      { rid },
      told(SAID.cooperating, () => this.GReqFriendListData()),
    );
  }

  static GReqGiveFriends(item_id: number, expire_time: number, friend_id: Rid) {
    const answered = (): void => {
      lumo.MessageTip.AddMessageInfo(text('friends.given'));
      notify(lumo.SocialFriendsCommand.FRIEND_PRESENT_REFRESH);
    };
    const present = { item_id, expire_time, friend_id: Number(friend_id) };
    return request(ConfigProto.GReqGiveFriends, present, { pays: true, answered });
  }

  /** The server keeps the switch the other way round: 1 is off. */
  static SetFriendSetting(state: number): void {
    // State 2 becomes 1 with the pushOff message; any other state becomes 0 with pushOn.
    const to_follow = state === SWITCHED_OFF ? 1 : 0;
    info(to_follow ? SAID.pushOff : SAID.pushOn);
    const { RoleDetail } = lumo.RoleData;
    // Set without waiting for the server, and skipped while no RoleDetail is loaded.
    if (RoleDetail) RoleDetail.friend_to_follow = to_follow;
    this.GReqFriendSettingData(to_follow);
  }

  static GReqFriendSettingData(to_follow: number): void {
    request(ConfigProto.GReqFriendSetting, { to_follow }, () => {});
    this.GReqFriendListData();
  }

  // ── Search and applications ────────────────────────────────────────────────────────────────────────────────────

  static GReqFriendSearch(name: string) {
    // Set before the request goes out, so that recommendations arriving before the search result
    // are already turned away.
    SocialData.hasSearched = true;
    return query(ConfigProto.GReqFriendSearch, { name }, ({ friends }) => {
      SocialData.FriendSearchList = friends;
      notify(lumo.SocialFriendsCommand.SEARCHLIST_REFRESH);
    });
  }

  static GReqRecommendFriends() {
    SocialData.hasSearched = false;
    return query(ConfigProto.GReqRecommendFriends, {}, ({ friend }) => {
      // A search begun after this request has set the flag again; its result must not be
      // overwritten by the late recommendations.
      if (SocialData.hasSearched) return;
      SocialData.FriendSearchList = friend;
      notify(lumo.SocialFriendsCommand.RECOMMENDLIST_REFRESH);
    });
  }

  /**
   * Applies for a friendship. A full friend list is reported first, then an application already
   * sent; neither reaches the server.
   */
  static GReqFriendAdd(rid: Rid): void {
    if (hasNoRoomForFriends()) return error(SAID.fullToApply);
    if (SocialData.checkIsSendedApply(rid)) return error(SAID.applied);
    const answered = (): void => {
      const { SEARCHLIST_REFRESH, RECOMMENDLIST_REFRESH } = lumo.SocialFriendsCommand;
      info(SAID.applied);
      // Has to precede the notification below, whose listeners would otherwise not yet find this
      // role among those asked.
      SocialData.addSendedApplyList(rid);
      // Repeats the notification by which the search tab was last drawn, so that it keeps its
      // present form. If SearchViewState is null or holds another name, find yields undefined and
      // nothing is sent.
      const form = [SEARCHLIST_REFRESH, RECOMMENDLIST_REFRESH].find((name) => name === SocialData.SearchViewState);
      if (form) notify(form);
      lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.applyFriendTimes);
    };
    // After silence the friend list settles the matter, as its rid_ids replace SendedApplyList.
    request(ConfigProto.GReqFriendAdd, { rid: Number(rid) }, { answered, reads: () => this.GReqFriendListData() });
  }

  static GReqFriendApplyListData() {
    return query(ConfigProto.GReqFriendApplyList, {}, (answer) => this.GResFriendApplyListData(answer));
  }

  static GResFriendApplyListData({ list }: Wire.GResFriendApplyList): void {
    SocialData.FriendApplyList = list;
    notify(lumo.SocialFriendsCommand.APPLYLIST_REFRESH);
    notify(lumo.SocialFriendsCommand.RECOMMENDLIST_REFRESH);
  }

  static GReqFriendOperation(type: ApplyAnswer, rid: Rid): void {
    const accepts = type === ApplyAnswer.Accept;
    // Only an acceptance needs room; refusing works with a full list, too.
    if (accepts && hasNoRoomForFriends()) return error(SAID.fullToAccept);
    // Both lists are fetched because an accepted role leaves the applications and joins the
    // friends.
    const outcome = told(accepts ? SAID.accepted : SAID.refused, () => {
      this.GReqFriendListData();
      this.GReqFriendApplyListData();
    });
    request(ConfigProto.GReqFriendOperation, { type, operation_rid: Number(rid) }, outcome);
  }

  // ── Investments ────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqGoodSortListData() {
    return query(ConfigProto.GReqGoodSortList, {}, (answer) => this.GResGoodSortListData(answer));
  }

  static GResGoodSortListData({ list }: Wire.GResGoodSortList): void {
    SocialData.GoodSortNum = list.length;
    SocialData.GoodSortList = byLevel(list);
    notify(lumo.SocialFriendsCommand.GOODSORT_REFRESH);
  }

  /** `taken` runs only when the server has agreed, whatever is open by then. */
  static GReqFriendInvest(rid: Rid, index: number, type: number, taken?: () => void) {
    const answered = (): void => {
      // The caller's step comes first, since GResFriendInvest then opens the main window.
      taken?.();
      this.GResFriendInvest();
    };
    const reads = () => this.GReqGoodSortListData();
    return request(ConfigProto.GReqFriendInvest, { rid: Number(rid), index, type }, { answered, reads });
  }

  static GResFriendInvest(): void {
    info(SAID.invested);
    // No list is fetched here: OptimisiticFriendsListView asks for it when it is created.
    notify(lumo.SocialFriendsCommand.MAIN, INVESTMENT_TAB);
  }

  static GReqFriendDelete(rid: Rid) {
    const outcome = told(SAID.investmentEnded, () => this.GReqGoodSortListData());
    return request(ConfigProto.GReqFriendDelete, { rid: Number(rid) }, outcome);
  }

  // ── Rivals ─────────────────────────────────────────────────────────────────────────────────────────────────────

  static GreqFriendRivalScan() {
    return query(ConfigProto.GReqFriendRivalScan, {}, (answer) => this.GResFriendRivalScan(answer));
  }

  static GResFriendRivalScan({ rivals, today_rob_count }: Wire.GResFriendRivalScan): void {
    // Rivals are ordered by company_level, so byLevel, which compares level, does not serve here.
    SocialData.RivalList = rivals.toSorted((a, b) => b.company_level - a.company_level);
    SocialData.RobTims = today_rob_count;
    notify(lumo.SocialFriendsCommand.RIVALLIST_REFRESH);
  }

  /** Despite its name this asks, and `GReqRivalAdd` takes the answer. */
  static GResRivalAdd(rid: Rid): void {
    // Counts the rivals stored at the last scan, together with those added since.
    if (SocialData.RivalList.length >= SocialData.limitOf('FriendRivalNum')) return error(SAID.rivalsFull);
    request(
      ConfigProto.GReqFriendRivalAdd,
      { target_rid: Number(rid) },
      { answered: (answer) => this.GReqRivalAdd(answer), reads: () => this.GreqFriendRivalScan() },
    );
  }

  static GReqRivalAdd({ rival }: Wire.GResFriendRivalAdd): void {
    info(SAID.rivalAdded);
    // The answer may lack a rival, and one already listed is not added twice. A new one goes to
    // the end; the order by company_level returns with the next scan.
    if (rival) SocialData.addRivalList(rival);
    lumo.RedPoint.showRedPointByType(lumo.RedPointType.Rival);
  }

  static GResRivalDelete(rid: Rid) {
    const outcome = told(SAID.rivalDeleted, () => this.GreqFriendRivalScan());
    return request(ConfigProto.GReqFriendRivalDelete, { target_rid: Number(rid) }, outcome);
  }

  /** The purse keeps its figure until the replay has told who won. Whoever has gone elsewhere meanwhile sees it at once. */
  static GReqFriendRivalRob(rid: Rid) {
    // The try counts after a defeat, too.
    const ended = (): void => {
      // The scan renews RobTims and the rivals' counts, which decide whether a further robbery is
      // offered.
      this.GreqFriendRivalScan();
      letGo('coins');
    };
    // With a battle, `ended` is handed to the replay view along with it. Without one there is no
    // replay to wait for, so it runs at once and lets go of the coins held by this request.
    const answered = ({ battle }: Wire.GResFriendRivalRob): void =>
      battle ? notify(lumo.ClanCommand.AthleticeVsView, { battle, ended }) : ended();
    const target_rid = Number(rid);
    const reads = () => this.GreqFriendRivalScan();
    return request(ConfigProto.GReqFriendRivalRob, { target_rid }, { hold: ['coins'], answered, reads });
  }

  // ── Blacklist ──────────────────────────────────────────────────────────────────────────────────────────────────

  static GResSimpleBlackList({ list }: { list?: readonly Rid[] | null }): void {
    // A missing or null list empties the blacklist. Ids become numbers, ['7', 8] giving [7, 8],
    // because removeBlackRole compares strictly with a number.
    SocialData.BlackList = (list ?? []).map(Number);
  }

  static GReqBlackFriendList() {
    return query(ConfigProto.GReqBlackFriendList, {}, (answer) => this.GResBlackFriendList(answer));
  }

  static GResBlackFriendList({ list }: Wire.GResBlackFriendList): void {
    // Keeps the ids that isBlack consults in step with the rows being announced.
    this.GResSimpleBlackList({ list: list.map(({ rid }) => rid) });
    notify(lumo.SocialFriendsCommand.SHILDLIST_REFRESH, list);
  }

  static GReqAddBlackFriend(rid: Rid): void {
    // At a limit of 50, the 50th role can still be added and the 51st is turned away with a
    // message.
    if (SocialData.BlackList.length >= SocialData.setting('Friend_BlackList_Num')) return info(SAID.blacklistFull);
    const answered = () => this.GResAddBlackFriend(rid);
    request(
      ConfigProto.GReqAddBlackFriend,
      { rid: Number(rid) },
      { answered, reads: () => this.GReqBlackFriendList() },
    );
  }

  static GResAddBlackFriend(rid: Rid): void {
    // Stored before the notification so that listeners asking isBlack get the new state;
    // addBlackRole ignores an id already present.
    SocialData.addBlackRole(rid);
    notify(lumo.SocialFriendsCommand.SHILDDATA_REFRESH);
    info(SAID.blocked);
  }

  static GReqRemoveBlackFriend(rid: Rid) {
    // The id is dropped from SocialData upon consent; without an answer the whole list is fetched
    // instead.
    const answered = () => this.GResRemoveBlackFriend(rid);
    const reads = () => this.GReqBlackFriendList();
    return request(ConfigProto.GReqRemoveBlackFriend, { rid: Number(rid) }, { answered, reads });
  }

  static GResRemoveBlackFriend(rid: Rid): void {
    SocialData.removeBlackRole(rid);
    info(SAID.unblocked);
    notify(lumo.SocialFriendsCommand.SHILDDATA_REFRESH);
  }
}
