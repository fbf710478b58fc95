/*
 * Holds the client's copy of holders, elections, candidates and seals in static lists, and answers
 * questions about them and the player's own standing. The lookups scan these lists at each call,
 * so a replaced list or record takes effect at once. Several people can hold the same post:
 * `official_id` names the post, while `unique_id` picks out one holder's record. Ids that may
 * arrive as text are turned into numbers before they are compared.
 */
import { freshAtLogout } from '../../core/atLogout.ts';
import { Config } from '../../core/tables/Config.ts';
import { clock } from '../../core/utils/clock.ts';
import { lumo } from '../../lumo.ts';
import type { Election, Official, OfficialTip, OfficialVote, SealedRole, SealUp } from '../../net/messages.ts';
import { ConfigOfficial } from './ConfigOfficial.ts';
import { OfficialDelateType, OfficialElectionState, OfficialSettlementState } from './enums.ts';
import { listsPost, needsNoPost, presidentOf, rankOfPost, type Requirement, TOP_LEVEL, treeOf } from './posts.ts';
import type { RankRecord } from './records.ts';

/**
 * Undefined becomes NaN and matches nobody, while null becomes 0.
 */
export const isMe = (rid: number | string | null | undefined): boolean => Number(rid) === lumo.RoleData.RoleID;

/** No state is stored: it follows from the record's times. */
export function stateOfElection(election: Partial<Election> | undefined): OfficialElectionState {
  // No candidates means waiting, whatever the times say.
  if (!election?.people) return OfficialElectionState.Waiting;
  if (election.state === Number(OfficialSettlementState.Settled)) return OfficialElectionState.Ready;
  const [now, votingEnds] = [clock.getServerTime(), Number(election.elect_end_time)];
  if (votingEnds > now) return OfficialElectionState.Electing;
  // Both bounds are strict. If voting ends at 100 and counting at 160, then 99 is Electing, 130 is
  // Counting, and both 100 and 160 are Waiting.
  const isCounting = votingEnds < now && Number(election.count_end_time) > now;
  return isCounting ? OfficialElectionState.Counting : OfficialElectionState.Waiting;
}

/** Who holds which post and which elections run, as the server last told it. */
export class DataUserOfficialInfo {
  static OfficialList: Official[] = [];
  static ElectionList: Election[] = [];
  static OfficialRankList: RankRecord[] = [];
  /** The post whose whole field of candidates `OfficialRankList` holds; 0 while it holds anything less. */
  static rankedPost = 0;
  /**
   * Keyed by post. An entry may be null, so a key alone does not mean that the player is standing
   * there.
   */
  static MyRankInfo: Record<number, RankRecord | null> = {};
  static OfficialSealUpList: SealUp[] = [];
  static TipRecord: OfficialTip[] = [];
  static RaiseRecord: OfficialVote[] = [];
  static VoteRecord: OfficialVote[] = [];

  static {
    // Static members are set up in the order they are written, so this has to stay below the lists
    // for them to exist when the class is handed over.
    freshAtLogout(this);
  }

  // ── Holders ────────────────────────────────────────────────────────────────────────────────────────────────────

  static GetOfficial(uniqueId: number | string): Official | undefined {
    return this.OfficialList.find(({ unique_id }) => unique_id === Number(uniqueId));
  }

  static GetOfficialData(post: number): Official | undefined {
    // The first in list order where a post has several holders; undefined where it is vacant.
    return this.GetOfficialsData(post).at(0);
  }

  static GetOfficialInfo(post: number): Official | undefined {
    return this.GetOfficialData(post);
  }

  static GetOfficialsData(post: number): Official[] {
    return this.OfficialList.filter(({ official_id }) => official_id === Number(post));
  }

  static GetOfficialDataByRid(post: number, roleId: number | string): Official | undefined {
    return this.GetOfficialsData(post).find(({ rid }) => rid === Number(roleId));
  }

  static GetOfficerList(group: number | string, subType: number | string): Official[] {
    return this.OfficialList.filter(({ official_id }) => ConfigOfficial.isOfType(official_id, group, subType));
  }

  static GetPresidentOfficerInfo(tree: number): Official | undefined {
    return this.GetOfficialData(presidentOf(tree));
  }

  static IsWork(uniqueId: number): boolean {
    // `end_time` is in seconds and the clock in milliseconds, hence the division. An unknown
    // holder counts as ending at 0 and so as out of office.
    return (this.GetOfficial(uniqueId)?.end_time ?? 0) > clock.getServerTimeMill() / 1000;
  }

  /** How many referendums the player has started. */
  static GetPublicNum(): number {
    return this.OfficialList.filter(
      ({ against_type, impeacher_rid }) => against_type === Number(OfficialDelateType.Public) && isMe(impeacher_rid),
    ).length;
  }

  static GetOfficialPublicVoteInfo(roleId: number | string): Official | undefined {
    // Unlike `GetPublicNum`, this does not look at `against_type`, so any move that the role
    // started is found.
    return this.OfficialList.find(({ impeacher_rid }) => impeacher_rid === Number(roleId));
  }

  static UpdateOfficial(official: Official): void {
    const at = this.OfficialList.findIndex(({ unique_id }) => unique_id === official.unique_id);
    // A known holder is replaced in his place, which keeps the list's order and with it the answer
    // to who comes first. An unknown one gives -1 and is appended at the index equal to the
    // length.
    this.OfficialList[at < 0 ? this.OfficialList.length : at] = official;
  }

