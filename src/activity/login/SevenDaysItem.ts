/*
 * Draws one login day: its rewards, its tray, and either a button or the taken mark. `dataChanged`
 * derives all of it from the row's state and the current login day. A tap on the button only sends
 * a request, once there is room for the reward; the row looks different when it is next given
 * data.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { entriesOfCell } from '../awards/RankRewardRow.ts';
import type { TypedRewardEntry } from '../awards/rewardEntries.ts';
import { hasRoomForCars } from '../awards/room.ts';
import { lightTray } from '../hub/tray.ts';
import { DAY_STATE } from './LoginRewardData.ts';

/** Pale, so that today's gift is what one sees. */
const COLOUR = 0xd6c8f6;
const TEXT = { taken: 7900005, claim: 7900006 };
/** Where rewards stand below the day's leaf, and the room for two of them. */
const BELOW = { left: 15, top: 100, size: 88, step: 94 };

export interface LoginDay {
  day: number;
  /** A table's cell. */
  reward: unknown;
  /** A `DAY_STATE`. */
  getType: number | undefined;
}

/** The kinds of money in their order, then items, then cars. */
function entriesOf(reward: unknown): TypedRewardEntry[] {
  // Entries without a value are dropped. Only coins are ordered further, by `typeId`; other ties
  // keep the table's order, since the sort is stable.
  return entriesOfCell(reward)
    .filter(({ value }) => value)
    .sort((a, b) => a.type - b.type || (a.type === ActivityRewardType.Coin ? a.typeId - b.typeId : 0));
}

/** One of the seven days. */
export class SevenDaysItem extends ListItemRenderer<LoginDay> {
  declare tray: Image;
  declare rewardGroup: Group;
  declare getBtn: ComButton;
  declare hasGet: Group;
  declare getTip: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'SevenDaysItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.getTip.text = text(TEXT.taken);
    this.tap(this.getBtn, this.claim);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    // No state yet counts as taken, so no button shows before the server's answer.
    const { day, reward, getType = DAY_STATE.taken } = this.data;
    // A closed state alone does not tell past from future. On day 4, a closed day 3 was missed,
    // while a closed day 5 is still to come.
    const isMissed = getType === DAY_STATE.closed && day < (lumo.LoginRewardData.SevenDaysData?.day ?? 0);
    this.showRewards(entriesOf(reward));
    this.hasGet.visible = getType === DAY_STATE.taken;
    const isOver = this.hasGet.visible || isMissed;
    // A missed day fades like a taken one, but without the taken mark.
    lightTray(this, isOver ? 'taken' : getType === DAY_STATE.open ? 'due' : 'short', COLOUR);
    this.getBtn.visible = getType !== DAY_STATE.taken;
    this.getBtn.text = text(isMissed ? 'activity.missed' : TEXT.claim);
    this.getBtn.whyNot =
      getType === DAY_STATE.open ? null : isMissed ? text('activity.hasPassed') : text('activity.notYet', day);
  }

  /** The first stands beside the leaf; the others share the room below. */
  private showRewards(rewards: TypedRewardEntry[]): void {
    lumo.ActivityReItem.fill(this.rewardGroup, rewards, undefined, 1);
    // The first reward stands elsewhere, so four rewards leave three for the room of two: each is
    // scaled to 2/3 and they stand about 63 apart. A single reward divides by zero, and `Math.min`
    // turns that Infinity into 1.
    const scale = Math.min(1, 2 / (rewards.length - 1));
    for (const [place, icon] of this.rewardGroup.children.entries()) {
      icon.scaleX = icon.scaleY = place ? scale : 1;
      if (!place) continue;
      icon.x = BELOW.left + (place - 1) * BELOW.step * scale;
      // Keeps shrunken icons centred on the height of full ones: at half scale they start 22
      // lower.
      icon.y = BELOW.top + (BELOW.size * (1 - scale)) / 2;
    }
  }

  /**
   * If the cars do not fit, no request is sent and the gift stays unclaimed.
   */
  private claim(): void {
    const rewards = lumo.ActivityData.ParseConfigReward(this.data?.reward);
    if (hasRoomForCars(rewards.filter(({ type }) => type === ActivityRewardType.Car)))
      lumo.LoginRewardData.takeSevenDaysReward();
  }
}
