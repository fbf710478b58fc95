/*
 * Paints the secretary's pictures: the hub with its office, the mail with its stationery, the seal
 * and portrait for a hiring, and the desk backgrounds. Larger scenes are built from back to front
 * as joined SVG strings, with gradient definitions put in beside the shapes that use them. Topics
 * and skills are plain lists that are turned into picture names, so a list entry decides both the
 * name and the drawing. Colours from the Wine skin tone keep the two desks in step with the
 * windows.
 */
import { tones } from '../../src/ui/skins/tones.ts';
import { board, desk, paperClip } from '../windows/boards.ts';
import { css, palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { mirrored } from '../paint/form.ts';
import { faced, framed, hours, standing, townAt } from '../paint/sceneParts.ts';
import { at, circle, clipped, gradient, path, polygon, rect, starPoints, type Svg } from '../paint/svg.ts';
import { field, iconPicture, inner, item, pill } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/**
 * Shared by the mail's paper panel, the dots round the postage stamp and the disc of the seal; the
 * dots blend in only on a ground of this same colour.
 */
const PAPER = '#fffaf0';
/**
 * One ink for the seal: the rings use it as a stroke and the stars as a fill.
 */
const SEAL = '#d63a4f';

/** By the first three digits of a message's type. Those of 206 and 216 also serve the hub's last page. */
const TOPICS: Record<number, string> = {
  101: 'ledger',
  102: 'convenience-store',
  103: 'office-worker-light',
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

/**
 * The position gives the number in the picture's name: 'waving-hand' becomes Skill1 and 'gavel'
 * Skill7. Inserting a name in the middle renumbers those after it.
 */
const SKILLS = ['waving-hand', 'chart-increasing', 'briefcase', 'ship', 'package', 'graduation-cap', 'gavel'];

/**
 * The white disc is 2.5 smaller in radius than the one beneath, which leaves a rim of that width.
 * The icon is centred: 9 + 30 + 9 = 48.
 */
const badge = (name: string): Recipe =>
  picture(48, 48, () => circle(24, 24, 23, palette.frame) + circle(24, 24, 20.5, '#ffffff') + icon(name, 9, 9, 30));

/** The front of a letter by air, with room for a head in its stamp. */
function envelope(): string {
  // This covers the middle of the letter and leaves the striped ground visible as a border 10
  // wide.
  const paper = gradient([
    [0, '#fffdf5'],
    [1, '#f6ecd6'],
  ]);
  // The stamp's box, from 522 to 638 across and 20 to 148 down. The holes and the layers of the
  // stamp are placed from these four numbers, but the waves are not.
  const [left, top, wide, high] = [522, 20, 116, 128];
  // Centres of the perforation, 11 apart and lying on the stamp's edges, so half of a dot bites
  // into the white. Across they run from 525 to 635, down from 23 to 144, which leaves 3 or 4 to
  // the corners.
  const holes = [
    ...Array.from({ length: 11 }, (_, n) => [left + 3 + n * 11, top]),
    ...Array.from({ length: 11 }, (_, n) => [left + 3 + n * 11, top + high]),
    ...Array.from({ length: 12 }, (_, n) => [left, top + 3 + n * 11]),
    ...Array.from({ length: 12 }, (_, n) => [left + wide, top + 3 + n * 11]),
  ];
  // Slanted bands, 14 wide with gaps of 12, blue for even n and red for odd. They move 90 to the
  // right on the way down, so the row begins 60 left of the edge. Their height of 180 exceeds the
  // letter's 172, and the clip trims the rest.
  const stripes = Array.from({ length: 30 }, (_, n) =>
    polygon(
      [
        [n * 26 - 60, 0],
        [n * 26 - 46, 0],
        [n * 26 + 44, 180],
        [n * 26 + 30, 180],
      ],
      n % 2 ? '#e8616c' : '#4d92d0',
    ),
  );
  // Four linked arcs of 28 take a line from 424 to 536. That is 14 past the stamp's left edge at
  // 522, so the waves run onto the stamp as a postmark does.
  const waves = [52, 66, 80, 94].map((y) =>
    path(`M424 ${y}q14 -9 28 0t28 0t28 0t28 0`, 'none', {
      stroke: '#5b6b7c',
      'stroke-width': 3,
      'stroke-opacity': 0.28,
    }),
  );
  // The order matters: stripes, then paper over their middle, then the stamp, then the holes that
  // bite into it, and last the waves that cross it.
  return (
    paper.define +
    rect(2, 6, 654, 172, '#12382c', 10, { 'fill-opacity': 0.32 }) +
    clipped(rect(0, 0, 656, 172, '#ffffff', 9), rect(0, 0, 656, 172, '#fffaf0') + stripes.join('')) +
    rect(10, 10, 636, 152, paper.fill, 4) +
    rect(left + 2, top + 4, wide, high, '#7a6a4a', 0, { 'fill-opacity': 0.28 }) +
    rect(left, top, wide, high, '#ffffff') +
    rect(left + 8, top + 8, wide - 16, high - 16, '#cfe8f7') +
    holes.map(([x, y]) => circle(x, y, 3.2, '#faf4e6')).join('') +
    waves.join('')
  );
}

/** A sheet of the secretary's pad, its margin at the left. */
const memo = (): string =>
  rect(1, 5, 70, 78, '#12382c', 7, { 'fill-opacity': 0.3 }) +
  rect(0, 0, 70, 79, '#fff6c9', 6) +
  rect(0, 0, 70, 14, '#f0b545', 6) +
  rect(0, 8, 70, 7, '#f0b545') +
  rect(0, 14, 70, 2, '#b9802a', 0, { 'fill-opacity': 0.5 });

/** A window on the city, and in front the desk on which the secretary's particulars are written. */
function office(width: number, height: number): string {
  // A height, which hides the imported desk inside this function. The room's things and the desk's
  // layers are placed from it.
  const desk = 436;
  // The wall behind the window, filling the whole picture before anything else is painted.
  const paper = gradient([
    [0, '#fff6e6'],
    [1, '#e9cfae'],
  ]);
  // Fills the narrow edge of the desk top, from 2 above the desk line to 12 below it.
  const wood = gradient([
    [0, '#f3c48a'],
    [1, '#a8683a'],
  ]);
  // Both ends come from the skin's Wine frame, lightened and darkened, so a change of that tone
  // reaches this desk as well.
  const front = gradient([
    [0, shade(css(tones.Wine.frame), 1.14)],
    [1, shade(css(tones.Wine.frame), 0.72)],
  ]);
  // Uprights at 26, 225, 424 and 623. The first and last overlap the sides of the glass, which
  // runs from 30 to 628; the thin dark strip to the right of an upright is its shadow.
  const bars = [0, 1, 2, 3].map(
    (n) => rect(26 + n * 199, 22, 9, 350, '#ffffff') + rect(35 + n * 199, 26, 4, 340, '#24405a', 0, { opacity: 0.18 }),
  );
  // The town is 344 high, but the clip shows 340 of it. The slanted pale polygon is a gleam and
  // must follow the bars to lie over them. The plant, books and cup go in before the desk, which
  // then covers what reaches below its edge.
  return framed(
    width,
    height,
    paper.define +
      wood.define +
      front.define +
      rect(0, 0, width, height, paper.fill) +
      rect(20, 20, 618, 362, '#7a5230', 12, { opacity: 0.25 }) +
      rect(22, 18, 614, 358, '#ffffff', 10) +
      clipped(rect(30, 26, 598, 340, '#000000', 6), at(30, 26, townAt(hours.noon, 598, 344, 344, 21))) +
      bars.join('') +
      polygon(
        [
          [60, 26],
          [230, 26],
          [90, 366],
          [30, 366],
          [30, 90],
        ],
        '#ffffff',
        { opacity: 0.16 },
      ) +
      rect(12, 368, 634, 14, '#ffffff', 6) +
      rect(12, 380, 634, 6, '#7a5230', 3, { opacity: 0.25 }) +
      standing('potted-plant', 76, desk + 4, 146) +
      standing('books', 176, desk + 4, 80) +
      standing('hot-beverage', 252, desk + 4, 66) +
      rect(0, desk, width, height - desk, front.fill) +
      rect(0, desk - 2, width, 14, wood.fill) +
      rect(0, desk + 12, width, 8, '#000000', 0, { opacity: 0.2 }),
  );
}

/**
 * The white tail of the bubble starts at 98, inside the body, and so paints over the border
 * between them. The tail lies right of 76 and below 44, where the grid's middle ends, and thus
 * stays within one corner.
 */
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

/**
 * One slanted band to every 30 of width, red first and then blue in turn. A width of 630 gives 21;
 * a remainder under 30 stays bare, because Array.from drops the fraction of a length.
 */
const airmail = (width: number): string =>
  Array.from({ length: width / 30 }, (_, n) =>
    path(`M${n * 30 + 8} 0 h20 l-8 12 h-20 Z`, n % 2 ? palette.blue : palette.red),
  ).join('');

/** The edge is bitten out by dots of the paper's colour. */
function postage(): string {
  // Eight positions from 10 to 94, used on the four sides, make 32 dots. Their centres lie on the
  // sheet's edges at 4 and 100, so half of a dot falls outside the sheet.
  const teeth = Array.from({ length: 8 }, (_, n) => 10 + n * 12).flatMap((along) => [
    ...[4, 100].map((y) => circle(along, y, 3.6, PAPER)),
    ...[4, 100].map((x) => circle(x, along, 3.6, PAPER)),
  ]);
  // The dots must follow the sheet to bite into it. The view is inset to 14, clear of the dots,
  // which reach 7.6.
  return (
    rect(4, 4, 96, 96, '#e9dcc3') + teeth.join('') + rect(14, 14, 76, 76, '#bfe6fa') + icon('cityscape', 16, 16, 72)
  );
}

/**
 * A topic's number goes straight into the name, so 101 gives FSecretary_101_png with a ledger. A
 * new topic needs just a row in TOPICS.
 */
export const secretaryMail = pictures('FSecretaryMail', {
  ...Object.fromEntries(Object.entries(TOPICS).map(([topic, name]) => [`FSecretary_${topic}_png`, item(name)])),
  FSecretary_Paper_png: picture(72, 72, () => rect(0, 0, 72, 72, '#e9dcc3', 16) + rect(2, 2, 68, 65, PAPER, 14), {
    grid: inner(72, 72, 22),
  }),
  FSecretary_Envelope_png: picture(658, 180, envelope),
  FSecretary_Memo_png: picture(72, 84, memo, { grid: [20, 30, 32, 30] }),
  FSecretary_Clip_png: picture(34, 70, paperClip),
  FSecretary_Airmail_png: picture(630, 12, () => airmail(630)),
  FSecretary_Medal1_png: iconPicture('1st-place-medal', 44),
  FSecretary_Medal2_png: iconPicture('2nd-place-medal', 44),
  FSecretary_Medal3_png: iconPicture('3rd-place-medal', 44),
  FSecretary_Postage_png: picture(104, 104, postage),
  FSecretary_Parcel_png: iconPicture('wrapped-gift', 60),
  FCommonEx1_impeach_png: item('ballot-box-with-ballot'),
});

/**
 * Both rings share the centre of the 190 square, and having no fill they leave the disc visible.
 */
const ring = (radius: number, width: number): string =>
  circle(95, 95, radius, 'none', { stroke: SEAL, 'stroke-width': width });

/**
 * The outer ring runs from 84.5 to 91.5 and so hides the disc's edge at 90. The stars sit 49 above
 * and 49 below the centre, leaving the middle free.
 */
export const secretaryHired = pictures('FSecretaryHired', {
  FSecretary_Portrait_png: picture(532, 460, () => framed(532, 460, townAt(hours.noon, 532, 460, 460, 4), 12)),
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

/** The secretary's room from where one waits for news: morning over the city, and below it the desk. */
function waitingRoom(width: number, height: number): Svg {
  // Both heights are counted from the bottom, so extra height goes to the window, and the gap of
  // 84 between sill and desk stays the same.
  const [sill, desk] = [height - 252, height - 168];
  // Source of the curtain's outer colours and of the desk's front.
  const wine = css(tones.Wine.frame);
  // A function of its fill, as faced supplies that later. It reaches 4 beyond both sides, which
  // keeps its ends out of the picture.
  const wood = (fill: string): Svg => rect(-4, desk, width + 8, 26, fill);
  // The light band just left of the middle makes a flat fold look rounded.
  const cloth = gradient(
    [
      [0, shade(wine, 1.5)],
      [0.45, '#e4607e'],
      [1, shade(wine, 1.1)],
    ],
    'right',
  );
  // Three folds narrow from 104 across at the top to 54 at 480, then widen to 82 at the desk, with
  // the gold tie at the waist. Neighbours overlap by 2 to 4 so that no gap opens. The waist is
  // fixed, so the lower part hangs downwards only if the desk lies below 480, which means a height
  // above 648.
  const curtain =
    cloth.define +
    [0, 1, 2].map((n) => path(`M${n * 34} 0H${n * 34 + 36}L${n * 17 + 20} 480H${n * 17}Z`, cloth.fill)).join('') +
    rect(-6, 464, 68, 20, '#f2b234', 9) +
    [0, 1, 2].map((n) => path(`M${n * 17} 480H${n * 17 + 20}L${n * 26 + 30} ${desk}H${n * 26}Z`, cloth.fill)).join('');
  // The sill is painted after the curtains and covers the glass's lower edge, which ends 2 below
  // the sill's top. The things stand 12 to 15 below the desk line and are painted before the desk,
  // so it hides their feet.
  return (
    faced('#f6e2c2', 'down', (fill) => rect(0, 0, width, height, fill)) +
    rect(30, 16, width - 60, sill - 8, '#7a5230', 16, { opacity: 0.25 }) +
    rect(32, 12, width - 64, sill - 8, '#ffffff', 14) +
    clipped(
      rect(44, 24, width - 88, sill - 30, '#000000', 8),
      at(44, 24, townAt(hours.morning, width - 88, sill - 30, sill - 30, 21)),
    ) +
    [0.25, 0.75].map((part) => rect(width * part - 5, 24, 10, sill - 30, '#ffffff')).join('') +
    curtain +
    mirrored(width, curtain) +
    faced('#ffffff', 'down', (fill) => rect(8, sill - 8, width - 16, 22, fill, 8)) +
    rect(8, sill + 14, width - 16, 8, '#7a5230', 4, { opacity: 0.25 }) +
    standing('potted-plant', 96, desk + 12, 190) +
    standing('books', 214, desk + 14, 104) +
    standing('bellhop-bell', 345, desk + 14, 92) +
    standing('package', 592, desk + 12, 168) +
    standing('hot-beverage', 474, desk + 15, 94) +
    faced(shade(wine, 1.15), 'down', (fill) => rect(0, desk, width, height - desk, fill)) +
    faced('#e2a465', 'down', wood) +
    rect(0, desk, width, 5, '#ffe3b4') +
    rect(0, desk + 26, width, 10, '#000000', 0, { opacity: 0.25 })
  );
}

/** What letters and notes lie on, and what there is to see while there are few. */
export const secretaryDesk = pictures(
  'FSecretaryDesk',
  {
    FRoom_Desk_png: board(waitingRoom),
    FRoom_DeskWalls_png: board(desk),
  },
  { scale: 1 },
);
