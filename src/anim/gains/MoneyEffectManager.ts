/*
 * Starts a shower of coins for each call and remembers those still launching, so that one call can
 * stop them together.
 */
import type { Point } from '../../engine/geometry.ts';
import { type CoinLanded, MoneyEffectItem } from './MoneyEffectItem.ts';

/** Showers of coins above everything else. */
export class MoneyEffectManager {
  private static _moneyEffectItems: MoneyEffectItem[] = [];

  /** Start and end are points of the screen. */
  static ShowByScreenPos(coin: string, start: Point, end: Point, count: number, landed?: CoinLanded | null): void {
    const shower = new MoneyEffectItem();
    shower.StartAnim(coin, start, end, count, landed);
    // Showers that have launched their last coin are dropped here; they have emptied their own
    // lists, so a stop would not touch their coins anyway.
    const running = MoneyEffectManager._moneyEffectItems.filter((item) => item.isLaunching);
    MoneyEffectManager._moneyEffectItems = [...running, shower];
  }

  static clearAnim(): void {
    for (const shower of MoneyEffectManager._moneyEffectItems) shower.stopAnim();
    MoneyEffectManager._moneyEffectItems = [];
  }
}
