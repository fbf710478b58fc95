/*
 * Builds small pictures of a cat as SVG text, keeping no state, from a few shared outlines and two
 * ways of placing the cat. Through seated, the whole cat goes to a point and takes its props along
 * in its own coordinates. Through peeking, only a head is drawn, then the edge of the thing that
 * hides its lower part, then two paws over that edge. box and ring give path data and not
 * elements, so that solid and path can both take the same outline. Each scene joins its parts from
 * back to front, so moving a part in the chain changes what it hides.
 */
import { cat, catHead, type CatFace, catPaw, solid } from '../people/cat.ts';
import { shade } from '../paint/colour.ts';
import { haze } from '../paint/form.ts';
import { line } from '../paint/halves.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  group,
  path,
  type Point,
  starPoints,
  polygon,
  type Svg,
  times,
} from '../paint/svg.ts';

/** The cat where a list is empty, each time on a ground 420 wide whose foot is at 300. */

const [MIDDLE, FOOT] = [210, 296];
const DARK = '#3a1c14';
/**
 * shade() makes the lighter and darker sides from these, as with the flaps of the carton at 1.1
 * and 0.94 of CARD. The helmet in building, the tassel in studying and the sparks in unplugged
 * write the gold out as '#ffc22e', so a change of GOLD does not reach them.
 */
const [WOOD, CARD, GOLD, STEEL] = ['#c98a4b', '#e2a96a', '#ffc22e', '#8fa6bd'];

/** The outline of a box with round corners. */
const box = (x: number, y: number, width: number, height: number, r: number): string =>
  `M${x + r} ${y}h${width - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${height - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}` +
  `h${2 * r - width}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - height}a${r} ${r} 0 0 1 ${r} ${-r}Z`;
/**
 * An ellipse about x, y as two half arcs, the first over the top to the right and the second back
 * below. One arc could not do it, since SVG draws nothing for an arc that ends where it starts.
 * Without ry it is a circle.
 */
const ring = (x: number, y: number, rx: number, ry = rx): string =>
  `M${x - rx} ${y}a${rx} ${ry} 0 0 1 ${2 * rx} 0a${rx} ${ry} 0 0 1 ${-2 * rx} 0Z`;

/**
 * Lies at 298, 2 below FOOT. A scene that has a shadow puts it first in its chain, so that
 * everything else stands upon it.
 */
const shadow = (half: number, x = MIDDLE): Svg => haze(x, FOOT + 2, half, 16, '#10243c', 0.5);
/**
 * Sets the cat's own origin down at x, y. What is passed as held or hat is given in the cat's
 * coordinates, so it moves and shrinks with the cat: the coin of savingUp, at 0, -42 and with a
 * scale of 0.8 at 210, 208, comes to lie at 210, 174.4. The type is taken from cat itself, so an
 * option added there can be used here without a change.
 */
const seated = (options: Parameters<typeof cat>[0], scale = 1, x = MIDDLE, y = FOOT): Svg =>
  at(x, y, cat(options), scale);

/** Looks out of a thing, with both paws on its edge, which is drawn before them. */
const peeking = (
  y: number,
  { tilt = 0, size = 1, ...face }: CatFace & { tilt?: number; size?: number },
  edge: Svg,
  [apart, paws]: Point = [78, y + 72],
): Svg =>
  group(catHead(face), `translate(${MIDDLE} ${y}) rotate(${tilt}) scale(${size})`) +
  edge +
  catPaw([MIDDLE - apart, paws], 21) +
  catPaw([MIDDLE + apart, paws], 21);

/** A breath of sleep. */
const zed = (x: number, y: number, size: number, colour: string): Svg =>
  line(`M${x} ${y}h${size}l${-size} ${size}h${size}`, '#ffffff', size * 0.62, { 'stroke-linejoin': 'round' }) +
  line(`M${x} ${y}h${size}l${-size} ${size}h${size}`, colour, size * 0.26, { 'stroke-linejoin': 'round' });

/**
 * One pad and four toes, alike on both sides of x = 0. At size 1 it reaches from 27 above y to 22
 * below, so on the carton, at 252, it takes up 225 to 274 of a front that runs from 184 to 298.
 */
