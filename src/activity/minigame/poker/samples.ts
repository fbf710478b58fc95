/*
 * Prepares the four tabs of the poker panel for the tour, each opened by its index. The arranged
 * table holds three kings and two jacks, a full house, so the hand and its prizes have something
 * to show.
 */
import { deal, showHand, tableOf, uses } from '../../../../practice/activity/poker.ts';
import { chooseSeason, type Player, type World } from '../../../../practice/kit/index.ts';
import { type Sample, type Samples, triedElsewhere } from '../../../../tests/tour/sample.ts';
import { lumo } from '../../../lumo.ts';

/** The poker view on this tab, with a full house on the table, or none. */
const atTable = (tab: number, hasHand = true): Sample => ({
  arrange(player: Player, world: World) {
    chooseSeason(world, 'games');
    if (!hasHand) return;
    const cards = [4, 3, 2].map((tag) => ({ tag, num: 13 }));
    Object.assign(tableOf(player), { score: 240, hand: [...cards, { tag: 1, num: 11 }, { tag: 2, num: 11 }] });
    uses(player).deals = 2;
    showHand(world.rivals[4], deal(world.dice));
  },
  async open(game) {
    await game.open(lumo.ActivityCommand.PokerGameView, tab);
    // Long enough for a dealt hand, whose fifth card lies open after 600.
    await game.wait(900);
  },
});

/**
 * The empty table is a sample of its own, because the view shows either the hand or the row of
 * backs, never both.
 */
export const samples: Samples = {
  PokerGameView: atTable(0),
  'PokerGameView.empty': { ...atTable(0, false), allow: triedElsewhere('pokerGroup') },
  PokerGameRankView: atTable(1),
  PokerGameTypeReward: atTable(2),
  PokerGameRankReward: atTable(3),
};
