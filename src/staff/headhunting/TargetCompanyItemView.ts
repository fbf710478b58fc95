import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffUtil } from '../model/StaffUtil.ts';
import { HeadhuntingBaseItem } from '../widgets/HeadhuntingBaseItem.ts';

const TEXT = { post: 292206, salary: 292103, hobby: 292201, loyalty: 292104 };

/** A member of another company's staff. */
export class TargetCompanyItemView extends HeadhuntingBaseItem {
  protected override setTitle(): void {
    this.m_pItemText1.text = text(TEXT.post);
    this.m_pItemText2.text = text(TEXT.salary);
    this.m_pItemText3.text = text(TEXT.hobby);
    this.m_pItemText4.text = text(TEXT.loyalty);
    // He has no card here: a tap on his head chooses the row.
    this.m_pHeadCom.touchEnabled = this.m_pHeadCom.touchChildren = false;
  }

  protected override setFace({ position, salary, interest, loyalty, level, savvy }: StaffModel): void {
    const { Utils } = lumo;
    const limit = Config.StaffLevel[level]?.LoyaltyLimit;
    this.m_pItemValue1.text = lumo.StaffData.GetStaffTitle(position);
    this.m_pItemValue2.text = Utils.ConvertNumberCommon(salary);
    this.m_pItemValue3.text = StaffUtil.hobbyName(interest);
    this.m_pItemValue4.text =
      Utils.ConvertNumberCommon(loyalty) + (limit ? `/${Utils.ConvertNumberCommon(limit)}` : '');
    this.m_pHeadCom.setHeadBg(savvy);
  }
}
