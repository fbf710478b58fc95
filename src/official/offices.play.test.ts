/*
 * Plays the life of offices from end to end: real windows are tapped while a practice server
 * answers. Each test starts its own game as a tycoon, optionally with posts or land given
 * beforehand. What `holding`, `holder` and `itemCount` return is the server's side, what `lumo`
 * and the views show is the client's, and many checks compare the two. `meanwhile` changes the
 * world behind the player's back, `hold` and `release` delay an answer, and `skip` moves time on
 * to the end of votes and seals.
 */
import { expect, test } from 'vitest';
import { membership } from '../../practice/clan/membership.ts';
import { company } from '../../practice/company.ts';
import { incomeOf, itemCount, type Player } from '../../practice/kit/index.ts';
import { DISTRICTS } from '../../practice/land/district.ts';
import { addLand } from '../../practice/land/holdings.ts';
import { holdersOf, holdings, seat, tellOfficials, unseat } from '../../practice/official/government.ts';
import { mansions, raiseMansion } from '../../practice/official/mansions.ts';
import { startMotion } from '../../practice/official/motions.ts';
import { sealCompany } from '../../practice/official/seals.ts';
import { closures } from '../../practice/shop/figures.ts';
import { ban, record, speakerOf } from '../../practice/social/chat.ts';
import { play, type Playing } from '../../tests/support/play.ts';
import { text } from '../core/words.ts';
import { TextInput } from '../engine/kit/TextInput.ts';
import { lumo } from '../lumo.ts';
import { ConfigProto } from '../net/ConfigProto.ts';
import { request } from '../net/request.ts';
import type { ChatItemRender } from '../social/chat/ChatItemRender.ts';
import { ChatServerTypeConfig as Channel, ChatTypeConfig } from '../social/ChatConfig.ts';
import type { UpgradeItem } from '../ui/upgrade/UpgradeItem.ts';
import type { OfficialCourtItem } from './court/OfficialCourtItem.ts';
import { Side } from './holding/rules.ts';
import type { OfficialUnionItem } from './union/OfficialUnionItem.ts';

/**
 * An item and two posts. 1303 is tree 1, group 3, level 3; 2403 is tree 2, group 4, level 3.
 */
const [TICKET, MINISTER, GOVERNOR] = [9009, 1303, 2403];

const tycoon = (given?: (player: Player) => unknown) => play({ like: 'tycoon', language: 'En', given });
/**
 * Looks the holding up afresh at each call. Once the holder has fallen there is none, so a test
 * that needs the id afterwards takes it beforehand.
 */
const holding = (game: Playing, post = MINISTER) => holdersOf(game.world, post)[0];
const holder = (game: Playing, post = MINISTER) => game.world.playerOf(holding(game, post).rid)!;
const toTab = (game: Playing, tab: number) => game.tap(game.view(lumo.PopTabView).getTabWithIndex(tab)!);
const agree = (game: Playing) => game.tap(game.view(lumo.OfficialDialog).AgreeBtn);
/**
 * Counts from the start of the game, so requests made while opening a window are included.
 */
const asked = (game: Playing, name: string) => game.requests.filter((one) => one === name).length;

async function openHolder(game: Playing, post = MINISTER): Promise<void> {
  // Not awaited: a test may hold back the answer, and waiting for it here would then block the
  // test.
  lumo.OfficialModule2.openDelatePanel(holding(game, post).unique_id);
  await game.wait(600);
}

async function openHall(game: Playing, tab: number): Promise<void> {
  await game.open(lumo.OfficialCommand.OFFICIAL_HALL);
  await toTab(game, tab);
}

/** Something happens in the world, and the client hears of it. */
async function meanwhile(game: Playing, deed: () => unknown): Promise<void> {
  // The wait gives the news time to reach the client before the test goes on.
  game.world.act(deed);
  await game.wait(300);
}

