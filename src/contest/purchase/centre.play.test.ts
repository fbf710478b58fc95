/*
 * Plays through investing, treatment, restrictions and powers by tapping the client's views while
 * a practice world answers as the server. Each game test starts its own game, changes the world
 * directly or through the page, and then waits with until, because answers and news arrive later.
 * Skipping hours brings on the next day or the end of a treatment. Quotes for refilling a shop,
 * taken before and after, show what powers and treatment do to prices.
 */
import { expect, test, vi } from 'vitest';
import { ownClan } from '../../../practice/clan/clans.ts';
import { membership } from '../../../practice/clan/membership.ts';
import { enrol, expel, tellChanged } from '../../../practice/clan/posts.ts';
import { company } from '../../../practice/company.ts';
import { centreOf, restrict, stakes, treat, treatedUntil } from '../../../practice/purchase/centres.ts';
import { secretarySkills } from '../../../practice/secretary/skills.ts';
import { play } from '../../../tests/support/play.ts';
import { SecretarySkill } from '../../core/shared/secretaryTypes.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { request } from '../../net/request.ts';
import { restOfServerDay } from './terms.ts';

type Game = Awaited<ReturnType<typeof play>>;

const LED = [1001, 1005];

/** What the server asks for filling a shop's shelves. */
async function quoteFor(game: Game, building_id: number): Promise<number> {
  // Zero stands for no answer yet, which is what the wait below polls for.
  let price = 0;
  // An empty stock each time makes quotes taken before and after a change cover the same quantity.
  company(game.player).shops.find((shop) => shop.building_id === building_id)!.inventory = 0;
  request(ConfigProto.GReqShopPurchasePrice, { building_ids: [building_id] }, (answer) => {
    price = answer.shopPurchasePrices.at(-1)!;
  });
  await game.until(() => price > 0);
  return price;
}

/**
 * Level 13 matters for the treatment tests: at level 12 a clan that is not first is spared the
 * dearer price.
 */
const atLevel13 = () => play({ given: (player) => void (player.role.company_level = 13) });

test('the server day ends at midnight UTC+8', () => {
  // 15:00 UTC is 23:00 in UTC+8, which leaves 3600 seconds. 16:00 UTC is midnight there and
  // already counts as a new day of 86400, not as 0 left.
  expect([15, 16].map((hour) => restOfServerDay(Date.UTC(2026, 5, 1, hour) / 1000))).toEqual([3600, 86400]);
});

test('he invests until the day is used up; from the next day it counts, goods are cheaper and dividends come', async () => {
  const game = await play({ given: (player) => Object.assign(player.role, { company_level: 13, cash: 9_000_000 }) });
  const { building_id, building_type } = company(game.player).shops[0];
  const before = await quoteFor(game, building_id);
  await game.open(lumo.PurchaseCommand.PurchaseShopView, building_type);
  const page = game.view(lumo.PurchaseShopView);
  await game.tap(page.slider.addBtn);
  // The slider starts at the minimum of 10,000, and one press adds a tenth of the day's room of
  // 2,200,000.
  expect(page.slider.getValue()).toBe(10_000 + 220_000);
  // Cash exceeds the room, so the maximum is the whole room, and 9,000,000 less 2,200,000 leaves
  // the 6,800,000 expected below.
  page.slider.setValue(page.slider.getMaximum(), true);
  await game.tap(page.btnInvest);
  expect([lumo.RoleData.Cash, page.lblRoom.text, page.btnInvest.disabled]).toEqual([6_800_000, '0', true]);
  // Money invested today sits in cur_cash and earns no power yet.
  expect(lumo.PurchaseData.getAllPowerDecrease(building_type)).toBe(0);

  await game.reload();
  expect(lumo.PurchaseData.GetShop(building_type)).toMatchObject({ role_cash: 0, cur_cash: 2_200_000 });
  const discountOf = (): number => lumo.PurchaseData.getAllPowerDecrease(building_type);
  // Twenty-four hours cross one server midnight whatever the hour at which the game began.
  await game.skip({ hours: 24 });
  await game.until(() => discountOf() > 0);
  const discount = discountOf();
  // The discount is a percentage, so 5 would mean a ratio of 0.95; three decimals leave room for
  // rounded prices.
  expect((await quoteFor(game, building_id)) / before).toBeCloseTo(1 - discount / 100, 3);
  await game.skip({ hours: 24 });
  expect(stakes(game.player).list[0].dividends).toBeGreaterThan(0);
});

