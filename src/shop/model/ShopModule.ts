import { hasRow } from '../../core/tables/hasRow.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResShopList, GResShopUpdate, ShopChange } from '../../net/messages.ts';
import { query } from '../../net/request.ts';
import { given, type ShopRecord } from './records.ts';

/** Keeps the list of the player's shops current. */
export class ShopModule {
  static ShopListRefreshReq() {
    return query(ConfigProto.PRO_REQ_SHOPLIST, {}, (answer) => this.ShopListRefreshResp(answer));
  }

  /** The whole list: whatever it leaves out is gone. */
  static readAnew(): void {
    this.ShopListRefreshReq().for({}, ({ list }) => {
      const standing = new Set(list.map(({ building_id }) => building_id));
      for (const { building_id } of Object.values(lumo.GameData.ShopList)) {
        if (!standing.has(building_id)) lumo.ShopData.removeShopData(building_id);
      }
      tellLists();
    });
  }

  /** A list may name only some shops, and of those that are known only some fields: the rest stays. */
  static ShopListRefreshResp({ list = [] }: Partial<GResShopList>): void {
    const shops = lumo.GameData.ShopList;
    const isOfKnownType = hasRow('BuildingShop', 'building_type');
    for (const entry of list.filter((one) => shops[one.building_id] ?? isOfKnownType(one))) {
      const shop = (shops[entry.building_id] ??= newShop(entry));
      Object.assign(shop, given(entry));
    }
    tellLists();
    notify(lumo.MapCommand.MAP_Update_Board);
  }

  static ShopUpdateResp({ shop: updates }: GResShopUpdate): void {
    const { GameData, ShopCommand, ShopData } = lumo;
    for (const update of updates) {
      // The competition's map has shops of its own, and the company's go on meanwhile.
      const shop = ShopData.GetShopData(update.building_id) ?? GameData.ShopList[update.building_id];
      if (!shop) continue;
      Object.assign(shop, update);
      if (shop.building_id === ShopData.building_id) notify(ShopCommand.SITUATION_VIEW_REFRESH);
    }
    // These are totals. A page asks for their terms as it is shown, not here: some servers push with every answer.
    ShopData.needRefreshDetail = true;
    tellLists();
  }
}

function tellLists(): void {
  lumo.StaffData.SetAllShopKeeperData();
  notify(lumo.BuildingCommand.BUILDING_LIST_REFRESH);
  notify(lumo.ShopCommand.refresh_purchase_panel, 'list');
}

/** There is nothing before it that could stay: a number that was left out is 0. */
function newShop(entry: ShopChange): ShopRecord {
  const numbers = Object.fromEntries(Object.keys(entry).map((key) => [key, 0]));
  return { ...(numbers as unknown as ShopRecord), name: null };
}
