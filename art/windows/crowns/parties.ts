/*
 * Draws crowns for parties as SVG strings: blossom, parasols, a curtain and a tiled roof, with the
 * sign and one icon over them. Shapes are layered by the order of joining, and rims come from
 * painting a larger dark or golden shape under a smaller one. Where a gradient is used, its define
 * must go into the same result as its fill, or the fill points to nothing.
 */
import { shade } from '../../paint/colour.ts';
import { raised } from '../../paint/moulded.ts';
import { circle, clipped, curve, gradient, path, polygon, rect, times, type Svg } from '../../paint/svg.ts';
import { flower } from './country.ts';
import { beam, MIDDLE, mirrored, sign, thing, WIDE } from './signs.ts';

/** A branch in blossom reaches along the edge from either side. */
const branch = (blossom: string, other: string): Svg => {
  const wood = (colour: string, width: number): Svg =>
    path('M-8 6Q60 -36 150 -24T340 -34M70 -24Q96 -50 130 -52M190 -22Q230 -40 262 -52', 'none', {
      stroke: colour,
      'stroke-width': width,
      'stroke-linecap': 'round',
    });
  // Centre and r of the flowers. The petals spread to 1.38 r, so the one at -34 with r 20 reaches
  // up to about -61.6; allow for that when moving one.
  const at: [number, number, number][] = [
    [14, -14, 17],
    [48, -34, 20],
    [84, -20, 15],
    [98, -44, 18],
    [136, -50, 15],
    [132, -24, 19],
    [170, -34, 16],
    [204, -20, 18],
    [226, -42, 18],
    [262, -50, 14],
    [258, -26, 17],
    [296, -32, 18],
  ];
  // The same branch is stroked at 11 and then at 7, which leaves a dark rim of 2. Every third
  // flower, from the first, takes the other colour.
  return raised(
    mirrored(
      wood('#5b3326', 11) +
        wood('#91563c', 7) +
        at.map(([x, y, r], n) => flower(x, y, r, n % 3 ? blossom : other)).join(''),
    ),
    5,
  );
};

export const promenade = (): Svg =>
  branch('#ffa9c6', '#ffffff') + sign('#b8335f', '#ffd7a0') + thing('two-hearts', MIDDLE, 0, 56);

/** Parasols side by side. */
export const cafe = (): Svg => {
  const [count, half] = [4, 94];
  const parasol = (n: number): Svg => {
    // Parasols are 188 wide and touch without overlap: the centres are 78, 266, 454 and 642, and
    // the row runs from -16 to 736.
    const x = -16 + half + n * 2 * (half - 0);
    const colour = n % 2 ? '#f5803e' : '#2fae8f';
    const dome = curve`M${x - half} 2Q${x - half * 0.8} -50 ${x} -54Q${x + half * 0.8} -50 ${x + half} 2Z`;
    // Five panels of 37.6 fan out from the tip. The last two are darkened as the side away from
    // the light, and 0.5 of overlap hides the seams.
    const parts = times(5, (part) => {
      const [from, to] = [x - half + (part * half * 2) / 5, x - half + ((part + 1) * half * 2) / 5];
      const fill = part % 2 ? '#fff6e6' : colour;
      return (
        polygon(
          [
            [x, -56],
            [to + 0.5, 4],
            [from, 4],
          ],
          part > 2 ? shade(fill, 0.86) : fill,
        ) + path(curve`M${from} 0h${to - from}v4a${half / 5} 9 0 0 1 ${from - to} 0Z`, shade(fill, 0.8))
      );
    });
    // The clip joins the dome, which rounds off the straight panels, to a strip down to 16, which
    // lets the scallops through to their depth of 13. The knob stays outside it, as its upper part
    // stands above the dome.
    return (
      clipped(path(dome, '#ffffff') + rect(x - half, 0, 2 * half, 16, '#ffffff'), parts) + circle(x, -55, 5, '#ffd45c')
    );
  };
  return raised(times(count, parasol), 5) + sign('#7a3f2a', '#f2c67c') + thing('hot-beverage', MIDDLE, -2, 54);
};

/** A gathered curtain with its golden fringe. */
export const terrace = (): Svg => {
  const [count, left] = [6, -8];
  const step = (WIDE + 16) / count;
  const velvet = gradient(
    [
      [0, '#8f1733'],
      [0.5, '#e8385c'],
      [1, '#8f1733'],
    ],
    'right',
  );
  const swag = (n: number): Svg => {
    const x = left + n * step;
    // high is the control point, not the depth: the cloth hangs to high / 2 - 15 at its middle. 54
    // gives 12 and 42 gives 6, so 6 of gold shows below the velvet.
    const drape = (high: number, fill: string): Svg =>
      path(curve`M${x} -40h${step}v10Q${x + step / 2} ${high} ${x} -30Z`, fill);
    return (
      drape(54, '#ffc53d') +
      drape(42, velvet.fill) +
      [6, 18, 30]
        .map((y) =>
          path(curve`M${x + 5} -34Q${x + step / 2} ${y - 6} ${x + step - 5} -34`, 'none', {
            stroke: '#6b0f26',
            'stroke-opacity': 0.45,
            'stroke-width': 3,
          }),
        )
        .join('')
    );
  };
  // One more than the swags, so that a tassel covers each joint and both outer ends.
  const tassels = times(count + 1, (n) => {
    const x = left + n * step;
    return rect(x - 6, -32, 12, 22, '#e59a1c', 4) + circle(x, -32, 8, '#ffd45c');
  });
  return (
    velvet.define +
    raised(times(count, swag) + tassels, 5) +
    raised(beam(-48, 13, '#f2bd4b', 11), 3) +
    sign('#7b1f4b', '#ffd45c', 'hollow') +
    thing('clinking-glasses', MIDDLE, -2, 58)
  );
};

/** The tiled roof of a tea house, with lanterns under its eaves. */
export const teaGarden = (): Svg => {
  const tiles = gradient([
    [0, '#5fc3b2'],
    [1, '#1f7d78'],
  ]);
  // Written in fixed numbers whose left and right partners add up to 720, so it does not follow a
  // change of WIDE.
  const roof = 'M-12 -28Q30 -6 70 -10Q110 -26 130 -46H590Q610 -26 650 -10Q690 -6 732 -28Q722 6 690 8H30Q-2 6 -12 -28Z';
  // The ribs run from -50 to 10, longer than the roof, and the clip trims them to its curve. The
  // ridge comes later and covers the flat top at -46.
  return (
    tiles.define +
    raised(path(roof, '#134e4e'), 6) +
    clipped(
      path(roof, '#ffffff'),
      path(roof, tiles.fill) +
        times(
          31,
          (n) =>
            rect(n * 24 - 4, -50, 5, 60, '#125a58', 0, { 'fill-opacity': 0.55 }) +
            rect(n * 24 + 1, -50, 4, 60, '#c9fff2', 0, { 'fill-opacity': 0.4 }),
        ),
    ) +
    path('M-12 -28Q-2 4 30 5H690Q722 4 732 -28', 'none', {
      stroke: '#ffd45c',
      'stroke-width': 6,
      'stroke-linecap': 'round',
    }) +
    rect(122, -54, 476, 12, '#134e4e', 6) +
    rect(122, -54, 476, 8, '#7fdccb', 5) +
    sign('#a8324a', '#ffd45c') +
    thing('teapot', MIDDLE, -2, 54)
  );
};
