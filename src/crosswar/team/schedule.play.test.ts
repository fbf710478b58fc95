/*
 * Checks how the client derives stages, wordings, countdowns and team states from the rows of a
 * timetable. Each test loads made-up rows through `timetable`, which returns a function that sets
 * the clock and recomputes the war's data. The times tried lie on both sides of the edges, where
 * one second changes the answer. The last test needs no game and checks plain arithmetic.
 */
import { expect, test, vi } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ProgressState, purchaseAfter, TeamStateType } from './stages.ts';

const { Apply, PointRace, MatchRace, WeedOut_8, WeedOut_2, RaceEnd } = ProgressState;

/** Row n fights from n × 1000 for 900 seconds; its wording ends 50 later. The last is for the prizes. */
async function timetable(prizesFrom: number | null = 8000) {
  // The game must run before the rows are handed over. A `null` for the prizes becomes an empty
  // list that `flat` drops, leaving seven rows; leaving the argument out gives eight.
  await play();
  const stage_times = [1000, 2000, 3000, 4000, 5000, 6000, 7000, prizesFrom ?? []]
    .flat()
    .map((startTime, n) => ({ type: n + 1, startTime, endTime: startTime + 900, transformTime: startTime + 950 }));
  lumo.CrossWarModule.resUpdateInfo({ stage_times });
  // Both clocks move together, and both stages are recomputed after that. Each call returns the
  // same data object, so a caller has to read its values before setting the next time.
  return (seconds: number) => {
    vi.spyOn(lumo.Utils, 'getServerTime').mockReturnValue(seconds);
    vi.spyOn(lumo.Utils, 'getServerTimeMill').mockReturnValue(seconds * 1000);
    lumo.CrossWarData.updateStage();
    lumo.CrossWarData.updateTitleStage();
    return lumo.CrossWarData;
  };
}

test('stage, wording, bout and countdown at the edges of the rows', async () => {
  const at = await timetable();
  // now, stage, title stage, bouts over, counts down to, counting the results
  const cases = [
    [999, RaceEnd, Apply, 0, 1000, false],
    [1000, Apply, Apply, 0, 1950, false],
    [1950, Apply, PointRace, 0, 2000, false],
    [3950, PointRace, MatchRace, 0, 4000, false],
    [4900, MatchRace, MatchRace, 0, 4950, true],
    [4920, MatchRace, MatchRace, 0, 4950, false],
    [4950, MatchRace, WeedOut_8, 0, 5300, false],
    [5299, WeedOut_8, WeedOut_8, 0, 5300, false],
    [5300, WeedOut_8, WeedOut_8, 1, 5600, false],
    [5900, WeedOut_8, WeedOut_8, 3, 5950, true],
    [7900, RaceEnd, WeedOut_2, 3, 7950, true],
    [8950, RaceEnd, RaceEnd, 0, 8000, false],
  ] as const;
  // Worked numbers: a knock-out row of 900 seconds holds three bouts of 300, so from 5000 the
  // first ends at 5300 and the second at 5600. Results count for 20 seconds after a row's end:
  // true at 4900, false at 4920.
  const told = cases.map(([now]) => {
    const war = at(now);
    return [now, war.stage, war.titleState, war.getTitleChapter(), war.getNextTime(), war.isAccount()];
  });
  expect(told).toEqual(cases);
  // Indexes count from 0, so the eighth row, from 8000, is 7.
  expect([7999, 8000].map((now) => at(now).getStageIdx())).toEqual([6, 7]);
  expect([999, 1000, 8950, 8951].map((now) => at(now).isShowMenu())).toEqual([false, true, true, false]);
});

test('who has no team is asked to find one, then watches, and at last sees the end', async () => {
  const at = await timetable();
  const { NoTeam, NoApplyAndWar, End } = TeamStateType;
  // Asking ends with the sign-up row at 1900. The end shows 20 seconds after the last fights, at
  // 7900 + 20 = 7920.
  expect([1899, 1900, 7919, 7920].map((now) => at(now).getTeamState())).toEqual([
    NoTeam,
    NoApplyAndWar,
    NoApplyAndWar,
    End,
  ]);
  // Ranks 3 and 4 share a wording, as do 5 and 8; ranks 0 and 9 have none, which the key 0 stands
  // for here.
  expect([0, 1, 2, 3, 4, 5, 8, 9].map((rank) => lumo.CrossWarData.getGradeStr(rank))).toEqual(
    [0, 714834, 714833, 714812, 714812, 714811, 714811, 0].map((key) => (key ? text(key) : '')),
  );
});

test.each([8000, 7905, null])('finalists wait for their results when the prizes begin at %s', async (prizesFrom) => {
  const at = await timetable(prizesFrom);
  const { Waitting, End } = TeamStateType;
  // A team with a role, already signed up, is what sets these finalists apart from the player
  // without a team above. The switch stays at 7920 even when the prizes begin at 7905 or have no
  // row.
  Object.assign(lumo.CrossWarData, { teamData: { roles: [{}] }, isAfterApply: true });
  expect([7000, 7899, 7919, 7920].map((now) => at(now).getTeamState())).toEqual([Waitting, Waitting, Waitting, End]);
});

test('the last offer of matches repeats', () => {
  // With three offers, `bought` is capped at 2 before 1 is added, so 2, 3 and 9 purchases all lead
  // to offer 3.
  expect([0, 1, 2, 3, 9].map((bought) => purchaseAfter(bought, 3))).toEqual([1, 2, 3, 3, 3]);
});
