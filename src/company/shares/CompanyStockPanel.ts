/*
 * Shows the company's market value with a pie and a list of its holders, and leads on to the
 * dividend and capital tabs. onCreate connects the buttons, asks for the holders and at once draws
 * what is already known. The refresh command brings the panel up to date later, and list and pie
 * are both filled from the same holders.
 */
import { notify, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { type HolderRow, holderRows, HoldItemType } from './CompanyHolderListItem.ts';
import type { SharePie } from './SharePie.ts';
import { slicesOf } from './slices.ts';

const TAB = { dividend: 0, capital: 1 };
const EXPLANATION = { text: 402216, style: 6, offset: 12 };

/** The company's third tab: what it is worth, and who owns it. */
export class CompanyStockPanel extends BasePanel {
  declare MarketValue: Label;
  declare btn_desc: Image;
  declare m_pCircelRect: SharePie;
  declare m_pListView: ListBox<HolderRow>;
  declare m_pDividendBtn: ComButton;
  declare m_pCapitalBtn: ComButton;

  constructor() {
    super();
    this.initApp('company/CompanyStockSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { CompanyCommand } = lumo;
    this.tap(this.m_pDividendBtn, () => notify(CompanyCommand.DIVIDEND, TAB.dividend));
    this.tap(this.m_pCapitalBtn, () => notify(CompanyCommand.DIVIDEND, TAB.capital));
    this.tap(this.btn_desc, this.explain);
    this.hear(CompanyCommand.refresh_CompanyStockPanel, this.onrefresh);
    lumo.CompanyModule.ReqShareholder();
    this.onrefresh();
  }

  override onrefresh(): void {
    const holders = lumo.RoleData.Shareholder;
    // With no holders, value, list and pie keep what they showed; the guide is called in either
    // case.
    if (holders.length) {
      this.MarketValue.text = lumo.Utils.currencyForamt(lumo.CompanyModule.market_wealth);
      this.m_pListView.items = holderRows(HoldItemType.HIT_MAIN);
      this.m_pCircelRect.slices = slicesOf(holders);
    }
    this.showGuideWithType(lumo.GuideUI.CompanyStockPanel);
  }

  private explain(): void {
    const bubble = lumo.PurchaseTipsView.instance;
    // The bubble is a shared instance, so its style is set before each use.
    bubble.resetState(EXPLANATION.style);
    bubble.showTips(text(EXPLANATION.text), this.btn_desc, EXPLANATION.offset);
  }
}
