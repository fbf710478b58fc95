import { earn } from '../../../practice/kit/purse.ts';
import type { Samples } from '../../../tests/tour/sample.ts';
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  MenuPanel: () => {},
  'MenuPanel.rich': {
    like: 'tycoon',
    arrange: (player) => earn(player, 'gold', 987_654_321, MoneyEvent.UpRoleHonor),
    open: () => {},
  },
  ToolBarPanel: () => {},
  'ToolBarPanel.longName': { like: 'tycoon', open: () => {} },
  ExpandPanel1: () => lumo.UpManager.tabOneView(text(217), text(217), 'ExpandPanel1'),
};
