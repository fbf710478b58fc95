/*
 * Road vehicles and a big wheel, along with two helpers that other modules use as well: a tyre and
 * a wrapper that mirrors a toy. Vehicles are drawn facing right and wrapped in the table at the
 * end, so front lamps and handlebars belong at high x in the drawing code. The wrapper returns a
 * new toy, which hands the paints on and flips the finished string about x = 16. Bodies come
 * before tyres, which cover their lower edges.
 */
import { circle, group, path, rect, times, type Svg } from '../svg.ts';
import { soft, thick, type Paints, type Toy } from './toys.ts';

/** The set's things drive to the left, and so do these. */
export const leftward =
  (thing: Toy): Toy =>
  (paints) =>
    group(thing(paints), 'translate(32 0) scale(-1 1)');

/** Large wheels, as toys have them. */
export const tyre = (x: number, y: number, r: number, hub = '#f2304a'): Svg =>
  circle(x, y, r, '#2a3350') + circle(x, y, r * 0.55, '#f4f8ff') + circle(x, y, r * 0.26, hub);

/**
 * Not a toy itself, since it also needs colours and an extra; the table wraps it in one. The
 * colours go light, body, shade, and the last also paints the hubs. The extra is drawn first, so
 * the cabin hides its foot: a rack ending at 5.6 meets a roof whose stroke begins at 4.6.
 */
const car = ({ across, down }: Paints, [light, body, deep]: readonly string[], more = ''): Svg =>
  more +
  path('M7.4 15.4L10 7.6Q10.6 5.6 12.8 5.6H20.4Q22.4 5.6 23.4 7.4L27 15.4Z', across(light, body), soft(body, 2)) +
  path('M9.8 14.6L11.8 8.6H15.6V14.6ZM18 8.6H20.6L23.6 14.6H18Z', down('#d9f6ff', '#4fb0f5'), soft('#8fd4fa', 1)) +
  thick((fill) => rect(1.4, 14, 28.8, 10.4, fill, 4.4), down(light, body), deep, 0, 1.4) +
  circle(28, 18, 1.9, '#fff3a0') +
  rect(1.6, 16.6, 2.8, 3.4, '#ffb41e', 1.2) +
  path('M13.6 18H16.6', 'none', soft('#ffffff', 1.7)) +
  tyre(8.6, 24.4, 5, deep) +
  tyre(23, 24.4, 5, deep);

/**
 * The dark bar from 22 to 25.6 comes after the box and the cab and hides the lower edges of both,
 * which end at different heights.
 */
const truck: Toy = ({ across, down }) =>
  thick((fill) => rect(1.2, 4.6, 18.6, 18.4, fill, 2.8), across('#ffe68a', '#ffc02e', '#f5981a'), '#b35a00', 0, 1) +
  path('M10.4 9L14.4 13.4H12V17.6H8.8V13.4H6.4Z', '#ffffff', soft('#ffffff', 1)) +
  path('M20.4 9.6H25.2Q27 9.6 27.8 11L30.4 16.6V24H20.4Z', down('#ff8f7e', '#ee2f48'), soft('#ee3a50', 1.4)) +
  path('M22.6 11.8H25.4L27.8 16.6H22.6Z', down('#d9f6ff', '#4fb0f5'), soft('#8fd4fa', 1)) +
  rect(1.2, 22, 29.8, 3.6, '#33456e', 1.6) +
  tyre(8.4, 25.4, 4.9) +
  tyre(23.6, 25.4, 4.9);

