/*
 * Builds one crocodile villain out of SVG layers and reuses him in every size: whole, in a fight,
 * as a portrait and on posters. The figure is composed on a canvas of 620 by 490, mostly as a left
 * half that both mirrors, and is then shrunk and shifted for the picture at hand. His claws are a
 * picture of their own, apart from the body, as are the evening sky behind and the roofs in front.
 * Both of those take their heights from the same list of towers.
 */
import { palette, shade } from '../paint/colour.ts';
import { hosted, eventHosts } from '../scenery/eventHosts.ts';
import { mirrored } from '../paint/form.ts';
import { icon } from '../paint/icon.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { poster } from '../scenery/poster.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  group,
  path,
  type Point,
  polygon,
  rect,
  stroke,
  type Svg,
} from '../paint/svg.ts';
import { field, iconPicture, roundButton } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

// Baron Croc, who would like to own the whole town: a crocodile in top hat and pinstripes, as tall as its towers.

const [WIDTH, HEIGHT] = [620, 490];
/**
 * The size of the town's picture. GROUND is also the line from which its towers are measured
 * upwards.
 */
const [CITY, GROUND] = [658, 500];
/**
 * The base colours. Lids, scales and lapels are shades of HIDE and SUIT, so a change here carries
 * through to them.
 */
const [HIDE, BELLY, SUIT, GOLD, INK] = ['#56b35a', '#c0e08a', '#4a3280', '#ffc53d', '#1d1733'];
/**
 * DEEP is the edge colour for parts made of hide, FELT the colour of the hat.
 */
const [DEEP, FELT] = ['#0d4a44', '#33294f'];
/**
 * Adds the mirror image across the canvas, where x becomes 620 - x: an eye at 206 gets its twin at
 * 414. What goes in must be drawn for the left side, and light on it is mirrored too.
 */
const both = (drawing: Svg): Svg => drawing + mirrored(WIDTH, drawing);
/**
 * An open stroke without fill, with round ends and corners.
 */
const line = (d: string, colour: string, width: number): Svg =>
  path(d, 'none', { stroke: colour, 'stroke-width': width, 'stroke-linecap': 'round', 'stroke-linejoin': 'round' });

/**
 * Layered as it is worn: cloth, shirt, tie, knot, lapels, chain and medallion.
 */
function suit(): Svg {
  // The outline goes past the canvas at the sides and down to 530, so its lower edge is out of
  // sight below 490.
  const shoulders = 'M-10 530 C0 390 70 318 190 300 L430 300 C550 318 620 390 630 530 Z';
  // From 8 to 617 in steps of 29, straight across the canvas. The clip to the shoulders gives them
  // their shape.
  const stripes = Array.from({ length: 22 }, (_, n) =>
    rect(8 + n * 29, 280, 3, 260, '#ffffff', 0, { 'fill-opacity': 0.1 }),
  );
  // The stripes are clipped together with the cloth, before the edge is added, so that the edge
  // follows the shoulders and not the stripes. The lapels come after the tie and cover its sides;
  // their points end at 306 and 314, with 8 between them.
  return (
    moulded(clipped(path(shoulders, '#ffffff'), rect(-20, 270, 660, 270, SUIT) + stripes.join('')), 14, '#120a2c') +
    path('M232 300 L310 470 L388 300 Z', '#f4f1fb') +
    moulded(path('M292 322 L328 322 L340 440 L310 486 L280 440 Z', palette.red), 6) +
    moulded(path('M288 306 L332 306 L324 332 L296 332 Z', shade(palette.red, 0.8)), 4) +
    raised(moulded(both(path('M232 296 L306 486 L236 430 L252 408 L196 366 Z', shade(SUIT, 1.18))), 6), 6) +
    raised(line('M206 398 C240 470 380 470 414 398', GOLD, 7), 4) +
    moulded(circle(310, 456, 26, GOLD), 5, '#8a3d00') +
    icon('crown', 294, 439, 32)
  );
}

/** One claw on the town's roofs. */
const claw = (): Svg =>
  moulded(ellipse(92, 436, 76, 44, HIDE), 10, DEEP) +
  [36, 74, 112, 148]
    .map((x, n) => {
      // The two middle toes lie 12 lower than the outer ones, at 464 against 452, which rounds the
      // paw.
      const y = 452 + [0, 12, 12, 0][n];
      return (
        moulded(ellipse(x, y, 21, 27, HIDE), 7, DEEP) +
        moulded(
          path(`M${x - 11} ${y + 17}Q${x} ${y + 10} ${x + 11} ${y + 17}L${x} ${y + 46}Z`, '#fff6dc'),
          4,
          '#8a6a4a',
        )
      );
    })
    .join('') +
  raised(moulded(rect(12, 378, 150, 30, '#f4f1fb', 12), 6), 5) +
  moulded(circle(36, 393, 8, GOLD), 3, '#8a3d00');

