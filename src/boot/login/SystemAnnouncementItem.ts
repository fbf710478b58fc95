import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { NoticeItem } from './SystemAnnouncement.ts';

/** One notice of the board. */
export class SystemAnnouncementItem extends ListItemRenderer<NoticeItem> {
  declare Title: Label;
  declare Content: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('setting', 'AnnouncementItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    lumo.Utils.setRichLabel(this.Title, this.data.title);
    lumo.Utils.setRichLabel(this.Content, `${this.data.content}<br>`);
  }
}
