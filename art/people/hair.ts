/*
 * Draws hair and beards as SVG text about a head whose middle line is x 180. A cut is a pair of
 * functions made from tables of locks or curls; colour, shadow and light are given only when it is
 * drawn. Each lock gets its outline from strand() and its shading from lock(). Later rows of a
 * table cover earlier ones, so their order is part of the drawing. The back belongs behind the
 * head and the front upon it, and a beard has to be drawn before the mouth. Under a hat, a cut is
 * replaced by a reduced pair of the same kind.
 */
import { mix, shade } from '../paint/colour.ts';
import { circle, clipped, curve, path, rect, type Svg } from '../paint/svg.ts';
import { both, line } from '../paint/halves.ts';

/** What hangs behind the head, and what lies on it. The latter also throws the shadow, then in one flat colour. */
interface Cut {
  back: (hair: string, lit: Side) => Svg;
  /**
   * For a shadow, hair is the shadow's colour, and the outlines are filled with it without furrows
   * or shine, so that the shadow has the shape of the locks.
   */
  front: (hair: string, isShadow: boolean, lit: Side) => Svg;
}

/** The side from which the light falls on a drawing that may yet be seen in a mirror. */
type Side = 1 | -1;

/** From its root over a bend to its loose end, and half as broad as that. */
type Lock = readonly [x: number, y: number, bendX: number, bendY: number, endX: number, endY: number, broad: number];

/**
 * underHat() compares with this very function to find cuts that have no back. A new function that
 * also returns an empty string would not be recognised.
 */
const nothing = (): Svg => '';

/** A part of a curve, told by one coordinate of its four points. */
function stretch([p, q, r, s]: readonly number[], from: number, to: number): number[] {
  // The cubic Bézier formula for one coordinate at t.
  const at = (t: number): number => (1 - t) ** 3 * p + 3 * (1 - t) ** 2 * t * q + 3 * (1 - t) * t * t * r + t ** 3 * s;
  // A third of the curve's slope at t, times the length of the part. That is just how far a handle
  // must stand from its end for the part to follow the whole curve.
  const pace = (t: number): number =>
    ((1 - t) ** 2 * (q - p) + 2 * t * (1 - t) * (r - q) + t * t * (s - r)) * (to - from);
  // From 0 to 1 the four values come back as they were. For 0, 10, 20, 30 from 0.2 to 0.8 the ends
  // are 6 and 24 and the pace is 6, which gives 6, 12, 18, 24.
  return [at(from), at(from) + pace(from), at(to) - pace(to), at(to)];
}

/** A lock is round at its root and pointed at its end. It may be a part of the whole one: moved across, and narrower. */
function strand([x, y, bendX, bendY, endX, endY, broad]: Lock, across = 0, part = 1, from = 0, to = 1): string {
  // The 1 avoids a division by zero where root and end are the same point.
  const far = Math.hypot(endX - x, endY - y) || 1;
  // A vector square to the line from root to end, as long as the lock's broad. For a lock that
  // hangs straight down it points left: (-broad, 0).
  const [a, b] = [((y - endY) / far) * broad, ((endX - x) / far) * broad];
  // Turns root, bend and end into the four points of a cubic, cuts out the wanted part and moves
  // it sideways. Moving both inner points by d moves the curve at t by 3t(1 - t)d, so the ends of
  // a part are moved by that much and stay on the shifted line. At 0 and 1 this is nothing, and
  // the whole lock keeps its root and tip; at 0.16 it is about 0.4 d.
  const along = (start: number, bend: number, end: number, normal: number): number[] =>
    stretch(
      [start, 0.64 * start + 0.32 * bend + 0.04 * end, 0.12 * start + 0.45 * bend + 0.43 * end, end],
      from,
      to,
    ).map((at, n) => at + normal * across * (n % 3 ? 1 : 3 * (n ? to * (1 - to) : from * (1 - from))));
  const [p, q, r, s] = along(x, bendX, endX, a);
  const [P, Q, R, S] = along(y, bendY, endY, b);
  // Half the distance between the handles of the two edges. With a broad of 20 and the whole width
  // it is 21, and the edge itself stands 15.75 from the middle line at the middle of its length.
  const [i, j] = [a * part * 1.05, b * part * 1.05];
  // Out along one edge and back along the other, meeting in a single point at root and end.
  return curve`M${p} ${P}C${q + i} ${Q + j} ${r + i} ${R + j} ${s} ${S}C${r - i} ${R - j} ${q - i} ${Q - j} ${p} ${P}Z`;
}

