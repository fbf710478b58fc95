/*
 * Plays the islands in the client against the practice server, and compares what the panels show
 * with what the server's world holds. Each test starts its own game, so nothing a player owns
 * carries over; the helpers travel, open panels and pick seats. Answers are held, lost or refused
 * to reach the moments between a request and its result, and dice are loaded where chance would
 * decide. Time is skipped for whole minutes and days, while short waits let the client catch up.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { company } from '../../../practice/company.ts';
import { holderAt, island, ISLAND, placeOf } from '../../../practice/islands/islands.ts';
import { suite } from '../../../practice/islands/secretaries.ts';
import { socialToday } from '../../../practice/islands/plaza.ts';
import { protectionAt } from '../../../practice/islands/seizing.ts';
import { give, itemCount, MoneyEvent } from '../../../practice/kit/index.ts';
import { landAt } from '../../../practice/land/ground.ts';
import type { Player } from '../../../practice/Player.ts';
import { StaffPostKind, teamOf } from '../../../practice/staff/roster.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { taps } from '../../engine/display/TouchInput.ts';
import { lumo } from '../../lumo.ts';
import { BuildingNameBoardState } from '../../map/boards/BuildingNameBoardState.ts';
import { sortByDepth } from '../../map/ground/sortByDepth.ts';
import type { IsLandsMap } from '../../map/islands/IsLandsMap.ts';
import type { DubaiHotelSelectStaffItem } from './hotel/DubaiHotelSelectStaffItem.ts';
import { SocialEventType } from './social/SocialEventData.ts';

const [CONTRACT, GUIDE, PIN, BOUQUET, HANDBAG, MATERIAL, PERMIT] = [9571, 9572, 9573, 9581, 9586, 9097, 9100];
const OVERVIEW = 110;

/**
 * Object.entries gives the ids back as strings, so they are made numbers again for give.
 */
const grant = (player: Player, items: Record<number, number>) =>
  give(player, { item: Object.entries(items).map(([id, num]) => ({ id: Number(id), num })) }, MoneyEvent.UseItem);
/**
 * Counting by name shows whether a second tap sent a second request.
 */
const sent = (game: Playing, name: string): number => game.requests.filter((one) => one === name).length;
/**
 * The sum of both kinds of gold shows a price whichever of the two it was taken from.
 */
const allGold = (): number => Number(lumo.RoleData.Gold) + Number(lumo.RoleData.BindingGold);
/**
 * The cast holds just while an islands map is on show, so travel there first.
 */
const seaMap = () => lumo.Utils.getMapObject() as unknown as IsLandsMap;

/**
 * Goes to place 3, 3 without animation, to the islands or, with OVERVIEW, to the map that shows
 * them from afar. The wait lets the map settle before the caller touches it.
 */
async function sail(game: Playing, mapType = ISLAND): Promise<void> {
  lumo.Utils.jumpArea(mapType, 3, 3, 0, { animate: false, offsetX: 520, offsetY: -80 });
  await game.wait(1000);
}

/**
 * The same step back that the hall's exit door takes.
 */
async function back(game: Playing): Promise<void> {
  lumo.UpManager.history();
  await game.wait(500);
}

/**
 * Needs the meeting view to be open. It stops before the confirm, so that the caller can first
 * load dice or arrange what happens to the answer.
 */
async function pickSeats(game: Playing) {
  await game.tap(game.view(lumo.SocialEventMeetingView).btnNormal);
  const hall = game.view(lumo.SocialEventMeetingSelectSeatPanel);
  await game.tap(hall.btnRandom);
  return hall;
}

test('on an island, too, no name covers the building before it', async () => {
  const game = await play();
  await sail(game);
  await game.wait(500);
  for (const { m_pObjectLayer: layer } of seaMap().islandMapList.values()) {
    // The order has to be copied before sortByDepth, which sorts the layer itself. If no child
    // then differs from the copy, findIndex gives -1: the layer was drawn in the right order
    // already.
    const shown = [...layer.children];
    sortByDepth(layer);
    expect(layer.children.findIndex((child, n) => child !== shown[n])).toBe(-1);
  }
});

