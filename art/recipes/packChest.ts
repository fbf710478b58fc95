import { shade } from '../paint/colour.ts';
import { dice } from '../paint/iso.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  path,
  polygon,
  rect,
  starPoints,
  type Svg,
  times,
} from '../paint/svg.ts';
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

/** Its lid is off; a ribbon with a bow runs down at both sides of the button. */
function giftBox(colour: string, ribbon: string): Svg {
  const [left, width] = [MIDDLE - 256, 512];
  const dark = shade(colour, 0.4);
  const loop = (side: number): Svg =>
    path(`M0 0C${side * 12} -46 ${side * 76} -54 ${side * 74} -12C${side * 72} 16 ${side * 26} 14 0 0Z`, ribbon);
  const tail = (side: number): Svg =>
    path(`M0 -4L${side * 46} 44L${side * 20} 46L${-side * 4} 8Z`, shade(ribbon, 0.86));
  const tied = (x: number): Svg =>
    moulded(rect(x - 23, MOUTH + 30, 46, 160, ribbon), 5, dark) +
    raised(
      at(
        x,
        MOUTH + 34,
        moulded(tail(-1) + tail(1), 4, dark) +
          moulded(loop(-1) + loop(1), 6, dark) +
          moulded(circle(0, -3, 15, ribbon), 5, dark),
      ),
      4,
      dark,
    );
  return (
    raised(heap(), 3, dark, 0.5) +
    moulded(rect(left + 12, MOUTH + 30, width - 24, 170, colour, 12), 9, dark) +
    moulded(rect(left, MOUTH + 16, width, 34, shade(colour, 1.12), 10), 5, dark) +
    tied(left + 52) +
    tied(left + width - 52)
  );
}

/** From a fine shop: its handles stand up behind what it holds. */
function shoppingBag(colour: string): Svg {
  const dark = shade(colour, 0.36);
  const handle = path(
    `M${MIDDLE - 120} ${MOUTH + 30}C${MIDDLE - 116} ${MOUTH - 150} ${MIDDLE + 116} ${MOUTH - 150} ${MIDDLE + 120} ${MOUTH + 30}`,
    'none',
    {
      stroke: GOLD,
      'stroke-width': 15,
      'stroke-linecap': 'round',
    },
  );
  return (
    moulded(handle, 4, '#8a4a04') +
    raised(heap(), 3, dark, 0.5) +
    moulded(
      path(`M${MIDDLE - 250} ${MOUTH + 18}H${MIDDLE + 250}L${MIDDLE + 228} ${HEIGHT + 20}H${MIDDLE - 228}Z`, colour),
      10,
      dark,
    ) +
    moulded(rect(MIDDLE - 254, MOUTH + 14, 508, 22, GOLD, 7), 4, '#8a4a04')
  );
}

/** What a pack holds floats in the light over it, and the button lies on its front. */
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
  return (
    night.define +
    clipped(
      rect(0, 0, WIDTH, HEIGHT, '#ffffff', 20),
      rect(-60, -140, WIDTH + 120, HEIGHT + 280, night.fill) +
        sunburst(MIDDLE, MOUTH, 700, rays, 0.42, 18) +
        halo(MIDDLE, MOUTH - 20, 360, '#ffe08a', 1) +
        sparks +
        ellipse(MIDDLE, HEIGHT - 2, 310, 22, shade(dark, 0.5), { 'fill-opacity': 0.6 }) +
        pack(),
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
  { FPackSale_Open_png: picture(WIDTH, HEIGHT, () => treasure(RED, '#ffd0a0', () => giftBox('#3f8ff0', GOLD))) },
  scene,
);
export const packBag = pictures(
  'FPackBag',
  { FPackBag_Open_png: picture(WIDTH, HEIGHT, () => treasure(BLUE, '#c8f4ff', () => shoppingBag('#f0527a'))) },
  scene,
);
export const packParcel = pictures(
  'FPackParcel',
  {
    FPackParcel_Open_png: picture(WIDTH, HEIGHT, () =>
      treasure(ORANGE, '#fff0a8', () => giftBox('#8a54dc', '#ffd95e')),
    ),
  },
  scene,
);