/**
 * Judged by red alone: below 72 of 255 the hair counts as dark.
 */
const isDark = (hair: string): boolean => parseInt(hair.slice(1, 3), 16) < 0x48;

/** Hair where the light meets it. Black hair shines like a raven, and grey hair white. */
const sheen = (hair: string): string => {
  const [red, , blue] = [1, 3, 5].map((start) => parseInt(hair.slice(start, start + 2), 16));
  // Red less than 18 above blue means black, grey or cool hair, which gets a blue or white shine;
  // other hair gets a warm one. '#f2cf7a' has 242 against 122 and is not dark, so it is mixed with
  // '#ffd48a'.
  if (red - blue < 18) return isDark(hair) ? mix(hair, '#8fa4ea', 0.6) : mix(hair, '#ffffff', 0.8);
  return isDark(hair) ? mix(hair, '#e09a68', 0.55) : mix(hair, '#ffd48a', 0.6);
};

const furrow = (hair: string): string => mix(shade(hair, isDark(hair) ? 0.42 : 0.52), '#3a1030', 0.16);

/** Each lock lies upon those before it: a deep furrow under it, its lit and its shaded side, and the shine upon its bend. */
const lock = (one: Lock, hair: string, lit: Side): Svg => {
  const [x, y, , , endX, endY] = one;
  // Which of its sides looks up to the light.
  const up = (y - endY) * -lit + (endX - x) * -1.4 > 0 ? 1 : -1;
  // Needed twice below: as the rim beneath the lock and, fainter, as its shaded side.
  const deep = furrow(hair);
  // The rim is wider than the lock and moved away from the light, so it shows mostly on the shaded
  // side and parts this lock from those beneath. The shade and the two shines are narrower, moved
  // to either side, and stop short of root and tip. Their offsets and widths keep them within the
  // lock's own edge.
  return (
    path(strand(one, -0.1 * up, 1.16), deep, { 'fill-opacity': 0.95 }) +
    path(strand(one), hair) +
    path(strand(one, -0.36 * up, 0.5, 0.04, 0.98), deep, { 'fill-opacity': 0.4 }) +
    path(strand(one, 0.24 * up, 0.46, 0.16, 0.86), sheen(hair), { 'fill-opacity': 0.32 }) +
    path(strand(one, 0.32 * up, 0.2, 0.24, 0.6), sheen(hair), { 'fill-opacity': 0.85 })
  );
};

/** Locks upon what covers the head beneath them. */
const combed =
  (cap: string, all: readonly Lock[], dark = 0.74) =>
  (hair: string, isShadow: boolean, lit: Side): Svg =>
    path(cap, isShadow ? hair : shade(hair, dark)) +
    all.map((one) => (isShadow ? path(strand(one), hair) : lock(one, hair, lit))).join('');

/**
 * Like combed(), but darker throughout, so that it recedes behind the face, and without a shadow
 * form.
 */
const hanging =
  (cap: string, all: readonly Lock[], dark = 0.66) =>
  (hair: string, lit: Side): Svg =>
    path(cap, shade(hair, dark)) + all.map((one) => lock(one, shade(hair, 0.84), lit)).join('');

type Curl = readonly [x: number, y: number, radius: number];

/** The same locks on both sides of the head. */
const sides = (all: readonly Lock[]): Lock[] =>
  all.flatMap((one): Lock[] => {
    const [x, y, bendX, bendY, endX, endY, broad] = one;
    // Mirrored about x 180, so a root at 174 gets a partner at 186. Each partner follows its lock
    // directly, which lets both sides overlap in the same order.
    return [one, [360 - x, y, 360 - bendX, bendY, 360 - endX, endY, broad]];
  });

