import type { Image } from '../../engine/kit/Image.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import type { CCImage } from '../../ui/controls/CCImage.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

/** A head in the large cut of its window. */
export class RoleHeadView extends CComponent {
  declare imgBack: Image;
  declare imgHead: CCImage;
  declare imgFront: Image;

  protected override usualSkin(): AnySkin {
    return lumo.RoleHeadViewSkin;
  }

  setHead(head: number | string | null, rid = 0, remote: number | boolean = 0, hanger = 0): void {
    const master = rid === lumo.RoleData.RoleID && lumo.RoleData.isGGMM();
    if (master) {
      this.imgHead.source = master;
      return;
    }
    if (head && head !== 'Null') lumo.IconHelper.loadRoleHeadImage(this.imgHead, Number(head), rid, remote);
    this.setWindow(hanger);
  }

  setWindow(hanger: number): void {
    this.imgBack.source = hanger ? `FRoleHanger_CB_${hanger}_png` : 'FRoleHead_Frame_png';
    this.imgFront.source = hanger ? `FRoleHanger_CF_${hanger}_png` : null;
  }
}
