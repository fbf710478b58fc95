/*
 * Turns short tables of icon names and colours into numbered pictures, and adds single backdrops
 * such as walls, counters and frames. `family` carries the tables: it pairs a name holding the
 * entry's number with whatever the draw function makes of that entry. A drawing is one string of
 * SVG in which later shapes cover earlier ones, so the order of the additions is the order of the
 * layers. Solid things such as signs, medals and badges get their thickness from a darker copy,
 * set a few units lower and painted first.
 */
import { hallOfTitles, plinth } from '../scenery/ascent.ts';
import { banner } from '../paint/banners.ts';
import { palette, shade } from '../paint/colour.ts';
import { icon, lit } from '../paint/icon.ts';
import { figures } from '../paint/letters.ts';
import { beams, framed, shine } from '../paint/sceneParts.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, circle, clipped, gradient, group, path, polygon, rect, starPoints, type Svg } from '../paint/svg.ts';
import { atTheTill, counterTop, dashes, receipt } from '../scenery/till.ts';
import { arrow, field, iconPicture, inner } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const { blue, green, red, violet, orange, yellow } = palette;
/**
 * Gold is the palette's yellow under another name, so a change to that yellow also reaches the
 * medals, the upper honours, the plaque and the large figures.
 */
const [bronze, silver, gold] = ['#d9955b', '#c3d0dc', yellow];

/** One picture for each entry, numbered from `first`. */
const family = <T>(
  key: (n: number) => string,
  entries: readonly T[],
  draw: (entry: T, n: number) => Recipe,
  first = 1,
) => Object.fromEntries(entries.map((entry, n) => [key(n + first), draw(entry, n + first)]));

// Each medal has an outline of its own, since one that is not held is seen as nothing else.
const MEDALS: [thing: string, band: string, tips: number, depth: number][] = [
  ['alarm-clock', blue, 16, 48],
  ['red-heart', red, 8, 44],
  ['dove', green, 24, 52],
  ['handshake', violet, 6, 49],
  ['triangular-flag', orange, 5, 41],
  ['graduation-cap', palette.head, 12, 43],
];

/**
 * `tips` and `depth` go to both stars, so the brown one at y 100 keeps the outline of the metal
 * one at y 95 and shows as an edge beneath it. A medal's place in the table gives its number: a
 * row put in above others would move their pictures to new names.
 */
const medal = ([thing, band, tips, depth]: (typeof MEDALS)[number]): Recipe =>
  picture(160, 160, () => {
    const metal = gradient(
      [
        [0, '#fff6cc'],
        [0.4, gold],
        [1, '#b96a14'],
      ],
      'across',
    );
    const silk = gradient([
      [0, shade(band, 1.25)],
      [1, shade(band, 0.7)],
    ]);
    const enamel = gradient(
      [
        [0, '#ffffff'],
        [1, shade(band, 1.5)],
      ],
      'across',
    );
    // The three definitions have to be in the drawing, since the fills only refer to them. The
    // dark half of the ribbon comes first and the silk half crosses over it; their corners mirror
    // each other about x 80, as 36 and 124 do. The stars follow and cover the lower ends of both.
    return (
      [metal, silk, enamel].map(({ define }) => define).join('') +
      polygon(
        [
          [36, 4],
          [70, 4],
          [96, 58],
          [66, 64],
        ],
        shade(band, 0.62),
      ) +
      polygon(
        [
          [124, 4],
          [90, 4],
          [64, 58],
          [94, 64],
        ],
        silk.fill,
      ) +
      polygon(starPoints(80, 100, 57, depth, tips), '#8f4c0d') +
      polygon(starPoints(80, 95, 57, depth, tips), metal.fill) +
      circle(80, 96, 41, '#a8620f') +
      circle(80, 95, 40, metal.fill) +
      circle(80, 96, 34, shade(band, 0.75)) +
      circle(80, 97, 33, enamel.fill) +
      icon(thing, 54, 69, 52)
    );
  });

/**
 * The order sets the picture numbers. `family` counts from 1 here, so convenience-store becomes
 * FMainRole_RoleSkill1_png and abacus FMainRole_RoleSkill11_png.
 */
