/*
 * Turns notifications about the player's role into windows. Most handlers pick a title, a list of
 * tabs and a starting tab for openTabs, which resolves the view names and texts and hands them to
 * UpManager; openRole does this for the shared role tabs, and openSmall shows a single panel
 * instead. The static fields are set while the class is being evaluated, before HEAD_TAB and
 * ROLE_TABS further down exist, so handlers may read those two only inside their functions, which
 * run later.
 */
import { FeatureCommand } from '../core/FeatureCommand.ts';
import { note, notify, text, type TextKey } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { GResShopSurveyList } from '../net/messages.ts';
import { type ViewName, viewNamed } from '../ui/panel/viewNames.ts';

const ROLE_TITLE = 119001;
/**
 * Positions in ROLE_TABS, which must keep the same order: a row inserted before RoleCarView there
 * would send ROLE_CARINFO to the wrong tab.
 */
const RoleTab = { info: 0, skills: 1, cars: 2 };

/** Opens what belongs to the player's role. Task rows name these notifications by their values. */
export class RoleCommand extends FeatureCommand {
  static readonly ROLE_CREATE = this.answersAtOnce('role_create', () =>
    lumo.UpManager.popView(new lumo.RoleCreate(), '', lumo.UpManager.STYLE_FULL),
  );
  /**
   * A tab number may also reach the one without a name in RoleTab: 3 opens BagItemPanel.
   */
  static readonly ROLE_INFO = this.answers('role_info', (tab: number | undefined) => openRole(tab ?? RoleTab.info));
  static readonly ROLE_SKILL = this.answers('role_skill', (wish: { skillId: number } | undefined) =>
    openRole(RoleTab.skills, wish),
  );
  /**
   * With one tab the index stays 0, and the row travels on as the view's data.
   */
  static readonly ROLE_MEDAl = this.answers('role_medal', (row: number | undefined) =>
    openTabs(110100, [[119400, 'RoleMedal']], 0, row),
  );
  static readonly ROLE_VIP = this.answers('role_vip', (tab: number | undefined) =>
    openTabs(
      119601,
      [
        [290203, 'RoleVip'],
        ['vip.codes', 'ProcessCode'],
      ],
      tab,
    ),
  );
  /**
   * The wish serves twice: its index picks the tab, and the whole of it goes along as data, so
   * that cardId arrives too. With index 2 it opens RolePrivilegeCompose, without one
   * RolePrivilegePanel.
   */
  static readonly ROLE_PRIVILEGE = this.answers(
    'role_privilege',
    (wish: { index?: number; cardId?: number } | undefined) =>
      openTabs(
        741700,
        [
          [741701, 'RolePrivilegePanel'],
          [741731, 'RolePrivilegeChange'],
          [741735, 'RolePrivilegeCompose'],
        ],
        wish?.index,
        wish,
      ),
  );
  static readonly ROLE_VIP_SLIVERUP = this.answers('role_vip_sliverup', () => openSmall(119601, 'RoleVipSliverUp'));
  static readonly ROLE_VIP_CODEUP = this.answers('role_vip_codeup', () => openSmall(119601, 'RoleVipCodeUp'));
  static readonly ROLE_VIP_POP = this.answers('role_vip_pop');
  static readonly ROLE_MONEY_INFO = this.answers('role_money_info', (tab: number | undefined) => {
    // Under this limit the notification ends here, before any window opens.
    if (lumo.SourceUtils.isWechatLimit()) return;
    openTabs(
      742301,
      [
        [742302, 'RoleMoneyInfo'],
        [742303, 'RoleMoneyLog'],
      ],
      tab,
    );
  });
  static readonly ROLE_HEAD_CHANGE = this.answers('role_head_change', () => openTabs(ROLE_TITLE, [HEAD_TAB]));
  /**
   * The id may come as text, so it is converted before it is compared and passed on. With RoleID
   * 17, both 17 and '17' lead to the player's own role window, on its first tab because no number
   * is sent along.
   */
  static readonly ROLE_CARDINFO = this.answers('role_card_Info', (rid: number | string): void => {
    if (Number(rid) === lumo.RoleData.RoleID) notify(RoleCommand.ROLE_INFO);
    else openTabs(119800, [[119801, 'RoleCardInfo']], 0, Number(rid));
  });
  // Inviters are entered on the platform: the game has no windows for them.
  static readonly ROLE_INPUT_INVESTOR = this.answers('role_input_investor');
  static readonly ROLE_INVESTOR_INFO = this.answers('role_investor_info');
  static readonly ROLE_CARINFO = this.answers('role_car_info', () => openRole(RoleTab.cars));
  static readonly ROLE_CODE_REFRESH = this.answers('role_code_refresh');
  static readonly ROLE_VIP_VISIT = this.answers('role_vip_visit', (tab: number | undefined) =>
    openTabs(
      731400,
      [
        [731401, 'VipExchangeVisitView'],
        [731420, 'ChangeMapEffectManagerView'],
      ],
      tab,
    ),
  );
  static readonly SHOP_SURVEY = this.answers('SHOP_SURVEY', (rid: number | undefined) =>
    openTabs(712101, [[712102, 'RoleCardShopSurvey']], 0, rid),
  );
  static readonly ShopSurveyView = this.answers('ShopSurveyView', () => openTabs(712161, [[712162, 'ShopSurveyView']]));
  static readonly ROLE_GREETINGS = this.answers('role_greetings', () => openSmall(731411, 'VipEditGreetingPanel'));
  static readonly RoleTitleList = this.answers('RoleTitleList', () => openTabs(118500, [[118501, 'RoleTitleList']]));
  /**
   * The head tab comes second here, so index 1 opens it, while a missing index opens the head
   * windows.
   */
  static readonly ROLE_HEAD_WINDOW_CHANGE = this.answers(
    'role_head_window_change',
    (wish: { index?: number } | undefined) =>
      openTabs(ROLE_TITLE, [[107001, 'RoleHeadWindowView'], HEAD_TAB], wish?.index, wish),
  );

