/*
 * Draws one row of the prize list, either for a final placing or for reaching enough points in a
 * race. Type alone tells the two apart: up to PLACINGS it is a placing, above that a race. It also
 * chooses the title, the emblem and the plate, while the reward is parsed from the config into
 * icons.
 */
import { lasting } from '../../../core/lasting.ts';
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { winnersStep } from '../../../ui/skins/look.ts';
import { PCWData } from '../PCWData.ts';

const BEFORE_TITLES = 717501;
export const PLACINGS = 4;

export interface WarPrize {
  /** The placings come first, from the champion's 1; then the two races. */
  Type: number;
  /**
   * Used for the races only; a missing value is written as 0.
   */
  NeedPoint?: number;
  Reward: unknown;
}

export class PCWRewardItem extends ListItemRenderer<WarPrize> {
  declare plate: Image;
  declare emblem: Image;
  declare label_rank: Label;
  declare rewardGroup: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('CrossWar', 'CrossWarRewardItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { Type, NeedPoint, Reward } = this.data;
    const isPlacing = Type <= PLACINGS;
    // Type 1 takes text 717502. Type 5, the first race, takes 717506 with its points filled in.
    this.label_rank.text = isPlacing ? text(BEFORE_TITLES + Type) : text(BEFORE_TITLES + Type, NeedPoint ?? 0);
    // The pictures count the other way round: the champion's 1 asks for 4 − 1 = 3, and placing 4
    // asks for 0.
    this.emblem.source = isPlacing ? PCWData.getRankImg(PLACINGS - Type) : 'FPersonalCW_Rule2_png';
    this.plate.source = winnersStep(Type);
    const rewards = lumo.ActivityData.ParseConfigReward(Reward, PCWData.getRewardMoneyType);
    lumo.ActivityReItem.fill(
      this.rewardGroup,
      rewards.map(({ type, id = 0, num = 1, etime }) => {
        // Only a car shows how long it lasts; the end time of another reward is dropped.
        const time = type === ActivityRewardType.Car ? lasting(etime) : undefined;
        return { type, typeId: id, value: num, etime: time, isWarPay: true };
      }),
    );
  }
}
