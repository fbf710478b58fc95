import { risenNeeds } from '../../src/company/level/requirements.ts';
import { company, companyRank } from '../company.ts';
import { addsCost, costsOf } from '../company/profit.ts';
import { happened, incomeOf, MoneyEvent, on, pay, refuse, table } from '../kit/index.ts';
import { dailyCosts } from '../shop/shops.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    companyLevel: { level: number };
    openIncomeView: object;
  }
}

addsCost('all_shop_maintain', (player) => dailyCosts(player).upkeep);
addsCost('all_shop_cost', (player) =>
  company(player).shops.reduce((sum, { building_type, expected_income }) => {
    const { BuyPriceRate } = table('BuildingShop').find(({ ShopType }) => ShopType === building_type)!;
    return sum + (expected_income * BuyPriceRate) / 1000;
  }, 0),
);
addsCost('all_building_maintain', (player) =>
  company(player).publics.reduce((sum, { building_type }) => {
    const type = table('BuildingPublic').find(({ PublicType }) => PublicType === building_type);
    return sum + Number(type?.MaintainCost ?? 0);
  }, 0),
);

on('GReqCompanyInfo', (_, player) => ({
  rank: companyRank(player),
  all_shop_income: incomeOf(player),
  ...costsOf(player),
}));

on('GReqCompanyUp', (_, player, world) => {
  const levels = table('CompanyLevel');
  const from = player.role.company_level;
  const row = levels[from - 1];
  const { departments } = company(player);
  if (from >= levels.length) refuse('refused.companyAtTop');
  if (incomeOf(player) < row.Income) refuse('refused.incomeTooLow');
  if (risenNeeds(row, levels[from - 2]).some(({ type, level }) => departments[type - 1].level < level)) {
    refuse('refused.departmentsLag');
  }

  pay(player, { cash: row.RequiredCash }, MoneyEvent.UpCompany);
  const overtaken = world.companies.filter((other) => other !== player && other.role.company_level === from);
  const level = ++player.role.company_level;
  happened(player, 'companyLevel', { level });

  const behind = world.companies.filter(({ role }) => role.company_level < level).length;
  return {
    rank_cur: behind,
    rank_up: overtaken.length,
    over_rate: Math.floor((100 * behind) / world.companies.length),
    list: overtaken.map((other) => {
      const { rid, nick, company_level, head } = other.role;
      return { company_rid: rid, company_name: nick, company_level, company_rank: companyRank(other), head };
    }),
  };
});

// The client works its suggestions out by itself.
on('GReqExpectedIncomeGuide', (_, player) => {
  happened(player, 'openIncomeView', {});
  return {};
});
