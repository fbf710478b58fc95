/*
 * Prepares the states in which the views of this match are sampled. A sample first arranges the
 * player's progress and, where needed, a room on the practice server, and then opens the view. The
 * samples with a result go through `cut`, which plays the player's turn and keeps asking until the
 * wanted group shows.
 */
import { chooseSeason, type Player } from '../../../../practice/kit/index.ts';
import { delimit, delimitSeason } from '../../../../practice/match/delimit.ts';
import { type Sample, type Samples, triedElsewhere, type Visitor } from '../../../../tests/tour/sample.ts';
import { lumo } from '../../../lumo.ts';

const inSeason: Sample['arrange'] = (player, world) => {
  chooseSeason(world, 'games');
  Object.assign(delimitSeason.progress(player), { win_times: 4, win_reward: [1] });
};

/** The player's own cut is due. The step begins a little later, so that it outlasts the login. */
function ownTurn(player: Player, isLast = false): void {
  const room = delimit.start(player, isLast ? 5 : 0);
  room.since = player.seconds + 20;
  if (!isLast) return;
  // At step 6 the five steps before it need scores, or the settlement would have nothing to list
  // for them.
  room.step = 6;
  // From 67 to 41 in step 1 up to 95 to 25 in step 5, so each line shows different numbers.
  room.game.scores = [1, 2, 3, 4, 5].map((step) => ({ step, own_score: 60 + 7 * step, other_score: 45 - 4 * step }));
}

const openLand = async (game: Visitor): Promise<void> => {
  await game.open(lumo.ActivityCommand.DelimitLandView, false);
  await game.wait(600);
};
async function cut(game: Visitor, shows: 'group_score' | 'group_totle_score'): Promise<void> {
  await openLand(game);
  // Sent through the data class, without a finger's stroke. The line has to go first, for it is
  // what the confirmation settles.
  lumo.DelimitLandData.GReqActivityDelimitDrawLine(0, 6, 24, 9);
  lumo.DelimitLandData.GReqActivityDelimitConfirm();
  const view = game.view('DelimitLandView');
  // Gives up quietly after 60 rounds of a second each, so a result that fails to come does not
  // hang the sample.
  for (let tries = 0; tries < 60 && !view[shows].visible; tries++) {
    await game.wait(1000);
    // In a world of its own the match moves on only when something is asked.
    lumo.ActivityData.getActivityDetailedInfo([]);
  }
}

const tried = triedElsewhere('lbl_rules', 'BtnSend');
const aged = { DelimitLandView: 'The match has gone on, for the sample itself asks until its result shows.' };

export const samples: Samples = {
  DelimitLandView: { arrange: inSeason, open: openLand },
  'DelimitLandView.cutting': {
    arrange(player, world) {
      inSeason(player, world);
      ownTurn(player);
    },
    open: openLand,
    allow: tried,
  },
  'DelimitLandView.result': {
    arrange(player, world) {
      inSeason(player, world);
      ownTurn(player);
    },
    open: (game) => cut(game, 'group_score'),
    allow: { ...tried, aged },
  },
  'DelimitLandView.settlement': {
    // The last step is set up as the player's own, so a single cut leads to the settlement.
    arrange(player, world) {
      inSeason(player, world);
      ownTurn(player, true);
    },
    async open(game) {
      await cut(game, 'group_totle_score');
      // The prizes have flown into the purse.
      await game.wait(1200);
    },
    allow: {
      ...tried,
      aged,
      small: {
        group_roles_MyDown: 'The same names stood at full size through the whole match.',
        group_roles_OtherUp: 'The same names stood at full size through the whole match.',
      },
    },
  },
  DelimitLandRewardView: { arrange: inSeason, open: (game) => game.open(lumo.ActivityCommand.DelimitLandRewardView) },
  DelimitLandRewardTipsView: {
    arrange: inSeason,
    open: (game) => game.open(lumo.ActivityCommand.DelimitLandRewardTipsView),
  },
};
