import { registerMissing } from '../core/unbuilt.ts';
import { SimpleCommand, type Notification } from '../engine/notify.ts';
import { lumo } from '../lumo.ts';

/** Opens what belongs to the player's role; so far that is the choice of one. */
export class RoleCommand extends SimpleCommand {
  static readonly ROLE_CREATE = 'role_create';
  static readonly ROLE_INFO = 'role_info';
  static readonly ROLE_SKILL = 'role_skill';
  static readonly ROLE_MEDAl = 'role_medal';
  static readonly ROLE_VIP = 'role_vip';
  static readonly ROLE_VIP_SLIVERUP = 'role_vip_sliverup';
  static readonly ROLE_VIP_CODEUP = 'role_vip_codeup';
  static readonly ROLE_VIP_POP = 'role_vip_pop';
  static readonly ROLE_MONEY_INFO = 'role_money_info';
  static readonly ROLE_PRIVILEGE = 'role_privilege';
  static readonly ROLE_HEAD_CHANGE = 'role_head_change';
  static readonly ROLE_CARDINFO = 'role_card_Info';
  static readonly ROLE_CARINFO = 'role_car_info';
  static readonly ROLE_VIP_VISIT = 'role_vip_visit';
  static readonly ROLE_GREETINGS = 'role_greetings';
  static readonly ROLE_VIP_VISIT_REFRESH = 'role_vip_visit_refresh';
  static readonly ROLE_INPUT_INVESTOR = 'role_input_investor';
  static readonly ROLE_INVESTOR_INFO = 'role_investor_info';
  static readonly ROLE_CARINFO_REFRESH = 'role_car_info_refresh';
  static readonly ROLE_CODE_REFRESH = 'role_code_refresh';
  static readonly PROCESS_CODE_TIMER = 'role_process_code_timer';
  static readonly ROLE_CODE_DELETE = 'role_code_delete';
  static readonly SHOP_SURVEY = 'SHOP_SURVEY';
  static readonly ShopSurveyRefresh = 'ShopSurveyRefresh';
  static readonly CanSelectCompany = 'CanSelectCompany';
  static readonly ShopSurveyView = 'ShopSurveyView';
  static readonly RoleTitleList = 'RoleTitleList';
  static readonly RoleTitleListRefresh = 'RoleTitleListRefresh';
  static readonly EffectManagerRefresh = 'EffectManagerRefresh';
  static readonly ROLE_HEAD_WINDOW_REFRESH = 'role_head_window_refresh';
  static readonly ROLE_HEAD_WINDOW_ACTIVATE = 'role_head_window_activate';
  static readonly ROLE_HEAD_WINDOW_CHANGE = 'role_head_window_change';

  register(): void {
    lumo.ApplicationFacade.getInstance().registerCommand(RoleCommand.ROLE_CREATE, RoleCommand);
    const { ROLE_INFO, ROLE_VIP, ROLE_MONEY_INFO, ROLE_CARINFO, ROLE_VIP_VISIT } = RoleCommand;
    registerMissing([ROLE_INFO, ROLE_VIP, ROLE_MONEY_INFO, ROLE_CARINFO, ROLE_VIP_VISIT]);
  }

  override execute({ name }: Notification): void {
    if (name !== RoleCommand.ROLE_CREATE) return;
    lumo.UpManager.popView(new lumo.RoleCreate(), '', lumo.UpManager.STYLE_FULL);
  }
}
