/*
 * Builds three pictures as SVG strings: coins falling into a strongbox, a heap of silver, and a
 * tree hung with coins. Each takes a width and height, fixes a `middle` and a `ground` level from
 * which much of the scene is measured, and hands `framed` one long string in which later pieces
 * paint over earlier ones. The first two share the cellar and its members; there the floor is
 * painted a second time after the members, so that it hides their lower parts.
 */
import { eventHosts } from './eventHosts.ts';
import { chunky, raised } from '../paint/moulded.ts';
import { person, type Person } from '../people/person.ts';
import { coinStack, faced, framed, shine, softShadow, standing } from '../paint/sceneParts.ts';
import { cloud } from '../paint/skyline.ts';
import { sunburst } from '../paint/sunburst.ts';
import { at, circle, ellipse, group, path, polygon, rect, starPoints, type Svg, times } from '../paint/svg.ts';
import { coinFace } from '../paint/widgets.ts';

// Where a clan keeps what its members give. The light comes from above, onto what a window is about.

const GOLD = '#ffc53d';

/** A vaulted cellar of the clan's own stone, with a floor from `ground` down. */
function cellar(width: number, height: number, ground: number, middle: number): Svg {
  // `x` is the shaft's left edge, and the foot juts out 8 on both sides. Calls with -14 and `width
  // - 32` leave 32 of the shaft's 46 in view at either side, so the two match.
  const pillar = (x: number): Svg =>
    faced('#7a60c4', 'right', (fill) => rect(x, 0, 46, ground, fill), 0.7) +
    rect(x - 8, ground - 26, 62, 26, '#4a3690', 5) +
    rect(x - 8, ground - 26, 62, 5, '#a48fe6', 3);
  // `T` mirrors the control point of `Q`, which makes both halves of the 148 wide arch alike. The
  // sides start at y 120, so `ground` has to lie below that.
  const arch = (x: number): Svg =>
    path(`M${x} ${ground}V120Q${x} 46 ${x + 74} 46T${x + 148} 120V${ground}Z`, '#2a1c63', { 'fill-opacity': 0.55 });
  // The pillars come after the sunburst and shine, so the light stays behind them, while the
  // arches are lit by it.
  return (
    faced('#5b45ad', 'down', (fill) => rect(0, 0, width, ground, fill), 0.7) +
    arch(54) +
    arch(width - 202) +
    sunburst(middle, ground - 90, width * 0.7, '#ffe9a8', 0.5, 18) +
    shine(middle, ground - 100, 250, '#ffe08a', 0.95) +
    pillar(-14) +
    pillar(width - 32) +
    floor(width, height, ground)
  );
}

/** The strongbox with a slot in its lid; 300 wide and 210 high. */
const strongbox = (): Svg =>
  softShadow(158, 208, 178, 0.6, '#1a0f45') +
  chunky(
    faced('#c23a5e', 'down', (fill) => path('M6 84Q6 22 68 22H232Q294 22 294 84V98H6Z', fill), 0.8) +
      path('M22 78Q24 38 70 36H160Q110 46 96 78Z', '#ffffff', { 'fill-opacity': 0.2 }) +
      faced('#a32a50', 'right', (fill) => rect(12, 94, 276, 112, fill, 10), 0.72) +
      [36, 226].map((x) => faced(GOLD, 'right', (fill) => rect(x, 24, 38, 182, fill, 5), 0.74)).join('') +
      faced(GOLD, 'down', (fill) => rect(2, 86, 296, 22, fill, 8), 0.78) +
      [55, 245]
        .map((x) => [48, 130, 186].map((y) => circle(x, y, 5, '#8a4f08') + circle(x - 1, y - 1, 3, '#fff0b0')).join(''))
        .join('') +
      faced('#ffd95c', 'down', (fill) => path('M112 92H188V146Q188 176 150 190Q112 176 112 146Z', fill), 0.8) +
      faced('#5f48b8', 'down', (fill) => path('M121 101H179V144Q179 168 150 179Q121 168 121 144Z', fill), 0.8) +
      polygon(starPoints(150, 138, 24, 11), '#fff3c4'),
    7,
    3,
  ) +
  rect(102, 34, 96, 13, '#3a1030', 6) +
  rect(102, 45, 96, 4, '#ff9ab4', 2);

