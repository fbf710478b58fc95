import { LEFT, RIGHT } from './house.ts';
import { dice } from '../paint/iso.ts';
import { cityFrom } from './morningCity.ts';
import { blurred, circle, gradient, group, rect, type Svg } from '../paint/svg.ts';

/** The city seen from above, with its middle in the lower part of the picture. */
const VIEW = { x: 2450, y: 3120, scale: 0.56 };
/** Where the sky ends, as a share of the height. */
const SKYLINE = 0.5;
/** What the moon leaves of red, green and blue. */
const MOONLIGHT = [0.4, 0.48, 0.86];
const LIT = '#ffcf6e';
const lamps = [LEFT.lamp, RIGHT.lamp];
const panes = [LEFT.glass, RIGHT.glass];

/** The city at night, with lights in many of its windows, under a wide and starry sky that leaves room for a feast. */
export function sleepingCity(width: number, height: number): Svg {
  const roll = dice(41);
  const top = height * SKYLINE;
  const day = cityFrom(VIEW, width, height - top).replace(/#[0-9a-f]{6}/g, (colour) =>
    lamps.includes(colour) || (panes.includes(colour) && roll() < 0.26) ? LIT : colour,
  );
  const recoloured = (dark: (colour: string) => string): Svg =>
    day.replace(/#[0-9a-f]{6}/g, (colour) => (colour === LIT ? colour : dark(colour)));
  const town = recoloured(inMoonlight);
  // What the windows throw into the streets.
  const glow = group(
    blurred(
      recoloured(() => '#000000'),
      9,
    ),
    undefined,
    { style: 'mix-blend-mode:screen' },
  );
  const sky = gradient([
    [0, '#1a2f8a'],
    [0.3, '#3a5fd0'],
    [SKYLINE - 0.08, '#9a7fe0'],
    [SKYLINE, '#ffb0a0'],
    [SKYLINE + 0.05, '#e09ac8', 0.8],
    [SKYLINE + 0.2, '#5a70d0', 0.15],
    [0.8, '#1c3a88', 0.1],
    [1, '#1c3a88', 0.4],
  ]);
  const stars = Array.from({ length: 90 }, () => {
    const [x, y] = [0.02 + roll() * 0.96, roll() ** 1.4 * top * 1.05];
    // Small in the middle, where words stand.
    const size = 0.7 + roll() * 3.4 * Math.abs(x - 0.5);
    return circle(x * width, y, size, '#eaf4ff', { 'fill-opacity': 0.25 + roll() * 0.6 });
  });
  return sky.define + group(town + glow, `translate(0 ${top})`) + rect(0, 0, width, height, sky.fill) + stars.join('');
}

function inMoonlight(colour: string): string {
  const channels = MOONLIGHT.map((share, n) => Math.round(share * parseInt(colour.slice(1 + n * 2, 3 + n * 2), 16)));
  return `#${channels.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;
}
