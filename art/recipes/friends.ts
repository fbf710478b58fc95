/*
 * Paints, as strings of SVG, wide town scenes with people behind a ledge, and the frames, papers,
 * plants and walls that go with them. Helpers return fragments that are joined from back to front,
 * since what comes later in the string lies on top. The picture and litNiche calls turn a drawing
 * into a recipe of a given size, and pictures gathers recipes under their keys. The people and the
 * goods beside them are measured from one ground line, the top of the ledge.
 */
import { board, brickWall, glasshouse, portraitWall } from '../windows/boards.ts';
import { tones } from '../../src/ui/skins/tones.ts';
import { css, palette } from '../paint/colour.ts';
import { contour } from '../paint/form.ts';
import { icon, tilted, tinted } from '../paint/icon.ts';
import { raised } from '../paint/moulded.ts';
import { type Person, person } from '../people/person.ts';
import {
  coinStack,
  faced,
  framed,
  hero,
  type Hour,
  hours,
  ledge,
  shine,
  standing,
  townAt,
} from '../paint/sceneParts.ts';
import { at, circle, ellipse, gradient, group, path, rect, stroke, type Svg } from '../paint/svg.ts';
import { iconPicture, itemWith } from '../paint/widgets.ts';
import { litNiche } from '../windows/niche.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/**
 * BAND is the depth of the ledge unless a scene passes its own, as FFriends_Lookout_png does with
 * 90.
 */
const [WIDTH, BAND] = [658, 52];
const MIDDLE = WIDTH / 2;

/**
 * Checked against Person by satisfies, which still keeps the five keys, so founder accepts no
 * other name. What an entry leaves out is left to person, as with blue, who sets a mood alone. No
 * entry should set a gesture: founder writes its own argument over it, even when that is
 * undefined.
 */
const FOUNDERS = {
  blue: { mood: 'laughs' },
  coral: { woman: true, cut: 'bob', suit: '#e4677a', hair: '#6b3d25', wear: 'blouse', mood: 'laughs' },
  green: { cut: 'cropped', suit: '#2f8f6b', skin: '#d9a07a', wear: 'open', glasses: 'round', mood: 'laughs' },
  violet: { woman: true, cut: 'ponytail', suit: '#7b5fc7', wear: 'scarf', tie: palette.yellow },
  stern: { cut: 'curls', suit: '#33303f', hair: '#77777f', beard: 'full', tie: '#e0a020' },
} satisfies Record<string, Person>;

/** The town at an hour of its own, something before it, and a dark ledge for a line of text. */
const scene = (height: number, hour: Hour, draw: (ground: number) => Svg, band = BAND) =>
  picture(WIDTH, height, () => {
    const ground = height - band;
    // The ledge has to come last, because the figures reach below the ground line and it covers
    // their lower end.
    return framed(
      WIDTH,
      height,
      townAt(hour, WIDTH, height, ground) + draw(ground) + ledge(ground, WIDTH, band, css(tones.Wine.frame)),
    );
  });

/** From the waist up, behind the ledge. */
const founder = (
  who: keyof typeof FOUNDERS,
  middle: number,
  ground: number,
  scale: number,
  gesture?: Person['gesture'],
): Svg => at(middle - 180 * scale, ground + 22 - 440 * scale, person({ ...FOUNDERS[who], gesture }), scale);

/**
 * The same 31 shifts the stack and goes in as its last argument, so change both together. An x of
 * 560 places the stack at 591.
 */
const coins = (x: number, ground: number, count: number): Svg => coinStack(x + 31, ground + 2, count, 31);

/**
 * The houses step 116 to the right and grow by 30: middles 246, 362 and 478, sizes 108, 138 and
 * 168. The rising line is drawn twice over the same points, white at 13 and then green at 7, which
 * leaves a white rim of 3 on either side; move a point in both lists. Its heights are fixed
 * numbers and don't follow the ground as the houses do.
 */