test('a hotel short of experience rises after a meeting and a banquet', async () => {
  // The upgrade costs 6000 silver, so with this gift the first refusal is about experience and not
  // about money.
  const game = await play({ given: (player) => give(player, { silver: 7000 }, MoneyEvent.UseItem) });
  await sail(game);
  await game.open(lumo.IslandsCommand.MyIslandCenterView);
  const hall = game.view(lumo.DubaiHotelHallView);
  // 118 is the middle of the 236 wide door. It lies at 540 - 165.5 = 374.5 on the screen, within
  // the 5 that closeTo with -1 allows, and 426 is the picture's 1760 less the window's 1334.
  expect([hall.exitDoor.localToGlobal(118, 0).x, hall.scroller.scrollY]).toEqual([expect.closeTo(375, -1), 426]);
  await game.tap(hall.managerDesk);
  await game.tap(game.view(lumo.DubaiHotelView).btnUpgrade);
  expect([game.toasts.at(-1), lumo.IslandsModel.hotelLevel]).toEqual([text('refused.hotelExperience'), 3]);
  await back(game);

  await game.tap(hall.plazaGate);
  const plaza = game.view(lumo.SocialEventMainView);
  await game.tap(game.row(plaza.events.list, 0));
  await game.tap(game.view(lumo.SocialEventMeetingView).btnNormal);
  const meeting = game.view(lumo.SocialEventMeetingSelectSeatPanel);
  // Two seats are one short of three, which is the 1 in the message that the confirm brings.
  for (const seat of [0, 5]) await game.tap(game.row(meeting.seats.list, seat));
  await game.tap(meeting.btnConfirm);
  expect(game.toasts.at(-1)).toBe(text(726682, 1));
  // Seat 15 is the third; seat 9 would be a fourth and is turned down, which is why the prizes
  // below lie at 0, 5 and 15.
  for (const seat of [15, 9]) await game.tap(game.row(meeting.seats.list, seat));
  expect(game.toasts.at(-1)).toBe(text(726681));
  await game.tap(meeting.btnConfirm);
  // Loaded before the confirm, which sets off the draw. With these rolls all three seats win.
  game.world.dice.load(0, 0, 0, 0, 0, 0);
  await game.confirm();
  expect(meeting.seats.items.filter(({ prize }) => prize).map(({ seat }) => seat)).toEqual([0, 5, 15]);
  // Prizes are shown before they count in the client's bag: it holds no bouquets until the OK, and
  // six after it.
  expect(lumo.BagData.GetNum(BOUQUET)).toBe(0);
  await game.tap(meeting.btnOk);
  expect(lumo.BagData.GetNum(BOUQUET)).toBe(6);
  expect(game.view(lumo.SocialEventMeetingView).lblLeft.text).toContain('4/5');
  await back(game);

  await game.tap(game.row(plaza.events.list, 1));
  const dinner = game.view(lumo.SocialEventDinnerView);
  await game.tap(game.row(dinner.cards.list, 1));
  await game.tap(dinner.btnJoin);
  expect(dinner.btnOperate.text).toBe(text(726712));
  // Eleven minutes take the banquet past its end, and the wait gives the open view time to change
  // its button.
  await game.skip({ minutes: 11 });
  await game.wait(1200);
  expect(dinner.btnOperate.text).toBe(text(726713));
  await game.tap(dinner.btnOperate);
  // The client's figure must equal the server's, whatever the meeting and the banquet brought.
  expect(lumo.IslandsModel.hotel_exp).toBe(island(game.player).hotel_exp);
  await back(game);
  await back(game);

  // Read just before the upgrade, so that the difference of 6000 is the upgrade's alone.
  const { silver } = game.player.role;
  await game.tap(hall.managerDesk);
  await game.tap(game.view(lumo.DubaiHotelView).btnUpgrade);
  expect(game.player.role.silver).toBe(silver - 6000);
  expect([lumo.IslandsModel.hotelLevel, lumo.IslandsModel.hotel_exp]).toEqual([4, island(game.player).hotel_exp]);
});

test('a meeting is paid once, and ends without prizes too', async () => {
  const game = await play();
  await game.open(lumo.IslandsCommand.SocialEventSubView_Open, SocialEventType.Meeting);
  const hall = await pickSeats(game);
  // With the answer held, the second tap on the confirm falls while the first request is still
  // open.
  game.hold('GReqIslandJoinMeeting');
  await game.tap(hall.btnConfirm);
  // High rolls, so that no seat wins and the meeting has to end without a prize to show.
  game.world.dice.load(0.99, 0.99, 0.99);
  await game.confirm();
  await game.tap(hall.btnConfirm);
  // No new dialog means that the second tap did not offer to pay again.
  expect(game.shows(lumo.UIDialog)).toBe(false);
  await game.release('GReqIslandJoinMeeting');
  // Even without prizes the answer must end the meeting: the confirm goes, and the count gives way
  // to the words for no prize.
  expect([hall.btnConfirm.visible, hall.lblCount.text]).toEqual([false, text('islands.noPrize')]);
});

test('a meeting whose answer was lost still counts for the hotel', async () => {
  const game = await play();
  await sail(game);
  // Read after the arrival, so that what the trip itself may bring is not counted.
  const before = lumo.IslandsModel.hotel_exp;
  await game.open(lumo.IslandsCommand.SocialEventSubView_Open, SocialEventType.Meeting);
  // The server holds the meeting, but its answer does not arrive; lose, used further down, stops
  // the request itself.
  game.loseAnswer('GReqIslandJoinMeeting');
  await game.tap((await pickSeats(game)).btnConfirm);
  await game.confirm();
  await game.skip({ seconds: 11 });
  // The meeting is worth 120, which the client must have learnt by another way than the lost
  // answer.
  expect(lumo.IslandsModel.hotel_exp).toBe(before + 120);
});

test('a prize is heard as it comes to light', async () => {
  const game = await play();
  // spyOn records the calls and still lets the real loadSound run.
  const load = vi.spyOn(lumo.Sound, 'loadSound');
  await game.open(lumo.IslandsCommand.SocialEventSubView_Open, SocialEventType.Meeting);
  await game.tap((await pickSeats(game)).btnConfirm);
  game.world.dice.load(0, 0, 0, 0, 0, 0);
  await game.confirm();
  // The second argument has to be true as well, so a call that merely loads the sound ahead does
  // not satisfy the test.
  await game.until(() => load.mock.calls.some(([sound, playsNow]) => sound === 'socialEventSeatOpen' && playsNow));
});

