/*
 * Shows a friend together with the giftable items of the bag, and sends the chosen item to that
 * friend. The bag stays the single source: `gifts` reads it anew for each filling of the list. Two
 * signals lead back into the window, and they differ on purpose in effect: the present signal
 * starts over with all families and no choice, while a change of the bag refills the list and
 * keeps both.
 */
import { text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { List } from '../../../engine/kit/List.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { SelectTag } from '../../../ui/filter/SelectTag.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { nameLine } from '../FriendsItemBase.ts';
import { SocialFriendsModule } from '../SocialFriendsModule.ts';
import { FriendPresentItem, type Present } from './FriendPresentItem.ts';
import { familiesOf, familyOf, isGiftable } from './giftable.ts';

const TEXT = { all: 598921, families: 500300, offline: 740618, chooseFirst: 740749 };
const ALL = -1;

/** The friend who gets the present. */
export interface Presentee {
  rid: number;
  name: string | null;
  level: number;
  head_id: number;
  is_online?: number | null;
  last_offline_time?: number | null;
  offline_time?: number | null;
  expect_income?: number | null;
}

/**
 * Stacks that are used up stay out, even if the bag still lists them with a number of 0.
 */
const gifts = (): Present[] =>
  lumo.BagData.prop_list.filter(({ item_id, number }) => number > 0 && isGiftable(item_id));

/** Gives one item of the bag to a friend. */
export class FriendPresent extends BasePanel<Presentee> {
  declare Icon: Image;
  declare Name: Label;
  declare Offline: Label;
  declare PreIncome: Label;
  declare SelectTag: SelectTag;
  declare box: ListBox<Present>;
  declare m_pListview: List;
  declare Message: Label;
  declare AllowBtn: ComButton;

  /** The family that is shown. */
  selectType = ALL;

  constructor(friend: Presentee) {
    super(friend);
    this.initApp('SocialFriends/FriendPresentListSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.box.rowClass = FriendPresentItem;
    // The id alone would not do, since the same item can lie in the bag with different expiry
    // times. The key also finds the choice again after the list has been refilled with new
    // objects.
    this.box.choice = { by: ({ item_id, expire_time }) => `${item_id}/${expire_time}` };
    this.showFriend(this.viewData);
    this.SelectTag.addSelectListener(this, ({ selectData }) => this.showFamily(Number(selectData?.value ?? ALL)));
    this.showAll();
    this.tap(this.AllowBtn, this.give);
    this.hear(lumo.SocialFriendsCommand.FRIEND_PRESENT_REFRESH, this.showAll);
    // The present may leave the bag only after the answer.
    this.hear(lumo.BagCommand.REFRESH_LIST, this.followBag);
  }

  private showFriend(friend: Presentee): void {
    const { TimeUtil, Utils } = lumo;
    // Only an `is_online` of exactly 0 counts as away; null or a missing value leaves the line
    // blank, as does a time of 0 in both fields.
    const leftAt = friend.is_online === 0 ? friend.last_offline_time || friend.offline_time : null;
    this.Icon.source = lumo.IconHelper.getRoleHead(friend.head_id);
    this.Name.text = nameLine(friend.name, friend.level);
    this.Offline.text = leftAt ? text(TEXT.offline, TimeUtil.FormatTime5(Utils.getServerTime() - leftAt)) : '';
    this.PreIncome.text = Utils.ConvertNumberCommon(Number(friend.expect_income ?? 0));
  }

  private showAll(): void {
    // Built from the whole bag, not from the family on show. Family 600 gets the text 500300 + 6 =
    // 500306.
    const families = familiesOf(gifts().map(({ item_id }) => item_id));
    this.SelectTag.dataSource = [
      { title: text(TEXT.all), value: ALL },
      ...families.map((family) => ({ title: text(TEXT.families + family / 100), value: family })),
    ];
    this.showFamily(ALL);
  }

  /**
   * Clears the choice before refilling, so that `give` cannot send an item which the new family
   * hides.
   */
  private showFamily(family: number): void {
    this.selectType = family;
    this.box.chosen = null;
    this.followBag();
  }

  /** What else comes and goes leaves the choice as it is. */
  private followBag(): void {
    const family = this.selectType;
    this.box.items = gifts().filter(({ item_id }) => family === ALL || familyOf(item_id) === family);
  }

  private give(): void {
    const gift = this.box.chosen;
    // The expiry time goes along to tell which stack is meant. Nothing is taken from the list
    // here; that follows from the change of the bag.
    if (gift) SocialFriendsModule.GReqGiveFriends(gift.item_id, gift.expire_time, this.viewData.rid);
    else lumo.MessageTip.AddMessageError2Tag(TEXT.chooseFirst);
  }
}
