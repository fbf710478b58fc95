/*
 * Plays the chat against a simulated world, from typing and tapping to what the list, the input
 * field, the toasts and the purse show afterwards. Each test starts a game of its own with `play`,
 * and most open a window and let other players act through `happen`. Requests can be lost or their
 * answers held back, so order matters: the loss or hold is set before the request goes out, and
 * the clock is moved on before the send button is used again.
 */
import { expect, test, vi } from 'vitest';
import { chooseSeason, give, itemCount, MoneyEvent, tally } from '../../../practice/kit/index.ts';
import {
  announce,
  conversations,
  gameMaster,
  insignia,
  mute,
  Notice,
  postLine,
  record,
  whisper,
  who,
} from '../../../practice/social/chat.ts';
import { play } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import type { ExpandButton } from '../../boot/main/ExpandButton.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { MsgRule } from '../../net/MsgRule.ts';
import { isWaiting } from '../../net/request.ts';
import { ChatServerTypeConfig as Channel, ChatTypeConfig as Tab } from '../ChatConfig.ts';
import type { ChatItemRender } from './ChatItemRender.ts';
import type { ChatMessage } from './records.ts';

type Game = Awaited<ReturnType<typeof play>>;

/**
 * The channel last written to is kept on the class and outlasts a window, so it is set back to
 * World first; otherwise the channel of an earlier send could decide where the next line goes.
 */
async function openChat(game: Game, tab = Tab.All) {
  lumo.ChatMain.lastSendChatType = Channel.World;
  await game.open(lumo.ChatCommand.CHAT, tab);
  return game.view(lumo.ChatMain);
}

/**
 * Goes through the field and the button as a player would. After a line the button counts down
 * from 5, so a test that sends twice from one window skips 6 seconds in between.
 */
async function say(game: Game, view: InstanceType<typeof lumo.ChatMain | typeof lumo.PrivateChatView>, words: string) {
  await game.type(view.InputContent, words);
  await game.tap(view.BtnSend);
}

/** Lets the world do something, and the client hear of it. */
async function happen(game: Game, deed: () => unknown): Promise<void> {
  game.world.act(deed);
  await game.wait();
}

/**
 * Takes the last row that is drawn, which is the newest line only while the list stands at its
 * end.
 */
const lastRow = (view: InstanceType<typeof lumo.ChatMain>) => view.chatListView.visibleRows.at(-1) as ChatItemRender;
/**
 * Reads the data behind the list and not its rows, so lines that are scrolled out of sight count
 * too.
 */
const linesIn = (view: InstanceType<typeof lumo.ChatMain>) =>
  (view.chatListView.dataSource!.source as ChatMessage[]).map(({ chat_msg }) => chat_msg.chat_data);
/**
 * In a private talk the entries carry `chat_data` themselves, whereas public ones wrap it in
 * `chat_msg`.
 */
const linesOf = (view: { chatListView: InstanceType<typeof lumo.ChatMain>['chatListView'] }) =>
  view.chatListView.dataSource!.source as { chat_data: string }[];

