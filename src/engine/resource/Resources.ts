import { EngineEvent, EngineObject, EventDispatcher } from '../events.ts';
import { Rect } from '../geometry.ts';
import { report } from '../report.ts';
import { clock } from '../time/Clock.ts';
import { pictureOfSheet, type ResourceEntry, type ResourceList, type ResourceType, type SheetFile } from './format.ts';
import { colouredOf } from './grey.ts';
import { LateList } from './LateList.ts';
import { browserLoader, type Loader, Outage } from './Loader.ts';
import type { Patience, Pictures } from './pictures.ts';
import { Placeholder } from './Placeholder.ts';
import { Sheet } from './Sheet.ts';
import { SheetsAhead } from './SheetsAhead.ts';
import { Texture, TextureSource } from './Texture.ts';

/** What a loaded resource can be: a picture, a sheet or bitmap font, a text, bytes, or the content of a JSON file. */
export type Loaded = Texture | Sheet | string | ArrayBuffer | object;

type Done = (loaded: Loaded | null) => void;

/** News of one file or one group. */
export class ResourceEvent extends EngineEvent {
  constructor(
    type: string,
    /** The group, or "" where the event is about one file alone. */
    readonly group: string,
    /** The file that just arrived or failed. */
    readonly key = '',
    readonly url = '',
    readonly loaded = 0,
    readonly total = 0,
  ) {
    super(type);
  }
}

declare module '../events.ts' {
  interface EventTypes {
    itemLoadError: ResourceEvent;
    groupProgress: ResourceEvent;
    groupComplete: ResourceEvent;
    groupLoadError: ResourceEvent;
  }
}

interface Item extends ResourceEntry {
  key: string;
  /** "late" is wanted, but has no address yet; "lost" by the line, it rests until it is asked for again. */
  state: 'idle' | 'late' | 'queued' | 'loading' | 'lost' | 'loaded';
  value: Loaded | null;
  /** They have to go on soon, with or without it. */
  waiting: Done[];
  /** They take it also when it comes late. */
  patient: Map<Done, Patience>;
  /** How often in a row the line has lost it. */
  losses: number;
  priority: number;
  /** Named by the list, not only by its address. */
  listed: boolean;
  /** Grows when the resource is destroyed: what an older load brings in is not wanted any more. */
  round: number;
  /** The number of the last request by somebody who waits for it on the screen; see `now`. */
  asked: number;
  isSpoilt?: boolean;
}

interface GroupLoad {
  done: Promise<boolean>;
  priority: number;
}

const NEUTRAL = 'Missing_png';
const RETRY_PAUSE = 400;
const LONGEST_PAUSE = 15_000;
/** Milliseconds after which a file that is still on its way may hang. */
const LONGEST_TURN = 10_000;
/** What somebody waits for on the screen goes before whole groups. */
export const AT_ONCE = 100;
/** From here on, it also goes beside others that have to come one at a time: what the player looks for first. */
export const URGENT = AT_ONCE + 1;
const MEGABYTE = 2 ** 20;
/** In one question for addresses: no server reads endless ones. */
const MOST_NAMES = 200;

/** Loads files by key, by group or by address, keeps them, and lets them go again. */
export class Resources extends EventDispatcher implements Pictures {
  static readonly ITEM_ERROR = 'itemLoadError';
  static readonly GROUP_PROGRESS = 'groupProgress';
  static readonly GROUP_COMPLETE = 'groupComplete';
  /** Instead of `GROUP_COMPLETE` when some of the group's files failed; the others are there. */
  static readonly GROUP_ERROR = 'groupLoadError';
  /** Another piece of a large file is here. */
  static readonly ARRIVING = 'arriving';
  /** Somebody has begun to wait for a picture. */
  static readonly AWAITED = 'awaited';

