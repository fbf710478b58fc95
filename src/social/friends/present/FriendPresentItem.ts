/*
 * Fills one row of the present list from a stack of the bag: icon, name, description, number and
 * the days that are left. The texts are found by adding the item's id to a fixed base.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ItemIcon } from '../../../ui/icons/ItemIcon.ts';

const DAY = 86400;
const DAYS = 720011;
/**
 * Item 601 has its name at 900601 and its description at 910601.
 */
const NAMES = 900000;
const DESCRIPTIONS = 910000;

/** Something of the bag that can be given to a friend. */
export interface Present {
  item_id: number;
  number: number;
  /** In seconds; `AppConfig.TIME_FOREVER` for what does not expire. */
  expire_time: number;
}

/** A present that the player could make. */
export class FriendPresentItem extends ListItemRenderer<Present> {
  declare ItemIcon: ItemIcon;
  declare NameLabel: Label;
  declare GoodsMsg: Label;
  declare Time: Label;
  declare TimeSign: DisplayObject;
  declare LevelLabel: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('SocialFriends', 'FriendPresentItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.ItemIcon.setBgVisible(false);
  }

  protected override dataChanged(): void {
    // A row can be without data, and there is then nothing to read.
    if (!this.data) return;
    const { AppConfig, Utils } = lumo;
    const { item_id, number, expire_time } = this.data;
    this.NameLabel.text = text(NAMES + item_id);
    this.GoodsMsg.text = text(DESCRIPTIONS + item_id);
    // Rounded up, so a started day counts in full: 90000 seconds left show as 2 days. For an item
    // that never expires the figure means nothing, and both time parts are hidden below.
    const days = Math.ceil((expire_time - Utils.getServerTime()) / DAY);
    this.Time.text = text(DAYS, days);
    this.Time.visible = this.TimeSign.visible = expire_time !== AppConfig.TIME_FOREVER;
    this.ItemIcon.setItemId(item_id);
    this.LevelLabel.text = String(number);
  }
}
