import { expect, onTestFinished, test, vi } from 'vitest';
import {
  attend,
  attended,
  guestBook,
  type Hall,
  handFortune,
  newGuest,
  openHall,
  runningHalls,
} from '../../practice/banquet/halls.ts';
import { rivalSendsPacket } from '../../practice/banquet/rivals.ts';
import { inbox, itemCount, type Player, type World } from '../../practice/kit/index.ts';
import { play, type Playing } from '../../tests/support/play.ts';
import { text } from '../core/words.ts';
import { resources } from '../engine/resource/Resources.ts';
import { clock } from '../engine/time/Clock.ts';
import { lumo } from '../lumo.ts';
import type { FamousBanquetInviteItem } from './entry/FamousBanquetInviteItem.ts';
import type { FamousBanquetFireworksItem } from './fireworks/FamousBanquetFireworksItem.ts';

const NOON = new Date(2026, 4, 30, 12);

function party(player: Player, world: World): Hall {
  const hall = openHall(player, 2);
  for (const { role } of world.rivals.slice(0, 6)) hall.guests.push(newGuest(role.rid, 1));
  attend(player, hall);
  return hall;
}

/** In the hall of one's own banquet, with six guests. */
async function inHall(given: (hall: Hall, player: Player) => unknown = () => {}) {
  const game = await play({
    like: 'tycoon',
    at: +NOON,
    given: (player, world) => void given(party(player, world), player),
  });
  await game.open(lumo.FamousBanquetCommand.FamousBanquetInviteView);
  await game.tap(
    game.row<FamousBanquetInviteItem>(game.view(lumo.FamousBanquetInviteView).m_itemList.list, 0).btn_join,
  );
  return { game, hall: game.view(lumo.FamousBanquetMainView), server: attended(game.player) };
}

const gainsAreHeld = (): boolean => lumo.GainEffectManager.getInstance().m_bStopEffect;

async function throwDice(game: Playing, ...rolls: number[]): Promise<void> {
  game.world.dice.load(...rolls);
  await game.tap(game.view(lumo.FamousBanquetFeastView).btnThrow);
}

test('who opens a banquet as his line breaks finds himself in its hall, and need not look whether he did', async () => {
  const game = await play({ like: 'tycoon', at: +NOON, manners: '' });
  await game.open(lumo.FamousBanquetCommand.FamousBanquetInviteView);
  await game.tap(game.view(lumo.FamousBanquetInviteView).img_create);
  await game.lookAway(() => game.tap(game.view(lumo.FamousBanquetCreateView).btn_create));
  await game.wait(3000);
  expect(game.view(lumo.FamousBanquetMainView).lbl_peopleNum.text).toBe('1/12');
  expect(game.toasts).not.toContain(text('request.unheard'));
});

test('a host calls guests, who come one by one; gold shortens the wait, and a party that reached its goal ends with gifts', async () => {
  const game = await play({ like: 'tycoon', at: +NOON });
  await game.open(lumo.FamousBanquetCommand.FamousBanquetInviteView);
  await game.tap(game.view(lumo.FamousBanquetInviteView).img_create);
  await game.tap(game.view(lumo.FamousBanquetCreateView).btn_create);
  const hall = game.view(lumo.FamousBanquetMainView);
  expect(hall.lbl_peopleNum.text).toBe('1/12');

  await game.tap(hall.btn_call);
  expect(hall.lbl_call.text).toContain(text(725227));
  await game.wait(20_000);
  expect([hall.lbl_peopleNum.text, hall.list_broadcasts.items.length]).toEqual(['5/12', 4]);

  const gold = game.player.role.gold + game.player.role.binding_gold;
  await game.tap(hall.btn_call);
  await game.confirm();
  expect(hall.lbl_call.text).toBe(text(725225));
  expect(game.player.role.gold + game.player.role.binding_gold).toBe(gold - 10);

  attended(game.player).hall.atmosphere = 4000;
  await game.skip({ minutes: 15 });
  await game.wait(2500);
  expect([game.shows(lumo.FamousBanquetMainView), lumo.FamousBanquetData.banquet]).toEqual([false, null]);
  expect(inbox(game.player).mails[0].goods).toMatchObject({ silver: 300 });
});

