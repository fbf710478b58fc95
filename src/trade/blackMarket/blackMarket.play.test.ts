/*
 * Plays the black market from the player's side: each test starts a game, taps through its views
 * and compares what they show with the state of the practice player. `enter` opens the main view
 * for most of them; chooseCargo and tapPort then lead, in this order, to the page where a voyage
 * is started. `game.player` is the server's side and `lumo.BlackMarketData` the client's, so many
 * checks read both. Time passes by `skip`, and refused, lost or held answers are arranged just
 * before the tap that causes the request.
 */
import { expect, test, vi } from 'vitest';
import { give, itemCount, MoneyEvent, type Player } from '../../../practice/kit/index.ts';
import { smuggler } from '../../../practice/smuggling/boat.ts';
import { makeSmuggler } from '../../../practice/smuggling/share.ts';
import { restock, storeOf } from '../../../practice/smuggling/store.ts';
import { closeLogbook, setSail, voyageOf } from '../../../practice/smuggling/voyages.ts';
import { StaffPostKind, teamOf, unseat } from '../../../practice/staff/roster.ts';
import { progress } from '../../../practice/task/progress.ts';
import { followGuide } from '../../../tests/support/followGuide.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { sidesOf } from '../../contest/replay/battle.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import type { CargoItem } from './cargo/CargoItem.ts';
import type { BmSelectSailorItem } from './crew/BmSelectSailorItem.ts';
import type { BmAssistListItem } from './encounters/BmAssistListItem.ts';
import type { BmLogItem } from './main/BmLogItem.ts';
import { ShipState } from './sea/BmMainEffect.ts';
import { chipOf, EventType } from './voyage.ts';

/**
 * Harbour 10 is the one the views call Coral Isle. The voyage is short: 3 minutes after departure
 * the boat is on its way back, and after 8 the reward waits.
 */
const NEAR = { level_id: 1, goods_id: 1, destination_id: 10 };
const crewOf = (player: Player) => teamOf(player, StaffPostKind.Crew);
const payOff = (player: Player) => crewOf(player).forEach((sailor) => unseat(player, sailor));
/**
 * The spy still lets the real AddMessage run. It has to be set before the coins fly, as it records
 * only later calls.
 */
const coinFlights = () => vi.spyOn(lumo.GainEffectManager.getInstance(), 'AddMessage');

/** Only the tycoon has a clan, and it is slow to log in. */
async function enter(given?: (player: Player) => unknown, like?: 'tycoon', at?: number) {
  const game = await play({
    like,
    at,
    language: 'En',
    // The player is made a smuggler before the test's own changes, so that `given` can set parts,
    // crew or a voyage on top. A tycoon is taken as he comes.
    given(player) {
      if (!like) makeSmuggler(player);
      given?.(player);
    },
  });
  await game.open(lumo.BlackMarketCommand.CREATE_MAINVIEW);
  return { game, main: game.view(lumo.BmMainView) };
}

/**
 * Expects the main view to be open. It takes the first cargo in the list and returns the chart
 * that opens upon it.
 */
async function chooseCargo(game: Playing) {
  await game.tap(game.view(lumo.BmMainView).btn_cargo);
  await game.tap(game.row<CargoItem>(game.view(lumo.BmCargo).list_cargo.list, 0).btn_trans);
  return game.view(lumo.TradeBmMapView);
}

async function tapPort(game: Playing, id: number) {
  const chart = game.view(lumo.TradeBmMapView);
  // The chart is moved to the harbour first; the `!` in the next line relies on the port then
  // being in view.
  chart.location2Port(id);
  await game.tap(chart.portInView(id)!.centerPoint);
}

