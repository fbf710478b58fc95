import type { NineGrid } from '../../src/engine/resource/format.ts';
import { mix, palette, shade } from '../paint/colour.ts';
import { badge, icon, solid } from '../paint/icon.ts';
import { circle, clipped, ellipse, gradient, path, polygon, rect, stroke, type Point } from '../paint/svg.ts';
import {
  arrow,
  bar,
  button,
  card,
  darkPlate,
  field,
  iconPicture,
  inner,
  pill,
  roundButton,
  sign,
  tab,
  track,
  verdictSign,
} from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const { yellow, blue, green, red, violet, yellowText } = palette;

const cross = sign(
  50,
  '#ffffff',
  7,
  [
    [-0.2, -0.2],
    [0.2, 0.2],
  ],
  [
    [-0.2, 0.2],
    [0.2, -0.2],
  ],
);
const back = sign(50, yellowText, 7, [
  [0.1, -0.24],
  [-0.13, 0],
  [0.1, 0.24],
]);
const plus = (size: number, colour: string) =>
  sign(
    size,
    colour,
    size * 0.13,
    [
      [-0.24, 0],
      [0.24, 0],
    ],
    [
      [0, -0.24],
      [0, 0.24],
    ],
  );
/** At the end of a row that leads on. */
const onwards = sign(40, '#ffffff', 6, [
  [-0.08, -0.2],
  [0.12, 0],
  [-0.08, 0.2],
]);
const tick = sign(40, '#ffffff', 6.5, [
  [-0.22, 0.02],
  [-0.06, 0.18],
  [0.22, -0.16],
]);
const minus = (size: number, colour: string) =>
  sign(size, colour, size * 0.13, [
    [-0.24, 0],
    [0.24, 0],
  ]);

const smallCross = sign(
  40,
  '#ffffff',
  6.5,
  [
    [-0.16, -0.16],
    [0.16, 0.16],
  ],
  [
    [-0.16, 0.16],
    [0.16, -0.16],
  ],
);
const verdict = (colour: string, drawing: (middle: number) => string) =>
  picture(40, 40, () => {
    const face = gradient([
      [0, shade(colour, 1.3)],
      [1, colour],
    ]);
    return face.define + circle(20, 20, 20, shade(colour, 0.72)) + circle(20, 19, 18.5, face.fill) + drawing(19.5);
  });

/** Ground of an item: a light plate, sunk into a thick coloured rim. */
const plate = (size: number, rim: string, fill: string) =>
  picture(
    size,
    size,
    () =>
      rect(0, 0, size, size, shade(rim, 0.68), size * 0.16) +
      rect(0, 0, size, size - 5, shade(rim, 1.3), size * 0.16) +
      rect(0, 3, size, size - 8, rim, size * 0.15) +
      rect(5, 5, size - 10, size - 15, mix(fill, rim, 0.5), size * 0.12) +
      rect(5, 8, size - 10, size - 18, fill, size * 0.12),
    { grid: inner(size, size, Math.ceil(size * 0.2)) },
  );

/** A track with its knob at one end; what lies between stretches. */
const switchPicture = (track: string, isOn: boolean) =>
  picture(
    112,
    56,
    () => {
      const x = isOn ? 84 : 28;
      return (
        rect(0, 0, 112, 56, shade(track, 0.86), 28) +
        rect(2, 4, 108, 50, track, 25) +
        circle(x, 30, 22, palette.edge, { 'fill-opacity': 0.18 }) +
        circle(x, 28, 22, '#ffffff')
      );
    },
    { grid: [54, 26, 4, 4] },
  );

