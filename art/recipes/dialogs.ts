/*
 * Draws what drop-downs and notices need: an arrow and dark plates, a scene with a question mark,
 * and a signpost. Both scenes come from noticeScenes together with their widths and heights, so a
 * picture keeps the size its scene was made for.
 */
import { palette } from '../paint/colour.ts';
import { asker, ASKER_HEIGHT, ASKER_WIDTH, signpost, WAYS_HEIGHT, WAYS_WIDTH } from '../scenery/noticeScenes.ts';
import { circle, path, polygon } from '../paint/svg.ts';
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

/**
 * The hook ends at 398 104 and its round cap adds 7.5, so the dot, whose top is at 118, keeps a
 * gap of 6.5.
 */
const QUESTION =
  path('M376 66C376 38 422 38 422 66C422 86 398 84 398 104', 'none', {
    stroke: '#2f8fe0',
    'stroke-width': 15,
    'stroke-linecap': 'round',
  }) + circle(398, 127, 9, '#2f8fe0');

export const askers = pictures('FCommon', {
  FCommon_Asker_png: picture(ASKER_WIDTH, ASKER_HEIGHT, () => asker(QUESTION)),
});

/** What is short may be found elsewhere. */
export const ways = pictures('FWays', { FWays_Signpost_png: picture(WAYS_WIDTH, WAYS_HEIGHT, signpost) });
