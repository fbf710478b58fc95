import { lasting } from '../../core/lasting.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { winnersStep } from '../../ui/skins/look.ts';
import type { TableRewardEntry, TypedRewardEntry } from './rewardEntries.ts';

const PLAIN_CUP = 4;
/** So many prizes leave room for the cup beside them. */
const FEW = 3;

/** How large the prizes of the best place may be, and all others. */
const [FIRST, OTHERS] = [1.25, 1.15];

/** A table's cell as `ActivityReItem` shows it. What names neither a thing nor a known kind of money is left out. */
export const entriesOfCell = (cell: unknown): TypedRewardEntry[] =>
  entriesOfParsed(lumo.ActivityData.ParseConfigReward(cell));

/** The same of a cell that `ParseConfigReward` has read. */
export const entriesOfParsed = (rewards: readonly TableRewardEntry[]): TypedRewardEntry[] =>
  rewards.flatMap(({ type, id, num, etime }): TypedRewardEntry[] => {
    if (!id) return [];
    return type === ActivityRewardType.Car
      ? [{ type, typeId: id, value: num || 1, etime: lasting(etime) }]
      : [{ type, typeId: id, value: num }];
  });

/** A place or a range of places, and what they win: the row of all lists of rank rewards, on a `WinnersStep`. */
export abstract class RankRewardRow<Row> extends ListItemRenderer<Row> {
  declare imgPlate: Image;
  declare imgPlace: Image;
  /** Stands on the medal that all lower places share. */
  declare lblFirst: Label;
  declare lblPlace: Label;
  declare rewardGroup: Group;

  /** The medal is that of the first place that wins this. */
  protected showReward(
    place: string,
    first: number,
    rewards: readonly TypedRewardEntry[],
    written?: (amount: number) => string,
  ): void {
    this.showMark(`FCommonEx1_RankCup${Math.min(PLAIN_CUP, first)}_png`, first, rewards.length);
    this.lblPlace.text = place;
    lumo.ActivityReItem.fill(this.rewardGroup, rewards, written, first === 1 ? FIRST : OTHERS);
  }

  protected showMark(picture: string, first = 0, prizes = 0): void {
    this.imgPlate.source = winnersStep(first, prizes <= FEW);
    this.imgPlace.source = picture;
    this.lblFirst.text = first < PLAIN_CUP ? '' : first;
  }
}
