import { debug } from '../../core/debug.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { request } from '../../net/request.ts';

/** An item by its id, or money by its type. */
export interface GoodsEntry {
  item_id: number;
  amount: number;
}

/** The kinds of money that a code can hold, in the order they are shown. */
const MONEY = [
  ['cash', MoneyTypeConfig.MTC_CASH],
  ['silver', MoneyTypeConfig.MTC_SILVER],
  ['gold', MoneyTypeConfig.MTC_GOLD],
  ['bindingGold', MoneyTypeConfig.MTC_BINDING_GOLD],
  ['personalCash', MoneyTypeConfig.MTC_PERSONAL_CASH],
] as const;

/** What a gift code held, as the server writes it. */
type Resource = { [Key in (typeof MONEY)[number][0]]?: number } & {
  item?: { id: number; num: number }[] | Record<string, { id: number; num: number }>;
};

/** Redeems gift codes. */
export class SettingModule {
  static GReqUseRedeemCode(code: string) {
    return request(ConfigProto.GReqUseRedeemCode, { code_id: code }, ({ resource }) =>
      notify(lumo.SettingCommand.GOODS_GET, goodsOf(resource ?? '')),
    );
  }
}

export function goodsOf(written: string): GoodsEntry[] {
  let resource: Resource = {};
  try {
    resource = JSON.parse(written) ?? {};
  } catch {
    debug('what a gift code held cannot be read');
  }
  const money = MONEY.map(([key, item_id]) => ({ item_id, amount: Number(resource[key]) }));
  const items = Object.values(resource.item ?? {}).map(({ id, num }) => ({ item_id: id, amount: num }));
  return [...money.filter(({ amount }) => amount > 0), ...items];
}
