import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, notify } from '../../core/words.ts';
import type { TouchEvent } from '../../engine/events.ts';
import { lumo } from '../../lumo.ts';
import type { MapChange } from '../../map/MapCommand.ts';
import type { ToolBarPanel } from './ToolBarPanel.ts';

/** Brings up the main screen once the player's state is in. */
export class GameCommand extends FeatureCommand {
  static readonly NAME = 'SceneCommand';
  static readonly INITIALIZE = this.answersAtOnce('game_init', () => {
    lumo.MenuPanel.show();
    lumo.ToolBarPanel.show();
  });
  static readonly SCENE_CHANGE = this.answers('scene_change', (to: MapChange) =>
    notify(lumo.MapCommand.MAP_CHANGE, to),
  );
  static readonly STAGE_CLICK = this.answers<TouchEvent>('stage_click');
  /** With a chat record for the tool bar's line. */
  static readonly MainChatRecv = this.answers<Parameters<ToolBarPanel['UpdateChatInfo']>[0]>('main_chat_recv');
  /** The connection logged in again while the loading screen was up. */
  static readonly GAME_LOADING = this.answers('game_loading');
  static readonly MainSubPackage = note('main_subpackage');
}
