import { banner } from '../paint/banners.ts';
import { paperClip } from '../windows/boards.ts';
import { glowing } from '../scenery/clanRooms.ts';
import { mix, palette, shade, talents } from '../paint/colour.ts';
import { starStage } from '../scenery/fame.ts';
import { gathering } from '../people/gathering.ts';
import { icon } from '../paint/icon.ts';
import { medallion } from '../scenery/medallion.ts';
import { halfFigure, portrait, someSky } from '../people/people.ts';
import { type Person, person } from '../people/person.ts';
import { framed, hours, shine, softShadow, townAt } from '../paint/sceneParts.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  path,
  polygon,
  rect,
  starPoints,
  stroke,
  times,
  type Svg,
} from '../paint/svg.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { arrow, iconPicture } from '../paint/widgets.ts';
import { guests, staff } from '../people/workforce.ts';
import { numbered, picture, pictures, type Recipe } from '../recipe.ts';

const { blue, green, violet, orange, red, yellow } = palette;

export const staffGuests = pictures(
  'StaffGuests',
  Object.fromEntries(Object.entries(guests).map(([head, who]) => [`StaffHalf_${head}_png`, halfFigure(who)])),
  { scale: 0.9, soft: true },
);

export const staffIcons = pictures(
  'StaffIcons',
  Object.fromEntries(
    [...staff.map((who, n) => [n + 1, who] as const), ...Object.entries(guests)].map(([head, who]) => [
      `${head}-icon_png`,
      portrait(who, 116, someSky(Number(head))),
    ]),
  ),
  { scale: 1.5, soft: true },
);

// ── Skills ─────────────────────────────────────────────────────────────────────────────────────────────────────────

const TRADES = [
  'cooking',
  'shopping-bags',
  'bellhop-bell',
  'framed-picture',
  'artist-palette',
  'scissors',
  'wrench',
  'microphone',
  'stethoscope',
  'delivery-truck',
];
const MANAGEMENT = [
  'crown',
  'handshake',
  'money-bag',
  'light-bulb',
  'megaphone',
  'package',
  'balance-scale',
  'microscope',
  'bar-chart',
  'graduation-cap',
];

const socket = (size: number, colour: string): Svg => {
  const face = gradient([
    [0, mix(colour, '#ffffff', 0.86)],
    [1, mix(colour, '#ffffff', 0.4)],
  ]);
  return (
    face.define +
    rect(0, 0, size, size, shade(colour, 0.62), size * 0.25) +
    rect(0, 0, size, size - 5, colour, size * 0.24) +
    rect(4, 4, size - 8, size - 13, face.fill, size * 0.2) +
    rect(size * 0.2, 7, size * 0.6, 4, '#ffffff', 2, { 'fill-opacity': 0.8 })
  );
};

const skillIcons = (firstId: number, things: string[], colour: string) =>
  numbered(things.length, (n) => [
    [`FStaffSkill_${firstId + n}_png`, picture(96, 96, () => socket(96, colour) + icon(things[n - 1], 12, 9, 72))],
  ]);

export const staffSkills = pictures('FStaffSkill', {
  ...skillIcons(100, TRADES, blue),
  ...skillIcons(200, MANAGEMENT, green),
  /** A shallow place in whatever card it lies on: the skills that he has are what is to be seen. */
  FStaffSkill_Empty_png: picture(
    96,
    96,
    () =>
      rect(12, 14, 72, 72, '#ffffff', 18, { 'fill-opacity': 0.8 }) +
      rect(12, 11, 72, 72, '#24577f', 18, { 'fill-opacity': 0.2 }) +
      rect(14, 15, 68, 67, '#eef6fa', 16, { 'fill-opacity': 0.72 }),
  ),
  FStaffSkill_GreenBg_png: picture(122, 122, () => socket(122, green)),
  FStaff_Score_png: iconPicture('sports-medal', 60),
});

// ── The screens ────────────────────────────────────────────────────────────────────────────────────────────────────

/** Somebody from the waist up, standing on `bottom` with his middle at `x`. */
const figure = (who: Person, x: number, bottom: number, scale: number): Svg =>
  at(x - 180 * scale, bottom - 440 * scale, person(who), scale);

