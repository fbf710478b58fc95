/*
 * Draws a person's upper body below the head, as strings of SVG in a space centred on x = 180.
 * What comes later in a string lies on top, so the order in which pieces are joined is the order
 * of the layers. The kind of clothes decides the path: those listed in `plain` put their details
 * straight onto the coloured shoulders, while the others first get what shows between the lapels,
 * then the neck, then collar, tie and lapels. The silhouette from bodyOf uses the same shoulders
 * and neck as dressed and has to stay in step with it. The things people wear or carry stand apart
 * and are drawn without knowing the clothes.
 */
import { mix, shade } from '../paint/colour.ts';
import { haze } from '../paint/form.ts';
import { icon } from '../paint/icon.ts';
import { both, line } from '../paint/halves.ts';
import { circle, clipped, ellipse, gradient, group, path, type Point, polygon, rect, type Svg } from '../paint/svg.ts';

/**
 * Under the jacket: shirt and tie, an open collar, a turtleneck; for women also a blouse with a bow, or a scarf. The others
 * are worn without a jacket, in the suit's colour.
 */
type Wear = 'tie' | 'open' | 'knit' | 'vest' | 'blouse' | 'bow' | 'scarf' | keyof typeof plain;

export interface Clothes {
  woman: boolean;
  skin: string;
  /**
   * The colour of the jacket or plain top, but of the waistcoat when `wear` is vest; the shoulders
   * then take the shirt's colour.
   */
  suit: string;
  shirt: string;
  /**
   * The second colour of the outfit, not just a tie: it also fills the turtleneck, scarf, bow,
   * stripes, bib, and the trim of a uniform.
   */
  tie: string;
  wear: Wear;
  /** A hand lies before the breast pocket. */
  hidesPocket?: boolean;
}

/**
 * Only the two upper corners of the opening. Each user adds the tip at x = 180 with its own depth,
 * such as 392 for the waistcoat and 440 for the turtleneck.
 */
const V: Point[] = [
  [144, 276],
  [216, 276],
];

/** The seam of a shirt without a collar. */
const neckline = ({ woman, suit }: Clothes): Svg =>
  line(woman ? 'M155 288 C160 313 200 313 205 288' : 'M147 284 C149 314 211 314 213 284', shade(suit, 0.8), 9);

/** A dark line in the cloth's own colour around what lies on other cloth. */
const sewn = (cloth: string) => ({ stroke: tones(cloth).seam, 'stroke-width': 3.6, 'stroke-linejoin': 'round' });

/**
 * The straps come first so that the front covers their lower ends, which reach 4 below `top`. The
 * front widens downwards, from 108 at `top` to 128 at y = 450.
 */
const bib = (colour: string, top: number): Svg =>
  both(path(`M126 ${top + 4} L140 ${top + 4} L140 291 L126 299 Z`, shade(colour, 0.9), sewn(colour))) +
  path(`M126 ${top} H234 L244 450 H116 Z`, colour, sewn(colour)) +
  path(`M128 ${top + 2} H232 L233 ${top + 10} H127 Z`, shade(colour, 0.84));

