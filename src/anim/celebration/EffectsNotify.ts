import { atLogout } from '../../core/atLogout.ts';
import { debug } from '../../core/debug.ts';
import { isSame } from '../../core/isSame.ts';
import { ITileAction } from '../../core/shared/mapTypes.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { AffectedShop, ExpectedIncome, GResExpectedIncome3, Received, RequestId } from '../../net/messages.ts';
import { isWaiting } from '../../net/request.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import { EffAddLabel, EffLabelType } from '../widgets/EffAddLabel.ts';
import type { EffectRecord, Given } from './effectViews.ts';
import { IEffectType } from './IEffectType.ts';

interface IncomeNews {
  expected_income_info: ExpectedIncome | null;
}

/** These two come without a name of their own, so only a server that writes JSON sends them. */
interface StaffSkillNews extends IncomeNews {
  staff_id: number;
  skill_id: number;
}

type Handler = (this: EffectsNotify, message: never) => void;

/** What a list of shops shows beside their names. */
const PUBLICIZE = 1;
const PURCHASE = 2;

/** The kind of unlock that the table of open levels gives a row. */
const UNLOCKS_BUILDING = 1;
const UNLOCKS_BUTTON = 4;

const PLACE = ['building_type', 'x', 'y', 'map_type'] as const;

function list<K extends keyof AffectedShop>(shops: readonly AffectedShop[], ...fields: K[]): Pick<AffectedShop, K>[] {
  return shops.map((shop) => Object.fromEntries(fields.map((field) => [field, shop[field]])) as Pick<AffectedShop, K>);
}

function sum(shops: readonly AffectedShop[], field: 'population' | 'population_add'): number {
  return shops.reduce((total, shop) => total + shop[field], 0);
}

function celebrate<Kind extends IEffectType>(kind: Kind, ...given: Given<Kind>): void {
  const own = OWN_DEEDS[kind];
  if (own && (own.requests.some((id) => isWaiting(id)) || own.isKnown(given[0]))) return;
  lumo.EffectManager.startupEffect(kind, ...given);
}

interface OwnDeed {
  requests: readonly RequestId[];
  isKnown: (news: EffectRecord) => boolean;
}

const SEATING: OwnDeed = {
  requests: [
    ConfigProto.PRO_REQ_STAFFSETPOSITION,
    ConfigProto.PRO_REQ_STAFF_POSITION_OFF,
    ConfigProto.PRO_REQ_STAFF_FIRE,
    ConfigProto.GReqShopSupervisorHunting,
    ConfigProto.GReqBuildingPublicDirectorHunting,
  ],
  isKnown: ({ staff_id }) => lumo.StaffData.m_pStaffList[staff_id].position > 0,
};

/** Of somebody's skill; 0 if he lacks it. */
const levelOf = (staff: number, skill: number): number =>
  lumo.StaffData.m_pStaffList[staff]?.skill.find(({ skill_id }) => skill_id === skill)?.level ?? 0;

/**
 * What the player has done himself is celebrated with the answer. Its news know less, and may come before that, long after
 * it or more than once: the models tell whether it is known.
 */
const OWN_DEEDS: { [Kind in IEffectType]?: OwnDeed } = {
  [IEffectType.MainRoleSkillLevelUp]: {
    requests: [ConfigProto.PRO_REQ_ROLE_UPSKILL],
    isKnown: ({ skill_id, new_skill_level }) => lumo.RoleSkillManager.GetSkillLevel(skill_id) >= new_skill_level,
  },
  [IEffectType.MainRoleHonorLevelUp]: {
    requests: [ConfigProto.PRO_REQ_ROLE_UP_HONOR],
    isKnown: ({ new_honor }) => lumo.RoleData.Honor >= new_honor,
  },
  [IEffectType.ShopUpgrade]: {
    requests: [ConfigProto.PRO_REQ_BuildingUpgrade],
    isKnown: ({ building_id, new_level }) => (lumo.ShopData.GetShopData(building_id)?.level ?? 0) >= new_level,
  },
  [IEffectType.ShopChiefSetPosition]: SEATING,
  [IEffectType.ShopChargeSetPosition]: SEATING,
  [IEffectType.PublicOnStaff]: SEATING,
  [IEffectType.UpgradeClanTitle]: {
    requests: [ConfigProto.GReqClanUpgradeTitle],
    isKnown: ({ new_clan_title }) => lumo.ClanInfo.MemberLevel >= new_clan_title,
  },
  [IEffectType.StaffSkillLearn]: {
    requests: [ConfigProto.PRO_REQ_STAFF_SKILL_LEARN],
    isKnown: ({ staff_id, skill_id }) => levelOf(staff_id, skill_id) > 0,
  },
  [IEffectType.StaffSkillTransform]: {
    requests: [ConfigProto.PRO_REQ_STAFF_SKILL_TRANS, ConfigProto.GReqStaffSkillSpecify],
    isKnown: ({ staff_id, new_skill_id }) => levelOf(staff_id, new_skill_id) > 0,
  },
};

