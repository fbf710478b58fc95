/*
 * Draws things carried or worn as SVG text: maps, instruments, a phone, a card, a hat, a clock and
 * a fist. Most are stacked from plain shapes, back to front, and some are then turned as one group
 * so that the details keep their place. The treasure map calls the plain map and adds its route
 * and cross on top, so a change to the folds shows in both.
 */
import { circle, ellipse, group, path, polygon, rect, starPoints, times, type Svg } from '../svg.ts';
import { soft, thick, type Toy } from './toys.ts';

/** Folded in three. */
const map: Toy = ({ down }) => {
  const fold = (x: number, up: boolean, fill: string): Svg => {
    // Neighbouring folds must alternate, or their edges do not meet. The first rises to 3.6 at x
    // 11.2, the second starts there at 3.6 and falls to 7 at 20.2, and the third starts at 7.
    const [left, right] = up ? [7, 3.6] : [3.6, 7];
    return path(`M${x} ${left}L${x + 9} ${right}V${right + 21}L${x} ${left + 21}Z`, fill, soft(fill, 1));
  };
  // The brown copies go down first, 2 lower, and show as the thickness of the paper. The land
  // comes after the folds because its first patch crosses the crease at x 11.2.
  return (
    group(fold(2.2, true, '#8a5a2c') + fold(11.2, false, '#8a5a2c') + fold(20.2, true, '#8a5a2c'), 'translate(0.4 2)') +
    fold(2.2, true, down('#a6e6ff', '#4fb4f5')) +
    fold(11.2, false, down('#7fd0f8', '#2f90e0')) +
    fold(20.2, true, down('#a6e6ff', '#4fb4f5')) +
    path('M3.4 13Q7 8.6 11.2 9.4L15.6 13.4L13 18.6L7.6 20.4L3.4 17.4Z', '#5fce6a', soft('#5fce6a', 1)) +
    path('M20.4 19.6L24.4 15.6L28.2 16.4V22L23.6 24.4Z', '#5fce6a', soft('#5fce6a', 1))
  );
};

/** With the way to a cross. */
const treasureMap: Toy = (paints) =>
  map(paints) +
  path('M7.6 15.4Q12 14 14.4 18.6T21 19.6', 'none', { ...soft('#ffffff', 1.7), 'stroke-dasharray': '2.4 2.6' }) +
  path('M22.6 8.4L27 12.8M27 8.4L22.6 12.8', 'none', soft('#f0304c', 2.6));

/**
 * The needle's halves meet at the dial's centre (15.8, 17), which is also the pivot of the turn.
 * If the dial moves, the pivot must move with it, or the needle swings off its pin.
 */
const compass: Toy = ({ across }) =>
  rect(12.6, 0.8, 6.2, 5, '#d98a12', 2.4) +
  thick((fill) => circle(15.6, 16.6, 13, fill), across('#fff2a0', '#ffc62e', '#f08c08'), '#a85404', 0.7, 1.2) +
  circle(15.6, 16.6, 9.8, '#2a5fb4') +
  circle(15.8, 17, 9.2, across('#ffffff', '#e0f0ff')) +
  group(
    path('M15.8 8.6L19.4 17H12.2Z', '#ff4258', soft('#ff4258', 0.8)) +
      path('M15.8 25.4L12.2 17H19.4Z', '#3f7fe0', soft('#3f7fe0', 0.8)) +
      circle(15.8, 17, 1.7, '#ffd23a'),
    'rotate(34 15.8 17)',
  );

/**
 * The three tubes overlap by a little over 1, so a wider one covers the end of the one before. The
 * knob is outside the turned group and comes last, where it hides the meeting point of the legs.
 */
const telescope: Toy = ({ down }) =>
  path('M15.4 18L8.4 29.4M16.6 18L23.6 29.4M16 18V28', 'none', soft('#8a4a1c', 3)) +
  group(
    thick((fill) => rect(1.4, 9.4, 8.6, 7.4, fill, 1.6), down('#ffe27a', '#f5a012'), '#a85404', 0, 1) +
      thick((fill) => rect(8.6, 8, 11, 10.2, fill, 1.6), down('#6cbcff', '#2372e0'), '#154a9c', 0, 1) +
      thick((fill) => rect(18.4, 6.4, 11.6, 13.4, fill, 2), down('#ff8f86', '#e2364f'), '#931437', 0, 1) +
      rect(27, 5.6, 3.8, 15, down('#ffe27a', '#f5a012'), 1.8),
    'rotate(-24 16 13)',
  ) +
  circle(16, 18.6, 2.7, '#ffc62e');

