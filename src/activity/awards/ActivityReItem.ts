import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { notify } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import { prizeGround } from '../../ui/icons/prizeGround.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { TypedRewardEntry } from './rewardEntries.ts';

/** A panel, a row or a widget. */
interface View {
  listen(source: DisplayObject, type: typeof TouchEvent.TAP, listener: (tap: TouchEvent) => unknown): unknown;
}

/** Where there are few, they are so much larger. */
const LARGEST = 1.4;

/** One reward in a row of an activity. */
export class ActivityReItem extends CComponent {
  /** Heirs on boards have none. */
  declare itemBg?: Image;
  declare Img_Item: ItemIcon;
  declare Img_Coin: Image;
  declare Lbl_Num: Label;
  declare lbl_name: Label;
  declare lbl_time: Label;

  protected readonly coinSize: number = 55;
  protected readonly carSize: readonly [width: number, height: number] = [78, 46];

  itemType = 0;
  itemId: number | string = 0;
  /** How long a car lasts, in words. */
  time: string | undefined = undefined;

  /** How many icons a group's skin has, and how large. */
  private static readonly places = new WeakMap<Group, { room: number; scale: number }>();

  /** Gives the icons of a group these rewards in turn: the fewer, the larger. Icons left over are hidden. */
  static fill(
    group: Group,
    rewards: readonly TypedRewardEntry[],
    written: (amount: number) => string = lumo.Utils.ConvertNumberCommon,
    largest = LARGEST,
  ): void {
    const skin = this.places.get(group) ?? { room: group.numChildren, scale: group.children.at(0)?.scaleX ?? 1 };
    this.places.set(group, skin);
    while (group.numChildren < rewards.length) group.addChild(new this());
    for (const [place, icon] of (group.children as ActivityReItem[]).entries()) {
      const one = rewards.at(place);
      icon.scaleX = icon.scaleY = skin.scale * Math.min(largest, skin.room / rewards.length);
      icon.visible = one !== undefined;
      if (one) icon.setReward(one.type, one.typeId, written(one.value), '', one.etime, one.isWarPay);
    }
  }

  /** The icon that a touch has met, if any. */
  static around(touched: DisplayObject | null): ActivityReItem | null {
    let at = touched;
    while (at && !(at instanceof ActivityReItem)) at = at.parent;
    return at;
  }

  /** A tap on one of the icons in there tells more of it. */
  static explainIn(view: View, icons: DisplayObject): void {
    view.listen(icons, TouchEvent.TAP, ({ target }) => this.around(target)?.explain());
  }

  protected override usualSkin(): AnySkin {
    return lumo.ActivityReItemSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.Img_Item.setBgVisible(false);
  }

  protected groundOf(kind: number, id: number | string): string {
    return prizeGround(kind, id);
  }

  setReward(kind: number, id: number | string, count: string, name = '', time?: string, isWarCoin = false): void {
    this.takeUsualSkin();
    this.itemType = kind;
    this.itemId = id;
    this.time = time;
    const isItem = kind === ActivityRewardType.Item;
    const isCar = kind === ActivityRewardType.Car;
    if (this.itemBg) this.itemBg.source = this.groundOf(kind, id);

    this.Img_Item.visible = isItem;
    this.Img_Coin.visible = !isItem;
    [this.Img_Coin.width, this.Img_Coin.height] = isCar ? this.carSize : [this.coinSize, this.coinSize];
    if (isItem) this.Img_Item.setItemId(id);
    else if (isCar) this.Img_Coin.source = lumo.IconHelper.getCarIcon(id);
    else this.Img_Coin.source = (isWarCoin ? lumo.PCWData : lumo.Utils).getCoinIconSrc(Number(id));

    this.Lbl_Num.text = count;
    if (name) this.name = name;
    this.lbl_name.text = name;
    this.lbl_time.visible = isCar && Boolean(time);
    this.lbl_time.text = time ?? '';
  }

  /** Tells more of an item or a car; money needs no words. */
  explain(): void {
    if (this.itemType === ActivityRewardType.Coin) return;
    notify(lumo.ActivityCommand.AwardItemInfo, {
      itemId: Number(this.itemId),
      itemType: this.itemType,
      etime: this.time,
    });
  }
}
