/*
 * Composes the pictures for the heads of windows as strings of SVG. Layers are joined in the order
 * in which they are painted: a sky, town or sea first, then rays, then figures and things, so
 * moving a layer changes what hides what. Many pictures go through scene, which frames them at
 * WIDTH by HEIGHT; the others call framed with the sizes exported beside them. People come mostly
 * from speaker, which works out their height from the top of the head. The cities are drawn by
 * citiesIn for two callers, a picture of any height and the ground of a whole page.
 */
import { PAGE_HEIGHT } from '../../src/boot/settings/pageHeight.ts';
import { fillTab } from '../../src/ui/skins/look.ts';
import { sailingBoat } from '../city/boats.ts';
import { secretaries } from '../people/cast.ts';
import { district } from './districts.ts';
import { mirrored } from '../paint/form.ts';
import { freighter, lighthouse, palm, sailboat } from './horizons/objects.ts';
import { hosts } from '../people/presenters.ts';
import { icon, tilted, tinted } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { lettering } from '../paint/letters.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { person, type Person } from '../people/person.ts';
import { beams, confetti, faced, framed, hours, shine, softShadow, townAt } from '../paint/sceneParts.ts';
import { cloud } from '../paint/skyline.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  group,
  path,
  polygon,
  rect,
  starPoints,
  times,
  type Svg,
} from '../paint/svg.ts';

// What a notice is about, seen before one reads it: across the head of its window.

export const [WIDTH, HEIGHT] = [572, 300];

/**
 * Gives the gradient's definition and the rectangle that it fills as one string, so that a scene
 * can take the whole background as its first layer.
 */
const fall = (...stops: Parameters<typeof gradient>[0]): Svg => {
  const { define, fill } = gradient(stops);
  return define + rect(0, 0, WIDTH, HEIGHT, fill);
};
/**
 * The order of the arguments is the order of painting: the last layer lies in front.
 */
const scene = (...layers: Svg[]): Svg => framed(WIDTH, HEIGHT, layers.join(''));
const turned = (x: number, y: number, degrees: number, inside: Svg): Svg =>
  group(inside, `translate(${x} ${y}) rotate(${degrees})`);

/** Somebody who speaks of what stands beside him, his head near the upper edge. */
const speaker = (name: keyof typeof hosts, x: number, size = 0.8, more: Partial<Person> = {}): Svg =>
  raised(at(x, 14 - hosts[name].top * size, person({ ...hosts[name].who, ...more }), size), 8, '#0b2340');

/** For which ages: the sign of the login screen, held up in the sun. */
export function ages(): Svg {
  // Rays, halo and sign all hang on this one point, so the sign can be moved without leaving its
  // light behind.
  const [x, y] = [406, 146];
  // The dark green plate ends at 102 and the lighter one over it at 88, so a strip of 14 shows
  // below as the thickness of the sign. The sign is drawn about its own origin and then leaned by
  // 5 degrees as a whole.
  return scene(
    townAt(hours.morning, WIDTH, HEIGHT, 262, 11),
    rect(0, 258, WIDTH, 60, '#6cc46a') + rect(0, 258, WIDTH, 5, '#a6e58c'),
    sunburst(x, y, 330, '#fffbe0', 0.8, 16),
    halo(x, y, 190, '#fffdf0', 0.95),
    speaker('Teacher', 8),
    raised(
      turned(
        x,
        y,
        5,
        moulded(rect(-112, -94, 224, 196, '#188a5c', 46), 10, '#04402a') +
          moulded(rect(-112, -102, 224, 190, '#45d094', 46), 9, '#0a6a48') +
          moulded(rect(-86, -78, 172, 142, '#ffffff', 30), 6, '#7fb6a4') +
          lettering('16+', 0, -6, 76, '#128a5a'),
      ),
      12,
      '#0b3a4a',
    ),
    tilted('sparkles', 524, 52, 58),
  );
}