test('a banquet that has just filled lets nobody in; the next one does, and then leads the list', async () => {
  const game = await play({ like: 'tycoon', at: +NOON });
  await game.open(lumo.FamousBanquetCommand.FamousBanquetInviteView);
  const { m_itemList } = game.view(lumo.FamousBanquetInviteView);
  const [first, second] = m_itemList.items;
  const filled = runningHalls(game.player).find(({ id }) => id === first.id)!;
  while (filled.guests.length < first.member_max) filled.guests.push(newGuest(1));
  await game.tap(game.row<FamousBanquetInviteItem>(m_itemList.list, 0).btn_join);
  await game.tap(game.view(lumo.FamousBanquetJoinView).btn_join);
  expect(game.toasts).toContain(text('refused.banquetFull'));
  await game.close();

  const place = m_itemList.items.findIndex(({ id }) => id === second.id);
  await game.tap(game.row<FamousBanquetInviteItem>(m_itemList.list, place).btn_join);
  await game.tap(game.view(lumo.FamousBanquetJoinView).btn_join);
  await game.tap(game.view(lumo.FamousBanquetMainView).btn_close);
  await game.open(lumo.FamousBanquetCommand.FamousBanquetInviteView);
  const list = game.view(lumo.FamousBanquetInviteView);
  expect([list.m_itemList.items[0].id, list.img_create.visible]).toEqual([second.id, false]);
});

test('a chat link leads to a banquet that runs, and says so when it is over', async () => {
  const game = await play({ like: 'tycoon', at: +NOON });
  lumo.FamousBanquetData.GReqBanquetList({ id: 5, type: 1 });
  await game.wait(300);
  expect(game.toasts).toEqual([text(725126)]);
  const { id, type } = lumo.FamousBanquetData.banquets[0];
  lumo.FamousBanquetData.GReqBanquetList({ id, type });
  await game.wait(500);
  expect(game.shows(lumo.FamousBanquetJoinView)).toBe(true);
});

test('a link to another banquet leaves the open hall as it is', async () => {
  const { game } = await inHall();
  const other = lumo.FamousBanquetData.banquets.find(({ id }) => id !== lumo.FamousBanquetData.join_id)!;
  lumo.FamousBanquetData.GReqBanquetList({ id: other.id, type: other.type });
  await game.wait(300);
  expect([game.toasts, lumo.FamousBanquetData.banquet?.type]).toEqual([[text(725115)], 2]);
});

test('low dice make the player drink until he is drunk, and gold sobers him up', async () => {
  const { game, hall, server } = await inHall((own) => (own.guests[0].drink = 330));
  await game.tap(hall.btn_feast);
  const feast = game.view(lumo.FamousBanquetFeastView);
  await throwDice(game, 0, 0);
  expect(gainsAreHeld()).toBe(true);
  await game.wait(9000);
  expect(game.toasts.join()).toMatch(
    new RegExp(text(725262, `${game.manners.heard(game.world.rivals[0].role.nick)}.*`)),
  );
  expect([gainsAreHeld(), server.guest.drink, feast.btnThrow.text]).toEqual([false, 370, text(725283)]);

  await game.tap(feast.btnThrow);
  await game.confirm();
  expect([server.guest.drink, server.guest.sobered, feast.btnThrow.text]).toEqual([0, 1, text(725282)]);
});

test('a refused throw ends without a verdict, and one that is left behind holds nothing back', async () => {
  const { game, hall } = await inHall();
  await game.tap(hall.btn_feast);
  const feast = game.view(lumo.FamousBanquetFeastView);
  game.refuse('GReqBanquetDrink');
  await throwDice(game);
  await game.wait(4000);
  expect([feast.btnThrow.enabled, feast.dim.visible, gainsAreHeld()]).toEqual([true, false, false]);
  expect(game.toasts).toHaveLength(1);
  await throwDice(game, 0.9, 0.9);
  await game.close();
  expect(gainsAreHeld()).toBe(false);
});

