/*
 * Runs the games at a banquet: toasting, dancing and fireworks. Each handler first asks
 * attended(player) for the hall and the player's guest entry, whose drink, drink_cup, sobered and
 * dances fields hold the progress between requests. Dances, fireworks and toasts that change a
 * glass are passed to enliven with the atmosphere they bring and sometimes social points. Prices
 * and limits come from tables, and drinks, remedies and dance tickets are counted per guest entry.
 */
import { attended, drinkRow, enliven, FRESH_GLASS, type Guest, News, setting } from '../banquet/halls.ts';
import { itemCount, MoneyEvent, on, pay, give, type Player, refuse, type Row, table } from '../kit/index.ts';
import { wornFrame } from '../role/frames.ts';

/** What both glasses gain in a draw. */
const TOP_UP = 40;
/** Nobody taps faster, in milliseconds. */
const QUICKEST_STEP = 120;
/** Long runs bring so much more at most. */
const BEST_BONUS = 2;

// ── The feast ──────────────────────────────────────────────────────────────────────────────────────────────────────

on('GReqBanquetDrinkMain', (_, player, world) => {
  const { hall, guest } = attended(player);
  // The player is left out by identity, so the list holds only possible partners.
  const targets = hall.guests
    .filter((one) => one !== guest)
    .map((one) => {
      const company = world.playerOf(one.rid)!;
      const { rid, nick, company_level, head } = company.role;
      return {
        rid,
        server_id: 1,
        nick,
        company_level,
        head,
        head_url: 0,
        hanger_id: wornFrame(company),
        join_type: drinkRow(hall, one).JoinType,
        drink: one.drink,
        drink_cup: one.drink_cup,
      };
    });
  const { drink, drink_cup, sobered: drink_clear_times } = guest;
  return { drink, drink_cup, drink_clear_times, targets };
});

function drinkUp(guest: Guest): void {
  // The total may pass the limit here, since the limit is only looked at before the next toast: 90
  // drunk with 40 in the glass makes 130, even where 100 is the limit.
  guest.drink += guest.drink_cup;
  guest.drink_cup = FRESH_GLASS;
}

on('GReqBanquetDrink', ({ rid }, player, { dice }) => {
  const { hall, guest } = attended(player);
  // Toasting oneself is refused just like toasting somebody who is not in this hall.
  const partner = hall.guests.find((one) => one.rid === rid && one !== guest) ?? refuse('refused.banquetPartner');
  // The two rows can differ, as limits and glass sizes depend on the guest. The player is measured
  // by DrinkLimit, the partner by DrinTarget.
  const [own, row] = [drinkRow(hall, guest), drinkRow(hall, partner)];
  if (guest.drink >= own.DrinkLimit) refuse('refused.banquetDrunk');
  if (partner.drink >= row.DrinTarget) refuse('refused.banquetPartner');

  const [dice_A, dice_B] = [dice.between(1, 6), dice.between(1, 6)];
  // The sum decides: up to 5 the player drinks, from 9 the partner does, and 6 to 8 fills both
  // glasses. A roll of 2 and 3 empties the player's glass, 4 and 5 the partner's.
  const what = dice_A + dice_B;
  if (what <= 5) {
    drinkUp(guest);
    enliven(hall, player, { news: News.DrinksUp, what, atmosphere: row.ToastAtmosphere });
  } else if (what >= 9) {
    drinkUp(partner);
    // Must be read after drinkUp, because it asks whether this very glass took the partner to the
    // target. Only then do social points and the higher-stakes atmosphere row apply.
    const isOutlasted = partner.drink >= row.DrinTarget;
    const atmosphere = isOutlasted ? row.DrunkAtmosphere : row.ToastAtmosphere;
    enliven(hall, player, {
      news: News.PartnerDrinks,
      what,
      atmosphere,
      social: isOutlasted ? row.DrunkSocialPoint : 0,
    });
  } else if (guest.drink_cup < own.CupSize) {
    // Each glass is capped at its owner's CupSize: 70 of 100 becomes 100, not 110. If the player's
    // glass is already full this branch is skipped, so neither glass changes and nothing is
    // announced.
    guest.drink_cup = Math.min(own.CupSize, guest.drink_cup + TOP_UP);
    partner.drink_cup = Math.min(row.CupSize, partner.drink_cup + TOP_UP);
    enliven(hall, player, { news: News.BothFill, what, atmosphere: row.ToastAtmosphere });
  }
  return { dice_A, dice_B };
});

