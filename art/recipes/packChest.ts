import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, clipped, gradient, type Point, polygon, rect, starPoints, type Svg, times } from '../paint/svg.ts';
import { goldDrift, openChest } from '../paint/treasure.ts';
import { picture, pictures } from '../recipe.ts';

const [WIDTH, HEIGHT] = [658, 640];
const MIDDLE = WIDTH / 2;
/** What a pack comes in stands here, at both sides of the button. */
const FOOT = HEIGHT - 14;

const thing = (name: string, middle: number, size: number): Svg =>
  icon(name, middle - size / 2, FOOT - size * 0.95, size);

const chest = (): Svg => openChest(2, FOOT - 156, 0.9) + thing('crown', 590, 116) + thing('gem-stone', 508, 70);
const sale = (): Svg => thing('wrapped-gift', 58, 112) + thing('shopping-bags', 604, 104);
const bag = (): Svg => thing('shopping-bags', 78, 144) + thing('money-bag', 580, 152);

/** A gift as wide as the window stands open: its prizes rise out of it, and the button lies on its front. */
function openGift(): Svg {
  const [light, ground, dark] = ['#ffc25a', '#f48d2a', '#cf4f1c'];
  const [rim, left, right] = [HEIGHT - 168, 30, WIDTH - 30];
  const night = gradient(
    [
      [0, light],
      [0.55, ground],
      [1, dark],
    ],
    'radial',
  );
  const beam = gradient([
    [0, '#fff3b8', 0],
    [1, '#fff3b8', 0.85],
  ]);
  const roll = dice(5);
  const scraps = times(34, (n) => {
    const [x, y] = [16 + roll() * 622, 10 + roll() * 420];
    const colour = ['#ffffff', '#ffe27a', '#ff8fb8', '#8fe3ff', '#b6f09a'][n % 5];
    return rect(x, y, 15, 8, colour, 2, {
      transform: `rotate(${Math.round(roll() * 180)} ${Math.round(x)} ${Math.round(y)})`,
      'fill-opacity': 0.85,
    });
  });
  const ribbon = (x: number): Svg =>
    rect(x, rim + 34, 58, 200, '#c97a10') +
    rect(x, rim + 34, 50, 200, '#ffcf4a') +
    rect(x + 6, rim + 34, 8, 200, '#fff3b8');
  const front =
    rect(left, rim + 30, right - left, 190, '#7a3fd0', 10) +
    ribbon(104) +
    ribbon(WIDTH - 162) +
    rect(left - 16, rim, right - left + 32, 44, '#9a62ea', 12);
  const inside: readonly Point[] = [
    [left + 26, rim - 34],
    [right - 26, rim - 34],
    [right + 6, rim + 8],
    [left - 6, rim + 8],
  ];
  return (
    night.define +
    beam.define +
    clipped(
      rect(0, 0, WIDTH, HEIGHT, '#ffffff', 20),
      rect(0, 0, WIDTH, HEIGHT, night.fill) +
        sunburst(MIDDLE, rim, 760, '#fff0a8', 0.5, 18) +
        polygon(
          [
            [-40, 0],
            [WIDTH + 40, 0],
            [right - 30, rim],
            [left + 30, rim],
          ],
          beam.fill,
        ) +
        scraps +
        polygon(inside, '#3a1270', { stroke: '#2b0f4a', 'stroke-width': 8, 'stroke-linejoin': 'round' }) +
        at(
          left + 22,
          0,
          goldDrift(right - left - 30, rim + 10, 26, (x) => 12 + 16 * Math.sin((x / 560) * Math.PI)),
        ) +
        rect(left - 21, rim - 5, right - left + 42, 54, '#2b0f4a', 15) +
        rect(left - 5, rim + 20, right - left + 10, 210, '#2b0f4a', 12) +
        moulded(front, 9, '#3a1270') +
        rect(left, rim + 44, right - left, 14, '#2b0f4a', 0, { 'fill-opacity': 0.3 }),
    )
  );
}

/** What a pack holds floats in the light over its treasure, and the button lies in the middle of that. */
function treasure([light, ground, dark]: readonly [string, string, string], rays: string, pack: () => Svg): Svg {
  const night = gradient(
    [
      [0, light],
      [0.55, ground],
      [1, dark],
    ],
    'radial',
  );
  const roll = dice(5);
  const sparks = times(26, () => {
    const [x, y, size] = [20 + roll() * 618, 14 + roll() * 420, 4 + roll() * 8];
    return polygon(starPoints(x, y, size, size / 3.2, 4), '#fff6cf', { 'fill-opacity': 0.75 });
  });
  const valley = (x: number): number => 14 + 56 * (Math.abs(x - MIDDLE) / MIDDLE) ** 1.6;
  return (
    night.define +
    clipped(
      rect(0, 0, WIDTH, HEIGHT, '#ffffff', 20),
      rect(-60, -140, WIDTH + 120, HEIGHT + 280, night.fill) +
        sunburst(MIDDLE, HEIGHT - 40, 800, rays, 0.42, 18) +
        halo(MIDDLE, HEIGHT - 100, 380, '#ffe08a', 1) +
        sparks +
        raised(goldDrift(WIDTH + 20, HEIGHT - 14, 72, valley), 4, dark) +
        raised(pack(), 7, dark) +
        goldDrift(WIDTH + 20, HEIGHT + 8, 0, () => 0),
    )
  );
}

const VIOLET = ['#a45be8', '#6a35b8', '#3a1d78'] as const;
const RED = ['#ff7a5c', '#d8324a', '#7c1238'] as const;
const BLUE = ['#49b8f5', '#2070d0', '#123a86'] as const;

// Each window shows one of them, so each is a sheet of its own.
export const packChest = pictures(
  'FPackChest',
  {
    FPackChest_Open_png: picture(WIDTH, HEIGHT, () => treasure(VIOLET, '#f7b8ff', chest)),
  },
  { gray: false },
);
const scene = { scale: 1.5, gray: false, soft: true } as const;

export const packSale = pictures(
  'FPackSale',
  { FPackSale_Open_png: picture(WIDTH, HEIGHT, () => treasure(RED, '#ffd0a0', sale)) },
  scene,
);
export const packBag = pictures(
  'FPackBag',
  { FPackBag_Open_png: picture(WIDTH, HEIGHT, () => treasure(BLUE, '#c8f4ff', bag)) },
  scene,
);
export const packParcel = pictures('FPackParcel', { FPackParcel_Open_png: picture(WIDTH, HEIGHT, openGift) }, scene);
