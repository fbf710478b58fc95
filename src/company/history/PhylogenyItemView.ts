import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { dateOf, type NumberedMilestone } from './milestones.ts';
import { PhylogenySubItem } from './PhylogenySubItem.ts';

/** The milestones of one day. */
export class PhylogenyItemView extends ListItemRenderer<NumberedMilestone[]> {
  declare NumLabel: Label;
  declare TimeLabel: Label;
  declare grpMilestones: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('company', 'PhylogenyItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.NumLabel.text = String(this.itemIndex + 1);
    this.TimeLabel.text = dateOf(this.data[0]);
    this.grpMilestones.removeChildren();
    this.data.forEach((milestone, index) => this.grpMilestones.addChild(new PhylogenySubItem(milestone, index === 0)));
  }
}
