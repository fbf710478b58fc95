/*
 * Draws the pictures for the clan's village, its papers and boards, its buttons and the banners of
 * its list. Some builders return a finished picture, while others return bare SVG text that an
 * entry of an exported set wraps in a picture of a given size. Where a scene also holds its own
 * width and height, as square and founding do, the entry has to repeat the same numbers. Within a
 * scene the order of the pieces is their depth: what is added later covers what came before.
 */
import { clanHall } from '../scenery/clanRooms.ts';
import { palette, shade } from '../paint/colour.ts';
import { district } from '../scenery/districts.ts';
import { contour } from '../paint/form.ts';
import { bush, castle, fir, tent, tree } from '../scenery/horizons/objects.ts';
import { hosts } from '../people/presenters.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { moulded } from '../paint/moulded.ts';
import { companies, type Company } from '../city/passersby.ts';
import { person, type Person } from '../people/person.ts';
import { faced, shine } from '../paint/sceneParts.ts';
import { cloud } from '../paint/skyline.ts';
import { sunburst } from '../paint/sunburst.ts';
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
  type Svg,
  times,
} from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

/**
 * The rim and the field both come from the one colour, so a new disc needs no more than an icon
 * and a colour.
 */
const onDisc = (thing: string, colour: string) =>
  picture(96, 96, () => {
    const [rim, field] = [
      gradient(
        [
          [0, shade(colour, 1.7)],
          [1, shade(colour, 0.6)],
        ],
        'across',
      ),
      gradient([
        [0, shade(colour, 1.2)],
        [1, shade(colour, 0.84)],
      ]),
    ];
    // Radii of 47 and 40 leave a rim 7 wide. The icon's box is centred on 48 across but on 46
    // down, a little above the disc's middle.
    return (
      rim.define +
      field.define +
      circle(48, 48, 47, rim.fill) +
      circle(48, 48, 40, field.fill) +
      icon(thing, 17, 15, 62)
    );
  });

/** A long scroll between its rods, on which a clan's rules are written. */
const charter = picture(
  658,
  420,
  () => {
    // The darker stops take up the outer 7% at each side, about 42 of the paper's 606.
    const paper = gradient(
      [
        [0, '#f3d9a4'],
        [0.07, '#fff4d6'],
        [0.93, '#fff1cd'],
        [1, '#e6c388'],
      ],
      'right',
    );
    // The two numbers after y are the shadow's opacity at its start and its end. The upper one
    // fades from 0.4 to nothing as it leaves its rod, and the lower one grows to 0.34 as it nears
    // the other.
    const curl = (y: number, from: number, to: number) => {
      const shadow = gradient([
        [0, '#7a4a1c', from],
        [1, '#7a4a1c', to],
      ]);
      return shadow.define + rect(26, y, 606, 34, shadow.fill);
    };
    // The golden caps reach 5 beyond the rod above and below, so y has to leave room for them: the
    // rod at 379 has caps from 374 to 420, the picture's last row.
    const rod = (y: number) =>
      faced('#a8642c', 'down', (fill) => rect(14, y, 630, 36, fill, 12), 0.5) +
      rect(22, y + 6, 614, 4, '#ffffff', 2, { 'fill-opacity': 0.35 }) +
      [0, 626].map((x) => faced('#ffc53d', 'down', (fill) => rect(x, y - 5, 32, 46, fill, 12), 0.6)).join('');
    // The rods come last to cover the paper's cut ends and the dark ends of the shadows. Each
    // shadow runs 1 under its rod, the upper from 40 where the rod ends at 41, so no bright line
    // shows between them.
    return (
      paper.define +
      rect(22, 20, 614, 386, '#5b3a1c', 6, { 'fill-opacity': 0.28 }) +
      rect(26, 18, 606, 380, paper.fill) +
      curl(40, 0.4, 0) +
      curl(346, 0, 0.34) +
      rod(5) +
      rod(379)
    );
  },
  { grid: [60, 90, 538, 240] },
);

