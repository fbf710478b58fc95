import { SimpleCommand, type Notification } from '../../engine/notify.ts';
import { lumo } from '../../lumo.ts';

/** Brings up the main screen once the player's state is in. */
export class GameCommand extends SimpleCommand {
  static readonly NAME = 'SceneCommand';
  static readonly INITIALIZE = 'game_init';
  static readonly SCENE_CHANGE = 'scene_change';
  static readonly STAGE_CLICK = 'stage_click';
  /** With a chat record for the tool bar's line. */
  static readonly MainChatRecv = 'main_chat_recv';
  /** The connection logged in again while the loading screen was up. */
  static readonly GAME_LOADING = 'game_loading';
  static readonly MainSubPackage = 'main_subpackage';

  register(): void {
    const facade = lumo.ApplicationFacade.getInstance();
    for (const name of [
      GameCommand.INITIALIZE,
      GameCommand.SCENE_CHANGE,
      GameCommand.STAGE_CLICK,
      GameCommand.MainChatRecv,
      GameCommand.GAME_LOADING,
    ]) {
      facade.registerCommand(name, GameCommand);
    }
  }

  override execute({ name, body }: Notification): void {
    if (name === GameCommand.INITIALIZE) {
      lumo.MenuPanel.show();
      lumo.ToolBarPanel.show();
    } else if (name === GameCommand.SCENE_CHANGE) {
      lumo.ApplicationFacade.sendNotification(lumo.MapCommand.MAP_CHANGE, body);
    }
  }
}
