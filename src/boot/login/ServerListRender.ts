import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';

/** A server by its name alone. */
export class ServerListRender extends ListItemRenderer<{ name: string }> {
  declare lblSerName: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('setting', 'ServerRenderSkin');
  }

  protected override dataChanged(): void {
    if (this.data) this.lblSerName.text = this.data.name;
  }
}
