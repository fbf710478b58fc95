import { palette } from '../paint/colour.ts';
import { rect, stroke } from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

export const shopCosts = pictures('FShop', {
  FShop_Stock_png: iconPicture('package', 52),
  FShop_Salary_png: iconPicture('money-with-wings', 52),
  FShop_Upkeep_png: iconPicture('hammer-and-wrench', 52),
});

/** An empty parking place, seen from above. */
const parking = picture(200, 150, () => {
  const line = (x: number) =>
    stroke(
      [
        [x, 22],
        [x, 128],
      ],
      '#ffffff',
      6,
      { 'stroke-opacity': 0.8 },
    );
  return (
    rect(0, 0, 200, 150, palette.track, 18) +
    line(30) +
    line(170) +
    stroke(
      [
        [88, 102],
        [88, 50],
        [104, 50],
        [112, 56],
        [112, 68],
        [104, 76],
        [90, 76],
      ],
      '#ffffff',
      11,
    )
  );
});

export const garage = pictures('FMainRole', { FMainRole_Park_png: parking });
