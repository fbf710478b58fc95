import { describe, expect, test, vi } from 'vitest';
import { membership } from '../../../practice/clan/membership.ts';
import { company } from '../../../practice/company.ts';
import { placeOf } from '../../../practice/islands/islands.ts';
import { asMessage, chooseSeason, inbox, MsgRule, sendMail } from '../../../practice/kit/index.ts';
import type { Letter } from '../../../practice/kit/mail.ts';
import { translated } from '../../../practice/kit/texts.ts';
import { specimen } from '../../../practice/secretary/specimens.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { SecretaryMessage } from '../../net/messages.ts';
import { isLinkKind } from './links.ts';
import { keyOf, Offset } from './wording.ts';

const T = SecretaryType;
const TYPES = Object.values(T).filter((type) => typeof type === 'number');

const message = (game: Playing, type: number, letter: Letter): SecretaryMessage =>
  asMessage(sendMail(game.player, type, letter)) as SecretaryMessage;
const inFull = (one: SecretaryMessage): string => lumo.SecretaryData.GetBriefString(one, one.type, false, true);
const plain = (marked: string): string => marked.replace(/<[^>]*>/g, '');

test.each(['Cn', 'En'] as const)('every type reads whole in %s', async (language) => {
  const game = await play({ like: 'tycoon', language });
  const fault = new RegExp(`%[sd]|undefined|NaN|Error|Not Exist|^\\s*$${language === 'En' ? '|\\p{sc=Han}' : ''}`, 'u');
  const faulty = TYPES.flatMap((type) => {
    const one = translated(message(game, type, specimen(type, game.player)), language);
    const head = type < 20000 ? text(keyOf(type, Offset.title)) : lumo.SecretaryData.GetBriefString(one, type);
    return [head, inFull(one)].filter((words) => fault.test(words)).map((words) => `${T[type]}: ${words}`);
  });
  expect(faulty).toEqual([]);
});

test('reshaped types', async () => {
  const game = await play({ language: 'En' });
  const read = (type: number, letter: Letter): string => plain(inFull(message(game, type, letter)));
  const rows = (length: number) => Array.from({ length }, () => [MsgRule.PurchaseDivident, 1001, 2, 30] as const);

  expect(read(T.RShopRemovedZeroSatisfaction, { detail: ['A', 'B', 'C'] })).toMatch(/: A, B, C\.$/);
  expect(read(T.MSystemGMReward, { brief: ['Only this'] })).toBe('Only this');
  expect(read(T.MPurchaseDivident, { detail: [9, ...rows(6), 77] })).toMatch(/30, and 77 from the rest$/);
  expect(read(T.MPurchaseDivident, { detail: [9, ...rows(5)] })).toMatch(/30, and 0 from the rest$/);
  expect(read(T.MPurchaseDivident, { detail: [9, ...rows(4)] })).toMatch(/\(2 held\) 30$/);
  expect(
    read(T.PCWResultShow, { detail: [...'xxabcdef'] })
      .split('\n')
      .slice(1),
  ).toEqual(['Champion', 'a · b', 'Runner-up', 'c · d', 'Last four', 'e · f', 'Last eight']);
});

test("players' words are no mark-up and have an end, the game master's are as he wrote them", async () => {
  const game = await play();
  const flood = String.fromCodePoint(...Array.from({ length: 20_000 }, (_, n) => 0x4e00 + n));
  expect(inFull(message(game, T.MClanMail, { detail: [flood] }))).toBe(`${flood.slice(0, 1000)}…`);
  expect(inFull(message(game, T.MSystemGMNotice, { detail: [flood] }))).toBe(flood);
  const forged = '<clk=70,0>%s</clk>';
  for (const type of [T.MClanMail, T.MFriendMail])
    expect(inFull(message(game, type, { detail: [forged] }))).not.toContain('<');
  const dividend = inFull(message(game, T.MCompanyDividend, { detail: [[MsgRule.RoleId, 1], forged, 512] }));
  expect([dividend.includes('<clk=70'), dividend.includes('>512<')]).toEqual([false, true]);
  expect(inFull(message(game, T.MSystemGMNotice, { detail: ['<clk=70,0>Go</clk>'] }))).toBe('<clk=70,0>Go</clk>');
});