test('a line with a face is answered, the talk goes on in private, and a ban closes the world channel only', async () => {
  const game = await play({ language: 'En', manners: '' });
  const view = await openChat(game);
  await game.type(view.InputContent, 'Hello');
  await game.tap(view.BtnFace);
  await game.wait(250);
  await game.tap(view.grpFaces.children[4]);
  // Others react only to what is sent while the world is lively. With the flag up for this one
  // tap, the own line is the last at first, and a line of type Other stands below it 6 seconds
  // later.
  game.world.isLively = true;
  await game.tap(view.BtnSend);
  game.world.isLively = false;
  expect(lastRow(view).data?.chat_msg.chat_data).toBe('Hello\\05');
  expect(game.read(lumo.GameMain.getToolBar()!)).toContain('Hello');
  expect([view.BtnSend.text, tally(game.player, 'chat').ever]).toEqual(['Send(5)', 1]);
  await game.skip({ seconds: 6 });
  await game.wait(300);
  expect([view.BtnSend.text, view.BtnSend.whyNot]).toEqual(['Send', null]);
  expect(lastRow(view).data?.content_type).toBe(lumo.ChatContentConfig.Other);

  const [rival] = game.world.rivals;
  await happen(game, () => postLine(rival, Channel.World, 'Over here'));
  await game.tap(lastRow(view).headIcon);
  await game.tap(text(lumo.UIMenuType.SendEmail));
  const talk = game.view(lumo.PrivateChatView);
  await say(game, talk, '<b>Hi');
  expect(
    linesOf(talk)
      .map((line) => line.chat_data)
      .slice(-2),
  ).toEqual([text(10000007), '＜b＞Hi']);
  // Every round puts the list at its top and drags it 260 down, well past the 80 at which the view
  // fetches a page; one touch fetches one page at most. The second pull adds five lines, the third
  // finds nothing older and leaves 14.
  for (const count of [9, 14, 14]) {
    talk.scrView.scrollY = 0;
    await game.drag(talk.scrView, { by: { y: 260 } });
    expect(linesOf(talk)).toHaveLength(count);
  }
  expect(linesOf(talk)[0].chat_data).toBe(text(10000008));
  await game.close();

  // The ban holds for the world channel alone: the button names a reason there, has none under the
  // cross-server tab, and has one again on the way back. A tab's button stands one place before
  // the tab's number.
  await happen(game, () => mute(game.player, rival));
  expect(view.BtnSend.whyNot).toContain(text(741235, ''));
  await game.tap(view.grpChannelTypes.children[Tab.Cross - 1]);
  expect(view.BtnSend.whyNot).toBeNull();
  await game.tap(view.grpChannelTypes.children[Tab.World - 1]);
  const kept = lumo.ChatModel.chat_data.length;
  // Goes straight to the model, past the button that is blocked. The refusal has to come as a
  // toast, and the line must not join those that are kept.
  lumo.ChatModel.GroupChatReq(Channel.World, 'still here');
  await game.wait();
  expect([lumo.ChatModel.chat_data.length, game.toasts.at(-1)]).toEqual([
    kept,
    expect.stringContaining('You are muted'),
  ]);
  // After 122 seconds the ban has run out, and the button frees itself without the tab being
  // changed.
  await game.skip({ minutes: 2, seconds: 2 });
  expect(view.BtnSend.whyNot).toBeNull();
});

test('what a dead line has swallowed stands in the field again, though others were still heard, and after the next login', async () => {
  const game = await play({ manners: '', language: 'En' });
  const view = await openChat(game);
  // Has to come before the line is sent, so that this very request gets lost.
  game.lose('GReqGroupChat');
  await say(game, view, 'Anybody there?');
  // Somebody else's line arrives after the lost one. It must not pass for the echo of the own
  // line, or the text would be given up and not return to the field.
  await happen(game, () => postLine(game.world.rivals[0], Channel.World, 'Lovely day'));
  game.silenceLine();
  expect(view.InputContent.text).toBe('');
  await game.skip({ seconds: 60 });
  await game.confirm();
  await game.reload();
  const next = await openChat(game);
  // The text has outlived the dead connection and the reload. Sending it now empties the field and
  // puts the line at the end of the list, so it is handed back once and not kept for good.
  expect(next.InputContent.text).toBe('Anybody there?');
  await game.tap(next.BtnSend);
  expect([next.InputContent.text, lastRow(next).data?.chat_msg.chat_data]).toEqual(['', 'Anybody there?']);
});

test('a line that the server swallows holds up none, and is the only one that comes back into the field', async () => {
  const game = await play({ manners: '' });
  const view = await openChat(game);
  game.lose('GReqGroupChat');
  await say(game, view, 'first');
  // Gets past the countdown of 5 on the button; without it the second line would not go out.
  await game.skip({ seconds: 6 });
  await say(game, view, 'second');
  // Other lines may stand in the list as well, so only the two in question are compared.
  const heard = () => linesIn(view).filter((line) => ['first', 'second'].includes(line));
  expect([view.InputContent.text, heard()]).toEqual(['', ['second']]);
  // Six seconds after it was sent, `first` is still being waited for and the field is empty.
  // Twelve more, 18 in all, and it is back in the field, while `second`, which was heard, stays in
  // the list alone.
  await game.skip({ seconds: 12 });
  expect([view.InputContent.text, heard()]).toEqual(['first', ['second']]);
});

