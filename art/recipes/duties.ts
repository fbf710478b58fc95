/*
 * Draws a staffed scene for each of three departments. scene hands atCounter a room, three people
 * and the wares, and gives the two at the sides opposite turns; these stand before the spread, so
 * a person's own turn would win. Figures from staff and eventHosts are copied, not changed: what
 * is written after the spread replaces their mood or pose, and holds: undefined clears whatever
 * they held.
 */
import { atCounter, type Counter, keeper } from '../scenery/counters.ts';
import { eventHosts } from '../scenery/eventHosts.ts';
import type { Person } from '../people/person.ts';
import { staff } from '../people/workforce.ts';
import { picture, pictures } from '../recipe.ts';

/**
 * The places in scene are written for this WIDTH: the middle person at 658 / 2 = 329, the others
 * at 150 and 508, 179 to each side. A new WIDTH means working these out again, and the places of
 * the wares as well.
 */
const [WIDTH, HEIGHT] = [658, 258];

/** Three at work, the one in the middle a little further in front. */
const scene = (
  room: Counter['room'],
  [left, who, right]: readonly [Person, Person, Person],
  ...wares: Counter['wares']
) =>
  picture(
    WIDTH,
    HEIGHT,
    () =>
      atCounter(HEIGHT, {
        low: true,
        room,
        who,
        middle: 329,
        size: 0.53,
        beside: [
          [{ turn: 0.8, ...left }, 150],
          [{ turn: -0.8, ...right }, 508],
        ],
        wares,
      }),
    { alone: true },
  );

/** What goes on in the departments that have a single duty: it has the room below their desk to itself. */
export const duties = pictures(
  'FDepartmentDuty',
  {
    FDepartment_Duty21_png: scene(
      'Academy',
      [
        { ...staff[7], mood: 'beams', holds: 'open-book', grasp: 'carries' },
        { ...eventHosts.pupil, mood: 'beams', holds: undefined, gesture: 'triumphs' },
        { ...staff[4], mood: 'laughs', holds: undefined, gesture: 'types' },
      ],
      ['books', 52, 92],
      ['graduation-cap', 608, 96],
    ),
    FDepartment_Duty61_png: scene(
      'Store',
      [
        { ...staff[2], holds: 'package', grasp: 'carries' },
        keeper('Grocer', { mood: 'laughs', holds: 'package', grasp: 'carries' }),
        { ...staff[3], holds: undefined, gesture: 'triumphs' },
      ],
      ['package', 52, 100],
      ['delivery-truck', 604, 116],
    ),
    FDepartment_Duty71_png: scene(
      'Vault',
      [
        { ...eventHosts.grandmother, mood: 'beams', holds: undefined, gesture: 'triumphs' },
        keeper('Treasurer', { mood: 'laughs', gesture: undefined, holds: 'money-bag', grasp: 'carries' }),
        { ...eventHosts.founder, mood: 'laughs', holds: undefined, gesture: 'triumphs' },
      ],
      [5, 44, 34],
      [3, 108, 26],
      [4, 552, 26],
      [6, 616, 34],
    ),
  },
  { soft: true, scale: 1.5 },
);
