/*
 * Shows one cell of the fruit machine, as an item through what it inherits or as a money prize
 * through setSpecialReward. The machine's view tells the two apart by index, and lights a cell
 * through selectState, which is kept nowhere but in the visibility of itemSelect.
 */
import { text } from '../../../../core/words.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { AnySkin } from '../../../../engine/skin/skin.ts';
import { lumo } from '../../../../lumo.ts';
import { ActivityReItem } from '../../../awards/ActivityReItem.ts';

const PRIZE_NAMES = 744737;
const PICTURE = 88;

/** A cell of the machine: an item, or a share of the pool. */
export class FruitRollerItem extends ActivityReItem {
  declare itemBg: Image;
  declare itemSelect: Image;

  /** First, second or third prize; 0 for an item. */
  index = 0;

  protected override usualSkin(): AnySkin {
    return lumo.FruitRollerItemSkin;
  }

  protected override groundOf(): string {
    return 'FruitRoller_ItemBg1_png';
  }

  get selectState(): boolean {
    return this.itemSelect.visible;
  }

  set selectState(isLit: boolean) {
    this.itemSelect.visible = isLit;
  }

  /**
   * The skin is taken first, since the lines after it write to its parts. Prize 2 gets
   * FruitRoller_Money_2_png and text 744739.
   */
  setSpecialReward(prize: number): void {
    this.takeUsualSkin();
    this.index = prize;
    this.Img_Item.visible = false;
    this.Img_Coin.visible = true;
    this.Img_Coin.source = `FruitRoller_Money_${prize}_png`;
    this.Img_Coin.width = this.Img_Coin.height = PICTURE;
    this.Lbl_Num.text = text(PRIZE_NAMES + prize);
    this.itemBg.source = 'FruitRoller_ItemBg3_png';
  }
}
