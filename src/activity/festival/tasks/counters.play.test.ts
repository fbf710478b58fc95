/*
 * Checks that ordinary deeds of a player raise the festival tasks that count them, by the same
 * amount in the client and in the practice server's records. `DEEDS` pairs a task key with a deed
 * and the rise expected of it; `EVENTS` tells which season has a task with that key and where its
 * value stands on both sides. The test reads the value, does the deed, lets the answers come in
 * and compares. A second test stays in the game over midnight and looks for the button of an event
 * that has begun meanwhile.
 */
import { expect, test } from 'vitest';
import { pieces, words } from '../../../../practice/activity/collectItems.ts';
import { lovers } from '../../../../practice/activity/collectLovers.ts';
import { currentLot, leastBid } from '../../../../practice/auction/openSale.ts';
import { bookOrder } from '../../../../practice/cashier/orders.ts';
import { membership } from '../../../../practice/clan/membership.ts';
import { seatAs } from '../../../../practice/clan/posts.ts';
import { chooseSeason, table } from '../../../../practice/kit/index.ts';
import { portfolio } from '../../../../practice/market/portfolio.ts';
import { befriend, shopCount } from '../../../../practice/social/friends.ts';
import { play, type Playing } from '../../../../tests/support/play.ts';
import { ClanPosition } from '../../../core/shared/clanTypes.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { AppConfig } from '../../../core/platform/AppConfig.ts';
import { lumo } from '../../../lumo.ts';
import { request } from '../../../net/request.ts';
import { PoachType } from '../../../staff/headhunting/poachTypes.ts';

const STOCK = 1;
/**
 * The shares are put into the portfolio for 1000 in all, not 1000 apiece, and the stock deed sells
 * the whole hundred.
 */
const [SHARES, COST] = [100, 1000];
/** It lies in a harbour with a full hold. */
const BOAT = 3;
/** The auction house is open. */
const AFTERNOON = new Date(2026, 2, 3, 15, 0, 6).getTime();

/** What a company does anyway, by the task that counts it, and by how much; a sale counts what it brings. */
const DEEDS: [key: string, by: number | 'cash' | 'profit', deed: (game: Playing) => unknown][] = [
  ['allStaffLevel', 1, () => lumo.StaffModule.raiseLevels(MoneyTypeConfig.MTC_CASH, [readyToRise()])],
  ['charityDonation', 1_000_000, () => lumo.CharityData.getCharityDonation(1_000_000)],
  ['consumptionGold', 4, () => lumo.CharityData.GReqLotteryBetting(1, 2)],
  ['addCapitalNum', 1, () => lumo.CompanyModule.addCapital(leastCapital())],
  ['dividend', 1, () => lumo.CompanyModule.StockConfirmDividend(1_000_000, 0)],
  ['investCash', 50_000, () => lumo.PurchaseModule.ReqPurchaseInvest(1001, 50_000)],
  ['researchCount', 1, () => lumo.DevelopmentData.DevelopmentResearchBuildingReq(2001, MoneyTypeConfig.MTC_SILVER)],
  ['storedGoldTimes', 1, () => lumo.BuyGoldData.recharge(1)],
  ['onlineTime', 5, (game) => game.skip({ minutes: 5 })],
  ['stockIncome', 'profit', () => lumo.StockModule.sell(STOCK, lumo.Utils.getServerTime(), SHARES)],
  ['shipIncome', 'cash', () => lumo.TradeModule.ReqTradeBoatDeliverGoods(BOAT, 100)],
  ['auctionTimes', 1, ({ world }) => lumo.AuctionData.AuctionBidReq(leastBid(currentLot(world)!))],
  ['carAuctionTimes', 1, bidOnCar],
  ['staffPoachTimes', 1, poachFirst],
  ['friendCoopTime', 1, inviteFriend],
  ['joinClanBattle', 1, fightForClan],
  ['exchangeSilverNum', 1, () => request(lumo.ConfigProto.GReqClanSilverExchange, {})],
];

/**
 * Finds someone who meets all three needs of the next level. Staff at the top have no next row in
 * the config and are passed over. If nobody is able, reading `staff_id` throws and the test fails
 * there.
 */
function readyToRise(): number {
  const able = Object.values(lumo.StaffData.m_pStaffList).find((staff) => {
    const next = lumo.Config.StaffLevel[staff.level + 1];
    return (
      next && staff.exp >= next.NeedExperience && staff.ability >= next.NeedAbility && staff.loyalty >= next.NeedLoyalty
    );
  });
  return able!.staff_id;
}

/**
 * Worked out at the call, since `DEEDS` is built on loading, before the game whose company level
 * is asked for has begun.
 */
const leastCapital = (): number => lumo.Config.CompanyLevel[lumo.RoleData.CompanyLevel]!.InvestmentLimit;

