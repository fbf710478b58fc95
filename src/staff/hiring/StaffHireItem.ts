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
  declare Img_Icon: Image;
  declare Lbl_Name: Label;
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
    this.Img_Icon.source = `${closed ? 'gray_' : ''}FStaff_Hire${look}_png`;
    this.Lbl_Name.text = text(`staff.hire.${look}`);
    this.Lbl_Brings.text = closed || brings(way);
    this.Lbl_Odds.text = oddsOf(way)
      .map(({ savvy, percent }) => inColour(`${StaffUtil.savvyName(savvy)} ${percent}%`, StaffUtil.getSavvyInk(savvy)))
      .join('   ');
    this.Btn_Hire.price = () => priceOf(way);
    this.Btn_Hire.changeCurrentState(look === 1 ? 'MYellow' : 'MBlue');
    this.Btn_Hire.gray = Boolean(closed);
  }
}

function brings({ TypeId }: HireWay): string {
  const usual = StaffUtil.setting(`Recruit_Num_${TypeId}`);
  const room = lumo.StaffData.GetLoseStaffMaxCount();
  if (room <= 0) return text('staff.hire.noRoom');
  if (room < usual) return text('staff.hire.littleRoom', room);
  return usual ? text('staff.hire.brings', usual) : '';
}
