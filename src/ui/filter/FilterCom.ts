/*
 * Shows language text 202000 in its label, set after the base class has created the children
 * because the label does not exist before that.
 */
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';

/** The caption of a filter. */
export class FilterCom extends CComponent {
  declare label: Label;

  protected override usualSkin(): AnySkin {
    return lumo.FilterComSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.label.text = lumo.Language.getLanguage(202000);
  }
}
