/*
 * Shows one line of text in a skinned bubble; setData replaces the former text and needs the
 * skin's label to exist.
 */
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

/** Somebody says something. */
export class EffBubbleInfo extends CComponent {
  declare m_pText: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('effects', 'items/EffBubbleInfoSkin');
  }

  setData(text: string): void {
    this.m_pText.text = text;
  }
}
