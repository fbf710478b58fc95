/*
 * Draws single frames of animated effects as SVG text. A motion works out its frame from the time
 * and the look it is given, and larger ones call smaller ones: card shines with rays, openingOf
 * adds burst and rays. What looks accidental comes from a dice made anew from the seed for each
 * frame, so rolls have to be taken in the same number and order whatever the time, or things would
 * jump about. Motions that repeat hide the seam, for instance with whole waves, remainders of 1 or
 * an opacity of 0 at both ends; others run once.
 */
import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { cloud } from '../paint/skyline.ts';
import {
  at,
  blurred,
  circle,
  clipped,
  ellipse,
  gradient,
  group,
  path,
  type Point,
  polygon,
  rect,
  starPoints,
  stroke,
  type Svg,
} from '../paint/svg.ts';
import { plasticCard, TIERS } from '../scenery/tiers.ts';

/** What an effect looks like; its motion decides what each of these means. */
export interface Look {
  width: number;
  height: number;
  colour: string;
  second: string;
  /** A thing of the icon set that acts in it. */
  thing?: string;
  seed: number;
}

/** Draws one frame. `time` runs from 0 to 1; in a motion that repeats, 1 looks like 0 again. */
export type Motion = (time: number, look: Look) => Svg;

const wave = (time: number) => Math.sin(time * 2 * Math.PI);
const easeOut = (time: number) => 1 - (1 - time) ** 3;
/**
 * Stays at 1 until from, then falls evenly to 0 at time 1; with from at 0.5, a time of 0.75 gives
 * 0.5. From has to be below 1, since at time 1 it would divide 0 by 0.
 */
const fade = (time: number, from = 0.5) => (time < from ? 1 : Math.max(0, (1 - time) / (1 - from)));
const star = (x: number, y: number, size: number, colour: string, opacity = 1) =>
  size > 0.5 ? polygon(starPoints(x, y, size, size * 0.28, 4), colour, { 'fill-opacity': opacity }) : '';

/** A light that runs round the edge, with a tail that runs out to nothing. */
export const runningLight: Motion = (time, { width, height, colour }) => {
  const [inset, r] = [10, Math.min(26, height * 0.28)];
  const [w, h] = [width - 2 * inset, height - 2 * inset];
  // The length of the rounded edge: the straight sides without their corners, plus one full circle
  // for the four corners. At 220 by 90 it is about 497. A dash and its gap together take half of
  // it, so two lights run opposite each other, and half a round brings the picture back to its
  // start.
  const round = 2 * (w + h) - 8 * r + 2 * Math.PI * r;
  const line = (long: number, thick: number, tint: string, opacity: number) =>
    rect(inset, inset, w, h, 'none', r, {
      stroke: tint,
      'stroke-width': thick,
      'stroke-opacity': opacity,
      'stroke-linecap': 'round',
      'stroke-dasharray': `${Math.round(round * long)} ${Math.round(round * (0.5 - long))}`,
      // All end where the light is.
      'stroke-dashoffset': round * (long - time * 0.5),
    });
  // Eight dashes of growing length share one head, so their faint strokes pile up there: at 0.2
  // each, the single layer at the far end becomes about 0.83 where all eight overlap.
  const tail = (long: number, thick: number, tint: string, opacity: number) =>
    Array.from({ length: 8 }, (_, n) => line((long * (n + 1)) / 8, thick, tint, opacity)).join('');
  return (
    blurred(tail(0.24, 8, colour, 0.2), 2.4) +
    blurred(tail(0.22, 4, colour, 0.3), 0.8) +
    blurred(tail(0.12, 2.4, '#ffffff', 0.3), 0.5)
  );
};

/** Bulbs all round the edge, every other one alight. */
export const bulbs: Motion = (time, { width, height, colour, second }) => {
  const inset = 11;
  const [w, h] = [width - 2 * inset, height - 2 * inset];
  // Doubled so that it is even, otherwise two neighbours would be alike where the ring closes. At
  // 658 by 364, w + h is 978, which gives 54 bulbs about 36 apart.
  const count = 2 * Math.round((w + h) / 36);
  return Array.from({ length: count }, (_, n) => {
    const along = ((w + h) * 2 * n) / count;
    // The way runs clockwise from the top left corner. In its first half x climbs to w and is held
    // there while y climbs to h; in the second x falls to 0 and is held there while y falls. The
    // clamps make the corners.
    const x = Math.min(Math.max(along < w + h ? along : 2 * w + h - along, 0), w);
    const y = Math.min(Math.max(along < w + h ? along - w : 2 * (w + h) - along, 0), h);
    const isLit = n % 2 === Math.floor(time * 2) % 2;
    return circle(inset + x, inset + y, isLit ? 8 : 6, isLit ? colour : second);
  }).join('');
};