/** A new version lifts off above the roofs. */
export function liftOff(): Svg {
  // One row of puffs serves twice. A positive shift lowers it, so the row at -14 stands 32 higher
  // than the one at 18 and shows behind it.
  const smoke = (colour: string, shift: number): Svg =>
    [
      [40, 286, 56],
      [112, 262, 52],
      [176, 280, 58],
      [222, 238, 38],
      [286, 284, 54],
      [356, 276, 48],
      [420, 290, 54],
      [498, 276, 54],
      [556, 290, 44],
    ]
      .map(([x, y, r]) => circle(x, y + shift, r, colour))
      .join('');
  // The flame and the rocket come between the two rows of smoke, so the front row covers the foot
  // of the flame.
  return scene(
    fall([0, '#3b2fb8'], [0.5, '#3f8ff0'], [1, '#ffe0a0']),
    sunburst(382, 140, 440, '#ffffff', 0.5, 18),
    halo(382, 140, 200, '#fff3b8', 0.95),
    tilted('star', 246, 54, 44, -14) + tilted('ringed-planet', 508, 64, 96),
    moulded(smoke('#b9d4f7', -14), 9, '#4d5fb0'),
    moulded(path('M250 262Q262 206 318 168L356 206Q314 236 304 286Z', '#ffb52e'), 7, '#b0400a') +
      path('M268 254Q280 214 320 186L340 206Q306 228 294 264Z', '#fff2a8'),
    raised(tilted('rocket', 390, 126, 250), 12, '#1a2a7a'),
    moulded(smoke('#ffffff', 18), 9, '#6f8fd0'),
    speaker('Player', -6, 0.78),
  );
}

/** The first edition, fresh from the press. */
export function headlines(): Svg {
  const paper = (x: number, y: number, size: number, turn: number): Svg =>
    raised(tilted('newspaper', x, y, size, turn), 9, '#4a1a10');
  // The two small papers are painted before the speaker and the large one after him, so only the
  // large one can lie in front of him.
  return scene(
    fall([0, '#f2693c'], [0.6, '#ffa24a'], [1, '#ffd27a']),
    sunburst(390, 150, 420, '#fff3b8', 0.75, 18),
    halo(390, 150, 210, '#fffbe0', 0.9),
    paper(292, 84, 100, -20) + paper(516, 84, 104, 18),
    speaker('Herald', 0),
    paper(404, 170, 232, 6),
    raised(tilted('megaphone', 512, 234, 116, -8), 8, '#4a1a10'),
  );
}

/** A present that came with the post, and the ticket that opens it. */
export function present(): Svg {
  // The ticket follows the gift, so it lies on top where the two meet.
  return scene(
    fall([0, '#3d55d8'], [0.6, '#4aa0f5'], [1, '#a8e2ff']),
    sunburst(404, 150, 420, '#ffffff', 0.5, 18),
    halo(404, 150, 200, '#fff3b8', 0.95),
    confetti(WIDTH, 250, 40, 6, ['#ffc53d', '#f0557a', '#4cba6b', '#ffffff', '#8a6ae0']),
    speaker('Courier', -4),
    raised(tilted('wrapped-gift', 402, 158, 244, 5), 10, '#12306a'),
    raised(tilted('ticket', 500, 246, 128, -16), 8, '#12306a'),
  );
}

/** What players tell the game lies behind steel. */
export function safeKeeping(): Svg {
  const [x, y] = [398, 150];
  // Drawers are 78 by 56 on a grid of 84 by 62, which leaves gaps of 6. The first column starts at
  // -30, so the wall seems to go on past the edge.
  const drawer = (column: number, row: number): Svg =>
    moulded(rect(column * 84 - 30, row * 62 - 10, 78, 56, '#3f7fc0', 8), 4, '#0c2a55') +
    rect(column * 84 - 4, row * 62 + 12, 26, 9, '#bfe0ff', 4);
  // Its right half is written out once more below, for the darker side of the blue face. The two
  // must be changed together, and both blue pieces need the same 0.83, or their edges part.
  const shield = 'M0 -124C34 -100 74 -94 108 -94C112 4 84 82 0 124C-84 82 -112 4 -108 -94C-74 -94 -34 -100 0 -124Z';
  // The count is split into column and row: 19 gives column 3 of row 2, a drawer at (222, 114).
  // The half-clear sheet of dark blue that follows dims the wall but not what is painted later.
  return scene(
    fall([0, '#16396e'], [1, '#2f74b8']),
    times(40, (n) => drawer(n % 8, Math.floor(n / 8))),
    rect(0, 0, WIDTH, HEIGHT, '#0f2f62', 0, { 'fill-opacity': 0.38 }),
    sunburst(x, y, 360, '#c8f3ff', 0.6, 16),
    halo(x, y, 210, '#d9f7ff', 0.95),
    speaker('Concierge', 2),
    raised(
      at(x, y, moulded(path(shield, '#ffc12e'), 10, '#8a3c00')) +
        at(x, y, moulded(path(shield, '#2f9cf0'), 9, '#0a2f7a'), 0.83) +
        at(x, y, path('M0 -124C34 -100 74 -94 108 -94C112 4 84 82 0 124Z', '#0f5fc0', { 'fill-opacity': 0.35 }), 0.83),
      12,
      '#04122c',
    ),
    raised(tilted('locked', x, y - 6, 128), 6, '#04122c'),
    tilted('sparkles', 522, 48, 54),
  );
}

