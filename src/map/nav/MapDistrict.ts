import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { CComponent2 } from '../../ui/panel/CComponent.ts';

/** The pictures' keys by map type, without what stands before and after them. */
const pictures: Record<number, string> = {
  1: 'DreamIsland',
  2: 'EmpolderArea',
  3: 'DevelopmentArea',
  4: 'BusinessArea',
  5: 'CBDArea',
  11: 'IslandArea',
  50: 'ClanArea',
};

export const pictureOf = (mapType: number, look: '' | 'Gray_' | 'Light_' = ''): string =>
  `${look}${pictures[mapType]}_png`;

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
  /** The company level that opens it; 0 while nothing is known. */
  companyNeedLevel = 0;
  wealth = 0;
  /** The line below the name can be asked about. */
  hasHint = false;

  show(look?: Parameters<typeof pictureOf>[1]): void {
    this.imgArea.source = pictureOf(this.mapType, look);
  }
}