test('dice are seen before they are read, also when their pictures or the answer come late', async () => {
  const { game, hall } = await inHall();
  const loader = resources['loader'];
  const load = loader.picture.bind(loader);
  let arrive = (): void => {};
  const line = new Promise<void>((open) => (arrive = open));
  for (const sheet of ['Eff_Touzi_json', 'Dice_json']) resources.destroy(sheet);
  vi.spyOn(loader, 'picture').mockImplementation((url) => line.then(() => load(url)));
  await game.tap(hall.btn_feast);
  const { dim, imgDice0, imgDice1, btnThrow } = game.view(lumo.FamousBanquetFeastView);
  const faces = () => [imgDice0, imgDice1].map(({ visible, texture, source }) => visible && texture && source);
  const expectToSee = async (face: string): Promise<void> => {
    await game.until(() => faces().every(Boolean));
    expect(faces()).toEqual([face, face]);
    const since = game.time.now();
    await game.until(() => !dim.visible);
    expect(game.time.now() - since).toBeGreaterThan(900);
  };
  game.world.dice.load(0.9, 0.9);
  clock.after(4000, arrive);
  await game.tap(btnThrow, { wait: 0 });
  await expectToSee('Expedition_Dice6_png');

  await game.until(() => btnThrow.enabled);
  game.world.dice.load(0.4, 0.4);
  game.delayAnswer('GReqBanquetDrink', 4000);
  await game.tap(btnThrow, { wait: 0 });
  await expectToSee('Expedition_Dice3_png');
});

test('a partner stays chosen when others come before him, and counts that are left out are zero', async () => {
  const { game, hall } = await inHall();
  game.hold('GReqBanquetDrinkMain');
  await game.tap(hall.btn_feast);
  const host = { rid: 7, server_id: 2, nick: 'Host', company_level: 30 };
  await game.push('GResBanquetDrinkMain', { targets: [host] });
  const { lblPartnerName, lblPartnerCup, partners } = game.view(lumo.FamousBanquetFeastView);
  expect([lblPartnerName.text, lblPartnerCup.text]).toEqual(['Host', expect.stringMatching(/^0\/\d/)]);
  lumo.FamousBanquetData.GReqBanquetDrinkMain(1);
  await game.push('GResBanquetDrinkMain', { targets: [{ ...host, server_id: 1, nick: 'Guest' }, host] });
  expect([lblPartnerName.text, partners.list.selectedIndex]).toEqual(['Host', 1]);
});

test('in a draw the wine rises while both bottles pour', async () => {
  const { game, hall } = await inHall();
  await game.tap(hall.btn_feast);
  const { ownGlass, partnerGlass, btnThrow } = game.view(lumo.FamousBanquetFeastView);
  const wine = [ownGlass.level, partnerGlass.level];
  await throwDice(game, 0.4, 0.4);
  await game.wait(4900);
  expect([ownGlass.level, partnerGlass.level, btnThrow.enabled]).toEqual([wine[0] + 20, wine[1] + 20, false]);
  await game.wait(2000);
  expect([ownGlass.isPoured, btnThrow.enabled]).toEqual([false, true]);
});

test('steps in the light make a combo, and the last heart ends the dance', async () => {
  const { game, hall, server } = await inHall();
  await game.tap(hall.btn_dance);
  const dance = game.view(lumo.FamousBanquetDanceView);
  vi.spyOn(lumo.Utils, 'GetRandomNum').mockReturnValue(320);
  await game.tap(dance.btn_dance);
  // The light stays in the middle, where the marker passes every 1.7 seconds.
  const step = async (after: number): Promise<void> => {
    await game.wait(after);
    await game.tap(dance.btn_dance);
  };
  const { startedAt } = dance as unknown as { startedAt: number };
  expect(startedAt).toBeGreaterThan(0);
  while (!dance.grp_combo.numChildren) await step(10);
  const began = game.requests.length;
  for (let n = 0; n < 40 && !game.shows(lumo.FamousBanquetDanceResultView); n++) await step(130);
  expect(game.requests.slice(began)).toContain('GReqBanquetDance');
  const result = game.view(lumo.FamousBanquetDanceResultView);
  expect(Number(result.lbl_combo.text)).toBeGreaterThan(0);
  expect([server.guest.dances, result.lbl_atmosphere.text]).toEqual([
    { 1: 1 },
    lumo.Utils.ConvertNumberCommon(server.guest.atmosphere),
  ]);
});

test('a step counts when the finger takes it, however late the busy page hears of it', async () => {
  const { game, hall } = await inHall();
  await game.tap(hall.btn_dance);
  const { btn_dance, grp_combo } = game.view(lumo.FamousBanquetDanceView);
  vi.spyOn(lumo.Utils, 'GetRandomNum').mockReturnValue(320);
  // The marker sets out from the light.
  await game.tap(btn_dance, { wait: 500 });
  await game.tap(btn_dance, { late: 150, wait: 50 });
  expect(grp_combo.numChildren).toBe(2);
});

