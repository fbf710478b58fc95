import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { figures, lettering } from '../paint/letters.ts';
import { vacantSeat } from '../scenery/postHouse.ts';
import { blurred, circle, ellipse, gradient, path, polygon, rect, type Svg } from '../paint/svg.ts';
import {
  card,
  field,
  glow,
  iconPicture,
  mainBar,
  pill,
  plaque,
  roundButton,
  sign,
  token,
  verdictSign,
} from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const { yellow, green, red, blue } = palette;

/** What stands on the dock, and how much of its square is empty below it. */
const docked: Record<string, [thing: string, lower?: number]> = {
  CompanyBtn: ['office-building'],
  ShopBtn: ['department-store'],
  StaffBtn: ['busts-in-silhouette'],
  ClanBtn: ['handshake', 8],
  TradeBtn: ['ship'],
  StockBtn: ['chart-increasing'],
  Building: ['classical-building'],
};

/** The round buttons at the sides. */
const aside: Record<string, string> = {
  ChatBtn: 'speech-balloon',
  MapBtn: 'world-map',
  BussinessBtn: 'briefcase',
  Daily: 'clipboard',
  NoticeBtn: 'envelope',
  AthleticsBtn: 'speaking-head',
};

/** The business menu's, which the main screen need not wait for. */
const businesses: Record<string, Parameters<typeof plaque>> = {
  Auction: ['gavel', 'sky'],
  Bank: ['bank', 'gold'],
  Car: ['automobile', 'sea'],
  CharityBtn: ['red-heart', 'sky'],
  ConsortiumBtn: ['globe-showing-asia-australia', 'violet'],
  Financing: ['bar-chart', 'gold'],
  Friend: ['people-hugging', 'rose'],
  Headhunting: ['magnifying-glass-tilted-left', 'lime'],
  Invest: ['money-with-wings', 'sky'],
  Mall: ['shopping-cart', 'rose'],
  Official: ['judge', 'violet'],
  Rank: ['trophy', 'indigo'],
  Shop: ['convenience-store', 'orange'],
  Square: ['fountain', 'lime'],
  TradeCenter: ['balance-scale', 'indigo'],
};

/** What stands on the dock has no ground of its own: it is large, and throws its shadow on the shelf. */
const onDock = (name: string, lower = 0): Recipe =>
  picture(
    96,
    96,
    () => blurred(ellipse(50, 86, 38, 9, '#06192e', { 'fill-opacity': 0.55 }), 3) + icon(name, 2, lower, 92),
  );

const buttons = {
  ...Object.fromEntries(Object.entries(docked).map(([name, thing]) => [name, onDock(...thing)])),
  ...Object.fromEntries(Object.entries(aside).map(([name, thing]) => [name, token(thing)])),
};

const named = (prefix: string, recipes: Record<string, Recipe>): Record<string, Recipe> =>
  Object.fromEntries(Object.entries(recipes).map(([name, recipe]) => [`${prefix}_${name}_png`, recipe]));

export const businessButtons = pictures(
  'FBusiness',
  named('FMainUI', Object.fromEntries(Object.entries(businesses).map(([name, look]) => [name, plaque(...look)]))),
);

export const mainButtons = pictures('FMainUI', {
  ...named('FMainUI', buttons),
  // The edition shown for review asks for its own pictures; ours are the same.
  ...named('FMainUI1', buttons),
  FMainUI_SecretaryBtn0_png: token('telephone'),
  FMainUI1_SecretaryBtn0_png: token('telephone'),
  FMainUI_SecretaryBtn1_png: token('telephone'),
  FMainUI_Land_png: plaque('national-park', 'orange'),
  ScaleIslandBtn_png: token('desert-island'),
  /** For a button to the guide, `RaidersPanel`, which none of our bars has. */
  Raiders_png: token('open-book'),
});