/** The same motion, small in the middle of a wide picture that is empty otherwise. */
export const inMiddle =
  (motion: Motion, width: number, height: number): Motion =>
  (time, look) =>
    group(
      motion(time, { ...look, width, height }),
      `translate(${(look.width - width) / 2} ${(look.height - height) / 2})`,
    );

/** A band of light that passes over. */
export const sweep: Motion = (time, { width, height }) => {
  // The band reaches from 0.2 of the width left of x to 0.34 right of it. Starting half a width
  // before the picture and ending half a width past it, it is out of sight at both ends, and the
  // repeat does not show.
  const x = -width * 0.5 + time * width * 2;
  const light = gradient(
    [
      [0, '#ffffff', 0],
      [0.5, '#ffffff', 0.75],
      [1, '#ffffff', 0],
    ],
    'right',
  );
  return (
    light.define +
    polygon(
      [
        [x, 0],
        [x + width * 0.34, 0],
        [x + width * 0.14, height],
        [x - width * 0.2, height],
      ],
      light.fill,
    )
  );
};

/** Rays that turn slowly behind something precious. */
export const rays: Motion = (time, { width, height, colour }) => {
  const [cx, cy, r] = [width / 2, height / 2, Math.min(width, height) / 2];
  const glow = gradient(
    [
      [0, colour, 0.9],
      [0.5, colour, 0.35],
      [1, colour, 0],
    ],
    'radial',
  );
  const beams = Array.from({ length: 10 }, (_, i) => {
    // The beams stand 36 degrees apart and the whole time turns them by one such step, so that at
    // time 1 each has taken the place of its neighbour and the turning goes on without a jump.
    const angle = ((i + time) * Math.PI) / 5;
    const edge = (turn: number) =>
      [cx + Math.cos(angle + turn) * r * 1.1, cy + Math.sin(angle + turn) * r * 1.1] as const;
    return polygon([[cx, cy], edge(-0.13), edge(0.13)], '#000000');
  }).join('');
  // One light shines through all of them, and runs out to nothing at their ends.
  return glow.define + circle(cx, cy, r * 0.72, glow.fill) + clipped(beams, circle(cx, cy, r, glow.fill));
};

/** Stars that light up here and there. */
export const sparkles: Motion = (time, { width, height, colour, second, seed }) => {
  const roll = dice(seed);
  return Array.from({ length: 11 }, () => {
    const [x, y, phase, size] = [roll(), roll(), roll(), roll()];
    const light = Math.max(0, wave(time + phase));
    // The tint is rolled even when the light is 0 and star gives an empty string, because
    // arguments are worked out before the call. So the next star gets the same numbers in every
    // frame.
    return star(
      width * (0.1 + x * 0.8),
      height * (0.1 + y * 0.8),
      (6 + size * 12) * light,
      roll() < 0.5 ? colour : second,
    );
  }).join('');
};

