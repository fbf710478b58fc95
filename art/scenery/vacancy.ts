/*
 * Draws one picture, 658 wide and as high as asked: a wall, a floor, a slanting beam over plant
 * and armchair, and a blank pale sheet on its own shadow.
 */
import { armchair } from './boardSeats.ts';
import { icon } from '../paint/icon.ts';
import { at, clipped, gradient, polygon, rect, type Svg } from '../paint/svg.ts';

/** A chair in the light that waits for somebody, beside the sheet that says for whom. */
export function chairInLight(height: number): Svg {
  const wall = gradient(
    [
      [0, '#5cb6ef'],
      [1, '#2566ab'],
    ],
    'down',
  );
  const light = gradient(
    [
      [0, '#fff3b8', 0.85],
      [1, '#fff3b8', 0.12],
    ],
    'down',
  );
  const floor = height - 44;
  // The rounded outline also trims the beam, which starts at -10. The armchair shrinks with the
  // height: 135 gives a scale of 0.5, and from about 194 upwards it stays at 0.72.
  return clipped(
    rect(0, 0, 658, height, '#000000', 22),
    wall.define +
      light.define +
      rect(0, 0, 658, height, wall.fill) +
      rect(0, floor, 658, 44, '#c98a52') +
      rect(0, floor, 658, 5, '#f0b77d') +
      polygon(
        [
          [66, 0],
          [138, 0],
          [214, height],
          [-10, height],
        ],
        light.fill,
      ) +
      icon('potted-plant', -14, floor - 62, 74) +
      at(106, height - 14, armchair(), Math.min(0.72, height / 270)) +
      rect(204, 14, 444, height - 22, '#173d66', 18, { 'fill-opacity': 0.4 }) +
      rect(204, 10, 444, height - 22, '#f7fcff', 18),
  );
}
