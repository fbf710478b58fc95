/*
 * Draws a rounded card of sky, two clouds and a lawn. Places and breadths follow the width and
 * height that are passed in, while the clouds and corners keep their size, so the scene stretches
 * with its row.
 */
import { circle, clipped, ellipse, gradient, rect, type Svg } from '../paint/svg.ts';

/** A sunny lawn for a house to stand on, in a row of a list. */
export function plotView(width: number, height: number): Svg {
  const sky = gradient([
    [0, '#6fc3f5'],
    [0.6, '#dff4fe'],
  ]);
  const lawn = gradient([
    [0, '#bfe98e'],
    [1, '#79c455'],
  ]);
  const cloud = (x: number, y: number, size: number): Svg =>
    ellipse(x, y, size * 1.5, size * 0.5, '#ffffff', { 'fill-opacity': 0.8 }) +
    circle(x - size * 0.3, y - size * 0.3, size * 0.6, '#ffffff', { 'fill-opacity': 0.8 });
  // The clip is 3 lower at the foot than the plate beneath it, so the plate's darker green shows
  // as a rim along the bottom.
  return (
    rect(0, 0, width, height, '#5f9f45', 16) +
    clipped(
      rect(0, 0, width, height - 3, '#ffffff', 16),
      sky.define +
        lawn.define +
        rect(0, 0, width, height, sky.fill) +
        cloud(width * 0.2, height * 0.2, 11) +
        cloud(width * 0.86, height * 0.3, 9) +
        ellipse(width / 2, height * 1.02, width * 0.95, height * 0.5, lawn.fill) +
        ellipse(width * 0.54, height * 0.82, width * 0.44, height * 0.13, '#2f7a2c', { 'fill-opacity': 0.28 }),
    )
  );
}
