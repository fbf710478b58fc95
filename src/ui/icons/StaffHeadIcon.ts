import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';

/** The head's place in a body picture, as shares of the picture's width. */
const HEAD = { x: 0.5, bottom: 0.82, width: 0.78 };

/** A member of staff's head, cut out of the body picture, or any other picture in its place. */
export class StaffHeadIcon extends CComponent {
  declare img_head: Image;
  declare img_mask: DisplayObject;

  protected override usualSkin(): AnySkin {
    return lumo.StaffHeadIconSkin;
  }

  protected override skinBuilt(): void {
    super.skinBuilt();
    this.img_head.mask = this.img_mask;
  }

  setIcon(picture: string): void {
    this.show(picture, this.width, this.height, 0, 0);
  }

  setStaffHead(head: number | string): void {
    const width = this.width / HEAD.width;
    const height = (width * 440) / 360;
    this.show(
      lumo.IconHelper.getStaffBodyIcon(head),
      width,
      height,
      this.width / 2 - HEAD.x * width,
      this.height - HEAD.bottom * width,
    );
  }

  setFace(staff: { head: number }): void {
    this.setStaffHead(staff.head);
  }

  private show(source: string, width: number, height: number, x: number, y: number): void {
    Object.assign(this.img_head, { source, width, height, x, y });
  }
}
