/*
 * Plays the elections through the real screens against a simulated world: taps go to the client,
 * while changes of fortune are made in the world and then told to the client. The helpers on top
 * open a candidacy, give backing and let a vote run out; the tests combine them and check both
 * sides, what the screen shows and what the player's data holds. Time moves in two ways, and the
 * order matters: skip or at brings the world to its event, and a short wait then lets the client
 * notice it.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { passTime } from '../../practice/kit/due.ts';
import { give, inbox, itemCount, MoneyEvent, pay, type Player } from '../../practice/kit/index.ts';
import {
  government,
  holdersOf,
  holdingIn,
  News,
  putOnBoard,
  seat,
  tellOfficials,
  unseat,
} from '../../practice/official/government.ts';
import { bind, newCandidate, pollFor } from '../../practice/official/polls.ts';
import { insignia } from '../../practice/social/chat.ts';
import { play } from '../../tests/support/play.ts';
import { ItemId } from '../core/shared/itemTypes.ts';
import { SecretaryType } from '../core/shared/SecretaryType.ts';
import { notify, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { OfficialElectionOperRankItem } from './election/OfficialElectionOperRankItem.ts';
import type { VoteTipItem } from './hall/VoteTipItem.ts';
import { OfficialElectionState as State, OfficialType } from './model/enums.ts';

type Game = Awaited<ReturnType<typeof play>>;

/**
 * English is fixed because several tests compare whole sentences. What is passed as given prepares
 * the player and his world before the test goes on.
 */
const asTycoon = (given?: (player: Player) => unknown) => play({ like: 'tycoon', language: 'En', given });
/**
 * A function, like the helpers below it, so that lumo is read when a test asks and not while this
 * module loads.
 */
const says = () => lumo.OfficialCommand;
const seats = (game: Game) => game.view(lumo.OfficialMainTreeView1).MainTree;
const ranking = (game: Game) => game.view(lumo.OfficialElectionOperRank);
/**
 * Looks the row up afresh at each call, because a vote or an update can reorder the list. With
 * isSelf false it gives the first rival from the top.
 */
const rowOf = (game: Game, isSelf: boolean) => {
  const { Content, rank_data_list } = ranking(game);
  return game.row<OfficialElectionOperRankItem>(
    Content,
    rank_data_list.findIndex((row) => row.isSelf === isSelf),
  );
};

/**
 * The change and the news of it belong to one act, the change first, so that what the officials
 * are told already contains it. Without a change it is a bare update, which must disturb nothing
 * on the screen.
 */
async function happen(game: Game, change: () => unknown = () => {}): Promise<void> {
  game.world.act(() => (change(), tellOfficials(game.world)));
  await game.wait(200);
}

/** From the open election to being a candidate, with the list in view. */
async function stand(game: Game): Promise<void> {
  // The first tab holds the details, where DelateBtn asks about the fee. Only agreeing in that
  // dialog sends the candidacy, and the wait leaves time for the answer.
  await game.tap(lumo.UpManager.getTabViewWithIndex(0)!);
  await game.tap(game.view(lumo.OfficialElectionOperDetail).DelateBtn);
  await game.tap(game.view(lumo.OfficialDialog).AgreeBtn);
  await game.wait(200);
}

/**
 * Needs a standing candidacy: the player backs himself, so his own row must be in the list to be
 * chosen before the vote.
 */
async function giveBacking(game: Game, amount: number): Promise<void> {
  const view = ranking(game);
  await game.tap(rowOf(game, true).NameText);
  view.progress.setValue(amount, true);
  await game.tap(view.VoteBtn);
  // Raising capital asks once more before the cash goes, giving ballots does not; hence the look
  // at whether a question is there.
  if (game.shows(lumo.UIDialog)) await game.confirm();
}

/**
 * Five minutes of skipped time carry the world past the end of a vote. The 1200 ms after it are
 * more than a second, so a timer that ticks every second gets its turn to see the end.
 */
const sitOut = async (game: Game) => {
  await game.skip({ minutes: 5 });
  await game.wait(1200);
};

