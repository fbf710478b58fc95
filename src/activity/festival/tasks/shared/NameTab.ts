import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/kit/Label.ts';

/** One name in the bar above a list. */
export abstract class NameTab<Row> extends ListItemRenderer<Row> {
  declare selectGroup: DisplayObject;
  declare redSpot: DisplayObject;
  declare lbl_select: Label;
  declare lbl_normal: Label;

  protected show(label: string, isSelect: boolean, needNotice: boolean): void {
    this.selectGroup.visible = isSelect;
    this.lbl_normal.visible = !isSelect;
    this.lbl_select.text = this.lbl_normal.text = label;
    this.redSpot.visible = needNotice;
  }
}
