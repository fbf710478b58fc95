import { lumo } from '../../lumo.ts';
import { TaskData } from '../TaskData.ts';
import { TaskKey } from '../TaskKey.ts';
import { ArrowPos, GuideType, GuideUI } from './guideTypes.ts';
import { GuideStepMaker } from './table/GuideStepMaker.ts';
import type { GuideRow } from './table/rows.ts';

type Target = Pick<GuideRow, 'Key' | 'Param' | 'ArrowPos'>;

/**
 * The pages on which a task is done, by what it counts, and the control that comes next there. Where none is named, the
 * page chooses it.
 */
const PAGES: Partial<Record<string, Partial<Record<GuideUI, Target>>>> = {
  [TaskKey.departmentLevel]: {
    [GuideUI.DepartmentUpgradeLeft]: {},
    [GuideUI.DepartmentUpgrade]: {},
    [GuideUI.DepartmentStaffPanel]: {},
  },
  [TaskKey.dividend]: { [GuideUI.CompanyDividendPanel]: { Key: 'm_pDoBtn' } },
  [TaskKey.purchase]: {
    [GuideUI.ShopList]: { Key: 'm_pPurchaseBtn' },
    [GuideUI.ShopPurchase]: {},
    [GuideUI.ShopPublicizeChoose]: {},
  },
  [TaskKey.roleHonor]: { [GuideUI.RoleInfo]: { Key: 'btnUpgrade' } },
  [TaskKey.roleSkillLevelNum]: { [GuideUI.RoleSkill]: {} },
  // To rise, a shop needs staff and fame, and its supervisors need stars and levels.
  [TaskKey.shopLevelNum]: {
    [GuideUI.StaffAdjust]: {},
    [GuideUI.ShopPublicize]: {},
    [GuideUI.ShopPublicizeChoose]: {},
    [GuideUI.StaffStarUpgrade]: {},
    [GuideUI.StaffTrainUp]: {},
  },
  [TaskKey.shopNum]: {
    [GuideUI.BlockBuy]: { Key: 'BtnBuy' },
    [GuideUI.BlockInfo]: { Key: 'BtnBuild', ArrowPos: ArrowPos.RIGHT },
    [GuideUI.BlockLayout]: { Param: 0 },
    // A loan, for want of cash.
    [GuideUI.BankPledgeLoan]: {},
    [GuideUI.PledgeShop]: {},
  },
  [TaskKey.staffStar]: { [GuideUI.StaffStarUpgrade]: { Key: 'Btn_SilverUp' } },
};

const keyOfTask = (): string => lumo.ConfigTaskNew.getConfigByTaskId(TaskData.CurrTaskGuidanceId)?.Key ?? '';
const step = (more: Omit<GuideRow, 'Id' | 'Step'>): GuideRow => ({
  Id: TaskData.CurrTaskGuidanceId,
  Step: 0,
  ...more,
});

/** How a guide goes on in a page that none of its own steps speaks of, if its task is done there. */
export function lastStepIn(page: GuideUI): GuideRow | null {
  const target = PAGES[keyOfTask()]?.[page];
  return target ? step({ Type: GuideType.Panel, GuideUI: page, ...target }) : null;
}

/** The same on the map: a shop needs land in the district that its task names. */
export function lastStepOnMap(): GuideRow | null {
  if (keyOfTask() !== TaskKey.shopNum) return null;
  const block = lumo.GuideCondition.haveMyEmptyLand() ? 'empty' : 'unbuyed';
  return step({
    Type: GuideType.Map,
    Key: { block },
    ArrowPos: ArrowPos.BOTTOM,
    offsetY: GuideStepMaker.LAND_LEFT_OFFSET,
  });
}

/** A finished task has left its window open. */
export const wayOut = (task: number): GuideRow => ({
  Id: task,
  Step: 0,
  Type: GuideType.PopClose,
  ArrowPos: ArrowPos.BOTTOM,
});
