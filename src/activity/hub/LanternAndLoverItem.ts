import { ActivityItem } from '../notice/ActivityItem.ts';

/** One tab of the festival hub, whose titles tend to be longer. */
export class LanternAndLoverItem extends ActivityItem {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.Lbl_Title.size -= 1;
    this.Lbl_Title.top = Number(this.Lbl_Title.top) + 2;
  }
}
