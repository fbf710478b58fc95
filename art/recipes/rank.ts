import { palette } from '../paint/colour.ts';
import { field, iconPicture } from '../paint/widgets.ts';
import { pictures } from '../recipe.ts';

export const rank = pictures('FRank', {
  FRank_Band_png: field(palette.frame, 18),
  FRank_Cup_png: iconPicture('trophy', 116),
});
