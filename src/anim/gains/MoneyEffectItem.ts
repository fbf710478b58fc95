import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Point } from '../../engine/geometry.ts';
import { Image } from '../../engine/kit/Image.ts';
import { Timer } from '../../engine/time/Timer.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { UIMoneyEffectManager } from './UIMoneyEffectManager.ts';

/** Told for each coin that lands: its number, from 1, and whether it completes the shower. */
export type CoinLanded = (coin: number, last: boolean) => void;

/** Coins that leave one point one after another and land on another. */
export class MoneyEffectItem {
  private handle_type = '';
  private screen_begin_pos: Point = { x: 0, y: 0 };
  private screen_end_pos: Point = { x: 0, y: 0 };
  private show_count = 0;
  private start_count = 0;
  private finish_count = 0;
  private callback: CoinLanded | null = null;
  private timer: Timer | null = null;
  /** Those that a stop takes away: once all have left, they finish their flights. */
  private handle_items: DisplayObject[] = [];

  StartAnim(coin: string, start: Point, end: Point, count: number, landed?: CoinLanded | null): void {
    this.handle_type = coin;
    this.screen_begin_pos = start;
    this.screen_end_pos = end;
    this.show_count = count;
    this.callback = landed ?? null;
    // A timer without a count would never end.
    if (count < 1) return;
    this.timer = new Timer(100, count);
    this.timer.on(Timer.TIMER, this.launch, this);
    this.timer.on(Timer.COMPLETE, () => (this.handle_items = []));
    this.timer.start();
  }

  get isLaunching(): boolean {
    return this.timer?.running ?? false;
  }

  private launch(): void {
    const number = ++this.start_count;
    const coin = new Image(this.handle_type);
    lumo.ApplicationMediator.app().topLevel.addChild(coin);
    this.handle_items.push(coin);
    coin.anchorX = coin.width / 2;
    coin.anchorY = coin.height;
    coin.alpha = 0.1;
    Tween.get(coin).to({ alpha: 1 }, 200).to({ alpha: 0.5 }, 300).to({ alpha: 1 }, 500);
    const { x, y } = this.screen_end_pos;
    const landing = { x: x + coin.width / 2, y: y + coin.height };
    UIMoneyEffectManager.DoAnim(coin, this.screen_begin_pos, landing, () => {
      this.finish_count++;
      coin.removeFromParent();
      this.callback?.(number, this.finish_count === this.show_count);
    });
  }

  stopAnim(): void {
    this.timer?.stop();
    for (const coin of this.handle_items) {
      UIMoneyEffectManager.removeAction(coin);
      coin.removeFromParent();
    }
    this.handle_items = [];
  }
}
