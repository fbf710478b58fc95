/*
 * Talks to the server for the team war: it sends the requests, stores the answers in
 * `CrossWarData` and then notifies the screens, in that order, since they redraw from the stored
 * data. The timetable has to come first, because a look at the team calls back only once a start
 * time is known. Orders that change the team share one message and go through `changeTeam`. Where
 * an answer may be lost, `reads` looks at the team again, so the screens end up with what the
 * server really did.
 */
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type {
  GResApplyTeamInfo,
  GResCSWApplyInfo,
  GResCSWBuyTimes,
  GResCSWSearchPlayer,
  GResCSWStageInfo,
  GResCSWStartBattle,
  GResCSWTeamInfo,
  GResCSWTeamMemberBattleDetail,
  GResCSWUpdateTeamInfo,
  WarChartRow,
  WarTeam,
} from '../../net/messages.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { type Fields, isWaiting, query, request } from '../../net/request.ts';
import type { GPanel } from '../../ui/panel/GPanel.ts';
import { CrossWarData } from './CrossWarData.ts';
import { fromServer, GCSWTeamType, GROUP_CHART, MATCH_CHART, toServer, WarJoinAnswer } from './stages.ts';
import type { ProgressState, VerifyAutoType } from './stages.ts';

const TEXT = {
  war: 714000,
  notFull: 714105,
  noTeamName: 714310,
  invited: 714407,
  nobodyFound: 714409,
  nothingToSearch: 714415,
  lineUpSaved: 714505,
  scoreRose: 714616,
  ruleChanged: 723780,
  firstRule: 321051,
};
/**
 * As a `Record` over the enum it makes the compiler ask for a text whenever an answer is added.
 */
const JOIN_TOASTS: Record<WarJoinAnswer, number> = {
  [WarJoinAnswer.Asked]: 723790,
  [WarJoinAnswer.Joined]: 723784,
  [WarJoinAnswer.HasTeam]: 723783,
  [WarJoinAnswer.Full]: 723797,
  [WarJoinAnswer.Closed]: 723776,
};
/**
 * A window counts as the war's if one of these is among its views: the main window through its
 * first tab, the list of teams by itself.
 */
const TEAM_VIEWS = ['CrossWarTeam', 'CrossWarTeamList'];

type TeamOrder = Fields<typeof ConfigProto.GReqCSWTeamInfo>;

/** A change shares its message with every look at the team, and one may have been asked for since the first tap. */
function changeTeam(order: TeamOrder, answered: (answer: GResCSWTeamInfo) => void, reading = reads): void {
  // A second tap is dropped while the same order still waits for its answer. The default for
  // `reading` is looked up at each call, which is why `reads` may be declared further down.
  if (isWaiting(ConfigProto.GReqCSWTeamInfo, order)) return;
  request(ConfigProto.GReqCSWTeamInfo, order, { answered, reads: reading });
}

function keepTeam(team: WarTeam | null): void {
  // Sorts the answer's own array by seat, so the screens can take the members as they come. Null
  // stores that there is no team.
  team?.roles.sort((a, b) => a.pos - b.pos);
  CrossWarData.teamData = team;
}

function keepStanding({ team, rank, is_apply, is_out, typeInRank }: GResCSWTeamInfo): void {
  keepTeam(team);
  CrossWarData.rank = rank;
  CrossWarData.isAfterApply = is_apply;
  CrossWarData.beOut = is_out;
  // The server numbers the stages differently, and `getScoreStr` compares this with our own
  // numbers.
  CrossWarData.rankType = fromServer(typeInRank);
}

function keepCounts({ match_times, boughtTimes, group_id }: WarTeam): void {
  CrossWarData.scoreTime = match_times;
  CrossWarData.buyTime = boughtTimes;
  CrossWarData.groupId = group_id;
}

/** Without its first run of white space that holds a blank. */
const tidied = (typed: string): string => typed.replace(/\s* \s*/, '');
/**
 * Sorts in place and returns the same array, on which `getMatchRank` depends.
 */
const bestFirst = (rows: WarChartRow[]): WarChartRow[] => rows.sort((a, b) => b.score - a.score);
/** Who has found another team meanwhile is no longer on the list either. */
const settlesApplicant = { reads: (): void => notify(lumo.CrossWarCommand.CROSSWARVERIFY_REFRESH) };
const redrawTeam = (): void => notify(lumo.CrossWarCommand.CROSSWAR_TEAM_REFRESH);
/** What the server did although its answer was lost shows in the team's record. */
const reads = (): void => lumo.CrossWarModule.getTeamInfo(redrawTeam);

