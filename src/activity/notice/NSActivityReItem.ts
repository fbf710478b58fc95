import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';

/** A reward with its number, as the reward lists of activities show it. */
export class NSActivityReItem extends CComponent {
  declare Img_Item: ItemIcon;
  declare Img_Coin: Image;
  declare Lbl_Num: Label;
  declare lbl_time: Label;
  /** A tag over the corner: for whom the reward is. */
  declare grp_tip: Group;
  declare label_tip: Label;

  itemType = 0;
  itemId: number | string = 0;
  time: string | undefined = undefined;

  protected override usualSkin(): AnySkin {
    return lumo.NSActivityReItemSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.Img_Item.setBgVisible(false);
  }

  setReward(kind: number, id: number | string, count: string, name = '', time = '', isWarCoin = false): void {
    this.itemType = kind;
    this.itemId = id;
    const isItem = kind === ActivityRewardType.Item;
    const isCar = !isItem && kind !== ActivityRewardType.Coin;

    this.Img_Item.visible = isItem;
    this.Img_Coin.visible = !isItem;
    this.Img_Coin.width = isCar ? 100 : 90;
    this.Img_Coin.height = isCar ? 59 : 90;
    if (isItem) this.Img_Item.setItemId(id);
    else if (isCar) this.Img_Coin.source = lumo.IconHelper.getCarIcon(id);
    else this.Img_Coin.source = (isWarCoin ? lumo.PCWData : lumo.Utils).getCoinIconSrc(Number(id));

    this.Lbl_Num.text = count;
    if (name) this.name = name;
    this.lbl_time.visible = isCar && time !== '';
    this.lbl_time.text = time;
    this.time = this.lbl_time.visible ? time : undefined;
  }
}
