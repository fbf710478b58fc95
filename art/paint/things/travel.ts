/*
 * Vehicles and things of the sea and air, each painted from the back forwards as one string of
 * SVG. Masts, fins, struts and tails are put down early and run in under the hull or cabin that
 * follows, which hides their joints. Aircraft are drawn pointing straight up and turned as a
 * group, so their two halves can be laid out about an upright axis. The racing car borrows its
 * tyres and its change of direction from the module of wheeled things.
 */
import { at, circle, group, path, rect, type Svg } from '../svg.ts';
import { soft, thick, type Toy } from './toys.ts';
import { leftward, tyre } from './wheels.ts';

/**
 * The flame and both fins come before the body, which covers their inner edges. The upright
 * drawing runs from -1.6 to 33.4, beyond the square, and relies on the transform at the end to
 * fit.
 */
const rocket: Toy = ({ across, down }) => {
  // Only the left fin is described. The other is this one mirrored about x = 16, in a darker red
  // for the side away from the light.
  const fin = (fill: string): Svg => path('M9.6 13.6L3.4 20.6Q2.2 25.8 5 26.4L11.6 23Z', fill, soft(fill, 1.2));
  // Read the transform from right to left. The uneven scale comes first, while the rocket is
  // upright, so it narrows it across its own axis; after the turn it would skew it. The height
  // then runs from about -0.7 to 32.2 before the turn by 42 degrees.
  return group(
    path('M11 24.6Q11.4 30 16 33.4Q20.6 30 21 24.6Z', '#ff8a1e', soft('#ff8a1e', 1)) +
      path('M13.6 24.6Q13.8 28 16 30Q18.2 28 18.4 24.6Z', '#fff09a') +
      fin('#ff5a6c') +
      group(fin('#c21c42'), 'translate(32 0) scale(-1 1)') +
      path(
        'M16 -1.6C22.8 3 25 9.4 24.4 15.8C24 20 22.6 22.8 21.4 24.8H10.6C9.4 22.8 8 20 7.6 15.8C7 9.4 9.2 3 16 -1.6Z',
        across('#ffffff', '#eef6ff', '#a9c8ec'),
      ) +
      path('M16 -1.6C20 1.2 22.4 4.4 23.6 8Q16 5.2 8.4 8C9.6 4.4 12 1.2 16 -1.6Z', across('#ff9a8c', '#f2304a')) +
      circle(16, 14.2, 5, down('#ffe27a', '#f09a10')) +
      circle(16, 14.2, 3.4, down('#8fe4ff', '#1f86ec')) +
      rect(10, 22.4, 12, 3.4, '#33499c', 1.4),
    'translate(0.4 0) rotate(42 16 16) translate(3.1 0.8) scale(0.78 0.94)',
  );
};

/**
 * The mast goes down to 22, below the top of the hull at 21.4, so the hull has to follow it. With
 * no shift to the right, the hull's thickness shows only underneath.
 */
const sailboat: Toy = ({ across, down }) =>
  path('M16.6 1V22', 'none', soft('#8a5228', 2.2)) +
  path('M18.4 2.4C25 7 28.6 13 29.4 19.4H18.4Z', across('#ffffff', '#ffffff', '#cfe4f8'), soft('#ffffff', 1)) +
  path('M18.4 10.4H26.2Q28 13 28.8 15.6H18.4Z', '#ff5a6c') +
  path('M14.4 5.6C13.6 12 10 16.4 4 19.4H14.4Z', across('#fff09a', '#ffb41e'), soft('#ffc22e', 1)) +
  thick(
    (fill) => path('M2.6 21.4H29.4Q27.6 29 22 29H10Q4.4 29 2.6 21.4Z', fill, soft(fill, 1.4)),
    down('#ff8a70', '#e0344a'),
    '#8f1436',
    0,
    1.2,
  ) +
  path('M3.4 22.6H28.6', 'none', soft('#ffe9c8', 2));

/**
 * Drawn facing right, with the visor and the nose on that side, and mirrored only in the table
 * below. The helmet reaches down to 17.8 and is partly covered by the body, so it must come first.
 */
const racingCar: Toy = ({ across, down }) =>
  path('M4.6 11V18', 'none', soft('#27406e', 3)) +
  rect(0.6, 7.8, 9.4, 4.2, down('#5a7ae0', '#2c439c'), 1.6) +
  circle(16.4, 13, 4.8, across('#fff09a', '#ffb41e')) +
  path('M16.8 11.6H21V14.4H17.4Z', '#27406e', soft('#27406e', 0.8)) +
  rect(24, 23.4, 7.4, 3.4, '#2c439c', 1.4) +
  path('M2.4 15H9.6Q12 18.2 15 17.6L20 17Q26 18.6 30 23.4V25H2.4Z', down('#ff8f7e', '#ee2f48'), soft('#ee3a50', 1.6)) +
  path('M13.4 20.6H18.6', 'none', soft('#ffffff', 3)) +
  tyre(7, 23, 6.2) +
  tyre(23.6, 23.8, 5.2);