const holdings = (ground: number): Svg =>
  ['convenience-store', 'department-store', 'office-building']
    .map((house, n) => standing(house, 246 + 116 * n, ground + 4, 108 + 30 * n))
    .join('') +
  coins(560, ground, 7) +
  coins(598, ground, 4) +
  stroke(
    [
      [196, 92],
      [282, 66],
      [334, 74],
      [452, 24],
    ],
    '#ffffff',
    13,
  ) +
  stroke(
    [
      [196, 92],
      [282, 66],
      [334, 74],
      [452, 24],
    ],
    '#1fae6a',
    7,
  );

/** Apart from the small pictures, of which some are also shown in grey. */
export const friendsScenes = pictures(
  'FFriendsScenes',
  {
    FFriends_Blacklist_png: scene(300, hours.night, (ground) =>
      [
        founder('violet', 140, ground, 0.58, 'folds'),
        hero('shield', 350, 124, 168, '#8fb6ff'),
        tinted(icon('right-anger-bubble', 470, 36, 96), '#ff7d8e'),
        icon('megaphone', 530, 110, 104),
      ].join(''),
    ),
    FFriends_Lookout_png: scene(
      366,
      hours.morning,
      (ground) =>
        [
          shine(MIDDLE, 110, 240, '#fffbe0', 0.8),
          founder('stern', 232, ground, 0.5),
          founder('coral', WIDTH - 226, ground, 0.52),
          founder('violet', 106, ground, 0.62, 'waves'),
          founder('blue', WIDTH - 104, ground, 0.62, 'cheers'),
          founder('green', MIDDLE, ground, 0.66),
          raised(tilted('magnifying-glass-tilted-left', MIDDLE + 20, ground - 50, 138, -8), 7),
        ].join(''),
      90,
    ),
    FFriends_Holdings_png: scene(
      300,
      hours.noon,
      (ground) => founder('blue', 112, ground, 0.56, 'agrees') + holdings(ground),
    ),
  },
  { scale: 1.5, soft: true },
);

/** A gilt frame with its nail, about a card; the upper half is for the portrait. */
const portraitFrame = picture(219, 360, () => {
  const gold = gradient(
    [
      [0, '#ffe9a3'],
      [0.5, '#efb33f'],
      [1, '#b87718'],
    ],
    'across',
  );
  // From back to front: shadow, cord, nail, frame, card. The dark rect is 3 taller than the gilt
  // one and shows as a lower edge. The brown rect and the white card share their right and lower
  // edges (204 and 340), so the brown shows 2 wide at the left and top alone, like a shadow cast
  // into the frame.
  return (
    gold.define +
    rect(10, 18, 204, 338, '#4a1522', 10, { 'fill-opacity': 0.34 }) +
    stroke(
      [
        [74, 18],
        [109, 4],
        [145, 18],
      ],
      '#8a5a2a',
      3,
    ) +
    circle(109, 5, 5, '#d9b06a') +
    rect(6, 14, 207, 338, '#96600f', 10) +
    rect(6, 14, 207, 335, gold.fill, 10) +
    rect(15, 23, 189, 317, '#8f5c12', 4) +
    rect(17, 25, 187, 315, '#ffffff', 4)
  );
});

/** What a stake grows to, in a niche above room for its terms. */
const stake = (thing: string, size: number, light: string, colour: string): Recipe => {
  // The focus lies at 92, half of the width, where the icon is centred too.
  const niche = litNiche({ width: 184, height: 364, wall: 164, focus: [92, 84] }, light, colour);
  // Keeps the niche's other fields and replaces draw with one that paints the niche first and the
  // icon over it. The icon's box ends at 146 whatever its size, so things of different sizes share
  // a foot: 112 starts at 34, 142 at 4.
  return { ...niche, draw: () => niche.draw() + icon(thing, 92 - size / 2, 146 - size, size) };
};