/** A page of the clan's books, bound at the left with so many rings. */
const ledger = (rings: number) => {
  // Each ring takes 72, and 40 is left over: 8 rings make a page 616 high. The grid's narrow band
  // at rings * 36 then lies at 288, clear of the ring at 256 and the next at 328.
  const height = rings * 72 + 40;
  return picture(
    658,
    height,
    () => {
      const paper = gradient(
        [
          [0, '#e9d8b4'],
          [0.09, '#fffdf2'],
          [1, '#fff8e2'],
        ],
        'right',
      );
      // The hole is drawn first, so the metal seems to come out of it and pass over the page's
      // left edge at 18.
      const ring = (y: number) =>
        circle(38, y + 9, 9, '#8a6a4a') +
        faced('#c9d3e0', 'down', (fill) => rect(2, y, 38, 11, fill, 5.5), 0.5) +
        rect(6, y + 2, 28, 3, '#ffffff', 1.5, { 'fill-opacity': 0.7 });
      // The sheets lose height from the back to the front, so the lower edge of each one shows
      // beneath the next, as in a stack of pages.
      return (
        paper.define +
        rect(14, 8, 644, height - 8, '#4a2c6e', 16) +
        rect(18, 4, 634, height - 12, '#e4d3ae', 12) +
        rect(18, 0, 634, height - 14, paper.fill, 12) +
        rect(66, 0, 3, height - 14, '#f08a98') +
        times(rings, (n) => ring(40 + n * 72))
      );
    },
    // It gives way between two groups of rings.
    { grid: [80, rings * 36, 540, 2] },
  );
};

/** A board of cork in a wooden frame. */
const cork = picture(
  240,
  240,
  () => {
    const face = gradient([
      [0, '#e5b578'],
      [1, '#cf9858'],
    ]);
    // One sequence serves every fleck, in the order x, y, radius. One more roll inside the loop
    // would move the flecks that follow.
    const roll = dice(4);
    // The flecks need no clipping: for rolls between 0 and 1 their centres stay within 18 to 222
    // across and 18 to 216 down, and with a radius of at most 4 they keep inside the cork. The
    // dark strip goes on after them, so that the frame's shadow falls over them too.
    return (
      face.define +
      rect(0, 0, 240, 240, '#5c351b', 20) +
      faced('#a8683a', 'down', (fill) => rect(0, 0, 240, 234, fill, 20), 0.7) +
      rect(12, 12, 216, 210, face.fill, 10) +
      times(90, () =>
        circle(18 + roll() * 204, 18 + roll() * 198, 1.5 + roll() * 2.5, '#a56f38', { 'fill-opacity': 0.35 }),
      ) +
      rect(12, 12, 216, 8, '#3a1f0c', 4, { 'fill-opacity': 0.28 })
    );
  },
  { grid: [40, 40, 160, 150] },
);

/** A sheet that hangs from its pin. */
const note = (colour: string) =>
  picture(
    80,
    80,
    () =>
      rect(4, 7, 76, 73, '#4a2a10', 5, { 'fill-opacity': 0.32 }) +
      faced(colour, 'down', (fill) => rect(0, 0, 76, 74, fill, 4), 0.94),
    { grid: [12, 12, 52, 50] },
  );

/**
 * His turn and look have the opposite sign to the listeners' turn of -1, so that they face each
 * other across the square.
 */
const NEWSBOY: Person = {
  hair: '#c8602c',
  cut: 'mop',
  freckles: true,
  hat: 'flatCap',
  hatColour: '#2f7a6a',
  wear: 'vest',
  suit: '#2f8f7c',
  shirt: '#fff6dc',
  tie: '#e5384f',
  face: 'round',
  mood: 'laughs',
  gesture: 'calls',
  turn: 0.9,
  tilt: 4,
  look: 0.9,
};

