/*
 * Lists the departments in the order of departmentTypes and sends the department_id of a tapped
 * row on with DEPARTMENT_INFO. The tap is wired once in onCreate; onrefresh rebuilds the rows
 * before it asks for the guide, because getGuideNode answers with one of them.
 */
import type { Department } from '../../../../data/schema/messages.d.ts';
import { departmentTypes } from '../../../core/shared/departments.ts';
import { notify } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel, type GuideStep } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';

/** All departments; each leads to its introduction. */
export class DepartmentListPanel extends BasePanel {
  declare departments: ListBox<Department>;

  constructor() {
    super();
    this.initApp('department/departmentListSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.departments.onItemTap(({ department_id }) => notify(lumo.DepartmentCommand.DEPARTMENT_INFO, department_id));
    this.onrefresh();
  }

  override onrefresh(): void {
    // Shallow copies, so the rows hold objects of their own, new at each refresh.
    this.departments.items = departmentTypes.map((type) => ({ ...lumo.DepartmentData.getDepartmentItem(type) }));
    this.showGuideWithType(lumo.GuideUI.DepartmentList);
  }

  override getGuideNode({ tag }: GuideStep): DisplayObject | null {
    return this.departments.list.rowAt(Number(tag));
  }
}
