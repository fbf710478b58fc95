import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import type { GResSpendWheelPointRewardInfo } from '../../../net/messages.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';

/** A gift on the score bar: open once it is taken, with a red dot while it waits. */
export class ScoreGift extends CComponent {
  declare img_gift: Image;
  declare img_red: Image;
  declare label_score: Label;

  protected override usualSkin(): AnySkin {
    return lumo.ScoreGiftSkin;
  }

  show({ have_reward, need_times }: GResSpendWheelPointRewardInfo, draws: number, mark: string): void {
    this.img_gift.source = have_reward ? 'FActivity_Gift_Open_png' : 'FActivity_Gift_Close_png';
    this.img_red.visible = !have_reward && draws >= need_times;
    this.label_score.text = mark;
  }
}
