import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { TextInput } from '../../../engine/kit/TextInput.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import type { PopUpComponent } from '../../../ui/panel/PopUpComponent.ts';
import { matchRewards } from './MatchRewardItem.ts';
import type { MatchPlayer, MatchRoleItem } from './MatchRoleItem.ts';
import { TEAM } from './seats.ts';
import { JoinType } from './steps.ts';

const TEXT = {
  ourPlaces: 718521,
  theirPlaces: 718524,
  noMatch: 718556,
  leave: 718557,
  ok: 720453,
  cancel: 720452,
  amount: 710004,
};
const SAY_SOMETHING = 742017;
const CHECK_EVERY = 10;
/** Milliseconds in which nothing lies over the result. */
const RESULT_ALONE = 3000;

/** What the screens of both team matches share: two rows of players who talk, the wait for a match, and the way out. */
export abstract class MatchView<Data = unknown> extends BasePanel<Data> {
  declare bar: PopUpComponent;
  declare lbl_rules: Label;
  declare lbl_tips_one: Rich;
  declare lbl_tips_two: Rich;
  declare group_activity_info: Group;
  declare group_lobby: Group;
  declare group_seats: Group;
  declare group_say: Group;
  declare InputContent: TextInput;
  declare BtnSend: Group;
  declare group_roles_up: Group;
  declare group_roles_down: Group;

  roles_up: MatchRoleItem[] = [];
  roles_down: MatchRoleItem[] = [];
  protected is_my_turn = false;
  protected is_team_a = false;
  /** When the last check was answered. */
  protected last_match_check_time = 0;
  /** Each line has a login of its own. */
  private line = lumo.CSocket.getInstance().getRspLogin();

  /** Whether the player stands in the queue. */
  protected abstract readonly match_check_active: boolean;
  /** Whether a match is under way. */
  protected abstract readonly game_timer_active: boolean;
  protected abstract sendWords(words: string): void;
  protected abstract cancelMatch(): void;
  /** Tells the server that the player still waits. */
  protected abstract checkMatchState(): void;
  /** Back to the lobby, and from there to wherever the server says that the player is. */
  protected abstract askAnew(): void;

  protected get now(): number {
    return lumo.Utils.getServerTime();
  }

  override onCreate(): void {
    super.onCreate();
    lumo.UpManager.IsClickBackClose = false;
    this.bar.setCloseVisible(true);
    this.bar.addCloseListener(this, this.onBackBtn);
    this.bar.addBackListener(this, this.onBackBtn);
    this.tap(this.BtnSend, this.sendClick, { spring: true });
  }

  /** Seats and talk come once rivals are found. */
  protected showRivals(areFound: boolean): void {
    for (const part of [this.group_lobby, this.group_activity_info]) part.visible = !areFound;
    for (const part of [this.group_seats, this.group_say]) part.visible = areFound;
  }

  protected addRoles(row: Group, scale = 1): MatchRoleItem[] {
    return Array.from({ length: TEAM }, () => {
      const role = row.addChild(new lumo.DecodeRoleItem());
      role.scaleX = role.scaleY = scale;
      return role;
    });
  }

  protected get roles(): MatchRoleItem[] {
    return [...this.roles_up, ...this.roles_down];
  }

  protected emptyPlaces(): void {
    for (const [n, role] of this.roles_up.entries()) role.initRoleItem(TEXT.theirPlaces + n, 'up');
    for (const [n, role] of this.roles_down.entries()) role.initRoleItem(TEXT.ourPlaces + n, 'down');
  }

  protected seatRow(row: readonly MatchRoleItem[], players: readonly MatchPlayer[], state: string): void {
    for (const [n, role] of row.entries()) {
      if (!players[n]) continue;
      role.setRoleItem(players[n], state);
      role.highlightName(this.isMe(players[n]));
    }
  }

  protected isMe({ rid }: { rid: number }): boolean {
    return rid === lumo.RoleData.RoleID;
  }

  /** What the match brings, but for its surprise; nothing once the day's rewards are used up. */
  protected tellReward(cell: unknown, playedBefore: number, rewarded: number): void {
    if (playedBefore >= rewarded) return;
    const words = matchRewards(cell).map(({ type, typeId, value }) =>
      text(TEXT.amount, lumo.IconHelper.ActivityRewardName(type, typeId), lumo.Utils.ConvertNumberCommon(value)),
    );
    // Whoever leaves sooner is told on the way out.
    const tell = this.atEnd(() => lumo.MessageTip.AddMessageInfo(text('match.brings', words.join(text('match.and')))));
    this.after(RESULT_ALONE, tell);
  }

  // ── Waiting for a match ────────────────────────────────────────────────────────────────────────────────────────

  protected onMatchAnswer(result: number, refusal: string): void {
    if (result !== 0) return lumo.MessageTip.AddMessageError(text(refusal));
    // Whoever completes the teams is told of the match before the answer.
    if (!this.game_timer_active) this.askAnew();
  }

  protected keepInTouch(): void {
    const line = lumo.CSocket.getInstance().getRspLogin();
    if (line && line !== this.line) {
      this.line = line;
      // Nobody has told what happened while the line was cut.
      if (this.match_check_active || this.game_timer_active) this.askAnew();
    }
    if (this.match_check_active && this.now - this.last_match_check_time > CHECK_EVERY) this.checkMatchState();
  }

  /** A server may have lost whoever waits, or seated him without his hearing of it. */
  protected hearWhetherWaiting(joinType: number): void {
    this.last_match_check_time = this.now;
    if (this.match_check_active && joinType !== Number(JoinType.MATCHING)) this.askAnew();
  }

  // ── Talk ───────────────────────────────────────────────────────────────────────────────────────────────────────

  private sendClick(): void {
    const words = this.InputContent.text;
    this.InputContent.text = '';
    if (!words) return lumo.MessageTip.AddMessageError(text(SAY_SOMETHING));
    this.sendWords(words);
  }

  protected hearWords(speaker: MatchRoleItem | undefined, words: string | null): void {
    speaker?.setChatContent(words ?? '', this.now);
    speaker?.showChatContent(this.now);
  }

  protected showWords(): void {
    for (const role of this.roles) role.showChatContent(this.now);
  }

  // ── The way out: a match goes on without the screen, a place in the queue does not ─────────────────────────────

  protected onBackBtn(): void {
    if (!this.match_check_active) return this.leave();
    const leave = (): void => {
      if (this.match_check_active) this.cancelMatch();
      this.leave();
    };
    lumo.UpManager.ask(text(TEXT.leave), text(TEXT.ok), leave, text(TEXT.noMatch), text(TEXT.cancel));
  }

  private leave(): void {
    lumo.UpManager.close(true, false, true, false);
  }
}
