import { IGoldType } from '../../../core/shared/paidGoods.ts';
import { Config, type Row } from '../../../core/tables/Config.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { sellsLess } from '../../data/sellsLess.ts';
import { bonusGold, loyaltyRate } from './prices.ts';

const TEXT = { names: 745000, first: 740028, points: 740203, gift: 740204, loyalty: 740205, doubled: 745511 };
/** The largest recharge, by its goods. */
const LARGEST = [6, 106, 206];

export type RechargeOffer = ReturnType<typeof offerOf>;

/** What the doubling event adds to these goods, in percent, and how often still; null where it is no better than `usual`. */
export function doublingOf(index: number, usual: number): { addition: number; left: number } | null {
  const { GoldDoubleData } = lumo;
  const tier = GoldDoubleData.isOpen() && GoldDoubleData.additionData[GoldDoubleData.getAdditionLevel()];
  if (!tier) return null;
  const left = tier.limit_num - (GoldDoubleData.rewardsData[index] ?? 0);
  return left > 0 && tier.addition > usual ? { addition: tier.addition, left } : null;
}

/** The platform's gold recharges, as they stand for this player now. */
export function rechargeOffers(): RechargeOffer[] {
  const { BuyGoldData, GameConfig, RoleData } = lumo;
  const paid = RoleData.RoleDetail?.accumulate_recharge_cash ?? 0;
  const loyalty = loyaltyRate(Object.values(Config.ActivityRecharge), paid);
  return Object.values(GameConfig.select('BuyGold', { Platform: BuyGoldData.OSType(), Type: IGoldType.recharge }) ?? [])
    .sort((a, b) => a.Idx - b.Idx)
    .map((goods, position) => offerOf(goods, position + 1, loyalty))
    .filter(({ item_index }) => !(sellsLess() && LARGEST.includes(item_index)));
}

function offerOf(goods: Row<'BuyGold'>, order: number, loyalty: number) {
  const { MallData, NativeHelper, VipModel } = lumo;
  const { Idx, Gold, Gift, Money, FirstChargeTimes } = goods;
  // Nobody is promised a first purchase's bonus before it is known what he has bought.
  const isNew = MallData.rechargeList !== null && !MallData.rechargeList[Idx];
  const isFirstOffer = isNew && FirstChargeTimes > 1;
  const [gift, extra] = [Gold ? Math.ceil((100 * Gift) / Gold) : 0, Math.floor(loyalty / 10)];
  const doubling = doublingOf(Idx, gift + extra);
  const bonus = doubling ? Math.floor((Gold * doubling.addition) / 100) : bonusGold(goods, isNew, loyalty);
  const [gold, points] = VipModel.rateOf('Gold_VIP');

  function banner(): string {
    if (isFirstOffer) return text(TEXT.first, FirstChargeTimes);
    if (doubling) return text(TEXT.doubled, (1 + doubling.addition / 100).toFixed(1), doubling.left);
    return text(TEXT.gift, gift) + (loyalty > 0 ? text(TEXT.loyalty, extra) : '');
  }

  return {
    item_index: Idx,
    item_order: order,
    item_price: NativeHelper.isNative() ? text('mall.yuan', Money) : `¥ ${Money}`,
    icon: `FMall_${order}_png`,
    name: text(TEXT.names + Idx),
    item_gift: Gift,
    item_gold: Gold,
    giftPercent: loyalty / 1000,
    lbl_tab_right: banner(),
    img_tab_right: isFirstOffer || doubling ? 'FCommon_Position1_png' : 'FCommon_Position3_png',
    lbl_gift_gold: bonus > 0 ? `+${lumo.Utils.currencyForamt(bonus)}` : '',
    recharge_state: Number(isNew),
    FirstChargeTimes,
    describe: text(TEXT.points, lumo.Utils.currencyForamt(Math.ceil((Gold * points) / gold))),
    is_double_gold: doubling !== null,
  };
}
