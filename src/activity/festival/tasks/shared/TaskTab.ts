import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import type { TaskTabRecord } from './TaskEventView.ts';

/** One group of tasks in the bar above them. */
export class TaskTab extends ListItemRenderer<TaskTabRecord> {
  declare selectGroup: DisplayObject;
  declare redSpot: DisplayObject;
  declare lbl_select: Label;
  declare lbl_normal: Label;

  protected override dataChanged(): void {
    if (!this.data) return;
    const { label, isSelect, needNotice } = this.data;
    this.selectGroup.visible = isSelect;
    this.lbl_normal.visible = !isSelect;
    this.lbl_select.text = this.lbl_normal.text = label;
    this.redSpot.visible = needNotice;
  }
}
