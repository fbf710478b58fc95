import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { PropUseType } from '../../core/shared/companyTypes.ts';
import { ItemId } from '../../core/shared/itemTypes.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import { type BagRow, timeLeftText } from './bagRows.ts';

const TEXT = { use: 730104, look: 730122 };
const LEVEL_GIFTS = { first: 9901, last: 9907 };

/** How many things stand side by side, and the room of each. */
export const SHELF = { places: 3, width: 219 };

/** One place of the bag. */
export class BagListItemRender extends ListItemRenderer<BagRow> {
  /** The board below a whole line, which its first thing brings. */
  declare shelf: Image;
  declare card: Group;
  declare grpTime: Group;
  declare lblTime: Label;
  declare num: Label;
  declare item_icon: ItemIcon;
  declare m_name: Label;
  declare m_desc: Label;
  declare m_btn: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('bag', 'ItemListView');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.m_btn, this.open);
    this.tap(this.item_icon, this.turn);
    this.tap(this.card, this.turn);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { item_id, number, expire_time, useType } = this.data;
    this.lblTime.text = timeLeftText(expire_time);
    this.grpTime.visible = this.lblTime.text !== '';
    this.shelf.visible = this.itemIndex % SHELF.places === 0;
    // The labels of the others hang before it, whichever of them was there first.
    if (this.shelf.visible) this.parent?.setChildIndex(this, 0);
    this.num.text = lumo.Utils.ConvertNumberCommon(number);
    // A row is filled again every second while something is about to expire, and a piece would flicker.
    if (this.item_icon.itemId !== item_id) {
      this.item_icon.setItemId(item_id);
      this.card.visible = false;
    }
    this.m_name.text = lumo.IconHelper.getItemName(item_id);
    this.m_desc.text = lumo.IconHelper.getItemDesc(item_id);
    this.m_btn.text = text(useType ? TEXT.use : TEXT.look);
    this.m_btn.currentState = useType ? 'SYellow' : 'SBlue';
  }

  private turn(): void {
    this.card.visible = !this.card.visible;
  }

  private open(): void {
    if (!this.data) return;
    const id = this.data.item_id;
    if (id === ItemId.Key || id === ItemId.Briefcase) notify(lumo.BagCommand.OpenBriefcase);
    else if (id >= LEVEL_GIFTS.first && id <= LEVEL_GIFTS.last) notify(lumo.BagCommand.CompanyLevelGift, id);
    else notify(lumo.BagCommand.ITEM_USE, { ...this.data, use_type: PropUseType.PUT_BAG });
  }
}
