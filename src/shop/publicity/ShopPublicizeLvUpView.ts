/*
 * Shows a shop's fame level, its progress to the next threshold and a slider for a budget up to
 * what is lacking. `beginDay` does all the drawing: it runs on creation and again on each
 * UPDATEINFO, reading the shop anew. The slider reports to `showAmount`, which just writes the
 * chosen amount out. The button leads to the publicity tab and does not hand that amount on.
 */
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import type { ShopRecord } from '../model/records.ts';
import { isFamous, PUBLICITY_TAB } from '../status/deeds.ts';
import { nextThreshold } from './fame.ts';

const TEXT = { level: 599303, budget: 8010601, famous: 599072, noCash: 711051 };

/** What a shop lacks to its next level of fame. Fame cannot be bought outright, so the button leads to publicity. */
export class ShopPublicizeLvUpView extends BasePanel<ShopRecord> {
  declare lblLevel: Label;
  declare fame: Meter;
  declare slider: SelectProgress;
  declare lblAmount: Label;
  declare btnUp: ComButton;

  constructor(shop: ShopRecord) {
    super(shop);
    this.initApp('shop/ShopPublicizeLvUpSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.btnUp, this.goOn);
    this.hear(lumo.MenuCommand.UPDATEINFO, this.beginDay);
    this.beginDay();
  }

  /** Fame fades at midnight. */
  override beginDay(): void {
    // The record the view was opened with serves only if the model no longer finds the shop.
    const shop = lumo.ShopData.GetShopData(this.viewData.building_id) ?? this.viewData;
    const { popularity } = shop;
    const next = nextThreshold(popularity);
    // With popularity 900, a threshold of 1000 and 60 in cash this is 60. At the top level the
    // threshold may lie below the popularity, and the outer `max` then turns a negative gap into
    // 0.
    const most = Math.max(0, Math.min(next - popularity, lumo.RoleData.Cash));
    this.lblLevel.text = text(TEXT.level, ` ${lumo.ShopData.CalculatePopularityLevel(popularity)}`);
    this.fame.progress = [popularity, next];
    this.btnUp.whyNot = isFamous(shop) ? text(TEXT.famous) : null;
    this.later(() => {
      this.slider.canAutoChangeTipText(false);
      this.slider.offer(0, most, most);
      this.slider.addChangeCallBack(this.showAmount, this);
      // Called directly too, so that the texts are filled before the player moves the slider.
      this.showAmount();
    });
  }

  private showAmount(): void {
    const amount = this.slider.getValue();
    const silver = markup`[img]${lumo.Utils.getCoinIconSrc(MoneyTypeConfig.MTC_SILVER)}[/img]`;
    this.lblAmount.text = text(TEXT.budget) + amount;
    this.slider.setTipText(rich('shopWork.price', '', silver, amount));
  }

  private goOn(): void {
    if (lumo.RoleData.Cash > 0) return notify(lumo.ShopCommand.SHOP_PUBLICIZE_VIEW, PUBLICITY_TAB);
    // With no cash left the player gets advice on silver instead, and its label is filled only if
    // `Show` gave something back.
    const advice = lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.Silver);
    if (advice) lumo.Utils.setRichLabel(advice.labelTip, text(TEXT.noCash));
  }
}