test('an impeachment is paid, voted on and recorded, and the holder falls', async () => {
  const game = await tycoon();
  // Both are read before anything happens: the tickets to work out the cost, the id because the
  // holding is gone at the end.
  const [tickets, { unique_id }] = [itemCount(game.player, TICKET), holding(game)];
  await openHolder(game);
  const { Conditions, DelateBtn } = game.view(lumo.OfficialDelateView);
  // Each condition can be read whole.
  const rows = Conditions.m_pGroup.children as UpgradeItem[];
  // Two rows are expected, and neither text may be taller than its row.
  expect(rows.map((row) => row.m_pInfoLbl.height <= row.height)).toEqual([true, true]);
  await game.tap(DelateBtn);
  await agree(game);
  const view = game.view(lumo.OfficialDelateVoteView);
  const before = view.Img_AgreeShare.width;
  await game.tap(view.Btn_Vote);
  // Without a side chosen, the tap casts nothing and only brings a message.
  expect(game.toasts.at(-1)).toBe(text(741201));
  await game.tap(view.Btn_Agree);
  view.Slider.setValue(10, true);
  await game.tap(view.Btn_Vote);
  await game.wait(200);
  // The 25 cover the motion and the votes together: at one ticket a vote, 10 go on the votes and
  // 15 on starting the motion.
  expect([view.Lbl_Tickets.text, view.Lbl_AgreeVotes.text]).toEqual([String(tickets - 25), '10']);
  // Compared with the width before the vote, as the exact width is a matter of layout.
  expect(view.Img_AgreeShare.width).toBeGreaterThan(before);

  await game.tap(view.Lbl_Records);
  expect(game.read()).toContain(`${lumo.RoleData.Nick} cast 10 to remove`);
  // The first tab lists single votes, the second the sums of both sides.
  await toTab(game, 1);
  expect(game.read()).toContain('10 to remove, 0 to keep');

  // The end of the vote closes its own window, not the records that lie on top.
  await game.skip({ minutes: 4 });
  expect([game.shows(lumo.OfficialDelateVoteView), game.shows(lumo.VoteClanInfoView)]).toEqual([false, true]);
  // The client has dropped the holder too, without being asked to reload.
  expect(lumo.DataUserOfficialInfo.GetOfficial(unique_id)).toBeUndefined();
});

test('who comes second with an impeachment pays nothing and learns of the first', async () => {
  const game = await tycoon();
  const tickets = itemCount(game.player, TICKET);
  await openHolder(game);
  const view = game.view(lumo.OfficialDelateView);
  await game.tap(view.DelateBtn);
  // The rival's motion starts between the tap on the button and the consent, so the dialog on
  // screen is already out of date when it is accepted.
  await meanwhile(game, () => startMotion(game.world.rivals.at(-1)!, holding(game)));
  await agree(game);
  expect(game.toasts).toContain(text(741096));
  // The tickets are untouched, and the window now offers to vote in the motion that the rival
  // began.
  expect([itemCount(game.player, TICKET), view.Btn_Vote.visible]).toEqual([tickets, true]);
});

test('a holder whose record comes late does not push in front of another window', async () => {
  const game = await tycoon();
  // Held before the window is asked for, so the hall can open while the record is still on its
  // way.
  game.hold('GReqOfficialInformation');
  await openHolder(game);
  await game.open(lumo.OfficialCommand.OFFICIAL_HALL);
  await game.release('GReqOfficialInformation');
  await game.wait(300);
  // `openHolding` only sends a notice; this checks that a late one does not bring the holder's
  // window up over the hall.
  expect([game.shows(lumo.OfficialDelateView), game.shows(lumo.OfficialGuildHallView)]).toEqual([false, true]);
});

test('a call to vote leads to the vote that runs, even if it began after the window had opened', async () => {
  const game = await tycoon();
  const { unique_id } = holding(game);
  await openHolder(game);
  await meanwhile(game, () => {
    // Started by a rival with a side given, which makes it a referendum that favours those who
    // oppose.
    startMotion(game.world.rivals.at(-1)!, holding(game), Side.Oppose);
    // Tells the clients about the change; without it the window would learn of the referendum only
    // through its own request.
    tellOfficials(game.world);
  });
  // A challenge that he has won himself says nothing of a rival's referendum.
  Object.assign(lumo.OfficialModule2, { unique_id, pkIsWin: true });
  await game.tap(game.view(lumo.OfficialDelateView).Btn_Vote);
  expect([game.shows(lumo.OfficialPublicVoteView), lumo.UpManager.panelSize]).toEqual([true, 0]);
  // The arrow has to follow the rival's side, although the client's own `pkIsWin` is true for the
  // same holding.
  expect(game.view(lumo.OfficialPublicVoteView).Img_OpposeArrow.visible).toBe(true);
  await game.close();
  // Sent with an id but no type or tab, to check that the window also finds its way from that
  // alone.
  await game.open(lumo.OfficialCommand.OFFICIAL_DELATE_AND_VOTE, { id: unique_id });
  await game.tap(game.view(lumo.OfficialPublicView).Btn_Vote);
  const before = holding(game).agree;
  await game.tap(game.view(lumo.OfficialPublicVoteView).Btn_Agree);
  await game.tap(game.view(lumo.OfficialPublicVoteView).Btn_Vote);
  // Read from the server, so the vote has really been counted and not just drawn.
  expect(holding(game).agree).toBeGreaterThan(before);
});

