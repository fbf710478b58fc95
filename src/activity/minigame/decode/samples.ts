/*
 * Prepares the screens of the match for the tour, each sample pairing an arranged player and world
 * with the way to open the view. The plain ones need the season alone, while those of a running or
 * settled match also start a room before the view opens. The settled one then guesses the known
 * code and waits for the outcome.
 */
import { chooseSeason } from '../../../../practice/kit/index.ts';
import { decode, decodeSeason } from '../../../../practice/match/decode.ts';
import { type Sample, type Samples, triedElsewhere, type Visitor } from '../../../../tests/tour/sample.ts';
import { lumo } from '../../../lumo.ts';

const inSeason: Sample['arrange'] = (player, world) => {
  chooseSeason(world, 'games');
  // Four wins with the prize for the first already taken, so that the list of prizes holds both
  // claimed and unclaimed ones.
  Object.assign(decodeSeason.progress(player), { win_times: 4, win_reward: [1] });
};

const openLock = async (game: Visitor): Promise<void> => {
  await game.open(lumo.ActivityCommand.DecodeView, false);
  await game.wait(600);
};

/**
 * Both the secret of the arranged room and the guess sent, so the two can't drift apart and the
 * guess wins.
 */
const CODE = 213;

export const samples: Samples = {
  DecodeView: { arrange: inSeason, open: openLock },
  'DecodeView.dialling': {
    arrange(player, world) {
      inSeason(player, world);
      // The step begins a little later, so that it outlasts the login.
      decode.start(player).since += 15;
    },
    open: openLock,
    allow: {
      ...triedElsewhere('lbl_prizes', 'BtnSend'),
      aged: { DecodeView: 'The match has ended, and another begins.' },
    },
  },
  'DecodeView.settled': {
    arrange(player, world) {
      inSeason(player, world);
      const room = decode.start(player);
      room.since += 15;
      room.game.secret = CODE;
    },
    async open(game) {
      await openLock(game);
      lumo.DecodeModule.GReqActivityDecodeGuess(CODE);
      const { img_result } = game.view('DecodeView');
      // Ends as soon as the outcome shows, and after 20 rounds of 1000 in any case, so that a
      // match which never settles can't hold up the tour.
      for (let tries = 0; tries < 20 && !img_result.visible; tries++) {
        await game.wait(1000);
        // In a world of its own the match moves on only when something is asked.
        lumo.ActivityData.getActivityDetailedInfo([]);
      }
      // The prizes have flown into the purse.
      await game.wait(1200);
    },
    allow: {
      ...triedElsewhere('lbl_prizes', 'BtnSend'),
      aged: { DecodeView: 'The match has ended, and another begins.' },
    },
  },
  DecodeRewardView: { arrange: inSeason, open: (game) => game.open(lumo.ActivityCommand.DecodeRewardView) },
  DecodeRewardTipsView: { arrange: inSeason, open: (game) => game.open(lumo.ActivityCommand.DecodeRewardTipsView) },
};
