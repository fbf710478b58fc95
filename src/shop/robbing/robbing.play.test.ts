/*
 * Plays robbings and strikes through the client's own views and compares what they show with the
 * state of the practice world behind them. Each test starts a game of its own, so nothing carries
 * over from one to the next. The helpers cover the steps that the duels share: opening the rival's
 * shop, agreeing to a price and skipping through the replay. Client state is read through lumo,
 * the practice side through game.player and game.world.
 */
import { expect, test } from 'vitest';
import { company } from '../../../practice/company.ts';
import type { Player } from '../../../practice/kit/index.ts';
import { findHouse } from '../../../practice/robbing/duels.ts';
import { rivalFightsBack } from '../../../practice/robbing/rivals.ts';
import { robbings } from '../../../practice/robbing/robbings.ts';
import { sparring } from '../../../practice/robbing/share.ts';
import { seatsOf, teams } from '../../../practice/robbing/teams.ts';
import { figuresOf } from '../../../practice/shop/figures.ts';
import { shopOf } from '../../../practice/shop/shops.ts';
import { memberOf } from '../../../practice/staff/roster.ts';
import { play } from '../../../tests/support/play.ts';
import { DepartmentSign } from '../../core/shared/companyTypes.ts';
import { text } from '../../core/words.ts';
import { DepartmentType } from '../../core/shared/departments.ts';
import { lumo } from '../../lumo.ts';
import type { RobbedShopRelationsView } from './duel/RobbedShopRelationsView.ts';
import { makePeace, openSparring } from './samples.ts';
import type { RobbedSelectStaffItem } from './team/RobbedSelectStaffItem.ts';
import type { RobbedStaffItem } from './team/RobbedStaffItem.ts';

type Game = Awaited<ReturnType<typeof play>>;

/**
 * A callback given here replaces makePeace and does not add to it. A test that arranges more and
 * still wants peace calls makePeace itself, while one that needs the robbings of the start passes
 * a callback that leaves them.
 */
const tycoon = (given: (player: Player) => void = makePeace) => play({ like: 'tycoon', given });

/**
 * Goes by way of the shop's status panel, as a player would: its second button leads to the
 * robbing, its first to the strike.
 */
async function openDuel(game: Game, which: Parameters<typeof openSparring>[1], how: 'rob' | 'strike') {
  await openSparring(game as never, which);
  const status = game.view(lumo.SituationPanel);
  await game.tap(how === 'rob' ? status.uButtomBtn2 : status.uButtomBtn1);
}

/**
 * The question about the price does not come up each time, so this does nothing when no sure
 * button can be read.
 */
async function agreeToPay(game: Game) {
  if (game.read().includes(text('sureBtn'))) await game.confirm();
}

/**
 * The jump button appears some time after the replay has opened, hence the wait. The result is
 * read after the jump, because the assertion on it holds only once the replay has reached its end.
 */
async function watchReplay(game: Game) {
  const replay = game.view(lumo.AthleticeVsView);
  await game.until(() => replay.JumpBtn.visible);
  await game.tap(replay.JumpBtn);
  await game.tap(replay.result!.EnterBtn);
}

test('a team is filled with one tap, robs a shop, and lets go of it again', async () => {
  const game = await tycoon((player) => {
    makePeace(player);
    // With every seat empty, the first tap on the rob button raises a question that leads to the
    // team editor instead of starting the duel.
    teams(player).seats = {};
  });
  await openDuel(game, 'weak', 'rob');
  const attack = game.view(lumo.RobbedShopRelationsView);
  // The customers that are won go to an own shop of the same type, so its total is the one to
  // watch.
  const own = lumo.ShopData.shops.find(
    (shop) => shop.map_type === 2 && shop.building_type === attack.shop_data.shop_detail.building_type,
  )!;
  const before = own.total_population;
  await game.tap(attack.RobbedBtn);
  expect(await game.confirm()).toContain(text(711172));
  await game.tap(game.view(lumo.RobbedStaffList).AppointBtn);
  // Steps back from the editor to the duel, whose score must by now count the team that was just
  // appointed.
  lumo.UpManager.history();
  expect(attack.MyScoreLabel.text).toBe(lumo.Utils.ConvertNumberCommon(attack.GetTeamScore()));
  // Noted before the fight, as the promise is a lower bound: the robbing may bring more, but not
  // less. If 40 were promised and 45 came, a shop with 300 customers would have to show 345.
  const promised = attack.robbed_role_info!.can_rob_traffic!;
  await game.tap(attack.RobbedBtn);
  await watchReplay(game);
  const [{ population }] = lumo.RobbedData.GetRobbedOtherList();
  expect([promised > 0, population >= promised, own.total_population]).toEqual([true, true, before + population]);

  // Giving up has to undo the gain completely: the total returns to its old figure and the list of
  // held shops is empty.
  await game.tap(game.view(lumo.RobbedShopGiveupView).RobbedBtn);
  await game.confirm();
  expect([own.total_population, lumo.RobbedData.GetRobbedOtherList(), lumo.EffAddLabel.IsLock]).toEqual([
    before,
    [],
    false,
  ]);
});