/** The edge of the village: somebody calls out the news, and neighbours listen; between them is room for what he says. */
function square(): Svg {
  // The ground ends at level, 6 above the picture's lower edge, and the clip leaves those last
  // rows empty.
  const [width, height, level] = [658, 176, 170];
  const sky = gradient([
    [0, '#6cc3f7'],
    [1, '#fff3c8'],
  ]);
  // The curve in d carries on from the left edge at top and has to end at x 658, because the
  // outline then drops straight to level and runs back to 0.
  const hill = (top: number, colour: string, d: string) =>
    faced(colour, 'down', (fill) => path(`M0 ${top}${d}V${level}H0Z`, fill), 0.86);
  // Sets the point 180 400 of the person's own drawing on middle and level, whatever the size: at
  // 626 and 0.38 the drawing starts at 557.6 and 18. The fields after the spread win over those of
  // who, so a listener's hands are emptied here.
  const listener = (who: Person, middle: number, size: number) =>
    at(middle - 180 * size, level - 400 * size, person({ ...who, turn: -1, look: 0.8, holds: undefined }), size);
  // The tents and the castle go between the two hills, and the nearer hill covers their lowest
  // part: its crest is at 142 in the middle, while the castle is placed at 150.
  return clipped(
    path(`M0 ${level}V18Q0 0 18 0H${width - 18}Q${width} 0 ${width} 18V${level}Z`, '#000000'),
    sky.define +
      rect(0, 0, width, height, sky.fill) +
      sunburst(330, 150, 420, '#ffffff', 0.5, 18) +
      at(250, 40, cloud(), 0.5) +
      at(470, 26, cloud(), 0.42) +
      hill(128, '#a4dc8a', 'Q150 84 330 122T658 96') +
      at(236, 146, tent('#f0647a'), 0.5) +
      at(330, 150, castle('#d9cdf2', '#7a4fd8', '#f0a52a'), 0.52) +
      at(420, 146, tent('#2f9fe8'), 0.5) +
      hill(152, '#93d268', 'Q330 132 658 152') +
      listener({ ...hosts.Grocer.who, gesture: undefined, mood: 'laughs' }, 626, 0.38) +
      listener({ ...hosts.Friend.who, gesture: undefined, mood: 'beams' }, 566, 0.34) +
      at(-14, level - 400 * 0.48, person(NEWSBOY), 0.48),
  );
}

/** A length of the village's path, with what grows behind it between the houses. */
function villagePath(): Svg {
  const sand = gradient([
    [0, '#fff0c4'],
    [1, '#e6c684'],
  ]);
  // Ordered from left to right, with sizes that differ so that the row does not look planted. The
  // x is where the plant's own origin goes, not its left edge.
  const growing: [x: number, size: number, draw: () => Svg][] = [
    [30, 0.44, () => fir('#3fa35c')],
    [68, 0.34, () => tree('#6cc04a')],
    [134, 0.5, () => bush('#57b04c')],
    [264, 0.42, () => tree('#7cc653', '#f0647a')],
    [394, 0.5, () => bush('#4aa556')],
    [524, 0.42, () => fir('#46a866')],
    [590, 0.34, () => tree('#6cc04a', '#ffc53d')],
    [632, 0.46, () => fir('#3f9c5c')],
  ];
  // The remainder is 0 or 7 by turns, so the stones lie in two rows, at 78 and 85, from x 22 to
  // 637. Inside this function the name hides the module's picture called stones.
  const stones = Array.from({ length: 16 }, (_, n) =>
    ellipse(22 + n * 41, 78 + ((n * 7) % 14), 9, 4, '#d2ad68', { 'fill-opacity': 0.55 }),
  );
  // Height and colour both follow n % 3, so they go together: white at 58, yellow at 55, pink at
  // 52.
  const flowers = Array.from({ length: 14 }, (_, n) =>
    circle(12 + n * 49, 58 - (n % 3) * 3, 4, ['#ffffff', '#ffd84f', '#ff9fb4'][n % 3]),
  );
  // The plants stand on y 60 and are drawn before the sand, which begins there and covers whatever
  // hangs lower. The darker strip is 7 deeper than the sand and shows as the path's edge. Both
  // strips overrun the picture by 4 at each side, so no end is seen.
  return (
    sand.define +
    growing.map(([x, size, draw]) => at(x, 60, draw(), size)).join('') +
    rect(-4, 60, 666, 44, '#b98f4e') +
    rect(-4, 60, 666, 37, sand.fill) +
    rect(-4, 60, 666, 4, '#fffbe4') +
    stones.join('') +
    flowers.join('')
  );
}

/** Neighbours who meet on the village's path. */
const strollers = (company: Company) => picture(120, 120, () => at(60, 112, company(dice(5), 0), 1.9));

/** The green of the clan's village, where its houses stand. */
const green = picture(
  120,
  120,
  () =>
    rect(0, 0, 120, 120, '#3f7a35', 20) +
    faced('#93d268', 'down', (fill) => rect(0, 0, 120, 113, fill, 20), 0.82) +
    rect(10, 4, 100, 4, '#ffffff', 2, { 'fill-opacity': 0.4 }),
  { grid: [30, 30, 60, 56] },
);

/**
 * The keys become parts of picture names in two sets: Invest gives Invest_png in clanHub and
 * FClan_Invest_png in clanManager. Renaming a key therefore renames the pictures, while changing
 * an icon changes it in both sets.
 */
const FUNCTIONS = {
  UpgradeClan: 'classical-building',
  UpgradeHead: 'military-medal',
  Warehouse: 'package',
  Invest: 'chart-increasing',
  SendEmail: 'open-mailbox-with-raised-flag',
  Join: 'clipboard',
  OrderClan: 'compass',
};

