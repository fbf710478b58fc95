/*
 * Answers the commands that open the department windows and keeps the red dot on the tab of the
 * posts. Most of the commands turn a department type or a post into titles, pages and a starting
 * tab for UpManager, then set the title icon. The upgrade window is also followed by a check of
 * the dot, which other code can ask for by the same command.
 */
import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const BUSINESS = 600051;
const DEPARTMENTS = 601000;
const LIST_TAB = 400267;
const UPGRADE_TABS = [508849, 508851];

/**
 * The page and its tab index belong together: the index must match the page's place in the list
 * that DEPARTMENT_UPGRADE passes.
 */
export const POSTS_PAGE = 'DepartmentUpgradePanel';
export const POSTS_TAB = 1;

/** A type opens a department at its upgrade, a record at its posts. */
type UpgradeWish = number | { department_id: number; noCheck?: boolean };

/** A post by its code, or by the one who holds it and is to be replaced. */
export type PostWish = number | { position: number; staff_id: number };

export class DepartmentCommand extends FeatureCommand {
  static readonly DEPARTMENT_BUSINESS = this.answers('department_business', () => {
    const launcher = lumo.UpManager.newView('BusinessView');
    if (launcher) lumo.UpManager.popView(launcher, text(BUSINESS));
  });

  static readonly DEPARTMENT_LIST = this.answers('department_list', () => {
    lumo.UpManager.tabOneView(text(DEPARTMENTS), text(LIST_TAB), 'DepartmentListPanel');
    showTitleIcon();
  });

  /**
   * Types count from 1 and tabs from 0: type 3 opens tab 2, DepartmentInfoPanel3. The titles must
   * come in the same order as the pages.
   */
  static readonly DEPARTMENT_INFO = this.answers('department_info', (type: number) => {
    const pages = ([1, 2, 3, 4, 5, 6, 7, 8] as const).map((each) => `DepartmentInfoPanel${each}` as const);
    lumo.UpManager.tabView(text(DEPARTMENTS), lumo.DepartmentData.getDepartmentTitles(), pages, type - 1);
    showTitleIcon();
  });

  static readonly DEPARTMENT_UPGRADE = this.answers('department_upgrade', (wish: UpgradeWish) => {
    const isType = typeof wish === 'number';
    const type = isType ? wish : wish.department_id;
    lumo.UpManager.tabView(
      lumo.DepartmentData.getDepartmentName(type),
      lumo.UpManager.tabTitles(UPGRADE_TABS),
      ['DepartmentUpgradeView', 'DepartmentUpgradePanel'],
      isType ? 0 : POSTS_TAB,
      type,
    );
    showTitleIcon();
    // Comes after the window is opened, because the dot can be shown only on a popup that already
    // holds the posts page. A plain type is always checked; a record can decline with noCheck.
    if (isType || !wish.noCheck) notify(lumo.DepartmentCommand.CheckDepartmentUpgradeRedPoint, type);
  });

  static readonly DEPARTMENT_STAFF = this.answers('department_staff', (wish: PostWish) => {
    const { DepartmentData } = lumo;
    const post = typeof wish === 'number' ? wish : wish.position;
    const [, type] = lumo.StaffData.getType(post);
    // The kind of appointment and the post are stored before the panel opens, so that it can read
    // them from the start.
    DepartmentData.appoint_type = DepartmentData.AT_DEPARTMENT;
    DepartmentData.OPEN_STAFF_POSITION = post;
    lumo.UpManager.tabOneView(text(DEPARTMENTS), DepartmentData.getDepartmentName(type), 'DepartmentStallPanel', wish);
    showTitleIcon();
  });

  static readonly DEPARTMENT_UPGRADE_REFRESH = this.answers('DEPARTMENT_UPGRADE_REFRESH');

  static readonly CheckDepartmentUpgradeRedPoint = this.answers(
    'CheckDepartmentUpgradeRedPoint',
    (type: number): void => this.checkRedPoint(type),
  );

  static readonly refresh_DepartmentStallPanel = note('refresh_DepartmentStallPanel');
  /** With the one who was just sent away from his post. */
  static readonly CheckDepartmentFromExpel = note<{ staff_id: number }>('CheckDepartmentFromExpel');

  /** The dot on the tab of the posts. */
  static checkRedPoint(type: number): void {
    const { UpManager } = lumo;
    const popup = UpManager.CurrentPanel;
    const isOnTop = popup instanceof lumo.PopTabView && popup.viewStrs.includes(POSTS_PAGE);
    // In a department of level 5, a vacancy at post 5 alone gives 0 and hides the dot; if post 2
    // is vacant too, the result is 2 and the dot is shown.
    if (!lumo.DepartmentData.getNeglectedPost(type)) UpManager.hideTagTips(POSTS_PAGE, POSTS_TAB);
    else if (isOnTop) UpManager.showTagTips(popup, POSTS_PAGE, [POSTS_TAB]);
  }
}

function showTitleIcon(): void {
  lumo.UpManager.setTitleIcon('Department');
}