/** Two who do business shake on it, over a sealed paper. */
export function agreement(): Svg {
  // A star has two corners for each point, an outer one at 33 and an inner one at 27.
  const seal = (points: number): Svg =>
    polygon(
      Array.from({ length: points * 2 }, (_, n) => {
        // With 14 points there are 28 corners, some 12.9 degrees apart. Even ones are outer and
        // odd ones inner; the count stops one step short of the full turn, where the polygon
        // closes by itself.
        const [r, turn] = [n % 2 ? 27 : 33, (n * Math.PI) / points];
        return [r * Math.cos(turn), r * Math.sin(turn)] as const;
      }),
      '#e8344f',
    );
  const line = (y: number, width: number): Svg => rect(-72, y, width, 9, '#d9b98a', 4);
  // The second partner is placed as if he stood at the left and is then mirrored across the whole
  // width, so his x counts inwards from the right edge. The handshake is painted after the paper
  // and lies over its lower part.
  return scene(
    townAt(hours.sunset, WIDTH, HEIGHT, 280, 3),
    sunburst(286, 140, 420, '#fff3b8', 0.7, 18),
    halo(286, 140, 220, '#fffbe0', 0.9),
    speaker('Investor', -14, 0.74),
    mirrored(WIDTH, speaker('Manager', -34, 0.74)),
    raised(
      turned(
        286,
        120,
        -3,
        moulded(rect(-98, -104, 196, 236, '#fff6dc', 14), 7, '#b07a3a') +
          rect(-72, -78, 144, 16, '#c9823a', 6) +
          line(-46, 144) +
          line(-26, 120) +
          line(-6, 136),
      ),
      10,
      '#3a0f2a',
    ),
    raised(tilted('handshake', 286, 196, 176), 8, '#3a0f2a'),
    raised(
      at(356, 74, path('M-20 16L-26 62L-8 50L2 66L14 18Z', '#b01c38') + moulded(seal(14), 5, '#6a0418')),
      5,
      '#3a0f2a',
    ) + circle(356, 74, 17, 'none', { stroke: '#ff9aa8', 'stroke-width': 3 }),
  );
}

/** The ball has just struck the house, and bricks fly. */
export function demolition(): Svg {
  // Where the ball strikes. The burst, the chain and the ball are all reckoned from here, while
  // the house and the flying bricks have places of their own.
  const [x, y] = [352, 118];
  const burst = (r: number, colour: string): Svg => polygon(starPoints(x, y, r, r * 0.62, 11), colour);
  // A positive lift raises the puffs here, since it is taken from the foot. The back row at 8
  // therefore stands 22 higher than the front one at -14. Inside the map, at is a plain x and
  // hides the imported function.
  const dust = (colour: string, lift: number): Svg =>
    [
      [262, 300, 44],
      [330, 306, 40],
      [398, 300, 46],
      [470, 306, 42],
      [546, 298, 50],
    ]
      .map(([at, foot, r]) => circle(at, foot - lift, r, colour))
      .join('');
  // The chain comes in from above the picture, at (292, -10), and ends at (344, 78). That is about
  // 41 from the middle of the ball, whose radius is 47, so the ball, painted afterwards, covers
  // the end.
  return scene(
    townAt(hours.morning, WIDTH, HEIGHT, 262, 5),
    rect(0, 256, WIDTH, 60, '#d9a860') + rect(0, 256, WIDTH, 5, '#ffe0a0'),
    sunburst(420, 150, 380, '#fffbe0', 0.6, 16),
    raised(tilted('derelict-house', 450, 166, 232, 5), 10, '#3a1a2a'),
    speaker('Foreman', -14, 0.82),
    moulded(burst(84, '#ff8a2a'), 6, '#8a2a00') + burst(56, '#fff3a8'),
    path(`M${x - 60} -10L${x - 8} ${y - 40}`, 'none', { stroke: '#2b2540', 'stroke-width': 13 }) +
      path(`M${x - 60} -10L${x - 8} ${y - 40}`, 'none', {
        stroke: '#c9d4e4',
        'stroke-width': 6,
        'stroke-dasharray': '12 5',
      }),
    raised(circle(x, y, 47, '#1f1a30') + moulded(circle(x, y, 43, '#5d6a86'), 12, '#141028'), 9, '#3a1a2a') +
      ellipse(x - 15, y - 19, 13, 8, '#ffffff', { 'fill-opacity': 0.75 }),
    tilted('brick', 306, 216, 50, -24) + tilted('brick', 428, 34, 46, 30) + tilted('brick', 272, 40, 38, 12),
    moulded(dust('#e9c98f', 8), 7, '#a0743a') + moulded(dust('#fff0cf', -14), 7, '#c99a5a'),
  );
}

