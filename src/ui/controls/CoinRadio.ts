import type { Label } from '../../engine/kit/Label.ts';
import type { RadioButton } from '../../engine/kit/RadioButton.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';
import { RichText } from '../text/RichText.ts';

/** One amount on a bar, to be chosen among several. */
export class CoinRadio extends CComponent {
  declare m_pRadio: RadioButton;
  declare m_pLblValue: Label;
  declare richText: RichText;

  constructor() {
    super();
    this.skinName = lumo.Utils.getComSkin('ProgressBar', 'CoinRadioSkin');
    this.richText = this.addChild(new RichText(this.m_pLblValue));
    this.richText.textAlign = true;
    this.m_pLblValue.removeFromParent();
  }

  get radio(): RadioButton {
    return this.m_pRadio;
  }
}
