import { text } from '../../core/words.ts';
import type { Stop } from '../../core/chores.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { List } from '../../engine/kit/List.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { TextInput } from '../../engine/kit/TextInput.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';

const SEND = 742015;
/** Of a slide or a fade. */
const SHORTLY = 200;

/** What was swallowed by a line that ended, by its talk. */
const lost = new Map<string, string>();

/** What all chat windows have: a list that follows its last line, a field with faces, and Send with its cooldown. */
export abstract class ChatWindow<Line extends object, Data = unknown> extends BasePanel<Data> {
  declare scrView: Scroller;
  declare chatListView: List;
  declare InputContent: TextInput;
  declare BtnSend: ComButton;
  declare BtnFace: Group;
  declare grpFaceBg: Group;
  /** Each is named by its face's code. */
  declare grpFaces: Group;

  /** Seconds until the next line may be sent. */
  protected send_ready_time = 0;
  /** Whether a finger lies on the list. */
  protected isHeld = false;
  private disable_timer: Stop | null = null;
  /** What moves the list to its end. The scroller itself ends its tweens whenever it is placed. */
  private readonly slide = { isOn: false };

  override onCreate(): void {
    super.onCreate();
    this.chatListView.isLog = true;
    this.BtnSend.text = text(SEND);
    this.InputContent.text = lost.get(this.talk) ?? '';
    this.tap(this.BtnSend, this.sendClick);
    this.tap(this.BtnFace, this.faceShowClick, { spring: true });
    this.addEventOnGroupChild(this.grpFaces, this.faceSelect);
    this.listen(this.InputContent, TextInput.CHANGE, this.onInputChang);
    this.listen(this.InputContent, TextInput.ENTER, this.sendClick);
    this.listen(this, TouchEvent.TAP, ({ target }) => this.panelClick(target as DisplayObject));
    this.listen(this.scrView, TouchEvent.BEGIN, this.hold);
    for (const type of [TouchEvent.END, TouchEvent.RELEASE_OUTSIDE]) {
      const release = (): void => void (this.isHeld = false);
      const stage = this.stage!;
      // The scroller claims a finger that drags, and only the stage still hears of it.
      stage.on(type, release, this, true);
      this.atEnd(() => stage.off(type, release, this, true));
    }
    this.listen(this.scrView, Scroller.CHANGE, () => lumo.PurchaseTipsView.instance.hideTips());
  }

  /** Each child is a button, known by its name. */
  protected addEventOnGroupChild(group: Group, chosen: (name: string) => void): void {
    for (const button of group.children) this.tap(button, () => chosen.call(this, button.name), { spring: true });
  }

  /** Nobody in particular, where all can hear. */
  abstract readonly partner: number | null;

  protected abstract sendClick(): void;

  /** The cooldown has begun or ended. */
  protected abstract showSendState(): void;

  /** Any tap puts away what floats over the window, unless it is meant for that. */
  protected panelClick(target: DisplayObject): void {
    if (!this.grpFaceBg.contains(target) && !this.BtnFace.contains(target)) this.showFaces(false);
  }

  // ── The list ───────────────────────────────────────────────────────────────────────────────────────────────────

  protected get lines(): readonly Line[] {
    return (this.chatListView.dataSource?.source ?? []) as readonly Line[];
  }

  /** What the player is reading stays in its place when older lines go. False if they are the lines it had. */
  protected showLines(lines: readonly Line[]): boolean {
    const { chatListView: list, lines: before } = this;
    if (list.dataSource && lines.length === before.length && lines.every((line, n) => line === before[n])) return false;
    const kept = before.findIndex((line) => lines.includes(line));
    const [wasAt, scrollY] = [list.startOf(kept), this.scrView.scrollY];
    list.dataSource = lines;
    const shift = kept < 0 ? 0 : list.startOf(lines.indexOf(before[kept])) - wasAt;
    if (shift) this.scrView.scrollY = Math.max(0, scrollY + shift);
    this.validateNow();
    return true;
  }