async function bidOnCar(game: Playing): Promise<void> {
  // The bidding opens a little after the car is first shown.
  lumo.CarModule.GReqCarOpenData();
  await game.skip({ seconds: 21 });
  lumo.CarModule.GReqCarBidData(0);
}

async function poachFirst(game: Playing): Promise<void> {
  const { HeadhuntingModule } = lumo;
  HeadhuntingModule.loadRecommended();
  // The list is filled by the answer to the line above, and its first entry is read right after
  // this wait.
  await game.wait(200);
  HeadhuntingModule.poach(PoachType.Recommended, HeadhuntingModule.listOf(PoachType.Recommended)![0]);
}

function inviteFriend({ player, world }: Playing): void {
  const friend = world.rivals.find((rival) => shopCount(rival) > 0)!;
  // The friendship is made directly in the world, with a rival who has at least one shop, so that
  // the invitation finds it there.
  world.act(() => befriend(player, friend));
  lumo.SocialFriendsModule.GReqFriendCooperateData(friend.role.rid);
}

/**
 * Two requests in a row: the search's answer names the position to rob. The function returns
 * before either is answered, so it relies on the test's wait after the deed.
 */
function fightForClan(): void {
  const { ClanMudule } = lumo;
  ClanMudule.GReqClanArenaSearch(1, ({ position }) => ClanMudule.GReqClanArenaRob(1, position));
}

const EVENTS = [
  {
    season: 'fairs',
    ofTask: (key: string) => table('SingleCollectTask').find(({ TaskKey }) => TaskKey === key),
    inClient: () => lumo.CollectItemModule.taskData,
    onServer: pieces,
  },
  {
    season: 'fairs',
    // A key alone does not settle the row here: the id must also end in 000 to 059, so 2059 would
    // do and 2060 would not.
    ofTask: (key: string) => table('MedalCollectTask').find((one) => one.TaskKey === key && one.TaskId % 1000 < 60),
    inClient: () => lumo.ChnValentineData.taskData,
    onServer: lovers,
  },
  {
    season: 'winter',
    ofTask: (key: string) => table('CollectTask').find(({ TaskKey }) => TaskKey === key),
    inClient: () => lumo.CollectWordData.taskData!,
    onServer: words,
  },
] as const;

test.each(DEEDS)('%s rises by %s with the deed, in the client and on the server', async (key, by, deed) => {
  // The first event that knows the key is taken, so the order of `EVENTS` decides if two tables
  // share one. A key that none knows fails here.
  const { season, ofTask, inClient, onServer } = EVENTS.find((event) => event.ofTask(key))!;
  const game = await play({
    like: 'tycoon',
    at: AFTERNOON,
    given(player, world) {
      chooseSeason(world, season);
      seatAs(player, ClanPosition.Member);
      membership(player).donation_num = 200;
      portfolio(player).holdings[STOCK] = { hold_number: SHARES, total_cost: COST };
    },
  });
  const { Pay } = AppConfig;
  // Paying books the order in the world at once, without a real payment. `AppConfig` is shared, so
  // the old function is put back before the expectations, where a wrong count would end the test.
  AppConfig.Pay = ({ order }) => void game.world.act(() => bookOrder(game.player, String(order)));
  const { TaskId } = ofTask(key)!;
  const counted = (): number[] =>
    [inClient(), onServer.records(game.player)].map((tasks) => tasks.find(({ task_id }) => task_id === TaskId)!.value);
  const [before] = counted();
  const { cash } = game.player.role;
  await deed(game);
  // Some deeds return before their requests are answered; this gives them time.
  await game.wait(1000);
  // Measured before the extra minute below, so that later income does not mix in. The task for
  // time online gets no such minute, because it would count it too.
  const earned = game.player.role.cash - cash;
  // What others answer to it later is no deed of the player's.
  if (key !== 'onlineTime') await game.skip({ minutes: 1 });
  AppConfig.Pay = Pay;
  // If the shares bring 1500, the cash rises by 1500 but the task by 1500 - 1000 = 500. For the
  // ship the whole rise in cash counts.
  const rise = by === 'cash' ? earned : by === 'profit' ? earned - COST : by;
  // Without this a deed that brought nothing would pass, as a rise of 0 leaves both counts equal
  // to `before`.
  expect(rise).toBeGreaterThan(0);
  // `before` is the client's value alone, so this also fails if the server started from another
  // one.
  expect(counted()).toEqual([before + rise, before + rise]);
});

test('what begins at midnight shows its button to those who stay in the game, and its dates are known', async () => {
  const game = await play({ like: 'tycoon', given: (_, world) => chooseSeason(world, 'sales') });
  const isOffered = () => lumo.MenuBtnData.btnList!.has('CollectWord');
  // The season changes under a running game. The button must not be there yet, and comes with the
  // new day without a new login.
  chooseSeason(game.world, 'winter');
  expect(isOffered()).toBe(false);
  await game.skip({ days: 1 });
  expect([isOffered(), lumo.CollectWordData.isOpen()]).toEqual([true, true]);
});
