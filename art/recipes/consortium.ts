/*
 * Draws the consortium's pictures as SVG: scenes with figures, a membership card, a pennant, an
 * open safe and small icons, all gathered in one set at the end. The three towers are drawn in one
 * place and reused at several sizes, on the card as a faint background and in the scenes as the
 * centre. Wide scenes go through framed, which rounds their corners, whereas the card and the
 * pennant bring their own outline. Within a picture, whatever is joined later covers what came
 * before.
 */
import { tones } from '../../src/ui/skins/tones.ts';
import { founders, rivals } from '../people/cast.ts';
import { members, ring } from '../scenery/clanRooms.ts';
import { css, palette, shade } from '../paint/colour.ts';
import { company } from '../people/sideBySide.ts';
import { eventHosts } from '../scenery/eventHosts.ts';
import { contour } from '../paint/form.ts';
import { gathering } from '../people/gathering.ts';
import { icon } from '../paint/icon.ts';
import { chunky } from '../paint/moulded.ts';
import { type Hour, hours, shine, townAt } from '../paint/sceneParts.ts';
import { cityShop } from '../city/smallShop.ts';
import { sunburst } from '../paint/sunburst.ts';
import { at, circle, clipped, ellipse, gradient, group, path, rect, type Svg } from '../paint/svg.ts';
import { field, iconPicture } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const { blue, violet } = palette;

/** Three companies, shoulder to shoulder, in a square of 240. */
const towers = (): Svg => {
  // The contour is made from the same shop and painted first, so it shows just as a rim around it.
  // Both are scaled together, which keeps the rim in proportion to the house.
  const house = (type: number, storeys: number, x: number, y: number, size: number): Svg =>
    at(x, y, contour(cityShop(type, storeys), 5, 5) + cityShop(type, storeys), size);
  return (
    ellipse(120, 208, 122, 32, '#163a5c', { opacity: 0.2 }) +
    house(1011, 4, 120, 168, 0.58) +
    house(1017, 1, 56, 200, 0.54) +
    house(1013, 1, 184, 200, 0.54)
  );
};

/**
 * This takes a drawing function and returns a recipe, unlike the framed of sceneParts, which takes
 * finished SVG and returns SVG. The white of the rectangle is not painted; it lends its shape
 * alone.
 */
const framed = (width: number, height: number, draw: () => Svg) =>
  picture(width, height, () => clipped(rect(0, 0, width, height, '#fff', 18), draw()), { alone: true });

const GOLD = '#ffc94d';

/** A member's card: room for his leader at the left, and a white field of 318 for the code. */
function membership(): Svg {
  const face = gradient(
    [
      [0, '#8a5fe0'],
      [0.5, '#5a37ac'],
      [1, '#35207a'],
    ],
    'across',
  );
  // Depth comes from stacked plates. The dark gold is 4 taller than the gold and shows as a lower
  // edge, and the shadow ends at 366, the full height of the picture. The face is inset by 7 on
  // all sides of the gold. The white field ends at 334 and the dark one under it at 338.
  return (
    face.define +
    rect(0, 6, 622, 360, '#241452', 30, { opacity: 0.4 }) +
    rect(0, 0, 622, 358, '#a8741f', 30) +
    rect(0, 0, 622, 354, GOLD, 30) +
    clipped(
      rect(7, 7, 608, 340, '#ffffff', 24),
      rect(0, 0, 622, 358, face.fill) +
        sunburst(120, 90, 420, '#ffffff', 0.14, 18) +
        group(towers(), 'translate(20 150)', { opacity: 0.2 }),
    ) +
    rect(281, 20, 318, 318, '#2a1860', 22) +
    rect(281, 18, 318, 316, '#ffffff', 22)
  );
}

/** The hour at which the windows are lit and the sky is violet. */
const DUSK: Hour = {
  sky: ['#4a2fa8', '#a26be0', '#ffc9b0'],
  sun: [0.5, 0.55],
  light: '#ffe9c0',
  houses: '#5a3fae',
  far: '#b58ae0',
  lamps: '#ffe49a',
};

