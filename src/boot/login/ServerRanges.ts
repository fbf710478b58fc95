import { AppConfig, type ListedServer } from '../../core/platform/AppConfig.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import { List } from '../../engine/kit/List.ts';
import { lumo } from '../../lumo.ts';

/** A server as the lists show it, with the player's company on it. */
export interface ServerRecord extends ListedServer {
  id: number;
  /** Absent where the player has no company. */
  nick?: string | null;
  level?: number;
  /** From the combined platform's list. */
  isNew?: boolean;
}

/** Where the servers of a range come from. */
export enum ServerRangeType {
  WithRole,
  Platform,
  Combined,
}

/** One row on the left: positions in the list by ascending id, counted from 1. */
export interface ServerRange {
  t: ServerRangeType;
  start: number;
  end: number;
  sel: boolean;
}

/** A platform's answer; without data it has failed. */
export interface ServerListReply {
  error?: number;
  data?: ServerRecord[];
}

const FULL = 4;
/** The combined platform has no list for this player. */
const NO_LIST = 10002;

const byId = (a: ServerRecord, b: ServerRecord): number => a.id - b.id;
const newestFirst = (a: ServerRecord, b: ServerRecord): number => b.id - a.id;

/** Two lists that belong together: the servers in ranges, and beside them those of the chosen range. */
export class ServerRanges {
  /** Servers in a range. */
  static readonly STEP = 50;

  private main: ServerRecord[] = [];
  private combined: ServerRecord[] = [];
  private own: ServerRecord[] = [];
  private readonly ranges = new Collection<ServerRange>();
  private selected = 0;
  /** The last question; what others bring is not wanted any more. */
  private asked: object | null = null;

  /** `chosen` is told once the settings name the server. */
  constructor(
    private readonly areas: List,
    private readonly servers: List,
    private readonly chosen: () => void,
  ) {
    areas.rowClass = lumo.ServerLeftItem;
    areas.on(List.ITEM_TAP, this.select, this);
    servers.rowClass = lumo.ServerRightItem;
    servers.on(List.ITEM_TAP, ({ item }) => this.choose(item as ServerRecord), this);
  }

  /** Asks the platforms for their servers and shows them once all have answered, or says that one did not. */
  load(hasCombined: boolean, settled: (isShown: boolean) => void = () => {}): void {
    const asked = (this.asked = {});
    let main: ServerRecord[] | null = null;
    let combined: ServerRecord[] | null = hasCombined ? null : [];
    const arrived = (): void => {
      if (this.asked !== asked || !main || !combined) return;
      // Without a server there is nothing to choose, and the narrow column has no room to say so.
      const isShown = main.length + combined.length > 0;
      if (isShown) this.show(main, combined);
      settled(isShown);
    };
    const failed = (): void => {
      if (this.asked === asked) settled(false);
    };
    const takeMain = ({ data }: ServerListReply): void => {
      if (!Array.isArray(data)) return failed();
      main = data;
      arrived();
    };
    const takeCombined = ({ error, data }: ServerListReply): void => {
      combined = Number(error) !== NO_LIST && Array.isArray(data) ? data : [];
      arrived();
    };
    lumo.RoleData.getServerList(takeMain, this, failed);
    if (hasCombined) lumo.RoleData.getComServerList(takeCombined, this, failed);
  }

  /** Nobody looks any more. */
  close(): void {
    this.asked = null;
  }

  private show(main: ServerRecord[], combined: ServerRecord[]): void {
    this.main = main;
    this.combined = combined;
    this.own = [...this.withRole(combined, true), ...this.withRole(main, false)];
    this.ranges.source = [
      ...(this.own.length > 0 ? [{ t: ServerRangeType.WithRole, start: 0, end: 0, sel: false }] : []),
      ...this.cut(combined, ServerRangeType.Combined),
      ...this.cut(main, ServerRangeType.Platform),
    ];
    this.areas.dataSource = this.ranges;
    this.areas.selectedIndex = this.selected;
    this.select();
  }

  /** The servers with a company of the player's, the newest first. */
  private withRole(list: ServerRecord[], isNew: boolean): ServerRecord[] {
    const own = list.filter((server) => server.nick).sort(newestFirst);
    for (const server of own) server.isNew = isNew;
    return own;
  }

  private cut(list: ServerRecord[], t: ServerRangeType): ServerRange[] {
    const { STEP } = ServerRanges;
    const count = Math.ceil(list.length / STEP);
    return Array.from({ length: count }, (_, i) => {
      const range = count - 1 - i;
      return { t, start: range * STEP + 1, end: (range + 1) * STEP, sel: false };
    });
  }

  private serversOf({ t, start, end }: ServerRange): ServerRecord[] {
    if (t === ServerRangeType.WithRole) return this.own;
    const isNew = t === ServerRangeType.Combined;
    const servers = (isNew ? this.combined : this.main).toSorted(byId).slice(start - 1, end);
    for (const server of servers) server.isNew = isNew;
    return servers.sort(newestFirst);
  }

  private select(): void {
    const index = this.areas.selectedIndex;
    const range = this.ranges.getItemAt(index);
    if (!range) return;
    const before = this.ranges.getItemAt(this.selected);
    if (before) {
      before.sel = false;
      this.ranges.itemUpdated(before);
    }
    range.sel = true;
    this.ranges.itemUpdated(range);
    this.selected = index;
    this.servers.dataSource = new Collection(this.serversOf(range));
  }

  private choose(server: ServerRecord): void {
    if (Number(server.status) === FULL && !server.nick) {
      lumo.MessageTip.AddMessageInfo2Tag('fullServer');
      return;
    }
    lumo.SourceUtils.IsNewPlatform = server.isNew ?? false;
    AppConfig.CurServer = server;
    this.chosen();
  }
}
