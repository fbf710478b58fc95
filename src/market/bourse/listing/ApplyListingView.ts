/*
 * Lets the player choose a plate, shows the terms and sends the application once the fee has been
 * confirmed. The radio row plateChoice holds the choice: tapping a sign only sets its index, and
 * its listener then updates picture, name and signs.
 */
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyManager } from '../../../core/MoneyManager.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { CoinProgress } from '../../../ui/bars/CoinProgress.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { UpgradeCom } from '../../../ui/upgrade/UpgradeCom.ts';
import { BourseData } from '../BourseData.ts';
import { BourseModel } from '../BourseModel.ts';
import { plates } from '../BourseUtil.ts';
import { bourseSetting } from '../tables.ts';
import { showLines } from '../terms.ts';

const TIPS = { title: 'bourse.beforeApplying', first: 420442, count: 5 };

/** The application for a listing, on a plate of the player's choice. */
export class ApplyListingView extends BasePanel {
  declare imgPlate: Image;
  declare lblPlate: Label;
  /** The plates' signs, in their order. */
  declare sectors: Group;
  declare plateChoice: CoinProgress;
  declare tips: UpgradeCom;
  declare btnApply: ComButton;

  constructor() {
    super();
    this.initApp('Bourse/ApplyListingView');
  }

  override onCreate(): void {
    super.onCreate();
    // Read once, so that the button, the money check and the prompt all name the same fee.
    const fee = bourseSetting('Company_Listing_Need_Gold');
    showLines(
      this.tips,
      TIPS.title,
      Array.from({ length: TIPS.count }, (_, n) => text(TIPS.first + n)),
    );
    this.plateChoice.setDatas(plates.map((plate) => ({ Value: BourseData.getPlateName(plate) })));
    // Registered before the first index is set below, so that this choice also fills the picture
    // and the name. Index 2, for instance, is Service and shows the picture of plate 3.
    this.plateChoice.addRadioChangeListener(this, (index) => {
      this.imgPlate.source = `FBourse_Plate${plates[index]}_png`;
      this.lblPlate.text = BourseData.getPlateName(plates[index]);
      this.sectors.children.forEach((sign, n) => (sign.alpha = n === index ? 1 : 0.6));
    });
    this.sectors.children.forEach((sign, n) =>
      this.tap(sign, () => (this.plateChoice.selectIndex = n), { spring: true }),
    );
    this.plateChoice.selectIndex = 0;
    this.btnApply.price = { money: MoneyTypeConfig.MTC_GOLD, amount: fee };
    // The prompt is put together at the tap, so it names the plate chosen by then. The application
    // goes out only from the callback.
    this.tap(this.btnApply, () =>
      MoneyManager.MoneyCheck(
        MoneyTypeConfig.MTC_GOLD,
        fee,
        MoneyEvent.CompanyListingApply,
        () => this.apply(),
        text('bourse.applyPrompt', fee, this.lblPlate.text),
      ),
    );
  }

  /**
   * Turns the index back into the plate's own value, which is one higher, and closes the form
   * without waiting for an answer.
   */
  private apply(): void {
    BourseModel.GReqListingApply(plates[this.plateChoice.selectIndex]);
    lumo.UpManager.dismiss(this);
  }
}
