import { mix, palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { poster } from '../paint/poster.ts';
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
  starPoints,
  stroke,
  type Svg,
} from '../paint/svg.ts';
import { field, iconPicture, roundButton } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

// Baron Croc, who would like to own the whole town: a crocodile in top hat and pinstripes, as tall as its towers.

const [WIDTH, HEIGHT] = [620, 490];
const [CITY, GROUND] = [658, 500];
const [HIDE, BELLY, SUIT, GOLD, INK] = ['#4f9d55', '#a9cf7c', '#3d2a63', '#ffc53d', '#1d1733'];
const mirrored = (drawing: Svg): Svg => group(drawing, `translate(${WIDTH} 0) scale(-1 1)`);
const both = (drawing: Svg): Svg => drawing + mirrored(drawing);
const line = (d: string, colour: string, width: number): Svg =>
  path(d, 'none', { stroke: colour, 'stroke-width': width, 'stroke-linecap': 'round', 'stroke-linejoin': 'round' });

function suit(): Svg {
  const shoulders = 'M-10 530 C0 390 70 318 190 300 L430 300 C550 318 620 390 630 530 Z';
  const stripes = Array.from({ length: 22 }, (_, n) =>
    rect(8 + n * 29, 280, 3, 260, '#ffffff', 0, { 'fill-opacity': 0.1 }),
  );
  return (
    clipped(path(shoulders, '#ffffff'), rect(-20, 270, 660, 270, SUIT) + stripes.join('')) +
    path('M232 300 L310 470 L388 300 Z', '#f4f1fb') +
    path('M292 322 L328 322 L340 440 L310 486 L280 440 Z', palette.red) +
    path('M288 306 L332 306 L324 332 L296 332 Z', shade(palette.red, 0.8)) +
    both(path('M232 296 L306 486 L236 430 L252 408 L196 366 Z', shade(SUIT, 1.18))) +
    line('M206 398 C240 470 380 470 414 398', GOLD, 7) +
    circle(310, 456, 25, GOLD, { stroke: shade(GOLD, 0.7), 'stroke-width': 4 }) +
    icon('crown', 294, 439, 32)
  );
}

/** One claw on the town's roofs. */
const claw = (): Svg =>
  ellipse(92, 436, 76, 44, HIDE) +
  ellipse(92, 426, 62, 28, mix(HIDE, '#ffffff', 0.16)) +
  [36, 74, 112, 148]
    .map((x, n) => {
      const y = 452 + [0, 12, 12, 0][n];
      return (
        ellipse(x, y, 21, 27, HIDE) +
        polygon(
          [
            [x - 11, y + 16],
            [x + 11, y + 16],
            [x, y + 46],
          ],
          '#fff6dc',
        )
      );
    })
    .join('') +
  rect(12, 380, 150, 26, '#f4f1fb', 10) +
  circle(36, 393, 6, GOLD);

const tooth = (x: number, y: number, size: number, colour = '#ffffff'): Svg =>
  polygon(
    [
      [x - size, y],
      [x + size, y],
      [x, y + 2.1 * size],
    ],
    colour,
  );

function hat(): Svg {
  return (
    path('M232 108 L222 14 C270 0 350 0 398 14 L388 108 Z', INK) +
    path('M230 84 L390 84 L388 112 L232 112 Z', palette.red) +
    path('M238 20 L246 80 L262 80 L254 16 Z', '#ffffff', { 'fill-opacity': 0.14 }) +
    ellipse(310, 112, 124, 19, INK) +
    ellipse(310, 107, 124, 16, mix(INK, '#ffffff', 0.14)) +
    icon('coin', 290, 78, 40)
  );
}

function eye(isBeaten: boolean): Svg {
  const socket = circle(206, 164, 52, HIDE) + circle(206, 162, 38, '#fffbe6');
  if (isBeaten) return socket + line('M190 146 L222 178 M222 146 L190 178', INK, 10);
  return (
    socket +
    circle(214, 166, 25, GOLD) +
    ellipse(216, 166, 7, 23, INK) +
    circle(206, 154, 6, '#ffffff') +
    // A heavy lid, drawn down towards the nose.
    path('M148 118 C182 96 246 116 262 158 C232 138 186 134 156 152 Z', shade(HIDE, 0.74))
  );
}

