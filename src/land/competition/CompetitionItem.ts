import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { CompetingShop } from '../../net/messages.ts';
import { PlaceRow } from '../block/PlaceRow.ts';
import { sharedPercent } from './competitors.ts';

const TEXT = { shopNames: 500000, place: 599012, level: 599063 };

/** A shop near the tapped block. */
export class CompetitionItem extends PlaceRow<CompetingShop> {
  declare grpHead: Group;
  declare imgIcon: Image;
  declare lblName: Label;
  declare lblLevel: Label;
  declare lblStrength: Label;
  declare lblShare: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('sceneOper', 'CompetitionItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.grpHead, this.openShop, { spring: true });
  }

  protected override show(shop: CompetingShop): void {
    this.imgIcon.source = lumo.IconHelper.getBuildingIcon(shop.building_type);
    this.lblName.text = text(TEXT.shopNames + shop.building_type);
    this.lblLevel.text = text(TEXT.level, shop.level);
    this.lblStrength.text = lumo.Utils.ConvertNumberCommon(shop.competive);
    this.lblShare.text = `${sharedPercent(shop.compete_land_num, Config.District[shop.map_type]?.LandRadiationSize)}%`;
    this.showPlace(shop, TEXT.place);
  }

  private openShop(): void {
    const { ShopCommand, ShopData, UpManager } = lumo;
    if (!this.data) return;
    const { rid, building_id, x, y, map_type, server_id } = this.data;
    // The list goes, and the block's information that led to it.
    UpManager.history(false);
    UpManager.history(false);
    ShopData.OPEN_SITUATION_DATA = { rid, building_id, x, y, map_type, server_id };
    ShopCommand.showSituationPanel();
  }
}