/** With all that lies below. False if the player is busy in another window on top, which stays. */
function closeWar(animate: boolean): boolean {
  const { UpManager } = lumo;
  const isOfWar = (panel: GPanel | null): boolean =>
    panel instanceof lumo.PopTabView && panel.viewStrs.some((view) => TEAM_VIEWS.includes(view));
  // Asked before anything closes, since closing changes which window is current.
  const isOnTop = isOfWar(UpManager.CurrentPanel);
  if (isOnTop) UpManager.close(animate);
  else for (const panel of UpManager.panels.filter(isOfWar)) UpManager.dismiss(panel);
  // `filter` has made a new array by now, so `dismiss` could take windows out of `panels` without
  // upsetting the loop.
  return isOnTop;
}

/** The panel's tabs depend on who leads, so it is opened afresh. */
function reopenWar(): void {
  // If the player was in another window, the war's windows below are gone but nothing is opened
  // over it. The next opening builds the right tabs.
  if (closeWar(false)) notify(lumo.CrossWarCommand.CROSSWAR_TEAM);
}

/** Who was looking for a team may be in one by now. */
const readsWhetherIn = (): void => lumo.CrossWarModule.getTeamInfo(() => CrossWarData.teamData && reopenWar());

/** The team war's requests and pushes. What it learns goes into `CrossWarData`. */
export class CrossWarModule {
  // ── The timetable ──────────────────────────────────────────────────────────────────────────────────────────────

  static GReqCSWStageInfo() {
    return query(ConfigProto.GReqCSWStageInfo, {}, (answer) => this.resUpdateInfo(answer));
  }

  static reqTimeConfig() {
    return request(ConfigProto.GReqCSWStageInfo, {}, { again: true, answered: (answer) => this.resTimeConfig(answer) });
  }

  static resUpdateInfo({ stage_times }: GResCSWStageInfo): void {
    // `Index` counts from 1, and `Type` becomes our own number of the stage.
    CrossWarData.allTimes = stage_times.map((row, place) => ({
      Index: place + 1,
      Type: fromServer(row.type),
      StartTime: row.startTime,
      EndTime: row.endTime,
      TransformTime: row.transformTime,
    }));
    const startTime = stage_times[0]?.startTime ?? 0;
    // The first row's start tells one season from another: if it differs, the stored charts belong
    // to an old season. An empty timetable gives 0, which also keeps `getTeamInfo` from calling
    // back.
    if (startTime !== CrossWarData.startTime) CrossWarData.forgetCharts();
    CrossWarData.startTime = startTime;
    if (!stage_times.length) return;
    CrossWarData.updateStage();
    const button = {
      name: 'CrossWarBtn',
      icon: 'FActivit_CrossWar_png',
      lan: TEXT.war,
      // A function, so that each redraw of the button can ask again whether the war is still on.
      visible: () => CrossWarData.isShowMenu(),
      point: () => false,
      effct: () => false,
      command(): void {
        // The stage may have moved on since the timetable arrived, and the tabs are chosen by it.
        CrossWarData.updateStage();
        notify(lumo.CrossWarCommand.CROSSWAR_TEAM);
      },
    };
    lumo.MenuBtnData.AddBtn(button, true);
    // Nobody tells of the war's end.
    const end = stage_times.at(-1)!.transformTime + 1;
    // One second past the last row's `transformTime`: 5000 there sets the timer to 5001. The
    // refresh then asks `visible` again.
    if (CrossWarData.isShowMenu())
      lumo.TimerQueue.callAt('CrossWarEnd', end, () => lumo.MenuBtnData.RefreshBtn(button.name));
  }

  /** The panel was opened ahead of the timetable, and waits to be drawn. */
  static resTimeConfig(answer: GResCSWStageInfo): void {
    this.resUpdateInfo(answer);
    // `resUpdateInfo` has just set the start time, so this has to come second. It is 0 if there
    // was no timetable.
    if (CrossWarData.startTime) this.getTeamInfo(redrawTeam);
  }

  // ── The team ───────────────────────────────────────────────────────────────────────────────────────────────────