/** Hair wound up on the head. */
const knot =
  (x: number, y: number, r: number) =>
  (hair: string, lit: Side): Svg => {
    // One turn of the winding, from low on the lit side over the top. A smaller far gives a
    // smaller arc within the first.
    const wound = (far: number): string =>
      `M${x - r * far * lit} ${y + r * 0.55}Q${x - r * (far * 0.6 + 0.3) * lit} ${y - r * far} ${x + r * 0.5 * lit} ${y - r * far * 0.85}`;
    return (
      curl(x, y, r, shade(hair, 0.92), lit) +
      [0.72, 0.36].map((far) => line(wound(far), furrow(hair), 3.5, { 'stroke-opacity': 0.75 })).join('')
    );
  };

/** One curl upon the next, each a small ball in the light. */
const curled =
  (cap: string, all: readonly Curl[]) =>
  (hair: string, isShadow: boolean, lit: Side): Svg =>
    (cap && path(cap, isShadow ? hair : shade(hair, 0.7))) +
    all.map(([x, y, r]) => (isShadow ? circle(x, y, r, hair) : curl(x, y, r, hair, lit))).join('');

/**
 * The point helper works in radii from the middle: positive dx goes toward the light and positive
 * dy upward, so one set of numbers serves both sides of the light. Results are rounded to a tenth
 * to keep the text short.
 */
const curl = (x: number, y: number, r: number, hair: string, lit: Side): Svg => {
  const deep = furrow(hair);
  const at = (dx: number, dy: number): string =>
    `${Math.round((x - dx * r * lit) * 10) / 10} ${Math.round((y - dy * r) * 10) / 10}`;
  // The first circle is shifted down and away from the light, and what sticks out of it becomes
  // the furrow against the curls below.
  return (
    circle(x + 1.5 * lit, y + 2.5, r, deep, { 'fill-opacity': 0.95 }) +
    circle(x, y, r, hair) +
    path(`M${at(-0.9, 0.2)}Q${at(-0.8, -0.9)} ${at(0.3, -0.9)}Q${at(-0.4, -0.5)} ${at(-0.9, 0.2)}Z`, deep, {
      'fill-opacity': 0.45,
    }) +
    path(`M${at(0.75, -0.2)}Q${at(0.8, 0.95)} ${at(-0.25, 0.8)}Q${at(0.4, 0.5)} ${at(0.75, -0.2)}Z`, sheen(hair), {
      'fill-opacity': 0.7,
    })
  );
};

/** A cloud of curls about the whole head from the top, down to the shoulders where it is long. */
const cloud = (reach: number, last: number): Curl[] =>
  Array.from({ length: 13 }, (_, n) => {
    // The first curl is at the top; the rest go down in pairs, right and left in turn, by a sixth
    // of last each time. last is an angle in radians: 1.9 is about 109 degrees, a little below the
    // level of the centre.
    const turn = (Math.ceil(n / 2) / 6) * last * (n % 2 ? 1 : -1);
    // With a reach of 72 the top curl is at (180, 70), and the lowest on the right, at an angle of
    // 1.9, at about (248, 165).
    return [180 + Math.sin(turn) * reach, 142 - Math.cos(turn) * reach, 33];
  });

/** Down to the brow on one side. */
const BROW =
  'M106 186 C91 104 120 46 184 46 C246 46 268 104 254 186 C250 148 238 116 214 94 C190 122 150 128 126 126 C114 146 110 162 106 186 Z';

/** Short hair about the ears and over the top. */
const SHORT =
  'M109 162 C98 90 128 48 180 48 C232 48 262 90 251 162 C249 136 245 120 235 108 C214 97 146 97 125 108 C115 120 111 136 109 162 Z';
/** As far as the jaw, open over the forehead. */
const CURTAIN =
  'M104 190 C90 104 118 45 180 45 C242 45 270 104 256 190 C252 150 238 112 208 92 L180 80 L152 92 C122 112 108 150 104 190 Z';
const BANGS =
  'M102 190 C90 104 118 45 180 45 C242 45 270 104 258 190 C254 170 250 152 247 122 Q180 130 113 122 C110 152 106 170 102 190 Z';

/** From a parting above the far eye across the whole forehead. */
/** Cut straight above the brows. */
const STRAIGHT =
  'M102 194 C90 104 118 45 180 45 C242 45 270 104 258 194 C252 176 249 156 247 137 Q180 149 113 137 C111 156 108 176 102 194 Z';

/**
 * Shared by long, ringlets, bun, updo and ponytail, so a change here alters all five. It belongs
 * with the BROW cap, whose edge it covers.
 */
