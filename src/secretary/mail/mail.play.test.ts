/*
 * Plays the mailbox and the reminders against a practice server and compares what the client shows
 * with what the server holds. The helper open brings up a mail by its type, and a test then taps a
 * button while it steers the answer: refuse turns a request down, loseAnswer drops the reply, hold
 * and release delay it, and breakLine cuts the connection around an action. The helper has looks
 * at both sides, so a mail that is really gone gives two times false.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { ownClan, presidentOf } from '../../../practice/clan/clans.ts';
import { seatAs } from '../../../practice/clan/posts.ts';
import { marketValue } from '../../../practice/company/holders.ts';
import { asMessage, HOUR, inbox, isReminder, type Player, sendMail } from '../../../practice/kit/index.ts';
import { rules } from '../../../practice/rule.ts';
import { rivalRobs } from '../../../practice/robbing/rivals.ts';
import { robbings } from '../../../practice/robbing/robbings.ts';
import { makeOffer } from '../../../practice/rules/07-clan-investment.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { SecretaryKindType } from '../../core/shared/secretaryTypes.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { SecretaryMessage } from '../../net/messages.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import type { EmailChatItem } from './EmailChatItem.ts';
import type { EmailChatView } from './EmailChatView.ts';
import { senderOf } from './sender.ts';
import type { SecretaryEmailItem } from './SecretaryEmailItem.ts';
import type { SecretaryRemindItem } from './SecretaryRemindItem.ts';

const T = SecretaryType;

/**
 * Opens the mailbox only if it is not showing, so a test can call this again halfway and keep its
 * scroll position and open mail.
 */
async function mailbox(game: Playing) {
  if (!game.shows(lumo.EmailView)) await game.open(lumo.SSecretaryCommand.SSECRETARY_OPEN_EMAIL);
  return game.view(lumo.EmailView);
}

/**
 * Taps the first row of the given type. The mail must already be in the loaded list, and one of an
 * older page has to be scrolled in before.
 */
async function open(game: Playing, type: SecretaryType) {
  const box = await mailbox(game);
  await game.tap(
    game.row(
      box.contentList.list,
      box.data_list.findIndex((mail) => mail.type === type),
    ),
  );
  // Gives the page time to slide in. The cast hides that ReceiveView can be null, which the test
  // of a mail that names nobody relies on.
  await game.wait(400);
  return box.ReceiveView as InstanceType<typeof lumo.SecretaryReceiveView>;
}

/**
 * The client's list comes first and the server's inbox second: [true, false] would be a mail that
 * the server has dropped and the client still shows.
 */
const has = (game: Playing, type: SecretaryType): boolean[] =>
  [lumo.SecretaryData.MessageList, inbox(game.player).mails].map((all) => all.some((one) => one.type === type));

/**
 * The server keeps reminders and mails in one inbox, so the reminders must be left out before a
 * count is compared with the mailbox.
 */
const mailsOf = (player: Player) => inbox(player).mails.filter((mail) => !isReminder(mail));

/**
 * Pulls until the client has no more to ask for. The limit of 12 ends the loop even if
 * can_req_email stays true, so a fault shows as a wrong count and not as a test that hangs.
 */
async function scrollToEnd(game: Playing): Promise<void> {
  const { scroller } = await mailbox(game);
  for (let pulls = 0; pulls < 12 && lumo.SecretaryModule.can_req_email; pulls++) {
    scroller.scrollY = scroller.maxScrollY;
    await game.drag(scroller, { by: { y: -200 } });
  }
}

test('the old investor calls the company by its own name, and has his own face', async () => {
  const game = await play();
  const letter = await open(game, T.MInverstFirstEmail);
  expect(letter.Message.text).toContain(game.player.role.nick);
  expect(senderOf(letter.data).portrait).toBe('FRoleHead_SecretaryHead99_png');
});

