import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { DifferentTreatment } from '../../net/messages.ts';
import { PurchaseData } from './PurchaseData.ts';
import { centreName } from './wording.ts';

const TEXT = { hub: 350000, news: 350140, newsTab: 350141, decision: 350160, centre: 350217, clans: 300200 };
const INDUSTRIES = [741002, 741003, 741004, 741005];
const CENTRE_TABS = [350100, 350251, 350200];

/** Opens the purchase centre's screens. */
export class PurchaseCommand extends FeatureCommand {
  static readonly PurchaseCenterView = this.opens('PurchaseCenterView', () => {
    const pages = ['PurchaseCenterView1', 'PurchaseCenterView2', 'PurchaseCenterView3', 'PurchaseCenterView4'] as const;
    lumo.UpManager.tabView(text(TEXT.hub), lumo.UpManager.tabTitles(INDUSTRIES), pages);
  });

  static readonly PurchaseShopView = this.opens('PurchaseShopView', (centerId: number) => {
    if (!PurchaseData.GetShop(centerId)) return;
    const pages = ['PurchaseShopView', 'PurchaseClanPowerView', 'PurchasePowerView'] as const;
    const title = text(TEXT.centre, centreName(centerId));
    lumo.UpManager.tabView(title, lumo.UpManager.tabTitles(CENTRE_TABS), pages, 0, centerId);
  });

  static readonly InvestOperView = this.opens('InvestOperView', (centerId: number) => {
    lumo.UpManager.popSmallView(new lumo.InvestOperView(centerId), text(TEXT.decision));
  });

  static readonly DiffOperView = this.opens('DiffOperView', (centerId: number) => {
    lumo.UpManager.popSmallView(new lumo.DiffOperView(centerId), text(TEXT.decision));
  });

  static readonly DiffIndustryView = this.opens('DiffIndustryView', (industry: number) => {
    lumo.UpManager.popSmallView(new lumo.DiffIndustryView(industry), text(TEXT.decision));
  });

  static readonly PurchaseLimitView = this.opens('PurchaseLimitView', (centerId: number) => {
    lumo.UpManager.tabOneView(text(TEXT.decision), text(TEXT.clans), 'PurchaseLimitView', centerId);
  });

  static readonly PurchaseIndustryNewsView = this.opens('PurchaseIndustryNewsView', () => {
    lumo.UpManager.tabOneView(text(TEXT.news), text(TEXT.newsTab), 'PurchaseIndustryNewsView');
  });

  static readonly PurchasePowerView = note('PurchasePoweriew');
  static readonly refresh_PurchaseCenterView = note('refresh_PurchaseCenterView');
  static readonly refresh_PurchaseCenterCateView = note('refresh_PurchaseCenterCateView');
  static readonly refresh_PurchaseCenterClothView = note('refresh_PurchaseCenterClothView');
  static readonly refresh_PurchaseCenterEntertainmentView = note('refresh_PurchaseCenterEntertainmentView');
  static readonly refresh_PurchaseShopView = note('refresh_PurchaseShopView');
  static readonly refresh_PurchasePowerView = note('refresh_PurchasePoweriew');
  static readonly refresh_PurchaseIndustryNewsView = note<DifferentTreatment[]>('refresh_PurchaseIndustryNewsView');

  private static opens<Body = void>(name: string, open: (body: Body) => void) {
    return this.answers(name, (body: Body) => {
      const before = lumo.UpManager.CurrentPanel;
      open(body);
      if (lumo.UpManager.CurrentPanel !== before) lumo.UpManager.setTitleIcon('Purchase');
    });
  }
}