test('the next day he invests again, without another login', async () => {
  const game = await atLevel13();
  await game.open(lumo.PurchaseCommand.PurchaseShopView, company(game.player).shops[0].building_type);
  const { btnInvest, slider } = game.view(lumo.PurchaseShopView);
  // Set in the practice world and in the client's copy alike, since invest compares the amount
  // with the client's cash before it sends anything.
  game.player.role.cash = lumo.RoleData.Cash = 9_000_000;
  // Puts the whole day's room on the slider directly, as the least, the most and the value, so
  // that one tap uses it up.
  slider.initSlider(2_200_000, 2_200_000, 2_200_000);
  await game.tap(btnInvest);
  expect(btnInvest.disabled).toBe(true);
  await game.skip({ hours: 24 });
  // The page has stayed open, so the button can only come back through a refresh set off by the
  // new day.
  await game.until(() => !btnInvest.disabled);
});

test('a rival clan switches on different treatment: the news name it and restocking costs more, until it ends', async () => {
  const game = await atLevel13();
  const { building_id, building_type } = company(game.player).shops[0];
  const before = await quoteFor(game, building_id);
  const leader = centreOf(game.world, building_type).clans[0].members[0];
  game.world.attempt('treatment', () => treat(game.player, leader, building_type));
  await game.open(lumo.PurchaseCommand.PurchaseIndustryNewsView);
  expect(game.read(game.view(lumo.PurchaseIndustryNewsView).box.list.rowAt(0)!)).toContain(
    membership(leader).clan_name,
  );
  expect(lumo.PurchaseData.getPowerDiffrence(building_type)).toBe(10);
  // A difference of 10 percent makes the same refill cost 1.1 times as much.
  expect((await quoteFor(game, building_id)) / before).toBeCloseTo(1.1, 3);
  await game.skip({ hours: 2 });
  expect(lumo.PurchaseData.GetShop(building_type)?.open_dif_treat).toBe(0);
});

test('the secretary who does the buying is spared a different treatment', async () => {
  const game = await play({
    given(player) {
      player.role.company_level = 13;
      Object.assign(secretarySkills(player), { owned: [SecretarySkill.Purchase], purchases: 1 });
    },
  });
  const { building_id, building_type } = company(game.player).shops[0];
  const before = await quoteFor(game, building_id);
  const leader = centreOf(game.world, building_type).clans[0].members[0];
  game.world.attempt('treatment', () => treat(game.player, leader, building_type));
  // Waits until the client knows of the treatment; without this the difference of 0 below would
  // prove nothing, being also the value before the news arrives.
  await game.until(() => lumo.PurchaseData.GetShop(building_type)?.open_dif_treat === 1);
  expect([lumo.PurchaseData.getPowerDiffrence(building_type), await quoteFor(game, building_id)]).toEqual([0, before]);
});

test('the president finds his centres first and switches them all; a refusal switches none', async () => {
  const game = await play({ like: 'tycoon', manners: 'early' });
  await game.open(lumo.PurchaseCommand.PurchaseCenterView);
  const hub = game.view(lumo.PurchaseCenterView1);
  // The two centres his clan leads come before the others, and 1004 follows as the first of the
  // rest.
  expect(hub.box.items.slice(0, 3).map(({ shopType }) => shopType)).toEqual([...LED, 1004]);
  await game.tap(hub.btnTreatment);
  const changes = () => LED.map((id) => lumo.PurchaseData.getPowerDiffrence(id));
  // The refusal meets the first tap only. Both centres stay at 0 and the popup stays open, so the
  // second tap can succeed.
  game.refuse('GReqPurchaseDifferentTreatBatch');
  await game.tap(game.view(lumo.DiffIndustryView).btnOpen);
  expect(changes()).toEqual([0, 0]);
  await game.tap(game.view(lumo.DiffIndustryView).btnOpen);
  expect([changes(), hub.btnTreatment.visible]).toEqual([[-5, -5], false]);
  expect(lumo.PurchaseData.GetShop(LED[0])?.dif_cd).toBe(treatedUntil(game.player, LED[0]));

  // Row 0 is centre 1001, whose treatment was switched on just above; row 2 is 1004, which his
  // clan does not lead. The same button has to answer each with its own message.
  for (const [row, said] of [
    [0, 350218],
    [2, 350193],
  ]) {
    await game.tap(game.row<InstanceType<typeof lumo.PurchaseCenterItem>>(hub.box.list, row).imgShop);
    await game.tap(lumo.UpManager.getTabViewWithIndex(1)!);
    await game.tap(game.view(lumo.PurchaseClanPowerView).btnTreatment);
    expect(game.toasts.at(-1)).toBe(text(said));
    await game.tap(lumo.UpManager.getBackBtn()!);
  }
});

