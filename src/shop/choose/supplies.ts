// What a purchase comes to, and the two requests of the choose list.
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResShopPublicize, GResShopPurchase } from '../../net/messages.ts';
import { request } from '../../net/request.ts';
import type { GPanel } from '../../ui/panel/GPanel.ts';
import { Config } from '../../core/tables/Config.ts';
import { PublicizeWay, type PurchaseRatio } from '../model/enums.ts';
import { goodsWanted, purchaseCooldown, shopSkills } from '../model/formulas.ts';
import type { ShopRecord } from '../model/records.ts';

/**
 * Looked up anew on each call, so a change of level counts at once. There may be no current level;
 * both users then fall back to 0.
 */
const purchasing = () => lumo.DepartmentData.getCurrentLevel(lumo.DepartmentData.DT_PURCHASE);

/** The most goods that one shop takes in one purchase. */
export const maxPurchaseNum = (): number => purchasing()?.PurchaseNum ?? 0;

/** `capped` counts the shops that want more than they can be brought. */
export function calculateCost(shops: readonly ShopRecord[], ratio: PurchaseRatio) {
  // Nothing is changed here, so it can be called again whenever the choice of shops or the ratio
  // changes. No shops give a cash sum of 0 and none capped.
  const { ConfigBuildingShop, ConfigRadioList, ShopData } = lumo;
  // With a most of 500, shops that want 300 and 800 get 300 and 500, and `capped` is 1. At prices
  // of 2 and 3 the cash is 600 + 1500 = 2100.
  const [fraction, most] = [ConfigRadioList.GetShopPurchaseRate(ratio), maxPurchaseNum()];
  const wanted = shops.map(({ building_id, inventory }) =>
    goodsWanted(ConfigBuildingShop.GetShopCapacityUpperLimit(building_id), fraction, inventory),
  );
  // The order of `shops` is kept, because the cash sum below pairs each shop with its amount by
  // index.
  const amounts = wanted.map((amount) => Math.min(amount, most));
  const skill = ShopData.CalculateSkillAddition(shopSkills.purchasing);
  // Cash and cooldown go by the amounts after the cap, but `capped` has to compare the amounts
  // before it.
  return {
    cash: shops.reduce((sum, shop, n) => sum + ShopData.getShopBuyPrice(shop.building_id) * amounts[n], 0),
    cooldown: purchaseCooldown(amounts, purchasing()?.PurchaseTimePer ?? 0, skill),
    capped: wanted.filter((amount) => amount > most).length,
  };
}

/**
 * `way` must have an entry in the table, since its prices are taken from it without a check.
 */
export function publicityPrice(way: number, shops: number): { money: number; amount: number } {
  const { NeedCash, NeedGold } = Config.PopularityWay[way];
  // Ways numbered above television are paid in gold, the others in cash. Rounding up comes after
  // the multiplication: three shops at 0.5 cost 2, not 3.
  return way > PublicizeWay.PT_TELEVISION
    ? { money: MoneyTypeConfig.MTC_GOLD, amount: Math.ceil(shops * NeedGold) }
    : { money: MoneyTypeConfig.MTC_CASH, amount: Math.ceil(shops * NeedCash) };
}

/** The shops, and what their departments can still do today. */
function loadWork(): void {
  lumo.ShopModule.ShopListRefreshReq();
  lumo.GameData.reload(ConfigProto.PRO_REQ_DEPARTMENTLIST);
}

export function buyGoods(asker: GPanel, purchase_rate: PurchaseRatio, building_ids: readonly number[]): void {
  request(
    ConfigProto.PRO_REQ_ShopPurchase,
    { purchase_rate, building_ids },
    {
      answered: (answer) => {
        // The records must be brought up to date first, because `finish` may redraw a panel that
        // reads them.
        takeGoods(answer);
        finish(asker, [lumo.TaskKey.purchase]);
      },
      reads: loadWork,
    },
  );
}

function takeGoods({ list, purchase_cd_end_time }: GResShopPurchase): void {
  const { DepartmentData, ShopData } = lumo;
  // Stock is set to the server's figure rather than added to, so taking the same answer twice does
  // no harm. Shops without a record here are passed over.
  for (const { building_id, inventory } of list) {
    const shop = ShopData.GetShopData(building_id);
    if (shop) shop.inventory = inventory;
  }
  // The department's item is changed in place, so whoever holds it sees the new cooldown. Both its
  // start and its end are in the server's time.
  Object.assign(DepartmentData.getDepartmentItem(DepartmentData.DT_PURCHASE), {
    operation_time: purchase_cd_end_time,
    last_operation_time: lumo.Utils.getServerTime(),
  });
  lumo.MapBlockManager.updateBoard();
  lumo.ShopModule.ShopListRefreshReq();
  lumo.ShopPurchasesPanel.IsPurchase = true;
}

export function publicize(
  asker: GPanel,
  publicize_way: number,
  money_type: number,
  building_ids: readonly number[],
): void {
  request(
    ConfigProto.PRO_REQ_ShopPublicize,
    { publicize_way, money_type, building_ids },
    {
      answered: (answer) => {
        takeFame(answer, publicize_way, building_ids);
        finish(asker, [lumo.TaskKey.shopTrafficNum, lumo.TaskKey.publicize]);
      },
      // The role knows of the free campaigns.
      reads: () => [loadWork(), lumo.RoleData.reload()],
    },
  );
}

/**
 * `chosen` is what was asked for: a shop that the answer lists beyond it keeps the popularity it
 * had.
 */
function takeFame({ list, operate_times }: GResShopPublicize, way: number, chosen: readonly number[]): void {
  const { DepartmentData, ShopData } = lumo;
  lumo.RoleData.addPublicizeFree(way);
  for (const { building_id, popularity } of list) {
    const shop = ShopData.GetShopData(building_id);
    if (shop && chosen.includes(building_id)) shop.popularity = popularity;
  }
  // The list of shops may lie above the window of one.
  ShopData.needRefreshDetail = true;
  // The day is written together with the count, since the number of operations belongs to that
  // day.
  Object.assign(DepartmentData.getDepartmentItem(DepartmentData.DT_RELATIONS), {
    ymd: lumo.Utils.getServerTimeYmd(),
    operation_num: operate_times,
  });
}

/** Back to the list of shops; if the player has not waited for the answer, what he looks at catches up. */
function finish(asker: GPanel, taskKeys: readonly string[]): void {
  const { UpManager } = lumo;
  const chooseList = UpManager.openPanel('ShopChoosePanel');
  // If the asker still lies within the choose list, the whole list is dismissed. Otherwise the
  // panel now in front, if there is one, is refreshed. The tasks and the map are seen to in both
  // cases.
  if (chooseList?.contains(asker)) UpManager.dismiss(chooseList);
  else UpManager.currentTagPanal?.onrefresh();
  for (const key of taskKeys) lumo.MainTaskModule.CheckFinishTask(key);
  notify(lumo.MapCommand.MAP_Update_Board);
}
