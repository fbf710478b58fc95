import { expect, test } from 'vitest';
import { houseValue, upgradePrice } from '../../src/shop/model/formulas.ts';
import { levelRow, premisesOf } from '../shop/premises.ts';
import { table } from '../tables.ts';

type Cost = { cash?: number; silver?: number };

const FILLED_BLOCK = 1000;
const chain = table('TaskNew').filter(({ CompanyLevel, AutoPop }) => CompanyLevel < 6 && AutoPop);
const town = table('District')[0];
const dearestLand = town.MaxBasePopulation * town.LandCostPerPopulation;
const dearestShop = premisesOf({ building_type: 1003, scale_size: 1 });

function shopUpgrades(level: number, count: number): Cost {
  const rate = table('Exchange').find(({ Key }) => Key === 'ShopUpgradeCash_Silver')!;
  const { cash, silver } = upgradePrice(houseValue(dearestShop, levelRow(level).UpgradeCoefficient), rate);
  return { cash: cash * count, silver: silver * count };
}

/** The most that a task costs, by its condition and by how many more it asks for than the last of its kind. */
const COSTS: Record<string, (condition: { type: number; value: number }, more: number) => Cost> = {
  staffIdentity: (_, more) => ({ cash: more * table('StaffRecruitCost')[0].NeedCash }),
  land: () => ({ cash: dearestLand }),
  shopNum: ({ value }) => ({ cash: houseValue(dearestShop, 1000) + (value > 1 ? dearestLand : 0) }),
  shopEnvirsAddition: () => ({ silver: FILLED_BLOCK }),
  publicize: ({ value }) => ({ cash: value * table('PopularityWay')[0].NeedCash }),
  shopLevelNum: ({ type }, more) => shopUpgrades(type, more),
  departmentLevel: ({ value }) => ({ cash: table('CompanyDepartmentLevel')[value - 1].UpgradeCash }),
  companyLevel: ({ value }) => ({ cash: table('CompanyLevel')[value - 2].RequiredCash }),
};

test('each reward of the tutorial pays for the task after it', () => {
  const short = chain.slice(1).flatMap(({ TaskId, Key, Condition: { type = 0, value = 1 } }, before) => {
    const last = chain.slice(0, before + 1).findLast((task) => task.Key === Key && (task.Condition.type ?? 0) === type);
    const { cash = 0, silver = 0 } = COSTS[Key]?.({ type, value }, value - (last?.Condition.value ?? 0)) ?? {};
    const { Reward } = chain[before];
    return cash > (Reward.cash ?? 0) || silver > (Reward.silver ?? 0) ? { TaskId, cash, silver } : [];
  });
  expect(short).toEqual([]);
});
