/*
 * Plays the consortium through the real views against a practice world that answers the requests.
 * Each test starts its own game with play(), taps and types as a player would, and then compares
 * what the client shows or holds with what the practice world has. Answers can be refused, lost or
 * held back, which tests the undoing, the reading again and the late arrival. Times are skipped or
 * waited for inside the game.
 */
import { expect, test } from 'vitest';
import { company } from '../../../practice/company.ts';
import { consortiumOf, consortiums, invite, leave, ownConsortium } from '../../../practice/consortium/consortiums.ts';
import { rivalApplies } from '../../../practice/consortium/rivals.ts';
import { addStacks, FOREVER, inbox, incomeOf, named, type Player } from '../../../practice/kit/index.ts';
import { freeBlock } from '../../../practice/land/ground.ts';
import { figuresOf } from '../../../practice/shop/figures.ts';
import { play } from '../../../tests/support/play.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { request } from '../../net/request.ts';
import type { EmailChatItem } from '../../secretary/mail/EmailChatItem.ts';
import type { EmailChatView } from '../../secretary/mail/EmailChatView.ts';
import { ConsortiumVerify } from './terms.ts';

type Game = Awaited<ReturnType<typeof play>>;

/**
 * Ids of two consortiums in the practice world. The first is used for the invitation, the second
 * for an application that has to be approved.
 */
const [OPEN_TO_ALL, ASKS_FIRST] = [1001, 1002];

/**
 * Takes the player out of his consortium before the game begins, so the tycoon's means are there
 * without a membership.
 */
const alone = (player: Player): void => leave(ownConsortium(player), player);
const unattached = () => play({ like: 'tycoon', given: alone });

async function donate(game: Game, silver: number): Promise<void> {
  const page = game.view(lumo.ConsortiumDonatePanel);
  page.slider.setValue(silver, true);
  await game.tap(page.btnDonate);
}

/**
 * Goes to the gift page the way a player does: the member tab, a row, then the menu entry. Row 1
 * is taken because row 0 is the president, here the player himself, whose own row opens no menu.
 */
async function openGift(game: Game) {
  await game.open(lumo.ConsortiumCommand.MAIN, 1);
  await game.tap(game.view(lumo.ConsortiumMemberView).box.list.rowAt(1)!);
  await game.tap(text(330110));
  return game.view(lumo.ConsortiumPresentedView);
}

