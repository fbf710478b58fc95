import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import type { StaffHeadIcon } from '../../../ui/icons/StaffHeadIcon.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import type { Post } from '../posts.ts';

/** A post of the company building, small: held, open or locked. */
export class CompanyBuildingJobItem extends CComponent {
  declare imgBack: Image;
  declare head: StaffHeadIcon;
  declare lblAddition: Label;

  constructor() {
    super();
    this.takeUsualSkin();
  }

  protected override usualSkin(): AnySkin {
    return lumo.CompanyBuildingJobItemSkin;
  }

  show({ row, holder, isLocked }: Post): void {
    this.lblAddition.text = `+${row.DirectorAddStaffNum}`;
    if (holder) {
      this.imgBack.source = lumo.IconHelper.getStaffHeadBg(holder.savvy);
      this.head.setStaffHead(holder.head);
    } else {
      this.imgBack.source = isLocked ? 'FCommon_IconBg168_gray_png' : 'FCommon_IconBg168_png';
      this.head.setIcon(isLocked ? 'FPublic_PosOff_png' : 'FPublic_PosOn_png');
    }
  }
}
