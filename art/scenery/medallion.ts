/*
 * Draws a gold seal about (x, y) whose every measure is a share of r, so it keeps its proportions
 * at any size.
 */
import { moulded } from '../paint/moulded.ts';
import { circle, gradient, polygon, starPoints, type Svg } from '../paint/svg.ts';

/** A toothed seal of gold with room for what was won. */
export function medallion(x: number, y: number, r: number): Svg {
  const [gold, light] = [
    gradient(
      [
        [0, '#fff6c4'],
        [0.45, '#ffc53d'],
        [1, '#d9801c'],
      ],
      'across',
    ),
    gradient(
      [
        [0, '#ffffff'],
        [0.65, '#fff6d6'],
        [1, '#ffdb7d'],
      ],
      'radial',
    ),
  ];
  // The definitions travel with the shapes whose fills need them. At r = 100 the teeth run between
  // 90 and 100.
  return (
    gold.define +
    light.define +
    moulded(polygon(starPoints(x, y, r, r * 0.9, 24), gold.fill), r / 20, '#8a3f0a') +
    circle(x, y + r * 0.01, r * 0.8, '#a85c12') +
    circle(x, y, r * 0.785, '#fff3c4') +
    circle(x, y + r * 0.015, r * 0.75, light.fill)
  );
}