/** Above the duels that two companies have had. */
export const [DUEL_WIDTH, DUEL_HEIGHT] = [658, 176];

/**
 * Red fills the whole frame and blue is laid over its left part, so no gap can open along the
 * jagged border. That border runs from 369 at the top to 323, back to 351, and down to 289 at the
 * foot.
 */
export function duels(): Svg {
  const [x, y] = [DUEL_WIDTH / 2, 88];
  const side = (from: string, to: string): { define: Svg; fill: string } =>
    gradient(
      [
        [0, from],
        [1, to],
      ],
      'right',
    );
  // Both definitions have to be put into the picture below along with the shapes that use their
  // fills.
  const [blue, red] = [side('#1d5fd0', '#6cc4ff'), side('#ff9a8a', '#d8304a')];
  // Both gloves come from this one drawing at 490; the left one is mirrored to 168 and then tinted
  // blue.
  const glove = (at: number, turn: number): Svg => tilted('boxing-glove', at, y + 4, 158, turn);
  const bang = (outer: number, inner: number, colour: string): Svg =>
    polygon(starPoints(x, y, outer, inner, 11), colour);
  return framed(
    DUEL_WIDTH,
    DUEL_HEIGHT,
    blue.define +
      red.define +
      rect(0, 0, DUEL_WIDTH, DUEL_HEIGHT, red.fill) +
      path(`M0 0H${x + 40}L${x - 6} 70L${x + 22} 80L${x - 40} ${DUEL_HEIGHT}H0Z`, blue.fill) +
      sunburst(x, y, 460, '#ffffff', 0.45, 22) +
      raised(bang(124, 78, '#2b1626') + bang(116, 74, '#ffc53d') + bang(88, 58, '#fffbe6'), 6, '#2b1626') +
      raised(
        tinted(mirrored(DUEL_WIDTH, glove(DUEL_WIDTH - 168, -52)), '#2f86e8') + glove(DUEL_WIDTH - 168, -52),
        7,
        '#1c0f33',
      ) +
      tilted('shopping-bags', x, y, 96, -6) +
      tilted('sparkles', 54, 44, 56) +
      tilted('sparkles', DUEL_WIDTH - 54, 130, 56),
  );
}

