/*
 * Shows how many staff there are and what they cost, with the house of buttons as a child panel.
 * RefreshStaffInfo runs `showFigures` alone, which also renews the counts in the child.
 * `onrefresh` does the same and then reports both panels to the guides.
 */
import { RoleDot } from '../../core/RoleDot.ts';
import { notify, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import { colours } from '../../ui/skins/look.ts';
import type { StaffCenterContent } from './StaffCenterContent.ts';

/** By `getCurrentSalaryState`. */
const SALARY_COLOURS = [colours.met, colours.gold, colours.unmet];

/** The staff at a glance: how many, what they cost, and the ways to all the rest. */
export class StaffCenter extends BasePanel {
  declare m_pCount: Meter;
  declare Lbl_Salary: Label;
  declare Lbl_SalaryState: Label;
  declare m_pContent: StaffCenterContent;
  declare Btn_Recruit: ComButton;

  constructor() {
    super();
    this.initApp('staff/staffCenter/StaffCenterSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.Btn_Recruit, this.recruit);
    this.hear(lumo.StaffCommand.RefreshStaffInfo, this.showFigures);
    // Draws the first figures; the command heard above brings later ones.
    this.onrefresh();
  }

  override onrefresh(): void {
    this.showFigures();
    this.showGuideWithType(lumo.GuideUI.StaffCenter);
    this.m_pContent.report();
  }

  private showFigures(): void {
    const { StaffData } = lumo;
    const [count, limit] = [StaffData.staff_list_count, StaffData.GetStaffMaxCount()];
    // With 52 people and room for 50 this passes on 52 of 50, uncapped.
    this.m_pCount.progress = [count, limit];
    // A company that has lost a building may be over its limit.
    this.m_pCount.figure.text = `${count} / ${limit}`;
    const state = StaffData.getCurrentSalaryState();
    // Rounded down before it is formatted: 1234.9 counts as 1234.
    const bill = Math.floor(StaffData.getRealSalary(StaffData.getTotalSalary()));
    this.Lbl_Salary.text = lumo.Utils.ConvertNumberCommon(bill);
    this.Lbl_SalaryState.text = text(`staff.salaryState.${state}`);
    // The state is an index, 0 to 2, into the colours and also ends the key of the text above. A
    // further state would need an entry in both.
    this.Lbl_Salary.textColor = this.Lbl_SalaryState.textColor = SALARY_COLOURS[state];
    this.m_pContent.showCounts();
  }

  private recruit(): void {
    lumo.DotUtils.sendTPHireDot(RoleDot.D_BTN_HIRE);
    notify(lumo.StaffCommand.STAFF_HIRE);
  }
}
