import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import { text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import { type DailyActivity, DailyActivityState } from './dailyActivities.ts';

const OPENS_AT = 723503;

/** One activity of the day's programme, on a picture of its own. */
export class DailyActivityItem extends ListItemRenderer<DailyActivity> {
  declare imgGround: Image;
  declare words: Group;
  declare lblName: Label;
  declare lblInfo: Label;
  declare lblTime: Label;
  declare grayMask: Image;
  declare emptyTip: Label;
  declare redSpot: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/DailyActivity', 'DailyActivityItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { activityState, levelLimit, activityTimeStr } = this.data;
    const isOpen = activityState === DailyActivityState.Open;
    const isEmpty = activityState === DailyActivityState.Empty;
    this.imgGround.source = this.data.activityBgRes;
    this.words.visible = !isEmpty;
    this.lblName.text = this.data.activityNameStr;
    this.lblInfo.text = this.data.activityInfoStr;
    this.lblTime.text = isOpen ? activityTimeStr : text(OPENS_AT, levelLimit);
    this.grayMask.visible = !isOpen;
    this.emptyTip.visible = isEmpty;
    this.redSpot.visible = this.data.isShowRedPoint;
  }
}