const rounded = (width: number, height: number, inside: Svg): Svg =>
  clipped(rect(0, 0, width, height, '#000000', 22), inside);

function rays(width: number, height: number, colour: string, middle = 0.42): Svg {
  const ground = gradient([
    [0, shade(colour, 1.1)],
    [1, mix(colour, '#ffffff', 0.6)],
  ]);
  const burst = polygon(starPoints(width / 2, height * middle, 2 * height, width / 5, 14), '#ffffff', {
    opacity: 0.22,
  });
  return ground.define + rect(0, 0, width, height, ground.fill) + burst;
}

/** Sealed at either end; a member looks out, and his way of looking for work lies before him. */
const pack = (colour: string, head: number, thing: string): Recipe =>
  picture(212, 640, () => {
    const seal = (y: number): Svg =>
      rect(0, y, 212, 26, shade(colour, 1.35)) +
      times(21, (n) => rect(4 + n * 10, y + 3, 4, 20, shade(colour, 0.8), 1, { 'fill-opacity': 0.55 }));
    const lower = gradient([
      [0, shade(colour, 0.62), 0],
      [0.24, shade(colour, 0.62)],
      [1, shade(colour, 0.45)],
    ]);
    return (
      lower.define +
      rounded(
        212,
        640,
        rays(212, 640, colour, 0.34) +
          figure({ ...staff[head - 1], holds: thing, turn: -0.8, aside: 18 }, 114, 366, 0.62) +
          rect(0, 280, 212, 360, lower.fill) +
          seal(0) +
          seal(614) +
          polygon(
            [
              [150, 26],
              [186, 26],
              [60, 614],
              [24, 614],
            ],
            '#ffffff',
            { opacity: 0.1 },
          ),
      )
    );
  });

/** By the buttons of the staff centre: the wall, who is in the room, and what stands there. */
const ROOMS = [
  [blue, [5, 15], 'card-index'],
  [orange, [7], 'hot-beverage'],
  [red, [12], 'convenience-store'],
  [violet, [20], 'handshake'],
  [blue, [13], 'desktop-computer'],
  [yellow, [8], 'classical-building'],
  [green, [16], 'key'],
  [orange, [2], 'compass'],
  [violet, [18], 'notebook-with-decorative-cover'],
] as const;

const roomOf = ([colour, heads, thing]: (typeof ROOMS)[number]): Recipe =>
  picture(219, 166, () => {
    const wall = gradient([
      [0, mix(colour, '#ffffff', 0.35)],
      [1, mix(colour, '#ffffff', 0.72)],
    ]);
    const lamp = gradient(
      [
        [0, '#ffffff', 0.8],
        [1, '#ffffff', 0],
      ],
      'radial',
    );
    const people = heads.map((head, n) =>
      figure({ ...staff[head - 1], holds: undefined }, 62 + n * 58, 140 - n * 4, 0.3 - n * 0.03),
    );
    const inside =
      rect(0, 0, 219, 166, wall.fill) +
      circle(110, 20, 100, lamp.fill) +
      rect(107, 0, 4, 12, '#45606f') +
      path('M92 24C94 6 124 6 126 24Z', '#45606f') +
      rect(0, 122, 219, 44, '#c98d55') +
      icon(thing, heads.length > 1 ? 150 : 122, heads.length > 1 ? 76 : 62, heads.length > 1 ? 56 : 70) +
      people.reverse().join('') +
      rect(0, 128, 219, 38, '#173f50', 0, { 'fill-opacity': 0.92 });
    return (
      wall.define +
      lamp.define +
      rect(0, 0, 219, 166, '#e9eff2') +
      at(5, 5, clipped(rect(0, 0, 209, 156, '#fff', 6), inside))
    );
  });

