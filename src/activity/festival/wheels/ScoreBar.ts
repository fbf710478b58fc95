import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { GResSpendWheelPointRewardInfo } from '../../../net/messages.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import type { ScoreGift } from './ScoreGift.ts';

/** What a draw adds to the score. The server counts draws. */
export const pointsForDraw = 5;

/** What the records of all wheels have in common. */
export interface Scores {
  /** Draws so far. */
  wheel_times: number;
  /** In rising order. */
  point_reward: readonly GResSpendWheelPointRewardInfo[];
}

/** Whether a gift is reached and not taken. */
export const hasGift = ({ wheel_times, point_reward }: Scores): boolean =>
  point_reward.some(({ have_reward, need_times }) => !have_reward && wheel_times >= need_times);

/** A gift's place is reached in even steps, but for a small jump after the second. */
const STARTS = [-0.05, 0.2];

/** How far the bar is filled: 1 when every gift is reached, and a little below 0 at the beginning. */
export function getScorePre({ wheel_times, point_reward }: Scores): number {
  const next = point_reward.findIndex(({ need_times }) => need_times > wheel_times);
  if (next < 0) return 1;
  const before = point_reward[next - 1]?.need_times ?? 0;
  const step = (wheel_times - before) / (point_reward[next].need_times - before) / point_reward.length;
  return Math.min(1, (STARTS[next] ?? 0.25 * next) + step);
}

/** The score of the draws so far, with four gifts along it. A wheel's record fills it; `onGift` hears of taps. */
export class ScoreBar extends CComponent {
  declare label_tip: Label;
  declare label_total_score: Label;
  declare track: Group;
  declare img_Thumb: Image;
  declare img_light: Image;
  declare gifts: Group;

  onGift: (index: number) => unknown = () => {};

  protected override usualSkin(): AnySkin {
    return lumo.ScoreBarSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const [index, gift] of this.gifts.children.entries()) {
      this.tap(gift, () => gift.visible && this.onGift(index), { spring: true });
    }
  }

  /** The texts before the total, and on each gift. */
  show(scores: Scores | null | undefined, words: { total: number; mark: number }): void {
    const { wheel_times = 0, point_reward = [] } = scores ?? {};
    this.label_total_score.text = text(words.total) + lumo.Utils.ConvertNumberCommon(pointsForDraw * wheel_times);
    for (const [index, place] of (this.gifts.children as ScoreGift[]).entries()) {
      const gift = point_reward.at(index);
      place.visible = gift !== undefined;
      if (gift) place.show(gift, wheel_times, text(words.mark, pointsForDraw * gift.need_times));
    }
    const filled = point_reward.length ? this.track.width * getScorePre({ wheel_times, point_reward }) : 0;
    this.img_Thumb.width = Math.max(0, filled);
    this.img_light.x = filled - this.img_light.width / 2;
    this.img_Thumb.visible = this.img_light.visible = filled > 0;
  }
}
