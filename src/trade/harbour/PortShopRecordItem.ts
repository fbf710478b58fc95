/*
 * Fills one row of a harbour's exchange list with who exchanged, for which item and on what day.
 * The panel that owns the list numbers the rows, and that number picks one of two backgrounds.
 */
import type { HarbourExchange } from '../../../data/schema/messages.d.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { Utils } from '../../core/Utils.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';

export interface ExchangeRecord extends HarbourExchange {
  rid?: number | null;
  /**
   * Place in the list, counted from 0 and given by PortShopView each time it fills the list.
   */
  index: number;
}

const EXCHANGED = 104401;

export class PortShopRecordItem extends ListItemRenderer<ExchangeRecord> {
  declare Img_Bg1: Image;
  declare Img_Bg2: Image;
  declare Lbl_Content: Rich;
  declare Lbl_GoodsName: Label;
  declare Lbl_Time: Label;

  constructor() {
    super();
    this.skinName = Utils.getAppSkin('trade', 'PortInfo/PortShopRecordItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { index, nick, item_id, time } = this.data;
    // Rows 0, 2 and 4 get the first background, rows 1, 3 and 5 the second.
    this.Img_Bg1.visible = index % 2 === 0;
    this.Img_Bg2.visible = index % 2 === 1;
    // The label reads markup, so the nick is escaped; otherwise a name with angle brackets could
    // change the look of the line. A missing nick becomes an empty one.
    this.Lbl_Content.text = `<color=#364a72>${Utils.escapeRich(nick ?? '')}${text(EXCHANGED)}</color>`;
    this.Lbl_GoodsName.text = lumo.IconHelper.getItemName(item_id);
    this.Lbl_Time.text = Utils.dateFormat('yyyy-MM-dd', time);
  }
}
