import { type ResourceEvent, Resources, resources } from '../engine/resource/Resources.ts';
import { lumo } from '../lumo.ts';

const TABLES = '?action=game.h5Download&file=';

/** Answers failed downloads: without tables there is no game, and pictures of the map are asked for again. */
export class ResLoadErrEvent {
  static register(): void {
    ResLoadErrEvent.remove();
    resources.on(Resources.ITEM_ERROR, ResLoadErrEvent.onItemError);
  }

  static remove(): void {
    resources.off(Resources.ITEM_ERROR, ResLoadErrEvent.onItemError);
  }

  private static onItemError({ key, url }: ResourceEvent): void {
    if (url.includes(TABLES)) lumo.GameMain.loadCfgFail();
    else if (url.includes('/map/') || url.includes('/buildings/')) lumo.ImageManager.removeSyncKey(key);
  }
}
