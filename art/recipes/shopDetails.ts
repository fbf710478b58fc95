/*
 * Paints small square scenes, in which a person stands before a room or a shop's pavement, at
 * times with others behind. A place is given as a function and called when the picture is drawn;
 * the people are laid over it and the whole is framed. Companions lose whatever they would hold or
 * do, so attention stays on the main person, who comes last and larger, 0.44 against 0.3. The
 * table varies known persons by spreading them and overriding mood, gesture or what they hold.
 */
import { company } from '../people/sideBySide.ts';
import { guests, staff } from '../people/workforce.ts';
import { shop } from '../scenery/horizons/objects.ts';
import { hosts } from '../people/presenters.ts';
import type { Person } from '../people/person.ts';
import { framed, softShadow } from '../paint/sceneParts.ts';
import { settingOf, type PlaceName } from '../scenery/backdrops.ts';
import { at, gradient, rect, type Svg } from '../paint/svg.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/**
 * Both sides of the square. The foot line lies 16 lower, so the lowest part of a figure falls
 * outside the picture.
 */
const SIZE = 176;
/** Where the edge cuts them off. */
const FOOT = 192;

/** The pavement before a shop, with the awning out. */
const street = (cloth: string): Svg => {
  // Fills the whole square; the pavement then covers it from 138 down.
  const sky = gradient([
    [0, '#8fd2f8'],
    [1, '#e9f8ff'],
  ]);
  // The shop and its shadow are set at 142, just past the pale kerb that runs from 138, so the
  // shop rests on the pavement and not on its edge.
  return (
    sky.define +
    rect(0, 0, SIZE, SIZE, sky.fill) +
    rect(0, 138, SIZE, 38, '#e9dcc0') +
    rect(0, 138, SIZE, 4, '#fffaf0') +
    softShadow(92, 142, 100, 0.3) +
    at(88, 142, shop('#ffe2b4', cloth), 1.06)
  );
};

/**
 * Centred, with its base 2 below the picture's edge, so no gap opens under the floor.
 */
const inside = (room: PlaceName): Svg => at(SIZE / 2, 178, settingOf(room), 0.62);

/** Somebody of the town, with others behind him. */
const scene = (
  place: () => Svg,
  who: Person,
  behind: readonly (readonly [who: Person, middle: number])[] = [],
): Recipe =>
  picture(SIZE, SIZE, () =>
    framed(
      SIZE,
      SIZE,
      place() +
        company(FOOT, [
          ...behind.map(([one, middle]) => [{ ...one, holds: undefined, gesture: undefined }, middle, 0.3] as const),
          [who, SIZE / 2, 0.44],
        ]),
      16,
    ),
  );

/** Who a shop's figures are about, one for each of its bills. */
export const shopDetails = pictures(
  'FShopDetails',
  {
    FShopDetails_Price_png: scene(() => inside('Store'), { ...staff[0], mood: 'smiles', holds: 'label', aside: 24 }),
    FShopDetails_Delivery_png: scene(() => inside('Depot'), { ...hosts.Courier.who, mood: 'laughs' }),
    FShopDetails_Customers_png: scene(
      () => street('#f0647a'),
      { ...guests[10802], mood: 'beams', grasp: undefined, gesture: undefined, holds: 'shopping-bags', aside: 24 },
      [
        [{ ...staff[12], mood: 'smiles', hat: undefined }, 26],
        [{ ...staff[29], mood: 'laughs' }, 152],
      ],
    ),
    FShopDetails_Reception_png: scene(() => inside('Hall'), { ...hosts.Concierge.who, holds: undefined }),
    FShopDetails_Willing_png: scene(
      () => inside('Store'),
      { ...staff[31], mood: 'laughs', gesture: undefined, holds: 'purse', aside: 24 },
      [[{ ...staff[8], mood: 'wonders' }, 150]],
    ),
    FShopDetails_Stock_png: scene(() => inside('Depot'), { ...hosts.Foreman.who, mood: 'proud' }),
    FShopDetails_Pace_png: scene(() => inside('Post'), {
      ...staff[7],
      mood: 'grins',
      gesture: undefined,
      holds: 'stopwatch',
      aside: 24,
    }),
    FShopDetails_Satisfaction_png: scene(() => inside('Store'), { ...staff[29], mood: 'beams', gesture: 'praises' }, [
      [{ ...staff[14], mood: 'laughs' }, 24],
      [{ ...staff[21], mood: 'smiles' }, 152],
    ]),
    FShopDetails_Popularity_png: scene(() => street('#3aa0e8'), { ...hosts.Herald.who }),
  },
  { soft: true },
);
