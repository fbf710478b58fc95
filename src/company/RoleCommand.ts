import { FeatureCommand } from '../core/FeatureCommand.ts';
import { sayMissing } from '../core/unbuilt.ts';
import { note } from '../core/words.ts';
import { lumo } from '../lumo.ts';

/** Opens what belongs to the player's role; so far that is the choice of one. */
export class RoleCommand extends FeatureCommand {
  static readonly ROLE_CREATE = this.answers('role_create', () =>
    lumo.UpManager.popView(new lumo.RoleCreate(), '', lumo.UpManager.STYLE_FULL),
  );
  static readonly ROLE_INFO = this.answers('role_info', sayMissing);
  static readonly ROLE_SKILL = note('role_skill');
  static readonly ROLE_MEDAl = note('role_medal');
  static readonly ROLE_VIP = this.answers('role_vip', sayMissing);
  static readonly ROLE_VIP_SLIVERUP = note('role_vip_sliverup');
  static readonly ROLE_VIP_CODEUP = note('role_vip_codeup');
  static readonly ROLE_VIP_POP = note('role_vip_pop');
  static readonly ROLE_MONEY_INFO = this.answers('role_money_info', sayMissing);
  static readonly ROLE_PRIVILEGE = note('role_privilege');
  static readonly ROLE_HEAD_CHANGE = note('role_head_change');
  static readonly ROLE_CARDINFO = note('role_card_Info');
  static readonly ROLE_CARINFO = this.answers('role_car_info', sayMissing);
  static readonly ROLE_VIP_VISIT = this.answers('role_vip_visit', sayMissing);
  static readonly ROLE_GREETINGS = note('role_greetings');
  static readonly ROLE_VIP_VISIT_REFRESH = note('role_vip_visit_refresh');
  static readonly ROLE_INPUT_INVESTOR = note('role_input_investor');
  static readonly ROLE_INVESTOR_INFO = note('role_investor_info');
  static readonly ROLE_CARINFO_REFRESH = note('role_car_info_refresh');
  static readonly ROLE_CODE_REFRESH = note('role_code_refresh');
  static readonly PROCESS_CODE_TIMER = note('role_process_code_timer');
  static readonly ROLE_CODE_DELETE = note('role_code_delete');
  static readonly SHOP_SURVEY = note('SHOP_SURVEY');
  static readonly ShopSurveyRefresh = note('ShopSurveyRefresh');
  static readonly CanSelectCompany = note('CanSelectCompany');
  static readonly ShopSurveyView = note('ShopSurveyView');
  static readonly RoleTitleList = note('RoleTitleList');
  static readonly RoleTitleListRefresh = note('RoleTitleListRefresh');
  static readonly EffectManagerRefresh = note('EffectManagerRefresh');
  static readonly ROLE_HEAD_WINDOW_REFRESH = note('role_head_window_refresh');
  static readonly ROLE_HEAD_WINDOW_ACTIVATE = note('role_head_window_activate');
  static readonly ROLE_HEAD_WINDOW_CHANGE = note('role_head_window_change');
}
