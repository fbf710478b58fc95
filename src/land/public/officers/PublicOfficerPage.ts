import { text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { UIPageDelegate } from '../../../ui/controls/UIPage.ts';
import type { DirectorRow } from '../model/ConfigBuildingPublic.ts';
import { drawOf, openPost, type Post } from '../posts.ts';
import { OfficerJobItem } from './OfficerJobItem.ts';

const TIP = 599434;
const OUT_OF_TURN = { vacant: 599427, locked: 599421 };

/** Two posts, with the people that each of them draws. */
export class PublicOfficerPage extends UIPageDelegate {
  declare Job1: OfficerJobItem;
  declare Job2: OfficerJobItem;
  declare lblTip: Label;
  private posts: readonly Post[] = [];

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('public', 'PublicOfficerPageSkin');
    this.lblTip.text = text(TIP);
  }

  protected get slots(): OfficerJobItem[] {
    return [this.Job1, this.Job2];
  }

  protected override onEnterStage(): void {
    super.onEnterStage();
    this.slots.forEach((slot, index) => this.tap(slot, () => this.open(slot, index)));
  }

  override dataChanged(_entry: unknown, _page: number, posts: readonly Post[]): void {
    this.posts = posts;
    this.slots.forEach((slot, index) => {
      const post = posts[index];
      slot.visible = !!post;
      if (post) slot.show(post, this.additionOf(post.row));
    });
  }

  protected additionOf(row: DirectorRow): number {
    const draw = drawOf(row.PublicType);
    return draw.blocks * draw.by(row);
  }

  private open(slot: OfficerJobItem, index: number): void {
    const isToBuy = openPost(this.posts[index], { before: this.posts[index - 1], says: OUT_OF_TURN });
    if (isToBuy) OfficerJobItem.curOfficerJobItem = slot;
  }
}