test('whatever a sender calls himself, his envelope has room for it', async () => {
  // One name would grow in height through its line breaks, the other in width, with no space to
  // wrap at.
  for (const nick of ['Ann\n\n\n\nLee', 'W'.repeat(300)]) {
    const game = await play({
      given(player, world) {
        const [from] = world.rivals;
        from.role.nick = nick;
        sendMail(player, T.MFriendGive, { from });
      },
    });
    const { list } = (await mailbox(game)).contentList;
    const row = game.row<SecretaryEmailItem>(list, 0);
    // Makes sure the whole name reached the row, so that it is the layout that copes with it and
    // not a name cut short on the way.
    expect(row.data!.sender_nick).toBe(nick);
    // Checked from top to bottom: the title starts inside the row, the message starts below the
    // title, and the time ends above the row's lower edge.
    const [title, message, time] = [row.MessageTitle, row.Message, row.MessageTime].map((part) => part.globalBounds);
    expect(title.y).toBeGreaterThanOrEqual(row.globalBounds.y);
    expect(message.y).toBeGreaterThanOrEqual(title.y + title.height);
    expect(time.y + time.height).toBeLessThanOrEqual(row.globalBounds.y + row.height);
  }
});

test('a robbed shop lights the dot, and its reminder leads there', async () => {
  // The inbox is emptied so that the dot is dark at first and the robbery is what lights it.
  const game = await play({ given: (player) => (inbox(player).mails = []) });
  expect(lumo.SecretaryData.Secre_Red).toBe(false);
  rivalRobs(game.player);
  await game.until(() => lumo.SecretaryData.Secre_Red);
  const { building_id } = robbings(game.world).running.find(({ owner }) => owner === game.player.role.rid)!;

  await game.open(lumo.SSecretaryCommand.SSECRETARY_MAIN, { tabs: 1 });
  const row = game.row<SecretaryRemindItem>(game.view(lumo.RemindView).contentList.list, 0);
  expect(row.NewImg.visible).toBe(true);
  // Cuts the link out of the text, as '48,123' from '<clk=48,123>'. It is then sent as an event,
  // which spares the test from finding the place of the words on the screen.
  const link = /<clk=(48,\d+)>/.exec(lumo.SecretaryData.GetBriefString(row.data!, row.data!.type))![1];
  row.Message.dispatch(new RichTextEvent(RichTextEvent.Link, true, false, link));
  await game.until(() => game.shows(lumo.RobbedShopMarketingView));
  expect(lumo.ShopData.building_id).toBe(building_id);

  // Closing ends the view, and its end marks the reminders read. Until then the dot stays lit.
  lumo.UpManager.closeAll(false);
  expect(lumo.SecretaryData.Secre_Red).toBe(false);

  // Three hours on, the same link no longer leads to the robbed shop; it brings up the situation
  // panel and one toast.
  await game.skip({ hours: 3 });
  lumo.SecretaryModule.clickHyperlinks(link);
  await game.wait();
  expect([game.shows(lumo.SituationPanel), game.toasts]).toEqual([true, [text(508536)]]);
});

test('a reminder that comes while the others are read joins them, and is new', async () => {
  const game = await play();
  await game.open(lumo.SSecretaryCommand.SSECRETARY_MAIN, { tabs: 1 });
  const { list } = game.view(lumo.RemindView).contentList;
  sendMail(game.player, T.RShopInventoryEmpty, { detail: [1] });
  await game.wait(500);
  // The newest reminder stands on top. The list was redrawn without being marked read, so its
  // badge must still show.
  const row = game.row<SecretaryRemindItem>(list, 0);
  expect([row.data?.type, row.NewImg.visible]).toEqual([T.RShopInventoryEmpty, true]);
  await game.tap(text(10000001));
  expect(lumo.SecretaryData.IsNeedPop(lumo.SecretaryPanelType.SPT_PANEL_REMIND)).toBe(false);
});

test('a mail pays once, after a refusal too', async () => {
  const game = await play();
  const { gold } = game.player.role;
  const view = await open(game, T.MSystemGMReward);
  // Turns down the first of the two taps. The second has to go through, and the gold must rise by
  // 50 once, on the client and on the server.
  game.refuse('GReqMsgProcess');
  await game.tap(view.ReturnClose);
  await game.tap(view.ReturnClose);
  expect([lumo.RoleData.Gold, game.player.role.gold]).toEqual([gold + 50, gold + 50]);
  expect([view.ReturnClose.text, view.ReturnClose.disabled]).toEqual([text(10000045), true]);
});

test('a mail whose answer was lost shows that it is paid, and a question that it is answered', async () => {
  const game = await play();
  const reward = await open(game, T.MSystemGMReward);
  // The server pays, but the client never hears of it. After the silence it reads the list anew,
  // and the open mail must be redrawn from the copy it finds there.
  game.loseAnswer('GReqMsgProcess');
  await game.tap(reward.ReturnClose);
  await game.skip({ seconds: 11 });
  await game.wait(300);
  expect(reward.ReturnClose.text).toBe(text(10000045));

  const box = await mailbox(game);
  // Takes the mailbox back to its list, so that the row of the next mail can be tapped.
  box.onrefresh(true);
  const invitation = await open(game, T.MConsortiumInvite);
  game.loseAnswer('GReqMsgProcess');
  await game.tap(invitation.AgreeBtn);
  await game.skip({ seconds: 11 });
  await game.wait(1000);
  expect([box.ReceiveView, ...has(game, T.MConsortiumInvite)]).toEqual([null, false, false]);
});