/** A member behind what lies on the floor, who looks at it. */
const member = (who: Person, x: number, ground: number, turn: 1 | -1): Svg =>
  raised(
    at(
      x - 180 * 0.5,
      ground + 26 - 430 * 0.5,
      person({ mood: 'laughs', ...who, holds: undefined, turn: turn * 0.9, look: 0.9 }),
      0.5,
    ),
    6,
  );

/** The floor's edge, before whoever stands behind it. */
const floor = (width: number, height: number, ground: number): Svg =>
  faced('#8b6fd6', 'down', (fill) => rect(0, ground, width, height - ground, fill), 0.6) +
  rect(0, ground, width, 5, '#cdbcff', 0, { 'fill-opacity': 0.7 });

/** What a member gives falls into the clan's strongbox. A plate with words hangs at the top, and the niche at the right is free. */
export function offering(width: number, height: number): Svg {
  // The middle is fixed rather than taken from `width`, so extra width goes to the free right
  // side.
  const [middle, ground] = [224, height - 58];
  // `x` and `y` are the coin's top left corner here. It is drawn at the origin and turned about
  // its own centre, so the tilt doesn't shift it.
  const coin = (x: number, y: number, size: number, turn = 0): Svg =>
    at(x, y, group(coinFace(0, 0, size, GOLD, ''), `rotate(${turn} ${size / 2} ${size / 2})`));
  // Streaks and coins are placed from the top edge, but the strongbox from `ground`: another
  // height changes the distance between them. The first streak runs from 84 to 118 and its coin
  // starts at 106, covering the streak's end.
  const fall = (x: number, from: number): Svg => rect(x, from, 6, 34, '#fff3c4', 3, { 'fill-opacity': 0.65 });
  // `gesture: undefined` overrides the gesture a host may bring along, and `beams` replaces the
  // default mood in `member`. The darker ellipse, 9 lower than the light one, shows as the edge of
  // the round base.
  return framed(
    width,
    height,
    cellar(width, height, ground, middle) +
      member({ ...eventHosts.guide, gesture: 'waves', mood: 'beams' }, 66, ground, 1) +
      member({ ...eventHosts.runner, gesture: undefined }, 386, ground, -1) +
      floor(width, height, ground) +
      ellipse(middle, ground + 30, 204, 28, '#3c2a80') +
      faced('#b9a4f2', 'down', (fill) => ellipse(middle, ground + 21, 204, 28, fill), 0.8) +
      coinStack(middle - 164, ground + 34, 5, 27) +
      coinStack(middle + 168, ground + 34, 3, 27) +
      at(middle - 108, ground - 119, strongbox(), 0.72) +
      fall(middle - 24, 84) +
      fall(middle + 24, 96) +
      coin(middle - 46, 106, 52, -14) +
      coin(middle + 4, 126, 46, 16),
  );
}

/** A member's honours become silver: it lies heaped in the light, over the foot for its sum. */
export function silver(width: number, height: number): Svg {
  const [middle, ground] = [width / 2, height - 84];
  // Here `x` is the coin's middle and `y` its lower edge, so a row can be set down on a level.
  const coin = (x: number, y: number, size: number): Svg =>
    coinFace(
      x - size / 2,
      y - size,
      size,
      '#dde8f8',
      polygon(starPoints(x, y - size * 0.52, size * 0.24, size * 0.11), '#6f88b4'),
    );
  // Centres the row on `middle`: three coins stand at -66, 0 and 66, two at -33 and 33, so rows
  // that differ by one coin interlock. A step of 66 for a size of 76 makes neighbours overlap by
  // 10.
  const row = (count: number, y: number): Svg => times(count, (n) => coin(middle + (n - (count - 1) / 2) * 66, y, 76));
  // The rows go from the top down, each covering the lower part of the one behind. The foot
  // follows the heap and the members, and runs 6 past the bottom edge.
  return framed(
    width,
    height,
    cellar(width, height, ground, middle) +
      member({ ...eventHosts.recruiter, gesture: undefined }, 78, ground, 1) +
      member({ ...eventHosts.banker, gesture: undefined }, width - 78, ground, -1) +
      floor(width, height, ground) +
      softShadow(middle, ground + 14, 210, 0.6, '#1a0f45') +
      row(2, ground - 76) +
      row(3, ground - 36) +
      row(4, ground + 6) +
      faced('#3d2a92', 'down', (fill) => rect(0, ground + 10, width, 80, fill), 0.7) +
      rect(0, ground + 10, width, 5, '#ffd27a') +
      standing('military-medal', 100, ground + 8, 70) +
      standing('handshake', width - 112, ground + 10, 64),
  );
}

