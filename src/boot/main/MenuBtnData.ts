import { atLogout } from '../../core/atLogout.ts';
import { debug } from '../../core/debug.ts';
import { isWebLink } from '../../core/platform/links.ts';
import { type Dictionary, dictionary } from '../../core/tables/KeyedTable.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { barButtons, builtInButtons, refreshes } from './menuButtons.ts';

/** For a while the button looks like this. */
interface TimeEntry {
  /** In seconds of the server. */
  start: number;
  end: number;
  /** A picture's key, or its address. */
  icon?: string;
  title?: string;
}

/** Column from the right, row from the top. */
type Cell = [column: number, row: number];

/** One button of the menu bar's grid. */
export interface MenuButton {
  name: string;
  icon: string;
  /** A key of the text table, or the text itself. */
  lan: number | string;
  visible(): boolean;
  /** Whether it has a red spot; `first` when the button has just been made. */
  point(first: boolean): boolean;
  /** Whether it glows. */
  effct(first: boolean): boolean;
  command(): void;
  /** Reported when the button comes. */
  actTid?: number;

  // Kept by the registry.
  defIcon?: string;
  defLan?: number | string;
  timeConfig?: TimeEntry[];
  pos?: Cell;
  /** Whether it stays when the grid is closed, and where. */
  outside?: boolean;
  outsidePos?: Cell;
}

type Refresh = (typeof refreshes)[keyof typeof refreshes];

/** After all that the server puts in order. */
const UNLISTED = 999;
const OUTSIDE = 5;

/** The activity buttons of the menu bar: which there are, in which order, and what they show now. */
export class MenuBtnData {
  static maxCol = 6;
  /** By name, in the order in which they came; none before the first button. */
  static btnList: Map<string, MenuButton> | null = null;
  /** The server's order: name → place. */
  static btnIndexList: Dictionary<number> = dictionary();
  /** Offered, but not to be seen yet. */
  private static readonly held = new Map<string, MenuButton>();

  /** Adds a button; one of that name that is there already is replaced, or taken away when it may no longer be. */
  static AddBtn(button: MenuButton, tellsBar = false): void {
    this.btnList ??= new Map();
    const { name } = button;
    if (this.btnList.has(name)) {
      if (isShown(button)) this.RefreshBtn(name, refreshes.all, false, button);
      else this.RemoveBtn(name);
      return;
    }
    if (!isShown(button)) {
      this.held.set(name, button);
      return;
    }
    this.held.delete(name);
    this.store(button);
    if (tellsBar) notify(lumo.MenuCommand.MenuAddBtn, button);
    lumo.DotUtils.sendActivityDot(button.actTid, 1);
  }

  /** More may be open by now. */
  static offerAgain(): void {
    for (const button of [...this.held.values()]) this.AddBtn(button, true);
  }

  private static store(button: MenuButton): void {
    button.defIcon = button.icon;
    button.defLan = button.lan;
    this.btnList!.set(button.name, button);
    this.UpdataBtnPosition();
  }

  /** With `auto` a glow that shows goes on. */
  static RefreshBtn(name: string, type: Refresh = refreshes.spot, auto = false, replacement?: MenuButton): void {
    if (!this.btnList?.has(name)) {
      debug(`no menu button ${name}`);
      return;
    }
    if (replacement) this.store(replacement);
    if (isShown(this.btnList.get(name)!)) notify(lumo.MenuCommand.MenuRefreshBtn, { name, type, auto });
    else this.RemoveBtn(name);
  }

  static RemoveBtn(name: string, tellsBar = true): void {
    this.held.delete(name);
    if (!this.btnList?.delete(name)) return;
    this.UpdataBtnPosition();
    lumo.TimerQueue.removeTimerEventByName(name);
    if (tellsBar) notify(lumo.MenuCommand.MenuRemoveBtn, name);
  }

  /** Adds one of the buttons that the game itself knows. */
  static initBtn(key: string, tellsBar = true): void {
    const button = Object.hasOwn(builtInButtons, key)
      ? builtInButtons[key]()
      : barButtons().find(({ name }) => name === key);
    if (button) this.AddBtn(button, tellsBar || key === 'CollectItemBtn');
  }

  static UpdataBtnPosition(): void {
    const placeOf = ({ name }: MenuButton): number => this.btnIndexList[name] ?? UNLISTED;
    const ordered = [...(this.btnList?.values() ?? [])].sort((a, b) => placeOf(a) - placeOf(b));
    ordered.forEach((button, place) => {
      button.pos = [place % this.maxCol, Math.floor(place / this.maxCol)];
      button.outside = place < OUTSIDE;
      button.outsidePos = button.outside ? button.pos : undefined;
    });
  }

  static readonly clear = atLogout(() => {
    this.btnList = null;
    this.btnIndexList = dictionary();
    this.held.clear();
  });

  // ── Looks that change with time ────────────────────────────────────────────────────────────────────────────────

  static AddTimeConfig(name: string, entries: TimeEntry[]): void {
    const button = this.btnList?.get(name);
    if (!button) return;
    button.timeConfig = [...entries].sort((a, b) => a.start - b.start);
    this.startTime(name);
  }

  /** Shows what runs now, and plans the next change. */
  static startTime(name: string): void {
    const button = this.btnList?.get(name);
    if (!button?.timeConfig) return;
    if (dress(button)) this.RefreshBtn(name, refreshes.all, true);
    this.planNextChange(name);
  }

  private static planNextChange(name: string): void {
    const button = this.btnList?.get(name);
    if (!button?.timeConfig) return;
    const now = lumo.Utils.getServerTime();
    button.timeConfig = button.timeConfig.filter(({ start, end }) => start >= now || now < end);
    const changes = button.timeConfig.map(({ start, end }) => (start >= now ? start : end));
    if (changes.length > 0) lumo.TimerQueue.callAt(name, Math.min(...changes) + 1, () => this.change(name));
  }

  private static change(name: string): void {
    const button = this.btnList?.get(name);
    if (button?.timeConfig) dress(button);
    this.RefreshBtn(name, refreshes.all, true);
    this.planNextChange(name);
  }

  /** The title that the festival's button has now. */
  static getNowTitle(): string {
    const button = this.btnList?.get('LanternAndLoverBtn');
    if (!button) return '';
    return runningEntry(button)?.title || text(713001);
  }
}

/** The table of limits keeps some from young companies. */
const isShown = ({ name, visible }: MenuButton): boolean =>
  lumo.RoleData.CompanyLevel >= lumo.ConfigFunctionLimit.GetBtnVisibleCompanyLevel(name) && visible();

function runningEntry({ timeConfig }: MenuButton): TimeEntry | undefined {
  const now = lumo.Utils.getServerTime();
  return timeConfig?.find(({ start, end }) => start < now && now < end);
}

/** Gives a button the look of the entry that runs now, else its own. Returns whether one runs. */
function dress(button: MenuButton): boolean {
  const running = runningEntry(button);
  button.icon = picture(running?.icon) ?? button.defIcon!;
  button.lan = running?.title || button.defLan!;
  return running !== undefined;
}

/** Pictures come from the platform's notices: only a key or a web address is taken. */
function picture(icon: string | undefined): string | undefined {
  return icon && (/^\w+$/.test(icon) || isWebLink(icon)) ? icon : undefined;
}
