/*
 * Draws one tab of an activity hub from its data: icon, title, selection and red spot. Subclasses
 * can swap the icon or title by overriding iconOf or titleOf, which dataChanged calls for each new
 * row.
 */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';

export interface ActivityTab {
  /** Kind of activity. */
  type: number;
  isSelect?: boolean;
  needNotice?: boolean;
}

/** One activity in the tab row of a hub. */
export class ActivityItem<T extends ActivityTab = ActivityTab> extends ListItemRenderer<T> {
  declare Group_Select: DisplayObject;
  declare redSpot: DisplayObject;
  declare Img_Icon: Image;
  declare Lbl_Title: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'ActivityItem');
  }

  protected override dataChanged(): void {
    const tab = this.data;
    if (!tab) return;
    this.Group_Select.visible = Boolean(tab.isSelect);
    // The selected tab shows no red spot, even while needNotice is set.
    this.redSpot.visible = !tab.isSelect && Boolean(tab.needNotice);
    this.Img_Icon.source = this.iconOf(tab);
    this.Lbl_Title.text = this.titleOf(tab);
  }

  /**
   * Type 3 gives FActivity_Icon3_png.
   */
  protected iconOf({ type }: T): string {
    return `FActivity_Icon${type}_png`;
  }

  /**
   * A type without a view gets an empty title.
   */
  protected titleOf({ type }: T): string {
    return lumo.ActivityData.views()[type]?.title ?? '';
  }
}
