/*
 * Draws the land pictures: bare and grown ground, idle plots behind a fence, signs, and the
 * buttons and icons that go with them. Ground is built from one diamond function, whose corner
 * order the other code relies on. Idle plots share a fenced lawn and differ only in the solids
 * handed in. Within a picture the pieces are joined from back to front, since later SVG covers
 * earlier.
 */
import { palette } from '../paint/colour.ts';
import * as civic from '../city/civic.ts';
import { plan } from '../city/civic.ts';
import { contour } from '../paint/form.ts';
import { sheep } from '../scenery/horizons/objects.ts';
import { block, standing, storeys, type Wall } from '../city/house.ts';
import { icon } from '../paint/icon.ts';
import { shadow, SLOPE } from '../paint/iso.ts';
import { barrier, soldSign } from '../city/landSigns.ts';
import { hall, ONE, shrub, site, SLAB, trees } from '../city/site.ts';
import type { Solid } from '../paint/stack.ts';
import { tree } from '../city/plants.ts';
import { plotView } from '../windows/plotView.ts';
import { outskirts } from '../city/outskirts.ts';
import { at, blurred, circle, ellipse, gradient, type Point, polygon, rect, stroke, type Svg } from '../paint/svg.ts';
import { field, iconPicture, roundButton } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

/**
 * The corners come in the order left, back, right, front. The soil picks them by place, so another
 * order would put it on the wrong sides.
 */
const diamond = (x: number, y: number, half: number): Point[] => [
  [x - half, y],
  [x, y - half * SLOPE],
  [x + half, y],
  [x, y + half * SLOPE],
];

/** A piece of ground with its soil showing, around this middle; the light falls on it from the top left. */
function turf(x: number, y: number, half: number): Svg {
  const [left, , right, front] = diamond(x, y, half);
  // The soil's depth grows with the piece: about 14 for the whole block of 156, about 7 for a
  // quarter of 76.
  const deep = half / 11;
  const down = ([across, up]: Point, by = deep): Point => [across, up + by];
  const grass = gradient(
    [
      [0, '#bdf08c'],
      [0.5, '#97d86b'],
      [1, '#74c052'],
    ],
    'across',
  );
  // The lower colour is painted over the full depth first, then the upper one over 55 percent of
  // it, which leaves two layers of earth.
  const soil = (near: Point, colour: string, lower: string): Svg =>
    polygon([near, front, down(front), down(near)], lower) +
    polygon([near, front, down(front, deep * 0.55), down(near, deep * 0.55)], colour);
  // Soil goes first so that the surface closes its upper edge. Each diamond on top is smaller than
  // the last and set a little lower, so the dark green shows wider along the back edges than along
  // the front ones. The gradient's definition must be in the output, because the last fill refers
  // to it.
  return (
    grass.define +
    soil(left, '#a8744a', '#85573a') +
    soil(right, '#cf9c66', '#b17f50') +
    polygon(diamond(x, y, half), '#f3f6f4') +
    polygon(diamond(x, y + half / 60, half * 0.94), '#5ea843') +
    polygon(diamond(x, y + half / 45, half * 0.92), grass.fill)
  );
}

/**
 * The button hands over its own middle. Half of the icon's 54 is 27, so taking off 30 sets it 3
 * above centre.
 */
const tool = (colour: string, thing: string) =>
  roundButton(84, colour, (middle) => icon(thing, middle - 27, middle - 30, 54));

/** Bricks or stones in layers. */
const courses: Wall = (side, length, height) =>
  [0.33, 0.66].map((part) => rect(0, height * part, length, 1.6, side.tint('#ffe3cf'))).join('');

/**
 * The fence stands 14 inside the plot's edges on either side.
 */
const [NEAR, FAR] = [14, ONE - 14];

/** Land that is the player's behind its fence, with what is there until he builds. */
const idle = (things: () => readonly Solid[]) =>
  picture(161, 184, () => {
    const fence: readonly [string, string] = ['#ffffff', '#e3ecf0'];
    // Only two sides are fenced, and the two barriers meet at the corner NEAR, FAR. The solids of
    // each plot are made when the picture is drawn, not when the recipe is.
    const plot = site(ONE, 'lawn', [
      barrier([NEAR, FAR], [FAR, FAR], fence, 22),
      barrier([NEAR, NEAR], [NEAR, FAR], fence, 22),
      ...trees([38, 150, 'linden', 74], [144, 146, 'cherry', 66]),
      standing(84, 96, SLAB, 8, 150, at(0, 0, soldSign(true), 1.9)),
      ...things(),
    ]);
    // Shrinks the plot's full width of 2 * ONE to 157, which leaves 2 free on each side of the
    // 161. The left corner of the ground is the origin, hence the 2.
    return at(2, 126, plot, 157 / (2 * ONE));
  });