  maxLoads = 5;
  /** What the player looks at, if it lies above all else: what was asked for since it was made comes first. */
  inFront: () => EngineObject | null = () => null;
  /** So many bytes of pictures that nobody shows stay in memory, in case they are wanted again. */
  spareBytes = 64 * MEGABYTE;
  private readonly loading: Item[] = [];
  /** So many of them may hang. */
  private overdue = 0;
  private readonly items = new Map<string, Item>();
  private readonly pictureFiles = new Map<string, Item>();
  /** Picture key → key of the sheet it lies in. */
  private readonly sheets = new Map<string, string>();
  private readonly placeholders = new Map<string, string>();
  private readonly groups = new Map<string, string[]>();
  private readonly running = new Map<string, GroupLoad>();
  /** Groups that were loaded and not let go since: what they hold stays. */
  private readonly held = new Set<string>();
  private queue: Item[] = [];
  private readonly reported = new Set<string>();
  private readonly awaited = new Set<Item>();
  /** While something else needs the line: the files that were asked for before that. */
  private early: Set<Item> | null = null;
  private downloads = 0;
  private onIdle: (() => void) | null = null;
  private ahead: SheetsAhead | null = null;
  /** Where to ask for what has no address yet. */
  private later = '';
  private readonly lateList = new LateList(() => this.askForAddresses());

  constructor(private loader: Loader = browserLoader) {
    super();
  }

  /** Reads files another way from now on. */
  useLoader(loader: Loader): void {
    this.loader = loader;
  }

  // ── The list ───────────────────────────────────────────────────────────────────────────────────────────────────

  /**
   * Reads a resource list and adds it to what is known; its files lie beside it, or in the folder given. False when it
   * could not be read.
   */
  async loadList(url: string, folder = folderOf(url)): Promise<boolean> {
    try {
      this.addList(JSON.parse(await this.loader.text(url)) as ResourceList, folder);
      return true;
    } catch (error) {
      report(`the resource list ${withoutQuery(url)} could not be read`, error);
      return false;
    }
  }

  addList(list: ResourceList, folder = ''): void {
    if (list.later) this.later = folder + list.later;
    const drawn = Object.keys(list.resources).filter((key) => list.resources[key].url);
    this.forgetPlaces(drawn.filter((key) => this.items.get(key)?.url === ''));
    for (const [key, entry] of Object.entries(list.resources)) {
      const url = !entry.url || /^([a-z]+:|\/)/i.test(entry.url) ? entry.url : folder + entry.url;
      this.addListed(key, { ...entry, url });
      const placeholders = entry.placeholders?.split(',') ?? [];
      if (!entry.keys && placeholders[0]) this.placeholders.set(key, placeholders[0]);
      entry.keys?.forEach((picture, index) => this.addPicture(picture, key, placeholders[index]));
    }
    for (const [name, keys] of Object.entries(list.groups)) this.groups.set(name, keys);
  }

  private addPicture(name: string, sheet: string, placeholder: string | undefined): void {
    if (this.sheets.has(name)) return;
    this.sheets.set(name, sheet);
    if (placeholder) this.placeholders.set(name, placeholder);
  }

  /** Backgrounds of several names are often one picture: it is loaded and kept once. */
  private addListed(key: string, entry: ResourceEntry): void {
    const file = entry.type === 'image' && entry.url ? JSON.stringify(entry) : '';
    const same = this.items.has(key) ? undefined : this.pictureFiles.get(file);
    if (same) this.items.set(key, same);
    else {
      const item = this.addItem(key, entry, true);
      if (file) this.pictureFiles.set(file, item);
    }
  }

  private addItem(key: string, entry: ResourceEntry, listed: boolean): Item {
    const known = this.items.get(key);
    if (known) {
      const hasCome = known.state === 'late' && entry.url;
      Object.assign(known, entry, { listed });
      if (hasCome) {
        known.losses = 0;
        this.enqueue(known);
      }
      return known;
    }
    const item: Item = {
      ...entry,
      key,
      listed,
      state: 'idle',
      value: null,
      waiting: [],
      patient: new Map(),
      losses: 0,
      priority: 0,
      round: 0,
      asked: 0,
    };
    this.items.set(key, item);
    return item;
  }

  // ── What is still being drawn ──────────────────────────────────────────────────────────────────────────────────

  /**
   * Asks once for all that somebody wants soon and that has no address yet. It is drawn in this order, so what only loads
   * for later is not named.
   */
  private async askForAddresses(): Promise<boolean | null> {
    const isInFront = this.whatIsInFront();
    const open = [...this.items.values()]
      .filter(({ state, priority }) => state === 'late' && priority > 0)
      .sort((a, b) => Number(isInFront(b)) - Number(isInFront(a)) || b.priority - a.priority || a.asked - b.asked)
      .slice(0, MOST_NAMES);
    if (!open.length) return null;
    const names = open.map(({ key }) => key);
    let answer: ResourceList | undefined;
    try {
      answer = JSON.parse(await this.loader.text(this.later + names.join())) as ResourceList;
      this.addList(answer, folderOf(this.later));
    } catch {
      // The server may be away for a while.
    }
    // Only a finished list lacks a name: then there is no such picture.
    const strange = names.filter((name) => answer && !answer.resources[name]);
    this.forgetPlaces(strange);
    for (const name of strange) this.items.delete(name);
    for (const item of open) {
      if (item.state !== 'late') continue;
      if (strange.includes(item.key)) this.abandon(item);
      else this.miss(item, new Outage('it is still being drawn'));
    }
    this.next();
    return open.some(({ url }) => url);
  }

