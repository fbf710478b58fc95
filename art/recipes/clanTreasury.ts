import { moneyTree, offering, silver } from '../scenery/clanTreasury.ts';
import { picture, pictures } from '../recipe.ts';

/** Each is a file of its own: a window shows one of them. */
export const clanTreasury = pictures(
  'FClanTreasury',
  {
    FClanTreasury_Offering_png: picture(658, 346, () => offering(658, 346), { alone: true }),
    FClanTreasury_Tree_png: picture(658, 250, () => moneyTree(658, 250), { alone: true }),
    FClanTreasury_Silver_png: picture(572, 340, () => silver(572, 340), { alone: true }),
  },
  { soft: true, scale: 1.5 },
);
