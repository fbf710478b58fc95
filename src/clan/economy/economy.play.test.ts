import { expect, test, vi } from 'vitest';
import { carport, parkCar } from '../../../practice/cars/carport.ts';
import { findClan, membersOf, ownClan, presidentOf } from '../../../practice/clan/clans.ts';
import { clanToday, membership } from '../../../practice/clan/membership.ts';
import { leave, seatAs } from '../../../practice/clan/posts.ts';
import { treasury } from '../../../practice/clan/treasury.ts';
import { company } from '../../../practice/company.ts';
import { marketValue } from '../../../practice/company/holders.ts';
import { FOREVER, give, inbox, MoneyEvent, type Player } from '../../../practice/kit/index.ts';
import { addLand } from '../../../practice/land/holdings.ts';
import { makeOffer } from '../../../practice/rules/07-clan-investment.ts';
import { scoreInMarket } from '../../../practice/rules/07-clan-purchase.ts';
import { figuresOf } from '../../../practice/shop/figures.ts';
import { openShop } from '../../../practice/shop/share.ts';
import { play } from '../../../tests/support/play.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { request } from '../../net/request.ts';
import type { ClanGoodsItem } from '../donation/ClanDrawingDonationView.ts';
import type { ClanPurchaseRoleItem } from '../purchase/ClanPurchaseRoleItem.ts';
import type { ClanOfficialWelfareItem } from '../welfare/ClanOfficialWelfare.ts';
import { secondsToNextChange } from './shown.ts';

const { President, VicePresident, Director, Member } = ClanPosition;
const DRAWING = 900;

const playAs = (post: ClanPosition, more?: (player: Player) => unknown) =>
  play({
    given(player) {
      seatAs(player, post);
      more?.(player);
    },
  });

/** The seats' tab ticks through every second that is skipped, so these begin late in the day. */
const playBeforeMidnight = (minutes: number) =>
  play({ at: new Date(2026, 5, 10, 23, 60 - minutes).getTime(), given: (player) => seatAs(player, Member) });

test('whoever comes to donate before his clan is known asks for it', async () => {
  const game = await playAs(Member, (player) => void (player.role.cash = 50_000_000));
  lumo.ClanInfo.ClanLevel = 0;
  await game.open(lumo.ClanCommand.ClanGoldDonationView, 0);
  await game.wait(100);
  expect(game.view(lumo.ClanGoldDonationView).maxValue).toBeGreaterThan(0);
});

test('a donation moves the cash, is logged, and makes a director of who gives most', async () => {
  const game = await playAs(Member, (player) => {
    player.role.cash = 50_000_000;
    for (const other of membersOf(player.world, ownClan(player))) membership(other).donate = 1000;
  });
  const { ClanInfo } = lumo;
  const [before, clan] = [ClanInfo.CashStorage, () => ownClan(game.player)];
  await game.open(lumo.ClanCommand.ClanGoldDonationView, 0);
  const view = game.view(lumo.ClanGoldDonationView);
  view.slider.setValue(1_230_001, true);
  await game.tap(view.btnDonate);
  expect([lumo.RoleData.Cash, ClanInfo.CashStorage, clan().cash]).toEqual([
    48_760_000,
    before + 1_240_000,
    before + 1_240_000,
  ]);
  expect(view.log.items[0]).toMatchObject({ operator_nick: lumo.RoleData.Nick, number: 1_240_000 });
  expect([ClanInfo.Position, membership(game.player).position]).toEqual([Director, Director]);

  await game.celebrate();
  view.slider.setValue(Infinity, true);
  await game.tap(view.btnDonate);
  await game.tap(view.btnDonate);
  expect([view.lblLimit.visible, game.toasts.at(-1)]).toEqual([true, text(321182)]);
});

test('he who comes back with cash can donate it', async () => {
  const game = await playAs(Member, (player) => (player.role.cash = 10));
  await game.open(lumo.ClanCommand.ClanGoldDonationView, 0);
  const { btnDonate } = game.view(lumo.ClanGoldDonationView);
  await game.tap(btnDonate);
  await game.push('GResMoneyInfo', { cash: 50_000_000 });
  await game.close();
  expect(btnDonate.gray).toBe(false);
});

