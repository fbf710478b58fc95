import type { LumoWidgets } from '../../lumo.generated.ts';
import { lumo } from '../../lumo.ts';
import { IEffectType } from './IEffectType.ts';

// oxlint-disable-next-line no-explicit-any -- the records of the effects have nothing in common.
export type EffectRecord = any;

/** How the celebration of a kind is made. */
interface EffectView {
  /** The class, by its registered name. */
  view: keyof LumoWidgets;
  /** What its constructor is given. */
  argument?: (record: EffectRecord) => unknown;
  /** Written into the record before the view gets it. */
  adds?: object;
  /** Called right after it is made. */
  first?: string;
  /** Whether the open panel is refreshed after it. */
  refresh?: boolean;
  /** Nobody has asked for it, or nothing else tells whom he has paid for: it is seen wherever he has gone meanwhile. */
  bringsNews?: true;
  /** Waits to be claimed, once. The server may tell of it again meanwhile. */
  once?: true;
}

/** Kinds that are missing here are announced, but have nothing to show. */
const views = {
  [IEffectType.CommonTextEffect]: { view: 'EffectCommonText' },
  [IEffectType.BankMultiple]: { view: 'BankMultiple' },
  [IEffectType.MainRoleSkillLevelUp]: { view: 'EffectRoleSkillPreIncome' },
  [IEffectType.MainRoleHonorLevelUp]: { view: 'EffectMainRoleHonor' },
  [IEffectType.MainRoleMedalActive]: { view: 'EffectRoleMedal' },
  [IEffectType.MainRoleSkillLearn]: { view: 'EffectRoleSkillLearn' },
  [IEffectType.MainRolePrivilegeCard]: { view: 'EffectRolePrivilegeCard' },
  [IEffectType.EmploySec]: { view: 'EffectEmploySec', bringsNews: true },
  [IEffectType.ShopUpgrade]: { view: 'EffectShopUpgrade', refresh: false },
  [IEffectType.ShopChiefSetPosition]: { view: 'EffectSetPosition', argument: () => lumo.Language.getLanguage(508799) },
  [IEffectType.ShopChargeSetPosition]: { view: 'EffectSetPosition', argument: () => lumo.Language.getLanguage(599411) },
  [IEffectType.ShopChiefHuntingPostion]: { view: 'EffectSetPosition1' },
  [IEffectType.PublicOnStaff]: { view: 'EffectSetPosition', argument: () => lumo.Language.getLanguage(599411) },
  [IEffectType.PublicOnStaffHunting]: { view: 'EffectSetPosition1' },
  [IEffectType.DevelopmentResearch]: { view: 'EffectResearch' },
  [IEffectType.DevelopmentComposite]: { view: 'EffectDevelopComposite' },
  [IEffectType.CompanyUpgrade]: { view: 'EffectCompanyUpgrade', bringsNews: true },
  [IEffectType.ChapterAnimation]: { view: 'EffectChapterAnimation', bringsNews: true },
  [IEffectType.CreateClan]: { view: 'EffectCreateClan' },
  [IEffectType.UpgradeClanTitle]: { view: 'EffectUpgradeClanTitle' },
  [IEffectType.UpgradeClanSkill]: { view: 'EffectClanSkillUpgrade' },
  [IEffectType.ClanZoneUpgrade]: { view: 'EffectClanZoneUpGrade' },
  [IEffectType.ClanAreanSearch]: { view: 'EffectClanAreanSearch' },
  [IEffectType.ClanAreanResult]: { view: 'EffectClanAreanResult' },
  [IEffectType.StaffHire]: { view: 'EffectStaffHire', bringsNews: true },
  [IEffectType.StaffUpStar]: { view: 'EffectStaffStarUp' },
  [IEffectType.StaffSkillLearn]: {
    view: 'EffectStaffSkillLearn',
    adds: { is_success: true },
  },
  [IEffectType.StaffSkillTransform]: { view: 'EffectStaffSkillTrans' },
  [IEffectType.StaffSkillUpgrade]: {
    view: 'EffectStaffSkillUp',
    adds: { is_success: true },
  },
  [IEffectType.StaffLevelUp]: { view: 'EffectStaffUpgrade' },
  [IEffectType.StaffSkillLearnFail]: {
    view: 'EffectStaffSkillLearn',
    adds: { is_success: false },
  },
  [IEffectType.StaffSkillUpgradeFail]: {
    view: 'EffectStaffSkillUp',
    adds: { is_success: false },
  },
  [IEffectType.StaffStarUpBatch]: { view: 'EffectStaffStarUpBatch' },
  [IEffectType.DepartmentUpgrade]: { view: 'EffectDepartmentUpgrade' },
  [IEffectType.DepartmentStaffPosition]: {
    view: 'EffectSetPosition',
    argument: () => lumo.Language.getLanguage(603110),
  },
  [IEffectType.FunctionUnLock]: { view: 'EffectFunctionUnLock', bringsNews: true },
  [IEffectType.HeadhuntingPoach]: { view: 'EffectHeadhuntingPoach', bringsNews: true },
  [IEffectType.StockBuy]: { view: 'EffectStockBuy' },
  [IEffectType.TaskFinish]: { view: 'EffectTaskFinish' },
  [IEffectType.ExpIncome]: { view: 'EffectExpIncome', refresh: false, bringsNews: true },
  [IEffectType.CardCompound]: { view: 'EffectRoleCardCompound' },
  [IEffectType.CardCompose]: { view: 'EffectRoleCardCompose' },
  [IEffectType.CrossWarSearch]: { view: 'EffectCrossWarSearch' },
  [IEffectType.UpgradeBourseTitle]: { view: 'EffectUpgradeBourseTitle' },
  [IEffectType.BlackMarketUpgrade]: { view: 'BlackMarketUpgrade' },
  [IEffectType.HallowmasGhost]: { view: 'HallowmasGhost' },
  [IEffectType.HallowmasWitch]: { view: 'HallowmasWitch', argument: (record) => record.meet_time },
  [IEffectType.ExpeditionDice]: { view: 'EffectDice' },
  [IEffectType.BuildingGift]: {
    view: 'EffectBuildingGift',
    argument: (record) => record.block_data.buildings[0].building_type,
  },
  [IEffectType.NewYearCountDown]: { view: 'EffNewYearCountDown', once: true, bringsNews: true },
  [IEffectType.LoginRedPack]: { view: 'EffectLoginRedPack', once: true, bringsNews: true },
  [IEffectType.GodOfWealth]: { view: 'EffectGodOfWealth', argument: (record) => record.meet_time },
  [IEffectType.FertilizeTree]: { view: 'EffectFertilizeTree' },
  [IEffectType.WaterTree]: { view: 'EffectWaterTree' },
  [IEffectType.IslandSecretaryUpgrade]: { view: 'EffectIslandSecretaryUpgrade', refresh: false },
  [IEffectType.RichRedPacketShow]: { view: 'EffectRichRedPacket' },
  [IEffectType.IslandSecretaryEmploy]: { view: 'EffectIslandEmploySecretary' },
  [IEffectType.FamousBanquetFireworks]: { view: 'EffectFamousBanquetFireworks', argument: (record) => record },
  [IEffectType.FBRedPacket_Show]: { view: 'EffectFBRedPacket', first: 'showRedPack' },
  [IEffectType.FBRedPacket_Open]: { view: 'EffectFBRedPacket', first: 'openRedPack' },
} satisfies Partial<Record<IEffectType, EffectView>>;

export const effectViews: Partial<Record<IEffectType, EffectView>> = views;

type Views = typeof views;
type Read<Entry extends EffectView> = LumoWidgets[Entry['view']]['prototype'] extends { m_pViewData: infer Result }
  ? Entry extends { adds: infer Added }
    ? Omit<Result, keyof Added>
    : Result
  : never;

/** What the scene of a kind reads; where it may be one of several, what each of them reads. */
type RecordOf<Kind> = (Kind extends keyof Views ? (record: Read<Views[Kind]>) => void : never) extends (
  record: infer Result,
) => void
  ? Result
  : never;

/** What a starter hands over with the kind. */
export type Given<Kind extends IEffectType> =
  null extends RecordOf<Kind>
    ? [record?: RecordOf<Kind>, layerPosition?: number]
    : [record: RecordOf<Kind>, layerPosition?: number];