/**
 * The cabin covers the lower end of the rotor mast, the root of the tail and the tops of the
 * struts, and so comes after them. The nose already points left, so this one needs no mirroring.
 */
const helicopter: Toy = ({ across, down }) =>
  path('M14 4V9', 'none', soft('#4a5f8c', 2.8)) +
  rect(1, 2.2, 26, 3.4, down('#7f9ac6', '#3f588c'), 1.7) +
  path('M18 14L28.4 11.4V16.4L18 21Z', '#e8791a', soft('#e8791a', 1.6)) +
  circle(28, 12, 3.4, '#33499c') +
  circle(28, 12, 1.4, '#ffffff') +
  path('M7 25V29M18 25V29', 'none', soft('#3f588c', 2.2)) +
  path('M3 28.8H22.6', 'none', soft('#3f588c', 2.8)) +
  path(
    'M12.4 8.2C20 8.2 23.4 12 23.4 17.4S19.6 26 12.4 26S1.6 22.6 1.6 17.6S5.2 8.2 12.4 8.2Z',
    across('#ffe27a', '#ffae1e', '#e8761a'),
  ) +
  path('M11.4 10.4V18.4H3.4C3.4 13.6 6.4 10.6 11.4 10.4Z', down('#c9f2ff', '#3f9cf5'), soft('#7accfa', 0.8)) +
  rect(14, 12.4, 5.4, 6, down('#c9f2ff', '#3f9cf5'), 1.4);

/**
 * Both wings are one path and share one gradient over their common box. Their inner edges, at 14
 * and 18, lie beneath the fuselage, which is 9.2 wide at that height or a little less.
 */
const plane: Toy = ({ across, down }) =>
  group(
    path(
      'M14 12L1.6 17.6V21.6L14 19.6ZM18 12L30.4 17.6V21.6L18 19.6Z',
      down('#6cb8ff', '#1f62c8'),
      soft('#2f7fe0', 1.8),
    ) +
      path('M14.6 24.4L9.4 28V30.6H22.6V28L17.4 24.4Z', '#1f62c8', soft('#1f62c8', 1.4)) +
      path(
        'M16 0.6C19.4 2.4 20.6 6 20.6 11C20.6 18 19 25.6 17.4 30.4H14.6C13 25.6 11.4 18 11.4 11C11.4 6 12.6 2.4 16 0.6Z',
        across('#ffffff', '#f2f8ff', '#a9c8ec'),
      ) +
      path('M13.4 7.4Q16 5 18.6 7.4L18.2 10.4H13.8Z', '#27406e', soft('#27406e', 1)) +
      path('M16 22V30', 'none', soft('#ff5a6c', 2.4)),
    'rotate(42 16 16)',
  );

const anchor: Toy = ({ across }) => {
  // Everything is measured from an axis at 15.4, not 16, which leaves room on the right for the
  // side: the flukes at 1.4 and 29.4 are each 14 away. All parts take the same fill, so their
  // overlaps do not show.
  const whole = (fill: string): Svg =>
    circle(15.4, 4.8, 3.5, 'none', soft(fill, 2.6)) +
    path('M15.4 9V27.4M9 12.8H21.8', 'none', soft(fill, 3.7)) +
    path('M4.4 18.8C5 24.6 9.4 27.4 15.4 27.4S25.8 24.6 26.4 18.8', 'none', soft(fill, 3.7)) +
    path('M1.4 20.6L4.6 14.8L8.8 19.8ZM29.4 20.6L26.2 14.8L22 19.8Z', fill, soft(fill, 1.4));
  return (
    thick(whole, '#3f8cf0', '#123f86', 0.9, 1.2) +
    at(-0.5, -0.5, path('M15.4 10.4V25.4', 'none', soft(across('#a6dcff', '#5cb0fa'), 1.3)))
  );
};

/**
 * The ring is a stroke covering radii 5.7 to 14.3. The red bands set their stroke by hand instead
 * of using soft, whose round caps would push each end out by 4.3; the default caps end flat. Each
 * arc spans about 37 degrees, and adding 45 puts the four on the diagonals.
 */
const ringBuoy: Toy = ({ across }) =>
  thick((fill) => circle(15.6, 15.4, 10, 'none', soft(fill, 8.6)), '#ffffff', '#7d9cc8', 0.6, 1) +
  group(
    [0, 90, 180, 270]
      .map((turn) =>
        path('M12.4 5.9A10 10 0 0 1 18.8 5.9', 'none', {
          transform: `rotate(${turn + 45} 15.6 15.4)`,
          stroke: '#ff4258',
          'stroke-width': 8.6,
        }),
      )
      .join(''),
  ) +
  path('M8.6 9.4A9.4 9.4 0 0 1 13 6.2', 'none', soft(across('#ffffff', '#ffffff'), 1.4));

/**
 * Two keys share one plane. That works because a toy keeps no state and gradient ids start with
 * the name given at painting.
 */
export const travel: Record<string, Toy> = {
  rocket,
  sailboat,
  'racing-car': leftward(racingCar),
  helicopter,
  'small-airplane': plane,
  airplane: plane,
  anchor,
  'ring-buoy': ringBuoy,
};
