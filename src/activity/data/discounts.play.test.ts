import { expect, test } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';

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
