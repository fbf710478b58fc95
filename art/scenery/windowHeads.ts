/*
 * Makes pictures of 600 by 150 that lie behind window titles, and a separate glow of rays. Each
 * entry of the table at the end pairs a deep colour with a function that draws a scene for a given
 * head position. Such functions are built from a description of an open place, from bays of a
 * ready-made setting, or written out by hand. headScene ties it together: it picks the side of the
 * head, has the scene drawn, lays a gradient of the deep colour over it and puts the rim on top.
 */
import { shade } from '../paint/colour.ts';
import {
  balloon,
  bigWheel,
  burst,
  bush,
  castle,
  crane,
  fir,
  hall,
  house,
  lamp,
  lantern,
  marquee,
  shop,
  tower,
  tree,
} from './horizons/objects.ts';
import { icon } from '../paint/icon.ts';
import { faced } from '../paint/sceneParts.ts';
import { cloud } from '../paint/skyline.ts';
import { settingOf, roofs, SIDE, type PlaceName } from './backdrops.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, circle, clipped, gradient, path, rect, type Svg } from '../paint/svg.ts';
import { picture, type Recipe } from '../recipe.ts';

// The scenes behind the heads of windows. At the left, where a person or a picture stands, is the light; at the right the
// same scene lies in one deep colour, quiet enough for light letters.

const [WIDTH, HEIGHT] = [600, 150];
/** Whoever presents a window has the light behind his head. */
const HEAD = { left: 100, right: WIDTH - 100, y: 72 } as const;

const soft = (opacity: number) => ({ 'fill-opacity': opacity });

/**
 * Only the colour and the drawing are required; headScene puts in a veil of 0.78 and a dusk of
 * 0.25 where they are left out.
 */
interface Scene {
  /** What all takes on under the words. */
  deep: string;
  /** How much of it. */
  veil?: number;
  /** Where the day ends and the quiet begins, as a part of the width. Below 0 it is quiet all over. */
  dusk?: number;
  /** With the head so far from the left edge. */
  draw: (head: number) => Svg;
}

/** Light along the upper edge, and a thick dark one below: the scene is a plate like those under it. */
const rim = (width: number, height: number, dark: string): Svg =>
  path(`M0 ${height - 22}a18 18 0 0 0 18 18H${width - 18}a18 18 0 0 0 18 -18V${height}H0Z`, dark, soft(0.6)) +
  rect(1, 1, width - 2, height - 2, 'none', 17, { stroke: '#ffffff', 'stroke-width': 2, 'stroke-opacity': 0.35 });

/**
 * isRight moves the head from 100 to 500 and mirrors the veil. Whether the scene moves too is up
 * to its draw function; blackboard and studio take no head.
 */
export const headScene = ({ deep, veil = 0.78, dusk = 0.25, draw }: Scene, isRight = false): Recipe =>
  picture(
    WIDTH,
    HEIGHT,
    () => {
      // With the defaults the colour is clear up to 0.25 of the width, reaches 0.78 at 0.4 and
      // eases to 0.624 at the far edge. A dusk of -1 puts the first two stops at 0, both with the
      // full veil, so no part stays clear.
      const calm = [
        [Math.max(0, dusk), deep, dusk < 0 ? veil : 0],
        [Math.max(0, dusk + 0.15), deep, veil],
        [1, deep, veil * 0.8],
      ] as const;
      // Mirroring turns the offsets 0.25, 0.4 and 1 into 0.75, 0.6 and 0. They are then reversed
      // because the stops of an SVG gradient have to rise.
      const words = gradient(
        isRight ? calm.map(([offset, ...more]) => [1 - offset, ...more] as const).toReversed() : calm,
        'right',
      );
      // The veil goes over the whole scene and the rim over the veil, so the edge keeps its
      // strength. The clip rounds the corners for all of them.
      return clipped(
        rect(0, 0, WIDTH, HEIGHT, '#ffffff', 18),
        draw(isRight ? HEAD.right : HEAD.left) +
          words.define +
          rect(0, 0, WIDTH, HEIGHT, words.fill) +
          rim(WIDTH, HEIGHT, shade(deep, 0.5)),
      );
    },
    { alone: true },
  );

