import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

/** The holder's badge by itself, for a skin that wants to show one. */
export class PurchaseHolderItem extends CComponent {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('Purchase', 'PurchaseHolderItemSkin');
  }
}
