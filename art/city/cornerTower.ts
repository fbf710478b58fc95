/*
 * Draws a round tower in pieces that are stacked by the caller: one with the shop's door, plain
 * storeys, and a top. Each piece stands about x = 0 with its foot at y = 0 and grows upwards into
 * negative y. Walls, window panes and bands all come from one helper, which cuts a piece of the
 * curved wall between two angles. Details are drawn after the wall at slightly larger radii, so
 * their order decides what is seen.
 */
import { icon } from '../paint/icon.ts';
import { shade } from '../paint/colour.ts';
import { LEFT, LINE, lined, RIGHT, type Side } from './house.ts';
import { SLOPE } from '../paint/iso.ts';
import { circle, curve, ellipse, path, rect, stroke, times, type Svg } from '../paint/svg.ts';

/** A round tower at the corner of a shop, of plaster with a pointed roof or of glass with a flat one. */
export interface Tower {
  r: number;
  /** Of the walls, and of all that frames them. */
  colour: string;
  accent: string;
  isGlass: boolean;
}

const white = '#ffffff';

/** From the left edge over the front to the right one, as the sun meets it. */
const tones = [1.08, 1.2, 1.12, 0.98, 0.82, 0.7];

/** A stretch of the round wall between two angles; 180 degrees is its left edge, 0 its right one. */
function stretch(r: number, high: number, from: number, to: number, fill: string, base = 0): Svg {
  // The first angle must be the larger one, since the arcs run from left to right. At 90 degrees
  // the sine is 1, which is the point nearest the viewer and lowest in the picture.
  const [a, b] = [from, to].map((angle) => (angle * Math.PI) / 180);
  const ry = r * SLOPE;
  const [x0, x1, y0, y1] = [Math.cos(a) * r, Math.cos(b) * r, Math.sin(a) * ry - base, Math.sin(b) * ry - base];
  return path(
    curve`M${x0} ${y0}v${-high}A${r} ${ry} 0 0 0 ${x1} ${y1 - high}v${high}A${r} ${ry} 0 0 1 ${x0} ${y0}z`,
    fill,
  );
}

function wall({ r, colour }: Tower, high: number): Svg {
  // Drawn before the slices, which cover the inner half of the line and leave about 1.8 of it
  // outside the wall.
  const edge = (x: number): Svg =>
    stroke(
      [
        [x, 0],
        [x, -high],
      ],
      LINE,
      3.6,
    );
  // Each slice is 31 degrees wide but starts 30 after the last, so neighbours overlap by one and
  // no seam shows. The last would end at -1 and is held at 0. There must be six tones to fill the
  // half circle.
  const slices = tones.map((tone, n) =>
    stretch(
      r,
      high,
      180 - n * 30,
      Math.max(0, 149 - n * 30),
      n > 3 ? RIGHT.tint(shade(colour, tone + 0.3)) : shade(colour, tone),
    ),
  );
  return edge(-r) + edge(r) + slices.join('');
}

/** Once around it, as thick as `high`. */
const band = ({ r }: Tower, z: number, high: number, colour: string, more = 1.6): Svg =>
  stretch(r + more, high, 180, 62, LEFT.tint(colour), z) + stretch(r + more, high, 62, 0, RIGHT.tint(colour), z);

/** With the shop's door, and its sign over it. */
export function towerDoor(tower: Tower, high: number, thing: string): Svg {
  const { r, accent } = tower;
  const front = r * SLOPE;
  // The door leaves are 10 shorter than the door, so the storey has to be higher than 29.
  const [wide, tall] = [r * 0.92, high - 19];
  const top = front - tall;
  const leaf = (x: number, fill: string): Svg => rect(x, top + 5, wide / 2 - 3, tall - 10, fill, 1.4);
  // The frame is 3 degrees wider on each side and 2 higher above and below than the pane. At 146
  // and 34 degrees the frames end at 129 and 51, clear of the door, whose edges lie near 117 and
  // 63.
  const show = (angle: number, half: number, fill: string): Svg =>
    stretch(r + 0.4, high * 0.5, angle + half + 3, angle - half - 3, white, high * 0.16) +
    stretch(r + 0.6, high * 0.5 - 4, angle + half, angle - half, fill, high * 0.16 + 2);
  return (
    wall(tower, high) +
    show(146, 14, '#ffe39a') +
    show(34, 14, '#f2b65a') +
    rect(-wide / 2 - 2.4, top - 2.4, wide + 4.8, tall + 2.4, white, 3) +
    rect(-wide / 2, top, wide, tall, accent, 2) +
    leaf(-wide / 2 + 2, '#fff0bf') +
    leaf(1, '#ffd97a') +
    band(tower, high - 4, 4, white) +
    circle(0, front - high + 10, 11.6, LINE) +
    circle(0, front - high + 10, 10.2, white) +
    icon(thing, -8, front - high + 2, 16)
  );
}