// One long run, in which each stage needs what the one before left behind: a crew to sail, a
// voyage to be robbed, its takings to buy chips, and chips to raise a part.
test('a crew is appointed and sails; a rival robs the boat; the takings buy chips, which raise a part', async () => {
  const { game, main } = await enter(payOff);
  // With the whole crew paid off, the cargo button only brings up a message. Appointing a crew
  // then fills all six places.
  await game.tap(main.btn_cargo);
  expect(game.toasts).toContain(text(690181));
  await game.tap(main.btn_sailor);
  await game.tap(game.view(lumo.BmBoatSailor).AppointBtn);
  await game.until(() => crewOf(game.player).length === 6);
  await game.close();

  await chooseCargo(game);
  await tapPort(game, NEAR.destination_id);
  await game.tap(game.view(lumo.BmSailStart).btn_start);
  expect([lumo.UpManager.CurrentPanel, main.mainEffect.rollState]).toEqual([main, ShipState.SetSail]);
  expect(main.label_end.text).toBe('Coral Isle');

  const voyage = voyageOf(game.player)!;
  // The plan is cut down to a single robbery 30 seconds after departure, so the minute skipped
  // below is sure to pass it and nothing else happens on the way.
  voyage.plan = [{ kind: EventType.loot, time: voyage.start_time + 30 }];
  voyage.morale = -1;
  // Noted before the raid, as the check below compares what is left with this full sum.
  const full = voyage.black_money;
  await game.skip({ minutes: 1 });
  await game.wait(300);
  const robbery = game.row<BmLogItem>(main.list_notice, 1);
  expect(game.read(robbery)).toMatch(/^[\w ]+ \(this server\) raids us and takes \d+ black coins/i);
  expect(lumo.BlackMarketData.mainData.black_money).toBeLessThan(full);
  // The link in the log line is triggered directly, without looking for the place of its words on
  // the screen. It must open the replay with our player among the defenders.
  robbery.rich_des.dispatch(new RichTextEvent(RichTextEvent.Link));
  await game.until(() => game.shows(lumo.AthleticeVsView));
  const { defenders } = sidesOf(game.view(lumo.AthleticeVsView).viewData);
  expect(defenders[0]?.rid).toBe(game.player.role.rid);
  lumo.UpManager.close(false);

  // Together with the minute above this makes 8 minutes since departure, enough for the boat to be
  // home and the red point to be lit.
  await game.skip({ minutes: 7 });
  expect([lumo.BlackMarketData.haveReward, main.img_redPoint.visible]).toEqual([true, true]);
  await game.tap(main.btn_cargo);
  // Purse and earnings are read before the reward is taken, because the request changes the one
  // and may replace the other. The spy must be in place by then, too.
  const [coins, flights] = [smuggler(game.player).coins, coinFlights()];
  const { black_money } = lumo.BlackMarketData.mainData;
  // Only the next request is refused. After it the button must not stay grey, or the second tap,
  // which does collect, would be impossible.
  game.refuse('GReqBtTradeReward');
  await game.tap(main.cargo.btn_cargo);
  expect(main.cargo.btn_cargo.gray).toBe(false);
  await game.tap(main.cargo.btn_cargo);
  expect(flights).toHaveBeenCalledWith(null, black_money, null, 'FBlackMarket_BigGold_png');
  expect([smuggler(game.player).coins, lumo.BlackMarketData.haveReward]).toEqual([coins + black_money, false]);

  // With every part at level 1, the 4 chips looked for below are enough for one step, and the
  // expected level is simply 2.
  Object.assign(smuggler(game.player), { parts: [1, 1, 1, 1, 1] });
  await game.tap(main.btn_store);
  await game.tap(game.view(lumo.BmStore).cells[0]);
  await game.confirm();
  await game.close();
  // What the store sells first is not fixed, so the bag tells which part can be raised. Chips are
  // items 9410 plus the part's number and buttons count from 0: item 9413 means part 3 and
  // btn_equip2.
  const part = [1, 2, 3, 4, 5].findLast((id) => itemCount(game.player, 9410 + id) >= 4)!;
  await game.tap(main.btn_boat);
  await game.tap(game.view(lumo.BmBoatEquip)[`btn_equip${(part - 1) as 0}`]);
  await game.tap(game.view(lumo.BmBoatEquipUp).btn_up);
  await game.celebrate();
  expect([smuggler(game.player).parts[part - 1], game.view(lumo.BmBoatEquipUp).viewData.level]).toEqual([2, 2]);
});

