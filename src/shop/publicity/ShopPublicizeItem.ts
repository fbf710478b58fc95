/*
 * Draws one row of the publicity list: the shop's popularity against the next threshold, and its
 * level as a number. A fresh row goes through `show`, which sets every label from the model's
 * record. When a rise is played, `drawRise` runs on top of the base class's drawing and touches
 * just the level label, which both paths write through `showLevel`.
 */
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import { type Curve, type Rise, type Ticked, TickRow, valueAt } from '../choose/TickRow.ts';
import type { ShopRecord } from '../model/records.ts';
import { nextThreshold } from './fame.ts';

export interface PublicityRow extends Ticked {
  /** The model's own record. */
  shop_data: ShopRecord;
}

const TEXT = { level: 599303, progress: 599304 };
/** The old level swells, and the new one settles. */
const LEVEL_TURNS = 700;
/**
 * Pairs of age and scale. The peak falls exactly at LEVEL_TURNS, so the number changes while it is
 * largest.
 */
const LEVEL_PULSE: Curve = [
  [500, 1],
  [LEVEL_TURNS, 2.47],
  [900, 0.86],
  [1000, 1],
];

/** A shop's fame, and how far it is to the next level. */
export class ShopPublicizeItem extends TickRow<PublicityRow> {
  declare fame: Meter;
  declare lblFame: Label;
  declare lblLevelName: Label;
  declare lblLevel: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('shop', 'ShopPublicizeItemSkin');
  }

  protected show(row: PublicityRow): void {
    const { popularity } = row.shop_data;
    const next = nextThreshold(popularity);
    this.fame.progress = [popularity, next];
    this.lblLevelName.text = text(TEXT.level, '');
    this.lblFame.text = text(TEXT.progress, popularity, next);
    // Scale 1 also puts back a size that a pulse may have left behind.
    this.showLevel(lumo.ShopData.CalculatePopularityLevel(popularity), 1);
    this.showTicked(row, row.shop_data);
  }

  protected override drawRise(age: number, rise: Rise): void {
    super.drawRise(age, rise);
    const [before, after] = [rise.from, rise.to].map((fame) => lumo.ShopData.CalculatePopularityLevel(fame));
    // Without a new level the label is left alone. With one, age 699 still shows the old level and
    // age 700 the new.
    if (before < after) this.showLevel(age < LEVEL_TURNS ? before : after, valueAt(LEVEL_PULSE, age));
  }

  private showLevel(level: number, scale: number): void {
    Object.assign(this.lblLevel, { text: String(level), scaleX: scale, scaleY: scale });
  }
}
