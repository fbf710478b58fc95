/*
 * Draws the pictures of a board game on an island: the board itself, the slabs and the symbols of
 * its cells, the pawn, buttons and panels. Small functions return strings of SVG, which are joined
 * with + and handed to picture with a width and a height. What is joined later is painted over
 * what comes before, so the order of the terms is the order of the layers. The table at the end
 * ties each drawing to its key, and the coordinates inside a drawing must suit the size given
 * there.
 */
import { mix, palette, shade } from '../paint/colour.ts';
import { eventHosts } from '../scenery/eventHosts.ts';
import { contour } from '../paint/form.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { dieFace } from '../scenery/party.ts';
import { person } from '../people/person.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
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
  type Svg,
} from '../paint/svg.ts';
import { goldDrift } from '../scenery/treasure.ts';
import { field, roundButton, sign } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const [SAND, LAWN, DEEP, SHALLOW] = ['#f6e0a4', '#8fd062', '#1f86bd', '#58c4dd'];

/** A cell of the way: a slab with a thick lower edge. */
const slab = (colour: string): Recipe =>
  picture(
    88,
    88,
    () =>
      rect(2, 6, 84, 81, shade(colour, 0.6), 18) +
      moulded(rect(2, 2, 84, 77, mix(colour, '#ffffff', 0.4), 18), 6, shade(colour, 0.4)) +
      rect(12, 8, 64, 13, '#ffffff', 7, { opacity: 0.3 }),
  );

/** A treasure chest, in units of 100. */
function chest(size: number, wood: string, metal: string, jewel: string): Svg {
  // For the two grooves across the front of the box, at y 62 and 75.
  const dark = shade(wood, 0.68);
  // A strap whose left third is lighter, as if lit. Calls at 16 and 75 put the straps 16 in from
  // either side, since 75 + 9 = 84.
  const band = (x: number): Svg => rect(x, 24, 9, 62, metal) + rect(x, 24, 3, 62, mix(metal, '#ffffff', 0.5));
  // Lid and box as one shape, so that contour runs round the whole chest and not along the seam
  // between its halves.
  const outline = path('M8 48C8 20 22 12 50 12C78 12 92 20 92 48V82Q92 88 86 88H14Q8 88 8 82Z', wood);
  // Shadow and silhouette come first. The box starts at y 46 and the lid ends at 48, so they
  // overlap, and the metal rim from 42 to 51 hides the seam. The lock and its jewel lie over the
  // rim and must follow it.
  const drawing =
    ellipse(50, 90, 44, 7, '#1a2c3a', { opacity: 0.22 }) +
    contour(outline, 7, 4) +
    moulded(path('M8 48C8 20 22 12 50 12C78 12 92 20 92 48Z', shade(wood, 1.14)), 5, shade(wood, 0.25)) +
    path('M8 46C8 20 22 12 50 12C56 12 61 12.4 66 13.2C40 15 24 26 22 46Z', '#ffffff', { opacity: 0.16 }) +
    moulded(
      rect(8, 46, 84, 42, wood, 6) + rect(8, 62, 84, 2.5, dark) + rect(8, 75, 84, 2.5, dark),
      5,
      shade(wood, 0.25),
    ) +
    moulded(band(16) + band(75), 2, shade(metal, 0.35)) +
    raised(moulded(rect(5, 42, 90, 9, metal, 4), 2, shade(metal, 0.35)), 2) +
    raised(moulded(rect(38, 37, 24, 26, metal, 6), 3, shade(metal, 0.35)), 2) +
    polygon(
      [
        [50, 42],
        [56, 48.5],
        [50, 56],
        [44, 48.5],
      ],
      jewel,
    );
  // A size of 100 gives scale(1), which fills the square of onCell; 50 would halve the chest.
  return `<g transform="scale(${size / 100})">${drawing}</g>`;
}

const onCell = (draw: () => Svg): Recipe => picture(100, 100, draw);

/**
 * Scatters strokes without dice: the same count gives the same sea.
 */
