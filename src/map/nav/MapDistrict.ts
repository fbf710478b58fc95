import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { CComponent2 } from '../../ui/panel/CComponent.ts';

/** A district in the picker: its picture, and a plate with its name, its wealth and what living there is worth. */
export class MapDistrict extends CComponent2 {
  declare imgArea: Image;
  declare touchArea: Group;
  declare lblName: Label;
  declare grpWealth: Group;
  declare labelWealth: Label;
  declare imgInfo: Image;
  declare grp_blockInfo: Group;
  declare imgBlock: Image;
  declare lblBlock: Label;

  mapType = 0;
  /** The picture's key, without what stands before and after it. */
  picture = '';
  /** The company level that opens it; 0 while nothing is known. */
  companyNeedLevel = 0;
  wealth = 0;
  /** The line below the name can be asked about. */
  hasHint = false;

  show(look: '' | 'Gray_' | 'Light_' = ''): void {
    this.imgArea.source = `${look}${this.picture}_png`;
  }
}