/** Sparks that fly from the middle, each with a tail of light, and a flash before them. */
export const burst: Motion = (time, { width, height, colour, second, seed }) => {
  const roll = dice(seed);
  const [cx, cy, reach] = [width / 2, height / 2, Math.min(width, height) * 0.46];
  const tints = [colour, second, '#ffffff'].map((tint) => ({
    glow: gradient(
      [
        [0, tint, 0.8],
        [0.4, tint, 0.25],
        [1, tint, 0],
      ],
      'radial',
    ),
    tail: gradient(
      [
        [0, tint, 0],
        [0.7, tint, 0.9],
        [1, '#ffffff', 1],
      ],
      'right',
    ),
  }));
  const sparks = Array.from({ length: 30 }, (_, i) => {
    const angle = (i / 30) * 2 * Math.PI + roll() * 0.3;
    const far = reach * easeOut(time) * [1, 0.55, 0.8][i % 3] * (0.85 + roll() * 0.15);
    const { glow, tail } = tints[Math.floor(roll() * 2.4)];
    const left = fade(time, 0.35 + roll() * 0.3);
    // A spent spark may be left out only here, after its four rolls; an earlier return would shift
    // the numbers of those that follow.
    if (left === 0) return '';
    const [x, y] = [cx + Math.cos(angle) * far, cy + Math.sin(angle) * far + time * time * height * 0.07];
    // No longer than the way already flown, so that the tail does not stick out behind the middle
    // while the spark is still near it.
    const [long, thick] = [Math.min(far, reach * 0.42 * (1 - time) + reach * 0.05), reach * 0.03 * (1 - time * 0.5)];
    return group(
      circle(0, 0, thick * 3.6, glow.fill) +
        path(`M${-long} 0L0 ${-thick}A${thick} ${thick} 0 0 1 0 ${thick}Z`, tail.fill),
      `translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${((angle * 180) / Math.PI).toFixed(1)})`,
      { opacity: left.toFixed(2) },
    );
  }).join('');
  const strength = Math.max(0, 1 - time / 0.4);
  const flash = gradient(
    [
      [0, '#ffffff', strength],
      [0.3, second, 0.6 * strength],
      [0.6, colour, 0.15 * strength],
      [1, colour, 0],
    ],
    'radial',
  );
  return (
    [flash, ...tints.flatMap(({ glow, tail }) => [glow, tail])].map(({ define }) => define).join('') +
    (strength ? circle(cx, cy, reach * (0.4 + time * 1.4), flash.fill) : '') +
    sparks
  );
};

/** Puffs that rise, spread and thin out. */
export const smoke: Motion = (time, { width, height, colour, seed }) => {
  const roll = dice(seed);
  const puffs = [shade(colour, 0.78), colour, shade(colour, 1.35)].map((tint) =>
    gradient(
      [
        [0, tint, 0.7],
        [0.5, tint, 0.45],
        [0.8, tint, 0.1],
        [1, tint, 0],
      ],
      'radial',
    ),
  );
  const drawn = Array.from({ length: 18 }, (_, n) => {
    const [x, later, size] = [roll(), roll() * 0.35, roll()];
    // Puffs start at different times, yet all reach 1 together: one that is 0.2 late stands at 0.3
    // / 0.8 = 0.375 at half time. Those not yet begun are skipped after their rolls.
    const own = Math.min(1, Math.max(0, (time - later) / (1 - later)));
    if (own === 0) return '';
    const r = Math.min(width, height) * (0.1 + own * 0.13) * (0.7 + size * 0.5);
    // The darker ones below, as the light comes from above.
    const y = height * (0.8 - own * 0.5) - (Math.floor(n / 6) - 1) * r * 0.5;
    return circle(width * (0.26 + ((n % 6) + x) * 0.08), y, r, puffs[Math.floor(n / 6)].fill, {
      opacity: (Math.min(1, own * 6) * fade(own, 0.35)).toFixed(2),
    });
  }).join('');
  return puffs.map(({ define }) => define).join('') + drawn;
};

/** Clouds close from both sides, cover everything from two fifths to two thirds of the time, and part again. */
export const cover: Motion = (time, { width, height, colour, second, seed }) => {
  const closed = time < 0.42 ? time / 0.42 : time < 0.7 ? 1 : 1 - ((time - 0.7) / 0.3) ** 1.4;
  const roll = dice(seed);
  // Fills the gaps between the clouds from behind. It is there only while closed is 1, when the
  // clouds stand nearest to the middle, about 0.23 of the width to either side.
  const solid = closed >= 1 ? rect(0, 0, width, height, colour) : '';
  const clouds = Array.from({ length: 16 }, (_, i) => {
    const side = i % 2 ? 1 : -1;
    const y = (height * (i + 0.5)) / 16;
    const size = (width / 150) * (1.25 + roll() * 0.3);
    const x = width / 2 + side * (width * (1.25 - closed * 1.02) + roll() * 8);
    return at(x, y, cloud(i % 3 ? colour : second), size);
  }).join('');
  return solid + clouds;
};

