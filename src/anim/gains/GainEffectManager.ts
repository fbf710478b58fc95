import type { Container } from '../../engine/display/Container.ts';
import type { Point } from '../../engine/geometry.ts';
import { Component } from '../../engine/kit/Component.ts';
import { clock } from '../../engine/time/Clock.ts';
import type { Timer } from '../../engine/time/Timer.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { lumo } from '../../lumo.ts';
import { EffectData } from '../sprites/EffectData.ts';
import { GainEffect } from './GainEffect.ts';
import { ImageEffect } from '../sprites/ImageEffect.ts';

const { MTC_CASH, MTC_SILVER, MTC_GOLD, MTC_ADVANCE } = MoneyTypeConfig;

/** Milliseconds that no frame takes on the slowest phone, but a time behind another window does. */
const AWAY = 2000;
/** Distance between two gains that wait above each other. */
const STEP = 80;

/** The main screen's upper bar, to which gains fly. */
interface TopBar extends Container {
  readonly CashScreenPos: Point;
  readonly SiliverScreenPos: Point;
  readonly GoldScreenPos: Point;
  readonly RoleHeadPos: Point;
}

/** Shows what the player gains: each gain comes up in the middle of the screen, and then flies to where it is kept. */
export class GainEffectManager extends Component {
  private static _instance: GainEffectManager | null = null;

  /** Gains that wait for their turn, oldest first. */
  m_pMsgList: EffectData[] = [];
  /** What is on the screen, in the order it came up. */
  m_pShowItems: GainEffect[] = [];
  m_bStopEffect = false;
  readonly m_pTimer: Timer;
  /** Since when the next gain waits for a frame. */
  private dueSince: number | null = null;

  constructor() {
    super();
    ImageEffect.loadConfig();
    this.m_pTimer = lumo.Utils.createTimer(this.onTimer, this, 0.25);
    this.touchEnabled = false;
    this.touchChildren = false;
    this.touchThrough = true;
    lumo.ApplicationMediator.app().coinLevel.addChild(this);
  }

  static getInstance(): GainEffectManager {
    return (GainEffectManager._instance ??= new GainEffectManager());
  }

  static clear(): void {
    const manager = GainEffectManager._instance;
    if (!manager) return;
    GainEffectManager._instance = null;
    manager.playOver();
    manager.removeFromParent();
  }

  /** The callback runs when the gain has arrived, so that the bar counts up at that moment. */
  AddMessage(
    gain_type: number | null,
    number: number,
    callback: (() => unknown) | null = null,
    item_id: number | string | null = null,
  ): void {
    if (gain_type === MTC_ADVANCE) {
      callback?.();
      return;
    }
    this.m_pMsgList.push(new EffectData(gain_type, number, callback, item_id));
    this.run();
  }

  private run(): void {
    if (this.m_pTimer.running) return;
    this.m_pTimer.start();
    this.onTimer();
  }

  /** Holds further gains back while something plays that they must not cover. */
  stopEffect(): void {
    this.m_bStopEffect = true;
  }

  startEffect(): void {
    this.m_bStopEffect = false;
    if (this.m_pMsgList.length) this.run();
  }

  playOver(): void {
    this.m_pTimer.stop();
    this.m_pShowItems = [];
  }

  private onTimer(): void {
    if (this.dueSince !== null) return;
    this.dueSince = clock.now();
    clock.callLater(this.release, this);
  }

  /** Behind another window no frame comes; what was gained there is shown as its sum. */
  private release(): void {
    const wasAway = clock.now() - this.dueSince! > AWAY;
    this.dueSince = null;
    if (wasAway) this.m_pMsgList = sumsOf(this.m_pMsgList);
    const data = this.m_bStopEffect || !this.m_pTimer.running ? undefined : this.m_pMsgList.shift();
    if (!data) return;
    const item = new GainEffect();
    item.setData(data);
    this.m_pShowItems.push(item);
    item.playIn();
    item.x = lumo.ApplicationMediator.app().stageWidth / 2;
    item.y = this.getStartY();
    this.addChild(item);
    this.resetPosition(item);
  }

  /** Those that still wait make room for the new one. */
  private resetPosition(newest: GainEffect): void {
    const waiting = this.m_pShowItems.filter((item) => item !== newest && !item.IsFlaying);
    waiting.forEach((item, i) => item.moveUp(this.getStartY() - STEP * (waiting.length - i)));
  }

  getStartY(): number {
    return lumo.ApplicationMediator.app().stageHeight / 2;
  }

  // ── Where gains go ─────────────────────────────────────────────────────────────────────────────────────────────

  /** Whatever has no bar of its own goes to the player's head. */
  isShowBag(gain_type: number | null): boolean {
    return gain_type !== MTC_CASH && gain_type !== MTC_SILVER && gain_type !== MTC_GOLD;
  }

  getMenuPanel(): TopBar | null {
    return lumo.GameMain.getMenuPanel() as TopBar | null;
  }

  getMoneyTabPosition(gain_type: number | null): Point {
    const bar = this.getMenuPanel();
    const points = {
      [MTC_CASH]: bar?.CashScreenPos,
      [MTC_SILVER]: bar?.SiliverScreenPos,
      [MTC_GOLD]: bar?.GoldScreenPos,
    } as Record<number, Point | undefined>;
    return points[gain_type ?? 0] ?? { x: 0, y: 0 };
  }

  getRoleHeadPosition(): Point {
    return this.getMenuPanel()?.RoleHeadPos ?? { x: 0, y: 0 };
  }

  // ── Told by the gains ──────────────────────────────────────────────────────────────────────────────────────────

  runCallback({ effectData }: GainEffect): void {
    if (!effectData?.callback || effectData.isRunCallback) return;
    effectData.isRunCallback = true;
    effectData.callback();
  }

  onGainEffectEnd(item: GainEffect): void {
    this.runCallback(item);
    item.removeFromParent();
    this.m_pShowItems = this.m_pShowItems.filter((shown) => shown !== item);
    // One that has just come waits for the next tick.
    const awaitsTick = this.m_pMsgList.length > 0 && !this.m_bStopEffect;
    if (!this.m_pShowItems.length && !awaitsTick) this.playOver();
  }
}

/** One for each kind of gain or loss. */
function sumsOf(gains: readonly EffectData[]): EffectData[] {
  const kinds = new Map<string, EffectData[]>();
  for (const gain of gains) {
    const kind = [gain.gain_type, gain.item_id, gain.number < 0].join();
    const alike = kinds.get(kind);
    if (alike) alike.push(gain);
    else kinds.set(kind, [gain]);
  }
  return [...kinds.values()].map((alike) => {
    const [{ gain_type, item_id }] = alike;
    const sum = alike.reduce((total, { number }) => total + number, 0);
    return new EffectData(gain_type, sum, () => alike.forEach(({ callback }) => callback?.()), item_id);
  });
}
