/*
 * Drives two game clients in one shared world and checks that what one player does reaches the
 * other. The first player's client is the imported lumo, while the second joins through playBeside
 * with a client of its own, two.lumo. Most steps act through one client and then look at the
 * other, or at what is kept for a Player. The steps build on each other: the site must be found
 * before the second player is set up, and the clan must exist before it can be joined.
 */
import { expect, test } from 'vitest';
import { play } from '../tests/support/play.ts';
import { playBeside } from '../tests/support/playBeside.ts';
import { books } from '../tests/tour/everySample.ts';
import { differences } from '../tests/tour/WayHome.ts';
import { ClanPosition, PostChange } from '../src/core/shared/clanTypes.ts';
import { SecretaryType } from '../src/core/shared/SecretaryType.ts';
import { lumo } from '../src/lumo.ts';
import { BourseTradeType } from '../src/market/bourse/bourseTypes.ts';
import { ChatServerTypeConfig } from '../src/social/ChatConfig.ts';
import { membership, NO_STANDING } from './clan/membership.ts';
import { company } from './company.ts';
import { chooseSeason, inbox, type Player } from './kit/index.ts';
import { DISTRICTS } from './land/district.ts';
import { addHouse } from './land/building.ts';
import { blockAt, type Place } from './land/ground.ts';
import { addLand } from './land/holdings.ts';
import { tradingDay } from './market/listing.ts';
import { trader } from './market/orders.ts';
import { decode, decodeSeason } from './match/decode.ts';

const AFTERNOON = Date.UTC(2026, 0, 5, 6);

/** Free land next to one of the company's shops in the districts. */
function besideShop(player: Player): Place & { building_type: number; building_id: number } {
  // The spot tried is one step along x, so a shop at x 10 offers x 11. Shops outside the
  // districts, missing blocks and blocks with an owner are passed over. The type and id returned
  // are the shop's, since free land has no building.
  for (const { map_type, x, y, building_type, building_id } of company(player).shops) {
    const place = { map_type, x: x + 1, y };
    const block = DISTRICTS.includes(map_type) && blockAt(player, place);
    if (block && !block.owner) return { ...place, building_type, building_id };
  }
  throw new Error('There is none');
}

test(
  'two players settle side by side, rob, trade, found a clan and win a match, and both books agree',
  { timeout: 300_000 },
  async () => {
    const one = await play({ at: AFTERNOON, given: (_, world) => chooseSeason(world, 'games') });
    const site = besideShop(one.player);
    const two = await playBeside(one, {
      like: 'tycoon',
      given(player) {
        Object.assign(membership(player), NO_STANDING);
        // The land comes before the house that stands on it. Spreading site gives the house the
        // same building_type and building_id as the shop next door.
        addLand(player, company(player), site);
        addHouse(player, company(player), site, { ...site, scale_size: 1, pos_x: 0, pos_y: 0 });
      },
    });
    const [here, there] = [one.player.role, two.game.player.role];
    expect(inbox(one.player).mails.map(({ type }) => type)).toContain(SecretaryType.RShopOtherBuild);

    // The larger company robs the shop that it has settled beside.
    two.lumo.ShopData.OPEN_SITUATION_DATA = { ...site, x: site.x - 1, rid: here.rid, server_id: 1 };
    // The view takes its shop from the data set just before, so that must come first. There,
    // site.x - 1 undoes the step of besideShop and points at the shop itself, not at the new
    // house.
    await two.game.open(two.lumo.ShopCommand.SITUATION_VIEW, 0);
    await two.game.tap(two.game.view(two.lumo.SituationPanel).uButtomBtn2);
    const duel = two.game.view(two.lumo.RobbedShopRelationsView);
    await two.game.tap(duel.RobbedBtn);
    const replay = two.game.view(two.lumo.AthleticeVsView);
    await two.game.until(() => replay.JumpBtn.visible);
    await two.game.tap(replay.JumpBtn);
    await two.game.tap(replay.result!.EnterBtn);
    expect(lumo.RobbedData.GetRobbedSelfList().map(({ building_id }) => building_id)).toEqual([site.building_id]);

    // They trade shares: neither asks a rival.
    const [{ stock_id }] = trader(two.game.player).holdings;
    // A stock's id is the rid of its company, which is why playerOf finds it. The listed price is
    // in hundredths of the unit that the client sends: 1250 becomes 12.5.
    const price = tradingDay(one.world.playerOf(stock_id)!, one.world.seconds).price / 100;
    two.lumo.BourseModel.GReqBuySellStockForClient(stock_id, price, 100, BourseTradeType.Sell);
    // Lets the sell order arrive before the matching purchase is sent. Price and number are equal,
    // so the purchase uses up the order and none of it stays open.
    await one.wait();
    lumo.BourseModel.GReqBuySellStockForClient(stock_id, price, 100, BourseTradeType.Buy);
    await one.wait();
    expect([trader(one.player).holdings, trader(two.game.player).orders]).toMatchObject([
      [{ stock_id, shares: 100 }],
      [],
    ]);

    // One founds a clan, and takes the other in.
    await one.open(lumo.ClanCommand.CreateClanPanel);
    await one.tap(one.view(lumo.CreateClanPanel).btnCreate);
    if (one.shows(lumo.UIDialog)) await one.confirm();
    await one.celebrate();
    // The id comes from the first player's client, which must have heard of its new clan by now.
    two.lumo.ClanMudule.SendJoinClanRes(lumo.ClanInfo.ClanId);
    await one.wait();
    await one.open(lumo.ClanCommand.ClanMemberVerifyView);
    await one.tap(one.view(lumo.ClanMemberVerifyView).btnAccept);
    lumo.ClanMudule.SendClanRoleManager(there.rid, PostChange.Director);
    two.lumo.ChatModel.GroupChatReq(ChatServerTypeConfig.Clan, 'Thank you!');
    await one.wait();
    expect([two.lumo.ClanInfo.Position, two.lumo.ClanInfo.ClanId]).toEqual([
      ClanPosition.Director,
      lumo.ClanInfo.ClanId,
    ]);
    expect(lumo.ChatModel.chat_data.at(-1)?.chat_msg.chat_data).toBe('Thank you!');

    // They wait for a match, and find themselves in one team.
    lumo.DecodeModule.GReqActivityDecodeMatch();
    two.lumo.DecodeModule.GReqActivityDecodeMatch();
    await one.until(() => decode.find(one.player));
    // The order within the match does not matter, so both lists are sorted the same way before
    // they are compared.
    expect(decode.find(one.player)!.players.toSorted()).toEqual([here.rid, there.rid].toSorted());
    await one.skip({ minutes: 30 });
    expect([one.player, two.game.player].map((player) => decodeSeason.today(player).join_times)).toEqual([1, 1]);
    expect([...differences(one, books), ...two.differences()]).toEqual([]);
  },
);
