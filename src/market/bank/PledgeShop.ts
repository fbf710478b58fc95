/*
 * Lets the player mark shops and pledges the marked ones together. The choice lives only in the
 * isSelect flags of the list's items, and the total, the slots left and the ids to send are worked
 * out from them each time. Both marking and sending are held to the free slots.
 */
import { RoleDot } from '../../core/RoleDot.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../ui/panel/closeWindow.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { BankData, type PledgeCandidate } from './BankData.ts';
import { PledgeShopItem } from './pledgeRows.ts';
import { slotsText } from './wording.ts';

const [TOO_MANY, NONE_CHOSEN] = [740459, 740476];
/** The guide pledges no more shops than this. */
const GUIDED = 2;

/** Chooses the shops of a new pledge loan. */
export class PledgeShop extends BasePanel {
  declare lbl_totle_pledge_num: Label;
  declare lbl_building_num: Label;
  declare list_shop: ListBox<PledgeCandidate>;
  declare lbl_empty_tip: Label;
  declare cb_okbtn: ComButton;

  constructor() {
    super();
    this.initApp('bank/pledgeShopSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.list_shop.rowClass = PledgeShopItem;
    // Filled only here. A refresh leaves the items alone, so the marks survive it.
    this.list_shop.items = BankData.getValidMortgageBuildingsDataBrief();
    this.list_shop.onItemTap((shop) => this.toggle(shop));
    this.tap(this.cb_okbtn, this.pledge);
    this.onrefresh();
  }

  override onrefresh(): void {
    // Pledged after all, though no answer has come.
    if (this.chosen.some(({ shop_id }) => BankData.getLoanIdByBuildingId(shop_id))) {
      return void this.later(() => closeWindow(this));
    }
    this.showChoice();
    this.showGuideWithType(lumo.GuideUI.PledgeShop);
  }

  override get losesWhenRemade(): boolean {
    return this.chosen.length > 0;
  }

  private get chosen(): PledgeCandidate[] {
    return this.list_shop.items.filter(({ isSelect }) => isSelect);
  }

  private showChoice(): void {
    const { chosen } = this;
    const total = chosen.reduce((sum, { pledge_value }) => sum + pledge_value, 0);
    this.lbl_totle_pledge_num.text = lumo.Utils.ConvertNumberCommon(total);
    // Counts the marked shops as if they were pledged already: with 2 slots free and 2 shops
    // marked, 0 are left.
    this.lbl_building_num.text = slotsText(BankData.freePledgeSlots - chosen.length);
    this.cb_okbtn.whyNot = chosen.length ? null : text(NONE_CHOSEN);
  }

  private toggle(shop: PledgeCandidate): void {
    // The limit applies only to adding a mark; a mark can be taken off even when the slots are
    // full.
    if (!shop.isSelect && this.chosen.length >= BankData.freePledgeSlots) {
      return lumo.MessageTip.AddMessageError2Tag(TOO_MANY);
    }
    shop.isSelect = !shop.isSelect;
    // The flag changes inside the same object, so the data source has to be told before the row is
    // drawn again.
    this.list_shop.list.dataSource?.itemUpdated(shop);
    this.showChoice();
  }

  private pledge(): void {
    lumo.TaskGuide.stopGuide();
    const ids = this.chosen.map(({ shop_id }) => shop_id);
    // The free slots may have changed since the shops were marked, so the count is checked once
    // more before sending.
    if (ids.length > BankData.freePledgeSlots) return lumo.MessageTip.AddMessageError2Tag(TOO_MANY);
    lumo.DotUtils.sendDot(RoleDot.D_BTN_PLEDGE);
    BankData.pledge(ids).for(this, () => closeWindow(this));
  }

  /** The guide may ask more than once, and must not take its own choice back. */
  override getGuideNode(): ComButton | null {
    // Without a current guide task no shop is marked.
    if (!lumo.ConfigTaskNew.getConfigByTaskId(lumo.TaskData.CurrTaskGuidanceId)) return null;
    const shops = this.list_shop.items;
    // With 1 slot free only the first shop is taken, so the guide's own choice does not run into
    // the limit.
    const guided = shops.slice(0, Math.min(GUIDED, BankData.freePledgeSlots));
    // Toggling a marked shop would clear it, so marked ones are passed over.
    for (const shop of guided) if (!shop.isSelect) this.toggle(shop);
    return shops.length ? this.cb_okbtn : null;
  }
}
