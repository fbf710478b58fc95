// What the three kinds of fight over a building have in common: finding it, the cooldown, and the records.
import type { GResBattle, LandBuilding, PressureRecord, ShopDuelRecord } from '../../data/schema/messages.d.ts';
import { cooldownLeft, startCooldown } from '../company/departments.ts';
import { companySetting } from '../company/holders.ts';
import { attackerWon, keepBattle, keptBattle } from '../contest/battle.ts';
import { corner, type Player, refuse } from '../kit/index.ts';
import { DISTRICTS, placeOfHouse, storedLands } from '../land/district.ts';
import { type Block, blockAt, houseOn, type Place, serverOf } from '../land/ground.ts';
import { kept, placesOf, takeBack } from '../land/holdings.ts';
import { redraw } from '../land/messages.ts';

export type Target = Block & { owner: Player; house: Readonly<LandBuilding> };

const KEPT_RECORDS = 30;

/** Anybody's house, by its id alone. */
export function findHouse(seeker: Player, buildingId: number): Target | undefined {
  const targetOn = (host: Player, place: Place): Target | undefined => {
    const block = blockAt(host, place);
    const house = block && houseOn(block);
    return block?.owner && house?.building_id === buildingId ? { ...block, owner: block.owner, house } : undefined;
  };
  for (const holder of seeker.world.companies) {
    const land = storedLands(holder).find((one) => houseOn(one)?.building_id === buildingId);
    if (land) return targetOn(holder, land);
  }
  const place = placeOfHouse(buildingId);
  return DISTRICTS.includes(place.map_type) ? targetOn(seeker, place) : undefined;
}

/** Its land is for sale again, and all who look at the map see that. */
export function raze(target: Target): void {
  const places = placesOf(kept(target), target.house);
  takeBack(target.owner, places);
  for (const place of places) redraw(target.owner, place);
}

/** Refuses while the department's last cooldown runs. `key` is the setting that holds its length. */
export function spendTurn(player: Player, department: number, key: string): void {
  if (cooldownLeft(player, department)) refuse('refused.teamResting');
  startCooldown(player, department, companySetting(key));
}

/** The newest first. */
export const records = corner('duel-records', () => ({
  robbing: [] as ShopDuelRecord[],
  strike: [] as ShopDuelRecord[],
  pressure: [] as PressureRecord[],
}));

type Records = ReturnType<typeof records>;

/** Both sides get the same line. `outcome` is what only some kinds have. */
export function recordFight(
  kind: keyof Records,
  [attacker, defender]: [Player, Player],
  { map_type, x, y, house }: Place & { house: Pick<LandBuilding, 'building_type'> },
  battle: GResBattle,
  { fight_back = false, controversy = 0, time = attacker.seconds } = {},
): void {
  const line = {
    record_id: keepBattle(attacker.world, battle),
    win: Number(attackerWon(battle)),
    time,
    rid: attacker.role.rid,
    nick: attacker.role.nick,
    rid_other: defender.role.rid,
    nick_other: defender.role.nick,
    map_type,
    server_id: serverOf(map_type),
    x,
    y,
  };
  const { atk_point, def_point } = battle;
  for (const lists of [records(attacker), records(defender)]) {
    if (kind === 'pressure') lists[kind].unshift({ ...line, building_type: house.building_type, controversy });
    else lists[kind].unshift({ ...line, shop_type: house.building_type, fight_back, atk_point, def_point });
    lists[kind].splice(KEPT_RECORDS);
  }
}

/** The answer to a request for a replay, which only the two sides may watch. */
export const replayOf =
  (kind: keyof Records) =>
  ({ record_id }: { record_id: number }, player: Player) => {
    if (!records(player)[kind].some((record) => record.record_id === record_id)) refuse('refused.noSuchBattle');
    return { battle: keptBattle(player.world, record_id) };
  };
