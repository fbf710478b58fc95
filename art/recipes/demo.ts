/*
 * Builds a small sample set of city pictures, sizing each building and ground tile from the
 * isometric projection so that the drawing fits its frame.
 */
import { palette } from '../paint/colour.ts';
import { building, buildingHeight, project, tile, tree, type Building } from '../paint/iso.ts';
import { cityColours } from '../paint/scenes.ts';
import { at } from '../paint/svg.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/** A building cut to its own size: twice as wide as its ground is long, anchored anywhere. */
const house = (what: Building): Recipe => {
  // Half the height of the ground's diamond. The anchor sits on the left edge, this far above the
  // bottom, and the building's height is added on top.
  const ground = project(what.size, 0)[1];
  return picture(2 * what.size, Math.ceil(2 * ground + buildingHeight(what)), () =>
    at(0, Math.ceil(ground + buildingHeight(what)), building(what)),
  );
};

/** A diamond of ground that fits its neighbours without a gap. */
const ground = (size: number, ...layers: [part: number, fill: string][]): Recipe => {
  // Layers are painted in the order given, so the largest comes first. The extra 0.5 makes a full
  // tile overlap its frame slightly: 400 gives 200.5 instead of 200.
  const height = Math.round(2 * project(size / 2, 0)[1]);
  return picture(2 * Math.round(size / 2), height, () =>
    at(size / 2, height / 2, layers.map(([part, fill]) => tile((size / 2) * part + 0.5, fill)).join('')),
  );
};

/**
 * Floors run 1, 2, 3, 1, 2, 3 over the six shops.
 */
export const demo = pictures(
  'Demo',
  {
    ...Object.fromEntries(
      cityColours
        .slice(0, 6)
        .map((colour, i) => [`Demo_Shop${i + 1}_png`, house({ size: 100, floors: 1 + (i % 3), colour, seed: i + 1 })]),
    ),
    Demo_Tower_png: house({ size: 100, floors: 7, colour: '#4f8fd0', seed: 9 }),
    Demo_Tree_png: picture(44, 58, () => at(20, 52, tree(52))),
    Demo_Lawn_png: ground(400, [1, palette.road], [0.8, palette.kerb], [0.74, palette.grass]),
    Demo_Road_png: ground(400, [1, palette.road]),
  },
  { gray: false },
);
