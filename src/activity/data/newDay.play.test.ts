import { expect, test } from 'vitest';
import { chooseSeason } from '../../../practice/kit/index.ts';
import { play } from '../../../tests/support/play.ts';
import { ActivityTyps } from '../../core/shared/activityTypes.ts';
import { lumo } from '../../lumo.ts';

const at = (hour: number, minute: number) => +new Date(2026, 4, 20, hour, minute);

test('whoever plays past midnight has the new day: the free chest, the quiz and the paid fights', async () => {
  const game = await play({ like: 'tycoon', at: at(23, 50), given: (_, world) => chooseSeason(world, 'sales') });
  const { ActivityData, GVEData, KnowledgeData, LanternAndLoverData } = lumo;
  ActivityData.GetTreasureReward(1);
  await game.wait(300);
  ActivityData.getActivityDetailedInfo([ActivityTyps.Treasury]);
  await game.wait(300);
  GVEData.RewardReaminTime = 0;
  KnowledgeData.open_pop = false;
  const dots = () => [
    LanternAndLoverData.checkTreasuryFreeTimes(),
    KnowledgeData.checkKnowPop(),
    GVEData.IsShowGVERedpoint(),
  ];
  expect(dots()).toEqual([false, false, false]);
  await game.skip({ minutes: 20 });
  expect(dots()).toEqual([true, true, true]);
});

test.each([20, 21, 22, 23])('on May %i he meets the same events as after a new login', async (day) => {
  const game = await play({
    at: +new Date(2026, 4, day, 23, 50),
    given: (_, world) => chooseSeason(world, 'turning'),
  });
  const running = () => {
    const { ActivityData, LanternAndLoverData: festival, MenuBtnData } = lumo;
    const tabs = [...festival.openActList(), ...ActivityData.openActList()].map(({ type }) => type);
    return { tabs: tabs.sort((a, b) => a - b), buttons: [...MenuBtnData.btnList!.keys()].sort() };
  };
  await game.skip({ minutes: 20 });
  await game.wait(1000);
  const stayed = running();
  await game.reload();
  await game.wait(1000);
  expect(stayed).toEqual(running());
});
