import { PublicListItem, type PublicRow } from '../../../../land/lists/PublicListItem.ts';
import { lumo } from '../../../../lumo.ts';

/** The usual row of a public building, about one of the competition's. */
export class BcPublicListItem extends PublicListItem {
  protected override show(building: PublicRow): void {
    super.show(building);
    this.img_isConfig.visible = Boolean(lumo.ActivityBcData.GetBuildingData(building.building_id)?.is_config);
  }

  protected override additionOf(buildingId: number): number {
    return lumo.ActivityBcData.GetCompanyBuildingAdditionByBuildingId(buildingId);
  }
}
