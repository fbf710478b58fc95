import { banner } from '../paint/banners.ts';
import { palette } from '../paint/colour.ts';
import { gradient, rect } from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const ribbon = (colour: string, trim: string) =>
  picture(600, 130, () => banner({ width: 600, x: 60, y: 2, height: 104, colour, trim }));

export const upgradeCard = pictures('FUpgradeCard', {
  FUpgradeCard_Plate_png: picture(240, 240, () => {
    const gold = gradient(
      [
        [0, '#fff3b8'],
        [0.45, palette.yellow],
        [1, '#c9781a'],
      ],
      'across',
    );
    const sky = gradient([
      [0, '#ffffff'],
      [1, '#a9daf5'],
    ]);
    return (
      gold.define +
      sky.define +
      rect(0, 6, 240, 234, '#8a4a10', 46) +
      rect(0, 0, 240, 230, gold.fill, 46) +
      rect(13, 13, 214, 204, '#b9690f', 35) +
      rect(13, 16, 214, 201, sky.fill, 34) +
      rect(24, 22, 192, 60, '#ffffff', 26, { 'fill-opacity': 0.6 })
    );
  }),
  FUpgradeCard_Ribbon_png: ribbon('#e2485f', '#ffd867'),
  FUpgradeCard_RibbonGray_png: ribbon('#75858f', '#b9c5cd'),
  FCommonEffect_FailedTitle_png: ribbon('#75858f', '#b9c5cd'),
  // Dark: its letters are grey.
  FCommonEffect_UnSuccessTitle_png: ribbon('#262f3a', '#8795a0'),
  FUpgradeCard_Line_png: picture(560, 70, () => {
    const gold = gradient([
      [0, '#ffe9a0'],
      [1, '#c98a2a'],
    ]);
    const night = gradient([
      [0, '#2a5c8c'],
      [1, '#12304f'],
    ]);
    return gold.define + night.define + rect(0, 0, 560, 70, gold.fill, 35) + rect(3.5, 3.5, 553, 63, night.fill, 31.5);
  }),
  FUpgradeCard_Search_png: iconPicture('magnifying-glass-tilted-left', 320),
});
