import { CROWN_FITS, CROWN_RISE } from '../../src/ui/skins/tones.ts';
import { crownOf } from '../windows/crown.ts';
import { lands } from '../windows/horizon.ts';
import { at } from '../paint/svg.ts';
import { picture, pictures } from '../recipe.ts';

/** A crown reaches so far beyond the window on either side, and so far down into its head. */
const [ASIDE, DOWN] = [12, 76];

/** What stands on the upper edge of the windows of each land. */
export const crowns = Object.keys(lands).map((name) => {
  const land = name as keyof typeof lands;
  const draw = () => at(ASIDE, CROWN_RISE, crownOf[land]());
  return pictures(
    `F${land}Crown`,
    { [`F${land}_Crown_png`]: picture(CROWN_FITS + 2 * ASIDE, CROWN_RISE + DOWN, draw) },
    { soft: true },
  );
});
