/*
 * Handles the seals that close shops, the referendums and recalls against a holder, and the
 * mansions that go with posts. Answers about holders go into the shared store, and the windows are
 * then told by notices that carry little more than an id. Mansion records live in
 * `OfficialModule.buildings`: the building list creates them, and `refreshMansionData` later
 * writes the current holders into them. The last challenge to a referendum is kept in static
 * fields here, since its outcome is needed after the replay has been announced.
 */
import { freshAtLogout } from '../../core/atLogout.ts';
import { Config } from '../../core/tables/Config.ts';
import { clock } from '../../core/utils/clock.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResImpeach, GResBattle, Mansion, Official, OfficialSearchRole, SealedRole } from '../../net/messages.ts';
import { query, request } from '../../net/request.ts';
import { DataUserOfficialInfo as Store, isMe } from './DataUserOfficialInfo.ts';
import { OfficialDelateType as Kind } from './enums.ts';
import { leaveHoldingWindow, openHolding, showRecord, VOTE_TAB } from './holdingWindow.ts';
import { OfficialModule } from './OfficialModule.ts';
import type { MansionTarget } from './records.ts';

const TEXT = { sealed: 741583, recalled: 741324, referendum: 741297, voted: 741140, saved: 741632, notBuilt: 741645 };
/**
 * The kind of closure is added to it, so seals of different kinds run under different names: kind
 * 2 gives OfficialCloseTime2.
 */
const CLOSE_TIMER = 'OfficialCloseTime';
/** Seconds that the server is given to lift a seal. */
const GRACE = 5;

const inform = (key: number): void => lumo.MessageTip.AddMessageInfo(text(key));

/** Asks about seals, referendums, recalls and mansions. */
export class OfficialModule2 {
  /**
   * Result of the last search, in ascending order of position; replaced as a whole by the next.
   */
  static search_list: OfficialSearchRole[] = [];
  /** The next page of a mansion's past holders. */
  static history_page = 0;
  /** The last challenge to a referendum, and the holding that it was fought against. */
  static battle: GResBattle | null = null;
  static unique_id = 0;
  static atk_point = 0;
  static def_point = 0;
  /**
   * Says something only about the holding in `unique_id`; compare that id before relying on it.
   */
  static pkIsWin = false;
  /** How many officials the player's clan has. */
  static menberNum = 0;

  /**
   * Stands after the fields because static initialisers run from top to bottom, so their first
   * values are set when the class is passed on.
   */
  static readonly clear = freshAtLogout(this);

