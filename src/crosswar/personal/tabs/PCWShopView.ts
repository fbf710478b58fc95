/*
 * Fills the slots from the table of wares, then keeps the coin balance and the purchase counts up
 * to date. Opening draws at once from what is already known and then asks the server about the
 * shop; that answer, like a later refresh, redraws counts and balance but not icons, names or
 * prices, which come from the table. Slot n belongs to row n of the table here as in the skin, so
 * both have to read the same rows in the same order. A tap hands the row to another window by
 * notification; nothing is bought here.
 */
import { ActivityDot } from '../../../core/ActivityDot.ts';
import { notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ItemIcon } from '../../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { colours } from '../../../ui/skins/look.ts';
import { PCWCommand } from '../PCWCommand.ts';
import { PCWData } from '../PCWData.ts';
import { PCWModel } from '../PCWModel.ts';
import { beacon } from '../terms.ts';
import { purchasesLeft, type Ware, wares } from './wares.ts';

const TEXT = { left: 717602, soldOut: 717604 };

/** What the war's coins buy. The skin has a slot for each row of the table, counted from 0. */
export class PCWShopView extends BasePanel {
  declare label_sliver: Label;
  [slot: `slot_${number}`]: Group;
  [icon: `itemIcon_${number}`]: ItemIcon;
  [label: `lbl_name_${number}` | `lbl_price_${number}` | `lbl_count_${number}` | `lbl_times_${number}`]: Label;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('PersonalCrossWar/PCWShopViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    beacon.shown(ActivityDot.PCWShop);
    this.hear(PCWCommand.PCWShopCoinRefresh, this.updataCoin);
    this.hear(PCWCommand.PCWShopBoughtTimesRefresh, this.updataBoughtTimes);
    this.initView();
    this.updataCoin();
    // The answer to what was asked on the way in may have been lost.
    PCWModel.GReqIndividualOpenShop().for(this, { shows: () => this.onrefresh() });
  }

  /** The shop of another stage's popup may have sold something. */
  override onrefresh(): void {
    for (const { Type } of wares()) this.updataBoughtTimes(Type);
    this.updataCoin();
  }

  initView(): void {
    for (const [n, ware] of wares().entries()) {
      this[`itemIcon_${n}`].setItemId(ware.Item);
      this[`lbl_name_${n}`].text = lumo.IconHelper.getItemName(ware.Item);
      this[`lbl_price_${n}`].text = lumo.Utils.ConvertNumberCommon(ware.NeedCoin);
      this[`lbl_count_${n}`].text = ware.Num;
      this.updataBoughtTimes(ware.Type);
      // The handler holds the row, not the count, so `choose` works out what is left at the moment
      // of the tap.
      this.tap(this[`slot_${n}`], () => choose(ware), { spring: true });
    }
  }

  updataCoin(): void {
    this.label_sliver.text = lumo.Utils.ConvertNumberCommon(PCWData.coin);
  }

  updataBoughtTimes(type: number): void {
    // The notification brings a ware's `Type`, which need not equal its slot, so the slot is
    // looked up. A `Type` that the table lacks changes nothing.
    const n = wares().findIndex(({ Type }) => Type === type);
    if (n < 0) return;
    const [ware, label] = [wares()[n], this[`lbl_times_${n}`]];
    // With a limit of 5 and 2 bought, the text receives 3 and 5. At 0 left the colour changes, but
    // the slot can still be tapped and then answers with a message.
    label.text = text(TEXT.left, purchasesLeft(ware), ware.BuyLimit);
    label.textColor = purchasesLeft(ware) ? colours.soft : colours.unmet;
  }
}

function choose(ware: Ware): void {
  if (purchasesLeft(ware)) notify(PCWCommand.PCWShopBuyView, ware);
  else lumo.MessageTip.AddMessageInfo2Tag(TEXT.soldOut);
}