/** Cloth that hangs from a golden rod, for a figure and what it counts. */
const pennant: Recipe = picture(152, 146, () => {
  const cloth = gradient(
    [
      [0, '#ffffff'],
      [0.55, '#fff4dc'],
      [1, '#f3dcb0'],
    ],
    'across',
  );
  // The lower corners are sharp and must rise by 1.6 times the inset for the golden border to keep
  // its width. With an inset of 5 they go from 140 to 132 and the notch from 118 to 113. The top
  // stays at 8 for both outlines, because the rod covers it.
  const outline = (inset: number): string =>
    `M${12 + inset} 8V${140 - inset * 1.6}L76 ${118 - inset}L${140 - inset} ${140 - inset * 1.6}V8Z`;
  return (
    cloth.define +
    path(outline(0), '#1d0d3a', { transform: 'translate(3 5)', 'fill-opacity': 0.35 }) +
    path(outline(0), GOLD, { stroke: '#3a1d5c', 'stroke-width': 3, 'stroke-linejoin': 'round' }) +
    path(outline(5), cloth.fill) +
    rect(1, 1, 150, 14, '#3a1d5c', 7) +
    rect(3, 3, 146, 10, GOLD, 5) +
    rect(6, 4, 140, 3, '#fff3c4', 1.5)
  );
});

/** The common safe stands open on a heap of silver; its door has room for nothing but its wheel. */
function safe(): Svg {
  const [steel, dark, floor] = [
    gradient(
      [
        [0, '#dfe9fb'],
        [0.45, '#8fa6d0'],
        [1, '#4a5c8f'],
      ],
      'across',
    ),
    gradient([
      [0, '#1b1440'],
      [1, '#3d2a78'],
    ]),
    gradient([
      [0, '#8d68dc'],
      [1, '#4a2f94'],
    ]),
  ];
  const body = rect(196, 22, 340, 238, steel.fill, 26);
  // The edge at the hinge is 222 high and the free edge at the left about 252, which makes the
  // door swing towards the viewer.
  const door = path('M214 30L92 10Q80 8 80 20V250Q80 264 92 262L214 252Z', steel.fill);
  // Five rows of 7, 6, 5, 4 and 3 coins, laid from the bottom up so that higher rows overlap lower
  // ones. Each row starts 19 further right, about half the step of 39, and every other coin is
  // pushed 3 to the right to break the pattern.
  const heap = Array.from({ length: 5 }, (_, row) =>
    Array.from({ length: 7 - row }, (_, n) =>
      icon('silver-coin', 222 + row * 19 + n * 39 + ((row + n) % 2) * 3, 184 - row * 27, 56),
    ).join(''),
  ).join('');
  const bolt = (x: number, y: number): Svg => circle(x, y, 7, '#33426e') + circle(x - 1, y - 1.5, 4.5, '#c9d7f2');
  // The figures come before the floor band at 246, which hides whatever of them reaches below it.
  // Body and door share one contour, so no outline runs between them. The coins are cut to the
  // chamber, as the lowest row would pass its bottom at 238 by 2. Three bars turned about 146, 135
  // make the six spokes of the wheel.
  return (
    steel.define +
    dark.define +
    floor.define +
    rect(0, 0, 690, 316, floor.fill) +
    sunburst(366, 140, 560, '#ffffff', 0.22, 17) +
    company(262, [
      [
        { ...eventHosts.professor, mood: 'laughs', holds: undefined, gesture: undefined, turn: 0.9, look: 0.8 },
        40,
        0.46,
      ],
      [
        { ...eventHosts.stylist, mood: 'laughs', holds: undefined, gesture: 'cheers', turn: -0.9, look: 0.8 },
        612,
        0.56,
      ],
    ]) +
    rect(0, 246, 690, 70, '#2d1a66') +
    rect(0, 246, 690, 5, '#b79cf2') +
    ellipse(340, 264, 300, 16, '#120a30', { 'fill-opacity': 0.5 }) +
    contour(body + door, 8) +
    chunky(body) +
    rect(216, 42, 300, 198, '#2a3560', 14) +
    rect(222, 48, 288, 190, dark.fill, 10) +
    clipped(rect(222, 48, 288, 190, '#000000', 10), shine(366, 200, 190, '#dfe9ff', 0.7) + heap) +
    chunky(door) +
    circle(146, 138, 36, '#33426e') +
    circle(146, 135, 34, GOLD) +
    circle(146, 135, 22, '#33426e') +
    [0, 60, 120]
      .map(
        (turn) =>
          `<rect x="104" y="130" width="84" height="10" rx="5" fill="#ffe49a" transform="rotate(${turn} 146 135)"/>`,
      )
      .join('') +
    circle(146, 135, 10, GOLD) +
    bolt(98, 36) +
    bolt(98, 236) +
    bolt(198, 48) +
    bolt(198, 236) +
    icon('silver-coin', 560, 196, 72) +
    icon('silver-coin', 604, 222, 58) +
    icon('silver-coin', 30, 228, 54)
  );
}

