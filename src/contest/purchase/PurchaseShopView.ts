/*
 * Shows one centre's totals beside the player's own stake and lets him add to it with a slider.
 * Creation wires up the slider, the button and two pieces of news; from then on each refresh
 * fetches the centre's record anew and passes it through the figures, the ratio, the room and
 * finally the amount. That order matters: the room step sets the smallest investment and the
 * slider's range, and the amount step reads both. Moving the slider repeats only the amount step.
 */
import { UIColorTypeStr } from '../../core/shared/uiStyles.ts';
import { Config } from '../../core/tables/Config.ts';
import { markup, rich, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { FailGuideType, FailGuideUtil } from '../../ui/advice/FailGuideUtil.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { PurchaseData, type PurchaseRecord } from './PurchaseData.ts';
import { PurchaseModule } from './PurchaseModule.ts';
import type { ShareDisc } from './ShareDisc.ts';
import { shareOf } from './terms.ts';
import { asShare, centreName } from './wording.ts';

const TEXT = { amount: 290020, title: 350101, share: 350161, beforeFirstPower: 350202 };
/** Presses of plus that use up the day's room. */
const PRESSES = 10;

const scrollSetting = (key: string): number => Number(Config.SystemScroll[key].Value);

/** The player's share, and what this much more would add to it at the next settlement. */
function prospect({ role_cash, cur_cash, yesterday_cash }: PurchaseRecord, more = 0) {
  // Today's money and the further sum enlarge the player's stake and the whole alike. With
  // role_cash 100, yesterday_cash 1000, cur_cash 50 and more 50, the gain is the share of 200 in
  // 1100 less that of 100 in 1000.
  const share = shareOf(role_cash, yesterday_cash);
  return { share, gain: shareOf(role_cash + cur_cash + more, yesterday_cash + cur_cash + more) - share };
}

/** One centre's figures, and the player's investment in it. */
export class PurchaseShopView extends BasePanel<number> {
  declare imgShop: Image;
  declare lblTitle: Label;
  declare lblTotalCash: Label;
  declare lblTotalSales: Label;
  declare lblTotalDividends: Label;
  declare lblMyCash: Label;
  declare lblMyDividends: Label;
  declare lblClanPower: Label;
  declare disc: ShareDisc;
  /** The player's own, in the middle of the disc. */
  declare head: RoleHead;
  declare lblRatio: Rich;
  declare lblRoom: Label;
  declare slider: SelectProgress;
  declare lblRate: Label;
  declare lblGain: Label;
  declare btnInvest: ComButton;

  /** The smallest investment allowed just now. */
  private least = 0;

  constructor(private readonly centerId: number) {
    super(centerId);
    this.initApp('Purchase/PurchaseShopSkin');
  }

  private get amount(): number {
    return Math.floor(this.slider.getValue());
  }

  /**
   * Measured against the smallest investment, not the chosen one: true when the player cannot
   * afford even that.
   */
  private get lacksCash(): boolean {
    return this.least > lumo.RoleData.Cash;
  }

  override onCreate(): void {
    super.onCreate();
    this.slider.canAutoChangeTipText(false);
    this.slider.addChangeCallBack(this.showAmount, this);
    this.tap(this.btnInvest, this.invest);
    const { Head, RoleID, Head_img } = lumo.RoleData;
    this.head.setHeadId(Head, Number(RoleID), Head_img.length);
    // Either news reruns the whole refresh, because the slider's upper end and the button depend
    // on the player's cash as well as on the centre's record.
    for (const news of [lumo.PurchaseCommand.refresh_PurchaseShopView, lumo.MenuCommand.UPDATEINFO]) {
      this.hear(news, this.onrefresh);
    }
    this.onrefresh();
  }

  override onrefresh(): void {
    const centre = PurchaseData.GetShop(this.centerId);
    if (!centre) return;
    this.showFigures(centre);
    this.showRatio(centre);
    this.showRoom(centre);
    this.showAmount();
  }

  private showFigures(centre: PurchaseRecord): void {
    const { Utils } = lumo;
    this.imgShop.source = lumo.IconHelper.getBuildingIcon(this.centerId);
    this.lblTitle.text = text(TEXT.title, centreName(this.centerId));
    this.lblTotalCash.text = Utils.ConvertNumberCommon(centre.total_cash, 0);
    this.lblTotalSales.text = Utils.ConvertNumberCommon(centre.total_sell, 0);
    this.lblTotalDividends.text = Utils.ConvertNumberCommon(centre.total_divident, 0);
    this.lblMyCash.text = Utils.ConvertNumberCommon(centre.role_cash + centre.cur_cash);
    this.lblMyDividends.text = Utils.ConvertNumberCommon(centre.role_divident);
    this.lblClanPower.text = asShare(centre.stock_per_mille / 1000);
  }

  private showRatio(centre: PurchaseRecord): void {
    const { share, gain } = prospect(centre);
    this.disc.share = share;
    // Only the first power in the list is named. Its number is added to a base text id, so power 1
    // gives text 350203; without a power the title stays empty.
    const [power] = PurchaseData.getPowerList(share, centre.self_rank);
    const pending = centre.cur_cash ? ` +<color=#209D0F> ${asShare(gain)}</color>` : '';
    const title = power ? ` <color=#B06000>(${text(TEXT.beforeFirstPower + power)})</color>` : '';
    this.lblRatio.text = asShare(share) + pending + title;
  }

  private showRoom({ cur_cash }: PurchaseRecord): void {
    const { CompanyLevel, Cash } = lumo.RoleData;
    // The rate is per mille of the company level's income, and what was invested today is taken
    // off before rounding down.
    const daily = (Config.CompanyLevel[CompanyLevel].Income * scrollSetting('Purchase_Investment_Max_Rate')) / 1000;
    const room = Math.max(0, Math.floor(daily - cur_cash));
    // A remainder below the usual minimum can still be invested: with room for 4,000 and a minimum
    // of 10,000, the least becomes 4,000.
    this.least = Math.min(scrollSetting('Purchase_Investment_Min'), room);
    this.lblRoom.text = lumo.Utils.ConvertNumberCommon(room);
    // When cash is below the least, the upper end stays at the least, so the range does not turn
    // upside down.
    this.slider.offer(this.least, Math.max(this.least, Math.min(room, Cash)), this.least);
    // Rounded up so that ten steps cover the room: 2,200,000 gives steps of 220,000.
    this.slider.setStepValue(Math.ceil(room / PRESSES));
    this.slider.setGray(!room);
    this.btnInvest.disabled = !room;
    // Lack of cash only greys the button. It is not disabled then, so a tap still reaches invest,
    // which shows the cash guide.
    this.btnInvest.gray = !room || this.lacksCash;
  }

  private showAmount(): void {
    const { Utils } = lumo;
    const centre = PurchaseData.GetShop(this.centerId);
    if (!centre) return;
    const figure = Utils.formatNumber(this.amount);
    const shown = this.lacksCash ? Utils.getColorStr(figure, UIColorTypeStr.Red) : figure;
    this.slider.setTipText(rich(TEXT.amount, markup(Utils.getRichCash()), markup(shown)));
    const { share, gain } = prospect(centre, this.amount);
    this.lblRate.text = text(TEXT.share, asShare(share));
    // The gain reads 0 while either yesterday's or the total cash is zero.
    this.lblGain.text = ` + ${asShare(centre.yesterday_cash && centre.total_cash ? gain : 0)}`;
  }

  private invest(): void {
    if (lumo.RoleData.Cash < this.amount) return void FailGuideUtil.Instance.Show(FailGuideType.Cash);
    PurchaseModule.ReqPurchaseInvest(this.centerId, this.amount).for(this, () => {
      this.slider.isSet = false;
      this.onrefresh();
    });
  }
}
