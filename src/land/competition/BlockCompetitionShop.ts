import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { CompetingShop } from '../../net/messages.ts';
import { request } from '../../net/request.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { type Competitor, inFightingOrder } from './competitors.ts';

/** The shops that compete with one of the player's. Opened again without an id, it stays with its shop. */
export class BlockCompetitionShop extends BasePanel<number | undefined> {
  declare m_pListView: ListBox<Competitor>;
  declare NoMsg: Label;

  private shopId: number;
  private competitors: CompetingShop[] | null = null;

  constructor(shopId?: number) {
    super(shopId);
    this.shopId = shopId ?? 0;
    this.initApp('sceneOper/BlockCompetitionShopSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pListView.rowClass = lumo.BlockCompetitionItem;
    lumo.UpManager.getPopUpComponent()?.addBackListener(this, this.backToShop);
    this.ask();
  }

  override onrefresh(): void {
    if (!this.viewData || this.viewData === this.shopId) return this.show();
    this.shopId = this.viewData;
    this.ask();
  }

  private get shop() {
    return lumo.ShopData.GetShopData(this.shopId);
  }

  private ask(): void {
    const { ActivityBcData, SceneData } = lumo;
    const fields = { shop_id: this.shopId, server_id: this.shop?.server_id ?? 0 };
    const asked = SceneData.inBcMap
      ? request(ConfigProto.GReqBcShopCompetitionList, { ...fields, type: ActivityBcData.curVisitFile ?? 0 })
      : request(ConfigProto.GReqShopCompetitionList, fields);
    asked.for(this, {
      shows: ({ compete_shops }) => {
        this.competitors = compete_shops;
        this.show();
      },
    });
  }

  private show(): void {
    const { RobbedData, RoleData, SceneData } = lumo;
    const { shop, competitors } = this;
    if (!shop || !competitors) return;
    const map = { map_type: shop.map_type, server_id: SceneData.inBcMap ? 0 : shop.server_id };
    const rows = competitors.map((one) => ({
      ...one,
      ...map,
      is_robbed: Boolean(RobbedData.GetOtherRobbedData(one.building_id)),
    }));
    this.m_pListView.items = inFightingOrder(rows, Number(RoleData.RoleID));
  }

  /** The shop's own window has made room for the list. */
  private backToShop(): void {
    const { RoleData, ShopCommand, ShopData, UpManager } = lumo;
    const { shop } = this;
    UpManager.history(false);
    if (!shop) return;
    const { building_id, map_type, server_id, x, y } = shop;
    ShopData.OPEN_SITUATION_DATA = { building_id, map_type, server_id, x, y, rid: RoleData.RoleID };
    ShopCommand.showSituationPanel();
  }
}
