/*
 * Requests and daily upkeep for investing in the purchase centres. Newly invested cash waits as
 * pending on the player's stake; the newDay handler pays dividends on the counted part and then
 * moves the pending part over. The scan and the simple list both build on summaryOf, and the two
 * lists of leading investors on leadersOf. Treatment and restriction first check the clan's
 * standing at the centre and only then change anything. Centre ids sent by the client go through
 * centreNamed, which refuses an unknown one.
 */
import { leadingInvestors, PurchasePowerConfig, shareOf, shieldsClan } from '../../src/contest/purchase/terms.ts';
import { ClanPosition } from '../../src/core/shared/clanTypes.ts';
import { findClan, requirePost } from '../clan/clans.ts';
import { membership } from '../clan/membership.ts';
import { give, happened, MoneyEvent, on, pay, type Player, refuse, settingIn, table, when } from '../kit/index.ts';
import {
  affairs,
  type Centre,
  centreIds,
  centreOf,
  clanRank,
  investorRank,
  openStake,
  powersAt,
  restrict,
  restrictionsAt,
  stakeOf,
  stakes,
  treat,
  treatedUntil,
} from '../purchase/centres.ts';
import { wornFrame } from '../role/frames.ts';

declare module '../kit/happenings.ts' {
  // Merged into the kit's own interface, so that happened accepts this name and checks its
  // payload.
  interface Happenings {
    /** `count` is the cash. */
    investCash: { count: number };
  }
}

const [OWN_CLAN, NOT_FIRST, SHIELDED, ALREADY_ON] = [350178, 350193, 350215, 350218];
/** Of what is invested, each day. */
const [DIVIDEND, TURNOVER] = [0.02, 0.4];
/** The centres have been trading for so long. */
const DAYS_OPEN = 30;

const scrollSetting = (key: string): number => settingIn('SystemScroll', key);
/**
 * A share in thousandths, rounded: a shareOf result of 0.1234 becomes 123.
 */
const perMille = (cash: number, { total }: Centre): number => Math.round(1000 * shareOf(cash, total));

const centreNamed = ({ world }: Player, id: number): Centre =>
  centreIds().includes(id) ? centreOf(world, id) : refuse('refused.noSuchCentre');

/**
 * Cash still pending counts in total_cash but not in total_sell, so a total of 1000 with 200
 * pending gives 1200 and 1000 * 0.4 * 30 = 12000. role_cash likewise leaves out what the player
 * put in today.
 */
const summaryOf = (player: Player, { id, total, pending }: Centre) => ({
  center_id: id,
  total_cash: total + pending,
  total_sell: Math.round(total * TURNOVER * DAYS_OPEN),
  role_cash: stakeOf(player, id)?.counted ?? 0,
  open_dif_treat: treatedUntil(player, id) ? 1 : 0,
  restrict: restrictionsAt(player, id).length ? 1 : 0,
});

/**
 * The rank is simply the place in investors, so that list has to be in order already. Callers look
 * up centre.investors by the same place, so nothing may be filtered out or sorted here.
 */
const leadersOf = ({ investors }: Centre) =>
  investors.slice(0, leadingInvestors).map(({ company, cash }, place) => {
    const { rid, nick, head, company_level } = company.role;
    const { clan_id, clan_name } = membership(company);
    return { rid, nick, head, level: company_level, cash, rank: place + 1, ...(clan_id ? { clan_name } : {}) };
  });

/** What was invested during the day counts from the next one on. */
when('newDay', (player) => {
  let cash = 0;
  // The dividend is worked out before pending is added, or today's cash would earn at once. With
  // 1080 counted and 500 pending, the player gets floor(21.6) = 21 and the stake then counts 1580.
  for (const stake of stakes(player).list) {
    const dividend = Math.floor(stake.counted * DIVIDEND);
    stake.dividends += dividend;
    cash += dividend;
    stake.counted += stake.pending;
    stake.pending = 0;
  }
  if (cash) give(player, { cash }, MoneyEvent.PurchaseDivident);
});

