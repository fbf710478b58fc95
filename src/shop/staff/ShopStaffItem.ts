import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { StaffModel } from '../../staff/model/StaffModel.ts';
import { HeadhuntingBaseItem } from '../../staff/widgets/HeadhuntingBaseItem.ts';
import { colours } from '../../ui/skins/look.ts';
import { isKeeper } from '../model/formulas.ts';

/** A copy of the roster's record. */
export type ShopStaffRow = StaffModel & { isCheck?: boolean; list_type?: number };

const TEXT = { post: 290216, loyalty: 290217, hobby: 290219, soMuchOf: 730022, hobbies: 201000 };

/** Somebody who works in a shop. */
export class ShopStaffItem extends HeadhuntingBaseItem<ShopStaffRow> {
  protected override setTitle(): void {
    this.m_pItemText1.text = text(TEXT.post);
    this.m_pItemText2.text = text(TEXT.loyalty);
    this.m_pItemText4.text = text(TEXT.hobby);
    this.m_pItemText3.visible = this.m_pItemValue3.visible = false;
  }

  protected override setFace(staff: ShopStaffRow): void {
    this.m_pItemValue1.text = lumo.StaffData.GetStaffTitle(staff.position);
    this.m_pItemValue1.textColor = isKeeper(staff) ? colours.met : colours.text;
    this.m_pItemValue2.text = text(TEXT.soMuchOf, staff.loyalty, Config.StaffLevel[staff.level]?.LoyaltyLimit ?? 0);
    this.m_pItemValue4.text = text(TEXT.hobbies + staff.interest);
  }
}
