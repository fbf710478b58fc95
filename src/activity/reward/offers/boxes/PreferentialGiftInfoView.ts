/*
 * Shows the contents of the single box it was opened with: picture, count line and a row of reward
 * cells that the side arrows page through. Everything is filled in once in onCreate from viewData,
 * and this panel does not listen for later changes of the records. Its button just closes the
 * window; opening or buying happens in the view that lists the boxes.
 */
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import type { Scroller } from '../../../../engine/kit/Scroller.ts';
import { lumo } from '../../../../lumo.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import { turnPage } from '../../../../ui/controls/sideArrows.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../../../ui/panel/closeWindow.ts';
import type { Box } from './PreferentialGiftData.ts';
import { countsOf } from './PreferentialGiftView.ts';

const BOUGHT = 718310;
const IN_VIEW = 3;

/** What one box holds. */
export class PreferentialGiftInfoView extends BasePanel<Box> {
  declare imgBox: Image;
  declare m_Tip: Label;
  declare itemList: Group;
  declare scroller: Scroller;
  declare left_arrow: Image;
  declare right_arrow: Image;
  declare m_Get: ComButton;

  constructor(box: Box) {
    super(box);
    this.initApp('activity/PreferentialGift/PreferentialGiftInfoView');
  }

  override onCreate(): void {
    super.onCreate();
    const { ActivityData, CompanyLevelGiftItem } = lumo;
    const rewards = ActivityData.ParseConfigReward(this.viewData.Rewards);
    for (const reward of rewards) this.itemList.addChild(new CompanyLevelGiftItem()).setData(reward);
    this.tap(this.left_arrow, () => turnPage(this.scroller, -1));
    this.tap(this.right_arrow, () => turnPage(this.scroller, 1));
    // Arrows appear from the fourth reward on: with 3 both are hidden, with 4 both are shown.
    this.left_arrow.visible = this.right_arrow.visible = rewards.length > IN_VIEW;
    this.imgBox.source = `FOffers_Box${this.viewData.Index}_png`;
    // The second argument matters for paid boxes alone, as countsOf uses its own wording for a
    // free one.
    this.m_Tip.text = countsOf(this.viewData, BOUGHT);
    this.tap(this.m_Get, () => closeWindow(this));
  }
}