test('he founds a consortium, fills it, donates, upgrades it and gives a member personal cash', async () => {
  const game = await unattached();
  const { player } = game;
  // Read before anything is founded, as the comparisons below need the old figures.
  const [silver, income] = [player.role.silver, incomeOf(player)];
  await game.open(lumo.ConsortiumCommand.CHECK);
  await game.tap(game.view(lumo.ConsortiumInit).btnCreate);
  const form = game.view(lumo.ConsortiumCreateView);
  // A name stands in the field before the player has typed one.
  expect(form.inputName.text).not.toBe('');
  await game.type(form.inputName, 'Harbour');
  await game.tap(form.btnCreate);
  await game.celebrate();
  const overview = game.view(lumo.ConsortiumManagerPanel);
  // Founding has cost 2,000 silver, subtracted on the client.
  expect([overview.lblTitle.text, lumo.RoleData.Silver]).toEqual(['Harbour', silver - 2000]);
  expect(incomeOf(player)).toBeGreaterThan(income);
  // The fourth tab is hidden in this window. The test of the late consortium relies on that: it
  // expects the same tab to stay visible in another window.
  expect(lumo.UpManager.getTabViewWithIndex(3)?.visible).toBe(false);

  // First try, before anything has been donated.
  await game.tap(overview.btnUpgrade);
  expect(game.read()).toContain(text(711121));
  await game.close();
  await game.tap(text(331300));
  await donate(game, 4500);
  expect(game.read()).toContain('4500');
  // The slider ends at the silver that is left: 2,000 for founding and 4,500 donated make 6,500.
  expect(game.view(lumo.ConsortiumDonatePanel).slider.getMaximum()).toBe(silver - 6500);
  await game.tap(text(331100));
  await game.tap(overview.btnUpgrade);
  // Second try. The silver is in the storage now, but the upgrade goes through only further down,
  // after members have been accepted.
  expect(game.toasts.at(-1)).toBe(text(31008));

  // Four applicants for two free seats, so that the ticks, the full house and the refusal can all
  // be seen.
  for (let n = 0; n < 4; n++) rivalApplies(player);
  await game.tap(lumo.UpManager.getTabViewWithIndex(1)!);
  // The member row writes the donation with a separator, unlike the log line above.
  expect(game.read(game.view(lumo.ConsortiumMemberView))).toContain('4,500');
  await game.tap(game.view(lumo.ConsortiumMemberView).btnVerify);
  const list = game.view(lumo.ConsortiumVerifyView);
  const ticks = () => list.verify_list.map(({ is_check }) => is_check);
  // As many ticks as free seats, given from the top.
  expect(ticks()).toEqual([true, true, false, false]);
  await game.tap(list.btnAccept);
  // The two accepted ones are gone from the list, and a later list brings no ticks of its own.
  expect(ticks()).toEqual([false, false]);
  await game.tap(list.btnAll);
  await game.tap(list.btnAccept);
  await game.tap(list.btnRefuse);
  await game.tap(list.btnAccept);
  await game.tap(list.btnRefuse);
  // In the order of the taps: two accepted; no seat left for the other two; those two refused;
  // then, on the empty list, the grey accept button says that there is nobody, and refusing says
  // that none is ticked.
  expect(game.toasts.slice(-5)).toEqual([text(331582, 2), text(31011), text(331583, 2), text(303007), text(331585)]);
  await game.tap(lumo.UpManager.getBackBtn()!);

  await game.tap(text(331100));
  await game.tap(overview.btnUpgrade);
  await game.celebrate();
  // The client has worked this out by itself: 4,500 less the 4,000 for level 2. The next line
  // holds the practice world to the same figures.
  expect(lumo.ConsortiumModule.consortium_data).toMatchObject({ level: 2, storage: 500 });
  expect(ownConsortium(player)).toMatchObject({ level: 2, storage: 500 });
  await game.close();

  const gift = await openGift(game);
  const receiver = game.world.playerOf(gift.rid)!;
  const [his, theirs] = [player.role.personal_cash, receiver.role.personal_cash];
  // The whole range at once, which is the allowance of 500,000 here. It has to leave the giver and
  // reach the receiver in full.
  gift.slider.setValue(gift.slider.getMaximum(), true);
  await game.tap(gift.btnGive);
  expect([lumo.RoleData.PersonalCash, receiver.role.personal_cash]).toEqual([his - 500_000, theirs + 500_000]);
  // One line in the log, and the slider back at 0, as nothing more may be given.
  expect([gift.log_data.length, gift.slider.getValue()]).toEqual([1, 0]);
  // A second tap on the now grey button still gets an answer in words.
  await game.tap(gift.btnGive);
  expect(game.toasts.at(-1)).toBe(text('consortium.spent'));
});

test('a donation is in the storage, though the new balance is not told', async () => {
  const game = await play({ like: 'tycoon', manners: '' });
  await game.open(lumo.ConsortiumCommand.MAIN, 2);
  // The donation itself is answered; the record that is read after it is not. The page therefore
  // has to show what book() wrote ahead.
  game.loseAnswer('GReqConsortiumInfo');
  await donate(game, 100);
  // Long enough for the lost answer to be waited out.
  await game.wait(11_000);
  const { storage } = ownConsortium(game.player)!;
  expect(game.view(lumo.ConsortiumDonatePanel).lblStorage.text).toBe(storage.toLocaleString('en'));
});

test('at midnight the allowance for gifts is whole again, also on an open page', async () => {
  const game = await play({ like: 'tycoon' });
  const gift = await openGift(game);
  const most = gift.slider.getMaximum();
  gift.slider.setValue(most, true);
  // Gives the whole allowance, so that the most falls to 0 and its return can be seen.
  await game.tap(gift.btnGive);
  // The view is looked up again and not taken from `gift`, so the check holds even if the page has
  // been made anew.
  expect(game.view(lumo.ConsortiumPresentedView).presented_max).toBe(0);
  // A full day passes midnight once, whatever the hour at which the game began.
  await game.skip({ hours: 24 });
  await game.wait(500);
  expect(game.view(lumo.ConsortiumPresentedView).presented_max).toBe(most);
});