/** Playing cards fall until the table is full of them. */
export const cards: Motion = (time, { width, height, seed }) => {
  const roll = dice(seed);
  const [across, down] = [4, 7];
  const [w, h] = [width / across, height / down];
  return Array.from({ length: across * down }, (_, i) => {
    const [column, row, order] = [i % across, Math.floor(i / across), roll() * 0.5];
    // A card takes 0.3 of the time to fall from one picture height above its place. An order of
    // 0.25 starts at 0.225 and lies at 0.525; one of 0.5 lands at 0.75, which leaves time to see
    // the full table.
    const own = Math.min(1, Math.max(0, (time - order * 0.9) / 0.3));
    if (own === 0) return '';
    const colour = (column + row) % 2 ? palette.red : palette.blue;
    const face =
      rect(-w * 0.56, -h * 0.56, w * 1.12, h * 1.12, '#ffffff', 8) +
      rect(-w * 0.48, -h * 0.48, w * 0.96, h * 0.96, colour, 6) +
      star(0, 0, w * 0.3, '#ffffff', 0.8);
    return group(
      face,
      `translate(${w * (column + 0.5)} ${h * (row + 0.5) - (1 - own) * height}) rotate(${Math.round((1 - own) * 160)})`,
    );
  }).join('');
};

/**
 * A storm cloud comes in, flashes and thins out to nothing, so that a repeat starts from an empty
 * picture.
 */
export const lightning: Motion = (time, { width, height, colour }) => {
  const [x, y] = [width / 2, height * 0.3];
  const size = width / 190;
  // Of the seven parts of the time, the third and the sixth are dark: counted from 0, parts 2 and
  // 5 leave a remainder of 2.
  const isStriking = Math.floor(time * 7) % 3 < 2;
  // The bolt is in fixed units, while the clouds grow with the width. Its tip is 168 below a line
  // at 0.3 of the height, so the picture has to be at least 240 high to hold it; at 280 the tip is
  // at 252.
  const bolt: Point[] = [
    [x - 2, y + 10],
    [x + 34, y + 10],
    [x + 14, y + 66],
    [x + 40, y + 66],
    [x - 22, y + 168],
    [x - 4, y + 94],
    [x - 30, y + 94],
  ];
  const strike =
    blurred(polygon(bolt, colour, { stroke: colour, 'stroke-width': 14 }), 6) +
    polygon(bolt, '#ffe27a', { stroke: '#fffbe6', 'stroke-width': 4, 'stroke-linejoin': 'round' });
  const storm =
    at(x - 18, y - 16, cloud('#8fa0b2'), size * 0.9) +
    at(x + 8, y + 4, cloud('#4a586c'), size * 1.1) +
    at(x + 4, y - 2, cloud('#66778c'), size);
  return group((isStriking ? strike : '') + storm, undefined, {
    opacity: (Math.min(1, time * 8) * fade(time, 0.8)).toFixed(2),
  });
};

/**
 * Three rings widen from the middle about a third of the time apart; at time 0.5 they stand at
 * 0.5, 0.84 and 0.17 of their way. Each has faded out when the remainder throws it back to the
 * start.
 */
export const ripples: Motion = (time, { width, height, colour }) =>
  [0, 0.34, 0.67]
    .map((later) => {
      const own = (time + later) % 1;
      return ellipse(width / 2, height / 2, width * 0.47 * own + 2, height * 0.47 * own + 1, 'none', {
        stroke: colour,
        'stroke-width': 7 * (1 - own) + 1,
        'stroke-opacity': 1 - own,
      });
    })
    .join('');

/** A flat ring widens round a word on a button. It only shows above and below the line on which the word stands. */
export const embrace: Motion = (time, { width, height, colour }) => {
  const [middle, line] = [height / 2 + 4, 36];
  // The ring does not return to its first shape, but its opacity is 0 at both ends, which hides
  // the jump. It starts 20 above and below the middle, just past the 18 on either side that the
  // clipping hides.
  const ring = ellipse(width / 2, middle, width * (0.34 + 0.12 * time), 20 + 17 * time, 'none', {
    stroke: colour,
    'stroke-width': 6 - 2 * time,
    'stroke-opacity': Math.sin(Math.PI * time),
  });
  const edge = rect(0, 0, width, middle - line / 2, '#000') + rect(0, middle + line / 2, width, height, '#000');
  return clipped(edge, ring);
};

