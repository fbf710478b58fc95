// Who owns a company besides its boss.
import type { Shareholder } from '../../data/schema/messages.d.ts';
import { CapitalFlag, HolderMemberType } from '../../src/company/shares/holders.ts';
import { findClan } from '../clan/clans.ts';
import { membership, membershipShare } from '../clan/membership.ts';
import { company } from '../company.ts';
import { corner, incomeOf, type Player, settingIn, share } from '../kit/index.ts';
import { valueOf } from '../land/surroundings.ts';
import { wornFrame } from '../role/frames.ts';

export interface Stake {
  member_type: HolderMemberType;
  member_id: number;
  /** In percent, with three decimals. */
  share: number;
  add_money_flag: CapitalFlag;
}

/** The market values a company at its cash, its land, and so many times its income. */
const INCOME_MULTIPLE = 30;
const INVESTOR = { id: 1, level: 60 };

export const stake = (member_type: HolderMemberType, member_id: number, percent: number): Stake => ({
  member_type,
  member_id,
  share: percent,
  add_money_flag: CapitalFlag.Undecided,
});

/** What the others do not hold is the boss's. */
export const ownership = corner('ownership', () => ({
  stakes: [stake(HolderMemberType.INVEST, INVESTOR.id, 10)],
  dividend_end_time: 0,
  add_capital_end_time: 0,
}));

export const companySetting = (key: string): number => settingIn('CompanySystem', key);

const exemptions: ((player: Player) => boolean)[] = [];

/** Says who pays no tax on dividends, as the owner of the lucky car. */
export function exemptsFromTax(isExempt: (player: Player) => boolean): void {
  exemptions.push(isExempt);
}

export const dividendTaxOf = (player: Player): number =>
  exemptions.some((isExempt) => isExempt(player)) ? 0 : companySetting('Share_Bonus_Tax_Rates');

export const inThousandths = (percent: number): number => Math.round(percent * 1000) / 1000;

export const ownShare = (player: Player): number =>
  inThousandths(ownership(player).stakes.reduce((rest, other) => rest - other.share, 100));

export function marketValue(player: Player): number {
  const land = company(player).lands.reduce((sum, one) => sum + valueOf({ ...one, land: one }), 0);
  return Math.floor(player.role.cash + land + INCOME_MULTIPLE * incomeOf(player));
}

/** The company that holds a stake, unless a clan or the investor does. */
export const companyBehind = ({ world }: Player, { member_type, member_id }: Stake): Player | undefined =>
  member_type === HolderMemberType.COMPANY ? world.companies.find(({ role }) => role.rid === member_id) : undefined;

function looksOf(player: Player, held: Stake): Partial<Shareholder> {
  const holder = companyBehind(player, held);
  if (holder) {
    const { head, nick: name, company_level: level } = holder.role;
    return { head, name, level, hanger_id: wornFrame(holder) };
  }
  if (held.member_type !== HolderMemberType.CLAN) return { level: INVESTOR.level };
  const clan = findClan(player.world, held.member_id);
  return { head: clan?.head, name: clan?.name, level: clan?.level };
}

/** The boss first, then the others by the size of their stakes. */
export function holdersOf(player: Player): Partial<Shareholder>[] {
  const { stakes, add_capital_end_time } = ownership(player);
  const isCalling = add_capital_end_time > player.seconds;
  const own = {
    ...stake(HolderMemberType.COMPANY, player.role.rid, ownShare(player)),
    add_money_flag: CapitalFlag.Joined,
  };
  return [own, ...stakes.toSorted((a, b) => b.share - a.share)].map((held) => ({
    ...held,
    ...looksOf(player, held),
    add_money_flag: isCalling ? held.add_money_flag : CapitalFlag.Undecided,
  }));
}

export const holdersShare = share('holders', [membershipShare], (player, { kind }) => {
  if (kind === 'rival') return;
  const [first, second, third] = player.world.rivals.filter(({ role }) => role.head !== player.role.head);
  ownership(player).stakes.push(
    stake(HolderMemberType.CLAN, membership(first).clan_id, 14),
    stake(HolderMemberType.COMPANY, first.role.rid, 12.25),
    stake(HolderMemberType.COMPANY, second.role.rid, 6.5),
    stake(HolderMemberType.COMPANY, third.role.rid, 4.75),
  );
});
