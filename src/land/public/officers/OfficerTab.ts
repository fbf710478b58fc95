import { lumo } from '../../../lumo.ts';
import type { UIPage } from '../../../ui/controls/UIPage.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import { type Post, postsOf } from '../posts.ts';
import type { UnlockBanner } from '../UnlockBanner.tsx';

export const postsAPage = 10;

/** The tab with all posts of the selected building. Its pages are given the list of them. */
export abstract class OfficerTab extends BasePanel {
  declare imgBuilding: Image;
  declare pages: UIPage;
  declare banner: UnlockBanner;
  private isUnlocking = false;

  protected abstract showPosts(posts: Post[], pageCount: number): void;

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.PublicCommand.Refresh_PublicBuildingInfo, (isOpened) =>
      isOpened ? this.unlock() : this.onrefresh(),
    );
    this.onrefresh();
  }

  override onrefresh(): void {
    const building = lumo.PublicData.selected;
    if (!building || this.isUnlocking) return;
    const posts = postsOf(building);
    this.imgBuilding.source = `Building_${building.building_type}_png`;
    this.showPosts(posts, Math.ceil(posts.length / postsAPage));
  }

  private unlock(): void {
    if (this.isTabbedAway || this.isUnlocking) return;
    lumo.TaskGuide.hideArrow();
    this.isUnlocking = true;
    this.playUnlock(() => {
      this.isUnlocking = false;
      this.onrefresh();
    });
  }

  protected playUnlock(done: () => void): void {
    this.banner.play(done);
  }
}
