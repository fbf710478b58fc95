import { whereabouts } from '../../core/whereabouts.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { CompanyPhylogenyDesc } from './CompanyPhylogenyDesc.ts';
import { byDay, CompanyPhylogenyType, type HistoryWish, numbered, type NumberedMilestone } from './milestones.ts';

/** How far the list is scrolled before the upper hint shows. */
const SCROLLED = 20;

/** The company's fourth tab: its history as a table of contents, from which the pages open. */
export class CompanyPhylogenyView extends BasePanel {
  declare grpContents: Group;
  declare days: ListBox<NumberedMilestone[]>;
  declare imgMoreAbove: Image;
  declare imgMoreBelow: Image;
  declare grpPage: Group;

  private milestones: NumberedMilestone[] = [];
  private page: CompanyPhylogenyDesc | null = null;

  constructor() {
    super();
    this.initApp('company/CompanyPhylogenySkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.CompanyCommand.COMPANY_PHYLOGENY_OPEN, this.follow);
    this.listen(this.days.scroller, Scroller.CHANGE, this.showHints);
    lumo.CompanyModule.ReqPhylogeny().for(this, {
      shows: ({ list }) => {
        this.milestones = numbered(list);
        this.days.items = byDay(this.milestones);
        this.later(this.showHints);
      },
    });
  }

  override onrefresh(): void {
    if (!whereabouts.isRenewing) this.closePage();
  }

  private follow({ state, data }: HistoryWish): void {
    const isNext = state === CompanyPhylogenyType.Next;
    const milestone = isNext && data ? this.milestones[this.milestones.length - data.pages + 1] : data;
    if (state === CompanyPhylogenyType.Close || !milestone) this.closePage();
    else if (this.page) this.page.turnTo(milestone);
    else this.openPage(milestone);
  }

  private openPage(milestone: NumberedMilestone): void {
    this.grpContents.visible = false;
    this.grpPage.visible = true;
    this.page = this.grpPage.addChild(new CompanyPhylogenyDesc(milestone));
  }

  private closePage(): void {
    this.page?.onDestroy();
    this.page?.removeFromParent();
    this.page = null;
    this.grpPage.visible = false;
    this.grpContents.visible = true;
  }

  private showHints(): void {
    const { scrollY, maxScrollY } = this.days.scroller;
    this.imgMoreAbove.visible = scrollY >= SCROLLED;
    this.imgMoreBelow.visible = scrollY < maxScrollY;
  }
}
