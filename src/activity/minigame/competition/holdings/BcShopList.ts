/*
 * Lists the shops held in ActivityBcData with their customers measured against what each can take.
 * Opening the panel registers for the refresh notice and then requests the list; a refresh
 * rebuilds every row through asRow. Tapping a row leaves a copy of it in ShopData before the
 * situation panel is opened.
 */
import { Config } from '../../../../core/tables/Config.ts';
import { text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { ListedShop } from '../../../../shop/lists/BuildingListItem.ts';
import type { ShopRecord } from '../../../../shop/model/records.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import { BcShopListItem } from './BcShopListItem.ts';

const NO_SHOPS = 599621;

/** The shops of the saved game that is on show. */
export class BcShopList extends BasePanel {
  declare m_pListView: ListBox<ListedShop>;
  declare m_pNoticeLbl: Label;

  constructor() {
    super();
    this.initApp('activity/BusinessCompetition/BcBuildingListSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ActivityBcCommand, ActivityBcData, ActivityBcModule } = lumo;
    this.m_pNoticeLbl.text = text(NO_SHOPS);
    this.m_pListView.rowClass = BcShopListItem;
    this.m_pListView.onItemTap(openShop);
    this.hear(ActivityBcCommand.BC_SHOP_LIST_REFRESH, this.onrefresh);
    ActivityBcModule.GReqBcShopList(ActivityBcData.curVisitFile ?? 0);
  }

  override onrefresh(): void {
    this.m_pListView.items = Object.values(lumo.ActivityBcData.shopList ?? {}).map(asRow);
  }
}

function openShop(shop: ListedShop): void {
  lumo.SceneData.isClickBlock = false;
  lumo.ShopData.OPEN_SITUATION_DATA = { ...shop };
  lumo.ShopCommand.showSituationPanel();
}

/**
 * The table holds thousandths: 250 becomes 0.25. A missing entry gives NaN, with which every
 * comparison is false, so the state that depends on it is not chosen.
 */
const rate = (key: string): number => Number(Config.BuildingSystem[key]?.Value) / 1000;

export function asRow(shop: ShopRecord): ListedShop {
  const flow = Math.max(0, shop.have_population ?? 0, shop.population ?? 0);
  const limit = limitOf(shop);
  // With flow 120 and limit 100 the share is 1.2, the row shows 100 customers and population_limit
  // is true. Where flow and limit are both 0 the share is NaN and the state stays 0.
  const share = flow / limit;
  const isCold = share <= rate('Shop_Low_Population_Rate');
  return {
    ...shop,
    real_population: Math.min(flow, limit),
    population_limit: flow > limit,
    state: share >= rate('Shop_High_Population_Rate') ? 1 : isCold ? -1 : 0,
    tipType: lumo.ShopMarker.None,
  };
}

/** The player's own skills do not count here. */
function limitOf({ building_type, scale_size, level }: ShopRecord): number {
  const type = Config.BuildingShop[building_type];
  const { SizeWidth = 0, SizeHeight = 0 } = lumo.ConfigBuildingSize.GetConfigByKey(building_type, scale_size) ?? {};
  // A base of 50, 2 per square, 3 by 4 squares and level 2 give 50 + 2 * 12 * 2 = 98. An unknown
  // size counts as 0 squares, which leaves the base alone.
  return type.MaxPopulationBase + type.MaxPopulationPerSquare * SizeWidth * SizeHeight * level;
}
