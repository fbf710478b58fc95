/*
 * Makes recipes for the grounds of rows: one with a lit stage for a building, one in plain strong
 * colour. Both lay a dark plate first and a smaller bright face over it, so that the plate shows
 * as a rim, deeper at the foot. Heights are worked out inside the callback handed to `picture`.
 */
import { picture, type Recipe } from '../recipe.ts';
import { shade } from './colour.ts';
import { beams, faced, shine } from './places.ts';
import { clipped, ellipse, path, rect, type Svg } from './svg.ts';

const [WIDTH, INK, MIDDLE] = [658, '#2b1626', 97];

/** A row whose building stands on a stage in the light, with room for letters at its right, and at its foot a dark strip. */
export const stageRow = (height: number, colour: string, strip = 44): Recipe =>
  picture(WIDTH, height, () => {
    // The face ends here, which leaves 8 of the plate below it against 3 at the other sides. With
    // a height of 120 the foot is at 112, the stage at 78, and its lowest edge at 78 + 10 + 22 =
    // 110, just inside.
    const foot = height - 8;
    const [light, floor] = [foot * 0.45, foot - 34];
    const crate = (x: number, y: number, size: number): Svg =>
      rect(x, y, size, size, '#ffffff', 7, { 'fill-opacity': 0.1 }) +
      path(`M${x + 6} ${y + 6}l${size - 12} ${size - 12}m0 ${12 - size}l${12 - size} ${size - 12}`, 'none', {
        stroke: '#ffffff',
        'stroke-width': 6,
        'stroke-opacity': 0.07,
      });
    // A strip of 0 leaves out both the dark band and the bright line on top of it.
    const dark = strip
      ? rect(0, foot - strip, WIDTH, strip, shade(colour, 0.3), 0, { 'fill-opacity': 0.62 }) +
        rect(0, foot - strip, WIDTH, 2.5, '#ffffff', 0, { 'fill-opacity': 0.35 })
      : '';
    // The stage comes after the clipped group, so it stands in front of the strip.
    return (
      rect(0, 0, WIDTH, height, shade(colour, 0.34), 22) +
      clipped(
        rect(3, 3, WIDTH - 6, foot - 3, '#ffffff', 19),
        faced(colour, 'down', (fill) => rect(0, 0, WIDTH, height, fill), 0.66) +
          crate(556, 40, 88) +
          crate(466, 66, 62) +
          crate(584, -42, 76) +
          beams([MIDDLE, light], height * 1.4, 14, '#fff3c4', 0.2) +
          shine(MIDDLE, light, height * 0.73, '#fff6cf', 1) +
          dark +
          rect(3, 3, WIDTH - 6, 4, '#ffffff', 2, { 'fill-opacity': 0.5 }),
      ) +
      ellipse(MIDDLE, floor + 10, 88, 22, INK) +
      ellipse(MIDDLE, floor, 88, 22, INK) +
      faced('#e0a05a', 'right', (fill) => ellipse(MIDDLE, floor + 8, 84.5, 19, fill)) +
      ellipse(MIDDLE, floor, 84.5, 19, '#ffe0ac') +
      ellipse(MIDDLE, floor - 1, 70, 14, shade(colour, 1.5))
    );
  });

/** A row's ground in strong colour, lit from above, of any height. In greys it takes a tint. */
export const colouredRow = (colour: string): Recipe =>
  picture(
    150,
    120,
    () =>
      rect(0, 0, 150, 120, shade(colour, 0.42), 24) +
      rect(3, 3, 144, 108, shade(colour, 1.7), 21) +
      faced(colour, 'down', (fill) => rect(3, 6, 144, 105, fill, 20), 0.74),
    { grid: [30, 30, 90, 56] },
  );
