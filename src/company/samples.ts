/*
 * Reads the same five balances from the client's role data and from a server-side role, under
 * identical keys, so that both results have one shape.
 */
import type { Books } from '../../tests/tour/sample.ts';
import { lumo } from '../lumo.ts';

export const books: Books = {
  money: {
    client() {
      const { Cash, Silver, Gold, BindingGold, PersonalCash } = lumo.RoleData;
      return { cash: Cash, silver: Silver, gold: Gold, binding_gold: BindingGold, personal_cash: PersonalCash };
    },
    server: ({ role: { cash, silver, gold, binding_gold, personal_cash } }) => ({
      cash,
      silver,
      gold,
      binding_gold,
      personal_cash,
    }),
  },
};
