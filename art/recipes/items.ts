/*
 * Builds the recipes for item icons, cards, chests, buildings, staff portraits and head
 * decorations, keyed by the picture names they are exported under. Small makers take a colour, a
 * count or a building number and return a recipe, and the exported sets call them in loops over
 * numbers. Buildings go through one function that picks a drawing and fits it to a fixed size; the
 * map items reuse that result at about half size. Numbered names count from 1, so the lists behind
 * them are read at n - 1.
 */
import { type Landmark, landmarks } from '../city/landmarks.ts';
import { publicHouses } from '../city/publicHouses.ts';
import { palette, shade } from '../paint/colour.ts';
import { corporateHouses } from '../city/corporateHouses.ts';
import { icon, inkLine, lit, solid } from '../paint/icon.ts';
import { SLOPE } from '../paint/iso.ts';
import { halfFigure } from '../people/people.ts';
import { busyStaff, staff as workforce } from '../people/workforce.ts';
import { at, circle, path, polygon, rect, starPoints, stroke, type Svg } from '../paint/svg.ts';
import { item, pill } from '../paint/widgets.ts';
import { numbered, picture, pictures, type Recipe } from '../recipe.ts';

const { yellow, blue, green, red, violet, orange } = palette;
const colours = [blue, red, yellow, green, violet, orange];

/** Parts of the item icon, and small signs of the common widgets. */
export const itemParts = pictures('FCommon', {
  FCommonEffect_Drawing_png: picture(116, 114, () => {
    // Five lines at steps of 19 cut the height of 114 into six equal parts. The first line, at 19,
    // starts beyond the corner radius of 16, so no line sticks out at a rounded corner.
    const lines = [19, 38, 57, 76, 95].map((at) => rect(at, 0, 1.5, 114, '#ffffff') + rect(0, at, 116, 1.5, '#ffffff'));
    // The opacity belongs to the group and not to each line, so the crossings are no brighter than
    // the rest.
    return rect(0, 0, 116, 114, '#3b83bd', 16) + `<g opacity="0.22">${lines.join('')}</g>`;
  }),
  FCommonEffect_MapBag_png: picture(
    122,
    122,
    () =>
      path('M20 50 L102 50 L112 108 Q112 116 104 116 L18 116 Q10 116 10 108 Z', '#c98a4b') +
      path('M20 50 L102 50 L104 62 L18 62 Z', shade('#c98a4b', 0.78)) +
      stroke(
        [
          [40, 66],
          [42, 90],
          [61, 98],
          [80, 90],
          [82, 66],
        ],
        shade('#c98a4b', 1.35),
        6,
      ),
  ),
  FCommonEffect_Question_png: picture(110, 110, () => icon('red-question-mark', 15, 13, 80)),
  FCommonEffect_Sweep_png: picture(
    160,
    80,
    () =>
      polygon(
        [
          [0, 66],
          [160, 0],
          [160, 18],
          [0, 80],
        ],
        '#ffffff',
        { 'fill-opacity': 0.75 },
      ) +
      polygon(
        [
          [0, 44],
          [160, -18],
          [160, -10],
          [0, 54],
        ],
        '#ffffff',
        { 'fill-opacity': 0.45 },
      ),
  ),
  FCommon_LocationPin_png: picture(
    32,
    32,
    () => path('M16 31 Q5 18 5 12 A11 11 0 0 1 27 12 Q27 18 16 31 Z', yellow) + circle(16, 12, 4.5, '#ffffff'),
  ),
});

/**
 * The disc on the name board ends at 33 and the right rounding begins at 62. The grid's cell runs
 * from 36 to 60, between the two, and so touches neither.
 */
export const mapBoards = pictures('FMap', {
  FMap_NameBoard_png: picture(
    80,
    36,
    () => rect(0, 0, 80, 36, palette.frame, 18, { 'fill-opacity': 0.88 }) + circle(18, 18, 15, yellow),
    { grid: [36, 17, 24, 2] },
  ),
  FMap_NpcBoard_png: pill(64, 36, palette.frame),
});

