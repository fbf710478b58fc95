/*
 * Works out once, when the window is created, where the received goods are said to be, and takes
 * tip, button label and button action from that one choice. The list is then sized to the number
 * of entries it was given.
 */
import { notify, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { GOODS_SIZE } from './GoodsItem.ts';
import type { GoodsEntry } from './SettingModule.ts';

const COLUMNS = 3;

/**
 * The command is looked up inside the function, so at the tap and not while the modules load.
 */
const IN_THE_BAG = { tip: 356, button: 358, open: () => notify(lumo.BagCommand.BAG) };
const WITH_THE_SECRETARY = { tip: 357, button: 359, open: () => notify(lumo.SSecretaryCommand.SSECRETARY_MAIN) };

/** Shows what the player received, and where it is now: in the bag, or with the secretary when the bag is full. */
export class GoodsGetView extends BasePanel<GoodsEntry[]> {
  declare lbl_get_tip: Label;
  declare list_goods: ListBox<GoodsEntry>;
  declare cb_goto_btn: ComButton;
  override readonly bringsNews = true;

  constructor(goods: GoodsEntry[]) {
    super(goods);
    this.initApp('setting/GoodsGetView');
  }

  override onCreate(): void {
    super.onCreate();
    const goods = this.viewData;
    const room = lumo.BagData.GetItemLimit() - lumo.BagData.GetItemCount();
    // Exactly enough room still counts as the bag: two goods with room for 2 go there, with room
    // for 1 to the secretary.
    const place = room < goods.length ? WITH_THE_SECRETARY : IN_THE_BAG;
    this.list_goods.tiles = Math.max(1, Math.min(COLUMNS, goods.length));
    // Four goods or more get two rows' height, 2 * 160 + 10 = 330.
    this.list_goods.height = goods.length > COLUMNS ? 2 * GOODS_SIZE + 10 : GOODS_SIZE;
    this.list_goods.items = goods;
    this.lbl_get_tip.text = text(place.tip);
    this.cb_goto_btn.text = text(place.button);
    this.tap(this.cb_goto_btn, place.open);
  }
}
