import { company } from '../../../practice/company.ts';
import type { Player } from '../../../practice/kit/index.ts';
import { creditTerms, debtOf, loans, pledge } from '../../../practice/market/loans.ts';
import type { Books, Samples } from '../../../tests/tour/sample.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const tab = (index: number) => () => notify(lumo.BankCommand.LOAN_PANEL, { index });

/** A half-repaid credit loan, a sealed shop, and one that is still trading. */
function inDebt(player: Player): void {
  const { shops } = company(player);
  loans(player).credit = { cash: 250_000, status: 1 };
  pledge(player, [shops[1]], 0);
  pledge(player, [shops[2]], 86_400);
}

export const samples: Samples = {
  BankCreditLoan: tab(0),
  'BankCreditLoan.spent': {
    arrange: (player) => void (loans(player).credit = { cash: creditTerms(player).Amount, status: 0 }),
    open: tab(0),
  },
  BankPledgeLoan: { arrange: inDebt, open: tab(1) },
  'BankPledgeLoan.empty': tab(1),
  async PledgeShop(game) {
    await game.open(lumo.BankCommand.PLEDGE_SHOP);
    await game.tap(game.view('PledgeShop').list_shop.list.rowAt(1)!);
  },
  'PledgeShop.empty': {
    arrange: (player) => void pledge(player, company(player).shops, 86_400),
    open: (game) => game.open(lumo.BankCommand.PLEDGE_SHOP),
  },
  BankRepay: { like: 'tycoon', open: tab(2) },
  'BankRepay.half': { arrange: inDebt, open: tab(2) },
  'BankRepay.empty': tab(2),
  BankRepayBuilding: {
    like: 'tycoon',
    open: (game) => game.open(lumo.BankCommand.REPAY_BUILDING, { loan_id: lumo.BankData.mortgageList[0].mortgage_id }),
  },
  BankPersonal: { open: tab(3), allow: { aged: { m_pTalkLbl: 'He says what comes to his mind.' } } },
};

export const books: Books = {
  debt: { client: () => lumo.BankData.getAllRepayCash(), server: (player) => debtOf(player) },
};
