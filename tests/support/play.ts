import { onTestFinished } from 'vitest';
import type { Beginning } from '../../practice/accounts.ts';
import { Manners } from '../../practice/manners/Manners.ts';
import type { Player } from '../../practice/Player.ts';
import { PLAIN_MESSAGE, type PushFields, type PushName, type RequestName, requestId } from '../../practice/rule.ts';
import { skipOpening } from '../../practice/task/opening.ts';
import type { World } from '../../practice/world.ts';
import type { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import type { ItemRenderer } from '../../src/engine/kit/ItemRenderer.ts';
import type { List } from '../../src/engine/kit/List.ts';
import { Scroller } from '../../src/engine/kit/Scroller.ts';
import { taps } from '../../src/engine/display/TouchInput.ts';
import { Screen } from '../../src/engine/platform/Screen.ts';
import { setReporter } from '../../src/engine/report.ts';
import { lateScreens } from '../../src/core/lateScreens.ts';
import { shell } from '../../src/core/platform/shell.ts';
import { classNameOf, lumo } from '../../src/lumo.ts';
import { ConfigProto } from '../../src/net/ConfigProto.ts';
import type { GPanel } from '../../src/ui/panel/GPanel.ts';
import { aim, type Point, type Target } from './play/aim.ts';
import { Backstage } from './play/Backstage.ts';
import { device } from './play/device.ts';
import { lineage, read, shown } from './play/looking.ts';

export { read, shown };
export type { Target };

export interface PlayOptions {
  /** Whose company: the grown one unless said otherwise. */
  like?: Beginning;
  language?: 'Cn' | 'En';
  /** The moment at which the test begins, in milliseconds since 1970. */
  at?: number;
  /** Changes the world before the client sees it. */
  given?: (player: Player, world: World) => void;
  /** False stays on the login screen. */
  login?: boolean;
  /** Brings the code of all screens behind the main one; soon after it, unless said otherwise. */
  download?: () => Promise<void>;
  /** A young company meets the opening dialogue; otherwise it begins after it. */
  opening?: boolean;
  /** Names what `given` does, where it does the same to many worlds: what follows from it is worked out once. */
  givenName?: string;
  /** Other habits of the server, as `Manners.of` reads them: "late+large/7"; '' for our own, where seconds count. */
  manners?: string;
  /** Somebody in whose world this one plays too; see `playBeside`. */
  beside?: Playing;
}

type Request = RequestName | number;
type Class<T> = abstract new (...args: never[]) => T;

/** How long a finger stays down, and how long panels take to come and go, in milliseconds. */
const PRESS = 100;
const SETTLE = 400;
/** Nobody answers a question sooner after it has come. */
const READING = 300;
/** So long a player waits for a control that is still on its way in. */
const PATIENCE = 1500;
/** Seconds, each minute of which is run through. */
const LONGEST_SKIP = 40 * 86_400;
/** A step of this length waits for a late server, too; a longer one is meant to be just so long, but for a tunnel. */
const STEP = { from: 100, to: 500 };
/** After so long a request is given up, and what is then asked in its place takes its time as well. */
const GIVEN_UP = 10_000;
/** The server's habits in this run, unless a test says others. */
const { MANNERS = '' } = process.env;

let current: Playing | undefined;
const endCurrent = async (): Promise<void> => current?.end();

/**
 * The whole client, logged in to a practice world of its own: no browser, no socket, and time that waits for the test.
 * It ends with the test, or with the next call.
 */
export async function play(options: PlayOptions = {}): Promise<Playing> {
  await endCurrent();
  const game = (current = new Playing(options));
  onTestFinished(endCurrent);
  const { like = 'complete', language = 'Cn', at = '', opening = false, given, givenName = '' } = options;
  const isKnown = options.login !== false && !options.beside && (givenName || !given);
  device.withholdScreens(options.download);
  if (isKnown) game.backstage.beginLogin([like, language, at, opening, givenName, game.manners].join());
  await game.visit();
  if (options.login ?? true) await game.enter();
  game.backstage.endLogin(game.player, !game.faults.length);
  return game;
}

export class Playing {
  /** The player as the rules meet it. */
  player: Player;
  /** What has gone wrong so far. Whatever is left here at the end fails the test. */
  readonly faults: string[] = [];
  /** Every floating message so far, oldest first. */
  readonly toasts: string[] = [];
  readonly backstage: Backstage;
  readonly manners: Manners;
  readonly stage = device.stage;
  readonly time = device.time;
  private readonly seenToasts = new WeakSet<object>(lumo.MessageTip.m_pQueue);
  private readonly reporterBefore = setReporter((message, error) => {
    this.complain(error === undefined ? message : `${message}: ${(error as Error)?.stack ?? String(error)}`);
  });

  constructor({ like = 'complete', language = 'Cn', at, given, opening, manners = MANNERS, beside }: PlayOptions) {
    device.setDate(at);
    this.manners = Manners.of(manners);
    this.backstage = beside?.backstage ?? new Backstage((fault) => this.complain(fault), this.manners, this.time);
    device.reset(this.backstage, this.manners.has('app'));
    lumo.LocalData.setData('LanguageType', language === 'En' ? 3 : 1);
    this.player = this.backstage.openAccount(like);
    if (!opening) skipOpening(this.player);
    given?.(this.player, this.world);
  }

  get world(): World {
    return this.backstage.world;
  }

  // ── Looking ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** The uppermost panel or its chosen page; given a class, the uppermost one of it that is shown. Fails without one. */
  view<V extends DisplayObject = GPanel>(type?: Class<V>): V {
    const panel = lumo.UpManager.CurrentPanel;
    const page = panel instanceof lumo.PopTabView ? panel.SelectView : panel;
    const view = type ? shown(this.stage).findLast((object) => object instanceof type) : page;
    if (view) return view as V;
    return this.fail(type ? `No ${classNameOf(type)} is shown` : 'No panel is open');
  }

  /** Whether a view of that class is on the screen. */
  shows(type: Class<DisplayObject>): boolean {
    return shown(this.stage).some((object) => object instanceof type);
  }

  /** What an object says, a line for each label; without one, the uppermost panel with its frame, or else the screen. */
  read(object: DisplayObject = lumo.UpManager.CurrentPanel ?? this.stage): string {
    return read(object).join('\n');
  }

  /** The row for that place of a list, scrolled into view. */
  row<R extends ItemRenderer = ItemRenderer>(list: List, index: number): R {
    const scroller = lineage(list).find((above) => above instanceof Scroller);
    if (scroller && !list.rowAt(index)) {
      scroller.scrollX = Math.min(list.startOf(index), scroller.maxScrollX);
      scroller.scrollY = Math.min(list.startOf(index), scroller.maxScrollY);
      this.time.frames(2);
    }
    return (list.rowAt(index) as R | null) ?? this.fail(`The list has no row ${index}`);
  }

  /** The names of the requests sent since the login, oldest first. */
  get requests(): string[] {
    return this.backstage.requests.map(({ name }) => name);
  }

  // ── Acting ─────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Sends the notification that opens a screen, and answers the screen. */
  async open<V extends GPanel = GPanel>(note: string, body?: unknown): Promise<V> {
    // As the button does that leads there.
    taps.hear(() => lumo.ApplicationFacade.sendNotification(note, body));
    await this.wait();
    if (!lumo.UpManager.CurrentPanel && !lumo.AppFacade.getInstance().hasCommand(note)) {
      this.fail(`No command answers "${note}": src/core/StartupCommand.ts has the list of them`);
    }
    return this.view<V>();
  }

  /**
   * Touches the target as a finger does, and lets the game answer. Fails where no finger could. A page that is busy hears
   * of it so `late`.
   */
  async tap(target: Target | null | undefined, { hold = PRESS, wait = SETTLE, late = 0 } = {}): Promise<void> {
    const { x, y } = await this.reach(target);
    device.touch.begin(1, x, y, this.time.now() - late);
    await this.pass(hold);
    device.touch.end(1, x, y, this.time.now() - late);
    await this.wait(wait);
  }

  /** Why the target cannot be tapped now; nothing when it can. */
  obstacle(target: Target): string | undefined {
    const place = aim(target);
    return typeof place === 'string' ? place : undefined;
  }

  /** Moves a finger from the target by so much, or to another target, and rests before it lets go. */
  async drag(from: Target, way: { by: Partial<Point> } | { to: Target }): Promise<void> {
    const start = await this.reach(from);
    const end = 'to' in way ? await this.reach(way.to) : { x: start.x + (way.by.x ?? 0), y: start.y + (way.by.y ?? 0) };
    device.touch.begin(1, start.x, start.y);
    for (let step = 1; step <= 10; step++) {
      this.time.frames(1);
      device.touch.move(1, start.x + ((end.x - start.x) * step) / 10, start.y + ((end.y - start.y) * step) / 10);
    }
    await this.pass(200);
    device.touch.end(1, end.x, end.y);
    await this.wait();
  }

  /** Moves a finger evenly and lifts it on the way. The page is busy: it hears only every so many milliseconds of it. */
  async swipe(from: Target, by: Partial<Point>, { takes, busy }: { takes: number; busy: number }): Promise<void> {
    const start = await this.reach(from);
    const began = this.time.now();
    device.touch.begin(1, start.x, start.y);
    for (let passed = 0; passed < takes;) {
      await this.pass(busy);
      passed = Math.min(takes, this.time.now() - began);
      const [x, y] = [by.x ?? 0, by.y ?? 0].map((way) => (way * passed) / takes);
      device.touch.move(1, start.x + x, start.y + y, began + passed);
    }
    device.touch.end(1, start.x + (by.x ?? 0), start.y + (by.y ?? 0), began + takes);
    await this.wait();
  }

  /** Taps a field, replaces its text and leaves it; with `enter`, by the key that sends. */
  async type(field: Target, text: string, { enter = false } = {}): Promise<void> {
    await this.tap(field, { wait: 50 });
    if (!device.keyboard.type(text)) this.fail('The tap opened no field to type in');
    if (enter) device.keyboard.enter();
    device.keyboard.leave();
    await this.wait(enter ? SETTLE : 50);
  }

  /** Says yes to the dialog, and answers what it had asked. */
  confirm(): Promise<string> {
    return this.answer('btnOk');
  }

  cancel(): Promise<string> {
    return this.answer('btnNo');
  }

  /** Leaves the uppermost panel by its cross or its arrow. */
  async close(): Promise<void> {
    const buttons = [lumo.UpManager.getCloseBtn(), lumo.UpManager.getBackBtn()];
    await this.tap(buttons.find((button) => button && !this.obstacle(button)) ?? buttons[0]);
  }

  /** Watches and taps away all celebrations, and answers what each of them said. */
  async celebrate(): Promise<string[]> {
    const said = new Map<DisplayObject, string>();
    const { effectLevel } = lumo.AppMediator.app();
    for (let taps = 0; ; taps++) {
      const effect = effectLevel.children.findLast((one) => one.visible);
      if (!effect) return [...said.values()];
      if (taps === 50) this.fail(`${classNameOf(effect)} cannot be tapped away`);
      const text = this.read(effect);
      if (text.length >= (said.get(effect)?.length ?? 0)) said.set(effect, text);
      // One that has let so many taps pass waits for its button.
      const buttons = taps >= 30 ? shown(effect).filter((one) => one instanceof lumo.ComButton) : [];
      const button = buttons.find((one) => !this.obstacle(one));
      await this.tap(button ?? { x: this.stage.width / 2, y: this.stage.height - 20 });
    }
  }

  /** Changes the window: the stage is always 750 wide, and as high as its shape makes it. */
  async resize(height: number): Promise<void> {
    this.stage.resizeTo(this.stage.width, height);
    await this.wait();
  }

  // ── Time ───────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Lets time pass frame by frame. */
  async wait(milliseconds = SETTLE): Promise<void> {
    await this.pass(milliseconds);
    const { longestSilence } = this.manners;
    const isStep = milliseconds >= STEP.from && (milliseconds <= STEP.to || milliseconds >= GIVEN_UP);
    const isPatient = longestSilence ? milliseconds >= STEP.from : this.manners.has('late') && isStep;
    if (!isPatient) return;
    // What has come only just now opens or closes a window as well.
    const isSettled = (): boolean => this.backstage.silence >= Math.min(milliseconds, STEP.to);
    for (let waited = 0; !isSettled() && waited < PATIENCE + longestSilence; waited += 50) await this.pass(50);
  }

  private async pass(milliseconds: number): Promise<void> {
    await device.pass(milliseconds, () => {
      this.backstage.tick();
      this.noteToasts();
    });
  }

  /** Waits until something holds; fails when it does not within so many milliseconds of the game. */
  async until(holds: () => unknown, patience = 20_000): Promise<void> {
    for (let waited = 0; !holds(); waited += 20) {
      if (waited >= patience + this.manners.longestSilence) this.fail(`It never came to ${String(holds)}`);
      await this.wait(20);
    }
  }

  /** Lets a long time pass for client and world, as behind another window: timers run, frames do not. */
  async skip({ days = 0, hours = 0, minutes = 0, seconds = 0 }): Promise<void> {
    const length = ((days * 24 + hours) * 60 + minutes) * 60 + seconds;
    if (length > LONGEST_SKIP) {
      this.fail('More than 40 days run for minutes: begin later, with `at`, or put what has happened into `given`');
    }
    this.time.skip(length * 1000);
    this.noteToasts();
    await this.wait();
  }

  // ── The server and the line ────────────────────────────────────────────────────────────────────────────────────

  /** The next such request gets an error answer, with a sentence or a code, and changes nothing. */
  refuse(request: Request, why: string | number = 'Refused.'): void {
    if (typeof why === 'number') this.player.trouble.failNext(requestId(request), why);
    else this.player.trouble.failNext(requestId(request), PLAIN_MESSAGE, why);
  }

  /** Such requests are carried out, but their answers wait for `release`. */
  hold(request: Request): void {
    this.player.trouble.hold(requestId(request));
  }

  async release(request: Request): Promise<void> {
    if (!this.player.trouble.release(requestId(request))) this.fail(`No answer to ${request} was held`);
    await this.wait();
  }

  /** The next such request never reaches the server. */
  lose(request: Request): void {
    this.backstage.losses.push(requestId(request));
  }

  /** The next such request is carried out, but its answer never comes. */
  loseAnswer(request: Request): void {
    this.backstage.loseAnswerTo(requestId(request));
  }

  /** The next answer to such a request is so slow that others overtake it. */
  delayAnswer(request: Request, milliseconds: number): void {
    this.backstage.delays.set(ConfigProto.getResProtocol(requestId(request)), milliseconds);
  }

  async push<N extends PushName>(push: N, fields: PushFields<N>): Promise<void> {
    this.player.pushFirst(push, fields);
    await this.wait();
  }

  async cutLine(): Promise<void> {
    this.backstage.cut();
    await this.wait();
  }

  /** On an iPhone: the server hears what happens, its answers and news are lost, and the client makes a new line. */
  async breakLine(meanwhile: () => unknown, wait = SETTLE): Promise<void> {
    lumo.AppConfig.System = 'iOS';
    // In an app, the shell says where it runs.
    Object.assign(shell() ?? {}, { os: 'iOS' });
    this.backstage.isDead = true;
    await meanwhile();
    await this.wait();
    this.backstage.cut('onerror');
    await this.wait(wait);
  }

  /**
   * He looks at something else, and such a page loses its line: the server hears what happens, its answers and news are
   * lost. He is back now, and a new line is on its way.
   */
  async lookAway(meanwhile: () => unknown, { seconds = 5 } = {}): Promise<void> {
    this.backstage.isDead = true;
    await meanwhile();
    this.stage.emit(Screen.DEACTIVATE);
    // An app gives its line up, and so would this client for all games after a first one in an app.
    lumo.CSocket.tryErrNum = 0;
    await this.cutLine();
    await this.skip({ seconds });
    this.stage.emit(Screen.ACTIVATE);
  }

  /** For so long all that client and server say is held back; then it arrives, in order. */
  async tunnel(milliseconds: number, meanwhile: () => unknown): Promise<void> {
    const end = this.time.now() + milliseconds;
    this.backstage.enterTunnel();
    await meanwhile();
    await this.pass(end - this.time.now());
    this.backstage.leaveTunnel();
    await this.wait();
  }

  /** The line stays open, but nothing that either side says arrives any more. A new one that the client makes works. */
  silenceLine(): void {
    this.backstage.enterTunnel();
  }

  // ── Coming and going ───────────────────────────────────────────────────────────────────────────────────────────

  /** Starts the game over in place, as its own dialogs do, and logs in again. */
  async reload(): Promise<void> {
    await this.visit();
    await this.enter();
  }

  /** Goes on as another company of this world: a new one of that kind, or one that was played before. */
  async changeAccount(to: Beginning | Player = 'complete'): Promise<void> {
    this.player = typeof to === 'string' ? this.backstage.openAccount(to) : to;
    if (typeof to === 'string') skipOpening(this.player);
    await this.reload();
  }

  /** Comes to the login screen as somebody who has agreed to the terms before. */
  async visit(): Promise<void> {
    const { client, stage } = device;
    const { name } = this.player.account;
    // An iPhone's app, which `breakLine` makes of any, has other buttons there.
    Object.assign(shell() ?? {}, { os: 'Android' });
    lumo.LocalData.setOpenId(name);
    lumo.LocalData.setData(lumo.SettingData.IsAgreeCb + name, 1);
    if (client.stage) {
      client.reloadGame(true);
    } else {
      stage.addChild(client);
    }
    await this.wait(20);
    await this.until(() => client.m_pLoadControl?.m_pLoadView?.m_pLoginBtn.visible);
  }

  /** Presses the login button, and waits for the main screen or for what a newcomer sees first. */
  async enter(): Promise<void> {
    await this.tap(this.view(lumo.LoadingUI).m_pLoginBtn, { wait: 20 });
    await this.until(() => !lumo.LoadControl.IS_LOADING || this.shows(lumo.CreationScreen));
    await this.wait();
    this.backstage.requests.length = 0;
  }

  /** Takes the faults that a test has caused on purpose; fails when there is none like that. */
  excuse(fault: RegExp): void {
    const others = this.faults.filter((one) => !fault.test(one));
    if (others.length === this.faults.length) this.fail(`There was no fault like ${fault}`);
    this.faults.splice(0, Infinity, ...others);
  }

  /** Logs out, and fails with whatever went wrong on the way. */
  async end(): Promise<void> {
    if (current !== this) return;
    current = undefined;
    try {
      device.touch.cancel(1);
      this.backstage.breakSilence();
      device.client.removeControl();
      lumo.AppMediator.app().restart();
      // A row that a test has laid over the client would take the next player's touches.
      for (const object of this.stage.children.slice(1)) object.removeFromParent();
      // The next file may speak of them before it plays.
      device.giveScreens();
      lateScreens.arrive();
      // What outlives the session and breaks is this test's fault, not the next one's.
      await this.wait(50);
      this.time.skip(20_000);
      await this.wait(50);
    } finally {
      setReporter(this.reporterBefore);
    }
    const how = this.manners.toString();
    if (this.faults.length) {
      throw new Error(`While the game was played${how && ` with MANNERS=${how}`}:\n${this.faults.join('\n')}`);
    }
  }

  private async answer(button: 'btnOk' | 'btnNo'): Promise<string> {
    const dialog = this.view(lumo.UIDialog);
    const asked = this.read(dialog);
    await this.pass(Math.max(0, this.stage.renewedAt + READING - this.time.now()));
    await this.tap(dialog[button]);
    return asked;
  }

  private async reach(target: Target | null | undefined): Promise<Point> {
    for (let waited = 0; ; waited += 100) {
      const place = aim(target);
      if (typeof place !== 'string') return place;
      if (waited >= PATIENCE) this.fail(`Cannot touch it: ${place}`);
      await this.wait(100);
    }
  }

  private noteToasts(): void {
    // What is said of a tunnel is no answer to what a test has done.
    const ofLine = this.manners.has('tunnel')
      ? ['netTip', 'lineIsBack'].map((key) => lumo.Language.getLanguage(key))
      : [];
    for (const toast of lumo.MessageTip.m_pQueue) {
      const words = this.read(toast);
      if (!this.seenToasts.has(toast) && !ofLine.includes(words)) this.toasts.push(words);
      this.seenToasts.add(toast);
    }
  }

  private complain(fault: string): void {
    if (!this.faults.includes(fault)) this.faults.push(fault);
  }

  private fail(why: string): never {
    const screen = this.read().replaceAll('\n', ' | ').slice(0, 300);
    const { unanswered } = this.backstage;
    const waits = unanswered.length ? [`No answer has come to ${unanswered.join(', ')}.`] : [];
    const lines = [`${why}.`, ...waits, `The screen says: ${screen}`, ...this.toasts.slice(-1), ...this.faults];
    throw new Error(lines.join('\n'));
  }
}