/**
 * The spread comes first, so an entry written out below would replace one of the same name from
 * FUNCTIONS. The strollers are picked by their place in companies, and a change of order there
 * changes who walks here.
 */
export const clanHub = pictures('FClan', {
  ...Object.fromEntries(Object.entries(FUNCTIONS).map(([name, thing]) => [`${name}_png`, iconPicture(thing, 128)])),
  Prefecture_png: picture(128, 128, () => at(64, 90, district('ClanArea'), 0.57)),
  FClan_Hall_png: picture(658, 204, () => clanHall(658, 204), { alone: true }),
  FClan_Square_png: picture(658, 176, square, { alone: true }),
  FClan_Green_png: green,
  FClan_Strollers_png: strollers(companies[5]),
  FClan_Family_png: strollers(companies[1]),
  FClan_Path_png: picture(658, 104, villagePath),
  // The plot that a house stands on. Tinted by code.
  FClan_Plate_png: picture(112, 56, () => {
    // Only greys are used, so that a tint brings the sole hue and the shading still shows through
    // it.
    const ground = gradient([
      [0, '#ffffff'],
      [1, '#dcdcdc'],
    ]);
    // The darker ellipse lies 6 lower and forms the plate's thickness. It fills the picture
    // exactly, from 0 to 112 across and down to 31 + 25 = 56.
    return ground.define + ellipse(56, 31, 56, 25, '#a8a8a8') + ellipse(56, 25, 55, 24, ground.fill);
  }),
  FClan_Position1_png: onDisc('crown', palette.red),
  FClan_Position2_png: onDisc('glowing-star', palette.violet),
  FClan_Position3_png: onDisc('key', palette.blue),
  FClan_Position4_png: onDisc('handshake', palette.green),
  FClan_Edit_png: onDisc('pencil', '#ffffff'),
  FClan_Online_png: picture(24, 24, () => circle(12, 12, 12, '#ffffff') + circle(12, 12, 9, palette.green)),
  FClan_Members_png: iconPicture('office-worker', 64),
  FClan_Cork_png: cork,
  FClan_NoteYellow_png: note('#ffe98a'),
  FClan_NoteBlue_png: note('#bfe6ff'),
  FClan_Pin_png: iconPicture('pushpin', 60),
  FClan_Charter_png: charter,
  FClan_Ledger_png: ledger(8),
  /** Red wax, for the number of a rule. */
  FClan_Seal_png: picture(
    64,
    64,
    () =>
      polygon(starPoints(32, 34, 31, 27, 11), '#7d1428') +
      faced('#e23a50', 'across', (fill) => polygon(starPoints(32, 31, 31, 27, 11), fill)) +
      circle(32, 31, 20, '#b8223a') +
      circle(32, 32, 19, '#d8324a'),
  ),
  FClan_Skills_png: iconPicture('light-bulb', 64),
  FClan_Expel_png: iconPicture('door', 64),
  FClan_Ballot_png: iconPicture('ballot-box-with-ballot', 128),
  FClan_For_png: iconPicture('thumbs-down', 64),
  FClan_Against_png: iconPicture('thumbs-up', 64),
});

/**
 * The names stay literal types through as const, which lets them index FUNCTIONS and makes a
 * misspelt one a type error. Warehouse is not among them, so clanManager gets no picture for it.
 */
const MANAGED = ['Invest', 'UpgradeClan', 'OrderClan', 'SendEmail', 'UpgradeHead', 'Join'] as const;

/**
 * The shared icons are made again at 112, where clanHub has them at 128.
 */
export const clanManager = pictures('FClanManager', {
  ...Object.fromEntries(MANAGED.map((name) => [`FClan_${name}_png`, iconPicture(FUNCTIONS[name], 112)])),
  FClan_GoldDonate_png: iconPicture('money-bag', 112),
  FClan_Buying_png: iconPicture('ballot-box-with-ballot', 112),
  FClan_PlanDonate_png: iconPicture('triangular-ruler', 112),
});

