import { notify, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { CompanyPhylogenyType, describe, type NumberedMilestone, photoOf, titleOf } from './milestones.ts';

/** A milestone as a line of the contents. */
export class PhylogenySubItem extends CComponent {
  declare PointImg: Image;
  declare Photo: Image;
  declare NameLabel: Label;
  /** The dots that lead from the title to the number of its page. */
  declare Point: Image;
  declare Pages: Label;
  declare DiscLabel: Label;

  constructor(
    private readonly milestone: NumberedMilestone,
    isFirstOfDay: boolean,
  ) {
    super();
    this.skinName = lumo.Utils.getAppSkin('company', 'PhylogenySubItemSkin');
    this.PointImg.visible = !isFirstOfDay;
    this.Photo.source = photoOf(milestone);
    this.NameLabel.text = titleOf(milestone);
    this.Pages.text = text('company.history.page', milestone.pages);
    this.DiscLabel.text = describe(milestone, text);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const wish = { state: CompanyPhylogenyType.Open, data: this.milestone };
    this.tap(this, () => notify(lumo.CompanyCommand.COMPANY_PHYLOGENY_OPEN, wish), { spring: true });
  }
}