test('a step after the end of the music begins no other dance', async () => {
  const { game, hall } = await inHall();
  await game.tap(hall.btn_dance);
  const { btn_dance } = game.view(lumo.FamousBanquetDanceView);
  game.hold('GReqBanquetDance');
  while (!game.requests.includes('GReqBanquetDance')) await game.tap(btn_dance);
  expect(game.obstacle(btn_dance)).toContain('takes no touches');
  await game.release('GReqBanquetDance');
  expect(game.shows(lumo.FamousBanquetDanceResultView)).toBe(true);
});

test('what is danced is what the tickets were bought for, without a teacher who was asked later', async () => {
  const { game, hall, server } = await inHall();
  server.guest.dances = { 2: 5 };
  await game.tap(hall.btn_dance);
  const { btn_dance, list_dance, check_teaching } = game.view(lumo.FamousBanquetDanceView);
  await game.tap(list_dance.list.rowAt(1)!);
  game.hold('GReqBanquetDanceBuyTimes');
  await game.tap(btn_dance);
  await game.confirm();
  await game.tap(list_dance.list.rowAt(2)!);
  await game.tap(check_teaching);
  await game.release('GReqBanquetDanceBuyTimes');
  expect([btn_dance.text, list_dance.list.selectedIndex, check_teaching.isSelect()]).toEqual([text(725312), 1, false]);
});

test("a rival's red packet lights the dot, is opened, and shows who has had what", async () => {
  const { game, hall, server } = await inHall();
  expect(hall.img_dot.visible).toBe(false);
  rivalSendsPacket(server.hall, game.world);
  await game.wait(300);
  expect(hall.img_dot.visible).toBe(true);
  const bound = game.player.role.binding_gold;
  await game.tap(hall.list_broadcasts.list.rowAt(0)!);
  await game.wait(2500);
  const page = game.view(lumo.FamousBanquetRedPacketResultView);
  const own = page.m_LogsList.items.find(({ rid }) => rid === game.player.role.rid)!;
  expect(game.player.role.binding_gold).toBe(bound + own.value);
  await game.tap(page.grpRedPacket);
  expect([hall.img_dot.visible, lumo.FamousBanquetData.collect_welfare.length]).toEqual([false, 1]);
});

test('a refused red packet holds no gains back', async () => {
  const { game, hall } = await inHall();
  await game.tap(hall.btn_redpacket);
  game.refuse('GReqBanquetSendRedPacket');
  await game.tap(game.view(lumo.FamousBanquetRedPacketView).btn_send);
  await game.confirm().catch(() => {});
  expect(gainsAreHeld()).toBe(false);
});

test('who sends a red packet as his line breaks sees by the number left that it has gone out', async () => {
  const { game, hall } = await inHall();
  await game.tap(hall.btn_redpacket);
  const view = game.view(lumo.FamousBanquetRedPacketView);
  const left = () => game.read(view.list_packets.list.rowAt(0)!).match(/\d+$/)?.[0];
  const before = Number(left());
  await game.breakLine(() => game.tap(view.btn_send));
  await game.until(() => Number(left()) === before - 1);
});

test('a fortune is answered once, and its reward is named', async () => {
  const { game, hall } = await inHall((_, player) => handFortune(player));
  await game.tap(hall.radio_tab1);
  await game.tap(hall.fBMainEventView.event_list.list.rowAt(0)!);
  const fortune = game.view(lumo.FamousBanquetFortune);
  game.refuse('GReqBanquetFortune');
  await game.tap(fortune.list_answer.list.rowAt(1)!);
  game.world.dice.load(0);
  await game.tap(fortune.list_answer.list.rowAt(1)!);
  expect(game.obstacle(fortune.list_answer.list.rowAt(0)!)).toBeTruthy();
  expect(fortune.lbl_question.text).toContain(`${text(725172)}25`);
  expect([guestBook(game.player).fortunes, lumo.FamousBanquetData.uncollect_welfare]).toEqual([[], []]);
});

test('the reward of a question that was left answers no other, and its time closes no other window', async () => {
  const { game, hall } = await inHall((_, player) => {
    handFortune(player);
    handFortune(player);
  });
  await game.tap(hall.radio_tab1);
  const { list } = hall.fBMainEventView.event_list;
  await game.tap(list.rowAt(0)!);
  game.hold('GReqBanquetFortune');
  await game.tap(game.view(lumo.FamousBanquetFortune).list_answer.list.rowAt(0)!);
  await game.close();
  await game.tap(list.rowAt(0)!);
  const next = game.view(lumo.FamousBanquetFortune);
  const question = next.lbl_question.text;
  await game.release('GReqBanquetFortune');
  expect([next.lbl_question.text, next.list_answer.touchChildren]).toEqual([question, true]);

  await game.open(lumo.FamousBanquetCommand.FamousBanquetRankView);
  await game.skip({ minutes: 3 });
  await game.wait(1500);
  expect([next.m_bIsClose, game.shows(lumo.FamousBanquetRankView)]).toEqual([true, true]);
});

