/*
 * Small pictures of shore and holiday things, each built as one string of SVG pieces in a square
 * of 32. A toy receives two gradient makers and joins its pieces with +, so later pieces lie over
 * earlier ones and the order of the terms is the order of depth. Each call of across or down adds
 * a gradient to the drawing being painted and returns a reference to it, so these calls belong
 * inside the toy. The table at the end is the only way out of the module.
 */
import { circle, ellipse, group, path, rect, times, type Svg } from '../svg.ts';
import { eyes } from './animals.ts';
import { soft, thick, type Toy } from './toys.ts';

const crab: Toy = ({ across, down }) => {
  // The left legs and claw, built once and placed twice. The mirrored copy sends x to 32 - x, so a
  // claw point at 4.4 lands at 27.6, and both copies share the one gradient made here.
  const side =
    path('M8 21L2.6 21.4M8.6 24L4 27M10.4 26L8 30', 'none', soft('#c9303a', 2.5)) +
    path('M8 18C4.6 17 4 14.6 5 11.4', 'none', soft('#c9303a', 3)) +
    path(
      'M6.4 12.8C0.6 11.6 0.4 5 4.4 2L6 6.4L9.4 3.4C11.8 7.4 10.4 12.4 6.4 12.8Z',
      down('#ff8a6a', '#ee3f3c'),
      soft('#f24c44', 1.2),
    );
  return (
    side +
    group(side, 'translate(32 0) scale(-1 1)') +
    path('M12.6 16V11M19.4 16V11', 'none', soft('#e0383c', 2.4)) +
    ellipse(16, 20.4, 10.4, 7.8, across('#ff9a7a', '#f2483f', '#b8203a')) +
    circle(12.4, 10.6, 2.9, '#ffffff') +
    circle(19.6, 10.6, 2.9, '#ffffff') +
    eyes(12.8, 19.2, 10.8, 1.4) +
    path('M12.8 21.4Q16 24.4 19.2 21.4', 'none', soft('#7a1428', 1.4))
  );
};

const oyster: Toy = ({ across }) => {
  // Five lines fan out from one point to x = 6, 11, 16, 21 and 26. The outer two rise by 8 and the
  // others by 11, so with y = 18 and turn = -1 they end at 10 and 7.
  const ribs = (y: number, turn: number, colour: string): Svg =>
    times(5, (n) =>
      path(`M16 ${y}L${6 + n * 5} ${y + turn * (n === 0 || n === 4 ? 8 : 11)}`, 'none', soft(colour, 1.5)),
    );
  return (
    path(
      'M16 19C8 19 2.6 14.6 3 9.4Q5 4.4 9.4 4.4Q12 1.4 16 2.4Q20 1.4 22.6 4.4Q27 4.4 29 9.4C29.4 14.6 24 19 16 19Z',
      across('#ffd0f0', '#c88af5', '#8a54d0'),
      soft('#b478e8', 1.4),
    ) +
    ribs(18, -1, '#f5dcff') +
    thick(
      (fill) => path('M2.4 18.6H29.6C29.4 25.4 24 29 16 29S2.6 25.4 2.4 18.6Z', fill, soft(fill, 1.4)),
      across('#e8b0ff', '#a468e8', '#6c38b8'),
      '#4a2090',
      0,
      0.8,
    ) +
    ellipse(16, 19, 12, 3.2, '#5a2c9c') +
    circle(16, 16.4, 5.4, across('#ffffff', '#f4f4ff', '#b8c8f0'))
  );
};

/**
 * Along the top of the sea each T mirrors the control point before it: (4.6, 21) about (8.4, 24.4)
 * gives (12.2, 27.8), so a trough follows a crest.
 */
const island: Toy = ({ across, down }) =>
  path(
    'M0.8 24.4Q4.6 21 8.4 24.4T16 24.4T23.6 24.4T31.2 24.4V28Q31.2 30.4 29 30.4H3Q0.8 30.4 0.8 28Z',
    down('#5cc8ff', '#1f7fe0'),
    soft('#3fa4f5', 0.8),
  ) +
  path(
    'M4.4 25.4Q8 18.4 16 18.4T27.6 25.4Q23.4 27.4 19.8 25.4T12 25.4T4.4 25.4Z',
    across('#fff0b0', '#f5c85a'),
    soft('#f8d272', 1),
  ) +
  path('M17 10C18.4 14 18 17 16.4 20.6', 'none', soft('#a8602c', 4)) +
  path(
    'M17 9C12.4 7.4 7.4 9.6 6.6 16C10.6 15.4 12 12.4 17 11ZM17 9C21.6 7.4 26.6 9.6 27.4 16C23.4 15.4 22 12.4 17 11Z',
    '#2f9f40',
    soft('#2f9f40', 1.2),
  ) +
  path('M17 9.4C14.4 2.4 8 0.8 4.4 5.6C8.4 8.8 12 7.4 17 10.6Z', across('#c4f06a', '#6cc844'), soft('#7cd048', 1)) +
  path('M17 9.4C19.6 2.4 26 0.8 29.6 5.6C25.6 8.8 22 7.4 17 10.6Z', across('#8ce05a', '#35a844'), soft('#4fb83e', 1));

const moon: Toy = ({ across }) =>
  thick(
    (fill) => path('M20 2.4A13.6 13.6 0 1 0 28.6 22A11.4 11.4 0 0 1 20 2.4Z', fill, soft(fill, 1.8)),
    across('#fff6b0', '#ffd23a', '#ffab1e'),
    '#b35a00',
    0.4,
    1.2,
  ) +
  path('M9.6 16.6Q11 18 12.4 16.8', 'none', soft('#a85c06', 1.4)) +
  path('M13 21.4Q15.4 23.4 17.6 21.8', 'none', soft('#a85c06', 1.4)) +
  circle(8.4, 20, 1.6, '#ff9a5c');

const tent: Toy = ({ across, down }) => {
  // The index gives each stripe its colour and its place, and n - 2 spreads the feet about the
  // middle one. Stripe 0 runs from 5 to 9.4 at the top and from 1.8 to 7 at the bottom; a sixth
  // colour would stick out on the right.
  const stripes = ['#f2304a', '#ffffff', '#f2304a', '#ffffff', '#f2304a'];
  return (
    path('M16 7V1.4', 'none', soft('#b35a00', 2)) +
    path('M16.6 1.4L23 3.2L16.6 5.4Z', '#3fa8f8', soft('#3fa8f8', 1)) +
    stripes
      .map((fill, n) =>
        path(
          `M${5 + n * 4.4} 17H${9.4 + n * 4.4}L${8.2 + n * 5.2 + (n - 2) * 0.6} 29.6H${3 + n * 5.2 + (n - 2) * 0.6}Z`,
          fill,
          soft(fill, 0.4),
        ),
      )
      .join('') +
    path('M16 17L20.4 29.6H11.6Z', '#5a1030', soft('#5a1030', 1.2)) +
    path('M16 6L29.4 16.4H2.6Z', across('#fff09a', '#ffc62e', '#f09a10'), soft('#ffbe2a', 1.6)) +
    times(5, (n) => circle(5.2 + n * 5.4, 17.4, 2.7, n % 2 ? '#ffffff' : '#f2304a')) +
    rect(1.6, 28.4, 28.8, 2.4, down('#6c8cf0', '#3a4fc8'), 1.2)
  );
};

export const shore: Record<string, Toy> = {
  crab,
  oyster,
  'desert-island': island,
  'crescent-moon': moon,
  'circus-tent': tent,
};
