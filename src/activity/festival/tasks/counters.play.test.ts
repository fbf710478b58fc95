import { expect, test } from 'vitest';
import { pieces } from '../../../../practice/activity/collectItems.ts';
import { lovers } from '../../../../practice/activity/collectLovers.ts';
import { bookOrder } from '../../../../practice/cashier/orders.ts';
import { chooseSeason, table } from '../../../../practice/kit/index.ts';
import { play, type Playing } from '../../../../tests/support/play.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { AppConfig } from '../../../core/platform/AppConfig.ts';
import { lumo } from '../../../lumo.ts';

/** What a company does anyway, by the task that counts it, and by how much. */
const DEEDS: [key: string, by: number, deed: (game: Playing) => unknown][] = [
  ['allStaffLevel', 1, () => lumo.StaffModule.raiseLevels(MoneyTypeConfig.MTC_CASH, [readyToRise()])],
  ['charityDonation', 1_000_000, () => lumo.CharityData.getCharityDonation(1_000_000)],
  ['consumptionGold', 4, () => lumo.CharityData.GReqLotteryBetting(1, 2)],
  ['addCapitalNum', 1, () => lumo.CompanyModule.addCapital(100_000)],
  ['dividend', 1, () => lumo.CompanyModule.StockConfirmDividend(1_000_000, 0)],
  ['investCash', 50_000, () => lumo.PurchaseModule.ReqPurchaseInvest(1001, 50_000)],
  ['researchCount', 1, () => lumo.DevelopmentData.DevelopmentResearchBuildingReq(2001, MoneyTypeConfig.MTC_SILVER)],
  ['storedGoldTimes', 1, () => lumo.BuyGoldData.recharge(1)],
  ['onlineTime', 5, (game) => game.skip({ minutes: 5 })],
];

function readyToRise(): number {
  const able = Object.values(lumo.StaffData.m_pStaffList).find((staff) => {
    const next = lumo.Config.StaffLevel[staff.level + 1];
    return (
      next && staff.exp >= next.NeedExperience && staff.ability >= next.NeedAbility && staff.loyalty >= next.NeedLoyalty
    );
  });
  return able!.staff_id;
}

test.each(DEEDS)('%s rises by %i with the deed, in the client and on the server', async (key, by, deed) => {
  const game = await play({ given: (_, world) => chooseSeason(world, 'fairs') });
  const { Pay } = AppConfig;
  AppConfig.Pay = ({ order }) => void game.world.act(() => bookOrder(game.player, String(order)));
  const inPieces = table('SingleCollectTask').find(({ TaskKey }) => TaskKey === key);
  const { TaskId } =
    inPieces ?? table('MedalCollectTask').find((one) => one.TaskKey === key && one.TaskId % 1000 < 60)!;
  const counted = (): number[] => {
    const client = inPieces ? lumo.CollectItemModule.taskData : lumo.ChnValentineData.taskData;
    const server = (inPieces ? pieces : lovers).records(game.player);
    return [client, server].map((tasks) => tasks.find(({ task_id }) => task_id === TaskId)!.value);
  };
  const [before] = counted();
  await deed(game);
  await game.wait(1000);
  // What others answer to it later is no deed of the player's.
  if (key !== 'onlineTime') await game.skip({ minutes: 1 });
  AppConfig.Pay = Pay;
  expect(counted()).toEqual([before + by, before + by]);
});
