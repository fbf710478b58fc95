/*
 * Paints the clan's economy: the cabinet and garage, the district's island with its blocks, the
 * skill medals and the market plates. Sizes of the island come from MAP and the owners' colours
 * from the minimap, both in the game's source, so the art follows changes there. Blocks are drawn
 * on a common diamond grid by onBlock and built, which agree on where a block's middle and front
 * corner lie. Shapes are strings joined from back to front, and a gradient's define must be joined
 * in with them.
 */
import { MAP } from '../../src/clan/district/districtMap.ts';
import { minimapColours } from '../../src/map/nav/minimapPaints.ts';
import { rowingBoat, sailingBoat } from '../city/boats.ts';
import { glowing, members, ring } from '../scenery/clanRooms.ts';
import { css, palette, shade } from '../paint/colour.ts';
import { corporateHouses } from '../city/corporateHouses.ts';
import { eventHosts } from '../scenery/eventHosts.ts';
import { badge, icon } from '../paint/icon.ts';
import { shadow, SLOPE } from '../paint/iso.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { person, type Person } from '../people/person.ts';
import type { Leaves } from '../city/plants.ts';
import { shopBottom, shopRoof } from '../city/shops.ts';
import { showcase } from '../scenery/showcase.ts';
import { green, ONE, PAVING } from '../city/site.ts';
import { stacked } from '../paint/stack.ts';
import {
  at,
  blurred,
  circle,
  clipped,
  ellipse,
  gradient,
  path,
  type Point,
  polygon,
  rect,
  stroke,
  type Svg,
} from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { numbered, picture, pictures, type Recipe } from '../recipe.ts';

/** One thing in front, and a smaller one behind each shoulder. */
const heap = (front: string, left: string, right: string): Svg =>
  blurred(shadow(88, 157, 70, 10), 2) + icon(left, 0, 14, 84) + icon(right, 88, 8, 82) + icon(front, 28, 44, 116);

/**
 * Fits heap's numbers: the right icon ends at 88 + 82 = 170, and the front one at 160, just below
 * the shadow's centre at 157.
 */
const still = (front: string, left: string, right: string) => picture(170, 170, () => heap(front, left, right));

/** The lawn under the district's small map, with an edge of earth. */
function lawn(): Svg {
  const { width, height, edge } = MAP;
  const [right, front] = [width / 2, height / 2];
  // The corners of the island, clockwise from the back, moved inwards by `by`. Sideways the step
  // is by / SLOPE, because a flat diamond needs a longer step there to keep its edges parallel to
  // the outer ones; 0 gives the full outline.
  const corners = (by: number): Point[] => [
    [right, by],
    [width - by / SLOPE, front],
    [right, height - by],
    [by / SLOPE, front],
  ];
  const turf = gradient(
    [
      [0, '#b9ec84'],
      [1, '#6cb552'],
    ],
    'across',
  );
  // The stops at 0.49 and 0.5 change the colour almost at once, so the earth looks like two faces
  // that meet at the front corner.
  const earth = gradient(
    [
      [0, '#c79058'],
      [0.49, '#b27c48'],
      [0.5, '#8a5a33'],
      [1, '#7a4d2a'],
    ],
    'right',
  );
  // The earth is the same diamond lowered by edge, and the turf covers all of it but the lower
  // rim. The gray polygon then covers the turf except for a border 4 high, so little of the grass
  // is seen.
  return (
    turf.define +
    earth.define +
    at(0, edge, polygon(corners(0), earth.fill)) +
    polygon(corners(0), turf.fill) +
    polygon(corners(4), '#a3b0bb')
  );
}

/** The sea around the district, which lies in its shallows. */
/** Members who row over to their district, by the middle of their boat's waterline. */
function crossing(x: number, y: number, colour: string, crew: readonly [Person, Person]): Svg {
  const hull = 'M-112 -44Q0 -22 112 -44Q102 14 62 18H-62Q-102 14 -112 -44Z';
  // Both people are painted before the hull, which hides their lower parts; the ripples come after
  // it and break its lower edge. 180 and 400 are half the width and the full height reckoned for a
  // figure: at 0.4 they move it 72 left and 160 up, so it sits around -46 or 46, just above the
  // waterline.
  return at(
    x,
    y,
    ellipse(0, 18, 122, 12, '#ffffff', { 'fill-opacity': 0.55 }) +
      raised(
        crew
          .map((who, n) => at((n ? 46 : -46) - 180 * 0.4, -4 - 400 * 0.4, person({ ...who, holds: undefined }), 0.4))
          .join('') +
          moulded(path(hull, colour), 7, shade(colour, 0.4)) +
          path('M-104 -32Q0 -8 104 -32L101 -20Q0 4 -101 -20Z', '#ffffff', { 'fill-opacity': 0.85 }),
        5,
      ) +
      path('M-124 16q12 -12 24 0t24 0t24 0t24 0t24 0t24 0t24 0t24 0t24 0t24 0', 'none', {
        stroke: '#e6f9ff',
        'stroke-width': 5,
        'stroke-linecap': 'round',
      }),
    0.86,
  );
}

