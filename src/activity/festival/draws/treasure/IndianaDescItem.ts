import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import { text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';

export class IndianaDescItem extends ListItemRenderer<{ lid: string }> {
  declare label_tip: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/TimelimitIndiana', 'IndianaDescItem');
  }

  protected override dataChanged(): void {
    if (this.data) this.label_tip.text = text(this.data.lid);
  }
}
