/*
 * Paints a red packet, shut or open, as strings of SVG with y running downwards. Both forms share
 * the seal, and later shapes cover earlier ones. The shut one also serves as an icon, scaled by
 * its full height with the dark edge below and shifted to sit in the middle of a square.
 */
import { shade } from './colour.ts';
import { icon } from './icon.ts';
import { luckyWord } from './luckyWords.ts';
import { at, circle, clipped, curve, path, rect, type Svg } from './svg.ts';

const [RED, GOLD] = ['#dc3341', '#ffd35c'];
/** A red packet is so wide, and 100 high. */
export const WIDE = 72;

const seal = (y: number): Svg =>
  circle(WIDE / 2, y + 1.5, 15, shade(GOLD, 0.72)) +
  circle(WIDE / 2, y, 15, GOLD) +
  circle(WIDE / 2, y, 12, '#ffe9a3') +
  at(WIDE / 2, y, luckyWord(0, 14, '#c4232f'));

/**
 * The flap is drawn twice, first darker and 2 lower as its shadow. Its curve runs from 26 towards
 * 62 and so reaches down to 44, where the seal sits.
 */
export const shutPacket = (): Svg =>
  rect(0, 3, WIDE, 100, shade(RED, 0.7), 7) +
  rect(0, 0, WIDE, 100, RED, 7) +
  path(`M0 7Q0 0 7 0H${WIDE - 7}Q${WIDE} 0 ${WIDE} 7V26Q${WIDE / 2} 62 0 26z`, shade(RED, 0.78), {
    transform: 'translate(0 2)',
  }) +
  path(`M0 7Q0 0 7 0H${WIDE - 7}Q${WIDE} 0 ${WIDE} 7V26Q${WIDE / 2} 62 0 26z`, shade(RED, 1.14)) +
  path(`M0 26Q${WIDE / 2} 62 ${WIDE} 26`, 'none', { stroke: GOLD, 'stroke-width': 1.6 }) +
  seal(44);

/** The flap is up, and gold rises out of the pocket. */
export const openPacket = (risen: number): Svg => {
  // `risen` goes from 0 to 1 and lifts flap and coins together. At 0 the highest coin starts at
  // 38, below the pocket's edge, and is hidden.
  const top = -24 * risen;
  const coins = [
    [6, 20, 26],
    [40, 20, 26],
    [20, 8, 32],
    [32, 30, 24],
    [14, 32, 24],
  ].map(([x, y, size]) => icon('coin', x, y + 30 - 44 * risen, size));
  // The coins lie between the flap and the pocket's front, so they seem to come out of it.
  return (
    path(curve`M0 16Q${WIDE / 2} ${2 * top - 10} ${WIDE} 16V30H0z`, shade(RED, 0.62)) +
    path(curve`M3 16Q${WIDE / 2} ${2 * top - 5} ${WIDE - 3} 16V30H3z`, shade(RED, 0.74)) +
    coins.join('') +
    path(`M0 14Q${WIDE / 2} 44 ${WIDE} 14V96Q${WIDE} 103 ${WIDE - 7} 103H7Q0 103 0 96z`, shade(RED, 0.7)) +
    clipped(
      path(`M0 14Q${WIDE / 2} 44 ${WIDE} 14V93Q${WIDE} 100 ${WIDE - 7} 100H7Q0 100 0 93z`, '#ffffff'),
      rect(0, 0, WIDE, 100, RED) + path(`M0 14Q${WIDE / 2} 44 ${WIDE} 14V22Q${WIDE / 2} 52 0 22z`, shade(RED, 1.16)),
    ) +
    path(`M0 14Q${WIDE / 2} 44 ${WIDE} 14`, 'none', { stroke: GOLD, 'stroke-width': 1.6 }) +
    seal(66)
  );
};

/** In place of an icon, in a square of this size. */
export const packetIcon = (x: number, y: number, size: number): Svg =>
  at(x + (size * (100 - WIDE)) / 200, y, shutPacket(), size / 104);