/** Tiles, a chimney, and the sky above them. */
const roof = (): Svg => {
  const tiles = gradient([
    [0, '#ef7a55'],
    [1, '#b9432f'],
  ]);
  const eaves: [number, number][] = [
    [84, 20],
    [574, 20],
    [658, 84],
    [0, 84],
  ];
  return (
    tiles.define +
    rect(470, 0, 46, 44, '#d98a6a') +
    rect(464, 0, 58, 12, '#8fa1ad', 3) +
    clipped(
      polygon(eaves, '#ffffff'),
      polygon(eaves, tiles.fill) +
        times(4, (row) => rect(0, 34 + row * 14, 658, 3, '#8f2f22', 0, { 'fill-opacity': 0.4 })) +
        times(44, (n) => rect(n * 15 + (n % 2) * 4, 20, 2, 66, '#8f2f22', 0, { 'fill-opacity': 0.16 })),
    ) +
    rect(0, 80, 658, 12, '#e9eff2', 4) +
    rect(246, 22, 166, 62, '#e9eff2', 30) +
    circle(329, 54, 26, '#8fd0f5') +
    icon('busts-in-silhouette', 307, 32, 44)
  );
};

export const staffHouse = pictures(
  'FStaffHouse',
  {
    FStaffHouse_Roof_png: picture(658, 92, roof),
    ...numbered(ROOMS.length, (n) => [[`FStaffHouse_Room${n}_png`, roomOf(ROOMS[n - 1])]]),
  },
  { scale: 1.5, soft: true },
);

export const staffScreens = pictures('FStaff', {
  FStaff_Wanted_png: iconPicture('megaphone', 140),
  FStaff_Album_png: iconPicture('notebook-with-decorative-cover', 140),
  FStaff_Box_png: iconPicture('package', 140),
  FStaff_People_png: iconPicture('busts-in-silhouette', 96),
  FStaff_Level_png: iconPicture('chart-increasing', 60),
  FStaff_Exp_png: iconPicture('books', 60),
  FStaff_Ability_png: iconPicture('flexed-biceps', 60),
  FStaff_Loyalty_png: iconPicture('handshake', 60),
  FStaff_Salary_png: iconPicture('dollar-banknote', 60),
  FStaff_StaffIcon_png: iconPicture('office-worker', 48),
  FStaff_Savvy_png: iconPicture('light-bulb', 60),
  FStaff_Place_png: iconPicture('world-map', 60),
  FStaff_Duty_png: iconPicture('briefcase', 60),
  FStaff_Hobby_png: iconPicture('sparkling-heart', 60),
  FStaff_Unhappy_png: iconPicture('broken-heart', 60),
  FStaff_Forecourt_png: picture(658, 190, () => forecourt(658, 190)),
});

/** A shop stands at the left, and its name at the right. */
function forecourt(width: number, height: number): Svg {
  const [lawn, calm] = [
    gradient([
      [0, '#a9e07a'],
      [1, '#5fb04a'],
    ]),
    gradient(
      [
        [0.36, '#123a6a', 0],
        [0.52, '#123a6a', 0.62],
        [1, '#123a6a', 0.78],
      ],
      'right',
    ),
  ];
  return framed(
    width,
    height,
    townAt(hours.noon, width, height, 142, 12) +
      lawn.define +
      calm.define +
      ellipse(width * 0.24, height + 16, width * 0.62, 62, lawn.fill) +
      shine(140, 84, 130, '#fff6cf', 0.8) +
      softShadow(146, 158, 104, 0.5, '#1c4a1c') +
      rect(0, 0, width, height, calm.fill),
  );
}

// ── Training and headhunting ───────────────────────────────────────────────────────────────────────────────────────

const seal = (colour: string, sign: Svg): Recipe =>
  picture(120, 120, () => {
    const face = gradient([
      [0, shade(colour, 1.4)],
      [0.6, colour],
      [1, shade(colour, 0.88)],
    ]);
    return (
      face.define +
      circle(60, 60, 59, shade(colour, 0.6)) +
      circle(60, 58, 57, '#ffffff') +
      circle(60, 59, 50, shade(colour, 0.7)) +
      circle(60, 57, 48, face.fill) +
      sign
    );
  });

const line = (colour: string, width: number, ...ends: number[]): Svg =>
  stroke(
    ends.flatMap((x, n) => (n % 2 ? [] : [[x, ends[n + 1]] as const])),
    colour,
    width,
  );

