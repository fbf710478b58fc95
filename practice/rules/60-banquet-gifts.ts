/*
 * Handles what guests give each other at a banquet: red packets, blessings and fortunes. Packets
 * and wishes belong to the hall and remember who has taken from them, while collected blessings
 * and waiting fortunes are kept in the player's guest book. Sending pays first and then adds to
 * the hall; receiving looks the gift up there and marks the taker before anything is handed over.
 * Blessings gathered this way can be traded in as a complete set.
 */
import { attended, enliven, guestBook, News } from '../banquet/halls.ts';
import { newPacket, rivalTakesShare } from '../banquet/rivals.ts';
import { give, MoneyEvent, on, pay, type Player, refuse, type Row, settingIn, table } from '../kit/index.ts';

const LONGEST_WISH = 40;
/** That a bag holds one that is still missing. */
const KIND_FATE = 0.75;
const ALREADY_SENT = 59013;
const FORTUNE_GRACE = 10;

/**
 * In seconds, as it is added to create_time and compared with player.seconds.
 */
const fortuneLasts = (): number => settingIn('SystemStr', 'Party_Mystical_End_Time') + FORTUNE_GRACE;

// ── Red packets ────────────────────────────────────────────────────────────────────────────────────────────────────

on('GReqBanquetSendRedPacket', ({ type, blessings }, player, world) => {
  const { hall, guest } = attended(player);
  const row = table('PartyRedPacket').find(({ RedPacketType }) => RedPacketType === type) ?? refuse(ALREADY_SENT);
  // The count is kept per packet type, so reaching the limit of one type leaves the others open.
  const sent = guest.packets[type] ?? 0;
  if (sent >= row.BuyLimit) refuse(ALREADY_SENT);
  pay(player, { gold: row.BuyNeedGold }, MoneyEvent.BanquetSendRedPacket);
  guest.packets[type] = sent + 1;
  // The wish may be missing, which gives an empty text, and is cut after 40 characters.
  const packet = newPacket(hall, player, row, (blessings ?? '').slice(0, LONGEST_WISH));
  rivalTakesShare(hall, packet, world);
});

/**
 * Looks only in the hall the player is attending, so a packet from another banquet counts as
 * unknown.
 */
const packetOf = (player: Player, id: number) =>
  attended(player).hall.packets.find((packet) => packet.id === id) ?? refuse('refused.banquetPacket');

on('GReqBanquetReceiveRedPacket', ({ red_packet_id }, player) => {
  const { rid } = player.role;
  const packet = packetOf(player, red_packet_id);
  if (packet.rid === rid || packet.taken.some((share) => share.rid === rid)) refuse('refused.banquetTaken');
  // The shares are already divided up in left, and each taker removes the first one. An empty list
  // yields undefined and so a refusal, while a share of 0 would still pass.
  const value = packet.left.shift() ?? refuse('refused.banquetPacket');
  packet.taken.push({ rid, value });
  give(player, { bindingGold: value }, MoneyEvent.BanquetRedPacket);
});

on('GReqBanquetRedPacketLog', ({ red_packet_id }, player, world) => {
  const { type, rid, words: blessings, taken } = packetOf(player, red_packet_id);
  const { nick, head } = world.playerOf(rid)!.role;
  // The totals cover only shares already taken, not what is left in the packet.
  return {
    redPacket: { type, rid, head, nick, blessings },
    total_value: taken.reduce((sum, { value }) => sum + value, 0),
    total_num: taken.length,
    logs: taken.map((share) => ({ ...share, nick: world.playerOf(share.rid)!.role.nick })),
  };
});

// ── Blessings ──────────────────────────────────────────────────────────────────────────────────────────────────────

const blessingType = (type: number): Row<'PartyBlessingType'> =>
  table('PartyBlessingType').find(({ BlessingType }) => BlessingType === type) ?? refuse('refused.banquetSet');

