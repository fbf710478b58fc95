/*
 * Prepares the staff screens for a tour and compares the staff records of both sides. A sample is
 * keyed by its view, with a variant after the dot; its open drives the game to the screen, and its
 * arrange, where there is one, changes the practice player's records for it. Views that are only
 * parts of another have a note instead. The helpers above the table are shared between samples.
 */
import { company } from '../../practice/company.ts';
import { stacksOf, takeStacks } from '../../practice/kit/index.ts';
import type { Player } from '../../practice/Player.ts';
import {
  dismiss,
  employ,
  employAt,
  makeStaff,
  seat,
  someSkills,
  staffOf,
  unseat,
} from '../../practice/staff/roster.ts';
import { seasoned } from '../../practice/staff/share.ts';
import type { Books, Samples, Visitor } from '../../tests/tour/sample.ts';
import { lumo } from '../lumo.ts';
import { postOf, StaffPost, StaffPostKind } from './model/posts.ts';
import type { StaffModel } from './model/StaffModel.ts';

/**
 * Walks a copy, so that dismissing people cannot disturb the loop.
 */
const nobody = (player: Player): void => [...staffOf(player)].forEach((staff) => dismiss(player, staff));

/**
 * Tops the roster up to 500: somebody with 20 gets 480 more, and somebody with 500 or more gets
 * none. The loop ends only because each employ adds to what staffOf returns.
 */
function crowd(player: Player): void {
  while (staffOf(player).length < 500) employ(player, makeStaff(player, seasoned(player.world.dice, 40)));
}

/**
 * Keepers become clerks where they are, which leaves shops with staff but no keeper. The spread
 * hands seat the place as it was, whatever it changes on the person meanwhile.
 */
function withoutKeepers(player: Player): void {
  for (const staff of staffOf(player)) {
    if (staff.position === StaffPost.KEEPER) seat(player, staff, StaffPost.CLERK, { ...staff });
  }
}

async function openList(game: Visitor): Promise<void> {
  await game.open(lumo.StaffCommand.STAFF_CENTER);
  await game.tap(game.view('StaffCenter').m_pContent.button(1));
}

/**
 * Takes a function, not a person, because the staff data is to be read when the card is opened and
 * not when the table is built.
 */
const cardOf = (who: () => StaffModel) => (game: Visitor) =>
  game.open(lumo.StaffCommand.STAFF_INFO, { staff_id: who().staff_id });

/**
 * Opens the page and taps its first row, so that it is seen with somebody ticked. It needs at
 * least one row.
 */
const ticking = (view: 'StaffFire' | 'StaffAdjustOut') => async (game: Visitor) => {
  const { STAFF_FIRE, STAFF_ADJUST_OUT } = lumo.StaffCommand;
  await (view === 'StaffFire' ? game.open(STAFF_FIRE) : game.open(STAFF_ADJUST_OUT));
  await game.tap(game.view(view).m_pList.list.rowAt(0)!);
};

const partOf = (view: string) => ({ noScreen: `A part of ${view}.` });
const openKeepers = (game: Visitor) => game.open(lumo.StaffCommand.STAFF_ADJUST_IN, { index: 2 });

export const samples: Samples = {
  StaffCenter: (game) => game.open(lumo.StaffCommand.STAFF_CENTER),
  StaffCenterContent: partOf('StaffCenter'),
  StaffList: openList,
  'StaffList.empty': { arrange: nobody, open: openList },
  'StaffList.crowd': {
    like: 'tycoon',
    arrange: crowd,
    open: (game) => game.open(lumo.StaffCommand.STAFF_MANAGE_LOYAL),
  },
  'StaffList.filters': {
    like: 'tycoon',
    arrange: crowd,
    async open(game) {
      await openList(game);
      await game.tap(game.view('StaffList').m_pRightView);
    },
  },

  StaffHireList: (game) => game.open(lumo.StaffCommand.STAFF_HIRE),
  'StaffHireList.young': {
    arrange(player) {
      nobody(player);
      // It has no tickets yet, and pays.
      takeStacks(player, stacksOf(player));
      player.role.company_level = 2;
    },
    open: (game) => game.open(lumo.StaffCommand.STAFF_HIRE, Object.values(lumo.GameData.ShopList)[0]),
  },

  StaffInfo: cardOf(() => lumo.StaffData.GetAthleticsStaff()[1]),
  'StaffInfo.officer': {
    arrange(player) {
      const traits = { level: 12, stars: 7, savvy: 5, skills: someSkills(player.world.dice, 7), skillLevel: 6 };
      employAt(player, postOf(StaffPostKind.Department, 1, 1), traits);
    },
    open: cardOf(() => lumo.StaffData.getDepartmentStaff(1)[1]),
  },
  'StaffInfo.newcomer': {
    // The card opened is that of the last in everybody, so this relies on the newcomer standing at
    // the end.
    arrange: (player) => void employ(player, makeStaff(player)),
    open: cardOf(() => lumo.StaffData.everybody.at(-1)!),
  },
  StaffInfoAttribute: partOf('StaffInfo'),
  StaffInfoSub: partOf('StaffInfo'),

  StaffAdjustIn: (game) => game.open(lumo.StaffCommand.STAFF_ADJUST_IN),
  'StaffAdjustIn.empty': { arrange: nobody, open: (game) => game.open(lumo.StaffCommand.STAFF_ADJUST_IN) },
  StaffAdjustOut: ticking('StaffAdjustOut'),
  'StaffAdjustOut.empty': {
    // The people stay on the roster and only lose their posts: this page is empty for want of
    // staff in shops, not of staff.
    arrange: (player) => staffOf(player).forEach((staff) => unseat(player, staff)),
    open: (game) => game.open(lumo.StaffCommand.STAFF_ADJUST_OUT),
  },
  StaffAdjustManager: { arrange: withoutKeepers, open: openKeepers },
  'StaffAdjustManager.empty': openKeepers,

  StaffFire: ticking('StaffFire'),
  'StaffFire.empty': { arrange: nobody, open: (game) => game.open(lumo.StaffCommand.STAFF_FIRE) },
  StaffCollectView: (game) => game.open(lumo.StaffCommand.STAFF_COLLECT),
};

/**
 * Somebody with id 7, position 2 and building 31 becomes "7:2@31". Sorting makes the result
 * independent of the order in which either side keeps its people.
 */
const postsOf = (staff: readonly { staff_id: number; position: number; building_id: number }[]): string =>
  staff
    .map(({ staff_id, position, building_id }) => `${staff_id}:${position}@${building_id}`)
    .sort()
    .join(' ');

/**
 * Both sides go through postsOf, so a person missing on one side shows up as well as a differing
 * post.
 */
export const books: Books = {
  'posts of the staff': {
    client: () => postsOf(lumo.StaffData.everybody),
    server: (player) => postsOf(company(player).staff),
  },
};
