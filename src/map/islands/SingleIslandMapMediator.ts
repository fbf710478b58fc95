import { Mediator, type Notification } from '../../engine/notify.ts';
import { lumo } from '../../lumo.ts';
import { landNews, takeLandNews } from '../ground/landNews.ts';
import { MapCommand } from '../MapCommand.ts';
import type { SingleIslandMap } from './SingleIslandMap.ts';

/** Passes the news about land on to an island, while that is the active one. */
export class SingleIslandMapMediator extends Mediator<SingleIslandMap> {
  readonly isMoving = false;

  constructor(island: SingleIslandMap) {
    super(`SingleIslandMapMediator${island.islandX}${island.islandY}`, island);
    island.touchEnabled = true;
  }

  override listNotificationInterests(): string[] {
    return [...landNews, MapCommand.MAP_UNLOCK_BLOCK];
  }

  override handleNotification(notification: Notification): void {
    const { curActiveX, curActiveY } = lumo.IslandsModel;
    const island = this.viewComponent;
    if (island.islandX !== curActiveX || island.islandY !== curActiveY) return;
    const { name, body } = notification;
    // The row names the cell's first index here.
    if (name === MapCommand.MAP_UNLOCK_BLOCK) island.unlockBlock(body.row, body.col);
    else takeLandNews(island, notification);
  }

  destory(): void {
    lumo.ApplicationFacade.getInstance().removeMediator(this.mediatorName);
  }
}
