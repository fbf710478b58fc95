import { ActivityDot } from '../../../core/ActivityDot.ts';
import { FeatureCommand } from '../../../core/FeatureCommand.ts';
import { PropUseType } from '../../../core/shared/companyTypes.ts';
import { note, notify, rich, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { GPanel } from '../../../ui/panel/GPanel.ts';
import type { MallWish } from './MallBuyTool.ts';
import { leftThisWeek, type LimitLine, WEEK_USED_UP } from './MallData.ts';
import type { BonusTip } from './RechargeItem.ts';

const TEXT = { mall: 740001, items: 740002, limited: 740003, buy: 740004, gold: 710013, buyIt: 711206, go: 720255 };

interface Opening {
  /** Takes the place of the popup below, with a way back to it. */
  haveBack?: boolean;
}

export class MallCommand extends FeatureCommand {
  static readonly MALL_RECHARGE = this.answers('mall_recharge', () => {
    if (lumo.SourceUtils.isWechatLimit()) lumo.MessageTip.AddMessageInfo(text('pay.hidden'));
    else openMall('last');
  });
  static readonly MALL_TOOLS = this.answers('mall_tools', (id: number | undefined) => openMall('first', id));
  static readonly USED_MALL = this.answers('used_mall', useOrOffer);
  static readonly MALL_BUYTOOL = this.answers('mall_buytool', quickBuy);
  static readonly MALL_RECHARGE_REFRESH = this.answers('mall_recharge_refresh');
  static readonly MALL_LIMITBUYTOOL = this.answers('MALL_LIMITBUYTOOL', (line: LimitLine & Opening) =>
    pop(new lumo.MallLimitBuyTool(line), line),
  );
  static readonly MALL_LIMITTIME = this.answers('MALL_LIMITTIME', (opening: Opening | undefined) =>
    pop(new lumo.MallLimitTimePanel(undefined, 'alone'), opening),
  );

  static readonly MALL_SHOW_TIP = note<BonusTip>('mall_show_tip');
  /** The goods have come, or some were bought. */
  static readonly MALL_GOODS_REFRESH = note('mall_goods_refresh');

  override execute(...notification: Parameters<FeatureCommand['execute']>): void {
    if (lumo.MallData.isOpenLimitShop()) lumo.DotUtils.sendActivityDot(ActivityDot.LimitBuyShop, 1);
    super.execute(...notification);
  }
}

function openMall(tab: 'first' | 'last', id?: number): void {
  const all = [
    { title: TEXT.limited, view: 'MallLimitTimePanel' },
    { title: TEXT.items, view: 'ItemList' },
    { title: TEXT.gold, view: 'Recharge' },
  ] as const;
  const tabs = all.slice(lumo.MallData.isOpenLimitShop() ? 0 : 1);
  const titles = tabs.map(({ title }) => text(title));
  const views = tabs.map(({ view }) => view);
  lumo.UpManager.tabView(text(TEXT.mall), titles, views, tab === 'first' ? 0 : tabs.length - 1, id);
}

function pop(view: GPanel, opening?: Opening): void {
  if (opening?.haveBack) lumo.UpManager.popView(view, text(TEXT.buy));
  else lumo.UpManager.popSmallView(view, text(TEXT.buy));
}

function useOrOffer(id: number): void {
  const { BagCommand, BagData, IconHelper, MallData, UpManager } = lumo;
  const stack = BagData.usable(id);
  if (stack) return notify(BagCommand.ITEM_USE, { ...stack, use_type: PropUseType.PUT_BAG });
  const type = MallData.getItemInfo({ id })?.tool_type;
  const buy = () => notify(MallCommand.MALL_BUYTOOL, { id, type });
  UpManager.offer(rich(TEXT.buyIt, IconHelper.getItemName(id)), text(TEXT.go), buy);
}

/** The limited shop is the cheaper one, so it sells while it has any. */
function quickBuy(wish: MallWish & Opening): void {
  const { MallData, MessageTip } = lumo;
  const line = MallData.checkJoinLimitShop(wish.id);
  if (line) {
    Object.assign(line, { max: line.limit_buy_number - line.buy_number, price: line.current_spend });
    return notify(MallCommand.MALL_LIMITBUYTOOL, line);
  }
  const goods = MallData.getItemInfo(wish);
  if (!goods) MessageTip.AddMessageError(text('mall.notSold'));
  else if (leftThisWeek(goods) === 0) MessageTip.AddMessageInfo2Tag(WEEK_USED_UP);
  else pop(new lumo.MallBuyTool(wish), wish);
}
