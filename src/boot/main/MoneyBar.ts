import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

/** One amount of the menu bar, and the way to more of it. */
export class MoneyBar extends CComponent {
  declare lb_Num: Label;
  declare img_Icon: Image;
  /** The plus sign, and the larger field in which a finger meets it. */
  declare btn_Add: Image;
  declare btn_Add2: Group;
  declare imgArrow: Image;

  protected override usualSkin(): AnySkin {
    return lumo.MoneyBarSkin;
  }

  set icon(icon: string) {
    this.img_Icon.source = icon;
  }

  set canAdd(can: boolean) {
    this.btn_Add.visible = can;
    this.btn_Add2.visible = can;
  }
}