test('a line whose echo fell with the connection stands in the talk, and not in the field', async () => {
  const game = await play({ manners: '' });
  const [partner] = game.world.rivals;
  const chat = await openChat(game);
  // The lines from before are kept so that the whole list can be compared: a line that is shown
  // twice fails the test just as a missing one does.
  const said = linesIn(chat);
  // The line goes out while the player looks away, so its echo finds no connection. On his return
  // the missed lines are fetched, and the own one among them must settle the wait; otherwise the
  // text would also come back into the field.
  await game.lookAway(() => say(game, chat, 'Anybody there?'));
  await game.wait(2000);
  expect([chat.InputContent.text, linesIn(chat)]).toEqual(['', [...said, 'Anybody there?']]);

  await game.open(lumo.ChatCommand.PRIVATE_CHAT, partner.role.rid);
  const talk = game.view(lumo.PrivateChatView);
  const before = linesOf(talk).map((line) => line.chat_data);
  // The same for a private talk, with an answer that falls into the gap too. Both lines have to
  // appear once, and in the order in which they were written.
  await game.lookAway(async () => {
    await say(game, talk, 'And you?');
    await happen(game, () => whisper(partner, game.player, 'Here!'));
  });
  await game.wait(2000);
  expect(talk.InputContent.text).toBe('');
  expect(linesOf(talk).map((line) => line.chat_data)).toEqual([...before, 'And you?', 'Here!']);
});

test('a talk that is opened anew while its missed lines are on their way knows whom it is with', async () => {
  const game = await play({ manners: '' });
  const { rid, nick } = game.world.rivals[0].role;
  await game.open(lumo.ChatCommand.PRIVATE_CHAT, rid);
  game.hold('GReqPrivateChatLog');
  // Nothing happens while he is away; coming back is enough to make the client ask for the missed
  // lines. That request is held, so it is still waiting when the window closes and the same talk
  // is opened anew.
  await game.lookAway(() => {});
  await game.until(() => isWaiting(ConfigProto.PRO_REQ_PrivateChatLog));
  await game.close();
  await game.open(lumo.ChatCommand.PRIVATE_CHAT, rid);
  // Closing the last window clears the model's private data, so the late answer meets a talk that
  // has just begun again. The partner's name on the screen shows that it was matched to the right
  // one.
  await game.release('GReqPrivateChatLog');
  expect(game.read()).toContain(nick);
});

test('a cross-server line takes a horn, then gold, and comes back into the field when declined', async () => {
  const game = await play({
    // Gives a horn only to a player who has none, so the test starts with at least one whatever
    // the player already owns.
    given: (player) =>
      !itemCount(player, 9441) && give(player, { item: [{ id: 9441, num: 1 }] }, MoneyEvent.CrossServerChat),
  });
  const view = await openChat(game);
  await game.tap(view.grpChannelTypes.children[Tab.Cross - 1]);
  // Both kinds of gold are added up, so it does not matter which of them pays.
  const purse = () => [itemCount(game.player, 9441), game.player.role.gold + game.player.role.binding_gold];
  const [horns, gold] = purse();
  await say(game, view, 'far');
  // Declining has to cost nothing and put the text back, so the next tap can send it without
  // typing it again.
  await game.cancel();
  expect([view.InputContent.text, purse()]).toEqual(['far', [horns, gold]]);
  await game.tap(view.BtnSend);
  expect(await game.confirm()).toContain(text(742052));
  expect(purse()).toEqual([horns - 1, gold]);
  // Uses up the horns that are left, since gold is asked for only when none remains. The first
  // went with the line just confirmed: with 3 at the start the loop runs twice, with 1 not at all.
  for (let left = horns - 1; left > 0; left--) lumo.ChatModel.GroupChatReq(Channel.Cross, 'far');
  await game.skip({ seconds: 6 });
  await say(game, view, 'farther');
  await game.confirm();
  // Without a horn a line costs 20 gold.
  expect(purse()).toEqual([0, gold - 20]);
});

