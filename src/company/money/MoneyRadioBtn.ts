import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

const CHANGE_TYPES = 742311;

/** One of the money log's change types, which is its name. The chosen one is in the state "down". */
export class MoneyRadioBtn extends CComponent {
  declare lblTitle: Label;

  protected override usualSkin(): AnySkin {
    return lumo.MoneyRadioBtnSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setTitle(text(CHANGE_TYPES + Number(this.name)));
  }

  setTitle(title: string): void {
    this.lblTitle.text = title;
  }
}
