/*
 * Draws the scenery for promotions: a building site, a goal, a treasury, a member's card, falling
 * gifts, rays, fireworks and the pages of funds. The larger scenes gather their layers from back
 * to front and then clip them to a rounded rectangle of the picture's own size, so shapes may run
 * past the edges. Sizes are written both in the scene and in the table at the end, and the two
 * have to agree. People are copied from shared records with their pose overridden, which leaves
 * those records unchanged.
 */
import { founders } from '../people/cast.ts';
import { palette, shade } from '../paint/colour.ts';
import { eventHosts } from '../scenery/eventHosts.ts';
import { burst } from '../scenery/horizons/objects.ts';
import { icon } from '../paint/icon.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { person, type Person } from '../people/person.ts';
import { savings } from '../scenery/piggy.ts';
import { softShadow } from '../paint/sceneParts.ts';
import { cloud } from '../paint/skyline.ts';
import { colouredRow } from '../windows/colouredRow.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, circle, clipped, ellipse, gradient, rect, type Svg, times } from '../paint/svg.ts';
import { field, iconPicture } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/** A lawn under a clear sky, for a building that is shown off. */
const site = (): Svg => {
  const sky = gradient([
    [0, '#6fc0ee'],
    [1, '#e6f6fd'],
  ]);
  const lawn = gradient([
    [0, shade(palette.grass, 1.2)],
    [1, shade(palette.grass, 0.78)],
  ]);
  // The lawn is an ellipse far wider than the picture, with its top at 230, so what remains after
  // clipping is a gently curved horizon. The lighter, moulded ellipse upon it is the plot for the
  // building.
  const all =
    rect(0, 0, 572, 400, sky.fill) +
    sunburst(286, 250, 420, '#ffffff', 0.5) +
    halo(286, 230, 260, '#fff6cf', 0.9) +
    at(90, 70, cloud(), 1) +
    at(440, 110, cloud(), 0.7) +
    lawn.define +
    ellipse(286, 400, 460, 170, lawn.fill) +
    moulded(ellipse(286, 304, 236, 78, shade(palette.grass, 1.3)), 9, '#3c8a3c');
  return sky.define + clipped(rect(0, 0, 572, 400, '#ffffff', 18), all);
};

/** The prizes hang in the goal, and the ball lies before it. */
const goal = (): Svg => {
  const sky = gradient([
    [0, '#2a86e0'],
    [1, '#a9e6ff'],
  ]);
  // Heads are 26 wide and 25 apart, so they close up into a crowd, and the middle row is moved by
  // 12 to break the columns. Stepping the colour by 3 out of 5 gives five neighbours in a row five
  // different colours: 0, 3, 1, 4, 2.
  const fans = times(3, (row) =>
    times(24, (n) =>
      circle(
        n * 25 + (row % 2) * 12,
        96 + row * 24,
        13,
        ['#ff5f6d', '#ffd23f', '#ffffff', '#7a5cf0', '#ff9a3c'][(n * 3 + row) % 5],
      ),
    ),
  );
  const turf = times(7, (n) => rect(n * 90 - 24, 300, 45, 170, '#ffffff', 0, { 'fill-opacity': 0.1 }));
  // The threads reach a little under the posts and the bar: sideways they run from 28 to 544,
  // while the posts' inner sides are at 30 and 542. The frame is painted later and hides their
  // ends.
  const net =
    times(17, (n) => rect(38 + n * 31, 106, 2.5, 214, '#ffffff', 0, { 'fill-opacity': 0.6 })) +
    times(8, (n) => rect(28, 122 + n * 28, 516, 2.5, '#ffffff', 0, { 'fill-opacity': 0.6 }));
  // The goal's opening, its glow and the ball are centred on 286, half the width. The ball and the
  // two players come after the frame, so they stand before the goal.
  const all =
    rect(0, 0, 572, 460, sky.fill) +
    fans +
    rect(0, 160, 572, 142, '#1c5ab0') +
    sunburst(286, 190, 420, '#ffffff', 0.4) +
    rect(0, 300, 572, 170, '#3fb24f') +
    turf +
    rect(26, 104, 520, 216, '#0d3a78', 0, { 'fill-opacity': 0.62 }) +
    halo(286, 196, 210, '#fff6cf', 0.75) +
    net +
    raised(
      moulded(
        rect(14, 92, 16, 234, '#ffffff', 6) +
          rect(542, 92, 16, 234, '#ffffff', 6) +
          rect(14, 92, 544, 17, '#ffffff', 6),
        5,
        '#31475c',
      ),
      6,
    ) +
    softShadow(290, 446, 66, 0.5, '#0c3a1c') +
    icon('soccer-ball', 230, 338, 112) +
    at(14, 316, person({ ...founders[5], suit: '#e0453a', wear: 'knit', turn: 1, gesture: 'cheers' }), 0.46) +
    at(
      420,
      316,
      person({ ...founders[2], suit: '#2f6fc0', wear: 'knit', holds: undefined, turn: -1, gesture: 'fights' }),
      0.46,
    );
  return sky.define + clipped(rect(0, 0, 572, 460, '#ffffff', 18), all);
};