test('a log that comes late finds its page beneath another', async () => {
  const game = await play({ like: 'tycoon' });
  await game.open(lumo.ConsortiumCommand.MAIN, 2);
  await donate(game, 100);
  await game.close();
  // From here on logs are held back. Two pages ask for theirs, the donations first and the gifts
  // on top, and both answers are let go together.
  game.hold('GReqConsortiumLogList');
  await game.open(lumo.ConsortiumCommand.MAIN, 2);
  const donations = game.view(lumo.ConsortiumDonatePanel);
  await game.open(lumo.ConsortiumCommand.GIVECASH, [game.world.rivals[0].role.rid, 'Ann']);
  await game.release('GReqConsortiumLogList');
  await game.wait(200);
  const gifts = game.view(lumo.ConsortiumPresentedView);
  // The page beneath has received its donation, and no line with silver has strayed into the
  // gifts.
  expect([donations.log_data[0]?.silver, gifts.log_data.every(({ silver }) => !silver)]).toEqual([100, true]);
});

test('a consortium that comes late takes no tab from the window that was opened since', async () => {
  const game = await play({ like: 'tycoon' });
  game.hold('GReqConsortiumInfo');
  // Raises the wish to open and asks; the answer is held until the clan window has been opened.
  lumo.ConsortiumModule.OpenConsortium();
  await game.open(lumo.ClanCommand.ClanInfoSubView);
  await game.release('GReqConsortiumInfo');
  await game.wait(200);
  // The consortium's window would have hidden this tab, so its being visible shows that the late
  // answer left the newer window alone.
  expect(lumo.UpManager.getTabViewWithIndex(3)?.visible).toBe(true);
});

test('founding is checked in order, and nothing is sent', async () => {
  const game = await unattached();
  await game.open(lumo.ConsortiumCommand.CREATE);
  const form = game.view(lumo.ConsortiumCreateView);
  // Honor, company level, name and the words expected. The first two rows each fail on a figure
  // that the next row raises; the last three have both and fail on the name: one letter, 17
  // letters, and a hyphen.
  const cases = [
    [1, 17, 'Harbour', 330010],
    [2, 17, 'Harbour', 330011],
    [2, 18, 'H', 330009],
    [2, 18, 'H'.repeat(17), 330009],
    [2, 18, 'Har-bour', 111937],
  ] as const;
  for (const [Honor, CompanyLevel, name, said] of cases) {
    Object.assign(lumo.RoleData, { Honor, CompanyLevel });
    await game.type(form.inputName, name);
    await game.tap(form.btnCreate);
    expect(game.toasts.at(-1)).toBe(text(said));
  }
  // All five were stopped on the client.
  expect(game.requests).not.toContain('GReqCreateConsortium');
});

test('a refusal leaves no log line, no changed figure and no word of success', async () => {
  const game = await play({ like: 'tycoon' });
  // A copy, because book() writes into the record itself; the bare reference would change along
  // with it and the comparison would prove nothing.
  const before = { ...lumo.ConsortiumModule.consortium_data };
  const gift = await openGift(game);
  game.refuse('GReqGivingPersonalCash');
  await game.tap(gift.btnGive);
  // The log still has the one line that it came with.
  expect(gift.log_data).toHaveLength(1);
  await game.tap(lumo.UpManager.getBackBtn()!);

  await game.tap(text(331300));
  game.refuse('GReqDonation');
  await donate(game, 100);
  expect(game.view(lumo.ConsortiumDonatePanel).log_data).toHaveLength(3);
  // Both refused bookings, the gift and the donation, have been undone to the last figure.
  expect(lumo.ConsortiumModule.consortium_data).toEqual(before);

  await game.open(lumo.ConsortiumCommand.VERIFY);
  const list = game.view(lumo.ConsortiumVerifyView);
  game.refuse('GReqVerifyCourse');
  await game.tap(list.btnAccept);
  // The count of 1 is part of the words, so this looks for the very message that an accepted
  // applicant would have brought.
  expect(game.toasts).not.toContain(text(331582, 1));
  game.refuse('GReqSetVerify');
  await game.tap(list.btnSetting);
  await game.tap(list.settingView.btnRejectAll);
  // The choice was written ahead of the answer, and the refusal has put the old one back.
  expect(lumo.ConsortiumData.ConsortiumVerifyType).toBe(ConsortiumVerify.Ask);
  // The refusal held for one request; the same one now goes through and reaches the practice
  // world.
  await game.tap(list.btnSetting);
  await game.tap(list.settingView.btnAcceptAll);
  expect(ownConsortium(game.player).verify_type).toBe(ConsortiumVerify.AcceptAll);
});

