/*
 * Draws animals and a bone as SVG text and files them in a table by name. Parts that should seem
 * to lie behind, such as ears, tail feathers and claws, are written first, and the head or body
 * then covers their roots. The faces end with mouth and eyes, which have to lie on top. Symmetry
 * comes either from paired numbers around x 16 or from a mirrored group.
 */
import { circle, ellipse, group, path, times, type Svg } from '../svg.ts';
import { soft, type Toy } from './toys.ts';
import { eyes } from './animals.ts';

/**
 * Only the height can be chosen; the x values are fixed around 16, so it fits a head centred
 * there. With y 19.6 the nose ends at 21.4 and the smile starts at 22.6, on the pale muzzle, which
 * must therefore be painted before it.
 */
const mouth = (y: number): Svg =>
  path(`M14.4 ${y}H17.6L16 ${y + 1.8}Z`, '#e0486a', soft('#e0486a', 1)) +
  path(`M13 ${y + 3}Q14.6 ${y + 4.6} 16 ${y + 2.8}Q17.4 ${y + 4.6} 19 ${y + 3}`, 'none', soft('#5a2420', 1.2));

const cat: Toy = ({ across }) =>
  path('M3.6 3.6L13 8L5 17ZM28.4 3.6L19 8L27 17Z', '#ee7f24', soft('#ee7f24', 2.4)) +
  path('M6 6.6L10.8 9L6.6 13ZM26 6.6L21.2 9L25.4 13Z', '#ff9a9c', soft('#ff9a9c', 1)) +
  ellipse(16, 18, 13.4, 11.2, across('#ffd08a', '#ff9f45', '#dc6a1c')) +
  path('M16 7.6V11.6M11.6 8.4L12.4 11.4M20.4 8.4L19.6 11.4', 'none', soft('#c95a14', 2)) +
  ellipse(12.8, 22.4, 4.6, 3.8, '#fff3e0') +
  ellipse(19.2, 22.4, 4.6, 3.8, '#fff3e0') +
  mouth(19.6) +
  eyes(10, 22, 16.8, 1.9);

const tiger: Toy = ({ across }) =>
  circle(6.6, 7.6, 4.6, '#e8701c') +
  circle(25.4, 7.6, 4.6, '#c9541a') +
  circle(6.8, 8, 2.3, '#ffd9c0') +
  circle(25.2, 8, 2.3, '#ffd9c0') +
  ellipse(16, 17.6, 13.6, 12, across('#ffc06a', '#ff8f2e', '#d9581a')) +
  path(
    'M16 6.4V12M11.4 7.4L12.6 11M20.6 7.4L19.4 11M3.4 15.4L7 16.6M3.6 20L7 19.8M28.6 15.4L25 16.6M28.4 20L25 19.8',
    'none',
    soft('#4a2420', 2.2),
  ) +
  ellipse(12.4, 22.6, 5, 4.2, '#fff3e0') +
  ellipse(19.6, 22.6, 5, 4.2, '#fff3e0') +
  mouth(19.6) +
  eyes(10.6, 21.4, 15.8, 1.8);

/**
 * The beak is written before the head, whose circle reaches x 28.8 and hides the beak's back end.
 */
const duck: Toy = ({ across, down }) =>
  path(
    'M2.4 17.4C6 20.6 10 19.4 13.4 17H22C29 17 30.4 29.6 20 29.6H12C5.4 29.6 2 24 2.4 17.4Z',
    across('#fff09a', '#ffcb2e', '#f0980e'),
    soft('#ffc22e', 1),
  ) +
  path('M27 11H31Q30.6 15.4 25.4 15Z', '#ff7a24', soft('#ff7a24', 1.6)) +
  circle(20.4, 10.4, 8.4, across('#fff6b0', '#ffd23a', '#f5a616')) +
  ellipse(22.8, 9.2, 1.6, 2, '#33202c') +
  circle(22.2, 8.4, 0.6, '#ffffff') +
  path('M8 22C10 26.4 16 26.6 18.6 22.4', 'none', soft(down('#e0860c', '#e0860c'), 1.8));

