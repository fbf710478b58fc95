import { clock } from '../engine/time/Clock.ts';
import { lumo } from '../lumo.ts';
import type { RequestId } from '../net/messages.ts';
import { isWaiting, request } from '../net/request.ts';
import { atLogout } from './atLogout.ts';
import { debug } from './debug.ts';
import { initialRequests, laterRequests, quietRequests, sightRequests, STAFF } from './initialRequests.ts';
import { Language } from './Language.ts';
import { runEach } from './runEach.ts';

const [ROLE, ...OTHERS] = initialRequests.map(({ id }) => id);
/** Milliseconds after which a start that hangs is reported. */
const PATIENCE = 5000;

interface TipReceiver {
  setTip(text: string): void;
  /** How much of the state is in, from 0 to 1. */
  setProgress?(share: number): void;
}

/**
 * Loads the player's state after the login: the role first, then everything else at once, then the staff page by page.
 * There is no time limit: the load waits for every answer.
 */
export class GameInfo {
  private static instance: GameInfo | undefined;
  private static stopErrorCheck: (() => void) | null = null;

  private readonly answered = new Set<number>();
  private readonly pending = new Set<number>();
  private callback: (() => void) | null = null;
  private receiver: TipReceiver | null = null;
  /** Whoever asks twice on its behalf hears one answer. */
  private readonly ear = {};

  static {
    atLogout(() => (this.getInstance().callback = null));
  }

  static getInstance(): GameInfo {
    return (this.instance ??= new GameInfo());
  }

  static get isLoading(): boolean {
    return this.getInstance().callback !== null;
  }

  /** Reports a start that takes too long: 1 the state load, 2 the connection. */
  static startErrorCheck(event = 0): void {
    this.clearTimeout();
    this.stopErrorCheck = clock.after(PATIENCE, () => {
      this.stopErrorCheck = null;
      lumo.RoleData.sendErrorReport(event);
    });
  }

  static clearTimeout(): void {
    this.stopErrorCheck?.();
    this.stopErrorCheck = null;
  }

  initInfo(callback: () => void, receiver: TipReceiver): void {
    GameInfo.startErrorCheck(1);
    this.callback = callback;
    this.receiver = receiver;
    this.answered.clear();
    this.pending.clear();
    this.startRequest();
  }

  /** Begins a load, or goes on with one over a new line: what had been asked for is on its way again by itself. */
  startRequest(): void {
    // The line may also be lost while a newcomer chooses who to be.
    if (!this.callback) return;
    if (!this.answered.has(ROLE)) {
      this.request(ROLE);
      return;
    }
    const missing = OTHERS.filter((id) => !this.answered.has(id));
    for (const id of missing) this.pending.add(id);
    for (const id of missing) this.request(id);
    if (missing.length === 0 && !isWaiting(STAFF)) this.loadStaff(lumo.MapModel.isFirstEnterGame);
  }

  /** For a session that goes on over a new line: who knows what was said meanwhile? Nothing opens, the player is at work. */
  static catchUp(): void {
    const reads = initialRequests.map(
      // A window may have asked for the same, and hears the answer, too.
      ({ id }) => quietRequests[id] ?? (() => request(id).for({}, (answer) => lumo.GameData.create(answer, id))),
    );
    const loadStaff = (): void =>
      lumo.StaffModule.loadRoster(() => {
        lumo.StaffData.SetAllShopKeeperData();
        // It comes last.
        lumo.UpManager.renewCurrentPanel();
      });
    runEach('catching up', [...reads, ...laterRequests, ...sightRequests, loadStaff]);
    lumo.SceneData.req_land_xy = '';
  }

  private request(id: RequestId): void {
    // News may have had a model ask for the same a moment ago: the load hears that answer too.
    request(id).for(this.ear, (answer) => this.onAnswer(answer, id));
  }

  private onAnswer(answer: object, id: RequestId): void {
    lumo.GameData.create(answer, id);
    this.answered.add(id);
    // The staff comes last, on as many pages as it needs.
    this.receiver?.setProgress?.(this.answered.size / (initialRequests.length + 1));
    if (id === ROLE) {
      this.startRequest();
      return;
    }
    this.pending.delete(id);
    if (this.pending.size > 0) this.showTip(Math.min(...this.pending));
    else this.loadStaff(true);
  }

  private loadStaff(entersMap: boolean): void {
    this.showTip(STAFF);
    lumo.GameMain.whenMapCanShow(() => {
      lumo.StaffModule.loadRoster(this.complete);
      if (entersMap) lumo.MapModel.initMapWithGame();
    });
  }

  private readonly complete = (): void => {
    debug('初始化数据完成!');
    GameInfo.clearTimeout();
    this.callback?.call(this.receiver);
    this.callback = null;
    this.receiver = null;
    this.answered.clear();
    lumo.RoleData.sendGameRoleInfo(2);
    lumo.StaffData.SetAllShopKeeperData();
  };

  private showTip(id: number): void {
    const tip = Language.IsExist(`proto_${id}`);
    if (tip) this.receiver?.setTip(tip);
  }
}
