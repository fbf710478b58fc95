/*
 * Draws instruments, a ball, a ring and glasses as SVG strings. Shapes that repeat or need depth
 * are written as small functions of a fill, a position or an angle, and the drawings call them
 * with their own numbers. The football is computed from polar points, whereas the rest use fixed
 * coordinates. Highlights and inner details are joined last so that they stay on top.
 */
import { circle, group, path, polygon, rect, times, type Point, type Svg } from '../svg.ts';
import { soft, thick, type Toy } from './toys.ts';

/**
 * A pill centred on the origin, its corner radius half its height, tilted 18 degrees anticlockwise
 * and then moved to (x, y).
 */
const note = (x: number, y: number, fill: string): Svg =>
  group(rect(-4.4, -3.3, 8.8, 6.6, fill, 3.3), `translate(${x} ${y}) rotate(-18)`);

const notes: Toy = ({ across }) => {
  // Stems, beam and heads all take the one fill, so thick treats the pair as a single solid shape.
  // The highlight is added outside it to keep its own colour.
  const whole = (fill: string): Svg =>
    path('M11 24V6.6L27 3.4V20.6', 'none', soft(fill, 3.4)) +
    path('M11 6.4L27 3.2V7.4L11 10.6Z', fill, soft(fill, 3)) +
    note(7.8, 25, fill) +
    note(23.8, 21.8, fill);
  return (
    thick(whole, '#a05cf5', '#4a1c9c', 0.9, 1.2) +
    path('M11.4 6.4L26.4 3.4', 'none', soft(across('#f0d8ff', '#d0a6ff'), 1.4))
  );
};

const singleNote: Toy = ({ across }) => {
  // The head is made at (0, 0) because the outer group scales it by 1.2; a position given to note
  // would be multiplied as well.
  const whole = (fill: string): Svg =>
    path('M15 24V4C16.4 8.8 24.6 8.6 23.4 15.6', 'none', soft(fill, 3.8)) +
    group(note(0, 0, fill), 'translate(10.8 24.4) scale(1.2)');
  return (
    thick(whole, '#ff5a8c', '#8f1450', 0.9, 1.2) + path('M14.6 5V20', 'none', soft(across('#ffd6e4', '#ffb0cc'), 1.3))
  );
};

const ball: Toy = ({ across }) => {
  // Polar to plain coordinates round (16, 16): turn is in radians, with 0 pointing straight up and
  // growing clockwise. For example, on(0, 5) is (16, 11).
  const on = (turn: number, r: number): Point => [16 + r * Math.sin(turn), 16 - r * Math.cos(turn)];
  const fifth = (2 * Math.PI) / 5;
  const ink = '#2c3a66';
  return (
    circle(16, 16, 14.2, across('#ffffff', '#f4f9ff', '#b4cbe8')) +
    times(5, (n) => {
      // A seam runs outwards from a corner of the central pentagon, at radius 5, to radius 10,
      // where it meets the inner edge of a rim patch.
      const [[x, y], [toX, toY]] = [on(n * fifth, 5), on(n * fifth, 10)];
      return path(`M${x} ${y}L${toX} ${toY}`, 'none', soft(ink, 1.4));
    }) +
    polygon(
      Array.from({ length: 5 }, (_, n) => on(n * fifth, 5)),
      ink,
      soft(ink, 1.4),
    ) +
    times(5, (n) => {
      const turn = n * fifth;
      // Patch corners on the rim, at radius 14. The path arc has the same radius and runs
      // clockwise from one to the other, so the patch follows the ball's curve.
      const [from, to] = [on(turn - 0.42, 14), on(turn + 0.42, 14)];
      // The inner corners use a narrower angle, so the patch tapers towards the centre. The path
      // visits right before left; swapping them would make its sides cross.
      const [left, right] = [on(turn - 0.3, 10.6), on(turn + 0.3, 10.6)];
      return path(
        `M${from.join(' ')}A14 14 0 0 1 ${to.join(' ')}L${right.join(' ')}L${left.join(' ')}Z`,
        ink,
        soft(ink, 0.6),
      );
    })
  );
};