function head(isBeaten: boolean): Svg {
  const jaw = 'M128 262 C128 350 214 376 310 376 C406 376 492 350 492 262 Z';
  const snout =
    'M120 250 C112 176 200 150 310 150 C420 150 508 176 500 250 C498 304 410 312 310 312 C210 312 122 304 120 250 Z';
  const scales = [168, 204, 240, 276].map((x, n) => circle(x, 196 + [10, 0, -4, -6][n], 7, shade(HIDE, 0.86))).join('');
  const upper = [152, 190, 228, 266].map((x, n) => tooth(x, 286 + [0, 9, 15, 18][n], 15, n === 2 ? GOLD : '#ffffff'));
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
  return (
    path('M150 130 C190 92 430 92 470 130 L500 250 L120 250 Z', HIDE) +
    path(jaw, BELLY) +
    path('M140 276 C190 326 430 326 480 276 L470 318 C420 352 200 352 150 318 Z', '#7a2238') +
    both(lower.join('')) +
    path(snout, HIDE) +
    path(
      'M150 226 C170 184 260 172 310 172 C360 172 450 184 470 226 C420 202 200 202 150 226 Z',
      mix(HIDE, '#ffffff', 0.2),
    ) +
    both(scales + ellipse(266, 232, 15, 10, INK) + upper.join('')) +
    both(eye(isBeaten)) +
    hat()
  );
}

const monocle = (): Svg =>
  circle(414, 162, 45, 'none', { stroke: GOLD, 'stroke-width': 9 }) +
  line('M456 178 C500 240 496 330 452 392', GOLD, 4);

const figure = (): Svg => suit() + head(false) + monocle();

const beaten = (): Svg => {
  const stars: Point[] = [
    [120, 96],
    [200, 44],
    [430, 40],
    [508, 104],
  ];
  return (
    suit() +
    group(head(true), 'translate(0 64) rotate(-7 310 260)') +
    group(rect(240, 260, 92, 26, '#ffe6cc', 12) + rect(272, 262, 28, 22, '#f3c9a0', 4), 'rotate(-14 286 273)') +
    stars.map(([x, y]) => polygon(starPoints(x, y, 26, 11), GOLD)).join('')
  );
};

// ── In a fight he sits opposite the player's own portrait ──────────────────────────────────────────────────────────

const half = picture(360, 440, () => at(-12, 136, figure(), 0.62));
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
  const rays = Array.from({ length: 16 }, (_, n) => {
    const edge = (turn: number): Point => [329 + 800 * Math.cos(turn), 260 + 800 * Math.sin(turn)];
    const from = (n / 16) * 2 * Math.PI;
    return polygon([[329, 260], edge(from), edge(from + 0.2)], '#ffe2a6', { 'fill-opacity': 0.09 });
  });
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
  const houses = TOWERS.map((high, n) => {
    const [x, y] = [n * 52 - 8, 118 - high * 0.42];
    const wall = [palette.frame, '#2f4d7c', '#3b3f78'][n % 3];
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
  return clipped(path('M0 0 H658 V100 Q658 120 638 120 H20 Q0 120 0 100 Z', '#ffffff'), houses.join(''));
}

export const boss = pictures('FBoss', {
  PlayerHalf_Role99_png: half,
  PlayerHalf1_Role99_png: half,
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
  FBoss_Glory_png: poster('#7654c8', () => icon('trophy', 476, 22, 150) + icon('sparkles', 430, 20, 54)),
});

/** Among the events of the day, where nothing else of his is shown. */
export const bossToday = pictures('FBossToday', {
  DailyActivity_ItemBg3_jpg: poster('#5b4aa8', () => at(424, 18, figure(), 0.37) + icon('bomb', 398, 112, 72)),
});