  lack(whoever: { invalidateBox(): void }): boolean {
    return this.lateList.isWanted(whoever);
  }

  /** A sheet may come in several files, and without a picture that could not be drawn. */
  private forgetPlaces(sheets: readonly string[]): void {
    const late = new Set(sheets);
    if (late.size) for (const [picture, sheet] of this.sheets) if (late.has(sheet)) this.sheets.delete(picture);
  }

  /** Whether the key is in the list, as a file or as a picture of a sheet. */
  knows(key: string): boolean {
    return this.items.has(this.fileOf(key));
  }

  /** The files of a group: key, type and address. */
  groupItems(name: string): { key: string; type: ResourceType; url: string }[] {
    return this.filesOf(name).map(({ key, type, url }) => ({ key, type, url }));
  }

  private filesOf(group: string): Item[] {
    const files = new Set<Item>();
    for (const key of this.groups.get(group) ?? []) {
      const item = this.find(key);
      if (item) files.add(item);
    }
    return [...files];
  }

  /** The file behind a key, a picture's key inside a sheet, or an address; one that is new is taken up. */
  private find(source: string, type?: ResourceType): Item | null {
    const known = this.known(source);
    if (known || !/[/:.]/.test(source)) return known;
    return this.addItem(source, { type: type ?? 'image', url: source }, false);
  }

  private known(source: string): Item | null {
    const item = this.items.get(this.fileOf(source));
    if (item || /^[a-z]+:|^\/\/|\?/i.test(source)) return item ?? null;
    // "…/effects/Name.json" is the resource "Name_json", wherever the list has put it.
    return this.items.get(source.slice(source.lastIndexOf('/') + 1).replaceAll('.', '_')) ?? null;
  }

  // ── Single resources ───────────────────────────────────────────────────────────────────────────────────────────

  /** A picture by key or address, when it is loaded. A key that nobody has drawn answers the neutral tile. */
  get(key: string): Texture | null {
    if (!this.isKnown(key)) return this.missing(key) ? null : this.get(NEUTRAL);
    const item = this.items.get(this.fileOf(key));
    return item?.value ? pictureIn(item.value, key) : null;
  }

  /** Hands a picture over as soon as it is loaded, however long the line is gone; null when there is none to be had. */
  load(
    key: string,
    done: (texture: Texture | null) => void,
    { priority = AT_ONCE, patient = () => true }: { priority?: number; patient?: Patience } = {},
  ): void {
    if (!this.isKnown(key)) {
      if (this.missing(key)) done(null);
      else this.load(NEUTRAL, done, { priority, patient });
      return;
    }
    const item = this.find(key)!;
    const isLate = !item.url;
    const arrived = (loaded: Loaded | null): void => {
      // The list may have found another place for it since.
      if (isLate && this.known(key) !== item) this.load(key, done, { priority, patient });
      else done(loaded ? pictureIn(loaded, key) : null);
    };
    this.request(item, priority, arrived, patient);
  }

  placeholder(key: string): Placeholder | null {
    const isGrey = !this.items.has(key) && !this.sheets.has(key);
    const text = this.placeholders.get(isGrey ? colouredOf(key) : key);
    return text ? new Placeholder(text, isGrey) : null;
  }

  private isKnown(source: string): boolean {
    return this.knows(source) || /[/:.]/.test(source);
  }

  /** Tells once that a key has no picture; true when there is not even a neutral one to show for it. */
  private missing(key: string): boolean {
    if (!this.reported.has(key)) {
      this.reported.add(key);
      report(`there is no picture ${key}`);
    }
    return key === NEUTRAL || !this.knows(NEUTRAL);
  }

  /** Any loaded resource by key or address; null while it is not loaded. */
  item(key: string): Loaded | null {
    return this.known(key)?.value ?? null;
  }

