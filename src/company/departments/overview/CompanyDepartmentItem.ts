import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import { lumo } from '../../../lumo.ts';

export interface DepartmentEntry {
  /** The type. */
  id: string;
  name: string;
  icon: string;
  level: string;
  select: boolean;
}

/** The departments that are below the level which the company asks of them. */
export const laggingDepartments = (): number[] => lumo.ConfigCompanyLevel.getNeedRedPointDepartments().map(Number);

/** A department on the desk of the company's tab. */
export class CompanyDepartmentItem extends ListItemRenderer<DepartmentEntry> {
  declare imgIcon: Image;
  declare imgRedDot: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('company', 'DepartmentItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.currentState = this.data.select ? 'select' : 'normal';
    this.imgRedDot.visible = laggingDepartments().includes(Number(this.data.id));
  }
}