/**
 * Hangs down from y, with x as its middle, and is 2.1 times as long as its size: 31.5 for a size
 * of 15. The upper edge bulges slightly, which the snout covers.
 */
const tooth = (x: number, y: number, size: number, colour = '#ffffff'): Svg =>
  path(
    `M${x - size} ${y}Q${x} ${y - 5} ${x + size} ${y}Q${x + size * 0.5} ${y + size * 1.5} ${x} ${y + 2.1 * size}Q${x - size * 0.5} ${y + size * 1.5} ${x - size} ${y}Z`,
    colour,
  );

/**
 * The brim comes first so that the crown of the hat stands on it, then the band over the crown.
 * The coin, 52 wide from 284, sits on the middle line at 310.
 */
function hat(): Svg {
  return (
    moulded(ellipse(310, 112, 128, 21, FELT), 7, '#05030f') +
    moulded(path('M232 112 L222 14 C270 0 350 0 398 14 L388 112 C350 122 270 122 232 112 Z', FELT), 16, '#05030f') +
    path('M244 22 L252 78 L270 80 L262 18 Z', '#ffffff', { 'fill-opacity': 0.2 }) +
    moulded(path('M230 80 C270 90 350 90 391 80 L388 110 C350 121 270 121 232 110 Z', palette.red), 6) +
    raised(icon('coin', 284, 74, 52), 4)
  );
}

/**
 * Draws just the left eye; head mirrors it. The pupil lies towards the nose, so the pair looks
 * inwards.
 */
function eye(isBeaten: boolean): Svg {
  const socket = moulded(circle(206, 164, 54, HIDE), 11, DEEP) + moulded(circle(206, 162, 39, '#fffbe6'), 6, '#6a5a86');
  // A beaten eye is a cross over the white, with neither iris nor lid.
  if (isBeaten) return socket + line('M190 146 L222 178 M222 146 L190 178', INK, 10);
  // The gradient has to be written into the drawing through define before its fill can be used, as
  // happens below.
  const iris = gradient(
    [
      [0, '#fff3a0'],
      [0.6, GOLD],
      [1, '#e07a10'],
    ],
    'radial',
  );
  return (
    socket +
    iris.define +
    circle(214, 166, 26, iris.fill) +
    ellipse(216, 166, 7.5, 23, INK) +
    circle(204, 153, 8, '#ffffff') +
    circle(226, 178, 4, '#ffffff', { 'fill-opacity': 0.8 }) +
    // A heavy lid, drawn down towards the nose.
    raised(moulded(path('M146 120 C182 92 248 112 266 160 C232 138 186 134 154 156 Z', shade(HIDE, 0.8)), 8, DEEP), 5)
  );
}

/**
 * The state changes nothing here but the eyes. Teeth, scales, nostrils and eyes are given for the
 * left half and doubled by both.
 */
function head(isBeaten: boolean): Svg {
  const jaw = 'M128 262 C128 350 214 376 310 376 C406 376 492 350 492 262 Z';
  const snout =
    'M120 250 C112 176 200 150 310 150 C420 150 508 176 500 250 C498 304 410 312 310 312 C210 312 122 304 120 250 Z';
  // Their height follows the curve of the snout: 206, 196, 192 and 190.
  const scales = [168, 204, 240, 276].map((x, n) => circle(x, 196 + [10, 0, -4, -6][n], 7, shade(HIDE, 0.86))).join('');
  // The upper edges sink from 286 to 304 towards the middle, along the lip. The third tooth is
  // gold, and after mirroring there is one on either side.
  const upper = [152, 190, 228, 266].map((x, n) => tooth(x, 286 + [0, 9, 15, 18][n], 15, n === 2 ? GOLD : '#ffffff'));
  // These point upwards: the first has its foot at 342 and its tip at 318, and the next two lie 7
  // lower each.
  const lower = [172, 210, 248].map((x, n) =>
    at(
      0,
      0,
      polygon(
        [
          [x - 11, 342 + 7 * n],
          [x + 11, 342 + 7 * n],
          [x, 318 + 7 * n],
        ],
        '#fff6dc',
      ),
    ),
  );
  const shine = gradient(
    [
      [0, '#ffffff', 0.42],
      [1, '#ffffff', 0],
    ],
    'radial',
  );
  // The mouth is built from the inside out: jaw, throat, lower teeth, tongue, upper teeth, and
  // then the snout, which hides the roots of the upper teeth. The eyes and the hat come last
  // because they overlap the head.
  return (
    moulded(path('M150 130 C190 92 430 92 470 130 L500 250 L120 250 Z', HIDE), 14, DEEP) +
    moulded(path(jaw, BELLY), 16, '#2f6a3c') +
    path('M140 276 C190 326 430 326 480 276 L470 318 C420 352 200 352 150 318 Z', '#7a2238') +
    both(lower.join('')) +
    group(
      ellipse(310, 352, 62, 26, '#e8607a') + path('M310 334V374', 'none', { stroke: '#b83a58', 'stroke-width': 4 }),
      'translate(0 -34)',
    ) +
    raised(moulded(both(upper.join('')), 4, '#6b4a5a') + moulded(path(snout, HIDE), 18, DEEP), 8, '#2a0a1c', 0.55) +
    shine.define +
    ellipse(286, 204, 130, 26, shine.fill) +
    both(scales + moulded(ellipse(266, 232, 24, 17, HIDE), 5, DEEP) + ellipse(267, 234, 13, 8, INK)) +
    both(eye(isBeaten)) +
    hat()
  );
}

