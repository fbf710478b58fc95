/*
 * Works out, from what `ClanInfo` holds, how much the clan has invested, what its skill still
 * allows and which members are left to invest in. `CountClanInvest` has to run again after the
 * investments, the roster or the skill change. It also writes the remaining cash back to
 * `ClanInfo`.
 */
import { ClanSkillType } from '../../core/shared/clanTypes.ts';
import type { ClanInvestmentEntry } from '../../net/messages.ts';
import { ClanInfo } from './ClanInfo.ts';
import { ConfigClanSkill } from './ConfigClanSkill.ts';
import type { ClanMemberRecord } from './records.ts';

/** What the clan has invested in its members, summed up. */
export class ClanInvestData {
  /** In how many members it may invest. */
  invest_limite = 0;
  invest_cash_limite = 0;
  invested_list: ClanInvestmentEntry[] = [];
  invested_num = 0;
  invested_cash = 0;
  /** What its shares are worth now. */
  fund_total = 0;
  dividend = 0;
  can_invest_list: ClanMemberRecord[] = [];

  CountClanInvest(): void {
    const { ClanInvest } = ClanSkillType;
    const limits = ConfigClanSkill.GetConfigByKey(ClanInvest, ClanInfo.getSkillLevel(ClanInvest));
    this.invest_limite = limits?.InvestmentNumLimit ?? 0;
    this.invest_cash_limite = limits?.InvestmentCashLimit ?? 0;

    // The array is shared with `ClanInfo`, not copied.
    const list = (this.invested_list = ClanInfo.InvestedList);
    this.invested_num = list.length;
    this.dividend = ClanInfo.TotalDividend;
    this.invested_cash = list.reduce((sum, one) => sum + one.investment_cash, 0);
    this.fund_total = list.reduce((sum, one) => sum + one.share * one.company_wealth, 0);
    // Below 0 when more is invested than the limit, which is 0 if the skill has no row.
    ClanInfo.CanInvestCash = this.invest_cash_limite - this.invested_cash;

    const invested = new Set(list.map(({ rid }) => rid));
    this.can_invest_list = (ClanInfo.ClanRoles.list ?? []).filter(({ rid }) => !invested.has(rid));
  }
}
