import { Config } from '../../core/tables/Config.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { StaffModel } from '../../staff/model/StaffModel.ts';
import { SalesAdditionType as Source } from '../model/enums.ts';
import type { ShopRecord } from '../model/records.ts';

type Way = (shop: ShopRecord) => void;

const TEXT = { noClan: 11022, tooUnknown: 508794 };
const CARS_TAB = 2;
const BOURSE_TAB = { titles: 2, listing: 3 };

const inClan =
  (go: () => void): Way =>
  () =>
    lumo.ClanInfo.ClanId ? go() : lumo.MessageTip.AddMessageError2Tag(TEXT.noClan);

/** Without a keeper the way leads to where one is named. */
const withKeeper =
  (go: (keeper: StaffModel) => void): Way =>
  ({ building_id }) => {
    const keeper = lumo.StaffData.GetShopkeeperData(building_id);
    if (keeper) go(lumo.StaffData.staff_list[keeper.staff_id] ?? keeper);
    else notify(lumo.ShopCommand.shop_staff_panel);
  };

const toCars = (): void => notify(lumo.RoleCommand.ROLE_INFO, CARS_TAB);
const toOfficials = (): void => notify(lumo.OfficialCommand.OFFICIAL_HALL);
const toListing = (): void => notify(lumo.BourseCommand.BourseCenter, BOURSE_TAB.listing);

/** Where the player can do something about each source. */
export const waysToRaise: Partial<Record<Source, Way>> = {
  [Source.SAT_ROLE_HONOR]: () => notify(lumo.RoleCommand.ROLE_INFO),
  [Source.SAT_ROLE_CAR]: toCars,
  [Source.SAT_ROLE_LUXURY_CAR]: toCars,
  [Source.SAT_ROLE_MADEL]: () => notify(lumo.RoleCommand.ROLE_MEDAl),
  [Source.SAT_VIP_LEVEL]: () => notify(lumo.RoleCommand.ROLE_VIP),
  [Source.SAT_ROLE_PRIVILEGE]: () => notify(lumo.RoleCommand.ROLE_PRIVILEGE),
  [Source.SAT_ANSWER]: () => notify(lumo.RoleCommand.RoleTitleList),
  [Source.SAT_DEPARTMENT_LEVEL]: () => notify(lumo.CompanyCommand.COMPANY, { select: 0 }),
  [Source.SAT_CPMPANY_LEVEL]: () => notify(lumo.CompanyCommand.COMPANY),
  [Source.SAT_STAFF_COLLECT]: () => notify(lumo.StaffCommand.STAFF_COLLECT),
  [Source.SAT_GROUP_LEVEL]: inClan(() => lumo.ClanMudule.CheckJoinClan()),
  [Source.SAT_GROUP_HONOR]: inClan(() => notify(lumo.ClanCommand.HeadUpgradeView)),
  [Source.SAT_LANDMARK_CONTROL]: inClan(() => notify(lumo.ClanCommand.ClanLandmarkView)),
  [Source.SAT_FAMILY_LAVEL]() {
    lumo.ConsortiumModule.open_view = true;
    lumo.ConsortiumModule.GReqConsortiumInfoData();
  },
  [Source.SAT_INDUSTRY_REPRESENT]: toOfficials,
  [Source.SAT_AREA_PEPRESENT]: toOfficials,
  [Source.SAT_INDUSTRY_POSITION]: toOfficials,
  [Source.SAT_SHOP_LEVEL]: () => notify(lumo.ShopCommand.shop_upgrade_view, { index: 0 }),
  [Source.SAT_SHOPKEPPER_LEVEL]: withKeeper((keeper) => notify(lumo.StaffCommand.STAFF_TRAIN_UP, { list: [keeper] })),
  [Source.SAT_SHOPKEPPER_STAR]: withKeeper((keeper) => notify(lumo.StaffCommand.STAFF_INFO, keeper)),
  [Source.SAT_SHOPKEPPER_SKILL]: withKeeper((info) => {
    const { STAFF_SKILL_LEARN, STAFF_SKILL_UP } = lumo.StaffCommand;
    const canLearn = Number(Config.StaffSystem.Learn_Skill_Open?.Value) === 1;
    notify(canLearn ? STAFF_SKILL_LEARN : STAFF_SKILL_UP, { info, order_skill: 0 });
  }),
  [Source.SAT_CHARGE_SKILL](shop) {
    const { MessageTip, ShopCommand, ShopData } = lumo;
    if (ShopData.IsCanUpgrade(shop)) MessageTip.AddMessageError(text(TEXT.tooUnknown, ShopData.upgradePopularityLevel));
    else notify(ShopCommand.shop_upgrade_view, { index: 1 });
  },
  [Source.SAT_STAFF_LEVEL]({ building_id }) {
    const list = lumo.StaffData.GetBuildStaffList(building_id, false);
    if (list.length) notify(lumo.StaffCommand.STAFF_TRAIN_UP, { list });
    else notify(lumo.ShopCommand.shop_staff_panel);
  },
  [Source.SAT_BOURSE_COMPANY]: toListing,
  [Source.SAT_BOURSE_PLATESHOP]: toListing,
  [Source.SAT_BOURSE_TRADETITLE]: () => notify(lumo.BourseCommand.BourseCenter, BOURSE_TAB.titles),
};