test('who is refused keeps his place in the mailbox', async () => {
  const game = await play({ like: 'tycoon' });
  const box = await mailbox(game);
  await scrollToEnd(game);
  // Noted before the claim: a list read anew from its first page would lose both the place and the
  // older mails.
  const [{ scrollY }, { length }] = [box.scroller, box.data_list];
  await game.tap(game.row(box.contentList.list, length - 1));
  await game.wait(400);
  game.refuse('GReqMsgProcess');
  lumo.SecretaryModule.ReceiveRewardHandle(box.data_list.at(-1)!);
  await game.wait(1000);
  expect([box.scroller.scrollY, box.data_list.length]).toEqual([scrollY, length]);
});

test('a mail that is paid after an error for something else shows it', async () => {
  const game = await play();
  const view = await open(game, T.MSystemGMReward);
  game.hold('GReqMsgProcess');
  await game.tap(view.ReturnClose);
  // This request fails while the mail's answer is still held. The failure belongs to the sign-in
  // and must not count as the answer to the mail.
  game.refuse('GReqSignInInfo');
  lumo.LoginRewardData.getSignInInfoData();
  await game.wait();
  await game.release('GReqMsgProcess');
  await game.wait(1000);
  expect(view.ReturnClose.text).toBe(text(10000045));
});

test('a question that was answered as the line broke is gone on the new line', async () => {
  const game = await play();
  const call = await open(game, T.MCompanyAddCapital);
  await game.breakLine(() => game.tap(call.AgreeBtn));
  await game.wait(1000);
  // Asks for the view after the break, so the check holds for what is on the screen on the new
  // line.
  const isOpen = Boolean(game.view(lumo.EmailView).ReceiveView);
  expect([isOpen, ...has(game, T.MCompanyAddCapital)]).toEqual([false, false, false]);
});

test('tickets fly in once they are paid', async () => {
  const game = await play();
  const flown = vi.spyOn(lumo.GainEffectManager.getInstance(), 'AddMessage');
  // A bare object with an id and one attachment is enough here, as the claim goes straight to
  // SecretaryModule without a mailbox.
  const mail = { msg_id: 1, attachments: [{ item_id: 7, amount: 3, info: '' }] } as unknown as SecretaryMessage;
  game.refuse('GReqMsgProcess');
  // The first claim is refused and nothing may fly in; the second is paid, which makes one call in
  // all.
  for (const times of [0, 1]) {
    lumo.SecretaryModule.ReceiveRewardHandle(mail);
    await game.wait(300);
    expect(flown).toHaveBeenCalledTimes(times);
  }
});

test('an expired item is named and left out; cars need room', async () => {
  const game = await play({
    given(player) {
      // The mail is set back an hour, so its item has run out when the mail is opened. The 5
      // silver beside it must still be paid.
      sendMail(player, T.MBagFullTS, { goods: { silver: 5, item: [{ id: 9004, num: 1, time: 1 }] } }).create_time -=
        HOUR;
      // Three cars are more than this player has room for, so claiming them is answered with a
      // message.
      sendMail(player, T.MSystemGMCar, { detail: ['car'], goods: { car: [{ id: 1 }, { id: 2 }, { id: 3 }] } });
    },
  });
  const { silver } = game.player.role;
  const view = await open(game, T.MBagFullTS);
  await game.tap(view.ReturnClose);
  expect([game.toasts, game.player.role.silver]).toEqual([[text(10000010)], silver + 5]);

  (await mailbox(game)).onrefresh(true);
  await game.tap((await open(game, T.MSystemGMCar)).ReturnClose);
  expect(game.read()).toContain(text(10000013));
  lumo.UpManager.history(false);

  (await mailbox(game)).onrefresh(true);
  // Claiming everything meets the same lack of room, yet the reward from the GM in the same box
  // must be paid, which its state 1 shows.
  await game.tap((await mailbox(game)).AllGetBtn);
  await game.confirm();
  expect(game.read()).toContain(text(10000013));
  expect(inbox(game.player).mails.find(({ type }) => type === T.MSystemGMReward)?.state).toBe(1);
});

