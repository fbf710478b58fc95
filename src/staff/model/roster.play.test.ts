/*
 * Checks that reading the roster page by page ends with the same staff on client and server,
 * whatever happens meanwhile. `reading` leaves a first request held, each test then disturbs it,
 * and releasing it lets the pages come in.
 */
import { expect, test } from 'vitest';
import { dismiss, employ, makeStaff, staffOf } from '../../../practice/staff/roster.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';

/**
 * Sorts the ids as text, which is enough because both sides of a comparison are sorted alike.
 */
const ids = (staff: readonly { staff_id: number }[]): number[] => staff.map(({ staff_id }) => staff_id).sort();
const expectAll = (game: Playing): void => expect(ids(lumo.StaffData.everybody)).toEqual(ids(staffOf(game.player)));

/** A roster of several pages, whose first page is on its way. */
async function reading(done?: () => void): Promise<Playing> {
  const game = await play({ like: 'tycoon' });
  expect(staffOf(game.player).length).toBeGreaterThan(60);
  // The hold must come before the reading starts, or the first page could arrive before the test
  // interferes.
  game.hold('GReqScanStaff');
  lumo.StaffModule.loadRoster(done);
  await game.wait(100);
  return game;
}

test('two readings at once lose nobody, and both who asked hear once of the whole roster', async () => {
  const heard: string[] = [];
  const game = await reading(() => heard.push('first'));
  // Somebody whom only the client still knows has left.
  dismiss(game.player, staffOf(game.player).at(-1)!);
  lumo.StaffModule.loadRoster(() => heard.push('second'));
  await game.release('GReqScanStaff');
  await game.until(() => heard.length > 0);
  // Waits on after the first call, so that a callback called twice would show up in the list.
  await game.wait(1000);
  expect(heard).toEqual(['first', 'second']);
  expectAll(game);
});

test('answers that come when their readings were given up remove nobody', async () => {
  const game = await reading();
  // Starts three more readings, each after 11 seconds without an answer, so that several late
  // answers arrive together on release.
  for (let i = 0; i < 3; i++) {
    await game.wait(11_000);
    lumo.StaffModule.loadRoster();
  }
  await game.release('GReqScanStaff');
  await game.wait(1000);
  expectAll(game);
});

test('a page that is lost ends the reading, and whoever asked hears when the next one is whole', async () => {
  let isRead = false;
  const game = await reading(() => (isRead = true));
  const before = ids(lumo.StaffData.everybody);
  // The new member exists only on the server, so the unchanged list below shows that the broken
  // reading altered nothing.
  employ(game.player, makeStaff(game.player));
  game.lose('GReqScanStaff');
  await game.release('GReqScanStaff');
  await game.wait(12_000);
  expect([isRead, ids(lumo.StaffData.everybody)]).toEqual([false, before]);
  lumo.StaffModule.loadRoster();
  await game.until(() => isRead);
  expectAll(game);
});

test('whoever moves up to an earlier page while the roster is read stays', async () => {
  const game = await reading();
  const [first] = staffOf(game.player);
  // Without the first member everybody moves up one place, so whoever headed a later page now
  // stands at the end of the one before.
  dismiss(game.player, first);
  await game.release('GReqScanStaff');
  await game.push('GResStaffPoachDelete', { staff_id: first.staff_id });
  await game.wait(1000);
  expectAll(game);
});