const pawPrint = (x: number, y: number, size: number, colour: string): Svg =>
  at(
    x,
    y,
    ellipse(0, 8, 17, 14, colour) +
      ellipse(-20, -6, 6.5, 9, colour) +
      ellipse(-7, -17, 7, 10, colour) +
      ellipse(7, -17, 7, 10, colour) +
      ellipse(20, -6, 6.5, 9, colour),
    size,
  );

/** Asleep in a carton that nothing else is in. */
export const inBox = (): Svg =>
  shadow(170) +
  solid('M84 186 L46 160 L98 146 L120 176 Z', shade(CARD, 1.1), 3) +
  solid('M336 186 L374 160 L322 146 L300 176 Z', shade(CARD, 0.94), 3) +
  path('M86 184 L118 160 H302 L334 184 V210 H86 Z', '#8a5a30') +
  peeking(
    124,
    { mood: 'sleeps', tilt: -5 },
    solid('M84 184 H336 L326 298 H94 Z', CARD, 6) +
      pawPrint(MIDDLE, 252, 1, shade(CARD, 0.72)) +
      path('M84 184 H336 L335 194 H85 Z', '#fbe3bb', { 'fill-opacity': 0.8 }),
  ) +
  zed(318, 74, 20, '#4a8fe0') +
  zed(350, 38, 27, '#4a8fe0');

/** Looks out of a letterbox. */
export const inMailbox = (): Svg =>
  shadow(80) +
  solid(box(190, 244, 40, 54, 6), WOOD) +
  solid(
    'M72 252 V120 C72 40 140 14 210 14 C280 14 348 40 348 120 V252 Q348 260 340 260 H80 Q72 260 72 252 Z',
    '#3c8fe4',
    7,
  ) +
  path('M90 244 V122 C90 56 148 32 210 32 C272 32 330 56 330 122 V244 Z', '#173a66') +
  line('M360 150 V74', '#8aa0ba', 10) +
  solid(box(354, 56, 50, 32, 5), '#f2485f', 4) +
  circle(360, 150, 10, '#e8eef6') +
  peeking(152, { look: [3, -2] }, solid(box(62, 226, 296, 38, 12), '#5fb0f6', 7));

/** Seeks with a glass as large as its head. */
export function seeking(): Svg {
  // The middle and radius of the lens, in coordinates of the whole picture and not of the cat.
  // Handle, rim, glass and glint are all reckoned from these three numbers, so the glass can be
  // moved or resized here.
  const [x, y, r] = [268, 142, 56];
  // The head a second time, for the lens alone. Its look and its turn of 4 repeat what seated gets
  // below, and its place follows the cat's shift of 12 to the left. If one is changed without the
  // other, the glass shows a different face from the one behind it.
  const face = group(catHead({ look: [3, 0] }), `translate(${MIDDLE - 12} ${FOOT - 150}) rotate(4)`);
  // The transforms work from the right: the point 245, 154 of the picture is brought to the
  // origin, enlarged 1.7 times and set at the middle of the lens. The head's own middle, 198, 146,
  // thus lands at about 188, 128, left of the glass, and the lens shows only what lies within some
  // 33 units of the chosen point. The clip has to keep the radius r, or the enlarged face would
  // run over the rim, which is 10 wide.
  const held =
    line(`M${x + 40} ${y + 42} L${x + 78} ${y + 84}`, '#7a3f1d', 24) +
    line(`M${x + 41} ${y + 41} L${x + 76} ${y + 80}`, '#c9743a', 15) +
    circle(x + 2, y + 3, r + 11, '#9a6a12') +
    circle(x, y, r + 10, GOLD) +
    circle(x, y, r, '#dff4ff') +
    clipped(circle(x, y, r, '#000000'), group(face, `translate(${x} ${y}) scale(1.7) translate(-245 -154)`)) +
    line(`M${x - 38} ${y - 14} Q${x - 32} ${y - 36} ${x - 10} ${y - 42}`, '#ffffff', 8, { 'stroke-opacity': 0.85 });
  // held was drawn for the whole picture, but the cat wants it in its own coordinates. at()
  // therefore takes off the 198, 296 at which the cat is then set down: the lens goes to 70, -154
  // and comes back to 268, 142. The two shifts cancel only while the scale is 1 and both use
  // MIDDLE - 12 and FOOT.
  return (
    shadow(110) +
    seated(
      { look: [3, 0], tilt: 4, tailLeft: true, right: [122, -74], held: at(-MIDDLE + 12, -FOOT, held) },
      1,
      MIDDLE - 12,
    )
  );
}

