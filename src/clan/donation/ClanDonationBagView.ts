/*
 * Shows one item and, by type_id, lets the player donate some, allot some or confirm its use.
 * onCreate switches between the slider and the message with the buy button. The action button
 * leads to act: a donation goes to the server from here and closes the panel after the answer,
 * while the other modes leave the work to the caller's callback. The held count is renewed at
 * REFRESH_LIST.
 */
import { ClanDonationLogType } from '../../core/shared/clanTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { request } from '../../net/request.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { colours } from '../../ui/skins/look.ts';

const TEXT = { donate: 300807, allot: 303104, use: 730104, donated: 300813, names: 900000, descriptions: 910000 };

export enum BagMode {
  Donate = 1,
  Allot = 2,
  /** And every number above. */
  Confirm = 99,
}

export interface BagWish {
  data: {
    item_id: number;
    number?: number;
    expire_time?: number;
    is_clan?: number;
    item_NeedNum?: number;
    alter_msg?: string;
  };
  type_id: number;
  /** Gets the chosen count of an allotment. A confirmation stays open unless it returns true. */
  callback?: (count: number) => unknown;
}

/** One item, with a count to choose or a use to confirm. */
export class ClanDonationBagView extends BasePanel<BagWish> {
  declare icon: ItemIcon;
  declare lblName: Label;
  declare lblDescription: Label;
  declare lblHeld: Label;
  declare lblMessage: Rich;
  declare quantity: Group;
  declare slider: SelectProgress;
  declare btnBuy: ComButton;
  declare btnAction: ComButton;

  constructor(wish: BagWish) {
    super(wish);
    this.initApp('ClanFunction/ClanDonationBagSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { data, type_id } = this.viewData;
    const confirms = type_id >= BagMode.Confirm;
    this.icon.setItemId(data.item_id);
    this.lblName.text = text(TEXT.names + data.item_id);
    this.lblDescription.text = text(TEXT.descriptions + data.item_id);
    this.lblMessage.text = data.alter_msg ?? '';
    this.lblMessage.visible = this.btnBuy.visible = confirms;
    this.quantity.visible = !confirms;
    const most = data.number ?? 0;
    // For number 5 the slider gets 1, 5, 5. A missing number gives 0, 0, 0, and donate sends
    // nothing for a count of 0.
    this.slider.initSlider(Math.min(1, most), most, most);
    // Numbers between Allot and Confirm also get the allot caption and, in act, close like an
    // allotment.
    this.btnAction.text = text(confirms ? TEXT.use : type_id === BagMode.Donate ? TEXT.donate : TEXT.allot);
    this.tap(this.btnBuy, () => notify(lumo.MallCommand.MALL_TOOLS));
    this.tap(this.btnAction, this.act);
    this.hear(lumo.BagCommand.REFRESH_LIST, this.onrefresh);
    this.onrefresh();
  }

  override onrefresh(): void {
    const { item_id, item_NeedNum } = this.viewData.data;
    const held = lumo.BagData.GetNum(item_id);
    // The count is shown only if the wish names a need. Holding exactly the need is enough: 3 of 3
    // has the normal colour, 2 of 3 the unmet one.
    this.lblHeld.visible = item_NeedNum !== undefined;
    this.lblHeld.text = text('clanDonation.held', held);
    this.lblHeld.textColor = held >= (item_NeedNum ?? 0) ? colours.text : colours.unmet;
  }

  private act(): void {
    const { type_id, callback } = this.viewData;
    // A fractional slider value is cut: 2.7 counts as 2.
    const count = Math.floor(this.slider.getValue());
    if (type_id === BagMode.Donate) return this.donate(count);
    const agrees = callback?.(count);
    // An allotment closes whatever the callback returns. A confirmation needs true itself, so
    // without a callback, or with one that returns a promise, it stays open.
    if (type_id < BagMode.Confirm || agrees === true) lumo.UpManager.dismiss(this);
  }

  private donate(number: number): void {
    if (number <= 0) return;
    const { ClanCommand, ClanMudule } = lumo;
    const { item_id, expire_time = 0 } = this.viewData.data;
    const { ClanHonor, ClanGivePoint } = Config.Item[item_id];
    const answered = (): void => {
      // Table values are per piece: 3 pieces at ClanHonor 20 add 60.
      lumo.ClanInfo.Honor += number * ClanHonor;
      lumo.ClanInfo.earnPoints(number * ClanGivePoint);
      lumo.MessageTip.AddMessageInfo(rich(TEXT.donated, number * ClanHonor));
      ClanMudule.ReqClanWarehouse();
      ClanMudule.ReqDonationLog(ClanDonationLogType.LOG_TYPE_DRAWING);
      // ClanDrawingDonationView hears this and rebuilds its list.
      notify(ClanCommand.refresh_ClanDrawingDonationView);
    };
    const reads = () => [ClanMudule.ReqClanWarehouse(), ClanMudule.SendClanInfo()];
    const gift = { item_id, number, expire_time };
    // Only the closing is bound to this panel; the clan's figures are handled in answered.
    request(ConfigProto.GReqClanDrawingsDonate, gift, { answered, reads }).for(this, () =>
      lumo.UpManager.dismiss(this),
    );
  }
}