on('GReqBanquetDrinkClear', (_, player) => {
  const { hall, guest } = attended(player);
  if (guest.drink < drinkRow(hall, guest).DrinkLimit) refuse('refused.banquetSober');
  const id = setting('Ingesting_Medicine_Item');
  // Each sobering makes the next dearer. With a base of 2 and 1 added each time, a guest sobered 3
  // times needs 5.
  const needed = setting('Ingesting_Medicine_Base') + setting('Ingesting_Medicine_Add') * guest.sobered;
  // Remedies in stock are used first and gold covers the rest: needing 5 and holding 2 costs 2
  // items and the gold for 3.
  const held = Math.min(needed, itemCount(player, id));
  const price = { gold: setting('Ingesting_Medicine_Cost_Gold') * (needed - held) };
  pay(player, { ...price, item: held ? [{ id, num: held }] : [] }, MoneyEvent.BanquetDrinkClear);
  guest.drink = 0;
  guest.sobered++;
});

// ── The dance floor ────────────────────────────────────────────────────────────────────────────────────────────────

const danceRow = (type: number): Row<'PartyDance'> =>
  table('PartyDance').find(({ DanceType }) => DanceType === type) ?? refuse('refused.banquetDance');

function ticketsFor(row: Row<'PartyDance'>, times: number): number {
  // The argument counts dances already done. With 1 free dance, 2 tickets needed and 1 added, the
  // first dance is free, the second takes 2 tickets and the third 3.
  return times < row.FreeNum ? 0 : row.NeedTicket + (times - row.FreeNum) * row.AddTicket;
}

const ticket = (): number => setting('Party_Dance_Need_Item');

on('GReqBanquetDanceMain', (_, player) => {
  const { dances } = attended(player).guest;
  return {
    info: table('PartyDance').map(({ DanceType: type, FreeNum }) => {
      const join_times = dances[type] ?? 0;
      return { type, join_times, buy_times: Math.max(0, join_times - FreeNum) };
    }),
  };
});

/** The tickets that are missing. They are given up after the dance. */
on('GReqBanquetDanceBuyTimes', ({ type }, player) => {
  const { dances } = attended(player).guest;
  // Uses the same count as the dance itself, so the purchase fills the stock up to exactly what
  // the next dance of this type asks. Nothing is sold to someone who already holds enough.
  const num = ticketsFor(danceRow(type), dances[type] ?? 0) - itemCount(player, ticket());
  if (num <= 0) return;
  pay(player, { gold: num * setting('Party_Dance_Item_Price') }, MoneyEvent.BanquetDanceTimes);
  give(player, { item: [{ id: ticket(), num }] }, MoneyEvent.BanquetDanceTimes);
});

on('GReqBanquetDance', ({ type, result, use_teacher }, player) => {
  const { hall, guest } = attended(player);
  const row = danceRow(type);
  const steps = result.reduce((sum, { combo, num }) => sum + combo * num, 0);
  // The result is reported by the client, so it is bounded by time: a dance of 30000 milliseconds
  // leaves room for at most 250 steps. Runs of zero or negative length are refused too, as they
  // could offset others in the sum.
  const isHonest = result.every(({ combo, num }) => combo > 0 && num > 0) && steps <= row.DacnceTime / QUICKEST_STEP;
  if (!isHonest) refuse('refused.banquetDance');
  const times = guest.dances[type] ?? 0;
  // The price is worked out from the count before this dance, so the increment has to follow.
  payForDance(player, ticketsFor(row, times), use_teacher ? row.TeachingGold : 0);
  guest.dances[type] = times + 1;

  // With a ComboAddition of 5, two runs of 11 give 22 steps and a bonus of 10 times 5 percent, so
  // 33. The bonus stops at 2, which makes a step worth three times its plain value at most.
  const worth = ({ combo, num }: { combo: number; num: number }): number =>
    combo * num * (1 + Math.min(BEST_BONUS, ((combo - 1) * row.ComboAddition) / 100));
  const atmosphere = Math.round(row.AtmosphereAdd * result.reduce((sum, run) => sum + worth(run), 0));
  enliven(hall, player, { news: News.Dance, what: type, atmosphere, social: row.SocialPointAdd });
  return { result: atmosphere };
});

function payForDance(player: Player, num: number, gold: number): void {
  // Checked ahead of both payments, so a lack of tickets gets its own refusal before the teacher's
  // gold is touched.
  if (itemCount(player, ticket()) < num) refuse('refused.banquetTicket');
  if (num) pay(player, { item: [{ id: ticket(), num }] }, MoneyEvent.BanquetDanceTimes);
  if (gold) pay(player, { gold }, MoneyEvent.BanquetDanceTeacher);
}

// ── Fireworks ──────────────────────────────────────────────────────────────────────────────────────────────────────

on('GReqBanquetFireworks', ({ type }, player) => {
  const { hall } = attended(player);
  const row =
    table('PartyFirework').find(({ FireworkType }) => FireworkType === type) ?? refuse('refused.banquetOffer');
  pay(player, { gold: row.FireworkCost }, MoneyEvent.BanquetFireWork);
  const { AtmosphereAdd: atmosphere, SocialPointAdd: social } = row;
  enliven(hall, player, { news: News.Firework, what: type, atmosphere, social });
});