test('past midnight he donates again, on the page that stayed open', async () => {
  const game = await play({
    like: 'tycoon',
    at: Number(new Date(2026, 0, 11, 23, 57)),
    given: (player) => void (clanToday(player).donated = 1e12),
  });
  await game.open(lumo.ClanCommand.ClanGoldDonationView, 0);
  const { btnDonate } = game.view(lumo.ClanGoldDonationView);
  expect(btnDonate.gray).toBe(true);
  await game.skip({ minutes: 5 });
  await game.until(() => !btnDonate.gray);
});

test('the skill that was paid for rises once, whichever is chosen meanwhile', async () => {
  const game = await playAs(President, (player) =>
    Object.assign(ownClan(player).skills[0], { skill_level: 0, progress: 299_900 }),
  );
  const { ClanInfo } = lumo;
  await game.open(lumo.ClanCommand.ClanSkillView);
  const view = game.view(lumo.ClanSkillSubView);
  view.slider.setValue(100, true);
  game.hold('GReqClanSkillUP');
  await game.tap(view.btnInvest);
  await game.tap(game.row(view.skills.list, 2));
  await game.tap(view.btnInvest);
  await game.release('GReqClanSkillUP');
  await game.until(() => game.shows(lumo.EffectClanSkillUpgrade));
  await game.celebrate();
  const clan = ownClan(game.player);
  expect(clan.skills[0]).toMatchObject({ skill_level: 1, progress: 0 });
  expect([view.clan_skill_data, ClanInfo.CashStorage]).toEqual([clan.skills, clan.cash]);
});

test('who is sent to a skill finds it chosen, also on the page that lay open', async () => {
  const game = await playAs(Member);
  lumo.ClanMudule.INFO_TAG = 2;
  await game.open(lumo.ClanCommand.ClanInfoSubView);
  const { skills } = game.view(lumo.ClanSkillSubView);
  await game.tap(game.row(skills.list, 3));
  Object.assign(lumo.ClanMudule, { INFO_TAG: 2, SKILL_SELECT: 2 });
  await game.open(lumo.ClanCommand.ClanInfoSubView);
  expect([skills.list.selectedIndex, lumo.ClanMudule.SKILL_SELECT]).toEqual([1, 1]);
});

test('a clan without cash is led from its skills to the donation', async () => {
  const game = await playAs(President, (player) => (ownClan(player).cash = 0));
  await game.open(lumo.ClanCommand.ClanSkillView);
  await game.tap(game.view(lumo.ClanSkillSubView).btnInvest);
  await game.confirm();
  expect(game.shows(lumo.ClanGoldDonationView)).toBe(true);
});

test.each([
  [President, ['skill', 'allot', 'district', 'offer']],
  [VicePresident, ['skill', 'district']],
  [Director, ['district']],
  [Member, []],
])('the server lets post %i do %j', async (post, allowed) => {
  const game = await playAs(post, (player) => (membership(player).distribute_point = 500));
  const { rid } = game.player.role;
  const [{ item_id, expire_time }] = treasury(game.world, ownClan(game.player)).items;
  const done: string[] = [];
  request(ConfigProto.GReqClanSkillUP, { type: 1, money: 1 }, () => done.push('skill'));
  request(ConfigProto.GReqClanAllotItems, { rid, item_id, expire_time, number: 1 }, () => done.push('allot'));
  request(ConfigProto.GReqClanDistrictUp, {}, () => done.push('district'));
  request(ConfigProto.GReqSendInvestmentEmail, { rid, add_cash: Math.ceil(marketValue(game.player) / 100) }, () =>
    done.push('offer'),
  );
  await game.wait(300);
  expect(done).toEqual(allowed);
});

