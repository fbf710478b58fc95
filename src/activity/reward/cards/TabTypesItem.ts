/*
 * Draws the tab of one growth fund, with its name and the look of a chosen or unchosen tab. Which
 * one is chosen is decided in GrowthFund, whose onrefresh sets `select` and reports the tab as
 * updated.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { colours } from '../../../ui/skins/look.ts';
import type { FundTab } from './GrowthFund.ts';

const NAMES = 724500;

/** The tab of one growth fund. */
export class TabTypesItem extends ListItemRenderer<FundTab> {
  declare lbl_type: Label;
  declare img_tab: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'GrowthFund/TabTypesItem');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, select } = this.data;
    // Names follow the base key by type, so fund 1 reads 724501.
    this.lbl_type.text = text(NAMES + type);
    this.lbl_type.textColor = select ? colours.onYellow : colours.white;
    this.img_tab.source = select ? 'FGrowthFund_TabOn_png' : 'FGrowthFund_Tab_png';
  }
}
