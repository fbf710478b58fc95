import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { lumo } from '../../lumo.ts';

/** An empty place of the bag, for a list of tiles. */
export class ItemCell extends ListItemRenderer {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('bag', 'ItemCellSkin');
  }
}
