/*
 * Shows a list of received goods and a button whose text and target depend on the room left in the
 * bag. The room is worked out once, in onCreate, and one flag then decides the tip, the caption
 * and the handler, so the three agree.
 */
import { Collection } from '../../engine/kit/Collection.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { List } from '../../engine/kit/List.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { GoodsEntry } from './SettingModule.ts';

/** Shows what the player received, and where it is now: in the bag, or with the secretary when the bag is full. */
export class GoodsGetView extends BasePanel<GoodsEntry[] | undefined> {
  declare lbl_get_tip: Label;
  declare cb_goto_btn: ComButton;
  declare list_goods: List;

  /** Opened with the goods. */
  constructor(goods: GoodsEntry[] = []) {
    super(goods);
    this.initApp('setting/GoodsGetView');
  }

  override onCreate(): void {
    super.onCreate();
    const { Language } = lumo;
    const goods = this.viewData ?? [];
    const bag = lumo.BagData;
    // With a limit of 50 and 48 places taken, two entries still count as fitting, since 2 < 2 is
    // false, but three do not. Entries are counted, whatever their amounts.
    const isFull = bag.GetItemLimit() - bag.GetItemCount() < goods.length;
    this.lbl_get_tip.text = Language.getLanguageNum(isFull ? 357 : 356);
    this.cb_goto_btn.text = Language.getLanguageNum(isFull ? 359 : 358);
    // The method is passed without being bound, which is harmless as neither of the two uses this.
    this.tap(this.cb_goto_btn, isFull ? this.openSecretary : this.openBag);
    this.list_goods.rowClass = lumo.GoodsItem;
    this.list_goods.dataSource = new Collection(goods);
  }

  private openSecretary(): void {
    lumo.ApplicationFacade.sendNotification(lumo.SSecretaryCommand.SSECRETARY_MAIN);
  }

  private openBag(): void {
    lumo.ApplicationFacade.sendNotification(lumo.BagCommand.BAG);
  }
}