type Seating = IEffectType.ShopChiefSetPosition | IEffectType.ShopChargeSetPosition | IEffectType.PublicOnStaff;

/** The same news tell of a post that falls vacant: then there is no `id` to celebrate. */
function celebrateSeating(kind: Seating, id: number, record: object): void {
  const staff = lumo.StaffData.m_pStaffList[id];
  if (staff) celebrate(kind, { ...record, head: staff.head, staff_id: staff.staff_id });
}

/**
 * The server tells of everything that changes the income forecast. Each such message updates the forecast, refreshes the
 * bars and is celebrated.
 */
export class EffectsNotify {
  /** The tool bar keeps them hidden until their celebration has played. */
  static buttonsToCome: string[] = [];
  private static celebratedLevel = 0;
  private static instance: EffectsNotify | null = null;
  private readonly m_pNotifys = new Map<number, Handler>();

  static {
    atLogout(() => {
      this.buttonsToCome = [];
      this.celebratedLevel = 0;
    });
  }

  static getInstance(): EffectsNotify {
    if (!EffectsNotify.instance) {
      EffectsNotify.instance = new EffectsNotify();
      EffectsNotify.instance.register();
    }
    return EffectsNotify.instance;
  }

  register(): void {
    const handlers: [number, Handler][] = [
      [ConfigProto.GResEIRoleVipUp, this.EIRoleVipUpResp],
      [ConfigProto.GResEIRoleSkillUp, this.EIRoleSkillUpResp],
      [ConfigProto.GResEIRoleHonorUp, this.EIRoleHonorUpResp],
      [ConfigProto.GResEIRoleMedalActive, this.EIRoleMedalActiveResp],
      [1203011, this.belatedUpgrade],
      [ConfigProto.GResEIShopAdd, this.EIShopAddResp],
      [ConfigProto.GResEIShopUp, this.EIShopUpResp],
      [ConfigProto.GResEIShopPurchase, this.EIShopPurchaseResp],
      [ConfigProto.GResEIShopPublicize, this.EIShopPublicizeResp],
      [ConfigProto.GResEIShopRemove, this.EIShopRemoveResp],
      [ConfigProto.GResEIPublicAdd, this.EIPublicAddResp],
      [ConfigProto.GResEIPublicRemove, this.EIPublicRemoveResp],
      [ConfigProto.GResEIEnvironmentAdd, this.EIEnvironmentAddResp],
      [ConfigProto.GResEIEnvironmentRemove, this.EIEnvironmentRemoveResp],
      [ConfigProto.GResEIShopRob, this.EIShopRobResp],
      [ConfigProto.GResEIShopRobFightBack, this.EIShopRobFightBackResp],
      [ConfigProto.GResEIClanCreate, this.EIClanCreateResp],
      [ConfigProto.GResEIClanUpgrade, this.EIClanUpgradeResp],
      [ConfigProto.GResEIClanTitleUpgrade, this.EIClanTitleUpgradeResp],
      [ConfigProto.GResEIClanExit, this.EIClanExitResp],
      [ConfigProto.GResEIConsortiumCreate, this.EIConsortiumCreateResp],
      [ConfigProto.GResEIConsortiumUpgrade, this.EIConsortiumUpgradeResp],
      [ConfigProto.GResEIStaffAdjust, this.EIStaffAdjustResp],
      [1235202, this.EIStaffUpgradeResp],
      [ConfigProto.GResEIStaffUpstar, this.EIStaffUpstarResp],
      [1235204, this.EIStaffSkillLearnResp],
      [ConfigProto.GResEIStaffSkillTransform, this.EIStaffSkillTransformResp],
      [1235206, this.EIStaffSkillUpgradeResp],
      [ConfigProto.GResEIStaffCollect, this.EIStaffCollectResp],
      [ConfigProto.GResEIShopChiefSetPosition, this.EIShopChiefSetPositionResp],
      [ConfigProto.GResEIShopChargeSetPosition, this.EIShopChargeSetPositionResp],
      [ConfigProto.GResEIPublicDirectorSetPosition, this.EIPublicDirectorSetPositionResp],
      [ConfigProto.GResExpectedIncome3, this.GResEICommonInfo1],
    ];
    for (const [id, handler] of handlers) this.m_pNotifys.set(id, handler);
  }

