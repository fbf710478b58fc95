import { palette } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { SLOPE } from '../paint/iso.ts';
import { soldSign } from '../paint/landSigns.ts';
import { cloud } from '../paint/scenes.ts';
import { at, circle, clipped, ellipse, gradient, type Point, polygon, rect, stroke, type Svg } from '../paint/svg.ts';
import { field, iconPicture, roundButton } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const diamond = (x: number, y: number, half: number): Point[] => [
  [x - half, y],
  [x, y - half * SLOPE],
  [x + half, y],
  [x, y + half * SLOPE],
];

/** A piece of ground with its soil showing, around this middle. */
function turf(x: number, y: number, half: number): Svg {
  const [left, , right, front] = diamond(x, y, half);
  const down = ([across, up]: Point): Point => [across, up + half / 11];
  return (
    polygon([left, front, down(front), down(left)], '#a9784c') +
    polygon([right, front, down(front), down(right)], '#c99763') +
    polygon(diamond(x, y, half), '#e4e9ec') +
    polygon(diamond(x, y, half * 0.94), '#9cd873')
  );
}

/** Far towers over a meadow, pale enough for a block to stand out before them. */
function outskirts(width: number, height: number): Svg {
  const horizon = height * 0.56;
  const towers = [70, 118, 86, 150, 64, 104, 58, 92, 138, 76, 122, 66].map((high, n) => {
    const x = n * 56 - 4;
    const windows = [1, 2, 3].map((floor) =>
      rect(x + 10, horizon - high + 14 * floor, 28, 5, '#ffffff', 2, { opacity: 0.5 }),
    );
    return rect(x, horizon - high, 48, high + 30, n % 2 ? '#a9d3ec' : '#bcdff2', 4) + windows.join('');
  });
  const bushes = [20, 66, 104, 540, 586, 636].map((x, n) =>
    circle(x, horizon + 8, 22 + (n % 3) * 6, n % 2 ? '#8fd08a' : '#a5dc96'),
  );
  const sky = gradient([
    [0, '#8fd0f5'],
    [0.6, '#e6f6fd'],
  ]);
  return (
    sky.define +
    clipped(
      rect(0, 0, width, height, '#fff', 18),
      rect(0, 0, width, height, sky.fill) +
        at(90, 96, cloud(), 0.9) +
        at(470, 70, cloud(), 0.7) +
        towers.join('') +
        bushes.join('') +
        ellipse(width / 2, height * 1.02, width * 1.1, height * 0.47, '#d3edbb'),
    )
  );
}

const tool = (colour: string, thing: string) =>
  roundButton(84, colour, (middle) => icon(thing, middle - 27, middle - 30, 54));

export const land = pictures('FLand', {
  FLand_Scene_png: picture(658, 460, () => outskirts(658, 460)),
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
      icon('deciduous-tree', 196, 34, 64) +
      icon('evergreen-tree', 56, 44, 60) +
      icon('placard', 116, 36, 84) +
      icon('tulip', 142, 132, 28),
  ),
  FLand_OwnSign_png: picture(80, 144, () => at(40, 72, soldSign(true), 0.85)),
  FLand_OtherSign_png: picture(80, 144, () => at(40, 72, soldSign(false), 0.85)),
  FBuilding_0_png: picture(161, 184, () => turf(80, 116, 78) + at(80, 116, soldSign(true), 0.95)),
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
  FLand_Demolish_png: iconPicture('building-construction', 120),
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
