import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { inColour, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { StaffUtil } from '../model/StaffUtil.ts';
import { type HireWay, oddsOf, priceOf, whyClosed } from './hireWays.ts';

/** The ways that have a picture and a name; any further one looks like the last. */
const KNOWN_WAYS = 3;

/** One way to hire: whom it brings, and for how much. The whole row takes the tap. */
export class StaffHireItem extends ListItemRenderer<HireWay> {
  declare Img_Pack: Image;
  declare Lbl_Name: Label;
  declare Lbl_Number: Label;
  /** Why it brings fewer, or none. */
  declare Lbl_Brings: Label;
  declare Lbl_Odds: Rich;
  declare Btn_Hire: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('staff', 'StaffHireItemSkin');
  }

  protected override dataChanged(): void {
    const way = this.data;
    if (!way) return;
    const look = Math.min(way.TypeId, KNOWN_WAYS);
    const closed = whyClosed(way);
    this.Img_Pack.source = `${closed ? 'gray_' : ''}FStaffPack_${look}_png`;
    this.Lbl_Name.text = text(`staff.hire.${look}`);
    const usual = StaffUtil.setting(`Recruit_Num_${way.TypeId}`);
    this.Lbl_Number.text = usual ? text('staff.hire.brings', usual) : '';
    this.Lbl_Brings.text = closed || roomFor(usual);
    this.Lbl_Odds.text = oddsOf(way)
      .map(({ savvy, percent }) => inColour(`${StaffUtil.savvyName(savvy)} ${percent}%`, StaffUtil.getSavvyInk(savvy)))
      .join('<br>');
    this.Btn_Hire.price = () => priceOf(way);
    this.Btn_Hire.changeCurrentState(look === 1 ? 'MYellow' : 'MBlue');
    // Smaller than usual: its price has to be read as well.
    this.Btn_Hire.setFontSize(25);
    this.Btn_Hire.gray = Boolean(closed);
  }
}

function roomFor(usual: number): string {
  const room = lumo.StaffData.GetLoseStaffMaxCount();
  if (room <= 0) return text('staff.hire.noRoom');
  return room < usual ? text('staff.hire.littleRoom', room) : '';
}
