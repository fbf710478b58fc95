import { SimpleCommand } from '../../engine/notify.ts';
import { lumo } from '../../lumo.ts';

/** What is said to the menu bar; it listens itself. */
export class MenuCommand extends SimpleCommand {
  static readonly INITIALIZE = 'menu_init';
  /** The role's money or level changed. With the body false the cash is shown without counting. */
  static readonly UPDATEINFO = 'menu_update';
  static readonly RefreshActivity = 'RefreshActivity';
  static readonly SetMenuToolBarVisible = 'SetMenuToolBarVisible';
  static readonly ChangeBcMap = 'ChangeBcMap';
  static readonly MenuAddBtn = 'MenuAddBtn';
  static readonly MenuRemoveBtn = 'MenuRemoveBtn';
  static readonly MenuRefreshBtn = 'MenuRefreshBtn';
  static readonly VentureFundAni = 'VentureFundAni';

  register(): void {
    const facade = lumo.ApplicationFacade.getInstance();
    facade.registerCommand(MenuCommand.INITIALIZE, MenuCommand);
    facade.registerCommand(MenuCommand.UPDATEINFO, MenuCommand);
  }
}