/** Drops or bubbles, upwards or downwards. */
const drift =
  (direction: 1 | -1, draw: (x: number, y: number, size: number, look: Look) => Svg): Motion =>
  (time, look) => {
    const roll = dice(look.seed);
    return Array.from({ length: 10 }, () => {
      const [x, later, size] = [roll(), roll(), roll()];
      // Each starts at its own point of the way and wraps round. The opacity rises in the first
      // fifth and falls in the last, so the leap from end to start is not seen.
      const own = (time + later) % 1;
      const y = direction > 0 ? own : 1 - own;
      return group(
        draw(
          look.width * (0.12 + x * 0.76),
          look.height * (0.06 + y * 0.88),
          (0.5 + size * 0.5) * Math.min(look.width, look.height) * 0.09,
          look,
        ),
        undefined,
        {
          opacity: Math.min(1, own * 5, (1 - own) * 5).toFixed(2),
        },
      );
    }).join('');
  };

export const drops = drift(1, (x, y, r, { colour }) =>
  path(
    `M${x} ${y - r * 1.6} Q${x + r * 1.3} ${y + r} ${x} ${y + r} Q${x - r * 1.3} ${y + r} ${x} ${y - r * 1.6} Z`,
    colour,
  ),
);
export const bubbles = drift(
  -1,
  (x, y, r, { colour }) =>
    circle(x, y, r, colour, { 'fill-opacity': 0.3, stroke: '#ffffff', 'stroke-width': 2 }) +
    circle(x - r * 0.3, y - r * 0.3, r * 0.2, '#ffffff'),
);
export const falling = drift(1, (x, y, r, { thing = 'coin' }) => icon(thing, x - r * 1.4, y - r * 1.4, r * 2.8));

/** A card turns over and shines. */
export const card: Motion = (time, { width, height, colour, thing = 'glowing-star' }) => {
  const turned = Math.min(1, time / 0.6);
  const wide = Math.max(0.04, Math.abs(Math.cos(turned * Math.PI * 2)));
  // The card makes one whole turn by time 0.6 and is on edge at 0.25 and 0.75 of it. The face is
  // swapped at the second of these, at time 0.45, when the card is narrowest and the change does
  // not show.
  const front = turned >= 0.75;
  const size = width * 0.92;
  // Counted from 1 in the order of TIERS; a thing that is no emblem there gives 0.
  const rank = TIERS.findIndex(([, emblem]) => emblem === thing) + 1;
  const back = rect(4, 25, 102, 68, shade(colour, 0.68), 11) + rect(4, 20, 102, 68, shade(colour, 0.85), 11);
  const face = at(
    -size / 2,
    -size / 2,
    front ? plasticCard(colour, thing, rank) : back + star(55, 54, 20, shade(colour, 1.5)),
    size / 110,
  );
  const shine = time > 0.6 ? rays((time - 0.6) * 2, { width, height, colour: '#ffe9a0', second: colour, seed: 1 }) : '';
  return shine + group(face, `translate(${width / 2} ${height / 2}) scale(${wide.toFixed(3)} 1)`);
};

/** A box, bag or letter that shakes, jumps open and lets light out. */
export const opening: Motion = (time, look) =>
  openingOf((size) => icon(look.thing ?? 'wrapped-gift', 0, 0, size))(time, look);

/** The same for a thing that is drawn for itself. It is as large, and stands, as `figure` has it while it is closed. */
export const openingOf =
  (draw: (size: number) => Svg): Motion =>
  (time, { width, height, colour, seed }) => {
    const size = Math.min(width, height) * 0.84;
    const shaking = time < 0.5 ? Math.sin(time * 50) * 9 * time : 0;
    const jump = time > 0.5 ? 1 + Math.sin(Math.min(1, (time - 0.5) / 0.25) * Math.PI) * 0.12 : 1;
    // Runs twice as fast as the whole, so that the burst, begun at half time, has just run out
    // when the time is up; at 0.75 it is half way.
    const light = time > 0.5 ? burst((time - 0.5) * 2, { width, height, colour, second: '#fff3b0', seed }) : '';
    // The rays lie behind the thing and the burst before it. The inner shift brings the middle of
    // the thing to the origin, so that it shakes and swells about its middle.
    return (
      (time > 0.55 ? rays(time, { width, height, colour: '#ffe9a0', second: colour, seed }) : '') +
      group(
        group(draw(size), `translate(${-size / 2} ${-size / 2})`),
        `translate(${width / 2} ${height * 0.94 - size / 2}) rotate(${shaking.toFixed(1)}) scale(${jump.toFixed(3)})`,
      ) +
      light
    );
  };

