import { blossom, dieFace, pouch } from '../scenery/party.ts';
import { group } from '../paint/svg.ts';
import { type Motion, openingOf } from './motions.ts';

/** A die that tumbles over the table, ever more slowly. */
export const rollingDie: Motion = (time, { width }) => {
  const size = width * 0.74;
  const way = 1 - (1 - time) ** 2;
  const turn = way * 1080;
  const hop = Math.abs(Math.sin(way * Math.PI * 4)) * (1 - time) * width * 0.14;
  const face = [3, 6, 2, 5, 1, 4][Math.floor(way * 13) % 6];
  const squeeze = 0.72 + 0.28 * Math.abs(Math.cos(way * Math.PI * 6.5));
  return group(
    dieFace(face, size),
    `translate(${width / 2} ${(width / 2 - hop).toFixed(1)}) rotate(${turn.toFixed(1)}) scale(${squeeze.toFixed(3)} 1) translate(${-size / 2} ${-size / 2})`,
  );
};

/** A burst about the point from which the sprite hangs, low in its frame. */
export const highBurst: Motion = (time, { width, height, colour, second }) => {
  const reach = width * 0.47 * (1 - (1 - time) ** 3);
  const burnt = Math.max(0, (time - 0.55) / 0.45);
  return group(blossom(width / 2, height - width / 2 + burnt * width * 0.02, reach, colour, second, 22), undefined, {
    opacity: (1 - burnt ** 1.5).toFixed(2),
  });
};

/** The bag of blessings, as it hangs in its panel. */
export const blessings: Motion = openingOf(pouch);
