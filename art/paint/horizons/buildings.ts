/*
 * Builds houses, shops, towers and stalls as SVG strings from a middle x, a foot line and a size;
 * y grows downwards, so a top is the foot minus the height. Parts are joined from back to front,
 * because later ones cover earlier ones. The house and the stall share the same awning. The
 * skyline differs: it fills the whole width of the Air and takes its sizes, gaps and lights from
 * the Air's dice, while the rest use no dice.
 */
import { shade } from '../colour.ts';
import { icon } from '../icon.ts';
import { faced } from '../places.ts';
import { circle, path, rect, type Svg } from '../svg.ts';
import { facet, shadowed, outlined, shape, type Air } from './basics.ts';

/** A far town: only its shapes, and light in some windows. */
export function skyline(
  { wide, roll }: Air,
  foot: number,
  low: number,
  high: number,
  colour: string,
  lamps?: string,
): Svg {
  let row = '';
  // Starts left of the edge so that the row looks cut off, not begun; the last block may stick out
  // on the right. The body itself moves x on, by the block's width and a gap of 1 to 6.
  for (let x = -14; x < wide;) {
    const [width, tall] = [30 + roll() * 30, low + roll() * (high - low)];
    row += faced(colour, 'right', (fill) => rect(x, foot - tall, width, tall + 9, fill, 3), 0.88);
    if (roll() < 0.4) row += rect(x + width / 2 - 1, foot - tall - 12, 2, 12, colour);
    // A block 40 wide has room for three columns, at 6, 16 and 26; a little under half of the
    // windows are lit.
    if (lamps)
      for (let y = foot - tall + 9; y < foot - 8; y += 13)
        for (let at = x + 6; at < x + width - 8; at += 10)
          if (roll() < 0.45) row += rect(at, y, 5, 7, lamps, 1, { 'fill-opacity': 0.7 });
    x += width + 1 + roll() * 5;
  }
  return row;
}

/**
 * Goods or an awning turn the ground floor into a shop, which takes the place of the door.
 */
export interface Front {
  roof?: 'flat' | 'gable' | 'dome' | 'steep';
  roofColour?: string;
  awning?: string;
  /** A thing of the icon set above the door. */
  sign?: string;
  /** What lies in the shop's window. */
  goods?: readonly string[];
  glass?: string;
  /** Rows of windows; as many as there is room for, unless said. */
  rows?: number;
}

/** A cloth with stripes over a shop's window. */
export function awning(x: number, top: number, wide: number, high: number, colour: string): Svg {
  // The | 1 makes the count odd, so that both ends have the cloth's colour: 66 wide gives 6, then
  // 7 stripes.
  const count = Math.max(5, Math.round(wide / 11) | 1);
  const step = wide / count;
  return (
    Array.from({ length: count }, (_, n) => {
      // Neighbours overlap by 0.4 so that no gap shows; the half circles hang half a stripe below
      // the cloth.
      const [from, fill] = [x - wide / 2 + n * step, n % 2 ? '#ffffff' : colour];
      return (
        rect(from, top, step + 0.4, high, fill) +
        path(`M${from} ${top + high}a${step / 2} ${step / 2} 0 0 0 ${step} 0Z`, shade(fill, 0.86))
      );
    }).join('') + rect(x - wide / 2 - 1, top - 2, wide + 2, 4, shade(colour, 0.8), 2)
  );
}

