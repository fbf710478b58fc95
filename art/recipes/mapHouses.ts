import { activityHouses } from '../city/fair.ts';
import { mansion } from '../city/mansion.ts';
import { publicHouses } from '../city/publicHouses.ts';
import { ONE } from '../city/site.ts';
import { towerBottom, towerRoof, towerStorey } from '../city/companyTower.ts';
import { greenery } from '../city/greenery.ts';
import { at, type Svg } from '../paint/svg.ts';
import { townHouses } from '../city/townHouses.ts';
import { picture, pictures, type PictureGroup, type Recipe } from '../recipe.ts';
import { table } from '../tables.ts';

/** How much larger the map shows these than their pictures are. */
const SHOWN = 1.2;

/** A building whose ground is `side` long; it reaches `high` above its middle, and that is the picture's middle too. */
const onPlot = (side: number, high: number, draw: () => Svg): Recipe => {
  const [width, height] = [Math.round((2 * side) / SHOWN), 2 * Math.ceil(high / SHOWN)];
  return picture(width, height, () => at(width / 2 - side / SHOWN, height / 2, draw(), 1 / SHOWN));
};

const TOWN_SIDE = 145;
/** How high some reach above their middle; the others less. */
const heights: Record<number, number> = {
  2005: 214,
  2071: 200,
  2072: 300,
  2903: 200,
  2904: 220,
  3002: 210,
  3005: 172,
  3006: 180,
  3010: 226,
  3015: 150,
  3016: 216,
};

/** Each building in a sheet of its own: the map keeps those it shows, and lets the others go. */
const alone = (name: string, key: string, recipe: Recipe): PictureGroup =>
  pictures(name, { [key]: recipe }, { scale: 1.5, scenery: true, soft: true });

export const townHousePictures = Object.entries(townHouses).map(([type, draw]) =>
  alone(`Npc_${type}`, `npc_${type}_1`, onPlot(TOWN_SIDE, heights[Number(type)] ?? 136, draw)),
);

const tower = table('BuildingSize').find(({ Type }) => Type === '3050')!;
/** Pixels of the map for a step of the size table. */
const step = SHOWN / 1.44;

/** The tower's name hangs at a fixed distance from its pictures' upper edge: so high, it is at the entrance. */
const TOWER_HALF = 200;

export const companyTower = pictures(
  'Npc_3050',
  {
    npc_3050_Bottom: onPlot(TOWN_SIDE, TOWER_HALF, () => towerBottom(Number(tower.BottomOffset) * step)),
    npc_3050_Mid: onPlot(TOWN_SIDE, TOWER_HALF, () => towerStorey(Number(tower.MidOffset) * step)),
    npc_3050_Top: onPlot(TOWN_SIDE, TOWER_HALF, towerRoof),
  },
  { scale: 1.5, scenery: true, soft: true },
);

export const publicHousePictures = Object.entries(publicHouses).map(([type, { side, draw }]) =>
  alone(`Public_${type}`, `${type}_png`, onPlot(side, heights[Number(type)] ?? (side === ONE ? 178 : 330), draw)),
);

export const officialHouses = table('BuildingSize')
  .map(({ Type }) => Number(Type))
  .filter((type) => type > 5000 && type <= 6000)
  .map((type) =>
    alone(
      `Official_${type}`,
      `${type}_png`,
      onPlot(ONE, 178, () => mansion(type)),
    ),
  );

export const activityHousePictures = Object.entries(activityHouses).map(([type, draw]) =>
  alone(`Activity_${type}`, `${type}_png`, onPlot(ONE, 178, draw)),
);

/** Trees and flower beds also stand in grey, where one may not be planted. */
export const greeneryPictures = pictures(
  'Greenery',
  Object.fromEntries(
    Object.entries(greenery).map(([type, draw]) => [type, picture(150, 140, () => at(75, 70, draw()))]),
  ),
  { scale: 1.5, soft: true },
);
