/*
 * Shows a prize with its count on a wheel and plays the effect of winning it. The skin's name
 * comes in through the constructor, so a subclass can change the look and keep the behaviour.
 */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';

/** A prize on a wheel of fortune; it swells when it is won. */
export class CoinLuckyRollerItem extends CComponent {
  declare IconGroup: Group;
  declare ItemIcon: ItemIcon;
  declare ItemNum: Label;
  declare ImgSaoguang: DisplayObject;
  itemId = 0;

  constructor(skin = 'CoinLuckyRollerItemSkin') {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', skin);
    this.scaleX = this.scaleY = 0.9;
    this.horizontalCenter = 0;
  }

  setItem(id: number, count: number | string): void {
    this.itemId = id;
    this.ItemIcon.setBgVisible(false);
    this.ItemIcon.setItemId(id);
    this.ItemNum.text = `×${count}`;
  }

  playEffect(done: () => unknown): void {
    // Put back to its start, because the last run left it at -100.
    this.ImgSaoguang.y = 60;
    lumo.Sound.loadSound('Roller-2', true);
    this.tween(this.IconGroup)
      .to({ scaleX: 1.3, scaleY: 1.3 }, 133)
      .to({ scaleX: 0.83, scaleY: 0.83 }, 133)
      .to({ scaleX: 1, scaleY: 1 }, 90)
      .call(done);
    // Runs from 266 to 766, whereas `done` is called at 356, so the sheen is still moving when the
    // owner is told.
    this.tween(this.ImgSaoguang).wait(266).to({ y: -100 }, 500);
  }
}