/** What lies over a plain top. */
const plain = {
  tee: neckline,
  // The bands run from x = 30 to 330, wider than the body, and the clip cuts them to its outline;
  // its black only marks the shape. The neckline is added outside the clip and lies over the
  // bands.
  stripes: (who: Clothes) =>
    clipped(
      path('M42 440 C40 352 60 318 116 299 L156 279 H204 L244 299 C300 318 320 352 318 440 Z', '#000000'),
      [322, 352, 382, 412].map((y) => line(`M30 ${y} Q180 ${y + 22} 330 ${y}`, who.tie, 12)).join(''),
    ) + neckline(who),
  polo: ({ suit, shirt }: Clothes) =>
    path('M168 296 H192 V376 H168 Z', shade(suit, 0.86)) +
    [320, 346].map((y) => circle(180, y, 4, shirt)).join('') +
    both(path('M148 266 L180 302 L150 322 L132 280 Z', shirt, sewn(shirt))),
  hoodie: ({ suit, shirt }: Clothes) =>
    path(
      'M136 262 C116 282 112 306 132 318 Q180 348 228 318 C248 306 244 282 224 262 C222 318 138 318 136 262 Z',
      shade(suit, 1.16),
      sewn(suit),
    ) +
    line('M138 270 C140 318 220 318 222 270', shade(suit, 0.74), 4) +
    both(line('M160 322 V372', shirt, 5) + circle(160, 376, 5, shirt)) +
    path('M120 412 H240 L252 440 H108 Z', shade(suit, 0.88)),
  // The suit's colour is the top beneath the bib, and the bib takes the tie's colour. The collar
  // is white whatever the shirt is.
  apron: ({ tie }: Clothes) =>
    both(path('M150 266 L180 300 L152 322 L134 278 Z', '#ffffff', sewn('#ffffff'))) +
    bib(tie, 346) +
    path('M150 390 H210 V440 H150 Z', shade(tie, 0.9)) +
    line('M150 392 H210', shade(tie, 0.74), 4),
  dungarees: (who: Clothes) =>
    neckline(who) +
    bib(who.tie, 350) +
    both(circle(134, 360, 8, '#ffc53d')) +
    path('M152 376 H208 V410 Q180 424 152 410 Z', shade(who.tie, 0.86)),
  // The front flap ends at x = 150, left of the middle, which is why the two rows of buttons at
  // 166 and 206 are set out by hand and not mirrored about 180.
  whites: ({ suit, tie }: Clothes) =>
    path('M210 300 L150 330 V440 H224 Z', shade(suit, 0.95)) +
    line('M150 330 V440', shade(suit, 0.8), 3) +
    [342, 378, 414]
      .map((y) => circle(166, y, 5.5, shade(suit, 0.62)) + circle(206, y, 5.5, shade(suit, 0.62)))
      .join('') +
    path('M140 266 Q180 304 220 266 L224 288 Q180 326 136 288 Z', tie, sewn(tie)) +
    path('M172 304 L188 304 L204 346 L182 336 L160 348 Z', shade(tie, 0.88)),
  uniform: ({ suit, tie }: Clothes) =>
    path('M142 262 Q180 292 218 262 L222 292 Q180 320 138 292 Z', shade(suit, 0.8)) +
    line('M140 290 Q180 318 220 290', tie, 5) +
    line('M180 312 V440', shade(suit, 0.74), 3.5) +
    both(
      [336, 372, 408].map((y) => circle(158, y, 7, tie)).join('') + path('M58 342 L104 312 L116 326 L68 360 Z', tie),
    ),
  // Each fastening is a bar of 28 with its knot in the middle: the one at x = 186 runs from 172 to
  // 200. The three step down to the right along the slanting seam.
  mandarin: ({ suit, tie }: Clothes) =>
    path('M144 258 Q180 286 216 258 L220 288 Q180 312 140 288 Z', shade(suit, 1.12)) +
    line('M141 286 Q180 312 219 286 M180 304 C188 330 216 336 236 346', tie, 5) +
    [
      [186, 318],
      [212, 338],
      [236, 358],
    ]
      .map(([x, y]) => line(`M${x - 14} ${y}h28`, tie, 5) + circle(x, y, 6, tie))
      .join(''),
  // The panel in the tie's colour must come second, as it crosses over the one in the suit's
  // colour.
  wrap: ({ suit, tie }: Clothes) =>
    path('M120 300 L150 270 L214 440 H150 Z', shade(suit, 0.86)) +
    path('M206 268 L244 296 L168 450 H92 Z', tie, sewn(tie)) +
    line('M206 268 L106 440', shade(tie, 0.8), 5) +
    line('M226 288 L136 440', shade(tie, 1.4), 4),
};

/**
 * Looks at own keys only, so a name inherited from Object does not count. The narrowed type is
 * what lets dressed call `plain[wear]`, and it stays exact because `plain` has no wider type
 * written on it.
 */