const waves = (count: number): Svg =>
  Array.from({ length: count }, (_, n) => {
    // The remainders keep x within 0 to 659 and y within 14 to 883. For n = 5, x is 685 % 660 = 25
    // and y is 14 + 1055 % 870 = 199. As 137 and 660 share no factor, no x comes twice among the
    // first 660 waves.
    const [x, y] = [(n * 137) % 660, 14 + ((n * 211) % 870)];
    // The t mirrors the curve before it, so a crest is followed by a trough. A wave is 32 wide and
    // may pass the right edge, where the clip in island cuts it.
    return path(`M${x} ${y}q8 -7 16 0t16 0`, 'none', {
      stroke: '#ffffff',
      'stroke-width': 3,
      'stroke-linecap': 'round',
      opacity: 0.28,
    });
  }).join('');

/**
 * The lawn leaves a ring of darker sand around it, 90 wide at the left, the right and below, and
 * 86 above. To move either rectangle changes the width of that way.
 */
function island(): Svg {
  const sea = gradient([
    [0, SHALLOW],
    [0.5, mix(SHALLOW, DEEP, 0.5)],
    [1, DEEP],
  ]);
  // Grows alike on all four sides, and the corner radius with it, so the rims stay parallel. With
  // grow 9 the rectangle starts at (3, 57), measures 684 by 770 and has a radius of 65. The widest
  // must be painted first, or it would cover the others.
  const shore = (grow: number, colour: string, opacity = 1): Svg =>
    rect(12 - grow, 66 - grow, 666 + 2 * grow, 752 + 2 * grow, colour, 56 + grow, { opacity });
  const roll = dice(5);
  const tufts = Array.from({ length: 14 }, () => {
    // For rolls from 0 to 1, x runs from 134 to 552 and y from 440 to 700. A tuft reaches 13 to
    // the right and 9 up, so it stays on the lawn, which ends at x 578 and y 722.
    const [x, y] = [134 + Math.round(roll() * 418), 440 + Math.round(roll() * 260)];
    return path(`M${x} ${y}l4 -9l4 9M${x + 6} ${y}l5 -7l2 7`, 'none', {
      stroke: shade(LAWN, 0.8),
      'stroke-width': 2.5,
      'stroke-linecap': 'round',
    });
  }).join('');
  // The definition of the gradient goes out with the drawing, because the fill of the sea refers
  // to it. The clip rounds the corners of the whole picture. The sailboat starts at y 830, below
  // the shore, which ends at 818, and so lies in open water.
  return (
    sea.define +
    clipped(
      rect(0, 0, 690, 900, '#ffffff', 18),
      rect(0, 0, 690, 900, sea.fill) +
        waves(30) +
        shore(9, '#ffffff', 0.45) +
        shore(3, '#ffffff', 0.7) +
        shore(0, SAND) +
        rect(22, 74, 646, 738, shade(SAND, 0.93), 44) +
        raised(moulded(rect(112, 160, 466, 562, LAWN, 38), 10, '#1c6a34'), 6, '#8a5a1a') +
        ellipse(345, 660, 190, 50, shade(LAWN, 1.14), { opacity: 0.7 }) +
        tufts +
        raised(
          icon('palm-tree', 112, 560, 132) + icon('parrot', 482, 622, 84) + icon('sailboat', 620, 830, 52),
          6,
          '#0c3a2a',
        ),
    )
  );
}

/**
 * The face ends 8 above the bottom, and there the dark base shows as a thick edge. The gloss is 22
 * in from both sides, so the width must be more than 44.
 */
const bigButton = (width: number, height: number): Svg =>
  rect(0, 5, width, height - 5, shade(palette.yellow, 0.42), 28) +
  moulded(rect(3, 2, width - 6, height - 10, palette.yellow, 25), 5, '#8a4a04') +
  rect(22, 8, width - 44, 10, '#ffffff', 5, { opacity: 0.45 });

/**
 * The frame can be stretched by its middle: the grid in the table marks the square from 44 to 76,
 * and the rounded corners stay outside it. The innermost one ends at 12 + 20 = 32.
 */
