/*
 * Puts rich text into a skinned bubble and fits the bubble to it. Once the skin is built, a
 * RichText is made from the skin's label; text set later goes there, and its measured size decides
 * the minimum height and, if asked for, the width. `isClear` is handed on to the RichText and to
 * the clean-up.
 */
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';
import { RichText } from '../text/RichText.ts';

/** A bubble with a text and an arrow. */
export class TipsView extends CComponent {
  declare m_pRichLbl: Label;
  declare m_pArrow: Image;
  declare m_pRichText: RichText | null;

  /** The bubble grows and shrinks with its text. */
  isAutoWidth = false;
  /** What leaves the stage is done with. Bubbles that move between parents switch this off. */
  isClear = true;

  constructor(width = 0, height = 0) {
    super();
    // Without a width the height is ignored too, and no skin is chosen here.
    if (!width) return;
    this.width = width;
    if (height) this.height = height;
    this.skinName = lumo.Utils.getComSkin('', 'TipsViewSkin');
  }

  protected override usualSkin(): AnySkin {
    return lumo.TipsViewSkin;
  }

  protected override skinBuilt(): void {
    super.skinBuilt();
    const text = this.addChild(new RichText(this.m_pRichLbl));
    text.textAlign = true;
    text.verticalCenter = 0;
    text.isclear = this.isClear;
    this.m_pRichText = text;
  }

  set text(text: string) {
    this.setRichText(text);
  }

  setRichText(markup: string): void {
    const text = this.m_pRichText;
    // Text that comes before the skin is built is dropped, not kept for later.
    if (!text) return;
    text.text = markup;
    if (this.isAutoWidth) this.width = text.textWidth + 40;
    // A text 20 high gives max(60, 52) = 60, one 50 high gives 82.
    this.minHeight = Math.max(60, text.textHeight + 32);
  }

  set isclear(clear: boolean) {
    this.isClear = clear;
    if (this.m_pRichText) this.m_pRichText.isclear = clear;
  }

  get arrow(): Image {
    return this.m_pArrow;
  }

  protected override cleanUp(): void {
    super.cleanUp(this.isClear);
  }
}