test('prizes that come after the hall has closed reach the bag, and not the next meeting', async () => {
  const game = await play();
  await game.open(lumo.IslandsCommand.SocialEventSubView_Open, SocialEventType.Meeting);
  // Held until a second hall is open, so that the prizes of the first meeting arrive in front of
  // the wrong one.
  game.hold('GReqIslandJoinMeeting');
  await game.tap((await pickSeats(game)).btnConfirm);
  game.world.dice.load(0, 0, 0, 0, 0, 0);
  await game.confirm();
  await back(game);
  const next = await pickSeats(game);
  await game.release('GReqIslandJoinMeeting');
  // The first hall's OK was not tapped, yet its six bouquets must be in the bag.
  expect(lumo.BagData.GetNum(BOUQUET)).toBe(6);
  // The new hall must still wait for its confirm and show no prize.
  expect([next.btnConfirm.visible, next.seats.items.some(({ prize }) => prize)]).toEqual([true, false]);
});

test('a double tap on the free change spends nothing, and the next change asks first', async () => {
  const game = await play();
  await game.open(lumo.IslandsCommand.SocialEventSubView_Open, SocialEventType.Dinner);
  const [{ btnChange }, gold] = [game.view(lumo.SocialEventDinnerView), allGold()];
  // Keeps the first change unanswered while the second tap comes, when the client does not yet
  // know that the free one is used.
  game.hold('GReqIslandBanquetRefresh');
  await game.tap(btnChange);
  await game.tap(btnChange);
  await game.release('GReqIslandBanquetRefresh');
  // One request, and the gold as before: the second tap neither sent nor paid.
  expect([sent(game, 'GReqIslandBanquetRefresh'), allGold()]).toEqual([1, gold]);
  await game.tap(btnChange);
  // One change has been made today, so the next is no longer free: the dialog names 10, and 10 is
  // what the gold falls by.
  expect(await game.confirm()).toContain('10');
  expect(allGold()).toBe(gold - 10);
});

test('one tap fills the hotel team; a refused swap leaves it as it was', async () => {
  const game = await play();
  await game.open(lumo.IslandsCommand.MyIslandManagerView, 1);
  const view = game.view(lumo.DubaiHotelTeamSubView);
  // Lists the staff ids of the filled seats in the order of the slots, leaving out the vacant
  // ones.
  const seated = () => view.m_pListView.items.flatMap((seat) => (seat.edit_view ? [seat.staff_id] : []));
  // Worked out before the tap, as those who are seated no longer count as idle afterwards.
  const best = lumo.StaffData.GetIdleStaffList()
    .sort((a, b) => b.score - a.score)
    .slice(0, 6)
    .map(({ staff_id }) => staff_id);
  await game.tap(view.AppointBtn);
  // The client's seats must hold the best in order, and the server's team must have as many
  // members.
  expect([seated(), teamOf(game.player, StaffPostKind.Hotel).length]).toEqual([best, best.length]);
  expect([game.toasts.at(-1), view.TrainBtn.visible]).toEqual([text(308206), true]);

  // pop takes the sixth off the expected list while he leaves his post, which gives the picker an
  // idle candidate for the swap.
  lumo.StaffSeating.leavePost(best.pop()!);
  await game.wait(100);
  const swap = () => game.tap(game.row<DubaiHotelSelectStaffItem>(view.m_pListView.list, 0).Button);
  await swap();
  await game.tap(view.picker!.m_pBackBtn);
  // Going back must forget the member whose seat was open, or the next choice would still ask
  // about his cards.
  expect(lumo.ClanUtil.EditTeamTempData).toBeNull();
  await swap();
  // Another panel is opened over the picker and closed again, and the swap must go on from there.
  await game.open(lumo.BagCommand.BAG);
  await back(game);
  // Set before the tap on the candidate, so that the server turns this very request down.
  game.refuse('GReqStaffSetPosition');
  await game.tap(game.row<DubaiHotelSelectStaffItem>(view.picker!.m_pListView.list, 0).Button);
  // The five who were left must sit where they sat, the first one included.
  expect(seated()).toEqual(best);
});

test('a secretary is employed, courted and raised until her star stops her', async () => {
  // The amounts are chosen for what runs out: one contract for two tries at employing, and five
  // handbags for six taps.
  const game = await play({ given: (player) => grant(player, { [CONTRACT]: 1, [GUIDE]: 5, [PIN]: 1, [HANDBAG]: 5 }) });
  await game.open(lumo.IslandsCommand.MyIslandRoomView);
  const room = game.view(lumo.PresidentialSuiteView);
  await game.tap(room.btnEmploy);
  await game.celebrate();
  await game.tap(game.row(room.strip.list, 1));
  await game.tap(room.btnEmploy);
  // The first secretary took the one contract, so the second cannot be employed.
  expect(game.toasts.at(-1)).toBe(text(726439));
  await game.tap(game.row(room.strip.list, 0));
  expect(room.lblAddition.text).toContain('+2%');

  await game.tap(room.btnGift);
  const gifts = game.view(lumo.SecretaryGiveGiftView);
  await game.tap(gifts.btnOperate);
  expect(game.toasts.at(-1)).toBe(text(726431));
  // The row has to be scrolled into sight before it can be tapped.
  gifts.gifts.scrollToItem(5);
  await game.tap(game.row(gifts.gifts.list, 5));
  // The sixth tap finds no handbag left, so the count stays at 5 of 10.
  for (let n = 0; n < 6; n++) await game.tap(gifts.btnOperate);
  expect([game.toasts.at(-1), gifts.lblGiftCount.text]).toEqual([text(726426), text(726428, 5, 10)]);

  // Opens a tab, presses its button and lets a celebration pass; it also serves for tries that are
  // refused, which the caller tells by the toast.
  const rise = async (
    tab: number,
    page: typeof lumo.SecretaryUpgradeLevelView | typeof lumo.SecretaryUpgradeStarView,
  ) => {
    await game.tap(lumo.UpManager.getTabViewWithIndex(tab)!);
    await game.tap(game.view<InstanceType<typeof page>>(page).btnOperate);
    await game.celebrate();
  };
  // Tried too early, at level 1, to see the refusal.
  await rise(2, lumo.SecretaryUpgradeStarView);
  expect(game.toasts.at(-1)).toBe(text(726435));
  // Two of the three tries take her from level 1 to 3; the third is refused because of her star.
  // The second star then opens level 4.
  for (let n = 0; n < 3; n++) await rise(1, lumo.SecretaryUpgradeLevelView);
  expect(game.toasts.at(-1)).toBe(text(726433));
  await rise(2, lumo.SecretaryUpgradeStarView);
  await rise(1, lumo.SecretaryUpgradeLevelView);
  // This is the server's record, while the lines after the step back check what the room shows.
  expect(suite(game.player).secretaries).toEqual([{ type: 1, level: 4, star: 2, exp: 300 }]);
  await back(game);
  expect([room.lblName.text, room.lblAddition.text]).toEqual([`${text(726441)}  Lv 4`, `${text(726412)}\n+5%`]);
});