test('a player climbs from no post to president', async () => {
  // Thirty ballots are what the three later elections need at ten each; the first is won with
  // cash.
  const game = await asTycoon((player) =>
    give(player, { item: [{ id: ItemId.Ballot, num: 30 }] }, MoneyEvent.OfficialElection),
  );
  await game.open(says().OFFICIAL_HALL);
  await game.tap(game.view(lumo.OfficialGuildHallView).TradeElectionBtn);
  // Post, its card in the tree, and the backing given. The order cannot be changed, since each
  // office is what entitles its holder to stand for the next.
  const career = [
    [1101, 'card_3_3', 2_000_000],
    [1102, 'card_2_3', 10],
    [1103, 'card_1_1', 10],
    [1000, 'card_0_1', 10],
  ] as const;
  for (const [post, place, backing] of career) {
    // The post is compared along with the flag only so that a failure names the step of the
    // career.
    expect([post, seats(game)[place].image_election.visible]).toEqual([post, true]);
    await game.tap(seats(game)[place]);
    await stand(game);
    await giveBacking(game, backing);
    expect(ranking(game).MyRankText.text).toBe('1');
    await sitOut(game);
    await game.celebrate();

    // The end of the vote must have closed the election by itself; nothing in the test does it.
    expect(game.shows(lumo.OfficialElectionOperRank)).toBe(false);
    const { MainTree } = game.view(lumo.OfficialMainTreeView1);
    // Gathers the marked cards of the whole tree, so the check also fails if the post he has just
    // left keeps its mark.
    const own = [MainTree.card_0_1, ...MainTree.tiers.flat()].filter(({ isMark }) => isMark.visible);
    expect(own.map((card) => [card.user_data?.official_id, card.Bg.source])).toEqual([
      [post, 'FOfficial_Bg_Yellow_png'],
    ]);
    // One place for each of the two trees: the second stays 0 as he holds no regional post.
    expect(insignia(game.player).officialIds).toEqual([post, 0]);
  }
  // Above the president there is nothing left to stand for.
  expect(lumo.OfficialModule.CheckCanElection(OfficialType.Trade)).toEqual([]);

  // Only the world's clock runs to the end of his term: a week of the client's timers would take long.
  const { end_time } = holdingIn(game.player, OfficialType.Trade)!;
  // The term ends at a time in seconds, while the world's clock is set in milliseconds.
  game.world.at(end_time * 1000, () => passTime(game.world));
  await game.wait(200);
  expect([lumo.OfficialModule.isPosition(), insignia(game.player).officialIds]).toEqual([false, [0, 0]]);
});

test('a suggested post costs its fee and its capital, gold reveals a rival, and a loser is paid back', async () => {
  const game = await asTycoon();
  await game.open(says().OFFICIAL_HALL);
  const { industry_list } = game.view(lumo.OfficialGuildHallView);
  const suggestion = game.row<VoteTipItem>(industry_list, 0);
  expect(game.read(suggestion)).toBe('You may stand for Food\u00a0Officer');
  // The point is given within the label and turned into a place on the stage, so the tap hits the
  // same words wherever the row lies.
  await game.tap(suggestion.info_label.localToGlobal(260, 12));

  // Both kinds of gold are added up, so the later check holds whichever of them pays.
  const [cash, gold] = [game.player.role.cash, game.player.role.gold + game.player.role.binding_gold];
  await stand(game);
  await game.tap(ranking(game).VoteBtn);
  expect(await game.confirm()).toContain('100');
  await game.wait(600);
  // Of the 600,000 gone, 100,000 are the capital that his row shows as 100K, and the other 500,000
  // are the fee.
  expect([lumo.RoleData.Cash, rowOf(game, true).MoneyText.text]).toEqual([cash - 600_000, '100K']);

  expect(rowOf(game, false).MoneyText.text).toBe(text(741085));
  // The publisher asks about every gold coin, but this has a question of its own.
  const prompt = lumo.Config.System.Gold_Cost_Prompt!;
  const { Value } = prompt;
  // Set up before the value is changed, so the shared table is restored even when an expectation
  // below fails.
  onTestFinished(() => void Object.assign(prompt, { Value }));
  Object.assign(prompt, { Value: 1 });
  await game.tap(rowOf(game, false).ResearchBtn);
  await game.confirm();
  // A single confirm has to be enough. If the general question about gold came up as well, the
  // rival's amount would still be hidden and the button still there.
  expect(rowOf(game, false).ResearchBtn.visible).toBe(false);
  expect(game.player.role.gold + game.player.role.binding_gold).toBe(gold - 20);

  await sitOut(game);
  // The loser has exactly his old cash again, so the fee came back together with the capital.
  expect([holdingIn(game.player, OfficialType.Trade), game.player.role.cash]).toEqual([undefined, cash]);
  expect(pollFor(game.world, 1201)?.people).toBeGreaterThan(0);
});

