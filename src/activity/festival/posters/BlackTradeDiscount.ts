/*
 * Announces lower prices at the black market: it writes the period and the price on opening, then
 * lets the button lead to the store if the company's level allows it.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { Config } from '../../../core/tables/Config.ts';
import { notify, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { PosterPage } from './PosterPage.ts';
import { atPrice } from './atPrice.ts';

const TEXT = { rule: 690801, closed: 690121 };

/** The black market's store has lower prices for a while. */
export class BlackTradeDiscount extends PosterPage {
  declare btnGo: ComButton;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/BlackTradeDiscount');
  }

  override onCreate(): void {
    super.onCreate();
    this.lblTime.text = this.period(ActivityTyps.BlackTradeDiscount);
    // The setting is in thousandths and atPrice takes tenths: 800 becomes 8, written as 80 where
    // the text has its own percent sign.
    this.lblRule.text = atPrice(TEXT.rule, Number(Config.NavigationSystem.Activity_Discount?.Value) / 100);
    this.tap(this.btnGo, this.go);
  }

  private go(): void {
    const level = Number(Config.NavigationSystem.Open_Level?.Value);
    // Below the opening level the player only gets a message naming that level; reaching it
    // exactly is enough.
    if (lumo.RoleData.CompanyLevel < level) return lumo.MessageTip.message(text(TEXT.closed, level), false);
    notify(lumo.BlackMarketCommand.CREATE_MAINVIEW);
    notify(lumo.BlackMarketCommand.STORE_VIEW);
  }
}
