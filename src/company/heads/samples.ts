import { frames } from '../../../practice/role/frames.ts';
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  RoleHeadWindowView: {
    like: 'tycoon',
    arrange: (player) => void (frames(player).worn = 4),
    open: (game) => game.open(lumo.RoleCommand.ROLE_HEAD_WINDOW_CHANGE),
  },
  async RoleHeadChange(game) {
    await game.open(lumo.RoleCommand.ROLE_HEAD_CHANGE);
    await game.tap(game.view('RoleHeadChange').heads.list.rowAt(3)!);
  },
};