  /**
   * The names made with note get no handler here; a type argument tells what the notification
   * carries.
   */
  static readonly ROLE_VIP_VISIT_REFRESH = note('role_vip_visit_refresh');
  static readonly ROLE_CARINFO_REFRESH = note('role_car_info_refresh');
  static readonly PROCESS_CODE_TIMER = note('role_process_code_timer');
  static readonly ROLE_CODE_DELETE = note('role_code_delete');
  static readonly ShopSurveyRefresh = note<GResShopSurveyList>('ShopSurveyRefresh');
  static readonly CanSelectCompany = note('CanSelectCompany');
  static readonly RoleTitleListRefresh = note('RoleTitleListRefresh');
  /** With the effects that the role owns, when they have just arrived. */
  static readonly EffectManagerRefresh = note<number[] | undefined>('EffectManagerRefresh');
  static readonly ROLE_HEAD_WINDOW_REFRESH = note('role_head_window_refresh');
  static readonly ROLE_HEAD_WINDOW_ACTIVATE = note<{ item_id: number }>('role_head_window_activate');
}

type Tab = readonly [caption: TextKey, view: ViewName];

const HEAD_TAB: Tab = [119115, 'RoleHeadChange'];

const ROLE_TABS: readonly Tab[] = [
  [119100, 'RoleInfo'],
  [119200, 'RoleSkill'],
  [119500, 'RoleCarView'],
  [730100, 'BagItemPanel'],
];

function openRole(tab: number, wish?: { skillId: number }): void {
  openTabs(ROLE_TITLE, ROLE_TABS, tab, wish);
}

/**
 * Captions and views are drawn from the same rows, so both lists keep the same length and order.
 * The default index covers only undefined; any other value goes on as it is and must be a position
 * in tabs.
 */
function openTabs(title: number, tabs: readonly Tab[], index = 0, data?: unknown): void {
  const views = tabs.map(([, view]) => viewNamed(view));
  lumo.UpManager.tabView(
    text(title),
    tabs.map(([caption]) => text(caption)),
    views,
    index,
    data,
  );
}

function openSmall(title: number, view: ViewName): void {
  // newView may give nothing, and then no popup is shown.
  const panel = lumo.UpManager.newView(viewNamed(view));
  if (panel) lumo.UpManager.popSmallView(panel, text(title));
}
