import { text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { Post } from '../posts.ts';
import { CompanyOfficerPage } from './CompanyOfficerPage.ts';
import { OfficerTab } from './OfficerTab.ts';

const SO_MANY_OF = 740455;

/** The many directors of the company building, ten to a page. */
export class CompanyBuildingOfficer extends OfficerTab {
  declare btnLeft: Image;
  declare btnRight: Image;
  declare lblPage: Label;

  constructor() {
    super();
    this.initApp('public/CompanyBuildingOfficerSkin');
    this.pages.pageRender = CompanyOfficerPage;
  }

  override onCreate(): void {
    super.onCreate();
    this.pages.addChangeListener(this.showPager, this);
    this.tap(this.btnLeft, () => this.pages.switchPage(this.pages.nowPage - 1), { spring: true });
    this.tap(this.btnRight, () => this.pages.switchPage(this.pages.nowPage + 1), { spring: true });
  }

  protected showPosts(posts: Post[], pageCount: number): void {
    this.pages.setDataPrivider(posts, Math.max(0, this.pages.nowPage), pageCount);
    this.showPager();
  }

  private showPager(): void {
    const { nowPage, pageNum } = this.pages;
    this.btnLeft.visible = nowPage > 0;
    this.btnRight.visible = nowPage < pageNum - 1;
    this.lblPage.text = pageNum > 1 ? text(SO_MANY_OF, nowPage + 1, pageNum) : '';
  }
}
