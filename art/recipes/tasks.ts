/*
 * Draws the task pictures as SVG text: a set of icons, the contract scene, the boards, the chests
 * and medal of the task centre, and a laurel effect. The top-level tables tie picture names to
 * recipes, and many recipes hold a function that builds its drawing from small helpers. Pieces are
 * joined with +, and SVG paints them in that order, so a later piece covers an earlier one.
 * Several drawings count on this to hide seams and lower edges, so reordering the terms changes
 * the picture.
 */
import { board, corkBoard, cupboard, note, plank, tape } from '../windows/boards.ts';
import { investor } from '../people/cast.ts';
import { palette, shade } from '../paint/colour.ts';
import { mirrored } from '../paint/form.ts';
import { lit } from '../paint/icon.ts';
import { lamp, newOffice } from '../scenery/office.ts';
import { person } from '../people/person.ts';
import { faced, framed, shine, softShadow } from '../paint/sceneParts.ts';
import { radiance } from '../paint/sunburst.ts';
import {
  at,
  circle,
  ellipse,
  gradient,
  group,
  path,
  polygon,
  rect,
  starPoints,
  stroke,
  type Svg,
} from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const GOLD = palette.yellow;
/**
 * Serves as the rim of the medal. The gold disc over it has a radius 2 smaller and sits 1 higher,
 * so 1 unit of rim shows above and 3 below, which reads as thickness.
 */
const DARK_GOLD = '#d9920f';

/**
 * A key becomes part of a picture name and its value names the icon drawn. Changing a key
 * therefore renames the picture, while changing a value only alters what is on it.
 */
const ICONS = {
  Bank: 'bank',
  Briefcase: 'briefcase',
  Car: 'racing-car',
  Chat: 'speech-balloon',
  Clan: 'handshake',
  Company: 'office-building',
  Crowd: 'shopping-cart',
  Department: 'card-file-box',
  Dividend: 'money-with-wings',
  Drawing: 'triangular-ruler',
  Gavel: 'gavel',
  Green: 'deciduous-tree',
  Hire: 'woman-office-worker',
  Honour: 'crown',
  Income: 'money-bag',
  Keeper: 'necktie',
  Land: 'world-map',
  Pledge: 'locked-with-key',
  Public: 'classical-building',
  Publicity: 'megaphone',
  Research: 'microscope',
  Restock: 'package',
  Search: 'magnifying-glass-tilted-left',
  Ship: 'ship',
  Shop: 'convenience-store',
  Skill: 'light-bulb',
  Star: 'glowing-star',
  Stock: 'chart-increasing',
  Team: 'crossed-swords',
  Training: 'graduation-cap',
  Trophy: 'trophy',
  Upgrade: 'building-construction',
};

/**
 * Bank: 'bank' turns into FTaskIcon_Bank_png with the icon at size 72. The names are built at run
 * time, so the compiler sees them as plain strings and cannot catch a misspelt one.
 */
export const taskIcons = pictures(
  'FTaskIcon',
  Object.fromEntries(Object.entries(ICONS).map(([key, name]) => [`FTaskIcon_${key}_png`, iconPicture(name, 72)])),
);

/**
 * The points swing between r and 0.86 r while the disc stops at 0.74 r, so a darker jagged rim
 * stays visible all round. With r = 36 that is 36, about 31 and 26.6.
 */
const seal = (x: number, y: number, r: number, colour: string): Svg =>
  polygon(starPoints(x, y, r, r * 0.86, 14), shade(colour, 0.82)) + circle(x, y, r * 0.74, colour);

/**
 * Here x and y are the middle of the mark, not its start. With size 7 at (66, 64) it runs (59,
 * 64), (63.9, 68.9), (73, 59.1), and the stroke is 3.5 thick.
 */
const tick = (x: number, y: number, size: number): Svg =>
  stroke(
    [
      [x - size, y],
      [x - size * 0.3, y + size * 0.7],
      [x + size, y - size * 0.7],
    ],
    '#ffffff',
    size * 0.5,
  );