const card = (colour: string, days: string): Recipe =>
  picture(140, 140, () => {
    // The darker copy lies 5 lower than the face and shows only as a thick lower edge. The shape
    // is kept as one string because the ink line and the light are both made from it.
    const whole =
      rect(9, 30, 122, 84, shade(colour, 0.62), 15) +
      rect(9, 25, 122, 82, colour, 15) +
      path('M62 25H92L56 107H26Z', '#ffffff', { 'fill-opacity': 0.18 }) +
      rect(9, 39, 122, 15, shade(colour, 0.5)) +
      polygon(starPoints(36, 81, 17, 8.5), '#ffffff', {
        stroke: '#ffffff',
        'stroke-width': 3,
        'stroke-linejoin': 'round',
      });
    // The icon comes last and is not part of the shape, so it gets neither the card's ink line nor
    // its light.
    return inkLine(whole, 2.4) + lit(whole, 0, 0, 140) + icon(days, 72, 50, 56);
  });

/** Wood, bronze, silver, gold, jewels. */
const boxes = ['#b07a4a', '#e58a4e', '#b9cad8', yellow, violet];

/** A chest with a vaulted lid and a lock. */
const chest = (colour: string): Recipe =>
  picture(130, 130, () => {
    const [lid, iron] = ['M12 60 V48 Q12 20 40 20 H90 Q118 20 118 48 V60 Z', shade(colour, 0.62)];
    const bands = [28, 90].map((x) => rect(x, 20, 12, 92, iron));
    // The order matters: the rim at 54 to 65 hides the seam where the lid ends at 60, and the lock
    // must come after the rim and the bands. Plate and keyhole are centred on 65, half of the
    // picture.
    const whole =
      rect(16, 56, 98, 60, shade(colour, 0.55), 10) +
      rect(16, 52, 98, 60, colour, 10) +
      path(lid, shade(colour, 1.25)) +
      bands.join('') +
      rect(12, 54, 106, 11, iron, 3) +
      rect(50, 46, 30, 36, '#fff3cc', 7, { stroke: iron, 'stroke-width': 4 }) +
      circle(65, 60, 5, iron) +
      rect(62.5, 60, 5, 13, iron, 2);
    return inkLine(whole, 2.4) + lit(whole, 0, 0, 130);
  });

/**
 * Piles up three coins for each one asked, two to a layer, each layer 13 higher. The remainder of
 * i * 37 by 58 scatters them sideways without chance: 0, 37, 16, 53 and so on. It stays below 58,
 * so a coin of 52 ends at 121 at most, inside the 130.
 */
const heap = (coins: number): Recipe =>
  picture(130, 130, () =>
    Array.from({ length: coins * 3 }, (_, i) =>
      solid('coin', 12 + ((i * 37) % 58), 66 - Math.floor(i / 2) * 13, 52),
    ).join(''),
  );

/**
 * The count of chests must match the length of the list of box colours. The money heaps shrink as
 * their number grows: the first has nine coins, the third three.
 */
export const things = pictures('Items', {
  Item_YearCard_png: card(violet, 'calendar'),
  Item_MonthCard_png: card(orange, 'calendar'),
  Item_WeekCard_png: card(blue, 'tear-off-calendar'),
  Item_DayCard_png: card(green, 'sun'),
  Item_9100_png: item('scroll', 'desert-island'),
  Item_9104_png: item('scroll', 'building-construction'),
  ...numbered(5, (n) => [[`F_ActExtraRewards${n}_png`, chest(boxes[n - 1])]]),
  ...numbered(3, (n) => [[`FruitRoller_Money_${n}_png`, heap(4 - n)]]),
});

