import { freshAtLogout } from '../../../core/atLogout.ts';
import { IEffectType } from '../../../anim/celebration/IEffectType.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { whereabouts } from '../../../core/whereabouts.ts';
import { notify } from '../../../core/words.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { hold, letGo } from '../../../net/holds.ts';
import type {
  ExplorationChests,
  ExplorationEvent,
  GResExplorationHandleEvent,
  GResExplorationMessage,
  GResExplorationRoll,
} from '../../../net/messages.ts';
import { request } from '../../../net/request.ts';
import { ExpeditionItemType, isChest } from './ExpeditionItemType.ts';

/** Of a chest's opening: when its time has come, at once for silver, or not at all. */
export const OpenType = { Free: 0, Silver: 1, Discard: 2 } as const;

/** `left_time` was true at `get_time_sign`. One that waits for a place has neither, and no `create_time`. */
export interface Chest extends ExplorationChests {
  get_time_sign: number;
}

export interface Board extends GResExplorationMessage {
  chests: Chest[];
}

/** A throw, as the board shows it. */
export interface Move {
  start: number;
  end: number;
  roll: number;
  event: number;
}

/** What has changed. */
export interface BoardChange {
  isDiceNum?: true;
  isAddBox?: true;
  isDeleteBox?: true;
  isEvents?: true;
}

const PLACES = 2;
const CARPORT_FULL = 724823;
const DIE = 'Expedition_Cell1_png';
/** For so many milliseconds after a refusal, records tell of the find that was refused. */
const SAME_FIND = 10_000;

/** After silence the board itself tells what was thrown, found and opened; a late answer then has no more to say. */
const reads = (): unknown => lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.Expedition]);

const refresh = (change: BoardChange): void => notify(lumo.ActivityCommand.RefreshExpeditionView, change);

export const isPending = ({ create_time }: ExplorationChests): boolean => !create_time;

export const secondsLeft = ({ left_time, get_time_sign }: Chest): number =>
  left_time - (lumo.Utils.getServerTime() - get_time_sign);

/** The expedition's board: the server throws and decides, the client keeps the chests' time and settles each event. */
export class ExpeditionModel {
  /** The number of cells. */
  static readonly ExpedtionLimit = 26;
  /** Null until the first record has come. */
  static ExpeditionData: Board | null = null;
  private static holdsCoins = false;
  private static refusedAt = -Infinity;

  static readonly clear = freshAtLogout(this);

  static getEventInfo(kind: number, events: readonly ExplorationEvent[]): ExplorationEvent | null {
    return events.find(({ type }) => type === kind) ?? null;
  }

  /** With both places taken, a chest waits for the player's choice. */
  private static keepPending(kind: number): void {
    const chests = this.ExpeditionData?.chests ?? [];
    if (isChest(kind) && chests.length === PLACES)
      chests.push({ type: kind, create_time: 0, left_time: 0, get_time_sign: 0 });
  }