export const mainScreen = pictures('FMainUI', {
  /** Sunk into the header, behind an amount of money. */
  FMainUI_MoneyBar_png: picture(
    76,
    38,
    () =>
      rect(0, 1, 76, 37, mainBar.top, 18.5, { 'fill-opacity': 0.6 }) +
      rect(0, 0, 76, 36.5, '#0b2747', 18) +
      rect(1.5, 3.5, 73, 32, '#143c6b', 16),
    { grid: [19, 17, 38, 3] },
  ),
  FMainUI_HeadFrame_png: picture(
    104,
    104,
    () =>
      rect(0, 2, 104, 102, palette.edge, 24, { 'fill-opacity': 0.3 }) +
      rect(0, 0, 104, 102, '#ffffff', 24) +
      rect(5, 5, 94, 92, '#8dcbee', 19),
    { grid: [30, 30, 44, 44] },
  ),
  FMainUI_LevelPlate_png: pill(92, 30, yellow),
  /** Behind the names of the buttons that lie over the city. */
  FMainUI_NamePlate_png: picture(32, 24, () => rect(0, 0, 32, 24, mainBar.edge, 10, { 'fill-opacity': 0.8 }), {
    grid: [12, 11, 8, 2],
  }),
  FMainUI_TaskBg_png: card('#ffffff', '#ffd978'),
  FMainUI_Header_png: picture(48, 142, header, { grid: [4, 4, 40, 118] }),
  /** The evening air in which the round buttons stand out from the roofs. */
  FMainUI_Haze_png: picture(8, 300, () => {
    const air = gradient([
      [0, '#0b2f66', 0.66],
      [0.5, '#0b2f66', 0.34],
      [1, '#0b2f66', 0],
    ]);
    return air.define + rect(0, 0, 8, 300, air.fill);
  }),
  FMainUI_Dock_png: picture(60, 200, () => dock(60, 0), { grid: [4, 150, 52, 40] }),
  FMainUI_DockRaised_png: picture(320, 200, () => dock(320, 18), { grid: [154, 150, 12, 40] }),
  FMainUI_Activities_png: roundButton(56, blue, () =>
    [0, 1, 2, 3].map((n) => rect(15.5 + 14 * (n % 2), 15.5 + 14 * Math.floor(n / 2), 11, 11, '#ffffff', 3.5)).join(''),
  ),
  FMainUI_LeftArrow_png: roundButton(
    56,
    blue,
    sign(56, '#ffffff', 7, [
      [0.08, -0.2],
      [-0.12, 0],
      [0.08, 0.2],
    ]),
  ),
  FMainUI_RightArrow_png: roundButton(
    56,
    blue,
    sign(56, '#ffffff', 7, [
      [-0.08, -0.2],
      [0.12, 0],
      [-0.08, 0.2],
    ]),
  ),
  FMainUI_TaskInfo_Run_png: iconPicture('clipboard', 56),
  FMainUI_TaskInfo_Multi_png: picture(
    56,
    56,
    () => icon('clipboard', 0, 0, 50) + circle(42, 42, 14, '#ffffff') + circle(42, 42, 11.5, red),
  ),
  FMainUI_TaskInfo_Fin_png: iconPicture('check-mark-button', 56),
  FMainUI_TaskLight_png: glow(120, '#ffe38a'),
  FMainUI_ClanCash_png: picture(64, 64, () => icon('money-bag', 0, 0, 64) + icon('handshake', 28, 30, 36)),

  FMainUI_VIP_png: picture(52, 28, () => lettering('VIP', 26, 14, 25, yellow, shade(yellow, 0.45))),
  ...vipDigits('FMainUI_VIP'),
});

/** The gilt edge of both bars. */
const gilt = { light: '#ffe9a0', body: '#f6b93c', deep: '#a8650f' };

/** Hangs from the upper edge of the screen. */
function header(): Svg {
  const face = gradient([
    [0, mainBar.deep],
    [1, mainBar.body],
  ]);
  return (
    face.define +
    rect(0, 0, 48, 142, '#0b2340', 0, { 'fill-opacity': 0.22 }) +
    rect(0, 0, 48, 138, gilt.deep) +
    rect(0, 0, 48, 136, gilt.body) +
    rect(0, 0, 48, 133, gilt.light) +
    rect(0, 0, 48, 131.5, mainBar.edge) +
    rect(0, 0, 48, 129, mainBar.top) +
    rect(0, 0, 48, 127, face.fill)
  );
}

