/*
 * Shows one entry of a thumbnail list by copying its title into the row's label. Without data or
 * label nothing is written, and the former text stays.
 */
import type { Label } from '../../engine/kit/Label.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { lumo } from '../../lumo.ts';

/** A map, or a server, that the thumbnail can show. */
export class ThumbAreaItem extends ListItemRenderer<{ title: string }> {
  declare lblAreaName: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('maparea', 'ThumbAreaItemSkin');
  }

  protected override dataChanged(): void {
    if (this.data && this.lblAreaName) this.lblAreaName.text = this.data.title;
  }
}
