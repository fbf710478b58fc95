import { company } from '../company.ts';
import { on } from '../kit/index.ts';
import { environmentOf } from '../shop/figures.ts';

/** The shop that would gain most from better surroundings: the guide points at it. */
on('GReqEnvironmentAddition', (_, player) => {
  const holdings = company(player);
  const [barest] = holdings.shops.toSorted(
    (a, b) => environmentOf(player, a, holdings) - environmentOf(player, b, holdings),
  );
  return { building_id: barest?.building_id ?? 0 };
});
