/*
 * Sends the player's requests about posts, elections and impeachments, writes the answers into the
 * shared store and then announces the change with OfficialCommand notices. Views get little with a
 * notice, so the store has to be written before it goes out. Two answers fill the list of
 * candidates: the general info brings the player's own candidacies, the ranking brings the
 * candidates of one post. Either replaces the other's list, and `rankedPost` tells which is there.
 * Mansions and the player's seals are left to OfficialModule2, which is reached through `lumo`, so
 * that these two modules do not import each other directly.
 */
import { freshAtLogout } from '../../core/atLogout.ts';
import { ItemId } from '../../core/shared/itemTypes.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type {
  GResImpeach,
  GResImpeachRecord,
  GResOfficialInfo,
  GResOfficialRankInfo,
  GResOfficialUpdate,
  GResRaiseRecord,
} from '../../net/messages.ts';
import { type Failure, query, request } from '../../net/request.ts';
import { DataUserOfficialInfo as Store, isMe } from './DataUserOfficialInfo.ts';
import { OfficialDelateType } from './enums.ts';
import { leaveHoldingWindow, presidesOver, showRecord, VOTE_TAB } from './holdingWindow.ts';
import { OfficialRules } from './OfficialRules.ts';
import type { MansionRecord } from './records.ts';

const TEXT = {
  joined: 741058,
  raised: 741062,
  voted: 741063,
  votedOnHolder: 741140,
  impeached: 741151,
  noCash: 11005,
  noBallots: 20026,
};
/**
 * Sent with OFFICIAL_VOTE_INFO to tell the listener which list was just stored: 1 for
 * `VoteRecord`, 2 for `RaiseRecord`.
 */
const [VOTE_RECORDS, RAISE_RECORDS] = [1, 2] as const;

const inform = (key: number): void => lumo.MessageTip.AddMessageInfo(text(key));

/** The page from which a list of records is opened lacks nothing without it. */
const sayUnanswered = (why: Failure): unknown =>
  why === 'silence' && lumo.MessageTip.AddMessageInfo2Tag('request.unanswered');

/** Asks about posts, elections and impeachments, and keeps the store up to date. */
export class OfficialModule extends OfficialRules {
  /** An info request is on its way. */
  static requseting = false;
  /**
   * The post last asked about. It stands in when `OfficialRankInfoRes` is called without a post.
   */
  static cacheReqOfficialId = 0;
  /**
   * This and the three ids below are read when an answer arrives, not when the request is sent.
   * After two quick calls for different posts, both answers therefore refresh the later one.
   */
  static cache_join_election_official_id = 0;
  static cache_raise_captical_official_id = 0;
  static cache_raise_vote_official_id = 0;
  static cache_research_official_id = 0;
  /** The mansions by their building types. */
  static buildings: Record<number, MansionRecord | undefined> = {};

  static {
    // Must stay below the fields: static initialisers run in the order of the text, so each field
    // above has its first value by the time the class is handed over.
    freshAtLogout(this);
  }

  // ── Posts ──────────────────────────────────────────────────────────────────────────────────────────────────────

  static ReqOfficialInfo(): void {
    // A second call while one is on its way is dropped, not queued; the answer to the first serves
    // both callers.
    if (this.requseting) return;
    this.requseting = true;
    request(
      ConfigProto.PRO_REQ_OFFICAILINFO,
      {},
      { shows: (answer) => this.OfficialInfoRes(answer), free: () => (this.requseting = false) },
    );
  }

  static OfficialInfoRes({ official_systems, officials, role_rank }: GResOfficialInfo): void {
    const says = lumo.OfficialCommand;
    // Cleared before the notices below, so that a listener who asks for the info again is not
    // turned away by the guard in `ReqOfficialInfo`.
    this.requseting = false;
    Store.ElectionList = official_systems;
    Store.OfficialList = officials;
    // Only the player's own candidacies, and without their places.
    Store.OfficialRankList = role_rank.map((record) => ({ ...record, rank: -1 }));
    // 0 says that the list is not the ranking of a single post.
    Store.rankedPost = 0;
    // Emptied before `noteOwnCandidacies` fills it from the new list; otherwise a candidacy that
    // has ended would stay.
    Store.MyRankInfo = {};
    lumo.OfficialModule2.refreshMansionData(officials);
    noteOwnCandidacies();
    notify(says.HALL_REFRESH);
    notify(says.ELECTION_MAIN_REFRESH);
    notify(says.ELECTION_DETAIL);
    notify(says.ELECTION_RANK_LIST);
    notify(says.DELATE_REFRESH);
  }

  static GReqOfficialUpdate() {
    return query(ConfigProto.GReqOfficialUpdate, {}, (answer) => this.GResOfficialUpdate(answer));
  }