const violin: Toy = ({ across }) =>
  group(
    rect(14.2, 0.6, 3.6, 14, '#4a2a2c', 1.4) +
      rect(12.2, 0.2, 7.6, 4, '#7a3a1c', 1.8) +
      thick(
        (fill) =>
          path(
            'M16 10C21 10 23 12.8 22.6 15.6C22.4 17.4 21 18 21 19.2C21 20.4 24.6 21.2 24.6 25.2C24.6 29.6 20.6 31.4 16 31.4S7.4 29.6 7.4 25.2C7.4 21.2 11 20.4 11 19.2C11 18 9.6 17.4 9.4 15.6C9 12.8 11 10 16 10Z',
            fill,
          ),
        across('#ffc06a', '#f08a2c', '#c95a14'),
        '#7a2c10',
        0.9,
        0.6,
      ) +
      rect(13.8, 8, 4.4, 11.4, '#4a2a2c', 1) +
      rect(12.4, 23.4, 7.2, 2.4, '#ffe9b0', 1) +
      path('M11.6 20.8V24M20.4 20.8V24', 'none', soft('#7a2c10', 1.4)) +
      rect(14, 26, 4, 4.4, '#4a2a2c', 1.2),
    'translate(0.4 0.4) rotate(32 16 16) scale(0.98)',
  );

/**
 * The band is an unfilled circle, so the fill from thick goes into its outline instead. The gem
 * starts as one blue polygon with lighter and darker facets on top; the centre and the upper right
 * are left uncovered and show the base blue. Facets share corners, which have to be moved
 * together.
 */
const ring: Toy = ({ across }) =>
  thick(
    (fill) => circle(15.6, 20.4, 8.2, 'none', soft(fill, 4.2)),
    across('#fff2a0', '#ffc62e', '#f08c08'),
    '#b35a00',
    0.6,
    0.8,
  ) +
  polygon(
    [
      [9, 2],
      [22.4, 2],
      [26, 6.6],
      [15.7, 15.4],
      [5.4, 6.6],
    ],
    '#1f95f5',
    soft('#1f95f5', 1.4),
  ) +
  polygon(
    [
      [9, 2],
      [12, 6.6],
      [5.4, 6.6],
    ],
    '#d8f8ff',
  ) +
  polygon(
    [
      [9, 2],
      [22.4, 2],
      [19.4, 6.6],
      [12, 6.6],
    ],
    '#8fe4ff',
  ) +
  polygon(
    [
      [5.4, 6.6],
      [12, 6.6],
      [15.7, 15.4],
    ],
    '#5cc8ff',
  ) +
  polygon(
    [
      [19.4, 6.6],
      [26, 6.6],
      [15.7, 15.4],
    ],
    '#0f57c0',
  );

const glasses: Toy = ({ down }) => {
  const wine = down('#fff3a0', '#ffb01e');
  // The origin lies near the rim, so turning swings the foot much further than the bowl. A
  // positive turn is clockwise, sending the left glass's foot outwards and leaning its rim towards
  // the other glass.
  const glass = (turn: number, x: number): Svg =>
    group(
      path('M0 13V22', 'none', soft('#8fc4f0', 2.4)) +
        rect(-5, 21.6, 10, 3, '#a9d8fa', 1.5) +
        path('M-5.4 -1H5.4L4.8 8.4Q4 13.6 0 13.6T-4.8 8.4Z', '#d9f2ff', soft('#d9f2ff', 1.4)) +
        path('M-4.6 3.4H4.6L4.2 8Q3.4 12.4 0 12.4T-4.2 8Z', wine, soft('#ffc83a', 0.5)) +
        circle(-1.4, 6.4, 0.9, '#ffffff') +
        circle(1.6, 9, 0.8, '#ffffff'),
      `translate(${x} 6.4) rotate(${turn})`,
    );
  // After scaling by 0.87, the shift of 2.1 keeps the pair centred close to x = 16. The sparks are
  // outside the group and keep their full size.
  return (
    group(glass(18, 9.8) + glass(-18, 22.2), 'translate(2.1 3.4) scale(0.87)') +
    path('M16 1V4M11 1.8L12.2 4.2M21 1.8L19.8 4.2', 'none', soft('#ffb41e', 2))
  );
};

export const leisure: Record<string, Toy> = {
  'musical-notes': notes,
  'musical-note': singleNote,
  'soccer-ball': ball,
  violin,
  ring,
  'clinking-glasses': glasses,
};
