/*
 * Runs the match screen from the lobby through the queue, the cuts and the settlement, on top of
 * the board that handles the strokes. Server notes replace the room, and the step, the teams and
 * the turn are all worked out from it. Each step first has a pause, then the cutting; a tick each
 * second moves the screen from one to the other, while a new step comes from the server. The
 * button state decides whether the buttons for cutting show and whether late answers still count,
 * so it changes only through setButtonState.
 */
import type {
  DelimitPlayer,
  DelimitPrize,
  DelimitRoom,
  DelimitScore,
  DelimitStep,
  GResActivityDelimitInfo,
  GResActivityDelimitSettle,
  GResActivityDelimitStepChange,
} from '../../../../data/schema/messages.d.ts';
import { notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { hold, letGo } from '../../../net/holds.ts';
import { isWaiting, request } from '../../../net/request.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { MatchRoleItem } from '../match/MatchRoleItem.ts';
import { DelimitLandJoinType, DelimitLandStepType as Step } from '../match/steps.ts';
import { EFFECT, effectWords, outcomeFor } from './cutResult.ts';
import { LandBoard } from './LandBoard.ts';

/**
 * The order carries meaning: every state from Gamming up counts as a match under way, so a new
 * state must be put on the right side of it.
 */
export enum DelimitLandState_Enum {
  Not_open = 0,
  Matching = 1,
  ReMatch = 2,
  Gamming = 3,
  Round_Result = 4,
  /** The player's own turn, until his line is confirmed. */
  CONFIRM_Cut = 5,
}

/** The pause at the start of a step, or the cutting. */
export enum DelimitLandTimerType {
  ready = 0,
  game = 1,
}

/**
 * The two entries for places are the first of a run: the place's index is added, so the second own
 * place uses 718521 + 1 = 718522. The order of the scores must match the labels in showScores.
 */
const TEXT = {
  rematch: 718537,
  cancelled: 718551,
  noMoreRewards: 718554,
  noMatch: 718556,
  roundEnds: 718571,
  nextRound: 718572,
  prizes: 718573,
  firstCut: 718576,
  match: 718577,
  ourPlaces: 718521,
  theirPlaces: 718524,
  matching: 718578,
  redraw: 718579,
  confirm: 718580,
  /** Team B's total and latest cut, then team A's. */
  scores: [718581, 718582, 718583, 718584],
  saySomething: 718590,
  swapped: 718594,
  yourTurn: 718670,
  othersTurn: 718671,
  tooLate: 718674,
  betweenRounds: 718678,
};
/**
 * Stands for no open round in end_time, which is therefore compared with this and not with 0.
 */
const NONE = -1;
/** In the lobby the words and the poster move up: seats, scores and talk come once rivals are found. */
const STAGE_Y = { lobby: -66, match: 104 };
/** The board stands higher while the result of a cut lies below it. */
const BOARD_Y = { usual: 170, result: 80 };
/** Milliseconds after which the settlement closes by itself. */
const SETTLEMENT_STAYS = 20_000;
const SMALL = 0.8;
/** The settlement's labels, in the order of the cuts. */
const CUTS = [1, 2, 3, 4, 5, 6] as const;

/**
 * Only gains get a sign added: 3 becomes "+3", 0 stays "0" and -2 stays "-2".
 */
const signed = (score: number): string => (score > 0 ? `+${score}` : String(score));
const sum = (scores: readonly number[]): number => scores.reduce((all, one) => all + one, 0);

/** Cut up the land, three against three: six plots, and one line through each. */
export class DelimitLandView extends LandBoard {
  declare group_match: Group;
  declare group_match_btn: Group;
  declare group_stage: Group;
  declare group_scores: Group;
  declare btn_match: Label;
  declare lbl_residue_time: Label;
  declare lbl_FirstStep_time: Label;
  declare group_cutting: Group;
  declare group_game_info: Group;
  declare delimitLand_time: Label;
  declare lbl_delimitLand_time: Label;
  declare other_totle_score: Label;
  declare other_round_score: Label;
  declare totle_score: Label;
  declare round_score: Label;
  declare group_score: Group;
  /** Both totals again: the strips with the scores make room for the result. */
  declare total_b: Label;
  declare total_a: Label;
  /**
   * markOwnTeam builds the names of these four from the team's letter.
   */
  declare own_a: Group;
  declare own_b: Group;
  declare own_total_a: Group;
  declare own_total_b: Group;
  declare small_num: Label;
  declare small_score: Label;
  declare large_num: Label;
  declare large_score: Label;
  declare event_effect: Label;
  declare area_addition: Label;
  declare cut_score: Label;
  declare group_totle_score: Group;
  declare img_result: Image;
  declare lbl_outcome: Label;
  declare MyteamNum: Label;
  declare OtherteamNum: Label;
  declare totle_sure_btn: ComButton;
  declare group_roles_MyDown: Group;
  declare group_roles_OtherUp: Group;
  /**
   * setSettleData builds these names from the number of the cut, so they must keep their pattern
   * and agree with CUTS.
   */
  declare my_cut_1: Label;
  declare my_cut_2: Label;
  declare my_cut_3: Label;
  declare my_cut_4: Label;
  declare my_cut_5: Label;
  declare my_cut_6: Label;
  declare other_cut_1: Label;
  declare other_cut_2: Label;
  declare other_cut_3: Label;
  declare other_cut_4: Label;
  declare other_cut_5: Label;
  declare other_cut_6: Label;

  /**
   * Replaced as a whole by each message that brings a room. resetView leaves it alone, so the step
   * of the last match can outlast the match itself.
   */
  private room: DelimitRoom | null = null;
  /** Where the player stands. Whether a match is under way, and who may cut, follow from it. */
  private button_state = DelimitLandState_Enum.Not_open;
  private timer_type = DelimitLandTimerType.ready;
  private my_team: DelimitPlayer[] = [];
  private opponent_team: DelimitPlayer[] = [];
  private my_scores: number[] = [];
  private opponent_scores: number[] = [];
  private end_time = NONE;
  private next_open_time = 0;
  /** Of the match on show; null until the server has told. */
  private hasWon: boolean | null = null;
  /** Matches today before this one. */
  private played = 0;
  /**
   * Set only while the items and coins are held back.
   */
  private releaseGains: (() => void) | null = null;
  private small_up: MatchRoleItem[] = [];
  private small_down: MatchRoleItem[] = [];

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/DelimitLand/DelimitLandSkin');
  }

  protected override get match_check_active(): boolean {
    return this.button_state === DelimitLandState_Enum.Matching;
  }

  protected override get game_timer_active(): boolean {
    return this.button_state >= DelimitLandState_Enum.Gamming;
  }

  protected override get step(): number {
    return this.room?.step ?? Step.LIMIT_NOT_YET;
  }

  protected override prizes(): readonly DelimitPrize[] {
    return this.room?.map?.points ?? [];
  }

  /**
   * Adds the common prefix, so 'Chat_Num' reads Activity_Enclosure_Chat_Num. A missing setting
   * gives NaN, and a comparison with NaN is false.
   */
  private setting(key: string): number {
    return Number(lumo.Config.SystemStr[`Activity_Enclosure_${key}`]?.Value);
  }

  // ── Setting up ─────────────────────────────────────────────────────────────────────────────────────────────────

  override onCreate(): void {
    // The order counts: the places and the board's cell size must exist before anything is drawn,
    // and the listeners must be in place before initData asks the server. The timer is run once by
    // hand so that the texts need not wait for the first second.
    super.onCreate();
    this.initView();
    this.initEventListeners();
    this.resetView();
    this.initData();
    this.updateTimer();
    this.every(1000, this.updateTimer);
  }

  private initView(): void {
    this.lbl_rules.text = text(TEXT.prizes);
    this.reDelimit_btn.text = text(TEXT.redraw);
    this.sure_btn.text = this.totle_sure_btn.text = text(TEXT.confirm);
    this.InputContent.prompt = text(TEXT.saySomething);
    this.InputContent.maxChars = this.setting('Chat_Num');
    this.roles_up = this.addRoles(this.group_roles_up);
    this.roles_down = this.addRoles(this.group_roles_down);
    this.small_down = this.addRoles(this.group_roles_MyDown, SMALL);
    this.small_up = this.addRoles(this.group_roles_OtherUp, SMALL);
    for (const [n, role] of this.small_down.entries()) role.initRoleItem(TEXT.ourPlaces + n, 'up');
    for (const [n, role] of this.small_up.entries()) role.initRoleItem(TEXT.theirPlaces + n, 'up');
    this.setButtonState(DelimitLandState_Enum.Not_open);
    this.setUpBoard();
  }

  private initEventListeners(): void {
    const { ActivityCommand: Note } = lumo;
    this.tap(this.group_match_btn, this.onMatchClick, { spring: true });
    this.tap(this.totle_sure_btn, this.totleSureClick);
    this.tap(this.lbl_rules, () => notify(Note.DelimitLandRewardView));
    this.hear(Note.DelimitLandInfo_Update, this.onInfo);
    this.hear(Note.DelimitLandMatch, ({ result }) => this.onMatchAnswer(result, 'delimit.inQueue'));
    this.hear(Note.DelimitLandMatchCancel, ({ result }) => this.onCancelAnswer(result));
    this.hear(Note.DelimitLandMatchSuccess, ({ room_info }) => this.onMatchFound(room_info));
    this.hear(Note.DelimitLandStepChange, this.onStepChange);
    this.hear(Note.DelimitLand, ({ result }) => this.onCutAnswer(result));
    this.hear(Note.DelimitLandConfirm, (result) => this.onConfirmed(result));
    this.hear(Note.DelimitOtherDrawLine, this.onOtherDrawLine);
    this.hear(Note.DelimitLandSettle, this.onSettle);
    this.hear(Note.DelimitLandChat, ({ sender_rid, content }) => {
      // The test for a positive id keeps places without a player from matching a sender of 0. A
      // player can be found twice, on the board and in the settlement, and both places get the
      // words.
      const speakers = this.roles.filter(({ rid }) => rid > 0 && rid === sender_rid);
      for (const speaker of speakers) this.hearWords(speaker, content);
    });
    this.hear(Note.DelimitLandKickPlayer, this.onKick);
    this.hear(Note.DelimitLandRewardView_Refresh, this.checkRewardLimit);
  }

  private initData(): void {
    this.emptyPlaces();
    this.readRounds();
    lumo.DelimitLandData.GReqActivityDelimitInfo();
  }

  private readRounds(): void {
    this.end_time = lumo.DelimitLandData.currentRoundEndTime();
    // The next opening matters only between rounds; while one is open the old value stays and is
    // not shown.
    if (this.end_time === NONE) this.next_open_time = lumo.DelimitLandData.nextOpenTime();
  }

  /**
   * Puts the display back to the lobby but changes neither the button state nor the room; callers
   * see to the state themselves. showLobby must follow showMatch, which has just made the cutting
   * area visible again.
   */
  private resetView(): void {
    this.showMatch(true);
    this.showLobby(true);
    this.group_score.visible = this.group_totle_score.visible = false;
    this.showRivals(false);
    this.lbl_FirstStep_time.visible = false;
    this.is_ok = false;
    this.clearCut();
    this.hasWon = null;
    this.my_scores = this.opponent_scores = [];
    this.showScores([0, 0, 0, 0]);
    this.markOwnTeam(null);
    this.delimitLand_time.text = '0';
    this.lbl_delimitLand_time.text = text('delimit.invites');
  }

  /** The settlement takes the place of all else. */
  private showMatch(isShown: boolean): void {
    this.group_cutting.visible = this.group_game_info.visible = isShown;
    this.group_roles_up.visible = this.group_roles_down.visible = isShown;
  }

  private showLobby(isLobby: boolean): void {
    this.group_match.visible = isLobby;
    this.group_cutting.visible = !isLobby;
  }

  protected override showRivals(areFound: boolean): void {
    super.showRivals(areFound);
    this.group_match_btn.visible = !areFound;
    this.group_scores.visible = areFound;
    this.group_stage.y = areFound ? STAGE_Y.match : STAGE_Y.lobby;
  }

  /** Back to the lobby; the screen also goes there by itself. */
  private totleSureClick(): void {
    this.setButtonState(DelimitLandState_Enum.Not_open);
    this.askAnew();
  }

  private updateEndTime(): void {
    // A match that was found meanwhile is not given up for the lobby.
    if (!this.game_timer_active) this.totleSureClick();
  }

  /**
   * The one way to change the state, as the caption, the lock on the board and the held gains all
   * follow from it. States without a caption keep the old one, and only CONFIRM_Cut unlocks the
   * board.
   */
  private setButtonState(state: DelimitLandState_Enum): void {
    // Must be read before the state is replaced: the invitation returns only on leaving the queue,
    // so that other changes do not overwrite the words about whose turn it is.
    const hasWaited = this.match_check_active;
    this.button_state = state;
    const captions: Partial<Record<DelimitLandState_Enum, number>> = {
      [DelimitLandState_Enum.Not_open]: TEXT.match,
      [DelimitLandState_Enum.Matching]: TEXT.matching,
      [DelimitLandState_Enum.ReMatch]: TEXT.rematch,
    };
    const caption = captions[state];
    if (caption) this.btn_match.text = text(caption);
    if (this.match_check_active) this.lbl_delimitLand_time.text = text('match.waits');
    else if (hasWaited) this.lbl_delimitLand_time.text = text('delimit.invites');
    this.lockDecodeLock(state !== DelimitLandState_Enum.CONFIRM_Cut);
    // Any state below Gamming ends the match for the player, so gains held back until now are let
    // go.
    if (!this.game_timer_active) this.releaseGains?.();
  }

  // ── Asking for a match ─────────────────────────────────────────────────────────────────────────────────────────

  private onInfo({ join_type, info }: GResActivityDelimitInfo): void {
    if (join_type == null) return;
    // A match that was found while this was on its way has begun with its countdown, and may have gone on.
    const isPlaying = join_type === DelimitLandJoinType.DE_GAMEING && info !== null;
    // During a match only news of a later step is taken. At step 3, an answer that tells of step 3
    // or of no match is dropped, while one that tells of step 4 is followed.
    if (this.game_timer_active && (!isPlaying || info.step <= this.step)) return;
    if (isPlaying) return this.returnToMatch(info);
    this.room = info;
    const isWaiting = join_type === DelimitLandJoinType.DE_MATCHING;
    this.setButtonState(isWaiting ? DelimitLandState_Enum.Matching : DelimitLandState_Enum.Not_open);
  }

  /** The match went on while the screen was closed: no pause is shown again, but that before the settlement. */
  private returnToMatch(info: DelimitRoom): void {
    // The players must be seated before the scores are read, since the teams decide whose points
    // are whose.
    this.showRivals(true);
    this.seatPlayers(info);
    this.updateScore(info.info);
    if (info.step > Step.LIMIT_ROUND_B_3) this.startPause();
    else this.beginCutting();
  }

  private onMatchClick(): void {
    // The state stays at Matching until the server has answered, because the cancelling may come
    // too late.
    if (this.button_state === DelimitLandState_Enum.Matching) return this.cancelMatch();
    if (this.button_state !== DelimitLandState_Enum.Not_open && this.button_state !== DelimitLandState_Enum.ReMatch)
      return;
    // He may be in the queue already.
    if (isWaiting(ConfigProto.GReqActivityDelimitInfo)) return;
    // Asks for the round afresh, since end_time is only as new as the last reading.
    if (lumo.DelimitLandData.currentRoundEndTime() > 0) lumo.DelimitLandData.GReqActivityDelimitMatch();
    else lumo.MessageTip.AddMessageInfo(text(TEXT.betweenRounds));
  }

  protected override askAnew(): void {
    // The state has to fall first: onInfo drops an answer without a newer step as long as a match
    // seems to be under way.
    if (this.game_timer_active) this.setButtonState(DelimitLandState_Enum.Not_open);
    this.resetView();
    this.initData();
  }

  protected override cancelMatch(): void {
    lumo.DelimitLandData.GReqActivityDelimitCancelMatch();
  }

  private onCancelAnswer(result: number): void {
    // A refusal leaves the state as it is. After a success the state is changed only if the player
    // still waits, since showRound may have taken him out of the queue already.
    if (result !== 0) return lumo.MessageTip.AddMessageError(text('match.inGame'));
    if (this.match_check_active) this.setButtonState(DelimitLandState_Enum.Not_open);
    lumo.MessageTip.AddMessageInfo(text(TEXT.cancelled));
  }

  private onKick(): void {
    lumo.MessageTip.AddMessageError(text(TEXT.noMatch));
    this.resetView();
    this.setButtonState(DelimitLandState_Enum.ReMatch);
  }

  protected override checkMatchState(): void {
    request(ConfigProto.GReqActivityDelimitCheckMatch, {}, () => {}).for(this, ({ join_type }) =>
      this.hearWhetherWaiting(join_type),
    );
  }

  // ── The room ───────────────────────────────────────────────────────────────────────────────────────────────────

  private seatPlayers(room: DelimitRoom): void {
    // Comes before all that depends on the room: step, drawer and prizes read it, and is_my_team
    // and updateScore need the teams set here. A player found in neither team is treated as one of
    // team B.
    this.room = room;
    const [a, b] = [room.team_a?.players ?? [], room.team_b?.players ?? []];
    this.is_team_a = a.some((player) => this.isMe(player));
    [this.my_team, this.opponent_team] = this.is_team_a ? [a, b] : [b, a];
    this.markOwnTeam(this.is_team_a ? 'a' : 'b');
    this.updateDelimitLandRoleInfo(a, b);
  }

  /** Team B sits above, whichever team the player is in. */
  private updateDelimitLandRoleInfo(a: DelimitPlayer[], b: DelimitPlayer[]): void {
    this.seatRow(this.roles_up, b, 'up');
    this.seatRow(this.roles_down, a, 'down');
  }

  /**
   * With null no team matches, so all four marks are hidden.
   */
  private markOwnTeam(own: 'a' | 'b' | null): void {
    for (const team of ['a', 'b'] as const)
      this[`own_${team}`].visible = this[`own_total_${team}`].visible = team === own;
  }

  /** Also those of the settlement, which covers the others. */
  protected override get roles(): MatchRoleItem[] {
    return [...super.roles, ...this.small_down, ...this.small_up];
  }

  /**
   * A seat has the number of the step in which it cuts: at step 2, the player in seat 2 is marked.
   * The places of the settlement are left out.
   */
  private updateRoleItems(step: number): void {
    for (const role of [...this.roles_up, ...this.roles_down]) role.setSelected(role.seat === step);
  }

  /**
   * Undefined when no seat has the number of the current step; then it is nobody's turn.
   */
  private get drawer(): DelimitPlayer | undefined {
    return [...this.my_team, ...this.opponent_team].find(({ seat }) => seat === this.step);
  }

  private checkIsMyTurn(): boolean {
    return this.drawer !== undefined && this.isMe(this.drawer);
  }

  /**
   * As seats and steps share their numbers, this also tells whether the own team made the cut of a
   * given step.
   */
  protected override is_my_team(seat: number): boolean {
    return this.my_team.some((player) => player.seat === seat);
  }

  // ── The course of a match ──────────────────────────────────────────────────────────────────────────────────────

  private onMatchFound(room: DelimitRoom | null): void {
    if (!room) return;
    // The settlement of the last one may still be on show.
    this.resetView();
    // Follows the reset, which hides the rivals again, and comes before the map, which is drawn
    // from the new room.
    this.seatPlayers(room);
    this.showRivals(true);
    this.generateMap();
    this.startPause();
  }

  /**
   * Locks the board by way of Gamming and counts at once, not at the next tick. If the pause has
   * already run out, the same call therefore goes on to the cutting or the settlement.
   */
  private startPause(): void {
    this.timer_type = DelimitLandTimerType.ready;
    this.setButtonState(DelimitLandState_Enum.Gamming);
    this.countDown();
  }

  private onStepChange({ new_step, room_info, info }: GResActivityDelimitStepChange): void {
    // The settlement was the last of the match.
    if (new_step > Step.LIMIT_SETTLE) return;
    // The next step may be told before the answer to the line that ended this one.
    const hasConfirmed = isWaiting(ConfigProto.GReqActivityDelimitConfirm);
    if (this.button_state === DelimitLandState_Enum.CONFIRM_Cut && !hasConfirmed)
      lumo.MessageTip.AddMessageInfo(text(TEXT.tooLate));
    if (!room_info) return;
    this.seatPlayers(room_info);
    this.showRivals(true);
    this.lbl_FirstStep_time.visible = false;
    // The details belong to the cut that has just ended, hence the step before: news of step 3
    // shows the result of step 2. The first step has no cut behind it.
    if (new_step > Step.LIMIT_ROUND_A_1 && info) this.showDelimitResult(new_step - 1, info);
    // Holding starts with the last cut, before the settlement can bring anything.
    if (new_step >= Step.LIMIT_ROUND_B_3) this.holdGains();
    this.updateScore(room_info.info);
    if (info) this.showCut(info.cut_a, info.cut_b);
    this.startPause();
  }

  /** What the match brings is told by the settlement, not by the bars above it. */
  private holdGains(): void {
    // Several steps pass through here, so what is already held must not be held a second time.
    if (this.releaseGains) return;
    hold('items', 'coins');
    // The field is emptied on release, so that the next match can hold the gains again.
    this.releaseGains = this.atEnd(() => {
      this.releaseGains = null;
      letGo('items', 'coins');
    });
  }

  /**
   * Ends the pause. The timer type changes first, so that later ticks only refresh the clock and
   * do not start the cutting again.
   */
  private beginCutting(): void {
    this.lbl_FirstStep_time.visible = false;
    this.timer_type = DelimitLandTimerType.game;
    this.showBoard();
    this.generateMap();
    this.setButtonState(this.checkIsMyTurn() ? DelimitLandState_Enum.CONFIRM_Cut : DelimitLandState_Enum.Gamming);
    if (this.step > Step.LIMIT_NOT_YET) this.updateRoleItems(this.step);
    this.updateGameTime();
  }

  /**
   * Undoes the layout of showDelimitResult: the board moves back down and the scores take the
   * place of the result.
   */
  private showBoard(): void {
    this.showLobby(false);
    this.group_cutting.y = BOARD_Y.usual;
    this.group_game_info.visible = true;
    this.group_score.visible = false;
  }

  private onConfirmed(result: number): void {
    // Without the check of the turn, a late answer could pull the screen from the settlement back
    // into the match. A refused line leaves the turn with the player.
    if (result === 0 && this.is_my_turn) this.setButtonState(DelimitLandState_Enum.Gamming);
  }

  // ── Scores ─────────────────────────────────────────────────────────────────────────────────────────────────────

  private updateScore(records: readonly DelimitScore[]): void {
    // Without records the scores on show stay, and the last elements read below are sure to exist.
    if (!records.length) return;
    const sorted = [...records].sort((a, b) => a.step - b.step);
    // In each record, own_score belongs to the team that cut. If the own team gets 5 to 2 in step
    // 1 and the others 3 to -1 in step 2, my_scores is [5, -1] and opponent_scores [2, 3]. For a
    // player in team A the labels then show 5 and 3 for team B, 4 and -1 for team A.
    const gains = sorted.map(({ step, own_score, other_score }) =>
      this.is_my_team(step) ? [own_score, other_score] : [other_score, own_score],
    );
    this.my_scores = gains.map(([mine]) => mine);
    this.opponent_scores = gains.map(([, theirs]) => theirs);
    const [a, b] = this.is_team_a ? [this.my_scores, this.opponent_scores] : [this.opponent_scores, this.my_scores];
    this.showScores([sum(b), b.at(-1)!, sum(a), a.at(-1)!]);
  }

  /**
   * Expects team B's total and latest cut, then team A's. The totals beside the result copy the
   * finished texts, so both places agree.
   */
  private showScores(scores: readonly number[]): void {
    const labels = [this.other_totle_score, this.other_round_score, this.totle_score, this.round_score];
    for (const [n, label] of labels.entries()) label.text = `${text(TEXT.scores[n])} ${scores[n]}`;
    this.total_b.text = this.other_totle_score.text;
    this.total_a.text = this.totle_score.text;
  }

  /** What the own team has from the cut that has just been made, whoever made it. */
  private showDelimitResult(step: number, info: DelimitStep): void {
    this.showLobby(false);
    this.group_cutting.y = BOARD_Y.result;
    this.group_game_info.visible = false;
    this.group_score.visible = true;
    this.clearPreview();
    const { small, large, event, addition, score } = outcomeFor(this.is_my_team(step), info);
    const points = text('delimit.points');
    this.small_num.text = `x${small.count}`;
    this.small_score.text = `+${small.score}${points}`;
    this.large_num.text = `x${large.count}`;
    this.large_score.text = `+${large.score}${points}`;
    this.event_effect.text = this.checkSwap(info) ? text(TEXT.swapped) : effectWords(event, points);
    // The factor is kept in tenths: 15 is shown as x1.5.
    this.area_addition.text = `x${(addition / 10).toFixed(1)}`;
    this.cut_score.text = String(score);
  }

  /** The first surprise on the cutting team's side decides, or else the first on the other. */
  private checkSwap({ own_points, other_points }: DelimitStep): boolean {
    // Only one surprise is looked at: if the first on the cutting side does not swap, a swap on
    // the other side goes unmentioned.
    const surprise = own_points.find(({ event }) => event) ?? other_points.find(({ event }) => event);
    return surprise !== undefined && lumo.Config.ActivityEnclosureEvent[surprise.type]?.Type === EFFECT.swaps;
  }

  /**
   * Needs no settlement from the server yet: the outcome stays blank and tellGain silent until
   * onSettle fills them in.
   */
  private showSettle(): void {
    this.group_totle_score.visible = true;
    this.showMatch(false);
    this.is_ok = false;
    this.after(SETTLEMENT_STAYS, this.updateEndTime);
    // ReMatch is below Gamming, so this also locks the board and releases the gains.
    this.setButtonState(DelimitLandState_Enum.ReMatch);
    this.setSettleData();
    this.tellGain();
  }

  private onSettle({ room_info, win }: GResActivityDelimitSettle): void {
    if (room_info) {
      // The pause after the last cut goes on: only the scores are new.
      this.seatPlayers({ ...room_info, step: Step.LIMIT_SETTLE });
      this.updateScore(room_info.info);
    }
    // Anything but true counts as lost.
    this.hasWon = win === true;
    // Read before fresh activity data is asked for below, so that the count is still the one
    // before this match.
    this.played = lumo.DelimitLandData.activity_data?.join_times ?? 0;
    this.setSettleData();
    // It may come late, when the pause is over, or before anybody has told of the last cut.
    if (!this.game_timer_active) this.tellGain();
    else if (this.timer_type === DelimitLandTimerType.game) this.startPause();
    lumo.ActivityData.getActivityDetailedInfo([lumo.ActivityTyps.DelimitLand]);
  }

  /**
   * Called both when the settlement opens and when its message arrives late. If the message comes
   * first, during the pause, showSettle tells the gain; if the screen comes first, hasWon is still
   * null there and onSettle does it.
   */
  private tellGain(): void {
    if (this.hasWon === null) return;
    const { Activity_Enclosure_Win_Reward: won, Activity_Enclosure_Lose_Reward: lost } = lumo.Config.SystemStr;
    this.tellReward((this.hasWon ? won : lost)?.Value, this.played, this.setting('Get_Reward_Times'));
  }

  private setSettleData(): void {
    this.MyteamNum.text = String(sum(this.my_scores));
    this.OtherteamNum.text = String(sum(this.opponent_scores));
    for (const cut of CUTS) {
      // The labels count from 1 and the scores from 0, so my_cut_1 shows my_scores[0]. A cut
      // without a record shows 0.
      this[`my_cut_${cut}`].text = signed(this.my_scores[cut - 1] ?? 0);
      this[`other_cut_${cut}`].text = signed(this.opponent_scores[cut - 1] ?? 0);
    }
    // Here the rows go by own team and rivals, not by team A and B as on the board.
    this.seatRow(this.small_down, this.my_team, 'up');
    this.seatRow(this.small_up, this.opponent_team, 'up');
    this.lbl_outcome.text = this.hasWon === null ? '' : text(this.hasWon ? 'teamWar.won' : 'teamWar.lost');
    this.img_result.source = this.hasWon ? 'FAthletice_win_png' : 'FAthletice_lose_png';
    this.img_result.visible = this.hasWon !== null;
  }

  private checkRewardLimit(): void {
    const played = lumo.DelimitLandData.activity_data?.join_times ?? 0;
    // Reaching the limit is not enough: with a limit of 3, the message comes at 4.
    if (played > this.setting('Get_Reward_Times')) lumo.MessageTip.AddMessageInfo(text(TEXT.noMoreRewards));
  }

  // ── Second by second ───────────────────────────────────────────────────────────────────────────────────────────

  private updateTimer(): void {
    this.countDown();
    this.keepInTouch();
    if (this.group_activity_info.visible) this.showRound();
    this.showWords();
  }

  /**
   * In the cutting phase only the clock is refreshed. When it reaches 0 nothing ends here; the
   * next step has to come from the server.
   */
  private countDown(): void {
    if (!this.game_timer_active) return;
    if (this.timer_type === DelimitLandTimerType.game) this.updateGameTime();
    else if (this.step === Step.LIMIT_ROUND_A_1) this.updateFirstStepTime();
    else this.updateStepTime();
  }

  private showRound(): void {
    this.readRounds();
    const { formatTime } = lumo.Utils;
    if (this.end_time > NONE) {
      this.lbl_residue_time.text = text(TEXT.roundEnds) + formatTime(Math.max(0, this.end_time - this.now));
      return;
    }
    this.lbl_residue_time.text = text(TEXT.nextRound) + formatTime(Math.max(0, this.next_open_time - this.now));
    if (!this.match_check_active) return;
    // The round closed while the player was waiting. The state changes without the answer, or each
    // further second would send another request.
    this.cancelMatch();
    this.setButtonState(DelimitLandState_Enum.Not_open);
  }

  /**
   * Counts from the start of the step and stops at 0: a start of 1000 and a setting of 30 leave 18
   * at 1012, and 0 from 1030 on.
   */
  private leftOf(key: string): number {
    return Math.max(0, (this.room?.step_start_time ?? 0) + this.setting(key) - this.now);
  }

  /**
   * The first step has no result to show, so its pause shows a countdown and then opens the board.
   */
  private updateFirstStepTime(): void {
    const left = this.leftOf('Settlement_Time');
    this.lbl_FirstStep_time.visible = left > 0;
    if (left > 0) this.lbl_FirstStep_time.text = text(TEXT.firstCut, left);
    else this.beginCutting();
  }

  private updateStepTime(): void {
    if (this.leftOf('Settlement_Time') > 0) return;
    // Until the pause is over, the last line and its result stay on show. The board is put in
    // order before the settlement, which then hides it.
    this.clearCut();
    this.showBoard();
    if (this.step > Step.LIMIT_ROUND_B_3) return this.showSettle();
    // Only the latest cuts go back to 0, with the texts at index 1 and 3; the totals stay.
    for (const [n, label] of [this.other_round_score, this.round_score].entries())
      label.text = `${text(TEXT.scores[2 * n + 1])} 0`;
    this.beginCutting();
  }

  private updateGameTime(): void {
    this.delimitLand_time.text = lumo.Utils.formatTime(this.leftOf('Transition_Time'));
    this.tipsPlayerTurn();
  }

  private tipsPlayerTurn(): void {
    const { drawer } = this;
    // With nobody to cut, the last words remain.
    if (!drawer) return;
    this.lbl_delimitLand_time.text = this.isMe(drawer) ? text(TEXT.yourTurn) : text(TEXT.othersTurn, drawer.nick ?? '');
  }

  protected override sendWords(words: string): void {
    lumo.DelimitLandData.GReqActivtyDelimitChat(words);
  }
}
