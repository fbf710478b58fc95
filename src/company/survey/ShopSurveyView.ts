import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { CompanySurveyItem } from '../../staff/headhunting/CompanySurveyItem.ts';
import { CompanySurveyView } from '../../staff/headhunting/CompanySurveyView.ts';
import { shopSurveyGold } from '../card/cardActions.ts';
import { ShopSurvey } from './ShopSurvey.ts';

const CHOOSE_ONE = 292260;

/** A company that the search has found; how much staff it has lost is of no interest here. */
export class ShopSurveyItem extends CompanySurveyItem {
  protected override showPoachToday(): void {}
}

/** Finds a company, and has its shops surveyed. */
export class ShopSurveyView extends CompanySurveyView {
  protected override get rowClass(): new () => CompanySurveyItem {
    return ShopSurveyItem;
  }

  protected override get tip(): string {
    return text('shopSurvey.tip');
  }

  protected override setCostText(): void {
    super.setCostText(shopSurveyGold());
  }

  protected override OnProboBtn(): void {
    const [rid] = this.GetCurrentSelectedRids();
    if (!rid) return lumo.MessageTip.AddMessageError2Tag(CHOOSE_ONE);
    lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, shopSurveyGold(), null, () => ShopSurvey.GeqShopSurvey(rid));
  }
}