  /** Calls back only while there is a timetable, without which the team's state cannot be told. */
  static getTeamInfo(callback?: (answer: GResCSWTeamInfo) => void): void {
    const answered = (answer: GResCSWTeamInfo): void => {
      // The standing is stored even without a timetable; the id, the counts and the score below
      // are not.
      keepStanding(answer);
      if (!CrossWarData.startTime) return;
      const { team } = answer;
      // Without a team this becomes an empty text, which `isOwnTeam` matches with no numeric id.
      CrossWarData.teamId = String(team?.tid ?? '');
      if (team) {
        keepCounts(team);
        CrossWarData.score = team.score;
      }
      // Before the match race begins the server still counts the groups' matches, so the number is
      // taken from the settings. This must follow `keepCounts`, which would overwrite it.
      if (CrossWarData.isBeforeMatchRace()) {
        CrossWarData.scoreTime = Number(lumo.Config.AllServersSystem.Second_Round_Battle_Times.Value);
      }
      // Comes last, so that whatever it redraws finds the fields above up to date.
      callback?.(answer);
    };
    request(ConfigProto.GReqCSWTeamInfo, { type: GCSWTeamType.GET_TEAM }, { asks: true, again: true, answered });
  }

  static updateTeamInfo({ team }: GResCSWUpdateTeamInfo): void {
    // The push brings neither rank nor score, so those stay as they were, and the notification is
    // the one on which the team's panel asks for the rest.
    keepTeam(team);
    if (team) keepCounts(team);
    notify(lumo.CrossWarCommand.CROSSWAR_TEAM_VIEW_REFRESH);
  }

  static createTeam(name: string): void {
    const team_name = tidied(name);
    // A name of nothing but blanks is empty once tidied, and is refused before anything is sent.
    if (!team_name) return lumo.MessageTip.AddMessageError2Tag(TEXT.noTeamName);
    const answered = ({ team }: GResCSWTeamInfo): void => {
      keepTeam(team);
      reopenWar();
    };
    // If the answer is lost, the look at the team must also reopen the window, because a founder
    // gets the leader's tabs.
    changeTeam({ type: GCSWTeamType.CREATE, team_name }, answered, readsWhetherIn);
  }

  static changeLeader(pid: number): void {
    changeTeam({ type: GCSWTeamType.CHANGE_LEADER, pid }, (answer) => this.resChangeLeader(answer));
  }

  static resChangeLeader(answer: GResCSWTeamInfo): void {
    keepStanding(answer);
    // The player no longer leads, so the mark for waiting applications has to go.
    CrossWarData.hideApplyRedPoint();
    redrawTeam();
  }

  static leaveTeam(): void {
    changeTeam({ type: GCSWTeamType.LEAVE }, () => {
      // The team is cleared first, so that whatever is drawn after the window closes shows a
      // player without one.
      keepTeam(null);
      closeWar(true);
      redrawTeam();
    });
  }

  /** `pid` is the leader who invited. */
  static joinTeam(pid: number): void {
    changeTeam({ type: GCSWTeamType.JOIN, pid }, ({ team }) => {
      keepTeam(team);
      notify(lumo.CrossWarCommand.CROSSWAR_TEAM);
    });
  }

  static kickMember(pid: number): void {
    changeTeam({ type: GCSWTeamType.KICK, pid }, ({ team }) => {
      keepTeam(team);
      redrawTeam();
    });
  }

  static invite(pid: number): void {
    // The answer is not stored: the invited player has yet to agree.
    changeTeam({ type: GCSWTeamType.INVITE, pid }, () => lumo.MessageTip.AddMessageInfo2Tag(TEXT.invited));
  }

  static editTeam(): void {
    // Remembered before sending, because the player may have moved on by the time the answer
    // comes. Going back is done only if the editor is still the current window.
    const editor = lumo.UpManager.CurrentPanel;
    changeTeam({ type: GCSWTeamType.ADJUST, rids: CrossWarData.getEidtRids() }, ({ team }) => {
      keepTeam(team);
      lumo.MessageTip.AddMessageInfo2Tag(TEXT.lineUpSaved);
      if (lumo.UpManager.CurrentPanel === editor) lumo.UpManager.history();
      redrawTeam();
    });
  }

  // ── The season ─────────────────────────────────────────────────────────────────────────────────────────────────

