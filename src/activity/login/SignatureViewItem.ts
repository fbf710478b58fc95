import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';

const BELOW_VIP = 28;
const TEXT = { vip: 710103, times: 710104, numberWords: 290520 };

/** A row of either table of the sign-in. */
export interface SignReward {
  RewardType: number;
  RewardId: number;
  RewardNum: number;
  Date?: number;
  /** From this VIP level on, the reward is given `VIPMultiple` times. */
  VIPRewardNeed?: number;
  VIPMultiple?: number;
  canGet: boolean;
  hasGet: boolean;
}

/** One day of the sign-in calendar, and the reward for many sign-ins. */
export class SignatureViewItem extends ListItemRenderer<SignReward> {
  declare plate: Image;
  declare glow: Group;
  declare icon: ItemIcon;
  /** Hangs below the mark of a VIP's day. */
  declare dayMark: Group;
  declare lblDate: Label;
  declare lblCount: Label;
  declare vipMark: Group;
  declare lblVip: Label;
  declare takenMark: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'SignarureItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const {
      RewardType,
      RewardId,
      RewardNum,
      Date: date,
      VIPRewardNeed = 0,
      VIPMultiple = 1,
      canGet,
      hasGet,
    } = this.data;
    const plain = VIPRewardNeed > 0 ? 'FActivityHub_VipDay_png' : 'FActivityHub_Day_png';
    this.plate.source = canGet ? 'FActivityHub_Today_png' : plain;
    this.icon.setItemId(RewardId, RewardType);
    // The leaf itself is the picture's ground.
    this.icon.setBgVisible(false);
    this.lblDate.text = date ?? '';
    this.dayMark.visible = date !== undefined;
    this.dayMark.y = VIPRewardNeed > 0 ? BELOW_VIP : 3;
    this.lblCount.text = lumo.Utils.ConvertNumberCommon(RewardNum);
    this.vipMark.visible = VIPRewardNeed > 0;
    if (VIPRewardNeed > 0)
      this.lblVip.text = text(TEXT.vip) + text(TEXT.times, VIPRewardNeed, text(TEXT.numberWords + VIPMultiple));
    this.takenMark.visible = hasGet;
    if (!canGet) return;
    const light = this.addSprite(lumo.ImageEffectType.Eff_PointRot, this.glow, { scale: 0.7 });
    lumo.ImageEffect.runAction(Object.assign(light, { horizontalCenter: 0, verticalCenter: 0 }));
  }
}
