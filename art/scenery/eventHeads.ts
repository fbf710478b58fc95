/*
 * Draws three wide event heads from one pattern: a place, a coloured veil over its left part, and
 * figures or things on top. Each head hands over two functions, one for the place and one for what
 * stands before it, and they run only when the picture itself is drawn. What belongs behind the
 * words goes into the first, what must stay clear into the second.
 */
import { picture, type Recipe } from '../recipe.ts';
import { cat } from '../people/cat.ts';
import { shade } from '../paint/colour.ts';
import { eventHosts } from './eventHosts.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { person, type Person } from '../people/person.ts';
import { coinStack, framed, hours, shine, townAt } from '../paint/sceneParts.ts';
import { settingOf } from './backdrops.ts';
import { sunburst } from '../paint/sunburst.ts';
import { at, circle, gradient, path, rect, type Svg, times } from '../paint/svg.ts';

// Heads of events where something is going on at the right; the left is calm, for words.

const [WIDTH, HEIGHT] = [658, 200];

/**
 * The order matters: the veil dims the place, but not what is raised in front of it, so a figure
 * that reaches into the left half keeps its full colour.
 */
const head = (colour: string, place: () => Svg, before: () => Svg): Recipe =>
  picture(WIDTH, HEIGHT, () => {
    // Nearly opaque at the left and gone at 0.74 of the width, about 487 of 658.
    const calm = gradient(
      [
        [0, shade(colour, 0.66), 0.9],
        [0.5, shade(colour, 0.6), 0.8],
        [0.74, colour, 0],
      ],
      'right',
    );
    return framed(
      WIDTH,
      HEIGHT,
      place() + calm.define + rect(0, 0, WIDTH, HEIGHT, calm.fill) + raised(before(), 6, shade(colour, 0.3), 0.5),
    );
  });

const plain = (colour: string): Svg => rect(0, 0, WIDTH, HEIGHT, colour) + sunburst(546, 100, 460, '#fff6cf', 0.7, 20);

/** Gifts come by sleigh, on a night of snow. */
export const sleigh = (): Recipe =>
  head(
    '#2a4a9c',
    () => {
      // Each flake takes three rolls, for x, y and size, so another roll in between would scatter
      // all later flakes anew.
      const roll = dice(12);
      return (
        townAt(hours.night, WIDTH, HEIGHT, 166) +
        path(`M-10 172Q330 150 ${WIDTH + 10} 166V210H-10Z`, '#f4fbff') +
        times(60, () => circle(roll() * WIDTH, roll() * HEIGHT, 1.5 + roll() * 3, '#ffffff', { 'fill-opacity': 0.9 }))
      );
    },
    () =>
      icon('christmas-tree', 546, 2, 118) +
      icon('wrapped-gift', 540, 72, 60) +
      icon('wrapped-gift', 588, 75, 58) +
      icon('sled', 528, 84, 116) +
      icon('deer', 424, 62, 124),
  );

/** The city's cat beckons luck into the shop. */
export const beckoning = (): Recipe =>
  head(
    '#2f9e6b',
    () => plain('#4fc88a') + shine(546, 96, 150, '#fff3b8', 1),
    () =>
      icon('four-leaf-clover', 592, 4, 60) +
      coinStack(462, 196, 4, 24) +
      coinStack(634, 196, 6, 24) +
      moulded(rect(476, 180, 142, 30, '#e8405c', 14), 5, '#7a1030') +
      at(546, 190, cat({ mood: 'beams', calls: true, tilt: -5, left: [-92, -176], tie: '#e8405c' }), 0.76),
  );

/**
 * The person's own gesture and thing are cleared first and the additions come last, so a thing
 * given here wins.
 */
const figure = (x: number, who: Person, more: Partial<Person>): Svg =>
  at(x, 8, person({ ...who, gesture: undefined, holds: undefined, ...more }), 0.5);

/** Two who have just what the other wants. */
export const swapping = (): Recipe =>
  head(
    '#c8682a',
    () => at(510, HEIGHT + 6, settingOf('Store')),
    () =>
      figure(366, eventHosts.gambler, { turn: 1, tilt: 4, look: 0.8, mood: 'laughs', holds: 'package' }) +
      figure(500, eventHosts.grandmother, { turn: -1, tilt: -4, look: 0.8, holds: 'wrapped-gift' }),
  );