/** The game speaks to the whole world. */
export function languages(): Svg {
  // The side multiplies only the x of the tail, so the body stays the same and the tip falls at 54
  // or -54. What is inside is drawn about the bubble's middle.
  const bubble = (colour: string, tail: 1 | -1, inside: Svg): Svg =>
    raised(
      moulded(
        path(
          `M-62 -46H62Q82 -46 82 -26V22Q82 42 62 42H${tail * 34}L${tail * 54} 74L${tail * 2} 42H-62Q-82 42 -82 22V-26Q-82 -46 -62 -46Z`,
          colour,
        ),
        6,
        '#1a2a66',
      ) + inside,
      8,
      '#0a1c4a',
    );
  const dots = times(3, (n) => circle(n * 36 - 36, -2, 11, '#ffffff'));
  // Each tail leans towards the nearer speaker: the left bubble takes -1, the right one 1. The
  // globe comes after both people and is in front of them.
  return scene(
    fall([0, '#4a3fd0'], [0.6, '#4f8ff0'], [1, '#8fe0f7']),
    beams([286, 168], 420, 18, '#ffffff', 0.2),
    shine(286, 168, 230, '#e9fdff', 0.95),
    confetti(WIDTH, HEIGHT, 30, 8, ['#ffd24a', '#ff7aa0', '#8ff3c0', '#ffffff']),
    speaker('Friend', -16, 0.76),
    mirrored(WIDTH, speaker('Hostess', -16, 0.76)),
    ellipse(290, 288, 120, 20, '#17306e', { 'fill-opacity': 0.4 }),
    raised(tilted('globe-showing-asia-australia', 286, 192, 204), 10, '#0a1c4a'),
    at(224, 52, bubble('#ff5f86', -1, dots), 0.72),
    at(352, 60, bubble('#ffb52e', 1, dots), 0.72),
  );
}

/** The lists of servers are wider. */
export const WORLD_WIDTH = 658;

/** Captain and cities in their part of the sea, which all grow with the height that there is. */
function citiesIn(height: number, hasOwn: boolean): Svg {
  const city = (name: string, x: number, y: number, size: number): Svg =>
    at(x, y, softShadow(8, 54, 132, 0.6, '#0a3a6a') + district(name), size);
  // The view was measured for a height of 250, where this is 1; a height of 322 gives 1.288.
  const size = height / 250;
  const clouds = at(266, 26, cloud(), 0.7) + at(560, 24, cloud(), 0.7);
  // Without cities of its own the view keeps only the clouds and one boat, which leaves the sea
  // free for a city laid over it.
  const view = hasOwn
    ? clouds +
      city('DreamIsland', 298, 150, 0.74) +
      city('BusinessArea', 590, 146, 0.74) +
      // The larger captain would stand before it.
      (size > 1 ? '' : at(300, 214, sailingBoat('#f0647a'), 1)) +
      at(600, 218, sailingBoat('#ffc53d'), 0.9) +
      city('CBDArea', 446, 184, 1.12)
    : clouds + at(606, 214, sailingBoat('#ffc53d'), 0.8);
  // The shift comes to 634 * (1 - size), so the point at 634 stays where it is and the view grows
  // from there to the left. The captain grows only with the square root, by about 1.13 at a size
  // of 1.288, and moves some 11 to the left.
  return (
    sunburst(446, height * 0.44, 520, '#ffffff', 0.5, 18) +
    halo(446, height * 0.44, 250 * size, '#fffbe0', 0.9) +
    at(WORLD_WIDTH * (1 - size) + 24 * (size - 1), 0, view, size) +
    speaker('Captain', -12 - 40 * (size - 1), 0.72 * Math.sqrt(size))
  );
}

/**
 * Every server is a city of its own in the same sea. One's own city may be put in by whoever shows the picture.
 */
export function cities(height: number, hasOwn = true): Svg {
  const water = gradient([
    [0, '#a8ecfb'],
    [0.4, '#3fb2ee'],
    [1, '#1668c4'],
  ]);
  return framed(
    WORLD_WIDTH,
    height,
    water.define + rect(0, 0, WORLD_WIDTH, height, water.fill) + citiesIn(height, hasOwn),
  );
}

/** On which the captain stands, all across. */
const pier = (y: number): Svg =>
  times(5, (n) => moulded(rect(44 + n * 142, y, 26, 58, '#a8653a', 8), 5, '#4a2410')) +
  ellipse(345, y + 46, 380, 12, '#0b3f80', { 'fill-opacity': 0.35 }) +
  moulded(rect(-10, y - 16, SEA_WIDTH + 20, 36, '#d9935a', 6), 9, '#6b3517') +
  rect(0, y - 13, SEA_WIDTH, 4, '#ffd3a0') +
  times(9, (n) => rect(36 + n * 78, y - 10, 3, 20, '#9a5a30', 0, { 'fill-opacity': 0.6 }));

/** The same sea as the ground of a whole page: below the cities it is open for a list. */
export const [SEA_WIDTH, SEA_HEIGHT] = [690, PAGE_HEIGHT - fillTab.bottom];
/**
 * Both ends of the page are fixed, the cities above the pier and the islet at the foot; between
 * them lies water with faint waves, on which a list can be read.
 */
