import { ITileAction } from '../../core/shared/mapTypes.ts';
import { Mediator, type Notification } from '../../engine/notify.ts';
import { lumo } from '../../lumo.ts';
import { landNews, takeLandNews } from '../ground/landNews.ts';
import { MapCommand } from '../MapCommand.ts';
import type { SingleIslandMap } from './SingleIslandMap.ts';

/** Passes the news about land on to an island. Those about a single block are about the player's own. */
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
    const island = this.viewComponent;
    const { name, body } = notification;
    const isForAll =
      name === MapCommand.MAP_Update_Board || (name === MapCommand.MAP_TILE_ACTION && body.act === ITileAction.REFRESH);
    if (!isForAll && !island.isMyIsland()) return;
    // The row names the cell's first index here.
    if (name === MapCommand.MAP_UNLOCK_BLOCK) island.unlockBlock(body.row, body.col);
    else takeLandNews(island, notification);
  }

  destory(): void {
    lumo.ApplicationFacade.getInstance().removeMediator(this.mediatorName);
  }
}