test('paying to see how a rival stands leaves the list where it is', async () => {
  const game = await asTycoon((player) => {
    const rivals = player.world.rivals.slice(0, 12);
    // Thirteen candidates, the player and twelve rivals, make a list long enough to scroll; the
    // last of them is at index 12.
    pollFor(player.world, 1201)!.candidates = [player, ...rivals].map(newCandidate);
  });
  await game.open(says().OFFICIAL_ELECTION, { id: 1201, tabs: 1 });
  const { Content, scroller } = ranking(game);
  // Another server may list more people below, whom ours does not know.
  const { ResearchBtn } = game.row<OfficialElectionOperRankItem>(Content, 12);
  await game.tap(ResearchBtn);
  // Read after the tap and before the payment, since reaching a row that low has itself moved the
  // list.
  const { scrollY } = scroller;
  await game.confirm();
  await game.until(() => !ResearchBtn.visible);
  // The first value keeps the second honest: in a list that never scrolled, 0 would equal 0 and
  // prove nothing.
  expect([scrollY > 0, scroller.scrollY]).toEqual([true, scrollY]);
});

test('an update or an info answer leaves the candidates standing; the end of the election closes only its popup', async () => {
  const game = await asTycoon();
  await game.open(says().OFFICIAL_MAIN, { type: OfficialType.Trade });
  await game.open(says().OFFICIAL_ELECTION, { id: 1403, tabs: 1 });
  // With the answer held back, the list cannot be filled again. Candidates that are still there
  // after the update were therefore never cleared away.
  game.hold('GReqOfficialRankInfo');
  await happen(game);
  lumo.OfficialModule.ReqOfficialInfo();
  await game.wait(200);
  expect(ranking(game).rank_data_list.length).toBeGreaterThan(1);
  await game.release('GReqOfficialRankInfo');

  await game.tap(ranking(game).VoteBtn);
  // Without a chosen row the button only tells the player so and spends nothing.
  expect(game.toasts.at(-1)).toBe(text(741154));
  const ballots = itemCount(game.player, ItemId.Ballot);
  await game.tap(rowOf(game, false).NameText);
  // Pretends that a task about voting is under way, to see that one vote does not report it as
  // finished.
  vi.spyOn(lumo.TaskGuidanceUtil, 'getTaskIdByKey').mockReturnValue(1);
  await game.tap(ranking(game).VoteBtn);
  expect([itemCount(game.player, ItemId.Ballot), rowOf(game, false).ItemBg.visible]).toEqual([ballots - 1, true]);
  // A task may ask for more than one vote.
  expect(game.requests).not.toContain('GReqTaskNewFinish');

  await game.tap(lumo.UpManager.getTabViewWithIndex(0)!);
  await game.tap(rowOf(game, false).ResearchBtn);
  await sitOut(game);
  // The question opened by ResearchBtn lies over the election when the time runs out. It must
  // outlive the popup beneath it, and the message about the end must come once, not once for every
  // view or tick that notices it.
  expect([game.shows(lumo.UIDialog), game.toasts.filter((said) => said === text(741120)).length]).toEqual([true, 1]);
  await game.cancel();
  expect(lumo.UpManager.getTabContentView()).toBe(game.view(lumo.OfficialMainTreeView4));
});

