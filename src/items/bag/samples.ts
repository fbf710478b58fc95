import { addStacks, FOREVER, stacksOf, takeStacks } from '../../../practice/kit/index.ts';
import type { Sample, Samples } from '../../../tests/tour/sample.ts';
import { PropUseType } from '../../core/shared/companyTypes.ts';
import { lumo } from '../../lumo.ts';

const using = (id: number, name = ''): Sample => ({
  like: 'tycoon',
  async open(game) {
    const [stack] = lumo.BagData.liveStacks(id);
    await game.open(lumo.BagCommand.ITEM_USE, { ...stack, use_type: PropUseType.PUT_BAG });
    if (name) await game.type(game.view('ItemUsePanel').input_Name, name);
  },
});

export const samples: Samples = {
  BagItemPanel: (game) => game.open(lumo.BagCommand.BAG),
  'BagItemPanel.empty': {
    arrange: (player) => takeStacks(player, stacksOf(player)),
    open: (game) => game.open(lumo.BagCommand.BAG),
  },
  'BagItemPanel.full': {
    arrange(player) {
      const free = 200 - stacksOf(player).length;
      const keys = Array.from({ length: free }, (_, n) => ({
        item_id: 9004,
        number: 1,
        expire_time: FOREVER - 1 - n,
        is_clan: 0,
      }));
      addStacks(player, keys);
    },
    open: (game) => game.open(lumo.BagCommand.BAG),
  },
  BagPiecePanel: {
    like: 'tycoon',
    open: () =>
      lumo.UpManager.tabOneView(lumo.Language.getLanguage(213), lumo.Language.getLanguage(730101), 'BagPiecePanel'),
  },
  ItemUsePanel: using(9062),
  'ItemUsePanel.voucher': using(9060),
  'ItemUsePanel.piece': using(601),
  'ItemUsePanel.rename': using(9010, 'Northwind'),
  'ItemUsePanel.drawing': using(100),
};