/** How far the crown is above the edge of its scene. */
const RISE = 20;

/** Behind velvet two members cheer the crown; light paper before them is for the gifts and what they are. */
const treasury = (): Svg => {
  // The board is the height at which the velvet ends and the paper begins; the folds, the golden
  // bar and the shadow under the crown are reckoned from it.
  const [width, height, board] = [572, 604, 222];
  const velvet = gradient([
    [0, '#e23a55'],
    [0.6, '#a81c3c'],
    [1, '#6b0f2c'],
  ]);
  const paper = gradient([
    [0, '#fffdf4'],
    [1, '#ffefcf'],
  ]);
  // Further in, a fold is 16 shorter: the three end at 216, 200 and 184. The outermost reaches
  // behind the golden bar, whose top is at 208. Being 25 wide and 22 apart, they overlap by 3 and
  // leave no gap.
  const fold = (x: number, n: number): Svg => {
    const cloth = gradient(
      [
        [0, '#7a1130'],
        [0.35, '#ff7288'],
        [0.6, '#d22a48'],
        [1, '#6b0f2c'],
      ],
      'right',
    );
    return cloth.define + rect(x, -10, 25, board + 4 - n * 16, cloth.fill, 12);
  };
  // What the person held and how they gestured is cleared, and the two calls pass opposite turns.
  // The paper is painted afterwards and covers whatever of the figure reaches below the board.
  const member = (who: Person, x: number, turn: number): Svg =>
    raised(
      at(x, 22, person({ ...who, holds: undefined, gesture: undefined, turn, mood: 'laughs' }), 0.56),
      7,
      '#3a0618',
    );
  const all =
    rect(0, 0, width, height, velvet.fill) +
    sunburst(286, 112, 460, '#ffd75a', 0.55, 18) +
    halo(286, 112, 220, '#fff1b0', 1) +
    times(3, (n) => fold(n * 22 - 6, n) + fold(width - 19 - n * 22, n)) +
    member(eventHosts.heiress, 12, 1) +
    member(eventHosts.president, 358, -1) +
    softShadow(286, board - 18, 100, 0.5, '#3a0618') +
    rect(0, board, width, height - board, paper.fill) +
    rect(0, board, width, 18, '#8a4a04', 0, { 'fill-opacity': 0.18 }) +
    raised(moulded(rect(-8, board - 14, width + 16, 24, '#ffc53d', 8), 7, '#8a4a04'), 5);
  // The crown stays outside the clip because it begins 16 above the scene's edge. Moving the whole
  // down by RISE, 20, leaves it 4 of room; the picture's height in the table is larger by the same
  // amount.
  return (
    velvet.define +
    paper.define +
    at(
      0,
      RISE,
      rect(0, 4, width, height - 4, '#a8620c', 18) +
        clipped(rect(0, 0, width, height - 5, '#ffffff', 18), all) +
        raised(icon('crown', 172, -16, 228), 7, '#3a0618') +
        icon('sparkles', 372, 2, 54),
    )
  );
};

/** A member's card, on which he writes his numbers. */
const memberCard = (): Svg => {
  const face = gradient(
    [
      [0, '#4a3fb8'],
      [0.5, '#2b2a7c'],
      [1, '#151a4e'],
    ],
    'across',
  );
  const edge = gradient(
    [
      [0, '#ffe9a0'],
      [0.5, '#f0a92a'],
      [1, '#a8650c'],
    ],
    'across',
  );
  // The insets make the rim: gold for the outer 6, then a dark line of 2, then the face. The dark
  // shape 8 lower ends at 260, the full height of the picture, and shows as the card's thickness.
  return (
    face.define +
    edge.define +
    rect(0, 8, 572, 252, '#0c0f30', 26) +
    rect(0, 0, 572, 252, edge.fill, 26) +
    rect(6, 6, 560, 240, '#0c0f30', 21) +
    clipped(
      rect(8, 8, 556, 236, '#000000', 19),
      rect(0, 0, 572, 252, face.fill) +
        circle(520, 20, 190, '#ffffff', { 'fill-opacity': 0.06 }) +
        circle(560, 40, 120, '#ffffff', { 'fill-opacity': 0.07 }),
    ) +
    moulded(rect(28, 26, 56, 42, '#ffd35c', 8), 5, '#9a5f08') +
    rect(28, 45, 56, 3, '#b97a14') +
    rect(54, 26, 3, 42, '#b97a14') +
    icon('crown', 486, 14, 62)
  );
};