export const isPlain = (wear: Wear): wear is keyof typeof plain => Object.hasOwn(plain, wear);

/** Cloth in the light, in the shade, and where it meets other cloth. Shade is deeper in colour, never grey. */
export function tones(cloth: string): Record<'lit' | 'shaded' | 'seam', string> {
  // Needs the long form, # and six hex digits; a short one such as #fff would leave a channel
  // without digits and give NaN.
  const channels = [1, 3, 5].map((start) => parseInt(cloth.slice(start, start + 2), 16));
  // Each channel is partly multiplied by itself, so weak channels lose more than strong ones and
  // the colour grows richer as it darkens. With part 0.5 and a tint of 0.8, 128 becomes 128 ×
  // 0.751 × 0.8, about 77. No factor exceeds 1, so the result fits in two hex digits.
  const deep = (part: number, [red, green, blue]: readonly number[]): string =>
    '#' +
    channels
      .map((value, n) => value * (1 - part + (part * value) / 255) * [red, green, blue][n])
      .map((value) => Math.round(value).toString(16).padStart(2, '0'))
      .join('');
  // Dark means that even the strongest channel is below 112, white that even the weakest is above
  // 200. #1f2a4f is dark, #3b4a7a with its 122 is not; #fff2d8 counts as white, #ffe9c4 with its
  // 196 does not.
  const [isDark, isWhite] = [Math.max(...channels) < 0x70, Math.min(...channels) > 0xc8];
  // Dark cloth is lit with blue instead of cream, and white cloth gets a paler seam: #ffffff gives
  // #9ea3cc, where the other rule would bring red down to about 128.
  return {
    lit: isDark ? mix(shade(cloth, 1.14), '#8fa4e8', 0.16) : mix(cloth, '#fff4d8', 0.24),
    shaded: deep(0.5, [0.8, 0.8, 0.93]),
    seam: isWhite ? deep(0.5, [0.62, 0.64, 0.8]) : deep(0.8, [0.5, 0.42, 0.58]),
  };
}

/** Shoulders, neck and clothes, a little longer than they show: they hang at an angle. */
const shouldersOf = (woman?: boolean): string =>
  woman
    ? 'M50 460 C46 424 46 386 58 356 C68 332 92 317 122 304 L158 284 H202 L238 304 C268 317 292 332 302 356 C314 386 314 424 310 460 Z'
    : 'M30 460 C26 420 26 380 40 350 C52 324 80 310 116 297 L156 277 H204 L244 297 C280 310 308 324 320 350 C334 380 334 420 330 460 Z';

const neckOf = (woman: boolean): string =>
  woman ? 'M158 222 V270 C158 300 202 300 202 270 V222 Z' : 'M150 222 V270 C150 302 210 302 210 270 V222 Z';

/**
 * Left halves for the silhouette alone. They follow the collars drawn in `plain`, `inside` and
 * `over`, so a collar that changes its shape there needs the same change here.
 */
const [TURNED, STANDING] = ['M151 263 L137 277 L152 300 Z', 'M143 263 L139 290 H180 V263 Z'];

/** What stands up beside the neck. */
const COLLARS: Partial<Record<Wear, string>> = {
  tie: TURNED,
  open: TURNED,
  vest: TURNED,
  polo: 'M148 266 L133 280 L150 304 Z',
  apron: 'M150 266 L135 278 L152 304 Z',
  knit: 'M151 240 L147 284 H180 V240 Z',
  bow: 'M180 300 C160 282 140 282 132 294 C130 312 144 324 180 306 Z',
  scarf: STANDING,
  uniform: STANDING,
  mandarin: STANDING,
  whites: STANDING,
  hoodie: 'M136 263 C116 282 112 306 132 318 C146 304 138 280 136 263 Z',
};

/** All that has a dark line around it below the head, in black. */
export const bodyOf = ({ woman, wear }: Clothes): Svg =>
  path(shouldersOf(woman) + neckOf(woman), '#000000') + both(path(COLLARS[wear] ?? '', '#000000'));

