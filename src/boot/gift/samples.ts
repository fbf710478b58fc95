/*
 * Brings the gift windows into the states that the tour shows: the code window empty and filled
 * in, and the goods window, reached by redeeming the typed code with a real tap.
 */
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

async function typeCode(game: Visitor): Promise<void> {
  await game.open(lumo.SettingCommand.EXCHANGE_CODE);
  await game.type(game.view('ExchangeCodeView').label_code, 'LUMO');
}

export const samples: Samples = {
  'ExchangeCodeView.empty': (game) => game.open(lumo.SettingCommand.EXCHANGE_CODE),
  ExchangeCodeView: typeCode,
  GoodsGetView: async (game) => {
    await typeCode(game);
    await game.tap(game.view('ExchangeCodeView').cb_exchange_btn);
    // Until the gains have flown off.
    await game.wait(3000);
  },
};