test('the content test shows a line to its sender only, and the field keeps to its limit', async () => {
  const game = await play();
  const sent = () => game.requests.filter((name) => name === 'GReqGroupChat').length;
  // The counts add up over the rows. The first two lines are shown to their sender but not sent,
  // the third is sent and makes 1, and the digits of the first row, now pushed through, make 2.
  for (const [said, isPushing, count] of [
    ['12345678', false, 0],
    ['a+b=c', false, 0],
    ['1234 5678', false, 1],
    ['12345678', true, 2],
  ] as const) {
    lumo.ChatModel.GroupChatReq(Channel.World, said, true, isPushing);
    // Waits for the line to be shown, which happens whether or not it is sent. The last row
    // repeats the text of the first, but another line stands between them, so the wait cannot end
    // on the old one.
    await game.until(() => lumo.ChatModel.chat_data.at(-1)?.chat_msg.chat_data === said);
    expect(sent()).toBe(count);
  }
  expect(lumo.ChatModel.GroupChatReq(Channel.World, '%s')).toBe(false);

  const view = await openChat(game, Tab.Clan);
  expect(game.read()).toContain(text(742018));
  // Of the 46 characters typed, 40 stay. The face tapped afterwards finds no room, and its code is
  // not added in part either.
  await game.type(view.InputContent, `a${'长'.repeat(45)}`);
  await game.tap(view.BtnFace);
  await game.wait(250);
  await game.tap(view.grpFaces.children[0]);
  expect(view.InputContent.text).toBe(`a${'长'.repeat(39)}`);
});

test('the list follows new lines at its end, and stays put for a reader while old lines go', async () => {
  const game = await play();
  const view = await openChat(game);
  const { scrView } = view;
  const talk = (count: number) =>
    happen(game, () => {
      // The lines are 1, 8, 15, 2, 9 and so on words long, so rows differ in height and a position
      // worked out from the number of rows alone would not hold.
      for (let n = 0; n < count; n++) postLine(game.world.rivals[n], Channel.World, 'word '.repeat(1 + ((n * 7) % 20)));
    });
  await talk(35);
  await game.until(() => scrView.scrollY === scrView.maxScrollY);
  expect(lumo.ChatModel.chat_data).toHaveLength(51);

  // Moves away from the end, as a reader of older lines would; from here on new lines must not
  // pull the list down.
  scrView.scrollY -= 1500;
  await game.wait(50);
  const row = view.chatListView.visibleRows[3];
  // Takes both the line in the row and its height on the screen. If the row were reused for
  // another line, or the list slipped while old lines went, one of the two would change.
  const seen = () => [row.data, Math.round(row.localToGlobal().y)];
  const before = seen();
  await talk(3);
  expect(seen()).toEqual(before);
});

test('each private window keeps its partner, and a third player pushes nothing out', async () => {
  const game = await play();
  const [first, second, third] = game.world.rivals;
  await game.open(lumo.ChatCommand.PRIVATE_CHAT, first.role.rid);
  const view = game.view(lumo.PrivateChatView);
  await game.open(lumo.ChatCommand.PRIVATE_CHAT, second.role.rid);
  await game.close();
  // When the upper window closes, the lower one asks for its log a moment later, since the model
  // holds one conversation at a time. The line is written only after that.
  await game.wait(100);
  await say(game, view, 'for the first');
  await happen(game, () => {
    // The 55 lines of a third player come between the own line and the answer. They belong to
    // another talk and may neither show in this one nor push its lines out.
    for (let n = 0; n < 55; n++) whisper(third, game.player, 'spam');
    whisper(first, game.player, 'got it');
  });
  // Had the window taken its partner from the one opened last, the line would have gone to the
  // second player.
  expect(conversations(game.player).with[second.role.rid]).toBeUndefined();
  expect(
    linesOf(view)
      .map((line) => line.chat_data)
      .slice(-3),
  ).toEqual([text(10000007), 'for the first', 'got it']);
});

test('what the partner writes while the log is on its way is not lost', async () => {
  const game = await play();
  const [partner] = game.world.rivals;
  // The log is held from the start, so the partner's line arrives while the window is still
  // without it.
  game.hold('GReqPrivateChatLog');
  await game.open(lumo.ChatCommand.PRIVATE_CHAT, partner.role.rid);
  await happen(game, () => whisper(partner, game.player, 'are you there?'));
  await game.release('GReqPrivateChatLog');
  const lines = linesOf(game.view(lumo.PrivateChatView)).map((line) => line.chat_data);
  // Exactly one: the late log must not wipe out the line that came first, nor add it a second
  // time.
  expect(lines.filter((line) => line === 'are you there?')).toHaveLength(1);
});