test('capital is paid once the server agrees', async () => {
  const game = await play();
  const view = await open(game, T.MCompanyAddCapital);
  // After a refusal the mail stays on both sides and no success is announced.
  game.refuse('GReqMemberAddCapital');
  await game.tap(view.AgreeBtn);
  expect([...has(game, T.MCompanyAddCapital), game.toasts.includes(text(400589))]).toEqual([true, true, false]);

  const { cash } = game.player.role;
  game.hold('GReqMemberAddCapital');
  await game.tap(view.AgreeBtn);
  // The second tap comes while the first is unanswered and must send nothing. With the refused
  // attempt that makes two requests, and the 60,000 are taken once.
  await game.tap(view.AgreeBtn);
  await game.release('GReqMemberAddCapital');
  await game.until(() => !game.view(lumo.EmailView).ReceiveView);
  expect(game.player.role.cash).toBe(cash - 60_000);
  expect(game.requests.filter((name) => name === 'GReqMemberAddCapital')).toHaveLength(2);
  expect([...has(game, T.MCompanyAddCapital), game.toasts.includes(text(400589))]).toEqual([false, false, true]);
});

test('a call for capital that was answered as the line broke is gone', async () => {
  const game = await play({ like: 'tycoon' });
  const view = await open(game, T.MCompanyAddCapital);
  await game.breakLine(() => game.tap(view.AgreeBtn));
  await game.until(() => !game.view(lumo.EmailView).ReceiveView);
  expect(has(game, T.MCompanyAddCapital)).toEqual([false, false]);
});

test('without the cash a call for capital keeps, and can be declined', async () => {
  // Ten in cash is far below the 60,000 that the call asks for. Agreeing must leave the mail where
  // it is, and declining must still work afterwards.
  const game = await play({ given: (player) => (player.role.cash = 10) });
  const view = await open(game, T.MCompanyAddCapital);
  await game.tap(view.AgreeBtn);
  expect(has(game, T.MCompanyAddCapital)).toEqual([true, true]);
  lumo.UpManager.history(false);
  await game.tap(view.RefuseBtn);
  expect([...has(game, T.MCompanyAddCapital), game.toasts.at(-1)]).toEqual([false, false, text(400590)]);
});

test("the clan's cash falls with the server's answer", async () => {
  const game = await play({ like: 'tycoon' });
  const before = lumo.ClanInfo.CashStorage;
  const view = await open(game, T.MClanAddCapital);
  game.refuse('GReqMemberAddCapital');
  await game.tap(view.AgreeBtn);
  // The refused attempt must not touch the sum. It falls by 60,000 when the server agrees, and
  // then both sides hold the same amount.
  expect(lumo.ClanInfo.CashStorage).toBe(before);
  await game.tap(view.AgreeBtn);
  expect([lumo.ClanInfo.CashStorage, ownClan(game.player).cash]).toEqual([before - 60_000, before - 60_000]);
  expect(has(game, T.MClanAddCapital)).toEqual([false, false]);
});

test.each([T.MCompanyAddCapital, T.MClanAddCapital])(
  'call %i leaves the box though the answer was lost',
  async (type) => {
    const game = await play({ like: 'tycoon' });
    const view = await open(game, type);
    // The server has taken the money but its reply is lost, so the client has to find out by
    // itself that the mail is gone and what cash the clan has left.
    game.loseAnswer('GReqMemberAddCapital');
    await game.tap(view.AgreeBtn);
    await game.until(() => !has(game, type).includes(true));
    await game.until(() => lumo.ClanInfo.CashStorage === ownClan(game.player).cash);
    expect(game.shows(lumo.EmailView)).toBe(true);
  },
);

test('an invitation is accepted', async () => {
  const game = await play();
  await game.tap((await open(game, T.MConsortiumInvite)).AgreeBtn);
  await game.until(() => Boolean(lumo.RoleData.ConsortiumId));
  expect(has(game, T.MConsortiumInvite)).toEqual([false, false]);
});