test('while the votes are counted nobody is offered to stand or to vote', async () => {
  const game = await asTycoon();
  await game.open(says().OFFICIAL_ELECTION, { id: 1403, tabs: 1 });
  // Moves the times of the poll so that its voting is over but not yet decided. closedState then
  // gives the text for counting, which both tabs have to show.
  await happen(game, () => bind(game.world, pollFor(game.world, 1403)!, game.world.seconds - 5, 60));
  const { lbl_time, VoteBtn } = ranking(game);
  expect([lbl_time.text, VoteBtn.gray]).toEqual([text(741035), true]);
  // The candidates, once they have come, take the place of the details.
  game.hold('GReqOfficialRankInfo');
  await game.tap(lumo.UpManager.getTabViewWithIndex(0)!);
  const { ElectStateText, DelateBtn, VoteBtn: toVote } = game.view(lumo.OfficialElectionOperDetail);
  expect([ElectStateText.text, DelateBtn.gray, toVote.visible]).toEqual([text(741035), true, false]);
});

test('the tree fills its seats in order, counts down, turns to the other tree and goes back to the hall', async () => {
  const game = await asTycoon();
  await game.open(says().OFFICIAL_MAIN, { type: OfficialType.Trade });
  const entry = () => seats(game).tiers[2];
  const { InService, Electing, Waiting } = State;
  // Holders come first, then the open elections, and the seat still waiting is last. That one only
  // answers a tap with a message.
  expect(entry().map((card) => card.cur_state)).toEqual([InService, InService, Electing, Electing, Waiting]);
  await game.tap(entry()[4]);
  expect(game.toasts.at(-1)).toBe(text(741173));

  // A refused request does not keep the tree from asking again.
  game.refuse('GReqOfficialInfo');
  await game.skip({ minutes: 61 });
  await game.wait(1100);
  lumo.OfficialModule.ReqOfficialInfo();
  await game.wait(1100);
  await game.until(() => /^00:5\d:\d\d$/.test(entry()[2].time_label.text));

  // The seat that was counting down has a holder now.
  await happen(game, () => seat(game.player, 1101));
  await game.wait(1100);
  // The label that showed the time left now carries the holder's name, so a countdown still
  // running would overwrite it.
  expect(entry()[2].time_label.text.trim()).toBe(lumo.DataUserOfficialInfo.GetMyOfficial()?.clan_name);

  await game.open(says().OFFICIAL_MAIN, { type: OfficialType.Regional });
  expect(entry()[0].user_data?.official_id).toBe(2101);
  await game.tap(lumo.UpManager.getBackBtn()!);
  // No panel may remain: going back from the second tree leads to the hall and not to the first
  // tree.
  expect([game.shows(lumo.OfficialGuildHallView), lumo.UpManager.panelSize]).toEqual([true, 0]);
});

test('back from a post that a link has opened, the player is among the posts of its group', async () => {
  const game = await asTycoon();
  await game.open(says().OFFICIAL_MAIN, { type: OfficialType.Trade });
  await game.open(says().OFFICIAL_ELECTION, { id: 1301 });
  // Whichever way out the screen offers: the close button is used only where there is no back
  // button.
  await game.tap(lumo.UpManager.getBackBtn() ?? lumo.UpManager.getCloseBtn()!);
  const { tiers } = game.view(lumo.OfficialMainTreeView3).MainTree;
  expect(tiers[2][0].user_data?.official_id).toBe(1301);
  // The other tree stays as it was.
  await game.open(says().OFFICIAL_ELECTION, { id: 2201 });
  await game.tap(lumo.UpManager.getBackBtn() ?? lumo.UpManager.getCloseBtn()!);
  expect(lumo.UpManager.getTabContentView()).toBe(game.view(lumo.OfficialMainTreeView3));
});

test('the tree waits quietly for the outcome of a vote that is over', async () => {
  const game = await asTycoon();
  await game.open(says().OFFICIAL_MAIN, { type: OfficialType.Trade });
  // The vote on the president ended five seconds ago, yet nothing has been decided. In the three
  // seconds that follow, a tree that asked at every tick would show up among the requests.
  await happen(game, () => (holdersOf(game.world, 1000)[0].impeach_time = game.world.seconds - 5));
  const before = game.requests.length;
  await game.wait(3000);
  expect(game.requests.slice(before)).not.toContain('GReqOfficialInfo');
});