test('a lost challenge is fought again, and the win favours the agreeing side', async () => {
  const game = await tycoon();
  // Jumps to the end of the replay, closes the result and returns what is then on screen.
  async function watch(): Promise<string> {
    const replay = game.view(lumo.AthleticeVsView);
    replay.Settlement();
    await game.wait(2000);
    await game.tap(replay.result!.EnterBtn);
    return game.read();
  }
  // The line-up is kept so that it can be restored for the second fight.
  const own = company(game.player).staff.map(({ position }) => position);
  // Staff without an entry get position 0, so an empty list takes the whole team off the field and
  // the fight is lost.
  const setTeam = (positions: number[]) =>
    company(game.player).staff.forEach((one, n) => (one.position = positions[n] ?? 0));
  await openHolder(game, 1101);
  await toTab(game, 1);
  await game.tap(game.view(lumo.OfficialPublicView).DelateBtn);
  setTeam([]);
  await game.confirm();
  expect(await watch()).toContain('You lost');
  setTeam(own);
  // In this dialog the refusing button is the one that leads to another fight.
  await game.tap(game.view(lumo.OfficialDialog).RefuseBtn);
  // The tickets are counted before the replay is watched, as array elements are evaluated in
  // order. The price is read from the text itself; the `s` flag lets the pattern run across line
  // breaks.
  const [tickets, price] = [itemCount(game.player, TICKET), Number(/You won.*costs (\d+)/s.exec(await watch())![1])];
  await agree(game);
  const view = game.view(lumo.OfficialPublicVoteView);
  // The player won, so the advantage lies with those who agree, the reverse of the rival's
  // referendum above.
  expect([view.Img_AgreeArrow.visible, view.Img_OpposeArrow.visible]).toEqual([true, false]);
  await game.tap(view.Btn_Oppose);
  await game.tap(view.Btn_Vote);
  // Besides the price a single ticket is spent, as nobody moves the slider. He votes against his
  // own motion, so that the side without the advantage is tried too.
  expect([itemCount(game.player, TICKET), holding(game, 1101).oppose]).toEqual([tickets - price - 1, 3]);
});

test('who has fought already is told the price, though he taps before it is known', async () => {
  const game = await tycoon();
  const { unique_id } = holding(game, 1101);
  // Any object in `battle` passes for a fight already fought, and the matching id ties it to this
  // holder.
  Object.assign(lumo.OfficialModule2, { unique_id, battle: {} });
  game.hold('GReqOfficialReferendumPunishment');
  await openHolder(game, 1101);
  await toTab(game, 1);
  await game.tap(game.view(lumo.OfficialPublicView).DelateBtn);
  // The price depends on the number of officials in the clan, which is still on its way, so the
  // dialog has to wait and not show a wrong sum.
  expect(game.shows(lumo.OfficialDialog)).toBe(false);
  await game.release('GReqOfficialReferendumPunishment');
  expect(game.shows(lumo.OfficialDialog)).toBe(true);
});