test('a level whose request was lost is not celebrated', async () => {
  const game = await play({
    given(player) {
      // Set up directly on the server with enough experience for a level, so the outcome hangs on
      // the request alone.
      suite(player).secretaries = [{ type: 1, level: 1, star: 1, exp: 300 }];
    },
  });
  await game.open(lumo.IslandsCommand.SecretaryView_Open, 1);
  const page = game.view(lumo.SecretaryUpgradeLevelView);
  // The request never reaches the server, so here level 1 is the truth and not a display that lags
  // behind.
  game.lose('GReqIslandSecretaryLevelUp');
  await game.tap(page.btnOperate);
  await game.skip({ seconds: 11 });
  await game.wait(300);
  // Neither the level nor the bubble may run ahead of an answer that did not come.
  expect([page.lblName.text, page.bubble.visible]).toEqual([`${text(726441)}  Lv 1`, false]);
});

/**
 * Opens the card of the island at this place on the overview. The place and the flag are set in
 * the model directly, not by a tap, and before the card opens. The flag is put to false here, so a
 * test about the player's own island has to set it afterwards.
 */
async function openCard(game: Playing, islandX: number, islandY: number) {
  lumo.UpManager.close();
  lumo.IslandsModel.curLocation = { islandX, islandY };
  lumo.IslandsModel.isClickMyScaleIsland = false;
  await sail(game, OVERVIEW);
  await game.open(lumo.IslandsCommand.OtherIslandCenterView);
  return game.view(lumo.RobIslandView);
}

/**
 * The fight may take long to appear, hence the limit of 60 seconds. The pause lets its panel
 * settle before the tap that leaves it.
 */
async function watchFight(game: Playing): Promise<void> {
  await game.until(() => game.shows(lumo.AthleticeVSDetail), 60_000);
  await game.wait(1500);
  await game.tap(game.view(lumo.AthleticeVSDetail).EnterBtn);
}

test('an inner island is seized and protected; afterwards the rival takes it back', async () => {
  const game = await play({ like: 'tycoon' });
  // Both places are read before the fight, since the winner moves to the target and the loser to
  // the winner's old home.
  const home = placeOf(game.world, game.player.account);
  // With x at -3 and y from -3 to 2, ringOf gives 3 for all six places. The first one that is held
  // and not protected is taken; without one the test could not start.
  const target = [-3, -2, -1, 0, 1, 2]
    .map((y) => ({ x: -3, y }))
    .find((place) => holderAt(game.world, place) && !protectionAt(game.world, place))!;
  const rival = holderAt(game.world, target)!;
  const card = await openCard(game, target.x, target.y);
  game.world.isLively = true;
  await game.tap(card.btnSeize);
  game.world.isLively = false;
  await watchFight(game);
  // The two have changed places on the server.
  expect([placeOf(game.world, game.player.account), placeOf(game.world, rival.account)]).toEqual([target, home]);

  const own = game.view(lumo.RobIslandView);
  expect([own.lblOwner.text, own.grpShield.visible, lumo.IslandsModel.dubai_area]).toEqual([
    lumo.RoleData.Nick,
    true,
    3,
  ]);
  // Taken after the seizure, which brings a shield of its own, so that the comparison shows just
  // what the purchase adds.
  const [gold, until] = [allGold(), lumo.IslandsModel.protect_time];
  await game.tap(own.btnSeize);
  await game.confirm();
  // A second dialog may follow the first, and is confirmed if it does.
  if (game.shows(lumo.UIDialog)) await game.confirm();
  // One purchase costs 20 gold here and adds 900 seconds to the protection that was still running.
  expect([allGold(), lumo.IslandsModel.protect_time]).toEqual([gold - 20, until + 900]);

  // The bought quarter of an hour came on top of the first shield, so the island is still held
  // after 15 minutes. Eight more and the rival has it back.
  await game.skip({ minutes: 15 });
  expect(placeOf(game.world, game.player.account)).toEqual(target);
  await game.skip({ minutes: 8 });
  await game.wait(1500);
  expect(game.toasts).toContain(text('islands.seized'));
  // The client, too, must know that the player is home again.
  expect(lumo.IslandsModel.myIslandLocation).toEqual({ islandX: home.x, islandY: home.y });
});

