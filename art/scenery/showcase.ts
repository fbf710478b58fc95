import { glowing, stand } from './clanRooms.ts';
import { mix, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { sunburst } from '../paint/sunburst.ts';
import { blurred, clipped, ellipse, gradient, rect, type Svg } from '../paint/svg.ts';

// The plates of long lists: each shows at its right what it leads to, lit on a stand before a far town. The left is
// darker, for light letters.

const CORNER = 18;

/** A plate with a thick lower edge. What is drawn on it stays within its corners. */
export function litPlate(width: number, height: number, colour: string, drawn: Svg): Svg {
  const ground = gradient(
    [
      [0, shade(colour, 0.66)],
      [0.45, shade(colour, 0.9)],
      [1, shade(colour, 1.3)],
    ],
    'right',
  );
  const edge = gradient([
    [0, '#ffffff', 0.55],
    [0.1, '#ffffff', 0],
  ]);
  return (
    ground.define +
    edge.define +
    rect(0, 0, width, height, shade(colour, 0.48), CORNER) +
    clipped(rect(0, 0, width, height - 7, '#ffffff', CORNER), rect(0, 0, width, height, ground.fill) + drawn) +
    rect(1.5, 1.5, width - 3, height - 10, 'none', CORNER - 1.5, { stroke: edge.fill, 'stroke-width': 3 })
  );
}

/** Light from behind the thing, and a town in two rows along the foot. */
export function farTown(width: number, height: number, colour: string, middle: number, ground = height): Svg {
  const roll = dice(width + height);
  const row = (tall: number, paint: string, lamp: number): Svg => {
    const line = lamp ? { stroke: shade(colour, 0.32), 'stroke-width': 3 } : {};
    let houses = '';
    for (let x = -10; x < width;) {
      const [wide, high] = [26 + roll() * 22, tall * (0.45 + roll() * 0.55)];
      houses +=
        rect(x, ground - high, wide, high + 20, paint, 3, line) +
        rect(x + 2, ground - high + 2, wide - 4, 3, '#ffffff', 1.5, { 'fill-opacity': 0.3 });
      for (let y = ground - high + 8; y < ground - 10; y += 13)
        for (let at = x + 6; at < x + wide - 8; at += 11)
          if (roll() < lamp) houses += rect(at, y, 5, 7, '#ffe9a8', 1, { 'fill-opacity': 0.55 });
      x += wide + 2 + roll() * 8;
    }
    return houses;
  };
  const night = shade(colour, 0.4);
  const veil = gradient(
    [
      [0, night, 0.6],
      [0.5, night, 0.36],
      [0.72, night, 0],
    ],
    'right',
  );
  return (
    sunburst(middle, height * 0.42, 520, '#fff2c8', 0.5, 24) +
    glowing(middle, height * 0.42, 200, height * 0.9, '#fff2c8', 0.85) +
    row(height * 0.56, mix(colour, '#ffffff', 0.12), 0) +
    row(height * 0.34, shade(colour, 0.62), 0.3) +
    veil.define +
    rect(0, 0, width, height, veil.fill)
  );
}

/** One thing in front, larger than those at its shoulders, on a stand at x and y. */
const trio = (x: number, y: number, size: number, colour: string, things: readonly string[]): Svg => {
  const [front, left, right] = things;
  const small = size * 0.62;
  return (
    stand(x, y, size * 0.78, colour) +
    (left ? icon(left, x - size * 0.87, y - small * 1.12, small) : '') +
    (right ? icon(right, x + size * 0.82 - small, y - small * 1.12, small) : '') +
    blurred(ellipse(x + 4, y + 1, size * 0.42, size * 0.07, '#000000', { 'fill-opacity': 0.5 }), 3) +
    icon(front, x - size / 2, y - size * 0.95, size)
  );
};

/** The plate of one entry, with its things. A line of words may run along its foot. */
export function showcase(width: number, height: number, colour: string, things: readonly string[]): Svg {
  const [middle, size, band] = [width - 94, height * 0.62, 50];
  const night = shade(colour, 0.3);
  const shadow = gradient(
    [
      [0, night, 0.7],
      [0.72, night, 0.7],
      [1, night, 0.2],
    ],
    'right',
  );
  return litPlate(
    width,
    height,
    colour,
    farTown(width, height, colour, middle, height - 30) +
      rect(0, height - 34, width, 34, shade(colour, 0.5)) +
      trio(middle, height - 50, size, shade(colour, 0.85), things) +
      shadow.define +
      rect(0, height - band, width, band, shadow.fill),
  );
}