test('a harbour out of range and a refusal both leave the boat at the quay', async () => {
  const { game, main } = await enter();
  const chart = await chooseCargo(game);
  const [near, far] = [10, 9].map((id) => chart.m_pMap0.getPortView(id)!);
  // Kept from before the refused departure. The last voyage's destination must still stand
  // afterwards, so the client may not write the new one before the server agrees.
  const { destination_id } = lumo.BlackMarketData.mainData;
  expect([near.label_rate.text, near.Img_bmHot.source]).toEqual(['9%', 'FBlackMarket_Add3_png']);
  expect(far.Img_Icon.source).toBe('gray_FTrade_PortIcon_png');
  // Harbour 9 can be chosen although its icon is grey. It is the start button that turns it down
  // with a message, and no refusal has to be arranged for that.
  await tapPort(game, 9);
  await game.tap(game.view(lumo.BmSailStart).btn_start);
  expect(game.toasts).toContain(text(690559));
  lumo.UpManager.history(false);
  await tapPort(game, 10);
  game.refuse('GReqBtTradeSail');
  await game.tap(game.view(lumo.BmSailStart).btn_start);
  // The start page stays open for another try, and a rollState of null means that the sea is not
  // moving.
  expect([game.shows(lumo.BmSailStart), main.mainEffect.rollState]).toEqual([true, null]);
  // The log still tells of the last voyage.
  expect(lumo.BlackMarketData.mainData.destination_id).toBe(destination_id);
  lumo.UpManager.history(false);
  await game.tap(chart.Btn_Cancel);
  // Cancelling must also forget the chosen cargo, for which 0 stands.
  expect([lumo.UpManager.CurrentPanel, lumo.BlackMarketData.selectGoodsId]).toEqual([main, 0]);
});

test('lost answers neither hide a voyage nor keep the next one from sailing', async () => {
  // The voyage began an hour ago, so it is over and its reward waits as soon as the main view
  // opens.
  const { game, main } = await enter((player) => setSail(player, NEAR, player.seconds - 3600));
  await game.tap(main.radio_tab1);
  expect(lumo.BlackMarketData.haveReward).toBe(true);
  game.loseAnswer('GReqBtTradeReward');
  await game.tap(main.cargo.btn_cargo);
  // The `answered` handler does not run when the answer is lost. The 11 seconds let the client
  // give up waiting; the state it then reads again puts out the reward.
  await game.skip({ seconds: 11 });
  await game.until(() => !lumo.BlackMarketData.haveReward);
  await chooseCargo(game);
  await tapPort(game, NEAR.destination_id);
  game.loseAnswer('GReqBtTradeSail');
  await game.tap(game.view(lumo.BmSailStart).btn_start);
  await game.skip({ seconds: 11 });
  await game.until(() => lumo.UpManager.CurrentPanel === main);
  // The boat is found already at sea, hence Sailing and not the SetSail of a departure that was
  // answered.
  expect([main.label_end.text, main.mainEffect.rollState]).toEqual(['Coral Isle', ShipState.Sailing]);
});

test('chips that are bought on the way from a part count for it at once', async () => {
  const { game, main } = await enter((player) => (smuggler(player).parts = [1, 1, 1, 1, 1]));
  const chip = storeOf(game.player).shop_bean_show[0].item_id;
  await game.tap(main.btn_boat);
  // The distance from the chip of part 1 is also the button's number: a chip two above chipOf(1)
  // belongs to part 3, which is btn_equip2.
  await game.tap(game.view(lumo.BmBoatEquip)[`btn_equip${(chip - chipOf(1)) as 0}`]);
  const popup = game.view(lumo.BmBoatEquipUp);
  await game.tap(popup.btn_get);
  await game.tap(game.view(lumo.BmStore).cells[0]);
  await game.confirm();
  // Going back leads to the same popup that was left for the store. It must have counted the new
  // chips by itself, without being opened again.
  lumo.UpManager.history(false);
  await game.wait();
  expect(popup.progress.figure.text).toMatch(new RegExp(`^${itemCount(game.player, chip)} /`));
  expect([game.obstacle(popup.btn_up), popup.btn_up.gray]).toEqual([undefined, false]);
});

