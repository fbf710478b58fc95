import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { winnersStep } from '../../ui/skins/look.ts';
import { entriesOfCell } from '../awards/RankRewardRow.ts';
import type { TypedRewardEntry } from '../awards/rewardEntries.ts';

const { MTC_CASH, MTC_SILVER, MTC_BINDING_GOLD, MTC_GOLD, MTC_PERSONAL_CASH } = MoneyTypeConfig;
const MONEY: number[] = [MTC_CASH, MTC_SILVER, MTC_BINDING_GOLD, MTC_GOLD, MTC_PERSONAL_CASH];

/** Beside so many prizes there is room for the cup of their place. */
const FEW = 4;
/** All places from this one on share a cup. */
const PLAIN_CUP = 4;

/** What a table's cell brings, in this order of its kinds. */
export function cellInOrder(cell: unknown, kinds: readonly ActivityRewardType[]): TypedRewardEntry[] {
  const place = ({ type, typeId }: TypedRewardEntry): number =>
    MONEY.length * kinds.indexOf(type) + (type === ActivityRewardType.Coin ? MONEY.indexOf(typeId) : 0);
  return entriesOfCell(cell)
    .filter(({ value }) => value)
    .sort((a, b) => place(a) - place(b));
}

/** The cell of a table; in a ranking of clans it is for one role only. */
export interface PrizeCell {
  cell: unknown;
  /** From 1: the president, his deputies, the members. */
  role?: number;
}

export interface Prize {
  reward: PrizeCell[];
  value: string;
}

/** A place or a range of places with its prizes. */
export abstract class PlacePrizes<Row extends Prize = Prize> extends ListItemRenderer<Row> {
  declare rewardGroup: Group;
  declare imgPlate: Image;
  declare imgCup: Image;
  /** Stands on the cup that all lower places share. */
  declare lblFirst: Label;
  declare label_rank: Label;

  protected abstract readonly kinds: readonly ActivityRewardType[];

  protected override dataChanged(): void {
    if (!this.data) return;
    const { reward, value } = this.data;
    const first = parseInt(value);
    const prizes = reward.flatMap(({ cell, role = 0 }) =>
      cellInOrder(cell, this.kinds).map((one) => ({ ...one, role })),
    );
    this.imgPlate.source = winnersStep(first, prizes.length <= FEW);
    this.imgCup.source = `FCommonEx1_RankCup${Math.min(PLAIN_CUP, first)}_png`;
    this.lblFirst.text = first < PLAIN_CUP ? '' : first;
    this.label_rank.text = text('newServer.place', value);
    lumo.NSActivityReItem.fillWithRoles(this.rewardGroup, prizes);
  }
}