/**
 * Builds the layers from the back: shoulders, weave and folds cut to them, what the lapels leave
 * open, the neck, and last the details of the outfit. Only jackets get a weave; plain tops and the
 * waistcoat's shirt do not.
 */
export function dressed(who: Clothes): Svg {
  const { woman, skin, suit, shirt, wear } = who;
  const shoulders = shouldersOf(woman);
  const jacket = wear === 'vest' ? shirt : suit;
  const { lit, shaded } = tones(jacket);
  const cloth = gradient(
    [
      [0.1, lit],
      [0.42, jacket],
      [0.9, shaded],
    ],
    'across',
  );
  // Drawn after `inside`, the neck would cover a turtleneck, so it is left out for knit.
  const neck = neckOf(woman);
  return (
    cloth.define +
    path(shoulders, cloth.fill) +
    clipped(path(shoulders, '#000000'), (isPlain(wear) || wear === 'vest' ? '' : woven(suit)) + folds(woman, jacket)) +
    (isPlain(wear) ? '' : inside(who)) +
    (wear === 'knit' ? '' : path(neck, mix(skin, '#a8402f', 0.1)) + clipped(path(neck, '#000000'), chinShadow(skin))) +
    (isPlain(wear) ? plain[wear](who) : over(who))
  );
}

/** Pinstripes, a check, or plain cloth: always the same for the same colour. */
function woven(suit: string): Svg {
  // As 16 is a multiple of 4, the last hex digit alone decides: 0, 4, 8 and c give pinstripes, 1,
  // 5, 9 and d a check, the rest plain cloth. Thus #2f4a8c is striped and #3b4a7a plain.
  const kind = parseInt(suit.slice(1), 16) % 4;
  // Joins all threads into one path. A step of 13 gives 27 of them, at 14 to 352; what runs past
  // the body is cut off by the clip in dressed.
  const threads = (step: number, opacity: number, draw: (at: number) => string): Svg =>
    line(Array.from({ length: Math.ceil(340 / step) }, (_, n) => draw(14 + n * step)).join(''), '#ffffff', 2, {
      'stroke-opacity': opacity,
    });
  if (kind === 0) return threads(13, 0.2, (x) => `M${x} 270V460`);
  if (kind === 1) return threads(22, 0.13, (x) => `M${x} 270V460`) + threads(22, 0.13, (y) => `M10 ${250 + y}H350`);
  return '';
}

/** The arms apart from the chest, the head's shadow on it, and the light on the shoulders. */
function folds(woman: boolean, cloth: string): Svg {
  const { lit, shaded, seam } = tones(cloth);
  // `arm` is an open line and `fold` goes on from its end and closes it. Joined they make the
  // shaded wedge, while `arm` alone is stroked as the seam, so `fold` must never begin with a move
  // of its own.
  const [arm, fold, light, edge] = woman
    ? [
        'M100 460 C104 424 102 396 92 370',
        'C112 392 120 424 116 460 Z',
        'M58 440 C54 388 66 342 124 312',
        'M304 440 C306 392 298 350 270 330',
      ]
    : [
        'M84 460 C90 420 88 392 78 364',
        'C100 388 106 422 102 460 Z',
        'M39 440 C34 384 46 332 118 306',
        'M323 440 C327 388 318 346 286 324',
      ];
  // The head's shadow goes down first, under the seams. The two lines of light are not mirrored:
  // the warm one lies on the left shoulder, the cool one on the right.
  return (
    haze(186, 300, 92, 50, mix(shaded, seam, 0.35), 0.85) +
    both(path(arm + fold, shaded) + line(arm, seam, 4.5)) +
    line(light, mix(lit, '#ffffff', 0.5), 7, { 'stroke-opacity': 0.6 }) +
    line(edge, '#b9d2ff', 4, { 'stroke-opacity': 0.34 })
  );
}