  // ── Throws ─────────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqExplorationRoll() {
    const start = this.ExpeditionData?.location ?? 0;
    return request(
      ConfigProto.GReqExplorationRoll,
      {},
      { answered: (answer) => this.GResExplorationRoll(start, answer), reads },
    );
  }

  private static GResExplorationRoll(start: number, { roll, event }: GResExplorationRoll): void {
    const board = this.ExpeditionData;
    if (!board) return;
    const end = start + roll >= this.ExpedtionLimit ? 0 : start + roll;
    // A record that came before the answer may tell of the throw already.
    if (board.location !== end) {
      board.dice_num--;
      board.location = end;
      board.left_event = event;
      this.keepPending(event);
    }
    lumo.EffectManager.startupEffect(IEffectType.ExpeditionDice, { start, end, roll, event } satisfies Move);
    // Asked for at once: the player may leave before the marker has ended its lap.
    if (end === 0) this.GReqExplorationRefreshMap();
  }

  /** Silver shows only once the contest for it has been seen. */
  static holdCoins(): void {
    if (!this.holdsCoins) hold('coins');
    this.holdsCoins = true;
  }

  static freeCoins(): void {
    if (this.holdsCoins) letGo('coins');
    this.holdsCoins = false;
  }

  static GReqExplorationHandleEvent(isTaken: boolean | number = true) {
    return request(
      ConfigProto.GReqExplorationHandleEvent,
      { flag: Number(isTaken) },
      {
        answered: (answer) => this.GResExplorationHandleEvent(answer),
        failed: (why) => {
          if (why === 'refused') this.refusedAt = clock.now();
          this.freeCoins();
        },
        reads,
      },
    );
  }

  /** For a find of which a record tells. One that has just been refused would be refused again, and without end. */
  static settleFind(): void {
    if (clock.now() - this.refusedAt >= SAME_FIND) this.GReqExplorationHandleEvent();
  }

  private static GResExplorationHandleEvent({ event, event_time, battle }: GResExplorationHandleEvent): void {
    const board = this.ExpeditionData;
    if (!board) return this.freeCoins();
    // A record that came before the answer has counted the find.
    const isCounted = !board.left_event;
    board.left_event = 0;
    if (isChest(event)) {
      if (isCounted) return;
      const { wait_time } = this.getEventInfo(event, board.events) ?? { wait_time: 0 };
      const get_time_sign = lumo.Utils.getServerTime();
      board.chests.push({ type: event, create_time: event_time, left_time: wait_time, get_time_sign });
      refresh({ isAddBox: true });
    } else if (event === ExpeditionItemType.DiceAdd) {
      if (!isCounted) board.dice_num++;
      lumo.GainEffectManager.getInstance().AddMessage(null, 1, null, DIE);
      refresh({ isDiceNum: true });
    } else if (event === ExpeditionItemType.Sliver && battle && !whereabouts.hasMovedOn) {
      // The replay lets the purse go with its result.
      this.holdsCoins = false;
      notify(lumo.ClanCommand.AthleticeVsView, { battle });
    } else {
      this.freeCoins();
      this.warnOfCars(event);
    }
  }

  private static warnOfCars(kind: number): void {
    const cars = this.getEventInfo(kind, this.ExpeditionData?.events ?? [])?.rewards?.cars ?? [];
    if (cars.length > lumo.CarModule.getRemainPackingNum()) lumo.MessageTip.AddMessageInfo2Tag(CARPORT_FULL);
  }

  // ── Chests ─────────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqExplorationOpenChests(openType: number, type: number, create_time: number) {
    const { Silver, Discard } = OpenType;
    const open_type = create_time || openType === Discard ? openType : Silver;
    const fields = { open_type, type, create_time };
    return request(ConfigProto.GReqExplorationOpenChests, fields, {
      answered: () => this.takeChest(open_type, type, create_time),
      reads,
    });
  }

  private static takeChest(open_type: number, type: number, create_time: number): void {
    const board = this.ExpeditionData;
    if (!board) return;
    const taken = board.chests.findIndex((chest) => chest.type === type && chest.create_time === create_time);
    if (taken >= 0) board.chests.splice(taken, 1);
    const waits = board.chests.some(isPending);
    board.chests = board.chests.filter((chest) => !isPending(chest));
    if (open_type !== OpenType.Discard) this.warnOfCars(type);
    refresh({ isDeleteBox: true });
    // There is a place for it now.
    if (waits) this.GReqExplorationHandleEvent();
  }

  static GReqExplorationRefreshMap() {
    return request(
      ConfigProto.GReqExplorationRefreshMap,
      {},
      {
        answered: ({ success, map_events }) => {
          if (!success || !this.ExpeditionData) return;
          this.ExpeditionData.map_events = map_events;
          refresh({ isEvents: true });
        },
        reads,
      },
    );
  }
}