/** A storey of it. */
export function towerStorey(tower: Tower, high: number): Svg {
  const { r, accent, isGlass } = tower;
  if (isGlass) {
    // A radius of 54 gives 9 panes of 20 degrees.
    const count = Math.max(4, Math.round(r / 6));
    const panes = times(count, (n) => {
      const [from, to] = [180 - (n * 180) / count, 180 - ((n + 1) * 180) / count];
      const part = (n + 0.5) / count;
      // Chosen by the middle of the pane. Of 9 panes the first two are glass of the left side, two
      // shine, two are blue and the last three belong to the right side.
      const fill = part < 0.2 ? LEFT.glass : part < 0.45 ? LEFT.shine : part < 0.72 ? '#7cc6f4' : RIGHT.glass;
      // Drawing 2 degrees in from both ends leaves a bar of 4 degrees of wall between panes.
      return stretch(r + 0.5, high * 0.8, from - 2, to + 2, fill, high * 0.06);
    });
    return wall(tower, high) + panes + band(tower, high - 3, 3, accent, 1);
  }
  // The frame reaches from 0.16 to 0.78 of the height and the glass from 0.22 to 0.72, which
  // leaves an even rim.
  const pane = (angle: number, half: number, { glass, shine }: Side): Svg =>
    stretch(r + 0.3, high * 0.62, angle + half + 4, angle - half - 4, white, high * 0.16) +
    stretch(r + 0.5, high * 0.5, angle + half, angle - half, glass, high * 0.22) +
    stretch(r + 0.6, high * 0.5, angle + half * 0.5, angle - half * 0.1, shine, high * 0.22);
  return (
    wall(tower, high) +
    pane(146, 13, LEFT) +
    pane(90, 17, LEFT) +
    pane(34, 13, RIGHT) +
    band(tower, high - 3, 3, white, 1)
  );
}

/** What it ends in, above the eaves of the house. */
export function towerTop(tower: Tower, high: number): Svg {
  const { r, accent, isGlass } = tower;
  const eaves = r + 5;
  const ry = eaves * SLOPE;
  const body = towerStorey(tower, high);
  if (isGlass)
    return (
      body +
      lined(band(tower, high, 6, accent, 4) + ellipse(0, -high - 6, r + 4, (r + 4) * SLOPE, shade(accent, 1.3))) +
      ellipse(0, -high - 6, r - 1, (r - 1) * SLOPE, '#b8e58a') +
      ellipse(-r * 0.2, -high - 7.5, r * 0.4, r * 0.2, '#d5f2a6')
    );
  const rise = r * 1.25;
  // Both ends are shares of the eaves' half width, from -1 to 1. The root finds how far the rim
  // comes forward there: at 0.6 it is 0.8 of its depth. The control points at 0.42 pull the sides
  // inwards, so the roof flares at the eaves.
  const cone = (from: number, to: number, fill: string): Svg =>
    path(
      curve`M${from * eaves} ${-high + Math.sqrt(1 - from * from) * ry}Q${from * eaves * 0.42} ${-high - rise * 0.42} 0 ${-high - rise}Q${to * eaves * 0.42} ${-high - rise * 0.42} ${to * eaves} ${-high + Math.sqrt(1 - to * to) * ry}A${eaves} ${ry} 0 0 1 ${from * eaves} ${-high + Math.sqrt(1 - from * from) * ry}z`,
      fill,
    );
  // The light and dark strips stay outside the outlined group, so they colour the cone without
  // lines of their own.
  return (
    body +
    lined(
      cone(-1, 1, accent) +
        rect(-1.4, -high - rise - 8, 2.8, 9, '#e0a63a') +
        circle(0, -high - rise - 9, 3.4, '#ffd867'),
    ) +
    cone(-0.92, -0.3, shade(accent, 1.32)) +
    cone(0.34, 1, RIGHT.tint(shade(accent, 1.12))) +
    circle(-1, -high - rise - 10, 1.2, white)
  );
}
