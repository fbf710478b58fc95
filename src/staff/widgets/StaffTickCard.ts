/*
 * Adds tick, chosen mark, figure and remark to a staff card. `showMore` sets the tick from the row
 * and then calls `showEnd`, where a subclass fills the rest through `showFigure` and `showRemark`.
 * The row is a copy, so a changed tick shows only once the list hands over new rows.
 */
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { StaffCard } from './StaffCard.ts';
import type { StaffRow } from './StaffTicks.ts';

/** A card that is ticked, with the figure that its list is about and a word on it. */
export abstract class StaffTickCard extends StaffCard<StaffRow> {
  declare Img_Figure: Image;
  declare Lbl_Figure: Label;
  declare Lbl_Remark: Label;
  declare Img_Tick: Image;
  declare Img_Chosen: Image;
  declare Btn_Profile: Group;

  constructor() {
    super('StaffTickCardSkin');
  }

  /**
   * The profile button is a part of the skin, so it is wired up only after the children exist.
   */
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.opensProfile(this.Btn_Profile);
  }

  protected override showMore(staff: StaffRow): void {
    this.Img_Tick.source = staff.isSelect ? 'FCommon_CheckOn_png' : 'FCommon_CheckOff_png';
    this.Img_Chosen.visible = Boolean(staff.isSelect);
    this.showEnd(staff);
  }

  protected abstract showEnd(staff: StaffRow): void;

  /**
   * A number goes through `ConvertNumberCommon`; a string is shown as it comes.
   */
  protected showFigure(picture: string, figure: number | string): void {
    this.Img_Figure.source = picture;
    this.Lbl_Figure.text = typeof figure === 'number' ? lumo.Utils.ConvertNumberCommon(figure) : figure;
  }

  protected showRemark(remark: string, colour: number): void {
    Object.assign(this.Lbl_Remark, { text: remark, textColor: colour });
  }
}
