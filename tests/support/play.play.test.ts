import { describe, expect, test, vi } from 'vitest';
import { rules } from '../../practice/rule.ts';
import { Group } from '../../src/engine/display/Group.ts';
import { TouchEvent } from '../../src/engine/events.ts';
import { Box } from '../../src/engine/kit/Box.ts';
import { Image } from '../../src/engine/kit/Image.ts';
import { Scroller } from '../../src/engine/kit/Scroller.ts';
import { clock } from '../../src/engine/time/Clock.ts';
import { lumo } from '../../src/lumo.ts';
import { ConfigProto } from '../../src/net/ConfigProto.ts';
import { request } from '../../src/net/request.ts';
import { play, type Playing } from './play.ts';

const HEARTBEAT = ConfigProto.PRO_REQ_HEARTBEAT;
const beat = () => lumo.CSocket.requestWithProtocol(HEARTBEAT);
const top = () => lumo.AppMediator.app().topLevel;

function answerHeartbeat(rule: (() => object) | undefined): void {
  const own = rules.get.bind(rules);
  vi.spyOn(rules, 'get').mockImplementation((id) => (id === HEARTBEAT ? rule : own(id)));
  vi.spyOn(rules, 'has').mockImplementation((id) => rules.get(id) !== undefined);
  beat();
}

function broken(): never {
  throw new Error('planted');
}

test.each<[string, () => unknown, RegExp]>([
  ['a callback that throws', () => clock.after(10, broken), /planted/],
  ['a timer that throws after the logout', () => clock.after(5000, broken), /planted/],
  ['a broken rule', () => answerHeartbeat(broken), /planted/],
  ['a request without a rule', () => answerHeartbeat(undefined), /no practice rule answers GReqHeartbeat/],
  ['an unknown field of an answer', () => answerHeartbeat(() => ({ wrong: 5 })), /no field wrong/],
  [
    'an unknown field of a request',
    () => clock.callLater(() => request(lumo.ConfigProto.PRO_REQ_ENTERMAP, { wrong: 5 } as object)),
    /no field wrong/,
  ],
  ['a missing picture', () => (top().addChild(new Image()).source = 'Nothing_png'), /no picture Nothing_png/],
  ['the same missing picture again', () => (top().addChild(new Image()).source = 'Nothing_png'), /no picture/],
])('%s fails the test', async (_, plant, fault) => {
  const game = await play();
  plant();
  await game.wait();
  await expect(game.end()).rejects.toThrow(fault);
});

describe('a tap', () => {
  function button(): { box: Box; taps: () => number } {
    const box = Object.assign(new Box(0, 100, 100), { touchEnabled: true });
    const tapped = vi.fn();
    box.on(TouchEvent.TAP, tapped);
    return { box: top().addChild(box), taps: () => tapped.mock.calls.length };
  }

  test.each<[RegExp, (box: Box) => unknown]>([
    [/is hidden/, (box) => (box.visible = false)],
    [/is covered by Box/, () => button()],
    [/is off the screen/, (box) => (box.x = 900)],
    [/is not on the stage/, (box) => box.removeFromParent()],
    [/takes no touches|is covered/, (box) => (box.touchEnabled = false)],
  ])('fails when its control %s', async (why, spoil) => {
    const game = await play();
    const { box } = button();
    spoil(box);
    await expect(game.tap(box)).rejects.toThrow(why);
  });

  test('scrolls to its control, and a drag scrolls back', async () => {
    const game = await play();
    const { box, taps } = button();
    const scroller = Object.assign(top().addChild(new Scroller()), { width: 300, height: 300 });
    const content = (scroller.viewport = Object.assign(new Group(), { width: 300, height: 2000 }));
    content.addChild(box).y = 1500;
    await game.wait();
    await game.tap(box);
    const scrolled = scroller.scrollY;
    await game.drag(box, { by: { y: 100 } });
    expect([taps(), scroller.scrollY < scrolled - 50]).toEqual([1, true]);
  });

  test('by its text finds the button before the title, and nothing behind the mask', async () => {
    const game = await play();
    const answers: boolean[] = [];
    lumo.UpManager.dialog('Really?', (yes) => answers.push(yes), 'Sell', false, 'Sell');
    await expect(game.tap(game.player.role.nick)).rejects.toThrow(/covered/);
    await game.tap('Sell');
    expect(answers).toEqual([true]);
  });
});

