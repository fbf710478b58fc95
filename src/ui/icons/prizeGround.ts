import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { ItemType } from '../../core/shared/itemTypes.ts';
import { lumo } from '../../lumo.ts';

const [MONEY, USUAL, RARE, BEST] = [
  'FCommon_PrizeMoney_png',
  'FCommon_PrizeUsual_png',
  'FCommon_PrizeRare_png',
  'FCommon_PrizeBest_png',
];

/** Items have no grade of their own: what they are for tells how proud of them a player is. All others are usual. */
const GROUNDS: Readonly<Record<number, string | undefined>> = {
  [ItemType.Drawing]: BEST,
  [ItemType.Chip]: BEST,
  [ItemType.ChipSet]: BEST,
  [ItemType.AnyChip]: BEST,
  [ItemType.StaffLetter]: BEST,
  [ItemType.Package]: RARE,
  [ItemType.LuckyBox]: RARE,
  [ItemType.LandLimit]: RARE,
  [ItemType.Rename]: RARE,
  [ItemType.Briefcase]: RARE,
  [ItemType.Title]: RARE,
  [ItemType.HeadWindow]: RARE,
  [ItemType.PrivilegeCard]: RARE,
  [ItemType.PrivilegeChip]: RARE,
  [ItemType.LevelGift]: RARE,
  [ItemType.Keepsake]: RARE,
};

/** What a reward or a belonging lies on. */
export function prizeGround(kind: number | undefined, id: number | string): string {
  if (kind === ActivityRewardType.Coin) return MONEY;
  if (kind === ActivityRewardType.Car) return BEST;
  // Only privilege cards go by names.
  const type = Number.isNaN(Number(id)) ? ItemType.PrivilegeCard : lumo.Config.Item?.[Number(id)]?.Type;
  return GROUNDS[type ?? 0] ?? USUAL;
}

/** In a list that marks its rare items these alone lie on gold, whatever the others are for. */
export function rarityGround(isRare: boolean, id: number): string {
  const ground = prizeGround(ActivityRewardType.Item, id);
  if (isRare) return BEST;
  return ground === BEST ? RARE : ground;
}