test('a president recalls as often as he may', async () => {
  // A president of tree 1 with a single recall: the first must succeed, the second must be
  // refused.
  const game = await tycoon((player) => (seat(player, 1000).depost_num = 1));
  await openHolder(game);
  // The third tab is the one that a president has besides the other two.
  await toTab(game, 2);
  await game.tap(game.view(lumo.OfficialRecallView).DelateBtn);
  await game.confirm();
  // A further question may or may not come, and the test accepts either.
  if (game.shows(lumo.UIDialog)) await game.confirm();
  // The post is vacant, and the recall is the only message so far.
  expect([holdersOf(game.world, MINISTER), game.toasts]).toEqual([[], [text(741324)]]);
  await openHolder(game, 1103);
  await toTab(game, 2);
  await game.tap(game.view(lumo.OfficialRecallView).DelateBtn);
  // 1103 belongs to the same tree, so only the spent recall can stand in the way.
  expect(game.toasts.at(-1)).toBe(text(741323));
});

test('a minister finds a company by its clan and seals it, until the time is up', async () => {
  // Two posts in different trees, so that a row of the player's own is there to act from.
  const game = await tycoon((player) => [seat(player, 2101), seat(player, 1103)]);
  const target = holder(game);
  await openHall(game, 1);
  const row = game.view(lumo.OfficialUnionView).Group_Items.children[1] as OfficialUnionItem;
  expect(row.Holder.Img_Mine.visible).toBe(true);
  await game.tap(row.Btn_Rectify);
  const search = game.view(lumo.OfficialSearchView);
  // Switches the search to clans, as the name typed below is that of the clan.
  search.m_pKind.selectIndex = 1;
  await game.type(search.m_pInput, membership(target).clan_name, { enter: true });
  // A clan may have several members, so the target is found by role and not taken to be the first.
  const place = search.m_pList.items.findIndex(({ rid }) => rid === target.role.rid);
  await game.tap(game.row(search.m_pList.list, place));
  await game.tap(search.Btn_Probe);
  // The countdown must begin below ten minutes, whatever the exact second.
  expect([row.Img_Seal.visible, row.Btn_Rectify.visible, row.Lbl_Time.text.slice(0, 4)]).toEqual([true, false, '00:0']);
  await game.skip({ minutes: 6 });
  expect([row.Img_Seal.visible, row.Btn_Rectify.visible]).toEqual([false, true]);
  await game.tap(row.Btn_Rectify);
  // The seal has ended, but the minister still has to wait before he may close another company.
  expect(game.read()).toContain('You may close another in');
});

test('a seal on the player stops his income, which returns afterwards', async () => {
  const game = await tycoon();
  const income = lumo.ShopData.ExpIncome;
  const closed = company(game.player).shops.map(({ building_id }) => building_id);
  // `pop` also takes the shop out of `closed`, so the two together are the player's shops, with
  // one spared.
  const spared = closed.pop()!;
  await meanwhile(game, () => {
    sealCompany(holding(game), game.player, 60);
    // The seal closes them all at first; removing one entry makes it a partial closure.
    delete closures(game.player).shops[spared];
  });
  expect(lumo.ShopData.ExpIncome).toBeLessThan(income / 2);
  await game.wait(10_000);
  // Asks about each shop, so a client that closed too many or too few would be found out.
  expect([...closed, spared].filter((id) => lumo.ShopData.isSealUp(id))).toEqual(closed);
  expect(lumo.ChatModel.GetLastBoardcastInfo().chat_msg.chat_data).toContain('has closed your shops');
  // Goes past the seal of 60 seconds and the 5 of grace, after which the timer from
  // `pushCloseTime` asks for the income again.
  await game.skip({ minutes: 2 });
  expect(lumo.ShopData.ExpIncome).toBe(incomeOf(game.player));
  // Only roughly the old income, as other things may have shifted it; the exact check is the one
  // against the server above.
  expect(lumo.ShopData.ExpIncome).toBeGreaterThan(income * 0.9);
  await game.open(lumo.BuildingCommand.BUILDING_VIEW);
  await game.wait(500);
  // The single shops must have recovered as well, not just the total.
  expect(lumo.ShopData.shops.reduce((sum, { expected_income }) => sum + expected_income, 0)).toBeGreaterThan(
    income / 2,
  );
});

