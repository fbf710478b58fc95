import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { lumo } from '../../lumo.ts';

export interface MedalEntry {
  icon: string;
  name: string;
  isGray: boolean;
}

export class RoleInfoMedalItem extends ListItemRenderer<MedalEntry> {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('role', 'RoleInfoMedalItemSkin');
  }
}
