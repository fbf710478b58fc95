/*
 * Draws one row of the department list from a department record. New data fills the row at once,
 * and a repeating call then redraws the cooldown alone, since that is the part that changes with
 * the clock.
 */
import type { Department } from '../../../../data/schema/messages.d.ts';
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { yieldName, yieldText } from '../figures.ts';

const LEVEL = 119110;

/** A department with its level and what that yields, and its cooldown while one runs. */
export class DepartmentListItem extends ListItemRenderer<Department> {
  declare imgStorey: Image;
  declare imgIcon: Image;
  declare lblName: Label;
  declare lblLevel: Label;
  declare lblYieldName: Label;
  declare lblYield: Label;
  declare grpCooldown: Group;
  declare lblCooldown: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('department', 'departmentListItemSkin');
  }

  protected override dataChanged(): void {
    const record = this.data;
    if (!record) return;
    this.setData(record);
    // The closure keeps this record, and each run works out the time left from the server time
    // anew, so a late tick does not add up to an error.
    this.every(1000, () => this.setCountDown(record));
  }

  setData(record: Department): void {
    this.imgStorey.source = `FDepartment_Storey${record.department_id}_png`;
    this.imgIcon.source = lumo.IconHelper.getDepartmentIcon(record.department_id);
    this.lblName.text = lumo.DepartmentData.getDepartmentName(record.department_id);
    this.lblLevel.text = text(LEVEL, record.level);
    this.lblYieldName.text = yieldName(record.department_id);
    this.lblYield.text = yieldText(record.department_id, record.level);
    this.setCountDown(record);
  }

  /**
   * operation_time is when the cooldown ends, on the same scale as the server time: 5000 at 4990
   * leaves 10 and shows the clock. At 0 or less the group is hidden and its text left as it was.
   */
  setCountDown({ operation_time }: Department): void {
    const left = operation_time - lumo.Utils.getServerTime();
    this.grpCooldown.visible = left > 0;
    if (left > 0) this.lblCooldown.text = lumo.Utils.diffTimeFormat('hh:mm:ss', left);
  }
}
