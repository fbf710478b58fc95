/*
 * Supplies the ordinary shop row with competition data. The overridden getters look up staff,
 * their limit and the leader by building id, while the name is put together from text numbers.
 */
import { inPhrase, text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { BuildingListItem, type ListedShop } from '../../../../shop/lists/BuildingListItem.ts';
import type { ShopRecord } from '../../../../shop/model/records.ts';
import type { StaffModel } from '../../../../staff/model/StaffModel.ts';
import { workplaceKind } from '../entrants.ts';

const TEXT = { sizes: 505000, names: 500000 };

/** The usual row of a shop, about one of the competition's. */
export class BcShopListItem extends BuildingListItem {
  protected override show(shop: ListedShop): void {
    super.show(shop);
    this.img_isConfig.visible = Boolean(shop.is_config);
  }

  protected override getShopNameWithSize({ scale_size, building_type }: ShopRecord): string {
    // Size and type are offsets into two ranges of texts: scale_size 2 reads text 505002,
    // building_type 101 reads 500101.
    return text(TEXT.sizes + scale_size) + inPhrase(TEXT.names + building_type);
  }

  protected override getStaffLimit(buildingId: number): number {
    // A shop without a known limit counts as having room for 0.
    return lumo.ActivityBcData.GetShopStaffUpperLimit(buildingId) ?? 0;
  }

  protected override getBuildStaffList(buildingId: number): StaffModel[] {
    return lumo.ActivityBcData.GetBuildStaffList(buildingId, false);
  }

  protected override getBuildShopKeeper(buildingId: number): StaffModel | undefined {
    // A null answer becomes undefined, the one empty value the return type allows.
    return lumo.ActivityBcData.getShopLeader(buildingId, workplaceKind.shop) ?? undefined;
  }
}