  /** The text of a loaded file, "" while it is not there. */
  text(key: string): string {
    const value = this.item(key);
    return typeof value === 'string' ? value : '';
  }

  /** The pictures of a loaded sheet or bitmap font. */
  sheet(key: string): Sheet | null {
    const value = this.item(key);
    return value instanceof Sheet ? value : null;
  }

  /**
   * Loads anything by key, or by address as the given type. Calls back at once when it is loaded; null on failure. Only
   * who is patient outwaits a line that is gone.
   */
  loadItem(
    source: string,
    done: Done = () => {},
    { type, priority = AT_ONCE, patient }: { type?: ResourceType; priority?: number; patient?: Patience } = {},
  ): void {
    const item = this.find(source, type);
    if (item) {
      this.request(item, priority, done, patient);
      return;
    }
    report(`there is no resource ${source}`);
    done(null);
  }

  /** The bytes of a file that nobody waits for yet, or null. They are not kept here, and a failure is told to nobody. */
  async peek(url: string, arriving: () => void, options: RequestInit): Promise<ArrayBuffer | null> {
    const told = (): void => {
      arriving();
      this.emit(Resources.ARRIVING);
    };
    try {
      return await this.loader.bytes(url, told, options);
    } catch {
      return null;
    }
  }

  private request(item: Item, priority: number, done: Done, patient?: Patience): void {
    if (item.state === 'loaded') {
      pixelsOf(item)?.keep();
      done(item.value);
      return;
    }
    if (patient) item.patient.set(done, patient);
    else item.waiting.push(done);
    const isNew = item.state === 'idle' || item.state === 'lost';
    item.priority = isNew ? priority : Math.max(item.priority, priority);
    if (isNew || item.state === 'late') this.enqueue(item);
    if (priority >= AT_ONCE) item.asked = now();
    if (priority >= AT_ONCE && item.listed && holdsPictures(item)) {
      this.awaited.add(item);
      this.emit(Resources.AWAITED);
    }
    this.next();
  }

  private enqueue(item: Item): void {
    if (item.url) {
      item.state = 'queued';
      this.queue.push(item);
    } else {
      item.state = 'late';
      this.lateList.wake();
    }
  }

  private next(): void {
    for (;;) {
      const first = this.mostUrgent();
      const hasRoom = this.loading.length < this.maxLoads || this.mayAllHang;
      if (!first || (!hasRoom && first.priority < URGENT)) break;
      this.queue.splice(this.queue.indexOf(first), 1);
      first.state = 'loading';
      this.loading.push(first);
      void this.fetch(first);
    }
    if (this.loading.length === 0) this.onIdle?.();
  }

  /** Then one more may go. Only one: on a slow line each takes from those that the player waits for. */
  private get mayAllHang(): boolean {
    return this.overdue === this.loading.length;
  }

  private whatIsInFront(): (item: Item) => boolean {
    const since = this.inFront()?.hashCode ?? Infinity;
    return ({ priority, asked }) => priority >= AT_ONCE && asked > since;
  }

  private mostUrgent(): Item | undefined {
    const isInFront = this.whatIsInFront();
    let first: Item | undefined;
    for (const item of this.queue) {
      const mayGo = !this.early || this.early.has(item) || item.priority >= AT_ONCE || !holdsPictures(item);
      const isEqual = first && isInFront(item) === isInFront(first);
      if (mayGo && (!first || (isEqual ? item.priority > first.priority : isInFront(item)))) first = item;
    }
    if (!first || isInFront(first)) return first;
    // While pictures in front are on their way, the others come one at a time.
    const others = this.loading.filter((item) => !isInFront(item) || !holdsPictures(item));
    return others.length && others.length < this.loading.length && !this.mayAllHang ? undefined : first;
  }

  private async fetch(item: Item): Promise<void> {
    const { round } = item;
    let value: Loaded | null = null;
    let fault: unknown;
    let isOverdue = false;
    const stopClock = clock.after(LONGEST_TURN, () => {
      isOverdue = true;
      this.overdue++;
      this.next();
    });
    try {
      value = await this.read(item);
    } catch (error) {
      fault = error;
    }
    stopClock();
    if (isOverdue) this.overdue--;
    this.loading.splice(this.loading.indexOf(item), 1);
    if (round !== item.round) {
      letGo(value);
    } else if (value === null) {
      this.miss(item, fault);
    } else {
      item.state = 'loaded';
      item.value = value;
      item.losses = 0;
      this.awaited.delete(item);
      answer(item, value);
      if (pixelsOf(item)) clock.callLater(this.trimIfFull, this);
    }
    this.next();
  }