on('GReqPurchaseScan', (_, player, world) => ({
  center_infos: centreIds().map((center_id) => {
    const centre = centreOf(world, center_id);
    // Without any clan at the centre, first is undefined and first_clan stays so too. Ranks start
    // at 1, hence the rank - 1 below; a rank of 0 gives a stock of 0.
    const [stake, rank, [first]] = [stakeOf(player, center_id), clanRank(centre, player), centre.clans];
    const restrictions = restrictionsAt(player, center_id);
    // The scan has no place for the restricted clans.
    for (const { clan_id, clan_name, time } of restrictions) {
      player.push('GResPurchaseRestrictListen', { center_id, clan: { clan_id, clan_name, time } });
    }
    return {
      ...summaryOf(player, centre),
      yesterday_cash: centre.total,
      yesterday_sell: Math.round(centre.total * TURNOVER),
      cur_cash: stake?.pending ?? 0,
      totalDivident: Math.round(centre.total * DIVIDEND * DAYS_OPEN),
      roleDivident: stake?.dividends ?? 0,
      dif_cd: treatedUntil(player, center_id),
      restrict_cd: restrictions.at(-1)?.time ?? 0,
      rank,
      self_rank: investorRank(centre, player),
      stock_per_mille: rank ? perMille(centre.clans[rank - 1].cash, centre) : 0,
      first_clan: first && {
        clan_id: first.clan_id,
        clan_name: membership(first.members[0]).clan_name,
        stock_per_mille: perMille(first.cash, centre),
      },
      powers: leadersOf(centre).map((one, place) => ({
        ...one,
        clan_id: membership(centre.investors[place].company).clan_id,
      })),
    };
  }),
}));

on('GReqPurchaseSimpleInfo', (_, player, world) => ({
  center_info: centreIds().map((id) => summaryOf(player, centreOf(world, id))),
}));

on('GReqPurchaseInvest', ({ center_id, cash }, player) => {
  const stake = openStake(player, centreNamed(player, center_id).id);
  const { Income } = table('CompanyLevel')[player.role.company_level - 1];
  // The rate is in thousandths of Income. With an Income of 20000, a rate of 500 and 4000 already
  // pending, the room is 10000 - 4000 = 6000. As newDay empties pending, the limit holds per day.
  const room = Math.floor((Income * scrollSetting('Purchase_Investment_Max_Rate')) / 1000) - stake.pending;
  if (cash > room) refuse('refused.overDailyStake');
  // The minimum sinks to the room that is left, so the rest of the day's limit can still be used:
  // with a room of 300 and a minimum of 1000, 300 is accepted and 200 refused. The negated test
  // also catches NaN, which passes the comparison above.
  if (!(cash > 0) || cash < Math.min(room, scrollSetting('Purchase_Investment_Min'))) refuse('refused.smallStake');
  pay(player, { cash }, MoneyEvent.PurchaseInvest);
  stake.pending += cash;
  happened(player, 'investCash', { count: cash });
  return { center_id, cash };
});

on('GReqPurchaseRankInfo', ({ center_id }, player, world) => {
  const centre = centreNamed(player, center_id);
  return {
    ranks: centre.clans.map(({ clan_id, cash }, place) => {
      // Relies on each clan in the centre's ranking being found in the world.
      const { name, head, level } = findClan(world, clan_id)!;
      const stock_per_mille = perMille(cash, centre);
      return { clan_id, rank: place + 1, clan_icon: head, clan_name: name, clan_level: level, stock_per_mille };
    }),
  };
});

on('GReqPurchasePowerList', ({ center_id }, player) => {
  const centre = centreNamed(player, center_id);
  return {
    powers: leadersOf(centre).map((one, place) => ({ ...one, hanger_id: wornFrame(centre.investors[place].company) })),
  };
});

/**
 * Shared by the single and the batch request, so both keep the same conditions: the caller is
 * president, his clan is first at the centre, and no treatment is running there.
 */
function switchOn(player: Player, id: number): void {
  requirePost(player, ClanPosition.President);
  if (clanRank(centreNamed(player, id), player) !== 1) refuse(NOT_FIRST);
  if (treatedUntil(player, id)) refuse(ALREADY_ON);
  treat(player, player, id);
}

on('GReqPurchaseDifferentTreat', ({ center_id }, player) => {
  switchOn(player, center_id);
  return { center_id };
});

on('GReqPurchaseDifferentTreatBatch', ({ center_id }, player) => {
  for (const id of center_id) switchOn(player, id);
  return { center_id };
});

on('GReqPurchaseDifferentTreatRecordList', (_, player) => ({ list: affairs(player).news }));

on('GReqPurchaseRestrict', ({ center_id, clan_id }, player, world) => {
  const centre = centreNamed(player, center_id);
  const clan = findClan(world, clan_id) ?? refuse('purchase.noSuchClan');
  const itsMembers = centre.investors.filter(({ company }) => membership(company).clan_id === clan_id);
  if (!powersAt(centre, player).includes(PurchasePowerConfig.PPC_ABS)) refuse('refused.notInControl');
  if (clan_id === membership(player).clan_id) refuse(OWN_CLAN);
  // One member with a large enough stake in this centre shields his whole clan.
  if (itsMembers.some(({ cash }) => shieldsClan(cash, centre.total))) refuse(SHIELDED);
  restrict(player, center_id, { clan_id, clan_name: clan.name });
  return { center_id };
});
