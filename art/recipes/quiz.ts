/*
 * Draws a quiz show: the studio with its host and contestants, the answer buttons with their
 * letters, and the marks for right and wrong. Both large scenes start from studio and then add
 * people, in show by way of atDesk and in the close-up of the host directly. The list ANSWERS sets
 * colour and number for buttons and letters alike, so the two stay paired by index. Within each
 * picture the order of the joined strings is the order of painting, later parts covering earlier
 * ones.
 */
import { mix, palette, shade } from '../paint/colour.ts';
import { eventHosts } from '../scenery/eventHosts.ts';
import { icon } from '../paint/icon.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { rivals } from '../people/cast.ts';
import { person, type Person } from '../people/person.ts';
import { at, circle, clipped, ellipse, gradient, path, polygon, rect, type Svg } from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const [NIGHT, STAGE, LAMP] = ['#2b2a6b', '#5b46c2', '#ffe9a8'];
/**
 * Attributes for an outline, spread into the options of a shape or passed as they are.
 */
const edged = (colour: string, width: number) => ({ stroke: colour, 'stroke-width': width });

/** A wall of lights, and beams that fall from above. */
function studio(width: number, height: number, floor: number): Svg {
  const wall = gradient([
    [0, NIGHT],
    [1, STAGE],
  ]);
  const ground = gradient([
    [0, mix(STAGE, '#ffffff', 0.25)],
    [1, shade(STAGE, 0.7)],
  ]);
  // Rounding up lets the last column run over the edge instead of leaving a gap: a width of 658
  // gives 15 columns and thus 75 bulbs.
  const columns = Math.ceil(width / 44);
  // One running number is split into column and row. With 15 columns, n = 17 is column 2 in row 1,
  // at (110, 66), and since 2 + 1 divides by 3 it is one of the bright bulbs; the bright ones form
  // diagonals.
  const bulbs = Array.from({ length: columns * 5 }, (_, n) => {
    const [column, row] = [n % columns, Math.floor(n / columns)];
    return circle(22 + column * 44, 22 + row * 44, 5, LAMP, { 'fill-opacity': (column + row) % 3 ? 0.16 : 0.5 });
  });
  const beams = [0.14, 0.5, 0.86].map((part, n) => {
    const x = width * part;
    // The outer beams lean inwards by 90 and the middle one falls straight. At width 658 the first
    // starts around x = 92 and meets the floor between 92 and 272.
    const lean = (1 - n) * 90;
    const foot = [x - 90 + lean, x + 90 + lean];
    return polygon(
      [
        [x - 12, 0],
        [x + 12, 0],
        [foot[1], floor],
        [foot[0], floor],
      ],
      LAMP,
      { 'fill-opacity': 0.16 },
    );
  });
  // The ground comes after the bulbs, so it would cover a row that reached below the floor line.
  // The lowest bulbs end at 203, above both floors in use.
  return (
    wall.define +
    ground.define +
    rect(0, 0, width, height, wall.fill) +
    bulbs.join('') +
    rect(0, floor, width, height - floor, ground.fill) +
    beams.join('')
  );
}

const framed = (width: number, height: number, inside: Svg): Svg =>
  clipped(rect(0, 0, width, height, '#ffffff', 20), inside);

/** Somebody behind a desk, 150 wide, with a sign on its front. */
function atDesk(who: Person, middle: number, size: number, colour: string, sign: string): Svg {
  // The desk's upper edge, from which the figure is placed as well: its point (180, 366) lands on
  // the desk's middle, 6 below this line, whatever the size. The desk is painted afterwards and
  // hides the cut.
  const top = 186;
  return (
    raised(at(middle - 180 * size, top + 6 - 366 * size, person(who), size), 7) +
    at(
      middle - 75,
      top,
      raised(moulded(rect(0, 0, 150, 130, colour, 10), 8, shade(colour, 0.25)), 8) +
        raised(moulded(rect(-9, -10, 168, 22, mix(colour, '#ffffff', 0.45), 9), 5, shade(colour, 0.4)), 5) +
        raised(icon(sign, 41, 13, 68), 4),
    )
  );
}

/**
 * The position in this list becomes the number in the picture's name, for the buttons and for the
 * letters. Reordering it changes which colour each number gets.
 */
const ANSWERS = ['#f2a216', '#2f9ae8', '#3fb24a', '#e8487c'];

/** One of the four buttons of a contestant: its lamp is above, the words stand on the light field. */
const answer = (colour: string) =>
  picture(
    100,
    156,
    () => {
      const gloss = gradient([
        [0, '#ffffff', 0.6],
        [1, '#ffffff', 0],
      ]);
      const paper = gradient([
        [0, '#ffffff'],
        [1, mix(colour, '#ffffff', 0.8)],
      ]);
      return (
        gloss.define +
        paper.define +
        rect(0, 0, 100, 156, shade(colour, 0.4), 24) +
        rect(2, 2, 96, 145, shade(colour, 1.3), 22) +
        rect(4, 5, 92, 141, colour, 20) +
        rect(10, 7, 80, 18, gloss.fill, 9) +
        rect(9, 48, 82, 92, shade(colour, 0.66), 15) +
        rect(10, 51, 80, 89, paper.fill, 14)
      );
    },
    { grid: [34, 60, 32, 50] },
  );