  /**
   * What the server refuses is not asked for again. What the line has lost is, after pauses that grow with the outage,
   * for as long as somebody wants it. Those who have to go on wait for the second try only.
   */
  private miss(item: Item, fault: unknown): void {
    const losses = ++item.losses;
    for (const [done, waitsOn] of item.patient) {
      if (losses === 1 || waitsOn()) continue;
      item.patient.delete(done);
      item.waiting.push(done);
    }
    const isWanted = losses === 1 || item.patient.size > 0 || this.isHeld(item);
    if (!(fault instanceof Outage) || !isWanted) {
      if (item.state !== 'late') {
        report(`${withoutQuery(item.url)} could not be loaded`, fault);
        this.dispatch(new ResourceEvent(Resources.ITEM_ERROR, '', item.key, item.url));
      }
      this.abandon(item);
      return;
    }
    if (item.state !== 'late') {
      item.state = 'lost';
      clock.after(Math.min(RETRY_PAUSE * 2 ** (losses - 1), LONGEST_PAUSE), () => {
        // Otherwise it has been tried meanwhile, and rests anew.
        if (item.state === 'lost' && item.losses === losses) this.enqueue(item);
        this.next();
      });
    }
    if (losses === 1) return;
    this.awaited.delete(item);
    answer(item, null, item.waiting.splice(0));
  }

  /** Whatever the line has lost need not rest any longer. */
  lineIsBack(): void {
    for (const item of this.items.values()) {
      if (item.state !== 'lost' && item.state !== 'late') continue;
      // A line that has just come back may go once more: then the pauses begin anew.
      item.losses = 1;
      this.enqueue(item);
    }
    this.next();
  }

  /** Once for all the pictures that have come in a frame. */
  private trimIfFull(): void {
    if (this.pictureBytes > this.spareBytes) this.trim();
  }

  private async read(item: Item): Promise<Loaded> {
    const { loader } = this;
    const { url, type } = item;
    switch (type) {
      case 'text':
        return loader.text(url, item.isSpoilt);
      case 'json':
        return JSON.parse(await loader.text(url)) as object;
      case 'binary':
        return loader.bytes(url, () => this.emit(Resources.ARRIVING));
      case 'sound':
        return loader.bytes(url);
      case 'image': {
        const { handle, width, height, readAlpha } = await loader.picture(url);
        const source = new TextureSource(handle, width, height, readAlpha);
        const size = [item.width ?? width, item.height ?? height] as const;
        return new Texture(
          source,
          new Rect(0, 0, width, height),
          ...size,
          null,
          item.grid ?? null,
          item.outline ?? null,
        );
      }
      case 'sheet':
      case 'font': {
        const frames = loader.text(url);
        // Told below, unless the picture is missing too.
        frames.catch(() => {});
        const { handle, width, height, readAlpha } = await loader.picture(pictureOfSheet(url));
        try {
          return new Sheet(new TextureSource(handle, width, height, readAlpha), JSON.parse(await frames) as SheetFile);
        } catch (error) {
          handle.destroy();
          throw error;
        }
      }
    }
  }

  // ── Sharing the line ───────────────────────────────────────────────────────────────────────────────────────────

  get isLoading(): boolean {
    return this.loading.length > 0;
  }

  /** Whether nothing should come over this line that nobody has asked for. */
  get isLineDear(): boolean {
    return this.loader.isDear?.() ?? false;
  }

  /** Milliseconds that the longest of a group's files was on its way. */
  travelTime(group: string): number {
    const pictures = this.filesOf(group).map(({ type, url }) => (type === 'sheet' ? pictureOfSheet(url) : url));
    return Math.max(0, ...pictures.map((url) => this.loader.travelTime?.(url) ?? 0));
  }

  /** This moment, to ask later what has been waited for since. */
  mark(): number {
    return now();
  }

  /** Whether a picture of the list that was asked for after the mark is still on its way. */
  awaitsPictures(mark: number): boolean {
    return [...this.awaited].some((item) => item.asked > mark);
  }

