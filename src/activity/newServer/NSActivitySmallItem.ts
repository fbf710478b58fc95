/*
 * Shows one goal: its wording, its reward, whether it is taken and how long it still runs. All of
 * it comes from the row that NSActivityPlan builds, and a timer renews the remaining time each
 * second.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { lightTray } from '../hub/tray.ts';
import { type NSRow, timeLeft } from './NSActivityBase.ts';
import { cellInOrder } from './PlacePrizes.ts';
import { leftOf } from './tabs.ts';

const COLOUR = 0x35a85c;
const TEXT = { done: 710852, goals: 722250, identity: 110000, building: 500300 };
/** This goal names a title in place of a number. */
const IDENTITY_GOAL = 7;
const { Item, Coin, Car } = ActivityRewardType;

/** A goal with its reward. */
export class NSActivitySmallItem extends ListItemRenderer<NSRow> {
  declare hasGet: Group;
  declare getTip: Label;
  declare label_condition: Rich;
  declare label_time: Label;
  declare tray: Image;
  declare rewardGroup: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'NSActivitySmallItem');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.getTip.text = text(TEXT.done);
  }

  protected override dataChanged(): void {
    // Without a row there is nothing to show, and the fields below could not be read.
    if (!this.data) return;
    const { state, subType, itemData, value, reward } = this.data;
    const { value: need = 0, type } = itemData;
    // For goal 7 a need of 3 becomes text 110003; other goals show the number itself, or 0 if the
    // condition has none.
    const goal = subType === IDENTITY_GOAL ? text(TEXT.identity + need) : need;
    this.hasGet.visible = state;
    lightTray(this, state ? 'taken' : 'short', COLOUR);
    // Goal 7 takes wording 722257. A type of 203 leaves 3 after the division by 100 and so names
    // text 500303; without a type that part stays empty.
    this.label_condition.text = rich(TEXT.goals + subType, goal, type ? text(TEXT.building + (type % 100)) : '');
    const showTime = (): void => {
      this.label_time.text = timeLeft(leftOf(Number(value)));
      this.label_time.visible = this.label_time.text !== '';
    };
    this.every(1000, showTime);
    // Fills the label now, as the timer's first turn is a second away.
    showTime();
    const rewards = reward.flatMap(({ cell }) => cellInOrder(cell, [Item, Coin, Car]));
    lumo.ActivityReItem.fill(this.rewardGroup, rewards, lumo.Utils.ConvertNumberCommon2);
  }
}
