/*
 * Draws one prize: its label, emblem, plate and reward icons. dataChanged picks the first three by
 * type, with the points put into the label, and partsOf flattens the reward's items, money and
 * cars into the one kind of entry that ActivityReItem.fill takes.
 */
import type { TypedRewardEntry } from '../../../activity/awards/rewardEntries.ts';
import { lasting } from '../../../core/lasting.ts';
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { winnersStep } from '../../../ui/skins/look.ts';

/**
 * Added to type to get the label's text: type 1 reads 714202, so the texts must lie in the same
 * order as the types.
 */
const BEFORE_FIRST = 714201;
const PLACINGS = 3;
const MONEYS = [
  ['cash', MoneyTypeConfig.MTC_CASH],
  ['silver', MoneyTypeConfig.MTC_SILVER],
  ['bindingGold', MoneyTypeConfig.MTC_BINDING_GOLD],
  ['gold', MoneyTypeConfig.MTC_GOLD],
  ['personalCash', MoneyTypeConfig.MTC_PERSONAL_CASH],
] as const;

/**
 * Either a list or a keyed record; Object.values reads both alike.
 */
type Several<T> = readonly T[] | Readonly<Record<string, T>>;

type Reward = Partial<Record<(typeof MONEYS)[number][0], number>> & {
  item?: Several<{ id?: number; num?: number }>;
  car?: Several<{ id?: number; etime?: number }>;
};

export interface Prize {
  /** The placings come first, from 1; then the rewards for points. */
  type: number;
  reward: Reward;
  point?: number;
}

/**
 * Items come first, then money in the order of MONEYS, then cars. An item without num counts as 1.
 * A missing or zero sum of money is left out, which is why reward[name]! holds.
 */
function partsOf(reward: Reward): TypedRewardEntry[] {
  const { Coin, Item, Car } = ActivityRewardType;
  return [
    ...Object.values(reward.item ?? []).map(({ id = 0, num = 1 }) => ({ type: Item, typeId: id, value: num })),
    ...MONEYS.filter(([name]) => reward[name]).map(([name, typeId]) => ({ type: Coin, typeId, value: reward[name]! })),
    ...Object.values(reward.car ?? []).map(({ id = 0, etime }) => {
      return { type: Car, typeId: id, value: 1, etime: lasting(etime) };
    }),
  ];
}

export class CrossWarRewardItem extends ListItemRenderer<Prize> {
  declare label_rank: Label;
  declare plate: Image;
  declare emblem: Image;
  declare rewardGroup: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('CrossWar', 'CrossWarRewardItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, reward, point = 0 } = this.data;
    this.label_rank.text = text(BEFORE_FIRST + type, point);
    // Types 1 to 3 have emblems of their own and all later ones share the fourth: type 7 gives
    // FCrossWar_Prize4_png.
    this.emblem.source = `FCrossWar_Prize${Math.min(type, PLACINGS + 1)}_png`;
    this.plate.source = winnersStep(type);
    lumo.ActivityReItem.fill(this.rewardGroup, partsOf(reward));
  }
}
