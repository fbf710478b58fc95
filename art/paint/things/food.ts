/*
 * Draws six dishes and drinks as SVG strings, stacked from back to front by the order in which the
 * parts are joined. A drawing takes its gradient makers from the paints it is given and returns
 * finished markup, with no state kept between calls. Several are drawn upright in easy coordinates
 * and then placed by a group transform, which applies its steps from right to left. The exported
 * table ties the drawings to their names.
 */
import { circle, ellipse, group, path, rect, times } from '../svg.ts';
import { soft, thick, type Toy } from './toys.ts';

const dumpling: Toy = ({ across, down }) =>
  thick((fill) => ellipse(16, 24.6, 14.4, 4.4, fill), down('#ff8a70', '#e8384e'), '#8f1436', 0, 1.4) +
  path(
    'M2.8 20.6C2.8 11.6 8 5.8 16 5.8S29.2 11.6 29.2 20.6Q29.2 25.6 23.6 25.6H8.4Q2.8 25.6 2.8 20.6Z',
    across('#fff9ec', '#ffdfae', '#e0a25e'),
  ) +
  path('M6.2 21.8C6.2 15 10 11 16 11S25.8 15 25.8 21.8Q25.8 24.4 22 24.4H10Q6.2 24.4 6.2 21.8Z', '#fff3dc') +
  times(7, (n) => {
    // Fans the pleats evenly round the top: n = 3 gives angle 0, so x = 0 and y = 1, and the ends
    // n = 0 and n = 6 lean 1.32 radians to either side.
    const [x, y] = [Math.sin((n - 3) * 0.44), Math.cos((n - 3) * 0.44)];
    // The middle pleat runs from (16, 10.6) up to (16, 7.6). Different factors for x and y make
    // the fan follow the dome, which is not a true circle.
    return path(`M${16 + 9.6 * x} ${19.6 - 9 * y}L${16 + 11.6 * x} ${19.6 - 12 * y}`, 'none', soft('#c98038', 1.4));
  }) +
  circle(12.2, 17.8, 1.4, '#4a2a2c') +
  circle(19.8, 17.8, 1.4, '#4a2a2c') +
  path('M14 20Q16 21.8 18 20', 'none', soft('#4a2a2c', 1.2)) +
  ellipse(9.6, 20.2, 1.7, 1.1, '#ff9a8c') +
  ellipse(22.4, 20.2, 1.7, 1.1, '#ff9a8c');

/**
 * The green band goes on last and spans y = 4.8 to 28, so it wraps over both topping and rice.
 */
const sushi: Toy = ({ across, down }) =>
  rect(3.6, 15.4, 24.8, 12, across('#ffffff', '#f6faff', '#c4d6ec'), 5) +
  path(
    'M1.8 17.2C2.4 8.6 9 5 17 5.4C25 5.8 29.6 9.4 30.2 17.2C26 19.8 22 17.4 16 18S6 20 1.8 17.2Z',
    across('#ffb08a', '#ff6a3a', '#e0442a'),
    soft('#ff7040', 1.2),
  ) +
  path('M8.4 8.4Q5.6 11.6 5.4 16M24 8.4Q26.4 11.6 26.4 16', 'none', soft('#ffe0cc', 1.9)) +
  rect(12.2, 4.8, 7.6, 23.2, down('#3f7a58', '#1c4a38'), 1.4);

/**
 * The handles are painted before the pot, which hides their inner ends. The food has to follow the
 * broth ellipse or it would sink beneath it.
 */
