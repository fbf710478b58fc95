import type { Row } from '../../core/tables/Config.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

interface PartSlot {
  /** The public building that it is a piece of. */
  type: number;
  config_info: Row<'BuildingPublicChip'>;
  num: number;
  islock: boolean;
}

/** One of the seven places on the bench: a piece, and how many of it the bag holds. */
export class CompositePartItem extends CComponent {
  declare PartName: Label;
  declare m_pItemIcon: ItemIcon;
  part_data: PartSlot | null = null;

  constructor() {
    super();
    this.takeUsualSkin();
  }

  protected override usualSkin(): AnySkin {
    return lumo.CompositePartItemSkin;
  }

  SetPartInfo(part: PartSlot, _index?: number): void {
    this.part_data = part;
    this.PartName.text = String(part.num);
    this.m_pItemIcon.setItemId(part.config_info.PublicChipType);
    this.m_pItemIcon.setBgVisible(false);
  }

  setGray(gray: boolean): void {
    this.m_pItemIcon.setGray(gray);
    this.currentState = gray ? 'missing' : 'held';
  }
}
