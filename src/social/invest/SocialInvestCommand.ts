import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

/** Opens the investment panel. */
export class SocialInvestCommand extends FeatureCommand {
  static readonly INVEST_DIVIDENT = this.answers('invest_dividen', () => {
    const { UpManager } = lumo;
    const views = ['SocialInvestInfoView', 'SocialInvestInviteView', 'SocialInvestDividentView'] as const;
    UpManager.tabView(text(721800), UpManager.tabTitles([721801, 721802, 721851]), views);
    UpManager.setTitleIcon('Invest');
  });
  /** For the views alone; the command does nothing on it. */
  static readonly INVEST_DIVIDENT_REFRESH = this.answers('invest_dividen_refresh');
}
