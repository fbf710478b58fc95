import { freshAtLogout } from '../../../core/atLogout.ts';
import { atMidnight } from '../../../core/atMidnight.ts';
import type { GResItemShop, GResLimitBuyShop, GResLimitBuyShopInfo } from '../../../../data/schema/messages.d.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { Config, type Row } from '../../../core/tables/Config.ts';
import { notify, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { query, request } from '../../../net/request.ts';
import type { Known } from '../../data/distribute.ts';
import { cardFits, isOnSale, isTimed, stockOf } from './prices.ts';

const TEXT = { hot: 740010, names: 900000, descriptions: 910000 };
export const WEEK_USED_UP = 26005;
/** Sorts behind every hot sale. */
const NOT_HOT = 999;
/** The briefcase and its key: with either in the bag, the tool bar has a button for them. */
const BRIEFCASE_ITEMS = [9053, 9052];

export type MallGoods = ReturnType<typeof goodsOf>;

/** A quick purchase notes on the line how many are left and what one costs. */
export type LimitLine = GResLimitBuyShopInfo & { max?: number; price?: number };

export interface DiscountCard {
  item_id: number;
  /** The price factor, in thousandths. */
  discount: number;
  num: number;
}

function goodsOf(row: Row<'Mall'>, bought: number) {
  const isMarked = row.HotSale !== 0 || isTimed(row);
  return {
    tool_id: row.Index,
    hot_sale: row.HotSale || NOT_HOT,
    tool_order: row.Order,
    tool_type: row.Type,
    tab_left: isMarked ? 'FCommon_SmuggleSign2_png' : null,
    tab_label: isMarked ? text(TEXT.hot) : null,
    gold_price: row.Gold,
    gold_icon: 'FCommon_Gold_png',
    tool_name: text(TEXT.names + row.Index),
    tool_describe: text(TEXT.descriptions + row.Index),
    tool_saleStartTime: row.SaleStartTime,
    tool_saleEndTime: row.SaleEndTime,
    tool_buyMax: row.BuyMaxAWeek,
    tool_boughtTimes: bought,
  };
}

export const leftThisWeek = ({ tool_buyMax, tool_boughtTimes }: MallGoods): number =>
  tool_buyMax ? Math.max(0, tool_buyMax - tool_boughtTimes) : Infinity;

/** The mall's goods, the limited shop beside it, and which recharges were bought before. */
export class MallData {
  static itemList: MallGoods[] | null = null;
  static itemInfo: Record<number, MallGoods | undefined> | null = null;
  static limitTimeData: Known<GResLimitBuyShop & { end_date: number }> | null = null;
  /** Sparse: holds the index of each goods that was ever bought, at that index. */
  static rechargeList: (number | undefined)[] | null = null;

  static {
    atMidnight(() => this.boughtWeekLimitTimes());
  }

  static readonly clear = freshAtLogout(this);

  // ── The mall ──

  static boughtWeekLimitTimes() {
    return query(ConfigProto.PRO_REQ_ITEM_SHOP, {}, (answer) => MallData.fillShelves(answer));
  }

  private static fillShelves({ buy_limit_item_week_list }: GResItemShop): void {
    const bought = new Map(buy_limit_item_week_list.map((line) => [line.item_id, line.buy_number]));
    const now = lumo.Utils.getServerTime();
    MallData.itemList = Object.values(Config.Mall)
      .filter((row) => isOnSale(row, now))
      // An open counter goes on with the goods that it has.
      .map((row) => Object.assign(MallData.itemInfo?.[row.Index] ?? {}, goodsOf(row, bought.get(row.Index) ?? 0)))
      .sort((a, b) => a.hot_sale - b.hot_sale || a.tool_order - b.tool_order || a.tool_id - b.tool_id);
    MallData.itemInfo = Object.fromEntries(MallData.itemList.map((goods) => [goods.tool_id, goods]));
    notify(lumo.MallCommand.MALL_GOODS_REFRESH);
  }

  static getItemInfo({ id }: { id: number }): MallGoods | undefined {
    return MallData.itemInfo?.[id];
  }

  static getItemList(): MallGoods[] {
    return MallData.itemList ?? [];
  }

  static canBuy(id: number): boolean {
    return Boolean(MallData.getItemInfo({ id }) ?? MallData.checkJoinLimitShop(id));
  }

  static buyItem(goods: MallGoods, count: number) {
    const { tool_type: item_type, tool_id: item_id } = goods;
    const answered = (): void => {
      if (goods.tool_buyMax) goods.tool_boughtTimes += count;
      if (BRIEFCASE_ITEMS.some((id) => lumo.BagData.GetNum(id) > 0)) notify(lumo.ToolBarCommand.ResetBtn);
      notify(lumo.MallCommand.MALL_GOODS_REFRESH);
    };
    return request(
      ConfigProto.PRO_REQ_SHOP_BUY_ITEM,
      { item_type, item_id, buy_number: count, money_type: MoneyTypeConfig.MTC_GOLD },
      { answered, addsTo: () => lumo.BagData.GetNum(item_id), reads: () => MallData.boughtWeekLimitTimes() },
    );
  }

  // ── The limited shop ──

  static isOpenLimitShop(): boolean {
    return (MallData.limitTimeData?.end_date ?? 0) > lumo.Utils.getServerTime();
  }

  /** A new list of the very same lines. */
  static getLimitItemList(): LimitLine[] {
    return [...(MallData.limitTimeData?.info ?? [])];
  }

  static checkJoinLimitShop(id: number): LimitLine | false {
    if (!MallData.isOpenLimitShop()) return false;
    return MallData.getLimitItemList().find((line) => line.item_id === id && stockOf(line) > 0) ?? false;
  }

  static updateLimitItem(id: number, count: number): void {
    for (const line of MallData.getLimitItemList()) if (line.item_id === id) line.buy_number += count;
  }

  static buyLimitItem(id: number, count: number, cardId = 0) {
    const answered = (_: object, isKnown: boolean): void => {
      if (!isKnown) MallData.updateLimitItem(id, count);
      notify(lumo.MallCommand.MALL_GOODS_REFRESH);
    };
    const addsTo = () => MallData.getLimitItemList().find((line) => line.item_id === id)?.buy_number;
    return request(
      ConfigProto.GReqBuyLimitItem,
      { item_id: id, num: count, discount_card_id: cardId },
      { answered, addsTo, reads: () => lumo.ActivityData.getActivityDetailedInfo([lumo.ActivityTyps.LimitBuyShop]) },
    );
  }

  static getCanUseCard(price: number): DiscountCard[] {
    return Object.values(Config.ItemDiscountCard)
      .filter((card) => cardFits(card, price))
      .map(({ Item, Discount }) => ({ item_id: Item, discount: Discount, num: lumo.BagData.GetNum(Item) }))
      .filter(({ num }) => num > 0);
  }

  // ── Recharges ──

  static getRechargeList(): void {
    if (MallData.rechargeList) notify(lumo.MallCommand.MALL_RECHARGE_REFRESH);
    else MallData.GReqRechargeList();
  }

  static GReqRechargeList() {
    return query(ConfigProto.GReqRechargeList, {}, ({ idxs }) => {
      const bought: number[] = (MallData.rechargeList = []);
      for (const index of idxs) bought[index] = index;
      notify(lumo.MallCommand.MALL_RECHARGE_REFRESH);
      notify(lumo.ActivityCommand.RefreshNovicePackPanel, true);
      notify(lumo.ActivityCommand.RefreshActivityRushBuy);
      notify(lumo.ActivityCommand.SuperValuePackCenter_Refresh);
    });
  }
}