const sweptFringe: readonly Lock[] = [
  [222, 62, 274, 100, 262, 194, 18],
  [214, 68, 248, 96, 248, 152, 14],
  [222, 66, 176, 26, 136, 72, 16],
  [208, 56, 106, 24, 98, 196, 24],
  [210, 60, 132, 44, 112, 150, 24],
  [212, 64, 170, 76, 124, 134, 21],
  [214, 68, 196, 104, 150, 130, 15],
];
const partedFringe: readonly Lock[] = [
  ...sides([
    [174, 54, 86, 36, 98, 198, 24],
    [178, 56, 118, 66, 112, 158, 20],
    [179, 62, 146, 80, 122, 126, 13],
  ]),
];
/** From far at one side, in a high wave over to the other. */
const sideWave: readonly Lock[] = [
  [146, 60, 86, 50, 98, 198, 20],
  [144, 64, 110, 86, 112, 156, 15],
  [150, 74, 184, 22, 224, 72, 17],
  [142, 62, 262, 26, 262, 198, 26],
  [142, 64, 236, 52, 250, 156, 22],
  [142, 68, 204, 76, 240, 122, 16],
];
/** Rolled back from the face on both sides. */
const waveFringe: readonly Lock[] = [
  ...sides([
    [174, 54, 96, 42, 98, 150, 25],
    [110, 112, 84, 156, 110, 206, 14],
    [176, 58, 118, 62, 110, 142, 19],
    [178, 64, 146, 78, 120, 120, 13],
  ]),
];
/**
 * Ends between y 143 and 149 in front, to cover the straight edge of the STRAIGHT cap, which
 * reaches 143 in the middle. The last lock stands alone because it hangs on the middle line, where
 * a mirrored partner would only cover it.
 */
const cutFringe: readonly Lock[] = [
  ...sides([
    [164, 50, 90, 54, 104, 194, 22],
    [154, 52, 108, 72, 121, 143, 21],
    [166, 50, 138, 84, 149, 147, 20],
  ]),
  [184, 48, 182, 96, 180, 149, 20],
];

/**
 * After the first pair, which runs down at the ears, the locks have their roots at the forehead
 * and their ends higher up, so they sweep backward. combedBack and topknot share them.
 */
const slickedBack: readonly Lock[] = [
  ...sides([[118, 100, 98, 120, 109, 168, 12]]),
  [226, 106, 268, 96, 240, 60, 14],
  [122, 116, 92, 62, 160, 44, 17],
  [206, 102, 250, 84, 228, 50, 17],
  [132, 106, 112, 40, 200, 40, 20],
  [184, 101, 222, 62, 206, 42, 17],
  [158, 102, 156, 48, 216, 42, 20],
];

/**
 * satisfies checks each entry against Cut but keeps the exact keys, from which CutName is taken. A
 * new cut needs only an entry here to become a valid name.
 */