  static reqApply(): void {
    // With four members of five a message appears and no request is sent.
    if (CrossWarData.getTeamList().length < CrossWarData.TeamMemberLimit) {
      return lumo.MessageTip.AddMessageError2Tag(TEXT.notFull);
    }
    const answered = ({ group_id }: GResCSWApplyInfo): void => {
      // The answer carries the group but no standing, so the sign-up is noted here.
      CrossWarData.isAfterApply = true;
      CrossWarData.groupId = group_id;
      redrawTeam();
    };
    request(ConfigProto.GReqCSWApplyInfo, {}, { answered, reads });
  }

  static reqScoreBattle(): void {
    // Taken at the tap, since a look at the team may store the new score before this answer
    // arrives, and the gain would then come out as 0.
    const { score } = CrossWarData;
    request(
      ConfigProto.GReqCSWStartBattle,
      {},
      {
        addsTo: () => CrossWarData.scoreTime,
        answered: (answer, isKnown) => this.resScoreBattle(answer, isKnown, score),
        // A success closes the effect in `resScoreBattle`; without this line a failed request
        // would leave it running.
        failed: () => notify(lumo.CrossWarCommand.CLOSE_SEARCH_EFFECT),
        reads,
      },
    );
  }

  static resScoreBattle(answer: GResCSWStartBattle, isKnown = false, scoreBefore = CrossWarData.score): void {
    // From 120 to 135 the gain is 15 and is announced; a loss or a draw without points gives 0 or
    // less and no message. A score not yet known counts as 0.
    const gain = answer.teamScore - (scoreBefore ?? 0);
    // If the match is already known, the count includes it, and taking it off again would cost the
    // team a second one.
    if (!isKnown) CrossWarData.scoreTime--;
    CrossWarData.score = answer.teamScore;
    // Handed over with the result instead of being shown at once, so the result window decides
    // when the message appears.
    const callback = (): void => {
      if (gain > 0) lumo.MessageTip.AddMessageInfo(text(TEXT.scoreRose, gain));
    };
    notify(lumo.CrossWarCommand.CROSSWAR_RESULT, { ...answer, callback });
    redrawTeam();
    notify(lumo.CrossWarCommand.CLOSE_SEARCH_EFFECT);
  }

  static reqAddWarTimes(): void {
    const answered = ({ times }: GResCSWBuyTimes, isKnown: boolean): void => {
      // The server sends the matches now left, which replace the old number. The purchases are
      // counted here, and left alone if this one is already known.
      CrossWarData.scoreTime = times;
      if (!isKnown) CrossWarData.buyTime++;
      redrawTeam();
    };
    request(ConfigProto.GReqCSWBuyTimes, {}, { addsTo: () => CrossWarData.buyTime, answered, reads });
  }

  // ── Charts and records ─────────────────────────────────────────────────────────────────────────────────────────

  static getScoreRank(group = 0) {
    return query(ConfigProto.GReqCSWBattleChart, { type: GROUP_CHART, group_id: group }, ({ group_id, charts }) => {
      // Stored under the group that the answer names, not the one asked for. Scores of 30, 0 and
      // 50 are kept as 50 and 30.
      CrossWarData.allRank.set(
        group_id,
        bestFirst(charts).filter(({ score }) => score !== 0),
      );
    });
  }

  /** Whoever waits for the answer finds its rows sorted. */
  static getMatchRank() {
    // Unlike the groups' chart this one is not stored, and teams without points stay in it.
    return query(ConfigProto.GReqCSWBattleChart, { type: MATCH_CHART }, ({ charts }) => bestFirst(charts));
  }

  static reqRecord(): void {
    query(ConfigProto.GReqCSWAllBattleRecords, {}, ({ all_records }) => {
      // The stage is translated on copies, so the answer itself keeps the server's number.
      const records = all_records.map((record) => ({ ...record, type: fromServer(record.type) }));
      notify(lumo.CrossWarCommand.RECORD_REFRESH, records);
    });
  }

  /** `type` is the server's number of the stage. */
  static reqKnockOutRecord(type: number) {
    return query(ConfigProto.GReqCSWAllKnockOutRecords, { type }, ({ all_knock_out_records }) =>
      CrossWarData.weeOutInfo.set(type, [...all_knock_out_records]),
    );
  }

