import { Group } from '../../engine/display/Group.ts';
import { Image } from '../../engine/kit/Image.ts';

/** A dot that stands for a page. */
export class RoleSkillDotIcon extends Group {
  private readonly lit = new Image('Com_DotSelected1_png');

  constructor() {
    super();
    this.addChild(new Image('Com_Dot1_png'));
    this.addChild(this.lit).visible = false;
  }

  set selected(isSelected: boolean) {
    this.lit.visible = isSelected;
  }
}
