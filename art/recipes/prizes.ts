import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { clipped, ellipse, gradient, polygon, rect, starPoints, type Svg } from '../paint/svg.ts';
import { picture, pictures } from '../recipe.ts';

const [WIDTH, HEIGHT] = [572, 280];
const MIDDLE = WIDTH / 2;

/** A stage by night, for the one thing that a small window is about. */
function stage(): Svg {
  const sky = gradient([
    [0, '#35187a'],
    [0.6, '#8a2c9c'],
    [1, '#d8487a'],
  ]);
  const curtain = gradient([
    [0, '#c22a5a'],
    [1, '#7a1040'],
  ]);
  const lamp = gradient([
    [0, '#fff3b0', 0.5],
    [1, '#fff3b0', 0],
  ]);
  const roll = dice(17);
  const colours = ['#ffe27a', '#ffffff', '#ff9ecb', '#8fe3ff', '#b6f09a'];
  const confetti = Array.from({ length: 46 }, (_, n) => {
    const [x, y, turn, size] = [30 + roll() * 512, roll() * 220, Math.round(roll() * 180), 7 + roll() * 6];
    return rect(x, y, size, size * 0.6, colours[n % colours.length], 1.5, {
      transform: `rotate(${turn} ${Math.round(x)} ${Math.round(y)})`,
      'fill-opacity': 0.85,
    });
  });
  const beams = [-1, 1].map((side) =>
    polygon(
      [
        [MIDDLE + side * 250, -10],
        [MIDDLE + side * 220, -10],
        [MIDDLE - side * 60, 250],
        [MIDDLE + side * 110, 250],
      ],
      lamp.fill,
    ),
  );
  const drape = [2, 1, 0]
    .map((n) => moulded(rect(n * 20 - 10, -20, 32, HEIGHT + 40, curtain.fill, 14), 6, '#3a0424'))
    .join('');
  const stars = [
    [118, 60, 13],
    [452, 48, 15],
    [92, 170, 9],
    [486, 176, 10],
  ].map(([x, y, size]) => polygon(starPoints(x, y, size, size / 3.4, 4), '#fffbe6'));
  return (
    [sky, curtain, lamp].map(({ define }) => define).join('') +
    clipped(
      rect(0, 0, WIDTH, HEIGHT, '#ffffff', 18),
      rect(0, 0, WIDTH, HEIGHT, sky.fill) +
        sunburst(MIDDLE, 130, 300, '#ffe9a0', 0.55, 18) +
        halo(MIDDLE, 130, 190, '#fff0a8', 1) +
        beams.join('') +
        confetti.join('') +
        stars.join('') +
        raised(drape, 8) +
        raised(`<g transform="translate(${WIDTH} 0) scale(-1 1)">${drape}</g>`, 8) +
        ellipse(MIDDLE, 268, 190, 26, '#4a0c4a', { 'fill-opacity': 0.5 }) +
        moulded(ellipse(MIDDLE, 256, 176, 24, '#e89a1c'), 5, '#6b2a00') +
        moulded(ellipse(MIDDLE, 248, 166, 20, '#ffe07a'), 4, '#a85a00'),
    )
  );
}

export const prizes = pictures('FPrizes', {
  FPrizes_Stage_png: picture(WIDTH, HEIGHT, stage),
  FPrizes_Gift_png: picture(260, 236, () =>
    raised(icon('wrapped-gift', 34, 22, 196) + icon('sparkles', 186, 0, 62) + icon('coin', 4, 158, 66), 8, '#4a0c3a'),
  ),
});
