/*
 * Hires, dismisses and reloads staff, and raises levels and stars for many at once. Newcomers go
 * through `welcome` into the roster; the growing methods write the answer onto the records, then
 * either start an effect in the training popup or let go of the held labels, and finally call
 * `showGrown`. `loadRoster` is the common way back to the server's state and serves as `reads` for
 * the requests that change staff. Its two static fields let overlapping readings join: a newer one
 * supersedes the older, while the callbacks of both are kept.
 */
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { freshAtLogout } from '../../core/atLogout.ts';
import { runEach } from '../../core/runEach.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { letGo } from '../../net/holds.ts';
import type { GResBatchStaffUpstar, GResStaffUpgrade, Staff } from '../../net/messages.ts';
import { query, request } from '../../net/request.ts';
import { raisedSalary, riseInPercent } from './formulas.ts';
import { StaffPost } from './posts.ts';
import { StaffModel } from './StaffModel.ts';

/** A popup of tabs is named after its pages. */
const TRAINING_POPUP = 'StaffTrainUp_StaffTrainBase_StaffTrainStudy_StaffTrainExchange_StaffTrainUpStar';
/**
 * Places of the pages in the popup's name, counted from 0: `StaffTrainUp` is at 0 and
 * `StaffTrainUpStar` at 4. They must change together with the name.
 */
const TAB = { levels: 0, stars: 4 };

/** The requests by which staff come, grow and go. Changes of post are in `StaffSeating`; courses, single stars and skills in `StaffGrowth`. */
export class StaffModule {
  /**
   * A set, so a callback that is handed in several times before the end runs once.
   */
  private static readonly waitingForRoster = new Set<() => void>();
  /**
   * A token compared by identity: each reading puts a new object here, and an older reading
   * notices that it is no longer its own.
   */
  private static rosterReading = {};

  static readonly clear = freshAtLogout(this);

  static GReqStaffCapability() {
    return query(lumo.ConfigProto.GReqStaffCapability, {}, (answer) =>
      notify(lumo.ClanCommand.refresh_EditTeamScore, answer),
    );
  }

  static GReqDubaiStaffCapability() {
    return query(lumo.ConfigProto.GReqDubaiStaffCapability, {}, (answer) =>
      notify(lumo.IslandsCommand.DubaiHotelTeam_Refresh, answer),
    );
  }

  // ── Coming and going ───────────────────────────────────────────────────────────────────────────────────────────

  static ReqStaffHires(hireType: number, callback?: (newcomers: StaffModel[]) => void) {
    return request(
      lumo.ConfigProto.GReqStaffHires,
      { hire_type: hireType },
      {
        pays: true,
        answered: ({ staffs }) => {
          // The newcomers are in the roster before the callback runs, so it can already look them
          // up there.
          const newcomers = welcome(staffs);
          callback?.(newcomers);
        },
        reads: () => this.loadRoster(),
      },
    );
  }

  static GResStaffByUserItem({ staffs }: { staffs: readonly Staff[] }): void {
    lumo.EffectManager.startupEffect(IEffectType.StaffHire, { staff_list: welcome(staffs) });
  }

  static fire(staffIds: readonly number[]) {
    return request(
      lumo.ConfigProto.PRO_REQ_STAFF_FIRE,
      { staff_ids: staffIds },
      {
        // They are removed when the answer comes, not when the request is sent, so there is
        // nothing to put back if it fails.
        answered: () => staffIds.forEach((id) => lumo.StaffData.removeFromStaffList(id)),
        reads: () => this.loadRoster(),
      },
    );
  }

  /**
   * Reads the whole roster again. Whoever is not on it has left. Unless told otherwise, what is open shows it.
   * Of several readings only the last goes on, and whoever asked for any of them hears of its end.
   */
  static loadRoster(done = showRoster): void {
    this.waitingForRoster.add(done);
    // The ids are noted before the first page comes, since pages add members as they arrive.
    // Whoever joins later is not among them and so cannot be taken for missing.
    this.readRoster(lumo.StaffData.everybody.map(({ staff_id }) => staff_id));
  }

  /** Whoever leaves meanwhile moves another up to a page that is read already: only who is missed twice is gone. */
  private static readRoster(known: readonly number[], isSecond = false): void {
    // Say 4 leaves after page 0 is read: 9, first on page 1, moves up to page 0, and the pages
    // still to come show neither. Both are missed, so all pages are read again with these two as
    // `known`. Then 9 is found, and 4 is removed.
    const reading = (this.rosterReading = {});
    const missed = new Set(known);
    const readPage = (page: number): void =>
      request(lumo.ConfigProto.PRO_REQ_STAFF_LIST, { page }).for({}, ({ staff_list, is_end }) => {
        // A later reading has begun, so this one stops without asking for more pages. Its
        // callbacks stay in `waitingForRoster` for the later one to call.
        if (this.rosterReading !== reading) return;
        for (const entry of staff_list) {
          lumo.StaffData.addStaffToList(StaffModel.loadData(entry));
          missed.delete(entry.staff_id);
        }
        if (!is_end) return readPage(page + 1);
        // Returns before the callbacks are run, so they hear of the end after the second pass and
        // not between the two.
        if (missed.size && !isSecond) return this.readRoster([...missed], true);
        for (const id of missed) lumo.StaffData.removeFromStaffList(id);
        // Copied and cleared first, so that a callback which calls `loadRoster` again is
        // registered for the new reading and not wiped out.
        const waiting = [...this.waitingForRoster];
        this.waitingForRoster.clear();
        runEach('the roster is read', waiting);
      });
    readPage(0);
  }

  static loadCollection() {
    return query(lumo.ConfigProto.GReqScanStaffCollect, {}, ({ heads }) => {
      for (const head of heads) lumo.StaffData.addCollectData(head);
    });
  }

