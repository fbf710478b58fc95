import { SimpleCommand } from '../engine/notify.ts';

/** Only names; the game's own command answers to them. */
export class SceneCommand extends SimpleCommand {
  static readonly INITIALIZE = 'game_init';
  static readonly SCENE_CHANGE = 'scene_change';
}
