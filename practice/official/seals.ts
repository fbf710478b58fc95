// The heads of the trade tree can stop a company's business for a while.
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { company } from '../company.ts';
import { corner, due, MINUTE, MsgRule, type Player, rivalsAct, sendMail, table, type World } from '../kit/index.ts';
import { DISTRICTS } from '../land/district.ts';
import { blockAt, houseOn, isShop } from '../land/ground.ts';
import { asRefresh, marksBlocks } from '../land/messages.ts';
import { placeLink } from '../secretary/specimens.ts';
import { closures } from '../shop/figures.ts';
import { settleShops } from '../shop/shops.ts';
import { announce, Notice, who } from '../social/chat.ts';
import { type Holding, holdings, isRival, officialSetting } from './government.ts';

/** How long a rival keeps a player sealed. */
const BRIEFLY = 2 * MINUTE;

/**
 * One holder's act of sealing one company. expire_time is when the shops may open again, cd_time
 * when the holder may seal once more; both are in world seconds.
 */
interface Seal {
  unique_id: number;
  official_id: number;
  official_rid: number;
  /** The sealed company. */
  rid: number;
  close_type: number;
  expire_time: number;
  cd_time: number;
}

/** The last seal of each holder. */
const seals = corner('official-seals', () => ({ list: [] as Seal[] }));
/**
 * Kept for each player, so that the rivals' sealing below hits an official only once.
 */
const sealedBefore = corner('official-sealed-before', () => ({ once: false }));

/**
 * Undefined for posts without the right to seal, which is what sealers filters by.
 */
const privilegeOf = (post: number) => table('OfficialPrivilegeTrade').find(({ OfficialId }) => OfficialId === post);

export const sealers = (world: World): Holding[] =>
  holdings(world).filter(({ official_id }) => privilegeOf(official_id));

/**
 * Expired seals are found too, because the holder's waiting time is read from them.
 */
export const lastSealOf = (world: World, { unique_id }: Holding): Seal | undefined =>
  seals(world).list.find((seal) => seal.unique_id === unique_id);

/** The running ones, the longest first. */
export const sealsOn = ({ world, role }: Player): Seal[] =>
  seals(world)
    .list.filter(({ rid, expire_time }) => rid === role.rid && expire_time > world.seconds)
    .sort((a, b) => b.expire_time - a.expire_time);

const closureOf = (world: World, { expire_time, official_id, official_rid }: Seal) => ({
  close_time: expire_time,
  official_id,
  official_rid,
  official_nick: world.playerOf(official_rid)?.role.nick ?? '',
});

/** Settled in the seal's last second, the closed hours sell nothing. */
const sealEnds = due<object>('official-seal-ends', (sealed) => {
  settleShops(sealed);
  // The timer fires a second before the end, so a seal with one second left counts as over: one
  // that expires at 600 is checked at 599, and 600 <= 599 + 1 holds. If another holder's seal runs
  // longer, the notice waits for that one's timer.
  if (sealsOn(sealed).every(({ expire_time }) => expire_time <= sealed.seconds + 1)) {
    announce([sealed], Notice.ShopsOpen);
  }
});

export function sealCompany(holding: Holding, sealed: Player, seconds?: number): void {
  const [{ world }, { unique_id, official_id, rid: official_rid }] = [sealed, holding];
  // The holding must be one of those that sealers returns; for any other post there is no row to
  // read and this throws.
  const { Type: close_type, CloseTime, CloseCd } = privilegeOf(official_id)!;
  const [rid, expire_time] = [sealed.role.rid, world.seconds + (seconds ?? CloseTime)];
  const seal = { unique_id, official_id, official_rid, rid, close_type, expire_time, cd_time: world.seconds + CloseCd };
  // A new seal replaces the holder's former one, which keeps the list at one entry per holder, as
  // lastSealOf expects.
  seals(world).list = [...seals(world).list.filter((one) => one.unique_id !== unique_id), seal];
  // Sales up to this moment are settled while the shops still count as open. Done after the
  // closures are written, the settlement would see shops as closed for time in which they were
  // trading.
  settleShops(sealed);
  const { shops } = closures(sealed);
  for (const { building_id } of company(sealed).shops) {
    // A closure that already lasts longer stays as it is, so a short seal cannot cut a long one.
    if ((shops[building_id]?.close_time ?? 0) < expire_time) shops[building_id] = closureOf(world, seal);
  }
  sealEnds.at(sealed, expire_time - 1, {});
  sealed.push('GResOfficialClose', { rid, close_type, expire_time });
  if (!isRival(sealed)) {
    const official = who(world.playerOf(official_rid)!);
    // Rounded up, so a seal with a fraction of a minute is told as the next full minute and never
    // as 0.
    const minutes = Math.ceil((expire_time - world.seconds) / MINUTE);
    const detail = [...official, [MsgRule.Official, official_id] as const, minutes, String(placeLink(sealed))];
    announce([sealed], Notice.ShopsClosed, [...official, minutes]);
    sendMail(sealed, SecretaryType.ROfficialCloseDown, { detail });
  }
  // The map shows the closure too, so each block in the districts is sent again to everyone
  // present, made up separately for each viewer.
  for (const land of company(sealed).lands.filter(({ map_type }) => DISTRICTS.includes(map_type))) {
    const block = blockAt(sealed, land);
    if (block) for (const viewer of world.present) viewer.push('GResLandRefresh', asRefresh(block, viewer));
  }
}

marksBlocks((block) => {
  // sealsOn puts the longest first, so the mark shows the closure that ends last. Blocks without
  // an owner, and buildings that are no shops, get no mark.
  const seal = block.owner && sealsOn(block.owner).at(0);
  return seal && isShop(houseOn(block)?.building_type ?? 0) ? closureOf(block.owner!.world, seal) : undefined;
});

// The rivals in office seal each other, and once a player who holds an office too. All others are left to their business.
rivalsAct('official-rival-seals', 12 * MINUTE, (rival, player) => {
  const { world } = player;
  // A holder who has never sealed counts as rested, since the missing time is taken as 0.
  const isRested = (holding: Holding): boolean => (lastSealOf(world, holding)?.cd_time ?? 0) <= world.seconds;
  const holding = sealers(world).find((one) => isRival(world.playerOf(one.rid)!) && isRested(one));
  // Nobody seals himself, and companies below the set level are spared.
  const canBeSealed = ({ role }: Player): boolean =>
    role.rid !== holding?.rid && role.company_level >= officialSetting('Stop_Business_Level');
  if (!holding) return;
  const isInOffice = holdings(world).some(({ rid }) => rid === player.role.rid);
  if (isInOffice && canBeSealed(player) && !sealedBefore(player).once) {
    // After this one brief seal the player is passed over, and the turn goes to the rival instead.
    sealedBefore(player).once = true;
    sealCompany(holding, player, BRIEFLY);
  } else if (canBeSealed(rival)) sealCompany(holding, rival);
});
