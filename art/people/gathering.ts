import { cheers, type TeamName } from './crowd.ts';
import { haze } from '../paint/form.ts';
import { icon } from '../paint/icon.ts';
import { sunburst } from '../paint/sunburst.ts';
import { clipped, at, gradient, rect, type Svg } from '../paint/svg.ts';

/** People to both sides cheer what stands in the light between them. */
export function gathering(
  [width, height]: readonly [width: number, height: number],
  team: TeamName,
  /** Of the icon set, or drawn about the middle for such a size. */
  thing: string | ((size: number) => Svg),
  [from, to]: readonly [from: string, to: string],
  /** Left free at the foot for words. */
  foot = 0,
): Svg {
  const ground = gradient([
    [0, from],
    [1, to],
  ]);
  const size = (height - foot) * (foot ? 0.92 : 0.74);
  const people = Math.min(width / 750, height / 250);
  const [x, y] = [width / 2, (height - foot) / 2];
  return clipped(
    rect(0, 0, width, height, '#000000', 20),
    ground.define +
      rect(0, 0, width, height, ground.fill) +
      sunburst(x, y, width * 0.75, '#fff6c4', 0.9, 22) +
      haze(x, y, height * 0.7, height * 0.55, '#fffbe0', 0.9) +
      at((width - 750 * people) / 2, height, cheers(team, true), people) +
      (typeof thing === 'string' ? icon(thing, x - size / 2, y - size / 2 + 4, size) : at(x, y, thing(size))) +
      icon('sparkles', x + size * 0.42, y - size * 0.5, height * 0.18),
  );
}
