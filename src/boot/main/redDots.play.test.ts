/*
 * Drives a played game through the life of a red dot: a cause in the practice world, the lit state
 * that `lumo.RedPoint` reports, and the look that puts it out. `SEEN_IN` pairs a dot with the
 * steps that show its subject, `CAUSES` pairs one with the event that raises it, and both feed
 * parametrised tests. The last test lights a dot in the client alone and follows it across a
 * change of account.
 */
import { expect, test } from 'vitest';
import { raiseRedPoint } from '../../../practice/redPoints.ts';
import { callOf, callOut, OnlineMessageType } from '../../../practice/social/calls.ts';
import { whisper } from '../../../practice/social/chat.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { backToCity } from '../../../tests/support/wayOut.ts';
import { lumo } from '../../lumo.ts';
import { RedPointType as Dot } from './RedPointType.ts';

/**
 * The outer call just keeps its arguments; nothing opens until a test passes its game. The tab is
 * looked up after the window has been awaited, so the index counts in that window.
 */
const openTab = (note: string, tab: number) => async (game: Playing) => {
  await game.open(note);
  await game.tap(lumo.UpManager.getTabViewWithIndex(tab));
};

/** Where a player sees what a dot is about. */
const SEEN_IN: [dot: keyof typeof Dot, look: (game: Playing) => Promise<unknown>][] = [
  ['Travel', (game) => game.open(lumo.TradeCommand.TRADE_MAP)],
  ['FriendApply', openTab(lumo.SocialFriendsCommand.APPLY, 1)],
  ['StaffPoach', openTab(lumo.HeadhuntingCenterCommand.MAIN, 2)],
  ['ClanVerify', (game) => game.open(lumo.ClanCommand.ClanMemberVerifyView)],
  ['ClanRules', (game) => game.open(lumo.ClanCommand.ClanRulesPanel)],
  [
    'ClanOfficialWelfare',
    async (game) => {
      await game.open(lumo.ClanCommand.ClanOfficialWelfare);
      await game.tap(game.view(lumo.ClanOfficialWelfare).btnClaim);
    },
  ],
  ['Lottery', (game) => game.open(lumo.CharityCommand.CHARITY_TICKET)],
  ['Car', (game) => game.open(lumo.CarCommand.CAR_OPEN)],
  [
    'Auction',
    async (game) => {
      await game.open(lumo.AuctionCommand.AUCTION_INIT);
      await game.open(lumo.AuctionCommand.AUCTION_SILVER);
    },
  ],
  ['GMChat', (game) => game.open(lumo.ChatCommand.GM_CHAT)],
];

test.each(SEEN_IN)(
  'the dot %s lights at once and after a login, and is out for good once it was looked into',
  async (dot, look) => {
    const game = await play({ like: 'tycoon' });
    // A function and not a value, so that it reads the state anew after each step.
    const isLit = () => lumo.RedPoint.isLit(Dot[dot]);
    game.world.act(() => raiseRedPoint(game.player, Dot[dot]));
    await game.wait(500);
    expect(isLit()).toBe(true);
    // The dot must come back from what the world keeps, not from the client's memory. The second
    // reload below proves the same of its being out.
    await game.reload();
    expect(isLit()).toBe(true);
    await look(game);
    await game.wait(1000);
    await backToCity(game);
    expect(isLit()).toBe(false);
    await game.reload();
    expect(isLit()).toBe(false);
  },
);

/** What lights a dot, where its own feature has no test of it. */
const CAUSES: [dot: keyof typeof Dot, cause: (game: Playing) => void][] = [
  ['GMChat', ({ player }) => whisper(null, player, 'Hello')],
  ['Car', ({ player }) => callOut([player], OnlineMessageType.Car, callOf(OnlineMessageType.Car, player))],
  ['Auction', ({ player }) => callOut([player], OnlineMessageType.AuctionHouse)],
];

test.each(CAUSES)('the dot %s has its cause', async (dot, cause) => {
  const game = await play({ like: 'tycoon' });
  game.world.act(() => cause(game));
  await game.wait(500);
  expect(lumo.RedPoint.isLit(Dot[dot])).toBe(true);
});

test("the day's tasks of the company before light no dot for the next one", async () => {
  const game = await play();
  // Finds the panel anew at each call, so after the change of account it does not read a button
  // held from before.
  const hasDot = (): boolean => Reflect.get(game.view(lumo.ToolBarPanel), 'Daily').redSpot.visible;
  lumo.RedPoint.showRedPointByType(Dot.TaskDaily);
  expect(hasDot()).toBe(true);
  await game.changeAccount('complete');
  await game.wait(1000);
  expect([hasDot(), lumo.RedPoint.isLit(Dot.TaskDaily)]).toEqual([false, false]);
});