/** One bay of a place behind the head, and the next under the words. */
const inside =
  (name: PlaceName, size = 0.62) =>
  (head: number): Svg => {
    // The second bay lies two SIDE lengths away, at this size, towards the words: to the right of
    // a head at 100, to the left of one at 500.
    const [bay, next] = [settingOf(name), 2 * SIDE * size * (head < WIDTH / 2 ? 1 : -1)];
    // The bay of the head is painted last, so it wins where the two overlap.
    return at(head + next, HEIGHT - 4, bay, size) + at(head, HEIGHT - 4, bay, size);
  };

/** A blackboard with what was last explained on it. */
function blackboard(): Svg {
  // The coloured marks spread this first and name their own stroke after it, because the later key
  // wins. The last mark stays white.
  const chalk = { stroke: '#ffffff', 'stroke-width': 4, 'stroke-linecap': 'round', 'stroke-linejoin': 'round' };
  // The plank starts 6 outside the picture and ends 6 beyond it, so the outline of its short ends
  // is never seen.
  const beam = (y: number, high: number): Svg =>
    faced('#e09a4a', 'down', (fill) =>
      rect(-6, y, WIDTH + 12, high, fill, 0, { stroke: '#3a1a10', 'stroke-width': 3.5 }),
    );
  // The planks come last and cover the rays along the upper and lower edges. The lower one runs
  // from 126 to 156 and is cut off at 150 by the clip in headScene.
  return (
    faced('#1fa07a', 'across', (fill) => rect(0, 0, WIDTH, HEIGHT, fill), 0.6) +
    sunburst(HEAD.left, HEAD.y, 420, '#d8ffe8', 0.4, 20) +
    halo(HEAD.left, HEAD.y, 130, '#e8fff0', 0.7) +
    path('M334 96L360 50L386 96Z', 'none', { ...chalk, stroke: '#ffb8c4' }) +
    circle(440, 74, 24, 'none', { ...chalk, stroke: '#ffe27a' }) +
    path('M510 96V56H550V96ZM510 56L530 36L550 56', 'none', chalk) +
    beam(-6, 20) +
    beam(126, 30)
  );
}

/** On the air. */
function studio(): Svg {
  const line = { stroke: '#0a2a5c', 'stroke-width': 3.5 };
  // The discs go from the largest to the smallest; the other way round, the large one would hide
  // the rest.
  const waves = [150, 112, 76].map((r, n) => circle(HEAD.left, HEAD.y, r, ['#1f8fe0', '#3fb8f0', '#8fe4ff'][n], line));
  return (
    faced('#1a6fd0', 'down', (fill) => rect(0, 0, WIDTH, HEIGHT, fill), 0.6) +
    waves.join('') +
    sunburst(HEAD.left, HEAD.y, 460, '#e0faff', 0.45, 20) +
    icon('studio-microphone', 214, 34, 92) +
    icon('television', 330, 40, 88) +
    icon('satellite-antenna', 430, 40, 84) +
    icon('radio', 526, 52, 76) +
    faced('#2f86e0', 'down', (fill) => rect(-6, 126, WIDTH + 12, 30, fill, 0, line))
  );
}

/** What stands in the open, by the middle of its foot. */
type Thing = readonly [drawing: Svg, x: number, size: number, foot?: number];

interface View {
  sky: readonly [top: string, foot: string];
  /**
   * Used for the rays, the halo and the distant houses; white if left out.
   */
  light?: string;
  /** The houses in the distance. */
  far?: string;
  ground: string;
  /**
   * A function, so the drawings are made anew whenever the scene is drawn and not when the table
   * is loaded. Their order is the order of painting.
   */
  things: () => readonly Thing[];
}

/**
 * Takes the description first and the head later, which gives just the kind of function that a
 * scene wants as its draw.
 */