/**
 * The seven feathers turn about (16, 18) by (n - 3) × 29 degrees, from -87 to 87, with the fourth
 * upright. The colours repeat after three, so the first, middle and last are red. The body follows
 * and covers the feathers' lower ends.
 */
const turkey: Toy = ({ across, down }) =>
  group(
    times(7, (n) =>
      ellipse(16, 6.6, 4.2, 6.6, ['#ff5a4c', '#ffb41e', '#36b86c'][n % 3], {
        transform: `rotate(${(n - 3) * 29} 16 18)`,
      }),
    ) +
      path('M12.4 27V30.6M19.6 27V30.6', 'none', soft('#ff8a1e', 2.4)) +
      ellipse(16, 21, 8.8, 8.4, across('#d98a50', '#a8562a', '#7a3620')) +
      circle(16, 13.6, 5.6, across('#e8a066', '#b3602f')) +
      path('M13.8 15H18.2L16 18Z', '#ffc62e', soft('#ffc62e', 1.2)) +
      path('M18.2 17.4V20.4', 'none', soft(down('#f2304a', '#f2304a'), 2.4)) +
      eyes(13.6, 18.4, 12.4, 1.2),
    'translate(1.9 2) scale(0.88)',
  );

const lobster: Toy = ({ across, down }) => {
  // Made once as text and used twice, the second time mirrored by x to 32 - x, so the arm's end at
  // 10 lands on 22. Both come before the shell, which covers those ends.
  const claw =
    path('M10 14C6 14 5.4 12 6 9.4', 'none', soft('#c9303a', 3)) +
    path(
      'M6.6 11C1.4 10.6 0.6 4.6 4 1.4L6.2 5.4L9 1.8C12 5.4 10.6 10.4 6.6 11Z',
      down('#ff8a6a', '#ee3f3c'),
      soft('#f24c44', 1.2),
    );
  return (
    claw +
    group(claw, 'translate(32 0) scale(-1 1)') +
    path('M9 19L4 18M9 22.4L4.4 23.4M23 19L28 18M23 22.4L27.6 23.4', 'none', soft('#c9303a', 2.3)) +
    path('M11 30.6L16 25.6L21 30.6Q16 32 11 30.6Z', '#e0383c', soft('#e0383c', 1.6)) +
    path(
      'M16 8.4C21.4 8.4 24 12.4 23.6 17C23.2 22 20.6 27.4 16 27.4S8.8 22 8.4 17C8 12.4 10.6 8.4 16 8.4Z',
      across('#ff9a7a', '#f2483f', '#b8203a'),
    ) +
    path('M10.6 20.4Q16 23 21.4 20.4M12 24Q16 26 20 24', 'none', soft('#a81838', 1.5)) +
    eyes(12.8, 19.2, 13.4, 1.7) +
    path('M14.2 16.6Q16 18.2 17.8 16.6', 'none', soft('#7a1428', 1.2))
  );
};

/**
 * The knobs are painted first and the shaft over them, which hides their inner halves. Only the
 * lower knobs differ in colour: x 6 gets the lighter one and x 26 the darker.
 */
const bone: Toy = ({ across }) =>
  group(
    [6, 26]
      .map((x) => circle(x, 11.6, 4.8, '#ffefcf') + circle(x, 19.6, 4.8, x < 16 ? '#ffe3b4' : '#f0c88c'))
      .join('') +
      path('M6 15.6H26', 'none', soft(across('#ffefcf', '#ffefcf'), 1)) +
      path('M5 11.8H27V19.4H5Z', '#ffe9c2') +
      path('M8 13.4H20', 'none', soft('#ffffff', 1.6)),
    'rotate(-38 16 16)',
  );

export const pets: Record<string, Toy> = { 'cat-face': cat, 'tiger-face': tiger, duck, turkey, lobster, bone };
