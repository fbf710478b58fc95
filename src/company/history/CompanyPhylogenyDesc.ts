import { notify, rich } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { CompanyPhylogenyType, dateOf, describe, type NumberedMilestone, photoOf, titleOf } from './milestones.ts';

/** One milestone, on a page of its own. */
export class CompanyPhylogenyDesc extends BasePanel<NumberedMilestone> {
  declare Photo: Image;
  declare HappenTime: Label;
  declare Title: Label;
  declare ContentLabel: Rich;
  declare LineGroup: Group;
  declare CloseBtn: ComButton;
  declare NextBtn: ComButton;

  constructor(milestone: NumberedMilestone) {
    super(milestone);
    this.initApp('company/CompanyPhylogenyDescSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { COMPANY_PHYLOGENY_OPEN } = lumo.CompanyCommand;
    const { Close, Next } = CompanyPhylogenyType;
    this.tap(this.CloseBtn, () => notify(COMPANY_PHYLOGENY_OPEN, { state: Close }));
    this.tap(this.NextBtn, () => notify(COMPANY_PHYLOGENY_OPEN, { state: Next, data: this.viewData }));
    this.turnTo(this.viewData);
  }

  turnTo(milestone: NumberedMilestone): void {
    this.viewData = milestone;
    this.Photo.source = photoOf(milestone);
    this.HappenTime.text = dateOf(milestone);
    this.Title.text = titleOf(milestone);
    this.ContentLabel.text = describe(milestone, rich);
    this.NextBtn.visible = milestone.pages > 1;
    this.validateNow();
    const { numLines, textHeight } = this.ContentLabel.label;
    const gap = this.ContentLabel.label.lineSpacing;
    this.LineGroup.children.forEach((line, index) => {
      line.visible = index < numLines;
      line.y = ((index + 1) * (textHeight + gap)) / Math.max(1, numLines) - gap / 2;
    });
  }
}