/** Waits for customers behind an empty counter. */
export const keepingShop = (): Svg =>
  shadow(180) +
  solid(box(62, 60, 296, 236, 10), '#fbe0b0', 6) +
  path(box(84, 92, 252, 150, 8), '#7c4a36') +
  haze(MIDDLE, 160, 130, 90, '#ffd27a', 0.75) +
  peeking(162, { look: [0, 2], size: 0.88 }, solid(box(52, 224, 316, 32, 10), WOOD, 6), [82, 224]) +
  times(5, (n) => solid(box(84 + n * 52, 262, 42, 30, 6), '#f0c98a', 3)) +
  times(8, (n) => solid(`M${44 + n * 41.5} 14 h41.5 V46 a20.75 18 0 0 1 -41.5 0 Z`, n % 2 ? '#fffaf0' : '#f2485f', 4)) +
  solid(box(38, 4, 344, 20, 9), '#d9304c', 5);

/**
 * The orange disc is hardly larger than the yellow one but is moved up and to the left, so it
 * shows as a crescent on that side and makes the middle look sunken. Sizes follow r, but the shift
 * does not: with r = 38 the discs measure 28.1 and 27.4.
 */
const coin = (x: number, y: number, r: number): Svg =>
  solid(ring(x, y, r), GOLD, 5) +
  circle(x - 1.5, y - 2, r * 0.74, '#f09a12') +
  circle(x, y, r * 0.72, '#ffd75a') +
  polygon(starPoints(x, y, r * 0.46, r * 0.21), '#fff3b8');

/** Guards its only coin, on a safe. */
export const savingUp = (): Svg =>
  shadow(140) +
  solid(box(112, 284, 36, 16, 5), '#3b4d66') +
  solid(box(272, 284, 36, 16, 5), '#3b4d66') +
  solid(box(86, 198, 248, 94, 18), '#4f76b4', 8) +
  solid(box(106, 214, 208, 62, 12), '#7ba3dc', 4) +
  solid(ring(262, 245, 24), '#e8f0fa', 5) +
  times(3, (n) => group(line('M0 -14 V14', '#4f76b4', 6), `translate(261 244) rotate(${n * 60})`)) +
  circle(261, 244, 7, '#2f4a75') +
  times(2, (n) => solid(box(96, 220 + n * 32, 16, 18, 5), '#e8f0fa', 3)) +
  seated({ mood: 'beams', left: [-36, -38], right: [36, -38], held: coin(0, -42, 38) }, 0.8, MIDDLE, 208);

/** In arms, so far as the kitchen has any. */
export const keepingWatch = (): Svg =>
  shadow(150) +
  seated({
    mood: 'wonders',
    tie: '#e0435c',
    tailLeft: false,
    hat:
      solid('M-70 -42 C-70 -104 70 -104 70 -42 C40 -54 -40 -54 -70 -42 Z', STEEL, 6) +
      solid('M-80 -38 C-40 -58 40 -58 80 -38 L78 -28 C40 -48 -40 -48 -78 -28 Z', shade(STEEL, 1.3), 3) +
      line('M64 -64 L116 -84', '#4b5a70', 13),
    right: [98, -72],
    held:
      group(
        solid('M-10 -10 L-10 -120 L0 -142 L10 -120 L10 -10 Z', '#e9b877', 4) +
          solid(box(-30, -14, 60, 15, 7), '#a8612c', 3) +
          solid(box(-7, 0, 14, 34, 6), '#c9743a', 3),
        'translate(98 -76) rotate(18)',
      ) +
      solid(ring(-66, -44, 56), '#a8612c', 6) +
      solid(ring(-66, -44, 46), '#e9b877', 4) +
      clipped(path(ring(-66, -44, 44), '#000000'), line('M-82 -100 V20 M-50 -100 V20', '#c28a4a', 4)) +
      polygon(starPoints(-66, -44, 28, 13), '#f2485f'),
  });

