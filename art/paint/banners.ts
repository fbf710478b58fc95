/*
 * Builds a ribbon as SVG text from a few measures and two colours. The gradients are defined
 * first, then the parts follow from back to front, because what comes later covers what came
 * before.
 */
import { shade } from './colour.ts';
import { mirrored } from './form.ts';
import { blurred, ellipse, gradient, group, path, rect, type Svg } from './svg.ts';

interface Band {
  width: number;
  /** Where the middle part lies, on which the words stand. */
  x: number;
  /**
   * The top of the band; the tails begin 26 below it.
   */
  y: number;
  height: number;
  colour: string;
  trim: string;
}

/** A silk ribbon with a swallowtail folded behind each end. It takes some 26 more than its band's height below. */
export function banner({ width, x, y, height, colour, trim }: Band): Svg {
  // How far the tails hang below the band's top, and how far they reach in behind it.
  const [drop, fold] = [26, 46];
  const silk = gradient([
    [0, shade(colour, 1.3)],
    [0.2, shade(colour, 1.06)],
    [0.5, colour],
    [1, shade(colour, 0.72)],
  ]);
  const behind = gradient(
    [
      [0, shade(colour, 0.86)],
      [0.55, shade(colour, 0.66)],
      [1, shade(colour, 0.36)],
    ],
    'right',
  );
  const gold = gradient([
    [0, shade(trim, 1.5)],
    [1, shade(trim, 0.82)],
  ]);
  const sheen = gradient(
    [
      [0, '#ffffff', 0],
      [0.26, '#ffffff', 0.22],
      [0.44, '#ffffff', 0],
      [0.66, '#ffffff', 0.13],
      [1, '#ffffff', 0],
    ],
    'right',
  );
  const inner = x + fold;
  const foot = y + height + drop - 4;
  // Drawn for the left end and mirrored for the right: the notched silk, a strip of trim along its
  // top, and the dark fold under the band.
  const tail =
    path(`M2 ${y + drop}H${inner}V${foot}H2L${x * 0.5 + 4} ${(y + drop + foot) / 2}Z`, behind.fill) +
    path(`M2 ${y + drop}H${inner}V${y + drop + 4}H5Z`, trim, { 'fill-opacity': 0.75 }) +
    path(`M${x} ${y + height - 2}H${inner}V${foot}Z`, shade(colour, 0.3));
  // The same margin is left on both sides: a width of 400 with x at 50 leaves 300.
  const middle = width - 2 * x;
  // The silk is 5 lower than the dark shape beneath it, which shows as the band's lower edge.
  return (
    [silk, behind, gold, sheen].map(({ define }) => define).join('') +
    group(blurred(ellipse(width / 2, y + height + 4, middle * 0.48, 9, '#0a0518'), 6), undefined, { opacity: 0.5 }) +
    tail +
    mirrored(width, tail) +
    rect(x, y, middle, height, shade(colour, 0.5), 10) +
    rect(x, y, middle, height - 5, silk.fill, 10) +
    rect(x, y, middle, height - 5, sheen.fill, 10) +
    rect(x + 2, y + 9, middle - 4, 4, gold.fill) +
    rect(x + 2, y + height - 18, middle - 4, 4, gold.fill)
  );
}