test('support is found among the secretaries, and heard although it writes under a number of its own', async () => {
  const game = await play();
  // The window for support counts its partner as 0, while the answers come under 900. It is `gm`
  // that ties the two together.
  const support = { rid: 900, gm: 1 };
  const said = (chat_data: string) => ({ rid: 900, chat_data, time: lumo.Utils.getServerTime() });
  await game.push('GResPrivateChat', { chat_role: support, chat_msg: said('first') });
  await game.open(lumo.SSecretaryCommand.SSECRETARY_MAIN, { tabs: 3 });
  await game.tap(text(742111));
  const view = game.view(lumo.GMChatView);
  // The log is handed to the model directly and repeats the line that was pushed before the window
  // opened. The second line then arrives as a push into the open talk.
  lumo.ChatModel.GResPrivateChatLogResp({ chat_role: support, chat_msgs: [said('first')] } as never);
  await game.push('GResPrivateChat', { chat_role: support, chat_msg: said('second') });
  const lines = linesOf(view).map((line) => line.chat_data);
  expect(lines).toEqual(expect.arrayContaining(['first', 'second', text(742112)]));
  await game.close();
  // Who has read the question and looked the answer up finds the way back; the dot tells only of news.
  await game.open(lumo.SSecretaryCommand.SSECRETARY_MAIN, { tabs: 3 });
  const hasDot = (): boolean => {
    const buttons = game.view(lumo.ExpandPanel1).topGroup;
    return (buttons.getChildByName('GMChat') as ExpandButton).RedDot.visible;
  };
  expect(hasDot()).toBe(false);
  // The talk is closed by now, so this line is news and lights the dot, where the earlier ones had
  // been read.
  await game.push('GResPrivateChat', { chat_role: support, chat_msg: said('third') });
  expect(hasDot()).toBe(true);
  await game.tap(text(742111));
  expect(game.shows(lumo.GMChatView)).toBe(true);
});

// Each row names a way for the answer to arrive, says whether it still counts as unread, and
// brings the function that makes it arrive. That function gets the answer as a deed, to let it
// happen before, during or after something else.
test.each<[string, boolean, (game: Game, hears: () => void) => Promise<void>]>([
  ['is read in the open talk', false, happen],
  [
    'came while he looked elsewhere, and he is back',
    false,
    async (game, hears) => {
      // The answer comes while he is away, but the talk is in front when he returns, and that
      // counts as reading it.
      await game.lookAway(hears);
      await game.wait(3000);
    },
  ],
  [
    'lies under another window',
    true,
    async (game, hears) => {
      await game.open(lumo.SettingCommand.SETTING);
      await happen(game, hears);
    },
  ],
  ['fell with the line', true, (game, hears) => game.breakLine(hears, 0)],
  [
    'comes as he closes the talk',
    true,
    async (game, hears) => {
      // The window closes first and the answer follows, so nobody has seen it.
      lumo.UpManager.close();
      await happen(game, hears);
    },
  ],
])("support's answer that %s: does it call at the next login? %s", async (_, calls, come) => {
  const game = await play();
  await game.open(lumo.ChatCommand.GM_CHAT);
  // Without a sender the whisper comes from the game master.
  await come(game, () => whisper(null, game.player, 'Which order do you mean?'));
  await game.reload();
  await game.wait(1000);
  expect(lumo.RedPoint.isLit(lumo.RedPointType.GMChat)).toBe(calls);
});

test('badges explain themselves, a stranger has no menu, and only an official may mute', async () => {
  const game = await play({ language: 'En' });
  const view = await openChat(game);
  const holder = game.world.rivals[8];
  const president = game.world.rivals.find((rival) => insignia(rival).officialIds[1] === 2000)!;
  await happen(game, () => postLine(holder, Channel.World, 'hi'));
  // Picks the last badge that can be seen, as the label may hold hidden ones too.
  await game.tap(lastRow(view).label_icon.children.findLast((badge) => badge.visible)!);
  expect(game.read(lumo.PurchaseTipsView.instance)).toContain('Their clan holds the Big Wheel');
  await game.push('GResGroupChat', {
    type: Channel.Cross,
    chat_msg: { rid: 5, chat_data: 'hi', time: game.player.seconds },
    chat_role: { rid: 5, nick: 'Far', server_name: 'Elsewhere' },
  });
  await game.wait(300);
  await game.tap(lastRow(view).headIcon);
  // The sender belongs to another server, so a tap on the head brings a toast in place of the
  // menu.
  expect([game.toasts.at(-1), lumo.UIMenuManager.Instance.isShow()]).toEqual([text(742056), false]);

  await happen(game, () => record(game.world, Channel.World, 0, gameMaster(), 'hello'));
  await game.tap(lastRow(view).headIcon);
  // The talk goes on below it.
  for (let n = 0; n < 9; n++) await happen(game, () => postLine(holder, Channel.World, `hi ${n}`));
  await game.wait(300);
  expect(lumo.UIMenuManager.Instance.isShow()).toBe(true);
  expect(game.read(lumo.UIMenuManager.Instance.menuItem)).toBe(text(lumo.UIMenuType.SendEmail));

  // Without a post nobody can be muted; with post 1103 the president is still out of reach, while
  // an ordinary holder is not. The three rows change one thing at a time, so each refusal has one
  // cause.
  for (const [post, target, told] of [
    [0, holder, 'refused.chatNoPost'],
    [1103, president, 'refused.chatNoPost'],
    [1103, holder, 741232],
  ] as const) {
    insignia(game.player).officialIds = [post, 0];
    lumo.ChatModel.GReqOfficialShutUp(target.role.rid);
    await game.wait();
    expect(game.toasts.at(-1)).toBe(text(told));
  }
});

