/*
 * Paints a rounded card with one icon on a drift of gold, lit from behind. A curve gives the gold
 * its upper edge; then all layers are joined from back to front inside a clip that cuts them at
 * the round corners.
 */
import { mix, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { raised } from '../paint/moulded.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { clipped, gradient, rect, type Svg } from '../paint/svg.ts';
import { goldDrift } from './treasure.ts';

/** A treasure on a heap of gold, in a burst of light. The upper third is light, for dark letters. */
export function onGold(width: number, height: number, colour: string, thing: string, size = 180): Svg {
  // The icon's lower edge is always at foot + 36, so a larger size grows upwards. At 180 its
  // middle is at foot - 54, close to the centre of the rays.
  const [middle, foot, dark] = [width / 2, height - 104, shade(colour, 0.25)];
  const ground = gradient([
    [0, mix(colour, '#ffffff', 0.72)],
    [0.36, mix(colour, '#ffffff', 0.4)],
    [1, shade(colour, 0.8)],
  ]);
  // A bell curve: 92 at the middle and about 13 at both edges, whatever the width.
  const crest = (x: number): number => 8 + 84 * Math.exp(-(((x - middle) / (width * 0.3)) ** 2));
  const heap = goldDrift(width + 20, height - 2, 92, crest);
  return (
    ground.define +
    clipped(
      rect(0, 0, width, height, '#ffffff', 18),
      rect(0, 0, width, height, ground.fill) +
        sunburst(middle, foot - 56, 420, '#ffffff', 0.5, 18) +
        halo(middle, foot - 56, 190, '#fff3b0', 1) +
        raised(heap, 5, dark) +
        raised(
          icon(thing, middle - size / 2, foot + 36 - size, size) +
            icon('sparkles', middle + size / 2 + 6, foot + 42 - size, 60),
          8,
          dark,
        ),
    )
  );
}