test('over a new line the overview knows who holds which island by now', async () => {
  const game = await play({ like: 'tycoon', manners: '' });
  const place = { x: -3, y: -2 };
  const card = await openCard(game, place.x, place.y);
  const { role } = holderAt(game.world, place)!;
  expect(card.lblOwner.text).toBe(role.nick);
  // The name changes on the server while the client is cut off, so no message about it can arrive
  // at that moment.
  await game.lookAway(() => (role.nick = 'Northwind'));
  await game.wait(3000);
  // The same open card has to show the new name, without being opened again.
  expect(card.lblOwner.text).toBe('Northwind');
});

test('an island that was seized without an answer is shown as the player’s own', async () => {
  const game = await play({ like: 'tycoon' });
  const target = { x: -3, y: -2 };
  const card = await openCard(game, target.x, target.y);
  // The server carries the seizure out, but the client does not hear so.
  game.loseAnswer('GReqIslandReclamationRob');
  await game.tap(card.btnSeize);
  await game.skip({ seconds: 11 });
  await game.wait(1000);
  // First the server's side: the island has changed hands. The lines below then check that the
  // client has found out.
  expect(placeOf(game.world, game.player.account)).toEqual(target);
  const own = game.view(lumo.RobIslandView);
  expect([own.lblOwner.text, own.btnVisit.text]).toEqual([lumo.RoleData.Nick, text(726352)]);
});

test('a fight that is answered late calls nobody back to the islands', async () => {
  const game = await play({ like: 'tycoon' });
  const card = await openCard(game, -3, -2);
  game.hold('GReqIslandReclamationRob');
  await game.tap(card.btnSeize);
  // The player leaves for another map while the answer about the fight is still held.
  taps.hear(() => lumo.Utils.jumpArea(2, 30, 30, 0, { animate: false }));
  await game.wait(1000);
  await game.release('GReqIslandReclamationRob');
  await game.wait(1000);
  // The late answer may neither move him from map 2 nor open a panel over it.
  expect([lumo.SceneData.MapType, lumo.UpManager.CurrentPanel]).toEqual([2, null]);
  // What it says must still be taken in: his island now lies at -3, -2.
  expect(lumo.IslandsModel.myIslandLocation).toEqual({ islandX: -3, islandY: -2 });
});

// The two rows are two messages by which the player learns of his loss, each with the text he must
// then read.
test.each([
  ['GResIslandReclamationRobbed', { islandX: 4, islandY: 4 }, 'islands.seized'],
  ['GResError', { error: 58008 }, 58008],
] as const)('who is thrown off his island by %s reads why on arrival', async (name, fields, why) => {
  const game = await play({ like: 'tycoon' });
  lumo.Utils.jumpArea(ISLAND, 3, 3, 0, { animate: false });
  game.player.pushFirst(name, fields);
  // Whatever else he has asked for there is refused as well.
  await game.push('GResError', { error: 58008 });
  // He is taken to the overview, and the reason has to wait until he is there.
  await game.until(() => lumo.SceneData.MapType === lumo.AppConfig.MAP_SCALE_ISLAND);
  // By then the clouds have opened.
  await game.wait(1000);
  // Read from the top layer, so this checks what can be seen now, and not just that a toast was
  // once asked for.
  expect(game.read(lumo.ApplicationMediator.app().topLevel)).toBe(text(why));
  await game.wait(3000);
  // Two messages came, but the reason may be shown just once.
  expect(game.toasts).toEqual([text(why)]);
});

test('who is thrown off his island as he leaves it reads why where he arrives', async () => {
  const game = await play({ like: 'tycoon' });
  lumo.Utils.jumpArea(ISLAND, 3, 3, 0, { animate: false });
  // This jump keeps its animation, unlike the one before, so the push below arrives while he is
  // still on his way.
  lumo.Utils.jumpArea(2, 30, 30, 0);
  await game.push('GResIslandReclamationRobbed', { islandX: 4, islandY: 4 });
  await game.until(() => lumo.SceneData.MapType === 2);
  await game.wait(1000);
  // The reason belongs on the map where the journey ends, here map 2 and not the overview.
  expect(game.read(lumo.ApplicationMediator.app().topLevel)).toBe(text('islands.seized'));
});

test('who logged out on his way off one island is told of the next one, too', async () => {
  const game = await play({ like: 'tycoon', manners: '' });
  // Used twice, before and after the reload, to show that the first loss does not silence the
  // second.
  const loseIsland = () => game.push('GResIslandReclamationRobbed', { islandX: 4, islandY: 4 });
  lumo.Utils.jumpArea(ISLAND, 3, 3, 0, { animate: false });
  await loseIsland();
  // The client starts afresh before the first notice was shown.
  await game.reload();
  // The old notice is not made up for after the login.
  expect(game.toasts).toEqual([]);
  lumo.Utils.jumpArea(ISLAND, 4, 4, 0, { animate: false });
  lumo.Utils.jumpArea(2, 30, 30, 0);
  await loseIsland();
  // If anything of the broken-off journey had been kept, this second notice might be taken for one
  // already under way.
  await game.until(() => game.toasts.includes(text('islands.seized')));
});