test('a duel shows the own team as it is now, and once it has been trained', async () => {
  const game = await tycoon();
  // Changes the member on the practice side alone, so the client learns of it only by asking
  // again.
  const train = (): void =>
    void (memberOf(game.player, seatsOf(game.player, DepartmentType.Relations)[0]).score += 5000);
  const before = lumo.RobbedModule.GetRobbedStaffList().reduce((sum, { capability }) => sum + capability, 0);
  // The team score contains the hero's own share, which is taken off together with the sum from
  // before the training. What remains is the growth: at least 5000 after the first training and
  // 5000 more after the second.
  const gain = (duel: RobbedShopRelationsView): number => duel.GetTeamScore() - lumo.ClanUtil.GetHeroScore() - before;
  train();
  await openDuel(game, 'weak', 'rob');
  const duel = game.view(lumo.RobbedShopRelationsView);
  const first = gain(duel);
  train();
  // The view stays open here, so this checks that a refresh fetches the new score, not just the
  // first opening.
  duel.onrefresh();
  await game.wait(500);
  expect([first >= 5000, gain(duel) >= first + 5000]).toEqual([true, true]);
  expect(duel.MyScoreLabel.text).toBe(lumo.Utils.ConvertNumberCommon(duel.GetTeamScore()));
});

test('advice after a defeat begins with the seats that are empty, and leads to them', async () => {
  const game = await play({ given: (player) => void (teams(player).seats = {}) });
  await game.open(lumo.ClanCommand.TalkFailTip, DepartmentSign.PUBLICK_DEPARTMENT);
  const advice = game.view(lumo.TalkFailTipView);
  // No seat is taken, so the staff group is hidden and the vacancy line counts all 6.
  expect([advice.m_pStaffGrp.visible, advice.lblVacant.text]).toEqual([false, text('advice.vacantSeats', 6)]);
  await game.tap(advice.btnFill);
  await game.tap(game.view(lumo.RobbedStaffList).AppointBtn);
  lumo.UpManager.history();
  // After one tap on the appoint button and the way back, the same view must have drawn itself
  // again with six members.
  expect([advice.m_pStaffGrp.numChildren, advice.grpVacant.visible]).toEqual([6, false]);
});

test('who comes too late to fight back reads that the customers have returned', async () => {
  const game = await play({ like: 'tycoon', given: makePeace, manners: '' });
  const [shop] = lumo.ShopData.shops;
  // Ends one second from now, and the wait below lasts one and a half. The panel is thus opened
  // while the robbing runs and tapped after it is over.
  const end_time = lumo.Utils.getServerTime() + 1;
  // Entered in the client's data alone; makePeace has ended the robbings of the practice world.
  lumo.RobbedData.AddRobbedSelfInfo({ ...shop, rid: 1, nick: '', head: 1, end_time });
  lumo.ShopData.OPEN_SITUATION_DATA = { ...shop };
  await game.open(lumo.ShopCommand.SITUATION_VIEW, 0);
  await game.wait(1500);
  const { DefandBtn } = game.view(lumo.SituationPanel);
  await game.tap(DefandBtn);
  // The late tap is answered with a message, and the button goes away, so that it can't be tried
  // again.
  expect([game.toasts, DefandBtn.visible]).toEqual([[text(508536)], false]);
});

