import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { amount } from './figures.ts';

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
    this.onrefresh();
  }

  override onrefresh(): void {
    const { BlockData, ConfigBuildingShop, PublicData, RoleData } = lumo;
    this.LandAmountNumber.text = amount(BlockData.BlockDataList.length);
    this.LandWorthNumber.text = amount(BlockData.GetLandWealth());
    this.ShopAmountNumber.text = amount(ConfigBuildingShop.GetShopTotalNum());
    this.ShopWealthNumber.text = amount(ConfigBuildingShop.GetShopTotalValue());
    this.PublicBenefitNumber.text = amount(PublicData.CaculatePulicNum());
    this.PublicWealthNumber.text = amount(PublicData.CaculatePulicWealth());
    this.CanUseCash.text = amount(RoleData.Cash);
  }
}
