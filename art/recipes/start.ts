import { palette } from '../paint/colour.ts';
import { rect, stroke } from '../paint/svg.ts';
import { picture, pictures } from '../recipe.ts';

/** What the very first screen needs. Keep it small: it is loaded before anything can be seen. */
export const launch = pictures('lanuch', {
  /** Shown in place of a picture that has no recipe yet. */
  Missing_png: picture(
    64,
    64,
    () =>
      rect(1, 1, 62, 62, palette.inset, 12, { stroke: palette.line, 'stroke-width': 2 }) +
      stroke(
        [
          [20, 40],
          [29, 29],
          [36, 36],
          [44, 25],
        ],
        palette.line,
        4,
      ),
    { grid: [16, 16, 32, 32] },
  ),
});