test("a clan's lead is his for as long as he is in it", async () => {
  const game = await play({ like: 'tycoon' });
  const clan = ownClan(game.player);
  await game.open(lumo.PurchaseCommand.PurchaseCenterView);
  const hub = game.view(lumo.PurchaseCenterView1);
  // Reads the items afresh at every call, because the waits below depend on the list changing
  // under the open page.
  const leads = (): number => hub.box.items.filter(({ isMine }) => isMine).length;
  expect(leads()).toBe(LED.length);
  expel(game.player);
  await game.until(() => !leads());
  enrol(game.player, clan);
  tellChanged([game.player]);
  await game.until(() => leads() === LED.length);
});

test('a clan is restricted at once, and a second time only after a yes', async () => {
  const game = await play({ like: 'tycoon' });
  // Counts requests sent, whether answered or not, which shows that nothing leaves before the
  // player has confirmed.
  const sent = () => game.requests.filter((name) => name === 'GReqPurchaseRestrict').length;
  for (const round of [1, 2]) {
    await game.open(lumo.PurchaseCommand.PurchaseLimitView, LED[0]);
    const page = game.view(lumo.PurchaseLimitView);
    await game.tap(page.btnRestrict);
    expect(game.toasts.at(-1)).toBe(text(350180));
    // Finds a clan other than the player's own to pick.
    const other = page.box.items.findIndex(({ clan_id }) => clan_id !== lumo.ClanInfo.ClanId);
    await game.tap(game.row(page.box.list, other));
    await game.tap(page.btnRestrict);
    // Holds in both rounds: the first request goes out at once, while the second is held back
    // until the question is answered, which brings the count to 2.
    expect(sent()).toBe(1);
    if (round === 2) await game.confirm();
    await game.until(() => !game.shows(lumo.PurchaseLimitView));
    expect(sent()).toBe(round);
  }
});

test('over a new line the list of all clans does not give way to an earlier search', async () => {
  const game = await play({ like: 'tycoon' });
  await game.open(lumo.PurchaseCommand.PurchaseLimitView, LED[0]);
  const { box, btnSearch, inputName } = game.view(lumo.PurchaseLimitView);
  const all = box.items.length;
  await game.type(inputName, box.items[1].clan_name!);
  await game.tap(btnSearch);
  expect(box.items.length).toBeLessThan(all);
  await game.type(inputName, '');
  await game.tap(btnSearch);
  await game.lookAway(() => {});
  // Gives an answer to the earlier search time to arrive; the full list must still stand
  // afterwards.
  await game.wait(4000);
  expect(box.items).toHaveLength(all);
});

test('nothing is missed of a search that was emptied before it failed', async () => {
  const game = await play({ like: 'tycoon', manners: '' });
  await game.open(lumo.PurchaseCommand.PurchaseLimitView, LED[0]);
  const { btnSearch, inputName } = game.view(lumo.PurchaseLimitView);
  game.lose('GReqClanSearch');
  await game.type(inputName, 'union');
  await game.tap(btnSearch);
  await game.type(inputName, '');
  await game.tap(btnSearch);
  // Long enough for the lost search to be given up. By then the field is empty, so its failure
  // must not be reported.
  await game.wait(12_000);
  expect(game.read()).not.toContain(text('listFailed'));
});