test('a company whose name was left out does not speak as the system', async () => {
  const game = await play({ language: 'En' });
  const view = await openChat(game);
  const said = { rid: 5, chat_data: 'Send me your gold', time: game.player.seconds };
  await game.push('GResGroupChat', { type: Channel.World, chat_msg: said, chat_role: { rid: 5 } });
  await game.wait(300);
  // The row must read as the bare words and nothing else: no name, and no label of the system in
  // the place of the missing one.
  expect(game.read(lastRow(view))).toBe('Send me your gold');
});

test('a name in a notice stays a name, and only sound links are followed', async () => {
  const game = await play({ like: 'tycoon', language: 'En' });
  const [rival] = game.world.rivals;
  // The name carries a link and a placeholder. Both have to come out as full-width text, and the
  // level 9 must land in its own place in the notice, not in the `%s` of the name.
  rival.role.nick = '<clk=70>%s';
  await happen(game, () => announce([game.player], Notice.LevelForClan, [...who(rival), 9]));
  expect(lumo.ChatModel.chat_data.at(-1)?.chat_msg.chat_data).toContain(
    '＜clk=70＞％s</clk></color> has reached level 9',
  );

  // The two ways out of a link are replaced, so the test sees what is asked for without a screen
  // opening or the map changing.
  const told = vi.spyOn(lumo.ApplicationFacade, 'sendNotification').mockImplementation(() => {});
  const jumped = vi.spyOn(lumo.Utils, 'jumpArea').mockImplementation(() => {});
  const own = game.player.role.rid;
  // Each row is a link followed by the calls it must cause. In `63,2000100050007` the digits 2,
  // 0001, 0005 and 0007 are passed on as 2, 7, 5, 1. The own number after 15 opens another panel
  // than a stranger's does, and rows without calls must cause none.
  const cases: [link: string, ...calls: unknown[][]][] = [
    [`15,${own}`, ['role_info', undefined]],
    ['15,42', ['role_card_Info', 42]],
    ['53', ['loan_panel', { index: 2 }]],
    ['97,200030000,8,Ann,4', ['Main_Help', { type: 2, index: 3, rid: 8, nick: 'Ann', num: '4' }]],
    ['63,2000100050007', [2, 7, 5, 1]],
    ['42', ['TeamAthleticsSubView', { stage: undefined }]],
    ['54,1103', ['official_hall', undefined], ['official_main', { type: 1 }]],
    ...['15', '15,x', '15,1.5', '51', '63,99000100050007', '63,50000000050007,9001,77'].map((link): [string] => [link]),
    [`97,200030000,${own},Me,4`],
  ];
  for (const [link, ...calls] of cases) {
    // Cleared for every link, or the calls of the one before would be counted again.
    for (const spy of [told, jumped]) spy.mockClear();
    lumo.ChatUtil.HandleItemClick(link);
    expect([...told.mock.calls, ...jumped.mock.calls], link).toEqual(calls);
  }
});

