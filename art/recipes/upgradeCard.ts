import { palette, shade } from '../paint/colour.ts';
import { gradient, polygon, rect } from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

/** A band with a swallowtail folded behind each end. */
const banner = (colour: string, trim: string) =>
  picture(600, 130, () => {
    const end = (x: (fromEdge: number) => number) =>
      polygon(
        [
          [x(0), 34],
          [x(100), 34],
          [x(100), 126],
          [x(0), 126],
          [x(30), 80],
        ],
        shade(colour, 0.78),
      ) +
      polygon(
        [
          [x(60), 102],
          [x(100), 102],
          [x(100), 126],
        ],
        shade(colour, 0.5),
      );
    return (
      end((x) => x) +
      end((x) => 600 - x) +
      rect(60, 4, 480, 100, colour, 10) +
      rect(60, 12, 480, 4, trim) +
      rect(60, 92, 480, 4, trim)
    );
  });

export const upgradeCard = pictures('FUpgradeCard', {
  FUpgradeCard_Plate_png: picture(240, 240, () => {
    const sky = gradient([
      [0, '#ffffff'],
      [1, '#bfe4f8'],
    ]);
    return (
      sky.define +
      rect(0, 6, 240, 234, shade(palette.yellow, 0.72), 44) +
      rect(0, 0, 240, 230, palette.yellow, 44) +
      rect(12, 12, 216, 206, sky.fill, 34)
    );
  }),
  FUpgradeCard_Ribbon_png: banner('#e2485f', '#ffd867'),
  FUpgradeCard_RibbonGray_png: banner('#75858f', '#b9c5cd'),
  FCommonEffect_FailedTitle_png: banner('#75858f', '#b9c5cd'),
  FCommonEffect_UnSuccessTitle_png: banner('#4f5b64', '#8795a0'),
  FUpgradeCard_Line_png: picture(
    560,
    70,
    () => rect(0, 0, 560, 70, '#3279ab', 35) + rect(3, 3, 554, 64, palette.edge, 32),
  ),
  FUpgradeCard_Search_png: iconPicture('magnifying-glass-tilted-left', 220),
});
