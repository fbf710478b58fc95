import { palette, shade } from '../paint/colour.ts';
import { eventHosts } from '../scenery/eventHosts.ts';
import { icon, tilted } from '../paint/icon.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { armWith, person } from '../people/person.ts';
import { confetti, faced, framed, hours, townAt } from '../paint/sceneParts.ts';
import {
  at,
  circle,
  clipped,
  gradient,
  path,
  type Point,
  polygon,
  rect,
  stroke,
  type Svg,
  topRounded,
} from '../paint/svg.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { field, iconPicture, plaque, token } from '../paint/widgets.ts';
import { numbered, picture, pictures, type Recipe } from '../recipe.ts';

/** The tabs of the hubs, by the type of their activity. */
const tabs: Record<number, string> = {
  1: 'wrapped-gift',
  2: 'gem-stone',
  3: 'spiral-calendar',
  11: 'chart-increasing',
  12: 'credit-card',
  18: 'shopping-bags',
  25: 'sunrise',
  27: 'briefcase',
  30: 'coin',
  31: 'microscope',
  32: 'fire',
  34: 'balance-scale',
  35: 'graduation-cap',
  36: 'ferris-wheel',
  37: 'crown',
  38: 'old-key',
  43: 'tear-off-calendar',
  44: 'receipt',
  48: 'classical-building',
  49: 'handshake',
  50: 'pirate-flag',
  54: 'admission-tickets',
  55: 'seedling',
  56: 'jack-o-lantern',
  60: 'game-die',
  61: 'books',
  63: 'carousel-horse',
  65: 'cityscape',
  68: 'red-envelope',
  69: 'cherries',
  72: 'money-bag',
  73: 'red-paper-lantern',
  76: 'deciduous-tree',
  80: 'sparkles',
  81: 'glowing-star',
  82: 'bullseye',
  99: 'megaphone',
  222: 'rocket',
  301: 'pot-of-food',
  333: 'label',
  500: 'wheel',
  501: 'slot-machine',
  601: 'bank',
  701: 'people-hugging',
  702: 'speech-balloon',
  9800: 'package',
};

/** Behind the tabs of the festival hub: flags on a string, in the colours of a feast. */
function festiveStrip(): Svg {
  const [width, height] = [668, 154];
  const warm = gradient([
    [0, '#ffe3cf'],
    [1, '#fff3e2'],
  ]);
  const colours = ['#f0647a', '#ffc53d', '#4cc38a', '#3aa0e8', '#9a7be0'];
  const sag = (x: number): number => 4 + 9 * Math.sin((((x / width) * 4) % 1) * Math.PI);
  const flags = Array.from({ length: 32 }, (_, n) => {
    const x = 6 + n * 21;
    return polygon(
      [
        [x, sag(x)],
        [x + 16, sag(x + 16)],
        [x + 8, sag(x + 8) + 17],
      ],
      colours[n % colours.length],
    );
  });
  const string = Array.from({ length: 85 }, (_, n): Point => [n * 8, sag(n * 8)]);
  return (
    warm.define +
    clipped(
      rect(0, 0, width, height, '#ffffff', 18),
      rect(0, 0, width, height, warm.fill) +
        raised(moulded(flags.join(''), 3, '#5a1a3a'), 3, '#a85a2a') +
        stroke(string, '#c98a64', 3),
    )
  );
}

const tabPictures = {
  ...Object.fromEntries(Object.entries(tabs).map(([type, thing]) => [`FActivity_Icon${type}_png`, plaque(thing)])),
  SuperVipIcon_png: plaque('military-medal'),
  /** The football feast and the login gift of every festival have this one between them. */
  FootBallInfoIcon_png: token(() => icon('wrapped-gift', 15, 14, 56) + icon('soccer-ball', 50, 48, 34)),
  FActivity_DoubleBuildingIcon_png: token('cityscape'),
};

/** The main screen shows some of them. */
/** What the notes on the town's board are about. */
const NEWS = ['spiral-calendar', 'wrapped-gift', 'trophy', 'handshake', 'alarm-clock'];

