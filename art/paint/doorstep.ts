/*
 * Draws a brick wall with an open doorway above a pale plate, all clipped to one rounded card. The
 * wall and door are painted first and the plate over their lower ends, so the order of the layers
 * matters.
 */
import { picture, type Recipe } from '../recipe.ts';
import { shade } from './colour.ts';
import { icon } from './icon.ts';
import { faced, shine } from './places.ts';
import { clipped, gradient, path, rect, times, type Svg } from './svg.ts';

/**
 * The wall meets the plate at STEP, leaving 190 of the 340 below it.
 */
const [WIDTH, HEIGHT, STEP] = [214, 340, 150];

/** An open door with room for whoever calls, between two plants, and a plate for the words below. */
export const doorstep = (): Recipe =>
  picture(WIDTH, HEIGHT, () => {
    const sheet = gradient([
      [0, '#ffffff'],
      [1, '#d9ebf8'],
    ]);
    // A larger inset gives a smaller arch on the same foot, so laying them over each other leaves
    // rims at the sides and top. At 0 it runs from 32 to 182, with a flattened curve 75 by 46.5.
    const arch = (inset: number): string => {
      const [left, right, top] = [32 + inset, WIDTH - 32 - inset, 14 + inset];
      const r = (right - left) / 2;
      return `M${left} ${STEP}V${top + r * 0.62}A${r} ${r * 0.62} 0 0 1 ${right} ${top + r * 0.62}V${STEP}Z`;
    };
    // Six to a row, so 54 make nine rows; odd rows shift left by half a step.
    const brick = (n: number): Svg => {
      const [row, column] = [Math.floor(n / 6), n % 6];
      return rect(column * 44 - (row % 2 ? 22 : 0), 6 + row * 20, 40, 16, '#ffffff', 3, { 'fill-opacity': 0.1 });
    };
    return (
      sheet.define +
      rect(0, 4, WIDTH, HEIGHT - 4, '#0c1f3a', 20, { 'fill-opacity': 0.35 }) +
      rect(0, 0, WIDTH, HEIGHT - 5, '#7a3226', 20) +
      clipped(
        rect(4, 4, WIDTH - 8, HEIGHT - 15, '#000', 17),
        faced('#e37a5c', 'across', (fill) => rect(0, 0, WIDTH, STEP, fill), 0.8) +
          times(54, brick) +
          path(arch(-3), '#16355a') +
          path(arch(0), '#ffffff') +
          path(arch(9), '#16355a') +
          path(arch(11), '#ffcf6b') +
          clipped(path(arch(11), '#000'), shine(WIDTH / 2, 92, 96, '#fffbe0', 1)) +
          icon('potted-plant', -4, STEP - 58, 54) +
          icon('potted-plant', WIDTH - 50, STEP - 58, 54) +
          rect(0, STEP - 4, WIDTH, HEIGHT, sheet.fill) +
          faced('#c8d6e6', 'down', (fill) => rect(0, STEP - 6, WIDTH, 14, fill)) +
          rect(0, STEP - 6, WIDTH, 3, '#ffffff') +
          rect(0, STEP + 8, WIDTH, 4, shade('#c8d6e6', 0.6), 0, { 'fill-opacity': 0.4 }),
      )
    );
  });
