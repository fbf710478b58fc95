import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { Celebration } from '../Celebration.ts';
import { spriteOn } from '../spriteOn.ts';

const SOUND = 'buyStock';
/** From so many units on, the line moves left to make room for the figure. */
const LONG_FIGURE = 1000;
/** How far below its place a part begins that comes in at a slant. */
const DROP = 237;

/** The stock, its name and the units bought fly together, and off to the upper left. Trading goes on beneath it. */
export class EffectStockBuy extends Celebration<{ stock_id: number; buy_number: number }> {
  declare ContentGroup: Group;
  declare plate: Group;
  declare Icon: Image;
  declare StockName: Label;
  declare StockLabel: Label;
  declare StockNum: Label;

  private fireworks!: EImageSprite;

  constructor() {
    super({ skin: 'stock/EffectStockBuySkin', taps: 'noTouches' });
    lumo.Sound.fetch(SOUND);
  }

  override SetData({ stock_id, buy_number }: { stock_id: number; buy_number: number }): void {
    this.Icon.source = lumo.StockData.iconOf(stock_id);
    this.StockName.text = lumo.StockData.nameOf(stock_id);
    this.StockNum.text = ` ${lumo.Utils.ConvertNumberCommon(buy_number)}`;
    if (buy_number >= LONG_FIGURE) this.ContentGroup.x -= 100;
    this.fireworks = spriteOn(this, ImageEffectType.Eff_Yanhua, this.ContentGroup, 4, 100);
    // Behind the words, which would be lost in it.
    this.ContentGroup.addChildAt(this.fireworks, 0);
  }

  override StartEffect(): void {
    super.StartEffect();
    this.plate.alpha = 0;
    this.tween(this.plate).to({ alpha: 1 }, 200);
    this.slideIn(this.Icon, -300, 20);
    this.slideIn(this.StockLabel, 500, -20);
    this.swoopIn(this.StockName, -400, [0, 0], [-20, 1]);
    this.swoopIn(this.StockNum, -500, [10, -10], [0, 0]);
    this.after(300, () => lumo.Sound.loadSound(SOUND, true));
    this.after(400, () => ImageEffect.runAction(this.fireworks));
    this.after(650, this.LeavelAction);
  }

  private slideIn(part: DisplayObject, from: number, beyond: number): void {
    const { x } = part;
    Object.assign(part, { x: x + from, alpha: 0 });
    this.tween(part)
      .to({ alpha: 1 }, 100)
      .to({ x: x + beyond }, 200)
      .to({ x }, 100);
  }

  /** From below, over a first stop to its last; both are measured from its own place. */
  private swoopIn(part: DisplayObject, from: number, first: [number, number], last: [number, number]): void {
    const { x, y } = part;
    const at = ([right, down]: [number, number]) => ({ x: x + right, y: y + down });
    Object.assign(part, at([from, DROP]), { alpha: 0 });
    this.tween(part).wait(100).to({ alpha: 1 }, 0).to(at(first), 200).to(at(last), 100);
  }

  private LeavelAction(): void {
    const { x, y } = this.ContentGroup;
    this.tween(this.ContentGroup)
      .wait(200)
      .to({ scaleX: 0.8, scaleY: 0.5, x: x - 100, y: y + 80, alpha: 0.8 }, 200)
      .to({ scaleX: 0.3, scaleY: 0.1, x: x - 200, y: y - 400, alpha: 0 }, 150)
      .call(() => this.onClose());
  }
}