/** Trunks in a heap, their cut ends towards us. */
function logs(): Svg {
  // A trunk runs up and to the right from its cut end at x, y. The disc's radius of 12 is half the
  // stroke's 24, so it closes the end exactly; the thin pale stroke is the light along the top.
  const one = (x: number, y: number): Svg =>
    stroke(
      [
        [x, y],
        [x + 50, y - 29],
      ],
      '#8f5a34',
      24,
    ) +
    stroke(
      [
        [x - 2, y - 6],
        [x + 46, y - 34],
      ],
      '#c08a55',
      7,
    ) +
    circle(x, y, 12, '#e9c38c') +
    circle(x, y, 6, '#c9965c');
  // The top trunk is joined last so that it lies over the two that carry it.
  const heap = one(24, -2) + one(0, -14) + one(12, -34);
  // The contour is made from the heap itself and has to lie beneath it, so the same string is used
  // twice.
  return shadow(36, -8, 54, 20, 0.2) + contour(heap, 4, 4) + heap;
}

/**
 * The divided plot fills the same ground as the whole block: its four pieces sit 80 from the
 * centre and reach 76 further, together 156. As neighbours are 80 apart, narrow gaps of 4 remain
 * between them. They are sorted by height on the picture so that a nearer piece covers the soil of
 * the one behind.
 */
export const land = pictures('FLand', {
  FLand_Scene_png: picture(658, 460, () => outskirts(658, 460)),
  // Below a block, which is 316 wide: it lies where the light from the top left does not reach.
  FLand_Shadow_png: picture(400, 250, () => blurred(polygon(diamond(206, 128, 168), '#1f5a2c', { opacity: 0.5 }), 9)),
  FLand_Lawn_png: picture(250, 176, () => plotView(250, 176)),
  FLand_Block_png: picture(316, 210, () => turf(158, 100, 156)),
  FLand_Plot_png: picture(316, 210, () =>
    diamond(158, 100, 80)
      .toSorted((a, b) => a[1] - b[1])
      .map(([x, y]) => turf(x, y, 76))
      .join(''),
  ),
  FLand_Wild_png: picture(
    316,
    210,
    () =>
      turf(158, 100, 156) +
      at(118, 70, tree('fir', 62)) +
      at(68, 102, tree('linden', 58)) +
      at(198, 66, tree('plane', 62)) +
      at(244, 92, tree('linden', 66)) +
      ellipse(166, 122, 34, 11, '#2f6b2a', { 'fill-opacity': 0.3 }) +
      icon('placard', 110, 26, 98) +
      icon('tulip', 96, 118, 30) +
      icon('tulip', 196, 128, 26),
  ),
  FLand_OwnSign_png: picture(80, 144, () => at(40, 72, soldSign(true), 0.85)),
  FLand_OtherSign_png: picture(80, 144, () => at(40, 72, soldSign(false), 0.85)),
  FBuilding_0_png: idle(() => [
    block({ column: 112, row: 36, width: 36, depth: 28, base: SLAB, height: 20, colour: '#d9694f', wall: courses }),
    block({ column: 64, row: 26, width: 30, depth: 24, base: SLAB, height: 12, colour: '#cfd6da', wall: courses }),
  ]),
  FLand_Idle1_png: idle(() => [
    standing(122, 58, SLAB, 14, 50, at(0, 0, sheep(), 0.95)),
    standing(60, 32, SLAB, 14, 50, at(0, 0, sheep(), 0.8)),
    shrub(136, 22, 20, '#ff9fb8'),
  ]),
  FLand_Idle2_png: idle(() => [
    standing(76, 26, SLAB, 16, 40, logs()),
    hall(plan(112, 46, 40, 34), 30, '#d9a066', storeys(1, { pitch: 20 })),
    civic.gableRoof(plan(107, 41, 50, 44), SLAB + 30, 20, '#d9694f', true, '#d9a066'),
  ]),
  FLand_Shape_png: field('#ffffff', 18),
  FLand_Outline_png: picture(360, 212, () => {
    // Reaches from 6 to 354 in a width of 360, which leaves room for the half of the stroke that
    // lies outside the line.
    const corners = diamond(180, 106, 174);
    // The first corner is repeated at the end because a stroke runs only through the points it is
    // given, and the front left edge would stay open.
    return polygon(corners, palette.yellow, { opacity: 0.3 }) + stroke([...corners, corners[0]], palette.yellow, 6);
  }),
  FLand_Plate_png: field('#163a5c', 16),
  FLand_More_png: roundButton(
    60,
    palette.green,
    (m) => rect(m - 14, m - 6, 28, 8, '#fff', 3) + rect(m - 4, m - 16, 8, 28, '#fff', 3),
  ),
  FLand_Move_png: tool(palette.blue, 'delivery-truck'),
  FLand_Remove_png: tool(palette.red, 'hammer'),
  FLand_Truck_png: iconPicture('delivery-truck', 110),
  FLand_Lock_png: iconPicture('locked', 110),
  FLand_Estate_png: iconPicture('national-park', 128),
  FLand_Scout_png: iconPicture('telescope', 84),
  FLand_Rivalry_png: iconPicture('crossed-swords', 84),
  FLand_Flag_png: iconPicture('triangular-flag', 48),
  FLand_Owner_png: iconPicture('office-building', 48),
  FLand_Residents_png: iconPicture('house-with-garden', 48),
  FLand_People_png: iconPicture('busts-in-silhouette', 48),
  FLand_Shield_png: iconPicture('shield', 48),
});
