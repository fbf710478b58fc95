import { expect, test } from 'vitest';
import { chooseSeason } from '../../../practice/kit/index.ts';
import { play } from '../../../tests/support/play.ts';
import { ActivityTyps } from '../../core/shared/activityTypes.ts';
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

test('English tells how many hundredths of the price remain', async () => {
  const game = await play({ like: 'tycoon', language: 'En', given: (_, world) => chooseSeason(world, 'sales') });
  await game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.DiscountPanel);
  const told = game.read(game.view(lumo.StaffDiscount)).match(/[\d.]+(?=% of the price)/g);
  const rates = Object.values(lumo.ActivityData.StaffDiscount).map((discount) => discount!.rate / 10);
  expect(rates).not.toEqual([]);
  expect(told?.map(Number)).toEqual(rates);
});