/** A house seen from the street, with its side in the shade. */
export function house(x: number, foot: number, wide: number, high: number, colour: string, more: Front = {}): Svg {
  const { roof = 'flat', roofColour = shade(colour, 0.7), sign, goods, glass = '#bfe6fa' } = more;
  const [left, top, deep] = [x - wide / 2, foot - high, Math.min(14, wide * 0.14)];
  // Also the switch between the two ground floors: 0 means a door. A house 84 high gets a shop of
  // 38.6; from 87 on it stays at 40.
  const shop = goods || more.awning ? Math.min(40, high * 0.46) : 0;
  const columns = Math.max(1, Math.floor((wide - 8) / 17));
  // A given 0 is kept by ?? and leaves the wall blank. Without it, a house 104 high with no shop
  // gets floor(94 / 21) = 4 rows.
  const [rows, pitch] = [more.rows ?? Math.floor((high - shop - 10) / 21), (wide - 10) / columns];
  let windows = '';
  for (let row = 0; row < rows; row++)
    for (let column = 0; column < columns; column++) {
      const [wx, wy] = [left + 5 + pitch * (column + 0.5) - 5.5, top + 10 + row * 21];
      // A window is lit where row and column differ by 0 or a multiple of 4, so the lights run
      // down a diagonal: row 1, column 1 gives 8 % 4 = 0.
      windows +=
        rect(wx - 1.5, wy - 1.5, 14, 16, shade(colour, 1.55), 2.5) +
        rect(wx, wy, 11, 13, (row * 5 + column * 3) % 4 ? glass : '#ffe28a', 1.5) +
        path(`M${wx} ${wy + 9}L${wx + 8} ${wy}H${wx + 11}L${wx} ${wy + 13}Z`, '#ffffff', { 'fill-opacity': 0.35 });
    }
  // The four roofs are built and one is taken by its name, so a new kind needs a key both here and
  // in Front. Roofs come on top of the given height: a gable on a house 74 wide adds 34.
  const above = {
    flat:
      rect(left - 3, top - 5, wide + deep + 5, 8, shade(colour, 1.5), 3) +
      rect(left - 3, top + 1, wide + 4, 2.5, shade(colour, 0.7)),
    gable:
      path(
        `M${left + wide} ${top}L${x} ${top - wide * 0.42}L${x + deep} ${top - wide * 0.42}L${left + wide + deep + 5} ${top}Z`,
        shade(roofColour, 0.72),
      ) +
      faced(
        roofColour,
        'down',
        (fill) => facet(fill, left - 6, top + 2, x, top - wide * 0.46, left + wide + 6, top + 2),
        0.86,
      ) +
      circle(x, top - wide * 0.17, wide * 0.075, '#fff7e0'),
    steep:
      faced(roofColour, 'right', (fill) =>
        path(
          `M${left - 4} ${top + 2}L${left + wide * 0.2} ${top - 24}L${left + wide * 0.82} ${top - 24}L${left + wide + 4} ${top + 2}Z`,
          fill,
        ),
      ) + rect(left + wide * 0.66, top - 34, 9, 18, shade(colour, 0.8)),
    dome:
      shape(
        roofColour,
        'right',
        `M${left + 4} ${top}A${wide / 2 - 4} ${wide * 0.44} 0 0 1 ${left + wide - 4} ${top}Z`,
        0.62,
      ) +
      rect(x - 1.5, top - wide * 0.44 - 14, 3, 15, '#ffd45c') +
      circle(x, top - wide * 0.44 - 14, 4, '#ffd45c') +
      rect(left - 2, top - 4, wide + 4, 7, shade(colour, 1.5), 3),
  }[roof];
  const door =
    rect(x - 8, foot - 25, 16, 25, '#7a4a34', 3) +
    rect(x - 5.5, foot - 22, 11, 11, glass, 2) +
    circle(x + 5, foot - 9, 1.5, '#ffd45c');
  const size = Math.min(24, shop * 0.56);
  // Put together for every house but shown only with a shop, since without one its height would be
  // negative. The goods stand on the window's lower edge, 6 above the foot, each in the middle of
  // an equal share.
  const windowed =
    rect(left + 5, foot - shop + 8, wide - 10, shop - 12, '#ffffff', 3) +
    faced('#ffdf9a', 'down', (fill) => rect(left + 7, foot - shop + 10, wide - 14, shop - 16, fill, 2), 0.8) +
    (goods ?? [])
      .map((thing, n, all) =>
        icon(thing, left + 7 + ((n + 0.5) * (wide - 14)) / all.length - size / 2, foot - size - 6, size),
      )
      .join('');
  // The side begins 1 unit under the front, so that no gap shows between them. The sign comes
  // last, as it lies over the wall and its windows.
  return (
    shadowed(x + 8, foot, wide * 0.62) +
    path(
      `M${left + wide - 1} ${top}L${left + wide + deep} ${top + 3}L${left + wide + deep} ${foot - 2}L${left + wide - 1} ${foot}Z`,
      shade(colour, 0.62),
    ) +
    faced(colour, 'right', (fill) => rect(left, top, wide, high, fill, 2), 0.9) +
    windows +
    above +
    (shop ? windowed + awning(x, foot - shop - 3, wide + 6, 11, more.awning ?? '#f0647a') : door) +
    (sign
      ? circle(x, foot - shop - 18, 15, shade(colour, 0.6)) +
        circle(x, foot - shop - 18, 13, '#ffffff') +
        icon(sign, x - 10, foot - shop - 28, 20)
      : '')
  );
}