/** A sheet that a pin holds. */
const note = (colour: string): Recipe =>
  picture(
    278,
    186,
    () =>
      rect(6, 12, 268, 172, '#3a1d0a', 5, { 'fill-opacity': 0.4 }) +
      faced(colour, 'across', (fill) => rect(3, 6, 272, 172, fill, 4), 0.86) +
      rect(5, 8, 268, 4, '#ffffff', 2, { 'fill-opacity': 0.7 }) +
      circle(141, 13, 10, '#5a1020', { 'fill-opacity': 0.5 }) +
      circle(139, 9, 9, '#e5384f') +
      circle(136, 6, 3, '#ffffff', { 'fill-opacity': 0.8 }),
  );

/** Cork in a wooden frame, of any size. */
const cork: Recipe = picture(
  96,
  96,
  () =>
    rect(0, 0, 96, 96, '#6b3d1b', 18) +
    rect(2, 2, 92, 86, '#c98447', 16) +
    rect(10, 10, 76, 72, '#8a5228', 9) +
    rect(12, 14, 74, 68, '#dfa463', 8),
  { grid: [24, 24, 48, 48] },
);

export const activityTabs = pictures('FActivityTabs', tabPictures, { soft: true });

const edged = (colour: string, width: number) => ({ stroke: colour, 'stroke-width': width });
/** A day of the calendar; the lower edge is thick, so that it asks to be pressed. */
const cell = (fill: string, edge: string) =>
  picture(
    122,
    132,
    () =>
      rect(1, 1, 120, 131, shade(edge, 0.72), 16) +
      rect(1, 1, 120, 126, edge, 16) +
      moulded(rect(4, 4, 114, 120, fill, 13), 4, edge),
  );

/** Prizes lie on it: in the light of their own, with a lip along its foot. */
const tray = (width: number, light: string, foot: string): Recipe =>
  picture(width, 144, () => {
    const { define, fill } = gradient(
      [
        [0, light],
        [1, foot],
      ],
      'radial',
    );
    const inside = rect(0, 0, width, 138, fill) + sunburst(width / 2, 69, 250, '#ffffff', 0.5, 18);
    return (
      define + rect(0, 0, width, 144, shade(foot, 0.72), 18) + clipped(rect(0, 0, width, 138, '#000000', 18), inside)
    );
  });

/** The day's leaf hangs in the light at its left; the right is left to words. */
function wallCalendar(): Svg {
  const [width, height] = [658, 290];
  const sky = gradient(
    [
      [0, '#58b4f4'],
      [1, '#2a6fc4'],
    ],
    'across',
  );
  const ring = (n: number): Svg => {
    const x = 38 + n * 53;
    return circle(x, 18, 8, '#7a0c2a') + moulded(rect(x - 4, -6, 8, 26, '#e8eef4', 4), 2, '#4a5a6a');
  };
  return (
    sky.define +
    clipped(
      rect(0, 0, width, height, '#ffffff', 20),
      rect(0, 0, width, height, sky.fill) +
        sunburst(138, 160, 420, '#ffffff', 0.55, 20) +
        moulded(rect(-10, -20, width + 20, 50, palette.red), 5, '#7a0c2a') +
        Array.from({ length: 12 }, (_, n) => ring(n)).join(''),
    )
  );
}