test('a refused robbing starts no cooldown, and a lost one holds nothing', async () => {
  const game = await tycoon();
  await openDuel(game, 'strong', 'rob');
  const attack = game.view(lumo.RobbedShopRelationsView);
  // Holds for one request: the first tap is turned down, the second is fought and lost.
  game.refuse('GReqShopRobFight');
  await game.tap(attack.RobbedBtn);
  // The team has not fought, so it must not have to rest.
  expect(attack.m_pCDGroup.visible).toBe(false);
  await game.tap(attack.RobbedBtn);
  await watchReplay(game);
  expect([game.shows(lumo.TalkFailTipView), lumo.RobbedData.GetRobbedOtherList()]).toEqual([true, []]);
  lumo.UpManager.history();
  expect(attack.m_pCDGroup.visible).toBe(true);
  // Two minutes outlast the cooldown, after which the button has its ordinary caption again.
  await game.skip({ minutes: 2 });
  expect([attack.m_pCDGroup.visible, attack.RobbedBtn.text]).toEqual([false, text(508547)]);
});

test('a shop is struck until its block is empty, with gold for the wait between', async () => {
  const game = await tycoon();
  await openDuel(game, 'weak', 'strike');
  const strike = game.view(lumo.StrikeShopPanel);
  const { x, y } = strike.shop_data.shop_detail;
  // Adds both kinds of gold, so the sums below hold whichever of them is spent.
  const purse = () => game.player.role.gold + game.player.role.binding_gold;
  // Taken before the first strike; the second is expected to cost the same.
  const [gold, price] = [purse(), strike.getStrikeCash()];
  await game.tap(strike.RobbedBtn);
  await agreeToPay(game);
  await watchReplay(game);
  expect([strike.m_preProgress, purse()]).toEqual([20, gold - price]);
  // The first of these two taps ends the wait for one gold, the second strikes. With 1000 gold and
  // a price of 50, the purse holds 950 after the first strike and 899 at the end.
  await game.tap(strike.RobbedBtn);
  await game.tap(strike.RobbedBtn);
  await agreeToPay(game);
  await watchReplay(game);
  expect(game.toasts).toContain(text(598553));
  expect([lumo.UpManager.havePanel, purse()]).toEqual([false, gold - 2 * price - 1]);
  // The house must be gone on the practice side and its block empty in the client. A block that
  // the client no longer knows counts as empty too.
  expect(findHouse(game.player, sparring(game.player).weak)).toBeUndefined();
  expect(lumo.SceneData.GetBlockData(x, y)?.buildings ?? []).toEqual([]);
});

test.each([
  ['rob', 'GReqDefendInfo'],
  ['strike', 'GReqStrikeDefendInfo'],
] as const)('over a new line who is about to %s asks again for the other side', async (how, question) => {
  const game = await tycoon();
  await openDuel(game, 'weak', how);
  const asked = (): number => game.requests.filter((name) => name === question).length;
  // Opening the duel has already asked once, so the count is compared with this figure. Exactly
  // one more is expected, which also catches a view that asks twice.
  const before = asked();
  await game.breakLine(() => {});
  await game.wait(4000);
  expect(asked()).toBe(before + 1);
});

test('a strike that is answered after its screen has closed still starts the cooldown', async () => {
  const game = await tycoon();
  await openDuel(game, 'weak', 'strike');
  // The answer is kept back until the panel has closed, so whatever starts the cooldown can't
  // depend on the panel. The replay must not open then, as nobody waits for it.
  game.hold('GReqShopStrike');
  await game.tap(game.view(lumo.StrikeShopPanel).RobbedBtn);
  await agreeToPay(game);
  await game.close();
  await game.release('GReqShopStrike');
  expect([lumo.DepartmentData.GetDepartmentCDTime(5) > 100, game.shows(lumo.AthleticeVsView)]).toEqual([true, false]);
});

test.each([
  ['rob', 'GReqShopRobFight', 3],
  ['strike', 'GReqShopStrike', 5],
] as const)('the team that went to %s rests although the answer was lost', async (how, name, department) => {
  const game = await tycoon();
  await openDuel(game, 'weak', how);
  // The fight takes place, but the client never hears of it and has to find out about the cooldown
  // in another way.
  game.loseAnswer(name);
  // Tapped by its caption, since the two duels have different views.
  await game.tap(text(how === 'rob' ? 508547 : 598540));
  await agreeToPay(game);
  await game.skip({ seconds: 11 });
  await game.wait(500);
  // A lower bound, because part of the rest has already run off during the skipped seconds.
  expect(lumo.DepartmentData.GetDepartmentCDTime(department)).toBeGreaterThan(60);
});