/**
 * Paints the water on which the island is laid. Width and height move the shallows and the two
 * crews, but the waves and the two small boats have fixed places that suit the 658 by 580 used
 * below.
 */
function sea(width: number, height: number): Svg {
  // Where each wave begins; it is two curves of 16, so 32 wide.
  const waves = [
    [60, 60],
    [200, 34],
    [520, 50],
    [590, 130],
    [24, 150],
    [250, 530],
    [350, 552],
  ];
  // The shallows are centred above the middle of the picture by the island's lift, so they have to
  // move with it.
  const middle = height / 2 - MAP.lift;
  // A greater reach widens the diamond 1.7 times as much as it heightens it above and below. At 22
  // the half width is 324 + 37.4, more than half of 658, so the side corners are cut off by the
  // picture. The stroke of 26 adds 13 all round and rounds the corners.
  const shallows = (reach: number, colour: string): Svg =>
    polygon(
      [
        [width / 2, middle - 190 - reach],
        [width / 2 + 324 + reach * 1.7, middle],
        [width / 2, middle + 196 + reach],
        [width / 2 - 324 - reach * 1.7, middle],
      ],
      colour,
      { stroke: colour, 'stroke-width': 26, 'stroke-linejoin': 'round' },
    );
  const water = gradient(
    [
      [0, '#6fcdf6'],
      [0.5, '#3fa6e2'],
      [1, '#1f78bf'],
    ],
    'across',
  );
  // The wide, darker shallows come before the narrow light ones, and the boats last. The crews sit
  // 108 from the sides: their ripples reach 124 * 0.86, about 107, so they just fit. The turns
  // have opposite signs, so that both crews look towards the middle.
  return clipped(
    rect(0, 0, width, height, '#000000', 18),
    water.define +
      rect(0, 0, width, height, water.fill) +
      glowing(70, 40, 320, 200, '#ffffff', 0.5) +
      blurred(shallows(22, '#7fd6f4'), 12) +
      blurred(shallows(-4, '#b8f0f2'), 5) +
      waves
        .map(([x, y]) => path(`M${x} ${y}q8 -9 16 0t16 0`, 'none', { stroke: '#d6f1fb', 'stroke-width': 3 }))
        .join('') +
      at(62, 84, sailingBoat('#f0647a'), 0.9) +
      at(588, 92, rowingBoat('#ffc53d'), 0.9) +
      crossing(108, height - 32, '#f0526c', [
        { ...eventHosts.captain, mood: 'laughs', gesture: 'salutes', turn: 0.8 },
        { ...eventHosts.pupil, mood: 'beams', gesture: undefined, turn: 0.8 },
      ]) +
      crossing(width - 108, height - 32, '#ffb52e', [
        { ...eventHosts.farmer, mood: 'laughs', gesture: undefined, turn: -0.8 },
        { ...eventHosts.dreamer, mood: 'beams', gesture: 'waves', turn: -0.8 },
      ]),
  );
}

/** A block of the district is so wide in the drawing, and twice as wide on the screen. */
const SIDE = 50;

/** As high as a block is wide, and down to its front corner. */
const onBlock = (drawn: Svg): Recipe => picture(2 * SIDE, 2 * SIDE, () => at(0, 2 * SIDE - SIDE * SLOPE, drawn));

/** Free blocks join to one lawn, mown this way and that. */
const turf = (colour: string): Svg =>
  polygon(
    [
      [0, 0],
      [SIDE, -SIDE * SLOPE],
      [2 * SIDE, 0],
      [SIDE, SIDE * SLOPE],
    ],
    colour,
  );

