/*
 * Takes a new name for the shop that `ShopData.building_id` points to, checks it and sends it. The
 * record gets the name before the server answers, and three refresh notes make the screens draw
 * it; a failed request sends the same notes again.
 */
import { notify, text } from '../../core/words.ts';
import type { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import { amend } from '../../net/amend.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ShopRecord } from '../model/records.ts';

const LONGEST_NAME = 12;

/** Gives the open shop a name of its own. */
export class ShopRemamePanel extends BasePanel {
  declare input: TextInput;
  declare btnConfirm: ComButton;

  constructor() {
    super();
    this.initApp('shop/ShopRenameSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ConfigBuildingShop, ShopData } = lumo;
    const shop = ShopData.GetShopData(ShopData.building_id);
    // Without a record no tap is bound, so the confirm button does nothing.
    if (!shop) return;
    // An empty name counts as none, and the field then starts with the name of the shop's type.
    this.input.text = shop.name || text(ConfigBuildingShop.GetShopTypeLanguageID(shop.building_type));
    this.tap(this.btnConfirm, () => this.onConfirmClick(shop));
  }

  private onConfirmClick(shop: ShopRecord): void {
    const name = this.input.text;
    // Twelve characters pass and thirteen are refused; an empty field is refused too.
    if (!name || name.length > LONGEST_NAME) return lumo.MessageTip.AddMessageError(text('shopWork.badName'));
    rename(shop, name).for(this, () => lumo.UpManager.dismiss(this));
  }
}

function rename(shop: ShopRecord, name: string) {
  return request(
    ConfigProto.PRO_REQ_BUILDING_RENAME,
    { building_id: shop.building_id, name },
    {
      change() {
        // The record changes before the notes go out, since a screen that redraws on them would
        // otherwise read the old name.
        const undo = amend(shop, { name });
        showName();
        return undo;
      },
      toldBy: [ConfigProto.PRO_REQ_BUILDING_INFO, ConfigProto.PRO_REQ_SHOPLIST],
      // The record already has the name, so a good answer adds nothing.
      answered() {},
      failed: showName,
      reads: () => lumo.ShopModule.ShopListRefreshReq().for({}, showName),
    },
  );
}

function showName(): void {
  const { ShopCommand } = lumo;
  notify(ShopCommand.SITUATION_VIEW_REFRESH);
  notify(ShopCommand.SHOP_DETAIL_REFRESH);
  notify(ShopCommand.SALES_ADDITION_REFRESH);
}