test('a drawing is donated, allotted to oneself, and then cannot be donated again', async () => {
  const game = await playAs(President, (player) =>
    give(player, { item: [{ id: DRAWING, num: 1 }] }, MoneyEvent.ClanDonation),
  );
  const { BagData, ClanCommand, ClanInfo } = lumo;
  const isDrawing = ({ item_id }: { item_id: number }) => item_id === DRAWING;
  await game.open(ClanCommand.ClanDonationBagView);
  const { goods } = game.view(lumo.ClanDrawingDonationView);
  await game.tap(game.row<ClanGoodsItem>(goods.list, goods.items.findIndex(isDrawing)).btnDonate);
  expect([BagData.GetNum(DRAWING), ClanInfo.DistributePoint]).toEqual([0, 30]);
  await game.close();

  await game.open(ClanCommand.ClanWarehouseItemListView);
  await game.tap(game.view(lumo.ClanWarehouseItemListView).btnAllot);
  const shelf = game.view(lumo.ClanWarehouseAllotView);
  await game.tap(game.row(shelf.goods.list, shelf.goods.items.findIndex(isDrawing)));
  await game.tap(shelf.btnAllot);
  await game.tap(game.view(lumo.ClanDonationBagView).btnAction);
  expect(BagData.prop_list.find(isDrawing)).toMatchObject({ number: 1, is_clan: 1 });
  expect([ClanInfo.DistributePoint, shelf.lblPoints.text, shelf.goods.items.some(isDrawing)]).toEqual([0, '0', false]);
  await game.open(ClanCommand.ClanDrawingDonationView);
  expect(game.view(lumo.ClanDrawingDonationView).goods.items.some(isDrawing)).toBe(false);
});

test('what is donated leaves the pages too when purse and bag hear of it last', async () => {
  const game = await play({
    manners: 'late',
    given(player) {
      seatAs(player, Member);
      player.role.cash = 1_000_000;
      give(player, { item: [{ id: DRAWING, num: 1 }] }, MoneyEvent.ClanDonation);
    },
  });
  await game.open(lumo.ClanCommand.ClanGoldDonationView, 0);
  const cash = game.view(lumo.ClanGoldDonationView);
  cash.slider.setValue(Infinity, true);
  await game.tap(cash.btnDonate);
  await game.until(() => cash.maxValue === 250_000);
  await game.close();

  await game.open(lumo.ClanCommand.ClanDrawingDonationView);
  const { goods } = game.view(lumo.ClanDrawingDonationView);
  const place = () => goods.items.findIndex(({ item_id }) => item_id === DRAWING);
  await game.tap(game.row<ClanGoodsItem>(goods.list, place()).btnDonate);
  await game.until(() => place() < 0);
});

test('a car earns the points that it costs to get back', async () => {
  const game = await playAs(President, (player) => {
    treasury(player.world, ownClan(player)).cars = [];
    parkCar(player, 3, 9000);
  });
  await game.open(lumo.ClanCommand.ClanGoldDonationView, 2);
  await game.tap(game.row<ClanGoodsItem>(game.view(lumo.ClanCarDonationView).goods.list, 0).btnDonate);
  expect([lumo.RoleData.CarData, lumo.ClanInfo.DistributePoint]).toEqual([[], 10]);
  await game.open(lumo.ClanCommand.ClanWarehouseAllotCarView, game.player.role.rid);
  const view = game.view(lumo.ClanWarehouseAllotCarView);
  await game.tap(game.row(view.goods.list, 0));
  await game.tap(view.btnAllot);
  expect([carport(game.player).cars, lumo.ClanInfo.DistributePoint]).toMatchObject([
    [{ car_id: 3, receive_type: 1 }],
    0,
  ]);
});

test('the chosen type outlasts an answer, and what has expired leaves the shelf', async () => {
  const game = await playAs(Member, (player) => {
    const stack = (item_id: number, lasts: number) => ({
      item_id,
      number: 1,
      is_clan: 1,
      expire_time: player.seconds + lasts,
    });
    treasury(player.world, ownClan(player)).items = [stack(101, 9000), stack(201, 9000), stack(202, 40)];
  });
  await game.open(lumo.ClanCommand.ClanWarehouseItemListView);
  const view = game.view(lumo.ClanWarehouseItemListView);
  view.tags.selectIndex = 2;
  lumo.ClanMudule.ReqClanWarehouse();
  await game.wait(100);
  expect([view.tags.list_SelecTags.dataSource?.length, view.goods.items.length, view.btnAllot.visible]).toEqual([
    3,
    2,
    false,
  ]);
  await game.skip({ minutes: 1 });
  expect(view.goods.items).toMatchObject([{ item_id: 201 }]);
  expect([30, 1800, 10_810, 18_600].map(secondsToNextChange)).toEqual([1, 1, 1, 600]);
});

