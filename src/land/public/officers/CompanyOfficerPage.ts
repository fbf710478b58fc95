import type { Group } from '../../../engine/display/Group.ts';
import { lumo } from '../../../lumo.ts';
import { UIPageDelegate } from '../../../ui/controls/UIPage.ts';
import { openPost, type Post } from '../posts.ts';
import type { CompanyBuildingJobItem } from './CompanyBuildingJobItem.ts';
import { postsAPage } from './OfficerTab.ts';

const OUT_OF_TURN = { vacant: 599437, locked: 599436 };

/** Ten posts of the company building. */
export class CompanyOfficerPage extends UIPageDelegate {
  /** Rows of posts. */
  declare grpRows: Group;
  readonly slots: CompanyBuildingJobItem[];
  private posts: readonly Post[] = [];
  private first = 0;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('public', 'CompanyBuildingOfficerPageSkin');
    this.slots = this.grpRows.children.flatMap((row) => (row as Group).children as CompanyBuildingJobItem[]);
  }

  protected override onEnterStage(): void {
    super.onEnterStage();
    this.slots.forEach((slot, index) => this.tap(slot, () => this.open(this.first + index), { spring: true }));
  }

  override dataChanged(_entry: unknown, page: number, posts: readonly Post[]): void {
    this.posts = posts;
    this.first = page * postsAPage;
    this.slots.forEach((slot, index) => {
      const post = posts[this.first + index];
      slot.visible = !!post;
      if (post) slot.show(post);
    });
  }

  private open(index: number): void {
    openPost(this.posts[index], { before: this.posts[index - 1], says: OUT_OF_TURN });
  }
}
