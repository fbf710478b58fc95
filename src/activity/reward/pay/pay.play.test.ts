/*
 * Plays recharges from the order to the booked goods, and checks the refusals, the confirmation,
 * the queries sent and the payment chooser. `takeOrders` replaces `AppConfig.Pay`, so an order
 * ends in a list instead of on a payment page. The tests change the shared `AppConfig`, and the
 * hook after each test puts its settings back.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { bookOrder } from '../../../../practice/cashier/orders.ts';
import { hireSecretary } from '../../../../practice/secretary/skills.ts';
import { vip } from '../../../../practice/role/vip.ts';
import { play } from '../../../../tests/support/play.ts';
import { AppConfig, type PayOrder } from '../../../core/platform/AppConfig.ts';
import { SecretarySkill } from '../../../core/shared/secretaryTypes.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { HttpClient } from '../../../net/HttpClient.ts';

/**
 * Both are the `Idx` of goods. Booking 731 hires the secretary with the skill `Visit`.
 */
const [VISITS, TRADE] = [731, 734];
/**
 * Read once at load, before a test changes them. A test that changes a further setting must have
 * it added here and in the hook, or the change leaks into the next test.
 */
const { Pay, PLATFORM, IsShowPay, CONFIRM_CHARGE, HTTP_QUERY, HTTP_PAYRESULT } = AppConfig;
afterEach(
  () => void Object.assign(AppConfig, { Pay, PLATFORM, IsShowPay, CONFIRM_CHARGE, HTTP_QUERY, HTTP_PAYRESULT }),
);

/** Plays the hosting page: keeps each order, with the goods that a shell would have filled in. */
function takeOrders(): PayOrder[] {
  const orders: PayOrder[] = [];
  // `good_id` is right at this moment because `orderCallback` sets it again just before it calls
  // `Pay`.
  AppConfig.Pay = (order) => orders.push({ ...order, goodsId: lumo.BuyGoldData.good_id });
  return orders;
}

test('each of two orders keeps its goods, and one that is paid is booked once', async () => {
  const game = await play();
  const orders = takeOrders();
  const { gold } = game.player.role;
  const { progress } = vip(game.player);
  // The second call follows at once and overwrites `good_id`, so this shows that each reply still
  // finds its own goods: 734 at a price of 30, then 731 at 6.
  lumo.BuyGoldData.recharge(TRADE);
  lumo.BuyGoldData.recharge(VISITS);
  await game.until(() => orders.length === 2);
  expect(orders).toMatchObject([
    { goodsId: TRADE, price: 30 },
    { goodsId: VISITS, price: 6 },
  ]);
  // An order alone brings no gold; that comes with the booking below.
  expect(game.player.role.gold).toBe(gold);

  const book = () => game.world.act(() => bookOrder(game.player, String(orders[1].order)));
  book();
  // Booking the same order again throws, so the sums below rise by a single 60.
  expect(book).toThrow();
  await game.until(() => game.shows(lumo.EffectEmploySec));
  await game.celebrate();
  const { Gold, VipProgress, skill_id } = lumo.RoleData;
  expect([Gold, game.player.role.gold, skill_id]).toEqual([gold + 60, gold + 60, [SecretarySkill.Visit]]);
  expect([VipProgress, vip(game.player).progress]).toEqual([progress + 60, progress + 60]);
});

// The first row sets both obstacles at once and so fixes their order: hidden payments are reported
// before a platform that takes none. The last two rows get past both checks and are refused in the
// reply to the order.
test.each([
  ['payments are hidden', { IsShowPay: 0, PLATFORM: 'wanba' }, TRADE, 'pay.hidden'],
  ['the platform takes none', { PLATFORM: 'wanba' }, TRADE, 'pay.notOpen'],
  ['there are no such goods', {}, 404, 'refused.notOnSale'],
  ['she is hired already', {}, VISITS, 'refused.hiredAlready'],
])('no order when %s', async (_, settings, goods, why) => {
  // She is hired in each row, though only the last one depends on it.
  const game = await play({ given: (player) => hireSecretary(player, SecretarySkill.Visit) });
  const orders = takeOrders();
  Object.assign(AppConfig, settings);
  lumo.BuyGoldData.recharge(goods);
  await game.until(() => game.toasts.length > 0);
  expect([game.toasts, orders]).toEqual([[text(why)], []]);
});

test('a platform may want the purchase confirmed, or a real name', async () => {
  const game = await play();
  const orders = takeOrders();
  const verify = vi.spyOn(lumo.NativeHelper, 'onRealNameVerification').mockImplementation(() => {});
  AppConfig.CONFIRM_CHARGE = true;
  // When a confirmation is wanted, the order to pay lies in `ret.query`, so `Pay` receives the
  // token and not the gold, which only fills the question.
  lumo.BuyGoldData.orderCallback({ error: 0, ret: { gold: 60, query: { token: 't' } } }, 6);
  await game.wait(400);
  expect(await game.confirm()).toContain(text(740214, 60));
  // The code 30002 leads to the real-name check instead of a message, hence the empty list of
  // toasts. `data` must not be empty, or the reply is passed over.
  lumo.BuyGoldData.orderCallback({ error: 1, code: 30002, data: 'Who are you?' });
  expect([orders, verify.mock.calls, game.toasts]).toEqual([[{ token: 't', goodsId: 6 }], [[1]], []]);
});

test('what the platform server is asked', async () => {
  await play();
  const get = vi.spyOn(HttpClient, 'get').mockImplementation(() => {});
  const getByUrl = vi.spyOn(HttpClient, 'getByUrl').mockImplementation(() => {});
  // The `&` in the platform shows that values are encoded, as `a%26b`, while `HTTP_QUERY` is
  // appended as it stands.
  Object.assign(AppConfig, { PLATFORM: 'a&b', HTTP_QUERY: '&token=t', HTTP_PAYRESULT: '&paid=1' });
  const buyer = `server_id=1&rid=${lumo.RoleData.RoleID}`;
  lumo.BuyGoldData.recharge(6);
  // Sends nothing on this platform; the single expected call comes from the one after the change
  // to `ysdkandroid`.
  lumo.BuyGoldData.rechargeAgain(6);
  AppConfig.PLATFORM = 'ysdkandroid';
  lumo.BuyGoldData.rechargeAgain(6);
  expect(get.mock.calls[0][2]).toBe(`action=pay.order&${buyer}&platform=a%26b&goods_id=6&level=12&token=t`);
  // Only the last three parts of the address are compared, so the server it starts with does not
  // matter.
  expect(
    getByUrl.mock.calls.map(([address, , , query]) => `${address.split('/').slice(-3).join('/')}?${query as string}`),
  ).toEqual([`pay/callback/ysdkandroid?${buyer}&platform=ysdkandroid&goods_id=6&token=t&paid=1`]);
});

test('the chooser offers what is installed, and tells the shell the choice', async () => {
  const game = await play();
  const pay = vi.spyOn(lumo.NativeHelper, 'pay').mockImplementation(() => {});
  lumo.NativeHelper.pay_data = { goodsId: 6 };
  await game.open(lumo.PayCommand.PAYMENT_PANEL);
  const { m_gpAlipay, m_gpWechat } = game.view(lumo.PaymentPanel);
  expect(m_gpWechat.visible).toBe(false);
  await game.tap(m_gpAlipay);
  expect([pay.mock.calls, game.shows(lumo.PaymentPanel)]).toEqual([[[{ goodsId: 6, pay_type: 2 }]], false]);
});