test('looking makes no member; he applies, is taken, may not expel, and is reminded before he is sent away for giving nothing', async () => {
  // Level 18 is the one that the founding test accepts as high enough.
  const game = await play({ given: ({ role }) => (role.company_level = 18) });
  await game.open(lumo.ConsortiumCommand.JOIN, ASKS_FIRST);
  // The page has looked the consortium up by its id, which must not write into the player's own
  // data.
  expect([lumo.RoleData.ConsortiumId, lumo.ConsortiumModule.isJoinConsotium()]).toEqual([0, false]);
  // Lets the rivals act, so that somebody takes his application within the minute skipped below.
  // Afterwards they are stilled again, and the following days bring nothing but the trial.
  game.world.isLively = true;
  await game.tap(game.view(lumo.ConsortiumJoinView).btnJoin);
  expect(game.toasts).toEqual([text(331081)]);
  await game.close();
  await game.skip({ minutes: 1 });
  game.world.isLively = false;

  await game.open(lumo.ConsortiumCommand.CHECK);
  await game.tap(lumo.UpManager.getTabViewWithIndex(1)!);
  const page = game.view(lumo.ConsortiumMemberView);
  // Row 0 is the president, who is somebody else here, so the menu does open. It must lack the
  // entry for expelling.
  await game.tap(page.box.list.rowAt(0)!);
  expect(game.read(lumo.UIMenuManager.Instance.menuItem)).not.toContain(text(331255));
  expect(page.actions.visible).toBe(false);
  // Sent past the menu, which does not offer it, to see that the practice world refuses it too.
  lumo.ConsortiumModule.GReqConsortiumKickOutMember(page.consortium_member[1].rid, '');
  await game.until(() => game.toasts.includes(text('refused.consortiumPresident')));

  // The text of the first friend mail in the inbox, read anew at each call.
  const lastWords = () =>
    inbox(game.player).mails.find(({ type }) => type === lumo.SecretaryType.MFriendMail)?.content.brief;
  expect(lastWords()).toContain(named('consortiumTrial.asked'));
  // After two days he is reminded and still a member; the third day ends it.
  await game.skip({ days: 2 });
  expect(lastWords()).toContain(named('consortiumTrial.reminder'));
  expect(consortiumOf(game.player)?.id).toBe(ASKS_FIRST);
  await game.skip({ days: 1 });
  expect(lastWords()).toContain(named('consortiumTrial.failed'));
  // Both sides have to know: the practice world has him in no consortium, and the client has heard
  // of it.
  expect([consortiumOf(game.player), lumo.ConsortiumModule.isJoinConsotium()]).toEqual([undefined, false]);
});

test('an invitation is good once, and accepting opens the consortium', async () => {
  const game = await unattached();
  invite(consortiums(game.world)[0], game.player);
  // The second argument is the mailbox's yes, which the module sends as 0.
  lumo.ConsortiumModule.GReqInvitationReplyData(OPEN_TO_ALL, 1);
  await game.until(() => game.shows(lumo.ConsortiumManagerPanel));
  await game.wait(500);
  await game.tap(game.view(lumo.ConsortiumManagerPanel).btnExit);
  await game.confirm();
  expect([game.shows(lumo.ConsortiumManagerPanel), lumo.RoleData.ConsortiumId]).toEqual([false, 0]);
  // MAIN is asked for without a consortium, and the page for those who have none comes instead.
  await game.open(lumo.ConsortiumCommand.MAIN, 2);
  expect(game.shows(lumo.ConsortiumInit)).toBe(true);
  await game.close();
  // The same invitation a second time: it was used up by the first acceptance.
  lumo.ConsortiumModule.GReqInvitationReplyData(OPEN_TO_ALL, 1);
  await game.until(() => game.toasts.includes(text('refused.invitationGone')));
});

test('who has founded or left a consortium is taken along although the answer was lost', async () => {
  const game = await unattached();
  await game.open(lumo.ConsortiumCommand.CREATE);
  // The consortium is founded but the client is not told. It learns of it from the record that is
  // read afterwards, which closes the form and opens the main page.
  game.loseAnswer('GReqCreateConsortium');
  await game.tap(game.view(lumo.ConsortiumCreateView).btnCreate);
  await game.wait(11_000);
  await game.celebrate();
  expect(game.shows(lumo.ConsortiumCreateView)).toBe(false);
  // The same for leaving: the exit has happened, and the record read after it has to bring the id
  // back to 0.
  game.loseAnswer('GReqExit');
  await game.tap(game.view(lumo.ConsortiumManagerPanel).btnExit);
  await game.confirm();
  await game.wait(11_000);
  expect([game.shows(lumo.ConsortiumManagerPanel), lumo.RoleData.ConsortiumId]).toEqual([false, 0]);
});