/** Open towards us, and full of banknotes: 250 wide, its foot at the origin. */
function moneyCase(): Svg {
  // The paper band and the disc share the middle x + 33. The band comes last but is only 55%
  // opaque, so the disc still shows through it.
  const wad = (x: number, y: number): Svg =>
    rect(x, y, 66, 30, '#1f6b3c', 5) +
    faced('#57c27a', 'down', (fill) => rect(x + 1.5, y + 1, 63, 25, fill, 4)) +
    circle(x + 33, y + 13, 8, '#d9f7de') +
    rect(x + 24, y - 1, 18, 29, '#ffe9a6', 2, { 'fill-opacity': 0.55 });
  // Used for both the lid and the front, so the two match. The stroke is centred on the edge and
  // adds 2.5 on every side of the given size.
  const leather = (x: number, y: number, w: number, h: number): Svg =>
    faced('#a9572b', 'across', (fill) => rect(x, y, w, h, fill, 14, { stroke: '#3d1c14', 'stroke-width': 5 }));
  // The two fittings mirror each other about x = 0: one covers -118 to -92, the other 92 to 118.
  const corners = (y: number): Svg =>
    [-118, 92].map((x) => rect(x, y, 26, 20, '#ffc53d', 6, { stroke: '#6e4208', 'stroke-width': 3 })).join('');
  // Works from back to front: lid, lining, glow, two rows of wads, then the front. Wads are 66
  // wide and 67 apart, which leaves a gap of 1. The middle one is raised by 5 in the back row and
  // lowered by 4 in the front row, so the rows look hand-packed. The front begins at -64 and must
  // follow the wads, since it hides their feet, which reach down to -54 and -50.
  return (
    softShadow(0, 0, 150, 0.5) +
    leather(-116, -196, 232, 112) +
    faced('#d6a26a', 'down', (fill) => rect(-102, -182, 204, 94, fill, 8)) +
    shine(0, -116, 128, '#fff3b0', 1) +
    [-100, -33, 34].map((x, n) => wad(x, -106 + (n % 2) * -5)).join('') +
    [-100, -33, 34].map((x, n) => wad(x, -84 + (n % 2) * 4)).join('') +
    leather(-125, -64, 250, 66) +
    rect(-114, -56, 228, 6, '#ffffff', 3, { 'fill-opacity': 0.3 }) +
    corners(-22) +
    rect(-17, -68, 34, 26, '#ffd35c', 6, { stroke: '#6e4208', 'stroke-width': 3.5 }) +
    circle(0, -54, 4.5, '#6e4208')
  );
}

/** The investor at his desk, with what he brings; a sheet to sign lies before him. */
function deal(): Svg {
  const [width, height, edge] = [572, 600, 352];
  // One outline drawn twice, first as a faint shadow moved by (2, 5), then as the white bubble.
  // Its tail ends at (258, 100), to the left of the bubble.
  const says =
    'M318 18H536a22 22 0 0 1 22 22V124a22 22 0 0 1 -22 22H318a22 22 0 0 1 -22 -22V112L258 100L296 80V40a22 22 0 0 1 22 -22Z';
  // A copy, so the shared cast entry stays as it is. The overrides must come after the spread to
  // win.
  const who = { ...investor, holds: undefined, gesture: 'agrees', mood: 'beams' } as const;
  // Gives the shadow and the paper the same shape; only the shadow is moved, 8 down.
  const sheet = (fill: string, down: number, more = {}): Svg => rect(36, 396 + down, 500, 184, fill, 14, more);
  // The desk follows the investor so that it hides him from y = 352 down. The case stands at 378,
  // which puts its lid at 182, clear of the bubble that ends at 146. The ribbon tails precede the
  // seal, which covers their upper ends. The area given to lit is the square round the seal: 286 -
  // 36 = 250, 518 - 36 = 482, side 72. Move or resize the seal and these three numbers have to
  // follow.
  return framed(
    width,
    height,
    at(-20, -86, newOffice(620, 640) + lamp(112, 210, palette.head) + lamp(508, 210, palette.head)) +
      shine(150, 160, 260, '#ffe6a0', 0.75) +
      at(-20, 20, person(who), 0.88) +
      faced('#b9713a', 'down', (fill) => rect(0, edge, width, height, fill)) +
      rect(0, edge, width, 6, '#ffd9a0') +
      [430, 506, 574].map((y) => rect(0, y, width, 3, '#6e3a1a', 0, { 'fill-opacity': 0.35 })).join('') +
      at(420, edge + 26, moneyCase()) +
      path(says, '#17324a', { transform: 'translate(2 5)', 'fill-opacity': 0.35 }) +
      path(says, '#ffffff', { stroke: '#24405c', 'stroke-width': 4, 'stroke-linejoin': 'round' }) +
      sheet('#3d1c10', 8, { 'fill-opacity': 0.45 }) +
      sheet('#fff8e3', 0, { stroke: '#8a5a20', 'stroke-width': 3 }) +
      rect(46, 406, 480, 164, 'none', 8, { stroke: '#e2b95c', 'stroke-width': 4 }) +
      [64, 348].map((x) => rect(x, 534, 160, 2.5, '#c9a765')).join('') +
      polygon(
        [
          [268, 530],
          [286, 540],
          [272, 576],
          [264, 566],
          [252, 570],
        ],
        '#c23a4c',
      ) +
      polygon(
        [
          [304, 530],
          [286, 540],
          [300, 576],
          [308, 566],
          [320, 570],
        ],
        '#c23a4c',
      ) +
      lit(seal(286, 518, 36, '#e5505f'), 250, 482, 72) +
      polygon(starPoints(286, 519, 18, 8), '#ffe2a0'),
    22,
  );
}