test.each(['AgreeBtn', 'RefuseBtn'] as const)("the clan's offer is answered with %s", async (button) => {
  let offered = 0;
  const game = await play({
    given(player) {
      // The player is seated as a plain member, so the president who makes the offer is somebody
      // else.
      seatAs(player, ClanPosition.Member);
      // The ten-thousandth part of the company's value is rounded up and then multiplied by 100: a
      // value of 1,234,567 gives 124 and an offer of 12,400. A multiple of 100 keeps the personal
      // share, a hundredth of it, whole.
      offered = 100 * Math.ceil(marketValue(player) / 10_000);
      makeOffer(presidentOf(player.world, ownClan(player))!, player, offered);
    },
  });
  const { RoleData } = lumo;
  const { cash, personal_cash } = game.player.role;
  const gain = button === 'AgreeBtn' ? offered : 0;
  await game.tap((await open(game, T.MClanInvestmentConfirm))[button]);
  await game.until(() => !game.view(lumo.EmailView).ReceiveView);
  expect([RoleData.Cash - cash, RoleData.PersonalCash - personal_cash]).toEqual([gain, gain / 100]);
  expect(has(game, T.MClanInvestmentConfirm)).toEqual([false, false]);
});

test('an invitation to a squad keeps while the team is not ready, and a no is passed on', async () => {
  const game = await play({ like: 'tycoon' });
  vi.spyOn(lumo.CrossWarData, 'isCanJoinTeam').mockReturnValue(false);
  // The stub sends nothing, and gives back an object with an empty for so that a call chained to
  // it still works.
  const reject = vi.spyOn(lumo.GVEModule, 'GReqGveRejectInvite').mockReturnValue({ for() {} });
  const view = await open(game, T.MGVEInvite);
  await game.tap(view.AgreeBtn);
  expect(has(game, T.MGVEInvite)).toEqual([true, true]);
  await game.tap(view.RefuseBtn);
  // The refusal must be passed on exactly once, with 1 as its argument.
  expect([has(game, T.MGVEInvite), reject.mock.calls]).toEqual([[false, false], [[1]]]);
});

test('a late answer leaves the next mail alone', async () => {
  const game = await play();
  // Holds back the answer to the refusal until another mail is open. The view may close only for
  // its own mail, so the late answer must leave this one standing.
  game.hold('GReqMsgProcess');
  await game.tap((await open(game, T.MCompanyAddCapital)).RefuseBtn);
  await game.wait(400);
  const next = await open(game, T.MSystemGMReward);
  await game.release('GReqMsgProcess');
  await game.wait(400);
  expect(game.view(lumo.EmailView).ReceiveView).toBe(next);
});

test('with the shortest pages the mailbox fills, and misses none that moved up when a question was answered', async () => {
  const id = lumo.ConfigProto.GReqMsgList;
  const usual = rules.get(id)!;
  // The rules are shared between tests, so the usual one is put back when this test ends, even if
  // it fails.
  onTestFinished(() => void rules.set(id, usual));
  rules.set(id, (request, player, world) => {
    const { type, page } = request as { type: number | null; page: number | null };
    if (type === SecretaryKindType.Reminder) return usual(request, player, world);
    // Serves two mails a page: page 1 gives the mails at index 2 and 3, and a missing page counts
    // as 0. Reminders still go to the usual rule.
    return {
      list: mailsOf(player)
        .slice((page ?? 0) * 2, (page ?? 0) * 2 + 2)
        .map(asMessage),
    };
  });
  const game = await play({ like: 'tycoon', given: (player) => void sendMail(player, T.MConsortiumInvite) });
  // Two mails do not fill the window, and without scrolling nobody could ask for more, so the
  // mailbox has to go on loading until there is something to scroll.
  expect((await mailbox(game)).scroller.maxScrollY).toBeGreaterThan(0);
  // Removing a mail moves the later ones up. Of A, B, C and D with two to a page, C moves to page
  // 0 once A is gone, and a client that simply asked for page 1 next would miss it.
  await game.tap((await open(game, T.MConsortiumInvite)).RefuseBtn);
  await game.wait(400);
  const { scroller } = await mailbox(game);
  while (lumo.SecretaryModule.can_req_email) {
    // Goes to the top first, so that the jump to the end is a change of position even if the list
    // was already there.
    scroller.scrollY = 0;
    scroller.scrollY = scroller.maxScrollY;
    await game.wait(100);
  }
  expect(game.view(lumo.EmailView).data_list).toHaveLength(mailsOf(game.player).length);
});