/** A bill on a wall, torn at its foot. */
const poster = picture(658, 204, () => {
  // The teeth run from right to left, since the outline arrives at the lower right corner. The 25
  // steps of 25.12 cover 628, from 642 to 14, and the depth changes between 187 and 194. With
  // another number of points the step must change too, or the last one misses the left edge.
  const teeth = Array.from({ length: 26 }, (_, n) => `L${642 - n * 25.12} ${n % 2 ? 194 : 187}`).join('');
  const sheet = `M14 8H642V187${teeth}V8Z`;
  const paper = gradient([
    [0, '#fff4d6'],
    [1, '#f2d9a6'],
  ]);
  // One outline serves for both shadow and paper, so the torn edge matches. The shadow's lowest
  // teeth reach 194 + 7 = 201, just inside the height of 204.
  return (
    paper.define +
    path(sheet, '#2a0e0a', { transform: 'translate(4 7)', 'fill-opacity': 0.42 }) +
    path(sheet, paper.fill) +
    [28, 628].map((x) => circle(x, 21.5, 8, '#2a0e0a', { 'fill-opacity': 0.4 }) + circle(x, 20, 7, '#cfd9e0')).join('')
  );
});

/** A share in a company, printed on good paper. */
const certificate = (height: number) =>
  picture(658, height, () => {
    const paper = gradient([
      [0, '#fffdf0'],
      [1, '#f6e6bd'],
    ]);
    const line = (colour: string, width: number) => ({ stroke: colour, 'stroke-width': width });
    // Twelve unfilled ovals, turned by 30 degrees each about the centre. An oval spans from the
    // centre out to r, so the outlines cross and r is the radius of the whole.
    const rosette = (x: number, y: number, r: number, colour: string): Svg =>
      Array.from({ length: 12 }, (_, n) =>
        group(ellipse(x, y - r * 0.5, r * 0.3, r * 0.5, 'none', line(colour, 2)), `rotate(${n * 30} ${x} ${y})`),
      ).join('');
    // Whatever stands at the foot is measured from height, so both sizes keep the same margins.
    // The corner discs sit on the corners of the inner border: 19 + (height - 42) is height - 23,
    // or 161 for a height of 184. The large rosette is centred on the sheet at height / 2 - 2, and
    // lies under the borders.
    return (
      paper.define +
      rect(7, 9, 648, height - 11, '#2a0e0a', 10, { 'fill-opacity': 0.34 }) +
      rect(4, 3, 650, height - 10, paper.fill, 10) +
      rosette(420, height / 2 - 2, height * 0.4, '#e9dcae') +
      rect(13, 12, 632, height - 28, 'none', 8, line('#3f9a6c', 5)) +
      rect(20, 19, 618, height - 42, 'none', 5, line('#8fcba6', 2)) +
      [
        [20, 19],
        [638, 19],
        [20, height - 23],
        [638, height - 23],
      ]
        .map(([x, y]) => circle(x, y, 11, '#3f9a6c') + rosette(x, y, 9, '#e8f6d8'))
        .join('')
    );
  });

/** A flower in its pot upon a hanging plank, for a head in the middle of its petals. */
const flower = picture(327, 406, () => {
  // The middle of the petals, before the enlargement at the end. In the finished picture it lies
  // at 21 + 109 × 1.3 = 162.7 across and 114.4 down, where a head has to be placed.
  const [x, y] = [109, 88];
  const clay = gradient(
    [
      [0, '#f2a06a'],
      [0.5, '#d9703f'],
      [1, '#a84a28'],
    ],
    'right',
  );
  // An even number, so the two yellows still alternate where the ring closes. A petal reaches from
  // 40 to 84 from the centre, and the brown disc of radius 58 covers the inner ends.
  const petals = Array.from({ length: 14 }, (_, n) =>
    group(
      ellipse(x, y - 62, 17, 22, n % 2 ? '#ffc53d' : '#ffd867', { stroke: '#c98310', 'stroke-width': 2 }),
      `rotate(${(n * 360) / 14} ${x} ${y})`,
    ),
  );
  // The stem starts under the lower petals and runs down to 204, past the pot's rim at 196; the
  // pot is painted later and hides its end.
  const plant =
    stroke(
      [
        [x, 150],
        [x, 204],
      ],
      '#3f9a4a',
      11,
    ) +
    path('M109 196C80 190 62 172 58 156C84 154 106 172 109 196Z', '#6cc45f') +
    path('M109 192C138 186 156 168 160 152C134 150 112 168 109 192Z', '#58b152') +
    petals.join('') +
    circle(x, y, 58, '#a8641c');
  const pot =
    path('M34 214H185L170 280Q168 284 162 284H57Q51 284 49 280Z', clay.fill) +
    rect(26, 196, 167, 24, clay.fill, 7) +
    rect(26, 196, 167, 6, '#ffd0a6', 4, { 'fill-opacity': 0.6 }) +
    rect(36, 220, 147, 5, '#7a2f16', 0, { 'fill-opacity': 0.3 });
  // The gradient's definition goes first, as the pot's fills refer to it. Plant and pot are
  // outlined together, so that one contour runs round both, and are then painted over it.
  const drawing =
    clay.define +
    [9, 210].map((rope) => rect(rope - 3, 0, 6, 290, '#7a4a22', 2) + rect(rope - 2, 0, 2.5, 290, '#e2b071')).join('') +
    rect(0, 280, 219, 32, '#5c3014', 7) +
    faced('#c98644', 'down', (fill) => rect(2, 280, 215, 26, fill, 6)) +
    rect(4, 281, 211, 4, '#ffe0ad', 2, { 'fill-opacity': 0.8 }) +
    ellipse(116, 286, 80, 6, '#3a1a08', { 'fill-opacity': 0.5 }) +
    contour(plant + pot, 6, 6) +
    plant +
    pot;
  // The drawing is 219 by 312; enlarged by 1.3 it takes about 285 by 405.6, which just fits the
  // height of 406.
  return at(21, 0, drawing, 1.3);
});

