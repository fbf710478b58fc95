/*
 * Draws a night stage with a star of lamps between two curtains, in layers from the sky forward.
 * The star's corners are worked out once and serve for its dark face, its golden ring and the
 * lamps along it. Its middle follows the width but stays 244 from the top, whatever the height.
 */
import { contour, mirrored } from '../paint/form.ts';
import { dice } from '../paint/iso.ts';
import { moulded } from '../paint/moulded.ts';
import { framed } from '../paint/sceneParts.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { circle, gradient, path, polygon, rect, starPoints, type Svg, times } from '../paint/svg.ts';

/** A stage at night for whoever earns a star: he stands before a star of lamps, between curtains. */
export function starStage(width: number, height: number): Svg {
  const [x, y] = [width / 2, 244];
  const night = gradient([
    [0, '#2b1d7a'],
    [0.6, '#5a34c4'],
    [1, '#a04ad8'],
  ]);
  const outer = starPoints(x, y, 226, 120);
  // Four lamps on one side of the star, at 1/8, 3/8, 5/8 and 7/8 of it, so none sits on a corner
  // where two sides would both put one. The last side runs back to the first corner.
  const edge = (n: number): Svg => {
    const [from, to] = [outer[n], outer[(n + 1) % outer.length]];
    return times(4, (lamp) => {
      const part = (lamp + 0.5) / 4;
      const [at, high] = [from[0] + (to[0] - from[0]) * part, from[1] + (to[1] - from[1]) * part];
      return circle(at, high, 7, '#fff6c4') + circle(at - 1.5, high - 1.5, 3.2, '#ffffff');
    });
  };
  const ring = polygon(outer, 'none', { stroke: '#ffb81e', 'stroke-width': 30, 'stroke-linejoin': 'round' });
  const cloth = (from: number, colour: string): Svg =>
    path(`M${from} -10H${from + 40}Q${from + 34} ${height * 0.5} ${from + 22} ${height + 10}H${from - 6}Z`, colour);
  // Reversed so that the outermost fold is drawn last and overlaps the darker ones further in.
  const curtain = [0, 1, 2]
    .map((n) => cloth(n * 26 - 14, ['#e23a55', '#c2284a', '#9c1a3c'][n]))
    .reverse()
    .join('');
  const roll = dice(17);
  return framed(
    width,
    height,
    night.define +
      rect(0, 0, width, height, night.fill) +
      sunburst(x, y, 520, '#b98aff', 0.6, 20) +
      times(26, () =>
        circle(roll() * width, roll() * height * 0.8, 1.5 + roll() * 2.5, '#ffffff', { 'fill-opacity': 0.75 }),
      ) +
      polygon(outer, '#3a1f96', { 'fill-opacity': 0.75 }) +
      halo(x, y, 190, '#f6d8ff', 0.9) +
      contour(ring, 8, 10) +
      moulded(ring, 7, '#8a4a04') +
      times(outer.length, edge) +
      curtain +
      mirrored(width, curtain),
  );
}