test('on the chart our boat turns at its destination, and rivals tell who they are', async () => {
  const { game, main } = await enter((player) => setSail(player, NEAR));
  await game.tap(main.btn_map);
  const chart = game.view(lumo.TradeBmMapView);
  // `tips` is an object and shows later changes, while `otherNum` is a plain number copied now.
  // The check after the skip therefore compares the count from when the chart was opened.
  const { m_pBoatTipsView: tips, otherNum } = chart.m_pMap0;
  expect([tips.visible, tips.LblEndPort.text, chart.Group_Cancel.visible]).toEqual([true, 'Coral Isle', false]);
  await game.skip({ minutes: 3 });
  // After 3 minutes the boat has turned, so the harbour it is bound for is now its home.
  expect(tips.LblEndPort.text).toBe('Dream Harbour');
  expect(otherNum).toBe(lumo.BlackMarketData.otherBoats.length);
  // Not every rival need be drawn on the chart, so the first one with a boat there is taken. His
  // position in otherBoats is what onShowOtherTips expects.
  const position = lumo.BlackMarketData.otherBoats.findIndex((_, n) => chart.m_pMap0.getOtherBoat(n));
  chart.onShowOtherTips(position);
  expect(tips.label_nick.text).toBe(lumo.BlackMarketData.otherBoats[position].nick);
  // 28 minutes after departure our own boat is hidden and no rival is left on the chart either.
  await game.skip({ minutes: 25 });
  expect([chart.m_pMap0.getBoatView().visible, chart.m_pMap0.grp_others.numChildren]).toEqual([false, 0]);
});

test('a rival who lies in a harbour tells who he is, too', async () => {
  const { game, main } = await enter();
  await game.tap(main.btn_map);
  const now = lumo.Utils.getServerTime();
  const [rival] = lumo.BlackMarketData.otherBoats;
  // Only one rival is left, and his voyage starts at this very moment, so his boat has not yet
  // moved away from its harbour.
  lumo.BlackMarketData.otherBoats = [{ ...rival, start_time: now, end_time: now + 7200 }];
  // The list was replaced by hand, so the command that GReqGetAllOtherTradeDetail would send has
  // to be sent here as well.
  notify(lumo.BlackMarketCommand.LOAD_OTHER_BOAT);
  const chart = game.view(lumo.TradeBmMapView).getShowMap();
  await game.tap(chart.getPortView(25)!.centerPoint);
  const { visible, label_nick } = chart.m_pBoatTipsView;
  expect([visible, label_nick.text]).toEqual([true, rival.nick]);
});

test('the sea comes to rest in the harbour, even when the way home was never seen', async () => {
  const { game, main } = await enter((player) => setSail(player, NEAR));
  const sea = main.mainEffect;
  expect(sea.rollState).toBe(ShipState.Sailing);
  // The start is moved back an hour on the server alone. The next main answer thus takes the
  // client from sailing straight to the end, without news of the way home.
  voyageOf(game.player)!.start_time -= 3600;
  lumo.BlackMarketModel.GReqBtTradeMain();
  await game.until(() => sea.rollState === ShipState.BackEnd);
  await game.wait(4000);
  // A picture lies in view when its x cancels the shift of the sea: with group_sea at -640 it is
  // the one at 640. Of several at that place the last child is drawn on top, so `at(-1)` is what
  // the player sees.
  const inView = sea.group_bg.children.filter(({ x }) => x === -sea.group_sea.x);
  expect([sea.rollState, inView.at(-1)]).toMatchObject([null, { source: 'FBlackMarket_SeaBg_1_jpg' }]);
});