/** With a rod on a pier, and a fish that knows better. */
export const fishing = (): Svg =>
  ellipse(MIDDLE, 276, 205, 32, '#2f9fe0') +
  ellipse(MIDDLE, 272, 205, 30, '#63c8f4') +
  line('M40 268 Q56 260 72 268 M300 286 Q316 278 332 286 M110 290 Q122 284 134 290', '#ffffff', 4, {
    'stroke-opacity': 0.8,
  }) +
  solid(box(84, 226, 22, 64, 7), shade(WOOD, 0.8)) +
  solid(box(230, 226, 22, 64, 7), shade(WOOD, 0.8)) +
  solid(box(58, 214, 218, 28, 8), WOOD, 7) +
  line('M112 218 V230 M168 218 V230 M222 218 V230', shade(WOOD, 0.75), 3) +
  line('M240 150 Q300 60 374 44', '#8a5426', 8) +
  line('M374 44 V246', '#ffffff', 2.4) +
  ellipse(374, 260, 22, 6, '#ffffff', { 'fill-opacity': 0.6 }) +
  circle(374, 250, 11, '#ffffff') +
  path('M363 250 a11 11 0 0 1 22 0 Z', '#f2485f') +
  group(
    solid('M-30 0 C-16 -20 14 -20 26 -2 L42 -14 V14 L26 4 C14 20 -16 20 -30 0 Z', '#ffd04a', 4) +
      circle(-14, -4, 4.5, DARK),
    'translate(318 216) rotate(38)',
  ) +
  seated({ look: [5, 3], tilt: 5, tailLeft: true, right: [92, -74], tie: '#1aa3b8' }, 0.82, 168, 222);

/** At the head of the table, in a chair on wheels. */
export const presiding = (): Svg =>
  shadow(110) +
  solid('M206 236 h8 l4 30 h58 a9 9 0 0 1 0 16 h-132 a9 9 0 0 1 0 -16 h58 Z', '#51617a') +
  times(3, (n) => solid(ring(146 + n * 64, 287, 11), '#2c384a', 3)) +
  solid(box(100, 62, 220, 170, 52), '#2f9c74', 8) +
  solid(box(118, 78, 184, 140, 40), '#3fbd8d', 4) +
  solid(box(92, 214, 236, 32, 16), '#2f9c74', 6) +
  seated({ look: [0, -1], tie: '#f2485f' }, 0.84, MIDDLE, 224) +
  solid(box(72, 170, 44, 20, 10), '#51617a', 4) +
  solid(box(304, 170, 44, 20, 10), '#51617a', 4) +
  solid(box(86, 186, 14, 48, 5), '#51617a', 3) +
  solid(box(320, 186, 14, 48, 5), '#51617a', 3);

/** With a party hat, before an empty plate. */
export const atTable = (): Svg =>
  shadow(170) +
  group(
    catHead({ look: [0, 5] }) +
      solid('M-34 -62 L4 -146 L36 -66 Q0 -78 -34 -62 Z', '#8a5be0', 5) +
      clipped(
        path('M-34 -62 L4 -146 L36 -66 Q0 -78 -34 -62 Z', '#000000'),
        line('M-34 -88 L44 -104 M-40 -64 L50 -80', '#ffd75a', 9),
      ) +
      solid(ring(4, -146, 12), '#ff6f9c', 4),
    'translate(210 160) rotate(-4)',
  ) +
  solid('M52 226 Q210 214 368 226 L384 298 H36 Z', '#ffffff', 6) +
  path(
    'M36 298 L42 272 Q64 288 84 272 Q106 288 126 272 Q148 288 168 272 Q190 288 210 272 Q232 288 252 272 Q274 288 294 272 Q316 288 336 272 Q358 288 378 272 L384 298 Z',
    '#ff8fb0',
  ) +
  ellipse(210, 250, 66, 17, '#b9cbe0') +
  ellipse(210, 246, 66, 17, '#eef5fc') +
  ellipse(210, 246, 44, 10, '#d3e1ef') +
  line('M82 236 V176 M70 154 V172 Q82 186 94 172 V154 M82 154 V176', '#9fb2c6', 6) +
  line('M338 236 V190', '#9fb2c6', 7) +
  solid('M332 194 V144 Q351 147 349 194 Z', '#c9d8e6', 3) +
  catPaw([82, 224], 20) +
  catPaw([338, 224], 20);