  /** Ids that mean nothing here are ignored. */
  nofify(id: number, message: object): void {
    const handler = this.m_pNotifys.get(id);
    if (!handler) return;
    debug('接收到播放特效推送');
    handler.call(this, message as never);
  }

  // ── The forecast ───────────────────────────────────────────────────────────────────────────────────────────────

  /** Takes the new forecast over and has the bars show it; gives both figures as most effects want them. */
  private takeIncome({ expected_income_info }: IncomeNews, needsIncome = false) {
    const shops = lumo.ShopData;
    const old_exp_income = shops.ExpIncome;
    const cur_exp_income = expected_income_info?.expected_income ?? 0;
    if (cur_exp_income > 0 || !needsIncome) {
      shops.ExpIncome = cur_exp_income;
      this.refreshBars();
    }
    return { old_exp_income, cur_exp_income };
  }

  /** The same under the names that the effects of clans use. */
  private takeClanIncome(message: IncomeNews) {
    const { old_exp_income, cur_exp_income } = this.takeIncome(message);
    return { old_expected_income: old_exp_income, expected_income: cur_exp_income };
  }

  private refreshBars(): void {
    notify(lumo.MenuCommand.UPDATEINFO);
    notify(lumo.ToolBarCommand.UpdateToolBarTaskInfo);
  }

  /** Lists the bonuses that changed, and the rise of the income behind them. */
  GResEICommonInfo1(message: GResExpectedIncome3): void {
    debug('预收入反馈新', message);
    const shops = lumo.ShopData;
    const [before, now] = [shops.ExpIncome, message.expected_income];
    EffAddLabel.removeEffect();
    for (const { type, value } of message.items) {
      const text = lumo.Language.getLanguage((value ? 8030000 : 8040000) + type);
      // The texts have the "+" in them, but a bonus may fall.
      EffAddLabel.AddMessage(lumo.Utils.stringFormat(text, `${value / 10}%`).replace('+-', '-'));
    }
    if (now > before && now > 0) {
      EffAddLabel.AddMessage(`${before}+${now - before}`, EffLabelType.Income);
      // The bar still shows the old figure: it rises when the label has told of it.
      if (EffAddLabel.isRunning) notify(lumo.MenuCommand.UPDATEINFO);
    } else if (now > 0) {
      shops.ExpIncome = now;
      this.refreshBars();
    }
    EffAddLabel.startEffect();
    shops.ExpIncome = now;
  }

  // ── Role and company ───────────────────────────────────────────────────────────────────────────────────────────

  EIRoleVipUpResp(message: Received[1235002]): void {
    const { old_vip_level, new_vip_level } = message;
    celebrate(IEffectType.VipLevelUp, { old_vip_level, new_vip_level, ...this.takeIncome(message, true) });
  }

  EIRoleSkillUpResp(message: Received[1235003]): void {
    const { skill_id, old_skill_level, new_skill_level } = message;
    const record = { skill_id, old_skill_level, new_skill_level, ...this.takeIncome(message, true) };
    celebrate(IEffectType.MainRoleSkillLevelUp, record);
  }

  EIRoleHonorUpResp(message: Received[1235004]): void {
    const { old_honor, new_honor } = message;
    celebrate(IEffectType.MainRoleHonorLevelUp, { old_honor, new_honor, ...this.takeIncome(message, true) });
  }

  EIRoleMedalActiveResp({ role_medal }: Received[1202014]): void {
    if (!role_medal) return;
    const { medal_id } = role_medal;
    const role = lumo.RoleData;
    // Said once more.
    if (role.RoleMedals.some((medal) => isSame(medal, role_medal))) return;
    const isKnown = role.RoleMedals.some((medal) => medal.medal_id === medal_id);
    role.RoleMedals = isKnown
      ? role.RoleMedals.map((medal) => (medal.medal_id === medal_id ? role_medal : medal))
      : [...role.RoleMedals, role_medal];
    const position = lumo.ApplicationMediator.app().topLevel.numChildren;
    celebrate(IEffectType.MainRoleMedalActive, { medal_id }, position);
  }

