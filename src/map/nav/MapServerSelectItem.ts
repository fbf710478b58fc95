/*
 * A row of the server list that adds nothing to its base class but the skin.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { lumo } from '../../lumo.ts';
import type { ServerDistrict } from './MapServerSelect.ts';

export class MapServerSelectItem extends ListItemRenderer<ServerDistrict> {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('maparea', 'MapServerSelectItem');
  }
}
