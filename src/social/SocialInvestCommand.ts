/*
 * Opens the tabbed investment panel when its opening notification arrives. The class registers
 * itself under two notification names, and execute acts on just one of them.
 */
import { SimpleCommand, type Notification } from '../engine/notify.ts';
import { lumo } from '../lumo.ts';

/** Opens the investment panel. */
export class SocialInvestCommand extends SimpleCommand {
  static readonly INVEST_DIVIDENT = 'invest_dividen';
  /** For the views alone; the command does nothing on it. */
  static readonly INVEST_DIVIDENT_REFRESH = 'invest_dividen_refresh';

  register(): void {
    const facade = lumo.ApplicationFacade.getInstance();
    facade.registerCommand(SocialInvestCommand.INVEST_DIVIDENT, SocialInvestCommand);
    facade.registerCommand(SocialInvestCommand.INVEST_DIVIDENT_REFRESH, SocialInvestCommand);
  }

  override execute({ name }: Notification): void {
    // Both names lead here, so without this check a refresh would open the panel again.
    if (name !== SocialInvestCommand.INVEST_DIVIDENT) return;
    const { Language, UpManager } = lumo;
    // In the order of the titles: 721801 heads SocialInvestInfoView.
    const views = ['SocialInvestInfoView', 'SocialInvestInviteView', 'SocialInvestDividentView'];
    UpManager.tabView(Language.getLanguage(721800), UpManager.tabTitles([721801, 721802, 721851]), views);
    UpManager.setTitleIcon('Invest');
  }
}
