import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { CCRichLabel } from './CCRichLabel.ts';
import { OverLabel } from './OverLabel.ts';

/**
 * Text with colours, links and pictures in the place of a skin's label. A tap on a link comes as `RichTextEvent.Link`.
 * Its size and place are settled two frames after a text was set, or when the text's pictures are loaded.
 */
export class CCRichText extends OverLabel {
  label: CCRichLabel | null;

  constructor(place: Label) {
    super(place);
    this.label = new CCRichLabel(place.width);
    this.setStyle(place);
    this.addChild(this.label);
    place.visible = false;
  }

  set text(text: string) {
    const converted = lumo.Utils.parseClickRich(lumo.Utils.parseLanRich(String(text ?? '')));
    if (converted === this.m_pOldText) return;
    const { label } = this;
    if (label) {
      label.onComplete = () => {
        this.width = label.textWidth;
        this.height = label.textHeight;
        this.setPosition(this.m_pX, this.m_pY);
      };
      label.setText(converted);
    }
    this.m_pOldText = converted;
  }

  /** From now on a text that is too long ends in "...". */
  set subText(text: string) {
    if (this.label) this.label.isSubStr = true;
    this.text = text;
  }

  limitHeight(lines: number): void {
    if (this.label) this.label.limitLines = lines;
  }

  set imageScale(scale: number) {
    if (this.label) this.label.imageScale = scale;
  }

  set imgOffsetX(offset: number) {
    if (this.label) this.label.imgOffsetX = offset;
  }

  set imgOffsetY(offset: number) {
    if (this.label) this.label.imgOffsetY = offset;
  }

  get lineNum(): number {
    return this.label?.lineNum ?? 0;
  }

  getLabel(): CCRichLabel | null {
    return this.label;
  }
}