  /** The company has reached its new level: the celebration, the new chapter, and what the level opens. */
  CompanyUpgradeResp(message: Received[1203011]): void {
    EffectsNotify.celebratedLevel = lumo.RoleData.CompanyLevel;
    lumo.UpManager.close(false);
    celebrate(IEffectType.CompanyUpgrade, message);
    EffectsNotify.ChapterAnimation();
    this.NpcBuildingUnLock();
  }

  /** Nobody waited for this answer any more, so nobody has raised the level; or it is said once more. */
  private belatedUpgrade(message: Received[1203011]): void {
    lumo.RoleData.updateRoleData(() => {
      this.refreshBars();
      if (lumo.RoleData.CompanyLevel > EffectsNotify.celebratedLevel) this.CompanyUpgradeResp(message);
    });
  }

  /** With `isFirst` only the very first chapter is played. */
  static ChapterAnimation(isFirst = false, callback: (() => unknown) | null = null): void {
    const chapter = lumo.Config.ChapterAnimation[lumo.RoleData.CompanyLevel];
    if (!chapter || (isFirst && Number(chapter.Index) !== 1)) return;
    celebrate(IEffectType.ChapterAnimation, { index: chapter.Index, callback, isFirst });
  }

  NpcBuildingUnLock(): void {
    const level = lumo.RoleData.CompanyLevel;
    for (const row of Object.values(lumo.Config.FunctionLimit)) {
      if (Number(row.CompanyLevel) !== level) continue;
      if (Number(row.Type) === UNLOCKS_BUILDING) {
        notify(lumo.MapCommand.MAP_TILE_ACTION, { act: ITileAction.REFRESH });
      } else if (Number(row.Type) === UNLOCKS_BUTTON) {
        EffectsNotify.buttonsToCome.push(String(row.FuncName));
        celebrate(IEffectType.FunctionUnLock, row);
      }
    }
  }

  EIDepartmentUpResp(type: number, new_level: number, callback: (() => unknown) | null = null): void {
    celebrate(IEffectType.DepartmentUpgrade, { type, new_level, callback });
  }

  EIBourseTitleUpgradeResp({ titleLv }: { titleLv: number }): void {
    celebrate(IEffectType.UpgradeBourseTitle, { titleLv });
  }

  StartEffectComposite(item_id: number, is_success: boolean, building_type: number): void {
    celebrate(IEffectType.DevelopmentComposite, { item_id, is_success, building_type });
  }

  // ── Shops and other buildings ──────────────────────────────────────────────────────────────────────────────────

  EIShopAddResp(message: Received[1235101]): void {
    const { building_id, building_type, affected_shops } = message;
    const shop_list = affected_shops.map((shop) => ({
      ...list([shop], ...PLACE, 'industry_addition_old')[0],
      industry_addition_add: shop.industry_addition_new - shop.industry_addition_old,
    }));
    const record = { building_id, building_type, ...this.takeIncome(message), shop_list };
    celebrate(IEffectType.ShopBuilding, record);
  }

  EIShopUpResp(message: Received[1235102]): void {
    const { building_id, building_type, new_level } = message;
    const record = { ...this.takeIncome(message), building_id, building_type, type: building_type, new_level };
    celebrate(IEffectType.ShopUpgrade, record);
    this.updateBoards();
  }

  private updateBoards(): void {
    notify(lumo.MapCommand.MAP_Update_Board);
  }

  EIShopPurchaseResp(message: Received[1235103]): void {
    const sort_type = PURCHASE;
    const shops = list(message.affected_shops, ...PLACE, 'expected_income');
    const shop_list = shops.map((shop) => ({ sort_type, ...shop }));
    celebrate(IEffectType.ShopPurchase, { ...this.takeIncome(message), sort_type, shop_list });
  }

  EIShopPublicizeResp(message: Received[1235104]): void {
    const sort_type = PUBLICIZE;
    const fields = [...PLACE, 'building_id', 'old_popularity_level', 'new_popularity_level'] as const;
    const shop_list = list(message.affected_shops, ...fields).map((shop) => ({ sort_type, ...shop }));
    celebrate(IEffectType.ShopPublicize, { ...this.takeIncome(message), sort_type, shop_list });
  }