test('a closed block is fenced off until its time is up', async () => {
  const game = await tycoon();
  // Only a shop in a district will do, as the test looks at a block on the map there.
  const { map_type, server_id, x, y } = company(game.player).shops.find(({ map_type }) =>
    DISTRICTS.includes(map_type),
  )!;
  // Row before column: y is passed ahead of x.
  lumo.Utils.jumpArea(map_type, y, x, server_id, { animate: false });
  await game.until(() => lumo.MapBlockManager.getBlock(x, y)?.shop);
  const onBlock = () => lumo.MapBlockManager.getBlock(x, y)!.m_pShopLayer.numChildren;
  const before = onBlock();
  await meanwhile(game, () => sealCompany(holding(game), game.player, 60));
  // Counted against the number before, since the shop itself already has children in this layer.
  // The closure adds two.
  expect(onBlock()).toBe(before + 2);
  // Two seconds past the end but still within the grace of five, so the fence must go by its own
  // clock and not wait for the income request.
  await game.skip({ seconds: 62 });
  expect(onBlock()).toBe(before);
});

test('a governor builds his mansion, finds it from the court, and loses it with his post', async () => {
  const site = { map_type: 5, x: 20, y: 21 };
  // The land is given at the very tile where the mansion will be built.
  const game = await tycoon((player) => [seat(player, GOVERNOR), addLand(player, company(player), site)]);
  const plan = { building_type: 5004, scale_size: 1, pos_x: 0, pos_y: 0, server_id: 1 };
  // Builds by a bare request: the building window is not what is tested here.
  request(ConfigProto.PRO_REQ_BUILDING_ADD, { ...site, ...plan }, () => {});
  await game.wait(300);
  await openHall(game, 2);
  const item = game.view(lumo.OfficialCourtView).Group_Items.children[4] as OfficialCourtItem;
  // The court shows x before y.
  expect(item.Lbl_Place.text).toContain('(20, 21)');
  await game.tap(item.Img_Building);
  await game.close();
  await openHall(game, 2);
  // Taken again, because the hall was opened a second time.
  const { Lbl_Place, Img_Building } = game.view(lumo.OfficialCourtView).Group_Items.children[4] as OfficialCourtItem;
  await game.drag(Img_Building, { by: { y: -40 } });
  // Taps a point inside the label, turned into screen coordinates after the drag has moved it.
  await game.tap(Lbl_Place.localToGlobal(70, 12));
  await game.until(() => lumo.SceneData.MapType === 5);
  await meanwhile(game, () => [unseat(game.world, holding(game, GOVERNOR)), tellOfficials(game.world)]);
  // The mansion is not deleted but has no place any more; `enterMansion` reads the same 0 as not
  // built.
  expect(mansions(game.world).find(({ type }) => type === 5004)?.map_type).toBe(0);
  // The land under it is lost together with the post.
  expect(company(game.player).lands).not.toContainEqual(expect.objectContaining(site));
});

test('a refused declaration is taken back, and past holders come a page at a time', async () => {
  const game = await tycoon((player) => [seat(player, GOVERNOR), raiseMansion(player, 5004)]);
  lumo.OfficialModule2.openMansionPanel(true, lumo.OfficialModule.buildings[5004]);
  await game.wait(600);
  const view = game.view(lumo.OfficialMansionView);
  async function declare(words: string): Promise<string[]> {
    await game.type(view.Input_Enounce, words);
    // Leaving the field is what sends the declaration; there is no button for it.
    view.Input_Enounce.emit(TextInput.FOCUS_OUT);
    await game.wait(200);
    // The field and the server side by side: they must agree after a refusal too.
    return [view.Input_Enounce.text, holding(game, GOVERNOR).enounce];
  }
  // Markup is kept as plain characters.
  expect(await declare('<b>Onward')).toEqual(['<b>Onward', '<b>Onward']);
  // A blank declaration is not accepted, and the old words return.
  expect(await declare(' ')).toEqual(['<b>Onward', '<b>Onward']);
  game.refuse('GReqOfficialUpdateEnounce');
  expect(await declare('Back')).toEqual(['<b>Onward', '<b>Onward']);

  await game.tap(view.Btn_History);
  // The first page is already there, so this holds back the second.
  game.hold('GReqOfficialDutyHistory');
  for (let n = 0; n < 6; n++) await game.drag(view.Scroller_History, { by: { y: -320 } });
  // One request for each of the two pages: dragging on while the second is on its way must not ask
  // again.
  expect(asked(game, 'GReqOfficialDutyHistory')).toBe(2);
  await game.release('GReqOfficialDutyHistory');
  expect([view.List_History.dataSource?.length, view.Group_History.visible]).toEqual([12, true]);
});

