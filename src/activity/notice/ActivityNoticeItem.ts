import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';

/** One rule of the notice board, given as the key of its text. The row is as high as the text needs. */
export class ActivityNoticeItem extends ListItemRenderer<number> {
  declare lbl_des: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'NoticeListItemSkin');
  }

  protected override dataChanged(): void {
    if (this.data) lumo.Utils.setRichLabel(this.lbl_des, lumo.Language.getLanguage(this.data));
  }
}
