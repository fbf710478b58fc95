/*
 * Runs the island's meetings and banquets, both of which feed the hotel's experience. A meeting is
 * settled within one request, from ticket to prizes. A banquet spans several: an offer is drawn
 * and kept in the plaza, joining notes a position and a time, and the reward clears both once the
 * time has passed. Since joining stores only the position within the offer, the offer must not
 * change while a banquet is joined, and requireChoice sees to that.
 */
import { banquetChangePrice, MEETING_SEATS } from '../../src/secretary/islands/formulas.ts';
import { requireHotel } from '../islands/hotel.ts';
import { island, ownArea } from '../islands/islands.ts';
import { plaza, socialToday } from '../islands/plaza.ts';
import { DubaiSecretaryType, secretaryAddition } from '../islands/secretaries.ts';
import { asRewards, give, MoneyEvent, on, pay, type Player, refuse, settingIn, table } from '../kit/index.ts';

const OFFERED = 5;
/** That something lies under a seat. */
const PRIZE_CHANCE = 0.6;
const BANQUET_TIME = { none: -1, over: -2 };

const setting = (key: string): number => settingIn('MapDubaiSocialSystem', key);

function joinedBanquet(player: Player) {
  const { offer, joined } = plaza(player);
  if (!joined) return null;
  // The banquet is found again through its position in the stored offer, so clearing or redrawing
  // the offer first would break this lookup.
  const row = table('MapDubaiSocialBanquet').find(({ BanquetType }) => BanquetType === offer[joined.position])!;
  return { ...row, secondsLeft: joined.time + row.BanquetTime - player.seconds };
}

on('GReqIslandActivityMain', (_, player) => {
  const banquet = joinedBanquet(player);
  // No banquet gives null and ends as -1 in the reply; one whose time is up gives -2. Joined at
  // 1000 with a BanquetTime of 600, it shows 400 at second 1200.
  const left = banquet && (banquet.secondsLeft > 0 ? banquet.secondsLeft : BANQUET_TIME.over);
  return { meeting_times: socialToday(player).meetings, banquet_left_time: left ?? BANQUET_TIME.none };
});

on('GReqIslandJoinMeeting', ({ level, seats }, player, { dice }) => {
  requireHotel(player);
  const ticket = table('MapDubaiSocialMeetingTicket').find(({ TicketType }) => TicketType === level);
  // The set drops repeated and out-of-range seats, and the size check below notices either: seats
  // 1, 1 and 2 leave two real ones against three sent.
  const real = new Set(seats.filter((seat) => seat >= 0 && seat < MEETING_SEATS));
  if (!ticket || real.size !== seats.length || real.size !== ticket.SeatNumber) refuse('refused.meetingSeats');
  if (++socialToday(player).meetings > setting('Social_Meeting_Perday_Times')) refuse(726680);
  pay(player, ticket.TicketPrice, MoneyEvent.IslandMeetingTicket);
  island(player).hotel_exp += ticket.Experience;

  const prizes = table('MapDubaiSocialMeetingGift').filter(({ GiftType }) => GiftType === level);
  // The secretary's addition is in thousandths: 50 raises the chance from 0.6 to 0.65.
  const luck = PRIZE_CHANCE + secretaryAddition(player, DubaiSecretaryType.TypeFive) / 1000;
  // Each seat is rolled for separately, and seats without a prize are missing from the reply.
  const rewards = seats
    .filter(() => dice.chance(luck))
    .map((seat) => {
      // Weighted by GiftChance. The list is not reduced, so several seats can win the same prize.
      const { GiftItem, GiftNumber } = dice.pick(prizes, ({ GiftChance }) => GiftChance);
      const prize = { item: [{ id: GiftItem, num: GiftNumber }] };
      give(player, prize, MoneyEvent.IslandMeetingTicket);
      return { seat, rewards: asRewards(prize) };
    });
  return { rewards };
});

// ── Banquets ───────────────────────────────────────────────────────────────────────────────────────────────────────

function drawOffer({ world }: Player): number[] {
  // A copy, because the splice below would otherwise remove rows from the table itself.
  const kinds = [...table('MapDubaiSocialBanquet')];
  return Array.from({ length: OFFERED }, () => {
    const drawn = world.dice.pick(kinds, ({ BanquetChance }) => BanquetChance);
    // Taking out what was drawn keeps the offer free of repeated rows. The table must hold at
    // least OFFERED rows for this to succeed.
    return kinds.splice(kinds.indexOf(drawn), 1)[0].BanquetType;
  });
}

/** Nothing once the area's banquets of the day have been attended. */
function offerOf(player: Player) {
  const own = plaza(player);
  // A joined banquet is exempt from the limit, so it remains visible until it is collected or
  // cancelled.
  if (!own.joined && socialToday(player).banquets >= ownArea(player).SocialTimes) return [];
  // Drawn only when empty and then kept, so asking again does not bring different banquets.
  if (!own.offer.length) own.offer = drawOffer(player);
  return own.offer.map((banquet_id, position) => ({ banquet_id, position }));
}

/**
 * Besides checking, this fills an empty offer through offerOf, so the join handler can read the
 * plaza's offer directly afterwards.
 */
function requireChoice(player: Player): void {
  requireHotel(player);
  if (plaza(player).joined) refuse(726722);
  if (!offerOf(player).length) refuse(726720);
}

on('GReqIslandBanquetInfo', (_, player) => {
  const { joined } = plaza(player);
  const attendance = joined ? { join_banquet: joined.position, join_time: joined.time } : {};
  return { banquets: offerOf(player), refresh_times: socialToday(player).changes, ...attendance };
});

on('GReqIslandBanquetRefresh', (_, player) => {
  requireChoice(player);
  // The price depends on the changes made before this one, so the day's first is priced with 0.
  pay(player, { gold: banquetChangePrice(setting, socialToday(player).changes++) }, MoneyEvent.IslandBanquetRefresh);
  plaza(player).offer = drawOffer(player);
  return { banquets: offerOf(player) };
});

on('GReqIslandBanquetJoin', ({ join_banquet }, player) => {
  requireChoice(player);
  if (!plaza(player).offer[join_banquet]) refuse(726721);
  plaza(player).joined = { position: join_banquet, time: player.seconds };
});

// The offer stays as it was, and the day's count is untouched because banquets are counted on
// collecting.
on('GReqIslandBanquetCancel', (_, player) => {
  if (!plaza(player).joined) refuse('refused.noBanquet');
  plaza(player).joined = null;
});

on('GReqIslandBanquetReward', (_, player) => {
  const { secondsLeft, Experience, BanquetGift } = joinedBanquet(player) ?? refuse('refused.noBanquet');
  // A banquet with exactly 0 seconds left is finished and can be collected.
  if (secondsLeft > 0) refuse(726722);
  island(player).hotel_exp += Experience;
  give(player, BanquetGift, MoneyEvent.IslandBanquetRefresh);
  socialToday(player).banquets++;
  // Cleared last, after the banquet's row has been read through them. The empty offer makes the
  // next request draw anew if the day's limit allows.
  Object.assign(plaza(player), { offer: [], joined: null });
});
