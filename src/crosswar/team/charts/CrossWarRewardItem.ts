import type { ActivityReItem } from '../../../activity/awards/ActivityReItem.ts';
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';

const TEXT = { beforeFirst: 714201, forEver: 118305 };
const PLACINGS = 3;
const MONEYS = [
  ['cash', MoneyTypeConfig.MTC_CASH],
  ['silver', MoneyTypeConfig.MTC_SILVER],
  ['bindingGold', MoneyTypeConfig.MTC_BINDING_GOLD],
  ['gold', MoneyTypeConfig.MTC_GOLD],
  ['personalCash', MoneyTypeConfig.MTC_PERSONAL_CASH],
] as const;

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

type Shown = [kind: ActivityRewardType, id: number, amount: number, time?: string];

function partsOf(reward: Reward): Shown[] {
  const { Coin, Item, Car } = ActivityRewardType;
  const lasts = (seconds?: number): string => (seconds ? lumo.Utils.formatTime3(seconds) : text(TEXT.forEver));
  return [
    ...Object.values(reward.item ?? []).map(({ id = 0, num = 1 }): Shown => [Item, id, num]),
    ...MONEYS.filter(([name]) => reward[name]).map(([name, type]): Shown => [Coin, type, reward[name]!]),
    ...Object.values(reward.car ?? []).map(({ id = 0, etime }): Shown => [Car, id, 1, lasts(etime)]),
  ];
}

export class CrossWarRewardItem extends ListItemRenderer<Prize> {
  declare label_rank: Label;
  declare emblem: Image;
  declare rewardGroup: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('CrossWar', 'CrossWarRewardItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, reward, point = 0 } = this.data;
    this.label_rank.text = text(TEXT.beforeFirst + type, point);
    this.emblem.source = `FCrossWar_Prize${Math.min(type, PLACINGS + 1)}_png`;
    const parts = partsOf(reward);
    for (const [place, icon] of (this.rewardGroup.children as ActivityReItem[]).entries()) {
      icon.visible = place < parts.length;
      if (!icon.visible) continue;
      const [kind, id, amount, time] = parts[place];
      icon.setReward(kind, id, lumo.Utils.ConvertNumberCommon(amount), '', time);
    }
  }
}
