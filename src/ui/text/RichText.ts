import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { OverLabel } from './OverLabel.ts';
import { RichLabel } from './RichLabel.ts';

/** Text with colours, line breaks and pictures, without links, in the place of a skin's label. */
export class RichText extends OverLabel {
  label: RichLabel | null;

  constructor(place: Label) {
    super(place);
    this.label = new RichLabel(this, place.width);
    this.setStyle(place);
    this.addChild(this.label);
    place.visible = false;
  }

  /** What is to be read; pictures count as blanks. */
  get text(): string {
    return this.label?.text ?? '';
  }

  set text(text: string) {
    const converted = lumo.Utils.parseLanRich(String(text ?? '')).replace(/<br>/gi, '\n');
    if (converted === this.m_pOldText) return;
    const { label } = this;
    if (label) {
      label.setText(converted);
      this.width = label.textWidth;
      this.height = label.textHeight;
    }
    this.setPosition(this.m_pX, this.m_pY);
    this.m_pOldText = converted;
  }

  set stroke(stroke: number) {
    if (this.label) this.label.stroke = stroke;
  }
}