/** How far the host's head is above the edge of the studio. */
const RISE = 24;

/**
 * Everything but the host is cut to the rounded frame. The host's clip adds a strip over the full
 * width, from 0 to 64, so the head can rise above the studio while the lower corners stay round.
 * The last band starts at 268 within the studio and covers the feet of the desks, which reach to
 * 316. CONTESTANT is declared further down, which works because it is read only when this function
 * runs.
 */
function show(): Svg {
  const frame = rect(0, RISE, 658, 350, '#ffffff', 20);
  const behind =
    studio(658, 350, 216) +
    sunburst(329, 102, 420, LAMP, 0.5) +
    halo(329, 102, 210, LAMP, 1) +
    raised(icon('red-question-mark', 168, 10, 78) + icon('light-bulb', 412, 10, 78), 6) +
    atDesk({ ...eventHosts.professor, ...CONTESTANT, turn: 0.8 }, 100, 0.5, palette.blue, 'books') +
    atDesk({ ...eventHosts.pupil, ...CONTESTANT, turn: -0.8 }, 558, 0.5, palette.green, 'money-bag');
  return (
    clipped(frame, at(0, RISE, behind)) +
    clipped(
      rect(0, 0, 658, RISE + 40, '#ffffff') + frame,
      at(0, RISE, atDesk(rivals[1], 329, 0.615, palette.orange, 'trophy')),
    ) +
    clipped(frame, rect(0, RISE + 268, 658, 82, '#262560', 0))
  );
}

/** They look at who asks. */
const CONTESTANT = { holds: undefined, gesture: undefined, mood: 'grins' } as const;

/**
 * The chosen frame repeats the size and grid of the answer buttons, so it fits over them; keep the
 * two alike. In the bubble the tail is painted last and without an outline, which opens the border
 * where it joins.
 */
export const quiz = pictures('FQuiz', {
  /** Stands on the lower edge of its place: the host is taller than that. */
  FQuiz_Studio_png: picture(658, 350 + RISE, show),
  FQuiz_Host_png: picture(658, 276, () =>
    framed(
      658,
      276,
      studio(658, 276, 226) +
        halo(96, 110, 170, LAMP, 0.6) +
        rect(0, 226, 658, 50, NIGHT, 0, { 'fill-opacity': 0.55 }) +
        at(-2, 26, person(rivals[1]), 0.58),
    ),
  ),
  FQuiz_Bubble_png: picture(
    436,
    176,
    () =>
      rect(24, 3, 409, 170, '#ffffff', 22, edged(palette.line, 3)) +
      polygon(
        [
          [28, 66],
          [3, 92],
          [28, 106],
        ],
        '#ffffff',
      ),
  ),
  ...Object.fromEntries(ANSWERS.map((colour, n) => [`FQuiz_Option${n}_png`, answer(colour)])),
  FQuiz_Chosen_png: picture(
    100,
    156,
    () =>
      rect(3, 3, 94, 146, 'none', 25, edged('#7a3a08', 13)) +
      rect(3, 3, 94, 146, 'none', 25, edged('#ffd23c', 8)) +
      rect(5, 4, 90, 143, 'none', 23, edged('#fff6c4', 2.5)),
    { grid: [34, 60, 32, 50] },
  ),
  FKnow_right_1_png: picture(
    40,
    40,
    () =>
      moulded(ellipse(20, 20, 18, 18, palette.green), 3, '#0c5a3a') +
      path('M11 21 L18 28 L30 13', 'none', {
        ...edged('#ffffff', 5),
        'stroke-linecap': 'round',
        'stroke-linejoin': 'round',
      }),
  ),
  FKnow_right_0_png: picture(
    40,
    40,
    () =>
      moulded(ellipse(20, 20, 18, 18, palette.red), 3, '#7a0c2a') +
      path('M13 13 L27 27 M27 13 L13 27', 'none', { ...edged('#ffffff', 5), 'stroke-linecap': 'round' }),
  ),
  // Light, for letters in deep blue.
  ...Object.fromEntries(
    ANSWERS.map((colour) => mix(colour, '#ffffff', 0.7)).map((colour, n) => [
      `FQuiz_Letter${n}_png`,
      picture(
        58,
        58,
        () =>
          circle(29, 30, 27, shade(colour, 0.3), { 'fill-opacity': 0.5 }) +
          circle(29, 28, 27, '#ffffff') +
          circle(29, 28, 23, colour) +
          ellipse(24, 16, 12, 6, '#ffffff', { 'fill-opacity': 0.7 }),
      ),
    ]),
  ),
  FQuiz_Question_png: iconPicture('red-question-mark', 84),
  FQuiz_Streak_png: iconPicture('fire', 84),
  FQuiz_Help_png: iconPicture('handshake', 84),
  FQuiz_Medal_png: iconPicture('sports-medal', 84),
  FQuiz_Clock_png: iconPicture('stopwatch', 38),
});