test('a gift that is told of twice is one gift, and one piece of news', async () => {
  const { game } = await inHall();
  const packet = { red_packet_id: 7, nick: 'Ada', create_time: 1 };
  const broadcast = { type: 55001, value: 'Ada_30_30', remark: '7_Cheers', create_time: 1 };
  for (const is_reward of [false, false, true]) {
    await game.push('GResBanquetMainPush', { broadcast, welfare: { redPackets: [{ ...packet, is_reward }] } });
    const { broadcasts, uncollect_welfare, collect_welfare } = lumo.FamousBanquetData;
    expect([uncollect_welfare.length, collect_welfare.length]).toEqual(is_reward ? [0, 1] : [1, 0]);
    expect(broadcasts).toHaveLength(1);
  }
});

test('fireworks and a full set of blessings raise the player in the ranking', async () => {
  const { game, hall, server } = await inHall((_, player) => {
    guestBook(player).blessings = { 1: 1, 2: 1, 3: 1 };
  });
  await game.tap(hall.btn_fireworks);
  const fireworks = game.view(lumo.FamousBanquetFireworksView);
  game.hold('GReqBanquetFireworks');
  for (let n = 0; n < 2; n++) {
    await game.tap(game.row<FamousBanquetFireworksItem>(fireworks.list_fireworks.list, 2).btn_buy);
    // The dialog has named the price: no second one asks again.
    await game.confirm();
  }
  await game.release('GReqBanquetFireworks');
  await game.wait(2500);
  await game.close();
  expect(server.guest.atmosphere).toBe(400);

  await game.tap(hall.btn_bless);
  const bless = game.view(lumo.FamousBanquetBlessView);
  expect(bless.btn_bless.text).toBe(text(725426));
  await game.tap(bless.btn_bless);
  game.world.dice.load(0, 0);
  await game.tap(game.view(lumo.FamousBanquetBlessBagView).btn_bless);
  await game.wait(5000);
  expect(game.toasts).toContain(text(725410, text(725414)));
  expect(bless.btn_bless.text).toBe(text(725396));
  const cards = itemCount(game.player, 9054);
  await game.tap(bless.btn_bless);
  expect([itemCount(game.player, 9054), bless.btn_bless.text]).toEqual([cards + 1, text(725426)]);
  await game.close();

  await game.tap(hall.btn_rank);
  expect(game.view(lumo.FamousBanquetRankView).lbl_rank.text).toBe('1');
});

test('the shop wants more points than the price, and each new deal costs more', async () => {
  const game = await play({ like: 'tycoon', at: +NOON });
  await game.open(lumo.FamousBanquetCommand.FamousBanquetInviteView, 1);
  const shop = game.view(lumo.FamousBanquetExchangeView);
  const [{ item }] = shop.list_exchange.items;
  for (const more of [0, 1]) {
    guestBook(game.player).points = item.NeedSocialPoint + more;
    shop.onrefresh();
    await game.wait(300);
    await game.tap(shop.list_exchange.list.rowAt(0)!);
    await game.confirm();
    expect([game.toasts.includes(text(725449)), shop.list_exchange.items[0].is_exchange]).toEqual([true, more]);
  }
  expect(guestBook(game.player).points).toBe(1);

  const said: string[] = [];
  for (let n = 0; n < 2; n++) {
    await game.tap(shop.btn_refresh);
    said.push(await game.confirm());
  }
  expect(said).toEqual([expect.stringContaining('20'), expect.stringContaining('40')]);
});

test('on a phone with a notch, gifts end where the news does, above the bar at its foot', async () => {
  onTestFinished(() => void (lumo.AppConfig.isPHX = false));
  const { game, hall } = await inHall(() => (lumo.AppConfig.isPHX = true));
  await game.resize(1624);
  const { bottom } = hall.viewstack.globalBounds;
  expect([bottom, hall.fBMainEventView.globalBounds.bottom]).toEqual([1564, 1564]);
});
