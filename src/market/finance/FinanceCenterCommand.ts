import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

/** Opens the finance centre. */
export class FinanceCenterCommand extends FeatureCommand {
  static readonly FINANCE_CENTER = this.answers('finance_center', () => {
    lumo.UpManager.tabView(text(11070101), [text(721611)], ['FinanceCenterView']);
    lumo.UpManager.setTitleIcon('Finacing');
  });
  /** For the view alone; the command does nothing on it. */
  static readonly FINANCE_CENTER_REFRESH = this.answers('finance_center_refresh');
}
