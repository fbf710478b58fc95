/*
 * Shows a string with rich markup on a frame image that is sized to the text. The shared instance
 * is made on first use. Each refresh writes `data` into the label, then measures the label and
 * fits the frame and the tip around it.
 */
import { TipsBase } from './TipsBase.ts';
import { Image } from '../../engine/kit/Image.ts';
import { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { colours } from '../skins/look.ts';

/** The usual tip: a few lines in a frame. */
export class TipsText extends TipsBase<string> {
  static readonly _maxWidth = 220;
  static readonly _textPaddingX = 10;
  static readonly _textPaddingY = 10;
  private static shared: TipsText | null = null;

  private readonly border = this.addChild(new Image('FOtherView_TipBg_png'));
  private readonly label = this.addChild(new Label());

  static get instance(): TipsText {
    return (TipsText.shared ??= new TipsText());
  }

  constructor() {
    super();
    this.label.maxWidth = TipsText._maxWidth;
    this.label.size = 24;
    this.label.lineSpacing = 4;
    this.label.textColor = colours.onTip;
    this.label.x = TipsText._textPaddingX;
    this.label.y = TipsText._textPaddingY;
  }

  override refresh(): void {
    lumo.Utils.setRichLabel(this.label, this.data ?? '');
    // The label must hold its new text before it is measured here. A label 100 wide gives a frame
    // of 100 + 2 * 10 = 120.
    this.width = this.border.width = this.label.width + 2 * TipsText._textPaddingX;
    this.height = this.border.height = this.label.height + 2 * TipsText._textPaddingY;
  }
}