test('an exchange pays what it shows, a refused one changes nothing, and gold ends the wait at its price', async () => {
  const game = await playAs(Member, (player) => (membership(player).donation_num = 200));
  const { ClanInfo, RoleData } = lumo;
  const gold = () => Number(RoleData.Gold) + Number(RoleData.BindingGold);
  await game.open(lumo.ClanCommand.ClanSilverExchangeView);
  const view = game.view(lumo.ClanSilverExchangeView);
  const [silver, shown, count] = [RoleData.Silver, Number(view.lblTotal.text), ClanInfo.SilverExchangeNumber];
  game.refuse('GReqClanSilverExchange');
  await game.tap(view.btnExchange);
  expect([ClanInfo.SilverExchangeNumber, view.grpSpeedUp.visible]).toEqual([count, false]);
  await game.tap(view.btnExchange);
  expect([RoleData.Silver, ClanInfo.SilverExchangeNumber, view.grpSpeedUp.visible]).toEqual([
    silver + shown,
    count - 1,
    true,
  ]);
  const left = gold() - Number(view.lblPrice.text);
  await game.tap(view.btnExchange);
  expect([gold(), view.grpSpeedUp.visible]).toEqual([left, false]);
});

test('an offer can be withdrawn while it waits; one that is accepted pays a dividend', async () => {
  const game = await playAs(President);
  const { ClanCommand, ClanInfo, ClanMudule } = lumo;
  const [member, cash] = [ClanInfo.ClanRoles.list!.at(-1)!, ClanInfo.CashStorage];
  const offer = async () => {
    await game.open(ClanCommand.ClanInvestIntroView, member);
    await game.tap(game.view(lumo.ClanInvestIntroView).btnSubmit);
  };
  await offer();
  expect(ClanInfo.CashStorage).toBe(cash - ClanInfo.InvestedList[0].investment_cash);
  await game.open(ClanCommand.ClanInvestSelect);
  await game.tap(game.row(game.view(lumo.ClanInvestedList).investments.list, 0));
  await game.tap(text(lumo.UIMenuType.CancelInvestment));
  expect([ClanInfo.InvestedList, ClanInfo.CashStorage, ownClan(game.player).cash]).toEqual([[], cash, cash]);

  await offer();
  await game.skip({ minutes: 1.9 });
  game.world.dice.load(0, 0, 0, 0);
  await game.skip({ minutes: 6 });
  ClanMudule.GReqClanMemberInvestmentList();
  await game.wait(100);
  expect(ClanInfo.InvestedList[0].state).toBe(1);
  expect(ClanInfo.TotalDividend).toBeGreaterThan(0);
});

test('the log of investments is asked for once in five seconds, though nothing has happened yet', async () => {
  const game = await play({ manners: '', given: (player) => void seatAs(player, President) });
  await game.open(lumo.ClanCommand.ClanInvestSelect);
  await game.tap(game.view(lumo.PopTabView).getTabWithIndex(1)!);
  expect(game.view(lumo.ClanInvestedLog).log.items).toEqual([]);
  expect(game.requests.filter((name) => name === 'GReqClanMemberInvestmentLogList')).toHaveLength(1);
});

test("the president's offer comes by mail, and is paid out once", async () => {
  let offered = 0;
  const game = await playAs(Member, (player) =>
    makeOffer(presidentOf(player.world, ownClan(player))!, player, (offered = Math.ceil(marketValue(player) / 100))),
  );
  expect(inbox(game.player).mails[0].type).toBe(20303);
  const { cash } = game.player.role;
  lumo.ClanMudule.HandleGReqInvestmentEmailReply(1);
  lumo.ClanMudule.HandleGReqInvestmentEmailReply(1);
  await game.wait(200);
  expect(lumo.RoleData.Cash).toBe(cash + offered);
});