test('the log tells every stretch once, however often it is asked', async () => {
  // An empty plan leaves out all chance events, and only the fixed stretches of a voyage remain.
  // They can then be compared word for word.
  const { game } = await enter((player) => (setSail(player, NEAR).plan = []));
  const kinds = () => lumo.BlackMarketData.eventLog.map(({ event_type }) => EventType[event_type]).join(' ');
  expect(kinds()).toBe('start');
  await game.skip({ minutes: 3 });
  expect(kinds()).toBe('start normal normal ret');
  // Now 12 minutes have passed. The entries known from the first 3 must not appear twice, although
  // the log has been asked for again since.
  await game.skip({ minutes: 9 });
  expect(kinds()).toBe('start normal normal ret normal normal end');
  // The next account must not inherit log, reward or the end of a voyage from this one.
  await game.changeAccount('complete');
  expect([kinds(), lumo.BlackMarketData.haveReward, lumo.BlackMarketData.isEnd()]).toEqual(['', false, false]);
});

test('log lines choose their words by kind and result, and names stay names', async () => {
  const { game, main } = await enter();
  // Each pair holds the fields that matter and words the line must contain. A share of 7.2 is told
  // as 8%, so fractions are rounded up. For pirates with result 3, trave_state 1 means tons of
  // cargo and 0 means coins. The robber's value is split at the plus signs, and the angle brackets
  // in his name become wide ones, so that it is not taken for markup.
  const lines: [entry: object, words: string][] = [
    [{ event_type: EventType.normal, event_time: 1037 }, text(690902)],
    [{ event_type: EventType.lucky, event_id: 5 }, 'Engine part\u00a0×2'],
    [{ event_type: EventType.pirate, result: 2, value: '7.2' }, 'throw 8% of'],
    [{ event_type: EventType.pirate, result: 3, value: '40', trave_state: 1 }, '40 t of cargo'],
    [{ event_type: EventType.pirate, result: 3, value: '1400', trave_state: 0 }, '1,400 black coins'],
    [{ event_type: EventType.loot, value: 'false+<u>Bo</u>+S1' }, '＜u＞Bo＜/u＞ (S1) tries a raid'],
  ];
  // Zeros fill the fields an entry leaves out, and its own values override them. The items are set
  // on the list directly, so no voyage is needed, and row n belongs to line n.
  main.log.items = lines.map(([entry]) => ({ event_type: 0, event_id: 0, event_time: 0, result: 0, ...entry }));
  await game.wait(50);
  lines.forEach(([, words], n) => expect(game.read(game.row(main.list_notice, n))).toContain(words));
});

test('within a few voyages all that can happen at sea does', async () => {
  const { player } = await play({ like: 'tycoon' });
  const met = new Set<string>();
  for (let n = 0; n < 25; n++) {
    setSail(player, { level_id: 3, goods_id: 7, destination_id: 10 }, player.seconds - 3600);
    // A result of 0 is left off the name: a pirate with result 2 is noted as pirate2, a loot
    // without result just as loot.
    for (const { event_type, result } of voyageOf(player)!.logs) met.add(`${EventType[event_type]}${result || ''}`);
    closeLogbook(player);
  }
  // The match is exact, so a kind that is missing fails the test, and so does one that is not
  // listed. Sorting makes the order in which they were met irrelevant.
  expect([...met].sort()).toEqual(['loot', 'lucky', 'nolucky', 'pirate1', 'pirate2', 'pirate3', 'pirate4']);
});