test('the board cycles its news, in which a name stays a name, and red dots follow their posts', async () => {
  const game = await asTycoon((player) => {
    // The nick holds both a colour tag and a placeholder. Found again as plain text, it was
    // neither read as markup nor filled in as part of the sentence.
    player.role.nick = '<color=F00>%s';
    putOnBoard(News.Recalled, player, 1000);
    // Cut to two items, the board comes round quickly.
    government(player.world).news.length = 2;
  });
  // The red dot belongs to a regional post, so only the regional notice may light up.
  await game.push('GResRedPointInfo', { red_point_type: lumo.RedPointType.Official, red_point_id: 2101 });
  await game.open(says().OFFICIAL_HALL);
  const hall = game.view(lumo.OfficialGuildHallView);
  expect([hall.TradeElectionNotice.visible, hall.RegionalElectionNotice.visible]).toEqual([false, true]);
  const first = hall.UpMsg.text;
  expect(first).toContain('F00');
  await game.wait(6200);
  expect([hall.DownMsg.text, hall.DownMsg.y]).toEqual([first, 0]);
});

test('below the level of the hall nothing opens', async () => {
  const game = await play();
  // Sent directly as a command, since the test expects that no screen opens.
  notify(says().OFFICIAL_ELECTION, { id: 1101 });
  await game.wait(100);
  expect([lumo.UpManager.havePanel, game.toasts.at(-1)]).toEqual([false, text(741402, 15)]);
});

test('who may stand, and the reason that the grey button gives', async () => {
  const game = await asTycoon();
  const { OfficialModule, DataUserOfficialInfo: store } = lumo;
  const reasonFor = async (id: number) => {
    await game.open(says().OFFICIAL_ELECTION, { id });
    await game.tap(lumo.UpManager.getTabViewWithIndex(0)!);
    await game.tap(game.view(lumo.OfficialElectionOperDetail).DelateBtn);
    // The texts join some words with non-breaking spaces; plain ones make the sentences below
    // comparable.
    return game.toasts.at(-1)?.replaceAll('\u00a0', ' ');
  };
  expect(OfficialModule.CheckCanElection(OfficialType.Trade)).toEqual([1201, 1401]);
  expect(await reasonFor(1102)).toBe(text(711223));

  await happen(game, () => seat(game.player, 1203));
  expect(await reasonFor(1101)).toBe('You already serve as Food Minister');
  // The two trees are judged apart: holding 1203 bars him from the rest of the trade posts for
  // now, but not from standing for 2201.
  expect([OfficialModule.CheckCanElection(OfficialType.Trade), OfficialModule.CheckElectionCondition(2201)]).toEqual([
    [],
    true,
  ]);
  // Once the president's seat is empty, it becomes the one trade post open to a minister.
  await happen(game, () => unseat(game.world, holdersOf(game.world, 1000)[0]));
  expect(OfficialModule.CheckCanElection(OfficialType.Trade)).toEqual([1000]);
  // Asked while the player holds 1203. No posts at all, or 1102 with 2102, give true; a single
  // 2103 or 1000 is enough for false, and the 0 beside it changes nothing.
  expect([[], [1102, 2102], [0, 2103], [1000, 0]].map((ids) => store.isCanForbidOther(ids))).toEqual([
    true,
    true,
    false,
    false,
  ]);

  // Posts joined by a bar are alternatives, and here both are named by one shared title. A
  // condition without wording gives undefined, not an empty line.
  expect(OfficialModule.getLanByCondition([-5, '1103|1203', 1000])).toBe('You must serve as a Minister first');
  expect(OfficialModule.getLanByCondition([-1])).toBeUndefined();
  expect([1101, 2103].map((post) => OfficialModule.setPrivilege(post))).toEqual([
    'Shops of this industry sell more\nMay stand for Retail Director',
    'Build the Frontier residence\nFrontier shops sell 10% more\nMay stand for President',
  ]);
});

test('a post raises its holder’s income, and the next account knows nothing of a candidacy', async () => {
  const game = await asTycoon();
  // Kept as a number before the seat is taken, since the income is worked out again afterwards.
  const income = lumo.ShopData.ExpIncome;
  await happen(game, () => seat(game.player, 1000));
  await game.open(says().OFFICIAL_ELECTION, { id: 2201 });
  await stand(game);
  expect(lumo.ShopData.ExpIncome).toBeGreaterThan(income);
  expect(lumo.DataUserOfficialInfo.GetMyElectingPosition()).toBe(2201);
  // The store outlives the account, so the candidacy has to be emptied when another one enters.
  await game.changeAccount('complete');
  expect(lumo.DataUserOfficialInfo.GetMyElectingPosition()).toBe(0);
});