test.each<[string, (game: Playing) => unknown, [answers: number, ruleRuns: number]]>([
  ['refuse', (game) => game.refuse(HEARTBEAT), [0, 0]],
  ['lose', (game) => game.lose(HEARTBEAT), [0, 0]],
  ['loseAnswer', (game) => game.loseAnswer(HEARTBEAT), [0, 1]],
  ['hold', (game) => game.hold(HEARTBEAT), [0, 1]],
  ['nothing', () => {}, [1, 1]],
])('%s decides whether the rule runs and the answer comes', async (_, trouble, outcome) => {
  const game = await play();
  const [answered, rule] = [vi.fn(), vi.fn(() => ({ server_time: game.player.now() }))];
  trouble(game);
  const own = rules.get.bind(rules);
  vi.spyOn(rules, 'get').mockImplementation((id) => (id === HEARTBEAT ? rule : own(id)));
  lumo.CSocket.requestWithProtocol(HEARTBEAT, answered, game);
  await game.wait();
  expect([answered.mock.calls.length, rule.mock.calls.length]).toEqual(outcome);
});

test('what both sides say in a tunnel arrives afterwards, in order, and on a silent line never', async () => {
  const game = await play();
  const heard: string[] = [];
  const own = rules.get.bind(rules);
  const rule = () => {
    heard.push('server');
    return { server_time: game.player.now() };
  };
  vi.spyOn(rules, 'get').mockImplementation((id) => (id === HEARTBEAT ? rule : own(id)));
  const ask = () => lumo.CSocket.requestWithProtocol(HEARTBEAT, () => heard.push('client'), game);
  // Soon enough for the client not to ask by itself.
  await game.tunnel(800, async () => {
    ask();
    await game.wait(500);
    expect(heard).toEqual([]);
  });
  expect(heard).toEqual(['server', 'client']);

  game.silenceLine();
  ask();
  await game.wait(9000);
  expect([heard.length, lumo.CSocket.getInstance().isConnected()]).toEqual([2, true]);
  await game.reload();
  ask();
  await game.wait();
  expect(heard.slice(2)).toEqual(['server', 'client']);
});

test('what one game has laid over the whole screen covers no other', async () => {
  const before = await play();
  const cover = before.stage.addChild(new Box(0, 750, 1334));
  await play();
  expect(cover.stage).toBeNull();
});

test('client and world skip a day together', async () => {
  const game = await play();
  const before = game.player.seconds;
  await game.skip({ days: 1 });
  expect(game.player.seconds - before).toBeCloseTo(86400, -1);
  expect(lumo.Utils.getServerTime()).toBeCloseTo(game.player.seconds, -1);
});

test('celebrations are sat through in their order', async () => {
  const game = await play();
  lumo.EffectManager.showCommonTextEffect('First');
  lumo.EffectManager.showCommonTextEffect('Second');
  expect(await game.celebrate()).toEqual([expect.stringContaining('First'), expect.stringContaining('Second')]);
});

test('another account plays in the same world, and the first one comes back', async () => {
  const game = await play({ given: ({ role }) => (role.gold = 7) });
  const first = game.player;
  await game.changeAccount();
  expect(lumo.RoleData.RoleID).not.toBe(first.role.rid);
  await game.changeAccount(first);
  expect([lumo.RoleData.RoleID, lumo.RoleData.Gold]).toEqual([first.role.rid, 7]);
});