function drawBlessing(player: Player, type: number): number {
  const [{ blessings }, { dice }] = [guestBook(player), player.world];
  const all = table('PartyBlessing').filter(({ BlessingType }) => BlessingType === type);
  // A count that was never set and one that has dropped back to 0 both count as missing.
  const missing = all.filter(({ BlessingId }) => !blessings[BlessingId]);
  // The 0.75 is the chance to draw from the missing ones alone. Otherwise the draw is from the
  // whole type, which can still bring a missing one, so the real odds of something new are higher.
  // With a full set the chance is not rolled.
  const choice = missing.length && dice.chance(KIND_FATE) ? missing : all;
  const { BlessingId } = dice.pick(choice, ({ BlessingRate }) => BlessingRate);
  blessings[BlessingId] = (blessings[BlessingId] ?? 0) + 1;
  return BlessingId;
}

on('GReqBanquetBlessingMain', (_, player) => {
  attended(player);
  const held = Object.entries(guestBook(player).blessings);
  // Object keys are strings, hence the conversion. Blessings used up by a set stay listed with a
  // number of 0.
  return { blessing: held.map(([id, number]) => ({ blessing_id: Number(id), number })) };
});

on('GReqBanquetSendBlessing', ({ type }, player, world) => {
  const { hall } = attended(player);
  const row = blessingType(type);
  pay(player, { gold: row.BuyNeedGold }, MoneyEvent.BanquetSendBlessing);
  // The list starts empty and later holds the rid of each taker, which is what stops a second
  // helping.
  const wish = { id: world.newId(), type, rid: player.role.rid, create_time: player.seconds, taken: [] };
  hall.wishes.push(wish);
  const { BuyAddAtmosphere: atmosphere, BuyAddSocialPoint: social } = row;
  enliven(hall, player, { news: News.Blessing, what: type, atmosphere, social, wish });
  // The sender draws a blessing too, right away, although the sender cannot take from the wish
  // itself.
  return { blessing_id: drawBlessing(player, type) };
});

on('GReqBanquetReceiveBlessing', ({ blessing_packet_id }, player) => {
  const { rid } = player.role;
  const wish = attended(player).hall.wishes.find(({ id }) => id === blessing_packet_id);
  if (!wish || wish.rid === rid || wish.taken.includes(rid)) return refuse('refused.banquetTaken');
  wish.taken.push(rid);
  return { blessing_id: drawBlessing(player, wish.type) };
});

on('GReqBanquetBlessingReward', ({ blessing_type: type }, player) => {
  const { hall } = attended(player);
  const { blessings } = guestBook(player);
  const row = blessingType(type);
  // One of every blessing of the type is used up, and duplicates stay: counts of 3, 1 and 1 become
  // 2, 0 and 0.
  for (const { BlessingId } of table('PartyBlessing').filter(({ BlessingType }) => BlessingType === type)) {
    if (!blessings[BlessingId]) refuse('refused.banquetSet');
    blessings[BlessingId]--;
  }
  give(player, row.CollectReward, MoneyEvent.BanquetBlessingReward);
  const { CollectAddAtmosphere: atmosphere, CollectAddSocialPoint: social } = row;
  enliven(hall, player, { news: News.BlessingSet, what: type, atmosphere, social });
});

// ── Fortunes ───────────────────────────────────────────────────────────────────────────────────────────────────────

on('GReqBanquetFortune', ({ fortune_id, flag }, player, { dice }) => {
  const { hall } = attended(player);
  const book = guestBook(player);
  const fortune = book.fortunes.find((one) => one.fortune_id === fortune_id);
  // With a lifetime of 70 seconds, a fortune created at 1000 can still be opened at 1070 but not
  // at 1071.
  if (!fortune || fortune.create_time + fortuneLasts() < player.seconds) return refuse('refused.banquetFortune');
  book.fortunes = book.fortunes.filter((one) => one !== fortune);
  const outcomes = table('PartyMysticalReward').filter(({ Type }) => Type === flag);
  if (!outcomes.length) refuse('refused.banquetFortune');
  // The flag picks the group of outcomes, and Chance weighs the draw within it.
  const { Id, Reward, Atmosphere, SocialPoint } = dice.pick(outcomes, ({ Chance }) => Chance);
  give(player, Reward, MoneyEvent.BanquetFortuneReward);
  enliven(hall, player, { news: News.Fortune, atmosphere: Atmosphere, social: SocialPoint, remark: String(Id) });
  return { reward_id: Id };
});
