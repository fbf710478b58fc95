import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Star } from '../../ui/controls/Star.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffUtil } from '../model/StaffUtil.ts';

/** One of the player's staff on a card among others: the colour behind him is his talent. */
export abstract class StaffCard<Staff extends StaffModel = StaffModel> extends ListItemRenderer<Staff> {
  declare Img_Savvy: Image;
  declare Img_Body: Image;
  declare Lbl_Level: Label;
  declare Lbl_Name: Label;
  declare m_pStar: Star;

  constructor(skin: string) {
    super();
    this.skinName = lumo.Utils.getAppSkin('staff', skin);
  }

  protected override dataChanged(): void {
    const staff = this.data;
    if (!staff) return;
    this.Img_Savvy.source = this.groundOf(staff.savvy);
    this.Img_Body.source = lumo.IconHelper.getStaffBodyIcon(staff.head);
    this.Lbl_Level.text = text('staff.level', staff.level);
    this.Lbl_Name.text = StaffUtil.nameOf(staff);
    this.m_pStar.setStaffStar(staff.stars, false, true);
    this.showMore(staff);
  }

  /** What he stands before, in the colour of his talent. */
  protected groundOf(savvy: number): string {
    return lumo.IconHelper.getStaffEffSavvyBg(savvy);
  }

  /** Where a tap on the card chooses him, only this opens his profile. */
  protected opensProfile(glass: Group): void {
    this.tap(glass, (event) => {
      event.stopPropagation();
      if (this.data) notify(lumo.StaffCommand.STAFF_INFO, this.data);
    });
  }

  /** What his list is about. */
  protected abstract showMore(staff: Staff): void;
}
