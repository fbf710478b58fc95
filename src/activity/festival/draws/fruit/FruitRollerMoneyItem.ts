/*
 * Shows one money prize with the gold it would pay from the pool, which is read anew at each
 * setReward.
 */
import { text } from '../../../../core/words.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import type { AnySkin } from '../../../../engine/skin/skin.ts';
import { lumo } from '../../../../lumo.ts';
import { CComponent } from '../../../../ui/panel/CComponent.ts';

const PRIZE_NAMES = 744737;

/** What a share of the pool is worth now. */
export class FruitRollerMoneyItem extends CComponent {
  declare img_prize: Image;
  declare lbl_name: Label;
  declare lbl_gold: Label;

  protected override usualSkin(): AnySkin {
    return lumo.FruitRollerMoneyItemSkin;
  }

  setReward(prize: number): void {
    this.takeUsualSkin();
    // getMoneyPercent is called apart from its class here, so it must not come to use `this`.
    const { FruitMachineInfo, getMoneyPercent } = lumo.FruitRollerData;
    this.img_prize.source = `FruitRoller_Money_${prize}_png`;
    this.lbl_name.text = text(PRIZE_NAMES + prize);
    // Without the details the pool counts as 0. A pool of 1001 and a fraction of 0.3 give 300.3,
    // shown as 301.
    const gold = (FruitMachineInfo?.bonus_pool ?? 0) * getMoneyPercent(prize);
    // Binary fractions would lift a whole amount to the next.
    this.lbl_gold.text = lumo.Utils.currencyForamt(Math.ceil(Number(gold.toFixed(6))));
  }
}