test('a boat is raided, the rest is ended for gold, and a clan mate is escorted', async () => {
  // The crew is made fifty times stronger before the game starts, so that the raid is won and
  // there is a prize to count.
  const drill = (player: Player) => crewOf(player).forEach((sailor) => (sailor.score *= 50));
  // The game starts ten minutes before midnight, so that the 15 minutes skipped at the end reach
  // into the next day and the daily raids are counted anew.
  const { game, main } = await enter(drill, 'tycoon', new Date(2026, 5, 10, 23, 50).getTime());
  const [coins, flights] = [smuggler(game.player).coins, coinFlights()];
  await game.tap(main.btn_loot);
  const raid = game.view(lumo.BmAssistAndLoot);
  await game.tap(raid.btn_change);
  await game.tap(raid.btn_change);
  expect(game.toasts).toContain(text(690257));
  await game.tap(raid.btn_deal);
  const prize = smuggler(game.player).coins - coins;
  // The replay's callback is called by hand instead of watching the fight. Only then do the coins
  // fly and addBlackCoin returns to 0.
  game.view(lumo.AthleticeVsView).viewData.callback?.(true);
  lumo.UpManager.history(false);
  expect([prize > 0, flights.mock.lastCall?.[1], lumo.BlackMarketData.addBlackCoin]).toEqual([true, prize, 0]);

  // Both kinds of gold are added up, as the price may be taken from either.
  const purse = () => game.player.role.gold + game.player.role.binding_gold;
  const gold = purse();
  // So soon after a raid the same button offers to end the waiting time for 2 gold. Once that is
  // paid it reads Raid again, with 4 of 5 left.
  await game.tap(raid.btn_deal);
  expect(await game.confirm()).toContain('Spend 2 gold');
  expect([purse(), raid.btn_deal.text, raid.label_tip.text]).toEqual([gold - 2, 'Raid', 'Raids left today: 4/5']);
  await game.close();

  await game.tap(main.btn_assist);
  const { boats } = game.view(lumo.BmAssistList);
  const [mate] = boats.items;
  await game.tap(game.row<BmAssistListItem>(boats.list, 0).btn_assist);
  const { btn_deal } = game.view(lumo.BmAssistAndLoot);
  game.refuse('GReqBtAssist');
  await game.tap(btn_deal);
  await game.tap(btn_deal);
  // After the refusal the button had to stay usable for the second tap; after success it is
  // disabled. The sum is exact: purse at the start, prize, and the mate's expected income, paid
  // once.
  expect([btn_deal.disabled, smuggler(game.player).coins]).toEqual([true, coins + prize + mate.expect_income]);
  expect(boats.items.map(({ rid }) => rid)).not.toContain(mate.rid);

  lumo.UpManager.close(false);
  await game.tap(main.btn_loot);
  await game.skip({ minutes: 15 });
  await game.wait(11_000);
  expect(game.view(lumo.BmAssistAndLoot).label_tip.text).toBe('Raids left today: 5/5');
});

test('whoever comes too late to escort a clan mate is told so', async () => {
  const { game, main } = await enter(undefined, 'tycoon');
  await game.tap(main.btn_assist);
  const { boats } = game.view(lumo.BmAssistList);
  const [mate] = boats.items;
  await game.tap(game.row<BmAssistListItem>(boats.list, 0).btn_assist);
  // The escort is sent past the open page, so the server has already dealt with the mate while the
  // button still offers him. The tap below is then the one that comes too late.
  lumo.BlackMarketModel.GReqBtAssist(mate.rid);
  await game.wait();
  const { btn_deal } = game.view(lumo.BmAssistAndLoot);
  await game.tap(btn_deal);
  // The toasts are compared as a whole: the first escort must bring no message, and the late one
  // exactly this.
  expect([btn_deal.disabled, game.toasts]).toEqual([false, [text('blackMarket.noEscortNeeded')]]);
});

test('a call for help goes to the clan, counts down, and brings an escort', async () => {
  const { game, main } = await enter((player) => setSail(player, NEAR), 'tycoon');
  const said = vi.spyOn(lumo.ChatModel, 'GroupChatReq');
  await game.tap(main.btn_cargo);
  expect(said.mock.lastCall?.[1]).toContain('<clk=124>');
  // The countdown starts at about five minutes. A second may have passed before it is read, so
  // 00:05:00 and 00:04:59 both have to fit.
  expect(main.label_go.text).toMatch(/^00:0[45]:\d\d$/);
  await game.skip({ minutes: 1 });
  expect(lumo.BlackMarketData.eventLog.map(({ event_type }) => event_type)).toContain(EventType.assist);
});

