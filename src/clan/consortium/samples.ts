/*
 * Describes how to bring up each consortium screen for the tour, keyed by view name with an
 * optional variant after a dot. An entry may name a player to start like, arrange that player's
 * practice consortium, and open the view through a command. The arranging helpers change the
 * practice world directly, while the opening ones work through the visiting game.
 */
import { admit, consortiums, leave, ownConsortium } from '../../../practice/consortium/consortiums.ts';
import type { Player } from '../../../practice/kit/index.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const RIVALS_OWN = 1002;

const tab = (index: number) => (game: Visitor) => game.open(lumo.ConsortiumCommand.MAIN, index);
const applications = (game: Visitor) => game.open(lumo.ConsortiumCommand.VERIFY);
const alone = (player: Player): void => leave(ownConsortium(player), player);

function asMember(player: Player): void {
  // Leaving comes first, so the player is out of his own consortium before the world's first one
  // admits him.
  alone(player);
  admit(consortiums(player.world)[0], player);
}

/** Nobody has applied, donated or given yet. */
const untouched = (player: Player): void => void Object.assign(ownConsortium(player), { applicants: [], log: [] });

const earning = { aged: { lblWealth: 'Their companies go on earning and spending.' } };

async function gift(game: Visitor): Promise<void> {
  await tab(1)(game);
  // The member list arrives some time after tab 1 opens, so this looks again after each wait of
  // 100 while it is absent or empty.
  while (!lumo.ConsortiumModule.consortium_member?.length) await game.wait(100);
  // Index 1 is the second member. The loop above ends at one, so the sample relies on a consortium
  // of two or more.
  const { rid, nick } = lumo.ConsortiumModule.consortium_member![1];
  await game.open(lumo.ConsortiumCommand.GIVECASH, [rid, nick ?? '']);
}

export const samples: Samples = {
  ConsortiumInit: (game) => game.open(lumo.ConsortiumCommand.CHECK),
  ConsortiumCreateView: { like: 'tycoon', arrange: alone, open: (game) => game.open(lumo.ConsortiumCommand.CREATE) },
  'ConsortiumCreateView.tooSmall': (game) => game.open(lumo.ConsortiumCommand.CREATE),
  ConsortiumJoinView: {
    like: 'tycoon',
    arrange: alone,
    open: (game) => game.open(lumo.ConsortiumCommand.JOIN, RIVALS_OWN),
  },
  ConsortiumManagerPanel: { like: 'tycoon', open: tab(0) },
  'ConsortiumManagerPanel.top': {
    like: 'tycoon',
    // Discards the assigned 6, so that arrange returns nothing.
    arrange: (player) => void (ownConsortium(player).level = 6),
    open: tab(0),
  },
  ConsortiumMemberView: { like: 'tycoon', open: tab(1), allow: earning },
  'ConsortiumMemberView.member': { like: 'tycoon', arrange: asMember, open: tab(1), allow: earning },
  ConsortiumDonatePanel: { like: 'tycoon', open: tab(2) },
  'ConsortiumDonatePanel.empty': { like: 'tycoon', arrange: untouched, open: tab(2) },
  ConsortiumCodeView: { like: 'tycoon', open: tab(3) },
  ConsortiumVerifyView: { like: 'tycoon', open: applications },
  'ConsortiumVerifyView.empty': { like: 'tycoon', arrange: untouched, open: applications },
  'ConsortiumVerifyView.settings': {
    like: 'tycoon',
    async open(game) {
      // Must finish first, as the button tapped next belongs to the view this opens.
      await applications(game);
      await game.tap(game.view('ConsortiumVerifyView').btnSetting);
    },
  },
  ConsortiumPresentedView: { like: 'tycoon', open: gift },
  'ConsortiumPresentedView.empty': { like: 'tycoon', arrange: untouched, open: gift },
};