/** White light in rays, for a tint, behind the head of who speaks. */
const speakersLight = (): Svg => {
  const ground = gradient(
    [
      [0, '#ffffff'],
      [1, '#b4b4be'],
    ],
    'across',
  );
  const burst = polygon(starPoints(88, 96, 760, 44, 14), '#ffffff', { opacity: 0.4 });
  return rounded(658, 176, ground.define + rect(0, 0, 658, 176, ground.fill) + burst);
};

/** Two stands at a fair: on one lies what is given up, over the other hangs what chance brings. */
const swapStage = (): Svg => {
  const [width, height] = [658, 436];
  const wall = gradient([
    [0, '#5b3fb0'],
    [0.7, '#a06be0'],
    [1, '#d59cf0'],
  ]);
  const floor = gradient([
    [0, '#7a4a2c'],
    [0.2, '#c98a52'],
    [1, '#8a5232'],
  ]);
  const stand = (middle: number, colour: string): Svg => {
    const drum = gradient(
      [
        [0, shade(colour, 1.35)],
        [0.3, colour],
        [1, shade(colour, 0.6)],
      ],
      'right',
    );
    const lamp = gradient(
      [
        [0, '#fff6cf', 0.95],
        [1, '#fff6cf', 0],
      ],
      'radial',
    );
    return (
      drum.define +
      lamp.define +
      circle(middle, 170, 168, lamp.fill) +
      path(`M${middle - 150} 300V392A150 30 0 0 0 ${middle + 150} 392V300Z`, drum.fill) +
      ellipse(middle, 304, 150, 30, shade(yellow, 0.7)) +
      ellipse(middle, 297, 150, 30, yellow) +
      ellipse(middle, 296, 134, 23, '#fff3c8') +
      ellipse(middle, 298, 96, 13, '#8a5a1c', { 'fill-opacity': 0.28 })
    );
  };
  return rounded(
    width,
    height,
    wall.define +
      floor.define +
      rect(0, 0, width, height, wall.fill) +
      polygon(starPoints(width / 2, 190, 640, 60, 18), '#ffffff', { opacity: 0.14 }) +
      rect(0, 350, width, 86, floor.fill) +
      stand(170, '#3fa98a') +
      stand(488, '#7c5bd6'),
  );
};

export const staffTraining = pictures('FStaffTrain', {
  FStaffTrain_Level_png: iconPicture('chart-increasing', 110),
  FStaffTrain_Course1_png: iconPicture('books', 110),
  FStaffTrain_Course2_png: iconPicture('graduation-cap', 110),
  FStaffTrain_Course3_png: iconPicture('hot-beverage', 110),
  FStaffTrain_Stars_png: iconPicture('glowing-star', 110),
  FStaffTrain_Summit_png: picture(658, 146, () =>
    gathering([658, 146], 'staff', 'glowing-star', ['#4aa8f0', '#a8ecd0']),
  ),
  FStaffTrain_Stage_png: picture(658, 440, () => starStage(658, 440)),
  FStaffTrain_Light_png: picture(658, 176, speakersLight),
  FStaffTrain_Swap_png: picture(658, 436, swapStage),
  FStaffTrain_Arrow_png: arrow(64, green, 'right'),
  FStaffTrain_Lot_png: picture(150, 150, () => socket(150, violet) + icon('game-die', 27, 25, 96)),
  FStaffTrain_Success_png: seal(green, line('#ffffff', 14, 34, 62, 52, 80, 86, 42)),
  FStaffTrain_Failure_png: seal('#75858f', line('#ffffff', 14, 40, 40, 80, 80) + line('#ffffff', 14, 80, 40, 40, 80)),
  FStaff_StarFail_png: picture(
    100,
    100,
    () =>
      polygon(starPoints(50, 53, 44, 21), '#9aa9b3', {
        stroke: '#5d6b75',
        'stroke-width': 7,
        'stroke-linejoin': 'round',
      }) + line('#2c3942', 5, 56, 22, 44, 44, 58, 56, 48, 76),
  ),
});