export function openSea(): Svg {
  // The shore is the height given to the cities and also the line of the pier. The foot is counted
  // from the lower edge, so islet, lighthouse, palm and ships follow when the height of the page
  // changes.
  const [shore, foot] = [322, SEA_HEIGHT - 34];
  const water = gradient([
    [0, '#a8ecfb'],
    [0.2, '#3fb2ee'],
    [0.36, '#2390e0'],
    [0.7, '#2fb0ea'],
    [1, '#1f86d6'],
  ]);
  const roll = dice(9);
  const wave = (): Svg => {
    // A wave is three bows of 20, so it is 60 wide; starting below 620 it stays within the width
    // of 690. The heights run from 392 to 892.
    const [x, y] = [10 + roll() * 610, shore + 70 + roll() * 500];
    return path(`M${x} ${y}q10 -9 20 0q10 9 20 0q10 -9 20 0`, 'none', {
      stroke: '#bfeaff',
      'stroke-width': 5,
      'stroke-linecap': 'round',
      'stroke-opacity': 0.4,
    });
  };
  const afloat = (x: number, y: number, half: number): Svg =>
    ellipse(x, y + 3, half, 14, '#0d4f96', { 'fill-opacity': 0.45 }) +
    ellipse(x, y + 1, half * 0.92, 8, '#e6f9ff', { 'fill-opacity': 0.8 });
  // Shallows, wet sand, dry sand and grass, each painted over the last and set a little higher, so
  // that a rim of each remains below.
  const islet = (x: number, half: number): Svg =>
    ellipse(x, foot + 6, half + 26, 30, '#8fe0f8', { 'fill-opacity': 0.55 }) +
    ellipse(x, foot + 2, half + 8, 22, '#c99a55') +
    ellipse(x, foot - 4, half + 8, 21, '#ffe3a0') +
    ellipse(x, foot - 9, half - 8, 15, '#62c46a');
  // At 1.03 the cities would reach down to about 332, so they are cut off at the shore, 322. The
  // planks of the pier cover 306 to 342 and hide the cut, which is why they come afterwards.
  return framed(
    SEA_WIDTH,
    SEA_HEIGHT,
    water.define +
      rect(0, 0, SEA_WIDTH, SEA_HEIGHT, water.fill) +
      times(26, wave) +
      clipped(rect(0, 0, SEA_WIDTH, shore, '#000000'), at(6, 0, citiesIn(shore, true), 1.03)) +
      pier(shore) +
      islet(566, 104) +
      at(522, foot - 8, lighthouse(), 1.75) +
      at(604, foot - 6, palm(), 1.35) +
      afloat(140, foot - 96, 150) +
      at(142, foot - 96, freighter(), 1.1) +
      afloat(322, foot - 2, 88) +
      at(322, foot - 6, sailboat('#f0647a'), 1.7),
  );
}

const skyOf = ([top, middle, foot]: readonly [string, string, string]) =>
  gradient([
    [0, top],
    [0.6, middle],
    [1, foot],
  ]);

/** Draws things that stand out from such a sky. */
const standing =
  (relief: number) =>
  (name: string, ...place: [number, number, number, number]): Svg =>
    raised(tilted(name, ...place), relief, '#1a1438');

/** Above a talk; the lines need most of the height. */
export const [TALK_WIDTH, TALK_HEIGHT] = [662, 216];

