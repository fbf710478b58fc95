/*
 * Draws the pictures of the `FBusiness` and `FLauncher` sets: plaques from the shared widgets,
 * coloured grounds, and one tile of see-through white. A ground takes a single colour and shades
 * its edge, rim and face from it, so a new one needs no more than another entry.
 */
import { shade } from '../paint/colour.ts';
import { gradient, rect } from '../paint/svg.ts';
import { kinds, plaque } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/** The launcher's other entries have the pictures of the main screen's menu. */
export const business = pictures(
  'FBusiness',
  {
    FDepartment_Function10_png: plaque('detective'),
    FDepartment_Function16_png: plaque('door'),
    FDepartment_Function61_png: plaque('delivery-truck'),
    FDepartment_Function82_png: plaque('microscope'),
  },
  { soft: true },
);

/** What the launcher's entries stand on: as thick as a toy, and lit from above. */
const ground = (colour: string): Recipe =>
  picture(
    96,
    96,
    () => {
      const face = gradient([
        [0, shade(colour, 1.26)],
        [1, shade(colour, 0.95)],
      ]);
      // The gradient's definition goes out with the shapes, because the face refers to it through
      // `face.fill`. The layers end ever higher, the dark base at y = 96, the rim at 90 and the
      // face at 87, and these steps make the thick lower edge.
      return (
        face.define +
        rect(0, 4, 96, 92, shade(colour, 0.5), 26) +
        rect(0, 0, 96, 90, shade(colour, 0.72), 26) +
        rect(3, 3, 90, 84, face.fill, 23) +
        rect(16, 6, 64, 4, '#ffffff', 2, { 'fill-opacity': 0.5 })
      );
    },
    { grid: [30, 30, 36, 30] },
  );

export const launcher = pictures('FLauncher', {
  FLauncher_Blue_png: ground(kinds.blue),
  FLauncher_Violet_png: ground(kinds.violet),
  FLauncher_Green_png: ground(kinds.green),
  FLauncher_Orange_png: ground(kinds.orange),
  FLauncher_Tile_png: picture(
    60,
    60,
    () =>
      rect(0, 0, 60, 60, '#ffffff', 20, { 'fill-opacity': 0.2 }) +
      rect(2, 2, 56, 56, 'none', 18, { stroke: '#ffffff', 'stroke-width': 2.5, 'stroke-opacity': 0.34 }),
    { grid: [24, 24, 12, 12] },
  ),
});
