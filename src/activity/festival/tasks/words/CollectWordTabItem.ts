import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import { text } from '../../../../core/words.ts';
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { TaskTabRecord } from '../shared/TaskEventView.ts';

/** A word in place of a tab's name. */
export class CollectWordTabItem extends ListItemRenderer<TaskTabRecord> {
  declare img_normal: Image;
  declare img_selected: Image;
  declare lblWord: Label;
  declare redSpot: DisplayObject;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/CollectWord', 'CollectWordTabItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { target_id, isSelect, needNotice } = this.data;
    this.img_normal.source = `CollectWordSelect_${target_id - 1}_Normal_png`;
    this.img_selected.source = `CollectWordSelect_${target_id - 1}_Selected_png`;
    this.img_normal.visible = !isSelect;
    this.img_selected.visible = isSelect;
    this.lblWord.text = text(`collect.word${target_id}`);
    this.redSpot.visible = needNotice;
  }
}