/** Whom one writes to, with what it is about, large or in somebody's hands, and two small things in the air. */
export function talk(
  who: keyof typeof hosts,
  colours: readonly [string, string, string],
  subject: Person | string,
  ...things: readonly [left: string, right: string]
): Svg {
  const [x, y, size] = [452, 104, 0.68];
  const sky = skyOf(colours);
  const [left, right] = things;
  // A string is taken as the name of an icon, anything else as the features of a person.
  const isThing = typeof subject === 'string';
  const on = standing(isThing ? 8 : 5);
  // Beside an icon the two small things are larger and hang lower, at 104 + 22 = 126; beside a
  // person they are smaller and float up at 74.
  const [small, rise] = isThing ? [98, -22] : [66, 30];
  // The subject's own fields are spread last, so a turn, tilt or look given by the caller wins
  // over the ones set here.
  return framed(
    TALK_WIDTH,
    TALK_HEIGHT,
    sky.define +
      rect(0, 0, TALK_WIDTH, TALK_HEIGHT, sky.fill) +
      sunburst(x, y, 480, '#ffffff', 0.5, 20) +
      halo(x, y, 170, '#fffbe0', 0.95) +
      confetti(TALK_WIDTH, TALK_HEIGHT, 26, 4, ['#ffd24a', '#ff7aa0', '#8ff3c0', '#ffffff']) +
      on(left, x - 142, y - rise, small, -12) +
      on(right, x + 149, y - rise, small, 12) +
      (isThing
        ? on(subject, x, y + 4, 178, 3)
        : raised(
            at(x - 180 * size, 14 - 20 * size, person({ turn: -0.9, tilt: -5, look: 0.6, ...subject }), size),
            8,
            '#0b2340',
          )) +
      // The picture ends at his shoulders.
      speaker(who, 10, size, { gesture: 'waves' }),
  );
}

export const [ASKER_WIDTH, ASKER_HEIGHT] = [556, 216];

/** Whoever asks the game's questions, above the roofs that they are about, with what is asked in a bubble. */
export function asker(question: Svg): Svg {
  const [x, y] = [398, 88];
  // The question is added as it comes, without being moved or scaled. It must be drawn in the
  // coordinates of this picture, inside a bubble that spans 318 to 478 across and 18 to 148 down.
  return framed(
    ASKER_WIDTH,
    ASKER_HEIGHT,
    townAt(hours.morning, ASKER_WIDTH, ASKER_HEIGHT, 202, 5) +
      sunburst(x, y, 330, '#fffbe0', 0.6, 16) +
      halo(x, y, 150, '#fffdf0', 0.9) +
      raised(at(44, 8, person({ ...secretaries[2], gesture: undefined }), 0.62), 8, '#0b2340') +
      raised(
        moulded(
          path(
            'M318 44Q318 18 344 18H452Q478 18 478 44V122Q478 148 452 148H366L322 172L332 146Q318 140 318 122Z',
            '#ffffff',
          ),
          7,
          '#7f9fc4',
        ) + question,
        8,
        '#0b2340',
      ),
  );
}

export const [WAYS_WIDTH, WAYS_HEIGHT] = [580, 236];
/** Where to go from here: somebody by the town's signpost. */
export function signpost(): Svg {
  const [x, foot] = [396, 226];
  const line = { stroke: '#3a1d10', 'stroke-width': 5, 'stroke-linejoin': 'round' };
  const arm = (y: number, side: 1 | -1, colour: string, sign: string): Svg => {
    // To the right an arm runs from 362 to 514 with its tip at 544; to the left from 430 to 278
    // with its tip at 248. Both start beyond the post, so they cross it.
    const [near, far] = [x - side * 34, x + side * 118];
    // For an arm to the left, near is the larger x, so the light line takes the smaller of the two
    // as its start.
    return (
      faced(colour, 'down', (fill) =>
        path(`M${near} ${y}H${far}L${far + side * 30} ${y + 27}L${far} ${y + 54}H${near}Z`, fill, line),
      ) +
      rect(Math.min(near, far) + 8, y + 6, 136, 4, '#ffffff', 2, { 'fill-opacity': 0.45 }) +
      icon(sign, x + side * 52 - 22, y + 5, 44)
    );
  };
  // The post is painted before the arms, which therefore seem nailed to its front. They are 62
  // apart and 54 high, which leaves 8 between them.
  return framed(
    WAYS_WIDTH,
    WAYS_HEIGHT,
    townAt(hours.morning, WAYS_WIDTH, WAYS_HEIGHT, 206, 5) +
      sunburst(x, 96, 340, '#fffbe0', 0.6, 16) +
      halo(x, 100, 170, '#fffdf0', 0.9) +
      softShadow(x, foot, 80, 0.4) +
      faced('#b9743f', 'right', (fill) => rect(x - 12, 10, 24, foot - 10, fill, 6, line)) +
      arm(22, 1, '#ffb52e', 'money-bag') +
      arm(84, -1, '#3f9be8', 'coin') +
      arm(146, 1, '#4cba6b', 'wrapped-gift') +
      speaker('Manager', 24, 0.56, { gesture: 'directs', mood: 'laughs' }),
  );
}