/** What the clan has invested grows on a tree, over the coins that have fallen. The right half is free for figures. */
export function moneyTree(width: number, height: number): Svg {
  // Crown and fruit are measured from the trunk's foot, with negative y upwards; `at(middle,
  // ground, …)` moves them into place. The top leaves reach 214 above the foot, so a height under
  // 240 would cut them off.
  const [middle, ground] = [166, height - 26];
  // From the shade below to the light on top.
  const crown: readonly (readonly [x: number, y: number, r: number, leaves: string])[] = [
    [-84, -84, 38, '#3f9c46'],
    [84, -82, 38, '#3a9443'],
    [-34, -74, 36, '#3f9c46'],
    [36, -74, 36, '#3a9443'],
    [-92, -118, 40, '#57bb4e'],
    [92, -116, 40, '#4fb24b'],
    [0, -104, 56, '#57bb4e'],
    [-54, -150, 42, '#6fce58'],
    [56, -148, 42, '#62c452'],
    [0, -170, 44, '#7dd860'],
  ];
  // Middles of the coins, chosen to lie on leaves: the one at 4, -178 sits well inside the top
  // circle around 0, -170. Move them along with the crown.
  const fruit = [
    [-96, -106],
    [-52, -148],
    [4, -178],
    [60, -146],
    [96, -104],
    [30, -104],
    [-34, -98],
  ];
  // `x` and `y` are the coin's middle this time. The dark disc is 3 larger in radius and sits 2
  // lower, which makes the rim thicker below than above.
  const coin = (x: number, y: number, size: number): Svg =>
    circle(x, y + 2, size / 2 + 3, '#6e3c0a') +
    coinFace(x - size / 2, y - size / 2, size, GOLD, polygon(starPoints(x, y, size * 0.25, size * 0.12), '#c27a0c'));
  // The leaves cover the ends of the branches. Each highlight is drawn with its own circle, so
  // leaves further forward hide those behind them.
  const tree =
    faced(
      '#a5673a',
      'right',
      (fill) =>
        path(
          'M-34 6Q-14 -6 -14 -46Q-18 -72 -62 -96L-52 -104Q-14 -88 0 -72Q14 -88 52 -104L62 -96Q18 -72 14 -46Q14 -6 36 6Z',
          fill,
        ),
      0.66,
    ) +
    crown
      .map(
        ([x, y, r, leaves]) =>
          faced(leaves, 'across', (fill) => circle(x, y, r, fill), 0.78) +
          ellipse(x - r * 0.28, y - r * 0.42, r * 0.42, r * 0.24, '#e4ffb8', { 'fill-opacity': 0.5 }),
      )
      .join('');
  // Painted from far to near: sky, light, clouds, hills, meadow, tree, coins. The meadow's edge
  // passes about 30 above the trunk's foot, so the tree stands in the grass and not on its rim.
  // Clouds and hills keep fixed places, while sky and meadow stretch with `width`.
  return framed(
    width,
    height,
    faced('#5cb8f2', 'down', (fill) => rect(0, 0, width, height, fill), 1.6) +
      sunburst(middle, ground - 52, 560, '#ffffff', 0.5, 18) +
      shine(middle, ground - 118, 230, '#fffbe0', 1) +
      at(390, 74, cloud(), 0.5) +
      at(596, 54, cloud(), 0.64) +
      ellipse(470, ground + 30, 230, 92, '#9fdcc8') +
      ellipse(640, ground + 34, 190, 116, '#84cfae') +
      ellipse(330, ground + 26, 170, 66, '#84cfae') +
      faced(
        '#8fd96a',
        'down',
        (fill) =>
          path(`M0 ${ground - 20}Q170 ${ground - 42} 360 ${ground - 18}T${width} ${ground - 24}V${height}H0Z`, fill),
        0.7,
      ) +
      softShadow(middle + 10, ground + 4, 110, 0.5, '#1f4a1c') +
      at(middle, ground, chunky(tree, 7, 3) + fruit.map(([x, y]) => coin(x, y, 42)).join('')) +
      coinStack(middle - 82, ground + 18, 4, 24) +
      coinStack(middle + 66, ground + 20, 3, 24) +
      coinStack(middle + 108, ground + 14, 5, 22),
  );
}
