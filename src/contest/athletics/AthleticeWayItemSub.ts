import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

/** One mission: a building by the road. */
export class AthleticeWayItemSub extends CComponent {
  declare grpPlot: Group;
  declare imgIcon: Image;
  declare imgMark: Image;
  declare NameLbl: Label;
  isLocked = false;

  constructor(readonly mission = 1) {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', 'Athletice/AthleticeWayItemSubSkin');
  }

  setBuilding(buildingId: number, _size: number, _level: number, locked = false): void {
    this.isLocked = locked;
    this.imgIcon.source = lumo.IconHelper.getBuildingIcon(buildingId);
    lumo.Utils.setGray(this.imgIcon, locked);
  }

  /** A flag on what is conquered, a padlock on what is still shut. */
  setMark(isBeaten: boolean): void {
    this.imgMark.visible = isBeaten || this.isLocked;
    this.imgMark.source = isBeaten ? 'FClanWay_Flag_png' : 'FClanWay_Lock_png';
  }
}