  /**
   * Takes over a change of posts or elections. It brings no candidates, so the list is emptied,
   * while `MyRankInfo` stays as it was until a fuller answer comes.
   */
  static GResOfficialUpdate(update: GResOfficialUpdate): void {
    const { OfficialCommand: says, OfficialModule2, ClanInfo } = lumo;
    Store.ElectionList = update.official_systems;
    Store.OfficialList = update.officials;
    Store.OfficialRankList = [];
    Store.rankedPost = 0;
    // Before the next call: this one puts new mansion records in place, and `refreshMansionData`
    // then writes the present holders into them. The other way round, the holders' details would
    // be replaced again.
    OfficialModule2.GResOfficialBuildingList(update);
    OfficialModule2.refreshMansionData(update.officials);
    // An update does not say whether the player's election is over.
    if (Store.GetMyElectingPosition()) this.ReqOfficialInfo();
    // The clan's own list is fetched only if one of these officials belongs to it. The id is
    // tested first, as a player with id 0 would otherwise match officials whose `clan_id` is 0.
    const clan = ClanInfo.ClanId;
    if (clan && update.officials.some(({ clan_id }) => clan_id === clan)) lumo.ClanOfficialData.getClanOfficialList();
    notify(says.HALL_REFRESH);
    notify(says.OFFICIAL_UNION_REFRESH);
    notify(says.ELECTION_MAIN_REFRESH);
    notify(says.ELECTION_RANK);
    notify(says.OPEN_RANK);
    notify(says.DELATE_REFRESH);
    notify(says.DELATE_VOTE_REFRESH);
    notify(says.ELECTION_RANK_LIST);
  }

  static ReqOfficialMainUI() {
    return query(ConfigProto.GReqOfficialMainUI, {}, ({ list }) => {
      Store.TipRecord = list;
      notify(lumo.OfficialCommand.HALL_REFRESH);
    });
  }

  /**
   * The answer travels with the notice and is not stored, so a view that opens later has to ask
   * again.
   */
  static GReqOfficialScrollBarUI() {
    return query(ConfigProto.GReqOfficialScrollBarUI, {}, ({ scroll_bar }) =>
      notify(lumo.OfficialCommand.HALL_SCROLL, scroll_bar),
    );
  }

  // ── Elections ──────────────────────────────────────────────────────────────────────────────────────────────────

  /** One at a time: an answer without candidates does not say which post it is about. */
  static ReqOfficialRankInfo(official_id: number) {
    // Kept for `OfficialRankInfoRes`, though the answer below hands over its own post and does not
    // depend on it.
    this.cacheReqOfficialId = official_id;
    return query(ConfigProto.GReqOfficialRankInfo, { official_id }, (answer) =>
      this.OfficialRankInfoRes(answer, official_id),
    );
  }

  /**
   * The order of the answer is the ranking: the first candidate gets rank 0, the second rank 1.
   */
  static OfficialRankInfoRes({ official_ranks }: GResOfficialRankInfo, post = this.cacheReqOfficialId): void {
    Store.OfficialRankList = official_ranks.map((record, rank) => ({ ...record, rank }));
    Store.rankedPost = post;
    // The old entry goes first. An empty ranking then leaves no key, while one with candidates
    // leaves null, which `noteOwnCandidacies` replaces if the player is among them. If he is
    // second of three for 1101, the entry goes from null to his record with rank 1.
    delete Store.MyRankInfo[post];
    if (official_ranks.length) Store.MyRankInfo[official_ranks[0].official_id] = null;
    noteOwnCandidacies();
    notify(lumo.OfficialCommand.OPEN_RANK);
    notify(lumo.OfficialCommand.ELECTION_RANK_LIST, official_ranks);
  }

  static ReqJoinElection(official_id: number) {
    this.cache_join_election_official_id = official_id;
    const answered = (): void => {
      // The info answer gives the player's candidacies without places; the ranking asked for next
      // supplies them for the post he joined.
      this.ReqOfficialInfo();
      this.ReqOfficialRankInfo(this.cache_join_election_official_id);
      inform(TEXT.joined);
    };
    return request(ConfigProto.GReqJoinElection, { official_id }, { answered, reads: () => this.ReqOfficialInfo() });
  }

  static ReqRaiseCapital(official_id: number, capital: number): void {
    // Refused here, without a request, when the amount is zero or not a number, or exceeds the
    // cash. The whole sum may be staked: with 500 in hand, 500 passes and 501 does not.
    if (!capital || capital > lumo.RoleData.Cash) return lumo.MessageTip.AddMessageError2Tag(TEXT.noCash);
    this.cache_raise_captical_official_id = official_id;
    const answered = (): void => {
      this.ReqOfficialRankInfo(this.cache_raise_captical_official_id);
      inform(TEXT.raised);
    };
    request(
      ConfigProto.GReqRaiseCapital,
      { official_id, capital },
      { answered, reads: () => this.ReqOfficialRankInfo(official_id) },
    );
  }

