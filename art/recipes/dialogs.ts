import { secretaries } from '../paint/cast.ts';
import { palette } from '../paint/colour.ts';
import { person } from '../paint/person.ts';
import { skyline } from '../paint/scenes.ts';
import { at, clipped, polygon, rect } from '../paint/svg.ts';
import { darkPlate } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

/** What drop-downs need beside the common signs. */
export const dropDowns = pictures('FCommon', {
  FCommon_DropArrow_png: picture(24, 24, () =>
    polygon(
      [
        [4, 8],
        [20, 8],
        [12, 18],
      ],
      '#ffffff',
      { stroke: '#ffffff', 'stroke-width': 3, 'stroke-linejoin': 'round' },
    ),
  ),
  // Dark, since the names on it come in many colours.
  FCommon_DropHead_png: darkPlate(palette.edge, palette.head),
  FCommon_DropHead2_png: darkPlate(palette.blue, palette.frame),
  FCommon_DropBg_png: darkPlate(palette.frame, palette.edge),
});

/** Whoever asks the game's questions, before the window of her office. */
export const asker = pictures('FCommon', {
  FCommon_Asker_png: picture(
    152,
    176,
    () =>
      rect(0, 0, 152, 176, '#ffffff', 16) +
      clipped(
        rect(4, 4, 144, 166, '#ffffff', 13),
        at(4, 4, skyline(360, 415), 0.4) +
          rect(70, 4, 6, 166, '#ffffff', 0, { 'fill-opacity': 0.7 }) +
          at(-14, -4, person({ ...secretaries[2], gesture: undefined }), 0.5),
      ),
  ),
});