const phone: Toy = ({ across }) =>
  group(
    thick((fill) => rect(7.4, 1.6, 16.6, 27.4, fill, 3.8), '#40558a', '#1d2a4e', 0.9, 1) +
      rect(9.4, 4.6, 12.6, 20.4, across('#b6efff', '#4fb6fa', '#2a7ee4'), 1.4) +
      rect(13.6, 26.2, 4.2, 1.5, '#8fa6cc', 0.7) +
      circle(15.7, 13, 4.6, '#ffc62e') +
      polygon(starPoints(15.7, 13.2, 2.5, 1.3), '#ffffff', soft('#ffffff', 0.7)) +
      rect(11.4, 19.6, 8.6, 3.4, '#35c46e', 1.6),
    'rotate(8 16 16)',
  );

/**
 * The blue head repeats the card's left 1.6, right 29.4, top 6 and radius 3.4 and must follow any
 * change to them.
 */
const passCard: Toy = ({ across, down }) =>
  thick((fill) => rect(1.6, 6, 27.8, 20.4, fill, 3.4), across('#ffffff', '#e6f1fd'), '#5d83b8', 0.8, 1.6) +
  path('M1.6 11.6V9.4A3.4 3.4 0 0 1 5 6H26A3.4 3.4 0 0 1 29.4 9.4V11.6Z', down('#5cb4ff', '#2372e0')) +
  path('M5 23.4C5 19.8 7 18.6 9.8 18.6S14.6 19.8 14.6 23.4Z', '#2f7fe0') +
  circle(9.8, 16.6, 3, '#ffc79a') +
  path('M6.8 16.4A3 3 0 0 1 12.8 16.4Q9.8 14.6 6.8 16.4Z', '#6a3f26') +
  path('M18.4 16H26M18.4 20H26M18.4 23.6H22', 'none', soft('#8fa9ce', 2));

/**
 * The band's corners follow the slanting sides of the hat, near x 7.5 at y 17.4. The pale ellipse
 * comes after the body and covers its sagging upper edge.
 */
const topHat: Toy = ({ across }) =>
  thick((fill) => ellipse(15.8, 24.4, 14, 4, fill), '#5a4a9c', '#221a48', 0, 1.4) +
  path('M6.4 4.4Q15.8 8 25.2 4.4L23.6 24Q15.8 27.6 8 24Z', across('#8a78d8', '#54449c', '#2e2462')) +
  path('M7.4 17.4Q15.8 21 24.2 17.4L23.6 22.6Q15.8 26.2 8 22.6Z', '#ff4258') +
  ellipse(15.8, 4.6, 9.6, 2.6, '#a392ec') +
  polygon(starPoints(15.8, 21.6, 2.6, 1.4), '#ffd23a', soft('#ffd23a', 0.8));

/**
 * Feet, bells and hammer come before the case, which hides their inner ends. The hands meet at the
 * case's centre (15.7, 17), under the red pin.
 */
const alarmClock: Toy = ({ across }) =>
  path('M7.6 26L5 29.4M23.8 26L26.4 29.4', 'none', soft('#8f1a2c', 3.4)) +
  circle(7.2, 6.8, 4.8, '#ffbe28') +
  circle(24.2, 6.8, 4.8, '#f09a10') +
  rect(13.8, 1.6, 3.8, 5, '#b35f04', 1.6) +
  thick((fill) => circle(15.7, 17, 12, fill), across('#ff9a90', '#f0425c', '#c92348'), '#821236', 0.6, 1) +
  circle(15.7, 17, 8.8, '#ffffff') +
  path('M15.7 11.6V17L19.6 19.4', 'none', soft('#2c3e66', 2.5)) +
  circle(15.7, 17, 1.6, '#ff4258');

const fist: Toy = ({ across, down }) => {
  // Used in pairs, shade below and skin above. Fingers start 5.1 apart, and the skin is 4.6 wide,
  // so a dark line of 0.5 stays between them: the first ends at 10.4 and the next begins at 10.9.
  // The thumb is laid over them in the same way.
  const [skin, shade] = ['#ffcfa4', '#d98a56'];
  return (
    thick((fill) => rect(8, 23.4, 16, 6, fill, 2), down('#ff8a80', '#e2364f'), '#931437', 0, 1) +
    rect(6, 7, 20, 17.4, across('#ffdcb8', '#f5b17e'), 6) +
    times(4, (n) => rect(5.6 + n * 5.1, 3.8, 5.5, 11.4, shade, 2.7) + rect(5.8 + n * 5.1, 3.4, 4.6, 11, skin, 2.3)) +
    path('M8.6 18.4H17.4', 'none', soft(shade, 5.8)) +
    path('M8.6 17.8H17', 'none', soft(skin, 4.8))
  );
};

/** What one has with oneself. */
export const pockets: Record<string, Toy> = {
  'plain-map': map,
  'world-map': treasureMap,
  compass,
  telescope,
  'mobile-phone': phone,
  'identification-card': passCard,
  'top-hat': topHat,
  'alarm-clock': alarmClock,
  'raised-fist': fist,
};
