import { shade } from '../paint/colour.ts';
import { dice } from '../paint/iso.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { clipped, ellipse, gradient, path, polygon, rect, starPoints, type Svg, times } from '../paint/svg.ts';
import { coinFace } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const [WIDTH, HEIGHT] = [658, 640];
const [GOLD, WOOD] = ['#ffc53d', '#c4702c'];
/** The chest's mouth, and its front. */
const [MIDDLE, MOUTH] = [WIDTH / 2, 528];

/** Coins and stones, heaped up to the mouth's edge. */
function heap(): Svg {
  const coins = times(39, (n) => {
    const [row, place] = [Math.floor(n / 13), n % 13];
    const x = MIDDLE - 214 + place * 31 + (row % 2) * 15;
    const rise = 40 * Math.cos(((x + 19 - MIDDLE) / 225) * (Math.PI / 2));
    return coinFace(x, MOUTH + 4 - rise * (1 - row * 0.42) - (place % 3) * 4, 38, GOLD, '');
  });
  const gem = (x: number, y: number, colour: string): Svg =>
    moulded(
      polygon(
        [
          [x - 16, y],
          [x - 8, y - 12],
          [x + 8, y - 12],
          [x + 16, y],
          [x, y + 18],
        ],
        colour,
      ),
      4,
      '#2a0a4a',
    );
  return (
    coins +
    gem(MIDDLE - 96, MOUTH - 12, '#f0527a') +
    gem(MIDDLE + 18, MOUTH - 26, '#4ab4f5') +
    gem(MIDDLE + 128, MOUTH - 6, '#5fd08a')
  );
}

function chest(): Svg {
  const [left, width] = [MIDDLE - 236, 472];
  const band = (x: number, top: number, high: number): Svg => moulded(rect(x, top, 34, high, GOLD, 4), 4, '#8a4a04');
  return (
    // The lid, thrown back, and its lining.
    moulded(
      path(
        `M${left + 16} ${MOUTH}C${left + 4} ${MOUTH - 78} ${left + width - 4} ${MOUTH - 78} ${left + width - 16} ${MOUTH}Z`,
        shade(WOOD, 0.8),
      ),
      7,
      '#3a1604',
    ) +
    path(
      `M${left + 44} ${MOUTH}C${left + 40} ${MOUTH - 56} ${left + width - 40} ${MOUTH - 56} ${left + width - 44} ${MOUTH}Z`,
      '#7a1f3f',
    ) +
    raised(heap(), 3, '#3a1604', 0.5) +
    moulded(rect(left, MOUTH + 20, width, 170, WOOD, 18), 8, '#3a1604') +
    rect(left + 10, MOUTH + 66, width - 20, 4, shade(WOOD, 0.66)) +
    rect(left + 10, MOUTH + 104, width - 20, 4, shade(WOOD, 0.66)) +
    moulded(rect(left - 8, MOUTH + 12, width + 16, 24, GOLD, 8), 4, '#8a4a04') +
    band(left + 38, MOUTH + 34, 150) +
    band(left + width - 72, MOUTH + 34, 150)
  );
}

/** What a pack holds floats in the light over an open chest; the button lies on its front. */
function treasure(): Svg {
  const night = gradient(
    [
      [0, '#a45be8'],
      [0.55, '#6a35b8'],
      [1, '#3a1d78'],
    ],
    'radial',
  );
  const roll = dice(5);
  const sparks = times(26, () => {
    const [x, y, size] = [20 + roll() * 618, 14 + roll() * 420, 4 + roll() * 8];
    return polygon(starPoints(x, y, size, size / 3.2, 4), '#fff6cf', { 'fill-opacity': 0.75 });
  });
  return (
    night.define +
    clipped(
      rect(0, 0, WIDTH, HEIGHT, '#ffffff', 20),
      rect(-60, -140, WIDTH + 120, HEIGHT + 280, night.fill) +
        sunburst(MIDDLE, MOUTH, 700, '#f7b8ff', 0.42, 18) +
        halo(MIDDLE, MOUTH - 20, 360, '#ffe08a', 1) +
        sparks +
        ellipse(MIDDLE, HEIGHT - 2, 310, 22, '#1d0c48', { 'fill-opacity': 0.6 }) +
        chest(),
    )
  );
}

export const packChest = pictures('FPackChest', {
  FPackChest_Open_png: picture(WIDTH, HEIGHT, treasure),
});
