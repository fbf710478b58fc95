/*
 * Lets the player give silver to the consortium's storage, on top of the slider and log that
 * ConsortiumLedger provides. The base's onCreate already calls setUp, which shows the storage and
 * fits the slider to the player's silver. A donation takes the silver locally, sends the request,
 * adds a line to the log when it is answered and asks for the consortium's figures again.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { rich, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { ConsortiumLedger } from './ConsortiumLedger.ts';
import { ConsortiumModule } from './ConsortiumModule.ts';
import { DonateLogItem } from './DonateLogItem.ts';
import { ConsortiumEvent } from './terms.ts';

const [HINT, HINT_AMOUNT] = [331302, 10];
const { MTC_SILVER } = MoneyTypeConfig;

/** The third tab: silver for the storage. */
export class ConsortiumDonatePanel extends ConsortiumLedger {
  declare lblStorage: Label;
  declare lblHint: Rich;
  declare btnDonate: ComButton;

  /**
   * addToLog stamps this on the player's own line.
   */
  protected readonly event = ConsortiumEvent.Donation;

  constructor() {
    super();
    this.initApp('Consortium/GoldDonationSkin');
  }

  /**
   * The slider's value is cut to whole silver, so 12.7 counts as 12.
   */
  get donate_gold_num(): number {
    return Math.floor(this.slider.getValue());
  }

  override onCreate(): void {
    super.onCreate();
    // Set before the log is requested, so its rows are built as DonateLogItem.
    this.box.rowClass = DonateLogItem;
    this.lblHint.text = rich(HINT, HINT_AMOUNT);
    // The link in the hint leads to the first tab, provided that the current panel is a tabbed
    // window.
    this.listen(this.lblHint, RichTextEvent.Link, () => {
      const popup = lumo.UpManager.CurrentPanel;
      if (popup instanceof lumo.PopTabView) popup.selectTab(0);
    });
    this.tap(this.btnDonate, this.donate);
    // Redraws the storage alone; the slider and the chosen amount are not touched.
    this.hear(lumo.ConsortiumCommand.MAIN_REFRESH, this.showStorage);
    ConsortiumModule.GReqConsortiumLogList_1().for(this, { shows: ({ list }) => this.showLog(list) });
  }

  private showStorage(): void {
    this.lblStorage.text = lumo.Utils.ConvertNumberCommon(ConsortiumModule.GetConsortiumData()?.storage ?? 0);
  }

  protected setUp(): void {
    // A donation is in the record at once, whether or not the new balance is told.
    this.showStorage();
    // With 500 silver the slider runs from 1 to 500, with none it holds 0. If the silver has not
    // changed, the chosen amount stays.
    this.setRange(lumo.RoleData.Silver);
    // Null means that nothing stands in the way; otherwise the text gives the reason.
    this.btnDonate.whyNot = lumo.RoleData.Silver > 0 ? null : text('consortium.noSilver');
    this.showTip();
  }

  protected showTip(): void {
    this.setTip(lumo.Utils.getRichSilver(), this.donate_gold_num);
  }

  private donate(): void {
    const { MoneyManager } = lumo;
    const silver = this.donate_gold_num;
    // An amount of 0, as with an empty purse, ends here before any money is checked. Here the
    // check's result is used directly, without a callback.
    if (silver <= 0 || !MoneyManager.MoneyCheck(MTC_SILVER, silver, MoneyEvent.ConsortiumDonation)) return;
    // Taken from the local balance before the request is sent, with the same amount for check,
    // deduction and request.
    MoneyManager.MoneySub(MTC_SILVER, silver, MoneyEvent.ConsortiumDonation);
    ConsortiumModule.GReqGoldDonation(silver).for(this, () => this.addToLog({ silver }));
    this.catchUp();
  }
}