/** Behind a paper in which nothing stands. */
export const reading = (): Svg =>
  shadow(150) +
  seated({ look: [0, 5] }) +
  solid('M60 166 L206 178 V296 L70 284 Z', '#fffdf4', 4) +
  solid('M360 166 L214 178 V296 L350 284 Z', '#f3efe2', 4) +
  path('M205 178 H215 V296 H205 Z', '#cfc6ae') +
  line('M82 190 L186 200', '#e0435c', 13) +
  times(4, (n) => line(`M${84 + n} ${213 + n * 16} L186 ${222 + n * 16}`, '#b9b5a6', 5)) +
  line('M234 256 L264 230 L286 242 L332 198', '#3fae78', 9, { 'stroke-linejoin': 'round' }) +
  line('M234 276 L338 268', '#b9b5a6', 5) +
  catPaw([66, 232], 20) +
  catPaw([354, 232], 20);

/**
 * Drawn about x = 0, with its point at y = 34 and its top at -38, so that at() can place and
 * enlarge it. In greeting, at 84, 60 and 1.25 times the size, the point comes to 102.5. The string
 * starts at 96 and is drawn earlier, so its upper end is tucked behind the heart.
 */
const HEART = 'M0 34 C-52 0 -44 -38 -20 -38 C-8 -38 0 -28 0 -22 C0 -28 8 -38 20 -38 C44 -38 52 0 0 34 Z';

/** Waves, with a balloon for whoever comes. */
export const greeting = (): Svg =>
  shadow(110) +
  line('M88 96 Q108 170 132 226', '#ffffff', 3) +
  at(84, 60, solid(HEART, '#f2485f', 5) + ellipse(-20, -18, 8, 6, '#ffffff', { 'fill-opacity': 0.7 }), 1.25) +
  seated({ mood: 'beams', calls: true, tilt: 5, left: [-84, -66], right: [112, -118], tie: '#8a5be0' }) +
  line('M348 142 Q362 156 360 176 M364 128 Q384 150 380 180', '#ffffff', 6, { 'stroke-opacity': 0.9 });

/** Ready to build, as soon as there is something to build on. */
export const building = (): Svg =>
  shadow(170) +
  solid('M240 298 C250 264 276 240 306 240 C342 240 372 268 386 298 Z', '#e9c07a', 6) +
  seated(
    {
      mood: 'looks',
      tailLeft: true,
      right: [112, -84],
      held:
        solid(box(90, -50, 36, 44, 8), '#b7c6d6', 4) +
        line('M116 -168 L108 -44', '#b9743a', 12) +
        solid(box(100, -180, 34, 15, 7), '#e0435c', 4),
      tie: '#f2485f',
      hat:
        solid('M-78 -36 C-76 -112 76 -112 78 -36 C40 -52 -40 -52 -78 -36 Z', '#ffc22e', 7) +
        solid('M-14 -100 H14 L16 -48 H-16 Z', '#ffdd6e', 3) +
        solid(
          'M-96 -30 C-50 -58 50 -58 96 -30 C96 -22 92 -20 84 -22 C40 -42 -40 -42 -84 -22 C-92 -20 -96 -22 -96 -30 Z',
          '#ffb01f',
          4,
        ),
    },
    1,
    MIDDLE - 24,
  );