test('the small map counts his shop, the district grows, and others can be visited', async () => {
  const game = await playAs(Director, (player) =>
    openShop(player, addLand(player, company(player), { map_type: 50, x: 9, y: 9 }), 0, 1),
  );
  await game.open(lumo.ClanCommand.ClanAreaView);
  const view = game.view(lumo.ClanAreaView);
  const counts = () => [view.lblOwnLands, view.lblOtherLands, view.lblFree].map((label) => Number(label.text));
  expect(counts()).toEqual([1, 12, 87]);
  await game.tap(view.btnUpgrade);
  await game.until(() => game.shows(lumo.EffectClanZoneUpGrade));
  // A tap skips to the end, where the card then waits.
  await game.wait(200);
  await game.tap(game.view(lumo.EffectClanZoneUpGrade));
  await game.skip({ seconds: 10 });
  await game.wait(400);
  expect(game.view(lumo.EffectClanZoneUpGrade).FeatureAddText1.text).toBe('+44');
  await game.celebrate();
  expect([counts(), lumo.ClanInfo.MapLevel]).toEqual([[1, 12, 131], 2]);

  await game.tap(view.btnGo);
  await game.until(() => lumo.SceneData.MapType === 50);
  expect(lumo.MapModel.getMapTileMaxGid(0, 50).col).toBe(12);
  request(ConfigProto.PRO_REQ_LANDBUY, { map_type: 50, x: 11, y: 11, money_type: 1 }, () => {});
  await game.wait(100);
  expect(company(game.player).lands.at(-1)).toMatchObject({ map_type: 50, x: 11 });
  const owners = async (clan_id: number) => {
    let ids: number[] = [];
    const window = { map_type: 50, x: 0, y: 0, width: 12, height: 12, clan_id };
    request(
      ConfigProto.PRO_REQ_LANDLIST,
      window,
      ({ occupied_datas }) => (ids = occupied_datas.map(({ role_info }) => role_info!.clan_id)),
    );
    await game.wait(100);
    return [...new Set(ids)];
  };
  expect([await owners(0), await owners(9002)]).toEqual([[9007], [9002]]);
});

test('the small map grows too when another officer expands the district', async () => {
  const game = await playAs(Member);
  await game.open(lumo.ClanCommand.ClanAreaView);
  const { lblFree } = game.view(lumo.ClanAreaView);
  const before = Number(lblFree.text);
  game.world.act(() => ownClan(game.player).map_level++);
  await game.push('GResClanSendMessage', { rid: game.player.role.rid, state: 6 });
  await game.until(() => Number(lblFree.text) > before);
});

test("in the district ranking a clan's row opens a menu, and the own one puts it away", async () => {
  const game = await playAs(Member);
  await game.open(lumo.ClanCommand.ClanAreaView);
  await game.tap(lumo.UpManager.getTabViewWithIndex(1)!);
  const { clans } = game.view(lumo.ClanAreaRankView);
  const own = clans.items.findIndex(({ clan_id }) => clan_id === lumo.ClanInfo.ClanId);
  for (const [place, opens] of [
    [own ? own - 1 : 1, true],
    [own, false],
  ] as const) {
    await game.tap(game.row(clans.list, place));
    expect(lumo.UIMenuManager.Instance.isShow()).toBe(opens);
  }
});

test('who stands in the district while it grows sees the new land', async () => {
  const game = await playAs(Director, (player) =>
    openShop(player, addLand(player, company(player), { map_type: 50, x: 9, y: 9 }), 0, 1),
  );
  lumo.Utils.jumpArea(50, 9, 9, 0);
  await game.until(() => lumo.SceneData.GetBlockData(9, 9) !== null);
  expect(lumo.SceneData.GetBlockData(10, 9)).toBeNull();
  await game.open(lumo.ClanCommand.ClanAreaView);
  await game.tap(game.view(lumo.ClanAreaView).btnUpgrade);
  await game.until(() => lumo.SceneData.GetBlockData(10, 9) !== null);
  expect(lumo.MapModel.getTileVertex(10, 9)).not.toBeNull();
});

test('the welfare pays what it shows, and is ready again even when seconds are skipped', async () => {
  const game = await playAs(Member);
  await game.open(lumo.ClanCommand.ClanOfficialWelfare);
  const { btnClaim } = game.view(lumo.ClanOfficialWelfare);
  const expected = lumo.RoleData.Silver + lumo.ClanOfficialData.canGetAward;
  await game.tap(btnClaim);
  await game.tap(btnClaim);
  expect([lumo.RoleData.Silver, game.toasts.at(-1)]).toEqual([expected, text(322781)]);
  await game.skip({ minutes: 31 });
  expect(btnClaim.gray).toBe(false);
});