test('a sailor hands his cards to his relief; refused, both stay as they were', async () => {
  const { game, main } = await enter((player) => crewOf(player)[0].card_list.push(9351));
  // The client counts seats from 1 and the practice crew from 0, so this is the same sailor as
  // `crewOf(game.player)[0]`.
  const sailor = () => lumo.StaffData.getPirates()[1];
  const before = sailor().staff_id;
  await game.tap(main.btn_sailor);
  const page = game.view(lumo.BmBoatSailor);
  const relieve = async () => {
    await game.tap(game.row<BmSelectSailorItem>(page.m_pListView.list, 0).Button);
    await game.tap(game.row<BmSelectSailorItem>(page.picker!.m_pListView.list, 0).Button);
    await game.confirm();
  };
  game.refuse('GReqStaffSetPosition');
  // The refusal is held back until `release`, which leaves time to open the picker for the next
  // sailor before it arrives.
  game.hold('GReqStaffSetPosition');
  await relieve();
  // He is choosing for the next slot when the refusal comes.
  await game.tap(game.row<BmSelectSailorItem>(page.m_pListView.list, 1).Button);
  await game.release('GReqStaffSetPosition');
  await game.wait(200);
  // The late refusal belongs to slot 1. It must neither close the picker nor turn it away from
  // slot 2.
  expect([page.picker!.visible, page.picker!.slot]).toEqual([true, 2]);
  await game.tap(page.picker!.m_pBackBtn);
  expect(sailor()).toMatchObject({ staff_id: before, card_list: [9351] });
  await relieve();
  expect(sailor().staff_id).not.toBe(before);
  // The relief has taken both the seat and the card, on the server as well as in the client.
  expect(crewOf(game.player)[0]).toMatchObject({ staff_id: sailor().staff_id, card_list: [9351] });
});

test('the last part is raised from the bag, before the boat was ever seen; then the boat follows', async () => {
  // Item 9415 is the chip of part 5, and the 24 given are used up by a single step, as the 0 of 31
  // below shows.
  const given = (player: Player) => give(player, { item: [{ id: 9415, num: 24 }] }, MoneyEvent.BuyItem);
  const game = await play({ like: 'tycoon', given });
  // This is the way in from the bag. No boat view has been opened, so boatData is still missing,
  // and raising the part must work without it.
  lumo.BlackMarketModel.GReqBtBlackPartLevel(5);
  await game.until(() => game.shows(lumo.BmBoatEquipUp));
  const popup = game.view(lumo.BmBoatEquipUp);
  expect(popup.label_cost.text).toMatch(/ 300万$/);
  await game.tap(popup.btn_up);
  await game.celebrate();
  expect([game.read(popup.icon), popup.progress.figure.text, popup.btn_up.gray]).toEqual(['Lv 6', '0 / 31', true]);
  await game.close();
  await game.open(lumo.BlackMarketCommand.BOAT_VIEW);
  await game.tap(game.view(lumo.BmBoatEquip).btn_up);
  await game.tap(game.view(lumo.BmBoatUp).btn_up);
  await game.celebrate();
  // The boat view has fetched boatData in the meantime, so the client raises its own copy. Both
  // sides must arrive at 4.
  expect([smuggler(game.player).level, lumo.BlackMarketData.boatData?.level]).toEqual([4, 4]);
});

