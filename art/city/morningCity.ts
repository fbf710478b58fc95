import { city, cityDecorations } from '../../src/core/platform/mapLayout.ts';
import { tourBoat, turned } from './boats.ts';
import { CITY, cityGround } from './cityGround.ts';
import { dice } from '../paint/iso.ts';
import { cloud } from '../paint/skyline.ts';
import { shopBottom, shopRoof, shopStorey, type Shop } from './shops.ts';
import { BLOCK } from './streetPlan.ts';
import { at, circle, gradient, group, rect, type Svg } from '../paint/svg.ts';
import { trades } from './trades.ts';

/** A part of the city by its upper left corner, and how large it is shown. */
interface View {
  x: number;
  y: number;
  scale: number;
  /** Plots that stay lawns, by their place among the city's points. */
  lawns?: readonly number[];
}

/** What greets the player. No roof looks out from behind the buttons. */
const VIEW: View = { x: 2980, y: 1690, scale: 0.8, lawns: [27, 107] };

/**
 * The player's future city: early light from the top left, mist where the name stands, and streets that come alive
 * towards the front.
 */
export const morningCity = (width: number, height: number): Svg => cityFrom(VIEW, width, height) + air(width, height);

/** The city as it will be once it is built. */
export function cityFrom({ x, y, scale, lawns = [] }: View, width: number, height: number): Svg {
  const [wide, high] = [width / scale, height / scale];
  const roll = dice(24);
  const seen: { y: number; draw: Svg }[] = [];
  for (const [n, [left, top]] of city.points.entries()) {
    const [type, storeys, isFree] = [1001 + ((n * 3 + 12) % 40), Math.floor(roll() * 6), roll() < 0.16];
    if (isFree || lawns.includes(n) || !trades[type]) continue;
    for (const dx of [-CITY[0], 0, CITY[0]]) {
      for (const dy of [-CITY[1], 0, CITY[1]]) {
        const [px, py] = [left + dx, top + dy];
        const isSeen = px > x - BLOCK && px < x + wide + BLOCK && py > y - BLOCK && py < y + high + 400;
        if (isSeen) seen.push({ y: py, draw: at(px - BLOCK, py, shopOf(type, storeys)) });
      }
    }
  }
  for (const [px, py, name] of cityDecorations) {
    if (name.startsWith('Boat'))
      seen.push({
        y: py,
        draw: at(
          px,
          py,
          turned(() => tourBoat('#f0647a')),
        ),
      });
  }
  seen.sort((a, b) => a.y - b.y);
  return group(
    cityGround().within(x, y, wide, high) + seen.map(({ draw }) => draw).join(''),
    `scale(${scale}) translate(${-x} ${-y})`,
  );
}

function shopOf(type: number, storeys: number): Svg {
  const shop: Shop = { type, size: 3, side: BLOCK, ground: 49, storey: 37.5 };
  let draw = shopBottom(shop);
  for (let n = 0; n < storeys; n++) draw += at(0, -shop.ground - n * shop.storey, shopStorey(shop));
  return draw + at(0, -shop.ground - storeys * shop.storey, shopRoof(shop));
}

/** Mist above, for the name; the sun's warmth from the left; evening blue below, for the small print. */
function air(width: number, height: number): Svg {
  const mist = gradient([
    [0, '#4fb6f5', 1],
    [0.1, '#8fd8fc', 0.94],
    [0.18, '#c9eefe', 0.72],
    [0.27, '#eefaff', 0.24],
    [0.35, '#eefaff', 0],
    [0.7, '#123060', 0],
    [0.84, '#123060', 0.58],
    [1, '#123060', 0.88],
  ]);
  const sun = gradient(
    [
      [0, '#fffbe8', 1],
      [0.16, '#fff0c4', 0.8],
      [0.5, '#ffe2a4', 0.26],
      [1, '#ffe2a4', 0],
    ],
    'radial',
  );
  const clouds = (
    [
      [0.06, 0.25, 0.7],
      [0.95, 0.14, 1],
    ] as const
  ).map(([x, y, size]) => group(at(width * x, height * y, cloud(), size * 1.25), undefined, { opacity: 0.82 }));
  return (
    mist.define +
    sun.define +
    rect(0, 0, width, height, mist.fill) +
    circle(width * 0.16, height * 0.1, width * 0.75, sun.fill) +
    clouds.join('')
  );
}