test('a rival robs the player soon after login; she fights back, and both duels are on record', async () => {
  const game = await tycoon((player) => {
    makePeace(player);
    // Peace is made first, so the robbing found below is one that a rival began after login.
    player.world.isLively = true;
  });
  await game.skip({ minutes: 3 });
  await game.wait(1500);
  const [robbed] = lumo.RobbedModule.GetMarketShopList();
  // A function, because it is read twice: while the robbing runs it equals the client's figure,
  // and after the successful defence it must be 0.
  const lost = () =>
    figuresOf(game.player, shopOf(company(game.player), robbed.building_id)).details.robbed_reduced_population;
  expect(lost()).toBe(robbed.population);

  await game.open(lumo.RobbedCommand.RobbedRelationsView);
  await game.tap(text(508582));
  await game.tap(game.row(game.view(lumo.RobbedShopView).m_pListView.list, 0));
  await game.tap(game.view(lumo.SituationPanel).DefandBtn);
  await game.tap(game.view(lumo.RobbedShopMarketingView).RobbedBtn);
  await watchReplay(game);
  expect(game.toasts).toContain(text(508535));
  expect([lost(), game.view(lumo.SituationPanel).DefandBtn.visible]).toEqual([0, false]);

  await game.open(lumo.RobbedCommand.RobbedRelationsView);
  await game.tap(text(715000));
  const list = game.view(lumo.RobbedNegotiationRecord).m_pListView;
  // Expects the counter-attack before the robbing, so the newest record stands on top. The s flag
  // lets the pattern run across line breaks.
  expect(game.read(list)).toMatch(/反击，夺回.*抢走了\d+%/s);
  await game.tap(text(715005));
  expect(game.shows(lumo.AthleticeVsView)).toBe(true);
});

test('an owner whose team is the stronger wins a held shop back', async () => {
  const game = await tycoon((player) => {
    const { shielded } = sparring(player);
    // An empty team makes the player the weaker side, so the rival's attempt, due after 60
    // seconds, succeeds.
    teams(player).seats = {};
    rivalFightsBack.after(player, 60, { building_id: shielded });
  });
  expect(lumo.RobbedData.GetRobbedOtherList()).toHaveLength(1);
  await game.skip({ minutes: 1 });
  await game.wait(1500);
  expect(lumo.RobbedData.GetRobbedOtherList()).toEqual([]);
});

test('robbings run out on both sides', async () => {
  // Leaves the robbings of the start alone, one on each side, since their running out is what is
  // tested.
  const game = await tycoon(() => {});
  const { RobbedOtherList, RobbedSelfList } = lumo.RobbedData;
  // Looks again at the same two objects each time, so it counts on the client removing entries in
  // place.
  const counts = () => [RobbedOtherList, RobbedSelfList].map((list) => Object.keys(list).length);
  expect(counts()).toEqual([1, 1]);
  await game.skip({ hours: 2 });
  await game.wait(1500);
  expect([counts(), robbings(game.world).running]).toEqual([[0, 0], []]);
});

test('cards follow a seat only once the server agrees', async () => {
  const CARD = 9041;
  const game = await tycoon((player) => (memberOf(player, seatsOf(player, 3)[0]).card_list = [CARD]));
  // Gives the cards as the client and as the practice side know them; both must agree at each
  // step.
  const cardsOf = (id: number) => [lumo.StaffData.m_pStaffList[id].card_list, memberOf(game.player, id).card_list];
  const [holder] = seatsOf(game.player, 3);
  await game.open(lumo.RobbedCommand.RobbedRelationsView);
  const editor = game.view(lumo.RobbedStaffList);
  await game.tap(game.row<RobbedStaffItem>(editor.m_pListView.list, 0).Button);
  const row = game.row<RobbedSelectStaffItem>(editor.picker!.m_pListView.list, 0);
  const newcomer = row.data!.staff_id;
  expect(seatsOf(game.player, 3)).not.toContain(newcomer);

  // After the refusal the cards are still with the holder on both sides. The second attempt is put
  // to the player again, hence the second confirm, and there the cards go over to the newcomer.
  game.refuse('GReqDepartmentNegoSet');
  await game.tap(row.Button);
  await game.confirm();
  expect([cardsOf(holder), cardsOf(newcomer)]).toEqual([
    [[CARD], [CARD]],
    [[], []],
  ]);
  await game.tap(row.Button);
  await game.confirm();
  expect([cardsOf(newcomer), cardsOf(holder)]).toEqual([
    [[CARD], [CARD]],
    [[], []],
  ]);
  expect([editor.picker!.visible, lumo.RobbedModule.isDepartmentNegoStaff(newcomer)]).toEqual([false, 3]);
});
