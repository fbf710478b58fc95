import { icon } from '../paint/icon.ts';
import { clipped, ellipse, gradient, rect, stroke } from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

export const shopCosts = pictures('FShop', {
  FShop_Stock_png: iconPicture('package', 148),
  FShop_Salary_png: iconPicture('money-with-wings', 52),
  FShop_Upkeep_png: iconPicture('hammer-and-wrench', 52),
});

/** An empty parking place before the house, under its sign. */
const parking = picture(200, 170, () => {
  const road = gradient([
    [0, '#93a3b5'],
    [1, '#65768a'],
  ]);
  const line = (x: number, lean: number) =>
    stroke(
      [
        [x, 66],
        [x + lean, 158],
      ],
      '#ffd35c',
      8,
    );
  return clipped(
    rect(0, 0, 200, 170, '#000000', 20),
    road.define +
      rect(0, 0, 200, 170, road.fill) +
      rect(0, 0, 200, 52, '#8fd062') +
      rect(0, 48, 200, 10, '#eef3f5') +
      rect(0, 56, 200, 5, '#1f2f4c', 0, { 'fill-opacity': 0.25 }) +
      line(38, -22) +
      line(162, 22) +
      icon('p-button', 64, 6, 72) +
      ellipse(102, 140, 30, 7, '#1f2f4c', { 'fill-opacity': 0.25 }) +
      icon('construction', 76, 88, 52),
  );
});

export const garage = pictures('FMainRole', { FMainRole_Park_png: parking });
