import { tones } from '../../src/ui/skins/tones.ts';
import { css, palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { skyline } from '../paint/scenes.ts';
import { at, circle, clipped, path, polygon, rect, starPoints } from '../paint/svg.ts';
import { field, iconPicture, inner, item, pill } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const PAPER = '#fffaf0';
const SEAL = '#d63a4f';
const WALL = '#f6e9d6';

/** By the first three digits of a message's type. Those of 206 and 216 also serve the hub's last page. */
const TOPICS: Record<number, string> = {
  101: 'ledger',
  102: 'convenience-store',
  103: 'busts-in-silhouette',
  104: 'handshake',
  105: 'ballot-box-with-ballot',
  106: 'ship',
  107: 'chart-increasing',
  108: 'bell',
  109: 'office-building',
  110: 'delivery-truck',
  111: 'bank',
  112: 'automobile',
  113: 'gavel',
  114: 'sports-medal',
  115: 'cityscape',
  116: 'classical-building',
  117: 'crossed-swords',
  118: 'heart-with-ribbon',
  119: 'bellhop-bell',
  120: 'credit-card',
  121: 'trophy',
  122: 'light-bulb',
  123: 'shield',
  124: 'chequered-flag',
  201: 'money-bag',
  202: 'love-letter',
  203: 'handshake',
  204: 'delivery-truck',
  205: 'office-building',
  207: 'automobile',
  208: 'gavel',
  209: 'puzzle-piece',
  210: 'heart-with-ribbon',
  211: 'cityscape',
  212: 'ballot-box-with-ballot',
  213: 'trophy',
  214: 'light-bulb',
  215: 'shield',
  217: 'crown',
};

const SKILLS = ['waving-hand', 'chart-increasing', 'briefcase', 'ship', 'package', 'graduation-cap', 'gavel'];

const badge = (name: string): Recipe =>
  picture(48, 48, () => circle(24, 24, 23, palette.frame) + circle(24, 24, 20.5, '#ffffff') + icon(name, 9, 9, 30));

/** A window on the city, and in front the desk on which the secretary's particulars are written. */
function office(width: number, height: number): string {
  const desk = 436;
  const bars = [0, 1, 2, 3].map((n) => rect(26 + n * 199, 22, 9, 350, '#ffffff')).join('');
  return clipped(
    rect(0, 0, width, height, '#000000', 18),
    rect(0, 0, width, height, WALL) +
      rect(22, 18, 614, 358, '#ffffff', 10) +
      clipped(rect(30, 26, 598, 340, '#000000', 6), at(30, 26, skyline(598, 340))) +
      bars +
      rect(12, 368, 634, 14, shade(WALL, 0.88), 6) +
      icon('potted-plant', 10, desk - 132, 136) +
      icon('books', 136, desk - 72, 76) +
      icon('hot-beverage', 218, desk - 56, 60) +
      rect(0, desk, width, height - desk, css(tones.Wine.frame)) +
      rect(0, desk, width, 10, '#d9a066'),
  );
}

export const secretaryHub = pictures('FSecretaryHub', {
  FSecretary_Office_png: picture(658, 590, () => office(658, 590)),
  FSecretary_Bubble_png: picture(
    120,
    100,
    () =>
      rect(0, 0, 102, 100, palette.frame, 22) +
      path('M100 50 L120 78 L100 77 Z', palette.frame) +
      rect(3, 3, 96, 92, '#ffffff', 19) +
      path('M98 53 L113 74 L98 73 Z', '#ffffff'),
    { grid: [24, 24, 52, 20] },
  ),
  FSecretary_About_png: picture(
    60,
    60,
    () => circle(30, 30, 23, palette.yellow) + circle(30, 19, 3.6, '#7a4306') + rect(27, 26, 6, 18, '#7a4306', 3),
  ),
  FSecretary_Chosen_png: field(palette.yellow, 26),
  FStaff_Xiuqiu_png: pill(64, 32, palette.orange),
  FSecretary_Bell_png: iconPicture('bellhop-bell', 110),
  FSecretary_Goods_png: iconPicture('package', 116),
  FSecretary_Warning_png: iconPicture('warning', 56),
  ...Object.fromEntries(SKILLS.map((name, n) => [`FSecretary_Skill${n + 1}_png`, badge(name)])),
});

const airmail = (width: number): string =>
  Array.from({ length: width / 30 }, (_, n) =>
    path(`M${n * 30 + 8} 0 h20 l-8 12 h-20 Z`, n % 2 ? palette.blue : palette.red),
  ).join('');

/** The edge is bitten out by dots of the paper's colour. */
function postage(): string {
  const teeth = Array.from({ length: 8 }, (_, n) => 10 + n * 12).flatMap((along) => [
    ...[4, 100].map((y) => circle(along, y, 3.6, PAPER)),
    ...[4, 100].map((x) => circle(x, along, 3.6, PAPER)),
  ]);
  return (
    rect(4, 4, 96, 96, '#e9dcc3') + teeth.join('') + rect(14, 14, 76, 76, '#bfe6fa') + icon('cityscape', 16, 16, 72)
  );
}

/** The city, pale as in the paper itself. */
const watermark = (): string =>
  [70, 120, 96, 176, 136, 84, 150, 104, 60]
    .map((height, n) => {
      const windows = Array.from({ length: 2 * Math.floor(height / 26 - 1) }, (_, w) =>
        rect(n * 46 + 29 + (w % 2) * 16, 194 - height + Math.floor(w / 2) * 24, 8, 11, PAPER, 2),
      );
      return rect(n * 46 + 20, 180 - height, 42, height, '#f6eedc', 5) + windows.join('');
    })
    .join('');

export const secretaryMail = pictures('FSecretaryMail', {
  ...Object.fromEntries(Object.entries(TOPICS).map(([topic, name]) => [`FSecretary_${topic}_png`, item(name)])),
  FSecretary_Paper_png: picture(72, 72, () => rect(0, 0, 72, 72, '#e9dcc3', 16) + rect(2, 2, 68, 65, PAPER, 14), {
    grid: inner(72, 72, 22),
  }),
  FSecretary_Airmail_png: picture(630, 12, () => airmail(630)),
  FSecretary_Watermark_png: picture(440, 180, watermark),
  FSecretary_Postage_png: picture(104, 104, postage),
  FSecretary_Parcel_png: iconPicture('wrapped-gift', 60),
  FSecretary_NoMail_png: iconPicture('open-mailbox-with-lowered-flag', 116),
  FSecretary_Quiet_png: iconPicture('hot-beverage', 116),
  FCommonEx1_impeach_png: item('ballot-box-with-ballot'),
});

const ring = (radius: number, width: number): string =>
  circle(95, 95, radius, 'none', { stroke: SEAL, 'stroke-width': width });

export const secretaryHired = pictures('FSecretaryHired', {
  FSecretary_Portrait_png: picture(532, 460, () => clipped(rect(0, 0, 532, 460, '#000000', 12), skyline(532, 460))),
  FSecretary_Seal_png: picture(
    190,
    190,
    () =>
      circle(95, 95, 90, PAPER, { 'fill-opacity': 0.92 }) +
      ring(88, 7) +
      ring(77, 2.5) +
      [46, 144].map((y) => polygon(starPoints(95, y, 15, 6.5), SEAL)).join(''),
  ),
});