const hotPot: Toy = ({ across, down }) =>
  group(
    path('M4.6 17H2M27.4 17H30', 'none', soft('#a85c06', 4)) +
      path(
        'M3.6 13.4H28.4V19C28.4 26 23.6 30 16 30S3.6 26 3.6 19Z',
        across('#ff9a80', '#ee3f4c', '#a8183c'),
        soft('#dc3448', 1),
      ) +
      ellipse(16, 13.4, 13.4, 5.4, down('#fff09a', '#ffb41e')) +
      ellipse(16, 13.6, 11, 3.9, '#e8641c') +
      ellipse(10.6, 13, 3.2, 1.9, '#ffe9c8') +
      ellipse(16.4, 15, 3, 1.7, '#5cc042') +
      ellipse(21.6, 13, 3, 1.8, '#ffd23a') +
      ellipse(15.8, 11.8, 2.2, 1.3, '#ff9a80') +
      path('M9 22Q16 25.6 23 22', 'none', soft('#ffc62e', 2)),
    'translate(0 -3)',
  );

const riceBall: Toy = ({ across }) =>
  path(
    'M16 3.6C20 3.6 28.4 17 29 23Q29.2 28.8 23.4 28.8H8.6Q2.8 28.8 3 23C3.6 17 12 3.6 16 3.6Z',
    across('#ffffff', '#f8fbff', '#c4d6ec'),
  ) +
  rect(9.6, 19.4, 12.8, 10, across('#3f7a58', '#1c4a38'), 1.6) +
  circle(11.6, 14.4, 1.4, '#4a2a2c') +
  circle(20.4, 14.4, 1.4, '#4a2a2c') +
  path('M14.2 16Q16 17.8 17.8 16', 'none', soft('#4a2a2c', 1.2));

/**
 * Scaling by 1.05 moves the centre line from x = 16 to 16.8, and the shift of -0.8 brings it back
 * to 16. Change the two together.
 */
const teacup: Toy = ({ across, down }) =>
  group(
    ellipse(16, 27, 12.6, 3.4, down('#ffe27a', '#f09a10')) +
      path(
        'M4.4 12.6H27.6C27.6 20.6 24.4 27 16 27S4.4 20.6 4.4 12.6Z',
        across('#c8fff0', '#45c8a8', '#14806c'),
        soft('#38b898', 1),
      ) +
      ellipse(16, 12.4, 12, 4, '#ffffff') +
      ellipse(16, 12.8, 9.8, 2.8, down('#c9a41e', '#f0d24a')) +
      path('M8.4 20Q16 24 23.6 20', 'none', soft('#ffffff', 1.9)),
    'translate(-0.8 -3.4) scale(1.05)',
  );

/**
 * The bottle is shrunk, turned 30 degrees and then shifted, which brings its mouth from (16, 2.4)
 * to about (19.1, 4.8). Cork and foam stay outside that group, so their positions are final ones.
 * The cork is drawn round the origin so that it spins about its own middle before moving to (28,
 * 3).
 */
const wineBottle: Toy = ({ across, down }) =>
  group(
    rect(12.4, 2.4, 7.2, 12, down('#fff09a', '#f5a81a'), 1.8) +
      thick(
        (fill) =>
          path(
            'M13 12H19C19 15.6 23.4 16 23.4 21V31Q23.4 33 21.4 33H10.6Q8.6 33 8.6 31V21C8.6 16 13 15.6 13 12Z',
            fill,
          ),
        across('#7adc6a', '#2a9c4a', '#12643c'),
        '#0c4a30',
        0.6,
        0.4,
      ) +
      rect(8.6, 21.4, 14.8, 7.8, '#fff3d6') +
      circle(16, 25.3, 2.4, '#f2405a'),
    'translate(-2.4 1.6) rotate(30 16 16) scale(0.9)',
  ) +
  group(rect(-2.6, -2.8, 5.2, 5.6, '#d98a4a', 1.4), 'translate(28 3) rotate(30)') +
  circle(23.4, 6.6, 2.2, '#ffffff') +
  circle(26, 8.6, 1.8, '#ffffff') +
  circle(22, 3.6, 1.7, '#ffffff');

export const food: Record<string, Toy> = {
  dumpling,
  sushi,
  'pot-of-food': hotPot,
  'rice-ball': riceBall,
  'teacup-without-handle': teacup,
  'bottle-with-popping-cork': wineBottle,
};
