import { text } from '../../core/words.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ServerRange } from './ServerRanges.ts';

const TEXTS = ['haveRole', 'serverRange', 'serverRangeN'];

/** One range of servers; the chosen one is lit. */
export class ServerLeftItem extends ListItemRenderer<ServerRange> {
  declare m_pLabel: Label;
  declare m_pBgImg: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('setting', 'ServerLeftItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { t, start, end, sel } = this.data;
    this.m_pLabel.text = text(TEXTS[t], start, end);
    this.m_pLabel.textColor = sel ? 0xffffff : 0x7a623d;
    this.m_pBgImg.source = sel ? 'FSetting_ListBtn2_png' : 'FSetting_ListBtn_png';
  }
}
