/*
 * Hands news about blocks to whatever carries it out: boards and sales to MapBlockManager, tile
 * actions and block updates to the given map. Other names, and a MAP_BUILD_TILE with another act,
 * pass without effect.
 */
import type { Notification } from '../../engine/notify.ts';
import { lumo } from '../../lumo.ts';
import type { MapBase } from './MapBase.ts';
import { MapCommand } from '../MapCommand.ts';

/** News about the blocks of whatever map is on show. */
export const landNews: readonly string[] = [
  MapCommand.MAP_Update_Board,
  MapCommand.MAP_TILE_BUY,
  MapCommand.MAP_TILE_ACTION,
  MapCommand.MAP_BUILD_TILE,
];

export function takeLandNews(map: MapBase, { name, body }: Notification): void {
  const { MapBlockManager, MapModel } = lumo;
  if (name === MapCommand.MAP_Update_Board) MapBlockManager.updateBoard(body);
  else if (name === MapCommand.MAP_TILE_ACTION) map.doTileAction(body);
  else if (name === MapCommand.MAP_TILE_BUY) {
    const vertex = MapModel.getTileVertex(body.col, body.row);
    // A sale changes nothing here unless the place has both a vertex and a block.
    if (vertex) MapBlockManager.getBlock(body.col, body.row)?.sold_type(vertex, false, true);
  } else if (name === MapCommand.MAP_BUILD_TILE && body.act === 'blockUpdate') {
    map.blockUpdate(body.col, body.row);
  }
}