const SKILLS = [
  ['convenience-store', orange],
  ['books', blue],
  ['deciduous-tree', green],
  ['delivery-truck', yellow],
  ['package', violet],
  ['bar-chart', blue],
  ['cityscape', red],
  ['label', green],
  ['coin', violet],
  ['building-construction', orange],
  ['abacus', red],
] as const;

/**
 * The dark rectangle reaches y 156 and the coloured one y 150, which leaves a lip of six units at
 * the foot. The pale panel sits 9 units inside the coloured face on all four sides. The icon is
 * added after `lit` and outside it, so the light laid on the sign stays beneath the icon.
 */
const skill = ([thing, colour]: (typeof SKILLS)[number]): Recipe =>
  picture(
    160,
    160,
    () =>
      lit(
        rect(4, 10, 152, 146, shade(colour, 0.7), 36) +
          rect(4, 4, 152, 146, colour, 36) +
          rect(13, 13, 134, 128, shade(colour, 1.6), 28),
        0,
        0,
        160,
      ) + icon(thing, 30, 26, 100),
  );

/** A deep blue wall with a few beams from behind the player's portrait, whose white edge stands out before it. */
function study(): Svg {
  // The size is repeated where FMainRole_Study_png is made, so the two must change together. The
  // same holds for the other backdrops that name their own width and height.
  const [width, height] = [690, 306];
  const wall = gradient(
    [
      [0, '#2458b8'],
      [0.45, '#2f6fd6'],
      [1, '#2450a6'],
    ],
    'right',
  );
  // The portrait's mount is three layers: a faint shadow reaching y 266, a gold square down to y
  // 263, and a paler one that stops at y 257 and leaves six units of the gold as its lower edge.
  // The beams start from (140, 138), close to the middle of that mount, so they seem to come from
  // behind it.
  return clipped(
    rect(0, 0, width, height, '#ffffff', 18),
    wall.define +
      rect(0, 0, width, height, wall.fill) +
      sunburst(140, 138, 660, '#8fc4ff', 0.34, 20) +
      rect(20, 24, 242, 242, '#0c2250', 42, { 'fill-opacity': 0.28 }) +
      rect(17, 17, 246, 246, '#ffc845', 42) +
      rect(17, 17, 246, 240, '#ffdf85', 42),
  );
}

/** A skill's sign stands in the light at the left, with room for words beside it. */
const skillStage = (): Svg => {
  // Beams and halo share the point (148, 136), where the sign stands; if one moves, the other has
  // to follow.
  const [width, height] = [646, 292];
  const wall = gradient([
    [0, '#2f6fd0'],
    [1, '#63b8f2'],
  ]);
  return framed(
    width,
    height,
    wall.define + rect(0, 0, width, height, wall.fill) + sunburst(148, 136, 660, '#ffffff', 0.3) + halo(148, 136, 220),
    14,
  );
};

/** The counter on which a skill is paid for: heaps of silver at both ends, and room between. */
const silverCounter = (): Svg => {
  const [width, height] = [658, 190];
  const top = gradient([
    [0, '#ffffff'],
    [0.6, '#eaf3fb'],
    [1, '#bcd4ea'],
  ]);
  // Listed from the bottom row up, so that the upper coins are painted over the lower ones. Some
  // reach past the edge, such as the one at x -14, and the counter's clip trims them.
  const heap = [
    [-14, 132, 62],
    [34, 138, 58],
    [82, 148, 46],
    [10, 102, 56],
    [56, 112, 50],
    [24, 72, 50],
  ]
    .map(([x, y, size]) => icon('silver-coin', x, y, size))
    .join('');
  // The heap at the right is the same string, flipped by scale(-1 1) and moved to x 658, so the
  // coin that spans 82 to 128 turns up at 530 to 576. About 400 units stay free between the heaps.
  return (
    top.define +
    rect(0, 4, width, height - 4, '#4a6f94', 22) +
    rect(0, 0, width, height - 6, '#9fc0de', 22) +
    clipped(
      rect(4, 4, width - 8, height - 16, '#000000', 18),
      rect(0, 0, width, height, top.fill) + heap + at(width, 0, group(heap, 'scale(-1 1)')),
    )
  );
};

