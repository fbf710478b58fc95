import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { RecommendedShop } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';

const TEXT = { shopNames: 500000, industries: 500290, shops: 599060 };
const HOUSES = [BuildingType.Shop, BuildingType.Public, BuildingType.Official];

export class BlockRecommendItem extends ListItemRenderer<RecommendedShop> {
  declare imgIcon: Image;
  declare lblName: Label;
  declare lblIndustry: Label;
  declare lblShops: Label;
  declare lblAddition: Label;
  declare btnCreate: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('sceneOper', 'BlockRecommendItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.btnCreate, () => {
      const wish = { tileGid: lumo.SceneOperModel.tileGid, recommend: this.data?.building_type };
      notify(lumo.SceneOperCommand.BLOCK_RECOMMEND_BUILD, wish);
    });
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    const { building_type, industry_addition, industry_shops_num } = this.data;
    this.imgIcon.source = lumo.IconHelper.getBuildingIcon(building_type);
    this.lblName.text = text(TEXT.shopNames + building_type);
    this.lblIndustry.text = text(TEXT.industries + Config.BuildingShop[building_type].IndustryId);
    this.lblShops.text = text(TEXT.shops, industry_shops_num);
    this.lblAddition.text = `${industry_addition / 10}%`;
    this.btnCreate.visible = canBeBuilt(building_type);
  }
}

function canBeBuilt(type: number): boolean {
  const block = lumo.BlockData.getBlockData();
  if (!block || !lumo.ConfigBuildingSize.GetSizeCountByType(type)) return false;
  return !block.buildings.some(({ building_type }) =>
    HOUSES.includes(lumo.ConfigBuildingShop.GetShopType(building_type)),
  );
}