  // ── Growing ────────────────────────────────────────────────────────────────────────────────────────────────────

  static raiseLevels(moneyType: number, staffIds: readonly number[]) {
    return request(
      lumo.ConfigProto.PRO_REQ_STAFF_UPGRADE,
      { money_type: moneyType, staff_ids: staffIds },
      {
        pays: true,
        hold: ['labels'],
        answered: (answer) => this.onLevelsRaised(staffIds, answer),
        failed: () => notify(lumo.StaffCommand.ShowStaffUpBtn),
        reads: () => this.loadRoster(),
      },
    );
  }

  private static onLevelsRaised(staffIds: readonly number[], answer: GResStaffUpgrade): void {
    const roster = lumo.StaffData.m_pStaffList;
    const bill = (): number => staffIds.reduce((sum, id) => sum + (roster[id]?.salary ?? 0), 0);
    // Must be taken before anybody is promoted, as `bill` reads the live records. Salaries of 100
    // and 200 give 300; if the first rises to 110, the second call gives 310, and the effect shows
    // the rise between the two.
    const before = bill();
    const list = answer.list
      .filter(({ staff_id }) => roster[staff_id])
      .map(({ staff_id, level, skill_id }) => {
        const record = roster[staff_id];
        // Compared before `promote` overwrites the level. The outcome becomes `status`, 1 or 0,
        // which puts those who have risen at the top of the list.
        const hasRisen = level > record.level;
        if (hasRisen) promote(record, level, skill_id);
        return { ...faceOf(record), level: record.level, skill_id, status: Number(hasRisen) };
      })
      .sort((a, b) => b.status - a.status || a.staff_id - b.staff_id);
    lumo.MainTaskModule.CurrCheckKeyType('staffLevel');
    lumo.MainTaskModule.CurrCheckKeyType('shopManagerLevel');
    if (list.length && isTrainingOn(TAB.levels)) {
      lumo.EffectManager.startupEffect(IEffectType.StaffLevelUp, { list, percent: riseInPercent(before, bill()) });
    } else {
      // No effect is started here, so the labels that the request held are let go at once and the
      // button is shown again.
      letGo('labels');
      notify(lumo.StaffCommand.ShowStaffUpBtn);
    }
    showGrown();
  }

  static ReqBatchUpStar(moneyType: number, staffIds: readonly number[]) {
    return request(
      lumo.ConfigProto.GReqBatchStaffUpstar,
      { money_type: moneyType, staff_ids: staffIds },
      {
        pays: true,
        hold: ['labels'],
        answered: (answer) => this.GResBatchUpStar(answer),
        reads: () => this.loadRoster(),
      },
    );
  }

  static GResBatchUpStar({ batch_staff }: GResBatchStaffUpstar): void {
    const roster = lumo.StaffData.m_pStaffList;
    // Whoever has left the roster meanwhile is skipped, so the rows can be fewer than the staff
    // asked for.
    const rows = batch_staff
      .filter(({ staff_id }) => roster[staff_id])
      .map(({ staff_id, success }) => {
        const record = roster[staff_id];
        if (success) record.stars++;
        lumo.StaffData.UpdateStaffInfo(record);
        // `stars` is read after the increase, so the row shows the new count. Rows with success
        // come first, and within each group those with more stars.
        return { ...faceOf(record), stars: record.stars, status: success };
      })
      .sort((a, b) => b.status - a.status || b.stars - a.stars);
    lumo.MainTaskModule.CurrCheckKeyType('staffStar');
    if (rows.length && isTrainingOn(TAB.stars)) lumo.EffectManager.startupEffect(IEffectType.StaffStarUpBatch, rows);
    else letGo('labels');
    showGrown();
  }
}

const showRoster = (): void => lumo.UpManager.refreshCurrentPanel();

/** The player may have gone on to a card or the roster meanwhile. */
function showGrown(): void {
  notify(lumo.StaffCommand.STAFF_TRAIN_CHOOSE_REFRESH);
  notify(lumo.StaffCommand.RefreshStaffInfo, lumo.StaffData.curStaffId);
}

/** Newcomers join the roster without a post. */
function welcome(entries: readonly Staff[]): StaffModel[] {
  // Spread after the entry, so it overrides whatever post or building the message gives.
  const idle = { position: StaffPost.IDLE, building_id: 0, building_type: 0, is_manager: false };
  const records = entries.map((entry) => StaffModel.loadData({ ...entry, ...idle }));
  for (const record of records) lumo.StaffData.addStaffToList(record);
  notify(lumo.MapCommand.MAP_Update_Board);
  return records;
}

function promote(record: StaffModel, level: number, newSkill: number | null): void {
  // The salary is raised by the rate of the level just reached; 1000 serves as the rate when that
  // level has no row.
  record.level = level;
  record.salary = raisedSalary(record.salary, Config.StaffLevel[level]?.SalaryIncreaseRate ?? 1000);
  // The answer may name a skill he already has; adding it again would list it twice.
  if (newSkill && !record.skill.some(({ skill_id }) => skill_id === newSkill)) {
    record.skill.push({ skill_id: newSkill, level: 1 });
  }
  lumo.StaffData.UpdateStaffInfo(record);
}

const faceOf = ({ staff_id, savvy, head, family_name }: StaffModel) => ({ staff_id, savvy, head, family_name });

/**
 * All three must hold: the training popup is the current one, it is not closed, and the given tab
 * is selected. Otherwise the effects for levels and stars have no page to play on.
 */
function isTrainingOn(tab: number): boolean {
  const popup = lumo.UpManager.currentTagPanal;
  return popup?.name === TRAINING_POPUP && !popup.m_bIsClose && popup.y_TabBar.selectedIndex === tab;
}