const chart = (): Svg =>
  rect(0, 4, 120, 116, '#4a1c04', 30) +
  moulded(rect(0, 0, 120, 113, '#c8742e', 30), 5, '#4a1c04') +
  rect(9, 9, 102, 95, '#7a3a10', 22) +
  rect(12, 13, 96, 90, '#fff3d2', 20);

/**
 * Keys after the spread win, so holds and gesture are cleared and the tilt is set here, whatever
 * eventHosts gives. The die turns about (37, 37), the middle of its 74, before it is moved, and
 * lies over the captain.
 */
const captain = (): Svg =>
  clipped(
    rect(0, 0, 190, 268, '#000000', 18),
    rect(0, 0, 190, 268, '#49b8f5') +
      sunburst(95, 110, 260, '#ffffff', 0.5, 18) +
      raised(at(-18, 38, person({ ...eventHosts.captain, holds: undefined, gesture: undefined, tilt: 4 }), 0.62), 6) +
      raised(group(dieFace(5, 74), 'translate(8 184) rotate(-12 37 37)'), 6),
  );

/** A chest to choose stands in the light. */
const choice = (): Svg =>
  rect(0, 5, 176, 221, '#1c4a2a', 24) +
  rect(0, 0, 176, 219, '#fffaf0', 24) +
  clipped(
    rect(6, 6, 164, 160, '#000000', 18),
    rect(0, 0, 176, 170, '#5fc07a') + sunburst(88, 90, 170, '#ffffff', 0.6, 18) + halo(88, 90, 90, '#fff6b8', 0.9),
  );

/** A chest from the sea, on gold that has run out of others. */
function beach(): Svg {
  const sky = gradient([
    [0, '#3fa8e8'],
    [1, '#bfeaf8'],
  ]);
  // The darker sand lies 6 higher than the lighter and shows as a rim. Even at the sides it
  // reaches up to about y 228, above the end of the water at 232, so no sky shows between. The
  // gold is highest at x 210, where the curve gives 42; at 120 from there it gives about 16.7.
  // Moved by 76, its peak stands at 286, the middle of the picture.
  return (
    sky.define +
    clipped(
      rect(0, 0, 572, 290, '#ffffff', 20),
      rect(0, 0, 572, 290, sky.fill) +
        sunburst(286, 140, 420, '#ffffff', 0.55, 22) +
        rect(0, 172, 572, 60, SHALLOW) +
        rect(0, 172, 572, 5, '#ffffff', 0, { opacity: 0.6 }) +
        halo(286, 130, 190, '#fff3a0', 1) +
        ellipse(286, 292, 420, 88, shade(SAND, 0.8)) +
        ellipse(286, 298, 420, 88, SAND) +
        raised(icon('palm-tree', -34, 66, 176) + icon('palm-tree', 430, 66, 176), 7, '#7a5a1a') +
        raised(
          at(
            76,
            0,
            goldDrift(420, 226, 40, (x) => 2 + 40 * Math.exp(-(((x - 210) / 120) ** 2))),
          ),
          5,
          '#7a5a1a',
        ),
    )
  );
}

/**
 * Both white shapes come first, so that no rim crosses the joint of head and body. The rim is 2.5
 * wide on each: half of the stroke of 5, and 18.5 - 16 at the head.
 */
const pawn = (colour: string): Svg =>
  path('M26 76C26 62 36 56 37 44H51C52 56 62 62 62 76Z', '#ffffff', { stroke: '#ffffff', 'stroke-width': 5 }) +
  circle(44, 32, 18.5, '#ffffff') +
  moulded(path('M26 76C26 62 36 56 37 44H51C52 56 62 62 62 76Z', colour), 4, shade(colour, 0.35)) +
  moulded(circle(44, 32, 16, colour), 5, shade(colour, 0.35)) +
  circle(39, 27, 5, '#ffffff', { opacity: 0.6 });

/**
 * The pawn shares the 88 by 88 of a slab, while the symbols of the cells are drawn on 100 by 100
 * without a slab of their own. In the selection a red line of 3.5 lies on a white one of 6, which
 * leaves 1.25 of white on either side.
 */
