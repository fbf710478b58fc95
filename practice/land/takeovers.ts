// The talks for another company's block: who may hold them, how far they have come, and what its owner hears of them.
import type { GResBattle, LandTalk, LandTalker } from '../../data/schema/messages.d.ts';
import { AGREED } from '../../src/land/forced/prices.ts';
import { MsgRule } from '../../src/net/MsgRule.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { membership } from '../clan/membership.ts';
import { company, type Land } from '../company.ts';
import { attackerWon, fight, sideOf } from '../contest/battle.ts';
import { corner, HOUR, MINUTE, type Player, refuse, rivalsAct, sendMail, settingIn, share } from '../kit/index.ts';
import { staffShare } from '../staff/share.ts';
import { DISTRICTS } from './district.ts';
import { type Block, districtRow, groundOf, isPublic, keyOf, landAt, packed, type Place } from './ground.ts';

export const [LOST, WON] = [0, 1];
/** The `state` of a land that has changed hands so. */
export const TAKEN_OVER = 2;

const PAUSE = MINUTE;
const RECORDS_KEPT = 20;
const TEXT = { publicBuilding: 599085, noNeighbour: 599086, limit: 599087, protected: 599089, sameClan: 16015 };

interface Talks {
  /** The owner with whom they are held. */
  rid: number;
  rob_rate: number;
  /** When they may go on. */
  start_time: number;
  result: number;
  /** From when the progress wanes. */
  since: number;
}

/** Both by block. */
const talksHeld = corner('land-talks', () => ({ blocks: {} as Record<string, Talks | undefined> }));
const talksSuffered = corner('land-talk-records', () => ({ blocks: {} as Record<string, LandTalk[] | undefined> }));

export const takeoverSetting = (key: string): number => settingIn('ForcedBuySystem', key);

export const recordsOf = (owner: Player, place: Place): LandTalk[] => talksSuffered(owner).blocks[keyOf(place)] ?? [];

/** As they stand now, to be changed. */
export function talksFor(buyer: Player, owner: Player, place: Place): Talks {
  const { blocks } = talksHeld(buyer);
  const { rid } = owner.role;
  const before = blocks[keyOf(place)];
  const talks = before?.rid === rid ? before : { rid, rob_rate: 0, start_time: 0, result: LOST, since: buyer.seconds };
  const step = takeoverSetting('Negotiation_Decrease_Time');
  const steps = Math.floor((buyer.seconds - talks.since) / step);
  talks.rob_rate = Math.max(0, talks.rob_rate - steps * takeoverSetting('Negotiation_Decrease'));
  talks.since += steps * step;
  return (blocks[keyOf(place)] = talks);
}

export function endTalks(buyer: Player, owner: Player, place: Place): void {
  delete talksHeld(buyer).blocks[keyOf(place)];
  delete talksSuffered(owner).blocks[keyOf(place)];
}

/** Refuses a block that this company cannot take over. */
export function requireTarget(buyer: Player, owner: Player, block: Block): void {
  const { map_type, x, y } = block;
  const holdings = company(buyer);
  const { IsForcedBuy, ForcedBuyLimit } = districtRow(map_type);
  const sides = [-1, 1].flatMap((step) => [
    { map_type, x: x + step, y },
    { map_type, x, y: y + step },
  ]);
  const taken = holdings.lands.filter((land) => land.map_type === map_type && land.state === TAKEN_OVER);
  if (!sides.some((side) => landAt(holdings, side))) refuse(TEXT.noNeighbour);
  if (!IsForcedBuy || taken.length >= ForcedBuyLimit) refuse(TEXT.limit);
  if (block.buildings.some(({ building_type }) => isPublic(building_type))) refuse(TEXT.publicBuilding);
  if ((block.land?.protect_time ?? 0) > buyer.seconds) refuse(TEXT.protected);
  if (membership(buyer).clan_id === membership(owner).clan_id) refuse(TEXT.sameClan);
}

const talkersOf = ({ rounds }: GResBattle, side: 'attacker' | 'defender'): LandTalker[] =>
  rounds.map((round) => {
    const { staff_id = 0, head = 0, score = 0, savvy = 0, skill_add = 0 } = round[side] ?? {};
    return { staff_id, head, score, savvy, skill_add };
  });

/** One contest, of which the owner keeps a record. */
export function negotiate(buyer: Player, owner: Player, place: Place, time = buyer.seconds): GResBattle {
  const battle = fight(sideOf(buyer), sideOf(owner));
  const talks = talksFor(buyer, owner, place);
  const result = attackerWon(battle) ? WON : LOST;
  const gain = result === WON ? takeoverSetting('Negotiation_Get_Progress') : 0;
  const rate = Math.min(AGREED, talks.rob_rate + gain);
  Object.assign(talks, { result, rob_rate: rate, start_time: time + PAUSE, since: buyer.seconds });

  const { rid, nick, company_level } = buyer.role;
  const teams = { our_list: talkersOf(battle, 'defender'), other_list: talkersOf(battle, 'attacker') };
  const record = { rid, nick, company_level, rate, result, time, ...teams };
  talksSuffered(owner).blocks[keyOf(place)] = [record, ...recordsOf(owner, place)].slice(0, RECORDS_KEPT);
  return battle;
}

/** With a link to where he can put capital into the block. */
export function warnOwner(owner: Player, buyer: Player, block: Omit<Land, 'buildings'>): void {
  const detail = [buyer.role.nick, `${MsgRule.Capital},${packed(block)}`];
  sendMail(owner, SecretaryType.RBlockBribed, { from: buyer, detail });
}

// Rivals try their luck, but never go all the way.
rivalsAct('rivals-negotiate', 15 * MINUTE, (_, player) => {
  const { dice, rivals } = player.world;
  const lands = company(player).lands.filter(
    ({ map_type, buildings, protect_time = 0 }) =>
      DISTRICTS.includes(map_type) &&
      protect_time <= player.seconds &&
      !buildings.some((one) => isPublic(one.building_type)),
  );
  if (!lands.length) return;
  const land = dice.pick(lands);
  const rival = groundOf(player, land.map_type).blockAt(land.x + 1, land.y)?.owner;
  if (!rival || !rivals.includes(rival) || membership(rival).clan_id === membership(player).clan_id) return;
  if (talksFor(rival, player, land).rob_rate >= AGREED / 2) return;
  negotiate(rival, player, land);
  warnOwner(player, rival, land);
});

/** The weakest rival, a middling one and the strongest have been after the first block in the districts. */
export const takeoverShare = share('takeovers', [staffShare], (player, { kind }) => {
  const land = company(player).lands.find(({ map_type }) => DISTRICTS.includes(map_type));
  if (kind === 'rival' || !land) return;
  const rivals = player.world.rivals.toSorted((a, b) => a.role.company_level - b.role.company_level);
  [rivals[0], rivals[rivals.length >> 1], rivals.at(-1)!].forEach((rival, n) => {
    negotiate(rival, player, land, player.seconds - (30 - 11 * n) * HOUR);
  });
});