  /** Tells from now on whether any of those pictures is still on its way; what is asked for later does not count. */
  comingSince(mark: number): () => boolean {
    let coming = [...this.awaited].filter((item) => item.asked > mark);
    return () => (coming = coming.filter((item) => this.awaited.has(item))).length > 0;
  }

  /** Whether somebody waits for this picture on the screen, and it is still on its way. */
  isComing(key: string): boolean {
    const item = this.items.get(this.fileOf(key));
    return item !== undefined && this.awaited.has(item);
  }

  /** Until all such downloads are over, pictures that are asked for from now on wait, unless somebody wants to show them. */
  giveWayTo(download: Promise<unknown>): void {
    this.early ??= new Set(this.queue);
    this.ahead?.breakOff();
    this.downloads++;
    const goOn = (): void => {
      if (--this.downloads === 0) this.early = null;
      this.next();
    };
    download.then(goOn, goOn);
  }

  /**
   * Begins to bring the interface's sheets onto the device. `behind` names the groups that only a button leads to, by the
   * button's picture.
   */
  fetchAhead(behind: Record<string, string[]> = {}): void {
    if (this.ahead) return;
    const [open, closed] = [new Set(this.items.values()), new Map<string, Item[]>()];
    for (const [button, groups] of Object.entries(behind)) {
      const sheets = groups.flatMap((group) => this.filesOf(group)).filter(({ ahead }) => ahead);
      for (const sheet of sheets) open.delete(sheet);
      closed.set(button, sheets);
    }
    const first = [...open].filter(({ ahead }) => ahead);
    this.ahead = new SheetsAhead(first, closed, (button) => !!this.get(button)?.userCount);
    void this.ahead.fetch(this.loader, async () => {
      while (this.loading.length > 0 || this.early) await new Promise<void>((idle) => (this.onIdle = idle));
    });
  }

  // ── Groups ─────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Loads a whole group, those of higher priority first. True when every file of it arrived. */
  loadGroup(name: string, priority = 0): Promise<boolean> {
    const running = this.running.get(name);
    if (running && running.priority >= priority) return running.done;
    if (!this.groups.has(name)) report(`there is no resource group ${name}`);
    const done = this.gather(name, priority);
    this.running.set(name, { done, priority });
    return done;
  }

  private async gather(name: string, priority: number): Promise<boolean> {
    const files = this.filesOf(name);
    const unknown = (this.groups.get(name) ?? []).filter((key) => !this.isKnown(key));
    for (const key of unknown) this.missing(key);
    this.held.add(name);
    let [loaded, failed] = [0, 0];
    await Promise.all(
      files.map(
        (item) =>
          new Promise<void>((arrived) => {
            this.request(item, priority, (value) => {
              if (value !== null) loaded++;
              else failed++;
              const { key, url } = item;
              this.dispatch(new ResourceEvent(Resources.GROUP_PROGRESS, name, key, url, loaded, files.length));
              arrived();
            });
          }),
      ),
    );
    // What was still being drawn may have come in more files than one.
    if (this.filesOf(name).length > files.length) return this.gather(name, priority);
    // Asked again with a higher priority meanwhile: that call tells the end.
    const running = this.running.get(name);
    if (running && running.priority > priority) return running.done;
    this.running.delete(name);
    const whole = !failed && !unknown.length && this.groups.has(name);
    const type = whole ? Resources.GROUP_COMPLETE : Resources.GROUP_ERROR;
    this.dispatch(new ResourceEvent(type, name, '', '', loaded, files.length));
    return whole;
  }

  // ── Letting go ─────────────────────────────────────────────────────────────────────────────────────────────────

  /**
   * Lets a group or a single resource go, also one that is still on its way. Files that another loaded group holds
   * stay, and so does a sheet as long as any of its pictures is on the screen, when only one picture was named.
   * Returns whether anything was let go.
   */
  destroy(name: string): boolean {
    if (this.groups.has(name)) {
      this.held.delete(name);
      return this.filesOf(name).filter((item) => this.drop(item)).length > 0;
    }
    const item = this.known(name);
    if (!item) return false;
    if (this.fileOf(name) !== name && isInUse(item)) return false;
    return this.drop(item);
  }

  /** Whether any picture of a group, or of the file behind a key, is on the screen or about to be. */
  isShown(name: string): boolean {
    if (this.groups.has(name)) return this.filesOf(name).some(isInUse);
    const item = this.items.get(this.fileOf(name));
    return item !== undefined && isInUse(item);
  }