/**
 * Placed by hand on the mirrored eye at 414, since a pass through both would give him two. Its
 * radius of 46 leaves room around the white, which has 39.
 */
const monocle = (): Svg =>
  circle(414, 162, 42, '#d8f2ff', { 'fill-opacity': 0.16 }) +
  path('M388 150 Q396 130 416 126 L402 178 Q386 172 388 150 Z', '#ffffff', { 'fill-opacity': 0.3 }) +
  raised(
    moulded(circle(414, 162, 46, 'none', { stroke: GOLD, 'stroke-width': 11 }), 3, '#8a3d00') +
      line('M456 178 C500 240 496 330 452 392', GOLD, 5),
    5,
  );

/**
 * The monocle goes on top of the head, and its chain falls over the suit.
 */
const figure = (): Svg => suit() + head(false) + monocle();

/**
 * The same suit, but the head has sunk and tilted and the monocle is gone.
 */
const beaten = (): Svg => {
  // The middles of the stars. Half of an icon's 68 is taken off when they are drawn.
  const stars: Point[] = [
    [120, 96],
    [200, 44],
    [430, 40],
    [508, 104],
  ];
  // SVG works through a transform from right to left: the head is first turned by 7 degrees around
  // 310, 260 and then lowered by 64. The plaster turns around its own middle, 286, 273.
  return (
    suit() +
    group(head(true), 'translate(0 64) rotate(-7 310 260)') +
    group(rect(240, 260, 92, 26, '#ffe6cc', 12) + rect(272, 262, 28, 22, '#f3c9a0', 4), 'rotate(-14 286 273)') +
    raised(stars.map(([x, y]) => icon('star', x - 34, y - 34, 68)).join(''), 5)
  );
};

// ── In a fight he sits opposite the player's own portrait ──────────────────────────────────────────────────────────

const half = picture(360, 440, () => at(-12, 136, figure(), 0.62));
/**
 * At 0.27 the middle line of the figure falls on 310 × 0.27 - 26, about 58, which is half of 116.
 * A new scale needs a new shift.
 */
const portrait = picture(116, 116, () =>
  clipped(rect(0, 0, 116, 116, '#ffffff', 20), rect(0, 0, 116, 116, '#c95a63') + at(-26, 8, figure(), 0.27)),
);

// ── The town ───────────────────────────────────────────────────────────────────────────────────────────────────────

const TOWERS = [96, 150, 118, 190, 142, 210, 128, 176, 110, 198, 134, 160, 104];