test('the list opens at the player’s own row and stays where he leaves it; small means are given whole', async () => {
  const game = await asTycoon((player) => {
    const { candidates } = pollFor(player.world, 1201)!;
    // The player is added last, which puts his row far down; only a list that opens at his row has
    // then scrolled more than 400.
    candidates.push(...player.world.rivals.slice(-4).map(newCandidate), newCandidate(player));
    // Less than the least raise, so offerCash fixes the slider at 750 of 750. The question
    // therefore speaks of 100%, and nothing is left afterwards.
    player.role.cash = 750;
    pay(
      player,
      { item: [{ id: ItemId.Ballot, num: itemCount(player, ItemId.Ballot) - 1 }] },
      MoneyEvent.OfficialElection,
    );
  });
  await game.open(says().OFFICIAL_ELECTION, { id: 1201 });
  await game.wait(300);
  const { scroller } = ranking(game);
  expect(scroller.scrollY).toBeGreaterThan(400);
  scroller.scrollY = 100;
  // An update must not jump to his row a second time: the position he chose, 100, has to stay.
  await happen(game);
  expect(scroller.scrollY).toBe(100);
  await game.tap(ranking(game).VoteBtn);
  expect(await game.confirm()).toContain('100%');
  expect(game.player.role.cash).toBe(0);

  await game.open(says().OFFICIAL_ELECTION, { id: 1403 });
  await game.tap(rowOf(game, false).NameText);
  await game.tap(ranking(game).VoteBtn);
  expect(itemCount(game.player, ItemId.Ballot)).toBe(0);
});

test('in a lively world supporters come to a candidate, and rivals impeach and seal him', async () => {
  const game = await asTycoon((player) => [seat(player, 1101), seat(player, 2101)]);
  game.world.isLively = true;
  // Requested without the screens, as the test is about what the world does to a candidate.
  lumo.OfficialModule.ReqJoinElection(1102);
  await game.wait(200);
  await game.skip({ seconds: 25 });
  lumo.OfficialModule.ReqRaiseRecordInfo(1102);
  await game.wait(600);
  expect(game.view(lumo.VoteInfoView).record_list.items).toHaveLength(3);
  expect(game.read().match(/ backed you with /g)).toHaveLength(3);
  await game.skip({ minutes: 45 });
  // Other mails may lie in the inbox too, and in any order; these two kinds must be among them.
  expect(inbox(game.player).mails.map(({ type }) => type)).toEqual(
    expect.arrayContaining([SecretaryType.MOfficialDelate, SecretaryType.ROfficialCloseDown]),
  );
});

test('the ballots that a player counts out stay counted while others vote, until he gives them', async () => {
  const game = await asTycoon((player) =>
    give(player, { item: [{ id: ItemId.Ballot, num: 30 }] }, MoneyEvent.OfficialElection),
  );
  await game.open(says().OFFICIAL_ELECTION, { id: 1403 });
  const { progress, VoteBtn } = ranking(game);
  const least = progress.getValue();
  progress.setValue(least + 7, true);
  await happen(game);
  // The update would be allowed to set the slider's range again, but not to put back the seven
  // ballots he has added.
  expect(progress.getValue()).toBe(least + 7);
  await game.tap(rowOf(game, false).NameText);
  await game.tap(VoteBtn);
  await happen(game);
  // Giving the ballots ends the choice, so the next update finds the slider at its least value.
  expect(progress.getValue()).toBe(least);
});

test('ballots are bought from the list of candidates, which then counts them', async () => {
  const game = await asTycoon();
  const ballots = itemCount(game.player, ItemId.Ballot);
  await game.open(says().OFFICIAL_ELECTION, { id: 1403 });
  await game.tap(ranking(game).BuyBtn);
  await game.tap(game.view(lumo.MallBuyTool).cb_gold_buy);
  await game.close();
  // The first number is what the player owns, the second what the list says; the list has to
  // follow a purchase made in another window.
  expect([itemCount(game.player, ItemId.Ballot), ranking(game).MyVote.text]).toEqual([ballots + 1, `${ballots + 1}`]);
});
