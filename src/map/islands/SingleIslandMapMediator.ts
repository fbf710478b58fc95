import { Mediator, type Notification } from '../../engine/notify.ts';
import { lumo } from '../../lumo.ts';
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
    return [
      MapCommand.MAP_Update_Board,
      MapCommand.MAP_TILE_BUY,
      MapCommand.MAP_TILE_ACTION,
      MapCommand.MAP_BUILD_TILE,
      MapCommand.MAP_UNLOCK_BLOCK,
    ];
  }

  override handleNotification({ name, body }: Notification): void {
    const { IslandsModel, MapBlockManager, MapModel } = lumo;
    const island = this.viewComponent;
    if (island.islandX !== IslandsModel.curActiveX || island.islandY !== IslandsModel.curActiveY) return;
    if (name === MapCommand.MAP_Update_Board) MapBlockManager.updateBoard(body);
    else if (name === MapCommand.MAP_TILE_ACTION) island.doTileAction(body);
    else if (name === MapCommand.MAP_TILE_BUY) {
      const vertex = MapModel.getTileVertex(body.col, body.row);
      if (vertex) MapBlockManager.getBlock(body.col, body.row)?.sold_type(vertex, false, true);
    } else if (name === MapCommand.MAP_BUILD_TILE) {
      if (body.act === 'blockUpdate') island.blockUpdate(body.col, body.row);
    } else {
      // The row names the cell's first index here.
      island.unlockBlock(body.row, body.col);
    }
  }

  destory(): void {
    lumo.ApplicationFacade.getInstance().removeMediator(this.mediatorName);
  }
}
