/*
 * Sums a player's daily costs into one total per cost line, using functions that features register
 * beforehand.
 */
import type { GResCompanyInfo } from '../../data/schema/messages.d.ts';
import type { Player } from '../kit/index.ts';

type Cost = Exclude<keyof GResCompanyInfo, 'rank' | 'all_shop_income'>;

const sources: [Cost, (player: Player) => number][] = [];

/** Adds a feature's daily cost to its line of the company's profit. */
export function addsCost(line: Cost, source: (player: Player) => number): void {
  sources.push([line, source]);
}

export function costsOf(player: Player): Record<Cost, number> {
  const costs = {
    all_shop_cost: 0,
    all_shop_maintain: 0,
    all_building_maintain: 0,
    all_tradewarehouse_maintain: 0,
    all_loan_cost: 0,
  };
  // Each source is rounded down on its own before it is added, so two costs of 1.5 on the same
  // line make 2, not 3.
  for (const [line, source] of sources) costs[line] += Math.floor(source(player));
  return costs;
}