export const mainTasks = pictures('FTaskMain', {
  FTask_Suggest_png: picture(
    40,
    40,
    () => seal(20, 20, 20, palette.red) + polygon(starPoints(20, 21, 11, 5), '#ffffff'),
  ),
  FTask_Contract_png: picture(572, 600, deal, { alone: true }),
  FTask_Note0_png: note(316, 396, -1.1, palette.red),
  FTask_Note1_png: note(316, 396, 0.9, palette.blue),
});

/** What the tasks are pinned to, and where the medals stand. */
export const taskBoard = pictures('FTaskBoard', { FRoom_CorkWalls_png: board(corkBoard) }, { scale: 1 });
export const trophyCase = pictures(
  'FTrophyCase',
  { FRoom_TrophyWalls_png: board(cupboard('#2462b8', 6)) },
  { scale: 1 },
);

/**
 * Shared by the shut and the open chest, so box, bands and foot stay in the same place when one
 * picture replaces the other. The strip at the top spans 40 to 47 and covers the seam at 42, which
 * is why both chests draw their lid first.
 */
const chestBody = (wood: string, metal: string): Svg =>
  ellipse(42, 77, 36, 6, '#163a5c', { opacity: 0.18 }) +
  rect(9, 42, 66, 34, shade(wood, 0.85), 6) +
  [16, 60].map((x) => rect(x, 42, 8, 34, metal)).join('') +
  rect(7, 40, 70, 7, shade(metal, 0.85), 3);

/**
 * The metal on the lid runs over x 16 to 24 and 60 to 68, in line with the bands of the body. The
 * lock comes after the body because it spans 35 to 55, across the seam.
 */
const shutChest = (wood: string, metal: string): Svg =>
  path('M9 42 V32 Q9 14 28 14 H56 Q75 14 75 32 V42 Z', wood) +
  path('M16 42 V19 Q19 16 24 14.500 V42 Z M68 42 V19 Q65 16 60 14.500 V42 Z', metal) +
  chestBody(wood, metal) +
  rect(34, 35, 16, 20, shade(metal, 1.3), 4, { stroke: shade(metal, 0.7), 'stroke-width': 2 }) +
  circle(42, 44, 3, shade(metal, 0.5));

/**
 * The lid stands upright behind the box, with a darker panel for its inside. The round mark
 * reaches 81.5 with half its stroke, just within the 84 of the picture.
 */
const openChest = (wood: string, metal: string): Svg =>
  rect(11, 10, 62, 32, shade(wood, 0.9), 9) +
  rect(17, 16, 50, 26, shade(wood, 0.55), 5) +
  chestBody(wood, metal) +
  circle(66, 64, 14, palette.green, { stroke: '#ffffff', 'stroke-width': 3 }) +
  tick(66, 64, 7);

/**
 * The three chests differ in colours as well as in shape, and the one that can be opened also has
 * a pale star behind it. That star is left outside lit, as is the thin ring on the badge, so both
 * keep their flat colour.
 */
