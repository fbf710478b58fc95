import { fillRanking, openRanking } from '../../../tests/support/ranking.tsx';
import type { Samples } from '../../../tests/tour/sample.ts';

const ranking =
  (rows: number): Samples['RankBase'] =>
  async (game) => {
    openRanking();
    await game.wait(400);
    fillRanking(game.view('RankBase'), rows, 4);
  };

export const samples: Samples = { RankBase: ranking(12), 'RankBase.empty': ranking(0) };