test('an empty seat is taken at once, a held one is fought for, and the settlement closes the seats', async () => {
  const game = await playBeforeMidnight(4);
  const open = async (type: number) => {
    await game.open(lumo.ClanCommand.ClanPurchaseMessageSub, type);
    const { seats } = game.view(lumo.ClanPurchaseMessageSub);
    return { seats, button: (seat: number) => game.row<ClanPurchaseRoleItem>(seats.list, seat - 1).btnAction };
  };
  const first = await open(1);
  expect(first.button(3).whyNot).toBe(text(321781, lumo.ClanInfo.getPosition(Director)));
  await game.tap(first.button(6));
  expect([lumo.ClanPurchaseData.myOccupyShopIndex, first.button(9).whyNot]).toEqual([6, text(321783)]);
  await game.skip({ minutes: 2 });
  expect(lumo.ClanInfo.GroupBuying.self_score).toBeGreaterThan(0.6);
  await game.close();

  const second = await open(2);
  const held = second.seats.items.find(({ rid, position, clan_id }) => rid && position === Member && clan_id !== 9007)!;
  await game.tap(second.button(held.index));
  await game.skip({ minutes: 2 });
  expect(game.shows(lumo.AthleticeVsView)).toBe(true);
  lumo.UpManager.history();
  await game.wait(1500);
  expect(game.shows(lumo.ClanPurchaseMessageSub)).toBe(false);
});

async function takeSeat(game: Awaited<ReturnType<typeof play>>, seat: number) {
  await game.open(lumo.ClanCommand.ClanPurchaseMessageSub, 1);
  const view = game.view(lumo.ClanPurchaseMessageSub);
  await game.tap(game.row<ClanPurchaseRoleItem>(view.seats.list, seat - 1).btnAction);
  return view;
}

/** Once rivals are awake, they expel who has given nothing for a day. */
const asNewcomer = (player: Player) => (membership(player).join_time = player.seconds);

const reminders = (player: Player, type: SecretaryType) => inbox(player).mails.filter((mail) => mail.type === type);

test('a market shows no seats that were asked for another', async () => {
  const game = await playAs(Member);
  game.hold('GReqClanGroupBuyingCompeteUI');
  await game.open(lumo.ClanCommand.ClanPurchaseMessageSub, 1);
  await game.close();
  await game.open(lumo.ClanCommand.ClanPurchaseMessageSub, 2);
  const stored = vi.spyOn(lumo.ClanMudule, 'GResGroupBuyingCompeteUIData');
  await game.release('GReqClanGroupBuyingCompeteUI');
  await game.until(() => game.view(lumo.ClanPurchaseMessageSub).seats.items.length > 0);
  expect(stored).toHaveBeenCalledTimes(1);
});

test('a market that is opened over another shows its own seats', async () => {
  const game = await playAs(Member);
  for (const type of [1, 2]) await game.open(lumo.ClanCommand.ClanPurchaseMessageSub, type);
  expect(game.view(lumo.ClanPurchaseMessageSub).lblTitle.text).toBe(text(311002));
});

test('scores that come late fill the ranking that is open by then', async () => {
  const game = await play({ like: 'tycoon' });
  game.hold('GReqClanGroupBuyingScoreRank');
  await game.open(lumo.ClanCommand.ClanPurchaseMessageSub, 1);
  await game.tap(text(311200));
  const { ranking } = game.view(lumo.ClanPurchaseRankSub);
  expect(ranking.items).toHaveLength(0);
  await game.release('GReqClanGroupBuyingScoreRank');
  expect(ranking.items.length).toBeGreaterThan(0);
});

test('over a new line the ranking tells what has been scored meanwhile', async () => {
  const game = await play({ like: 'tycoon' });
  await game.open(lumo.ClanCommand.ClanPurchaseMessageSub, 1);
  await game.tap(text(311300));
  const { ranking } = game.view(lumo.ClanPurchaseRoleRankSub);
  const { rid } = game.player.role;
  await game.breakLine(() => scoreInMarket(game.player, 1, 98_765));
  await game.wait(4000);
  expect(ranking.items[0]).toMatchObject({ rid, score: 98_765 });
});