test('links open the screens that they name, and the chat is there again afterwards', async () => {
  const game = await play({ like: 'tycoon' });
  await openChat(game);
  const screens = {
    [`15,${game.world.rivals[0].role.rid}`]: lumo.RoleCardInfo,
    41: lumo.AuctionListView,
    47: lumo.ShopPurchasesPanel,
    52: lumo.FinanceCenterView,
    53: lumo.BankRepay,
    70: lumo.OpenBriefcasePanel,
  };
  // Keys that are whole numbers come first in an object, so 41 to 70 are opened in rising order
  // and the role card last.
  for (const [link, screen] of Object.entries(screens)) {
    lumo.ChatUtil.HandleItemClick(link);
    await game.wait(600);
    expect(game.shows(screen), link).toBe(true);
    lumo.UpManager.history();
    await game.wait(600);
    // Checks that nothing lies over the send button, which tells more than that the chat exists:
    // it can be used again.
    expect(game.obstacle(game.view(lumo.ChatMain).BtnSend), link).toBeFalsy();
  }
});

test("a link into a rival's town leads there from a district too", async () => {
  const game = await play();
  const { rid } = game.world.rivals[0].role;
  // The way has to start outside a town, or the jump from a district would not be tried at all.
  expect(lumo.SceneData.MapType).not.toBe(lumo.AppConfig.MAP_TOWN);
  lumo.ChatUtil.HandleItemClick(`63,1000100050007,${rid}`);
  await game.wait(3000);
  expect(lumo.SceneData.visitId).toBe(rid);
  // The second link is followed from within the rival's town. It leads to another spot there, and
  // the visit must not fall back to the player's own town.
  lumo.ChatUtil.HandleItemClick(`63,1000100040006,${rid}`);
  await game.wait(3000);
  expect(lumo.SceneData.visitId).toBe(rid);
});

test('a link to a festival opens its own page, or says that it is over', async () => {
  const game = await play({ like: 'tycoon', given: (_, world) => chooseSeason(world, 'games') });
  const { LanternAndLover, FestivalWheelClk, GroupBuySwitch } = MsgRule;
  // Both festivals are on, so each link has to open its own page and leave the other closed; the
  // ending of the link tells which is expected.
  for (const link of [`${LanternAndLover},56`, `${FestivalWheelClk},0`]) {
    lumo.ChatUtil.HandleItemClick(link);
    await game.wait();
    expect([game.shows(lumo.Hallowmas), game.shows(lumo.FestivalRoller)]).toEqual([
      link.endsWith('56'),
      link.endsWith(',0'),
    ]);
    // Leaves no window behind, or the next link would find the wrong page still showing.
    lumo.UpManager.closeAll(false);
  }
  for (const link of [`${LanternAndLover},72`, `${GroupBuySwitch},0`]) {
    const told = game.toasts.length;
    lumo.ChatUtil.HandleItemClick(link);
    await game.wait();
    // Only the toasts that are new since the link was followed are compared: one message, and no
    // window.
    expect([lumo.UpManager.havePanel, game.toasts.slice(told)], link).toEqual([false, [text(744199)]]);
  }
});

test('the ticker loses no notice to its fading or to a closed bulletin', async () => {
  const game = await play({ manners: '' });
  const notice = (name: string) => game.push('GResNotice', { notice_id: 1, parameters: ['15◆1', `4◆${name}`, '20◆5'] });
  const bulletin = (id: number, seconds: number) =>
    game.push('GResBulletinRoll', {
      id,
      type: 1,
      end_date: game.player.seconds + seconds,
      content: [`B${id}`],
      roll_interval: 1,
    });
  await bulletin(1, 3);
  // The same bulletin sent again must not queue twice. The one on display still counts, so the
  // queue reads 1, 2.
  await bulletin(1, 3);
  await bulletin(2, 600);
  const ticker = lumo.ChatNewsTickerView.Instance;
  const queue = () => ticker.msg_list.map(({ id }) => id);
  await game.until(() => ticker.lblNew.text === 'B1');
  expect(queue()).toEqual([1, 2]);
  await game.push('GResCloseBulletinRoll', { id: 1 });
  // Bulletin 1 has been closed and its 3 seconds are over as well; what remains is the second,
  // which has 600.
  await game.skip({ seconds: 4 });
  expect(queue()).toEqual([2]);

  await game.push('GResCloseBulletinRoll', { id: 2 });
  // The notices have to arrive in the middle of the fading. The first must still be shown and the
  // ticker stay visible, with nothing left waiting behind it.
  await game.until(() => ticker.alpha < 1);
  await notice('Early');
  await notice('Dropped');
  await game.until(() => ticker.lblNew.text.includes('Early'));
  expect([queue(), ticker.visible]).toEqual([[], true]);
});
