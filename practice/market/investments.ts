// Shares that a company holds in others, the offers of the finance centre, and dividends.
import type { DividendRecord } from '../../data/schema/messages.d.ts';
import {
  corner,
  DAY,
  give,
  incomeOf,
  MINUTE,
  MoneyEvent,
  type Player,
  settingIn,
  share,
  table,
  when,
  type World,
} from '../kit/index.ts';

export interface Stake {
  company_rid: number;
  /** In percent. */
  share: number;
  member_type: number;
}

export interface Offer {
  sell_id: number;
  company_rid: number;
  sell_share: number;
  sell_price: number;
  end_time: number;
}

export const SHAREHOLDER = 1;
const DIVIDENDS_KEPT = 30;
/** So much of a day's income a rival pays out each night. */
const PAYOUT = 0.1;
const OFFERS = 24;

export const investments = corner('investments', () => ({ stakes: [] as Stake[], dividends: [] as DividendRecord[] }));

/** Of the world, the soonest to end first. */
export const shareMarket = corner('share-market', () => ({ offers: [] as Offer[] }));

/** Drops what has run out, and lets rivals fill the list; one offer is always about to end. */
export function restock(world: World): void {
  const { dice, seconds } = world;
  const offers = shareMarket(world).offers.filter(({ end_time }) => end_time > seconds);
  const fromLevel = settingIn('CompanySystem', 'Angel_Sell_Share_Start_Level');
  const sellers = dice
    .shuffled(world.rivals)
    .filter(({ role }) => role.company_level >= fromLevel && !offers.some((one) => one.company_rid === role.rid));
  for (const { role } of sellers.slice(0, Math.max(0, OFFERS - offers.length))) {
    const sell_share = dice.between(2, 20) / 4;
    const isUrgent = !offers.some(({ end_time }) => end_time <= seconds + MINUTE);
    offers.push({
      sell_id: world.newId(),
      company_rid: role.rid,
      sell_share,
      sell_price: Math.ceil(
        sell_share * table('CompanyLevel')[role.company_level - 1].PerSharesNeedGold * dice.between(3, 5),
      ),
      end_time: seconds + (isUrgent ? MINUTE : dice.between(10, 240) * MINUTE),
    });
  }
  shareMarket(world).offers = offers.sort((a, b) => a.end_time - b.end_time);
}

export function addStake(player: Player, company_rid: number, percent: number, member_type = SHAREHOLDER): void {
  const { stakes } = investments(player);
  const held = stakes.find((stake) => stake.company_rid === company_rid);
  if (held) held.share += percent;
  else stakes.push({ company_rid, share: percent, member_type });
}

function noteDividend(player: Player, { role }: Player, dividend_money: number, dividend_time: number): void {
  const { dividends } = investments(player);
  dividends.unshift({ company_rid: role.rid, company_name: role.nick, dividend_money, dividend_time });
  dividends.splice(DIVIDENDS_KEPT);
}

const dividendOf = (payer: Player, percent: number): number => Math.ceil((incomeOf(payer) * PAYOUT * percent) / 100);

when('newDay', (player) => {
  for (const stake of investments(player).stakes) {
    const payer = player.world.rivals.find(({ role }) => role.rid === stake.company_rid);
    const personalCash = payer ? dividendOf(payer, stake.share) : 0;
    if (!payer || !personalCash) continue;
    give(player, { personalCash }, MoneyEvent.CompanyDividend);
    noteDividend(player, payer, personalCash, player.seconds);
  }
});

export const investmentShare = share('investments', [], (player, { kind, dice }) => {
  if (kind !== 'tycoon') return;
  for (const rival of dice.shuffled(player.world.rivals).slice(0, 3)) {
    const percent = dice.between(4, 32) / 4;
    addStake(player, rival.role.rid, percent);
    noteDividend(player, rival, dividendOf(rival, percent), player.seconds - DAY);
  }
});