  static reqCSWTeamMemberBattleDetail(stage: ProgressState, recordId: number): void {
    const show = (answer: GResCSWTeamMemberBattleDetail) => notify(lumo.CrossWarCommand.CROSSWAR_RESULT, answer);
    // Here the caller gives our own number of the stage, which is turned into the server's;
    // `reqKnockOutRecord` expects the server's from the start.
    request(ConfigProto.GReqCSWTeamMemberBattleDetail, { type: toServer(stage), recordId }, show);
  }

  static reqCSWRoleSingleBattleDetail(stage: ProgressState, rid: number, recordId: number): void {
    request(
      ConfigProto.GReqCSWRoleSingleBattleDetail,
      { att_rid: rid, type: toServer(stage), recordId },
      ({ battles }) => notify(lumo.ClanCommand.AthleticeVsView, { battle: battles, isCross: true }),
    );
  }

  // ── Players and applications ───────────────────────────────────────────────────────────────────────────────────

  static searchCompany(search_type: number, typed: string): void {
    const name = tidied(typed);
    if (!name) return lumo.MessageTip.AddMessageError2Tag(TEXT.nothingToSearch);
    const shows = ({ players }: GResCSWSearchPlayer): void => {
      // An empty result is stored and drawn too, which clears the hits of an earlier search. The
      // message about it is a separate step.
      CrossWarData.searchList = players;
      notify(lumo.CrossWarCommand.SEARCHLIST_REFRESH);
    };
    const answered = ({ players }: GResCSWSearchPlayer): void => {
      if (!players.length) lumo.MessageTip.AddMessageError2Tag(TEXT.nobodyFound);
    };
    request(ConfigProto.GReqCSWSearchPlayer, { search_type, name }, { shows, answered });
  }

  static GReqCrossWarTeams() {
    return request(ConfigProto.GReqCrossWarTeams);
  }

  /** Null when nothing was sent. */
  static GReqCrossWarApplyJoin(team_id: number) {
    // The check has already offered to fill the seats, so a caller that gets null has nothing more
    // to say.
    if (!CrossWarData.isCanJoinTeam()) return null;
    const answered = ({ tag }: { tag: number }): void => {
      // An answer without a text passes in silence. Joining is the one answer that changes the
      // tabs, so it alone reopens the window.
      const toast = JOIN_TOASTS[tag as WarJoinAnswer];
      if (toast) lumo.MessageTip.AddMessageInfo2Tag(toast);
      if (tag === WarJoinAnswer.Joined) reopenWar();
    };
    return request(ConfigProto.GReqCrossWarApplyJoin, { team_id }, { answered, reads: readsWhetherIn });
  }

  static GReqCrossWarApplyList() {
    return query(ConfigProto.GReqCrossWarApplyRoles, {}, ({ apply_roles, auto_tag }) => {
      CrossWarData.TeamVerifyList = apply_roles;
      CrossWarData.AutoTag = auto_tag;
    });
  }

  /** Null when nothing was sent. */
  static GReqCrossWarAgree(rid: number) {
    // Accepting requires the player's own seats to be filled, just as applying does; rejecting
    // below does not.
    return CrossWarData.isCanJoinTeam() ? request(ConfigProto.GReqCrossWarAgree, { rid }, settlesApplicant) : null;
  }

  static GReqCrossWarReject(rid: number) {
    return request(ConfigProto.GReqCrossWarReject, { rid }, settlesApplicant);
  }

  static GReqCrossWarChangeAuto(tag: VerifyAutoType) {
    return request(ConfigProto.GReqCrossWarChangeAuto, { tag }, () =>
      lumo.MessageTip.AddMessageInfo(text(TEXT.ruleChanged, text(TEXT.firstRule + tag))),
    );
  }

  static GReqApplyTeamInfo(team_id: number): void {
    const show = (team: GResApplyTeamInfo) => {
      // Gives 0 for the captain and 1 for the rest. The sort is stable, so with captain 3 the
      // members 7, 3, 9 become 3, 7, 9.
      const follows = ({ rid }: { rid: number }): number => Number(rid !== team.captain_rid);
      team.members.sort((a, b) => follows(a) - follows(b));
      notify(lumo.CrossWarCommand.CREATE_ORTHER_TEAM_INFO, team);
    };
    request(ConfigProto.GReqApplyTeamInfo, { team_id }, show);
  }
}
