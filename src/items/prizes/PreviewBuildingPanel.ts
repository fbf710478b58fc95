import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';

const SCALE = 0.85;
/** A building of four blocks is drawn about half as large. */
const LARGE = { width: 24, scale: 0.49 };

/** A drawing, and the building that it becomes. */
export class PreviewBuildingPanel extends BasePanel<{ type: number; itemId: number }> {
  declare BlockPosImg: Group;
  declare item_icon: ItemIcon;
  declare lblName: Label;
  declare lblDesc: Rich;
  declare btnClose: ComButton;

  constructor(drawing: { type: number; itemId: number }) {
    super(drawing);
    this.initApp('bag/PreviewBuildingPanelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { type, itemId } = this.viewData;
    this.showBuilding(type);
    this.item_icon.setItemId(itemId, ActivityRewardType.Item);
    this.lblName.text = lumo.IconHelper.getItemName(itemId);
    this.lblDesc.text = lumo.IconHelper.getItemDesc(itemId);
    this.tap(this.btnClose, () => lumo.UpManager.history());
  }

  private showBuilding(type: number): void {
    const isLarge = Number(lumo.ConfigBuildingSize.GetConfigByKey(type, 1)?.SizeWidth) === LARGE.width;
    const building = this.BlockPosImg.addChild(lumo.CreateBuildings.Public(type));
    building.setSpriteScale(isLarge ? SCALE * LARGE.scale : SCALE);
    this.atEnd(() => building.destroy(true));
  }
}
