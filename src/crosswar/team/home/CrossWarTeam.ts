/*
 * Draws the player's page of the team war and turns its taps into requests and notifications.
 * onrefresh asks for data and, once a timetable is there, comes back to updateView, which also
 * serves pushes and the end of a countdown. updateView brings the stage in CrossWarData up to
 * date, lets one handler chosen by the team's state set skin state, tips and countdown, then fills
 * in captions, members and score. The skin state names the buttons, and those names decide both
 * their captions and what a tap does. At most one timer runs at a time, held in stopCountdown.
 */
import { IEffectType } from '../../../anim/celebration/IEffectType.ts';
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { notify, rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { isWaiting } from '../../../net/request.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { CrossWarData } from '../CrossWarData.ts';
import { ProgressState, purchaseAfter, TeamStateType } from '../stages.ts';
import type { CrossWarIconItem } from './CrossWarIconItem.ts';
import type { SeasonTrack } from './SeasonTrack.ts';
import type { TeamPlate } from './TeamPlate.ts';

const { BeforeStart, Apply, PointRace, MatchRace, WeedOut_8, WeedOut_4, RaceEnd } = ProgressState;

const TEXT = {
  untilDeadline: 714101,
  needsFive: 714105,
  fee: 714107,
  notEntered: 714108,
  levelTooLow: 714309,
  lineUp: 714500,
  score: 714605,
  matchesLeft: 714606,
  outInPointRace: 714610,
  leaderMatches: 714611,
  buyMatches: 714613,
  outInMatchRace: 714614,
  untilRoundEnds: 714615,
  firstGroup: 714621,
  soFar: 714803,
  result: 714804,
  counting: 714806,
  over: 714902,
  records: 714951,
  ok: 714991,
};
/**
 * The title goes through text, the content through rich with a number filled in;
 * setTitleAndContent picks the entry by stage.
 */
const INTRO = {
  apply: { title: 714102, content: 714103, staff: 'StaffHalf_10116_png' },
  pointRace: { title: 714601, content: 714602, staff: 'StaffHalf_10804_png' },
  matchRace: { title: 714603, content: 714604, staff: 'StaffHalf_10804_png' },
  knockOut: { title: 714801, content: 714802, staff: 'StaffHalf_10119_png' },
};
/**
 * Stands in when the System table has no entry_Fee_Need_Silver row.
 */
const USUAL_FEE = 1000;
/**
 * The skin lays the picture out as 110 by 134, so it is drawn 198 wide and about 241 high, which
 * still fits the banner's 250.
 */
const STAFF_SCALE = 1.8;
/** The search shows this long before the match is asked for. */
const SEARCH_TIME = 1000;

/**
 * These must match the state names used in CrossWarTeamSkin. Only the first four show the row of
 * buttons there.
 */
type SkinState = 'CreateTeam' | 'Apply' | 'LeaveTeam' | 'PointRace' | 'Waitting' | 'Out';

/**
 * Server time in seconds, with a fraction; the times from CrossWarData are compared with it
 * directly, so they are in seconds too.
 */
const now = (): number => lumo.Utils.getServerTimeMill() / 1000;
/**
 * Rounds up, so a remainder of 0.2 seconds still shows as 1 and zero appears only when the time is
 * really over.
 */
const clockOf = (seconds: number): string => lumo.Utils.formatTime(Math.ceil(seconds));
/**
 * The key must exist in the table, otherwise reading Value throws; entryFee is the one that
 * tolerates a missing row.
 */
const setting = (key: string): number => Number(lumo.Config.AllServersSystem[key].Value);
const entryFee = (): number => Number(lumo.Config.System.entry_Fee_Need_Silver?.Value ?? USUAL_FEE);

/** The player's home in the team war: his team, the stage, what he can do now and for how long. */
export class CrossWarTeam extends BasePanel {
  declare label_title: Label;
  declare label_content: Rich;
  declare img_staff: Image;
  declare track: SeasonTrack;
  declare inner: TeamPlate;
  declare grp_role: Group;
  declare label_area: Label;
  declare label_time: Label;
  declare label_time1: Label;
  declare label_tips: Rich;
  declare label_edit: Label;
  declare label_record: Label;
  declare img_addTimes: Image;
  /** The skin names each for what it does in the present state. */
  declare btn_left: ComButton;
  declare btn_right: ComButton;

  /**
   * The methods are stored unbound, so they have to be called with the panel as this. A state
   * without an entry leaves the skin state and tips as they were.
   */
  private readonly handlers: Partial<Record<TeamStateType, () => void>> = {
    [TeamStateType.NoTeam]: this.updateNoTeam,
    [TeamStateType.HeaderHaveTeam]: this.updateHeaderHaveTeam,
    [TeamStateType.MemberHaveTeam]: this.updateMemberHaveTeam,
    [TeamStateType.AfterApply]: this.updateAfterApply,
    [TeamStateType.NoApplyAndWar]: this.updateNoApplyAndWar,
    [TeamStateType.MacthIsOut]: this.updateMacthIsOut,
    [TeamStateType.Waitting]: this.updateWaitting,
    [TeamStateType.End]: this.updateEnd,
  };
  /**
   * Ends the running timer, be it the ticking countdown or the single wait for results; null when
   * none runs.
   */
  private stopCountdown: (() => void) | null = null;
  /**
   * True from the tap on the matching button until the match is asked for, SEARCH_TIME later.
   */
  private isSearching = false;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('CrossWar/CrossWarTeamSkin');
  }

  override onCreate(): void {
    super.onCreate();
    if (CrossWarData.isShowRedPoint) CrossWarData.showApplyRedPoint();
    this.initView();
    // What is known shows at once; without a timetable that is only what the war is about.
    if (CrossWarData.allTimes.length) this.updateView();
    else this.showIdle();
    this.onrefresh();
  }

  initView(): void {
    lumo.Utils.setLineLabel(this.label_record, text(TEXT.records));
    lumo.Utils.setLineLabel(this.label_edit, text(TEXT.lineUp));
    this.img_staff.scaleX = this.img_staff.scaleY = STAFF_SCALE;
    this.tap(this.label_edit, this.clickEdit);
    this.tap(this.label_record, this.clickRecord);
    this.tap(this.img_addTimes, this.clickBuyTimes, { spring: true });
    // The name is read at the moment of the tap, because the skin state changes it; a name
    // captured here would keep the first action for good.
    for (const button of [this.btn_left, this.btn_right]) this.tap(button, () => this.clickBtn(button.name));
    // If the panel ends while the search is still showing, the match has not been asked for yet,
    // so the effect is told to close here.
    this.atEnd(() => {
      if (this.isSearching) notify(lumo.CrossWarCommand.CLOSE_SEARCH_EFFECT);
    });
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'CrossWarTeamMediator');
  }

  override regNotification(): string[] {
    return [lumo.CrossWarCommand.CROSSWAR_TEAM_REFRESH, lumo.CrossWarCommand.CROSSWAR_TEAM_VIEW_REFRESH];
  }

  /**
   * The first notification redraws from what CrossWarData already holds, any other one asks the
   * server again.
   */
  override handleNotification({ name }: { name: string }): void {
    if (name === lumo.CrossWarCommand.CROSSWAR_TEAM_REFRESH) this.updateView();
    else this.onrefresh();
  }

  override onrefresh(): void {
    // The team is not asked for until a timetable is known. This request is given no callback, so
    // the page stays idle until a later notification redraws it.
    if (!CrossWarData.allTimes.length) return void lumo.CrossWarModule.reqTimeConfig();
    lumo.CrossWarModule.getTeamInfo(() => this.updateView());
    // A push refreshes this tab behind the bracket too, which must then go on.
    if (!this.isTabbedAway) notify(lumo.CrossWarCommand.SEND_WEEDOUT_TIMER_STOP);
  }

  // ── Drawing ────────────────────────────────────────────────────────────────────────────────────────────────────

  updateView(): void {
    // The answer to getTeamInfo may arrive after the panel has closed, and nothing below can be
    // worked out without a timetable.
    if (this.m_bIsClose || !CrossWarData.allTimes.length) return;
    CrossWarData.updateStage();
    CrossWarData.updateTitleStage();
    // The countdowns are to run on the server's own time.
    lumo.TimerQueue.askForTime();
    // Comes before the handler: it hides the labels and stops the old timer, and the handler then
    // shows and starts what its state needs.
    this.initState();
    this.handlers[CrossWarData.getTeamState()]?.call(this);
    // Has to follow the handler, since the captions depend on the skin state it chose.
    this.commitState();
    this.updateTeamInfo();
    // Writes label_time as some handlers do, and as it runs later its line is the one that stays.
    this.updateScore();
    this.label_record.visible = CrossWarData.isAfterApply || CrossWarData.isOut();
    this.setTitleAndContent();
  }

  /**
   * Goes round the handlers, which need a timetable. commitState is not needed either, as the Out
   * state shows no buttons.
   */
  private showIdle(): void {
    this.initState();
    this.show('Out', text('teamWar.noSeason'));
    this.updateTeamInfo();
    this.setTitleAndContent();
  }

  private initState(): void {
    this.label_area.visible = this.label_time.visible = this.label_time1.visible = false;
    // The group's id is added to the id of the first text: groupId 2 gives 714623.
    this.label_area.text = text(TEXT.firstGroup + CrossWarData.groupId);
    this.inner.setTitle(CrossWarData.getTeamName());
    this.stopTime();
  }

  /**
   * Leaving out the tips clears and hides the old ones. Call it before startTime, which reads
   * currentState and may write tips of its own.
   */
  private show(state: SkinState, tips = ''): void {
    this.currentState = state;
    this.setTips(tips);
  }

  /** The state gives the buttons their names, and the names their captions. */
  private commitState(): void {
    // Applies the new state at once. Without it the loop would read the visibility and names of
    // the state before, and caption the buttons wrongly.
    this.validateNow();
    for (const button of [this.btn_left, this.btn_right]) {
      if (button.visible) button.text = text(`teamWar.action.${button.name}`);
    }
  }

  /**
   * An empty string hides the label, so callers clear it by passing ''; setTime works the same
   * way.
   */
  private setTips(tips: string): void {
    this.label_tips.text = tips;
    this.label_tips.visible = tips !== '';
  }

  private setTime(line: string): void {
    this.label_time.text = line;
    this.label_time.visible = line !== '';
  }

  private updateTeamInfo(): void {
    const members = CrossWarData.getTeamList();
    // Slots are filled by position. With three members the fourth and fifth slot get null.
    (this.grp_role.children as CrossWarIconItem[]).forEach((slot, place) => slot.setInfo(members[place] ?? null));
    this.label_edit.visible = CrossWarData.isLeader() && CrossWarData.isApply();
  }

  private updateScore(): void {
    // In these two stages label_time may hold the countdown to the deadline, which the handler has
    // just drawn; clearing it here would blank it until the next tick.
    if (CrossWarData.stage === Apply || CrossWarData.stage === BeforeStart) return;
    if (!CrossWarData.isAfterApply) this.setTime('');
    else if (CrossWarData.isOut()) this.setOutScore();
    else this.setCurrentScore();
  }

  /**
   * Goes by titleState, while updateScore checks stage. A stage that matches no case clears the
   * line.
   */
  private setCurrentScore(): void {
    const stage = CrossWarData.titleState;
    if (stage === PointRace || stage === MatchRace) this.setTime(text(TEXT.score) + CrossWarData.getScoreStrNoOut());
    else if (stage === WeedOut_8 || stage === WeedOut_4)
      this.setTime(text(TEXT.soFar) + CrossWarData.getScoreStrNoOut());
    else this.setTime(stage === RaceEnd ? text(TEXT.result) + CrossWarData.getScoreStr() : '');
  }

  /**
   * Tells where the team dropped out. A team that left in the point race or match race gets a
   * fixed sentence, any later one its placing. The result stands in the tips, so label_time is
   * emptied.
   */
  private setOutScore(): void {
    const stage = CrossWarData.rankType;
    if (stage === PointRace) this.setTips(text(TEXT.outInPointRace));
    else this.setTips(stage === MatchRace ? text(TEXT.outInMatchRace) : this.placing(TEXT.result));
    this.setTime('');
  }

  private placing(caption: number): string {
    return text(caption) + CrossWarData.getGradeStr(CrossWarData.getCurrentRank());
  }

  private setTitleAndContent(): void {
    const stage = CrossWarData.titleState;
    // The stage serves as an index: 0 and 1 give apply, 2 pointRace and 3 matchRace. Any other
    // value finds nothing in the array and falls back to knockOut, so renumbering ProgressState
    // would break this.
    const { title, content, staff } =
      [INTRO.apply, INTRO.apply, INTRO.pointRace, INTRO.matchRace][stage] ?? INTRO.knockOut;
    this.label_title.text = text(title);
    this.label_content.text = rich(content, setting('First_Round_Advance_Team'));
    this.img_staff.source = staff;
    this.track.show(stage);
  }

  // ── The team's states ──────────────────────────────────────────────────────────────────────────────────────────

  private updateNoTeam(): void {
    this.show('CreateTeam', text(TEXT.needsFive));
    this.startTime();
  }

  private updateHeaderHaveTeam(): void {
    const fee = lumo.Utils.ConvertNumberCommon(entryFee());
    // The tips label is a Rich, so the silver icon and the colour are written as markup around the
    // formatted fee.
    this.show('Apply', `${text(TEXT.fee)}[img]FCommon_Silver_png[/img] <color=#209D0F>${fee}</color>`);
    this.startTime();
  }

  private updateMemberHaveTeam(): void {
    this.show('LeaveTeam');
    this.startTime();
  }

  private updateAfterApply(): void {
    if (!CrossWarData.isScore()) return this.updateKnockout();
    this.updateScorePoint();
    // Stages are compared as numbers: the group is named only before the match race.
    this.label_area.visible = CrossWarData.stage < MatchRace;
  }

  private updateScorePoint(): void {
    this.show('PointRace', `${text(TEXT.matchesLeft)}<color=#F7E08E>${CrossWarData.getMacthTime()}</color>`);
    this.startTime();
    // The order matters. startTime chooses the round's countdown because the state is still
    // PointRace; only then are members other than the leader moved to Waitting, which has no
    // matching button. That countdown writes label_time1 alone, so this tip survives the ticks.
    if (!CrossWarData.isLeader()) this.show('Waitting', text(TEXT.leaderMatches));
  }

  private updateKnockout(): void {
    this.show('Waitting');
    if (CrossWarData.isAccount()) return this.awaitResults();
    this.setTime(this.placing(TEXT.soFar));
    this.startTime();
  }

  private updateWaitting(): void {
    this.show('Waitting');
    if (CrossWarData.isAccount()) this.awaitResults();
    else this.startTime();
    this.label_area.visible = CrossWarData.titleState < MatchRace;
  }

  private updateEnd(): void {
    this.show('Out', text(TEXT.over));
    if (CrossWarData.isApply()) this.setTime(this.placing(TEXT.result));
  }

  private updateNoApplyAndWar(): void {
    this.show('Out', text(TEXT.notEntered));
  }

  private updateMacthIsOut(): void {
    // Clears the tips first, as setOutScore then writes the reason into them.
    this.show('Out');
    this.setOutScore();
  }

  // ── Countdowns ─────────────────────────────────────────────────────────────────────────────────────────────────

  /** The results come by a push; should that be early or lost, the panel asks by itself. */
  private awaitResults(): void {
    this.setTips(text(TEXT.counting, CrossWarData.getNameByType(CrossWarData.titleState)));
    // The wait lasts until the counting period after the stage's end is over, plus two seconds.
    // With an end at 1000, an ACCOUNT_TIME of 60 and now at 1010, 50 seconds are left and the
    // panel asks after 52.
    const left = CrossWarData.getCurrentEndTime() + CrossWarData.ACCOUNT_TIME - now();
    // Kept in stopCountdown so that a redraw in the meantime cancels it through initState.
    this.stopCountdown = this.after((left + 2) * 1000, this.onrefresh);
  }

  /**
   * Chooses what to count towards: the round's end in the PointRace skin state, the deadline while
   * the team can still enter, otherwise the next time in the timetable. The last choice writes
   * into the tips and so replaces those the handler has shown.
   */
  private startTime(): void {
    const isBeforeApply =
      CrossWarData.titleState === Apply && now() < CrossWarData.getTimeArray()[1] && !CrossWarData.isAfterApply;
    if (this.currentState === 'PointRace') this.countDown(CrossWarData.getCurrentEndTime(), this.updateMatchTime);
    else if (isBeforeApply) this.countDown(CrossWarData.getTimeArray()[1], this.udpateTimeBeforeApply);
    else this.countDown(CrossWarData.getNextTime(), this.updateTimeAfterApply);
  }

  /** Only a tick redraws the panel: a countdown that begins at its end would otherwise start itself for ever. */
  private countDown(until: number, draw: (left: number) => void): void {
    this.stopTime();
    // Draws straight away so the label is not empty for the first second; the value is held at
    // zero if the time has already passed.
    draw.call(this, Math.max(0, until - now()));
    // The remainder is worked out anew from the clock on each tick, so late ticks add no drift. At
    // the end updateView stops this timer through initState and lets the state choose the next
    // one.
    this.stopCountdown = this.every(1000, () => (until > now() ? draw.call(this, until - now()) : this.updateView()));
  }

  private stopTime(): void {
    this.stopCountdown?.();
    this.stopCountdown = null;
  }

  private updateMatchTime(left: number): void {
    this.label_time1.visible = left > 0;
    this.label_time1.text = text(TEXT.untilRoundEnds) + clockOf(left);
  }

  private udpateTimeBeforeApply(left: number): void {
    // The entry may go through while the countdown runs, so this is checked on every tick and the
    // line is then emptied.
    this.setTime(CrossWarData.isAfterApply ? '' : text(TEXT.untilDeadline) + clockOf(left));
  }

  private updateTimeAfterApply(left: number): void {
    const { titleIdx, allTimes, isAfterApply } = CrossWarData;
    // A break counts only if another stage follows: with six entries in allTimes, titleIdx may be
    // 4 at most.
    const isInBreak = CrossWarData.getTimeChapter() === 2 && titleIdx < allTimes.length - 1;
    // During a break, or once entered at the first entry of the timetable, the tips name the next
    // period itself; otherwise they carry a running clock.
    const tellsDates = isInBreak || (isAfterApply && titleIdx === 0);
    this.setTips(tellsDates ? CrossWarData.getNextTimeScope() : CrossWarData.getShowNextStr() + clockOf(left));
  }

  // ── Taps ───────────────────────────────────────────────────────────────────────────────────────────────────────

  private clickEdit(): void {
    notify(lumo.CrossWarCommand.CROSSWAR_TEAM_EDIT);
  }

  private clickRecord(): void {
    notify(lumo.CrossWarCommand.CROSSWAR_RECORD);
  }

  /**
   * The action is the button's name from the skin: create, apply, leave or matching. Other names
   * do nothing.
   */
  private clickBtn(action: string): void {
    const { CrossWarModule, MoneyManager } = lumo;
    const level = setting('Open_Level');
    // Stands before all four actions. The required level itself is enough: with 10 required, 9 is
    // turned away and 10 passes.
    if (lumo.RoleData.CompanyLevel < level) return lumo.MessageTip.AddMessageInfo(text(TEXT.levelTooLow, level));
    if (action === 'create') {
      if (CrossWarData.isCanJoinTeam()) notify(lumo.CrossWarCommand.CROSSWAR_BUILD_TEAM);
    } else if (action === 'apply') {
      // The request is handed over as a callback, so it is MoneyCheck that decides whether the
      // entry is sent.
      MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_SILVER, entryFee(), MoneyEvent.StaffHire, () =>
        CrossWarModule.reqApply(),
      );
    } else if (action === 'leave') {
      CrossWarModule.leaveTeam();
    } else if (action === 'matching') {
      this.findMatch();
    }
  }

  private findMatch(): void {
    // The flag covers the time before the request is made, isWaiting the time while its answer is
    // outstanding; together they keep further taps from starting a second match.
    if (this.isSearching || isWaiting(ConfigProto.GReqCSWStartBattle)) return;
    // With no matches left the tap leads to the offer to buy more.
    if (CrossWarData.getMacthTime() <= 0) return this.clickBuyTimes();
    this.isSearching = true;
    lumo.EffectManager.startupEffect(IEffectType.CrossWarSearch);
    this.after(SEARCH_TIME, () => {
      // Cleared before the request goes out; from here on the hook in initView no longer closes
      // the search effect.
      this.isSearching = false;
      lumo.CrossWarModule.reqScoreBattle();
    });
  }

  private clickBuyTimes(): void {
    const offers = lumo.Config.AllServersBuyTimes;
    // purchaseAfter turns the purchases made so far and the number of offers into the key of the
    // next offer, which holds both price and matches gained.
    const { CostGold, GetBattleTimes } = offers[purchaseAfter(CrossWarData.buyTime, Object.keys(offers).length)];
    const buy = (): void => lumo.CrossWarModule.reqAddWarTimes();
    // Runs only when the question is confirmed; the money check then calls buy, which sends the
    // request.
    const pay = () =>
      lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, CostGold, MoneyEvent.CrossWarBuyTimes, buy);
    lumo.UpManager.ask(rich(TEXT.buyMatches, CostGold, GetBattleTimes), text(TEXT.ok), pay);
  }
}