test('the store shows a purse that is spent to 0, and new stock when the hour is over', async () => {
  const { game, main } = await enter();
  await game.tap(main.btn_store);
  const store = game.view(lumo.BmStore);
  // The purse holds exactly the price of the first offer. Buying it leaves 0, which must be shown
  // as a figure and not as nothing, and the second offer is then out of reach.
  smuggler(game.player).coins = Number(store.cells[0].label_price.text);
  await game.tap(store.cells[0]);
  await game.confirm();
  expect([store.m_pBlackMoney.text, store.cells[0].label_price.text]).toEqual(['0', 'Sold']);
  await game.tap(store.cells[1]);
  await game.confirm();
  expect(game.toasts).toContain(text(690607));
  // New stock has replaced the sold offer, so its price with the coin is back.
  await game.skip({ hours: 1 });
  expect(store.cells[0].img_coin.visible).toBe(true);
});

test('stock that was renewed while the line was gone is shown before he pays for it', async () => {
  const { game, main } = await enter();
  await game.tap(main.btn_store);
  // The stock changes while the client is cut off, so no answer can tell it. After its return it
  // has to ask for the store by itself.
  await game.lookAway(() => restock(game.player));
  await game.wait(4000);
  const goods = storeOf(game.player).shop_bean_show.map(({ item_id }) => item_id);
  // The brackets reach a member that TypeScript would not allow with a dot if it is private.
  expect(game.view(lumo.BmStore)['goods'].map(({ item_id }) => item_id)).toEqual(goods);
});

test('bound gold pays for new stock as well', async () => {
  // With no ordinary gold at all, the price can come only from the bound gold, so any drop in it
  // proves the payment.
  const { game, main } = await enter((player) => Object.assign(player.role, { gold: 0, binding_gold: 100 }));
  await game.tap(main.btn_store);
  await game.tap(game.view(lumo.BmStore).m_pRefreshBtn);
  expect(game.player.role.binding_gold).toBeLessThan(100);
});

test('new stock that says nothing of the purse leaves it as it was', async () => {
  const { game, main } = await enter();
  await game.tap(main.btn_store);
  const { m_pBlackMoney } = game.view(lumo.BmStore);
  // Null means that the answer says nothing about the purse. It must not be read as 0, so the
  // 1,500 from before has to stay.
  notify(lumo.BlackMarketCommand.REFRESH_STOREVIEW, { shop_bean_show: [], black_money: null });
  expect(m_pBlackMoney.text).toBe('1,500');
});

test('a newcomer is shown round boat, crew and store, once', async () => {
  const game = await play({ like: 'tycoon' });
  // The guide must be set before the market opens, as it is the opening that starts the tour.
  lumo.TaskData.ServerTaskGuidanceId = lumo.GuideId.BlackMarketLead;
  await game.open(lumo.BlackMarketCommand.CREATE_MAINVIEW);
  await followGuide(game, () => progress(game.player).guide.step === 351);
  // These two requests show that the tour really led through the crew page and the store.
  expect(game.requests).toEqual(expect.arrayContaining(['GReqBlackTradeStaffCapability', 'GReqBtOpenShop']));
  await game.tap(game.view(lumo.BmMainView).btn_sailor);
  // A second visit to the crew page opens it plainly, without the guide talking again.
  expect([game.shows(lumo.BmBoatSailor), lumo.TaskData.IsTalk]).toEqual([true, false]);
});

test('on a low screen the hold scrolls to what was found', async () => {
  const game = await play();
  // The screen is made low before the view is built, so that the cargo page does not fit;
  // selectIdx 1 opens that page at once.
  await game.resize(1000);
  await game.open(lumo.BlackMarketCommand.CREATE_MAINVIEW, { selectIdx: 1 });
  const { cargo, viewstack } = game.view(lumo.BmMainView);
  // The tip at the bottom is whole when its lower edge lies within that of the viewstack. This has
  // to be false before the drag, or scrolling would prove nothing.
  const isWhole = () => cargo.label_bottomTip.globalBounds.bottom <= viewstack.globalBounds.bottom;
  expect(isWhole()).toBe(false);
  await game.drag(cargo.imgEmptyHold, { by: { y: -400 } });
  await game.wait(1000);
  expect(isWhole()).toBe(true);
});
