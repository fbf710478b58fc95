/*
 * Puts a head, its frame and a name into whatever skin the owner has set. The name is kept in the
 * label alone, so the skin must be there before the name is read or written, or setHead is called.
 */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { CCImage } from '../../ui/controls/CCImage.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

/** Who holds a post: a head in its frame, with the name below. Its owner chooses the skin. */
export class OfficalHead extends CComponent {
  declare Img_Head: CCImage;
  declare Img_Head_Mask: DisplayObject;
  declare Img_HangerBack: Image;
  declare Img_HangerFont: Image;
  declare Lbl_Name: Label;

  override get name(): string {
    return this.Lbl_Name.text;
  }

  override set name(name: string) {
    this.Lbl_Name.text = name;
  }

  setHead(head: number, rid = 0, remote: number | boolean = 0, hanger = 0): void {
    const { IconHelper, ImageQLoader, RoleData } = lumo;
    // Asked only for the player's own rid; a falsy answer leads on to the ordinary head.
    const masterHead = rid === RoleData.RoleID ? RoleData.isGGMM() : null;
    this.Img_Head.mask = this.Img_Head_Mask;
    if (masterHead) {
      ImageQLoader.remove(this.Img_Head);
      this.Img_Head.source = masterHead;
      return;
    }
    // With head 0 the picture stays as it is, but the frame is still set.
    if (head) IconHelper.loadRoleHeadImage(this.Img_Head, head, rid, remote);
    const [back, front] = [this.Img_HangerBack, this.Img_HangerFont];
    // Hanger 12 takes the CB_12 and CF_12 pictures at 0.75; hanger 0 takes the plain frame at full
    // size and nothing in front.
    back.source = hanger ? `FRoleHanger_CB_${hanger}_png` : 'FRoleHead_Frame2_png';
    front.source = hanger ? `FRoleHanger_CF_${hanger}_png` : null;
    back.scaleX = back.scaleY = hanger ? 0.75 : 1;
    front.scaleX = front.scaleY = 0.75;
  }
}
