/*
 * Draws drinks, a bowl and a teapot by stacking SVG shapes from back to front. Straws, stems,
 * handles and spouts are mostly painted before the vessel, which then hides the ends that meet it.
 * Small helpers supply the fruit slice, the straw and a lidded cup that two drinks fill with
 * different contents. The exported table maps public names to the finished drawings.
 */
import { circle, ellipse, group, path, rect, times, type Svg } from '../svg.ts';
import { soft, thick, type Paints, type Toy } from './toys.ts';

/**
 * The cross is computed from the centre, 3 units each way, to stay within the inner disc of radius
 * 3.5: a slice at (7.4, 8) gets lines from 4.4 to 10.4 across and from 5 to 11 down. The radii are
 * fixed, so a slice can be moved but not resized.
 */
const slice = (x: number, y: number): Svg =>
  circle(x, y, 4.8, '#ff9a1e') +
  circle(x, y, 3.5, '#ffe58a') +
  path(`M${x - 3} ${y}H${x + 3}M${x} ${y - 3}V${y + 3}`, 'none', soft('#ffb41e', 1.1));

/**
 * The first argument is the whole path data, bends included, not just a starting point.
 */
const straw = (from: string, colour: string): Svg => path(from, 'none', soft(colour, 2.8));

/**
 * Straw and slice come before the glass, so it covers their lower parts and they seem to stand
 * inside it. The straw starts at y = 14, well below the rim at 9.4.
 */
const tropical: Toy = ({ across, down }) =>
  straw('M17 14L21 2.4L26.4 1.6', '#ff4f7c') +
  slice(7.4, 8) +
  path('M16 24V28.4', 'none', soft('#8fc4f0', 4)) +
  rect(8.4, 27.4, 15.2, 3.4, down('#d9f2ff', '#7ab4e8'), 1.7) +
  path(
    'M6.4 9.4H25.6C26.4 13 22.6 14.8 22.6 16.8C24.4 21 21 25.4 16 25.4S7.6 21 9.4 16.8C9.4 14.8 5.6 13 6.4 9.4Z',
    across('#ffd84a', '#ff8a2e', '#f0345c'),
    soft('#ff9a3a', 1.2),
  ) +
  path('M7.4 9.4H24.6', 'none', soft('#fff3b8', 2)) +
  circle(13, 18, 1.2, '#ffe9a8') +
  circle(18, 21, 1, '#ffe9a8');

/**
 * Here the slice comes last and sits over the rim, unlike in the tropical drink. The green drink
 * is a smaller triangle inside the pale one, which leaves the glass visible around it.
 */
const cocktail: Toy = ({ across, down }) =>
  path('M16 17V28', 'none', soft('#8fc4f0', 3.4)) +
  rect(8, 27.2, 16, 3.6, down('#d9f2ff', '#7ab4e8'), 1.8) +
  path('M3 7.4H29L16 21Z', '#d9f2ff', soft('#d9f2ff', 2.4)) +
  path('M5.8 9.8H26.2L16 20Z', across('#b6f2a0', '#3fc88a', '#1a9c8c'), soft('#4fd09a', 0.8)) +
  path('M13.4 13.4L24 1.6', 'none', soft('#b3662c', 1.9)) +
  circle(17.4, 9, 3.1, '#ff4f62') +
  slice(6.8, 6.4);

/**
 * The ellipse is the surface of the wine: centre 16 and radius 8.6 give 7.4 to 24.6, exactly the
 * top edge of the red shape. If the level changes, both have to move.
 */
const wine: Toy = ({ across, down }) =>
  path('M16 19V28', 'none', soft('#8fc4f0', 3.4)) +
  rect(8, 27.2, 16, 3.6, down('#d9f2ff', '#7ab4e8'), 1.8) +
  path('M7.6 2.4H24.4C26.6 13 23.4 20.4 16 20.4S5.4 13 7.6 2.4Z', '#dff4ff', soft('#dff4ff', 1.6)) +
  path('M7.4 9H24.6C24.8 15 21.8 19.2 16 19.2S7.2 15 7.4 9Z', across('#ff6a8c', '#d3214f', '#8f1040')) +
  ellipse(16, 9, 8.6, 1.7, '#ff9ab0') +
  path('M9.4 4.4V6.4', 'none', soft('#ffffff', 1.8));

/**
 * The contents go between cup and lid, so the lid may cover their top, but nothing clips them at
 * the sides. The lid also hides the foot of the straw, which starts at y = 7. The list needs at
 * least two colours, because the second one is also the outline.
 */
const cup = ({ across, down }: Paints, colours: readonly string[], more: Svg): Svg =>
  straw('M16 7L18.6 0.8H23', '#ff4f62') +
  path('M6.6 9.4H25.4L23 29Q22.8 30.4 21.4 30.4H10.6Q9.2 30.4 9 29Z', across(...colours), soft(colours[1], 1)) +
  more +
  thick((fill) => rect(4.6, 6, 22.8, 4.4, fill, 2), down('#ffffff', '#dcebfb'), '#6c8bb8', 0, 1);