/** Of the city itself, whose plot is `side` long; its paving has the owner's colour. */
const built = (colour: number, side: number, draw: Svg): Recipe => {
  // Recolours the paving by replacing its colour in the finished drawing. A plain string is
  // replaced at its first occurrence only, and a drawing without it stays as it was, with no
  // error.
  const house = draw.replace(PAVING[1], css(colour));
  // Any plot is scaled to 44 of the block's 50, whatever its side: a side of 102 gives about 0.43.
  // The drawing is then 88 wide in 100, and starting at 6 leaves the same margin at both sides.
  return picture(2 * SIDE, 2 * SIDE, () => at(6, 2 * SIDE - SIDE * SLOPE, house, 44 / side));
};

/**
 * Builds a shop of one storey from the city's own parts and hands it to built, which needs the
 * same side to scale it.
 */
function house(colour: number, type: number): Recipe {
  const shop = { type, size: 1, side: 102, ground: 46, storey: 28 };
  // The roof is lifted by the height of the ground floor, because it sits straight on that,
  // without storeys between.
  return built(colour, shop.side, shopBottom(shop) + at(0, -shop.ground, shopRoof(shop)));
}

/**
 * The drawing is made at once, when the table below is filled, so a type missing from
 * corporateHouses fails on loading.
 */
const tower = (colour: number, type: number): Recipe => built(colour, ONE, corporateHouses[type].draw());

/**
 * Two near greens make the stripes of mowing; trees stand on the first one only, so a park joins
 * lawns of that shade.
 */
const [MOWN, MOWN_BACK] = ['#9bd873', '#90cf67'];
/**
 * The lawn comes first and the plant over it, so the block under a tree joins its neighbours like
 * a free one.
 */
const tree = (leaves: Leaves, size: number): Recipe => onBlock(turf(MOWN) + stacked([green(16, 30, leaves, size, 0)]));

/**
 * The minimap's green is renamed, since `green` is already the function that draws plants.
 */
const { yellow, green: lime, purple, red } = minimapColours;

/** A panel that things stand before: it stretches with the page. */
const panel = (frame: string, top: string, foot: string): Recipe =>
  picture(
    120,
    120,
    () => {
      const face = gradient([
        [0, top],
        [1, foot],
      ]);
      // The frame ends 6 above its darker copy, which gives the lower edge. The grid of the recipe
      // stretches the part from 30 to 90 across and 40 to 80 down; the corners of 20 lie outside
      // it and keep their shape.
      return (
        face.define +
        rect(0, 0, 120, 120, shade(frame, 0.6), 20) +
        rect(0, 0, 120, 114, frame, 20) +
        rect(8, 8, 104, 98, face.fill, 13) +
        rect(8, 8, 104, 9, '#000000', 6, { 'fill-opacity': 0.22 })
      );
    },
    { grid: [30, 40, 60, 40] },
  );

/** A length of shelf with the paper that tells what stands on it. Neighbours join. */
const shelf = picture(218, 302, () => {
  const board = gradient([
    [0, '#ffd79a'],
    [0.3, '#dc9a58'],
    [1, '#93582c'],
  ]);
  // Shadow and board run past both sides of the picture, so that neither a blurred end nor a
  // border is seen where two lengths meet. The paper is inset by 12 and belongs to its own length.
  return (
    board.define +
    blurred(rect(-10, 176, 238, 22, '#2a1206', 0, { 'fill-opacity': 0.5 }), 5) +
    polygon(
      [
        [0, 146],
        [218, 146],
        [218, 160],
        [0, 160],
      ],
      '#f3c584',
    ) +
    rect(-2, 158, 222, 22, board.fill) +
    rect(14, 190, 190, 106, '#2a1206', 8, { 'fill-opacity': 0.3 }) +
    rect(12, 186, 194, 106, '#fff8e6', 8)
  );
});

/**
 * A flat cylinder: the lower ellipse, a strip 9 high that joins it to the upper one, then the hole
 * and a gleam.
 */
const tyre = (x: number, y: number): Svg =>
  ellipse(x, y + 9, 27, 10, '#20283a') +
  rect(x - 27, y, 54, 9, '#20283a') +
  ellipse(x, y, 27, 10, '#46536b') +
  ellipse(x, y, 16, 5.6, '#20283a') +
  path(`M${x - 22} ${y - 1}a22 8 0 0 1 22 -7`, 'none', { stroke: '#8fa0ba', 'stroke-width': 2.4 });

