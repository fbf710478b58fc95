import { MAP } from '../../src/clan/district/districtMap.ts';
import { minimapColours } from '../../src/map/nav/minimapPaints.ts';
import { rowingBoat, sailingBoat } from '../paint/boats.ts';
import { gableRoof, plan } from '../paint/civic.ts';
import { glowing, ring } from '../paint/clanRooms.ts';
import { css, palette, shade } from '../paint/colour.ts';
import { block, standing, storeys } from '../paint/house.ts';
import { badge, icon, tinted } from '../paint/icon.ts';
import { shadow, SLOPE } from '../paint/iso.ts';
import { tree } from '../paint/plants.ts';
import { showcase } from '../paint/showcase.ts';
import { type Solid, stacked } from '../paint/stack.ts';
import { at, blurred, clipped, gradient, path, type Point, polygon, rect, type Svg } from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { numbered, picture, pictures, type Recipe } from '../recipe.ts';

/** One thing in front, and a smaller one behind each shoulder. */
const heap = (front: string, left: string, right: string): Svg =>
  blurred(shadow(88, 157, 70, 10), 2) + icon(left, 0, 14, 84) + icon(right, 88, 8, 82) + icon(front, 28, 44, 116);

const still = (front: string, left: string, right: string) => picture(170, 170, () => heap(front, left, right));

/** The lawn under the district's small map, with an edge of earth. */
function lawn(): Svg {
  const { width, height, edge } = MAP;
  const [right, front] = [width / 2, height / 2];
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
  const earth = gradient(
    [
      [0, '#c79058'],
      [0.49, '#b27c48'],
      [0.5, '#8a5a33'],
      [1, '#7a4d2a'],
    ],
    'right',
  );
  return (
    turf.define +
    earth.define +
    at(0, edge, polygon(corners(0), earth.fill)) +
    polygon(corners(0), turf.fill) +
    polygon(corners(4), '#e4e9ec')
  );
}

/** The sea around the district, which lies in its shallows. */
function sea(width: number, height: number): Svg {
  const waves = [
    [60, 60],
    [200, 34],
    [520, 50],
    [590, 130],
    [24, 150],
    [70, 400],
    [230, 446],
    [470, 440],
    [580, 380],
  ];
  const shallows = (reach: number, colour: string): Svg =>
    polygon(
      [
        [width / 2, height / 2 - 190 - reach],
        [width / 2 + 324 + reach * 1.7, height / 2],
        [width / 2, height / 2 + 196 + reach],
        [width / 2 - 324 - reach * 1.7, height / 2],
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
      at(74, 372, sailingBoat('#f0647a'), 0.8) +
      at(588, 92, rowingBoat('#ffc53d'), 0.8),
  );
}

/** A block of the district is so wide in the drawing, and twice as wide on the screen. */
const SIDE = 50;

/** As high as a block is wide, and down to its front corner. */
const onBlock = (...things: Solid[]): Recipe =>
  picture(2 * SIDE, 2 * SIDE, () => at(0, 2 * SIDE - SIDE * SLOPE, stacked(things)));

const WALL = '#fbf1e0';
const turf = block({ ...plan(3, 3, 44), base: 0, height: 1, colour: '#7cc05a', roof: '#9cd873' });

const house = (colour: number): Recipe =>
  onBlock(
    block({ ...plan(10, 10, 28), base: 0, height: 20, colour: WALL }),
    gableRoof(plan(7, 7, 34), 20, 18, css(colour), true, WALL),
  );

const tower = (colour: number): Recipe =>
  onBlock(
    block({
      ...plan(9, 9, 30),
      base: 0,
      height: 44,
      colour: '#eef3f6',
      roof: css(colour),
      wall: storeys(3, { pitch: 10 }),
    }),
  );

export const clanEconomy = pictures('FClanEconomy', {
  FClanEconomy_Cash_png: still('handshake', 'money-bag', 'dollar-banknote'),
  FClanEconomy_Drawings_png: still('package', 'scroll', 'puzzle-piece'),
  FClanEconomy_Cars_png: still('automobile', 'wrapped-gift', 'key'),
  FClanEconomy_Warehouse_png: still('package', 'department-store', 'delivery-truck'),
  FClanEconomy_Silver_png: still('balance-scale', 'money-bag', 'sparkles'),
  FClanEconomy_Invest_png: still('briefcase', 'money-bag', 'chart-increasing'),
  FClanEconomy_Welfare_png: still('wrapped-gift', 'classical-building', 'top-hat'),
  FClanEconomy_Points_png: iconPicture('military-medal', 48),
  FClanEconomy_Heart_png: iconPicture('sparkling-heart', 48),
  FClanEconomy_Ground_png: picture(MAP.width, MAP.height + MAP.edge, lawn, { alone: true }),
  FClanEconomy_Sea_png: picture(658, 580, () => sea(658, 580), { alone: true }),
  FClanEconomy_Lawn_png: onBlock(turf),
  FClanEconomy_Park_png: onBlock(turf, standing(24, 24, 1, 4, 34, tree('linden', 34))),
  FClanEconomy_OwnHouse_png: house(minimapColours.yellow),
  FClanEconomy_OtherHouse_png: house(minimapColours.green),
  FClanEconomy_OwnTower_png: tower(minimapColours.purple),
  FClanEconomy_OtherTower_png: tower(minimapColours.red),
  FClan_ActivityHeadIcon_png: iconPicture('couch-and-lamp', 96),
  FClan_CircleHeadBg2_png: picture(116, 116, () => ring(116, palette.yellow, '#fff6dc')),
  FClan_tanhe_png: picture(56, 56, () => ring(56, palette.red, '#ffffff') + icon('balance-scale', 12, 11, 32)),
  FClan_canxuan_png: picture(
    56,
    56,
    () => ring(56, palette.blue, '#ffffff') + icon('ballot-box-with-ballot', 13, 11, 30),
  ),
});

const SKILLS = [
  ['busts-in-silhouette', 'plus', palette.violet],
  ['handshake', 'up-arrow', palette.blue],
  ['shopping-bags', 'sparkles', palette.green],
  ['chart-increasing', 'money-bag', palette.yellow],
  ['money-bag', 'red-heart', palette.red],
];

/** The set's figures are black. */
const drawn = (thing: string, colour: string): Svg =>
  thing === 'busts-in-silhouette' ? tinted(icon(thing, 30, 26, 96), colour) : icon(thing, 30, 26, 96);

const medal = ([thing, addition, colour]: string[]): Svg =>
  ring(160, colour, '#ffffff') + drawn(thing, colour) + badge(addition, 98, 94, 54);

export const clanSkills = pictures(
  'FClanSkill',
  numbered(SKILLS.length, (type) => [[`Clan_ClanSkill${type}_png`, picture(160, 160, () => medal(SKILLS[type - 1]))]]),
);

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
    const [colour, ...goods] = MARKETS[type - 1];
    return [
      [`Purchase_${type}_jpg`, picture(WIDTH, HEIGHT, () => showcase(WIDTH, HEIGHT, shade(colour, 1.15), goods))],
    ];
  }),
  { soft: true },
);