const outside =
  ({ sky: [top, foot], light = '#ffffff', far, ground, things }: View) =>
  (head: number): Svg => {
    const sky = gradient([
      [0, top],
      [1, foot],
    ]);
    const land = gradient([
      [0, shade(ground, 1.25)],
      [1, shade(ground, 0.78)],
    ]);
    // Painted from far to near. The land follows the distant houses and hides what reaches below
    // its edge, and the things come last. A thing without a foot of its own stands at 136, which
    // is below that edge.
    return (
      sky.define +
      land.define +
      rect(0, 0, WIDTH, HEIGHT, sky.fill) +
      sunburst(head, HEAD.y, 560, light, 0.6, 26) +
      [
        [24, 34, 0.4],
        [216, 26, 0.34],
        [386, 30, 0.42],
        [548, 24, 0.38],
      ]
        .map(([x, y, size]) => at(x, y, cloud(), size))
        .join('') +
      (far ? at(WIDTH / 2, 128, roofs(far, light, 8, 66)) : '') +
      halo(head, HEAD.y, 130, light, 0.8) +
      path(`M0 122Q120 108 260 118T600 112V${HEIGHT}H0Z`, land.fill) +
      things()
        .map(([drawing, x, size, stands = 136]) => at(x, stands, drawing, size))
        .join('')
    );
  };

/** Light behind a picture, with broad rays that fade before they end. */
export function shine(size: number): Svg {
  const r = size / 2;
  // The opacity drops to 0.6 of the middle value at 0.45 and to nothing at the end: 0.62 becomes
  // 0.372 and then 0.
  const fading = (middle: number) =>
    gradient(
      [
        [0, '#ffffff', middle],
        [0.45, '#fff3d6', middle * 0.6],
        [1, '#ffe2a8', 0],
      ],
      'radial',
    );
  const [rays, glow] = [fading(0.62), fading(1)];
  // Ten wedges, one every 36 degrees. Each is 18 degrees wide and so leaves a gap of the same
  // width.
  const beams = Array.from({ length: 10 }, (_, n) => {
    // Inside this callback the name at is a number and hides the imported function. The first
    // wedge goes from -9 to 9 degrees.
    const [from, to] = [n - 0.25, n + 0.25].map((at) => (at * Math.PI) / 5);
    // Sine for x and minus cosine for y measure the angle clockwise from straight up.
    return `M${r} ${r}L${r + r * Math.sin(from)} ${r - r * Math.cos(from)}L${r + r * Math.sin(to)} ${r - r * Math.cos(to)}Z`;
  });
  // Both definitions go into the output beside the shapes that fill themselves from them. The disc
  // covers the inner ends of the rays.
  return rays.define + glow.define + path(beams.join(''), rays.fill) + circle(r, r, r * 0.88, glow.fill);
}

const DAY = ['#1c8fec', '#a8e6ff'] as const;

