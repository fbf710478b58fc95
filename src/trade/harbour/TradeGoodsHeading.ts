/*
 * Draws the heading over a section of trade goods, in one of four kinds. A table of text ids
 * settles the words for each kind, while the row itself brings the percentage and says whether the
 * section is empty. The warehouse kind also shows how full the store is. A tap on the expand
 * picture asks for a bigger store, or tells the player that the highest level is reached.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { Config } from '../../core/tables/Config.ts';
import { Utils } from '../../core/Utils.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import { TradeCommand } from '../TradeCommand.ts';
import { TradeData } from '../TradeData.ts';
import { TradeUtil } from '../TradeUtil.ts';
import { type HeadingRow, TradeGoodsSplitType } from './goodsRows.ts';

/**
 * The Record type makes the compiler demand an entry for each kind of section. A kind without
 * right or empty gets blank text there: selling has only its left word, 104204.
 */
const WORDS: Record<TradeGoodsSplitType, { left: number; right?: number; empty?: number }> = {
  [TradeGoodsSplitType.sell]: { left: 104204 },
  [TradeGoodsSplitType.buy]: { left: 104205, right: 104209 },
  [TradeGoodsSplitType.store]: { left: 104304, right: 104307, empty: 104386 },
  [TradeGoodsSplitType.load]: { left: 104305, empty: 104383 },
};
const TOP_LEVEL = 106359;

/**
 * A level without a config row gives 0, so callers get a number in any case.
 */
export const storeCapacity = (): number => Config.TradeWarehouse[TradeData.store_level]?.Capacity ?? 0;

/** Opens a section of goods. */
export class TradeGoodsHeading extends ListItemRenderer<HeadingRow> {
  declare label_left: Label;
  declare label_right: Label;
  declare label_percent: Label;
  declare label_tip: Label;
  declare grp_tip: Group;
  declare grp_detail: Group;
  declare grp_store: Group;
  declare m_pBar: Meter;
  declare lblStored: Label;
  declare Img_Expand: Image;

  constructor() {
    super();
    this.skinName = Utils.getAppSkin('trade', 'PortInfo/TradePortPanl');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    lumo.EventManager.addScaleListener(this.Img_Expand, 0.8);
    // The level is compared at the tap, not when the heading is made. With a limit of 10, level 9
    // asks for the upgrade and level 10 brings the message.
    this.tap(this.Img_Expand, () => {
      if (TradeData.store_level >= TradeUtil.GetTradeStoreLevelLimit()) lumo.MessageTip.AddMessageInfo2Tag(TOP_LEVEL);
      else notify(TradeCommand.TRADE_STORE_UPGRADE);
    });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    // A heading can be handed a row of another kind later, so each text and each visibility is set
    // on every change; one set only for its own kind would linger from the row before. Rows may
    // leave out investigate and isEmpty, which then count as 0 and false.
    const { splitType, investigate = 0, isEmpty = false } = this.data;
    const { left, right, empty } = WORDS[splitType];
    this.label_left.text = text(left);
    this.label_right.text = right ? text(right) : '';
    this.label_right.visible = !!right;
    this.label_tip.text = empty ? text(empty) : '';
    this.grp_tip.visible = isEmpty;
    this.grp_detail.visible = splitType === TradeGoodsSplitType.buy;
    this.label_percent.text = `${investigate}%`;
    this.grp_store.visible = splitType === TradeGoodsSplitType.store;
    // Stored amount and capacity, as a pair. The bar takes the raw numbers, the label the
    // shortened ones with a slash between. Both are filled for each kind, but grp_store shows for
    // the warehouse alone.
    const filled = [TradeData.GetTradeStoreCount(), storeCapacity()] as const;
    this.m_pBar.progress = filled;
    this.lblStored.text = filled.map((amount) => Utils.ConvertNumberCommon(amount)).join('/');
  }
}