/** What each way of hiring is sold in. */
export const staffPacks = pictures(
  'FStaffPack',
  {
    FStaffPack_1_png: pack(green, 2, 'newspaper'),
    FStaffPack_2_png: pack(violet, 13, 'graduation-cap'),
    FStaffPack_3_png: pack(orange, 22, 'gem-stone'),
  },
  { scale: 1.5, soft: true },
);

/** Light in rays, for a tint: it comes from where a member stands. */
export const staffInfo = pictures(
  'FStaffInfo',
  {
    FStaffInfo_Rays_png: picture(658, 366, () => {
      // Grey would turn a yellow light to olive.
      const ground = gradient([
        [0, '#ffd6c6'],
        [1, '#ffb9a8'],
      ]);
      return rounded(
        658,
        366,
        ground.define +
          rect(0, 0, 658, 366, ground.fill) +
          sunburst(172, 184, 700, '#ffffff', 0.85, 18) +
          halo(172, 184, 250, '#ffffff', 1),
      );
    }),
  },
  { scale: 1.5, soft: true },
);

/** A band of silk with golden hems, across the whole screen. */
const silk = (colour: string): Recipe =>
  picture(
    40,
    92,
    () => {
      const [cloth, hem] = [
        gradient([
          [0, shade(colour, 1.45)],
          [0.3, shade(colour, 1.08)],
          [0.6, colour],
          [1, shade(colour, 0.62)],
        ]),
        gradient([
          [0, '#fff0a8'],
          [1, '#d98a1a'],
        ]),
      ];
      return (
        cloth.define +
        hem.define +
        rect(0, 0, 40, 92, '#2b1626') +
        rect(0, 4, 40, 80, cloth.fill) +
        rect(0, 4, 40, 8, hem.fill) +
        rect(0, 76, 40, 8, hem.fill) +
        rect(0, 18, 40, 12, '#ffffff', 0, { 'fill-opacity': 0.22 })
      );
    },
    { grid: [10, 40, 20, 10] },
  );

/** Somebody's particulars: a sheet with a head of colour, its lower corner turned up. Its white takes the tint of the talent. */
const resume = picture(
  140,
  150,
  () => {
    const sheet = 'M8 3H132a5 5 0 0 1 5 5V112L108 141H8a5 5 0 0 1 -5 -5V8a5 5 0 0 1 5 -5Z';
    return (
      path(sheet, '#0e2a22', { transform: 'translate(3 8)', 'fill-opacity': 0.42 }) +
      path(sheet, '#ffffff', { stroke: '#7d8f96', 'stroke-width': 2 }) +
      path('M137 112L108 141L112 120a6 6 0 0 1 6 -5Z', '#c9d4d8', { stroke: '#7d8f96', 'stroke-width': 2 })
    );
  },
  { grid: [20, 20, 80, 80] },
);

export const headhunting = pictures('FHeadhunting', {
  FHeadhunting_Resume_png: resume,
  FHeadhunting_Clip_png: picture(34, 70, paperClip),
  FHeadhunting_Blue_png: silk('#2f8fe8'),
  FHeadhunting_Red_png: silk('#e83f5c'),
  // The edge of a box in the arena, as wide as the screen: who sits in it is named on its front.
  FHeadhunting_Desk_png: picture(
    60,
    156,
    () => {
      const [rail, front] = [
        gradient([
          [0, '#fff0b4'],
          [0.5, '#ffc53d'],
          [1, '#b8701c'],
        ]),
        gradient([
          [0, '#2c3a9e'],
          [0.4, '#1c2878'],
          [1, '#121a58'],
        ]),
      ];
      return (
        rail.define +
        front.define +
        rect(0, 8, 60, 148, front.fill) +
        rect(0, 0, 60, 24, rail.fill) +
        rect(0, 24, 60, 7, '#0a1040', 0, { 'fill-opacity': 0.55 }) +
        rect(0, 142, 60, 8, rail.fill) +
        rect(0, 150, 60, 6, '#0a1040')
      );
    },
    { grid: [20, 34, 20, 100] },
  ),
  FHeadhunting_Vs_png: picture(
    180,
    180,
    () =>
      polygon(starPoints(90, 94, 86, 66, 12), '#8f4c0d') +
      polygon(starPoints(90, 88, 86, 66, 12), yellow) +
      polygon(starPoints(90, 86, 74, 58, 12), '#ffe79a') +
      circle(90, 91, 60, '#9c1f38') +
      circle(90, 88, 59, red) +
      circle(78, 70, 34, '#ffffff', { 'fill-opacity': 0.16 }) +
      line('#ffffff', 12, 48, 66, 66, 114, 84, 66) +
      path('M128 72 C120 60 98 64 99 78 C100 92 128 86 129 102 C129 118 104 120 97 107', 'none', {
        stroke: '#ffffff',
        'stroke-width': 12,
        'stroke-linecap': 'round',
      }),
  ),
});