export const cuts = {
  // ── Short ──
  sideParting: {
    back: nothing,
    front: combed(SHORT, [
      [236, 70, 264, 104, 251, 166, 14],
      [124, 84, 100, 112, 110, 164, 13],
      [150, 62, 214, 20, 266, 84, 20],
      [132, 80, 150, 30, 214, 42, 20],
      [136, 84, 212, 32, 254, 120, 27],
      [136, 86, 196, 62, 230, 120, 21],
      [138, 88, 172, 84, 192, 118, 14],
      [142, 80, 116, 66, 112, 110, 13],
    ]),
  },
  quiff: {
    back: nothing,
    front: combed(SHORT, [
      [238, 96, 264, 116, 251, 166, 12],
      [120, 92, 100, 116, 110, 166, 12],
      [230, 108, 252, 66, 220, 42, 19],
      [124, 106, 98, 66, 142, 44, 19],
      [214, 106, 252, 52, 200, 30, 22],
      [134, 104, 112, 40, 190, 25, 24],
      [188, 104, 214, 56, 264, 58, 20],
      [156, 102, 164, 40, 240, 32, 25],
    ]),
  },
  cropped: {
    back: nothing,
    front: combed(SHORT, [
      [238, 88, 262, 112, 251, 166, 13],
      [122, 88, 98, 112, 109, 166, 13],
      [214, 56, 262, 62, 250, 120, 17],
      [146, 58, 106, 70, 116, 122, 17],
      [198, 50, 246, 62, 236, 116, 18],
      [152, 52, 112, 74, 138, 121, 18],
      [184, 48, 226, 66, 216, 115, 18],
      [160, 48, 130, 78, 164, 120, 18],
      [172, 48, 168, 84, 194, 117, 18],
    ]),
  },
  curls: {
    back: nothing,
    front: curled(SHORT, [
      [180, 52, 26],
      [146, 62, 24],
      [216, 62, 24],
      [182, 84, 22],
      [152, 88, 20],
      [212, 90, 20],
      [122, 96, 23],
      [240, 96, 23],
      [110, 128, 17],
      [250, 128, 17],
    ]),
  },
  spikes: {
    back: nothing,
    front: combed(SHORT, [
      ...sides([[122, 90, 100, 116, 110, 166, 13]]),
      [150, 124, 108, 106, 92, 84, 20],
      [206, 124, 262, 108, 282, 86, 20],
      [158, 120, 114, 76, 112, 46, 24],
      [200, 120, 252, 82, 270, 48, 24],
      [170, 118, 142, 64, 158, 30, 26],
      [186, 118, 202, 62, 232, 32, 26],
      [130, 66, 110, 86, 122, 120, 14],
      [232, 66, 254, 90, 240, 118, 13],
      [150, 58, 124, 84, 148, 122, 19],
      [212, 58, 236, 90, 214, 120, 18],
      [178, 52, 154, 86, 186, 126, 21],
    ]),
  },
  receding: {
    back: nothing,
    front: combed(
      'M108 172 C94 108 126 54 180 54 C234 54 266 108 252 172 C250 146 247 124 238 104 C230 76 206 84 180 76 C154 84 130 76 122 104 C113 124 110 146 108 172 Z',
      [
        ...sides([
          [126, 80, 98, 112, 109, 172, 12],
          [150, 84, 124, 62, 116, 98, 12],
        ]),
        [204, 80, 216, 56, 238, 78, 12],
        [160, 82, 150, 50, 196, 48, 13],
        [184, 82, 184, 54, 222, 56, 13],
      ],
    ),
  },
  bald: {
    back: nothing,
    front: combed(
      'M110 180 C96 156 98 118 114 104 C120 116 120 140 117 180 Z M250 180 C264 156 262 118 246 104 C240 116 240 140 243 180 Z',
      sides([
        [119, 100, 90, 104, 86, 138, 12],
        [120, 118, 92, 130, 86, 166, 13],
        [119, 108, 100, 150, 111, 188, 13],
      ]),
    ),
  },
  shaven: { back: nothing, front: nothing },
  combedBack: {
    back: nothing,
    front: combed(SHORT, slickedBack),
  },
  crest: {
    back: nothing,
    // The short sides are a plain, lighter cap without locks. They are left out of the shadow,
    // which only the crest throws.
    front: (hair, isShadow, lit) =>
      (isShadow ? '' : path(SHORT, shade(hair, 1.14))) +
      combed('M138 104 C130 74 142 56 186 52 C230 56 238 74 224 102 C206 90 160 92 138 104 Z', [
        [216, 108, 242, 72, 214, 46, 17],
        [140, 106, 110, 66, 148, 48, 18],
        [204, 106, 246, 54, 196, 32, 21],
        [146, 104, 124, 44, 186, 28, 22],
        [184, 104, 206, 58, 250, 60, 18],
        [162, 102, 164, 42, 234, 36, 23],
      ])(hair, isShadow, lit),
  },
  pixie: {
    back: hanging('M100 160 C92 82 130 45 180 45 C230 45 268 82 260 160 L246 206 H114 Z', [
      ...sides([
        [112, 150, 96, 190, 112, 220, 13],
        [104, 140, 92, 176, 92, 208, 13],
      ]),
    ]),
    front: combed(BROW, [
      [226, 60, 272, 96, 252, 184, 19],
      [220, 62, 254, 92, 246, 146, 14],
      [196, 46, 96, 34, 104, 188, 24],
      [206, 52, 118, 48, 108, 152, 23],
      [212, 56, 142, 66, 120, 140, 20],
      [218, 60, 176, 84, 148, 138, 17],
      [222, 62, 212, 98, 184, 132, 14],
    ]),
  },
  shortCurls: {
    // The curls have no cap beneath them, and they are drawn darker than those in front. A back
    // has no shadow form, hence the fixed false.
    back: (hair, lit) => curled('', cloud(72, 1.9))(shade(hair, 0.84), false, lit),
    front: curled('', [
      [196, 64, 25],
      [160, 66, 24],
      [226, 82, 24],
      [132, 84, 24],
      [182, 92, 19],
      [150, 98, 17],
      [212, 98, 17],
      [246, 112, 21],
      [114, 116, 21],
      [250, 144, 17],
      [110, 146, 17],
    ]),
  },
  // ── As long as the chin ──
  mop: {
    back: hanging(
      'M96 150 C90 80 128 44 180 44 C232 44 270 80 264 150 L252 196 H108 Z',
      sides([[106, 140, 92, 176, 104, 206, 15]]),
    ),
    front: combed(BANGS, [
      [176, 80, 186, 26, 226, 36, 13],
      ...sides([
        [166, 48, 74, 56, 98, 192, 26],
        [160, 50, 98, 76, 112, 166, 20],
      ]),
      [196, 46, 250, 84, 228, 154, 21],
      [176, 46, 112, 78, 134, 156, 22],
      [188, 46, 222, 90, 200, 150, 20],
      [182, 46, 156, 90, 168, 150, 20],
    ]),
  },
  swept: {
    back: hanging('M102 180 C90 96 124 46 180 46 C236 46 270 96 258 180 L240 206 H120 Z', [
      ...sides([
        [110, 140, 96, 196, 126, 232, 17],
        [106, 126, 76, 190, 86, 222, 17],
      ]),
    ]),
    front: combed(CURTAIN, [
      [172, 50, 282, 44, 256, 194, 25],
      [168, 56, 252, 66, 250, 156, 22],
      [166, 62, 218, 72, 240, 122, 15],
      [170, 52, 94, 44, 104, 194, 22],
      [168, 58, 126, 66, 112, 146, 17],
    ]),
  },
  bob: {
    back: hanging(
      'M98 150 C93 78 130 43 180 43 C230 43 267 78 262 150 C269 202 264 226 246 240 H114 C96 226 91 202 98 150 Z',
      sides([
        [126, 150, 112, 224, 152, 252, 16],
        [112, 140, 78, 226, 138, 262, 22],
        [108, 110, 66, 206, 112, 254, 20],
      ]),
    ),
    front: combed(CURTAIN, sideWave),
  },
  pageboy: {
    back: hanging(
      'M92 150 C88 76 128 41 180 41 C232 41 272 76 268 150 C274 190 276 220 273 250 Q244 264 214 252 H146 Q116 264 87 250 C84 220 86 190 92 150 Z',
      sides([
        [136, 130, 128, 210, 136, 256, 18],
        [108, 100, 84, 200, 104, 260, 25],
      ]),
      0.8,
    ),
    front: combed(STRAIGHT, cutFringe, 0.9),
  },
  afro: {
    // The big ball fills the space inside the ring of curls. As the last of the list it lies over
    // them, from y 20 to 160, and hides the topmost curl.
    back: (hair, lit) => curled('', [...cloud(86, 2.2), [180, 90, 70]])(shade(hair, 0.86), false, lit),
    front: curled(SHORT, [
      [156, 54, 26],
      [206, 54, 26],
      [126, 78, 25],
      [234, 78, 25],
      [181, 82, 22],
      [150, 90, 19],
      [212, 90, 19],
      [112, 112, 22],
      [248, 112, 22],
      [108, 142, 17],
      [252, 142, 17],
    ]),
  },
  // ── Long ──
  long: {
    back: hanging(
      'M100 150 C95 80 130 43 180 43 C230 43 265 80 260 150 C263 212 270 272 262 316 H98 C90 272 97 212 100 150 Z',
      sides([
        [128, 150, 112, 260, 156, 334, 24],
        [108, 110, 60, 250, 106, 350, 30],
      ]),
    ),
    front: combed(BROW, sweptFringe),
  },
  waves: {
    back: hanging(
      'M100 150 C91 78 130 41 180 41 C230 41 269 78 260 150 C280 176 264 204 270 232 L262 300 H98 L90 232 C96 204 80 176 100 150 Z',
      sides([
        [124, 210, 116, 300, 158, 332, 18],
        [104, 130, 64, 170, 96, 232, 20],
        [98, 200, 122, 270, 92, 336, 22],
        [92, 210, 54, 262, 74, 318, 20],
      ]),
    ),
    front: combed(CURTAIN, waveFringe),
  },
  ringlets: {
    // The cloud goes round the head, and below it four curls on each side reach down to y 328.
    // They are mirrored by hand because sides() takes locks, not curls.
    back: (hair, lit) =>
      curled('', [
        ...cloud(84, 1.7),
        ...[
          [92, 196, 30],
          [84, 232, 30],
          [92, 268, 30],
          [104, 300, 28],
        ].flatMap(([x, y, r]): Curl[] => [
          [x, y, r],
          [360 - x, y, r],
        ]),
      ])(shade(hair, 0.84), false, lit),
    front: combed(BROW, sweptFringe),
  },
  // ── Put up ──
  bun: {
    back: knot(180, 46, 32),
    front: combed(BROW, sweptFringe),
  },
  twoBuns: {
    // Drawn twice, at 68 to either side of the middle, and not mirrored: a mirrored bun would have
    // its light on the wrong side.
    back: (hair, lit) => knot(112, 56, 32)(hair, lit) + knot(248, 56, 32)(hair, lit),
    front: combed(CURTAIN, partedFringe),
  },
  topknot: {
    // The band comes after the knot so that it wraps its foot: the knot ends at y 57 and the band
    // covers 52 to 61.
    back: (hair, lit) => knot(184, 35, 22)(hair, lit) + rect(166, 52, 36, 9, '#d1495b', 4),
    front: combed(SHORT, slickedBack),
  },
  updo: {
    back: hanging('M104 130 C84 74 116 24 180 22 C244 24 276 74 256 130 Z', [
      [252, 130, 286, 64, 214, 24, 22],
      [112, 126, 70, 54, 160, 24, 25],
      [122, 104, 112, 26, 214, 26, 25],
      [146, 100, 182, 28, 258, 84, 23],
    ]),
    front: combed(BROW, sweptFringe),
  },
  ponytail: {
    back: hanging('M134 72 C100 62 72 100 70 150 L110 160 Z', [
      [136, 80, 62, 130, 112, 306, 24],
      [134, 72, 28, 76, 54, 232, 26],
      [132, 72, 44, 110, 76, 288, 28],
    ]),
    front: combed(BROW, sweptFringe),
  },
  plaits: {
    // The rows go from the lowest to the highest, so each overlaps the one beneath it. In a row,
    // one lock runs outward and the next inward across it, which gives the plait: at 216 from x
    // 110 to 88, then from 80 to 102. The lowest row is moved 9 outward and the highest not at
    // all. The red bands come last and cover the ends of the lowest locks at y 318.
    back: (hair, lit) =>
      path('M100 150 C95 80 130 45 180 45 C230 45 265 80 260 150 L252 214 H108 Z', shade(hair, 0.7)) +
      hanging(
        '',
        sides(
          [300, 272, 244, 216].flatMap((y, n): Lock[] => [
            [110 - (3 - n) * 3, y - 22, 112 - (3 - n) * 3, y + 6, 88 - (3 - n) * 3, y + 18, 13],
            [80 - (3 - n) * 3, y - 18, 76 - (3 - n) * 3, y + 8, 102 - (3 - n) * 3, y + 18, 13],
          ]),
        ),
      )(hair, lit) +
      both(
        rect(74, 312, 28, 10, '#e0526c', 4) +
          path('M76 320 H100 L106 346 L92 340 L84 352 L72 344 Z', shade(hair, 0.84)),
      ),
    front: combed(STRAIGHT, cutFringe, 0.9),
  },
} satisfies Record<string, Cut>;

