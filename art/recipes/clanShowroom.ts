/*
 * Composes the showroom's welcome scene: a garage, a glow, two cheering friends, then the floor
 * with a pool of light and a shadow ready for the car, which is not drawn here. The order matters,
 * as the floor has to cover the friends' lowest part.
 */
import { eventHosts } from '../scenery/eventHosts.ts';
import { person, type Person } from '../people/person.ts';
import { faced, framed, shine, softShadow } from '../paint/sceneParts.ts';
import { settingOf } from '../scenery/backdrops.ts';
import { at, ellipse, rect, type Svg } from '../paint/svg.ts';
import { staff } from '../people/workforce.ts';
import { picture, pictures } from '../recipe.ts';

const [WIDTH, HEIGHT, FLOOR] = [632, 400, 292];

/**
 * Puts the point 180 440 of a person at middle and 26 below FLOOR. At size 0.6 the drawing starts
 * at 318 - 264 = 54, and the floor, drawn later from 292, hides what hangs below.
 */
const friend = (middle: number, size: number, who: Person): Svg =>
  at(middle - 180 * size, FLOOR + 26 - 440 * size, person({ ...who, holds: undefined }), size);

/** Two of the clan are glad of the car that stands between them. */
export const clanShowroom = pictures(
  'FClanShowroom',
  {
    FClanShowroom_Welcome_png: picture(
      WIDTH,
      HEIGHT,
      () =>
        framed(
          WIDTH,
          HEIGHT,
          at(WIDTH / 2, FLOOR, settingOf('Garage')) +
            shine(316, 190, 250, '#fff6cf', 0.8) +
            friend(92, 0.6, { ...staff[24], mood: 'beams', gesture: 'triumphs', turn: 0.8 }) +
            friend(540, 0.6, { ...eventHosts.heiress, mood: 'laughs', gesture: 'triumphs', turn: -0.8 }) +
            faced('#a48df0', 'down', (fill) => rect(-4, FLOOR, WIDTH + 8, 120, fill)) +
            rect(0, FLOOR, WIDTH, 5, '#ffffff', 0, { 'fill-opacity': 0.6 }) +
            ellipse(316, 344, 286, 44, '#fff6cf', { 'fill-opacity': 0.6 }) +
            softShadow(316, 360, 236, 0.6),
          14,
        ),
      { alone: true },
    ),
  },
  { soft: true, scale: 1.5 },
);