export const taskCentre = pictures('FTaskCenter', {
  FTaskCenter_BoxClose_png: picture(84, 84, () => lit(shutChest('#5b9fd0', '#d5e4ec'), 0, 0, 84)),
  FTaskCenter_BoxCanOpen_png: picture(
    84,
    84,
    () => polygon(starPoints(42, 42, 42, 30, 12), '#ffe9a0') + lit(shutChest('#e5604f', GOLD), 0, 0, 84),
  ),
  FTaskCenter_BoxOpen_png: picture(84, 84, () => lit(openChest('#c79a6b', '#ecd9a8'), 0, 0, 84)),
  FTaskCenter_Badge_png: picture(
    88,
    88,
    () =>
      lit(seal(44, 44, 44, palette.orange), 0, 0, 88) +
      circle(44, 44, 32, 'none', { stroke: '#ffe2a0', 'stroke-width': 3 }),
  ),
  FTaskCenter_Activity_png: picture(
    32,
    32,
    () => seal(16, 16, 16, palette.orange) + polygon(starPoints(16, 17, 9, 4), '#fff3cf'),
  ),
  FTaskCenter_Stamp_png: picture(130, 56, () =>
    group(rect(5, 7, 120, 42, '#eaf8ee', 9, { stroke: '#5dbb63', 'stroke-width': 3 }), 'rotate(-4 65 28)'),
  ),
  FTaskCenter_Trophy_png: iconPicture('trophy', 130),
  FTaskCenter_Tape0_png: tape(-4, '#f59aa8'),
  FTaskCenter_Tape1_png: tape(3, '#7fc6ee'),
  FTaskCenter_Plank_png: plank('#a9622d'),
  FTaskCenter_Medal_png: picture(96, 108, () =>
    lit(
      polygon(
        [
          [22, 70],
          [46, 80],
          [34, 108],
          [27, 97],
          [12, 99],
        ],
        palette.red,
      ) +
        polygon(
          [
            [74, 70],
            [50, 80],
            [62, 108],
            [69, 97],
            [84, 99],
          ],
          palette.red,
        ) +
        circle(48, 47, 45, DARK_GOLD) +
        circle(48, 46, 43, GOLD) +
        circle(48, 46, 36, '#fff3d2'),
      0,
      0,
      108,
    ),
  ),
  Item_199_png: iconPicture('wrapped-gift', 64),
});

/** One half of a laurel wreath about (180, 130), from its foot up the left side. */
const branch = (fill: string): Svg =>
  Array.from({ length: 7 }, (_, n) =>
    group(
      [
        [-24, 238, 27, 12],
        [34, 223, 24, 11],
      ]
        .map(([turn, y, long, thick]) =>
          group(
            ellipse(166, y, long, thick, fill, { stroke: '#1d6b3a', 'stroke-width': 2 }) +
              ellipse(162, y - thick * 0.35, long * 0.6, thick * 0.25, '#e9ffd0', { 'fill-opacity': 0.65 }),
            `rotate(${turn} 180 232)`,
          ),
        )
        .join(''),
      `rotate(${20 + n * 19} 180 130)`,
    ),
  ).join('');

export const taskEffect = pictures(
  'FTaskEffect',
  {
    FTaskEffect_Laurel_png: picture(560, 560, () => {
      const leaf = gradient([
        [0, '#b6ea7a'],
        [0.5, '#5cc05f'],
        [1, '#2c8a4a'],
      ]);
      const gold = gradient(
        [
          [0, '#fff6cc'],
          [0.45, GOLD],
          [1, '#c47a1a'],
        ],
        'across',
      );
      const green = gradient(
        [
          [0, '#a4f0a8'],
          [0.6, '#3fbf70'],
          [1, '#1c8a50'],
        ],
        'across',
      );
      // The definitions have to be part of the drawing, or the gradient fills would refer to
      // nothing; the one for the leaves serves both halves. The second half is the first mirrored
      // within a width of 360, which fits because the branch is built about x = 180. Enlarged,
      // that middle lands on 55 + 180 * 1.25 = 280, the centre of the rays.
      return (
        [leaf, gold, green].map(({ define }) => define).join('') +
        radiance(280, 280, 280) +
        at(
          55,
          130,
          branch(leaf.fill) +
            mirrored(360, branch(leaf.fill)) +
            polygon(starPoints(180, 116, 78, 68, 16), '#94540f') +
            polygon(starPoints(180, 111, 78, 68, 16), gold.fill) +
            circle(180, 111, 62, '#fff3b8', { 'fill-opacity': 0.5 }) +
            circle(180, 113, 53, '#17683c') +
            circle(180, 111, 52, green.fill) +
            tick(180, 111, 26),
          1.25,
        )
      );
    }),
  },
  { scale: 1.25, soft: true },
);