/** Where money lies in the light. The skin gives it the money's own colour. */
const litGround = (): Svg => {
  // White to pale grey, because the colour comes from the skin and a strong hue in here would mix
  // with it. Beams and shine share the centre (86, 71), halfway down the 142 units of height.
  const fall = gradient([
    [0, '#ffffff'],
    [1, '#c3c8d4'],
  ]);
  return framed(
    640,
    142,
    fall.define +
      rect(0, 0, 640, 142, fall.fill) +
      beams([86, 71], 560, 22, '#4a3f5a', 0.2) +
      shine(86, 71, 110, '#ffffff', 1),
    12,
  );
};

/** The lit back of a case that a medal hangs in. */
const medalCase = (light: string, colour: string): Recipe =>
  picture(152, 152, () => {
    // `light` lies in the middle and `colour` at the rim. The beams and the shine on top are the
    // same for both cases, so the held and the empty one differ in these two colours alone.
    const velvet = gradient(
      [
        [0, light],
        [1, colour],
      ],
      'radial',
    );
    return framed(
      152,
      152,
      velvet.define +
        rect(0, 0, 152, 152, velvet.fill) +
        beams([76, 72], 150, 14, '#ffffff', 0.2) +
        shine(76, 74, 78, '#fff3c0', 0.75),
      12,
    );
  });

/**
 * The two families are spread in among keys written by hand: six medals, from
 * FMainRole_Medal110101_png to FMainRole_Medal110106_png, and eleven skills. A key that came twice
 * would replace the earlier picture without a warning from the spread.
 */
export const role = pictures('FMainRole', {
  FMainRole_CaseHeld_png: medalCase('#b48af0', '#5a35a8'),
  FMainRole_CaseEmpty_png: medalCase('#a9dcff', '#3f8fd8'),
  ...family((n) => `FMainRole_Medal11010${n}_png`, MEDALS, medal),
  ...family((n) => `FMainRole_RoleSkill${n}_png`, SKILLS, skill),
  FMainRole_MedalPlate_png: field('#2f7fd4', 16, { border: '#ffd05a', borderWidth: 4 }),
  FMainRole_Ascent_png: hallOfTitles(646, 206),
  FMainRole_Plinth_png: plinth('#4a86c8'),
  FMainRole_PlinthGold_png: plinth('#f0a92a'),
  FMainRole_MedalPlateGray_png: field('#8fb0cc', 16, { border: '#b9d2e6', borderWidth: 4 }),
  FMainRole_SkillStage_png: picture(646, 292, skillStage, { alone: true }),
  FMainRole_SilverCounter_png: picture(658, 190, silverCounter, { alone: true }),
  FMainRole_Study_png: picture(690, 306, study),
  FMainRole_Privilege_png: iconPicture('credit-card', 64),
  FMainRole_Titles_png: iconPicture('rosette', 64),
  FMainRole_Leadership_png: iconPicture('compass', 44),
  FMainRole_Charm_png: iconPicture('sparkling-heart', 44),
  FMainRole_Prestige_png: iconPicture('glowing-star', 44),
  FMainRole_Purse_png: picture(640, 142, litGround),
});

// From the newcomer's seedling to the legend's crown: the metal gets finer, and the shield grows wings and rays.
const HONORS = [
  ['seedling', green],
  ['basket', green],
  ['shopping-cart', blue],
  ['convenience-store', blue],
  ['abacus', blue],
  ['briefcase', violet],
  ['money-bag', violet],
  ['office-building', violet],
  ['top-hat', red],
  ['gem-stone', red],
  ['crown', red],
] as const;

/**
 * The outline is symmetric about x 90. `inset` draws it in: with 8 the sides go from 36 and 144 to
 * 44 and 136, the top point from y 22 to 30, and the foot from y 164 to 155.2. `drop` is added to
 * each y, so it slides the shape down without changing it. The level where the sides begin to
 * curve, y 96, ignores the inset.
 */
const shield = (inset: number, fill: string, drop = 0): Svg =>
  path(
    `M90 ${22 + inset + drop} L${144 - inset} ${40 + inset * 0.7 + drop} V${96 + drop} Q${144 - inset} ${140 - inset * 0.6 + drop} 90 ${164 - inset * 1.1 + drop} Q${36 + inset} ${140 - inset * 0.6 + drop} ${36 + inset} ${96 + drop} V${40 + inset * 0.7 + drop} Z`,
    fill,
  );

