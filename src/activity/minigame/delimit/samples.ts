import { chooseSeason, type Player } from '../../../../practice/kit/index.ts';
import { delimit, delimitSeason } from '../../../../practice/match/delimit.ts';
import { type Sample, type Samples, triedElsewhere, type Visitor } from '../../../../tests/tour/sample.ts';
import { lumo } from '../../../lumo.ts';

const inSeason: Sample['arrange'] = (player, world) => {
  chooseSeason(world, 'games');
  Object.assign(delimitSeason.progress(player), { win_times: 4, win_reward: [1] });
};

/** A match in its last step, a moment before the last line is confirmed. */
function nearTheEnd(player: Player): void {
  const room = delimit.start(player);
  room.step = 6;
  room.since = player.seconds - 30;
  room.game.scores = [1, 2, 3, 4, 5].map((step) => ({ step, own_score: 60 + 7 * step, other_score: 45 - 4 * step }));
}

const openLand = async (game: Visitor): Promise<void> => {
  await game.open(lumo.ActivityCommand.DelimitLandView, false);
  await game.wait(600);
};
const tried = triedElsewhere('lbl_rules', 'BtnSend');

export const samples: Samples = {
  DelimitLandView: { arrange: inSeason, open: openLand },
  'DelimitLandView.cutting': {
    arrange(player, world) {
      inSeason(player, world);
      delimit.start(player);
    },
    open: openLand,
    allow: tried,
  },
  'DelimitLandView.result': {
    arrange(player, world) {
      inSeason(player, world);
      nearTheEnd(player);
    },
    async open(game) {
      await openLand(game);
      await game.wait(1800);
    },
    allow: tried,
  },
  'DelimitLandView.settlement': {
    arrange(player, world) {
      inSeason(player, world);
      nearTheEnd(player);
    },
    async open(game) {
      await openLand(game);
      await game.wait(9000);
    },
    allow: tried,
  },
  DelimitLandRewardView: { arrange: inSeason, open: (game) => game.open(lumo.ActivityCommand.DelimitLandRewardView) },
  DelimitLandRewardTipsView: {
    arrange: inSeason,
    open: (game) => game.open(lumo.ActivityCommand.DelimitLandRewardTipsView),
  },
};
