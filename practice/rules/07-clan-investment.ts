// The president offers the clan's cash to a member; who accepts pays a dividend each day.
import type { ClanInvestmentEvent } from '../../data/schema/messages.d.ts';
import { ClanCashEvent, ClanInvestEventType, ClanPosition, ClanSkillType } from '../../src/core/shared/clanTypes.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import {
  bookCash,
  type Clan,
  clanSetting,
  fellowOf,
  findClan,
  membersOf,
  ownClan,
  presidentOf,
  requirePost,
  skillRow,
  spendCash,
} from '../clan/clans.ts';
import { membership } from '../clan/membership.ts';
import { remindFellows } from '../clan/posts.ts';
import { clanShare } from '../clan/share.ts';
import { clanCorner, withLine } from '../clan/treasury.ts';
import { marketValue } from '../company/holders.ts';
import {
  DAY,
  due,
  give,
  incomeOf,
  kindOf,
  MINUTE,
  MoneyEvent,
  on,
  pay,
  type Player,
  refuse,
  rivalsAct,
  sendMail,
  share,
  tried,
  when,
} from '../kit/index.ts';
import { who } from '../social/chat.ts';
import { wornFrame } from '../role/frames.ts';

/**
 * Moves the clan's cash into members' companies and brings dividends back. An investment is one
 * record in the clan's portfolio: record adds it as an offer, accept turns it into a holding, and
 * end removes it and books what returns. Two timers per member drive this: answerComes settles an
 * offer nobody has answered, and dividendFalls pays and then sets itself again. The cash leaves
 * the clan when the offer is made, so an offer that comes to nothing has to be refunded.
 */
const { Buying, TakeInvest, refuseInvest, Dividend, CancelInvest, ExitClan, Fire } = ClanInvestEventType;
const [OFFERED, ACCEPTED] = [0, 1];
/** What the boss gets for himself when his company accepts. */
const COMMISSION = 0.01;
const RIVAL_THINKS = 2 * MINUTE;
/** A rival's first dividend comes early, so that one sees it come. */
const RIVAL_PAYS = 5 * MINUTE;
const NO_OFFER = 'refused.clanNoOffer';

interface Investment {
  rid: number;
  state: number;
  investment_cash: number;
  /**
   * A fraction of the company's wealth when the offer was made, fixed from then on: 50,000 offered
   * to a company worth 400,000 gives 0.125.
   */
  share: number;
  /**
   * The sum of the dividends paid so far, not the latest one.
   */
  dividend: number;
}

const portfolio = clanCorner('clan-investments', () => ({
  list: [] as Investment[],
  log: [] as ClanInvestmentEvent[],
  total_dividend: 0,
}));

const portfolioOf = (member: Player) => portfolio(member.world, ownClan(member));
const investmentIn = (member: Player) => portfolioOf(member).list.find(({ rid }) => rid === member.role.rid);
const wealthOf = (member: Player): number => Math.max(0, Math.floor(marketValue(member)));
/**
 * The share as a percentage with two decimals: 0.12346 becomes 12.35.
 */
const percentOf = ({ share }: Investment): number => Math.round(share * 10_000) / 100;

function offerTo(member: Player): Investment {
  const offer = investmentIn(member);
  // An investment already accepted is refused here, so it can be neither accepted twice nor
  // withdrawn as an offer.
  return offer?.state === OFFERED ? offer : refuse(NO_OFFER);
}

function note(member: Player, event: ClanInvestEventType, investment: Investment, dividend = 0): void {
  const kept = portfolioOf(member);
  const line = {
    event,
    nick: member.role.nick,
    share: percentOf(investment),
    cash: investment.investment_cash,
    dividend,
  };
  kept.log = withLine(kept.log, { ...line, time: member.seconds });
}

/** `refund` goes back into the clan's cash. */
function end(
  member: Player,
  event: ClanInvestEventType,
  investment: Investment,
  refund = investment.investment_cash,
): void {
  const kept = portfolioOf(member);
  // The log line shows the cash that returns, which may be less than was invested. The copy leaves
  // the record itself untouched.
  note(member, event, { ...investment, investment_cash: refund });
  kept.list = kept.list.filter(({ rid }) => rid !== investment.rid);
  // The cash goes to the clan that ownClan finds, so the member must still be attached to it when
  // this runs. A refund of 0 books nothing.
  if (refund) bookCash(member.world, ownClan(member), ClanCashEvent.Withdrawal, refund, member.role.nick);
  answerComes.cancel(member);
  // With the record gone, a dividend timer still running would find no investment to read.
  dividendFalls.cancel(member);
}

