// What is sold for real money is sold here for none. The page orders over the platform, and the game tells of the goods.
import { randomBytes } from 'node:crypto';
import type { IGoldType } from '../../src/core/shared/paidGoods.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import {
  addsToRole,
  corner,
  give,
  happened,
  MoneyEvent,
  type Player,
  refuse,
  type Row,
  sendMail,
  table,
} from '../kit/index.ts';
import { addVipPoints, issueVipCode } from '../role/vip.ts';
import { countRecharge, rechargeGifts } from './firstRecharge.ts';

type PaidGoods = Row<'BuyGold'>;

declare module '../kit/happenings.ts' {
  interface Happenings {
    /** A payment is booked and its goods are delivered. It counts in yuan. */
    recharge: { goods: PaidGoods; count: number };
  }
}

interface Seller {
  /** Refuses what the player may not buy: asked for the order, and again when it is paid. */
  check?(player: Player, goods: PaidGoods): void;
  /** Hands over whatever comes beside the goods' `Gold` and VIP points. */
  deliver(player: Player, goods: PaidGoods): void;
}

/** Nobody says when an order is cancelled, so the oldest lapse. */
const OPEN_ORDERS = 10;

const sellers = new Map<number, Seller>();

export const till = corner('cashier', () => ({
  /** The newest first. */
  open: [] as { id: string; goods: number }[],
  /** In yuan, ever. */
  paid: 0,
  /** The goods that were ever delivered. */
  bought: [] as number[],
}));

/** The orders that were booked last, the newest first. */
const receipts = corner('cashier-receipts', () => ({ orders: [] as string[] }));

export const isBooked = (player: Player, id: string): boolean => receipts(player).orders.includes(id);

/** Puts a kind of goods on sale. */
export function sells(type: IGoldType, seller: Seller): void {
  sellers.set(type, seller);
}

function onSale(player: Player, index: number): [PaidGoods, Seller] {
  const goods = table('BuyGold').find(({ Idx }) => Idx === index) ?? refuse('refused.notOnSale');
  const seller = sellers.get(goods.Type) ?? refuse('refused.notOnSale');
  seller.check?.(player, goods);
  return [goods, seller];
}

export function placeOrder(player: Player, index: number): { order: string; price: number; gold: number } {
  const [{ Money, Gold }] = onSale(player, index);
  const id = randomBytes(16).toString('hex');
  till(player).open = [{ id, goods: index }, ...till(player).open].slice(0, OPEN_ORDERS);
  return { order: id, price: Money, gold: Gold };
}

export function bookOrder(player: Player, id: string): void {
  const own = till(player);
  const order = own.open.find((one) => one.id === id) ?? refuse('refused.noOrder');
  const [goods, seller] = onSale(player, order.goods);
  own.open = own.open.filter((one) => one !== order);
  receipts(player).orders = [id, ...receipts(player).orders].slice(0, OPEN_ORDERS);
  own.paid += goods.Money;
  addVipPoints(player, goods.VipGold);
  countRecharge(player, goods);
  if (goods.CodeProcess > 0) {
    issueVipCode(player, goods.CodeProcess);
    sendMail(player, SecretaryType.RSystemVipProcessCode);
  }
  player.push('GResRecharge', {
    index: goods.Idx,
    add_vip: goods.VipGold,
    first_recharge_gifted: rechargeGifts(player).first,
    total_recharge: own.paid,
  });
  give(player, { gold: goods.Gold }, MoneyEvent.RechargeAddGold);
  seller.deliver(player, goods);
  if (!own.bought.includes(goods.Idx)) own.bought.push(goods.Idx);
  happened(player, 'recharge', { goods, count: goods.Money });
}

addsToRole((player) => {
  const { paid } = till(player);
  return { role_detail: { accumulate_recharge_cash: paid, accumulate_recharge_money: paid } };
});
