import type { Image } from '../../engine/kit/Image.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';

const SLOTS = 5;
const PITCH = 47;

/** The stars of a staff member: up to five plain ones, which then turn one after another into higher ones. */
export class Star extends CComponent {
  protected override usualSkin(): AnySkin {
    return lumo.StarSkin;
  }

  setStaffStar(stars: number, showEmpty = false, centre = false): void {
    for (let i = 0; i < SLOTS; i++) {
      const slot = this.getChildAt(i) as Image;
      slot.visible = i < stars || showEmpty;
      if (i < stars - SLOTS) slot.source = 'FStaff_Star12_png';
      else if (i < stars) slot.source = 'FStaff_Star11_png';
      else slot.source = 'FStaff_Star0_png';
    }
    this.setStaffCenter(centre);
  }

  setStaffCenter(centre = false): void {
    const count = this.children.filter((slot) => slot.visible).length;
    const start = centre ? (this.width - PITCH * count) / 2 : 0;
    for (let i = 0; i < count; i++) this.getChildAt(i)!.x = start + PITCH * i;
  }
}
