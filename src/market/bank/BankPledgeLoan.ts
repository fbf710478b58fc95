/*
 * Shows what is owed on pledges, the slots left, the terms and the pledged shops. The panel keeps
 * no loan state of its own: each refresh reads everything again from BankData. The button only
 * sends the command for choosing shops, and the guide points at it as long as a slot is free.
 */
import { RoleDot } from '../../core/RoleDot.ts';
import { notify, rich } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { BankCommand } from './BankCommand.ts';
import { BankData, type PledgedShop } from './BankData.ts';
import { PledgeItem } from './pledgeRows.ts';
import { rateText, slotsText, withBreaks } from './wording.ts';

const TERMS = 740427;

/** The shops that are in pledge, and the way to pledge more. */
export class BankPledgeLoan extends BasePanel {
  declare lbl_dedt_num: Label;
  declare usable_remain_num: Label;
  declare lbl_interest: Label;
  declare lbl_description: Rich;
  declare imgLockers: Image;
  declare list_building: ListBox<PledgedShop>;
  declare lbl_has_pledge: Label;
  declare cb_select_shop: ComButton;

  constructor() {
    super();
    this.initApp('bank/bankPledgeLoanSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // Set before onrefresh hands over the items, so that the list knows its row class when the
    // first rows are due.
    this.list_building.rowClass = PledgeItem;
    this.tap(this.cb_select_shop, () => {
      lumo.DotUtils.sendDot(RoleDot.D_BTN_MOR_SELECE);
      notify(BankCommand.PLEDGE_SHOP);
    });
    this.atEnd(() => lumo.Sound.stopAllEffect());
    this.onrefresh();
  }

  override onrefresh(): void {
    const untilSealed = lumo.TimeUtil.FormatTime5(BankData.setting('MortgageAttachmentTime'));
    this.lbl_dedt_num.text = lumo.Utils.currencyForamt(BankData.getLoanMortgageNum());
    this.usable_remain_num.text = slotsText(BankData.freePledgeSlots);
    this.lbl_interest.text = rateText(BankData.setting('MortgageInteres'));
    // The rate setting is divided by 10 for display, so 25 reads as 2.5. The breaks are put in
    // last, over the finished text with its values.
    this.lbl_description.text = withBreaks(rich(TERMS, BankData.setting('MortgageRate') / 10, untilSealed));
    const shops = BankData.getMortgageBuildingListData();
    // The lockers appear only when at least one shop is in pledge.
    this.imgLockers.visible = shops.length > 0;
    this.list_building.items = shops;
    this.showGuideWithType(lumo.GuideUI.BankPledgeLoan);
  }

  /**
   * With 0 slots free, another pledge would be refused, so the guide leads to the close button
   * instead.
   */
  override getGuideNode(): DisplayObject | null {
    return BankData.freePledgeSlots ? this.cb_select_shop : lumo.UpManager.getCloseBtn();
  }
}
