import { buoy, sailingBoat } from '../city/boats.ts';
import { growing, savingUp } from '../scenery/catScenes.ts';
import { mix, palette, shade } from '../paint/colour.ts';
import { towerBottom, towerRoof, towerStorey } from '../city/companyTower.ts';
import { atCounter, keeper } from '../scenery/counters.ts';
import { cheers, type TeamName } from '../people/crowd.ts';
import { contour, INK, mirrored } from '../paint/form.ts';
import { gathering } from '../people/gathering.ts';
import { icon, lit } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { figures } from '../paint/letters.ts';
import { bush, rocket, tree } from '../scenery/horizons/objects.ts';
import { merchantmen } from '../city/merchantmen.ts';
import { chunky, moulded } from '../paint/moulded.ts';
import { litNiche } from '../windows/niche.ts';
import { coinStack, faced, framed, hours, ledge, shine, standing, townAt } from '../paint/sceneParts.ts';
import { cloud } from '../paint/skyline.ts';
import { sunburst } from '../paint/sunburst.ts';
import { shopBottom, shopRoof, shopStorey } from '../city/shops.ts';
import {
  at,
  circle,
  clipped,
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
import { till } from '../scenery/till.ts';
import { arrow, field, iconPicture, plaque } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const { yellow, green, red } = palette;
const [GROUND, STOREY] = [48, 30];

const icons = (prefix: string, size: number, things: Record<string, string>): Record<string, Recipe> =>
  Object.fromEntries(Object.entries(things).map(([name, thing]) => [`${prefix}${name}_png`, iconPicture(thing, size)]));

function wash(width: number, height: number, ...colours: string[]): Svg {
  const { define, fill } = gradient(colours.map((colour, n) => [n / (colours.length - 1), colour]));
  return define + rect(0, 0, width, height, fill);
}

/** A row of far houses that stand on a line, with some of their windows lit. */
function houses(width: number, ground: number, tallest: number, colour: string, seed: number, lamp = '#ffffff'): Svg {
  const roll = dice(seed);
  let drawing = '';
  for (let x = -10; x < width;) {
    const [wide, high] = [36 + roll() * 44, tallest * (0.35 + roll() * 0.65)];
    drawing += rect(x, ground - high, wide, high + 6, colour, 4);
    for (let y = ground - high + 10; y < ground - 10; y += 20) {
      for (let left = x + 8; left < x + wide - 12; left += 15) {
        if (roll() < 0.4) drawing += rect(left, y, 7, 10, lamp, 1, { 'fill-opacity': 0.35 });
      }
    }
    x += wide + 3 + roll() * 10;
  }
  return drawing;
}

/** The company's own tower, about the middle of its plot. */
const tower = (storeys: number): Svg =>
  at(
    -145,
    0,
    towerBottom(GROUND) +
      Array.from({ length: storeys }, (_, n) => at(0, -GROUND - n * STOREY, towerStorey(STOREY))).join('') +
      at(0, -GROUND - storeys * STOREY, towerRoof()),
  );

/** A shop about the middle of its plot. */
function shop(type: number, storeys = 0): Svg {
  const house = { type, size: 1, side: 102, ground: GROUND, storey: STOREY };
  const floors = Array.from({ length: storeys }, (_, n) => at(0, -GROUND - n * STOREY, shopStorey(house)));
  return at(-house.side, 0, shopBottom(house) + floors.join('') + at(0, -GROUND - storeys * STOREY, shopRoof(house)));
}

const disc = (colour: string, sign: Svg) =>
  picture(56, 56, () => lit(circle(28, 30, 24, shade(colour, 0.75)) + circle(28, 27, 24, colour), 0, 0, 56) + sign);

const mark = (...points: [number, number][]) => stroke(points, '#ffffff', 6);

/** The company's tower on its square in the morning sun, between two posts that carry the signs with its figures. */
function headquarters(): Svg {
  const [width, height] = [690, 446];
  const [lawn, iron] = [
    gradient([
      [0, '#b5e36b'],
      [0.3, '#86cf4c'],
      [1, '#56ad3e'],
    ]),
    gradient(
      [
        [0, '#7fa3cf'],
        [0.35, '#e3f0ff'],
        [1, '#35557f'],
      ],
      'right',
    ),
  ];
  const post = (x: number): Svg => {
    const drawing = rect(x - 7, 92, 14, 318, iron.fill, 4) + rect(x - 20, 400, 40, 16, iron.fill, 6);
    return ellipse(x + 8, 414, 40, 9, '#1d4a2a', { 'fill-opacity': 0.35 }) + contour(drawing, 5) + drawing;
  };
  const house = at(345, 326, tower(3), 1.12);
  return clipped(
    rect(0, 0, width, height, '#000000', 18),
    wash(width, height, '#2478cc', '#5fb9f2', '#d9f3ff') +
      sunburst(345, 210, 560, '#fffbe0', 0.4) +
      at(40, 116, cloud(), 0.8) +
      at(640, 60, cloud(), 0.9) +
      houses(width, 330, 190, '#8fcdf1', 3) +
      houses(width, 336, 100, '#62aee0', 8) +
      lawn.define +
      iron.define +
      path(`M-9 326Q170 300 345 312T699 322V${height}H-9Z`, lawn.fill, { stroke: '#2f7a34', 'stroke-width': 4 }) +
      at(146, 342, tree('#3fa94a'), 0.9) +
      at(548, 342, tree('#3fa94a'), 0.9) +
      post(84) +
      post(606) +
      ellipse(360, 336, 204, 92, '#1d4a2a', { 'fill-opacity': 0.28 }) +
      contour(house, 4, 4) +
      house,
  );
}

/** A board with a bright rim, for a figure and what it counts. */
const signboard = (colour: string, edge: string): Recipe =>
  picture(
    72,
    72,
    () => {
      const face = gradient([
        [0, shade(colour, 1.25)],
        [1, shade(colour, 0.82)],
      ]);
      return (
        face.define +
        rect(0, 2, 72, 70, '#0d2340', 18, { 'fill-opacity': 0.35 }) +
        rect(0, 0, 72, 69, edge, 18) +
        rect(3, 3, 66, 60, '#ffffff', 15) +
        rect(6, 6, 60, 54, face.fill, 12)
      );
    },
    { grid: [22, 22, 28, 24] },
  );

export const company = pictures('FCompany', {
  FCompany_Headquarters_png: picture(690, 446, headquarters, { alone: true }),
  FCompany_Sign_png: signboard('#2f7fc4', '#14406e'),
  FCompany_SignGold_png: signboard('#ffc84a', '#8a4f0c'),
  FCompany_Summit_png: picture(622, 222, () => gathering([622, 222], 'company', 'trophy', ['#3f9df0', '#8fe0ff'])),
  FCompany_Met_png: disc(green, mark([17, 27], [25, 35], [39, 19])),
  FCompany_Unmet_png: disc(red, mark([23, 16], [35, 27], [23, 38])),
  ...icons('FCompany_', 72, {
    Wealth: 'gem-stone',
    Profit: 'bar-chart',
    Staff: 'busts-in-silhouette',
    Land: 'national-park',
    Listing: 'bell',
    Income: 'chart-increasing',
    Top: 'crown',
  }),
  ...icons('FCompany_', 40, {
    Award1: 'national-park',
    Award2: 'busts-in-silhouette',
    Award3: 'office-building',
    Award4: 'glowing-star',
    Award5: 'shopping-bags',
    Award6: 'waving-hand',
  }),
});

/** The city in the morning haze, pale enough to read a chart before it, in a frame of brass. */
const morningBoard = (): Svg =>
  rect(0, 4, 658, 362, '#8a5a1c', 24) +
  rect(0, 0, 658, 361, '#f3c15a', 24) +
  rect(4, 3, 650, 353, '#ffe6a0', 21) +
  rect(7, 8, 644, 347, '#d99a35', 18) +
  clipped(
    rect(10, 11, 638, 341, '#000000', 15),
    wash(658, 366, '#9fdcff', '#d8f2ff', '#fff6dc') +
      sunburst(329, 366, 620, '#ffffff', 0.5, 20) +
      houses(658, 356, 190, '#b4e0f7', 12) +
      houses(658, 358, 100, '#8fcbee', 4),
  );

/** A cashier's counter with gold at both ends, and room for a choice between. */
function counter(): Svg {
  const top = gradient([
    [0, '#fffdf4'],
    [0.7, '#ffeec2'],
    [1, '#ffd98a'],
  ]);
  const heap = [
    [-8, 186, 54],
    [34, 192, 50],
    [72, 200, 42],
    [14, 170, 46],
    [50, 176, 42],
  ]
    .map(([x, y, size]) => icon('coin', x, y, size))
    .join('');
  return (
    top.define +
    rect(0, 4, 658, 232, '#a8661e', 22) +
    rect(0, 0, 658, 230, '#f3b544', 22) +
    clipped(
      rect(4, 4, 650, 220, '#000000', 18),
      rect(0, 0, 658, 236, top.fill) +
        polygon(starPoints(329, 120, 460, 60, 16), '#ffffff', { 'fill-opacity': 0.4 }) +
        icon('money-bag', 10, 116, 76) +
        heap +
        at(658, 0, group(icon('money-bag', 10, 116, 76) + heap, 'scale(-1 1)')),
    )
  );
}

/** A rim of gold around enamel, light from the upper left on it, and a coin in the middle. */
function rim(): Svg {
  const shine = gradient(
    [
      [0, '#ffffff', 0.5],
      [0.46, '#ffffff', 0],
      [1, '#2a1030', 0.3],
    ],
    'across',
  );
  const brass = gradient(
    [
      [0, '#fff3b8'],
      [0.5, '#ffc53d'],
      [1, '#c9801a'],
    ],
    'across',
  );
  const ring = (r: number, colour: string, width: number): Svg =>
    circle(130, 130, r, 'none', { stroke: colour, 'stroke-width': width });
  return (
    shine.define +
    brass.define +
    circle(130, 130, 118, shine.fill) +
    ring(121, '#5a3410', 18) +
    ring(121, brass.fill, 13) +
    ring(125, '#fffbe0', 2.5) +
    ellipse(133, 137, 36, 35, '#2a1030', { 'fill-opacity': 0.3 }) +
    icon('coin', 94, 94, 72)
  );
}

/** A till's head, with room for its sum, and the slot that its receipt comes out of. */
const sumTill = (colour: string) =>
  picture(310, 150, () => {
    const body = rect(5, 5, 300, 128, colour, 24);
    return (
      contour(body, 8) +
      moulded(body, 7, shade(colour, 0.3)) +
      rect(15, 13, 280, 95, shade(colour, 0.6), 15) +
      faced('#fffdf2', 'down', (fill) => rect(17, 17, 276, 89, fill, 13), 0.9) +
      rect(14, 114, 282, 14, INK, 7) +
      rect(22, 121, 266, 29, '#d9c9a6')
    );
  });

/** Who keeps the books, behind the counter that both tills stand on. */
const bookkeeper = (): Svg =>
  atCounter(230, {
    low: true,
    room: 'Office',
    who: keeper('Treasurer', { gesture: 'waves' }),
    middle: 329,
    size: 0.58,
    wares: [
      ['abacus', 84, 104],
      [5, 168, 26],
      ['books', 500, 92],
      ['potted-plant', 598, 110],
    ],
  });

/** What it has printed, torn off along teeth. */
const slip = picture(
  266,
  120,
  () => {
    const teeth = Array.from({ length: 14 }, (_, n) => `L${266 - (n + 0.5) * 19} 118L${266 - (n + 1) * 19} 104`).join(
      '',
    );
    const paper = gradient([
      [0, '#d9c9a6'],
      [0.16, '#ffffff'],
      [1, '#ffffff'],
    ]);
    return (
      paper.define +
      path(`M0 0H266V104${teeth}Z`, paper.fill, { stroke: '#7a5a3a', 'stroke-width': 3, 'stroke-linejoin': 'round' })
    );
  },
  { grid: [4, 40, 258, 40] },
);

const HEAD = [690, 272] as const;
/** What stands in the middle of a head, drawn for a higher one. */
const inHead = (things: Svg): Svg => at(62, 4, things, 0.82);

/** The head of a tab: its place reaches up to the window's edge. */
const head = (draw: (width: number, height: number) => Svg): Recipe =>
  picture(...HEAD, () => clipped(rect(0, 0, ...HEAD, '#000000', 18), draw(...HEAD)), { alone: true });

/** A tree full of coins, and bags for everybody who has a share in it. */
const harvest = (width: number, height: number): Svg => {
  const grass = gradient([
    [0, '#b5e36b'],
    [0.3, '#86cf4c'],
    [1, '#4fa33c'],
  ]);
  const fruit = [
    [-70, -126, 44],
    [-26, -168, 48],
    [34, -182, 44],
    [82, -140, 46],
    [12, -118, 50],
    [-34, -98, 40],
    [58, -92, 42],
  ].map(([x, y, size]) => icon('coin', 345 + x - size / 2, 264 + y - size / 2, size));
  return (
    wash(width, height, '#2b8fdc', '#8ad0f6', '#eafbe6') +
    sunburst(345, 130, 560, '#fffbe0', 0.45) +
    at(86, 118, cloud(), 0.8) +
    at(612, 104, cloud(), 0.9) +
    houses(width, 222, 80, '#9bd6ee', 5) +
    grass.define +
    path(`M-9 218Q170 194 345 204T699 214V${height + 9}H-9Z`, grass.fill, { stroke: '#2f7a34', 'stroke-width': 4 }) +
    at(40, 230, bush('#3fa94a'), 1.2) +
    at(652, 230, bush('#3fa94a'), 1.2) +
    inHead(
      at(345, 274, tree('#4fb53f'), 2.05) +
        fruit.join('') +
        standing('money-bag', 156, 308, 112) +
        standing('money-bag', 534, 308, 112) +
        standing('coin', 236, 316, 50) +
        standing('coin', 450, 316, 50),
    )
  );
};

/** A rocket that the company's own money lifts off. */
const liftOff = (width: number, height: number): Svg => {
  const fire = gradient([
    [0, '#fff6c4'],
    [0.4, '#ffc83d'],
    [1, '#f0602a'],
  ]);
  const puffs = [
    [170, 264, 1.1],
    [262, 276, 1.2],
    [430, 276, 1.2],
    [520, 264, 1.1],
    [345, 282, 1.3],
    [60, 280, 1],
    [630, 280, 1],
  ].map(([x, y, size]) => at(x, y + 5, cloud('#e8b9a0'), size) + at(x, y, cloud('#fff1e0'), size));
  const flame = path('M311 232Q300 290 345 332Q390 290 379 232Z', fire.fill);
  return (
    wash(width, height, '#3a2f8f', '#a3508f', '#ff9a5e', '#ffd98a') +
    sunburst(345, 186, 560, '#ffe9a0', 0.4) +
    houses(width, height, 120, '#8a3f7c', 5, '#ffe28a') +
    fire.define +
    inHead(
      contour(flame, 7) +
        flame +
        path('M328 232Q322 270 345 300Q368 270 362 232Z', '#fffbe0') +
        at(345, 240, rocket('#f0425c'), 1.16),
    ) +
    puffs.join('') +
    icon('coin', 206, 130, 62) +
    icon('coin', 424, 142, 66) +
    icon('coin', 132, 176, 54) +
    icon('coin', 506, 182, 56)
  );
};

/** A third of a row: a lit niche for what the company owns, and room for letters below. */
const estate = (light: string, colour: string): Recipe =>
  litNiche({ width: 184, height: 296, wall: 168, focus: [92, 82] }, light, colour);

/** Cash in stacks before the open vault, over the foot for its sum. */
function vault(): Svg {
  const [width, height] = [572, 300];
  const notes = (x: number, y: number, size: number): Svg => icon('dollar-banknote', x, y, size);
  return framed(
    width,
    height,
    wash(width, height, '#1f6f9f', '#174f7d') +
      Array.from({ length: 12 }, (_, n) =>
        rect(8 + (n % 6) * 94, 10 + Math.floor(n / 6) * 94, 86, 86, '#0b2c4c', 8, { 'fill-opacity': 0.32 }),
      ).join('') +
      shine(286, 110, 250, '#ffe9a0', 1) +
      circle(286, 122, 132, '#0d2f50') +
      circle(286, 118, 130, '#dbe8f2') +
      circle(286, 118, 112, '#8fa9bf') +
      faced('#2b4e78', 'down', (fill) => circle(286, 118, 100, fill), 0.6) +
      sunburst(286, 130, 98, '#ffe9a0', 0.9, 14) +
      Array.from({ length: 12 }, (_, n) =>
        circle(286 + 121 * Math.cos(n * 0.5236), 118 + 121 * Math.sin(n * 0.5236), 5, '#5c7893'),
      ).join('') +
      notes(176, 128, 92) +
      notes(306, 128, 92) +
      notes(238, 88, 100) +
      notes(236, 134, 104) +
      coinStack(112, 216, 6, 30) +
      coinStack(466, 216, 6, 30) +
      coinStack(58, 220, 3, 26) +
      coinStack(518, 220, 4, 26) +
      ledge(212, width, 90, '#1d4f7c'),
  );
}

export const companyFinance = pictures('FCompanyFinance', {
  FCompanyFinance_Vault_png: picture(572, 300, vault, { alone: true }),
  FCompanyFinance_Estate1_png: estate('#b6ec8a', '#4da04a'),
  FCompanyFinance_Estate2_png: estate('#ffd48a', '#e0782e'),
  FCompanyFinance_Estate3_png: estate('#c9b8ff', '#7450c8'),
  FCompanyFinance_Chart_png: picture(658, 366, morningBoard, { alone: true }),
  FCompanyFinance_Counter_png: picture(658, 236, counter, { alone: true }),
  FCompanyFinance_TillIncome_png: sumTill('#35b574'),
  FCompanyFinance_TillExpense_png: sumTill('#ec5a72'),
  FCompanyFinance_Books_png: picture(658, 230, bookkeeper, { alone: true }),
  FCompanyFinance_Slip_png: slip,
  FCompanyFinance_Earned_png: picture(250, 150, () =>
    [standing('chart-increasing', 176, 128, 112), standing('coin', 44, 142, 52), coinStack(102, 142, 5, 30)].join(''),
  ),
  FCompanyFinance_Spent_png: picture(250, 150, () =>
    [standing('package', 74, 134, 104), standing('delivery-truck', 172, 144, 122)].join(''),
  ),
  // On the slip of a day without any.
  FCompanyFinance_Unearned_png: picture(250, 190, () => at(0, 0, growing(), 250 / 420)),
  FCompanyFinance_Unspent_png: picture(250, 190, () => at(0, 0, savingUp(), 250 / 420)),
  FCompanyFinance_Rim_png: picture(288, 288, () => at(0, 0, rim(), 288 / 260)),
  // Soft at its edges: one that stretches keeps them in its sheet.
  FCompanyFinance_Line_png: picture(64, 12, () => rect(4, 4, 56, 4, '#ffffff'), { grid: [8, 4, 48, 4] }),
  FCompanyFinance_Label_png: field('#ffffff', 10),
  FCompanyFinance_Harvest_png: head(harvest),
  FCompanyFinance_LiftOff_png: head(liftOff),
  ...icons('FCompanyFinance_', 150, {
    Income: 'money-bag',
    Bill: 'receipt',
  }),
  ...icons('FCompanyFinance_', 72, {
    Shops: 'department-store',
    Public: 'classical-building',
    Goods: 'package',
    Warehouse: 'ship',
    Loans: 'bank',
  }),
});

/** What a day's cash came from and went to, in the order of the report. */
const SOURCES =
  'convenience-store money-bag money-with-wings party-popper castle scroll shopping-cart sailboat chart-increasing magnet bank credit-card coin';
const USES =
  'package megaphone hammer-and-wrench building-construction wrench classical-building dollar-banknote graduation-cap money-with-wings office-building department-store handshake national-park red-heart shopping-cart sailboat chart-increasing magnet bank coin';

const kinds = (prefix: string, names: string) =>
  Object.fromEntries(names.split(' ').map((name, n) => [`${prefix}${n + 1}_png`, iconPicture(name, 60)]));

export const accounts = pictures('FAccounts', {
  ...kinds('FAccounts_Income', SOURCES),
  ...kinds('FAccounts_Expense', USES),
});

/** The places where a company may hold land. */
export const companyEstates = pictures(
  'FCompanyEstates',
  icons('FCompanyEstates_', 100, {
    Map2: 'house-with-garden',
    Map3: 'building-construction',
    Map4: 'department-store',
    Map5: 'cityscape',
    Map11: 'desert-island',
    Map50: 'handshake',
    Cash: 'dollar-banknote',
    Silver: 'silver-coin',
  }),
);

/** A large till on its counter, and the long receipt that it has printed, with room for the figures. */
function receipt(): Svg {
  const [width, height, middle] = [610, 785, 305];
  const [left, right, top, foot] = [78, 532, 22, 622];
  const printer = rect(left - 22, foot - 26, right - left + 44, 190, '#d93a52', 22);
  const [paper, desk] = [
    gradient([
      [0, '#fffdf6'],
      [0.8, '#fff7e2'],
      [1, '#d9c9a6'],
    ]),
    gradient([
      [0, '#f0b878'],
      [0.2, '#c98447'],
      [1, '#7a4527'],
    ]),
  ];
  const teeth = Array.from({ length: 14 }, (_, n) => {
    const wide = (right - left) / 14;
    return `L${left + (n + 0.5) * wide} ${top}L${left + (n + 1) * wide} ${top + 14}`;
  }).join('');
  const sheet = `M${left} ${top + 14}${teeth}V${foot}H${left}Z`;
  return clipped(
    rect(0, 0, width, height, '#000000', 18),
    wash(width, height, '#2a86c9', '#7ccbee', '#d8f3fa') +
      sunburst(middle, 330, 620, '#ffffff', 0.4, 18) +
      desk.define +
      rect(0, 690, width, 100, desk.fill) +
      rect(0, 690, width, 5, '#ffe0ae') +
      coinStack(44, 752, 6, 34) +
      coinStack(566, 756, 4, 34) +
      contour(printer, 8) +
      moulded(printer, 8, '#5a1226') +
      rect(left - 10, foot - 10, right - left + 20, 18, '#4a0d1e', 9) +
      path(sheet, '#123a5c', { transform: 'translate(7 10)', 'fill-opacity': 0.28 }) +
      paper.define +
      path(sheet, paper.fill, { stroke: '#7a5a3a', 'stroke-width': 3, 'stroke-linejoin': 'round' }) +
      Array.from({ length: 5 }, (_, n) =>
        stroke(
          [
            [left + 24, 268 + n * 57],
            [right - 24, 268 + n * 57],
          ],
          '#d8c08e',
          3,
          { 'stroke-dasharray': '0.1 9' },
        ),
      ).join('') +
      at(middle, 908, till(0, 0), 2.42),
  );
}

export const companyReceipt = pictures(
  'FCompanyReceipt',
  { FCompanyFinance_Receipt_png: picture(610, 785, receipt, { alone: true }) },
  { scale: 1.5 },
);

export const companyHistory = pictures('FCompanyHistory', {
  FCompanyHistory_Book_png: iconPicture('open-book', 130),
  FCompanyHistory_Paper_png: field('#fdf4dc', 18),
  FCompanyHistory_Day_png: picture(48, 48, () => circle(24, 24, 23, shade(yellow, 0.8)) + circle(24, 24, 20, yellow)),
  FCompanyHistory_Leader_png: picture(360, 4, () =>
    Array.from({ length: 36 }, (_, n) => circle(5 + 10 * n, 2, 1.8, '#c9b183')).join(''),
  ),
  FCompanyHistory_Up_png: arrow(30, shade(yellow, 0.8), 'up'),
  FCompanyHistory_Down_png: arrow(30, shade(yellow, 0.8), 'down'),
});

const PHOTO = { width: 600, height: 430, border: 14, foot: 30 };

/** A print with a white border, held by two strips of tape: those who were there, before what it was about. */
const photo = (team: TeamName, subject: () => Svg, sky: readonly string[]) =>
  picture(
    PHOTO.width,
    PHOTO.height,
    () => {
      const { width, height, border, foot } = PHOTO;
      const [wide, high] = [width - 2 * border, height - border - foot];
      const tape = (x: number, turn: number) =>
        group(rect(-52, -13, 104, 26, '#f6d98b', 3, { 'fill-opacity': 0.9 }), `translate(${x} 20) rotate(${turn})`);
      return (
        rect(4, 12, width - 8, height - 14, '#5a3b1c', 8, { 'fill-opacity': 0.22 }) +
        rect(2, 4, width - 4, height - 12, '#ffffff', 8) +
        clipped(
          rect(border, border + 2, wide, high - 4, '#000000', 6),
          at(
            border,
            border,
            wash(wide, high, ...sky) +
              polygon(starPoints(wide / 2, 150, 620, 90, 12), '#ffffff', { 'fill-opacity': 0.16 }) +
              houses(wide, high - 60, 150, mix(sky[0], '#ffffff', 0.28), 5) +
              rect(0, high - 76, wide, 90, '#8fd062') +
              subject() +
              at(0, high, cheers(team), wide / 750),
          ),
        ) +
        tape(56, -32) +
        tape(width - 56, 32)
      );
    },
    { alone: true },
  );

const DAY = ['#3fa6ec', '#bfe8fb'] as const;
const EVENING = ['#7a5fd0', '#ffc9a0'] as const;
const sign = (thing: string) => () => icon(thing, 186, 8, 200);

/** By the type of the milestone. */
export const companyPhotos = pictures('FCompanyPhoto', {
  FCompanyPhoto_101_png: photo('staff', () => at(286, 196, shop(1001, 1), 1.05), DAY),
  FCompanyPhoto_102_png: photo('company', () => at(286, 236, tower(3), 0.86), DAY),
  FCompanyPhoto_103_png: photo('inventors', sign('light-bulb'), EVENING),
  FCompanyPhoto_104_png: photo('builders', sign('national-park'), DAY),
  FCompanyPhoto_105_png: photo('builders', sign('world-map'), EVENING),
  FCompanyPhoto_106_png: photo('guests', sign('crown'), EVENING),
  FCompanyPhoto_107_png: photo('company', sign('money-bag'), DAY),
});

const SUGGESTIONS = {
  101: 'label',
  201: 'megaphone',
  202: 'fallen-leaf',
  203: 'waving-hand',
  204: 'fire',
  205: 'clipboard',
  206: 'package',
  301: 'house-with-garden',
  401: 'busts-in-silhouette',
  501: 'crown',
  502: 'automobile',
  503: 'sports-medal',
  504: 'gem-stone',
  505: 'credit-card',
  506: 'people-hugging',
  507: 'office-building',
  508: 'framed-picture',
  509: 'handshake',
  510: 'seedling',
  511: 'military-medal',
  512: 'statue-of-liberty',
  513: 'department-store',
  514: 'necktie',
  515: 'graduation-cap',
  516: 'glowing-star',
  517: 'books',
};

/** The middle of the gauge, and how much smaller all of it is drawn. */
const SMALL = 0.92;
const HUB = [345, 226] as const;

/** A ring's part between two angles, in degrees from the left over the top. */
const arc = (r: number, from: number, to: number, colour: string, width: number): Svg => {
  const end = (angle: number): string => {
    const turn = (angle / 180) * Math.PI;
    return `${Math.round((HUB[0] - Math.cos(turn) * r) * 10) / 10} ${Math.round((HUB[1] - Math.sin(turn) * r) * 10) / 10}`;
  };
  return path(`M${end(from)}A${r} ${r} 0 0 1 ${end(to)}`, 'none', { stroke: colour, 'stroke-width': width });
};

/** A large gauge from a first coin to the crown of the next level, over the roofs of the city. */
function gauge(): Svg {
  const [width, height] = [690, 326];
  const [x, y] = HUB;
  const [face, brass] = [
    gradient([
      [0, '#ffffff'],
      [1, '#cfe6f5'],
    ]),
    gradient(
      [
        [0, '#fff3b8'],
        [0.45, '#ffc53d'],
        [1, '#b56a14'],
      ],
      'across',
    ),
  ];
  const half = (r: number, fill: string): Svg =>
    path(`M${x - r} ${y + 14}V${y}A${r} ${r} 0 0 1 ${x + r} ${y}V${y + 14}Z`, fill);
  const shades = ['#f0506e', '#fb7d4c', '#ffa93a', '#ffd23f', '#c3dc4a', '#79cb54', '#35b46a'];
  const wide = 180 / shades.length;
  return clipped(
    rect(0, 0, width, height, '#000000', 18),
    wash(width, height, '#1f6cc0', '#56b1ee', '#c9edff') +
      sunburst(x, y, 620, '#fffbe0', 0.34) +
      at(60, 70, cloud(), 0.8) +
      at(632, 96, cloud(), 0.9) +
      houses(width, 310, 170, '#86c6ee', 6) +
      houses(width, 326, 96, '#4f9fd8', 9) +
      face.define +
      brass.define +
      at(
        x * (1 - SMALL),
        0,
        half(212, INK) +
          half(206, brass.fill) +
          half(192, '#8a4f0c') +
          half(188, face.fill) +
          shades.map((colour, n) => arc(152, n * wide + 1, (n + 1) * wide - 1, shade(colour, 0.78), 56)).join('') +
          shades.map((colour, n) => arc(155, n * wide + 1, (n + 1) * wide - 1, colour, 48)).join('') +
          arc(174, 4, 176, '#ffffff', 5).replace('/>', ' stroke-opacity="0.5"/>') +
          icon('coin', x - 262, y - 62, 92) +
          icon('crown', x + 162, y - 78, 108),
        SMALL,
      ),
  );
}

/** Points to how far the income has come: upright, about its hub. */
const needle = (): Svg => {
  const hand = path('M24 8L37 152A14 14 0 0 1 11 152Z', '#f0425c');
  return (
    contour(hand + circle(24, 156, 20, '#ffc53d'), 6) +
    hand +
    path('M24 8L24 152H11Z', '#ff8fa0') +
    circle(24, 156, 20, '#d98a1e') +
    circle(24, 154, 18, '#ffd75a') +
    ellipse(19, 148, 7, 5, '#fffbe0')
  );
};

export const incomeGuide = pictures('FIncomeGuide', {
  FIncomeGuide_Gauge_png: picture(690, 326, gauge, { alone: true }),
  FIncomeGuide_Needle_png: picture(48, 180, needle),
  ...Object.fromEntries(Object.entries(SUGGESTIONS).map(([id, thing]) => [`FIncomeGuide_${id}_png`, plaque(thing)])),
});

/** A fan of golden feathers from the lower left corner, in two rows, each lit along its upper edge. */
const wing = (): Svg => {
  const plume = gradient([
    [0, '#fff6cc'],
    [0.35, '#ffd564'],
    [0.75, '#e8992a'],
    [1, '#a85a12'],
  ]);
  const feather = (turn: number, length: number, thick: number): Svg =>
    group(
      path(
        `M0 0C${length * 0.3} ${-thick} ${length * 0.8} ${-thick * 1.1} ${length} ${-thick * 0.2}C${length * 0.86} ${thick * 0.9} ${length * 0.35} ${thick} 0 ${thick * 0.35}Z`,
        plume.fill,
        { stroke: '#8f4c0d', 'stroke-width': 2.5, 'stroke-linejoin': 'round' },
      ) +
        path(`M14 1Q${length * 0.5} ${-thick * 0.25} ${length * 0.9} ${-thick * 0.12}`, 'none', {
          stroke: '#fffbe2',
          'stroke-width': 2.5,
          'stroke-opacity': 0.8,
          'stroke-linecap': 'round',
        }),
      `translate(18 204) rotate(${turn})`,
    );
  const row = (feathers: readonly (readonly [number, number])[], thick: number): Svg =>
    feathers.map(([turn, length]) => feather(turn, length, thick)).join('');
  return (
    plume.define +
    row(
      [
        [2, 150],
        [-11, 186],
        [-24, 212],
        [-37, 228],
        [-50, 232],
        [-63, 222],
      ],
      25,
    ) +
    row(
      [
        [-4, 96],
        [-20, 118],
        [-36, 130],
        [-52, 132],
        [-68, 124],
      ],
      21,
    )
  );
};

/** The company's level stands on it. */
const emblem = (): Svg => {
  const gold = gradient(
    [
      [0, '#fff6cc'],
      [0.4, '#ffcf4d'],
      [0.75, '#d98a1e'],
      [1, '#9a5410'],
    ],
    'across',
  );
  const enamel = gradient(
    [
      [0, '#5fc4ff'],
      [0.55, '#2380cf'],
      [1, '#0f4484'],
    ],
    'radial',
  );
  return (
    gold.define +
    enamel.define +
    polygon(starPoints(180, 224, 176, 160, 24), '#8f4c0d') +
    polygon(starPoints(180, 219, 176, 160, 24), gold.fill) +
    circle(180, 220, 152, '#a8620f') +
    circle(180, 218, 150, gold.fill) +
    circle(180, 220, 134, '#0c3566') +
    circle(180, 223, 130, enamel.fill) +
    ellipse(180, 150, 96, 44, '#ffffff', { 'fill-opacity': 0.2 }) +
    icon('crown', 116, 0, 128)
  );
};

/** What a new level brings, on a golden coin. */
const award = (thing: Svg) =>
  picture(140, 140, () => {
    const gold = gradient(
      [
        [0, '#fff3b8'],
        [0.5, yellow],
        [1, '#c0701a'],
      ],
      'across',
    );
    const ground = gradient([
      [0, '#ffffff'],
      [1, '#b5e0f7'],
    ]);
    return (
      gold.define +
      ground.define +
      circle(70, 72, 68, '#8a4a10') +
      circle(70, 69, 68, gold.fill) +
      circle(70, 70, 59, ground.fill) +
      thing
    );
  });

export const companyEffect = pictures('FCompanyEffect', {
  FCompanyEffect_WingRight_png: picture(250, 240, wing),
  FCompanyEffect_WingLeft_png: picture(250, 240, () => mirrored(250, wing())),
  FCompanyEffect_Emblem_png: picture(360, 400, emblem),
  FCompanyEffect_Plate_png: picture(
    80,
    80,
    () => {
      const gold = gradient([
        [0, '#ffe9a0'],
        [1, '#c98a2a'],
      ]);
      return gold.define + rect(0, 0, 80, 80, gold.fill, 30) + rect(4, 4, 72, 72, '#173f66', 26);
    },
    { grid: [34, 34, 12, 12] },
  ),
  FCompanyEffect_Rise_png: arrow(48, '#7cea11', 'up'),
  FCompanyEffect_UpgradeAward1_png: award(icon('national-park', 24, 22, 92)),
  FCompanyEffect_UpgradeAward2_png: award(
    icon('man-office-worker', 48, 24, 74) + icon('woman-office-worker', 16, 32, 80),
  ),
  FCompanyEffect_UpgradeAward3_png: award(icon('office-building', 24, 22, 92)),
  ...figures((digit) => `FCommonEffect_VIP_${digit}_png`, [127, 170], 150, '#ffe9a0', palette.yellowText),
});

/** The morning sun upon the waves, which are the longer the nearer they are. */
function glitter(): Svg {
  const roll = dice(9);
  return Array.from({ length: 110 }, () => {
    const near = roll() ** 1.3;
    const x = 375 + (roll() - 0.5) * (260 + near * 700);
    return ellipse(x, 668 + near * 300, 6 + near * 34 * roll(), 1.2 + near * 2.2, '#fff6cf', {
      'fill-opacity': 0.25 + roll() * 0.45,
    });
  }).join('');
}

/** Rows of waves towards us. */
const crests = (): Svg =>
  Array.from({ length: 4 }, (_, n) => {
    const [y, long] = [964 + n * 56, 50 + n * 12];
    const waves = `M${-20 - n * 30} ${y}${`q${long / 2} ${-18 - n * 3} ${long} 0t${long} 0`.repeat(9)}`;
    return (
      path(`${waves}V1334H-20Z`, ['#2f9ad8', '#2384c4', '#1b6cab', '#16588f'][n]) +
      path(waves, 'none', { stroke: '#d8f4ff', 'stroke-width': 5, 'stroke-linecap': 'round' })
    );
  }).join('');

/** The near quay, on whose dark boards the chapter's words stand. */
function quay(): Svg {
  const board = gradient([
    [0, '#8a5230'],
    [0.12, '#713f24'],
    [1, '#4f2a19'],
  ]);
  const beam = gradient([
    [0, '#ffd9a0'],
    [0.25, '#d8975a'],
    [1, '#8f5329'],
  ]);
  const iron = gradient(
    [
      [0, '#7d8fae'],
      [0.4, '#44557a'],
      [1, '#1d2947'],
    ],
    'across',
  );
  const bollard = (x: number): Svg =>
    chunky(
      path(`M${x - 22} 1016L${x - 17} 960H${x + 17}L${x + 22} 1016Z`, iron.fill) +
        rect(x - 31, 938, 62, 28, iron.fill, 13) +
        rect(x - 23, 982, 46, 11, '#f2d49a', 5) +
        rect(x - 24, 994, 48, 11, '#d9b374', 5),
      5,
      2,
    );
  const boards = Array.from({ length: 5 }, (_, n) => {
    const [y, joint] = [1044 + n * 60, 170 + ((n * 263) % 430)];
    return (
      rect(-4, y, 758, 57, board.fill) +
      rect(-4, y, 758, 3, '#b9794a', 0, { 'fill-opacity': 0.6 }) +
      rect(joint, y, 4, 57, '#3a1d12') +
      circle(joint - 12, y + 28, 4, '#3a1d12') +
      circle(joint + 16, y + 28, 4, '#3a1d12')
    );
  });
  return (
    board.define +
    beam.define +
    iron.define +
    bollard(74) +
    bollard(676) +
    rect(0, 1040, 750, 294, '#3a1d12') +
    boards.join('') +
    rect(0, 1040, 750, 16, '#24110b', 0, { 'fill-opacity': 0.45 }) +
    chunky(rect(-14, 1008, 778, 34, beam.fill, 8), 5, 2) +
    ellipse(104, 1312, 100, 16, '#24110b', { 'fill-opacity': 0.5 }) +
    icon('package', 18, 1172, 148) +
    ellipse(660, 1312, 92, 16, '#24110b', { 'fill-opacity': 0.5 }) +
    icon('ring-buoy', 586, 1176, 142)
  );
}

const harbour = (): Svg =>
  townAt(hours.morning, 750, 700, 664, 4) +
  at(0, 660, wash(750, 674, '#7fd6ea', '#2b93c4', '#1a6aa2', '#184a7e', '#123a68')) +
  glitter() +
  at(640, 712, sailingBoat('#f0425c'), 1.4) +
  at(96, 726, sailingBoat('#ffb81e'), 1.2) +
  at(48, 418, merchantmen[4](), 4.45) +
  crests() +
  icon('dolphin', 170, 922, 96) +
  at(560, 988, buoy(red), 2.6) +
  quay();

/** Hills of grass down to a dark foot, on which the chapter's words stand, with trees on both sides. */
function meadow(grass: string): Svg {
  const hill = (y: number, colour: string): Svg => {
    const fall = gradient([
      [0, shade(colour, 1.25)],
      [0.2, colour],
      [1, shade(colour, 0.6)],
    ]);
    return (
      fall.define + chunky(path(`M-12 ${y + 40}Q160 ${y - 50} 390 ${y}T762 ${y - 10}V1350H-12Z`, fall.fill), 12, 2)
    );
  };
  const foot = gradient([
    [0, '#0f2f5c', 0],
    [0.6, '#0f2f5c', 0.82],
    [1, '#0b2346', 0.95],
  ]);
  const leaf = mix(grass, '#1c8a4a', 0.55);
  return (
    hill(760, mix(grass, '#2f8f6a', 0.4)) +
    at(70, 800, tree(leaf), 1.7) +
    at(690, 790, tree(leaf), 1.8) +
    hill(850, grass) +
    at(96, 1070, bush(leaf), 2.2) +
    at(680, 1090, tree(leaf), 1.9) +
    foot.define +
    rect(0, 1020, 750, 314, foot.fill)
  );
}

/** From dawn to night: the sky from top to horizon, the far houses, what stands in the middle, and the grass it stands on. */
const CHAPTERS: [sky: string[], houses: string, subject: () => Svg, grass?: string][] = [
  [['#3f9cec', '#a6dcfa', '#ffe6bc'], '#8fb4d6', () => at(375, 880, shop(1001), 2.4), '#8ccb4a'],
  [
    ['#3d9be0', '#d6f1fd'],
    '#7db8de',
    () => at(375, 790, shop(1003, 3), 1.5) + at(215, 890, shop(1001, 1), 1.5) + at(535, 890, shop(1002, 1), 1.5),
    '#7ccb45',
  ],
  [
    ['#2f7fd0', '#bfe6fa'],
    '#5f9fca',
    () => at(150, 850, shop(1001, 2), 1.2) + at(600, 850, shop(1003, 2), 1.2) + at(375, 870, tower(4), 1.3),
    '#7ccb45',
  ],
  [['#1f8fc4', '#c9f3ee'], '#5fb0c6', harbour],
  [['#4f45b8', '#d8709c', '#ffc07a'], '#7a62a8', () => at(375, 900, tower(7), 1.5), '#8aa85a'],
  [['#0d1f47', '#35569c'], '#1c356e', () => circle(130, 470, 46, '#fff3c4') + at(375, 900, tower(10), 1.3), '#3f8a78'],
];

export const chapters = pictures(
  'ChapterAnimation',
  Object.fromEntries(
    CHAPTERS.map(([sky, far, subject, grass], index) => [
      `ChapterAnimation_BG_${index + 1}_jpg`,
      picture(
        750,
        1334,
        () =>
          wash(750, 900, ...sky) +
          group(at(130, 500, cloud(), 1.1) + at(620, 90, cloud(), 0.9), undefined, { opacity: 0.6 }) +
          houses(750, 880, 380, far, index + 1) +
          houses(750, 890, 190, shade(far, 0.8), index + 11, '#ffe9a0') +
          at(0, 880, wash(750, 454, shade(far, 0.72), '#1f5c96', '#184a7e', '#123a68')) +
          (grass ? meadow(grass) : '') +
          subject(),
        { alone: true },
      ),
    ]),
  ),
);
