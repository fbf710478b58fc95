/*
 * Builds the recipes for the map's sea, islands, shore details, district plates and districts as
 * groups of named pictures. Tables of sizes or district names become entries whose keys are the
 * picture names, and each recipe holds a function that returns the drawing. Drawings made at the
 * map's larger scale go through `small`, which shrinks them about a given origin. The groups share
 * no state that changes, so their order matters only for the constants and helpers they use.
 */
import { shade } from '../paint/colour.ts';
import { district, districts } from '../scenery/districts.ts';
import { wharf } from '../city/furniture.ts';
import { farIsland, islet, openSea, plankBridge, resort, shoreTrees } from '../city/islandGround.ts';
import { at, group, rect, type Svg } from '../paint/svg.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';
import { groundTiles, once } from '../tiles.ts';

export const seaPictures = pictures(
  'Sea',
  groundTiles(once(openSea), (row, column) => `sea_${row}_${column}_jpg`, 4, 6, {
    step: [482, 468],
    size: [482, 468],
  }),
  { scenery: true },
);

/** How much larger an island's pictures are shown than they are. */
const SHOWN = 2.508;
/**
 * `x` and `y` are in the picture's own pixels and say where the drawing's origin lands; only the
 * drawing is divided by 2.508. A stretch of 250.8 units in `draw` thus covers 100 pixels.
 */
const small = (width: number, height: number, x: number, y: number, draw: () => Svg): Recipe =>
  picture(width, height, () => at(x, y, draw(), 1 / SHOWN));

/** By the cells along the columns and the rows; the outer ones have broad beaches. */
const islets: Record<string, readonly [width: number, height: number, shore?: number]> = {
  '2_2': [398, 236],
  '1': [280, 164, 68],
  '1_2': [306, 216],
  '2_1': [335, 202, 62],
  '2_4': [566, 355],
  '4_2': [604, 339],
};

export const isletPictures = pictures(
  'IslandBlocks',
  {
    block_4_4_png: small(808, 487, 404, 243.5, () => islet(4, 4) + resort()),
    ...Object.fromEntries(
      Object.entries(islets).map(([type, [width, height, shore]]) => {
        // A single number means a square: '1' splits into [1], so `deep` falls back to `across`
        // and both are 1, while '2_4' gives 2 and 4. Sizes without a third value pass `shore` on
        // as undefined.
        const [across, deep = across] = type.split('_').map(Number);
        return [`block_${type}`, small(width, height, width / 2, height / 2, () => islet(across, deep, shore))];
      }),
    ),
  },
  { scale: 2, scenery: true, soft: true },
);

/** Each is placed by its upper left corner. */
export const shorePictures = pictures(
  'IslandShore',
  {
    tree_1: small(22, 27, 9, 24, shoreTrees[0]),
    tree_2: small(26, 34, 10, 31, shoreTrees[1]),
    tree_3: small(28, 30, 12, 27, shoreTrees[2]),
    bridge_1: small(56, 50, 28, 25, () => plankBridge(true)),
    bridge_2: small(56, 50, 28, 25, () => plankBridge(false)),
    bridge_3: small(56, 50, 28, 25, () => plankBridge(true)),
    bridge_4: small(56, 50, 28, 25, () => plankBridge(false)),
    wharf_1: small(148, 120, 74, 60, wharf),
    wharf_2: small(210, 210, 146, 158, () => group(wharf(), 'scale(-1 1)')),
  },
  { scale: 3, scenery: true, soft: true },
);

export const farIslands = pictures(
  'ScaleIslands',
  Object.fromEntries(
    Array.from({ length: 6 }, (_, area) => [
      `ScaleIsland_${area}_png`,
      picture(460, 265, () => at(230, 138, farIsland(area), 0.72)),
    ]),
  ),
  { scale: 2, scenery: true, soft: true },
);

/**
 * The layers leave narrow rims: the darkest shows 3 pixels below the edge colour, and the light
 * one 2 pixels above the fill. The grid's middle, 8 by 6 from (18, 18), lies clear of the rounded
 * corners: the upper curves end by 16 and the lower ones begin at 25. Larger radii need a new
 * grid.
 */
const plate = (fill: string, edge: string): Recipe =>
  picture(
    44,
    44,
    () =>
      rect(0, 0, 44, 44, shade(edge, 0.7), 16) +
      rect(0, 0, 44, 41, edge, 16) +
      rect(3, 3, 38, 34, shade(fill, 1.4), 13) +
      rect(3, 5, 38, 33, fill, 13),
    { grid: [18, 18, 8, 6] },
  );

/** What a district's name stands on; golden where the player is. */
export const districtPlates = pictures(
  'Districts',
  {
    FMap_DistrictPlate_png: plate('#1f5583', '#0f3357'),
    FMap_OwnPlate_png: plate('#23784a', '#ffc53d'),
  },
  { soft: true },
);

/** Districts to travel to; grey is what lies under clouds until one may go there. */
export const districtPictures = pictures(
  'Districts',
  Object.fromEntries(
    Object.keys(districts).flatMap((name) =>
      (['', 'Light_', 'Gray_'] as const).map((look) => [
        `${look}${name}_png`,
        picture(232, 230, () => at(116, 168, district(name, look))),
      ]),
    ),
  ),
  { soft: true },
);
