/*
 * Builds the situations in which the officials' screens are shown as samples. Each sample first
 * arranges the practice world, then opens its screen by a command, a tap or a direct push. A
 * common player is set up for them all, and small helpers add candidacies, votes under way and
 * filled posts on top of that.
 */
import { seatAs } from '../../practice/clan/posts.ts';
import { give, MoneyEvent, type Player } from '../../practice/kit/index.ts';
import { holdersOf, holdingsOf, seat } from '../../practice/official/government.ts';
import { back, makeWay, newCandidate, pollFor } from '../../practice/official/polls.ts';
import type { Sample, Samples } from '../../tests/tour/sample.ts';
import { ClanPosition } from '../core/shared/clanTypes.ts';
import { ItemId } from '../core/shared/itemTypes.ts';
import { text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { OfficialDelateType, OfficialType } from './model/enums.ts';

type Game = Parameters<Sample['open']>[0];

const says = () => lumo.OfficialCommand;
/** A clan's president, of a level at which every post is open to him. */
const notable = (open: Sample['open'], arrange?: (player: Player) => unknown): Sample => ({
  arrange(player) {
    player.role.company_level = 30;
    seatAs(player, ClanPosition.President);
    give(player, { item: [{ id: ItemId.Ballot, num: 12 }] }, MoneyEvent.OfficialVoteReward);
    // The sample's own arrangement runs last, so it can override the common one: the hall's member
    // sample seats the player as Member after he was made President.
    arrange?.(player);
  },
  open,
});

/**
 * Makes the player a candidate for the post with the given backing. makeWay has to come before
 * pollFor, whose result is used as if it surely exists, and the backing is in place before the
 * candidate joins the poll.
 */
function stands(player: Player, post: number, amount: number): void {
  makeWay(player.world, post);
  const candidate = newCandidate(player);
  back(candidate, player, amount);
  pollFor(player.world, post)!.candidates.push(candidate);
}

/**
 * Puts the post's first holder under a vote, with impeach_time 1800 seconds ahead of the world's
 * clock. The post needs a holder, since Object.assign throws on an undefined target.
 */
function underVote({ world }: Player, post: number, against_type: OfficialDelateType): void {
  Object.assign(holdersOf(world, post)[0], { against_type, impeach_time: world.seconds + 1800 });
}

/** Companies that hold no office yet take these posts. */
function fillPosts({ world }: Player, ...posts: number[]): void {
  const free = world.rivals
    .filter((rival) => !holdingsOf(rival).length)
    .toSorted((a, b) => b.role.company_level - a.role.company_level);
  // Posts are handed out in the order given, to the highest company level first. With 2402, 2402,
  // 2402, 2401, 2401 the top three companies get 2402 and the next two 2401; when companies run
  // out, the remaining posts are passed over.
  for (const [n, post] of posts.entries()) if (free[n]) seat(free[n], post);
}

const hall = (game: Game) => game.open(says().OFFICIAL_HALL);
const tree = (type: OfficialType, tab: number) => async (game: Game) => {
  await game.open(says().OFFICIAL_MAIN, { type });
  // Tab 0 gets no tap, being taken as the page that shows on opening.
  if (tab) await game.tap(lumo.UpManager.getTabViewWithIndex(tab)!);
};
const election = (id: number) => (game: Game) => game.open(says().OFFICIAL_ELECTION, { id });
const detail = (id: number) => async (game: Game) => {
  // The election has to be open before its tab can be looked up and tapped.
  await election(id)(game);
  await game.tap(lumo.UpManager.getTabViewWithIndex(0)!);
};
const singleScreen = async (game: Game) => {
  // The view is pushed directly instead of through a command, and nothing is awaited here, hence
  // the pause that follows.
  lumo.UpManager.popView(new lumo.OfficialElectionView(1101), text(741048));
  await game.wait(500);
};

/**
 * Spread after the result of notable, this adds allow and leaves arrange and open as they were.
 */
const CARDS_AS_ON_FIRST_PAGE = { allow: { untapped: { MainTree: 'The first page taps every kind of card.' } } };

export const samples: Samples = {
  OfficialGuildHallView: notable(hall, (player) => {
    // The hall gets one candidacy of the player's own and one holder under each of two kinds of
    // vote, on three different posts.
    stands(player, 1201, 900_000);
    underVote(player, 1203, OfficialDelateType.Delate);
    underVote(player, 1202, OfficialDelateType.Public);
  }),
  'OfficialGuildHallView.member': notable(hall, (player) => seatAs(player, ClanPosition.Member, 9013)),

  OfficialMainTreeView1: notable(tree(OfficialType.Trade, 0), (player) => {
    seat(player, 1101);
    underVote(player, 1103, OfficialDelateType.Delate);
    underVote(player, 1102, OfficialDelateType.Public);
  }),
  OfficialMainTreeView2: {
    ...notable(tree(OfficialType.Regional, 1), (player) => stands(player, 2201, 900_000)),
    ...CARDS_AS_ON_FIRST_PAGE,
  },
  OfficialMainTreeView3: {
    ...notable(tree(OfficialType.Trade, 2), (player) => fillPosts(player, 1302, 1301, 1301)),
    ...CARDS_AS_ON_FIRST_PAGE,
  },
  OfficialMainTreeView4: {
    ...notable(tree(OfficialType.Regional, 3), (player) => fillPosts(player, 2402, 2402, 2402, 2401, 2401)),
    ...CARDS_AS_ON_FIRST_PAGE,
  },

  OfficialElectionOperDetail: notable(election(1201)),
  'OfficialElectionOperDetail.governor': notable(detail(2403)),
  OfficialElectionOperRank: notable(election(1201), (player) => stands(player, 1201, 2_400_000)),
  'OfficialElectionOperRank.votes': notable(election(1102), (player) => {
    seat(player, 1101);
    stands(player, 1102, 4);
  }),
  OfficialDialog: notable(async (game) => {
    await election(1201)(game);
    // The button belongs to the detail page, so this sample arranges no candidacy; with one for
    // the same post, the rank sample above expects another page.
    await game.tap(game.view('OfficialElectionOperDetail').DelateBtn);
  }),

  OfficialElectionView: notable(singleScreen),
  'OfficialElectionView.raising': notable(singleScreen, (player) => stands(player, 1101, 2_400_000)),
  // No screen lists these rows yet: a dialog lends them its frame.
  'OfficialDialog.groups': notable(async (game) => {
    await game.open(says().OFFICIAL_DIALOG, { title: 741048, msg: text(741188) });
    // The rows go into the container two levels above the button.
    const column = game.view('OfficialDialog').AgreeBtn.parent!.parent!;
    for (const posts of [[1103, 1102, 1101], [1000]]) {
      // Each row is inserted at index 0, so the later group, 1000, ends up above the row of 1103,
      // 1102 and 1101.
      column.addChildAt(new lumo.OfficialElectionItem(), 0).data = posts.map((OfficialId) => ({ OfficialId }));
    }
    await game.wait(100);
  }),
};
