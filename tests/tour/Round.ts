import { vi } from 'vitest';
import type { RequestName } from '../../practice/rule.ts';
import { behindWindows } from '../../src/anim/celebration/behindWindows.ts';
import { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import { Component } from '../../src/engine/kit/Component.ts';
import { Image } from '../../src/engine/kit/Image.ts';
import { List } from '../../src/engine/kit/List.ts';
import { Scroller } from '../../src/engine/kit/Scroller.ts';
import { classNameOf, lumo } from '../../src/lumo.ts';
import { play, type Playing } from '../support/play.ts';
import { lineage, read, shown } from '../support/play/looking.ts';
import { isControl, isFor } from './controls.ts';
import { Leftovers } from './Leftovers.ts';
import { coveredNeighbours } from './neighbours.ts';
import { type Flaw, misfits, misfitsOfTycoon, placesOfTexts, SLY_NAME, wording } from './reading.ts';
import type { Books, Liberty, NamedSample } from './sample.ts';
import { isShown, nameOf, partNames, windowOf } from './sight.ts';
import { cutOnTallPhone, onTallPhone, placesOfPictures } from './tallPhone.ts';
import { Visitor } from './Visitor.ts';
import { briefly, differences, WayHome } from './WayHome.ts';

export interface Setting {
  sample: NamedSample;
  language: 'Cn' | 'En';
  books: Books;
  /** The server's, as `play` takes them. */
  manners: string;
}

/** So many milliseconds may coins fly and windows fade before all must be in order. */
const GRACE = 6000;
const MOST_PAGES = 4;
const HEARTBEAT = 'GReqHeartbeat';

const classNames = new Map<unknown, string>();

/** The register knows nothing of the engine's own classes, and takes long to find that out. */
function className(part: DisplayObject): string {
  const name = classNames.get(part.constructor) ?? classNameOf(part);
  classNames.set(part.constructor, name);
  return name;
}

/** One game, from the login over the sample's screen back to the city. */
export class Round {
  /** What is being done, for whoever reads of a fault. */
  when = '';
  readonly faults: { fault: string; when: string }[] = [];
  readonly visitor: Visitor;
  view!: DisplayObject;
  private readonly leftovers = new Leftovers();
  private readonly wayHome = new WayHome(this);
  private readonly wasInGame = !lumo.LoadControl.IS_LOADING;
  /** How the screen stood when it was opened, and how many requests had gone out by then. */
  private opened: { looks: string; requests: number } | undefined;
  /** The requests that were to fail since then. */
  private spoilt: string[] = [];
  /** What was to be tried could not be. */
  isMoot = false;
  private readonly stopAsking: () => void;

  private constructor(
    readonly game: Playing,
    readonly setting: Setting,
    readonly isSly: boolean,
  ) {
    this.visitor = new Visitor(game.stage, (ms) => this.wait(ms), isSly ? SLY_NAME : undefined);
    this.stopAsking = noteMissingTexts((key) => this.tell(`there is no text ${key}: add it to content/texts`));
  }

  static async begin(setting: Setting, isSly: boolean): Promise<Round> {
    const { sample, language, manners } = setting;
    const game = await play({
      like: sample.like,
      opening: sample.opening,
      language,
      manners,
      login: !sample.beforeLogin,
      givenName: `${sample.arrange ? sample.name : 'tour'} ${isSly}`,
      given(player, world) {
        sample.arrange?.(player, world);
        if (isSly) for (const { role } of world.rivals) role.nick = SLY_NAME;
      },
    });
    return new Round(game, setting, isSly);
  }

  async open(): Promise<void> {
    this.view = await this.visitor.show(this.setting.sample);
    this.opened = { looks: this.looks(), requests: this.game.requests.length };
    this.judgeScene(this.panels());
  }

  /** The next such request is refused, or never arrives, or is carried out and nobody hears of it. */
  spoil(request: string, how: 'refuse' | 'lose' | 'loseAnswer'): void {
    if (how !== 'loseAnswer') this.spoilt.push(request);
    this.game[how](request as RequestName);
  }

  /** Whether the sample leads to the very same screen once more. */
  async reopen(): Promise<boolean> {
    const before = this.opened?.looks;
    this.spoilt = [];
    this.isMoot = false;
    return await this.open().then(
      () => this.opened?.looks === before,
      () => false,
    );
  }

  /** All is well, the city shows, and no rule has run for the player since the opening. */
  get isUnspoilt(): boolean {
    const { stays, beforeLogin } = this.setting.sample;
    const asked = this.game.requests.slice(this.opened?.requests);
    const haveAllFailed = this.spoilt.every((name) => asked.includes(name) && asked.splice(asked.indexOf(name), 1));
    const isAsked = !this.opened || !haveAllFailed || asked.some((name) => name !== HEARTBEAT);
    return !(stays || beforeLogin || isAsked || this.faults.length || this.hasLoggedOut);
  }

  /** All that tells one state of the view from another. */
  looks(): string {
    const states = shown(this.view).map((one) => (one instanceof Component ? one.currentState : ''));
    return JSON.stringify([isShown(this.view), read(this.view), states, lumo.UpManager.panelSize]);
  }

  /** Hands on what the engine and the rules have complained of. */
  async end(): Promise<void> {
    this.leftovers.stop();
    this.stopAsking();
    this.takeReports();
    await this.game.end().catch((error: Error) => this.tell(`after the logout: ${error.message}`));
  }

  tell(fault: string, when = this.when): void {
    this.faults.push({ fault, when });
  }

  allows(liberty: Liberty, part: DisplayObject): boolean {
    const reasons = this.setting.sample.allow?.[liberty];
    if (!reasons) return false;
    return [...partNames(part), ...lineage(part).map(className)].some((name) => reasons[name]);
  }

  spares(control: DisplayObject): boolean {
    return this.allows('untapped', control);
  }

  /** A control may rightly lead back to the login screen. */
  get hasLoggedOut(): boolean {
    return this.wasInGame && lumo.LoadControl.IS_LOADING;
  }

  // ── Reading ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** The words of the sample's window and of all that has come up: dialogs, toasts, celebrations. */
  readWords(): void {
    const { popUpLevel, topLevel, effectLevel, coinLevel } = lumo.AppMediator.app();
    const own = this.view && isShown(this.view) ? [windowOf(this.view)] : [];
    for (const window of [...own, ...[popUpLevel, topLevel, effectLevel, coinLevel].flatMap((one) => one.children)]) {
      const flaws = wording(window, this.setting.language === 'En');
      // Another panel has samples of its own, which may allow what this one knows nothing of.
      const isOther = !own.includes(window) && window.parent === popUpLevel && !(window instanceof lumo.UIDialog);
      this.judge(isOther ? flaws.filter(({ liberty }) => !liberty) : flaws);
    }
  }

  /** Words and their places, down the first pages of every list. */
  async readAll(): Promise<void> {
    const window = windowOf(this.view);
    const scrollers = shown(window).filter((object) => object instanceof Scroller);
    const starts = scrollers.map(({ scrollY }) => scrollY);
    for (let page = 0; page < MOST_PAGES; page++) {
      this.readWords();
      const before = placesOfTexts(window);
      await this.wait(100);
      this.judge([...misfits(window, before), ...coveredNeighbours(window)]);
      if (this.setting.sample.like !== 'tycoon') {
        this.judge(misfitsOfTycoon(window, before), "with a tycoon's figures");
      }
      const longer = scrollers.filter(({ scrollY, maxScrollY }) => scrollY < maxScrollY);
      if (longer.length === 0) break;
      for (const one of longer) one.scrollY = Math.min(one.scrollY + one.height, one.maxScrollY);
      await this.wait(50);
    }
    scrollers.forEach((one, n) => (one.scrollY = starts[n]));
    await this.wait(50);
  }

  /** A window is laid out anew there: it still reads, and whatever a finger could reach it still can. */
  tryOnTallPhone(): void {
    const window = windowOf(this.view);
    if (!(window instanceof lumo.GPanel) || !window.covered) return;
    // The rows of a list stand in for one another.
    const controls = shown(window).filter((one) => isControl(one) && !lineage(one).some((at) => at instanceof List));
    const inReach = (): DisplayObject[] => controls.filter((one) => this.visitor.reach(one, isFor(one)));
    const flaws = (): Flaw[] => [...misfits(window, placesOfTexts(window)), ...coveredNeighbours(window)];
    const before = inReach();
    // Whatever is on its way just now.
    const known = new Set(flaws().map(({ says }) => says));
    onTallPhone(this.game.stage, () => {
      const news = flaws().filter(({ says }) => !known.has(says));
      this.judge(news, 'on a tall phone');
      const after = inReach();
      for (const lost of before.filter((one) => !after.includes(one))) {
        this.tell(`${nameOf(lost)} can no longer be tapped`, 'on a tall phone');
      }
    });
  }

  /** A celebration fills the screen, whatever its shape. */
  async readOnTallPhone(): Promise<void> {
    const scene = windowOf(this.view);
    const before = placesOfPictures(scene);
    await this.wait(100);
    if (isShown(this.view)) this.judge(cutOnTallPhone(scene, before), 'on a tall phone');
  }

  private judge(flaws: Flaw[], when?: string): void {
    for (const { says, parts, liberty } of flaws) {
      if (!liberty) this.tell(says, when);
      else if (!parts.some((part) => this.allows(liberty, part))) this.tell(`${says} (or allow "${liberty}")`, when);
    }
  }

  // ── Tapping ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Taps, and says yes to what is asked then. Answers the requests that went out; nothing where no finger reaches. */
  async press(control: DisplayObject): Promise<string[] | undefined> {
    const point = this.visitor.reach(control, isFor(control));
    if (!point) return undefined;
    const { length } = this.game.requests;
    const sent = (): string[] => this.game.requests.slice(length).filter((name) => name !== this.setting.sample.polls);
    const before = this.uppermost();
    const panels = this.panels();
    await this.wayHome.attempt(() => this.visitor.tapAt(point));
    // A journey asks for its map behind the clouds.
    for (let waited = 0; lumo.SceneData.IsChanging && waited < GRACE; waited += 100) await this.wait(100);
    for (let questions = 0; questions < 3; questions++) {
      this.readWords();
      const dialog = this.uppermost();
      // After a request, a dialog tells how it went.
      if (dialog === before || !(dialog instanceof lumo.UIDialog) || sent().length) break;
      await this.wayHome.tapIfReached(dialog.btnOk);
    }
    this.judgeScene(panels);
    return [...new Set(sent())];
  }

  private panels(): string[] {
    const { popUpLevel } = lumo.AppMediator.app();
    return shown(popUpLevel).flatMap((one) => (one instanceof lumo.BasePanel ? className(one) : []));
  }

  /** A celebration opens on its scene where that has come while the player looked at the window that led there. */
  private judgeScene(panels: string[]): void {
    const { language, manners } = this.setting;
    // In Chinese all controls are tapped, and one language is enough.
    if (!panels.length || language === 'En' || manners) return;
    for (const celebration of lumo.AppMediator.app().effectLevel.children) {
      const pictures = shown(celebration).flatMap((one) => (one instanceof Image ? `${one.source}` : []));
      for (const scene of pictures.filter((picture) => picture.endsWith('_jpg'))) {
        if (behindWindows[scene]?.some((window) => panels.includes(window))) continue;
        const says = `${className(celebration)} opens on ${scene}, which comes late: name a window in behindWindows.ts`;
        this.tell(`${says} (${panels.join(', ')})`);
      }
    }
  }

  uppermost(): DisplayObject | undefined {
    return this.wayHome.uppermost();
  }

  /** Leaves window after window as a player would, down to `kept` or to the city. False if one does not let him. */
  leave(kept?: DisplayObject): Promise<boolean> {
    return this.wayHome.leave(kept);
  }

  // ── Afterwards ─────────────────────────────────────────────────────────────────────────────────────────────────

  /** Leaves the screen, and sees that all is as it should be without it. */
  async audit(): Promise<void> {
    if (this.hasLoggedOut) return;
    if (this.setting.sample.stays) {
      lumo.UpManager.closeAll(false);
      lumo.UIMenuManager.Instance.HiddenMenu();
    }
    await this.wayHome.compareInside(this.setting.books);
    let faults: string[] = [];
    for (let waited = 0; waited <= GRACE; waited += 250) {
      // A celebration that was held back may come up only now.
      if (!(await this.leave()) || this.hasLoggedOut) return;
      faults = this.leftovers.find().map((left) => `after closing, ${left}: end it with the panel (docs/panels.md)`);
      if (!lumo.LoadControl.IS_LOADING)
        faults.push(...this.wayHome.locks(), ...differences(this.game, this.setting.books));
      if (faults.length === 0) break;
      await this.wait(250);
    }
    for (const fault of faults) this.tell(fault);
  }

  async wait(milliseconds: number): Promise<void> {
    this.leftovers.look();
    await this.game.wait(milliseconds);
    this.leftovers.look();
    this.takeReports();
  }

  private takeReports(): void {
    for (const report of this.game.faults.splice(0)) this.tell(briefly(report));
  }
}

/** Asking whether there is a text (`IsExist`) is no fault; taking one that is not there is. */
function noteMissingTexts(missing: (key: string | number) => void): () => void {
  const language = lumo.Language.getInstance();
  const texts = language.getObject();
  const spies = [
    vi.spyOn(lumo.Language, 'IsExist').mockImplementation((key) => texts[key] || undefined),
    vi.spyOn(language, 'getLanguage').mockImplementation((key) => {
      // 0 and "" say that no text is wanted.
      if (texts[key] === undefined && key !== 0 && key !== '') missing(key);
      return texts[key];
    }),
  ];
  return () => spies.forEach((spy) => spy.mockRestore());
}