/** What a window's head may show, by name. */
export const headScenes = {
  Town: {
    deep: '#0f4fae',
    draw: outside({
      sky: DAY,
      far: '#7fc0f0',
      ground: '#5fc84a',
      // These positions are fixed and do not follow the head. Nothing is placed between 22 and
      // 222, which leaves room around a head at 100.
      things: () => [
        [tower('#f0785a', 56, 130), 22, 0.8],
        [tree('#4fc04a'), 222, 0.7],
        [tower('#4f9ff0', 60, 130), 286, 0.7],
        [house('#ffe2a8', '#e8504a'), 366, 0.8],
        [tree('#4fc04a'), 440, 0.66],
        [shop('#ffe2a8', '#e8405c'), 528, 0.66],
      ],
    }),
  },
  Sunset: {
    deep: '#9a2650',
    draw: outside({
      sky: ['#e0406a', '#ffc45a'],
      light: '#fff0a0',
      far: '#f08a5a',
      ground: '#b0406a',
      things: () => [
        [tower('#b04a9a', 56, 130), 22, 0.8],
        [tower('#e8605a', 60, 130), 240, 0.74],
        [hall('#3fa6a0'), 370, 0.62],
        [tower('#b04a9a', 56, 130), 476, 0.72],
        [tower('#e8605a', 60, 130), 548, 0.84],
      ],
    }),
  },
  Park: {
    deep: '#0c6a48',
    draw: outside({
      sky: DAY,
      ground: '#5fc84a',
      things: () => [
        [tree('#4fc04a'), 22, 1],
        [tree('#ff8fb4'), 214, 0.86],
        [bush('#4fc04a'), 282, 0.9],
        [fir('#2f9a5a'), 340, 0.8],
        [lamp(), 400, 0.7],
        [tree('#ff8fb4'), 462, 0.8],
        [tree('#4fc04a'), 556, 0.96],
      ],
    }),
  },
  Clan: {
    deep: '#3f2496',
    draw: outside({
      sky: ['#5a3ad8', '#e8b8ff'],
      ground: '#7a58d8',
      // With neither light nor far in the description, the rays are white and no houses stand in
      // the distance.
      things: () => [
        [fir('#4a3ab0'), 14, 0.9],
        [fir('#4a3ab0'), 236, 0.8],
        [castle('#d8d0f0', '#7a5ad8', '#e8604a'), 430, 0.72],
      ],
    }),
  },
  Site: {
    deep: '#9a420e',
    draw: outside({
      sky: ['#ff8a2a', '#ffe08a'],
      light: '#fff6c0',
      far: '#f0a85a',
      ground: '#d08a44',
      things: () => [
        [crane('#ffb52e'), 226, 0.72],
        [tower('#e8785a', 60, 130), 320, 0.6],
        [tower('#f0a04a', 60, 130), 372, 0.5],
        [crane('#ffb52e'), 530, 0.8],
      ],
    }),
  },
  Feast: {
    deep: '#8a1a5e',
    draw: outside({
      sky: ['#6a1a9a', '#ff7f8a'],
      light: '#ffe08a',
      far: '#c84a94',
      ground: '#9a2a6a',
      // The fourth value lifts lanterns and bursts off the ground: they are placed at 60 to 70
      // instead of 136.
      things: () => [
        [lantern('#f0405a'), 24, 0.9, 70],
        [lantern('#f0405a'), 224, 0.8, 62],
        [burst('#ffd24a'), 320, 0.9, 66],
        [lantern('#f0405a'), 410, 0.8, 62],
        [burst('#7fe0ff'), 486, 0.8, 60],
        [lantern('#f0405a'), 564, 0.9, 70],
      ],
    }),
  },
  Fair: {
    deep: '#0a5f7a',
    draw: outside({
      sky: ['#1fb0d8', '#c8f8e8'],
      ground: '#5fc86a',
      // The balloon alone has a height of its own, 100; the tents and the wheel stand at 136.
      things: () => [
        [marquee('#e8405c'), 20, 0.8],
        [balloon('#ffb52e', '#ffffff'), 240, 0.5, 100],
        [marquee('#e8405c'), 340, 0.66],
        [bigWheel('#f0508a', ['#ffd24a', '#3fa6f0']), 452, 0.74],
        [marquee('#7a5af0'), 556, 0.72],
      ],
    }),
  },
  Stalls: {
    deep: '#a02c3a',
    draw: outside({
      sky: ['#ff9a4a', '#ffe8a8'],
      light: '#fffbe0',
      ground: '#d89a5a',
      things: () => [
        [shop('#ffe8b8', '#3fae6a'), 66, 0.8],
        [shop('#d8f0ff', '#2f9fe0'), 222, 0.8],
        [shop('#ffe8b8', '#e8405c'), 378, 0.8],
        [shop('#fff0d0', '#3fae6a'), 574, 0.86],
      ],
    }),
  },
  Studio: { deep: '#0c4690', veil: 0.66, draw: studio },
  Stage: { deep: '#6a1448', draw: inside('Stage') },
  /** Behind a prize in the middle. */
  Gala: { deep: '#8a1f6a', dusk: -1, veil: 0.2, draw: () => at(WIDTH / 2, HEIGHT - 4, settingOf('Stage'), 0.66) },
  Market: { deep: '#064a4c', draw: inside('Bourse') },
  Office: { deep: '#2446a0', draw: inside('Office') },
  /** Behind a head that is smaller than who presents a window. */
  Profile: { deep: '#2446a0', dusk: 0.1, draw: inside('Office') },
  School: { deep: '#0c5a44', veil: 0.34, draw: blackboard },
  Store: { deep: '#6a3214', draw: inside('Store') },
  Hall: { deep: '#3c2290', draw: inside('Hall') },
} satisfies Record<string, Scene>;
