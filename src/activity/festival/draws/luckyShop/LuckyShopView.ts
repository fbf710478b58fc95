import { MoneyEvent } from '../../../../core/MoneyEvent.ts';
import { notify, text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import { TouchEvent } from '../../../../engine/events.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import { lumo } from '../../../../lumo.ts';
import type { GResLuckyShoppingList } from '../../../../net/messages.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { Countdown } from '../../../../ui/pieces/Countdown.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import { type LuckyEntry, type MoneyPrice, priceIn } from './luckyGoods.ts';

const NEXT = 724402;
const DEAREST = 20;

/** An offer of a few goods, each to be had once. It changes by itself, or at once for a price. */
export class LuckyShopView extends BasePanel {
  declare lbl_time: Countdown;
  declare list: ListBox<LuckyEntry>;
  declare btn_refresh: ComButton;
  declare btn_help: Image;
  declare grp_help: Group;

  private offer: GResLuckyShoppingList | null = null;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/LuckyShop/LuckyShopSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ActivityCommand, ApplicationMediator, LuckyShopData } = lumo;
    this.lbl_time.wording = `${text(NEXT)}%s`;
    this.lbl_time.format = lumo.Utils.formatTime;
    this.list.onItemTap(({ id, state }) => {
      if (state !== 1) notify(ActivityCommand.LuckyChangePanel, { id, type: 0 });
    });
    this.tap(this.btn_refresh, this.redraw);
    this.tap(this.btn_help, (event) => {
      event.stopPropagation();
      this.grp_help.visible = !this.grp_help.visible;
    });
    this.listen(ApplicationMediator.app().popUpLevel, TouchEvent.TAP, () => (this.grp_help.visible = false));
    this.hear(ActivityCommand.LuckyShopView_Refresh, this.show);
    // It asks until a new offer has come, whatever happens to one request.
    this.every(1000, () => this.offer && this.lbl_time.secondsLeft <= 0 && LuckyShopData.GReqLuckyShoppingList());
    LuckyShopData.GReqLuckyShoppingList();
  }

  private show(offer: GResLuckyShoppingList): void {
    this.offer = offer;
    this.lbl_time.until = lumo.Utils.getServerTime() + offer.nextRefreshTime;
    this.list.items = offer.item_list.filter(({ id }) => lumo.Config.LuckyStore[id]);
    this.btn_refresh.price = { ...this.price!, reason: MoneyEvent.LuckyShopRefresh };
  }

  /** Of the next change that is not waited for. */
  private get price(): MoneyPrice | undefined {
    return this.offer
      ? priceIn(lumo.Config.LuckyStoreRefresh[Math.min(this.offer.count + 1, DEAREST)].Cost)
      : undefined;
  }

  private redraw(): void {
    if (!this.price) return;
    const { money, amount } = this.price;
    const send = (): void => {
      if (!this.m_bIsClose) lumo.LuckyShopData.GReqRefreshLuckyShoppingList();
    };
    lumo.MoneyManager.MoneyCheck(money, amount, MoneyEvent.LuckyShopRefresh, send);
  }
}
