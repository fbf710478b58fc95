import { company, companyRank } from '../company.ts';
import { DAY, incomeOf, on } from '../kit/index.ts';

/** The square's cups are awarded once a day; until there is a square to take them from, they rest. */
on('GReqESMainInfo', (_, player) => {
  const { shops } = company(player);
  const rank = companyRank(player);
  const rest = player.seconds + DAY;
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
    expect_income: incomeOf(player),
    expect_income_level: 0,
  };
});
