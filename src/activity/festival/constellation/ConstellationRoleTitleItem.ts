/*
 * Draws one public building in the list of constellation titles: its picture, its name and, if the
 * player lacks it, a lock.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';

export interface StarBuilding {
  /** The kind of public building. */
  id: number;
  isLock: boolean;
}

export class ConstellationRoleTitleItem extends ListItemRenderer<StarBuilding> {
  declare imgIcon: Image;
  declare lblName: Label;
  /** The lock over a building that the player has not got. */
  declare img_mask: DisplayObject;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'ConstellationRoleTitle/RoleConstellationItem');
  }

  protected override dataChanged(): void {
    // A row without data keeps what it showed before.
    if (!this.data) return;
    const { id, isLock } = this.data;
    // The picture is found by the kind alone: 2053 gives Building_2053_png.
    this.imgIcon.source = `Building_${id}_png`;
    this.lblName.text = text(lumo.ConfigBuildingShop.GetPublicTypeLanguageID(id));
    this.img_mask.visible = isLock;
  }
}
