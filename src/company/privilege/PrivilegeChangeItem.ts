import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { PrivilegeCards } from './PrivilegeCards.ts';

export interface CardChoice {
  result: number;
  isChosen: boolean;
}

const BUILDING_NAMES = 500300;

/** A card shows as its item, a drawing as its building. */
export function lookOfResult(item: number) {
  const { IconHelper } = lumo;
  const building = PrivilegeCards.buildingOf(item);
  return building
    ? { picture: IconHelper.getBuildingIcon(building), name: text(BUILDING_NAMES + item / 100), isDrawing: true }
    : { picture: IconHelper.getItemIcon(item), name: IconHelper.getItemName(item), isDrawing: false };
}

/** Something that cards can be exchanged for. */
export class PrivilegeChangeItem extends ListItemRenderer<CardChoice> {
  declare imgResult: Image;
  declare imgDrawing: Image;
  declare lblName: Label;
  declare imgChosen: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('role', 'Privilege/RolePrivilegeChangeItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { picture, name, isDrawing } = lookOfResult(this.data.result);
    this.imgResult.source = picture;
    this.imgDrawing.visible = isDrawing;
    this.lblName.text = name;
    this.imgChosen.visible = this.data.isChosen;
  }
}

/** A card that chips can make. */
export class PrivilegeComposeItem extends PrivilegeChangeItem {}
