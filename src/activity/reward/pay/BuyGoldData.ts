import { debug } from '../../../core/debug.ts';
import { AppConfig, type PayOrder } from '../../../core/platform/AppConfig.ts';
import { rich, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { HttpClient } from '../../../net/HttpClient.ts';

interface OrderReply {
  /** 0 with an order. */
  error?: number | string;
  ret?: PayOrder;
  code?: number | string;
  /** Why there is none. */
  data?: string;
}

const TEXT = { confirm: 740213, reallyBuy: 740214 };
const WITHOUT_RECHARGE = ['quickyyb', 'brint2', 'wanba'];
/** The one platform whose server must hear from the client that a payment is made. */
const CONFIRMING = 'ysdkandroid';
const NEEDS_REAL_NAME = 30002;

function queryOf(fields: Record<string, string | number>): string {
  return Object.entries(fields)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');
}

const purchaseOf = (goods_id: number) => ({
  server_id: AppConfig.Server.id,
  rid: Number(lumo.RoleData.RoleID),
  platform: AppConfig.PLATFORM,
  goods_id,
});

/** Orders what costs real money, and hands the order to whoever takes the payment. The goods come as news. */
export class BuyGoldData {
  /** The `Idx` of the goods that are being paid for. The shell's hook and its report read it. */
  static good_id = 0;

  /** The column `Platform` of the goods, and the device type of the login. */
  static OSType(): number {
    return { ios: 1, android: 2 }[AppConfig.os ?? ''] ?? 3;
  }

  static recharge(goods: number): void {
    const { MessageTip, RoleData, SourceUtils } = lumo;
    if (SourceUtils.isWechatLimit()) return MessageTip.AddMessageInfo(text('pay.hidden'));
    if (WITHOUT_RECHARGE.includes(AppConfig.PLATFORM)) return MessageTip.AddMessageInfo(text('pay.notOpen'));
    this.good_id = goods;
    const buyer = RoleData.RoleID;
    const query = queryOf({ action: 'pay.order', ...purchaseOf(goods), level: RoleData.CompanyLevel });
    const answered = (reply: OrderReply): unknown => RoleData.RoleID === buyer && this.orderCallback(reply, goods);
    HttpClient.get(answered, null, query + AppConfig.HTTP_QUERY);
  }

  static orderCallback({ error, ret, code, data }: OrderReply, goods = this.good_id): void {
    const pay = (order: PayOrder): void => {
      // Other goods may have been tapped since.
      this.good_id = goods;
      AppConfig.Pay?.(order);
    };
    if (AppConfig.Pay && Number(error) === 0 && ret) {
      if (!AppConfig.CONFIRM_CHARGE) return pay(ret);
      const question = rich(TEXT.reallyBuy, String(ret.gold));
      lumo.UpManager.dialog(question, (yes) => yes && pay(ret.query as PayOrder), text(TEXT.confirm));
    } else if (data) {
      if (Number(code) === NEEDS_REAL_NAME) lumo.NativeHelper.onRealNameVerification(1);
      else lumo.MessageTip.AddMessageError(lumo.Utils.escapeRich(String(data)));
    }
  }

  /** Passes on what the shell has said of a payment. */
  static rechargeAgain(goods: number): void {
    this.good_id = goods;
    if (AppConfig.PLATFORM !== CONFIRMING) return;
    const address = `${lumo.SourceUtils.getServerConfig()}pay/callback/${CONFIRMING}`;
    const query = queryOf(purchaseOf(goods)) + AppConfig.HTTP_QUERY + AppConfig.HTTP_PAYRESULT;
    HttpClient.getByUrl(address, (reply: unknown) => debug('payment confirmed', reply), null, query);
  }
}
