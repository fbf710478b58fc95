/*
 * Draws one entry of the tab list: key 0 is the page about all treasures, with a plain picture and
 * a larger title, while a treasure has its item icon and a smaller one. The selected look comes
 * from isSelect in the data, not from the list, so whoever changes that flag must also have the
 * row updated.
 */
import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { ItemIcon } from '../../../../ui/icons/ItemIcon.ts';
import type { TreasureTab } from './TimelimitIndianaData.ts';

const LETTERS = { treasure: 18, about: 25 };

export class TimelimitIndianaItem extends ListItemRenderer<TreasureTab> {
  declare Group_Select: Group;
  declare Lbl_Title: Label;
  declare icon: ItemIcon;
  declare img_activityIcon: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/TimelimitIndiana', 'TimelimitIndianaItem');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { key, itemId, icon, title, isSelect } = this.data;
    this.Group_Select.visible = Boolean(isSelect);
    this.Lbl_Title.text = title;
    this.Lbl_Title.size = key ? LETTERS.treasure : LETTERS.about;
    this.icon.visible = key > 0;
    this.img_activityIcon.visible = key === 0;
    // Just the picture that shows is filled; the hidden one keeps its old content.
    if (key) {
      this.icon.setItemId(itemId);
      this.icon.setBgVisible(false);
    } else this.img_activityIcon.source = icon;
  }
}