function dusk(): Svg {
  const sky = gradient([
    [0, '#2a1a52'],
    [0.45, '#8a2f5f'],
    [0.8, '#f0764a'],
    [1, '#ffc07a'],
  ]);
  // Sixteen wedges from one point, each 0.2 radians wide in steps of about 0.39, so light and gap
  // are nearly equal. A reach of 800 is well past the farthest corner, some 419 away.
  const rays = Array.from({ length: 16 }, (_, n) => {
    const edge = (turn: number): Point => [329 + 800 * Math.cos(turn), 260 + 800 * Math.sin(turn)];
    const from = (n / 16) * 2 * Math.PI;
    return polygon([[329, 260], edge(from), edge(from + 0.2)], '#ffe2a6', { 'fill-opacity': 0.09 });
  });
  // The first tower, 96 high, starts at 284 and goes on to 510, below the ground line, so no gap
  // can open there. Thirteen of them in steps of 52 fill the width of 658.
  const towers = TOWERS.map((high, n) =>
    rect(n * 52 - 6, GROUND - high - 120, 46, high + 130, '#4b1f4f', 4, { 'fill-opacity': 0.55 }),
  );
  return clipped(
    rect(0, 0, CITY, GROUND, '#ffffff', 20),
    sky.define +
      rect(0, 0, CITY, GROUND, sky.fill) +
      rays.join('') +
      circle(329, 260, 190, '#ffd98f', { 'fill-opacity': 0.2 }) +
      towers.join(''),
  );
}

/** Roofs with lit windows, over which he leans. */
function roofs(): Svg {
  // The same thirteen heights as in the sky, flattened to 0.42: a tower of 96 has its roof at
  // about 78, one of 210 at about 30. Changing the list alters both pictures.
  const houses = TOWERS.map((high, n) => {
    const [x, y] = [n * 52 - 8, 118 - high * 0.42];
    const wall = [palette.frame, '#2f4d7c', '#3b3f78'][n % 3];
    // Two columns and four rows. A window is dark when the sum divides by 4, which scatters them
    // without chance, so the picture is the same every time: in the first house windows 0 and 4
    // are dark.
    const windows = Array.from({ length: 8 }, (_, w) =>
      rect(
        x + 9 + (w % 2) * 20,
        y + 12 + Math.floor(w / 2) * 20,
        11,
        11,
        (w * 7 + n * 3) % 4 ? '#ffdf8a' : shade(wall, 0.7),
        2,
      ),
    );
    return rect(x, y, 50, 130, wall, 4) + rect(x - 3, y - 5, 56, 9, shade(wall, 1.3), 3) + windows.join('');
  });
  // Houses are 130 high and run out below. The clip is square at the top and rounded by 20 at the
  // lower corners.
  return clipped(path('M0 0 H658 V100 Q658 120 638 120 H20 Q0 120 0 100 Z', '#ffffff'), houses.join(''));
}

/**
 * Some names share one recipe, as the two halves and the two portraits do. Half and beaten half
 * use the same shift and scale, so that one can take the other's place without a jump. The claws
 * are drawn low on the canvas and lifted by 370 into their own strip.
 */
export const boss = pictures('FBoss', {
  PlayerHalf_Role99_png: half,
  PlayerHalf1_Role99_png: half,
  Beaten_PlayerHalf_Role99_png: picture(360, 440, () => at(-12, 136, beaten(), 0.62)),
  FRoleHead_RoleHead99_png: portrait,
  FRoleHead1_RoleHead99_png: portrait,
  FBoss_City_png: picture(CITY, GROUND, dusk),
  FBoss_Figure_png: picture(WIDTH, HEIGHT, figure),
  FBoss_Beaten_png: picture(WIDTH, HEIGHT, beaten),
  FBoss_Claws_png: picture(WIDTH, 150, () => at(0, -370, both(claw()))),
  FBoss_Front_png: picture(658, 120, roofs),
  FBoss_Veil_png: field('#1d1733', 20, { opacity: 0.82 }),
  FBoss_All_png: picture(92, 92, () => icon('handshake', 0, 0, 92)),
  FBoss_Duel_png: iconPicture('crossed-swords', 46),
  FBoss_Return_png: iconPicture('alarm-clock', 46),
  FBoss_Score_png: picture(46, 46, () => icon('sports-medal', 0, 0, 46)),
  FBoss_Add_png: roundButton(
    52,
    palette.green,
    (middle) =>
      stroke(
        [
          [middle - 11, middle],
          [middle + 11, middle],
        ],
        '#ffffff',
        7,
      ) +
      stroke(
        [
          [middle, middle - 11],
          [middle, middle + 11],
        ],
        '#ffffff',
        7,
      ),
  ),
  FBoss_Hoard_png: poster(palette.red, () => at(424, 18, figure(), 0.37) + icon('money-bag', 398, 104, 84)),
  FBoss_Glory_png: hosted('#7a55d0', eventHosts.champion, ['trophy', 'sports-medal'], ['stadium', 'stadium']),
});

/** Among the events of the day, where nothing else of his is shown. */
export const bossToday = pictures('FBossToday', {
  DailyActivity_ItemBg3_jpg: poster('#5b4aa8', () => at(424, 18, figure(), 0.37) + icon('bomb', 398, 112, 72)),
});
