/*
 * Fills one shelf cell from an exhibit: icon, name, research lock and drawing count. The inherited
 * renderer holds the exhibit in data, and dataChanged copies it into the skin's parts. Nothing is
 * kept from one exhibit to the next, so both states of each part must be set on every fill.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { BuildingType } from '../../../ui/sharedEnums.ts';
import type { Exhibit } from './exhibits.ts';

/** A building of the museum, in a cell of the editor's shelf. */
export class BuildingMuseumItem extends ListItemRenderer<Exhibit> {
  declare imgIcon: Image;
  declare lblName: Label;
  declare grpDrawings: Group;
  declare lblDrawings: Label;
  declare grpAddTip: Group;
  declare grpLock: Group;
  declare lblLock: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('sceneOper', 'BlockShopItemSkin');
  }

  protected override dataChanged(): void {
    // A cell without data keeps what it last showed.
    if (!this.data) return;
    const { building_config, museum_config_next: next, have_num, isLock } = this.data;
    const { PublicType, BuildNeedResearchLevel } = building_config;
    this.imgIcon.source = (isLock ? 'gray_' : '') + lumo.IconHelper.getBuildingIcon(PublicType);
    this.lblName.text = lumo.ConfigBuildingShop.getTypeLan(BuildingType.Public, PublicType);
    this.grpAddTip.visible = false;
    this.grpLock.visible = isLock;
    this.lblLock.text = text('editor.level', BuildNeedResearchLevel);
    // The count is hidden for a locked building and anywhere on the map that inBcMap marks.
    this.grpDrawings.visible = !isLock && !lumo.SceneData.inBcMap;
    // With 3 drawings and a next level that needs 5 this reads 3/5; at the top level it is just 3.
    this.lblDrawings.text = next ? `${have_num}/${next.NeedItem}` : String(have_num);
  }
}
