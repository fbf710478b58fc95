import { lumo } from '../../lumo.ts';
import { BuildingNameBoardState as State } from './BuildingNameBoardState.ts';
import type { IBoardItem } from './IBoardItem.ts';

/** Boards with a look of their own; all others are an icon. */
const CLASSES: { readonly [S in State]?: string } = {
  [State.NAME]: 'lumo.NameBoardItem',
  [State.EventTip]: 'lumo.EventBoardItem',
  [State.VipDialog]: 'lumo.VipDialogBordItem',
  [State.Island]: 'lumo.IslandBoardItem',
};

/** Lends out boards, which keep their looks while they wait. */
export class BoardItemManager {
  static createItem<Board extends IBoardItem>(state: State): Board {
    const board = lumo.ObjectPool.getPool(CLASSES[state] ?? 'lumo.ImageBoardItem').borrowObject<Board>();
    return Object.assign(board, { offsetHeight: 0, state, isShow: false });
  }

  static removeObject(board: IBoardItem, takeOff = false): void {
    lumo.ObjectPool.getPool(board.className).returnObject(board);
    if (takeOff) board.removeFromParent();
  }
}
