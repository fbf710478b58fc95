import { CROWN_FITS } from '../../../src/ui/skins/tones.ts';
import { mix, shade } from '../../paint/colour.ts';
import { icon } from '../../paint/icon.ts';
import { raised } from '../../paint/moulded.ts';
import { circle, curve, gradient, group, path, rect, type Svg } from '../../paint/svg.ts';

// A crown is drawn for a window that is `WIDE`, with its upper left corner at 0, 0. The round buttons at both ends of the title
// bar lie over it: what is to be seen stands above 8, or between 80 and 640.

export const WIDE = CROWN_FITS;
export const MIDDLE = WIDE / 2;

/** Where the title's sign lies. */
const SIGN = { left: 118, right: 602, top: -6, foot: 66 } as const;

type Form = 'round' | 'cut' | 'hollow' | 'swallow';

/** The outline of a sign, so much smaller all around. */
function outline(form: Form, by: number): string {
  const [x, y, right, foot] = [SIGN.left + by, SIGN.top + by, SIGN.right - by, SIGN.foot - by];
  const r = 18 - by * 0.5;
  switch (form) {
    case 'round':
      return curve`M${x + r} ${y}H${right - r}Q${right} ${y} ${right} ${y + r}V${foot - r}Q${right} ${foot} ${right - r} ${foot}H${x + r}Q${x} ${foot} ${x} ${foot - r}V${y + r}Q${x} ${y} ${x + r} ${y}Z`;
    case 'cut':
      return curve`M${x + r} ${y}H${right - r}L${right} ${y + r}V${foot - r}L${right - r} ${foot}H${x + r}L${x} ${foot - r}V${y + r}Z`;
    case 'hollow':
      return curve`M${x + r} ${y}H${right - r}Q${right - r} ${y + r} ${right} ${y + r}V${foot - r}Q${right - r} ${foot - r} ${right - r} ${foot}H${x + r}Q${x + r} ${foot - r} ${x} ${foot - r}V${y + r}Q${x + r} ${y + r} ${x + r} ${y}Z`;
    case 'swallow':
      return curve`M${x + by * 0.6} ${y}H${right - by * 0.6}L${right - 18} ${(y + foot) / 2}L${right - by * 0.6} ${foot}H${x + by * 0.6}L${x + 18} ${(y + foot) / 2}Z`;
  }
}

/** The board that a title stands on: white letters are read on it. */
export function sign(colour: string, trim: string, form: Form = 'round'): Svg {
  const metal = gradient([
    [0, shade(trim, 1.6)],
    [0.5, trim],
    [1, shade(trim, 0.72)],
  ]);
  const face = gradient([
    [0, shade(colour, 0.8)],
    [0.18, colour],
    [0.6, shade(colour, 1.1)],
    [1, shade(colour, 1.28)],
  ]);
  return (
    metal.define +
    face.define +
    raised(path(outline(form, 0), shade(mix(trim, colour, 0.5), 0.42)), 5) +
    path(outline(form, 2.5), metal.fill) +
    path(outline(form, 8), shade(colour, 0.52)) +
    path(outline(form, 10), face.fill)
  );
}

/** The same on both sides: drawn for the left one. */
export const mirrored = (side: Svg): Svg => side + group(side, `translate(${WIDE} 0) scale(-1 1)`);

/** A thing that stands on the frame's edge, or on the sign. */
export const thing = (name: string, x: number, foot: number, size: number): Svg =>
  raised(icon(name, x - size / 2, foot - size, size), 4);

/** The same on either shoulder of the window, each way round. */
export const things = (name: string, x: number, foot: number, size: number): Svg =>
  raised(mirrored(icon(name, x - size / 2, foot - size, size)), 4);

/** A bulb with its glow. */
export const bulb = (x: number, y: number, colour: string, r = 8): Svg =>
  circle(x, y, r * 1.9, colour, { 'fill-opacity': 0.28 }) +
  circle(x, y, r, shade(colour, 0.7)) +
  circle(x, y - 0.6, r * 0.9, colour) +
  circle(x - r * 0.28, y - r * 0.36, r * 0.34, '#ffffff');

/** A beam along the whole frame, lit from above. */
export function beam(top: number, high: number, colour: string, aside = 8): Svg {
  const face = gradient([
    [0, shade(colour, 1.4)],
    [0.3, colour],
    [1, shade(colour, 0.72)],
  ]);
  return (
    face.define +
    rect(-aside, top, WIDE + 2 * aside, high, shade(colour, 0.45), 6) +
    rect(2 - aside, top + 2, WIDE + 2 * aside - 4, high - 5, face.fill, 5)
  );
}
