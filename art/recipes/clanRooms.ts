import { clanRoom, clanRoomNames, ROOM } from '../paint/clanRooms.ts';
import { picture, pictures } from '../recipe.ts';

/** Each is a file of its own: a window shows one of them. */
export const clanRooms = pictures(
  'FClanRoom',
  Object.fromEntries(
    clanRoomNames.map((name) => [
      `FClanRoom_${name}_png`,
      picture(ROOM.width, ROOM.height, () => clanRoom(name), { alone: true }),
    ]),
  ),
  { gray: false, soft: true, scale: 1.5 },
);
