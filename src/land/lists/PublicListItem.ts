import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { PlaceRow } from '../block/PlaceRow.ts';
import type { OwnBuilding } from '../model/BlockData.ts';

export interface PublicRow extends OwnBuilding {
  /** The people that it brings to all the blocks in its range. */
  effect_polulation: number;
}

const TEXT = {
  place: 599632,
  range: 599633,
  staff: 599634,
  size: 599635,
  people: 599636,
  all: 599637,
  addition: 599638,
};

export class PublicListItem extends PlaceRow<PublicRow> {
  declare imgIcon: Image;
  declare lblName: Label;
  declare lblSize: Label;
  declare lblStaff: Label;
  declare lblRange: Label;
  declare lblRate: Label;
  /** Marks what a game of the business competition began with. */
  declare img_isConfig: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('building', 'PublicListItemSkin');
  }

  protected override show(building: PublicRow): void {
    const { ConfigBuildingShop, ConfigBuildingSize, IconHelper } = lumo;
    const { building_type: type, scale_size } = building;
    const { SizeWidth = 0, SizeHeight = 0 } = ConfigBuildingSize.GetConfigByKey(type, scale_size) ?? {};
    const { Land_Size_Width: width, Land_Size_Height: height } = Config.System;
    this.imgIcon.source = IconHelper.getBuildingIcon(type);
    this.lblName.text = text(ConfigBuildingShop.GetPublicTypeLanguageID(type));
    this.lblSize.text = text(TEXT.size, SizeWidth / Number(width.Value), SizeHeight / Number(height.Value));
    this.showPlace(building, TEXT.place);
    this.showStaff(building);
    this.showEffect(building);
  }

  protected showStaff({ building_id, building_type }: PublicRow): void {
    const posts = lumo.ConfigBuildingPublic.GetDirectorListWithType(building_type);
    this.lblStaff.text = text(TEXT.staff, lumo.StaffData.getPublicStaffList(building_id).length, posts.length);
  }

  /** The company's own towers work on all its staff, not on the blocks around. */
  protected showEffect({ building_id, building_type: type, effect_polulation }: PublicRow): void {
    if (lumo.ConfigBuildingPublic.housesStaff(type)) {
      this.lblRange.text = text(TEXT.range, text(TEXT.all));
      this.lblRate.text = text(TEXT.addition, this.additionOf(building_id));
    } else {
      const side = Config.BuildingPublic[type]?.RadiationSize ?? 0;
      // The platform's words may have a place for each side.
      const sides = text(TEXT.range, side).includes('%s') ? [side, side] : [`${side}×${side}`];
      this.lblRange.text = text(TEXT.range, ...sides);
      this.lblRate.text = text(TEXT.people, lumo.Utils.ConvertNumberCommon(effect_polulation));
    }
  }

  protected additionOf(buildingId: number): number {
    return lumo.ConfigBuildingPublic.GetCompanyBuildingAdditionByBuildingId(buildingId);
  }
}
