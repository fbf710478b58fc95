/*
 * Draws the pictures of a building competition as SVG and gives them to pictures() in two sets,
 * the map by itself and the rest together. The map is worked out block by block from what plotOf
 * answers for AppConfig.MAP_BC, so its lawns and streets follow that data, while the other
 * pictures place icons, shops and a host at fixed spots. Strings joined later lie over earlier
 * ones, so the order of joining is the order of depth. A gradient's define has to be joined into
 * the picture that uses its fill.
 */
import { AppConfig } from '../../src/core/platform/AppConfig.ts';
import { plotOf } from '../../src/map/nav/plots.ts';
import { palette, shade } from '../paint/colour.ts';
import { hosted, eventHosts } from '../scenery/eventHosts.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { raised } from '../paint/moulded.ts';
import { framed, hours, softShadow, standing, townAt } from '../paint/sceneParts.ts';
import { cityShop } from '../city/smallShop.ts';
import { at, clipped, ellipse, gradient, path, polygon, rect, stroke, type Svg } from '../paint/svg.ts';
import { coinFace, iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

/** A sheet of plans: white lines on blue. */
function plan(size: number, house: string): Svg {
  const paper = gradient([
    [0, '#3f86c9'],
    [1, '#28609c'],
  ]);
  const lines = [1, 2, 3, 4, 5].map((n) => (n * size) / 6);
  const across = (y: number): Svg =>
    stroke(
      [
        [0, y],
        [size, y],
      ],
      '#9fd0f5',
      1.5,
    );
  const down = (x: number): Svg =>
    stroke(
      [
        [x, 0],
        [x, size],
      ],
      '#9fd0f5',
      1.5,
    );
  const sheet = rect(4, 4, size - 8, size - 8, paper.fill, 14);
  const edge = rect(5, 5, size - 10, size - 10, 'none', 13, { stroke: '#ffffff', 'stroke-width': 3 });
  // The sheet serves twice, as the shape that cuts and as the first layer inside it. The lines run
  // from 0 to size and would otherwise cross the margin of 4 and the round corners.
  const grid = clipped(sheet, sheet + lines.map((at) => across(at) + down(at)).join(''));
  return paper.define + grid + edge + raised(icon(house, 0.1 * size, 0.08 * size, 0.8 * size), 0.05 * size, '#0c2c5a');
}

const badge = (thing: string, colour: string) =>
  picture(96, 96, () => coinFace(4, 4, 88, colour, icon(thing, 24, 23, 48)));

/** The blocks along each side of the competition's map, as wide as the small map makes them. */
const [BLOCKS, BLOCK] = [12, 370 / 12];

/** The district from above, standing on a corner in the sea: lawns between streets, still without a house. */
function districtFromAbove(): Svg {
  const [width, height] = [658, 626];
  const side = BLOCKS * BLOCK;
  // Trees and swell take their numbers from this one sequence, the trees first. A roll added or
  // left out in the loop therefore changes the numbers that all later trees and waves get.
  const roll = dice(12);
  const sea = gradient(
    [
      [0, '#7fe0f2'],
      [0.55, '#3fb0e6'],
      [1, '#1f78c4'],
    ],
    'across',
  );
  const lawn = gradient(
    [
      [0, '#c4ee8e'],
      [1, '#7fcb57'],
    ],
    'across',
  );
  const lawns: Svg[] = [];
  const lots: Svg[] = [];
  // Rows are counted from the other end in plotOf, so row 0 here asks for row 11. Border blocks
  // also ask for neighbours at -1 and 12, and two undefined answers count as the same plot.
  const plotAt = (column: number, row: number): number | undefined =>
    plotOf(AppConfig.MAP_BC, column, BLOCKS - 1 - row);
  const trees: { y: number; svg: Svg }[] = [];
  for (let column = 0; column < BLOCKS; column++) {
    for (let row = 0; row < BLOCKS; row++) {
      const [x, y] = [column * BLOCK, row * BLOCK];
      // The lawn goes on to the next block where no street runs between them.
      const plot = plotAt(column, row);
      // A block is about 30.83 wide and its lawn 20.63 before widening. With 5.2 on both sides,
      // one lawn ends at 25.83 and the next begins at 25.63, so they overlap by 0.2 and show no
      // seam. With 2.5 they end at 23.13 and begin at 28.33, which leaves a street of 5.2. The
      // order of the offsets must match the four names.
      const [west, north, east, south] = [
        [-1, 0],
        [0, -1],
        [1, 0],
        [0, 1],
      ].map(([dc, dr]) => (plotAt(column + dc, row + dr) === plot ? 5.2 : 2.5));
      lawns.push(rect(x - west, y - north, BLOCK - 10.2 + west + east, BLOCK - 10.2 + north + south, '#8fcb60', 1.5));
      lots.push(rect(x - 2, y - 2, 25, 25, '#86c45e', 5) + rect(x - 2, y - 2, 24, 23, lawn.fill, 5));
      // They frame the district, whose middle belongs to the houses.
      const isAtShore = [column, row].some((place) => place === 0 || place === BLOCKS - 1);
      if (!isAtShore || roll() > 0.6) continue;
      // On the page, a step to the right and down for a column, and to the left and down for a row.
      const [right, down] = [(x - y) * Math.SQRT1_2, (x + y + 20) * Math.SQRT1_2];
      const size = 38 + roll() * 8;
      const name = roll() > 0.4 ? 'deciduous-tree' : 'evergreen-tree';
      // Trees are kept apart from the turned ground so that they stand upright, which is why their
      // place is worked out in page coordinates. The height is kept for sorting: a tree lower on
      // the page is painted later and covers those behind it. For a size of 40 the icon starts
      // 34.4 above its spot, so its foot stands there.
      trees.push({ y: down, svg: icon(name, right - size / 2, down - size * 0.86, size) });
    }
  }
  // The last block begins at 11 * BLOCK and its lawn ends near side - 10, so the same far gives an
  // equal margin on all four sides.
  const shore = (far: number, colour: string, opacity = 1): Svg =>
    rect(-far, -far, side - 10 + 2 * far, side - 10 + 2 * far, colour, 30, { 'fill-opacity': opacity });
  const turned = (inside: Svg): Svg => `<g transform="translate(329 63) rotate(45)">${inside}</g>`;
  const swell = Array.from({ length: 40 }, () =>
    path(`M${Math.round(roll() * width)} ${Math.round(roll() * height)}q8 -5 16 0t16 0`, 'none', {
      stroke: '#ffffff',
      'stroke-opacity': 0.4,
      'stroke-width': 2.5,
      'stroke-linecap': 'round',
    }),
  );
  return framed(
    width,
    height,
    sea.define +
      lawn.define +
      rect(0, 0, width, height, sea.fill) +
      swell.join('') +
      turned(shore(50, '#ffffff', 0.22) + shore(39, '#ffffff', 0.35)) +
      `<g transform="translate(0 16)">${turned(shore(29, '#a8713c'))}</g>` +
      turned(shore(29, '#f4d79a') + shore(17, '#e9edf0') + lawns.join('') + lots.join('')) +
      at(
        329,
        63,
        trees
          .sort((a, b) => a.y - b.y)
          .map(({ svg }) => svg)
          .join(''),
      ) +
      icon('sailboat', 42, 96, 92) +
      icon('ferry', 532, 486, 100) +
      icon('desert-island', 18, 500, 108) +
      icon('compass', 566, 18, 76),
  );
}

/** What stands on a block, on a ground of its own colour. */
const onBlock = (colour: string, thing: string) =>
  picture(46, 46, () => {
    const ground = (y: number, paint: string): Svg =>
      polygon(
        [
          [23, 10 + y],
          [44, 28 + y],
          [23, 45 + y],
          [2, 28 + y],
        ],
        paint,
        { stroke: paint, 'stroke-width': 2, 'stroke-linejoin': 'round' },
      );
    return ground(0, shade(colour, 0.6)) + ground(-3, colour) + icon(thing, 8, -1, 30);
  });

/**
 * The storeys come first here but last in cityShop. The shadow's width grows with size, about 67
 * for 0.62, while its offset of 8 and 14 stays fixed.
 */
const townHouse = (storeys: number, type: number, x: number, y: number, size: number): Svg =>
  softShadow(x + 8, y + 14, 108 * size, 0.5, '#1c4a1c') + at(x, y, cityShop(type, storeys), size);

/** Where a plan is carried out. What stands there lies over it. */
const district = (): Svg => {
  const lawn = gradient([
    [0, '#b6e87f'],
    [1, '#62b048'],
  ]);
  // The ellipse has its centre at 190, below the frame's height of 168, so just the upper part of
  // the lawn shows, from 94 down.
  return framed(
    299,
    168,
    townAt(hours.noon, 299, 168, 104, 8) + lawn.define + ellipse(150, 190, 250, 96, lawn.fill),
    14,
  );
};

/**
 * The size must agree with the width and height that districtFromAbove sets for itself, since it
 * is called without arguments.
 */
export const competitionMap = pictures(
  'FCompetitionMap',
  { FCompetition_Map_png: picture(658, 626, districtFromAbove) },
  { scale: 1.5 },
);

export const competition = pictures('FCompetition', {
  FCompetition_On_yellow_png: onBlock('#ff9d1a', 'convenience-store'),
  FCompetition_On_purple_png: onBlock('#a45ce0', 'classical-building'),
  FCompetition_On_red_png: onBlock('#d3bd9c', 'construction'),
  FCompetition_On_green_png: onBlock('#4fc06a', 'convenience-store'),
  FCompetition_On_otherPublic_png: onBlock('#5a9fe0', 'classical-building'),
  FCompetition_Built_png: picture(
    299,
    168,
    () => townHouse(2, 1006, 214, 104, 0.5) + townHouse(0, 1002, 88, 118, 0.62),
  ),
  FCompetition_Site_png: picture(
    299,
    168,
    () =>
      standing('building-construction', 206, 146, 112) +
      standing('construction', 62, 150, 64) +
      standing('hammer-and-wrench', 124, 158, 46),
  ),
  FCompetition_Poster_png: hosted(
    '#2f78c8',
    eventHosts.lawyer,
    ['trophy', 'chequered-flag'],
    ['department-store', 'building-construction'],
  ),
  FCompetition_Target_png: iconPicture('bullseye', 140),
  FCompetition_Cup_png: iconPicture('trophy', 150),
  FCompetition_Place_png: iconPicture('trophy', 64),
  FCompetition_Plan_png: picture(140, 140, () => plan(140, 'building-construction')),
  FActivity_BcIcon_png: picture(299, 168, district),

  /** What the money bar counts on the competition's map. */
  FActivity_BcDesc1_png: badge('chart-increasing', palette.green),
  FActivity_BcDesc2_png: badge('star', palette.orange),
  FActivity_BcDesc3_png: badge('office-worker', palette.blue),
  FActivity_BcDesc4_png: badge('gem-stone', palette.violet),
});
