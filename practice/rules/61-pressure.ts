/*
 * Lets a player campaign against another player's public building. A campaign costs gold and is
 * fought between the Development teams of both sides. Each win adds controversy to the building,
 * and the building is razed when this reaches the full mark. Controversy is stored in the world by
 * building, so wins of different attackers add up, while the rest between campaigns is stored per
 * attacker.
 */
import {
  campaignClearingGold,
  campaignGold,
  campaignTerms,
  FULL_CONTROVERSY,
} from '../../src/company/pressure/prices.ts';
import { DepartmentType } from '../company/departments.ts';
import { attackerWon, fight, strengthOfSide } from '../contest/battle.ts';
import { companySetting } from '../company/holders.ts';
import { corner, exchangeRate, MINUTE, MoneyEvent, on, pay, type Player, refuse, table } from '../kit/index.ts';
import { DISTRICTS } from '../land/district.ts';
import { isPublic } from '../land/ground.ts';
import { findHouse, raze, recordFight, records, replayOf, type Target } from '../robbing/duels.ts';
import { controversies, isNeglected, lastSeen, shopsNear } from '../robbing/pressure.ts';
import { attackOf, defenceOf, requireWholeTeam } from '../robbing/teams.ts';

const { Development } = DepartmentType;
const COOLDOWN = 2 * MINUTE;
/** Thousandths of controversy. */
const PER_WIN = 250;
/** The client asks for the building again when it hears this, so the question itself is never refused with it. */
const CHANGED = 17020;

const campaigns = corner('pressure-campaigns', () => ({ restsUntil: 0 }));

/**
 * Both the question and the campaign go through this, so they agree on what may be targeted: a
 * public building in one of the districts that belongs to somebody else.
 */
function findPublic(player: Player, buildingId: number): Target {
  const target = findHouse(player, buildingId);
  const isFit = target && isPublic(target.house.building_type) && DISTRICTS.includes(target.map_type);
  return isFit && target.owner !== player ? target : refuse('refused.noBuilding');
}

on('GReqPublicPressureInfo', ({ building_public_id }, player, world) => {
  const target = findPublic(player, building_public_id);
  const { owner } = target;
  const { rid, nick, head } = owner.role;
  return {
    rid,
    nick,
    head,
    score: strengthOfSide(defenceOf(owner, Development)),
    is_online: Boolean(owner.line),
    last_offline_time: lastSeen(owner),
    region_shop: shopsNear(target),
    controversy: controversies(world).buildings[building_public_id] ?? 0,
    public_pressure_cd: campaigns(player).restsUntil,
  };
});

on('GReqPublicPressure', ({ building_public_id }, player, world) => {
  const target = findPublic(player, building_public_id);
  const { owner, house } = target;
  // Asked again here because the building may have changed since the client was shown it.
  if (!isNeglected(target)) refuse(CHANGED);
  requireWholeTeam(player, Development);
  if (campaigns(player).restsUntil > player.seconds) refuse('refused.teamResting');
  // The rest begins whatever the outcome, so a lost campaign also blocks the next one for two
  // minutes.
  campaigns(player).restsUntil = player.seconds + COOLDOWN;
  // A building type missing from the table enters the price with 0 cash.
  const cash = table('BuildingPublic').find(({ PublicType }) => PublicType === house.building_type)?.BuildNeedCash ?? 0;
  const terms = campaignTerms(companySetting, exchangeRate('PublicOppugnCash_Gold'));
  pay(player, { gold: campaignGold(cash, player.seconds - lastSeen(owner), terms) }, MoneyEvent.PublicPressure);

  const battle = fight(attackOf(player, Development), defenceOf(owner, Development));
  const sub_controversy = attackerWon(battle) ? PER_WIN : 0;
  const { buildings } = controversies(world);
  // The cap lets the test for razing below use plain equality, as the sum can never step over the
  // full mark.
  const controversy = Math.min(FULL_CONTROVERSY, (buildings[building_public_id] ?? 0) + sub_controversy);
  buildings[building_public_id] = controversy;
  // Lost fights are recorded as well, with the controversy unchanged. The record is made before
  // razing, while the target still stands.
  recordFight('pressure', [player, owner], target, battle, { controversy });
  if (controversy === FULL_CONTROVERSY) raze(target);
  return { battle, sub_controversy };
});

on('GReqPublicPressureClearCd', (_, player) => {
  // Never negative: 60 seconds before the end gives 60, and a rest already over gives 0.
  const left = Math.max(0, campaigns(player).restsUntil - player.seconds);
  pay(player, { gold: campaignClearingGold(left, exchangeRate('ResearchCd_Gold')) }, MoneyEvent.PublicPressCdClear);
  campaigns(player).restsUntil = 0;
});

on('GReqPublicPressureRecordList', (_, player) => ({ records: records(player).pressure }));
on('GReqPublicPressureRecordDetail', replayOf('pressure'));