export type CutName = keyof typeof cuts;

// ── Beards ───────────────────────────────────────────────────────────────────────────────────────────────────────

/** It covers the jaw, whatever that is like. */
const allRound = (face: string, colour: string, tufts: Svg = ''): Svg =>
  clipped(
    path(face, '#000000'),
    path(
      'M92 172 V270 H268 V172 L247 172 C240 196 226 200 208 198 Q180 190 152 198 C134 200 120 196 113 172 Z',
      colour,
    ) + tufts,
  );
const tufts = (all: readonly Lock[], hair: string, lit: Side): Svg => all.map((one) => lock(one, hair, lit)).join('');
/**
 * From the ears down to the chin, so the lock at the middle of the chin lies on top.
 */
const JAW: readonly Lock[] = [
  ...sides([
    [112, 168, 100, 212, 132, 236, 11],
    [124, 194, 116, 232, 152, 252, 12],
    [146, 222, 144, 246, 174, 260, 11],
  ]),
  [180, 230, 180, 246, 184, 262, 11],
];
/**
 * These reach y 322, far below any chin. beyondChin() uses the same table for its black outline,
 * so the two stay alike.
 */
const LONG: readonly Lock[] = [
  ...sides([
    [124, 208, 108, 264, 152, 296, 18],
    [146, 216, 136, 280, 172, 312, 18],
  ]),
  [180, 224, 180, 290, 188, 322, 17],
];
/**
 * A patch in the colour of the skin, which keeps the place of the mouth free of beard. It must
 * follow the beard and come before the mouth.
 */
