import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { Config } from '../../core/tables/Config.ts';
import { note, type Note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { GResBuildingGiftMessage, GResNearbyAssociatedPublic } from '../../net/messages.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import type { OwnPublic, Partner } from './model/records.ts';

const TITLE = { public: 599400, company: 599430 };
const TAB = {
  info: 599401,
  officers: 599507,
  association: 610100,
  block: 500001,
  special: 620000,
  strike: 598400,
  post: 599412,
};
const DISTRICTS = [2, 3, 4, 5];

/** Opens the views of the building that `PublicData` has selected. */
export class PublicCommand extends FeatureCommand {
  /** With the tab to begin on. */
  static readonly PublicBuildingInfoPanel = this.opens('PublicBuildingInfoPanel', (tab: number | undefined) => {
    const { BlockData, ConfigBuildingPublic, PublicData } = lumo;
    if (!PublicData.selected) return;
    const { building_id, building_type: type } = PublicData.selected;
    // For the block tab, whichever tab comes first.
    lumo.SceneOperModel.tileGid = PublicData.tile;
    BlockData.currentBuildingData = { building_id, type: BuildingType.Public };
    if (ConfigBuildingPublic.housesStaff(type)) showCompanyBuilding(type, tab ?? 0);
    else showPublicBuilding(type, tab ?? 0);
  });

  /** These two are about the post in `PublicData.tmp_data`. */
  static readonly PublicAddPositionPanel = this.opens('PublicAddPositionPanel', () => {
    lumo.UpManager.popSmallView(new lumo.PublicAddPositionPanel(), text(TITLE.public));
  });
  static readonly PublicStaffPosition = this.opens('PublicStaffPosition', () => {
    const { ConfigBuildingPublic, DepartmentData, PublicData, UpManager } = lumo;
    const post = PublicData.vacancy ?? undefined;
    DepartmentData.appoint_type = DepartmentData.AT_PUBLIC;
    if (ConfigBuildingPublic.housesStaff(PublicData.building_type)) {
      UpManager.tabOneView(text(TITLE.company), text(TAB.post), 'CompanyBuildingStallPanel', post);
    } else UpManager.tabOneView(text(TITLE.public), text(TAB.post), 'DepartmentStallPanel', post);
  });

  static readonly PublicBuildingAssocateList = this.opens('PublicBuildingAssocateList', (building: OwnPublic) => {
    lumo.UpManager.tabView(text(TITLE.company), [text(TAB.info)], ['PublicBuildingAssocateList'], 0, building);
  });

  /** With true when a post has just been opened. */
  static readonly Refresh_PublicBuildingInfo = note<boolean | undefined>('refresh_PublicBuildingInfo');
  static readonly PublicBuildingInfo_UpdatePartner = note<Partner | null>('PublicBuildingInfo_UpdatePartner');
  static readonly PublicBuildingAssocate_Refresh = note<Partner | null>('PublicBuildingAssocate_Refresh');
  static readonly PublicBuildingAssocateList_Refresh = note<GResNearbyAssociatedPublic>(
    'PublicBuildingAssocateList_Refresh',
  );
  static readonly BuildingEspecialViewRefresh = note<GResBuildingGiftMessage>('BuildingEspecialViewRefresh');

  private static opens<Body = void>(name: string, show: (body: Body) => void): Note<Body> {
    return this.answers(name, (body: Body) => {
      show(body);
      lumo.UpManager.setTitleIcon('Public');
    });
  }
}

function showCompanyBuilding(type: number, tab: number): void {
  const { ConfigBuildingShop, PublicData, UpManager } = lumo;
  const officers = ConfigBuildingShop.IsCompanyBuilding(type) ? 'CompanyBuildingOfficer' : 'CompanyHeadquartersOfficer';
  const titles = UpManager.tabTitles([TAB.info, TAB.officers, TAB.block]);
  const views = ['CompanyBuildingInfoPanel', officers, 'BlockInfo'] as const;
  UpManager.tabView(text(TITLE.company), titles, views, tab, PublicData.building_id);
}

function showPublicBuilding(type: number, tab: number): void {
  const { PublicData, SceneData, UpManager } = lumo;
  const isOwn = !PublicData.from_other;
  const all = [
    [TAB.info, 'PublicBuildingInfoPanel', true],
    [TAB.officers, 'PublicBuildingOfficer', isOwn],
    // The competition knows no partners: nobody else builds there.
    [TAB.association, 'PublicBuildingAssociate', !SceneData.inBcMap && (Config.BuildingPublic[type]?.Group ?? 0) > 0],
    [TAB.block, SceneData.inBcMap ? 'BcBlockInfo' : 'BlockInfo', true],
    [TAB.special, 'BuildingEspecialView', isOwn && !!Config.BuildingSpecial[type]],
    [TAB.strike, 'DevelopmentStrikeView', !isOwn && DISTRICTS.includes(SceneData.MapType)],
  ] as const;
  const shown = all.filter(([, , isShown]) => isShown);
  const titles = shown.map(([title]) => text(title));
  UpManager.tabView(
    text(TITLE.public),
    titles,
    shown.map(([, view]) => view),
    tab,
    PublicData.building_id,
  );
}
