/*
 * Draws a winged woman in a wide gown with a star-tipped wand, as one string of SVG about the
 * middle of her hem, so heights above it are negative. The wings, wand and gown are made first as
 * strings of their own, since each is used twice: once to form its contour and once as itself. The
 * order in which the strings are joined then decides what covers what.
 */
import { contour, slope, upon } from '../paint/form.ts';
import { person } from './person.ts';
import { at, circle, gradient, group, path, polygon, starPoints, stroke, type Svg } from '../paint/svg.ts';

/** How high she is, from the hem of her gown to her crown. */
export const FAIRY = 540;

/** The moon's fairy, about the middle of her hem. */
export function fairy(): Svg {
  const [silk, glass] = [
    gradient(
      [
        [0, '#c9a6ff'],
        [0.5, '#9a76e6'],
        [1, '#6a48b8'],
      ],
      'across',
    ),
    gradient(
      [
        [0, '#f4fdff', 0.95],
        [1, '#8fd6f4', 0.85],
      ],
      'across',
    ),
  ];
  // A side of -1 mirrors the wing about x 0, so the point at 236 lands at -236 and heights stay as
  // they are.
  const wing = (side: number): Svg =>
    group(
      path('M30 -230C70 -420 190 -480 236 -430C270 -380 190 -260 40 -210Z', glass.fill) +
        path('M34 -214C130 -230 206 -190 196 -140C180 -96 90 -130 30 -190Z', glass.fill) +
        path('M44 -228C100 -300 160 -370 214 -410M48 -206C100 -200 150 -180 176 -150', 'none', {
          stroke: '#ffffff',
          'stroke-width': 5,
          'stroke-linecap': 'round',
        }),
      `scale(${side} 1)`,
    );
  const wings = wing(-1) + wing(1);
  const gown = path(
    'M-92 -196C-120 -130 -150 -60 -164 -4Q-136 20 -110 0Q-82 24 -55 2Q-28 26 0 2Q28 26 55 2Q82 24 110 0Q136 20 164 -4C150 -60 120 -130 92 -196Z',
    silk.fill,
  );
  const wand =
    stroke(
      [
        [128, -96],
        [176, -262],
      ],
      '#ffd35c',
      9,
    ) + polygon(starPoints(182, -284, 36, 16), '#ffe27a');
  // Gradients are defined before the shapes that fill with them. The person covers the gown's
  // upper part, and the skirt's front and belt come after her to hide where the two meet. Scaled
  // by 0.86, her own point (180, 440) falls on (0, -96): 154.8 - 154.8 and 378.4 - 474.4.
  return (
    silk.define +
    glass.define +
    contour(wings, 7, 6) +
    wings +
    contour(wand, 7, 6) +
    wand +
    contour(gown, 7) +
    gown +
    upon(gown, slope([-170, -200, 340, 230], ['#ffffff', 0.3], ['#2a1560', 0.35])) +
    at(
      -180 * 0.86,
      -(440 * 0.86) - 96,
      person({
        woman: true,
        skin: '#ffe3cf',
        hair: '#f2cf7a',
        cut: 'long',
        suit: '#9a76e6',
        shirt: '#ffffff',
        wear: 'bow',
        tie: '#ffd35c',
        has: ['flower'],
        mood: 'beams',
        build: 0.84,
        tilt: 0,
        turn: 0.4,
        lean: 0,
      }),
      0.86,
    ) +
    // Her skirt begins at a belt of gold.
    path('M-112 -118Q0 -84 112 -118L124 -84Q0 -48 -124 -84Z', silk.fill) +
    path('M-112 -122Q0 -88 112 -122L114 -108Q0 -74 -114 -108Z', '#ffd35c', { stroke: '#8a5a10', 'stroke-width': 3 }) +
    [-96, -34, 34, 96].map((x) => circle(x, -34 + Math.abs(x) * 0.1, 7, '#ffe9a8')).join('')
  );
}