function chinShadow(skin: string): Svg {
  const dark = mix(shade(skin, 0.78), '#b0402c', 0.2);
  const fall = gradient([
    [0, dark],
    [0.7, dark, 0.9],
    [1, dark, 0],
  ]);
  // Covers the whole neck, which spans 150 to 210 at its widest and dips to y = 294; the rectangle
  // ends at 296 and dressed clips it to the neck.
  return fall.define + rect(140, 222, 80, 74, fall.fill);
}

/** What shows between the lapels. */
function inside({ woman, shirt, wear, skin, tie, suit }: Clothes): Svg {
  if (wear === 'knit') {
    return (
      polygon([...V, [180, 440]], tie) +
      path('M150 238 Q180 256 210 238 L214 284 Q180 306 146 284 Z', shade(tie, 0.92)) +
      line('M149 250 Q180 268 211 250', shade(tie, 0.8), 3)
    );
  }
  if (wear === 'vest') {
    const cut = 'M98 460 L106 306 L150 280 H210 L254 306 L262 460 Z';
    const vest = gradient(
      [
        [0, shade(suit, 1.16)],
        [0.5, suit],
        [1, shade(suit, 0.78)],
      ],
      'across',
    );
    // The shirt's triangle lies on the waistcoat and cuts its opening; its tip at 392 is where the
    // front seam starts.
    return (
      vest.define +
      path(cut, vest.fill, sewn(suit)) +
      line('M104 440 L111 310 L148 286', '#ffffff', 3, { 'stroke-opacity': 0.3 }) +
      line('M180 392 V460', shade(suit, 0.66), 3) +
      clipped(path(cut, '#000000'), haze(200, 306, 76, 46, '#24123c', 0.45)) +
      polygon([...V.slice(0, 2), [180, 392]], shirt) +
      [404, 426].map((y) => button(180, y, 5, suit)).join('')
    );
  }
  // A woman's lapels meet at y = 376, so 378 just reaches under them. A man's leave a narrow gap
  // down to 440, which a tip at 470 still fills.
  const deep = woman ? 378 : 470;
  // For a blouse the triangle is skin and the shirt is a band along its edges, leaving the skin
  // open down to y = 336.
  return (
    polygon([...V, [180, deep]], wear === 'blouse' ? shade(skin, 0.98) : shirt) +
    (wear === 'blouse'
      ? polygon(
          [
            [140, 284],
            [180, 378],
            [220, 284],
            [206, 276],
            [180, 336],
            [154, 276],
          ],
          shirt,
        )
      : '')
  );
}

const button = (x: number, y: number, radius: number, cloth: string): Svg =>
  circle(x, y + 1.5, radius, shade(cloth, 0.5)) +
  circle(x, y, radius, shade(cloth, 0.7)) +
  circle(x - radius * 0.3, y - radius * 0.3, radius * 0.35, '#ffffff', { 'fill-opacity': 0.5 });