/** The ground of a prize: sunk into a thick rim, with light in the middle, and rays of it behind the best. */
const prizeGround = (rim: string, light: string, deep: string, rays = 0) =>
  picture(112, 112, () => {
    const ground = gradient(
      [
        [0, light],
        [0.45, mix(light, deep, 0.35)],
        [1, deep],
      ],
      'radial',
    );
    const edge = gradient([
      [0, shade(rim, 1.45)],
      [0.5, rim],
    ]);
    const end = (turn: number): Point => [
      56 + 90 * Math.cos(turn * 2 * Math.PI),
      54 + 90 * Math.sin(turn * 2 * Math.PI),
    ];
    const beams = Array.from({ length: rays }, (_, n) =>
      polygon([[56, 54], end(n / rays), end((n + 0.5) / rays)], '#ffffff', { 'fill-opacity': 0.3 }),
    );
    return (
      ground.define +
      edge.define +
      rect(0, 0, 112, 112, shade(rim, 0.66), 18) +
      rect(0, 0, 112, 107, edge.fill, 18) +
      rect(5, 5, 102, 97, shade(deep, 0.8), 13) +
      clipped(rect(5, 8, 102, 94, '#ffffff', 13), rect(5, 5, 102, 99, ground.fill) + beams.join(''))
    );
  });

/** The level bar sets this grid by itself when it changes colour. */
const levelBar = { width: 28, grid: [13, 11, 2, 3] as NineGrid };

/** Frames, fields, tabs. */
export const frames = pictures('FCommon', {
  FCommon_ListItemBg2_png: card('#fff4cf', '#f7ab28'),
  FCommon_ListItemSelBg_png: card('#e3f4ff', blue),
  FCommon_ListItemSelBg2_png: card('#fff1c2', yellow),
  FCommon_TabSelMid_png: tab(shade(palette.tabOff, 1.15), 100, 64),
  Gray_FCommon_TabSelMid_png: tab('#4a5a66'),
  FCommon_Toast_png: picture(
    48,
    48,
    () =>
      rect(0, 0, 48, 48, palette.edge, 20, { 'fill-opacity': 0.9 }) +
      rect(1.5, 1.5, 45, 45, 'none', 18.5, { stroke: '#ffffff', 'stroke-width': 1.5, 'stroke-opacity': 0.28 }),
    { grid: inner(48, 48, 22) },
  ),
  FCommon_Tip_png: field('#fffaf0', 16, { border: '#e5a93c', borderWidth: 4 }),
  FCommon_MenuBg_png: darkPlate(palette.frame, palette.edge, 16),
  FCommon_MenuRow_png: field(palette.head, 12),
  /** White paper that lies a little lower than the page. */
  FCommon_Input_png: picture(
    40,
    40,
    () =>
      rect(0, 0, 40, 40, '#1f2f4c', 14, { 'fill-opacity': 0.24 }) +
      rect(2.5, 2.5, 35, 35, '#dfe6ee', 11.5) +
      rect(2.5, 5, 35, 32.5, '#ffffff', 11),
    { grid: inner(40, 40, 16) },
  ),
  FCommon_Split1_png: picture(16, 2, () => rect(0, 0, 16, 2, '#6f8aa6', 0, { 'fill-opacity': 0.36 }), {
    grid: [4, 0, 8, 2],
  }),
});

