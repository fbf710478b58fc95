import { palette } from '../paint/colour.ts';
import { departmentRoom } from '../paint/departmentRoom.ts';
import { picture, pictures } from '../recipe.ts';

/** By type: who heads the department, its colour, and what lies on his desk and on the shelf. */
const ROOMS = [
  ['Manager', palette.blue, ['laptop', 'identification-card', 'potted-plant', 'framed-picture']],
  ['Teacher', palette.violet, ['books', 'graduation-cap', 'globe-showing-asia-australia', 'trophy']],
  ['Herald', palette.red, ['megaphone', 'bouquet', 'television', 'framed-picture']],
  ['Treasurer', palette.green, ['money-bag', 'abacus', 'ledger', 'coin']],
  ['Shopkeeper', palette.orange, ['bullseye', 'chart-increasing', 'shopping-bags', 'trophy']],
  ['Courier', palette.blue, ['package', 'clipboard', 'delivery-truck', 'package']],
  ['Investor', palette.yellow, ['chart-increasing', 'coin', 'bank', 'potted-plant']],
  ['Architect', palette.green, ['microscope', 'light-bulb', 'telescope', 'rocket']],
] as const;

export const departmentRooms = pictures(
  'FDepartmentRoom',
  Object.fromEntries(
    ROOMS.map(([host, colour, things], type) => [
      `FDepartmentRoom_${type + 1}_png`,
      picture(658, 470, () => departmentRoom(host, colour, things), { alone: true }),
    ]),
  ),
  { gray: false },
);
