import { CARDTYPE } from '../../core/shared/paidGoods.ts';
import { notify } from '../../core/words.ts';
import { early, lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResPrivilegeCardList, PrivilegeCard } from '../../net/messages.ts';
import { request } from '../../net/request.ts';
import { sellsLess } from './sellsLess.ts';

type CardName = 'Year' | 'Month' | 'Week' | 'Day';

const DAY = 86400;
const MINUTE = 60;
/** The estimate moves on a little under once a minute; each such step is to count as a whole one. */
const GRACE = 5;
const TAKEN = 1;

const NAMES: Record<number, CardName | undefined> = {
  [CARDTYPE.MONTHCARD]: 'Month',
  [CARDTYPE.YEARCARD]: 'Year',
  [CARDTYPE.DAYCARD]: 'Day',
  [CARDTYPE.WEEKCARD]: 'Week',
};
/** The window of the cards, with its tabs in their order. */
const TABS = { key: 'Privilege_Card', panel: 'MonthCardPanel_WeekCardPanel_YearCardPanel' };
export const CARD_TABS = ['Month', 'Week', 'Year'] as const;

const noCards = (): Record<CardName, PrivilegeCard | null> => ({ Year: null, Month: null, Week: null, Day: null });

export const freshCards = () => ({
  PrivilegeCardInfo: noCards(),
  VentureFundNowReceiveCash: 0,
  VentureFundCash: 0,
  VentureFundCashMax: 0,
  VentureTime: 0,
  VentureLastTime: 0,
});

const setting = (key: string): number => Number(lumo.Config.System[key]?.Value ?? 0);

/** The share of `ActivityData` for privilege cards and the venture fund. */
export const cards = {
  ...freshCards(),

  // ── Cards ──

  /** Takes a list that has come, or asks for one. */
  GetPrivilegeCardInfo(message?: GResPrivilegeCardList): void {
    if (message) this.getPrivilegeCardInfo(message);
    else request(ConfigProto.GReqPrivilegeCardList, {}, (answer) => this.getPrivilegeCardInfo(answer));
  },

  getPrivilegeCardInfo({ list }: GResPrivilegeCardList): void {
    const { AppConfig, MenuBtnData, SourceUtils } = lumo;
    if (sellsLess()) return;
    this.PrivilegeCardInfo = noCards();
    for (const card of list) {
      const name = NAMES[card.card_type];
      if (name) this.PrivilegeCardInfo[name] = card;
    }
    this.CheckPrivilegeCardInfo();
    MenuBtnData.AddBtn({
      name: 'YearCardBtn',
      icon: AppConfig.IsChecking ? 'FActivity1_YearCardIcon_png' : 'FActivity_YearCardIcon_png',
      lan: 239,
      visible: () => !SourceUtils.isWechatLimit(),
      point: () => lumo.ActivityData.CheckPrivilegeCardInfo().length > 0,
      effct: () => false,
      command: () => notify(lumo.ActivityCommand.Privilege_Card, undefined),
    });
    notify(lumo.ActivityCommand.YearOrMonthCard_Refresh);
  },

  /** The tabs on which a reward waits. Their red dots come and go with it. */
  CheckPrivilegeCardInfo(): number[] {
    const { UpManager, PopTabView } = lumo;
    const waiting = CARD_TABS.flatMap((name, tab) => (this.canGetCardReward(name) ? [tab] : []));
    for (const tab of CARD_TABS.keys()) if (!waiting.includes(tab)) UpManager.hideTagTips(TABS.key, tab);
    const top = UpManager.CurrentTagPanel;
    if (top instanceof PopTabView && top.name === TABS.panel) UpManager.showTagTips(top, TABS.key, waiting);
    return waiting;
  },

  canGetCardReward(name: CardName): boolean {
    const card = this.PrivilegeCardInfo[name];
    return card !== null && Math.ceil(card.card_time / DAY) > 0 && card.can_reward !== TAKEN;
  },

  haveCard(name: CardName): boolean {
    return Boolean(this.PrivilegeCardInfo[name]?.card_time);
  },

  haveDayCard(): boolean {
    return this.haveCard('Day');
  },

  /** The list that follows tells what has become of the card. */
  takeCardReward(type: CARDTYPE) {
    const reads = (): void => this.GetPrivilegeCardInfo();
    return request(ConfigProto.GReqPrivilegeCardReward, { Privilege_Card_type: type }, { reads });
  },

  // ── The venture fund ──

  /** In cash a minute. Of several cards only the best counts. */
  getVentureFundSpeed(mode: 0 | 1): number {
    const speed = mode === 0 ? 'OnlineSpeed' : 'OfflineSpeed';
    const held = (['Month', 'Year', 'Week', 'Day'] as const).filter((name) => this.haveCard(name));
    return Math.max(setting(`Startup_Fund_${speed}`), ...held.map((name) => setting(`${name}_Card_Fund_${speed}`)));
  },

  getVentureFundOnlineSpeed(): number {
    return this.getVentureFundSpeed(0);
  },

  getVentureFundOfflineSpeed(): number {
    return this.getVentureFundSpeed(1);
  },

  /** What has come in since the server last told of the fund. */
  getVentureFundProduceCost(): number {
    const seconds = Math.max(0, this.VentureLastTime - this.VentureTime + GRACE);
    return Math.floor(seconds / MINUTE) * this.getVentureFundOnlineSpeed();
  },

  /** What can be collected now. */
  getVentureFundNowRecive(): number {
    const room = this.VentureFundCashMax - this.VentureFundNowReceiveCash;
    const cash = Math.min(this.VentureFundCash + this.getVentureFundProduceCost(), room);
    if (cash >= setting('Startup_Fund_Red_Dot') && !early.ActivityFund?.isOpen) {
      notify(lumo.ActivityCommand.ActivityFundPoint, true);
    }
    return cash;
  },

  /** Once a login, when the first map stands: a fund that is well filled shows itself. */
  isAutoOpenFund(): void {
    const { ActivityCommand, RedWarsData } = lumo;
    const opens = this.VentureFundCash >= setting('Startup_Fund_Auto_Open') && RedWarsData.canAutoFund;
    if (opens) notify(ActivityCommand.ActivityFund, undefined);
    if (this.VentureFundCash >= setting('Startup_Fund_Red_Dot')) notify(ActivityCommand.ActivityFundPoint, true);
  },

  /** Collects. The cash itself comes with the money. */
  collectVentureFund() {
    return request(
      ConfigProto.GReqRoleVentureFund,
      { client_time: lumo.Utils.getServerTime() },
      ({ cash, cash_tmp, fund_max }) => {
        this.VentureFundNowReceiveCash = cash;
        this.VentureFundCash = cash_tmp;
        this.VentureFundCashMax = fund_max;
        this.VentureTime = lumo.Utils.getServerTime();
        notify(lumo.ActivityCommand.ActivityFund_Refresh);
        lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.createfundCount);
      },
    );
  },
};
