/*
 * Lays out the dates, the rates by VIP level and the list of activities that run alongside, all
 * taken from `GoldDoubleData`. `onCreate` fills the page once from what is already there. If no
 * rates are there yet, it also listens for the refresh notification, which redraws the rule and
 * the rates through `showRates`.
 */
import { notify, rich, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GResActivity } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';

const TEXT = { period: 745501, rule: 745502, usual: 745503, vip: 745504, recharge: 745505 };

/** What a recharge brings while gold is doubled, and what runs beside it. */
export class GoldDoubleView extends BasePanel {
  declare lbl_time: Label;
  declare lbl_desc: Rich;
  declare rates: ListBox<string>;
  declare btn_recharge: ComButton;
  declare list_activity: ListBox<GResActivity>;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/GoldDouble/GoldDoubleSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { GoldDoubleData, Utils } = lumo;
    const { period, additionData, activitysData } = GoldDoubleData;
    const dates = Utils.dateSpan('yyyy.MM.dd hh:mm', period?.start_time, period?.end_time);
    this.lbl_time.text = text(TEXT.period) + dates.join(' - ');
    this.btn_recharge.text = text(TEXT.recharge);
    this.tap(this.btn_recharge, () => notify(lumo.MallCommand.MALL_RECHARGE));
    this.list_activity.items = activitysData;
    this.showRates();
    // The hub may show it before its details have come.
    if (!additionData.length) this.hear(lumo.ActivityCommand.GoldDoubleView_Refresh, this.showRates);
  }

  private showRates(): void {
    // Read anew on each call: the array that `onCreate` took out would be the old one if the data
    // has since been given another.
    const { additionData } = lumo.GoldDoubleData;
    const top = additionData.at(-1);
    // The last row has the highest VIP level, so the rule quotes its addition. An addition of 50
    // gives 0.5 here, the extra alone, but 1.5 in the rates below, which count the recharge itself
    // too.
    this.lbl_desc.text = top ? rich(TEXT.rule, top.addition / 100) : '';
    this.rates.items = additionData.map(({ vip_level, addition }) => {
      const rate = (1 + addition / 100).toFixed(1);
      return vip_level ? rich(TEXT.vip, vip_level, rate) : rich(TEXT.usual, rate);
    });
  }
}