/** A glass tower, as companies like them. */
export function glassTower(x: number, foot: number, wide: number, high: number, colour: string): Svg {
  const [left, top, deep] = [x - wide / 2, foot - high, wide * 0.24];
  const lines = Array.from({ length: Math.floor(high / 13) }, (_, n) =>
    rect(left, top + 6 + n * 13, wide, 1.6, shade(colour, 1.5)),
  );
  const panes = Array.from({ length: Math.floor(wide / 13) }, (_, n) =>
    rect(left + (n + 1) * 13 - 1, top, 1.4, high, shade(colour, 1.3)),
  );
  // The white band climbs to the right like a reflection: its upper edge on a tower 146 high goes
  // from 76 to 20 below the top.
  return (
    shadowed(x + 8, foot, wide * 0.7) +
    path(
      `M${left + wide} ${top}L${left + wide + deep} ${top + wide * 0.2}L${left + wide + deep} ${foot - 2}L${left + wide} ${foot}Z`,
      shade(colour, 0.62),
    ) +
    faced(colour, 'right', (fill) => rect(left, top, wide, high, fill, 2), 0.92) +
    lines.join('') +
    panes.join('') +
    path(
      `M${left} ${top + high * 0.52}L${left + wide} ${top + high * 0.14}L${left + wide} ${top + high * 0.32}L${left} ${top + high * 0.7}Z`,
      '#ffffff',
      { 'fill-opacity': 0.3 },
    ) +
    rect(left - 2, top - 4, wide + 4, 6, '#ffffff', 2)
  );
}

/** A market stall: counter, goods and cloth. */
export const stall = (x: number, foot: number, wide: number, colour: string, goods: readonly string[]): Svg => {
  const [high, size] = [wide * 0.92, wide * 0.3];
  const post = (side: number): Svg => rect(x + side * wide * 0.46 - 2, foot - high, 4, high, '#a9764c', 1);
  // Goods are drawn before the counter, which hides their lower ends: on a stall 100 wide they
  // reach down to 32 above the foot, and the counter's top is at 40.
  return outlined(
    shadowed(x, foot, wide * 0.62) +
      post(-1) +
      post(1) +
      goods
        .map((thing, n) =>
          icon(
            thing,
            x + ((n + 0.5) / goods.length - 0.5) * wide * 0.92 - size / 2,
            foot - wide * 0.36 - size * 0.86,
            size,
          ),
        )
        .join('') +
      faced('#d9a066', 'right', (fill) => rect(x - wide / 2, foot - wide * 0.38, wide, wide * 0.38, fill, 3), 0.74) +
      rect(x - wide / 2 - 2, foot - wide * 0.4, wide + 4, 5, '#f2cb92', 2) +
      [0.33, 0.67]
        .map((part) => rect(x - wide / 2 + wide * part, foot - wide * 0.34, 1.5, wide * 0.32, '#a9764c'))
        .join('') +
      awning(x, foot - high, wide + 10, wide * 0.2, colour),
  );
};
