import { notify, rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { HoldingsPage } from './HoldingsPage.ts';

const HELD = 721604;
const RAISE = { question: 721616, title: 7210153, agree: 720251 };
/** Among the departments of the company's screen. */
const INVESTMENT_DEPARTMENT = 6;

/** The companies whose shares the player has bought. */
export class SocialInvestInfoView extends HoldingsPage {
  declare Rate: Rich;

  constructor() {
    super('SocialInvest/SocialInvestInfoSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // Only its letters would take the tap; the line is easier to hit.
    this.Rate.touchThrough = false;
    this.tap(this.Rate, offerDepartment);
  }

  override onrefresh(): void {
    const { InvestData } = lumo;
    const held = InvestData.MyInvestList;
    this.Rate.text = `<u>${rich(HELD, held.length, InvestData.getInvestLimit())}</u>`;
    this.showRows(held);
  }
}

function offerDepartment(): void {
  const go = () => notify(lumo.CompanyCommand.COMPANY, { select: INVESTMENT_DEPARTMENT });
  lumo.UpManager.offer(text(RAISE.question), text(RAISE.agree), go, text(RAISE.title), 'SBlue');
}
