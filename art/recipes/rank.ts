import { tones } from '../../src/ui/skins/tones.ts';
import { css } from '../paint/colour.ts';
import { field, iconPicture } from '../paint/widgets.ts';
import { pictures } from '../recipe.ts';

export const rank = pictures('FRank', {
  // Rankings stand in windows of every tone, and one's own place in turquoise letters.
  FRank_Band_png: field(css(tones.Common.frame), 18),
  FRank_Cup_png: iconPicture('trophy', 116),
});
