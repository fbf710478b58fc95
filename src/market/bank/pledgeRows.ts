/*
 * Draws the rows of the bank's shop lists. Shops in pledge share a base row that fills in icon,
 * name and place and keeps the seal text up to date with a timer, while its subclasses differ in
 * skin and in what a tap on the icon does. The row for a shop that could be pledged holds no
 * choice of its own and only draws the flag that the pledge window sets on the data.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { colours } from '../../ui/skins/look.ts';
import { BankCommand } from './BankCommand.ts';
import { BankData, type PledgeCandidate, type PledgedShop, type ShopOfLoan } from './BankData.ts';
import { placeText } from './wording.ts';

const [IN_PLEDGE, SEALED] = [740432, 740457];

/** A shop in pledge: where it stands, and whether it has been sealed. */
abstract class PledgedShopRow<Shop extends PledgedShop> extends ListItemRenderer<Shop> {
  declare img_icon: Image;
  declare lbl_name: Label;
  declare lbl_area: Label;
  declare lbl_has_pledge: Label;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.lbl_area, () => {
      const { map_type, x, y, serverId } = this.data!;
      // The order matters: y goes before x here, while placeText takes x first.
      lumo.Utils.jumpArea(map_type, y, x, serverId);
    });
  }

  protected override dataChanged(): void {
    const shop = this.data;
    if (!shop) return;
    this.img_icon.source = shop.building_icon;
    this.lbl_name.text = shop.building_name;
    this.lbl_area.text = placeText(shop.building_id, shop.x, shop.y);
    // Drawn at once, because the timer would leave the old text standing for the first second.
    this.showSeal();
    // The seal depends on the clock and not on new data, so a row that stays on screen has to look
    // again by itself.
    this.every(1000, this.showSeal);
  }

  private showSeal(): void {
    // The seal begins at pledge_time itself: with a value of 1000, the shop is in pledge at 999
    // and sealed at 1000.
    const isSealed = lumo.Utils.getServerTime() >= (this.data?.pledge_time ?? 0);
    this.lbl_has_pledge.text = text(isSealed ? SEALED : IN_PLEDGE);
    this.lbl_has_pledge.textColor = isSealed ? colours.unmet : colours.gold;
  }
}

export class PledgeItem extends PledgedShopRow<PledgedShop> {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('bank', 'pledgeItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.img_icon, this.openLoan, { spring: true });
  }

  private openLoan(): void {
    const { building_id } = this.data!;
    const loan_id = BankData.getLoanIdByBuildingId(building_id);
    // The loan is looked up at the moment of the tap. A shop that has no loan by then opens
    // nothing.
    if (loan_id) notify(BankCommand.REPAY_BUILDING, { loan_id, building_id });
  }
}

/**
 * Relies on the base row for all its drawing and adds no tap on the icon, since the window around
 * it already shows the loan.
 */
export class BankRepayBuildingItem extends PledgedShopRow<ShopOfLoan> {
  declare lbl_pledge: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('bank', 'bankRepayBuildingItemSkin');
  }
}

/** A shop that could be pledged. */
export class PledgeShopItem extends ListItemRenderer<PledgeCandidate> {
  declare lbl_pledge: Label;
  declare lbl_area: Label;
  declare img_check: Image;
  declare group_select: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('bank', 'pledgeShopItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    // A shop that has not been marked yet may lack the flag, which then counts as false.
    const { shop_id, x, y, isSelect = false } = this.data;
    this.group_select.visible = isSelect;
    this.img_check.source = isSelect ? 'FCommon_CheckOn_png' : 'FCommon_CheckOff_png';
    this.lbl_area.text = placeText(shop_id, x, y);
  }
}
