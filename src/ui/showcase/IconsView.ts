/*
 * Shows icons, heads, posts and conditions with sample data. The icons are created here from a
 * table and added to an empty group, while heads and posts already stand in the skin and are
 * reached by their position. The conditions are appended to their list one call at a time, after
 * it has been set up.
 */
import type { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../panel/BasePanel.ts';
import type { LocationTip } from '../icons/LocationTip.ts';
import type { RoleHead } from '../icons/RoleHead.ts';
import type { UpgradeCom } from '../upgrade/UpgradeCom.ts';
import type { UpgradeLeftPosition } from '../upgrade/UpgradeLeftPosition.ts';

/** Icons, heads, posts and conditions in all their looks, for whoever draws or changes them. */
export class IconsView extends BasePanel {
  declare uIcons: Group;
  declare uHeads: Group;
  declare uPosts: Group;
  declare uPlace: LocationTip;
  declare uConditions: UpgradeCom;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('common/IconsViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { Coin, Item, Car } = lumo.ActivityRewardType;
    // Kind and count may be missing; a missing kind reaches `setItemId` as undefined. An id may
    // also be a text, as 'Year' is.
    const rewards: [id: number | string, kind?: number, count?: string][] = [
      ...([1, 2, 3, 4, 5, 7] as const).map((money): [number, number] => [money, Coin]),
      [9054, Item, '×12,345,678'],
      ['Year'],
      [3, Car],
      [101],
      [104],
      [1098],
      [1099],
    ];
    // The table gives 13 icons and the two below make 15, which fill three rows of the skin's five
    // columns. The heads stand at a fixed height under them, so a further row needs room there.
    for (const [id, kind, count] of rewards) {
      const icon = this.uIcons.addChild(new lumo.ItemIcon());
      icon.setItemId(id, kind);
      // Without a count, `setNum` is not called and the icon keeps what it shows by itself.
      if (count) icon.setNum(count);
    }
    const gray = this.uIcons.addChild(new lumo.ItemIcon());
    gray.setItemId(205);
    gray.setGray(true);
    // This icon gets no id at all, unlike those before it.
    this.uIcons.addChild(new lumo.ItemIcon()).showItemInfo(false);

    // Heads and posts are taken by position and the casts are unchecked, so the skin must hold at
    // least three of each; a missing one would be undefined and its call would throw.
    const heads = this.uHeads.children as readonly RoleHead[];
    heads[0].setHeadId(3);
    heads[1].setHeadId(8, 0, 0, 3);
    heads[2].setHeadOrDefault(999999, 0, 0);
    this.uPlace.setTip(lumo.AppConfig.MAP_CITY_A, 120, 85);

    const [vacant, locked, held] = this.uPosts.children as readonly UpgradeLeftPosition[];
    vacant.setEmpty();
    locked.setUnLock('1,234,567,890');
    held.setStaffInfo({ staff_id: 1, head: 7, family_name: 1, savvy: 4, position: 300001, level: 60, stars: 4 });

    const list = this.uConditions;
    // Called without arguments before anything is appended. One condition is then passed as true
    // and one as false, to show both looks.
    list.setCondition();
    list.appendItem('公司达到<color=E43571>12</color>级', true);
    list.appendItem('Own at least 15 shops in the central business district and in the clan district', false);
    list.appendNormalItem('现金', '1,234,567,890', true);
    list.appendEff('<color=286892FF><size=40>员工上限 +5</size></color>');
  }
}
