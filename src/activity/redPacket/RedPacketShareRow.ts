import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';

/** One share of a red packet. */
export abstract class RedPacketShareRow<Share> extends ListItemRenderer<Share> {
  declare lbl_name: Label;
  declare img_money: Image;
  declare lbl_value: Label;
  /** On the largest share. */
  declare img_best: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'RedPacket/RedPacketLogItemSkin');
  }
}
