import type { Post } from '../posts.ts';
import { OfficerJobItem } from './OfficerJobItem.ts';
import { OfficerTab } from './OfficerTab.ts';
import { PublicOfficerPage } from './PublicOfficerPage.ts';

/** The two directors of a public building, side by side. */
export class PublicBuildingOfficer extends OfficerTab {
  constructor() {
    super();
    this.initApp('public/PublicBuildingOfficerSkin');
    this.pages.scrollEnable = false;
    this.pages.pageRender = PublicOfficerPage;
  }

  protected showPosts(posts: Post[], pageCount: number): void {
    this.pages.setDataPrivider(posts, 0, pageCount);
  }

  protected override playUnlock(done: () => void): void {
    const slot = OfficerJobItem.curOfficerJobItem;
    if (!slot) return done();
    slot.playEff(() =>
      this.banner.play(() => {
        slot.EffOver();
        done();
      }),
    );
  }
}
