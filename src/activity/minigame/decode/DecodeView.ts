/*
 * Runs the screen of the code match, from the queue through the guessing steps to the settlement.
 * Server messages arrive as notifications; their room is turned into teams, seats, ranges and the
 * marked turn. `button_state` is the hub: whether the queue is checked, whether the game clock
 * runs and whether the wheels are free all follow from it. A tick each second runs the countdown
 * before a step and then that of the step itself, as `timer_type` tells. Wheels that come to rest
 * send a trial number to the team, and a tap on the button sends the real guess.
 */
import type {
  DecodePlayer,
  DecodeRoom,
  GResActivityDecodeAttemptGuess,
  GResActivityDecodeGuess,
  GResActivityDecodeInfo,
  GResActivityDecodeOtherGuess,
  GResActivityDecodeSettle,
} from '../../../../data/schema/messages.d.ts';
import { notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { List } from '../../../engine/kit/List.ts';
import type { Scroller } from '../../../engine/kit/Scroller.ts';
import { TextInput } from '../../../engine/kit/TextInput.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { isWaiting, request } from '../../../net/request.ts';
import { MatchView } from '../match/MatchView.ts';
import { TEAM } from '../match/seats.ts';
import { DecodeStepType, JoinType } from '../match/steps.ts';
import { buttonLooks, DecodeButtonState } from './buttonLooks.ts';
import { CodeWheel } from './CodeWheel.ts';

/** Which countdown runs: that before the dials are free, or that of the step. */
export enum DecodeTimerType {
  READY = 0,
  GAME = 1,
}

const TEXT = {
  roundEnds: 718501,
  nextRound: 718502,
  yourTurn: 718504,
  codeWas: 718505,
  lastChance: 718506,
  range: 718507,
  bestGuess: 718508,
  saySomething: 718509,
  othersTurn: 718511,
  timeLeft: 718512,
  prizes: 718513,
  cancelled: 718551,
  dialsAreYours: 718552,
  tooLate: 718553,
  noMoreRewards: 718554,
  noMatch: 718556,
  begins: 718558,
  nextPlayer: 718559,
  outOfRange: 718560,
  seconds: 719008,
};
/**
 * Serves twice: as the end time when no round is running, and as the value of a guess that has not
 * been made.
 */
const NONE = -1;
/** Below the prizes it has more air than between the seats and the talk. */
const BUTTON_Y = { before: 904, match: 826 };
/** Milliseconds in which a tap on the button was still meant for the match that has just ended. */
const LATE_TAP = 1500;

/** Guess the code, three against three: a brass lock between both teams, and the dials in the hands of one at a time. */
export class DecodeView extends MatchView {
  declare group_match: Group;
  declare img_match: Image;
  declare img_match_text: Image;
  declare lbl_match: Label;
  declare group_scroller: Group;
  declare scroller_1: Scroller;
  declare scroller_2: Scroller;
  declare scroller_3: Scroller;
  declare list_1: List;
  declare list_2: List;
  declare list_3: List;
  declare group_before: Group;
  declare lbl_prizes: Label;
  declare group_game_info: Group;
  declare lbl_time: Label;
  declare lbl_decode_tips: Label;
  declare decode_time: Label;
  declare decode_time_L: Label;
  declare decode_time_R: Label;
  declare range_up: Label;
  declare range_down: Label;
  declare range_up_title: Label;
  declare range_down_title: Label;
  declare img_result: Image;
  declare lbl_outcome: Label;

  private decode_info: DecodeRoom | null = null;
  /** The number on the wheels. */
  private select_number = 0;
  /** The number that was confirmed. The wheels can turn on until the verdict comes. */
  private guessed = 0;
  /**
   * Has a meaning only while `game_timer_active` holds; `updateTimer` asks for that first.
   */
  private timer_type = DecodeTimerType.READY;
  /**
   * Both lists keep the server's order, because `dialler` picks the player of a step by index.
   */
  private my_team: DecodePlayer[] = [];
  private opponent_team: DecodePlayer[] = [];
  /** Where the player stands. Whether a match is under way, and who may dial, follow from it. */
  private button_state = DecodeButtonState.NOT_OPEN;
  /** Of the current round; -1 between rounds. */
  private end_time = NONE;
  /**
   * Refreshed only between rounds, so during a round it may be out of date.
   */
  private next_open_time = 0;
  private wheels: CodeWheel[] = [];
  private hasJustEnded = false;

  /**
   * With `autoMatch` the first answer that finds the player outside the queue and outside a match
   * asks for one. The wish is then used up.
   */
  constructor(private autoMatch = false) {
    super();
    this.initApp('activity/Decode/DecodeSkin');
  }

  protected override get match_check_active(): boolean {
    return this.button_state === DecodeButtonState.MATCHING;
  }

  /**
   * Rests on the order of the states: one that belongs to a running match must be numbered from
   * `STAND_BY` up, any other below it.
   */
  protected override get game_timer_active(): boolean {
    return this.button_state >= DecodeButtonState.STAND_BY;
  }

  private setting(key: string): number {
    // A missing setting gives NaN and no error. Comparisons with it are false, so a countdown
    // built on it counts as run out.
    return Number(lumo.Config.ActivitySystem[key]?.Value);
  }

  /**
   * The order matters: the handlers and the first request touch wheels and seats that `initView`
   * makes. The timer is run once by hand so that the screen does not wait a second for its first
   * figures.
   */
  override onCreate(): void {
    super.onCreate();
    this.initView();
    this.initEventListeners();
    this.initData();
    this.updateTimer();
    this.every(1000, this.updateTimer);
  }

  // ── Setting up ─────────────────────────────────────────────────────────────────────────────────────────────────

  private initView(): void {
    const dialled = (): void => this.onDialled();
    this.wheels = [
      new CodeWheel(this, this.scroller_1, this.list_1, dialled),
      new CodeWheel(this, this.scroller_2, this.list_2, dialled),
      new CodeWheel(this, this.scroller_3, this.list_3, dialled),
    ];
    this.img_result.visible = false;
    this.roles_up = this.addRoles(this.group_roles_up);
    this.roles_down = this.addRoles(this.group_roles_down);
    // Comes after the wheels are built, because setting a state may lock them, and locking is what
    // fills their lists.
    this.setButtonState(DecodeButtonState.NOT_OPEN);
    this.lbl_rules.text = this.lbl_prizes.text = text(TEXT.prizes);
    this.showWholeRange();
    this.InputContent.maxChars = this.setting('Decode_Chat_Num');
    this.InputContent.prompt = text(TEXT.saySomething);
    this.showGame(false);
  }

  private initEventListeners(): void {
    const { ActivityCommand: Note } = lumo;
    this.tap(this.group_match, this.onMatchClick, { spring: true });
    for (const link of [this.lbl_rules, this.lbl_prizes]) this.tap(link, this.onRulesClick);
    this.listen(this.InputContent, TextInput.CHANGE, this.onInputChang);
    this.hear(Note.DecodeInfo_Update, this.onInfo);
    this.hear(Note.DecodeMatch, ({ result }) => this.onMatchAnswer(result, 'decode.inQueue'));
    this.hear(Note.DecodeMatchCancel, ({ result }) => this.onCancelAnswer(result));
    this.hear(Note.DecodeMatchSuccess, ({ room_info }) => this.onMatchFound(room_info));
    this.hear(Note.DecodeStepChange, ({ room_info }) => this.onStepChange(room_info));
    this.hear(Note.DecodeSettle, this.onSettle);
    this.hear(Note.DecodeGuessNumber, this.onOwnGuess);
    this.hear(Note.DecodeGuessNumber_Other, this.onOtherGuess);
    this.hear(Note.SyncAttemptGuessNumber, this.onAttempt);
    // Seats of both teams are searched. A message without a seat is passed on with no role.
    this.hear(Note.DecodeChat, ({ sender_seat, content }) =>
      this.hearWords(sender_seat ? this.roles.find(({ seat }) => seat === sender_seat) : undefined, content),
    );
    this.hear(Note.DecodeKickPlayer, this.onKick);
    this.hear(Note.DecodeRewardView_Refresh, this.checkRewardLimit);
  }

  private initData(): void {
    this.emptyPlaces();
    // The answer is used twice: the notification brings it to `onInfo`, which sets the state, and
    // `matchAtOnce` decides here whether to queue.
    lumo.DecodeModule.GReqActivityDecodeInfo().for(this, ({ join_type }) => this.matchAtOnce(join_type));
    this.readRounds();
  }

  private readRounds(): void {
    this.end_time = lumo.DecodeModule.currentRoundEndTime();
    if (this.end_time === NONE) this.next_open_time = lumo.DecodeModule.nextOpenTime();
  }

  private resetView(): void {
    this.showGame(false);
    this.showBigNumber('0', text(TEXT.timeLeft), text(TEXT.seconds));
    this.img_result.visible = false;
    this.lbl_outcome.text = '';
    this.showWholeRange();
    this.updateOtherPlayerDecodeNumber(0);
  }

  private showGame(isPlaying: boolean): void {
    this.showRivals(isPlaying);
    this.group_before.visible = !isPlaying;
    this.group_game_info.visible = isPlaying;
    this.group_match.y = isPlaying ? BUTTON_Y.match : BUTTON_Y.before;
  }

  private showWholeRange(): void {
    const whole = `${this.setting('Decode_Num_Min')} - ${this.setting('Decode_Num_Max')}`;
    this.range_up_title.text = this.range_down_title.text = text(TEXT.range);
    this.range_up.text = this.range_down.text = whole;
  }

  private showBigNumber(number: string, before = '', after = ''): void {
    this.decode_time.text = number;
    this.decode_time_L.text = before;
    this.decode_time_R.text = after;
  }

  /**
   * After construction the state changes nowhere else, so picture, label and lock keep in step
   * with it.
   */
  private setButtonState(state: DecodeButtonState): void {
    const { plate, sign, words } = buttonLooks[state];
    this.button_state = state;
    this.img_match.source = plate;
    this.img_match_text.source = sign;
    this.img_match_text.visible = sign !== '';
    this.lbl_match.text = text(words);
    // `CONFIRM_CODE` is the one state with free wheels, so `is_my_turn` and the button agree.
    this.lockDecodeLock(state !== DecodeButtonState.CONFIRM_CODE);
  }

  // ── The room ───────────────────────────────────────────────────────────────────────────────────────────────────

  private updateGameInfo(info: DecodeRoom): void {
    this.decode_info = info;
    const [a, b] = [info.team_a?.players ?? [], info.team_b?.players ?? []];
    // Must be settled before ranges, results or seats are read, since all of them are told by team
    // a and b and shown as own and others. A player found in neither list is treated as one of
    // team b.
    this.is_team_a = a.some((player) => this.isMe(player));
    [this.my_team, this.opponent_team] = this.is_team_a ? [a, b] : [b, a];
  }

  private updateDecodeRoleInfo(): void {
    this.seatRow(this.roles_up, this.opponent_team, 'up');
    this.seatRow(this.roles_down, this.my_team, 'down');
  }

  private updateRange({ range_a, range_b }: DecodeRoom): void {
    const [own, others] = this.is_team_a ? [range_a, range_b] : [range_b, range_a];
    // The server's "100-500" is shown as "100 - 500". The rivals' range stands above, the own one
    // below, like the seats.
    this.range_up.text = (others ?? '').replace('-', ' - ');
    this.range_down.text = (own ?? '').replace('-', ' - ');
  }

  private applyRoom(info: DecodeRoom): void {
    this.updateGameInfo(info);
    this.updateDecodeRoleInfo();
    this.updateRange(info);
    this.markTurn(info.step);
  }

  /** Both teams' player of the step; at the last step the whole own team. */
  private markTurn(step: number): void {
    // Steps count from 1 and seats from 0, so step 2 marks index 1 in both rows. At the last step
    // the rivals' row has no mark at all.
    const isLast = step === DecodeStepType.ROUND_LAST;
    for (const [n, role] of this.roles_up.entries()) role.setSelected(!isLast && n === step - 1);
    for (const [n, role] of this.roles_down.entries()) role.setSelected(isLast || n === step - 1);
  }

  private get step(): number {
    return this.decode_info?.step ?? DecodeStepType.NOT_YET;
  }

  private get isGuessingStep(): boolean {
    return this.step >= DecodeStepType.ROUND_A && this.step <= DecodeStepType.ROUND_C;
  }

  /**
   * The team is the part before the underscore: "a_2" belongs to team a. A missing seat matches
   * neither team.
   */
  private isOwnSeat(seat: string | null): boolean {
    return seat?.split('_')[0] === (this.is_team_a ? 'a' : 'b');
  }

  /** Whose turn it is in a guessing step. */
  private get dialler(): DecodePlayer | undefined {
    // Also undefined when the team has no player at that place, so callers must allow for it.
    return this.isGuessingStep ? this.my_team[this.step - 1] : undefined;
  }

  // ── Asking for a match ─────────────────────────────────────────────────────────────────────────────────────────

  private onInfo({ join_type, info }: GResActivityDecodeInfo): void {
    if (join_type == null) return;
    // A match that was found while this was on its way has begun with its countdown, and may have gone on.
    if (this.game_timer_active && (join_type !== JoinType.GAMEING || !info || info.step <= this.step)) return;
    this.decode_info = info;
    if (join_type === JoinType.NOT_INVOTE) {
      this.setButtonState(DecodeButtonState.READY);
    } else if (join_type === JoinType.MATCHING) this.setButtonState(DecodeButtonState.MATCHING);
    else if (join_type === JoinType.GAMEING && info) this.returnToMatch(info);
  }

  /** Only on the way in: whoever leaves the queue is not put back. */
  private matchAtOnce(joinType: number | null): void {
    // Someone already queued or playing is left alone, and the wish is kept for a later answer.
    if (joinType !== Number(JoinType.NOT_INVOTE) || this.game_timer_active) return;
    if (this.autoMatch) lumo.DecodeModule.GReqActivityDecodeMatch();
    this.autoMatch = false;
  }

  /** The match went on while the screen was closed: who has not guessed yet in this step may do so at once. */
  private returnToMatch(info: DecodeRoom): void {
    this.applyRoom(info);
    // Set before the clock is drawn: from here the ticks show the time of the step, not the
    // countdown before it.
    this.timer_type = DecodeTimerType.GAME;
    this.showGame(true);
    this.showBigNumber('', text(TEXT.timeLeft));
    this.updateGameTime();
    const me = this.my_team.find((player) => this.isMe(player));
    // Outside a guessing step `dialler` is undefined and would equal a `me` that was not found;
    // the test for `me` further down rules that out.
    const isHisTurn = info.step === DecodeStepType.ROUND_LAST || this.dialler === me;
    // A guessing step keeps its guess in `value`, the last step in `last_value`. If there is one
    // already, the wheels stay locked.
    const guess = this.isGuessingStep ? me?.value : me?.last_value;
    // A server may leave out a guess that there is not.
    this.letDial(me !== undefined && isHisTurn && (guess ?? NONE) === NONE);
  }

  private letDial(mayDial: boolean): void {
    this.setButtonState(mayDial ? DecodeButtonState.CONFIRM_CODE : DecodeButtonState.STAND_BY);
  }

  private onMatchClick(): void {
    const { DecodeModule } = lumo;
    if (this.hasJustEnded) return;
    // Confirming and cancelling come before the check for a pending info request, so that both
    // work while it is on its way.
    if (this.button_state === DecodeButtonState.CONFIRM_CODE) this.confirmCode();
    else if (this.button_state === DecodeButtonState.MATCHING) this.cancelMatch();
    // He may be in the queue already.
    else if (isWaiting(ConfigProto.GReqActivityDecodeInfo)) return;
    else if (this.button_state === DecodeButtonState.READY || this.button_state === DecodeButtonState.REMATCH)
      DecodeModule.GReqActivityDecodeMatch();
    // The question for his place was lost.
    else if (this.button_state === DecodeButtonState.NOT_OPEN) DecodeModule.GReqActivityDecodeInfo();
  }

  protected override askAnew(): void {
    // It may still be his turn.
    const dialled = this.is_my_turn ? this.readWheels() : 0;
    // Leaving the running state lets `onInfo` accept an answer for the very step that was on the
    // screen. It also locks the wheels and ends `is_my_turn`, so the number had to be read before.
    if (this.game_timer_active) this.setButtonState(DecodeButtonState.NOT_OPEN);
    this.initData();
    this.resetView();
    // `resetView` has sent the wheels to 0, so the number the player had dialled is put back.
    this.updateOtherPlayerDecodeNumber(dialled);
  }

  protected override cancelMatch(): void {
    lumo.DecodeModule.GReqActivityDecodeCancelMatch();
  }

  private onCancelAnswer(result: number): void {
    // A refusal leaves the state as it is, because the match has begun.
    if (result !== 0) return lumo.MessageTip.AddMessageError(text('match.inGame'));
    // If a match was found in the meantime, its state must not be overwritten.
    if (this.match_check_active) this.setButtonState(DecodeButtonState.READY);
    lumo.MessageTip.AddMessageInfo(text(TEXT.cancelled));
  }

  protected override checkMatchState(): void {
    request(ConfigProto.GReqActivityDecodeCheckMatch, {}, () => {}).for(this, ({ join_type }) =>
      this.hearWhetherWaiting(join_type),
    );
  }

  private onKick(): void {
    lumo.MessageTip.AddMessageError(text(TEXT.noMatch));
    // From this state a tap on the button asks for a new match.
    this.setButtonState(DecodeButtonState.REMATCH);
  }

  // ── The course of a match ──────────────────────────────────────────────────────────────────────────────────────

  private onMatchFound(room: DecodeRoom | null): void {
    if (!room) return;
    // The result of the last one may still be on show.
    this.emptyPlaces();
    // Must come before `awaitTurn`, which shows the match again after this has hidden it. The
    // room's own ranges are not applied here, so the labels keep the whole range.
    this.resetView();
    this.updateGameInfo(room);
    this.updateDecodeRoleInfo();
    this.markTurn(room.step);
    this.awaitTurn();
  }

  private onStepChange(room: DecodeRoom | null): void {
    if (!room) return;
    const isOver = room.step >= DecodeStepType.END;
    // The settlement is on show, and tells more.
    if (isOver && !this.game_timer_active) return;
    // A guess that is still on its way was made in time as far as the player knows, so he is not
    // told that he was too late. This is asked before `awaitTurn`, which replaces `CONFIRM_CODE`
    // and with it the sign that it was his turn.
    const hasConfirmed = isWaiting(ConfigProto.GReqActivityDecodeGuess);
    if (this.button_state === DecodeButtonState.CONFIRM_CODE && !hasConfirmed)
      lumo.MessageTip.AddMessageInfo(text(TEXT.tooLate));
    this.applyRoom(room);
    // After the last step no countdown starts; the settlement brings the next state.
    if (!isOver) this.awaitTurn();
  }

  private awaitTurn(): void {
    // Set before `updateStepTime`, which may move on to `GAME` at once if the time has already run
    // out. In the other order that change would be lost.
    this.timer_type = DecodeTimerType.READY;
    this.showGame(true);
    this.updateStepTime();
  }

  private onSettle({ room_info, real_value, result_A, result_B, win }: GResActivityDecodeSettle): void {
    // Without a room the teams last known stay in place.
    if (room_info) this.updateGameInfo(room_info);
    this.updateDecodeRoleInfo();
    // Takes the match out of the running states, so the next tick does not write a countdown over
    // the code.
    this.setButtonState(DecodeButtonState.REMATCH);
    this.hasJustEnded = true;
    this.after(LATE_TAP, () => (this.hasJustEnded = false));
    this.showGame(true);
    this.lbl_decode_tips.text = text(TEXT.codeWas);
    this.showBigNumber(String(real_value));
    this.range_up_title.text = this.range_down_title.text = text(TEXT.bestGuess);
    const [own, others] = this.is_team_a ? [result_A, result_B] : [result_B, result_A];
    // A team that never guessed has no result.
    const told = (result: number | null): string => (result === null || result < 0 ? '–' : String(result));
    this.range_up.text = told(others);
    this.range_down.text = told(own);
    this.img_result.source = win ? 'DecodeGame_WIN_png' : 'DecodeGame_LOSE_png';
    this.img_result.visible = true;
    this.lbl_outcome.text = text(win ? 'teamWar.won' : 'teamWar.lost');
    const { Activity_Decode_Win_Reward: won, Activity_Decode_Lose_Reward: lost } = lumo.Config.SystemStr;
    // The count known at this moment; the fresh one is asked for at the end of this method.
    const played = lumo.DecodeModule.activity_data?.join_times ?? 0;
    this.tellReward((win ? won : lost)?.Value, played, this.setting('Decode_Get_Reward_Times'));
    lumo.ActivityData.getActivityDetailedInfo([lumo.ActivityTyps.DecodeNumber]);
  }

  private checkRewardLimit(): void {
    const played = lumo.DecodeModule.activity_data?.join_times ?? 0;
    // The message comes after the limit is passed, not when it is reached: with a limit of 10,
    // match 10 is silent and match 11 is not.
    if (played > this.setting('Decode_Get_Reward_Times')) lumo.MessageTip.AddMessageInfo(text(TEXT.noMoreRewards));
  }

  // ── Second by second ───────────────────────────────────────────────────────────────────────────────────────────

  private updateTimer(): void {
    // Outside a match neither countdown is touched, which lets the settlement stay on show.
    if (this.game_timer_active) {
      if (this.timer_type === DecodeTimerType.READY) this.updateStepTime();
      else this.updateGameTime();
    }
    this.keepInTouch();
    if (this.group_activity_info.visible) this.showRound();
    this.showWords();
  }

  private showRound(): void {
    this.readRounds();
    // While a round runs its end is counted down to, otherwise the start of the next one.
    const [key, until] = this.end_time > NONE ? [TEXT.roundEnds, this.end_time] : [TEXT.nextRound, this.next_open_time];
    this.lbl_time.text = text(key) + lumo.Utils.formatTime(Math.max(0, until - this.now));
  }

  private leftOf(key: string): number {
    // With a start of 1000, a setting of 5 and a clock of 1003 this gives 2, and from 1005 on it
    // gives 0. Both countdowns are measured from the same start, so the time before the dials are
    // free is part of the time of the step.
    return Math.max(0, (this.decode_info?.step_start_time ?? 0) + this.setting(key) - this.now);
  }

  /** Before the dials are free. */
  private updateStepTime(): void {
    // Keeps the wheels locked, and keeps the match among the running states so that the ticks go
    // on.
    this.setButtonState(DecodeButtonState.STAND_BY);
    const left = this.leftOf('Decode_Transition_Time');
    if (left > 0) {
      this.lbl_decode_tips.text = text(this.step === DecodeStepType.ROUND_A ? TEXT.begins : TEXT.nextPlayer);
      this.showBigNumber(String(left), text(TEXT.timeLeft), text(TEXT.seconds));
      return;
    }
    // In a guessing step one player of the team may dial; in the last step all of them may.
    const mayDial = !this.isGuessingStep || (this.dialler !== undefined && this.isMe(this.dialler));
    if (this.isGuessingStep && mayDial) lumo.MessageTip.AddMessageInfo(text(TEXT.dialsAreYours));
    // The numbers of the earlier steps make room for the guesses of the last one.
    if (this.step === DecodeStepType.ROUND_LAST) for (const role of this.roles) role.setDecodeNumberText('');
    this.letDial(mayDial);
    // Ends the calls of this method until the next step, so the messages and the unlocking above
    // happen once for each step.
    this.timer_type = DecodeTimerType.GAME;
    this.updateGameTime();
  }

  private updateGameTime(): void {
    this.showBigNumber(lumo.Utils.formatTime(this.leftOf('Decode_Step_Time')));
    // A step whose player is missing leaves the former hint standing.
    const { dialler } = this;
    if (this.step === DecodeStepType.ROUND_LAST) this.lbl_decode_tips.text = text(TEXT.lastChance);
    else if (dialler)
      this.lbl_decode_tips.text = this.isMe(dialler) ? text(TEXT.yourTurn) : text(TEXT.othersTurn, dialler.nick ?? '');
  }

  // ── The wheels ─────────────────────────────────────────────────────────────────────────────────────────────────

  private lockDecodeLock(lock: boolean): void {
    // Each change makes the figures anew, and this is asked every second.
    if (this.group_scroller.touchChildren !== lock) return;
    this.is_my_turn = !lock;
    this.group_scroller.touchChildren = !lock;
    for (const wheel of this.wheels) wheel.lock = lock;
  }

  private readWheels(): number {
    // The first wheel holds the highest figure: 4, 0 and 7 become 4, then 40, then 407.
    return this.wheels.reduce((number, wheel) => 10 * number + wheel.read(), 0);
  }

  private onDialled(): void {
    // The dials may have been locked under the finger.
    if (!this.is_my_turn) return;
    // The wheel that has just been let go may still be snapping into place; `read` then gives the
    // figure it is turning to.
    this.select_number = this.readWheels();
    lumo.DecodeModule.GReqActivityDecodeAttemptGuess(this.select_number);
  }

  private updateOtherPlayerDecodeNumber(number: number): void {
    this.select_number = number;
    // The reverse of `readWheels`. With `TEAM` at 3, the number 407 is divided by 100, 10 and 1,
    // which leaves 4, 0 and 7 as last figures. The formula therefore needs `TEAM` to equal the
    // number of wheels.
    for (const [n, wheel] of this.wheels.entries()) wheel.turnTo(Math.floor(number / 10 ** (TEAM - 1 - n)) % 10);
  }

  private confirmCode(): void {
    // The pending request is checked so that a second tap does not send a second guess.
    if (!this.is_my_turn || !this.decode_info || isWaiting(ConfigProto.GReqActivityDecodeGuess)) return;
    // A wheel that still rolls counts as it stands.
    this.select_number = this.readWheels();
    const { range_a, range_b } = this.decode_info;
    const [least, most] = ((this.is_team_a ? range_a : range_b) ?? '').split('-').map(Number);
    // Both ends of the range are allowed: with "100-500", 100 and 500 pass, while 99 and 501 are
    // refused here without a request.
    if (this.select_number > most || this.select_number < least)
      return lumo.MessageTip.AddMessageError(text(TEXT.outOfRange));
    this.guessed = this.select_number;
    lumo.DecodeModule.GReqActivityDecodeGuess(this.guessed);
  }

  private showGuess(seat: string | null, value: number): void {
    // Only the own row is searched; a seat that is not in it changes nothing.
    const role = this.roles_down.find((one) => one.seat === seat);
    role?.setSelected(false);
    role?.setDecodeNumberText(String(value));
  }

  private showTrend(trend: number): void {
    // The looks for a verdict are numbered from 10 up: a trend of 2 gives state 12, which needs
    // its entry in `buttonLooks`. Without a trend the button goes back to waiting.
    this.setButtonState(trend > 0 ? 10 + trend : DecodeButtonState.STAND_BY);
  }

  private onOwnGuess({ result, trend }: GResActivityDecodeGuess): void {
    // The guess may have ended the step or the match, which is told before the verdict, and with the number.
    if (!this.game_timer_active || this.timer_type !== DecodeTimerType.GAME) return;
    // A guess that was not accepted is shown without a trend.
    this.showTrend(result === 0 ? trend : 0);
    const me = this.my_team.find((player) => this.isMe(player));
    // Uses the number kept at confirmation, because the wheels may have moved on since.
    if (me) this.showGuess(me.seat, this.guessed);
  }

  private onOtherGuess({ seat, value, trend }: GResActivityDecodeOtherGuess): void {
    if (!this.isOwnSeat(seat)) return;
    // In the last step the whole team dials at the same time, so a teammate's guess must not turn
    // the player's own wheels; it is shown beside his seat alone.
    if (this.isGuessingStep && this.game_timer_active) {
      this.updateOtherPlayerDecodeNumber(value);
      this.showTrend(trend);
    }
    this.showGuess(seat, value);
  }

  private onAttempt({ seat, value }: GResActivityDecodeAttemptGuess): void {
    // Follows a teammate's dials while the player just watches. On his own turn, or when all dial
    // at once, this would pull the wheels from under his fingers.
    if (this.isOwnSeat(seat) && !this.is_my_turn && this.step !== DecodeStepType.ROUND_LAST)
      this.updateOtherPlayerDecodeNumber(value);
  }

  // ── Words and prizes ───────────────────────────────────────────────────────────────────────────────────────────

  /** Chinese signs are twice as wide as letters. */
  private onInputChang(): void {
    const most = Number(lumo.Config.System.Chat_Limit_Word?.Value);
    let words = this.InputContent.text;
    // Cuts from the end, one character at a time, until the measured width fits, so a wide sign at
    // the end may free more room than was needed.
    while (lumo.Utils.getStringLength(words) > most) words = words.slice(0, -1);
    if (words !== this.InputContent.text) this.InputContent.text = words;
  }

  protected override sendWords(words: string): void {
    lumo.DecodeModule.GReqActivtyDecodeChat(words);
  }

  private onRulesClick(): void {
    notify(lumo.ActivityCommand.DecodeRewardView);
  }
}
