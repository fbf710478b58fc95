import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { lumo } from '../../lumo.ts';
import { CComponent2 } from '../../ui/panel/CComponent.ts';
import type { ActivityReItemUnCommon } from '../awards/ActivityReItemUnCommon.ts';
import type { TypedRewardEntry } from '../awards/rewardEntries.ts';

/** What is to be reached, whether it is, and what it brings. */
export interface Milestone {
  goal: number;
  isReached: boolean;
  prizes: readonly TypedRewardEntry[];
}

/** As many as have room for their figures. */
export const MOST_STOPS = 6;

/** The prize that catches the eye: a car before an item, an item before money. */
function finest(prizes: readonly TypedRewardEntry[]): TypedRewardEntry | undefined {
  const { Car, Item } = ActivityRewardType;
  return prizes.find(({ type }) => type === Car) ?? prizes.find(({ type }) => type === Item) ?? prizes[0];
}

/** Some of the way, evenly spread; the last one is always among them. */
export function stopsOf<T>(way: readonly T[], most = MOST_STOPS): T[] {
  if (way.length <= most) return [...way];
  return Array.from({ length: most }, (_, n) => way[Math.round(((n + 1) * way.length) / most) - 1]);
}

/** The last prize of an event in tiers, large, and below it the way there. */
export class FinalPrize extends CComponent2 {
  declare prize: ActivityReItemUnCommon;
  /** How many there are, or how long it lasts. */
  declare lblExtent: Label;
  declare extent: Group;
  declare way: Group;
  declare imgDone: Image;
  declare stops: Group;

  constructor() {
    super();
    this.takeUsualSkin();
  }

  protected override usualSkin(): AnySkin {
    return lumo.FinalPrizeSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.prize.hideItemBg();
    lumo.ActivityReItem.explainIn(this, this.prize);
  }

  /** `sum` is how far the player is; where each goal stands for itself there is none. */
  show(milestones: readonly Milestone[], sum?: number): void {
    const way = milestones.toSorted((a, b) => a.goal - b.goal);
    const last = finest(way.at(-1)?.prizes ?? []);
    this.visible = last !== undefined;
    if (!last) return;
    const { ConvertNumberCommon } = lumo.Utils;
    this.prize.setReward(last.type, last.typeId, '', '', last.etime);
    this.prize.lbl_time.visible = false;
    const amount = last.value > 1 ? `×${ConvertNumberCommon(last.value)}` : '';
    this.lblExtent.text = [amount, last.etime].filter(Boolean).join('  ');
    this.extent.visible = this.lblExtent.text !== '';

    const shown = stopsOf(way);
    const step = this.way.width / shown.length;
    for (const [index, stop] of (this.stops.children as Group[]).entries()) {
      const one = shown.at(index);
      stop.visible = one !== undefined;
      if (!one) continue;
      stop.x = step * (index + 1) - stop.width;
      const [mark, figure] = stop.children as [Image, Label];
      mark.source = `FTiers_Stop${one.isReached ? 'Lit' : ''}_png`;
      figure.text = ConvertNumberCommon(one.goal);
    }
    this.imgDone.width = this.way.width * partDone(shown, sum);
    this.imgDone.visible = this.imgDone.width > 0;
  }
}

/** The stops are equally far apart, whatever lies between their goals. */
export function partDone(way: readonly { goal: number }[], sum = 0): number {
  const next = way.findIndex(({ goal }) => goal > sum);
  if (next < 0) return way.length ? 1 : 0;
  const before = way[next - 1]?.goal ?? 0;
  return (next + (sum - before) / (way[next].goal - before)) / way.length;
}
