import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { raised } from '../paint/moulded.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { clipped, gradient, polygon, rect, starPoints, type Svg, times } from '../paint/svg.ts';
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
const parcel = (): Svg => thing('violet-gift', 84, 176) + thing('money-bag', 582, 150);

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
const ORANGE = ['#ffb444', '#ea7420', '#8e3410'] as const;

// Each window shows one of them, so each is a sheet of its own.
export const packChest = pictures('FPackChest', {
  FPackChest_Open_png: picture(WIDTH, HEIGHT, () => treasure(VIOLET, '#f7b8ff', chest)),
});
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
export const packParcel = pictures(
  'FPackParcel',
  { FPackParcel_Open_png: picture(WIDTH, HEIGHT, () => treasure(ORANGE, '#fff0a8', parcel)) },
  scene,
);
