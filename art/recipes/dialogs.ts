import { secretaries } from '../paint/cast.ts';
import { palette } from '../paint/colour.ts';
import { person } from '../paint/person.ts';
import { at, polygon } from '../paint/svg.ts';
import { field } from '../paint/widgets.ts';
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
  FCommon_DropHead_png: field(palette.edge, 14, { border: palette.head, borderWidth: 3 }),
  FCommon_DropHead2_png: field(palette.blue, 14, { border: palette.frame, borderWidth: 3 }),
  FCommon_DropBg_png: field(palette.frame, 14, { border: palette.edge, borderWidth: 3 }),
});

/** Whoever asks the game's questions stands on the lower edge of their card. */
export const asker = pictures('FCommon', {
  FCommon_Asker_png: picture(136, 184, () => at(-22, -18, person({ ...secretaries[2], gesture: undefined }), 0.5)),
});
