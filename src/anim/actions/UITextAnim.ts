/*
 * Builds a centred, outlined label of size 35 and keeps it in `m_pText`.
 */
import { Label } from '../../engine/kit/Label.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

/** A short coloured text. */
export class UITextAnim extends CComponent {
  declare m_pText: Label;

  /**
   * Each call adds another label; `m_pText` holds the newest.
   */
  createText(text: string, colour: number): void {
    const label = new Label(text);
    label.size = 35;
    label.textColor = colour;
    label.stroke = 2;
    label.strokeColor = 0x066b80;
    label.textAlign = 'center';
    label.verticalAlign = 'middle';
    this.m_pText = this.addChild(label);
  }
}
