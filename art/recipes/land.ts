import { palette } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { SLOPE } from '../paint/iso.ts';
import { soldSign } from '../paint/landSigns.ts';
import { tree } from '../paint/plants.ts';
import { plotView } from '../paint/plotView.ts';
import { outskirts } from '../paint/outskirts.ts';
import { at, blurred, ellipse, gradient, type Point, polygon, rect, stroke, type Svg } from '../paint/svg.ts';
import { field, iconPicture, roundButton } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const diamond = (x: number, y: number, half: number): Point[] => [
  [x - half, y],
  [x, y - half * SLOPE],
  [x + half, y],
  [x, y + half * SLOPE],
];

/** A piece of ground with its soil showing, around this middle; the light falls on it from the top left. */
function turf(x: number, y: number, half: number): Svg {
  const [left, , right, front] = diamond(x, y, half);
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
  const soil = (near: Point, colour: string, lower: string): Svg =>
    polygon([near, front, down(front), down(near)], lower) +
    polygon([near, front, down(front, deep * 0.55), down(near, deep * 0.55)], colour);
  return (
    grass.define +
    soil(left, '#a8744a', '#85573a') +
    soil(right, '#cf9c66', '#b17f50') +
    polygon(diamond(x, y, half), '#f3f6f4') +
    polygon(diamond(x, y + half / 60, half * 0.94), '#5ea843') +
    polygon(diamond(x, y + half / 45, half * 0.92), grass.fill)
  );
}

const tool = (colour: string, thing: string) =>
  roundButton(84, colour, (middle) => icon(thing, middle - 27, middle - 30, 54));

/** Land that is the player's, with what lies about there until he builds. */
const idle = (things: () => Svg) =>
  picture(
    161,
    184,
    () =>
      turf(80, 122, 78) +
      at(30, 118, tree('linden', 40)) +
      at(128, 116, tree('cherry', 34)) +
      at(80, 122, soldSign(true), 1.45) +
      things(),
  );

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
  FBuilding_0_png: idle(() => icon('brick', 102, 118, 32) + icon('construction', 34, 120, 34)),
  FLand_Idle1_png: idle(() => icon('ewe', 88, 106, 46) + icon('tulip', 44, 118, 26)),
  FLand_Idle2_png: idle(() => icon('wood', 92, 110, 42) + icon('hammer-and-wrench', 36, 114, 34)),
  FLand_Shape_png: field('#ffffff', 18),
  FLand_Outline_png: picture(360, 212, () => {
    const corners = diamond(180, 106, 174);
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
