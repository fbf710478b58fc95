import { freshAtLogout } from '../../../core/atLogout.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { GResFundList } from '../../../net/messages.ts';
import { request } from '../../../net/request.ts';
import type { TableRewardEntry } from '../../awards/rewardEntries.ts';
import { notedInList } from '../../data/noted.ts';

export interface FundEntry {
  /** Of the fund, 1 to 3. */
  type: number;
  /** Its place among the fund's entries, from 1. */
  index: number;
  reward: TableRewardEntry[];
  hasGet: boolean;
  /** The company level that unlocks it. */
  needLevel: number;
}

export interface Fund {
  type: number;
  bought: boolean;
  /** In gold. */
  price: number;
  index: FundEntry[];
}

const isDue = ({ bought }: Fund, { hasGet, needLevel }: FundEntry): boolean =>
  bought && !hasGet && needLevel <= lumo.RoleData.CompanyLevel;

/** Bought with gold, these funds pay as the company grows. */
export class GrowthFundData {
  /** A fund is still to be bought, or has something left to give. */
  static canOpen = false;
  /** By type; null until the server has told. */
  static FundList: Record<number, Fund | undefined> | null = null;

  static GResFundList({ list }: GResFundList): void {
    const { ActivityData, Config, GameConfig } = lumo;
    this.FundList = {};
    for (const { type, bought, index: claimed } of list) {
      const price = Number(Config.System[`Growth_Fund_Type${type}_Need_Gold`]?.Value ?? 0);
      const entries = Object.values(GameConfig.select('GrowthFund', { Type: type }) ?? [])
        .sort((a, b) => a.Index - b.Index)
        .map(({ Index, NeedcomPanyLevel: needLevel, Reward }, place) => {
          const reward = ActivityData.ParseConfigReward(Reward);
          return { type, index: place + 1, reward, hasGet: claimed.includes(Index), needLevel };
        });
      this.FundList[type] = { type, bought, price, index: entries };
      if (!bought || entries.some(({ hasGet }) => !hasGet)) this.canOpen = true;
    }
    this.tell();
  }

  static GReqBuyFund(type: number): void {
    if (this.FundList?.[type]?.bought !== false) return;
    // By then the funds may have been told anew.
    const answered = (): void => {
      const fund = this.FundList?.[type];
      if (fund) fund.bought = true;
      this.tell();
    };
    request(ConfigProto.GReqBuyFund, { type }, notedInList(answered));
  }

  static GReqGetFundReward(type: number, index: number): void {
    if (!this.FundList?.[type]?.bought) return;
    const answered = (): void => {
      for (const entry of this.FundList?.[type]?.index ?? []) if (entry.index === index) entry.hasGet = true;
      this.tell();
    };
    request(ConfigProto.GReqGetFundReward, { type, index }, notedInList(answered));
  }

  private static tell(): void {
    notify(lumo.ActivityCommand.GrowthFundRefresh);
    lumo.MenuBtnData.RefreshBtn('ActBtn');
  }

  private static get funds(): Fund[] {
    return Object.values(this.FundList ?? {}) as Fund[];
  }

  static haveReward(): boolean {
    return this.funds.some((fund) => fund.index.some((entry) => isDue(fund, entry)));
  }

  /** Where something waits: the place of the fund's tab and of its entry, both from 0. */
  static getRewardTypeAndIndex(type?: number): { type: number; index: number } {
    const firstDue = (fund: Fund | undefined): number => fund?.index.findIndex((entry) => isDue(fund, entry)) ?? -1;
    const fund = type ? this.FundList?.[type] : this.funds.find((one) => firstDue(one) >= 0);
    return { type: (type ?? fund?.type ?? 1) - 1, index: Math.max(0, firstDue(fund)) };
  }

  static readonly clear = freshAtLogout(this);
}