/** What is in a free place: tools on the wall, and tyres in the corner. */
const tools = (): Svg => {
  // The opening is no real hole but a circle in the colour of the board behind, set 3 higher than
  // the head so that it looks like a jaw. If the board changes colour, this must too.
  const spanner = (x: number, long: number, colour: string): Svg =>
    rect(x - 3, 66, 6, long, colour, 2) + circle(x, 66, 7, colour) + circle(x, 63, 3.4, '#e3c898');
  // The tyres are drawn from the lowest up, so the upper ones cover those below. They are 11 apart
  // and 9 thick, and their curved undersides close the remaining 2.
  return (
    rect(96, 54, 132, 52, '#c99d62', 5) +
    rect(96, 54, 132, 48, '#e3c898', 5) +
    [spanner(118, 28, '#7d8da6'), spanner(140, 22, '#d9564b'), spanner(162, 30, '#7d8da6')].join('') +
    stroke(
      [
        [190, 66],
        [190, 92],
      ],
      '#8a5a34',
      6,
    ) +
    rect(178, 62, 28, 11, '#5d6d86', 3) +
    ellipse(268, 146, 40, 9, '#1c2740', { 'fill-opacity': 0.25 }) +
    [132, 121, 110].map((y) => tyre(264, y)).join('') +
    ellipse(52, 146, 26, 6, '#1c2740', { 'fill-opacity': 0.25 }) +
    path('M34 144L47 100H57L70 144Z', '#f2763a') +
    path('M41 122H63L66 132H38Z', '#ffffff') +
    rect(30, 140, 44, 7, '#c9501f', 3)
  );
};

/** A place in the garage from the front, from its rolled-up door to the papers on the floor: with a car, or free. */
const bay = (isTaken: boolean): Recipe =>
  picture(
    324,
    320,
    () => {
      const wall = gradient([
        [0, '#f2dcae'],
        [1, '#ffefcc'],
      ]);
      const floor = gradient([
        [0, '#aebbd0'],
        [0.3, '#d5deea'],
        [1, '#eaf0f7'],
      ]);
      const post = gradient(
        [
          [0, '#ffffff'],
          [1, '#a9b9d0'],
        ],
        'right',
      );
      // Its opacity falls from 1 to 0, so the light melts into the wall without a border.
      const lamp = gradient(
        [
          [0, '#fffbe0', 1],
          [1, '#fffbe0', 0],
        ],
        'radial',
      );
      // Used at 3 and 307 with a width of 14, which leaves 3 free at either side of the 324.
      const pillar = (x: number): Svg =>
        rect(x, 14, 14, 298, post.fill) + rect(x, 14, 14, 298, 'none', 0, { stroke: '#5b6f92', 'stroke-width': 1.6 });
      // The floor overlaps the wall by 2 and a dark strip from 116 to 121 hides the joint. A taken
      // place has a shadow but no car of its own. The rolled door comes after the contents and the
      // pillars after the door, so they cover its ends. A free place can stretch in its floor,
      // below the tools.
      return (
        [wall, floor, post, lamp].map(({ define }) => define).join('') +
        rect(8, 14, 308, 106, wall.fill) +
        [70, 94].map((y) => rect(8, y, 308, 1.6, '#d9bd86')).join('') +
        ellipse(162, 62, 150, 60, lamp.fill) +
        rect(8, 118, 308, 194, floor.fill) +
        rect(8, 116, 308, 5, '#8795ad') +
        (isTaken ? blurred(shadow(162, 134, 104, 12), 4) : tools()) +
        // The door, rolled up.
        rect(8, 14, 308, 30, '#3f74bd') +
        [20, 28, 36].map((y) => rect(8, y, 308, 3, '#6fa3e4')).join('') +
        rect(8, 42, 308, 5, '#274d86') +
        pillar(3) +
        pillar(307)
      );
    },
    // The last row ends with the garage: only floor is left out.
    isTaken ? {} : { grid: [20, 150, 284, 160] },
  );

/**
 * Own and other buildings of a kind share size and drawing method, and differ by paving colour;
 * the two towers even share their type. The ground is higher than the map by its edge, because the
 * earth is drawn that much lower.
 */