/**
 * The towers' middle lies at 120 before scaling, so their x has to change with their size: 203 +
 * 1.05 * 120 is 329, half of 658. Overrides such as holds must follow the spread, or the figure's
 * own value wins.
 */
export const consortium = pictures('FConsortium', {
  FConsortium_Scene_png: framed(
    572,
    300,
    () =>
      townAt(hours.morning, 572, 300, 290, 5) +
      shine(286, 140, 200, '#ffffff', 0.9) +
      at(156, 4, towers(), 1.08) +
      company(300, [
        [{ ...rivals[3], turn: 0.9 }, 98, 0.6],
        [{ ...founders[2], holds: undefined, gesture: 'agrees', turn: -0.9 }, 474, 0.6],
      ]) +
      icon('handshake', 226, 186, 120),
  ),
  FConsortium_Membership_png: picture(622, 366, membership),
  FConsortium_Friends_png: framed(
    658,
    280,
    () =>
      townAt(hours.morning, 658, 280, 270, 9) +
      shine(329, 130, 220, '#ffffff', 0.9) +
      at(203, -4, towers(), 1.05) +
      company(280, [
        [{ ...founders[5], holds: undefined, turn: 0.9 }, 206, 0.5],
        [{ ...founders[4], holds: undefined, turn: -0.9 }, 452, 0.5],
        [{ ...rivals[3], turn: 0.9 }, 86, 0.58],
        [{ ...founders[2], holds: undefined, gesture: 'agrees', turn: -0.9 }, 566, 0.58],
      ]),
  ),
  FConsortium_Court_png: framed(690, 366, () => {
    const glow = shade(violet, 1.5);
    return (
      townAt(DUSK, 690, 366, 322, 9) +
      sunburst(345, 190, 560, '#fff0c4', 0.4) +
      shine(345, 190, 230, '#fff3d0', 0.95) +
      ellipse(345, 326, 236, 44, '#2a1450', { 'fill-opacity': 0.4 }) +
      ellipse(345, 318, 226, 42, shade(violet, 0.62)) +
      ellipse(345, 308, 226, 42, GOLD) +
      ellipse(345, 304, 214, 37, glow) +
      at(196, 48, towers(), 1.24)
    );
  }),
  FConsortium_Summit_png: picture(658, 372, () => gathering([658, 372], 'company', 'trophy', ['#3f9df0', '#c6f2ff']), {
    alone: true,
  }),
  FConsortium_Pennant_png: pennant,
  FConsortium_Safe_png: framed(690, 316, safe),
  FConsortium_Plate_png: field(css(tones.Violet.frame), 18),
  FConsortium_Gift_png: iconPicture('red-envelope', 128),
  FConsortium_Members_png: picture(48, 48, () => members(1, 1, 46, violet)),
  FConsortium_Sales_png: iconPicture('chart-increasing', 48),
  FConsortium_Chat_png: picture(48, 48, () => ring(48, blue, shade(blue, 1.2)) + icon('left-speech-bubble', 8, 8, 32)),
  FConsortium_Crown_png: iconPicture('crown', 48),
  FConsortium_Dice_png: iconPicture('game-die', 68),
  FConsortium_Tick_png: iconPicture('check-mark-button', 52),
});