const lips = (skin: string): Svg => path('M154 211 Q180 201 206 211 Q200 228 180 229 Q160 228 154 211 Z', skin);
/**
 * The half reaches 1 past the middle line, so it overlaps its mirror image and no gap shows
 * between them.
 */
const moustache = (colour: string): Svg =>
  both(path('M181 196 C166 190 150 196 138 208 C150 214 172 214 181 205 Z', colour));

/** Each in the beard's colour and the skin's, on a face of the given outline, about the mouth that is drawn next. */
export const beards = {
  // The locks are passed into allRound() and cut to the outline of the face with the rest, so none
  // sticks out beyond the jaw.
  full: (hair, skin, face, lit) => allRound(face, hair, tufts(JAW, hair, lit)) + lips(skin),
  // No locks, just the covered area in a colour that is still mostly skin.
  stubble: (hair, skin, face) => allRound(face, mix(skin, shade(hair, 0.6), 0.16)) + lips(skin),
  goatee: (hair, skin) =>
    path('M148 204 Q180 186 212 204 C216 232 202 256 180 258 C158 256 144 232 148 204 Z', hair) + lips(skin),
  moustache: (hair) => moustache(hair),
  // Here the locks are added outside the clip; within it they would be cut off at the chin.
  long: (hair, skin, face, lit) => allRound(face, hair) + tufts(LONG, hair, lit) + lips(skin),
  whiskers: (hair) =>
    both(path('M111 156 C108 200 120 226 142 232 C146 216 134 206 128 186 C122 176 118 166 111 156 Z', hair)) +
    moustache(hair),
} satisfies Record<string, (hair: string, skin: string, face: string, lit: Side) => Svg>;

