/*
 * Draws one animal, facing left, as a fixed stack of SVG paths around a point on the ground, with
 * negative y upwards. Later shapes cover earlier ones, so the far legs, the tail and the far horn
 * come before the body, and the near legs, the shading and the features of the head after it.
 */
import { gradient, group, path, stroke, type Svg } from '../paint/svg.ts';

/**
 * Shared by the outlined shapes, so that their edges keep one width and round corners.
 */
const LINE = { stroke: '#3f2113', 'stroke-width': 3, 'stroke-linejoin': 'round' } as const;
/**
 * For shapes without an outline, which tint the bronze below them instead of hiding it.
 */
const soft = (opacity: number) => ({ 'fill-opacity': opacity });

/** The bull before the bourse, in bronze: about the middle of his hooves, 236 wide and 172 high. */
export function bull(): Svg {
  const bronze = gradient(
    [
      [0, '#ffdf9c'],
      [0.32, '#dd9a45'],
      [0.7, '#a8622a'],
      [1, '#7a3f1d'],
    ],
    'across',
  );
  // A flat dark tone in place of the gradient sets the far legs back behind the body.
  const far = '#7d4420';
  const body =
    'M104 -96C92 -122 56 -118 26 -112C4 -110 -8 -132 -34 -138C-58 -142 -78 -128 -86 -110C-100 -108 -112 -96 -116 -80L-122 -52C-120 -38 -102 -34 -94 -44L-84 -60C-80 -46 -72 -36 -60 -34C-40 -26 14 -30 44 -44C58 -36 92 -40 102 -58C110 -70 110 -84 104 -96Z';
  // `bronze.define` has to be part of the returned text, or the fills that refer to the gradient
  // would find nothing. The tail is stroked twice along the same points, 10 wide and then 5, which
  // leaves a dark rim of 2.5 on either side.
  return (
    bronze.define +
    // The legs of the far side, the front one lifted.
    path('M-46 -50C-62 -44 -84 -42 -92 -28L-84 -10L-72 -16L-74 -26C-58 -28 -40 -32 -30 -42Z', far, LINE) +
    path('M34 -54C36 -38 46 -32 44 -18L34 0H52L60 -18C64 -32 62 -44 58 -54Z', far, LINE) +
    // The tail beats.
    stroke(
      [
        [102, -92],
        [118, -108],
        [116, -130],
      ],
      '#3f2113',
      10,
    ) +
    stroke(
      [
        [102, -92],
        [118, -108],
        [116, -130],
      ],
      '#b56d30',
      5,
    ) +
    path('M116 -124C104 -134 104 -150 118 -158C128 -148 128 -134 116 -124Z', '#8a4a22', LINE) +
    // The horn behind.
    path('M-78 -112C-72 -134 -88 -152 -104 -148C-94 -138 -94 -124 -94 -110Z', '#d9b27a', LINE) +
    path(body, bronze.fill, LINE) +
    path('M-50 -44C-56 -26 -44 -18 -44 -12L-52 0H-30L-26 -14C-26 -28 -16 -36 -8 -50Z', bronze.fill, LINE) +
    path('M60 -66C58 -40 80 -32 78 -16L70 0H90L98 -18C100 -36 112 -52 106 -78Z', bronze.fill, LINE) +
    // Shade below, and the muscles that the light finds.
    path(
      'M-80 -56C-72 -38 -62 -37 -56 -36C-30 -29 14 -33 44 -47C30 -60 -10 -52 -34 -56C-52 -58 -66 -66 -80 -56Z',
      '#5f2f18',
      soft(0.42),
    ) +
    path('M40 -112C24 -92 28 -66 46 -50C52 -74 60 -92 84 -104C72 -114 56 -114 40 -112Z', '#5f2f18', soft(0.24)) +
    path('M-26 -128C-14 -108 -20 -80 -44 -62C-40 -84 -52 -104 -62 -118Z', '#5f2f18', soft(0.26)) +
    path('M-74 -122C-62 -136 -44 -136 -30 -130C-40 -126 -56 -122 -66 -112Z', '#fff3cf', soft(0.75)) +
    path('M52 -110C72 -114 88 -110 94 -98C84 -104 66 -106 54 -104Z', '#fff3cf', soft(0.6)) +
    path('M-110 -80C-106 -94 -96 -102 -88 -102C-94 -92 -100 -80 -108 -68Z', '#fff3cf', soft(0.55)) +
    // The head is lowered: the near horn, the ear, an eye and the nostril.
    path('M-92 -104C-100 -126 -124 -136 -132 -116C-122 -120 -112 -110 -108 -96Z', '#f6dcae', LINE) +
    path('M-78 -102C-64 -110 -54 -100 -58 -92C-66 -88 -76 -92 -78 -102Z', '#b56d30', LINE) +
    path('M-104 -78q7 -7 12 0q-6 5 -12 0Z', '#2a150c') +
    path('M-114 -52q5 -5 9 0q-4 5 -9 0Z', '#2a150c') +
    group(
      path('M-108 -44a8 8 0 1 0 9 -2', 'none', { stroke: '#ffd86a', 'stroke-width': 3.4, 'stroke-linecap': 'round' }),
    )
  );
}