  EIShopRemoveResp(message: Received[1235105]): void {
    const shops = list(message.affected_shops, ...PLACE, 'remove_type', 'expected_income_reduce');
    lumo.Utils.sortMap(shops, 'remove_type');
    const { remove_event } = message;
    this.celebrateRemoval(IEffectType.ShopRemove, { classify_type: BuildingType.Shop, remove_event }, message, shops);
  }

  EIPublicAddResp(message: Received[1235106]): void {
    const { building_id, building_type, affected_shops } = message;
    celebrate(IEffectType.PublicBuilding, {
      building_id,
      building_type,
      ...this.takeIncome(message),
      count_add: sum(affected_shops, 'population_add'),
      shop_list: list(affected_shops, ...PLACE, 'population_old', 'population_add'),
    });
  }

  EIPublicRemoveResp(message: Received[1235107]): void {
    const shops = list(message.affected_shops, ...PLACE, 'population_reduce');
    const { remove_event } = message;
    this.celebrateRemoval(
      IEffectType.PublicRemove,
      { classify_type: BuildingType.Public, remove_event },
      message,
      shops,
    );
  }

  /** Where nothing else is affected there is nothing to show. */
  private celebrateRemoval(
    kind: IEffectType.ShopRemove | IEffectType.PublicRemove | IEffectType.EnvironmentRemove,
    removal: { classify_type: BuildingType; remove_event?: number },
    message: IncomeNews,
    shops: readonly object[],
  ): void {
    const incomes = this.takeIncome(message);
    if (!shops.length) return;
    const { classify_type } = removal;
    celebrate(kind, { ...removal, ...incomes, shop_list: shops.map((shop) => ({ classify_type, ...shop })) });
  }

  EIEnvironmentAddResp(message: Received[1235108]): void {
    const { building_type, map_type, x, y, envirs, affected_shops } = message;
    celebrate(IEffectType.EnvironmentBuilding, {
      building_type,
      map_type,
      x,
      y,
      ...this.takeIncome(message),
      env_list: envirs.map(({ building_type: type, num }) => ({ building_type: type, num })),
      shop_list: affected_shops.map((shop) => ({
        ...list([shop], ...PLACE, 'environment_addition_old')[0],
        // The rise, in spite of its name.
        environment_addition_new: shop.environment_addition_new - shop.environment_addition_old,
      })),
    });
  }

  EIEnvironmentRemoveResp(message: Received[1235109]): void {
    const shops = list(message.affected_shops, ...PLACE, 'environment_addition_reduce');
    this.celebrateRemoval(IEffectType.EnvironmentRemove, { classify_type: BuildingType.Environment }, message, shops);
  }

  EIShopRobResp(message: Received[1235110]): void {
    const { affected_shops } = message;
    celebrate(IEffectType.ShopRob, {
      ...this.takeIncome(message),
      shop_list: list(affected_shops, ...PLACE, 'population'),
      count_shop: affected_shops.length,
      count_add: sum(affected_shops, 'population'),
    });
  }

  EIShopRobFightBackResp(message: Received[1235111]): void {
    const { population, building_id } = message;
    celebrate(IEffectType.ShopRobFightBack, { ...this.takeIncome(message), count_add: population, building_id });
  }

  // ── Clan and consortium ────────────────────────────────────────────────────────────────────────────────────────

  /** Celebrated by the clan module, as soon as the clan can be shown. */
  EIClanCreateResp(message: Received[1235301]): void {
    lumo.ClanMudule.Init_Data = this.takeClanIncome(message);
    lumo.ClanMudule.celebrateFounding();
  }

  EIClanUpgradeResp(message: Received[1235302]): void {
    const { new_clan_level } = message;
    celebrate(IEffectType.UpgradeClan, { ...this.takeClanIncome(message), new_clan_level });
  }

  EIClanTitleUpgradeResp(message: Received[1235303]): void {
    const { new_clan_title } = message;
    celebrate(IEffectType.UpgradeClanTitle, { ...this.takeClanIncome(message), new_clan_title });
  }