/** A clan's colours, flying from their pole. */
const colours = (dye: string) =>
  picture(638, 130, () => {
    // A pennant with a notch in its free end, drawn in by the given amount. With 0 it spans 6 to
    // 122 and reaches 630; with 6 it spans 12 to 116 and reaches 615.6, so the golden cloth
    // beneath shows as a border. The left edge stays at 14 in both.
    const cloth = (by: number): string =>
      `M14 ${6 + by}H${630 - by * 2.4}L${600 - by * 1.3} 64L${630 - by * 2.4} ${122 - by}H14Z`;
    // The pole spans 4 to 19 and is drawn after the cloth, so it hides the straight edge at 14.
    // The shine is clipped to the inner cloth, which keeps it off the golden border.
    return (
      path(cloth(0), '#1c0f3a', { 'fill-opacity': 0.35, transform: 'translate(3 7)' }) +
      path(cloth(0), '#ffd25e') +
      faced(dye, 'down', (fill) => path(cloth(6), fill), 0.7) +
      clipped(path(cloth(6), '#000'), shine(92, 64, 100, '#fff0b8', 0.95)) +
      faced('#b9742c', 'right', (fill) => rect(4, 4, 15, 122, fill, 7), 0.55) +
      [0, 114].map((y) => faced('#ffc53d', 'right', (fill) => rect(0, y, 23, 14, fill, 6), 0.6)).join('')
    );
  });

/** Before the clans' castle. */
const stones = picture(
  200,
  200,
  () =>
    rect(0, 0, 200, 200, '#342352', 20) +
    rect(0, 0, 200, 194, '#6a55a0', 20) +
    faced('#a795d8', 'down', (fill) => rect(7, 7, 186, 180, fill, 14), 0.78) +
    rect(7, 7, 186, 8, '#241542', 4, { 'fill-opacity': 0.25 }),
  { grid: [40, 40, 120, 110] },
);

/** A new flag, as large as a house, over the castle that its clan will fill. */
function founding(): Svg {
  const [width, height] = [572, 330];
  // The cloth's stops go from light to dark and back across its width, which gives the look of
  // folds without a shape for each.
  const [sky, cloth, pole, grass] = [
    gradient([
      [0, '#5a35c0'],
      [0.55, '#c377e0'],
      [1, '#ffd3b0'],
    ]),
    gradient(
      [
        [0, '#ff7d8c'],
        [0.24, '#ee3f58'],
        [0.5, '#ff6a7c'],
        [0.78, '#d32c48'],
        [1, '#f2566c'],
      ],
      'right',
    ),
    gradient(
      [
        [0, '#fff3b8'],
        [0.5, '#ffc53d'],
        [1, '#a8620f'],
      ],
      'right',
    ),
    gradient([
      [0, '#9bd95a'],
      [1, '#4f9f45'],
    ]),
  ];
  // Kept as one string because both contour and moulded work from it. It holds no gradient
  // definitions; those for the pole and the cloth are added once, in the scene below.
  const flag =
    rect(128, 22, 15, 300, pole.fill, 6) +
    circle(135, 18, 15, pole.fill) +
    path('M143 42Q220 12 300 44T462 40Q446 92 466 140T460 224Q380 256 300 226T143 232Z', cloth.fill);
  // The grass runs 9 past the picture at both sides and below, so the clip cuts its outline away
  // there and leaves it only along the hill. The flag follows the castle and therefore stands in
  // front of it, and the crown comes after the moulding so that it lies on the cloth.
  return clipped(
    rect(0, 0, width, height, '#000000', 18),
    sky.define +
      cloth.define +
      pole.define +
      grass.define +
      rect(0, 0, width, height, sky.fill) +
      sunburst(300, 130, 460, '#fff3d0', 0.42, 15) +
      at(66, 96, cloud(), 0.62) +
      at(522, 84, cloud(), 0.7) +
      path(`M-9 288Q150 258 290 272T581 284V${height + 9}H-9Z`, grass.fill, { stroke: '#2f6f34', 'stroke-width': 4 }) +
      at(62, 300, fir('#3d9a62'), 1) +
      at(470, 304, castle('#d9cdf2', '#7a4fd8', '#f0a52a'), 0.98) +
      contour(flag, 8) +
      moulded(flag, 9, '#5a1226') +
      icon('crown', 228, 62, 148),
  );
}

export const clanList = pictures('FClanList', {
  FClanList_Colours_png: colours('#7a4fd0'),
  FClanList_ColoursOwn_png: colours('#d07a1c'),
  FClanList_Stones_png: stones,
  FClanList_Hall_png: picture(150, 150, () => icon('classical-building', 0, 0, 140) + icon('handshake', 72, 78, 76)),
  FClanList_Founding_png: picture(572, 330, founding, { alone: true }),
  FClanList_Dice_png: iconPicture('game-die', 64),
});