test('islands that cannot be seized say why; a lost fight counts, and a staffed hotel wins an empty one', async () => {
  const game = await play();
  // The middle island and one at 5, 0 are turned down for different reasons, so the texts are
  // checked one by one.
  for (const [x, y, why] of [
    [0, 0, 726324],
    [5, 0, 726325],
  ]) {
    await game.tap((await openCard(game, x, y)).btnSeize);
    expect(game.toasts.at(-1)).toBe(text(why));
  }
  const card = await openCard(game, -3, -3);
  // This is the owner line of an island that nobody holds.
  expect(card.lblOwner.text).toBe(text(726302));
  await game.tap(card.btnSeize);
  await watchFight(game);
  // The lost fight uses up one of five, and the player's area is 4, not the 3 that the win brings
  // at the end.
  expect([card.lblFights.text, lumo.IslandsModel.dubai_area]).toEqual(['4/5', 4]);
  await game.skip({ hours: 24 });
  const renewed = game.view(lumo.RobIslandView);
  expect(renewed.lblFights.text).toBe('5/5');

  // The hotel team is filled in between, and that is what turns the second fight into a win.
  await game.open(lumo.IslandsCommand.MyIslandManagerView, 1);
  await game.tap(game.view(lumo.DubaiHotelTeamSubView).AppointBtn);
  await back(game);
  await game.tap(renewed.btnSeize);
  // Checked without watching the fight: the area changes with the answer, not with the end of the
  // show.
  expect(lumo.IslandsModel.dubai_area).toBe(3);
});

test('the plaza and its banquets have the new day’s meetings and free change before waiting eyes', async () => {
  const game = await play({
    // void drops what Object.assign returns, as given is there for its effect alone. One meeting
    // used makes the 4/5 below.
    given: (player) => void Object.assign(socialToday(player), { meetings: 1, changes: 1 }),
  });
  await game.open(lumo.IslandsCommand.MyIslandPlazaView);
  expect(game.read()).toContain('4/5');
  // The panel stays open over midnight, so it has to renew itself.
  await game.skip({ hours: 24 });
  expect(game.read()).toContain('5/5');
  await game.open(lumo.IslandsCommand.SocialEventSubView_Open, SocialEventType.Dinner);
  // The change is written on the server alone, so the client has to ask for the banquet's state
  // before the label can follow.
  socialToday(game.player).changes = 1;
  const isFree = () => game.view(lumo.SocialEventDinnerView).lblFree.visible;
  lumo.SocialEventData.GReqIslandBanquetInfo();
  await game.wait();
  expect(isFree()).toBe(false);
  // The dinner view is left open as well, and the free change must come back in it.
  await game.skip({ hours: 24 });
  expect(isFree()).toBe(true);
});

test('midnight brings new meetings to the ticket counter, and the hotel its experience of the day', async () => {
  // With five meetings used the counter starts at 0/5.
  const game = await play({ given: (player) => void (socialToday(player).meetings = 5) });
  await sail(game);
  await game.open(lumo.IslandsCommand.MyIslandPlazaView);
  await game.tap(game.row(game.view(lumo.SocialEventMainView).events.list, 0));
  expect(game.read()).toContain('0/5');
  const { hotel_exp } = lumo.IslandsModel;
  await game.skip({ hours: 24 });
  expect(game.read()).toContain('5/5');
  // First that the day brought experience at all, then that client and server agree on how much.
  expect(lumo.IslandsModel.hotel_exp).toBeGreaterThan(hotel_exp);
  expect(lumo.IslandsModel.hotel_exp).toBe(island(game.player).hotel_exp);
});

test('a banquet that ends while its guest thinks of leaving is paid all the same', async () => {
  const game = await play();
  await game.open(lumo.IslandsCommand.SocialEventSubView_Open, SocialEventType.Dinner);
  // Joined by a direct request, as the way through the cards is not what is tested here.
  lumo.SocialEventData.GReqIslandBanquetJoin(0);
  await game.wait(300);
  // This tap asks whether to leave, and the question stays open while the banquet runs out.
  await game.tap(game.view(lumo.SocialEventDinnerView).btnOperate);
  await game.skip({ hours: 12 });
  await game.confirm();
  // The confirm comes too late to cancel anything: no cancel is sent, and the reward is asked for
  // once.
  expect([sent(game, 'GReqIslandBanquetCancel'), sent(game, 'GReqIslandBanquetReward')]).toEqual([0, 1]);
});

test('a banquet can be left behind in the strip, and still ends', async () => {
  const game = await play();
  await game.open(lumo.IslandsCommand.SocialEventSubView_Open, SocialEventType.Dinner);
  lumo.SocialEventData.GReqIslandBanquetJoin(0);
  await game.wait(300);
  const dinner = game.view(lumo.SocialEventDinnerView);
  // Scrolls to the far end, so that the card of the joined banquet, the first, is out of sight
  // when its time runs out.
  dinner.cards.scrollTo(Infinity);
  await game.wait(300);
  await game.skip({ minutes: 11 });
  await game.wait(1200);
  // The button must change even though the card itself is off the strip.
  expect(dinner.btnOperate.text).toBe(text(726713));
});

test('protection whose answer was lost is shown, and can be bought again', async () => {
  const game = await play();
  const { x, y } = placeOf(game.world, game.player.account);
  const card = await openCard(game, x, y);
  // Has to come after openCard, which sets the flag to false.
  lumo.IslandsModel.isClickMyScaleIsland = true;
  game.loseAnswer('GReqIslandBuyProtectTime');
  // The first round loses its answer. The second shows that the button works again and that the
  // server counts 2, so the first purchase was neither undone nor left blocking the next.
  for (const bought of [1, 2]) {
    await game.tap(card.btnSeize);
    await game.confirm();
    await game.skip({ seconds: 11 });
    await game.wait(100);
    expect([card.grpShield.visible, island(game.player).protect_buy_times]).toEqual([true, bought]);
  }
});