test("the settlement closes the rankings too, and the clan's share brings customers for one day", async () => {
  const game = await playBeforeMidnight(1);
  const customers = () => figuresOf(game.player, company(game.player).shops[0]).details.group_buy_add_population;
  await takeSeat(game, 6);
  await game.tap(text(311200));
  expect(customers()).toBe(0);

  await game.skip({ minutes: 1 });
  await game.wait(1500);
  expect(game.shows(lumo.ClanPurchaseRankSub)).toBe(false);
  expect(customers()).toBeGreaterThan(0);
  expect(reminders(game.player, SecretaryType.RClanGroupBuyingResult)).toHaveLength(1);
  await game.skip({ hours: 24 });
  expect(customers()).toBe(0);
});

test('a stronger rival takes his seat, and he is told', async () => {
  const game = await playAs(Member, asNewcomer);
  await takeSeat(game, 6);
  await game.close();
  const lost = () => reminders(game.player, SecretaryType.RClanGroupBuyingSeatBeRob).length;
  game.world.isLively = true;
  for (let turn = 0; turn < 12 && !lost(); turn++) await game.skip({ minutes: 10 });
  await game.open(lumo.ClanCommand.ClanPurchaseMessageSub, 1);
  expect([lost(), lumo.ClanPurchaseData.myOccupyShopIndex]).toEqual([1, 0]);
});

test('a call that is paid for reaches the chat, though its window has closed', async () => {
  const game = await playAs(Member);
  await game.open(lumo.ClanCommand.ClanPurchaseMessageSub, 1);
  game.hold('GReqPushingMessage');
  await game.tap(game.view(lumo.ClanPurchaseMessageSub).btnCall);
  await game.confirm();
  await game.close();
  const chat = vi.spyOn(lumo.OnlineMessageModule, 'pushChatOnClanChannel');
  await game.release('GReqPushingMessage');
  expect([game.toasts, chat.mock.calls.length]).toEqual([[text(321684)], 1]);
});

test('a member who may not allot is handed something for his points', async () => {
  const game = await play({
    given(player) {
      const clan = seatAs(player, Member, 9001);
      treasury(player.world, clan).items = [{ item_id: DRAWING, number: 1, is_clan: 1, expire_time: FOREVER }];
      membership(player).distribute_point = 30;
      asNewcomer(player);
    },
  });
  game.world.isLively = true;
  await game.skip({ seconds: 2 });
  await game.skip({ minutes: 10 });
  expect([lumo.BagData.GetNum(DRAWING), lumo.ClanInfo.DistributePoint]).toEqual([1, 0]);
  expect(reminders(game.player, SecretaryType.RClanItems)).toHaveLength(1);
});

test.each([
  ['leaves pays back', false],
  ['is expelled keeps', true],
])('a member who %s what the clan has invested', async (_, isExpelled) => {
  const game = await playAs(Member, (player) =>
    makeOffer(presidentOf(player.world, ownClan(player))!, player, Math.ceil(marketValue(player) / 100)),
  );
  const [clan, cash] = [ownClan(game.player), game.player.role.cash];
  lumo.ClanMudule.HandleGReqInvestmentEmailReply(1);
  await game.wait(200);
  const [invested, stored] = [game.player.role.cash - cash, findClan(game.world, clan.id)!.cash];
  leave(game.player, isExpelled);
  expect([game.player.role.cash, findClan(game.world, clan.id)!.cash]).toEqual(
    isExpelled ? [cash + invested, stored] : [cash, stored + invested],
  );
});

test("the guide sets the donation's slider to what its task asks for", async () => {
  const game = await playAs(Member, (player) => (player.role.cash = 50_000_000));
  await game.open(lumo.ClanCommand.ClanGoldDonationView, 0);
  const view = game.view(lumo.ClanGoldDonationView);
  vi.spyOn(lumo.ConfigTask, 'GetTaskConditionValue').mockReturnValue(200_000);
  expect([view.getGuideNode() === view.btnDonate, view.slider.getValue()]).toEqual([true, 200_000]);
});

test('the face of a member who stands for office leads to his election', async () => {
  const game = await play({ like: 'tycoon' });
  await game.open(lumo.ClanCommand.ClanOfficialWelfare);
  const { members } = game.view(lumo.ClanOfficialWelfare);
  const standing = members.items.findIndex(({ state }) => state === 2);
  await game.tap(game.row<ClanOfficialWelfareItem>(members.list, standing).head);
  expect(game.view(lumo.OfficialElectionOperDetail).viewData).toBe(members.items[standing].election_id);
});
