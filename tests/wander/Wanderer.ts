import { vi } from 'vitest';
import type { Beginning } from '../../practice/accounts.ts';
import { ON_ENTERING } from '../../practice/activity/timetable.ts';
import { diceFor } from '../../practice/kit/Dice.ts';
import { midnight } from '../../practice/kit/time.ts';
import { isRunning } from '../../practice/personalwar/timetable.ts';
import type { Player } from '../../practice/Player.ts';
import { type RequestName, requestId } from '../../practice/rule.ts';
import type { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import { Label, LinkEvent } from '../../src/engine/kit/Label.ts';
import { Scroller } from '../../src/engine/kit/Scroller.ts';
import { HSlider } from '../../src/engine/kit/Slider.ts';
import { TextInput } from '../../src/engine/kit/TextInput.ts';
import { text } from '../../src/core/words.ts';
import { classNameOf, lumo } from '../../src/lumo.ts';
import { onlyAsks } from '../../src/net/protocols.ts';
import { waiting } from '../../src/net/queue.ts';
import { play, type Playing } from '../support/play.ts';
import { lineage, read, shown } from '../support/play/looking.ts';
import { Pupil } from '../support/Pupil.ts';
import { isControl, isFor } from '../tour/controls.ts';
import { books, files } from '../tour/everySample.ts';
import { Leftovers } from '../tour/Leftovers.ts';
import { coveredNeighbours } from '../tour/neighbours.ts';
import { misfits, placesOfTexts, SLY_NAME, wording } from '../tour/reading.ts';
import { samplesIn } from '../tour/sample.ts';
import { isShown, nameOf, partNames, windowOf } from '../tour/sight.ts';
import { Visitor } from '../tour/Visitor.ts';
import { differences as changes } from '../tour/day.ts';
import { mainScreen } from './mainScreen.ts';
import { tracesOf } from './traces.ts';
import { briefly, differences, WayHome } from '../tour/WayHome.ts';

/** A walk that comes out the same each time. */
export interface Walk {
  like: Beginning;
  seed: number;
  /** The first step and the last one; what a step does depends on its number, not on the steps before. */
  from: number;
  to: number;
}

interface Deed {
  weight: number;
  /** Answers what was done, or nothing when there was nothing to do. */
  act(): Promise<string | undefined>;
}

/** After so many steps the wanderer goes home, and sees that all is in order. */
const OUTING = 12;
/** So many milliseconds may coins fly and windows fade before all must be in order. */
const GRACE = 6000;
/** A request is given up after ten seconds of silence. */
const SILENCE = 11;
/** So many seconds pass between two ticks of the client's slow timers. */
const TICK = 30;
/** So many milliseconds after a login the main screen is complete. */
const LATE_NEWS = 4000;
const MONDAY = Date.UTC(2026, 0, 5, 4);
const HOUR = 3_600_000;
const TOLD_TAPS = 14;
const MOST_FAULTS = 12;
/** Screens that lie too deep for chance: a sample knows the way. */
const samples = Object.entries(files).flatMap(([path, file]) => (path.includes('/showcase/') ? [] : samplesIn(file)));
/** What people write into fields, meant well or not. */
const WORDS = ['1', '5', '0', '-3', '12.5', '99999999999', '', ' ', 'Lumo', SLY_NAME, 'x'.repeat(80)];
/**
 * A refusal, a request that never arrives, an answer that never comes back, one that others overtake, and one that comes
 * while he looks away: with it the line is gone.
 */
const MISHAPS = ['refuse', 'lose', 'loseAnswer', 'delayAnswer', 'delayAnswer', 'lookAway', 'lookAway'] as const;
/** By so many milliseconds; after ten seconds the client has given it up. */
const DELAYS = [700, 2500, 5000, 12_000];

/**
 * Somebody who taps whatever there is to tap, writes nonsense, leaves the game alone for hours, has a bad connection
 * and a second company. Now and then all windows are closed, and the game must be in order.
 */
export class Wanderer {
  readonly faults: string[] = [];
  private readonly told = new Set<string>();
  private readonly log: string[] = [];
  private readonly visits = new Map<string, number>();
  readonly visitor: Visitor;
  private readonly wayHome = new WayHome(this);
  private readonly pupil = new Pupil();
  private readonly others: Player[] = [];
  private leftovers = new Leftovers();
  private step = 0;
  private dice = diceFor('wander');
  private mishap: { how: (typeof MISHAPS)[number]; delay: number; struck?: string; frame?: string } | undefined;

  private constructor(
    readonly game: Playing,
    private readonly walk: Walk,
  ) {
    this.visitor = new Visitor(game.stage, (ms) => this.wait(ms));
    game.backstage.beforeRequest = (name, frame) => this.befall(name, Buffer.from(frame).toString('hex'));
  }

  /** Answers what went wrong, each with the taps that led to it. */
  static async send(walk: Walk): Promise<string[]> {
    const chance = diceFor('chance', walk.seed);
    vi.spyOn(Math, 'random').mockImplementation(() => chance.roll());
    const game = await play({
      like: walk.like,
      language: walk.seed % 2 ? 'En' : 'Cn',
      at: MONDAY + walk.seed * 7 * HOUR,
      given: (_, world) => (world.isLively = world.opensItself = true),
    });
    // News outlives a login, and the walk before this one spoke the other language.
    lumo.ChatModel.last_boardcast_info = null;
    const wanderer = new Wanderer(game, walk);
    await wanderer.wander().catch((error: Error) => wanderer.tell(`the walk broke off: ${error.stack}`));
    wanderer.leftovers.stop();
    await game.end().catch((error: Error) => wanderer.tell(`after the logout: ${error.message}`));
    return wanderer.faults;
  }

  get hasLoggedOut(): boolean {
    return lumo.LoadControl.IS_LOADING;
  }

  spares(): boolean {
    return false;
  }

  async wait(milliseconds: number): Promise<void> {
    this.leftovers.look();
    await this.game.wait(milliseconds);
    this.leftovers.look();
    for (const report of this.game.faults.splice(0)) this.tell(briefly(report));
  }

  tell(fault: string): void {
    const kind = fault.replace(/\d+/g, '#').slice(0, 160);
    if (this.told.has(kind)) return;
    this.told.add(kind);
    const { like, seed, from } = this.walk;
    const taps = this.log.slice(-TOLD_TAPS).join('\n    ');
    this.faults.push(`${fault}\n  WANDER=${like}/${seed}/${from}-${this.step} after\n    ${taps}`);
  }

  private async wander(): Promise<void> {
    const { like, seed, from, to } = this.walk;
    for (this.step = from; this.step <= to && this.faults.length < MOST_FAULTS; this.step++) {
      this.dice = diceFor(like, seed, this.step);
      if (this.step % OUTING === 0) {
        await this.goHome();
        if (this.dice.chance(0.5)) await this.goFar();
      }
      await this.takeStep();
    }
    await this.goHome();
    if (!this.faults.length) await this.lookAfresh();
  }

  // ── Steps ──────────────────────────────────────────────────────────────────────────────────────────────────────

  private readonly deeds: Deed[] = [
    { weight: 60, act: () => this.tapSomething() },
    { weight: 8, act: () => this.tapAnywhere() },
    { weight: 5, act: () => this.write() },
    { weight: 4, act: () => this.slide() },
    { weight: 4, act: () => this.push() },
    { weight: 4, act: () => this.followLink() },
    { weight: 6, act: () => this.stepBack() },
    { weight: 3, act: () => this.rest() },
    { weight: 1, act: () => this.leaveAlone() },
    { weight: 0.5, act: () => this.loseLine() },
  ];

  private async takeStep(): Promise<void> {
    if (this.hasLoggedOut) return this.comeIn();
    const follows = this.walk.like === 'new' && this.dice.chance(0.5);
    // One request in fifteen steps goes wrong.
    if (this.dice.chance(1 / 15)) this.mishap = { how: this.dice.pick(MISHAPS), delay: this.dice.pick(DELAYS) };
    const place = this.log.length;
    this.note('…');
    const done =
      (follows && (await this.followArrow())) || (await this.dice.pick(this.deeds, ({ weight }) => weight).act());
    this.log[place] = `${this.step} ${done ?? 'nothing'}`;
    if (this.mishap?.struck) await this.outlive(this.mishap);
    this.mishap = undefined;
    // A refused request has no answer to lose, and the next one of its kind must not lose its own.
    this.game.backstage.losses.length = 0;
    this.game.backstage.delays.clear();
    await this.readScreen();
  }

  /** To a screen that a company like this one can see, in a world that has gone on since. */
  private async goFar(): Promise<void> {
    const { player, world } = this.game;
    const [kind] = player.account.name.split('-');
    const ours = samples.filter(
      ({ like = 'complete', beforeLogin, opening, stays }) => like === kind && !beforeLogin && !opening && !stays,
    );
    if (!ours.length || this.hasLoggedOut) return;
    const { name, arrange, open } = this.dice.pick(ours);
    this.note(`go to ${name}`);
    try {
      if (arrange) {
        arrange(player, world);
        await this.game.reload();
      }
      await open(this.visitor);
    } catch {
      // What the sample counts on has changed since the world began.
    }
  }

  private async tapSomething(): Promise<string | undefined> {
    const window = this.wayHome.uppermost();
    // The city is full of houses.
    if (!window && this.dice.chance(0.35)) return this.tapAnywhere();
    const { menuLevel, topLevel } = lumo.AppMediator.app();
    const places = window ? [windowOf(window)] : [menuLevel, topLevel];
    const controls = places.flatMap(shown).filter(isControl);
    for (let tries = 0; tries < 12 && controls.length; tries++) {
      const control = this.dice.pick(controls, (one) => 1 / (1 + (this.visits.get(kindOf(one)) ?? 0)));
      controls.splice(controls.indexOf(control), 1);
      const point = this.visitor.reach(control, isFor(control));
      if (!point) continue;
      const name = kindOf(control);
      this.visits.set(name, (this.visits.get(name) ?? 0) + 1);
      const said = this.sayWhat('tap', control);
      const isHasty = this.dice.chance(0.1);
      await this.wayHome.attempt(async () => {
        await this.visitor.tapAt(point);
        if (isHasty) await this.visitor.tapAt(point);
      });
      return isHasty ? `${said}, twice` : said;
    }
    return undefined;
  }

  private async tapAnywhere(): Promise<string> {
    const { width, height } = this.game.stage;
    const point = { x: this.dice.between(5, width - 5), y: this.dice.between(5, height - 5) };
    const said = this.say(`tap at ${point.x}, ${point.y}`);
    await this.wayHome.attempt(() => this.visitor.tapAt(point));
    return said;
  }

  private async write(): Promise<string | undefined> {
    const field = this.pickShown((one) => one instanceof TextInput) as TextInput | undefined;
    if (!field) return this.tapSomething();
    const words = this.dice.pick(WORDS);
    const said = `${this.sayWhat('write', field)}: ${JSON.stringify(words.slice(0, 20))}`;
    await this.wayHome.attempt(() => this.game.type(field, words, { enter: this.dice.chance(0.3) }));
    return said;
  }

  private async slide(): Promise<string | undefined> {
    const slider = this.pickShown((one) => one instanceof HSlider);
    if (!slider) return this.push();
    const said = this.sayWhat('slide', slider);
    const along = [0.5, this.dice.roll(), this.dice.roll()].map((across) => [across, 0.5] as const);
    await this.wayHome.attempt(() => this.visitor.drag(slider, along));
    return said;
  }

  /** Scrolls a list, or moves the map. */
  private async push(): Promise<string> {
    const scroller = this.pickShown((one) => one instanceof Scroller && one.maxScrollY > 0);
    const [across, down] = [this.dice.roll(), this.dice.roll()];
    const places = [
      [0.5, 0.5],
      [(across + 0.5) / 2, (down + 0.5) / 2],
      [across, down],
    ] as const;
    await this.wayHome.attempt(() => this.visitor.drag(scroller ?? this.game.stage, places));
    return scroller ? this.sayWhat('scroll', scroller) : 'push the map';
  }

  /** In a letter, a report or the chat. */
  private async followLink(): Promise<string | undefined> {
    const holder = this.pickShown((one) => one instanceof Label && Boolean(one.runs?.some(({ link }) => link)));
    if (!(holder instanceof Label)) return this.tapSomething();
    const { link } = this.dice.pick(holder.runs!.filter((run) => run.link));
    const said = `${this.sayWhat('follow', holder)}: ${link}`;
    await this.wayHome.attempt(async () => void holder.dispatch(new LinkEvent(link!)));
    await this.wait(400);
    return said;
  }

  private async stepBack(): Promise<string | undefined> {
    const { UpManager } = lumo;
    const way = [UpManager.getCloseBtn(), UpManager.getBackBtn()].find((one) => one && this.visitor.reach(one));
    if (!way) return this.tapSomething();
    const said = this.sayWhat('back by', way);
    await this.wayHome.tapIfReached(way);
    return said;
  }

  private async rest(): Promise<string> {
    const seconds = this.dice.between(1, 20);
    await this.wait(seconds * 1000);
    return `rest for ${seconds} s`;
  }

  /** No line outlives hours in a pocket. */
  private async leaveAlone(): Promise<string> {
    const untilMidnight = (midnight(this.game.player.seconds, 1) - this.game.player.seconds) / 60;
    const minutes = this.dice.pick([3, 20, 90, 400, 1500, untilMidnight - 0.1]);
    if (minutes > 60) await this.game.cutLine();
    await this.game.skip({ minutes });
    await this.wait(500);
    return `come back after ${Math.ceil(minutes)} minutes`;
  }

  private async loseLine(): Promise<string> {
    await this.game.cutLine();
    return 'lose the line';
  }

  private async followArrow(): Promise<string | undefined> {
    const move = this.pupil.nextMove();
    if (!move) return undefined;
    await this.wayHome.attempt(() => this.visitor.tapAt(move));
    return `follow ${move.what}`;
  }

  // ── Mishaps ────────────────────────────────────────────────────────────────────────────────────────────────────

  private befall(name: string, frame: string): void {
    if (!this.mishap || this.hasLoggedOut || name === 'GReqLogin') return;
    const { how, delay, struck } = this.mishap;
    if (struck) {
      const id = requestId(name as RequestName);
      const isDeed = !onlyAsks(id) && !waiting().some((errand) => errand.id === id && errand.onlyAsks);
      if (how === 'lookAway' && frame === this.mishap.frame && isDeed) this.tell(`${name} goes out twice`);
      return;
    }
    Object.assign(this.mishap, { struck: name, frame });
    if (how === 'lookAway') this.game.backstage.isDead = true;
    else if (how === 'delayAnswer') this.game.delayAnswer(name as RequestName, delay);
    else this.game[how](name as RequestName);
  }

  private async outlive({ how, delay, struck }: NonNullable<Wanderer['mishap']>): Promise<void> {
    const isDelayed = how === 'delayAnswer';
    this.note(`  (${struck} met "${how}"${isDelayed ? ` by ${delay} ms` : ''})`);
    if (how === 'lose' || (isDelayed && delay > SILENCE * 1000)) await this.game.skip({ seconds: SILENCE });
    // What the server has said gets lost only together with the line.
    if (how === 'loseAnswer') await this.game.cutLine();
    if (how === 'lookAway') await this.beImpatient();
  }

  /** Back, he does the same once more, and something else, before there is a new line. */
  private async beImpatient(): Promise<void> {
    const { player } = this.game;
    this.game.hold('GReqLogin');
    await this.game.lookAway(() => {}, { seconds: this.dice.pick([1, 30, 600]) });
    this.note('tap the same at once');
    await this.wayHome.attempt(() => this.visitor.tapAt(this.visitor.tapped));
    this.note('…');
    await this.tapSomething();
    player.trouble.release(requestId('GReqLogin'));
    await this.wait(500);
  }

  /** On the login screen, or among the questions that a newcomer is asked. */
  private async comeIn(): Promise<void> {
    this.note('come in');
    for (let tries = 0; this.hasLoggedOut && tries < 20; tries++) {
      await this.wait(1000);
      const window = this.wayHome.uppermost();
      if (window instanceof lumo.CreationScreen) {
        for (const one of shown(window)) if (one instanceof lumo.ComButton) await this.wayHome.tapIfReached(one);
      } else if (window) {
        // The list of servers, an announcement, or the offer to try again.
        await this.wayHome.getOutOf(window);
      } else if (this.game.shows(lumo.LoadingUI)) {
        await this.wayHome.tapIfReached(this.game.view(lumo.LoadingUI).m_pLoginBtn);
      }
    }
    if (this.hasLoggedOut) {
      // He may have chosen a server that is closed for now.
      if (!lumo.SourceUtils.isServerUpdate()) this.tell('no way back into the game');
      await this.game.reload();
    }
    await this.wait(500);
  }

  // ── At home ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** All windows closed: nothing is held back, and client and server tell the same. */
  private async goHome(): Promise<void> {
    this.note('go home');
    await this.beginDay();
    await this.wayHome.compareInside(books);
    let faults: string[] = [];
    for (let waited = 0; waited <= GRACE; waited += 500) {
      faults = [];
      if (this.hasLoggedOut) await this.comeIn();
      if (!(await this.wayHome.leave())) break;
      if (this.hasLoggedOut) continue;
      await this.beginDay();
      const left = this.leftovers.find().map((one) => `after closing, ${one}: end it with the panel (docs/panels.md)`);
      faults = [...left, ...this.wayHome.locks(), ...differences(this.game, books)];
      if (faults.length === 0) break;
      await this.wait(500);
    }
    for (const fault of faults) this.tell(fault);
    this.leftovers.stop();
    this.leftovers = new Leftovers();
    // Whatever is wrong now must not be told again and again.
    if (faults.length) await this.game.reload();
    else if (this.dice.chance(0.1)) await this.changeAccount();
  }

  /** The client's day begins with a tick. */
  private async beginDay(): Promise<void> {
    const { seconds } = this.game.player;
    if (seconds - midnight(seconds) <= TICK) await this.game.skip({ seconds: TICK });
  }

  /** Whatever has been done, the main screen shows the same as after a fresh login. */
  private async lookAfresh(): Promise<void> {
    const { AppConfig, SceneData } = lumo;
    // What has fallen due comes with the next tick, and not all news of a login is there at once.
    await this.game.skip({ seconds: TICK });
    await this.wait(LATE_NEWS);
    // A login leads home, where the bars have other buttons.
    const isAway = [AppConfig.MAP_BC, AppConfig.MAP_ISLAND, AppConfig.MAP_SCALE_ISLAND].includes(SceneData.MapType);
    if (this.hasLoggedOut || isAway || SceneData.isOnlyLook) return;
    // A slow answer may have opened a window only now.
    if (!(await this.wayHome.leave())) return;
    const before = mainScreen();
    const isAtWar = isRunning(this.game.player);
    this.note('log in again');
    await this.game.reload();
    await this.wait(LATE_NEWS);
    if (!(await this.wayHome.leave())) return;
    // A war that has ended meanwhile has taken its button along.
    if (isRunning(this.game.player) !== isAtWar) return;
    for (const one of changes(before, mainScreen())) this.tell(`after a fresh login, ${one}`);
  }

  private async changeAccount(): Promise<void> {
    const before = this.game.player;
    const other = this.others.shift();
    this.note(`change to ${other?.role.nick ?? 'a new account'}`);
    await this.game.changeAccount(other ?? this.dice.pick(['complete', 'tycoon']));
    this.others.push(before);
    // The server, too, waits with some news until the city stands.
    await this.wait(1000 * ON_ENTERING + 500);
    for (const fault of differences(this.game, books)) this.tell(`after a change of account: ${fault}`);
    for (const place of tracesOf(before))
      this.tell(`after a change of account, ${place} still knows the first one's staff`);
  }

  // ── Telling ────────────────────────────────────────────────────────────────────────────────────────────────────

  private note(what: string): void {
    this.log.push(`${this.step} ${what}`);
  }

  private sayWhat(how: string, control: DisplayObject): string {
    const [caption] = read(control);
    return this.say(
      `${how} ${classNameOf(windowOf(control))}: ${nameOf(control)}${caption ? ` "${caption.slice(0, 20)}"` : ''}`,
    );
  }

  /** What this step is about to do: the next wait may already tell of a fault. */
  private say(what: string): string {
    this.log[this.log.length - 1] = `${this.step} ${what}`;
    return what;
  }

  private pickShown(suits: (one: DisplayObject) => boolean): DisplayObject | undefined {
    const window = this.wayHome.uppermost();
    const found = window ? shown(windowOf(window)).filter((one) => suits(one) && this.visitor.reach(one)) : [];
    return found.length ? this.dice.pick(found) : undefined;
  }

  private async readScreen(): Promise<void> {
    const window = this.wayHome.uppermost();
    if (!window || this.hasLoggedOut) return;
    // Another language that was chosen on the way comes with the next login.
    const isEnglish = lumo.Language.isEnglish() && text('sureBtn') === 'OK';
    for (const { says, liberty } of wording(windowOf(window), isEnglish)) {
      if (!liberty || !says.includes('lbl_language')) this.tell(`${classNameOf(window)}: ${says}`);
    }
    await this.lookClosely(windowOf(window));
  }

  /** Whether all stands where it can be read, also in states to which no sample leads. */
  private async lookClosely(window: DisplayObject): Promise<void> {
    const places = placesOfTexts(window);
    await this.wait(100);
    if (!isShown(window) || this.hasLoggedOut) return;
    const views = new Set(shown(window).map(classNameOf));
    const allowed = samples.flatMap(({ view, allow }) => (allow && views.has(view) ? allow : []));
    for (const { says, parts, liberty } of [...misfits(window, places), ...coveredNeighbours(window)]) {
      const names = parts.flatMap((part) => [...partNames(part), ...lineage(part).map(classNameOf)]);
      const isAllowed = allowed.some((allow) => names.some((name) => allow[liberty!]?.[name]));
      // What he has written himself, news that has slid out of its strip, and a window whose request was spoilt.
      const isWritten = parts.some((part) => lineage(part).some((at) => at instanceof TextInput));
      const isMeant = isWritten || names.includes('m_pMsgGroup') || says.includes(text('listFailed'));
      if (!isAllowed && !isMeant) this.tell(`${classNameOf(window)}: ${says}`);
    }
  }
}

/** Rows of a list lead to as many places as they have captions. */
const kindOf = (control: DisplayObject): string =>
  `${classNameOf(windowOf(control))} ${nameOf(control)} ${read(control)[0]?.replace(/[\d.,]+/g, '')}`;
