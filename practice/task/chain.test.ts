import { expect, test } from 'vitest';
import { houseValue, upgradePrice } from '../../src/shop/model/formulas.ts';
import { levelRow, premisesOf } from '../shop/premises.ts';
import { exchangeRate, settingIn, table } from '../tables.ts';

type Cost = { cash?: number; silver?: number };

const FILLED_BLOCK = 1000;
/** The shops that are only suggested have to wait until the company has risen, for that stands before them. */
const chain = table('TaskNew')
  .filter(({ CompanyLevel, AutoPop, Key }) => CompanyLevel < 6 && (AutoPop || Key === 'shopNum'))
  .toSorted((a, b) => a.CompanyLevel + Number(!a.AutoPop) - b.CompanyLevel - Number(!b.AutoPop));
const town = table('District')[0];
const dearestLand = town.MaxBasePopulation * town.LandCostPerPopulation;
/** A company's shops are each of another kind, and each kind is dearer than the last. */
const shopNumber = (n: number) => premisesOf({ building_type: 1000 + n, scale_size: 1 });
const dearestShop = shopNumber(3);

function shopUpgrades(level: number, count: number): Cost {
  const rate = exchangeRate('ShopUpgradeCash_Silver');
  const { cash, silver } = upgradePrice(houseValue(dearestShop, levelRow(level).UpgradeCoefficient), rate);
  return { cash: cash * count, silver: silver * count };
}

/** The most that a task costs, by its condition and by how many more it asks for than the last of its kind. */
const COSTS: Record<string, (condition: { type: number; value: number }, more: number) => Cost> = {
  staffIdentity: (_, more) => ({ cash: more * table('StaffRecruitCost')[0].NeedCash }),
  land: () => ({ cash: dearestLand }),
  shopNum: ({ value }) => ({ cash: houseValue(shopNumber(value), 1000) + (value > 1 ? dearestLand : 0) }),
  shopEnvirsAddition: () => ({ silver: FILLED_BLOCK }),
  publicize: ({ value }) => ({ cash: value * table('PopularityWay')[0].NeedCash }),
  shopLevelNum: ({ type }, more) => shopUpgrades(type, more),
  departmentLevel: ({ value }) => ({ cash: table('CompanyDepartmentLevel')[value - 1].UpgradeCash }),
  companyLevel: ({ value }) => ({ cash: table('CompanyLevel')[value - 2].RequiredCash }),
};

/** What the lessons at the bank bring those who need it all. */
const LENT: Record<string, number | undefined> = {
  bankCredit: table('BankCredit')[0].Amount,
  loanMortgageNum: houseValue(dearestShop, 1000),
};
/** What a founder brings along. */
const START = { cash: 20_000, silver: 500 };

test('the tutorial leaves little in the till, and always enough for the next task', () => {
  let { cash, silver } = START;
  cash += settingIn('TaskSystem', 'InvestCash');
  const left = chain.map(({ TaskId, Key, Condition: { type = 0, value = 1 }, Reward }, at) => {
    const last = chain.slice(0, at).findLast((task) => task.Key === Key && (task.Condition.type ?? 0) === type);
    const cost = COSTS[Key]?.({ type, value }, value - (last?.Condition.value ?? 0)) ?? {};
    cash += (LENT[Key] ?? 0) - (cost.cash ?? 0);
    silver -= cost.silver ?? 0;
    const kept = { TaskId, cash, silver };
    cash += Reward.cash ?? 0;
    silver += Reward.silver ?? 0;
    return kept;
  });
  expect(left.filter((kept) => kept.cash < 0 || kept.silver < 0)).toEqual([]);
  expect(left.filter((kept) => kept.cash < 20_000).length).toBeGreaterThan(3);
});