/** Collar, tie and lapels. */
function over({ woman, suit, shirt, tie, wear, hidesPocket }: Clothes): Svg {
  // Every piece is prepared, but only those chosen at the end are returned. The gradient's
  // definition is part of `lapels`, so it is present exactly when something is filled with it.
  const { lit, shaded } = tones(suit);
  const facing = gradient([
    [0, lit],
    [1, suit],
  ]);
  const collar = both(path('M152 262 L180 298 L154 322 L138 276 Z', shirt, sewn(shirt)));
  // The first shape is the tie's shadow, shifted to the right. The stripes widen with the blade by
  // 1 on each side for every 12 down: from 169 to 191 at y = 340, from about 164 to 196 at 396.
  const knot =
    path('M178 318 H194 L206 424 L188 444 L168 424 Z', '#24123c', { 'fill-opacity': 0.2 }) +
    path('M172 316 H188 L199 424 L180 442 L161 424 Z', shade(tie, 0.92)) +
    path('M172 316 H181 L178 441 L161 424 Z', shade(tie, 1.2)) +
    [340, 368, 396]
      .map((y) =>
        line(`M${171 - (y - 316) / 12} ${y + 10} L${189 + (y - 316) / 12} ${y - 6}`, '#ffffff', 5, {
          'stroke-opacity': 0.22,
        }),
      )
      .join('') +
    path('M166 294 H194 L188 318 H172 Z', shade(tie, 0.8)) +
    path('M166 294 H180 L178 318 H172 Z', shade(tie, 1.1));
  const lapel = woman
    ? 'M152 272 L122 300 L106 346 L132 352 L120 368 L174 440 H182 L180 376 Z'
    : 'M148 270 L112 296 L98 348 L124 354 L112 372 L166 440 H178 L164 352 Z';
  // The shadow is the same lapel moved by -6 and 8, laid down first. The pale line repeats four
  // corners of `lapel` and has to change with them. A woman's jacket shows a button and no pocket,
  // so `hidesPocket` matters only for a man's.
  const lapels =
    facing.define +
    both(group(path(lapel, shaded), 'translate(-6 8)')) +
    both(path(lapel, facing.fill, sewn(suit))) +
    line(woman ? 'M122 300 L106 346 L132 352 L120 368' : 'M112 296 L98 348 L124 354 L112 372', '#ffffff', 2.4, {
      'stroke-opacity': 0.35,
    }) +
    (woman
      ? button(180, 414, 7, suit)
      : hidesPocket
        ? ''
        : path('M240 379 L250 360 L260 368 L270 358 L275 374 Z', shirt) +
          path('M250 360 L260 368 L258 376 L246 378 Z', tie, { 'fill-opacity': 0.5 }) +
          path('M232 378 L284 370 L285 381 L233 389 Z', lit, sewn(suit)));
  // The loop repeats the bow's outline in COLLARS; keep the two alike.
  const bow =
    both(path('M176 304 L158 362 L176 354 L184 306 Z', shade(tie, 0.88), sewn(tie))) +
    both(path('M180 300 C160 282 140 282 132 294 C130 312 144 324 180 306 Z', tie, sewn(tie))) +
    circle(180, 303, 10, shade(tie, 0.8));
  const scarf =
    path('M190 306 L224 380 L196 388 L176 310 Z', shade(tie, 0.9), sewn(tie)) +
    path('M140 262 Q180 300 220 262 L226 292 Q180 330 134 292 Z', tie, sewn(tie)) +
    line('M142 274 Q180 310 218 274', shade(tie, 0.8), 3);
  switch (wear) {
    case 'tie':
      // The collar comes after the knot to cover its upper corners, and the lapels close over
      // both.
      return knot + collar + lapels;
    case 'open':
      return collar + lapels;
    case 'vest':
      return knot + collar;
    case 'bow':
      return lapels + bow;
    case 'scarf':
      return lapels + scarf;
    // Reached by the blouse and the turtleneck, whose fronts `inside` has already drawn; plain
    // tops never get here.
    default:
      return lapels;
  }
}

// ── What people have about them ──────────────────────────────────────────────────────────────────────────────────────

