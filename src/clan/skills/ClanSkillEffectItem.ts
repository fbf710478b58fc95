import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

/** What a skill adds: a caption, and its value right behind. */
export class ClanSkillEffectItem extends CComponent {
  declare lblCaption: Label;
  declare lblValue: Label;

  constructor() {
    super();
    this.takeUsualSkin();
  }

  protected override usualSkin(): AnySkin {
    return lumo.ClanSkillEffectItemSkin;
  }

  set text(caption: string) {
    this.lblCaption.text = caption;
  }

  set value(value: string) {
    this.lblValue.text = value;
  }
}