function accept(member: Player): void {
  // The stored record itself is changed, so the portfolio shows the new state at once. offerTo
  // refuses first if no offer is open.
  const offer = Object.assign(offerTo(member), { state: ACCEPTED });
  const cash = offer.investment_cash;
  // The boss's part comes on top and is not taken from the company's: 250,000 for the company
  // brings him 2,500.
  give(member, { cash, personalCash: Math.floor(cash * COMMISSION) }, MoneyEvent.ClanMmeberInvestment);
  note(member, TakeInvest, offer);
  answerComes.cancel(member);
  dividendFalls.after(member, kindOf(member) === 'rival' ? RIVAL_PAYS : DAY, {});
}

/** A rival decides; a player's offer lapses. */
const answerComes = due('clan-offer', (member) => {
  // Three rivals in four accept on average. In the other cases the offer ends and its whole cash
  // returns to the clan.
  if (kindOf(member) === 'rival' && member.world.dice.chance(0.75)) accept(member);
  else end(member, refuseInvest, offerTo(member));
});

/**
 * Only books the dividend on the clan's side; taking the cash from the member is left to the
 * caller.
 */
function payDividend(member: Player, investment: Investment, cash: number): void {
  investment.dividend += cash;
  portfolioOf(member).total_dividend += cash;
  bookCash(member.world, ownClan(member), ClanCashEvent.Dividend, cash, member.role.nick);
  note(member, Dividend, investment, cash);
}

const dividendFalls = due('clan-dividend', (member) => {
  // There is always a record here as long as end cancels this timer whenever it removes one.
  const investment = investmentIn(member)!;
  const isRival = kindOf(member) === 'rival';
  // An income of 80,000 at a share of 0.125 gives 10,000.
  const cash = Math.floor(incomeOf(member) * investment.share);
  // A rival's dividend is booked without charging him. A player who cannot pay skips the day, and
  // no debt is carried over.
  if (cash > 0 && (isRival || tried(() => pay(member, { cash }, MoneyEvent.ClanMmeberInvestment)))) {
    payDividend(member, investment, cash);
    remindFellows(member, SecretaryType.RClanInvestDividend, cash);
  }
  // Set again whether or not anything was paid, so that one poor day does not end the dividends.
  dividendFalls.after(member, DAY, {});
});

function boundsFor(member: Player, clan: Clan): [least: number, most: number] {
  const { InvestmentNumLimit, InvestmentCashLimit } = skillRow(clan, ClanSkillType.ClanInvest);
  const { list } = portfolio(member.world, clan);
  // The cash limit is for the clan as a whole, and open offers count towards it like accepted
  // ones.
  const allowed = InvestmentCashLimit - list.reduce((sum, { investment_cash }) => sum + investment_cash, 0);
  // The settings are thousandths of the member's wealth: 200 on a wealth of 400,000 allows 80,000.
  const [least, upper] = ['Least', 'Upper'].map(
    (end) => (wealthOf(member) * clanSetting(`Investment_Stock_${end}_Limit`)) / 1000,
  );
  const hasPlace = list.length < InvestmentNumLimit && !investmentIn(member);
  // Without a free place the most is 0 while the least is at least 1, so no amount fits. That is
  // also what keeps a member from having two investments.
  return [Math.max(1, Math.floor(least)), hasPlace ? Math.floor(Math.min(upper, allowed)) : 0];
}

function record(member: Player, investment_cash: number): Investment {
  const { list } = portfolioOf(member);
  // At zero wealth boundsFor leaves no amount that fits, so makeOffer does not get as far as this
  // division.
  list.push({
    rid: member.role.rid,
    state: OFFERED,
    investment_cash,
    share: investment_cash / wealthOf(member),
    dividend: 0,
  });
  note(member, Buying, list.at(-1)!);
  return list.at(-1)!;
}

export function makeOffer(president: Player, member: Player, cash: number): void {
  const clan = ownClan(president);
  const [least, most] = boundsFor(member, clan);
  if (cash < least || cash > most) refuse('refused.clanOffer');
  // Spent before the offer is recorded, so that a clan short of cash leaves no offer behind.
  spendCash(member.world, clan, ClanCashEvent.Investment, cash, member.role.nick);
  const offer = record(member, cash);
  const isRival = kindOf(member) === 'rival';
  // For a rival this is the time he takes to decide, for a player the time until the offer lapses.
  answerComes.after(member, isRival ? RIVAL_THINKS : DAY, {});
  if (isRival) return;
  const [detail, hidden] = [
    [...who(president), cash, `${percentOf(offer)}`],
    [clan.id, Math.floor(cash * COMMISSION)],
  ];
  sendMail(member, SecretaryType.MClanInvestmentConfirm, { detail, hidden, from: president, isOfClan: true });
}