/** Somebody or something that stands, breathes and sways. */
export const figure: Motion = (time, { width, height, thing = 'person' }) => {
  const size = Math.min(width, height) * 0.84;
  // Height and width change against each other: at time 0.125 the figure is stretched to 1.025,
  // narrowed to 0.975 and leans by 3.5 degrees. The icon is drawn upwards from the origin, so it
  // sways about its feet.
  const [lean, stretch] = [wave(time) * 5, 1 + wave(time * 2) * 0.025];
  return (
    ellipse(width / 2, height * 0.93, size * 0.32, size * 0.06, '#20405c', { 'fill-opacity': 0.22 }) +
    group(
      icon(thing, -size / 2, -size, size),
      `translate(${width / 2} ${height * 0.94}) rotate(${lean.toFixed(1)}) scale(${(2 - stretch).toFixed(3)} ${stretch.toFixed(3)})`,
    )
  );
};

/** The same, on its way: it bobs up and down. */
export const moving: Motion = (time, { width, height, thing = 'helicopter' }) => {
  const size = Math.min(width, height) * 0.8;
  // The tilt runs a quarter ahead of the bobbing: it is greatest as the thing passes the middle
  // height, and level at the top and bottom.
  return group(
    icon(thing, -size / 2, -size / 2, size),
    `translate(${width / 2} ${(height / 2 + wave(time) * height * 0.05).toFixed(1)}) rotate(${(wave(time + 0.25) * 4).toFixed(1)})`,
  );
};

/** Lamps and a flag over one of the city's landmarks. */
export const landmark: Motion = (time, { width, height, colour, second, seed }) => {
  const roll = dice(seed);
  const lamps = Array.from({ length: 12 }, () => {
    const [x, y, phase] = [roll(), roll(), roll()];
    const light = 0.5 + 0.5 * wave(time + phase);
    const [px, py] = [width * (0.2 + x * 0.6), height * (0.3 + y * 0.55)];
    return (
      circle(px, py, 9, second, { 'fill-opacity': (light * 0.35).toFixed(2) }) +
      circle(px, py, 3.5, '#fff8d8', { 'fill-opacity': light.toFixed(2) })
    );
  }).join('');
  const [x, top] = [width / 2, height * 0.04];
  // Here at is an offset in time and hides the imported helper of that name. The offsets 0, 0.2
  // and 0.4 grow with the distance from the pole, which bends the cloth into a wave; the two
  // corners on the pole have no sway.
  const sway = (at: number) => wave(time + at) * 5;
  const flag = path(
    `M${x} ${top} Q${x + 16} ${top + sway(0)} ${x + 32} ${top + 4 + sway(0.2)} T${x + 58} ${top + 6 + sway(0.4)} V${top + 30 + sway(0.4)} Q${x + 42} ${top + 32 + sway(0.2)} ${x + 30} ${top + 28 + sway(0.2)} T${x} ${top + 26} Z`,
    colour,
  );
  return (
    lamps +
    stroke(
      [
        [x, top],
        [x, top + height * 0.22],
      ],
      '#8796a1',
      4,
    ) +
    flag
  );
};

/** Arrows that rise in a column of light. */
export const ascending: Motion = (time, { width, height, colour }) => {
  const light = gradient([
    [0, colour, 0],
    [1, colour, 0.55],
  ]);
  const arrows = [0, 0.33, 0.66]
    .map((later) => {
      const own = (time + later) % 1;
      // Climbs from 0.95 of the height to 0.1. The opacity is nothing at both ends and strongest
      // half way, at 0.525 of the height, so the return to the bottom is hidden.
      const [y, s] = [height * (0.95 - own * 0.85), width * 0.13];
      return stroke(
        [
          [width / 2 - s, y + s * 0.7],
          [width / 2, y],
          [width / 2 + s, y + s * 0.7],
        ],
        '#ffffff',
        width * 0.05,
        { 'stroke-opacity': (Math.sin(own * Math.PI) * 0.95).toFixed(2) },
      );
    })
    .join('');
  return (
    light.define +
    polygon(
      [
        [width * 0.22, 0],
        [width * 0.78, 0],
        [width * 0.9, height],
        [width * 0.1, height],
      ],
      light.fill,
    ) +
    arrows
  );
};
