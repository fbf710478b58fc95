import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ServerRewardEntry } from '../../awards/rewardEntries.ts';

/** So many rewards fit without scrolling. */
const IN_VIEW = 3;

/** A small popup with a present, what it holds, and one button. */
export abstract class GiftPanel<Data = unknown> extends BasePanel<Data> {
  declare imgScene: Image;
  declare imgGift: Image;
  declare lblName: Label;
  declare m_Tip: Label;
  declare itemList: Group;
  declare imgLeft: Image;
  declare imgRight: Image;
  declare m_Get: ComButton;

  constructor(viewData: Data) {
    super(viewData);
    this.initApp('bag/CompanyLevelGift');
  }

  /** Where the present stands open. */
  protected set scene(name: 'Parcel' | 'Dawn' | 'Evening') {
    this.imgScene.source = `FPack${name}_Open_png`;
  }

  protected showRewards(rewards: readonly ServerRewardEntry[]): void {
    this.itemList.removeChildren();
    for (const reward of rewards) this.itemList.addChild(new lumo.ActivityShareItem()).setData(reward);
    this.imgLeft.visible = this.imgRight.visible = rewards.length > IN_VIEW;
  }

  /** No guide may point through this popup; it goes on when the popup has closed. */
  protected keepGuideAway(): void {
    if (!lumo.TaskGuide.isFirst) this.atEnd(lumo.TaskGuide.suspend());
  }

  /** What must be claimed stays until then, or until a claim has failed. */
  protected set canLeave(canLeave: boolean) {
    lumo.PopUpComponent.setCloseVisible(this, canLeave);
    lumo.UpManager.IsClickBackClose = canLeave;
  }
}
