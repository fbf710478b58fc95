/*
 * Builds a wide backdrop as SVG text, each layer painted over the one before: sky, sun, clouds,
 * two rows of houses, then two hills. Rows and hills come from local helpers that place them by
 * shares of the picture's height. Both rows take their chances from one dice, so changing the
 * order of the calls, or the rolls one house uses, changes the houses after it.
 */
import { shade } from './colour.ts';
import { dice } from './iso.ts';
import { chunky, moulded } from './moulded.ts';
import { at, circle, ellipse, gradient, path, rect, type Svg } from './svg.ts';

/** Sky, sun and a town behind green hills, for whoever introduces herself. */
export function skyline(width: number, height: number): Svg {
  const sky = gradient([
    [0, '#3f9cec'],
    [0.5, '#93d6fb'],
    [1, '#f2fbff'],
  ]);
  const roll = dice(11);
  const row = (layer: number, colour: string): Svg => {
    const ground = height * (0.7 + layer * 0.08);
    const wall = gradient(
      [
        [0, shade(colour, 1.3)],
        [0.3, colour],
        [1, shade(colour, 0.78)],
      ],
      'right',
    );
    let houses = wall.define;
    for (let x = -20; x < width;) {
      const [w, h] = [54 + roll() * 56, (0.38 - layer * 0.08) * height * (0.45 + roll() * 0.55)];
      // The wall goes on below the ground line, from 0.7 to 0.82 of the height in the first row,
      // so that the hills hide its foot.
      houses += rect(x, ground - h, w, h + height * 0.12, wall.fill, 6);
      for (let wy = ground - h + 14; wy < ground - 10; wy += 26) {
        for (let wx = x + 10; wx < x + w - 16; wx += 20)
          if (roll() < 0.6)
            houses += rect(wx, wy, 11, 14, roll() < 0.4 ? '#fff3b0' : '#ffffff', 3, { 'fill-opacity': 0.6 });
      }
      x += w + 4 + roll() * 14;
    }
    return moulded(houses, 4, '#1c3f7c');
  };
  const clouds = [
    [0.2, 0.12, 1],
    [0.78, 0.2, 0.8],
    [0.5, 0.06, 0.6],
  ]
    .map(
      ([x, y, s]) =>
        at(width * x + 2, height * y + 7 * s, cloud('#b9def8'), s * 1.3) + at(width * x, height * y, cloud(), s * 1.3),
    )
    .join('');
  // The steep drop between 0.3 and 0.34 makes the rim: at a radius of 150 the disc is solid to 45
  // and its glow begins at 51.
  const sun = gradient(
    [
      [0, '#ffffff'],
      [0.3, '#fff3b0'],
      [0.34, '#fff3b0', 0.55],
      [1, '#fff3b0', 0],
    ],
    'radial',
  );
  // T mirrors the first control point, so the ridge bends on without a kink at 0.6 of the width.
  const hill = (left: number, middle: number, right: number, colour: string): Svg => {
    const grass = gradient([
      [0, shade(colour, 1.25)],
      [0.4, colour],
      [1, shade(colour, 0.8)],
    ]);
    return (
      grass.define +
      chunky(
        path(
          `M-9 ${height * left}Q${width * 0.3} ${height * middle} ${width * 0.6} ${height * (middle + 0.03)}T${width + 9} ${height * right}V${height + 9}H-9Z`,
          grass.fill,
        ),
        6,
        1.4,
      )
    );
  };
  return (
    sky.define +
    sun.define +
    rect(0, 0, width, height, sky.fill) +
    circle(width * 0.82, height * 0.1, 150, sun.fill) +
    clouds +
    row(0, '#8fc4f0') +
    row(1, '#5f9fe0') +
    hill(0.82, 0.76, 0.78, '#5cc04f') +
    hill(0.88, 0.92, 0.86, '#7ccb45')
  );
}

export const cloud = (fill = '#ffffff'): Svg =>
  ellipse(0, 12, 78, 22, fill) +
  circle(-28, 0, 26, fill) +
  circle(10, -14, 34, fill) +
  circle(42, 2, 22, fill) +
  // Its underside lies in the shade.
  (fill === '#ffffff' ? path('M-74 18Q-40 6 -8 16T74 17Q62 34 0 34T-74 18Z', '#cfe5fa') : '');