const cola: Toy = (paints) =>
  cup(
    paints,
    ['#ff8a80', '#f2304a', '#b81438'],
    path('M8.4 17.4Q12 14.8 16 17.4T23.8 17.4L23 23.4Q20 25.6 16 23.4T9 23.4Z', '#ffffff'),
  );

/**
 * The pearls are listed as centre points and joined into one string, then a small face is added
 * above them. They must keep inside the cup's sloping sides themselves.
 */
const bubbleTea: Toy = (paints) =>
  cup(
    paints,
    ['#ffe3b8', '#e8ac6c', '#b87238'],
    [
      [11.6, 27],
      [16, 27.6],
      [20.4, 27],
      [13.6, 23.4],
      [18.6, 23.6],
    ]
      .map(([x, y]) => circle(x, y, 1.9, '#4a2420'))
      .join('') +
      circle(13, 16.6, 1.3, '#4a2a2c') +
      circle(19, 16.6, 1.3, '#4a2a2c') +
      path('M14.6 18.6Q16 20 17.4 18.6', 'none', soft('#4a2a2c', 1.2)),
  );

/**
 * The cherries are drawn around (0, 0) and the matrix lays them on the left side of the box. It
 * adds 0.23 of x to y, close to that side's slope of 3.2 over 14, so the cherry at x = 1.8 ends at
 * about (13.8, 20.8) and the other at (10.2, 20). A new slope for the box needs a new factor here.
 */
const juice: Toy = ({ across, down }) =>
  straw('M19 7V2.4L24.4 0.8', '#ffffff') +
  path('M5 9.4L19 12.6V31L5 27Z', across('#c8f06a', '#6cc83e'), soft('#7cd048', 1.4)) +
  path('M27 9.4L19 12.6V31L27 27Z', '#2f9440', soft('#2f9440', 1.4)) +
  path('M5 9.2L13.4 6.2L27 9.2L19 12.4Z', '#e2ffa8', soft('#e2ffa8', 1.2)) +
  group(
    circle(-1.8, 0, 3.4, '#f2304a') +
      circle(1.8, 0, 3.4, '#f2304a') +
      path('M0 -2.6Q0.4 -5.4 2.8 -5.8', 'none', soft(down('#1c6a34', '#1c6a34'), 1.6)),
    'matrix(1 0.23 0 1 12 20.4)',
  );

/**
 * Chopsticks, noodles and egg are all painted before the bowl, whose edge at y = 15.6 cuts them
 * off and makes them look sunk in it. The two dots land at 12.6 and 19.4, even about the middle.
 */
const noodles: Toy = ({ across, down }) =>
  path('M10 13L24.4 1.4M14 13.6L29 4', 'none', soft('#b3592a', 2.4)) +
  ellipse(16, 14.4, 13.4, 4.6, down('#ffe9a0', '#f5b84a')) +
  path('M5 14.4C7 10.4 11 10.6 12 14C13.4 10 18 10 19 14C20.4 10.8 25 11 27 14.4', 'none', soft('#ffd24a', 2.4)) +
  circle(21.6, 13.2, 3.2, '#ffffff') +
  circle(21.6, 13.2, 1.7, '#ffb41e') +
  path(
    'M2.4 15.6H29.6C29.6 23 25.4 29.6 16 29.6S2.4 23 2.4 15.6Z',
    across('#ff9a80', '#ee3f4c', '#a8183c'),
    soft('#dc3448', 1),
  ) +
  path('M6.4 20.6Q16 24.6 25.6 20.6', 'none', soft('#ffd23a', 2)) +
  times(2, (n) => circle(12.6 + n * 6.8, 26, 1, '#ffd23a'));

/**
 * The spout and the lower end of the handle run on beneath the round body, so no gap shows where
 * they join.
 */
const teapot: Toy = ({ across, down }) =>
  path('M24.4 13.4C30.4 11.6 31 21.6 23.6 22.4', 'none', soft('#14806c', 3.2)) +
  path(
    'M9 22C3.4 21 4.4 14.4 1.4 11.6H6.4C8.4 13.4 9.4 14 10.4 15Z',
    across('#7ae8cc', '#28a88c'),
    soft('#38b898', 1.4),
  ) +
  ellipse(16, 19.4, 10.4, 9.6, across('#c8fff0', '#45c8a8', '#14806c')) +
  ellipse(16, 10.4, 6.6, 2.6, down('#fff09a', '#f5a81a')) +
  circle(16, 6.8, 2.6, '#ffc62e') +
  rect(9.6, 27, 12.8, 3, '#ffb41e', 1.5) +
  circle(16, 19.4, 3, '#ffffff') +
  circle(16, 19.4, 1.4, '#ff5a7c');

/**
 * The keys are the public names and need not match the constants: the bowl of noodles, for
 * example, is listed as a steaming bowl.
 */
export const drinks: Record<string, Toy> = {
  'tropical-drink': tropical,
  'cocktail-glass': cocktail,
  'wine-glass': wine,
  'cup-with-straw': cola,
  'bubble-tea': bubbleTea,
  'beverage-box': juice,
  'steaming-bowl': noodles,
  teapot,
};
