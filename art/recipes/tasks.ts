import { board, corkBoard, cupboard, note, plank, shelf, tape } from '../paint/boards.ts';
import { palette, shade } from '../paint/colour.ts';
import { lit } from '../paint/icon.ts';
import { circle, ellipse, gradient, group, path, polygon, rect, starPoints, stroke, type Svg } from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const GOLD = palette.yellow;
const DARK_GOLD = '#d9920f';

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

export const taskIcons = pictures('FTaskIcon', {
  FTaskIcon_Plate_png: picture(
    96,
    96,
    () => {
      const ground = gradient(
        [
          [0, '#e9f7ff'],
          [1, '#8fcbf0'],
        ],
        'across',
      );
      return (
        ground.define +
        rect(0, 4, 96, 92, '#4f8fbd', 24) +
        rect(0, 0, 96, 91, '#ffffff', 24) +
        rect(4, 4, 88, 83, ground.fill, 20)
      );
    },
    { grid: [30, 30, 36, 36] },
  ),
  ...Object.fromEntries(Object.entries(ICONS).map(([key, name]) => [`FTaskIcon_${key}_png`, iconPicture(name, 72)])),
});

const seal = (x: number, y: number, r: number, colour: string): Svg =>
  polygon(starPoints(x, y, r, r * 0.86, 14), shade(colour, 0.82)) + circle(x, y, r * 0.74, colour);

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

/** A sheet with a golden border, two lines to sign on and a seal between them. */
const contract = (): Svg =>
  rect(6, 10, 560, 546, '#e3cfa2', 18) +
  rect(6, 2, 560, 546, '#fff8e3', 18) +
  rect(24, 20, 524, 510, 'none', 10, { stroke: '#e2b95c', 'stroke-width': 4 }) +
  rect(33, 29, 506, 492, 'none', 6, { stroke: '#efd9a4', 'stroke-width': 2 }) +
  rect(92, 226, 388, 134, '#fdeec2', 18) +
  [52, 340].map((x) => rect(x, 469, 180, 2, '#c9a765')).join('') +
  polygon(
    [
      [268, 460],
      [286, 470],
      [272, 512],
      [264, 500],
      [252, 504],
    ],
    '#c23a4c',
  ) +
  polygon(
    [
      [304, 460],
      [286, 470],
      [300, 512],
      [308, 500],
      [320, 504],
    ],
    '#c23a4c',
  ) +
  lit(seal(286, 444, 40, '#e5505f'), 246, 404, 80) +
  polygon(starPoints(286, 445, 20, 9), '#ffe2a0');

export const mainTasks = pictures('FTaskMain', {
  FTask_Suggest_png: picture(
    40,
    40,
    () => seal(20, 20, 20, palette.red) + polygon(starPoints(20, 21, 11, 5), '#ffffff'),
  ),
  FTask_Contract_png: picture(572, 560, contract),
  FTask_Note0_png: note(316, 396, -1.1, palette.red),
  FTask_Note1_png: note(316, 396, 0.9, palette.blue),
});

/** What the tasks are pinned to, and where the medals stand. */
export const taskBoard = pictures('FTaskBoard', { FRoom_CorkWalls_png: board(corkBoard) }, { scale: 1, gray: false });
export const trophyCase = pictures(
  'FTrophyCase',
  { FRoom_TrophyWalls_png: board(cupboard('#2a70c8', 6)) },
  { scale: 1, gray: false },
);

const chestBody = (wood: string, metal: string): Svg =>
  ellipse(42, 77, 36, 6, '#163a5c', { opacity: 0.18 }) +
  rect(9, 42, 66, 34, shade(wood, 0.85), 6) +
  [16, 60].map((x) => rect(x, 42, 8, 34, metal)).join('') +
  rect(7, 40, 70, 7, shade(metal, 0.85), 3);

const shutChest = (wood: string, metal: string): Svg =>
  path('M9 42 V32 Q9 14 28 14 H56 Q75 14 75 32 V42 Z', wood) +
  path('M16 42 V19 Q19 16 24 14.500 V42 Z M68 42 V19 Q65 16 60 14.500 V42 Z', metal) +
  chestBody(wood, metal) +
  rect(34, 35, 16, 20, shade(metal, 1.3), 4, { stroke: shade(metal, 0.7), 'stroke-width': 2 }) +
  circle(42, 44, 3, shade(metal, 0.5));

const openChest = (wood: string, metal: string): Svg =>
  rect(11, 10, 62, 32, shade(wood, 0.9), 9) +
  rect(17, 16, 50, 26, shade(wood, 0.55), 5) +
  chestBody(wood, metal) +
  circle(66, 64, 14, palette.green, { stroke: '#ffffff', 'stroke-width': 3 }) +
  tick(66, 64, 7);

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
  FTaskCenter_Shelf_png: shelf(64, '#c98a4b'),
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

export const taskEffect = pictures('FTaskEffect', {
  FTaskEffect_Laurel_png: picture(360, 240, () => {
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
    return (
      [leaf, gold, green].map(({ define }) => define).join('') +
      branch(leaf.fill) +
      group(branch(leaf.fill), 'translate(360 0) scale(-1 1)') +
      polygon(starPoints(180, 116, 78, 68, 16), '#94540f') +
      polygon(starPoints(180, 111, 78, 68, 16), gold.fill) +
      circle(180, 111, 62, '#fff3b8', { 'fill-opacity': 0.5 }) +
      circle(180, 113, 53, '#17683c') +
      circle(180, 111, 52, green.fill) +
      tick(180, 111, 26)
    );
  }),
});
