/*
 * Reads the shop's rows and tells how many more times one can be bought.
 */
import { lumo } from '../../../lumo.ts';
import type { Row } from '../../../core/tables/Config.ts';

export type Ware = Row<'SingleCompetitionShop'>;

export const wares = (): Ware[] => Object.values(lumo.Config.SingleCompetitionShop);

/**
 * A limit of 5 with 7 bought gives 0, not -2.
 */
export const purchasesLeft = ({ Type, BuyLimit }: Ware): number =>
  Math.max(0, BuyLimit - lumo.PCWData.getBoughtTimes(Type));