/** A public building as it stands on the map, fitted into a picture of 161 by 184. */
const house = (type: number): Svg => {
  // A number without a drawing of its own borrows one of ten public houses by its last digit: 2058
  // would take that of 2009. The gaps in a range are filled this way.
  const what: Pick<Landmark, 'side' | 'draw'> =
    publicHouses[type] ?? landmarks[type] ?? publicHouses[2001 + (type % 10)];
  const { side, draw } = what;
  // A landmark's own height wins if it has one. Otherwise a wide side is tested before the
  // corporate houses, so a corporate house with a side over 200 counts as 250 high and not 205.
  const high = landmarks[type]?.high ?? (side > 200 ? 250 : type in corporateHouses ? 205 : 120);
  // The tighter of two limits decides: the width of 2 * side must fit 161, and the height with the
  // front half of the ground must fit 180. With a side of 100 the width allows 0.805.
  const scale = Math.min(161 / (2 * side), 180 / (high + side * SLOPE));
  // A low building stands in the middle, or the upper pieces of its drawing would show nothing.
  const spare = 180 - (high + side * SLOPE) * scale;
  // The drawing's origin is taken as the left corner of its ground, so half the width is
  // subtracted from the middle, 80.5. With nothing to spare the front corner lies at 182, 2 above
  // the lower edge.
  return at(80.5 - side * scale, 182 - spare / 2 - side * SLOPE * scale, draw(0), scale);
};

/**
 * Both ends are included, hence the + 1: 2001 to 2050 gives fifty pictures.
 */
const buildingPictures = (first: number, last: number): Record<string, Recipe> =>
  Object.fromEntries(
    Array.from({ length: last - first + 1 }, (_, n) => [
      `Building_${first + n}_png`,
      picture(161, 184, () => house(first + n)),
    ]),
  );

export const publicBuildings = pictures('Buildings', buildingPictures(2001, 2050), { soft: true });
export const landmarkBuildings = pictures('Landmarks', buildingPictures(2051, 2160), { soft: true });

/**
 * Returns a name with its recipe, the pair that both the numbered list and Object.fromEntries
 * take. At 0.51 the building is about 82 by 94 and stays within the map's 110.
 */
const mapWith = (type: number): [string, Recipe] => [
  `Item_${type}_png`,
  picture(110, 110, () => icon('plain-map', 5, 7, 100) + at(14, 2, house(type), 0.51)),
];

/** Where a building may stand: a map with the building on it. */
export const buildingMaps = pictures(
  'BuildingMaps',
  {
    ...numbered(57, (n) => [mapWith(2000 + n)]),
    // Of the later landmarks only these come in pieces.
    ...Object.fromEntries([2058, 2066, 2067, 2068, 2071, 2072].map(mapWith)),
  },
  { soft: true },
);

/**
 * The busy version is spread last, so its fields replace those of the same worker; a worker
 * without one keeps his own. Both lists must be in the same order.
 */
export const staff = pictures(
  'StaffHalf',
  numbered(workforce.length, (n) => [[`StaffHalf_${n}_png`, halfFigure({ ...workforce[n - 1], ...busyStaff[n - 1] })]]),
  { scale: 0.9, soft: true },
);

const wreaths = ['sparkles', 'cherry-blossom', 'snowflake', 'crown', 'four-leaf-clover', 'fire'];

/**
 * Decorations of a role's head: a background behind it, and a frame with its ornament over it. Officials show the company's
 * ones at three quarters of their size.
 */
export const hangers = pictures(
  'RoleHangers',
  numbered(wreaths.length, (n) => {
    // The remainder starts the colours at the second, red, and gives blue to the sixth. A seventh
    // wreath would be red again.
    const colour = colours[n % colours.length];
    const back = (): Svg => rect(0, 3, 130, 127, shade(colour, 0.7), 26) + rect(0, 0, 130, 126, shade(colour, 1.5), 26);
    // The stroke of 10 lies half on either side of its line, so a frame set in by 5 covers exactly
    // the 130 by 126 of the background's face.
    const front = (): Svg =>
      rect(5, 5, 120, 116, 'none', 24, { stroke: colour, 'stroke-width': 10 }) +
      icon(wreaths[n - 1], -2, -2, 44) +
      icon(wreaths[n - 1], 94, 88, 36);
    // Enlarges the same drawing to 174, and three quarters of that is about 130, the size of the
    // small pair.
    const large = (draw: () => Svg): Recipe => picture(174, 174, () => at(0, 0, draw(), 174 / 130));
    return [
      [`FRoleHanger_RB_${n}_png`, picture(130, 130, back)],
      [`FRoleHanger_RF_${n}_png`, picture(130, 130, front)],
      [`FRoleHanger_CB_${n}_png`, large(back)],
      [`FRoleHanger_CF_${n}_png`, large(front)],
    ];
  }),
);