test('a declaration of many lines is read by moving it, and stays on its sheet', async () => {
  // 40 line feeds push the last words far below the sheet, so they can be read only by moving the
  // text.
  const enounce = `Hi${'\n'.repeat(40)}Vote for me`;
  // Given to each holding, so it does not matter whose mansion opens.
  const game = await tycoon(({ world }) => holdings(world).forEach((one) => (one.enounce = enounce)));
  lumo.OfficialModule2.openMansionPanel(true, lumo.OfficialModule.buildings[5010]);
  await game.wait(500);
  const view = game.view(lumo.OfficialMansionView);
  const { Lbl_Enounce: words, Input_Enounce: sheet } = view;
  await game.drag(words.lineBounds[1], { by: { y: -1600 } });
  await game.wait(500);
  const end = words.lineBounds.at(-1)!;
  // The last line must end on the sheet, not beneath it.
  expect(end.y + end.height).toBeLessThanOrEqual(sheet.globalBounds.y + sheet.globalBounds.height);
  await game.tap(view.Btn_History);
  // In the list of past holders the breaks shrink to a single space.
  expect(game.read(game.row(view.List_History, 0))).toContain('Hi Vote for me');
});

test('a call on the president pays once', async () => {
  const game = await tycoon();
  // The silver is copied as a number here, so the later visit does not change it.
  const { silver, company_level, vip_level } = game.player.role;
  lumo.OfficialModule2.openMansionPanel(true, lumo.OfficialModule.buildings[5010]);
  await game.wait(600);
  const view = game.view(lumo.OfficialMansionView);
  await game.tap(view.Btn_Visit);
  // The second tap follows at once, to show that it brings no second payment.
  await game.tap(view.Btn_Visit);
  // The level times the VIP level, where VIP 0 counts as 1: level 30 gives 30 without VIP and 60
  // with VIP 2.
  expect([game.player.role.silver - silver, game.shows(lumo.OfficialMansionView)]).toEqual([
    company_level * (vip_level || 1),
    false,
  ]);
  // After a reload the list comes from the server, so the visit was recorded there and not just
  // pushed by the client.
  await game.reload();
  expect(lumo.RoleData.visited_official).toEqual([5010]);
  await game.skip({ hours: 24 });
  expect(lumo.RoleData.visited_official).toEqual([]);
});

test('a minister mutes a lesser official from the chat, but not a president', async () => {
  const game = await tycoon((player) => seat(player, 1103));
  await game.open(lumo.ChatCommand.CHAT, ChatTypeConfig.All);
  // The president comes first: his refusal must leave no ban, while the holder of 1101 gets one.
  for (const [post, told] of [
    [1000, 741233],
    [1101, 741232],
  ]) {
    // The official has to say something first, as the menu opens from the head beside a chat line;
    // the newest line is the last one visible.
    await meanwhile(game, () => record(game.world, Channel.World, 0, speakerOf(holder(game, post)), 'hello'));
    await game.tap((game.view(lumo.ChatMain).chatListView.visibleRows.at(-1) as ChatItemRender).headIcon);
    await game.tap(text(741231));
    expect([game.toasts.at(-1), ban(holder(game, post)).end_time > 0]).toEqual([text(told), post === 1101]);
  }
});

test('tickets are bought in the middle of a vote, which then counts them', async () => {
  const game = await tycoon();
  await openHolder(game);
  await game.tap(game.view(lumo.OfficialDelateView).DelateBtn);
  await agree(game);
  // Counted after the motion is paid for, so the difference below is the purchase alone.
  const [view, tickets] = [game.view(lumo.OfficialDelateVoteView), itemCount(game.player, TICKET)];
  await game.tap(view.Btn_Buy);
  await game.tap(game.view(lumo.MallBuyTool).cb_gold_buy);
  await game.close();
  // The label must follow the bag while the vote window stays open.
  expect([itemCount(game.player, TICKET), view.Lbl_Tickets.text]).toEqual([tickets + 1, String(tickets + 1)]);
});