/** Where friends hang, where they grow, and where rivals are posted. */
export const friendsWalls = pictures(
  'FFriendsWall',
  {
    FRoom_Portrait_png: board(portraitWall, [
      ['potted-plant', 112, 236],
      ['couch-and-lamp', 370, 284],
      ['teddy-bear', 574, 150],
    ]),
    FRoom_PortraitWalls_png: board(portraitWall),
  },
  { scale: 1 },
);
/**
 * The room comes twice from the same painter: once with its things and once with bare walls. A
 * change to glasshouse shows in both.
 */
export const backingHouse = pictures(
  'FGlasshouse',
  {
    FRoom_Glasshouse_png: board(glasshouse, [
      ['tulip', 74, 132],
      ['potted-plant', 198, 150],
      ['sunflower', 345, 190],
      ['seedling', 480, 110],
      ['cactus', 600, 158],
    ]),
    FRoom_GlasshouseWalls_png: board(glasshouse),
  },
  { scale: 1 },
);
export const rivalsWall = pictures(
  'FRivalsWall',
  {
    FRoom_Brick_png: board(brickWall, [
      ['wastebasket', 132, 176],
      ['bicycle', 442, 236],
      ['soccer-ball', 244, 88],
    ]),
    FRoom_BrickWalls_png: board(brickWall),
  },
  { scale: 1 },
);

/**
 * Both shares come from certificate and differ in height alone. In the offer the coin is painted
 * after the rocket and ends exactly at the edge, 76 + 54 = 130.
 */
export const friends = pictures('FFriends', {
  FFriends_Frame_png: portraitFrame,
  FFriends_Share_png: certificate(184),
  FFriends_ShareLarge_png: certificate(286),
  FFriends_Poster_png: poster,
  FFriends_Flower_png: flower,
  FFriends_Cooperate_png: iconPicture('handshake', 64),
  FFriends_Running_png: itemWith('handshake', 'sparkles'),
  FFriends_Waiting_png: iconPicture('hourglass-not-done', 64),
  FFriends_Invitation_png: iconPicture('love-letter', 116),
  FFriends_Shop_png: iconPicture('convenience-store', 40),
  FFriends_Wave_png: stake('waving-hand', 112, '#d3deec', '#7f93b0'),
  FFriends_Sprout_png: stake('seedling', 104, '#a9e6f4', '#3a97c9'),
  FFriends_Tree_png: stake('deciduous-tree', 142, '#ffe08a', '#e08f24'),
  FFriends_Dividend_png: iconPicture('money-bag', 96),
  FFriends_Offer_png: picture(130, 130, () => icon('rocket', 14, 0, 112) + icon('coin', 76, 76, 54)),
});
