import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { AppConfig } from '../../core/platform/AppConfig.ts';
import { rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { SurveyedShop } from '../../net/messages.ts';

/** With the company that owns the shop, and that company's clan. */
export type SurveyRow = SurveyedShop & { rid: number; clanId: number; clanLevel: number };

const TEXT = { mapClosed: 598908, place: 599111 };

export class RoleCardShopSurveyItem extends ListItemRenderer<SurveyRow> {
  declare imgShop: Image;
  declare lblName: Label;
  declare btnPlace: Group;
  declare lblPlace: Label;
  declare lblIncome: Label;
  declare lblCustomers: Label;
  declare lblStrength: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('role', 'RoleCardShopSurveyItem');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.btnPlace, () => this.data && goTo(this.data));
  }

  protected override dataChanged(): void {
    const shop = this.data;
    if (!shop) return;
    const { IconHelper, Utils } = lumo;
    this.imgShop.source = IconHelper.getBuildingIcon(shop.building_type);
    this.lblName.text = `Lv ${shop.level} ${shop.name || lumo.ShopData.GetShopNameWithSize(shop.building_id, shop)}`;
    this.lblPlace.text = text(TEXT.place, IconHelper.getAreaName(shop.map_type, shop.server_id), shop.x, shop.y);
    this.lblIncome.text = Utils.currencyForamt(shop.expected_income);
    this.lblCustomers.text = Utils.currencyForamt(shop.have_population);
    this.lblStrength.text = Utils.currencyForamt(shop.competive);
  }
}

function goTo({ map_type, server_id, x, y, rid, clanId, clanLevel }: SurveyRow): void {
  const { Utils } = lumo;
  const level = lumo.SceneData.levelMissingFor(map_type);
  if (map_type === AppConfig.MAP_TOWN) {
    if (lumo.SceneData.visitId === rid) Utils.jumpArea(map_type, y, x, server_id, { animate: false });
    else lumo.RoleModule.GReqDreamVisit(rid, x, y);
  } else if (map_type === AppConfig.MAP_CITY_E) {
    lumo.MapModel.visitOtherClanMap(clanId, clanLevel, x, y);
  } else if (level) {
    lumo.MessageTip.AddMessageInfo(rich(TEXT.mapClosed, level));
  } else {
    Utils.jumpArea(map_type, y, x, server_id);
  }
}
