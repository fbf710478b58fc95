import { secretaries } from '../paint/cast.ts';
import { palette } from '../paint/colour.ts';
import { person } from '../paint/person.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { framed, hours, townAt } from '../paint/places.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, circle, path, polygon, type Svg } from '../paint/svg.ts';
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

/** Whoever asks the game's questions, above the roofs that they are about. */
function asker(): Svg {
  const [width, height] = [556, 216];
  const [x, y] = [398, 88];
  return framed(
    width,
    height,
    townAt(hours.morning, width, height, 202, 5) +
      sunburst(x, y, 330, '#fffbe0', 0.6, 16) +
      halo(x, y, 150, '#fffdf0', 0.9) +
      raised(at(44, 8, person({ ...secretaries[2], gesture: undefined }), 0.62), 8, '#0b2340') +
      raised(
        moulded(
          path(
            'M318 44Q318 18 344 18H452Q478 18 478 44V122Q478 148 452 148H366L322 172L332 146Q318 140 318 122Z',
            '#ffffff',
          ),
          7,
          '#7f9fc4',
        ) +
          path('M376 66C376 38 422 38 422 66C422 86 398 84 398 104', 'none', {
            stroke: '#2f8fe0',
            'stroke-width': 15,
            'stroke-linecap': 'round',
          }) +
          circle(398, 127, 9, '#2f8fe0'),
        8,
        '#0b2340',
      ),
  );
}

export const askers = pictures('FCommon', { FCommon_Asker_png: picture(556, 216, asker) });