test('the president stands first, expels a member and renames; the next account sees none of it', async () => {
  const game = await play({
    like: 'tycoon',
    given(player) {
      // Turned round so that the president does not come first from the server; standing first is
      // then the work of the view's sorting.
      ownConsortium(player).members.reverse();
      // The card that the renaming further down uses up.
      addStacks(player, [{ item_id: 9103, number: 1, expire_time: FOREVER, is_clan: 0 }]);
    },
  });
  await game.open(lumo.ConsortiumCommand.MAIN, 1);
  const page = game.view(lumo.ConsortiumMemberView);
  expect(page.consortium_member[0].rid).toBe(game.player.role.rid);
  await game.tap(page.box.list.rowAt(0)!);
  // His own row is tapped, and no menu may appear.
  expect(lumo.UIMenuManager.Instance.isShow()).toBe(false);
  await game.tap(page.box.list.rowAt(2)!);
  await game.tap(text(331255));
  await game.confirm();
  // Three members were there, and one is gone after the confirmation.
  expect(page.consortium_member).toHaveLength(2);

  // Sent directly, without a page, as the new name in the practice world is what matters.
  request(ConfigProto.GReqConsortiumChangeNameCard, { item_id: 9103, expire_time: FOREVER, nick: 'Harbour' }, () => {});
  await game.until(() => ownConsortium(game.player).name === 'Harbour');

  await game.changeAccount('complete');
  // Both the module's fields and ConsortiumData must be back at their starting values for the next
  // account.
  expect([lumo.ConsortiumModule.consortium_member, lumo.ConsortiumData.ConsortiumName]).toEqual([null, null]);
});

test('in a lively world rivals apply and donate by themselves', async () => {
  // Without applicants at the start, whoever is found later has come by himself.
  const game = await play({ like: 'tycoon', given: (player) => void (ownConsortium(player).applicants = []) });
  const { storage } = ownConsortium(game.player);
  game.world.isLively = true;
  // Four single minutes instead of one leap of four, so the world moves on in steps.
  for (let minutes = 0; minutes < 4; minutes++) await game.skip({ minutes: 1 });
  expect(ownConsortium(game.player).applicants).not.toEqual([]);
  expect(ownConsortium(game.player).storage).toBeGreaterThan(storage);
});

test("a shop gains by the consortium's level, and by each member's shop on its four sides", async () => {
  const { player, world } = await play({ like: 'tycoon' });
  const [shop] = company(player).shops;
  const { map_type } = shop;
  const owner = world.playerOf(ownConsortium(player).members[1].rid)!;
  // The neighbour's ground is made from a real building of his, the one that holds his first shop.
  const buildings = company(owner).lands.find(
    (land) => land.buildings[0]?.building_id === company(owner).shops[0].building_id,
  )!.buildings;
  // His are the two rows below the shop: only one of those blocks shares a side with it.
  const blockAt = (x: number, y: number) => ({
    ...freeBlock({ map_type, x, y }),
    ...(y > shop.y && y <= shop.y + 2 ? { owner, buildings } : {}),
  });
  const { additions } = figuresOf(player, shop, company(player), { map_type, blockAt });
  const valueOf = (source: number) => additions.find(({ addition_id }) => addition_id === source)?.addtion_value;
  // The second of his two rows lies within reach but touches no side of the shop, so it must add
  // nothing to the 25.
  expect([valueOf(407), valueOf(409)]).toEqual([50, 25]);
});

test('the president may invite whoever asks for help at sea, and whoever has written to him', async () => {
  const game = await play({ like: 'tycoon' });
  // A function, because the menu is a different one after the second tap.
  const offered = () => game.read(lumo.UIMenuManager.Instance.menuItem);
  await game.open(lumo.BlackMarketCommand.ASSIST_VIEW);
  await game.tap(game.row(game.view(lumo.BmAssistList).boats.list, 0));
  expect(offered()).toContain(text(lumo.UIMenuType.AddConsortium));

  const mail = lumo.SecretaryData.MessageList.find(({ type }) => type === SecretaryType.MFriendMail)!;
  await game.open(lumo.SSecretaryCommand.SSECRETARY_OPEN_EMAIL, mail.msg_id);
  await game.wait(800);
  const talk = game.view(lumo.EmailView).ReceiveView as EmailChatView;
  // The second way to the same offer: the head beside a letter in the talk, instead of a row in
  // the list of boats.
  await game.tap(game.row<EmailChatItem>(talk.chatListView, 0).headIcon);
  expect(offered()).toContain(text(lumo.UIMenuType.AddConsortium));
});