test('on a new line the older mails still come, and all that were written meanwhile', async () => {
  const game = await play({ like: 'tycoon', given: (player) => void (inbox(player).mails = mailsOf(player)) });
  await scrollToEnd(game);
  await game.breakLine(() => {
    // Fifty mails are more than one page of 20, so reading just the first page after the break
    // would leave a gap before the mails already known.
    for (let n = 0; n < 50; n++) sendMail(game.player, T.MSystemGMReward);
  });
  await scrollToEnd(game);
  expect(game.view(lumo.EmailView).data_list).toHaveLength(mailsOf(game.player).length);
});

test('older mail comes by scrolling, again after all was claimed, and read mail is deleted', async () => {
  const game = await play({ like: 'tycoon' });
  const onServer = () => mailsOf(game.player);
  const box = await mailbox(game);
  expect(box.data_list).toHaveLength(20);
  await scrollToEnd(game);
  expect(box.data_list).toHaveLength(onServer().length);

  await game.tap(box.AllGetBtn);
  await game.confirm();
  // Claiming everything starts the list again at its first page of 20, and the button now tells
  // why it cannot be used.
  expect([box.data_list.length, box.AllGetBtn.whyNot]).toEqual([20, text(10000041)]);
  await scrollToEnd(game);
  expect(box.data_list).toHaveLength(onServer().length);

  await game.tap(box.AllDeleteBtn);
  await game.confirm();
  // Only new mails may be left. Comparing the lists in full also checks that both sides hold the
  // same number.
  expect(box.data_list.map(({ is_new }) => is_new)).toEqual(onServer().map(() => 1));
});

test.each<[string, (game: Playing) => unknown]>([
  [
    'no reminders',
    async (game) => {
      // Leaves no reminders on the server. The new line makes the client read again, and the empty
      // list of reminders must not be taken for the end of the mailbox.
      inbox(game.player).mails = mailsOf(game.player);
      lumo.SecretaryModule.GReqMsgProcessAll();
      await game.wait();
      await game.breakLine(() => {});
    },
  ],
  [
    'the end of the mailbox as it was before all was claimed',
    async (game) => {
      const { scroller } = await mailbox(game);
      const goToEnd = (): void => void (scroller.scrollY = scroller.maxScrollY);
      // Stops as soon as the last mail is loaded. scrollToEnd would go on until the client knows
      // that the end is reached, and the request held below must be the one that gets the empty
      // page.
      while (game.view(lumo.EmailView).data_list.length < mailsOf(game.player).length) {
        goToEnd();
        await game.wait();
      }
      game.hold('GReqMsgList');
      goToEnd();
      await game.wait();
      // Claims everything while the empty page is still held. When that is released it describes
      // the list as it was before, and must not stop the new one from loading further.
      lumo.SecretaryModule.GReqMsgProcessAll();
      await game.wait();
      await game.release('GReqMsgList');
    },
  ],
])('older mail still comes after an empty list that told of %s', async (_, tell) => {
  const game = await play({ like: 'tycoon' });
  await tell(game);
  await scrollToEnd(game);
  expect((await mailbox(game)).data_list).toHaveLength(mailsOf(game.player).length);
});

test("a friend's mail is a chat, and one that names nobody opens nothing", async () => {
  const game = await play({ like: 'tycoon' });
  await open(game, T.MFriendMail);
  const letter = game.view(lumo.EmailView).ReceiveView as EmailChatView;
  expect(letter).toMatchObject({ partner: game.world.rivals[6].role.rid });
  await game.wait(400);
  await game.tap(game.row<EmailChatItem>(letter.chatListView, 0).headIcon);
  expect(lumo.UIMenuManager.Instance.isShow()).toBe(true);
  // The first step back closes the menu that the tapped head has opened.
  await game.tap(lumo.UpManager.getBackBtn()!);
  expect(lumo.UIMenuManager.Instance.isShow()).toBe(false);
  await game.wait(400);

  // This mail names no sender to chat with. No page may open, and the list must stay in its place
  // at x 0.
  sendMail(game.player, T.MFriendMail, { detail: ['?'] });
  await game.wait(100);
  expect(await open(game, T.MFriendMail)).toBeNull();
  expect(game.view(lumo.EmailView).Main.x).toBe(0);
});

test('a mail about something newer than this client has a picture, and can be read', async () => {
  const game = await play();
  // Its topic, 218, lies above the last one that has a picture, so the row falls back to the
  // picture for events. The cast is needed because the enum does not list the type.
  const type = 21801 as SecretaryType;
  sendMail(game.player, type, { detail: ['Hello'] });
  await game.wait(100);
  expect((await open(game, type)).Message.text).toContain('Hello');
});
