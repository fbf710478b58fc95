/*
 * Shows a player's head through a mask that is set as soon as the skin is built; setHead then only
 * loads the picture.
 */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import type { CCImage } from '../../ui/controls/CCImage.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

/** A player's head, cut to the shape of its mask. */
export class EffRoleHead extends CComponent {
  declare Img_Icon: CCImage;
  declare Img_Mask: DisplayObject;

  protected override usualSkin(): AnySkin {
    return lumo.EffRoleHeadSkin;
  }

  protected override skinBuilt(): void {
    super.skinBuilt();
    this.Img_Icon.mask = this.Img_Mask;
  }

  setHead(head: number, rid: number, remote: number | boolean): void {
    // Makes sure that the skin is there, since Img_Icon is a part of it and is needed on the next
    // line.
    this.takeUsualSkin();
    lumo.IconHelper.loadRoleHeadImage(this.Img_Icon, head, rid, remote);
  }
}
