import { cruiseShip, motorBoat, rowingBoat, tourBoat, turned } from '../city/boats.ts';
import { contour } from '../paint/form.ts';
import { shadeBeside } from '../city/house.ts';
import * as thing from '../city/furniture.ts';
import { copse, type RoundLeaves } from '../city/plants.ts';
import { at, group, type Svg } from '../paint/svg.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/** How much larger the map shows these than their pictures are. */
const SHOWN = 1.7;
const SHADE_SHOWN = 4;
const SHADE_TURN = 30;

/** What stands on a point of the map: that is the middle of the picture, and its foot. */
const standing = (wide: number, high: number, draw: () => Svg): Recipe => {
  const [width, height] = [wide, 2 * high].map((size) => 2 * Math.ceil(size / SHOWN / 2));
  return picture(width, height, () => at(width / 2, height / 2, draw(), 1 / SHOWN));
};

/** The same with the city's dark line around it. */
const lined = (wide: number, high: number, draw: () => Svg): Recipe =>
  standing(wide, high, () => contour(draw(), 2.6, 2.4) + draw());

const chunks = (name: string, first: number, recipes: readonly Recipe[]): Record<string, Recipe> =>
  Object.fromEntries(recipes.map((recipe, n) => [`Chunk_${name}${first + n}`, recipe]));

/** Where the arms of the street lights 6 to 9 reach. */
const towards = [
  [0, -1],
  [0, 1],
  [1, 0],
  [-1, 0],
] as const;
const woods: RoundLeaves[] = ['plane', 'linden', 'cherry', 'plane', 'linden', 'birch', 'plane', 'linden'];

/**
 * The shade beside shops of so many cells, much smaller than the map shows it: it has no edges. It lies level, and the map
 * turns it along its plot: so there is less in its picture that is empty.
 */
const shades = Object.fromEntries(
  [7, 9, 12].map((cells) => {
    const [side, long] = [cells * 14.5, 60 + cells * 4];
    const [width, height] = [0.87 * side + long, 0.5 * side + long].map(
      (half) => 2 * Math.ceil((half + 10) / SHADE_SHOWN),
    );
    const draw = (): Svg =>
      at(width / 2, height / 2, group(at(-side, 0, shadeBeside(side, long)), `rotate(${SHADE_TURN})`), 1 / SHADE_SHOWN);
    return [`Chunk_Shade${cells}`, picture(width, height, draw)];
  }),
);

/** Street furniture and trees. The map shows them without waiting. */
export const furniture = pictures(
  'Map_chunk',
  {
    ...chunks('Semaphore', 1, [
      lined(96, 76, () => thing.trafficLight([1, 0])),
      lined(96, 76, () => thing.trafficLight([0, 1])),
    ]),
    ...chunks(
      'StreetLight',
      6,
      towards.map((side) => lined(100, 92, () => thing.streetLight(side))),
    ),
    ...shades,
    ...chunks(
      'Lotus',
      1,
      Array.from({ length: 9 }, (_, n) => standing(64, 24, () => thing.lotus(n))),
    ),
    ...chunks(
      'Tree',
      1,
      woods.map((leaves, n) => standing(140, 76, () => copse(leaves, [[0, 0, 54 + (n % 3) * 5]]))),
    ),
  },
  { scale: 1.8, scenery: true, soft: true },
);

/** What lies on the water or leads across it. Nobody waits for it at the login. */
export const waterside = pictures(
  'MapWaterside',
  {
    Chunk_Bridge1: lined(124, 150, () => thing.gate('#d9694f')),
    ...chunks(
      'Bridge',
      2,
      ['#e0566c', '#ffffff', '#3a8fd0', '#4fa07f', '#f0b04a'].map((colour) =>
        lined(180, 76, () => thing.footBridge(colour, 76)),
      ),
    ),
    Chunk_Lighthouse: lined(160, 200, thing.lighthouse),
    Chunk_Wharf: lined(230, 90, thing.wharf),
    Chunk_Ship: standing(310, 130, () => cruiseShip()),
    Chunk_Plane: standing(170, 84, () => thing.seaplane('#f0647a')),
    ...chunks('Boat', 1, [
      standing(64, 28, () => turned(() => rowingBoat('#f0647a'))),
      standing(92, 40, () => turned(() => motorBoat('#3aa0e8'))),
      standing(134, 60, () => turned(() => tourBoat('#4cc38a'))),
      standing(64, 28, () => turned(() => rowingBoat('#ffc53d'))),
    ]),
  },
  { scale: 1.8, scenery: true, soft: true },
);

/** Where the town's black market begins. */
export const blackMarket = pictures(
  'FBlackMarket_Entry',
  {
    FBlackMarket_EntryShip_png: picture(204, 186, () => at(100, 130, thing.smugglersShip())),
    FBlackMarket_EntryBuilding_png: picture(240, 208, () => at(2, 134, thing.smugglersHouse())),
  },
  { scale: 1.5, scenery: true, soft: true },
);