test('one id in two boxes is two messages', async () => {
  const game = await play({ given: (player) => (inbox(player).mails = []) });
  await game.push('GResMsgList', {
    list: [1, 2].map((big_type) => ({ msg_id: 57, big_type, type: T.MClanMail, is_new: 1 })),
  });
  const { SecretaryData } = lumo;
  SecretaryData.ReadMessage(SecretaryData.MessageList[1]);
  expect(SecretaryData.MessageList.map(({ is_new }) => is_new)).toEqual([1, 0]);
  expect(SecretaryData.Secre_Red).toBe(true);
  expect(game.requests).not.toContain('GReqMsgRead');
});

describe('links', () => {
  /** The notifications that something sends, none of which is carried out. */
  function sentBy(act: () => unknown): string[] {
    const send = vi.spyOn(lumo.ApplicationFacade, 'sendNotification').mockImplementation(() => {});
    act();
    const names = send.mock.calls.map(([name]) => name);
    send.mockRestore();
    return names;
  }
  const follow = (link: string): boolean => lumo.SecretaryModule.clickHyperlinks(link);

  test('to what stands or runs open it', async () => {
    const game = await play({ like: 'tycoon', given: (_, world) => chooseSeason(world, 'games') });
    const { shops, publics } = company(game.player);
    const shop = shops[0].building_id;
    const links = [
      ...[
        `15,${game.world.rivals[0].role.rid}`,
        `77,${publics[0].public_id}`,
        '16,9001',
        '76,1',
        '81,3',
        '81,4',
        '92,1',
      ],
      ...[66, 73, 74].map((kind) => `${kind},${shop}`),
      ...[41, 44, 47, 56, 58, 59, 60, 61, 62, 68, 69, 70, 71, 75, 80, 86, 118, 119, 120].map((kind) => `${kind},0`),
      // Of these the player is in no team: there are others to join.
      ...[99, 106, 108, 115, 116].map((kind) => `${kind},0`),
    ];
    for (const link of links) {
      follow(link);
      await game.wait(400);
      expect([lumo.UpManager.havePanel, game.toasts], link).toEqual([true, []]);
      lumo.UpManager.closeAll(false);
    }
  });

  test('to other features tell them', async () => {
    await play({ like: 'tycoon' });
    const { ClanCommand: clan, OfficialCommand: hall } = lumo;
    const cases: [string, string[]][] = [
      ['42,0', [clan.TeamAthleticsSubView]],
      ['43,1', [clan.ClanLandmarkMainView]],
      ['46,1', [clan.ClanArenaView]],
      ['49,1001', [hall.OFFICIAL_MAIN]],
      ['54,404', [hall.OFFICIAL_HALL]],
      ['85,404', [hall.OFFICIAL_HALL]],
      ['96,0', [lumo.CrossWarCommand.CROSSWAR_TEAM]],
      ['106,0', [lumo.GVECommand.GVEMyTeam]],
      ['108,0', [lumo.ActivityCommand.WorldBoss]],
    ];
    for (const [link, names] of cases)
      expect(
        sentBy(() => follow(link)),
        link,
      ).toEqual(names);
  });

  test('to what is gone, closed or garbled are taken, and open nothing', async () => {
    await play();
    const told = vi.spyOn(lumo.MessageTip, 'AddMessageInfo');
    const nowhere = [
      '63,999000000010001',
      '67,999000000010001',
      '84,404',
      '129,0',
      '15,x',
      `15,${lumo.RoleData.RoleID}`,
    ];
    const gone = [48, 66, 73, 74, 77, 97, 99, 115, 116, 121, 132].map((kind) => `${kind},404`);
    for (const link of [...nowhere, ...gone])
      expect(
        sentBy(() => expect(follow(link)).toBe(true)),
        link,
      ).toEqual([]);
    // The competition and the treasure draw are over; a shop and a residence have gone.
    const reasons = told.mock.calls.map(([reason]) => reason);
    expect(reasons).toEqual(
      expect.arrayContaining([370011, 744199, 17001, 'refused.noBuilding'].map((key) => text(key))),
    );
  });

  test('are not taken without a comma, a known kind or a clan', async () => {
    const game = await play({ given: (player) => (membership(player).clan_id = 0) });
    expect(['70', '53,0', '42,0'].map(follow)).toEqual([false, false, false]);
    await game.wait(100);
    expect(game.toasts).toEqual([text(11022)]);
  });

  test('to a map go there, and offer capital only for an own block', async () => {
    const game = await play({ like: 'tycoon' });
    const { map_type, server_id, x, y } = company(game.player).lands.find((land) => land.map_type === 2)!;
    // The district is on show, but not that part of it.
    lumo.Utils.jumpArea(map_type, 5, 5, server_id);
    await game.until(() => lumo.SceneData.MapType === map_type);
    await game.wait(1500);
    game.hold('GReqLandList');
    follow(`67,${map_type * 1e12 + server_id * 1e8 + x * 1e4 + y}`);
    await game.wait(2000);
    await game.release('GReqLandList');
    await game.until(() => game.shows(lumo.BlockAddPriceView));
    follow('129,0,1,1');
    await game.until(() => lumo.SceneData.MapType === lumo.AppConfig.MAP_SCALE_ISLAND);
    await game.wait(1500);
    follow('63,1000000030003');
    await game.until(() => lumo.SceneData.MapType === 1);
    await game.wait(1500);
    const [rival] = game.world.rivals;
    follow(`63,11000000030003,${rival.role.rid}`);
    await game.until(() => lumo.SceneData.MapType === lumo.AppConfig.MAP_ISLAND);
    const place = placeOf(game.world, rival.account);
    expect(lumo.IslandsModel.curLocation).toEqual({ islandX: place.x, islandY: place.y });
  });

  test('in our own texts all lead somewhere', async () => {
    const game = await play({ like: 'tycoon' });
    lumo.SecretaryData._init();
    const dead = TYPES.flatMap((type) => {
      const hasAction = type < 20000 && lumo.SecretaryData.func_list[type]?.func;
      const links = inFull(message(game, type, specimen(type, game.player))).match(/(?<=<clk=)[^>]*/g) ?? [];
      return links.filter((link) => !hasAction && !isLinkKind(parseInt(link))).map((link) => `${T[type]}: ${link}`);
    });
    expect(dead).toEqual([]);
  });

  test("that lead nowhere run their reminder's action", async () => {
    const game = await play();
    lumo.SecretaryData._init();
    const cases: [SecretaryType, string][] = [
      [T.RShopLowSatisfaction, lumo.BuildingCommand.BUILDING_VIEW],
      [T.RStaffPoached, lumo.RoleCommand.ROLE_CARDINFO],
      [T.RClanPresidentBeImpeached, lumo.ClanCommand.ImpeachmentView],
      [T.RClanGroupBuyingSeatBeRob, lumo.ClanCommand.ClanPurchaseView],
      [T.RClanLandMarkSeatBeRob, lumo.ClanCommand.ClanLandmarkMainView],
      [T.ROfficialElection, lumo.OfficialCommand.OFFICIAL_ELECTION],
      [T.RTradeBoatTravelEnd, lumo.TradeCommand.TRADE_MAP],
      [T.RInvestCompanyStockSell, lumo.FinanceCenterCommand.FINANCE_CENTER],
      [T.RSystemVipProcessCode, lumo.RoleCommand.ROLE_VIP],
      [T.RConsortiumUp, lumo.ConsortiumCommand.MAIN],
      [T.RBankReturn, lumo.BankCommand.LOAN_PANEL],
      [T.RCarLucky, lumo.CarCommand.CAR_OPEN],
    ];
    for (const [type, name] of cases) {
      const reminder = message(game, type, specimen(type, game.player));
      expect(
        sentBy(() => lumo.SecretaryData.func_list[type]?.func?.(reminder)),
        T[type],
      ).toEqual([name]);
    }
    expect(lumo.CarModule.luckCarId).toBe(3);

    // The buyer's link is no number, and leads there as well.
    const sale = message(game, T.RInvestCompanyStockSell, specimen(T.RInvestCompanyStockSell, game.player));
    sale.content!.hidden = '15◆88';
    expect(sentBy(() => lumo.SecretaryData.func_list[T.RInvestCompanyStockSell]?.func?.(sale))).toEqual([
      lumo.FinanceCenterCommand.FINANCE_CENTER,
    ]);
  });
});