  // ── Seals ──────────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqIndustryDepartment() {
    return request(
      ConfigProto.GReqIndustryDepartment,
      {},
      {
        // Stores the departments for the views; setting timers is left to the handler below.
        shows: ({ department_info }) => {
          Store.OfficialSealUpList = department_info;
          notify(lumo.OfficialCommand.OFFICIAL_UNION_REFRESH);
        },
        answered: ({ department_info }) => {
          // Each department has its own list of closed companies, so they are joined first. Only
          // seals on the player himself that still run get a timer; one whose time has passed
          // would have nothing left to wait for.
          for (const seal of department_info.flatMap(({ close_role_info }) => close_role_info)) {
            if (isMe(seal.rid) && seal.expire_time > clock.getServerTime()) this.pushCloseTime(seal);
          }
        },
      },
    );
  }

  static GReqOfficialSearch(search_type: number, name: string) {
    return query(ConfigProto.GReqOfficialSearch, { name, search_type }, ({ role_info }) => {
      // Sorts into a new array and leaves the answer as it came. Roles with equal positions keep
      // their order.
      this.search_list = role_info.toSorted((a, b) => a.position - b.position);
      notify(lumo.OfficialCommand.OFFICIAL_SEARCH_REFRESH);
    });
  }

  static GReqOfficialClose(rid: number, unique_id: number) {
    // Shared by both outcomes, so the list of departments is read again after a successful seal as
    // well.
    const reads = () => this.GReqIndustryDepartment();
    const answered = (): void => {
      inform(TEXT.sealed);
      reads();
    };
    return request(ConfigProto.GReqOfficialClose, { rid, unique_id }, { answered, reads });
  }

  /** A seal closes some of the player's shops, or all. When it ends, his income is asked for again. */
  static pushCloseTime({ close_type, expire_time }: Pick<SealedRole, 'close_type' | 'expire_time'>): void {
    // The shops are read at once, to take in the closure. The timer then waits for the end plus
    // the grace: an `expire_time` of 1000 sends the income request at 1005. Asked on the very
    // second, the server might still count the shops as closed.
    lumo.ShopData.readAll();
    lumo.TimerQueue.callAt(CLOSE_TIMER + close_type, expire_time + GRACE, () => {
      request(ConfigProto.GReqExpectedIncome);
    });
  }

  // ── Against a holder ───────────────────────────────────────────────────────────────────────────────────────────

  /** Fetches his record, and opens the tabs that suit it. */
  static openDelatePanel(unique_id: number) {
    return request(ConfigProto.GReqOfficialInformation, { unique_id }, ({ official }) => {
      if (!official) return;
      // Before the window opens, because the notice from `openHolding` carries the holder's id and
      // not his record.
      Store.UpdateOfficial(official);
      openHolding(official);
    });
  }

  static ReqOfficialInformation(unique_id: number) {
    // Opens the window, unlike its namesake in OfficialModule. To refresh a window that is already
    // open, call that one.
    return this.openDelatePanel(unique_id);
  }

  static GReqOfficialDepose(unique_id: number) {
    const reads = (): void => OfficialModule.ReqOfficialInfo();
    const answered = (): void => {
      inform(TEXT.recalled);
      reads();
    };
    return request(ConfigProto.GReqOfficialDepose, { unique_id }, { answered, reads });
  }

  static GReqReferendum(unique_id: number) {
    // The last challenge is forgotten as soon as the request goes out, whatever the answer will
    // be.
    this.battle = null;
    const answered = ({ official }: GResImpeach): void => {
      // Without a record the window stays as it is and no message appears.
      if (!official) return;
      Store.UpdateOfficial(official);
      leaveHoldingWindow();
      const window = { type: Kind.DelateVote2, id: official.unique_id, tabs: VOTE_TAB };
      notify(lumo.OfficialCommand.OFFICIAL_DELATE_AND_VOTE, window);
      inform(TEXT.referendum);
    };
    return request(
      ConfigProto.GReqReferendum,
      { unique_id },
      { answered, reads: () => OfficialModule.ReqOfficialInfo() },
    );
  }

  static GReqReferendumVote(unique_id: number, vote_type: number, vote_count: number) {
    const answered = ({ official }: GResImpeach): void => {
      inform(TEXT.voted);
      showRecord(official);
    };
    // Goes to OfficialModule's version on purpose: it refreshes the open vote, where the one in
    // this class would open a window anew.
    const reads = () => OfficialModule.ReqOfficialInformation(unique_id);
    return request(ConfigProto.GReqReferendumVote, { unique_id, vote_type, vote_count }, { answered, reads });
  }

  /**
   * Sends no notice. A caller who needs `menberNum` has to wait for what this returns.
   */
  static GReqOfficialReferendumPunishment() {
    return query(ConfigProto.GReqOfficialReferendumPunishment, {}, ({ clanOfficerNumber }) => {
      this.menberNum = clanOfficerNumber;
    });
  }

  static GReqOfficialReferendumBattle(unique_id: number) {
    return request(
      ConfigProto.GReqOfficialReferendumBattle,
      { unique_id },
      (answer) => answer.battle && this.showChallenge(answer.battle, answer.unique_id),
    );
  }

  /**
   * Keeps the result before the replay is announced, so that it is there whenever the replay runs
   * its callback and the vote is to follow.
   */
  private static showChallenge(battle: GResBattle, unique_id: number): void {
    this.battle = battle;
    this.unique_id = unique_id;
    this.atk_point = battle.atk_point;
    this.def_point = battle.def_point;
    // A draw is a loss: 12 against 12 gives false, 13 against 12 gives true.
    this.pkIsWin = this.atk_point > this.def_point;
    notify(lumo.ClanCommand.AthleticeVsView, {
      battle,
      isOfficial: true,
      callback: () => notify(lumo.OfficialCommand.OFFICIAL_OFFICIALVOTE),
    });
  }

  // ── Mansions ───────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqOfficialBuildingList(opens = false, target?: MansionTarget) {
    return request(
      ConfigProto.GReqOfficialBuildingList,
      {},
      {
        again: true,
        shows: (answer) => {
          this.GResOfficialBuildingList(answer);
          notify(lumo.OfficialCommand.COURT_BUILDINGS);
        },
        // Both are needed to enter a mansion. `enterMansion` looks the target up in the table that
        // the handler above fills, so a mansion built meanwhile is found.
        answered: () => opens && target && enterMansion(target),
      },
    );
  }

  static openMansionPanel(opens = false, target?: MansionTarget) {
    return this.GReqOfficialBuildingList(opens, target);
  }

  /** A mansion that our table does not know belongs to no post, and is passed over. */
  static GResOfficialBuildingList({ buildings }: { buildings?: Mansion[] | null }): void {
    // A missing list counts as an empty one, which suits updates that bring no mansions. Mansions
    // that are not mentioned keep their records.
    for (const mansion of buildings ?? []) {
      const row = Config.OfficialPrivilegeBuilding[mansion.type];
      // Keyed by building type, so there is one record a type and a later one takes its place. The
      // post comes from the table, as a number, since `refreshMansionData` compares it strictly
      // with the officials' ids.
      if (row) OfficialModule.buildings[mansion.type] = { ...mansion, official_id: Number(row.NeedOfficial) };
    }
  }

  static refreshMansionData(officials: readonly Official[]): void {
    for (const mansion of Object.values(OfficialModule.buildings)) {
      // If the list has two holders for one post, the later one counts.
      const holder = officials.findLast(({ official_id }) => official_id === mansion?.official_id);
      // A mansion whose post has no holder in the list is skipped and keeps the details it had.
      if (!mansion || !holder) continue;
      const { nick, rid, head, head_url, company_level } = holder;
      // Changes the record in place, so whoever already has it sees the new holder. Only these
      // five fields are copied; the mansion's own id, type and place stay.
      Object.assign(mansion, { nick, rid, head, head_url, company_level });
    }
  }

  static GReqOfficialVisit({ id, type }: Pick<Mansion, 'id' | 'type'>) {
    const answered = (): void => {
      // Two different numbers: the request names the mansion by its `id`, the list of visits by
      // its `type`. The list is created at the first visit if the role has none.
      (lumo.RoleData.visited_official ??= []).push(type);
      notify(lumo.OfficialCommand.MANSION_REFRESH);
    };
    return request(
      ConfigProto.GReqOfficialVisit,
      { building_official_id: id },
      { answered, reads: () => lumo.RoleData.reload() },
    );
  }

  static GReqOfficialDutyHistory(building_official_id: number, page = 0) {
    return request(
      ConfigProto.GReqOfficialDutyHistory,
      { building_official_id, page },
      {
        answered: ({ duty_records }) => {
          // An empty page means there are no more holders: `history_page` stays, and the view
          // hears nothing. After page 0 with entries, it is 1.
          if (!duty_records.length) return;
          this.history_page = page + 1;
          notify(lumo.OfficialCommand.MANSION_HISTORY, duty_records);
        },
      },
    );
  }

  static GReqOfficialUpdateEnounce(official_id: number, enounce: string) {
    // Only reports success. The new words are not written into the store here.
    return request(ConfigProto.GReqOfficialUpdateEnounce, { official_id, enounce }, () => inform(TEXT.saved));
  }
}

function enterMansion(target: MansionTarget): void {
  const { type, row, col, x, y, map_type, server_id } = target;
  // A `map_type` of 0 counts as not built, just like a type that has no record.
  if (!OfficialModule.buildings[type]?.map_type) return lumo.MessageTip.AddMessageError2Tag(TEXT.notBuilt);
  // A tapped tile has `row` and `col`, a stored mansion `x` and `y`. Row matches y and column
  // matches x, so a mansion at x 20, y 21 becomes row 21, column 20. Row 0 is a real row, hence
  // `??` and not `||`. The tile is set before the notice, whose listeners may read it.
  lumo.SceneOperModel.tileGid = lumo.TileGID.create(row ?? y, col ?? x, map_type, server_id);
  notify(lumo.OfficialCommand.OFFICIAL_MANSION, target);
}