  /** Within about one row of the end, or on the way there. */
  protected get isAtEnd(): boolean {
    const { scrView, chatListView, lines } = this;
    const lastRow = scrView.contentHeight - chatListView.startOf(lines.length - 1);
    return !this.isHeld && (this.slide.isOn || scrView.maxScrollY - scrView.scrollY < Math.max(1, lastRow));
  }

  protected jumpToEnd(): void {
    this.stopSliding();
    this.scrView.scrollY = this.scrView.maxScrollY;
  }

  protected slideToEnd(): void {
    this.stopSliding();
    const { scrView, slide } = this;
    const way = scrView.maxScrollY - scrView.scrollY;
    if (way <= 0) return;
    slide.isOn = true;
    this.tween(slide)
      .follow(SHORTLY, (share) => (scrView.scrollY = scrView.maxScrollY - way * (1 - share)))
      .call(() => (slide.isOn = false));
  }

  protected stopSliding(): void {
    Tween.removeTweens(this.slide);
    this.slide.isOn = false;
  }

  private hold(): void {
    this.isHeld = true;
    this.stopSliding();
  }

  // ── Writing ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** What stands in the field, which is emptied. */
  protected takeInput(): string {
    const said = this.InputContent.text;
    this.InputContent.text = '';
    lost.delete(this.talk);
    this.showFaces(false);
    return said;
  }

  /** For a line that did not get through: it comes back into the field, also when the player has to log in again. */
  protected giveBack(said: string): void {
    lost.set(this.talk, said);
    if (!this.m_bIsClose) this.InputContent.text ||= said;
  }

  /** Who speaks, and to whom. */
  private get talk(): string {
    return `${lumo.RoleData.RoleID} ${this.partner}`;
  }

  private onInputChang(): void {
    const fitting = subString(this.InputContent.text, wordLimit());
    if (fitting !== this.InputContent.text) this.InputContent.text = fitting;
  }

  protected faceShowClick(): void {
    this.showFaces(!this.grpFaceBg.touchChildren);
  }

  /** A face is added whole or not at all. */
  private faceSelect(code: string): void {
    const longer = `${this.InputContent.text}\\${code}`;
    if (subString(longer, wordLimit()) === longer) this.InputContent.text = longer;
  }

  protected showFaces(isShown: boolean): void {
    const panel = this.grpFaceBg;
    if (isShown === panel.touchChildren) return;
    Tween.removeTweens(panel);
    panel.touchChildren = isShown;
    panel.visible = true;
    this.tween(panel)
      .to({ alpha: isShown ? 1 : 0 }, SHORTLY)
      .call(() => (panel.visible = isShown));
  }

  // ── The cooldown ───────────────────────────────────────────────────────────────────────────────────────────────

  protected StartTimer(): void {
    this.StopTimer();
    this.disable_timer = this.every(1000, this.send_ready_callback);
    this.countDown(Number(lumo.Config.System.Chat_Limit_Time?.Value) || 0);
  }

  private StopTimer(): void {
    this.disable_timer?.();
    this.disable_timer = null;
  }

  private send_ready_callback(): void {
    this.countDown(this.send_ready_time - 1);
  }

  private countDown(seconds: number): void {
    this.send_ready_time = Math.max(0, seconds);
    if (!this.send_ready_time) this.StopTimer();
    this.BtnSend.text = this.send_ready_time ? `${text(SEND)}(${seconds})` : text(SEND);
    this.showSendState();
  }
}
const wordLimit = (): number => Number(lumo.Config.System.Chat_Limit_Word?.Value) || Infinity;

/** As much of it as the limit allows; a wide character counts twice. */
function subString(said: string, limit: number): string {
  let length = 0;
  return Array.from(said)
    .filter((letter) => (length += lumo.Utils.getStringLength(letter)) <= limit)
    .join('');
}