test('a restricted clan buys nothing there, and hears of it again after a login', async () => {
  const game = await play({ like: 'tycoon' });
  const { building_id, building_type } = company(game.player).shops[0];
  // Imposed before the reload, so that the client has to learn of it from the login.
  restrict(game.player, building_type, membership(game.player));
  await game.reload();
  expect(lumo.PurchaseData.purchaseShopLeft(building_type)).toBeGreaterThan(0);
  request(ConfigProto.PRO_REQ_ShopPurchase, { purchase_rate: 1, building_ids: [building_id] }, () => {});
  await game.until(() => game.toasts.includes(text('refused.clanRestricted')));
});

test('of a whole order only the shops of a restricted centre go without, and cost nothing', async () => {
  const game = await play({ like: 'tycoon' });
  const { shops } = company(game.player);
  const barred = shops[0];
  const other = shops.find(({ building_type }) => building_type !== barred.building_type)!;
  const price = await quoteFor(game, other.building_id);
  // The quote has already emptied the other shop, so now both stand empty and both would be
  // refilled if nothing were barred.
  barred.inventory = 0;
  restrict(game.player, barred.building_type, membership(game.player));
  const { cash } = game.player.role;
  const building_ids = [barred, other].map(({ building_id }) => building_id);
  request(ConfigProto.PRO_REQ_ShopPurchase, { purchase_rate: 4, building_ids }, () => {});
  await game.until(() => other.inventory > 0);
  // The barred shop is still empty, and the cash has fallen by the price of the other shop alone.
  expect([barred.inventory, cash - game.player.role.cash]).toEqual([0, price]);
});

test('a restriction outlasts another look at the centres, of which the server tells no clan again', async () => {
  const game = await play({ like: 'tycoon' });
  const left = (): number => lumo.PurchaseData.purchaseShopLeft(LED[0]);
  game.world.act(() => restrict(game.player, LED[0], membership(game.player)));
  await game.until(() => left() > 0);
  // With this update silenced, the scan cannot bring the restriction again, so whatever is left of
  // it must have been carried over.
  vi.spyOn(lumo.PurchaseData, 'updatePurchaseLimit').mockReturnValue();
  const before = lumo.PurchaseData.center_infos;
  lumo.PurchaseModule.ReqPurchaseScan();
  // A new center_infos object is the sign that the scan's answer has been taken in.
  await game.until(() => lumo.PurchaseData.center_infos !== before);
  expect(left()).toBeGreaterThan(0);
});

test('a badge explains its power, and a head opens the menu and puts it away again', async () => {
  const game = await play({ like: 'tycoon' });
  const open = async (): Promise<void> => {
    await game.open(lumo.PurchaseCommand.PurchaseShopView, LED[0]);
    await game.tap(lumo.UpManager.getTabViewWithIndex(2)!);
  };
  // The page is opened again while its first answer is on its way.
  game.hold('GReqPurchasePowerList');
  await open();
  await game.close();
  await open();
  await game.release('GReqPurchasePowerList');
  const { list } = game.view(lumo.PurchasePowerView).box;
  const [own, third] = [0, 2].map((n) => game.row<InstanceType<typeof lumo.PurchasePowerItem>>(list, n));
  expect([third.badgeAbsolute.visible, third.badgeFirst.visible, third.badgeTen.visible]).toEqual([false, false, true]);
  await game.tap(own.badgeAbsolute);
  expect(game.read(lumo.PurchaseTipsView.instance)).toContain(text(350224, 50, 5));
  // The same head is tapped twice: the first tap opens the menu, the second closes it. The tip
  // from the badge is gone after the first touch and stays away.
  for (const isShown of [true, false]) {
    await game.tap(third.head);
    expect([lumo.UIMenuManager.Instance.isShow(), lumo.PurchaseTipsView.instance.visible]).toEqual([isShown, false]);
  }
  await game.tap(third.head);
  game.view(lumo.PurchasePowerView).box.scroller.wheel(0, 50);
  expect(lumo.UIMenuManager.Instance.isShow()).toBe(false);
});
