import { circle, ellipse, path, times, type Svg } from '../svg.ts';
import { soft, type Toy } from './toys.ts';

const eyes = (left: number, right: number, y: number, r = 1.5): Svg =>
  [left, right]
    .map((x) => ellipse(x, y, r, r * 1.25, '#33202c') + circle(x - 0.5, y - 0.7, r * 0.36, '#ffffff'))
    .join('');

const lion: Toy = ({ across, down }) =>
  times(12, (n) => {
    const turn = (n * Math.PI) / 6;
    return circle(16 + 10.8 * Math.sin(turn), 16 - 10.8 * Math.cos(turn), 4.4, n > 1 && n < 7 ? '#b8481a' : '#e0701f');
  }) +
  circle(16, 16, 11.4, '#cc5a1c') +
  circle(8.4, 8.6, 3.2, '#ffc23a') +
  circle(23.6, 8.6, 3.2, '#f5a01e') +
  ellipse(16, 16.4, 9.8, 9.4, across('#ffe68a', '#ffc02e', '#f0981a')) +
  ellipse(13.2, 20.4, 3.8, 3.4, '#fff3d6') +
  ellipse(18.8, 20.4, 3.8, 3.4, '#fff3d6') +
  path('M13.4 17H18.6L16 20Z', '#7a2c26', soft('#7a2c26', 1.2)) +
  path('M16 20V21.8M12.8 22.4Q14.6 23.8 16 22Q17.4 23.8 19.2 22.4', 'none', soft('#7a2c26', 1.1)) +
  eyes(11.6, 20.4, 14) +
  path('M14 7.4Q16 9.8 18 7.4', 'none', soft(down('#e0701f', '#e0701f'), 1.6));

const ox: Toy = ({ across, down }) =>
  path('M9 9.4C4.4 9.2 2.4 6.4 2.4 2.6M23 9.4C27.6 9.2 29.6 6.4 29.6 2.6', 'none', soft('#ffe3a8', 3.8)) +
  ellipse(4.6, 14, 4, 2.5, '#a8532a', { transform: 'rotate(14 4.6 14)' }) +
  ellipse(27.4, 14, 4, 2.5, '#7d3820', { transform: 'rotate(-14 27.4 14)' }) +
  path(
    'M16 5.4C22 5.4 25 8.6 24.6 14C24.4 19 22.8 26 16 26S7.6 19 7.4 14C7 8.6 10 5.4 16 5.4Z',
    across('#d98a50', '#b3602f', '#8a3f20'),
  ) +
  path('M11.6 5.6Q16 1.6 20.4 5.6Q19 10.4 16 11.4Q13 10.4 11.6 5.6Z', '#7a3620', soft('#7a3620', 0.8)) +
  ellipse(16, 23.4, 8.8, 6.4, down('#ffe3cc', '#f2b08c')) +
  ellipse(12.6, 22.4, 1.5, 1.9, '#8a3f30') +
  ellipse(19.4, 22.4, 1.5, 1.9, '#8a3f30') +
  path('M12.6 26.6Q16 28.4 19.4 26.6', 'none', soft('#8a3f30', 1.2)) +
  eyes(11.8, 20.2, 14.6);

const rabbit: Toy = ({ across }) => {
  const ear = (x: number, turn: number): Svg =>
    ellipse(x, 7, 3.6, 7.6, '#f2f7ff', { transform: `rotate(${turn} ${x} 12)` }) +
    ellipse(x, 7.6, 1.7, 5.2, '#ff9cb0', { transform: `rotate(${turn} ${x} 12)` });
  return (
    ear(11, -10) +
    ear(21, 10) +
    ellipse(16, 20.8, 11.4, 10, across('#ffffff', '#f6faff', '#bcd2ee')) +
    ellipse(8.8, 23.2, 2.2, 1.6, '#ffb0bc') +
    ellipse(23.2, 23.2, 2.2, 1.6, '#ffb0bc') +
    eyes(11.2, 20.8, 19.6, 1.6) +
    path('M14.6 22.4H17.4L16 24Z', '#f0527a', soft('#f0527a', 1)) +
    path('M13.2 25.4Q14.8 26.8 16 25.2Q17.2 26.8 18.8 25.4', 'none', soft('#8a4a62', 1.1))
  );
};

const fish: Toy = ({ across, down }) =>
  path('M22 16L30 8.6Q31 16 30 23.6Z', down('#ffd23a', '#f08c08'), soft('#ffb41e', 1.6)) +
  path('M9 8.4Q14 1.6 20.6 5.2L20 10Z', '#ff9a1e', soft('#ff9a1e', 1.4)) +
  path('M11 24Q14 30.4 19 27.4L18.6 22Z', '#e87a14', soft('#e87a14', 1.4)) +
  ellipse(13.4, 16, 12.4, 10, across('#ffb05a', '#ff7a24', '#e0501a')) +
  path('M11.2 6.4Q15.4 16 11.2 25.6L15.6 25.7Q19.6 16 15.6 6.3Z', '#ffffff') +
  path('M20.6 8.4Q23.4 16 20.6 23.6L22.8 21.6Q25.4 16 22.8 10.4Z', '#ffffff') +
  circle(7.4, 13.6, 2.9, '#ffffff') +
  circle(6.9, 13.8, 1.7, '#33202c') +
  path('M3.4 19.4Q5.4 21 7.4 19.8', 'none', soft('#9c2c14', 1.3));

export const animals: Record<string, Toy> = { lion, ox, rabbit, 'tropical-fish': fish };