const gifts = (): Svg => {
  const ground = gradient([
    [0, '#3a86c8'],
    [1, '#7a5ac8'],
  ]);
  // The order of the list is the order of painting, so the large gift covers the parachutes where
  // they meet, and the sparkles lie on top. The const assertion keeps each row a tuple; without it
  // a name and a number would blur into one type for the icon call.
  const all = [
    rect(0, 0, 572, 420, ground.fill),
    sunburst(286, 220, 400, '#ffffff', 0.45),
    halo(286, 220, 250, '#ffe9a0', 0.95),
    at(36, 150, cloud(), 0.8),
    at(500, 250, cloud(), 0.8),
    ellipse(286, 352, 130, 20, '#2c1a5a', { 'fill-opacity': 0.35 }),
    ...(
      [
        ['parachute', 60, 90, 100],
        ['parachute', 410, 70, 110],
        ['wrapped-gift', 166, 100, 240],
        ['wrapped-gift', 40, 250, 110],
        ['wrapped-gift', 424, 246, 116],
        ['sparkles', 380, 190, 60],
      ] as const
    ).map(([name, x, y, size]) => raised(icon(name, x, y, size), 8)),
  ];
  return ground.define + clipped(rect(0, 0, 572, 420, '#ffffff', 18), all.join(''));
};

/** The turning light behind a gift, shown at twice that size: the more pixels it has, the longer it takes to turn. */
const rays = (): Svg =>
  sunburst(160, 160, 159, '#ffe9a0', 0.95, 14) +
  halo(160, 160, 150, '#fff1b8', 0.9) +
  halo(160, 160, 95, '#ffffff', 0.8);

/** The sky at the turn of the year, on both sides of the greeting and above it. */
/** None reaches over the upper edge, glow and all: a high screen has more sky above. */
const fireworks = (): Svg =>
  (
    [
      ['#ff5f8a', 128, 146, 112],
      ['#4fd8ff', 604, 144, 110],
      ['#b98aff', 372, 92, 70],
      ['#7cf08a', 84, 520, 84],
      ['#ff9a3d', 668, 530, 92],
    ] as const
  )
    .map(([colour, x, y, r]) => at(x, y, burst(colour, r)))
    .join('');

/** A fund's page. */
const fund = (...look: [ground: string, pig: string, thing: string]): Recipe =>
  picture(572, 286, () => savings(572, 286, ...look));

/**
 * The outline for a chosen item is 7 wide and set in by 4, so it reaches to half a unit from the
 * picture's edge and is not cut. A smaller inset or a thicker line would lose its outer side.
 */
export const promotions = pictures('FPromotions', {
  // Each step of a sale gives it its colour.
  FPromotions_Step_png: colouredRow('#d4d4d4'),
  FPromotions_Site_png: picture(572, 400, site, { alone: true }),
  FPromotions_Crown_png: picture(572, 604 + RISE, treasury, { alone: true }),
  FPromotions_Card_png: picture(572, 260, memberCard, { alone: true }),
  FPromotions_Goal_png: picture(572, 460, goal, { alone: true }),
  FPromotions_Gifts_png: picture(572, 420, gifts, { alone: true }),
  FPromotions_Rays_png: picture(320, 320, rays),
  FPromotions_Fireworks_png: picture(750, 660, fireworks),
  FPromotions_Chosen_png: picture(176, 120, () =>
    rect(4, 4, 168, 112, 'none', 16, { stroke: palette.orange, 'stroke-width': 7 }),
  ),
  FPromotions_Dates_png: field('#fffdf4', 18),
  FActivity_Fund1_png: iconPicture('coin', 76),
  FActivity_Fund2_png: iconPicture('gem-stone', 76),
  FActivity_Fund3_png: iconPicture('crown', 76),
  FActivity_SuperfundBg1_jpg: fund('#2a80d8', '#ffc43a', 'coin'),
  FActivity_SuperfundBg2_jpg: fund('#8a48cc', '#6cc8f6', 'gem-stone'),
  FActivity_SuperfundBg3_jpg: fund('#d8433e', '#ff9ab0', 'crown'),
});