/**
 * Each step of n gives a pair of feathers 7 units shorter, 25 lower and a little darker: n 0 has
 * its tips at x 2 and 178 on y 48, n 2 at x 16 and 164 on y 98. A count of zero gives an empty
 * string.
 */
function wings(feathers: number, metal: string): Svg {
  const feather = (n: number, side: number): Svg => {
    const [tip, y] = [90 + side * (88 - n * 7), 48 + n * 25];
    return path(`M90 ${y + 40} Q${tip} ${y + 44} ${tip} ${y} L90 ${y + 14} Z`, shade(metal, 1.15 - n * 0.14));
  };
  // Reversed so that the top pair, n 0, is painted last and overlaps the ones below.
  return Array.from({ length: feathers }, (_, n) => feather(n, -1) + feather(n, 1))
    .reverse()
    .join('');
}

/**
 * `level` is the place in HONORS counted from 0, because `honors` hands 0 to `family` as the first
 * number. The limits below rely on that.
 */
const honor = ([thing, colour]: (typeof HONORS)[number], level: number): Recipe =>
  picture(180, 180, () => {
    // Levels 0 to 2 are bronze, 3 to 5 silver, and 6 to 10 gold.
    const metal = level < 3 ? bronze : level < 6 ? silver : gold;
    const rim = gradient(
      [
        [0, shade(metal, 1.75)],
        [0.45, metal],
        [1, shade(metal, 0.62)],
      ],
      'across',
    );
    const face = gradient(
      [
        [0, shade(colour, 1.75)],
        [0.5, shade(colour, 1.15)],
        [1, shade(colour, 0.72)],
      ],
      'across',
    );
    // Rays come with levels 8 to 10, the red ones; the rest add an empty string.
    const rays = level >= 8 ? polygon(starPoints(90, 90, 89, 66, 16), shade(gold, 1.5)) : '';
    // From back to front: a dark copy five units lower, the metal rim, a dark groove and the face.
    // The face is inset by 9 and dropped by 1, so its top point lies at y 32 against the groove's
    // 30, while at the foot the two nearly meet, at 155.1 and 155.2.
    const body =
      rim.define +
      face.define +
      shield(0, shade(metal, 0.45), 5) +
      shield(0, rim.fill) +
      shield(8, shade(metal, 0.55)) +
      shield(9, face.fill, 1);
    // Levels 0 and 1 have no wings, 2 and 3 one pair of feathers, 4 and 5 two pairs, and from 6 on
    // Math.min holds them at three. The feathers start at x 90, so the body must come after them
    // to hide their roots.
    return rays + wings(Math.min(3, Math.floor(level / 2)), metal) + body + icon(thing, 55, 54, 70);
  });

export const honors = pictures(
  'RoleTitle',
  family((level) => `RoleTitle_${level}_png`, HONORS, honor, 0),
);

/**
 * The middle of the face is (22, 21), and an icon of 26 placed at (9, 8) falls exactly on it.
 * Change the icon's size and its place has to move by half the difference.
 */
const badge = (thing: string, colour: string): Recipe =>
  picture(
    44,
    44,
    () =>
      circle(22, 23, 21, shade(colour, 0.7)) +
      circle(22, 21, 21, colour) +
      circle(22, 21, 17, shade(colour, 1.7)) +
      icon(thing, 9, 8, 26),
  );

/**
 * `key` brings its own underscores: 'Answer' yields FChat_Answer1_png, while 'Role_Title_' yields
 * FChat_Role_Title_1_png.
 */
const badges = (key: string, colour: string, things: string[]) =>
  family(
    (n) => `FChat_${key}${n}_png`,
    things,
    (thing) => badge(thing, colour),
  );

/**
 * The rows have no meaning for the result: `flat` joins them, and the place in the joined list
 * gives the number, so lion is 9 and hourglass-done 37. New entries belong at the end, or the
 * pictures after them change their numbers.
 */
const ROLE_TITLES = [
  ['rocket', 'fire', 'crown', 'gem-stone', 'money-bag', 'chart-increasing', 'anchor', 'compass'],
  ['lion', 'tiger-face', 'dragon-face', 'eagle', 'horse-face', 'spouting-whale', 'peacock', 'owl'],
  ['rose', 'sunflower', 'four-leaf-clover', 'maple-leaf', 'snowflake', 'rainbow', 'sun', 'high-voltage'],
  ['bullseye', 'game-die', 'artist-palette', 'violin', 'wrapped-gift', 'firecracker', 'red-paper-lantern'],
  ['racing-car', 'airplane', 'castle', 'old-key', 'bell', 'hourglass-done'],
].flat();

