import { expect, test } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';

test.each([
  { lantern_num: 0, matches_num: 2, isLit: false },
  { lantern_num: 0, matches_num: 3, isLit: true },
  { lantern_num: 1, matches_num: 5, isLit: false },
  { lantern_num: 2, matches_num: 99, isLit: false },
])('with $matches_num matches and $lantern_num lanterns lit the dot is on: $isLit', async ({ isLit, ...festival }) => {
  await play();
  const list = [3, 6].map((matches_num, place) => ({ id: place + 1, matches_num, rewards: null, status: 0 }));
  lumo.LanternData.LanternFestivalData = { start_date: 0, end_date: 0, ...festival, list } as never;
  expect(lumo.LanternData.LanternNotice()).toBe(isLit);
});

test('a discount on staff ends with its event, and nothing is asked twice', async () => {
  const game = await play();
  const { ActivityData, LanternAndLoverData, Utils } = lumo;
  const now = Utils.getServerTime();
  let calls = 0;
  for (const [type, end_date] of [
    [57, now - 1],
    [58, now + 99],
  ]) {
    LanternAndLoverData.DiscountList[type] = { type, end_date } as never;
    ActivityData.StaffDiscount[type] = { type, rate: 800 };
  }
  ActivityData.GReqStaffDiscount(() => calls++);
  expect([calls, Object.keys(ActivityData.StaffDiscount), game.requests.length]).toEqual([1, ['58'], 0]);
});
