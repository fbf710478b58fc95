import { expect, test } from 'vitest';
import { expel, seatAs } from '../../practice/clan/posts.ts';
import { company } from '../../practice/company.ts';
import { give, MoneyEvent, type Player } from '../../practice/kit/index.ts';
import { whisper } from '../../practice/social/chat.ts';
import { play, type Playing } from '../../tests/support/play.ts';
import { books } from '../../tests/tour/everySample.ts';
import { differences } from '../../tests/tour/WayHome.ts';
import { ClanPosition } from '../core/shared/clanTypes.ts';
import { lumo } from '../lumo.ts';

const GOLD_CARD = 9043;

interface Break {
  what: string;
  /** A member of a clan, unless said otherwise. */
  given?: (player: Player) => unknown;
  open?: (game: Playing) => unknown;
  meanwhile: (game: Playing) => unknown;
  /** What the player sees, and how it has changed in the end. */
  shown: () => unknown;
  becomes: (before: never) => unknown;
}

const member = (player: Player): unknown => seatAs(player, ClanPosition.Member);

test.each<Break>([
  {
    what: 'a card bought as the line breaks',
    open: (game) => game.open(lumo.MallCommand.MALL_TOOLS),
    meanwhile: () => lumo.MallData.buyItem(lumo.MallData.getItemInfo({ id: GOLD_CARD })!, 2),
    shown: () => [
      Number(lumo.RoleData.Gold),
      lumo.BagData.GetNum(GOLD_CARD),
      lumo.MallData.getItemInfo({ id: GOLD_CARD })!.tool_boughtTimes,
    ],
    becomes: ([gold, cards, bought]: number[]) => [gold - 640, cards + 2, bought + 2],
  },
  {
    what: 'a gift that arrives while the phone sleeps',
    meanwhile: ({ player }) => give(player, { cash: 5000, item: [{ id: GOLD_CARD, num: 1 }] }, MoneyEvent.BuyItem),
    shown: () => [Number(lumo.RoleData.Cash), lumo.BagData.GetNum(GOLD_CARD)],
    becomes: ([cash, cards]: number[]) => [cash + 5000, cards + 1],
  },
  {
    what: 'a gift code',
    open: (game) => game.open(lumo.SettingCommand.EXCHANGE_CODE),
    meanwhile: () => lumo.SettingModule.GReqUseRedeemCode('LUMO'),
    shown: () => Number(lumo.RoleData.Gold),
    becomes: (gold: number) => gold + 20,
  },
  {
    what: 'the map of all islands',
    meanwhile: () => lumo.Utils.jumpArea(lumo.AppConfig.MAP_SCALE_ISLAND, 0, 0, 0),
    shown: () => lumo.Utils.getMapObject() instanceof lumo.ScaleIslandsMap,
    becomes: () => true,
  },
  {
    what: 'a clan that has expelled the player',
    meanwhile: ({ player, world }) => world.act(() => expel(player)),
    shown: () => [lumo.ClanInfo.ClanId > 0, lumo.ClanInfo.ConfigClanDetail !== null],
    becomes: () => [false, false],
  },
  {
    what: 'a shop lost while the phone sleeps',
    meanwhile: ({ player }) => company(player).shops.pop(),
    shown: () => Object.keys(lumo.GameData.ShopList).length,
    becomes: (shops: number) => shops - 1,
  },
  {
    what: 'a word of the game master',
    meanwhile: ({ player, world }) => world.act(() => whisper(null, player, 'Hello')),
    shown: () => lumo.SecretaryData.isSupportCalling,
    becomes: () => true,
  },
  {
    what: 'no list of clans, though the player has looked at it before,',
    given: () => {},
    async open(game) {
      lumo.ClanMudule.CheckJoinClan();
      await game.wait();
      expect(game.shows(lumo.ClanListPanel)).toBe(true);
      await game.close();
    },
    meanwhile: () => {},
    shown: () => lumo.ClanMudule.show_info_view,
    becomes: () => true,
  },
])('on a line that mends itself, $what is seen, and nothing disturbs the player', async (one) => {
  const game = await play({
    given(player) {
      Object.assign(player.role, { gold: 2000, binding_gold: 0 });
      (one.given ?? member)(player);
    },
  });
  await one.open?.(game);
  const before = one.shown();
  const { CurrentPanel } = lumo.UpManager;
  await game.breakLine(() => one.meanwhile(game));
  await game.wait(3000);
  expect(one.shown()).toEqual(one.becomes(before as never));
  expect(differences(game, books)).toEqual([]);
  expect([lumo.UpManager.CurrentPanel, lumo.AppMediator.app().effectLevel.children, game.toasts]).toEqual([
    CurrentPanel,
    [],
    [],
  ]);
});

test('a line that breaks again while the state is read is mended once more, and no request multiplies', async () => {
  const game = await play();
  const asked = (): number => game.requests.filter((name) => name === 'GReqRoleInfo').length;
  await game.breakLine(() => give(game.player, { cash: 5000 }, MoneyEvent.BuyItem), 0);
  await game.until(() => asked() === 1);
  game.backstage.cut('onerror');
  await game.wait(2000);
  expect([asked(), differences(game, books)]).toEqual([2, []]);
});
