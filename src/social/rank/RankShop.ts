/*
 * Shows the ranking of shops by expected income. The view names the list to keep, the request that
 * fetches it and the command that reports its arrival; a shop is then put into words by medallist
 * for the podium and by describe for a list row. Both use the same helpers for picture, name and
 * income, so a shop reads alike in either place.
 */
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ShopRank } from '../../net/messages.ts';
import type { MenuEntry } from '../../ui/menu/UIMenu.ts';
import { UIMenuType } from '../../ui/menu/UIMenuType.ts';
import type { Medallist } from '../../ui/pieces/PodiumPlace.tsx';
import { KeptRank } from './KeptRank.ts';
import { type RankLine, RankRowItem } from './RankRowItem.ts';

const TEXT = { caption: 400794, notice: 400751, income: 400752, owner: 400753 };

/** The shops that earn the most. */
export class RankShop extends KeptRank<'ShopTopList'> {
  protected override readonly scene = 'Street';

  override onCreate(): void {
    super.onCreate();
    this.showKept({
      ...TEXT,
      field: 'ShopTopList',
      protocol: lumo.ConfigProto.GReqTopShop,
      arrived: lumo.RankCommand.RANK_SHOP_REFRESH,
      rowClass: RankShopItem,
      withMenu: true,
    });
  }

  /**
   * The whole row goes along as the argument, not just an id.
   */
  protected override menuOf(row: ShopRank): MenuEntry[] {
    return [[UIMenuType.ShowShop, [row]]];
  }

  protected override medallist(row: ShopRank): Medallist {
    return {
      picture: lumo.IconHelper.getBuildingIcon(row.building_type),
      name: lumo.ShopData.GetShopNameWithSize(row.building_id, row),
      score: lumo.Utils.ConvertNumberCommon(row.expect_income),
    };
  }
}

export class RankShopItem extends RankRowItem<ShopRank> {
  /**
   * With declare no field is emitted, so nothing can reset a part that the base constructor has
   * already put in place.
   */
  declare buildingIcon: Image;
  declare itemPrefix2: Label;
  declare itemPostFix2: Label;

  constructor() {
    super('rank/rankShopItemSkin');
  }

  /**
   * The picture and the owner's line have no place in the returned RankLine, so they are set here
   * directly.
   */
  protected describe(row: ShopRank): RankLine {
    this.buildingIcon.source = lumo.IconHelper.getBuildingIcon(row.building_type);
    this.itemPrefix2.text = text(TEXT.owner);
    this.itemPostFix2.text = row.nick;
    return {
      name: lumo.ShopData.GetShopNameWithSize(row.building_id, row),
      level: row.level,
      prefix: text(TEXT.income),
      postfix: lumo.Utils.ConvertNumberCommon(row.expect_income),
      change: row.rank_change,
    };
  }
}