/** Buttons, boxes and other things to press. */
export const controls = pictures('FCommon', {
  FCommon_ButtonBlue_png: button(220, 80, blue),
  FCommon_ButtonYellow_png: button(220, 80, yellow),
  FCommon_ButtonRed_png: button(220, 80, red),
  FCommon_ButtonGreen_png: button(220, 80, green),
  FCommon_ButtonMBlue_png: button(180, 70, blue),
  FCommon_ButtonMYellow_png: button(180, 70, yellow),
  FCommon_ButtonMRed_png: button(180, 70, red),
  FCommon_ButtonMGreen_png: button(180, 70, green),
  FCommon_ButtonSBlue_png: button(140, 62, blue),
  FCommon_ButtonSYellow_png: button(140, 62, yellow),
  FCommon_ButtonSRed_png: button(140, 62, red),
  FCommon_ButtonSGreen_png: button(140, 62, green),
  Gray_FCommon_Button_png: button(180, 70, '#a3adb4'),

  FCommon_Back_png: roundButton(60, yellow, back),
  FCommon_Close_png: roundButton(60, red, cross),
  FCommon_Help_png: roundButton(
    48,
    blue,
    (m) =>
      stroke(
        [
          [m - 7, m - 6],
          [m - 5, m - 11],
          [m, m - 13],
          [m + 6, m - 11],
          [m + 7, m - 6],
          [m + 4, m - 1],
          [m, m + 2],
          [m, m + 5],
        ],
        '#ffffff',
        5,
      ) + circle(m, m + 13, 3, '#ffffff'),
  ),
  FCommon_Plus_png: roundButton(56, blue, plus(56, '#ffffff')),
  FCommon_Minus_png: roundButton(56, blue, minus(56, '#ffffff')),
  FCommon_Go_png: roundButton(40, blue, onwards),
  /** Whether a condition holds. */
  FCommon_Met_png: verdict('#35b257', tick),
  FCommon_Unmet_png: verdict('#ee4a68', smallCross),
  FCommon_TextSearchBtn_png: roundButton(48, blue, (m) => icon('magnifying-glass-tilted-left', m - 14, m - 14, 28)),

  FCommon_CheckOff_png: picture(44, 44, () =>
    rect(2, 2, 40, 40, '#ffffff', 10, { stroke: palette.head, 'stroke-width': 4 }),
  ),
  FCommon_CheckOn_png: picture(
    44,
    44,
    () =>
      rect(2, 2, 40, 40, green, 10, { stroke: shade(green, 0.75), 'stroke-width': 4 }) +
      stroke(
        [
          [12, 23],
          [19, 30],
          [32, 14],
        ],
        '#ffffff',
        6,
      ),
  ),
  FCommon_RadioOff_png: picture(44, 44, () =>
    circle(22, 22, 19, '#ffffff', { stroke: palette.head, 'stroke-width': 4 }),
  ),
  FCommon_RadioOn_png: picture(
    44,
    44,
    () => circle(22, 22, 19, '#ffffff', { stroke: palette.head, 'stroke-width': 4 }) + circle(22, 22, 10, blue),
  ),
  FCommon_SwitchOn_png: switchPicture(green, true),
  FCommon_SwitchOff_png: switchPicture(palette.track, false),
  FCommon_SliderTrack_png: track(16, { colour: shade(palette.track, 0.86) }),
  FCommon_SliderFill_png: bar(yellow, 16, { gloss: true }),
  FCommon_SliderThumb_png: picture(
    48,
    48,
    () =>
      circle(24, 26, 21, palette.edge, { 'fill-opacity': 0.3 }) +
      circle(24, 23, 21, '#ffffff') +
      circle(24, 23.5, 15, shade(yellow, 0.82)) +
      circle(24, 22.5, 14.5, yellow) +
      ellipse(24, 17, 9, 5, '#ffffff', { 'fill-opacity': 0.55 }),
  ),
});

/** Those that the main screen shows come with its own sheet: it need not wait for all the others. */
export const firstSigns = pictures(
  'FMainUI',
  {
    FCommon_Add_png: roundButton(40, green, plus(40, '#ffffff')),
    FCommon_RedDot_png: picture(28, 28, () => circle(14, 14, 14, '#ffffff') + circle(14, 14, 10.5, palette.dot)),
    FCommon_Cash_png: picture(64, 64, () => solid('dollar-banknote', 0, 0, 64)),
    FCommon_Gold_png: picture(64, 64, () => solid('coin', 0, 0, 64)),
    FCommon_Silver_png: picture(64, 64, () => solid('silver-coin', 0, 0, 64)),
    FCommon_BindingGold_png: picture(64, 64, () => solid('coin', 0, 2, 62) + badge('blue-lock', 30, 1, 33)),
    /** Cash by the day, and no purse to pay from. */
    FCommon_PreIncome_png: picture(
      64,
      64,
      () => icon('tear-off-calendar', 0, 0, 54) + icon('dollar-banknote', 22, 27, 42),
    ),
    FCommon_ProgressTrack_png: track(20),
    FCommon_Progress1Green_png: bar(green, 20, { gloss: true }),
  },
  { soft: true },
);

