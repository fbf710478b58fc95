import { IEffectType } from '../../../anim/celebration/IEffectType.ts';
import { notify, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { letGo } from '../../../net/holds.ts';
import type { GResBuildingPublicDirectorHunting, Staff } from '../../../net/messages.ts';
import { isWaiting, request } from '../../../net/request.ts';
import type { StaffModel } from '../../../staff/model/StaffModel.ts';
import type { GPanel } from '../../../ui/panel/GPanel.ts';
import { OFFICER_TAB } from '../tabs.ts';

const TEXT = { seated: 599551, staffRoom: 8030004 };

const PLAIN_WINDOW = 'PublicBuildingInfoPanel_PublicBuildingOfficer_BlockInfo';
const COMPANY_WINDOWS = [
  'CompanyBuildingInfoPanel_CompanyBuildingOfficer_BlockInfo',
  'CompanyBuildingInfoPanel_CompanyHeadquartersOfficer_BlockInfo',
];

/** How a director comes to his post, and where the player finds himself afterwards. Asked through `PublicData`. */
export class DirectorSeating {
  /** The records change at once, and change back should the server not agree. */
  static seat(staffId: number, position: number, buildingId: number): void {
    const { ConfigBuildingPublic, PublicData, StaffData, StaffSeating } = lumo;
    const [building, record] = [PublicData.GetShopData(buildingId), StaffData.staff_list[staffId]];
    if (!building || !record) return;
    const { building_id, building_type } = building;
    // The list has moved up by now: a second tap would put the next candidate in his place.
    if (isWaiting(ConfigProto.PRO_REQ_STAFFSETPOSITION, { position, building_id })) return;
    const holder = StaffData.GetPublicStaffInfo(building_id, position);
    const displaced = holder && holder !== record ? [holder] : [];
    const housesStaff = ConfigBuildingPublic.housesStaff(building_type);
    const roomBefore = housesStaff ? ConfigBuildingPublic.GetCompanyBuildingAddition() : 0;
    const postPanel = lumo.UpManager.CurrentPanel;
    const show = (): void => {
      StaffData.UpdateStaffInfo(record);
      PublicData.RefreshPublicDirectorNum(building_id);
      notify(lumo.PublicCommand.Refresh_PublicBuildingInfo, undefined);
      notify(lumo.DepartmentCommand.refresh_DepartmentStallPanel);
    };
    const callback = (): void => {
      letGo('coins');
      if (returnToPosts(postPanel, [PLAIN_WINDOW, ...COMPANY_WINDOWS]) && roomBefore) tellOfRoom(roomBefore);
    };

    request(
      ConfigProto.PRO_REQ_STAFFSETPOSITION,
      { staff_id: staffId, position, building_id, building_type },
      {
        change() {
          const bringBack = StaffSeating.place(displaced, lumo.StaffPost.IDLE);
          const unseat = StaffSeating.place([record], position, building);
          show();
          return () => {
            unseat();
            bringBack();
            show();
          };
        },
        answered() {
          for (const former of displaced) StaffSeating.free(former);
          lumo.MessageTip.AddMessageInfo2Tag(TEXT.seated);
          lumo.MainTaskModule.CurrCheckKeyType('publicDirectorNum');
          lumo.EffectManager.startupEffect(IEffectType.PublicOnStaff, { ...record.copyData(), callback });
        },
        reads: StaffSeating.reads,
      },
    );
  }

  /** One hunt at a time, be it for a director or a supervisor. The purse stands still until its outcome has played. */
  static hunt(position: number, buildingId: number, gold: number): void {
    const { PublicData } = lumo;
    if (PublicData.isHunting) return;
    const postPanel = lumo.UpManager.CurrentPanel;
    request(
      ConfigProto.GReqBuildingPublicDirectorHunting,
      { position, building_public_id: buildingId },
      {
        hold: ['coins'],
        change() {
          Object.assign(lumo.DepartmentData, { position, building_id: buildingId });
          PublicData.NeedGold = gold;
          return () => {};
        },
        answered: (answer) => PublicData.GResBuildingPublicDirectorHunting(answer, postPanel),
        reads: () => [lumo.StaffModule.loadRoster(), lumo.GameData.reload(ConfigProto.PRO_REQ_PUBLICLIST)],
      },
    );
  }

  static takeHunt(
    { accumulate_hunting_account, staff }: GResBuildingPublicDirectorHunting,
    postPanel: GPanel | null,
  ): void {
    const { DepartmentData, PublicData } = lumo;
    lumo.ShopData.setBuildingHuntingCount(
      DepartmentData.building_id,
      DepartmentData.position,
      accumulate_hunting_account,
    );
    const gold = PublicData.NeedGold;
    const found = staff?.head ? takeOn(staff) : null;
    const callback = (): void => {
      letGo('coins');
      if (found) returnToPosts(postPanel, [PLAIN_WINDOW]);
      else DepartmentData.tellOfRebate(gold);
    };
    lumo.EffectManager.startupEffect(IEffectType.PublicOnStaffHunting, { ...found, staff: !!found, callback });
  }
}

function takeOn(entry: Staff): StaffModel {
  const { MainTaskModule, StaffData } = lumo;
  StaffData.addCollectData(entry.head);
  for (const holder of StaffData.getPublicStaffList(entry.building_id)) {
    // News may have told of the newcomer already.
    if (holder.position !== entry.position || holder.staff_id === entry.staff_id) continue;
    lumo.StaffSeating.free(holder);
    StaffData.UpdateStaffInfo(holder);
  }
  const record = lumo.StaffModel.loadData(entry);
  StaffData.AddToStaffList(record);
  lumo.PublicData.RefreshPublicDirectorNum(entry.building_id);
  MainTaskModule.CurrCheckKeyType('publicDirectorNum');
  MainTaskModule.CurrCheckKeyType('shopTrafficNum');
  return record;
}

/**
 * Leaves the post panel, unless the player has done so himself. One of these windows below it shows its posts, and the
 * answer is true; any other view is left too.
 */
function returnToPosts(postPanel: GPanel | null, windows: readonly string[]): boolean {
  const { UpManager } = lumo;
  if (!postPanel || UpManager.CurrentPanel !== postPanel) {
    notify(lumo.PublicCommand.Refresh_PublicBuildingInfo, undefined);
    return false;
  }
  UpManager.history(false);
  const below = UpManager.CurrentPanel;
  if (below instanceof lumo.PopTabView && windows.includes(below.name)) {
    below.selectTab(OFFICER_TAB);
    return true;
  }
  if (below) UpManager.history(false);
  return false;
}

function tellOfRoom(before: number): void {
  lumo.EffAddLabel.AddMessage(text(TEXT.staffRoom, lumo.ConfigBuildingPublic.GetCompanyBuildingAddition() - before));
  lumo.EffAddLabel.startEffect();
}