/** What hangs down over the collar. */
export const beyondChin = (beard?: BeardName): Svg =>
  beard === 'long' ? LONG.map((one) => path(strand(one), '#000000')).join('') : '';

export type BeardName = keyof typeof beards;

/** Where a hat's lower edge leaves hair to be seen. */
export const BELOW_HAT = path('M-20 120 H98 Q180 78 262 120 H380 V440 H-20 Z', '#000000');

/**
 * One lock at each ear, without a cap. Built once and shared by the short cuts that have hair in
 * front.
 */
const temples = combed('', sides([[120, 100, 98, 116, 110, 168, 13]]));

/** What shows under a hat: only the temples of short hair, and of long hair all that is below the brim. */
export function underHat(cut: CutName): Cut {
  const { back, front }: Cut = cuts[cut];
  // A cut without a back counts as short. Its own front is dropped, since it would rise through
  // the hat, and the temples take its place; a shaven head stays bare.
  if (back === nothing) return { back, front: front === nothing ? nothing : temples };
  const below = (drawing: Svg): Svg => clipped(BELOW_HAT, drawing);
  return {
    // A tail hangs out from under it.
    back: cut === 'ponytail' ? back : (hair, lit) => below(back(hair, lit)),
    // The shadow is cut in the same way, so hair hidden by the hat throws none.
    front: (hair, isShadow, lit) => below(front(hair, isShadow, lit)),
  };
}