export const clanEconomy = pictures('FClanEconomy', {
  FClanEconomy_Cabinet_png: panel('#7a4726', '#b5774a', '#8a5431'),
  FClanEconomy_Shelf_png: shelf,
  FClanEconomy_Garage_png: panel('#2f568f', '#5f8cc9', '#4672ad'),
  FClanEconomy_Bay_png: bay(true),
  FClanEconomy_FreeBay_png: bay(false),
  FClanEconomy_Cash_png: still('handshake', 'money-bag', 'dollar-banknote'),
  FClanEconomy_Warehouse_png: still('package', 'puzzle-piece', 'delivery-truck'),
  FClanEconomy_Keys_png: still('sport-utility-vehicle', 'key', 'wrench'),
  FClanEconomy_Points_png: iconPicture('military-medal', 48),
  FClanEconomy_Heart_png: iconPicture('sparkling-heart', 48),
  FClanEconomy_Ground_png: picture(MAP.width, MAP.height + MAP.edge, lawn, { alone: true }),
  FClanEconomy_Sea_png: picture(658, 580, () => sea(658, 580), { alone: true }),
  FClanEconomy_Lawn_png: onBlock(turf(MOWN)),
  FClanEconomy_Lawn2_png: onBlock(turf(MOWN_BACK)),
  FClanEconomy_Park_png: tree('linden', 56),
  FClanEconomy_Park2_png: tree('fir', 60),
  FClanEconomy_Park3_png: tree('cherry', 54),
  FClanEconomy_OwnHouse_png: house(yellow, 1001),
  FClanEconomy_OwnHouse2_png: house(yellow, 1003),
  FClanEconomy_OwnHouse3_png: house(yellow, 1005),
  FClanEconomy_OtherHouse_png: house(lime, 1002),
  FClanEconomy_OtherHouse2_png: house(lime, 1004),
  FClanEconomy_OtherHouse3_png: house(lime, 1006),
  FClanEconomy_OwnTower_png: tower(purple, 2071),
  FClanEconomy_OtherTower_png: tower(red, 2071),
  FClan_ActivityHeadIcon_png: iconPicture('couch-and-lamp', 96),
  FClan_CircleHeadBg2_png: picture(116, 116, () => ring(116, palette.yellow, '#fff6dc')),
  FClan_tanhe_png: picture(56, 56, () => ring(56, palette.red, '#ffffff') + icon('balance-scale', 12, 11, 32)),
  FClan_canxuan_png: picture(
    56,
    56,
    () => ring(56, palette.blue, '#ffffff') + icon('ballot-box-with-ballot', 13, 11, 30),
  ),
});

/**
 * Thing, addition in the corner, and colour; the row's place gives the skill's number, from 1.
 */
const SKILLS = [
  ['members', 'plus', palette.violet],
  ['handshake', 'up-arrow', palette.blue],
  ['shopping-bags', 'sparkles', palette.green],
  ['chart-increasing', 'money-bag', palette.yellow],
  ['money-bag', 'red-heart', palette.red],
];

/**
 * `members` is no icon name but a mark for a drawing of its own, tinted with the medal's colour.
 * The badge comes last, so it covers the lower right of the thing.
 */
const medal = ([thing, addition, colour]: string[]): Svg =>
  ring(160, colour, '#ffffff') +
  (thing === 'members' ? members(34, 28, 94, colour) : icon(thing, 30, 26, 96)) +
  badge(addition, 98, 94, 54);

export const clanSkills = pictures(
  'FClanSkill',
  numbered(SKILLS.length, (type) => [[`Clan_ClanSkill${type}_png`, picture(160, 160, () => medal(SKILLS[type - 1]))]]),
);

/**
 * A colour and three goods, in the order of the market numbers.
 */
const MARKETS = [
  ['#2f8f5b', 'basket', 'red-apple', 'leafy-green'],
  ['#c9682a', 'shopping-bags', 't-shirt', 'running-shoe'],
  ['#2b6cb8', 'laptop', 'mobile-phone', 'headphone'],
  ['#7a45b8', 'gem-stone', 'crown', 'ring'],
];
const [WIDTH, HEIGHT] = [658, 190];

export const clanMarkets = pictures(
  'FClanMarket',
  numbered(MARKETS.length, (type) => {
    // n - 1 is needed as the numbers start at 1; the colour is split off, and what is left goes to
    // showcase as the goods.
    const [colour, ...goods] = MARKETS[type - 1];
    return [
      [`Purchase_${type}_jpg`, picture(WIDTH, HEIGHT, () => showcase(WIDTH, HEIGHT, shade(colour, 1.15), goods))],
    ];
  }),
  { soft: true },
);
