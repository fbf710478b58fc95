/*
 * Paints a wide scene of a money box among stacks of coins, with an object of the caller's choice
 * above its slot. The box is built around its own origin, between the feet, and the scene then
 * moves it into place, so its parts need no knowledge of the picture's size. All of it is returned
 * as SVG text, in which later parts cover earlier ones. The order of the sums therefore decides
 * what lies in front.
 */
import { solid } from '../people/cat.ts';
import { mix, shade } from '../paint/colour.ts';
import { contour } from '../paint/form.ts';
import { icon, tilted } from '../paint/icon.ts';
import { coinStack, framed, softShadow } from '../paint/sceneParts.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { circle, ellipse, gradient, group, path, rect, type Svg } from '../paint/svg.ts';

/**
 * Two half arcs, out from the left end and back, because the solid shapes here take path data and
 * not an ellipse. The body's values give a span from -184 to -8.
 */
const oval = (x: number, y: number, rx: number, ry: number): string =>
  `M${x - rx} ${y}a${rx} ${ry} 0 0 1 ${2 * rx} 0a${rx} ${ry} 0 0 1 ${-2 * rx} 0Z`;

/** A money box from the front, 230 wide, its feet at the origin. */
function piggy(colour: string): Svg {
  const dark = shade(colour, 0.42);
  const leg = (x: number): Svg =>
    solid(
      `M${x - 22} -40H${x + 22}V-8Q${x + 22} 0 ${x + 14} 0H${x - 14}Q${x - 22} 0 ${x - 22} -8Z`,
      shade(colour, 0.86),
      5,
    );
  // Drawn once for the right and mirrored by the scale, which acts before the shift. Ears and legs
  // are painted before the body so that it hides their roots.
  const ear = (side: 1 | -1): Svg =>
    group(
      solid('M0 0C-6 -34 8 -62 34 -66C44 -44 40 -16 22 2Z', colour, 4) +
        path('M10 -8C8 -30 16 -46 30 -52C34 -36 30 -18 20 -6Z', mix(colour, '#ff5a7a', 0.45)),
      `translate(${side * 42} -146) scale(${side} 1)`,
    );
  // Both eyes keep their glint at the upper left and are not mirrored, so the light seems to come
  // from one side.
  const eye = (x: number): Svg =>
    ellipse(x, -112, 11, 14, '#2b1626') + circle(x - 4, -117, 4.5, '#ffffff') + circle(x + 4, -107, 2.2, '#ffffff');
  const body = solid(oval(0, -96, 112, 88), colour, 9);
  const all =
    leg(-58) +
    leg(58) +
    ear(-1) +
    ear(1) +
    body +
    ellipse(-44, -142, 40, 20, '#ffffff', { 'fill-opacity': 0.35, transform: 'rotate(-24 -44 -142)' }) +
    rect(-34, -180, 68, 13, dark, 6.5) +
    eye(-46) +
    eye(46) +
    ellipse(-76, -84, 17, 11, '#ff5a6a', { 'fill-opacity': 0.4 }) +
    ellipse(76, -84, 17, 11, '#ff5a6a', { 'fill-opacity': 0.4 }) +
    solid(oval(0, -82, 38, 27), mix(colour, '#ffffff', 0.22), 5) +
    ellipse(-13, -82, 6, 9, dark) +
    ellipse(13, -82, 6, 9, dark) +
    path('M-22 -46Q0 -30 22 -46', 'none', { stroke: dark, 'stroke-width': 5, 'stroke-linecap': 'round' });
  return contour(all, 8, 6) + all;
}

/** A fund: what is paid into the money box grows. The left is calm, for words. */
export function savings(width: number, height: number, ground: string, colour: string, thing: string): Svg {
  // The place is counted from the right and lower edges, so extra width goes to the calm left: at
  // width 600 the box is centred on 454.
  const [x, foot] = [width - 146, height - 22];
  const sky = gradient(
    [
      [0, shade(ground, 0.8)],
      [0.6, ground],
      [1, mix(ground, '#ffffff', 0.35)],
    ],
    'right',
  );
  return framed(
    width,
    height,
    sky.define +
      rect(0, 0, width, height, sky.fill) +
      sunburst(x, foot - 120, 460, '#ffffff', 0.42, 18) +
      halo(x, foot - 120, 190, '#fff6cf', 0.95) +
      ellipse(x, foot + 22, 330, 46, shade(ground, 0.62)) +
      softShadow(x + 6, foot, 128, 0.5) +
      coinStack(x - 128, foot + 6, 5, 26) +
      group(piggy(colour), `translate(${x} ${foot - 2})`) +
      coinStack(x + 118, foot + 14, 3, 26) +
      tilted(thing, x, foot - 212, 74, -10) +
      icon('sparkles', x + 54, foot - 236, 46),
  );
}
