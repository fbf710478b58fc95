import { sayMissing } from '../core/unbuilt.ts';
import { note } from '../core/words.ts';
import type { GResClanAutoMailList } from '../net/messages.ts';
import { ClanEconomyCommand } from './ClanEconomyCommand.ts';

export class ClanCommand extends ClanEconomyCommand {
  static readonly ClanListPanel = this.answers('ClanListPanel', sayMissing);
  static readonly ClanInfoSubView = this.answers('ClanInfoSubView', sayMissing);
  static readonly CheckImpeachmentView = this.answers<unknown>('CheckImpeachmentView', sayMissing);
  static readonly HeadUpgradeView = this.answers('HeadUpgradeView', sayMissing);
  static readonly ImpeachmentView = this.answers<unknown>('ImpeachmentView', sayMissing);
  static readonly RoleClanInfoPanel = this.answers<unknown>('RoleClanInfoPanel', sayMissing);

  static readonly refresh_ClanListPanel = note('refresh_ClanListPanel');
  static readonly refresh_ClanInfoSubView = note('refresh_ClanInfoSubView');
  static readonly refresh_ClanMainView = note('refresh_ClanMainView');
  static readonly refresh_ImpeachmentView = note('refresh_ImpeachmentView');
  static readonly refresh_ClanMemberVerifyView = note('refresh_ClanMemberVerifyView');
  static readonly refresh_ClanRulesPanel = note<{ type: number } | undefined>('refresh_ClanRulesPanel');
  static readonly refresh_ClanAutoMailView = note<GResClanAutoMailList>('refresh_ClanAutoMailView');
}
