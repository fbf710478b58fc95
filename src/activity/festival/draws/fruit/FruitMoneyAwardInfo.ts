/*
 * Tells what one money prize of the fruit machine is: its picture, its name and its percentage of
 * the pool. The prize number given to the constructor is the view data, and each refresh works out
 * all three from it again.
 */
import { rich, text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../../ui/pieces/Rich.ts';

const TEXT = { names: 744737, share: 744753 };

/** What a share of the pool is. */
export class FruitMoneyAwardInfo extends BasePanel<number> {
  declare item_icon: ItemIcon;
  declare txt_showName: Label;
  declare text_content: Rich;
  declare lblIntro: Label;
  declare ConfirmBtn: ComButton;

  constructor(prize: number) {
    super(prize);
    this.initApp('activity/AwardItemInfoSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.lblIntro.visible = false;
    // The machine below stays exactly as it was.
    lumo.PopUpComponent.getPopUpComponent(this)!.isRefresh = false;
    this.tap(this.ConfirmBtn, () => lumo.UpManager.history(true, false));
    this.onrefresh();
  }

  override onrefresh(): void {
    const prize = this.viewData;
    // Keeps one decimal: a fraction of 0.125 becomes 125, and then 12.5 percent.
    const percent = Math.round(1000 * lumo.FruitRollerData.getMoneyPercent(prize)) / 10;
    this.item_icon.setSpecialRewardMoney(prize);
    // The base lies one below the first name, so prize 1 reads text 744738.
    this.txt_showName.text = text(TEXT.names + prize);
    this.text_content.text = rich(TEXT.share, percent);
  }
}