on('GReqCompanyWealth', ({ rid }, player) => ({ companyWealth: wealthOf(fellowOf(player, rid)) }));

on('GReqSendInvestmentEmail', ({ rid, add_cash }, player) => {
  requirePost(player, ClanPosition.President);
  makeOffer(player, fellowOf(player, rid), add_cash);
  return {};
});

on('GReqWithdrawInvestment', ({ rid }, player) => {
  requirePost(player, ClanPosition.President);
  const member = fellowOf(player, rid);
  end(member, CancelInvest, offerTo(member));
  return {};
});

on('GReqInvestmentEmailReply', ({ state }, player) => {
  // Any state other than ACCEPTED turns the offer down.
  if (state === ACCEPTED) accept(player);
  else end(player, refuseInvest, offerTo(player));
  return {};
});

on('GReqClanMemberInvestmentList', (_, player, world) => {
  const { list, total_dividend } = portfolioOf(player);
  const investment_list = membersOf(world, ownClan(player)).flatMap((member) => {
    const { rid, nick, head, company_level: level } = member.role;
    const investment = list.find((one) => one.rid === rid);
    if (!investment) return [];
    const card = { nick, head, level, hanger_id: wornFrame(member), position: membership(member).position };
    return [{ ...investment, ...card, company_wealth: wealthOf(member) }];
  });
  return { total_dividend, investment_list };
});

on('GReqClanMemberInvestmentLogList', (_, player) => ({ list: portfolioOf(player).log }));

/** Who leaves pays back what he can; who is expelled keeps what he has accepted. */
when('clanLeft', (member, { isExpelled }) => {
  // The portfolio is found through the member's own clan, so this has to run before that tie is
  // cut.
  const investment = investmentIn(member);
  if (!investment) return;
  const event = isExpelled ? Fire : ExitClan;
  if (investment.state === OFFERED) return end(member, event, investment);
  // With 100,000 invested and 30,000 in the company, 30,000 goes back. Negative cash counts as
  // nothing to give.
  const cash = isExpelled ? 0 : Math.max(0, Math.min(investment.investment_cash, member.role.cash));
  pay(member, { cash }, MoneyEvent.ClanMmeberInvestmentFailure);
  end(member, event, investment, cash);
});

rivalsAct('clan-offers', 10 * MINUTE, (_, player) => {
  const clan = findClan(player.world, membership(player).clan_id);
  const president = clan && presidentOf(player.world, clan);
  if (!president || kindOf(president) !== 'rival') return;
  // Any log line with the player's name from the last day counts, a dividend or a refusal as much
  // as an offer.
  const wasAsked = portfolioOf(player).log.some(
    ({ nick, time }) => nick === player.role.nick && time > player.seconds - DAY,
  );
  const [least, most] = boundsFor(player, clan);
  // Three times the least, unless the most is lower. If even the least does not fit, makeOffer
  // refuses and tried absorbs it.
  if (!wasAsked) tried(() => makeOffer(president, player, Math.min(most, 3 * least)));
});

/** The tycoon's clan has one investment that pays, and room for more. */
share('clan-investments', [clanShare], (player, { kind }) => {
  if (kind !== 'tycoon') return;
  const clan = ownClan(player);
  const skill = clan.skills[ClanSkillType.ClanInvest - 1];
  // Raised if need be, never lowered, so that the clan has places for investments.
  skill.skill_level = Math.max(skill.skill_level, clan.level - 1);
  const member = membersOf(player.world, clan).at(-1)!;
  if (investmentIn(member)) return;
  // A quarter of the most allowed, entered as accepted straight away. It bypasses makeOffer, so no
  // clan cash is spent and no answer is awaited.
  const investment = Object.assign(record(member, Math.ceil(boundsFor(member, clan)[1] / 4)), { state: ACCEPTED });
  note(member, TakeInvest, investment);
  // A twentieth of the investment: 40,000 shows a first dividend of 2,000.
  payDividend(member, investment, Math.ceil(investment.investment_cash / 20));
  dividendFalls.after(member, DAY, {});
});