export const expedition = pictures('FExpedition', {
  FExpedition_Island_png: picture(690, 900, island, { alone: true }),
  Expedition_GridBg1_png: slab('#b483e6'),
  Expedition_GridBg2_png: slab('#5fb4ee'),
  Expedition_GridBg3_png: slab('#6ccf95'),
  Expedition_GridBg4_png: slab('#ffd15c'),
  Expedition_GridBg5_png: slab('#f58a8f'),
  Expedition_GridBg6_png: slab('#fff3d6'),
  Expedition_Cell1_png: onCell(() => moulded(dieFace(5, 100), 6, '#8a6a7a')),
  Expedition_Cell2_png: onCell(() => icon('dollar-banknote', 4, 4, 92)),
  Expedition_Cell3_png: onCell(() => icon('money-bag', 4, 2, 94)),
  Expedition_Cell4_png: onCell(
    () =>
      circle(50, 50, 42, '#8fa5b5') +
      circle(50, 47, 41, '#dfe9f0') +
      circle(50, 47, 32, '#b9c9d4') +
      icon('crossed-swords', 22, 19, 56),
  ),
  Expedition_Cell5_png: onCell(() => chest(100, '#b9793f', '#c5d0d8', '#6ccf95')),
  Expedition_Cell6_png: onCell(() => chest(100, '#8d4ac4', '#ffc53d', '#ff6a86')),
  Expedition_Cell7_png: onCell(() => chest(100, '#2f7fc4', '#ffd98a', '#ffffff')),
  Expedition_Select_png: picture(
    88,
    88,
    () =>
      rect(3, 3, 82, 79, 'none', 17, { stroke: '#ffffff', 'stroke-width': 6 }) +
      rect(3, 3, 82, 79, 'none', 17, { stroke: '#ff5a3c', 'stroke-width': 3.5 }) +
      ellipse(44, 76, 24, 6, '#1a2c3a', { opacity: 0.3 }) +
      pawn('#f0425c'),
  ),
  FExpedition_Mat_png: picture(
    220,
    176,
    () =>
      ellipse(110, 97, 108, 77, shade('#e0863a', 0.6)) +
      moulded(ellipse(110, 87, 108, 78, '#e8924a'), 7, '#7a2a00') +
      ellipse(110, 88, 96, 68, 'none', { stroke: '#ffe38a', 'stroke-width': 4, 'stroke-dasharray': '12 8' }) +
      polygon(starPoints(110, 88, 86, 60, 12), '#f3a65a', { opacity: 0.6 }),
  ),
  FExpedition_Throw_png: picture(248, 76, () => bigButton(248, 76)),
  FExpedition_Place_png: field('#2b5c3a', 24, { border: '#d8f0b8', borderWidth: 4, opacity: 0.72 }),
  /** A framed chart, on which something is explained or chosen. */
  FExpedition_Chooser_png: picture(120, 120, chart, { grid: [44, 44, 32, 32] }),
  /** The captain tells where dice come from. */
  FExpedition_Captain_png: picture(190, 268, captain),
  FExpedition_Choice_png: picture(176, 226, choice),
  FExpedition_Beach_png: picture(572, 290, beach, { alone: true }),
  FExpedition_Help_png: roundButton(
    58,
    palette.blue,
    (r) =>
      path(`M${r - 8} ${r - 6}c0 -13 17 -13 17 -2c0 8 -9 7 -9 14`, 'none', {
        stroke: '#ffffff',
        'stroke-width': 5.5,
        'stroke-linecap': 'round',
      }) + circle(r, r + 15, 3.6, '#ffffff'),
  ),
  FExpedition_Discard_png: roundButton(
    52,
    palette.red,
    sign(
      52,
      '#ffffff',
      6,
      [
        [-0.15, -0.15],
        [0.15, 0.15],
      ],
      [
        [0.15, -0.15],
        [-0.15, 0.15],
      ],
    ),
  ),
});