  /** The key of the sheet that a picture lies in; any other key is its own. */
  fileOf(key: string): string {
    if (this.items.has(key)) return key;
    return this.sheets.get(key) ?? this.sheets.get(colouredOf(key)) ?? key;
  }

  /** What all loaded pictures take in memory. */
  get pictureBytes(): number {
    return [...new Set(this.items.values())].reduce((bytes, item) => bytes + bytesOf(item), 0);
  }

  /**
   * Lets go of pictures that nobody shows and no loaded group holds, those unseen for longest first, until the rest fits
   * `spareBytes`. An image that still has one of them gets it anew when it is shown again.
   */
  trim(): void {
    const held = new Set([...this.held].flatMap((group) => this.filesOf(group)));
    const spare = [...new Set(this.items.values())]
      .filter((item) => pixelsOf(item) && !held.has(item) && !isInUse(item))
      .sort((a, b) => pixelsOf(b)!.lastUse - pixelsOf(a)!.lastUse);
    let bytes = 0;
    for (const item of spare) {
      bytes += bytesOf(item);
      if (bytes <= this.spareBytes) continue;
      const { key: file, type, value } = item;
      for (const [key, texture] of value instanceof Sheet ? value.textures : [[file, value as Texture] as const]) {
        texture.again = (done, patient) =>
          this.loadItem(file, (loaded) => done(loaded ? pictureIn(loaded, key) : null), { type, patient });
      }
      this.drop(item);
    }
  }

  /** What came of a file cannot be read. It goes, and the next time it is asked for past kept copies. */
  discard(key: string): void {
    const item = this.known(key);
    if (!item) return;
    this.abandon(item);
    item.isSpoilt = true;
  }

  private drop(item: Item): boolean {
    if (item.state === 'idle' || this.isHeld(item)) return false;
    this.abandon(item);
    return true;
  }

  private isHeld(item: Item): boolean {
    return [...this.held].some((group) => this.filesOf(group).includes(item));
  }

  private abandon(item: Item): void {
    const { value } = item;
    if (item.state === 'queued') this.queue = this.queue.filter((other) => other !== item);
    item.round++;
    item.state = 'idle';
    item.value = null;
    item.losses = 0;
    this.forget(item);
    this.awaited.delete(item);
    letGo(value);
    answer(item, null);
  }

  /** Players' heads and the like come by thousands of addresses; those not in use are not kept in mind. */
  private forget(item: Item): void {
    if (!item.listed) this.items.delete(item.key);
  }
}

function pictureIn(loaded: Loaded, key: string): Texture | null {
  if (loaded instanceof Sheet) return loaded.get(key);
  return loaded instanceof Texture ? loaded : null;
}

/** Requests and objects are numbered in one row, so that each tells what came after it. */
function now(): number {
  return new EngineObject().hashCode;
}

function holdsPictures({ type }: Item): boolean {
  return type === 'image' || type === 'sheet' || type === 'font';
}

function pixelsOf({ value }: Item): TextureSource | null {
  return value instanceof Texture || value instanceof Sheet ? value.source : null;
}

function bytesOf(item: Item): number {
  const pixels = pixelsOf(item);
  return pixels ? pixels.width * pixels.height * (pixels.handle.isHalved ? 5 : 4) : 0;
}

function isInUse({ value, waiting, patient }: Item): boolean {
  if (waiting.length + patient.size > 0) return true;
  if (!(value instanceof Texture || value instanceof Sheet)) return false;
  return [...value.source.textures].some((texture) => texture.userCount > 0);
}

/** Of an address, without its query. */
function folderOf(url: string): string {
  return url.replace(/[^/]*(\?.*)?$/s, '');
}

/** An address as it may be told: queries name accounts. */
function withoutQuery(url: string): string {
  return url.replace(/[?#].*/s, '');
}

function letGo(value: Loaded | null): void {
  if (value instanceof Texture || value instanceof Sheet) value.source.destroy();
}

/** Those who show it have it before those who go on with it. */
function allWaiting({ patient, waiting }: Item): Done[] {
  const all = [...patient.keys(), ...waiting.splice(0)];
  patient.clear();
  return all;
}

function answer(item: Item, value: Loaded | null, told = allWaiting(item)): void {
  for (const done of told) {
    try {
      done(value);
    } catch (error) {
      report(`whoever waited for ${item.key} failed`, error);
    }
  }
}

export const resources = new Resources();