/** In a cup that nobody has won. */
export const inCup = (): Svg =>
  shadow(100) +
  line('M110 176 C50 160 50 236 132 238', '#c97f10', 20) +
  line('M310 176 C370 160 370 236 288 238', '#a8620a', 20) +
  line('M110 174 C52 158 52 232 132 235', GOLD, 13) +
  line('M310 174 C368 158 368 232 288 235', '#f5a81c', 13) +
  solid('M190 250 h40 l8 26 h-56 Z', '#f0a018') +
  solid(box(142, 272, 136, 26, 8), '#8a4f24', 5) +
  peeking(
    108,
    { look: [-3, -2], tilt: 4, size: 0.96 },
    solid('M100 176 H320 C318 226 276 258 210 258 C144 258 102 226 100 176 Z', GOLD, 8) +
      solid(box(92, 168, 236, 22, 11), '#ffd75a', 4) +
      polygon(starPoints(210, 222, 25, 11), '#fff3b8'),
    [78, 174],
  );

/** At the wheel of a car of its own size. */
export const driving = (): Svg =>
  shadow(180) +
  solid(box(74, 262, 62, 36, 14), '#3a4354', 4) +
  solid(box(284, 262, 62, 36, 14), '#3a4354', 4) +
  solid('M78 192 L102 80 Q107 60 128 60 H292 Q313 60 318 80 L342 192 Z', '#f2485f', 4) +
  path('M94 192 L114 88 Q118 74 132 74 H288 Q302 74 306 88 L326 192 Z', '#bfe6fa') +
  peeking(
    122,
    { mood: 'looks', look: [0, -1], tilt: -4 },
    solid('M60 206 Q62 184 90 182 H330 Q358 184 360 206 L368 262 Q368 280 350 280 H70 Q52 280 52 262 Z', '#f2485f', 8) +
      solid(ring(98, 228, 22), '#fff3b8', 4) +
      solid(ring(322, 228, 22), '#fff3b8', 4) +
      solid(box(146, 216, 128, 30, 13), '#51617a', 4) +
      line('M168 226 V236 M190 226 V236 M212 226 V236 M234 226 V236 M254 226 V236', '#c9d8e6', 5) +
      solid(box(44, 258, 332, 20, 10), '#dfe9f5', 5),
  );

/** Top of its class, and the only one in it. */
export const studying = (): Svg => {
  // Each book is 34 high whatever its width, and the calls below stand 34 apart, at 262, 228 and
  // 194. The pile therefore has no gaps, and the lowest book ends at 296, which is FOOT. Another
  // height here needs other places there.
  const book = (x: number, y: number, width: number, colour: string): Svg =>
    solid(box(x, y, width, 34, 8), colour, 5) +
    line(`M${x + 24} ${y + 3} V${y + 26} M${x + width - 26} ${y + 3} V${y + 26}`, '#ffe9b0', 6);
  // The cap is in one group with the head, so both turn by -3 together. The books follow and cover
  // the lower part of the head, and the paws come last, at 196, to rest on the upper edge of the
  // top book at 194.
  return (
    shadow(170) +
    group(
      catHead({ look: [0, 1] }) +
        solid('M-58 -46 C-58 -84 58 -84 58 -46 C30 -60 -30 -60 -58 -46 Z', '#2f4a86', 4) +
        solid('M0 -118 L104 -84 L0 -54 L-104 -84 Z', '#4a6fc0', 6) +
        line('M0 -86 L76 -74 V-42', '#ffc22e', 5, { 'stroke-linejoin': 'round' }) +
        solid(box(68, -46, 16, 24, 5), '#ffc22e', 3),
      `translate(${MIDDLE} 134) rotate(-3)`,
    ) +
    book(76, 262, 268, '#3fae78') +
    book(94, 228, 240, '#f2485f') +
    book(80, 194, 252, '#ffb01f') +
    catPaw([132, 196], 21) +
    catPaw([288, 196], 21)
  );
};

/** Calls a team together. */
export const rallying = (): Svg =>
  shadow(140) +
  seated(
    {
      mood: 'beams',
      calls: true,
      tilt: -4,
      tailLeft: true,
      right: [104, -96],
      tie: '#ffb01f',
      held:
        line('M106 -268 V-6', '#a8612c', 10) +
        solid('M110 -262 C140 -280 168 -244 204 -262 V-178 C168 -160 140 -196 110 -178 Z', '#8a5be0', 6) +
        polygon(starPoints(156, -220, 25, 11), '#ffd75a') +
        solid(ring(106, -272, 9), GOLD, 3),
    },
    1,
    MIDDLE - 44,
  );

