import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note } from '../../core/words.ts';
import type { MenuButton } from './MenuBtnData.ts';

/** What is said to the menu bar; it listens itself. */
export class MenuCommand extends FeatureCommand {
  static readonly INITIALIZE = this.answers('menu_init');
  /** The role's money or level changed. With the body false the cash is shown without counting. */
  static readonly UPDATEINFO = this.answers<boolean | void>('menu_update');
  static readonly RefreshActivity = note('RefreshActivity');
  static readonly SetMenuToolBarVisible = note<boolean>('SetMenuToolBarVisible');
  static readonly ChangeBcMap = note('ChangeBcMap');
  static readonly MenuAddBtn = note<MenuButton>('MenuAddBtn');
  static readonly MenuRemoveBtn = note<string>('MenuRemoveBtn');
  static readonly MenuRefreshBtn = note<{ name: string; type?: number; auto?: boolean }>('MenuRefreshBtn');
  static readonly VentureFundAni = note<number>('VentureFundAni');
}