// ── Cards ──────────────────────────────────────────────────────────────────────────────────────────────────────────

const card = (colour: string): Recipe =>
  picture(210, 281, () => {
    const rim = gradient(
      [
        [0, '#ffffff'],
        [0.5, shade(colour, 1.7)],
        [1, shade(colour, 0.8)],
      ],
      'across',
    );
    const light = gradient(
      [
        [0, '#ffffff', 0.65],
        [0.6, '#ffffff', 0.1],
        [1, shade(colour, 0.4), 0.45],
      ],
      'radial',
    );
    return (
      rim.define +
      light.define +
      rect(0, 0, 210, 281, rim.fill, 24) +
      at(5, 5, rounded(200, 271, rays(200, 271, colour) + rect(-30, -20, 260, 300, light.fill)))
    );
  });

/** The wide card of somebody in a list: he stands at its left end, in the light of his talent. */
const rosterCard = (colour: string): Recipe =>
  picture(
    300,
    150,
    () => {
      const sheet = gradient(
        [
          [0, '#ffffff'],
          [1, mix(colour, '#ffffff', 0.84)],
        ],
        'down',
      );
      const stand = 'M0 0H222L190 140H0Z';
      return (
        sheet.define +
        rect(0, 0, 300, 150, '#1c2f55', 22, { 'fill-opacity': 0.4 }) +
        rect(0, 0, 300, 144, shade(colour, 0.82), 22) +
        at(
          4,
          4,
          clipped(
            rect(0, 0, 292, 135, '#000000', 18),
            rect(0, 0, 292, 135, sheet.fill) +
              path('M0 0H232L200 140H0Z', mix(colour, '#ffffff', 0.55)) +
              clipped(path(stand, '#000000'), rays(222, 140, colour, 0.5) + glowing(108, 70, 90, 90, '#ffffff', 0.6)),
          ),
        )
      );
    },
    { grid: [250, 30, 20, 80] },
  );

export const roster = pictures(
  'FRoster',
  Object.fromEntries(talents.map((colour, grade) => [`FRoster_Card${grade}_png`, rosterCard(colour)])),
);

export const staffCards = pictures('FStaffEffect', {
  ...Object.fromEntries(talents.map((colour, grade) => [`FStaffEffect_SavvyNewBg${grade}_png`, card(colour)])),
  FStaffEffect_CardFoot_png: picture(200, 64, () =>
    clipped(
      rect(0, -40, 200, 104, '#000000', 20),
      rect(0, 0, 200, 64, palette.frame) +
        rect(0, 0, 200, 3, '#ffffff', 0, { 'fill-opacity': 0.45 }) +
        rect(0, 34, 200, 30, palette.edge, 0, { 'fill-opacity': 0.35 }),
    ),
  ),
  FStaffEffect_SaoGuang_png: picture(210, 281, () => {
    const band = (x: number, width: number) =>
      polygon(
        [
          [x + 90, 0],
          [x + 90 + width, 0],
          [x + width, 281],
          [x, 281],
        ],
        '#ffffff',
        { opacity: 0.55 },
      );
    return band(10, 56) + band(80, 18);
  }),
  FStaffEffect_NameBg_png: picture(720, 130, () =>
    banner({ width: 720, x: 70, y: 0, height: 108, colour: '#e2405a', trim: yellow }),
  ),
});

/** Beneath a skill that is learned; in grey beneath one that is not. */
export const skillMedal = pictures('FSkillMedal', {
  FSkillMedal_Seal_png: picture(280, 280, () => medallion(140, 138, 134)),
});