  // ── Elections ──────────────────────────────────────────────────────────────────────────────────────────────────

  static GetElectionInfo(post: number): Election | undefined {
    return this.ElectionList.find(({ official_id }) => official_id === Number(post));
  }

  static GetPresidentElectionInfo(tree: number): Election | undefined {
    return this.GetElectionInfo(presidentOf(tree));
  }

  static GetElectionState(post: number): OfficialElectionState {
    // Records without candidates are skipped, so an empty one cannot hide another for the same
    // post. If none is left, `stateOfElection` gets undefined and answers Waiting.
    return stateOfElection(this.ElectionList.find(({ official_id, people }) => official_id === post && people > 0));
  }

  static GetMyRank(post: number): number {
    // Depends on what `OfficialRankList` holds at the moment: -1 can also mean that another post's
    // candidates are loaded.
    return this.OfficialRankList.find(({ official_id, rid }) => official_id === post && isMe(rid))?.rank ?? -1;
  }

  static GetRankRoleData(roleId: number | string): RankRecord | undefined {
    return this.OfficialRankList.find(({ rid }) => rid === Number(roleId));
  }

  // ── The player ─────────────────────────────────────────────────────────────────────────────────────────────────

  static get myOfficials(): Official[] {
    return this.OfficialList.filter(({ rid }) => isMe(rid));
  }

  /** Without a tree, the first of either. */
  static GetMyOfficial(tree = 0): Official | undefined {
    // Tree 0 is falsy and switches the filter off.
    return this.myOfficials.find(({ official_id }) => !tree || treeOf(official_id) === tree);
  }

  static GetMyPosition(tree = 0): number {
    return this.GetMyOfficial(tree)?.official_id ?? 0;
  }

  /** One stands for one post at a time, whatever its tree. */
  static GetMyElectingPosition(): number {
    const posts = Object.keys(this.MyRankInfo).map(Number);
    // Null entries and posts missing from the table are passed over. Numeric keys come in
    // ascending order, so the lowest post would win; 0 means that he stands nowhere.
    return posts.find((post) => this.MyRankInfo[post] && Config.Official[post]) ?? 0;
  }

  static IsOfficialReached(requirement: Requirement): boolean {
    const held = this.myOfficials;
    // Holding a post does not fail this by itself: the requirement may still list one of the posts
    // held.
    if (needsNoPost(requirement) && !held.length) return true;
    return held.some(({ official_id }) => listsPost(requirement, official_id));
  }

  static IsPresidentReached(clanPosition: number): boolean {
    const { ClanId, Position } = lumo.ClanInfo;
    // A lower position is the higher rank. If 2 is required, positions 1 and 2 pass and 3 does
    // not; 0 asks for nothing and lets even the clanless through.
    return clanPosition === 0 || (ClanId !== 0 && Position <= clanPosition);
  }

  /** The post that entitles him to a mansion. */
  static CheckCanBuildMansion(): number | undefined {
    const entitled = Object.values(Config.OfficialPrivilegeBuilding).map(({ NeedOfficial }) => Number(NeedOfficial));
    // Gives the id of the post rather than a boolean, and undefined when none of his posts
    // entitles him.
    return this.myOfficials.find(({ official_id }) => entitled.includes(official_id))?.official_id;
  }

  /** Of his two posts the higher one counts, as it does for whom he would mute. */
  private static get banRank(): number {
    // The leading 0 is the rank of someone without a post; without it `Math.max` of an empty list
    // would be -Infinity.
    return Math.max(0, ...this.myOfficials.map(({ official_id }) => rankOfPost(official_id)));
  }

  static checkCanForbid(): boolean {
    return this.banRank >= TOP_LEVEL;
  }

  static isCanForbidOther(officialIds?: readonly number[] | null): boolean {
    // The rank must be strictly higher, so equals cannot mute each other. A missing list counts as
    // rank 0, and a player without a post, at 0 himself, can mute nobody.
    return this.banRank > Math.max(0, ...(officialIds ?? []).map(rankOfPost));
  }

  // ── Seals ──────────────────────────────────────────────────────────────────────────────────────────────────────

  static GetOfficialSealUpData(post: number): SealUp | undefined {
    return this.OfficialSealUpList.find(({ official_id }) => official_id === post);
  }

  private static sealsOn(roleId: number | string): SealUp[] {
    // Only the first role of each seal is looked at; those behind it do not count as sealed here,
    // and an empty list matches no one.
    return this.OfficialSealUpList.filter(({ close_role_info }) => close_role_info.at(0)?.rid === Number(roleId));
  }

  static GetOfficialCloseData(roleId: number | string): SealedRole | undefined {
    // The index needs no check of its own, because `sealsOn` returns only seals whose first role
    // is this one.
    return this.sealsOn(roleId).at(0)?.close_role_info[0];
  }

  /** The posts that seal this company. */
  static GetOfficialCloseOper(roleId: number | string): number[] {
    return this.sealsOn(roleId).map(({ official_id }) => official_id);
  }

  static removeOfficialCloseData(roleId: number | string): void {
    // `sealsOn` has built its own array before the loop, so shortening the records does not
    // disturb it. The shift changes the stored seals themselves: the next role in each, if there
    // is one, moves to the front, and an emptied seal stays in the list.
    for (const { close_role_info } of this.sealsOn(roleId)) close_role_info.shift();
  }
}
