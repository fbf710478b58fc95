import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { clock } from '../../engine/time/Clock.ts';
import type { Place } from '../../land/block/places.ts';
import { lumo } from '../../lumo.ts';
import { ShopRow } from '../lists/ShopRow.ts';
import type { ShopRecord } from '../model/records.ts';

/** What a purchase or a campaign has brought a shop. */
export interface Rise {
  from: number;
  to: number;
  /** When a row began to show it. */
  since?: number;
}

export interface Ticked extends Place {
  is_select: boolean;
  rise?: Rise;
}

/** Values at moments, in milliseconds. */
export type Curve = readonly (readonly [at: number, value: number])[];

const PLACE = 599602;
const RISE_TIME = 1800;
const FADE: Curve = [
  [0, 0],
  [200, 1],
  [1400, 1],
  [RISE_TIME, 0],
];
const CLIMB: Curve = [
  [0, 70],
  [200, 34],
  [1400, 28],
  [RISE_TIME, 4],
];
const POP: Curve = [
  [150, 1],
  [280, 1.3],
  [420, 1],
];

export function valueAt(curve: Curve, moment: number): number {
  const next = curve.findIndex(([at]) => at > moment);
  if (next <= 0) return curve.at(next)![1];
  const [[start, from], [end, to]] = [curve[next - 1], curve[next]];
  return from + ((to - from) * (moment - start)) / (end - start);
}

/** A shop that can be ticked for goods or for publicity, and shows afterwards what it has gained. */
export abstract class TickRow<Item extends Ticked> extends ShopRow<Item> {
  declare imgTick: Image;
  declare imgChosen: Image;
  declare grpRise: Group;
  declare lblRiseName: Label;
  declare lblRise: Label;

  protected showTicked({ is_select, rise }: Item, shop: ShopRecord): void {
    this.showShop(shop, PLACE);
    this.imgTick.source = is_select ? 'FCommon_CheckOn_png' : 'FCommon_CheckOff_png';
    this.imgChosen.visible = is_select;
    this.grpRise.visible = false;
    if (rise) this.playRise(rise);
  }

  /** Rows are filled anew and change places meanwhile, so it goes on from where the clock says it is. */
  private playRise(rise: Rise): void {
    const played = { age: clock.now() - (rise.since ??= clock.now()) };
    if (played.age >= RISE_TIME) return;
    const draw = (): void => this.drawRise(played.age, rise);
    this.lblRise.text = `+${lumo.Utils.ConvertNumberCommon(rise.to - rise.from)}`;
    this.tween(played, { onChange: draw }).to({ age: RISE_TIME }, RISE_TIME - played.age);
    draw();
  }

  protected drawRise(age: number, _rise: Rise): void {
    Object.assign(this.grpRise, { visible: age < RISE_TIME, alpha: valueAt(FADE, age), y: valueAt(CLIMB, age) });
    this.lblRiseName.scaleX = this.lblRiseName.scaleY = valueAt(POP, age);
  }
}