test('the museum takes silver and drawings for a level, which the next login still knows', async () => {
  const game = await play({
    like: 'tycoon',
    given(player) {
      grant(player, { 100: 50 });
      // The department types count from 1 and the list from 0, hence the - 1.
      company(player).departments[lumo.DepartmentData.DT_DEVELOPMENT - 1].level = 1;
    },
  });
  await game.open(lumo.IslandsCommand.BuildingMuseumView);
  const view = game.view(lumo.BuildingMuseumView);
  // Counted after the gift, so the 2 missing below are the price of the level.
  const drawings = itemCount(game.player, 100);
  // The number stands last in the line, so the test does not depend on the words before it. What
  // is next now, 198, has to be the present value after the upgrade.
  expect([view.lblNowBase.text, view.lblNextBase.text].map((line) => line.split(' ').at(-1))).toEqual(['189', '198']);
  expect(view.shelf.items.at(-1)).toMatchObject({ is_max: true, building_config: { PublicType: 2002 } });
  // A locked building was tapped, which leaves the preview alone.
  const locked = view.shelf.items.findIndex(({ isLock }) => isLock);
  await game.tap(game.row(view.shelf.list, locked));
  await game.tap(view.btnUpgrade);
  await game.confirm();
  // The upgrade went to the first building, not to the locked one that was tapped just before.
  expect(view.shelf.items[0]).toMatchObject({ have_num: drawings - 2, museum_config: { Level: 2 } });
  expect(view.lblNowBase.text.split(' ').at(-1)).toBe('198');
  // After a reload the level can come from the server alone, no longer from the client's memory.
  await game.reload();
  expect(lumo.PublicData.getMuseumLevel(2001)).toBe(2);
});

test('a museum level whose answer was lost is shown', async () => {
  const game = await play({ like: 'tycoon', given: (player) => grant(player, { 100: 50 }) });
  await game.open(lumo.IslandsCommand.BuildingMuseumView);
  const { lblNow, btnUpgrade } = game.view(lumo.BuildingMuseumView);
  // The level is paid for and raised on the server, and the view has to reach level 2 without the
  // answer.
  game.loseAnswer('GReqMuseumUpgrade');
  await game.tap(btnUpgrade);
  await game.confirm();
  await game.skip({ seconds: 11 });
  await game.wait(300);
  expect(lblNow.text).toBe(text(726831, 2));
});

test('permits open the island early, and make the material that its later land takes', async () => {
  const game = await play({
    given(player) {
      // Puts the player back before the island was opened, with no hotel yet.
      Object.assign(island(player), { hotel_level: 0, isUnlocked: false });
      give(player, { gold: 1000, item: [{ id: PERMIT, num: 45 }] }, MoneyEvent.UseItem);
    },
  });
  await game.open(lumo.MapCommand.MAP_AREA);
  const { IslandArea } = game.view(lumo.MapArea);
  game.loseAnswer('GReqIslandUnlock');
  await game.tap(IslandArea.imgArea);
  await game.confirm();
  // Without the answer the area still looks locked right after the confirm.
  expect(IslandArea.currentState).toBe('locked');
  await game.skip({ seconds: 11 });
  await game.wait(300);
  // Opening brings the hotel to level 1, and the client learns of both by itself.
  expect([IslandArea.currentState, lumo.IslandsModel.hotelLevel]).toEqual(['default', 1]);
  lumo.IslandsModel.tipsCombineAptitude(0, 2);
  await game.wait(500);
  await game.confirm();
  // Opening the island and making two materials took 44 of the 45 permits together.
  expect([PERMIT, MATERIAL].map((id) => lumo.BagData.GetNum(id))).toEqual([1, 2]);
});

test('a block whose opening was paid for is open although the answer was lost', async () => {
  const game = await play({
    like: 'tycoon',
    given: (player) => give(player, { cash: 1e9, item: [{ id: MATERIAL, num: 99 }] }, MoneyEvent.UseItem),
  });
  await sail(game);
  const own = seaMap().islandAt()!;
  const [block] = own.lockMap;
  // mapConfig leads from a cell to its block. The test needs the opposite way, so it takes the
  // first cell that belongs to the locked block.
  const [cell] = [...own.mapConfig].find(([, id]) => id === block)!;
  // The key holds the column before the row: '4_7' gives 4 and 7.
  const [col, row] = cell.split('_').map(Number);
  game.loseAnswer('GReqIslandReclamationUnlock');
  lumo.IslandsModel.unlockBlock(Number(block), col, row);
  await game.wait(500);
  await game.confirm();
  await game.skip({ seconds: 11 });
  await game.wait(300);
  // The block must leave one map and enter the other; being in both or in neither would be wrong.
  expect([own.lockMap.has(block), own.unlockMap!.has(block)]).toEqual([false, true]);
});

