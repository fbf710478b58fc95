/*
 * Draws a starry night as a wide banner, a plain dark field, a tall plate and a lock. Both skies
 * are strings of layers, from the gradient through the dust to the halo, and what comes later lies
 * on top. The dust takes its places from remainders of the index and not from chance, so each
 * drawing gives the same sky.
 */
import { icon } from '../paint/icon.ts';
import { circle, clipped, gradient, type Point, rect, stroke } from '../paint/svg.ts';
import { moulded } from '../paint/moulded.ts';
import { halo } from '../paint/sunburst.ts';
import { field, iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

/**
 * The last point repeats the fourth, so that the line closes the bowl; the star there is drawn
 * twice and comes out brighter.
 */
const PLOUGH: Point[] = [
  [40, 52],
  [92, 34],
  [140, 58],
  [186, 66],
  [204, 110],
  [262, 112],
  [270, 64],
  [186, 66],
];

export const constellation = pictures('FStars', {
  FStars_Night_png: picture(572, 150, () => {
    const sky = gradient([
      [0, '#1b1f55'],
      [1, '#6a4bc4'],
    ]);
    // For n = 5, x is 655 % 566 = 89, y is 235 % 146 = 89, the radius is 3 and the opacity 0.4.
    const dust = Array.from({ length: 44 }, (_, n) =>
      circle((n * 131) % 566, (n * 47) % 146, 1 + (n % 3), '#ffffff', { 'fill-opacity': 0.25 + (n % 4) * 0.15 }),
    );
    const lines = stroke(PLOUGH, '#cfd4ff', 2, { 'stroke-opacity': 0.16 });
    const stars = PLOUGH.map(([x, y]) => circle(x, y, 4, '#fff3c4', { 'fill-opacity': 0.3 }));
    const all = [
      rect(0, 0, 572, 150, sky.fill),
      ...dust,
      lines,
      ...stars,
      halo(510, 56, 130, '#fff3c4', 0.7),
      icon('crescent-moon', 466, 12, 88),
    ];
    return sky.define + clipped(rect(0, 0, 572, 150, '#ffffff', 18), all.join(''));
  }),
  FStars_Veil_png: field('#141238', 14, { opacity: 0.6 }),
  /** A patch of the night sky, for one building. */
  FStars_Plate_png: picture(136, 204, () => {
    const sky = gradient([
      [0, '#3d3a9e'],
      [1, '#7a55cf'],
    ]);
    const dust = Array.from({ length: 16 }, (_, n) =>
      circle(14 + ((n * 61) % 108), 14 + ((n * 37) % 120), 1 + (n % 3) * 0.7, '#ffffff', { 'fill-opacity': 0.7 }),
    );
    // The dark plate ends at 204 and the face at 198, which leaves a foot of 6.
    return (
      sky.define +
      rect(0, 2, 136, 202, '#241a5c', 18) +
      moulded(rect(0, 0, 136, 198, sky.fill, 18), 5, '#140c3a') +
      dust.join('') +
      halo(68, 84, 74, '#ffe9a0', 0.75)
    );
  }),
  FStars_Lock_png: iconPicture('locked', 58),
});