  EIClanExitResp(message: Received[1235305]): void {
    const { clan_title, clan_level, clan_position, landmark_addition } = message;
    const clan = { clan_title, clan_level, clan_position, landmark_addition };
    celebrate(IEffectType.ClanExit, { ...this.takeClanIncome(message), ...clan });
  }

  EIConsortiumCreateResp(message: Received[1235306]): void {
    celebrate(IEffectType.Consortium, { ...this.takeClanIncome(message), view_type: 1 });
  }

  EIConsortiumUpgradeResp(message: Received[1235307]): void {
    const { new_consortium_level } = message;
    celebrate(IEffectType.Consortium, { ...this.takeClanIncome(message), new_consortium_level, view_type: 2 });
  }

  EIClanUpgradeSkill(upgrade_tab: { skill_level: number; type: number; original_level: number }): void {
    celebrate(IEffectType.UpgradeClanSkill, { upgrade_tab });
  }

  // ── Staff ──────────────────────────────────────────────────────────────────────────────────────────────────────

  EIStaffAdjustResp(message: Received[1235201]): void {
    const { affected_shops } = message;
    celebrate(IEffectType.StaffAdjust, { ...this.takeIncome(message), affected_shops });
  }

  /** The views that train staff show the result themselves. */
  EIStaffUpgradeResp(_message: object): void {}

  EIStaffUpstarResp(_message: object): void {}

  EIStaffSkillLearnResp(message: StaffSkillNews): void {
    debug('收到员工技能学习预收入信息');
    const { staff_id, skill_id } = message;
    const record = { ...this.takeIncome(message), staff_id, skill_id, is_pre_income: true };
    celebrate(IEffectType.StaffSkillLearn, record);
  }

  EIStaffSkillTransformResp(message: Received[1235205]): void {
    const { staff_id, old_skill_id, new_skill_id } = message;
    const record = { ...this.takeIncome(message), staff_id, old_skill_id, new_skill_id, is_pre_income: true };
    celebrate(IEffectType.StaffSkillTransform, record);
  }

  EIStaffSkillUpgradeResp(message: StaffSkillNews & { new_skill_level: number }): void {
    debug('收到员工技能升级预收入信息');
    const { staff_id, skill_id, new_skill_level: skill_level } = message;
    const record = { ...this.takeIncome(message), staff_id, skill_id, skill_level, is_pre_income: true };
    celebrate(IEffectType.StaffSkillUpgrade, record);
  }

  EIStaffCollectResp(message: Received[1235207]): void {
    const [old_stars, add_stars] = [[...message.old_stars], [...message.add_stars]];
    celebrate(IEffectType.StaffCollect, { ...this.takeIncome(message), old_stars, add_stars });
  }

  EIShopChiefSetPositionResp(message: Received[1235208]): void {
    const { building_id, chief_old, chief_new } = message;
    const record = { ...this.takeIncome(message), building_id, chief_old, chief_new };
    celebrateSeating(IEffectType.ShopChiefSetPosition, chief_new, record);
    this.updateBoards();
  }

  EIShopChargeSetPositionResp(message: Received[1235209]): void {
    const { charge_staff_id, charge_skill_addition_old, charge_skill_addition_new } = message;
    const charge = { charge_staff_id, charge_skill_addition_old, charge_skill_addition_new };
    const record = { ...this.takeIncome(message), ...charge };
    const isSeated = charge_skill_addition_new > charge_skill_addition_old;
    celebrateSeating(IEffectType.ShopChargeSetPosition, isSeated ? charge_staff_id : 0, record);
    this.updateBoards();
  }

  EIPublicDirectorSetPositionResp(message: Received[1235210]): void {
    const { director_staff_id, affected_shops } = message;
    const { Language, Utils } = lumo;
    const line = ({ population_old, population_add }: { population_old: number; population_add: number }) => ({
      text1: Language.getLanguage(729207),
      text2: Utils.ConvertNumberCommon(population_old),
      text3: Utils.stringFormat(Language.getLanguage(729225), Utils.ConvertNumberCommon(population_add)),
    });
    const shops = list(affected_shops, ...PLACE, 'population_old', 'population_add');
    const record = {
      director_staff_id,
      ...this.takeIncome(message),
      count_add: sum(affected_shops, 'population_add'),
      shop_list: shops.map((shop) => ({ ...shop, addtions: [line(shop)] })),
    };
    celebrateSeating(IEffectType.PublicOnStaff, record.count_add > 0 ? director_staff_id : 0, record);
  }
}