  static ReqRaiseVote(official_id: number, rid: number, vote_count: number): void {
    // The same test as for capital, against the ballots in the bag: with 8 of them, 8 may be cast
    // and 9 may not.
    if (!vote_count || vote_count > lumo.BagData.GetNum(ItemId.Ballot)) {
      return lumo.MessageTip.AddMessageError2Tag(TEXT.noBallots);
    }
    this.cache_raise_vote_official_id = official_id;
    const answered = (): void => {
      this.ReqOfficialRankInfo(this.cache_raise_vote_official_id);
      inform(TEXT.voted);
      lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.voteNum);
    };
    request(
      ConfigProto.GReqRaiseVote,
      { official_id, rid, vote_count },
      { answered, reads: () => this.ReqOfficialRankInfo(official_id) },
    );
  }

  /** Buys a look at a rival's amount. */
  static ReqResearch(official_id: number, rid: number): void {
    // The answer itself is not read here. What the research has revealed shows once the post's
    // ranking is asked for again.
    this.cache_research_official_id = official_id;
    const reads = (): unknown => this.ReqOfficialRankInfo(this.cache_research_official_id);
    request(ConfigProto.GReqOfficialResearch, { official_id, rid }, { reads });
  }

  static ReqRaiseRecordInfo(official_id: number) {
    const answered = ({ list }: GResRaiseRecord): void => {
      Store.RaiseRecord = list;
      notify(lumo.OfficialCommand.OFFICIAL_VOTE_INFO, RAISE_RECORDS);
    };
    // These are the records of the player's own role, whereas `ImpeachRecordInfo` takes the role
    // from its caller.
    const rid = Number(lumo.RoleData.RoleID);
    return request(ConfigProto.GReqRaiseRecord, { rid, official_id }, { answered, failed: sayUnanswered });
  }

  // ── Impeachment ────────────────────────────────────────────────────────────────────────────────────────────────

  static ReqOfficialInformation(unique_id: number) {
    // Only refreshes windows that are already open. The method of the same name in OfficialModule2
    // opens one.
    return query(ConfigProto.GReqOfficialInformation, { unique_id }, ({ official }) => showRecord(official));
  }

  static ReqImpeach(unique_id: number) {
    const answered = (answer: GResImpeach): void => this.OfficialImpeachRes(answer);
    return request(ConfigProto.GReqImpeach, { unique_id }, { answered, reads: () => this.ReqOfficialInfo() });
  }

  /**
   * Without a record nothing happens, not even a message. With one, the order matters: the store
   * is updated first because the vote window is told only the holder's id, and the old window is
   * left before the new one is announced.
   */
  static OfficialImpeachRes({ official }: GResImpeach): void {
    if (!official) return;
    Store.UpdateOfficial(official);
    leaveHoldingWindow();
    inform(TEXT.impeached);
    // The president of the holder's tree gets the set of tabs made for him. For a holder of 1303
    // that is tree 1, so the player must be its president.
    const type = presidesOver(official) ? OfficialDelateType.DelateVote3 : OfficialDelateType.DelateVote1;
    notify(lumo.OfficialCommand.OFFICIAL_DELATE_AND_VOTE, { type, id: official.unique_id, tabs: VOTE_TAB });
  }

  /** `vote_type` is 1 to agree and 2 to oppose. */
  static ReqImpeachVote(unique_id: number, vote_type: number, vote_count: number) {
    const answered = ({ official }: GResImpeach): void => {
      inform(TEXT.votedOnHolder);
      lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.impeachNum);
      showRecord(official);
    };
    // Reads just this holder's record again; a vote changes no other post.
    const reads = () => this.ReqOfficialInformation(unique_id);
    return request(ConfigProto.GReqImpeachVote, { unique_id, vote_type, vote_count }, { answered, reads });
  }

  /**
   * Mind the order of the arguments: the post comes first here, the role second.
   */
  static ImpeachRecordInfo(official_id: number, rid: number) {
    const answered = ({ list }: GResImpeachRecord): void => {
      Store.VoteRecord = list;
      notify(lumo.OfficialCommand.OFFICIAL_VOTE_INFO, VOTE_RECORDS);
    };
    return request(ConfigProto.GReqImpeachRecord, { rid, official_id }, { answered, failed: sayUnanswered });
  }
}

/**
 * Stores the very record from the list, not a copy, under its post. Other posts' entries are left
 * alone, so the callers clear what is out of date beforehand.
 */
function noteOwnCandidacies(): void {
  for (const record of Store.OfficialRankList) if (isMe(record.rid)) Store.MyRankInfo[record.official_id] = record;
}
