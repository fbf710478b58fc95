/*
 * Builds a wide backdrop as one Svg string, from back to front: gradient sky, sun, clouds, three
 * rows of houses and a lawn. Positions are mostly shares of the given width and height. What comes
 * later in the string is painted over what came before, so the order of the pieces is the depth of
 * the scene.
 */
import { palette, shade } from './colour.ts';
import { dice } from './iso.ts';
import { at, circle, ellipse, gradient, polygon, rect, type Svg } from './svg.ts';

/** Sky, sun and far houses behind whoever introduces herself. */
export function skyline(width: number, height: number): Svg {
  const sky = gradient([
    [0, '#6fc0ee'],
    [0.6, '#bfe6fa'],
    [1, '#eaf8fd'],
  ]);
  const roll = dice(11);
  let houses = '';
  for (const [layer, colour] of ['#a9d4ec', '#86bfe0', '#5f9fca'].entries()) {
    const ground = height * (0.66 + layer * 0.08);
    for (let x = -20; x < width;) {
      const [w, h] = [50 + roll() * 60, (0.34 - layer * 0.07) * height * (0.45 + roll() * 0.55)];
      // A house is as long as the whole picture is high, not just h, so no gap can open below it;
      // nearer rows and the lawn cover its lower part.
      houses += rect(x, ground - h, w, height, colour, 6);
      for (let wy = ground - h + 16; wy < ground - 10; wy += 26) {
        for (let wx = x + 10; wx < x + w - 16; wx += 20)
          if (roll() < 0.55) houses += rect(wx, wy, 10, 13, '#ffffff', 2, { 'fill-opacity': 0.32 });
      }
      x += w + 4 + roll() * 14;
    }
  }
  const clouds = [
    [0.2, 0.12, 1],
    [0.78, 0.2, 0.8],
    [0.5, 0.06, 0.6],
  ]
    .map(([x, y, s]) => at(width * x, height * y, cloud(), s * 1.3))
    .join('');
  const lawn =
    polygon(
      [
        [0, height * 0.84],
        [width, height * 0.79],
        [width, height],
        [0, height],
      ],
      palette.grass,
    ) +
    polygon(
      [
        [0, height * 0.9],
        [width, height * 0.86],
        [width, height],
        [0, height],
      ],
      shade(palette.grass, 0.92),
    );
  return (
    sky.define +
    rect(0, 0, width, height, sky.fill) +
    circle(width * 0.82, height * 0.1, 46, '#fff3c4') +
    clouds +
    houses +
    lawn
  );
}

export const cloud = (fill = '#ffffff'): Svg =>
  ellipse(0, 12, 78, 22, fill) + circle(-28, 0, 26, fill) + circle(10, -14, 34, fill) + circle(42, 2, 22, fill);