const bicycle: Toy = () => {
  // Both wheels stand at the same height, so only x varies. The frame's ends at (8, 21.6) and (24,
  // 21.6) are the hubs, and must move with them.
  const wheel = (x: number): Svg =>
    circle(x, 21.6, 6, '#eef6ff', soft('#2a3350', 2.6)) + circle(x, 21.6, 1.6, '#2a3350');
  // Called twice, dark at 3.2 and then light at 2.2, which leaves a dark rim of 0.5 on either side
  // of each tube.
  const frame = (colour: string, width: number): Svg =>
    path('M8 21.6L12.4 11.6H22L15.4 21.4H8M15.4 21.4L11.6 9M24 21.6L21.4 7.4', 'none', soft(colour, width));
  return (
    wheel(8) +
    wheel(24) +
    frame('#b81438', 3.2) +
    frame('#ff4f5c', 2.2) +
    path('M21.4 7.4L25.4 5.4', 'none', soft('#2a3350', 3)) +
    path('M8.6 8H14.6', 'none', soft('#8a4a24', 3.8)) +
    circle(15.4, 21.6, 2.4, '#ffc62e')
  );
};

/**
 * The steering column runs down to (25.4, 21), where the front tyre, drawn last, covers its end.
 */
const scooter: Toy = ({ across, down }) =>
  path('M21.6 5.4L25.4 21', 'none', soft('#33456e', 3)) +
  path('M18.4 5L23.4 4.4', 'none', soft('#2a3350', 3.4)) +
  path(
    'M22.4 8.4C26.6 10 28.4 15 28.4 19.4H21.4L19.4 25H6.4C1.6 25 1.4 15.6 7.4 14.4H13.4C15 17.4 15.4 19.8 18 19.8Z',
    across('#7fe8dc', '#28b4b0', '#127c8c'),
    soft('#38c0b8', 1.4),
  ) +
  rect(3.4, 11, 11.4, 4.4, down('#b3662c', '#7a3a1c'), 2.2) +
  circle(24.2, 9.4, 2.3, '#fff3a0') +
  tyre(7.6, 25, 4.8) +
  tyre(25.6, 25, 4.8);

const ferrisWheel: Toy = ({ across, down }) => {
  // Six cabins, to match the step of a sixth of a turn below. Another colour would land on the
  // first cabin.
  const colours = ['#ff4f62', '#ffc62e', '#36b86c', '#3f9cf5', '#a05cf5', '#ff8a2e'];
  // Each spoke line is a full diameter through (16, 13.4), so three of them, 60 degrees apart,
  // make six arms.
  return (
    path('M15.4 15L7 30M16.6 15L25 30', 'none', soft('#3a4f9c', 3)) +
    rect(3.4, 28, 25.2, 3.2, down('#7f9ac6', '#3f588c'), 1.6) +
    circle(16, 13.4, 10.4, '#d9f0ff', soft('#ffb41e', 2.4)) +
    times(3, (n) => path('M16 4V22.8', 'none', { ...soft('#f09a10', 1.5), transform: `rotate(${n * 60} 16 13.4)` })) +
    colours
      .map((colour, n) => {
        // Counted clockwise from the top, so every cabin hangs at the end of an arm. For n = 1 the
        // centre is about (24.8, 8.3).
        const turn = (n * Math.PI) / 3;
        return circle(16 + 10.2 * Math.sin(turn), 13.4 - 10.2 * Math.cos(turn), 3.2, colour);
      })
      .join('') +
    circle(16, 13.4, 2.9, across('#ff9a9c', '#e22c48'))
  );
};

/**
 * Mirroring happens here and nowhere else in this table, so a new vehicle drawn facing right needs
 * the wrapper too. The big wheel has no front and goes in as it is.
 */
export const wheels: Record<string, Toy> = {
  automobile: leftward((paints) => car(paints, ['#ff8f7e', '#ee2f48', '#8f1436'])),
  'sport-utility-vehicle': leftward((paints) =>
    car(paints, ['#8fc8ff', '#2f7fe0', '#143f86'], rect(10, 1.6, 12.4, 4, '#ffb41e', 1.6)),
  ),
  'delivery-truck': leftward(truck),
  bicycle: leftward(bicycle),
  'motor-scooter': leftward(scooter),
  'ferris-wheel': ferrisWheel,
};