/** What a player wears beside their name. */
export const nameBadges = pictures('FChat', {
  ...badges('Answer', blue, ['brain', 'light-bulb', 'open-book']),
  ...badges('Role_Title_', orange, ROLE_TITLES),
  ...badges('FootBall_Title_', green, ['soccer-ball', 'trophy', 'goal-net', 'running-shoe']),
  ...badges('Friend_Title_', red, ['waving-hand', 'handshake', 'sparkling-heart']),
  ...badges('Constellation_Title_', violet, ['star', 'crescent-moon', 'ringed-planet', 'comet']),
  ...family(
    (n) => `FChat_Privilege_Title_${n}_png`,
    [bronze, silver, gold, blue, violet],
    (colour) => badge('credit-card', colour),
  ),
});

/**
 * Takes a finished drawing rather than a function, so the shapes are put together as soon as the
 * module loads.
 */
const scrap = (drawing: Svg): Recipe => picture(24, 24, () => drawing);

export const badgeEffect = pictures('FBadgeEffect', {
  FBadgeEffect_Ribbon_png: picture(600, 150, () =>
    banner({ width: 600, x: 56, y: 4, height: 118, colour: '#e2405a', trim: gold }),
  ),
  FBadgeEffect_Plaque_png: picture(
    96,
    96,
    () => {
      // Each layer's radius shrinks by as much as the layer is inset: 32, then 27 at 5 units, then
      // 23 at 9. That keeps the bands even round the corners. The 38 given to `inner` is more than
      // the largest of these radii.
      const rim = gradient([
        [0, '#fff0b4'],
        [0.5, gold],
        [1, '#b8701c'],
      ]);
      return (
        rim.define +
        rect(0, 0, 96, 96, rim.fill, 32) +
        rect(5, 5, 86, 86, '#5a1a3c', 27) +
        rect(9, 9, 78, 78, '#7a2448', 23)
      );
    },
    { grid: inner(96, 96, 38) },
  ),
  // Scraps of paper, in white for the game to colour.
  FBadgeEffect_Confetti1_png: scrap(rect(2, 6, 20, 12, '#ffffff', 2) + rect(2, 13, 20, 5, '#c9c9c9', 2)),
  FBadgeEffect_Confetti2_png: scrap(circle(12, 12, 8, '#d4d4d4') + circle(11, 11, 7, '#ffffff')),
  FBadgeEffect_Confetti3_png: scrap(path('M3 20Q2 10 10 11Q20 12 20 3L22 5Q23 17 12 16Q6 15 6 21Z', '#ffffff')),
  // Around a bar that stays lit: it covers the corners between the bar's round ends and the shade.
  FBadgeEffect_Window_png: picture(
    64,
    64,
    () =>
      rect(6, 6, 52, 52, 'none', 18, { stroke: shade(gold, 0.6), 'stroke-width': 12 }) +
      rect(7, 7, 50, 50, 'none', 17, { stroke: gold, 'stroke-width': 7 }),
    { grid: inner(64, 64, 26) },
  ),
  FBadgeEffect_Level_png: picture(
    140,
    88,
    () =>
      rect(0, 0, 140, 88, shade(gold, 0.7), 44) +
      rect(0, 0, 140, 82, gold, 41) +
      rect(7, 7, 126, 68, palette.frame, 34),
  ),
  FBadgeEffect_Rise_png: arrow(84, green, 'up'),
});

/**
 * The second colour is the same gold made darker, so both follow the palette.
 */
export const largeFigures = pictures(
  'FMall',
  figures((digit) => `FMall_Num_${digit}_png`, [60, 84], 70, gold, shade(gold, 0.45)),
);

/**
 * The height 182 goes both to `picture` and to `atTheTill`, and the two must agree.
 */
export const moneyLog = pictures('FMoneyLog', {
  FMoneyLog_Gold_png: picture(658, 182, () => atTheTill(182)),
  FMoneyLog_CounterWalls_png: counterTop(),
  FMoneyLog_Receipt_png: receipt(),
  FMoneyLog_Dashes_png: dashes(),
});
