/*
 * Turns clan rooms into pictures, with one entry for each listed place and three larger scenes
 * beside them. Drawing is left to the scenery modules, while this code settles names, sizes and
 * who appears. The two on the balustrade are taken from staff by index, with their hands emptied,
 * so reordering staff changes them.
 */
import { balustrade, clanRoom, ROOM, triumph } from '../scenery/clanRooms.ts';
import { gathering } from '../people/gathering.ts';
import type { PlaceName } from '../scenery/backdrops.ts';
import { staff } from '../people/workforce.ts';
import { picture, pictures } from '../recipe.ts';

/**
 * Each name serves both as the argument of clanRoom and inside the picture's name.
 */
const SHOWN: readonly PlaceName[] = ['Academy', 'Arena', 'Depot', 'Door', 'Garage', 'Hall', 'Stage', 'Store'];

/** Each is a file of its own: a window shows one of them. */
export const clanRooms = pictures(
  'FClanRoom',
  {
    ...Object.fromEntries(
      SHOWN.map((name) => [
        `FClanRoom_${name}_png`,
        picture(ROOM.width, ROOM.height, () => clanRoom(name), { alone: true }),
      ]),
    ),
    FClanRoom_Posts_png: picture(
      658,
      240,
      () =>
        balustrade(
          658,
          240,
          [{ ...staff[8], holds: undefined, mood: 'proud', gesture: 'struts' }, 390],
          [{ ...staff[33], holds: undefined, mood: 'smiles', gesture: 'salutes' }, 562],
        ),
      { alone: true },
    ),
    FClanRoom_Triumph_png: picture(658, 340, () => triumph(658, 340), { alone: true }),
    FClanRoom_Champions_png: picture(658, 372, () => gathering([658, 372], 'clan', 'trophy', ['#5a3fc8', '#ffb27a']), {
      alone: true,
    }),
  },
  { soft: true, scale: 1.5 },
);