/** Where the shelf of the dock lies, and the news below it. */
const SHELF = 22;
const NEWS = 104;

/** The shelf of the large buttons. Its ends lie as much higher as the outer ones of six. */
function dock(width: number, rise: number): Svg {
  const face = gradient([
    [0, mainBar.top],
    [0.32, mainBar.body],
    [0.5, mainBar.deep],
  ]);
  const surface = (down: number, fill: string, more = {}): Svg => {
    const [ends, middle] = [SHELF - rise + down, SHELF + down];
    const [from, half, to] = [112, 132, 152];
    const upper = rise
      ? `V${ends}H${from}C${half} ${ends} ${half} ${middle} ${to} ${middle}H${width - to}C${width - half} ${middle} ${width - half} ${ends} ${width - from} ${ends}H${width}`
      : `V${middle}H${width}`;
    return path(`M0 200${upper}V200Z`, fill, more);
  };
  return (
    face.define +
    surface(-4, '#0b2340', { 'fill-opacity': 0.22 }) +
    surface(-1.5, gilt.deep) +
    surface(0, gilt.light) +
    surface(2, gilt.body) +
    surface(4.5, mainBar.edge) +
    surface(7, mainBar.light) +
    surface(9, face.fill) +
    rect(0, NEWS, width, 200 - NEWS, mainBar.edge) +
    rect(0, NEWS + 3, width, 200 - NEWS, '#12355f')
  );
}

/** Paler than the letters before them, or a nought would pass for another letter. */
function vipDigits(name: string): Record<string, Recipe> {
  return figures((digit) => `${name}_${digit}_png`, [20, 28], 25, '#ffffff', shade(yellow, 0.45));
}

/** Found in several groups' screens beside the common ones. */
export const more = pictures('FCommonEx1', {
  /** Beside a notch, above the header. */
  FCommonEx1_TopCover_jpg: picture(8, 8, () => rect(0, 0, 8, 8, mainBar.deep)),
  ...vipDigits('FCommonEx1_VIP'),
  ...Object.fromEntries(
    [yellow, '#c9d6df', '#e0a26a', '#a9c7da'].map((colour, i) => [
      `FCommonEx1_RankCup${i + 1}_png`,
      picture(64, 64, () =>
        i < 3
          ? path('M10 4 L26 4 L38 34 L26 38 Z', red) +
            path('M54 4 L38 4 L26 34 L38 38 Z', shade(red, 0.85)) +
            circle(32, 42, 20, shade(colour, 0.72)) +
            circle(32, 41, 17, colour) +
            lettering(`${i + 1}`, 32, 41, 24, '#ffffff', shade(colour, 0.5))
          : circle(32, 33, 24, shade(colour, 0.8)) + circle(32, 32, 21, colour),
      ),
    ]),
  ),
  FCommonEx1_GreenSign_png: verdictSign('#62cf8d'),
  FCommonEx1_StockArrowUp_png: picture(32, 32, () =>
    polygon(
      [
        [16, 5],
        [29, 26],
        [3, 26],
      ],
      red,
      { 'stroke-linejoin': 'round' },
    ),
  ),
  FCommonEx1_StockArrowDown_png: picture(32, 32, () =>
    polygon(
      [
        [16, 27],
        [3, 6],
        [29, 6],
      ],
      green,
    ),
  ),
  FCommonEx1_ListItemBg_png: card(palette.card),
  FCommonEx1_ListItemBg2_png: card('#fff4cf', '#f7ab28'),
  FCommonEx1_RoleListBg_png: field(palette.inset, 16),
  FCommonEx1_RoleListBg2_png: field('#fff3cc', 16),
  FCommonEx1_PosOn_png: picture(116, 116, vacantSeat),
});
