/*
 * Two recipes of plain layered shapes: a blue hall with rays and a glow, and a metal block to
 * stand something on. In both, gradients are made inside the drawing callback and their `define`
 * is put out ahead of the shapes filled with them.
 */
import { picture, type Recipe } from '../recipe.ts';
import { shade } from '../paint/colour.ts';
import { framed } from '../paint/sceneParts.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { gradient, rect } from '../paint/svg.ts';
import { inner } from '../paint/widgets.ts';

/** Where a title is raised: light behind the shields, and a golden step below them. */
export const hallOfTitles = (width: number, height: number): Recipe =>
  picture(
    width,
    height,
    () => {
      const wall = gradient([
        [0, '#2a62c8'],
        [1, '#4f9df0'],
      ]);
      // The step is brown, then gold that is 3 shorter, so a dark lip remains: at height 400, gold
      // covers 390 to 397 and brown shows to 400.
      return framed(
        width,
        height,
        wall.define +
          rect(0, 0, width, height, wall.fill) +
          sunburst(width / 2, height - 70, width * 0.8, '#e9f6ff', 0.42, 18) +
          halo(width / 2, height - 70, 290, '#fff3c0', 0.75) +
          rect(0, height - 10, width, 10, '#8a5a1c') +
          rect(0, height - 10, width, 7, '#ffc845') +
          rect(0, height - 9, width, 2.5, '#fff3c4'),
        14,
      );
    },
    { alone: true },
  );

/** What a shield stands on, with its name on the front. */
export const plinth = (metal: string): Recipe =>
  picture(
    120,
    84,
    () => {
      const front = gradient([
        [0, shade(metal, 1.08)],
        [1, shade(metal, 0.66)],
      ]);
      // The cap comes last and hides the front down to 24, so of the shadow band from 22 to 29
      // just the lowest 5 show.
      return (
        front.define +
        rect(4, 10, 112, 74, shade(metal, 0.36), 6) +
        rect(8, 14, 104, 68, front.fill, 3) +
        rect(8, 22, 104, 7, shade(metal, 0.4), 0, { 'fill-opacity': 0.45 }) +
        rect(0, 0, 120, 24, shade(metal, 0.36), 10) +
        rect(3, 3, 114, 17, shade(metal, 1.5), 7) +
        rect(10, 5, 100, 4.5, '#ffffff', 2, { 'fill-opacity': 0.7 })
      );
    },
    { grid: inner(120, 84, 14, 30) },
  );
