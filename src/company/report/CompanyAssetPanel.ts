/*
 * Writes the company's land, shops, public buildings and cash into seven labels. The amounts are
 * read from the shared game data at each refresh, and the panel keeps no copy of them. Control
 * runs from onCreate to onrefresh once, and after that from UPDATEINFO to onrefresh.
 */
import { figure } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';

/** What the company's wealth is made of. */
export class CompanyAssetPanel extends BasePanel {
  declare LandAmountNumber: Label;
  declare LandWorthNumber: Label;
  declare ShopAmountNumber: Label;
  declare ShopWealthNumber: Label;
  declare PublicBenefitNumber: Label;
  declare PublicWealthNumber: Label;
  declare CanUseCash: Label;

  constructor() {
    super();
    this.initApp('company/CompanyAssetSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.MenuCommand.UPDATEINFO, this.onrefresh);
    // The skin gives these labels no text, so without this call they would stay blank until the
    // first UPDATEINFO.
    this.onrefresh();
  }

  override onrefresh(): void {
    const { BlockData, ConfigBuildingShop, PublicData, RoleData } = lumo;
    this.LandAmountNumber.text = figure(BlockData.BlockDataList.length);
    this.LandWorthNumber.text = figure(BlockData.GetLandWealth());
    this.ShopAmountNumber.text = figure(ConfigBuildingShop.GetShopTotalNum());
    this.ShopWealthNumber.text = figure(ConfigBuildingShop.GetShopTotalValue());
    this.PublicBenefitNumber.text = figure(PublicData.CaculatePulicNum());
    this.PublicWealthNumber.text = figure(PublicData.CaculatePulicWealth());
    this.CanUseCash.text = figure(RoleData.Cash);
  }
}
