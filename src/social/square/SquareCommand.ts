/*
 * Opens the square's view under its title when the main command is given.
 */
import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const TEXT = { title: 721000, tab: 721001 };

export class SquareCommand extends FeatureCommand {
  static readonly MAIN = this.answers('Square_main', () => {
    lumo.UpManager.tabView(text(TEXT.title), [text(TEXT.tab)], ['SquareView'], 0);
    lumo.UpManager.setTitleIcon('Square');
  });

  /**
   * Has no handler here; SquareModule sends it once its figures have changed.
   */
  static readonly REFRESH_MAIN = this.answers('refresh_square_main');
}
