import { clanRoom, ROOM, triumph, type ClanRoom } from '../paint/clanRooms.ts';
import { picture, pictures } from '../recipe.ts';

/** Those that stand behind the head of a window; the others are seen only behind a counter. */
const SHOWN: readonly ClanRoom[] = ['Academy', 'Arena', 'Depot', 'Door', 'Garage', 'Hall', 'Stage', 'Store'];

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
    FClanRoom_Triumph_png: picture(658, 340, () => triumph(658, 340), { alone: true }),
  },
  { gray: false, soft: true, scale: 1.5 },
);
