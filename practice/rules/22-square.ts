import { company } from '../company.ts';
import { on } from '../rule.ts';

/** The square's cups are awarded once a day; until there is a square to take them from, they rest. */
on('GReqESMainInfo', (_, world, player) => {
  const { shops } = company(player);
  const rank = 1 + world.accounts.filter(({ role }) => role.company_level > player.role.company_level).length;
  const rest = player.seconds + 86400;
  return {
    population: shops.reduce((sum, shop) => sum + shop.population, 0),
    rank,
    yesterday_rank: rank,
    rise_flag: 0,
    outstand_cd: rest,
    rank1000_cd: rest,
    rank500_cd: rest,
    forbes_cd: rest,
    rise_cd: rest,
    solidarity_cd: rest,
    expect_income: shops.reduce((sum, shop) => sum + shop.expected_income, 0),
    expect_income_level: 0,
  };
});
