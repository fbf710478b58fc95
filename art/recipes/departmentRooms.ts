/*
 * Turns a table of departments into three pictures for each: the full room, a low version of it,
 * and the head of the department cheering. The host's name in a row selects both the room's
 * occupant and, through hosts, the person who cheers.
 */
import { palette } from '../paint/colour.ts';
import { cheering } from '../people/crowd.ts';
import { departmentRoom } from '../scenery/departmentRoom.ts';
import { hosts } from '../people/presenters.ts';
import { raised } from '../paint/moulded.ts';
import { at } from '../paint/svg.ts';
import { picture, pictures } from '../recipe.ts';

/** By type: who heads the department, its colour, and what lies on his desk, and on the shelf between. */
const ROOMS = [
  ['Manager', palette.blue, ['laptop', 'identification-card', 'potted-plant']],
  ['Teacher', palette.violet, ['books', 'graduation-cap', 'globe-showing-asia-australia']],
  ['Herald', palette.red, ['megaphone', 'bouquet', 'television']],
  ['Treasurer', palette.green, ['money-bag', 'abacus', 'ledger']],
  ['Shopkeeper', palette.orange, ['bullseye', 'chart-increasing', 'shopping-bags']],
  ['Courier', palette.blue, ['package', 'clipboard', 'delivery-truck']],
  ['Investor', palette.yellow, ['chart-increasing', 'coin', 'bank']],
  ['Architect', palette.green, ['microscope', 'light-bulb', 'telescope']],
] as const;

/**
 * Names count from 1 while rows count from 0, so the first row yields _1, _Low1 and _Glad1.
 * Reordering the rows would give existing names other contents. The laughing mood is spread last
 * and thus replaces any mood the host already has.
 */
export const departmentRooms = pictures(
  'FDepartmentRoom',
  Object.fromEntries(
    ROOMS.flatMap(([host, colour, things], type) => [
      [
        `FDepartmentRoom_${type + 1}_png`,
        picture(658, 450, () => departmentRoom(host, colour, things), { alone: true }),
      ],
      [
        `FDepartmentRoom_Low${type + 1}_png`,
        picture(658, 234, () => departmentRoom(host, colour, things, 'low'), { alone: true }),
      ],
      [
        `FDepartmentRoom_Glad${type + 1}_png`,
        picture(
          560,
          460,
          () => raised(at(100, 20, cheering({ ...hosts[host].who, mood: 'laughs' }, 'palm', 'fist')), 8, '#2a0a30'),
          { alone: true },
        ),
      ],
    ]),
  ),
);
