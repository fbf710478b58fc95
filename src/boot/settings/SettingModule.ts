/*
 * Sends a gift code to the server and turns the answer into a flat list of goods. The callback
 * passes the resource text through goodsOf and sends the result on as a notification, which opens
 * the window that shows it.
 */
import { debug } from '../../core/debug.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { lumo } from '../../lumo.ts';
import type { GResUseRedeemCode } from '../../net/messages.ts';

/** An item by its id, or money by its type. */
export interface GoodsEntry {
  item_id: number;
  amount: number;
}

/** What a gift code held, as the server writes it. */
interface Resource {
  cash?: number;
  silver?: number;
  gold?: number;
  bindingGold?: number;
  personalCash?: number;
  item?: { id: number; num: number }[] | Record<string, { id: number; num: number }>;
}

/** Requests of the settings. */
export class SettingModule {
  static GReqUseRedeemCode(code: string): void {
    const { ApplicationFacade, ConfigProto, CSocket, ProtoBuilder, SettingCommand } = lumo;
    const request = Object.assign(ProtoBuilder.newClazz(ConfigProto.GReqUseRedeemCode), { code_id: code });
    const received = ({ resource }: GResUseRedeemCode): void =>
      ApplicationFacade.sendNotification(SettingCommand.GOODS_GET, goodsOf(resource ?? ''));
    CSocket.requestWithCallback(request, received, SettingModule);
  }
}

/**
 * With silver 0, gold 5 and one item of id 9 and num 2 the result is gold 5, then item 9 with
 * amount 2.
 */
function goodsOf(text: string): GoodsEntry[] {
  let resource: Resource = {};
  try {
    // A text that reads "null" parses without an error, so it is replaced here and the
    // destructuring below does not throw.
    resource = JSON.parse(text) ?? {};
  } catch {
    // An unreadable text ends in an empty list rather than an error.
    debug('what a gift code held cannot be read');
  }
  const { cash, silver, gold, bindingGold, personalCash, item } = resource;
  const { MTC_CASH, MTC_SILVER, MTC_GOLD, MTC_BINDING_GOLD, MTC_PERSONAL_CASH } = MoneyTypeConfig;
  const money: [number, number | undefined][] = [
    [MTC_CASH, cash],
    [MTC_SILVER, silver],
    [MTC_GOLD, gold],
    [MTC_BINDING_GOLD, bindingGold],
    [MTC_PERSONAL_CASH, personalCash],
  ];
  // Absent, zero and negative sums drop out, as Number(undefined) is NaN and NaN > 0 is false.
  // Items are kept whatever their num, and Object.values takes them from an array or a record
  // alike.
  return [
    ...money.flatMap(([item_id, amount]) => (Number(amount) > 0 ? [{ item_id, amount: Number(amount) }] : [])),
    ...Object.values(item ?? {}).map(({ id, num }) => ({ item_id: id, amount: num })),
  ];
}