/** Waters what will be a tree. */
export const growing = (): Svg =>
  shadow(170) +
  solid('M308 298 L300 262 H388 L380 298 Z', '#d9703c', 5) +
  solid(box(292, 250, 104, 20, 8), '#e98a52', 4) +
  line('M344 252 Q343 240 344 232', '#3f9a4c', 7) +
  solid('M345 238 C328 240 312 228 308 208 C328 206 344 218 345 238 Z', '#6fce5a', 4) +
  solid('M344 236 C344 216 360 202 382 204 C380 224 364 238 344 236 Z', '#58b84c', 4) +
  seated(
    {
      look: [5, 3],
      tilt: 4,
      tailLeft: true,
      right: [84, -112],
      tie: '#3fae78',
      held:
        group(
          line('M34 -4 L78 -34', '#3c8fe4', 12) +
            solid('M70 -46 L94 -22 L84 -16 L64 -38 Z', '#5fb0f6', 3) +
            line('M-30 -20 C-64 -30 -60 24 -30 18', '#2b6cb8', 9) +
            solid(box(-34, -32, 72, 58, 12), '#3c8fe4', 5),
          'translate(104 -126) rotate(38) scale(0.8)',
        ) + times(3, (n) => path(`M${176 + n * 12} ${-112 + (n % 2) * 14} q-9 15 0 20 q9 -5 0 -20 Z`, '#3fa4f0')),
    },
    1,
    MIDDLE - 56,
  );

/** Has pulled the plug, and means to say that it was like that before. */
export function unplugged(): Svg {
  // The same path is drawn three times, each time thinner: 17 for the outline, 10 for the blue and
  // 3 for the gleam. That leaves 3.5 of dark on each side. The widest has to come first, or it
  // would cover the others.
  const cable = (d: string): Svg => line(d, DARK, 17) + line(d, '#4a6fb4', 10) + line(d, '#8fb4ee', 3);
  // A pin runs from -66 to -36, while the body of the plug begins at -40. The last 4 are for the
  // body to cover, so the pins are joined before it.
  const prong = (y: number): Svg => solid(box(-66, y, 30, 9, 3), GOLD, 2);
  // Drawn lying on its side about y = 0, with the pins to the left and the collar to the right.
  // The pins, at -19 to -10 and 10 to 19, match each other, and the origin is the point about
  // which the group below turns it.
  const plug =
    prong(-19) +
    prong(10) +
    solid(box(-40, -32, 52, 64, 14), '#f2485f', 7) +
    solid(box(10, -15, 22, 30, 8), '#c9304a', 4) +
    line('M-26 -16 V16 M-14 -16 V16', '#ffb3bd', 5);
  // The cable comes before the cat and so runs behind it, while the plug comes after. The plug
  // would hide the paw that holds it, so a paw is drawn once more on top, at 314, 232, next to the
  // 314, 230 that the cat's right option gives. Turned by 8, the collar ends near 354, 212, where
  // the cable starts at 352, 214. The cable has fixed numbers, so moving the plug means moving its
  // start as well.
  return (
    shadow(180) +
    // The socket, still sparking.
    solid(box(16, 168, 84, 98, 16), '#c9d8e6', 7) +
    solid(ring(58, 217, 30), '#f4f8fc', 4) +
    line('M49 206 V228 M67 206 V228', DARK, 8) +
    line('M84 148 L98 128 M106 166 L130 152 M58 148 V124', '#ffc22e', 8) +
    cable('M352 214 C396 214 412 236 400 260 C384 292 300 262 230 284') +
    seated({ mood: 'wonders', look: [-4, 3], tilt: 5, right: [100, -66], tailLeft: true }, 1, MIDDLE + 4) +
    group(plug, `translate(${MIDDLE + 112} ${FOOT - 88}) rotate(8)`) +
    catPaw([MIDDLE + 104, FOOT - 64], 18)
  );
}
