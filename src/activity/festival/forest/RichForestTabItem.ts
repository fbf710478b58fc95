/*
 * Draws one tree's tab from a small record that the forest view owns and changes in place. Name
 * and red spot are not in that record but are looked up in `RichForestData` on each drawing.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { RichForestData } from './RichForestData.ts';

export interface TreeTab {
  type: number;
  isSelect: boolean;
}

export class RichForestTabItem extends ListItemRenderer<TreeTab> {
  declare img_normal: Image;
  declare img_selected: Image;
  declare lbl_normalName: Label;
  declare lbl_selectName: Label;
  declare img_kind: Image;
  declare redSpot: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/RichForest', 'RichForestTabItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, isSelect } = this.data;
    this.img_kind.source = `RichForest_Tree${type}_png`;
    this.lbl_normalName.text = this.lbl_selectName.text = RichForestData.treeName(type);
    // Both looks are filled, and exactly one of them is visible.
    this.img_normal.visible = this.lbl_normalName.visible = !isSelect;
    this.img_selected.visible = this.lbl_selectName.visible = isSelect;
    // This can change while the record stays the same, which is why the view reports its tabs on
    // every refresh.
    this.redSpot.visible = RichForestData.selectTabRedSpotTip(type);
  }
}
