/*
 * Adapts the stall panel to posts with three more demands, each shown as what the candidate has
 * against what the post asks. showFit lets the base class do its share first and then adds these,
 * and the hunt row is switched off by returning null for it.
 */
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { Vacancy } from '../../../land/public/model/records.ts';
import type { Candidate } from './candidates.ts';
import { DepartmentStallPanel } from './DepartmentStallPanel.ts';

/** The directors of the company's own buildings need experience, ability and loyalty too, and cannot be hunted. */
export class CompanyBuildingStallPanel extends DepartmentStallPanel {
  declare lblExp: Label;
  declare imgExpMark: Image;
  declare lblAbility: Label;
  declare imgAbilityMark: Image;
  declare lblLoyalty: Label;
  declare imgLoyaltyMark: Image;

  constructor(wish?: Vacancy) {
    super(wish, 'department/CompanyBuildingStaffSkin');
  }

  protected override get huntRow(): null {
    return null;
  }

  protected override showFit(candidate: Candidate | undefined): void {
    super.showFit(candidate);
    for (const [measure, label, mark] of [
      ['exp', this.lblExp, this.imgExpMark],
      ['ability', this.lblAbility, this.imgAbilityMark],
      ['loyalty', this.lblLoyalty, this.imgLoyaltyMark],
    ] as const) {
      // With nobody chosen the line reads 0 against the need. The mark is a warning: it shows at
      // 40/50 and goes at 50/50.
      const has = candidate?.[measure] ?? 0;
      label.text = `${has}/${this.post[measure]}`;
      mark.visible = has < this.post[measure];
    }
  }
}
