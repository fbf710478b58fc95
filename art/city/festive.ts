/*
 * Draws animated figures as SVG, with moment as the phase of a loop. Sine waves with a period of 1
 * drive the movement, so the last frame joins the first; whatever multiplies moment has to be a
 * whole number to keep that true. Offsets added to moment make limbs and bearers move out of step.
 * Parts are joined from back to front, and since y grows downward, a negative offset lifts a part.
 */
import type { Heading } from './car.ts';
import { shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { onGround, shadow, SLOPE } from '../paint/iso.ts';
import { facingLeft, passerby } from './passersby.ts';
import { circle, curve, ellipse, group, path, rect, stroke, type Point, type Svg } from '../paint/svg.ts';

// Figures of the town's feasts, a gull, and land under the sea; `moment` runs from 0 to 1 and round again.

const wave = (moment: number): number => Math.sin(moment * 2 * Math.PI);
/**
 * Shared by the dragon, the lion and the god of wealth, so a change shows in all three.
 */
const gold = '#ffd35c';

const dancer = { top: '#ffc53d', legs: '#d24a3c', hair: '#2f2a2a', skin: '#f3c9a5', wears: 'cap' } as const;

/** A paper dragon on poles, carried by five; its head goes first, to the left. */
export function dragon(heading: Extract<Heading, 'Down' | 'Left'>, moment: number): Svg {
  // The slope's sign sets the direction: with Down the head, at negative x, lies lower on the
  // screen than the tail, with Left it lies higher.
  const ground = (x: number): number => x * (heading === 'Down' ? -SLOPE : SLOPE);
  // The 21 points run from x = -70 at the head to 78 at the tail. Adding n / 10 puts two full
  // waves along the body, and they travel towards the head as moment grows.
  const spine = Array.from({ length: 21 }, (_, n): Point => {
    const x = n * 7.4 - 70;
    return [x, ground(x) - 44 + 9 * wave(moment + n / 10)];
  });
  // Bearers stand five points apart, which is half a wave, so when one pole is high its neighbours
  // are low. The poles take their tops from the spine and thus stay attached to it.
  const bearers = [0, 5, 10, 15, 20].map((n) => {
    const [x, y] = spine[n];
    const foot = ground(x);
    // The step of n / 6 gives the five bearers five different phases, so they don't walk in time
    // with each other.
    const who = facingLeft(passerby(dancer, 'walks', heading === 'Down', wave(moment + n / 6)));
    return {
      foot,
      draw:
        stroke(
          [
            [x, foot - 14],
            [x, y],
          ],
          '#a97b52',
          2,
        ) + group(who, `translate(${x.toFixed(1)} ${foot.toFixed(1)}) scale(0.9)`),
    };
  });
  const [x, y] = spine[0];
  // A smaller foot value is higher on the screen and thus further off, so those bearers are drawn
  // first. The body comes after them to cover the pole tops, and the head last to cover the end of
  // the body.
  return (
    bearers
      .toSorted((a, b) => a.foot - b.foot)
      .map(({ draw }) => draw)
      .join('') +
    stroke(spine, '#b8382f', 17) +
    stroke(spine, '#e8505f', 13) +
    stroke(spine, gold, 3, { 'stroke-dasharray': '5 6' }) +
    icon('dragon-face', x - 27, y - 25, 42)
  );
}

/** Two dancers under one lion; in some dances it turns the other way. */
export function lion(moment: number, isMirrored: boolean): Svg {
  // The absolute value makes two hops in each round, peaking at 0.25 and 0.75. Body, head and leg
  // tops all subtract it, while the feet stay near the ground.
  const hop = Math.abs(wave(moment)) * 7;
  // The foot swings 6 to either side and lifts up to 4 in the half of the round where the wave is
  // positive. Phases 0 and 0.5 let the outer legs move against the inner ones.
  const leg = (x: number, phase: number): Svg =>
    stroke(
      [
        [x, -18 - hop],
        [x + wave(moment + phase) * 6, -1 - Math.max(0, wave(moment + phase)) * 4],
      ],
      '#d24a3c',
      7,
    ) + ellipse(x + wave(moment + phase) * 6, 0, 5.5, 2.8, '#3a2a20');
  const tassels = Array.from({ length: 8 }, (_, n) =>
    circle(-36 + n * 8, -20 - hop + (n % 2) * 2, 4.4, n % 2 ? gold : '#ffffff'),
  );
  return group(
    shadow(4, 1, 46, 12, 0.2) +
      [leg(-30, 0), leg(-18, 0.5), leg(12, 0.5), leg(24, 0)].join('') +
      path(
        curve`M-44 ${-24 - hop}Q-46 ${-50 - hop} -14 ${-50 - hop}Q16 ${-52 - hop} 30 ${-40 - hop}L30 ${-20 - hop}L-42 ${-18 - hop}z`,
        '#e8394f',
      ) +
      path(curve`M-42 ${-34 - hop}Q-12 ${-46 - hop} 28 ${-36 - hop}`, 'none', { stroke: gold, 'stroke-width': 4 }) +
      tassels.join('') +
      group(
        icon('lion', -24, -24, 48),
        `translate(38 ${(-44 - hop + wave(moment * 2) * 3).toFixed(1)}) rotate(${(wave(moment) * 9).toFixed(1)})`,
      ),
    isMirrored ? 'scale(-1 1)' : undefined,
  );
}

/** Walks through the streets with his ingot; children get coins. */
export function wealthGod(moment: number): Svg {
  // The feet take sway with opposite signs and so pass each other. The body rises by up to 2.4
  // twice a round and leans up to 2.7 degrees, while feet and shadow stay outside its group and on
  // the ground.
  const [sway, bob] = [wave(moment) * 3, -Math.abs(wave(moment)) * 2.4];
  return (
    shadow(3, 1, 24, 9, 0.2) +
    ellipse(-7 + sway, -1, 6, 3.2, '#3a2a20') +
    ellipse(7 + sway * -1, -1, 6, 3.2, '#3a2a20') +
    group(
      path('M-13 -44Q-21 -20 -20 -4Q0 4 20 -4Q21 -20 13 -44z', '#e03a4c') +
        path('M2 -44Q6 -20 4 0Q14 -1 20 -4Q21 -20 13 -44z', '#ee5566') +
        rect(-16, -26, 32, 5, gold, 2) +
        stroke(
          [
            [-13, -40],
            [-24, -28],
          ],
          '#c9303f',
          9,
        ) +
        stroke(
          [
            [13, -40],
            [22, -30],
          ],
          '#ee5566',
          9,
        ) +
        path('M14 -32q8 6 18 0q0 8 -9 9q-9 -1 -9 -9z', gold) +
        ellipse(23, -32, 5, 2.6, '#ffe9a3') +
        circle(0, -54, 11, '#f7d3b4') +
        path('M-7 -50Q0 -46 7 -50Q5 -33 0 -30Q-5 -33 -7 -50z', '#2f2a2a') +
        circle(-4, -56, 1.3, '#2f2a2a') +
        circle(4, -56, 1.3, '#2f2a2a') +
        rect(-11, -68, 22, 8, '#2f2a2a', 3) +
        rect(-8, -75, 16, 9, '#2f2a2a', 3) +
        ellipse(-17, -64, 8, 2.6, '#2f2a2a') +
        ellipse(17, -64, 8, 2.6, '#2f2a2a') +
        circle(0, -66, 2.4, gold),
      `translate(0 ${bob.toFixed(1)}) rotate(${(sway * 0.9).toFixed(1)})`,
    )
  );
}

/** Seen from above, flying to the right. */
export function gull(moment: number): Svg {
  // From above, a wingbeat shows as a change of width, here from 17 to 31 on each side. The body
  // is drawn after the wings and hides their roots.
  const span = 24 + 7 * wave(moment);
  const wing = (side: number): Svg =>
    path(
      curve`M6 ${side * 2}Q4 ${side * span * 0.5} -6 ${side * span}Q-12 ${side * span * 0.55} -8 ${side * 2}z`,
      side < 0 ? '#ffffff' : '#e6eef3',
    ) + path(curve`M-2 ${side * span * 0.74}L-6 ${side * span}L-9 ${side * span * 0.7}z`, '#4f6b80');
  return (
    wing(-1) +
    wing(1) +
    ellipse(0, 0, 13, 4.4, '#ffffff') +
    path('M-10 0L-21 -4L-19 0L-21 4z', '#e6eef3') +
    circle(12, 0, 3.8, '#ffffff') +
    path('M15 -1.4L20 0L15 1.4z', '#f5a13c')
  );
}

/** Land that can be had: a bank under the water, marked by buoys, with its lock above it. */
export function sunkenLand(width: number, depth: number, moment: number): Svg {
  const glow = 0.55 + 0.25 * wave(moment);
  // Grows the bank by the given amount on all sides and keeps it centred; a negative amount
  // shrinks it. The corner radius changes along, 38 at -8 and 22 at -24, so the edges stay
  // parallel. The innermost bank needs a width and depth above 48.
  const bank = (by: number, fill: string, more = {}): Svg =>
    onGround(-width / 2 - by, depth / 2 + by, 0, rect(0, 0, width + 2 * by, depth + 2 * by, fill, 46 + by, more));
  // A positive value lowers the lock and shrinks its shadow: at 5 the lock is at -53 over a shadow
  // of 35 by 14, at -5 it is at -63 over one of 45 by 18.
  const bob = 5 * wave(moment);
  return (
    bank(0, '#8fe0f2', { 'fill-opacity': 0.45 }) +
    bank(-24, '#f7e8c3', { 'fill-opacity': 0.42 }) +
    bank(-8, 'none', { stroke: '#ffffff', 'stroke-width': 6, 'stroke-dasharray': '20 15', 'stroke-opacity': glow }) +
    shadow(0, 8, 40 - bob, 16 - bob * 0.4, 0.2) +
    group(
      circle(0, 3, 48, shade('#ffc53d', 0.72)) +
        circle(0, 0, 48, '#ffc53d') +
        circle(0, 0, 39, '#fff6da') +
        icon('locked', -28, -30, 56),
      `translate(0 ${(-58 + bob).toFixed(1)})`,
    )
  );
}
