import { text } from '../../../core/words.ts';
import type { DirectorRow } from '../model/ConfigBuildingPublic.ts';
import { PublicOfficerPage } from './PublicOfficerPage.ts';

const TIP = 599435;

/** Two posts, with the room for staff that each of them makes. */
export class CompanyHeadquartersOfficerPage extends PublicOfficerPage {
  constructor() {
    super();
    this.lblTip.text = text(TIP);
    for (const slot of this.slots) slot.imgAddition.source = 'FStaff_StaffIcon_png';
  }

  protected override additionOf(row: DirectorRow): number {
    return row.DirectorAddStaffNum;
  }
}