export const activityHub = pictures('FActivityHub', {
  FActivityHub_Festive_png: picture(668, 154, festiveStrip),
  /** With room for a finger around it. */
  FActivityHub_Arrow_png: picture(60, 90, () =>
    raised(
      moulded(
        path('M20 27L41 45L20 63Z', palette.yellow, { ...edged(palette.yellow, 7), 'stroke-linejoin': 'round' }),
        4,
        palette.yellowText,
      ),
      3,
      palette.yellowText,
    ),
  ),
  /** Shown in the colour of its event. */
  FActivityHub_Tray_png: tray(394, '#ffffff', '#d2d2d2'),
  FActivityHub_TrayLit_png: tray(394, '#fff3a8', '#ffb52e'),
  FActivityHub_Stamp_png: picture(136, 56, () => rect(3, 5, 130, 46, '#e7f8ee', 12, edged(palette.green, 3))),
  /** Nobody writes on it, so things stand from end to end. */
  FActivityHub_Megaphone_png: iconPicture('megaphone', 130),
  FActivityHub_Cork_png: cork,
  ...numbered(3, (n) => [[`FActivityHub_Note${n}_png`, note(['#ffe27a', '#a9dcff', '#ffc2d4'][n - 1])]]),
  ...numbered(5, (n) => [[`FActivityHub_News${n}_png`, iconPicture(NEWS[n - 1], 72)]]),
  FActivityHub_Leaf_png: picture(
    80,
    88,
    () =>
      rect(0, 2, 80, 86, '#d9a86a', 13) +
      rect(0, 0, 80, 84, '#f0cf98', 13) +
      rect(2, 2, 76, 80, '#fffdf6', 11) +
      moulded(topRounded(0, 0, 80, 30, palette.red, 13), 4, '#7a0c2a'),
  ),

  FActivityHub_SignIn_png: picture(658, 290, wallCalendar),
  FActivityHub_Day_png: cell('#fffdf6', '#f0cf98'),
  FActivityHub_VipDay_png: cell('#ffe6ec', '#f3a6b6'),
  FActivityHub_Today_png: cell('#ffd95c', '#f09a1c'),
  // The day's place in the calendar, with its gift taken out.
  FActivityHub_Veil_png: picture(
    122,
    132,
    () =>
      rect(0, 0, 122, 132, '#fff1d6', 17) +
      rect(0, 0, 122, 129, '#c98c46', 17) +
      rect(2, 7, 118, 121, '#ecbe7c', 15) +
      circle(61, 72, 38, '#f8dcab'),
  ),
  FActivityHub_DayMark_png: picture(36, 30, () =>
    moulded(path('M0 11Q0 0 11 0H36V18Q36 30 24 30H0Z', '#3a78c2'), 3, '#0c2c5a'),
  ),
  FActivityHub_Vip_png: picture(118, 25, () => moulded(topRounded(0, 0, 118, 25, palette.red, 13), 3, '#7a0c2a')),
  FActivityHub_Tick_png: picture(
    56,
    56,
    () =>
      circle(28, 28, 27, '#ffffff') +
      moulded(circle(28, 28, 23, palette.green), 5, '#0c5a3a') +
      stroke(
        [
          [16, 29],
          [25, 38],
          [40, 20],
        ],
        '#ffffff',
        6,
      ),
  ),
  FActivityHub_Tip_png: field(palette.edge, 14),
  FActivityHub_TipPointer_png: picture(24, 13, () =>
    polygon(
      [
        [0, 0],
        [24, 0],
        [12, 13],
      ],
      palette.edge,
    ),
  ),
});

/** The town crier: the papers fly off his hands. */
function news(): Svg {
  const paper = (x: number, y: number, size: number, turn: number): Svg => tilted('newspaper', x, y, size, turn);
  return framed(
    658,
    400,
    townAt(hours.noon, 658, 400, 380, 11) +
      sunburst(329, 190, 460, '#fff6cf', 0.6, 18) +
      halo(329, 200, 260, '#fff3b0', 0.95) +
      confetti(658, 330, 40, 21, ['#ff5f7a', '#ffd23f', '#5fd0ff', '#7ad66a']) +
      raised(
        paper(92, 110, 128, -16) + paper(560, 96, 138, 14) + paper(74, 292, 150, 12) + paper(590, 290, 156, -12),
        8,
        '#0c2c5a',
      ) +
      raised(at(150, 8, person({ ...eventHosts.seller, mood: 'laughs', holds: undefined }), 0.98), 8, '#0c2c5a') +
      raised(at(92, -62, armWith(eventHosts.seller, 'megaphone'), 1.12), 7, '#0c2c5a'),
  );
}

/** Above the practice city's own news. */
export const cityNews = pictures(
  'FCityNews',
  { FActivityHub_News_png: picture(658, 400, news) },
  { scale: 1.5, soft: true },
);
