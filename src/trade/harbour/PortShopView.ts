/*
 * Shows what one harbour gives to its friends, how far the player is from earning it, and who has
 * exchanged before. On creation the panel asks for the records but draws everything else at once
 * from the config and TradeData, and the list follows when the answer comes. A successful exchange
 * adds its own row to that list and refreshes the panel, without asking for the records again.
 * Everything hangs on the port_id in the view data, which keys both the config row and the
 * player's standing.
 */
import { Config } from '../../core/tables/Config.ts';
import { Utils } from '../../core/Utils.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { TradeData } from '../TradeData.ts';
import { TradeModule } from '../TradeModule.ts';
import { type BoatAtPort, PORT_NAME } from '../tradeTypes.ts';
import { type ExchangeRecord, PortShopRecordItem } from './PortShopRecordItem.ts';

/**
 * The introductions entry is a base to which the port_id is added: harbour 3 reads text 105153.
 * The others are used as they stand.
 */
const TEXT = { introductions: 105150, tooLittle: 104482, explanation: 104484 };
const PLAIN_BUBBLE = 5;

/** Each harbour gives one item to those it is friendly with. */
export class PortShopView extends BasePanel<BoatAtPort> {
  declare Img_PortIcon: Image;
  declare Lbl_PortName: Label;
  declare Lbl_PortIntro: Label;
  declare Lbl_FirendVal: Rich;
  declare InfoBtn: Image;
  declare m_pItemIcon: ItemIcon;
  declare Lbl_ItemName: Label;
  declare progress: Meter;
  declare ConfirmBtn: ComButton;
  declare m_pListView: ListBox<ExchangeRecord>;
  declare Lbl_EmtryTips: Label;

  constructor(berth: BoatAtPort) {
    super(berth);
    this.initApp('trade/PortInfo/PortShopViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pListView.rowClass = PortShopRecordItem;
    this.tap(this.ConfirmBtn, this.exchange);
    this.tap(this.InfoBtn, this.explain, { spring: true });
    TradeModule.GReqTradeExchangeItemList(this.viewData.port_id).for(this, {
      shows: ({ list }) => this.showRecords(list),
    });
    this.onrefresh();
  }

  private get offer() {
    return Config.TradeHarbourShop[this.viewData.port_id];
  }

  private get friendly(): number {
    // A harbour without an entry counts as 0, so the panel can still be drawn.
    return TradeData.port_list[this.viewData.port_id]?.friendly ?? 0;
  }

  override onrefresh(): void {
    const { port_id } = this.viewData;
    const { friendly, offer } = this;
    this.Img_PortIcon.source = lumo.IconHelper.getTradePortIcon(port_id);
    this.Lbl_PortName.text = text(PORT_NAME + port_id);
    this.Lbl_PortIntro.text = text(TEXT.introductions + port_id);
    // Reaching the degree is enough: where 500 is needed, 500 passes and 499 does not.
    const isEnough = friendly >= offer.NeedFriendlyDegree;
    // Shortened for display only. The comparison above and the meter below work with the raw
    // amounts.
    const [has, needs] = [friendly, offer.NeedFriendlyDegree].map((amount) => Utils.ConvertNumberCommon(amount));
    this.Lbl_FirendVal.text = `<color=${isEnough ? '#02fc02' : '#baebf1'}>${has}</color><color=#baebf1>/${needs}</color>`;
    this.progress.progress = [friendly, offer.NeedFriendlyDegree];
    this.progress.figure.text = `${has} / ${needs}`;
    this.m_pItemIcon.setItemId(offer.ItemId);
    this.Lbl_ItemName.text = lumo.IconHelper.getItemName(offer.ItemId);
    // Null leaves the button free; otherwise it holds the reason to give the player.
    this.ConfirmBtn.whyNot = isEnough ? null : text(TEXT.tooLittle);
  }

  private showRecords(records: readonly Omit<ExchangeRecord, 'index'>[]): void {
    // After an exchange the rows passed in already carry an index. The new one is spread last, so
    // it replaces the old and the numbering stays unbroken.
    this.m_pListView.items = records.map((record, index) => ({ ...record, index }));
    this.Lbl_EmtryTips.visible = !records.length;
  }

  private exchange(): void {
    TradeModule.ReqTradeBuyItem(this.viewData.port_id).for(this, () => {
      const { Nick: nick, RoleID: rid } = lumo.RoleData;
      // Taken before showRecords puts a new array in the list, so its length is the place of the
      // added row: with four rows, 0 to 3, the new one is number 4, and that is where the list
      // scrolls.
      const { items } = this.m_pListView;
      this.showRecords([...items, { nick, rid, item_id: this.offer.ItemId, time: Utils.getServerTime() }]);
      this.m_pListView.scrollToItem(items.length);
      this.onrefresh();
    });
  }

  private explain(): void {
    // The values go into the text in reverse, Value2 first.
    const { Value1, Value2 } = Config.Exchange.TradeFirendlyDegree_Goods;
    const bubble = lumo.PurchaseTipsView.instance;
    // The bubble is one shared instance, so its state is set anew before this text is shown.
    bubble.resetState(PLAIN_BUBBLE);
    bubble.showTips(`<color=#8A7452>${text(TEXT.explanation, Value2, Value1)}</color>`, this.InfoBtn, 12);
  }
}