test('a plot of the own island is bought, and built on with the editor', async () => {
  const site = { map_type: ISLAND, x: 3, y: 5 };
  const game = await play({ like: 'tycoon' });
  await sail(game);
  // Kept for the last check: the editor has to give the map back where it was, at scale 1.
  const before = seaMap().getPosition();
  const own = [...seaMap().islandMapList.values()].find((one) => one.isMyIsland())!;
  const [cellX, cellY] = lumo.IslandsModel.getTilePos(site.x, site.y)!;
  const cell = own.localToGlobal(cellX * own.scale, cellY * own.scale);
  // The same point is tapped twice. The first tap meets land for sale, the second a plot that is
  // owned, on which one can build.
  await game.tap(cell);
  await game.tap(game.view(lumo.BlockBuy).BtnBuy);
  if (game.shows(lumo.UIDialog)) await game.confirm();
  await game.wait(1000);
  lumo.UpManager.close();
  await game.wait(1000);
  await game.tap(cell);
  await game.tap(game.view(lumo.BlockInfo).BtnBuild);
  // Nothing may make a neighbour's island the one that is built on.
  await game.resize(1400);
  await game.wait(300);
  const editor = game.view(lumo.BlockLayout);
  const { x, y } = editor.board.localToGlobal(0, 0);
  // The middle of the editor's board must lie within the 750 by 1334 of the stage, not off on some
  // other island.
  expect([x > 0 && x < 750, y > 0 && y < 1334]).toEqual([true, true]);
  await game.tap(editor.shelf.reveal(1002)!);
  if (game.shows(lumo.UIDialog)) await game.confirm();
  await game.tap(editor.imgConfirm);
  await game.wait(4000);
  await game.celebrate();
  // The server's land is checked first, then the client's own record of the same plot.
  const built = landAt(company(game.player), site)!.buildings.map(({ building_type }) => building_type);
  expect(built).toEqual([1002]);
  expect(own.getMapListInfo(site.x, site.y)!.buildings).toHaveLength(1);
  expect([seaMap().getPosition(), seaMap().scaleX]).toEqual([before, 1]);
});

test.each([
  [ISLAND, 'GReqIslandReclamationLands'],
  [OVERVIEW, 'GReqIslandReclamationMap'],
])('map %i fills a window that has grown', async (mapType, question) => {
  const game = await play();
  // Starts from a low window, so that the growth to 1624 uncovers sea that had not been laid yet.
  await game.resize(1000);
  await sail(game, mapType);
  const [tiles, asked] = [seaMap().seaLayer.numChildren, sent(game, question)];
  await game.resize(1624);
  await game.wait(300);
  expect(seaMap().seaLayer.numChildren).toBeGreaterThan(tiles);
  // One resize may ask for the new islands once, not again for further steps of the layout.
  expect(sent(game, question)).toBe(asked + 1);
});

test('the way out of the hotel hall stands clear of the foot of a phone with a notch', async () => {
  const game = await play();
  await game.resize(1624);
  lumo.AppConfig.isPHX = true;
  // isPHX is shared by the whole client, so it is put back even when an expectation fails before
  // the end.
  onTestFinished(() => void (lumo.AppConfig.isPHX = false));
  await game.open(lumo.IslandsCommand.MyIslandCenterView);
  const hall = game.view(lumo.DubaiHotelHallView);
  // The hall begins below the notch and still reaches the foot of the window, so its height is
  // less by BangHeight.
  expect([hall.globalBounds.y, hall.globalBounds.bottom]).toEqual([lumo.AppConfig.BangHeight, 1624]);
  await game.tap(hall.exitDoor);
  expect(game.shows(lumo.DubaiHotelHallView)).toBe(false);
});

/**
 * Brings the player to a shop that stands on the islands, and returns it with the game.
 */
async function atIslandShop() {
  const game = await play();
  await game.wait(2000);
  const shop = lumo.ShopData.shops.find(({ map_type }) => map_type === ISLAND)!;
  // jumpArea is given y before x here, while getBlock further down takes x first.
  lumo.Utils.jumpArea(ISLAND, shop.y, shop.x, 0, { animate: false });
  await game.wait(3000);
  // With no income waiting, a tap on a shop has nothing to collect and can go on to open it.
  for (const one of lumo.ShopData.shops) one.income = 0;
  return { game, shop };
}

test('an icon that only points at a shop opens it on the island too', async () => {
  const { game, shop } = await atIslandShop();
  const block = lumo.MapBlockManager.getBlock(shop.x, shop.y)!;
  // Puts the icon over the shop without having to meet the conditions for an upgrade.
  block.refresh({ state: BuildingNameBoardState.ShopCanUpgrade });
  await game.wait(50);
  // The tap goes to the middle of the icon and not to the building under it.
  const { x, y, width, height } = block.item!.globalBounds;
  await game.tap({ x: x + width / 2, y: y + height / 2 });
  expect(game.view(lumo.SituationPanel).shop_data?.building_id).toBe(shop.building_id);
});

test('the editor lies on the player’s island, whichever was touched last', async () => {
  const { game, shop } = await atIslandShop();
  const [own, ...others] = [...seaMap().islandMapList.values()].sort((a) => (a.isMyIsland() ? -1 : 1));
  // Makes a neighbour's island the last one touched, which the editor must not follow.
  lumo.IslandsModel.curClickIsland = { islandX: others[0].islandX, islandY: others[0].islandY };
  const tileGid = lumo.TileGID.at(shop);
  await game.open(lumo.SceneOperCommand.EXPAND_BUILD, { isExpand: true, shopData: shop, tileGid });
  const middle = own.getTilePos(lumo.BlockData.vertexOf(tileGid)!, 6, 6);
  // The board's origin is compared with a point on the player's own island, so a board laid on the
  // neighbour's would miss it.
  expect(game.view(lumo.BlockLayout).board.localToGlobal(0, 0)).toEqual(own.localToGlobal(middle.x, middle.y));
});
