import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';

export interface BlessTab {
  BlessingType: number;
  title: string;
}

export class FamousBanquetBlessTabItem extends ListItemRenderer<BlessTab> {
  declare lbl_title: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('FamousBanquet', 'FamousBanquetBlessTabSkin');
  }

  protected override dataChanged(): void {
    this.lbl_title.text = this.data?.title ?? '';
  }
}