/** Bars, badges, arrows, stars, money. */
export const signs = pictures(
  'FCommon',
  {
    FCommon_ProgressDark_png: bar(palette.edge, 20, { opacity: 0.8 }),
    FCommon_Progress1Yellow_png: bar(yellow, 20, { gloss: true }),
    FCommon_Progress1Blue_png: bar(blue, 20, { gloss: true }),
    FCommon_Progress1Red_png: bar(red, 20, { gloss: true }),
    FCommon_Progress1Violet_png: bar(violet, 20, { gloss: true }),
    FCommon_Progress2Yellow_png: bar(yellow, 12, { gloss: true }),
    FCommon_Progress2Blue_png: bar(blue, 12, { gloss: true }),
    FCommon_Progress2Red_png: bar(red, 12, { gloss: true }),
    FCommon_Progress7Green_png: bar(green, 25, { gloss: true, ...levelBar }),
    FCommon_Progress7Yellow_png: bar(yellow, 25, { gloss: true, ...levelBar }),
    FCommon_Progress7Red_png: bar(red, 25, { gloss: true, ...levelBar }),
    FCommon_Progress7Track_png: track(25, levelBar),

    FCommon_Badge_png: pill(40, 36, palette.dot),
    FCommon_Tag_png: pill(64, 36, yellow),
    FCommon_TagBlue_png: pill(64, 36, palette.plate),
    FCommon_TagOff_png: field(palette.card, 14, { border: palette.line, borderWidth: 3 }),
    FCommon_BlueSign_png: verdictSign('#7cc0e8'),
    FCommon_RedSign_png: verdictSign('#f28aa0'),

    FCommon_ArrowUp_png: arrow(32, green, 'up'),
    FCommon_ArrowDown_png: arrow(32, red, 'down'),
    FCommon_ArrowRight_png: arrow(32, blue, 'right'),
    FCommon_ArrowBalance_png: picture(32, 32, () => rect(4, 12, 24, 8, '#a9b6bf', 4)),
    FCommon_PointSC_png: picture(24, 24, () => circle(12, 12, 9, blue, { stroke: '#ffffff', 'stroke-width': 3 })),

    FCommon_IconBg168_png: plate(130, '#58abe4', '#cdeafc'),
    FCommon_IconBg168_gray_png: plate(130, '#86aed0', '#c6dcee'),
    FCommon_IconBg186_png: plate(130, '#58abe4', '#cdeafc'),
    Gray_FCommon_IconBg168_png: plate(130, '#86aed0', '#c6dcee'),
    FCommon_IconBg122_png: plate(96, '#58abe4', '#cdeafc'),
    FCommon_PrizeMoney_png: prizeGround('#3f93dc', '#d6efff', '#5fb0ee'),
    FCommon_PrizeUsual_png: prizeGround('#2fae78', '#d6f8df', '#58cd95'),
    FCommon_PrizeRare_png: prizeGround('#8460da', '#ece2ff', '#a98af0'),
    FCommon_PrizeBest_png: prizeGround('#f0960f', '#fff3b8', '#ffbe36', 10),
    FCommon_HeadBg_png: picture(
      130,
      130,
      () =>
        rect(0, 3, 130, 127, palette.edge, 26, { 'fill-opacity': 0.25 }) +
        rect(0, 0, 130, 126, '#a3d1ec', 26) +
        rect(3, 3, 124, 120, '#ffffff', 23) +
        rect(7, 7, 116, 112, '#8dcbee', 20),
      { grid: inner(130, 130, 34) },
    ),
    FCommon_PersonalCash_png: iconPicture('purse', 64),
    FCommon_Point_png: iconPicture('violet-coin', 64),
    FCommon_ThumbIcon_png: iconPicture('thumbs-up', 64),
    FCommon_TimeSign_png: iconPicture('timer-clock', 40),
    FCommon_Bubble_png: field('#ffffff', 18),
    /** Stands apart, so that a bubble of any width can point where it should. */
    FCommon_BubbleTail_png: picture(20, 18, () => path('M0 0 L10 18 L20 0 Z', '#ffffff')),
  },
  { soft: true },
);
