import { lanes } from '../../src/trade/sea/chart.ts';
import { TradeGoodsType } from '../../src/trade/tradeTypes.ts';
import { courseLength } from '../../src/trade/voyage.ts';
import { corner, diceFor, MINUTE, type Player, refuse, type Row, rowsBy, table } from '../kit/index.ts';

const { TGT_SELLQUALITY, TGT_SELLSMUGGLED, TGT_PURCHASE } = TradeGoodsType;

/** So long prices hold. What a harbour deals in stays, so no voyage finds its buyer gone. */
const OFFER_TIME = 5 * MINUTE;

/** By harbour: how well it knows the company, and when the company had its item. */
export const standing = corner('harbours', () => ({
  friendly: {} as Record<number, number>,
  exchanges: [] as { harbour_id: number; time: number }[],
}));

export const harbourRow = (id: number): Row<'TradeHarbour'> =>
  table('TradeHarbour').find(({ TypeId }) => TypeId === id) ?? refuse('refused.noCourse');

export const goodsRow = (id: number): Row<'TradeGoods'> => table('TradeGoods').find(({ TypeId }) => TypeId === id)!;

const courseRow = rowsBy('TradeCourseShortest', 'StartHarbour', 'EndHarbour');

export function distanceBetween(one: number, other: number): number {
  const { Course } = courseRow(Math.min(one, other), Math.max(one, other)) ?? refuse('refused.noCourse');
  return courseLength(
    String(Course)
      .split('|')
      .map((leg) => leg.split('_')),
  );
}

const neighboursOf = (id: number): number[] =>
  lanes.flatMap(({ ports: [one, other] }) => (one === id ? [other] : other === id ? [one] : []));

/** Its own produce first; the last is smuggled. */
function exportsOf(id: number): number[] {
  const kinds = table('TradeGoods').length;
  return Array.from({ length: harbourRow(id).SaleNum }, (_, n) => ((id * 5 + n * 4) % kinds) + 1);
}

/** What its neighbours have and it has not: of each the first, before the second of any. */
function importsOf(id: number): number[] {
  const own = exportsOf(id);
  const near = neighboursOf(id).map(exportsOf);
  const wanted = own.flatMap((_, rank) => near.map((goods) => goods[rank]));
  return [...new Set(wanted)].filter((goods) => !own.includes(goods)).slice(0, harbourRow(id).BuyNum);
}

/** A harbour with its offers of the moment, the same for everybody. */
export function harbourAt(harbour_id: number, seconds: number) {
  const period = Math.floor(seconds / OFFER_TIME);
  const end_time = (period + 1) * OFFER_TIME;
  const dice = diceFor('harbour', harbour_id, period);
  const offer = (goods_id: number, type: TradeGoodsType) => {
    const kind = ({ [TGT_SELLQUALITY]: 'Quality', [TGT_SELLSMUGGLED]: 'Smuggle', [TGT_PURCHASE]: 'Sale' } as const)[
      type
    ];
    const row = goodsRow(goods_id);
    return {
      harbour_id,
      goods_id,
      type,
      end_time,
      price: dice.between(row[`${kind}PriceMin`], row[`${kind}PriceMax`]),
    };
  };
  const { InvestigateMin, InvestigateMax, SaleNum } = harbourRow(harbour_id);
  return {
    harbour_id,
    end_time,
    investigate: dice.between(InvestigateMin, InvestigateMax),
    list: [
      ...exportsOf(harbour_id).map((goods, n) => offer(goods, n < SaleNum - 1 ? TGT_SELLQUALITY : TGT_SELLSMUGGLED)),
      ...importsOf(harbour_id).map((goods) => offer(goods, TGT_PURCHASE)),
    ],
  };
}

export function priceAt(player: Player, harbour: number, goods: number, type: TradeGoodsType): number {
  const { list } = harbourAt(harbour, player.seconds);
  return (list.find((one) => one.goods_id === goods && one.type === type) ?? refuse('refused.notTraded')).price;
}

export function harbourList(player: Player) {
  const list = table('TradeHarbour').map(({ TypeId }) => ({
    ...harbourAt(TypeId, player.seconds),
    friendly: standing(player).friendly[TypeId],
  }));
  return { list, end_time: list[0].end_time };
}
