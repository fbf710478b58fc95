/*
 * Covers the course of a banquet: listing, hosting, joining, looking at the hall and calling
 * guests. The guest book's hall field says whether a player is at a banquet, and requireFree keeps
 * anyone from hosting or joining while it is set. Once inside, handlers go through
 * attended(player), and those reserved for the host go through hosted(player). Hosting and joining
 * both pay first, then attend the hall and raise their counter.
 */
import { isOpenDay, isOpenNow } from '../activity/dailyHours.ts';
import {
  attend,
  attended,
  endOf,
  enliven,
  guestBook,
  type Hall,
  invite,
  newGuest,
  News,
  openHall,
  packetCounts,
  runningHalls,
  typeOf,
  welfareOf,
} from '../banquet/halls.ts';
import { callRivals, keepRivalsHosting } from '../banquet/rivals.ts';
import { MoneyEvent, on, pay, type Player, refuse, settingIn, table } from '../kit/index.ts';
import { wornFrame } from '../role/frames.ts';

const LOCKED_TYPE = 4;

/** New banquets are only given within these hours; who is at one stays. */
const isOpen = (player: Player): boolean =>
  isOpenDay(player, 'Party_Open_Week') && isOpenNow(player, 'Party_Open_Time');

/**
 * Shared by hosting and joining, so both have the same minimum level and the same rule of one
 * banquet at a time.
 */
function requireFree(player: Player): void {
  const least = settingIn('System', 'Party_Open_Level');
  if (player.role.company_level < least) refuse('refused.banquetLevel');
  if (guestBook(player).hall) refuse('refused.banquetAttending');
}

on('GReqBanquetList', (_, player, world) => {
  // Comes before runningHalls is read, so that halls it opens can appear in this same list.
  keepRivalsHosting(player);
  const { hall, joined, hosted } = guestBook(player);
  const banquets = runningHalls(player).map(({ id, type, host, guests, create_time }) => {
    const { rid, nick, company_level, head } = world.playerOf(host)!.role;
    return {
      id,
      type,
      create_time,
      member_num: guests.length,
      host_rid: rid,
      host_name: nick,
      host_level: company_level,
      host_head: head,
      host_hanger: 0,
    };
  });
  return { banquets, join_id: hall, join_times: joined, create_times: hosted };
});

on('GReqBanquetServe', ({ type }, player) => {
  requireFree(player);
  // Only hosting looks at the hours; joining a hall that is still running does not.
  if (!isOpen(player)) refuse('banquet.closed');
  const row = table('PartyType').find(({ PartyType }) => PartyType === type);
  // The locked type is refused even if the table has a row for it.
  if (!row || type === LOCKED_TYPE) return refuse('refused.banquetGone');
  pay(player, row.CreateCost, MoneyEvent.BanquetCreate);
  const hall = openHall(player, type);
  attend(player, hall);
  guestBook(player).hosted++;
  invite(hall, player);
  return { banquet_id: hall.id };
});

on('GReqBanquetJoin', ({ id, join_type }, player) => {
  requireFree(player);
  // Searching only the running halls means that one that has ended is refused like one that never
  // existed.
  const hall = runningHalls(player).find((one) => one.id === id) ?? refuse('refused.banquetGone');
  if (hall.guests.length >= typeOf(hall).PeopleLimit) refuse('refused.banquetFull');
  // The price depends on the banquet's type as well as the way of joining, so both must match one
  // row.
  const row = table('PartyJoin').find(({ PartyType, JoinType }) => PartyType === hall.type && JoinType === join_type);
  if (!row) return refuse('refused.banquetGone');
  pay(player, row.JoinCost, MoneyEvent.BanquetJoin);
  // Payment comes first, so a payment that throws leaves no unpaid guest in the hall.
  hall.guests.push(newGuest(player.role.rid, join_type));
  attend(player, hall);
  guestBook(player).joined++;
  const { AtmosphereAdd: atmosphere, SocialPointAdd: social } = row;
  enliven(hall, player, { news: News.Join + 1, what: join_type, atmosphere, social });
});

on('GReqBanquetMain', (_, player) => {
  const { hall, guest } = attended(player);
  const { type, host, guests, atmosphere, create_time, push_time } = hall;
  return {
    info: {
      banquet: { type, host_rid: host, member_num: guests.length, atmosphere, create_time, push_time },
      broadcasts: hall.news.toReversed(),
      welfare: welfareOf(player, hall.packets, hall.wishes, guestBook(player).fortunes),
      red_packet_times: packetCounts(guest),
      join_type: guest.join_type,
    },
  };
});

on('GReqBanquetTop', (_, player, world) => {
  const { hall } = attended(player);
  // Guests are sent in the order of the hall's list; they are not sorted by atmosphere here.
  const tops = hall.guests.map(({ rid, atmosphere }) => {
    const one = world.playerOf(rid)!;
    const { nick, head, company_level } = one.role;
    return { rid, nick, head, hanger_id: wornFrame(one), company_level, atmosphere };
  });
  return { atmosphere: hall.atmosphere, tops };
});

// ── Calling guests ─────────────────────────────────────────────────────────────────────────────────────────────────

function hosted(player: Player): Hall {
  const { hall } = attended(player);
  return hall.host === player.role.rid ? hall : refuse('refused.banquetNotHost');
}

on('GReqBanquetConvenor', (_, player) => {
  const hall = hosted(player);
  // With a PushCd of 300, a call at 1000 blocks the next one until 1300, when it is allowed again.
  if (player.seconds - hall.push_time < typeOf(hall).PushCd) refuse('refused.banquetCall');
  hall.push_time = player.seconds;
  callRivals(hall, player);
  // Invitations go out only while the end of the banquet is still ahead.
  if (endOf(hall) > player.seconds) invite(hall, player);
});

on('GReqBanquetConvenorClearCd', (_, player) => {
  const hall = hosted(player);
  pay(player, { gold: typeOf(hall).PushNeedGold }, MoneyEvent.BanquetPush);
  // A time of 0 lies so far back that the waiting time counts as over at the next call.
  hall.push_time = 0;
});