/** What is worn lies on the clothes and moves with the shoulders; the rest goes with the head. */
export const extras = {
  earrings: {
    isWorn: false,
    draw: () => both(circle(110, 194, 6.5, '#ffc53d') + circle(108.5, 192.5, 2.2, '#fff0c2')),
  },
  hoops: { isWorn: false, draw: () => both(circle(109, 202, 12, 'none', { stroke: '#ffc53d', 'stroke-width': 4.5 })) },
  pearls: {
    isWorn: true,
    draw: () =>
      Array.from({ length: 9 }, (_, n) => {
        // Spreads nine pearls evenly from -1.15 to 1.15 radians. The fifth has turn 0 and hangs
        // lowest, at 180, 296; the outer ones sit near x = 143 and 217 at y = 276.
        const turn = ((n - 4) / 4) * 1.15;
        return circle(180 + Math.sin(turn) * 40, 262 + Math.cos(turn) * 34, 6.5, '#fff8ee', {
          stroke: '#d8c9b8',
          'stroke-width': 1.5,
        });
      }).join(''),
  },
  chain: {
    isWorn: true,
    // The curve's lowest point is halfway between 284 and 356, at y = 320, so the pendant at 326
    // hangs right on it.
    draw: () =>
      line('M146 284 Q180 356 214 284', '#ffc53d', 5) +
      circle(180, 326, 11, '#ffc53d') +
      circle(180, 326, 5.5, '#e5a11d'),
  },
  headset: {
    isWorn: false,
    // The cups cover the ends of the band. The microphone stays outside `both`, so there is one on
    // the left only.
    draw: () =>
      line('M104 168 C90 88 132 43 180 43 C228 43 270 88 256 168', '#3a4250', 9) +
      both(rect(90, 146, 24, 46, '#3a4250', 11) + rect(94, 152, 8, 34, '#6a7688', 4)) +
      line('M102 190 Q106 226 146 228', '#3a4250', 5) +
      ellipse(150, 228, 11, 7, '#3a4250'),
  },
  phones: {
    isWorn: true,
    draw: () =>
      line('M122 318 C132 268 228 268 238 318', '#3a4250', 11) +
      both(rect(104, 304, 34, 46, '#f0647a', 14) + rect(110, 312, 10, 30, '#ff9aa9', 5)),
  },
  stethoscope: {
    isWorn: true,
    draw: () =>
      line('M134 288 C126 340 146 372 176 372 C206 372 224 340 226 288', '#3a4250', 7) +
      line('M176 372 V398', '#3a4250', 7) +
      circle(176, 406, 14, '#c9d4dc') +
      circle(176, 406, 7, '#8fa0ad'),
  },
  tape: {
    isWorn: true,
    // The left end hangs to 428 and the right one to 384, hence five marks on one and three on the
    // other.
    draw: () =>
      path(
        'M134 274 C112 296 116 360 122 428 L144 426 C138 364 136 312 150 288 Z M226 274 C248 296 244 330 240 384 L218 382 C222 336 224 312 210 288 Z',
        '#ffd65a',
      ) +
      [318, 340, 362, 384, 406].map((y) => line(`M122 ${y}h10`, '#8a5a14', 3)).join('') +
      [318, 340, 362].map((y) => line(`M230 ${y}h10`, '#8a5a14', 3)).join(''),
  },
  // In the breast pocket.
  pencil: {
    isWorn: true,
    // The pocket's edge comes last and hides the pencil's foot, which ends at 396.
    draw: () =>
      rect(102, 352, 11, 44, '#ffb52e', 2) +
      rect(102, 352, 4, 44, '#ffd980', 2) +
      rect(102, 344, 11, 11, '#f0647a', 3) +
      rect(88, 390, 40, 8, '#1d3a5c', 3, { 'fill-opacity': 0.6 }),
  },
  flower: { isWorn: false, draw: () => icon('hibiscus', 88, 70, 60) },
  ribbon: {
    isWorn: false,
    draw: () =>
      path(
        'M128 78 C110 50 92 54 96 76 C96 92 112 94 128 82 C144 94 160 92 160 76 C164 54 146 50 128 78 Z',
        '#f0647a',
      ) + circle(128, 80, 8, '#c93f58'),
  },
  badge: { isWorn: true, draw: () => rect(232, 372, 46, 17, '#ffc53d', 4) + rect(240, 378, 30, 5, '#b27a12', 2) },
  goggles: {
    isWorn: false,
    draw: () =>
      line('M104 112 Q180 84 256 112', '#5a4230', 12) +
      both(
        circle(150, 98, 24, '#9fdcf5', { stroke: '#c08a3e', 'stroke-width': 8 }) +
          path('M136 94 Q144 82 156 82 Q146 90 142 104 Z', '#ffffff', { 'fill-opacity': 0.7 }),
      ),
  },
} satisfies Record<string, { isWorn: boolean; draw: () => Svg }>;

/**
 * `satisfies` checks the entries yet keeps their names, so this is the exact list of extras and
 * not just string.
 */
export type Extra = keyof typeof extras;
