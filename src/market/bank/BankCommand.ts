/*
 * Answers three notifications by opening bank panels: the main one with four tabs, one for
 * choosing shops to pledge, and one for the shops of a single loan. A fourth name only tells that
 * the personal bank has new figures.
 */
import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const TITLE = 740401;
const TABS = [740439, 740440, 740438, 740445];
const [CHOOSE_SHOPS, SHOPS_OF_LOAN] = [740433, 740428];

/** Opens the bank and its two side rooms. */
export class BankCommand extends FeatureCommand {
  /** The tabs: 0 credit loan, 1 pledge loan, 2 repayment, 3 personal bank. */
  static readonly LOAN_PANEL = this.answers('loan_panel', (body: { index?: number } | undefined) => {
    const { UpManager } = lumo;
    // The order must match TABS, and the index sent along counts in it. BankData also compares the
    // open panel's name with these four names joined in this order.
    const views = ['BankCreditLoan', 'BankPledgeLoan', 'BankRepay', 'BankPersonal'] as const;
    UpManager.tabView(text(TITLE), UpManager.tabTitles(TABS), views, body?.index ?? 0, undefined, false, true);
    lumo.Sound.loadSound('BankEnter', true);
  });

  static readonly PLEDGE_SHOP = this.answers('pledge_shop', () => {
    lumo.UpManager.tabOneView(text(TITLE), text(CHOOSE_SHOPS), 'PledgeShop');
  });

  static readonly REPAY_BUILDING = this.answers('repay_building', (body: { loan_id: number; building_id?: number }) => {
    lumo.UpManager.tabOneView(text(TITLE), text(SHOPS_OF_LOAN), 'BankRepayBuilding', [body.loan_id, body.building_id]);
  });

  static readonly Refresh_BankPersonal = note('Refresh_BankPersonal');
}
