// What members have given their clan, and the logs of it.
import type { BagItem, CarportCar, ClanLogEntry, ClanSkillDonation } from '../../data/schema/messages.d.ts';
import { ClanDonationLogType } from '../../src/core/shared/clanTypes.ts';
import { corner, type Player, type World } from '../kit/index.ts';
import type { Clan } from './clans.ts';

const LOG_LINES = 40;

/** A corner with a record for each clan, made when it is first asked for. */
export function clanCorner<Kept extends object>(name: string, first: () => Kept) {
  const all = corner(name, () => ({ byClan: {} as Record<number, Kept> }));
  return (world: World, { id }: Pick<Clan, 'id'>): Kept => (all(world).byClan[id] ??= first());
}

/** A log with one more line: the newest stands first. */
export const withLine = <Line>(log: readonly Line[], line: Line): Line[] => [line, ...log].slice(0, LOG_LINES);

export const treasury = clanCorner('clan-treasury', () => ({
  items: [] as BagItem[],
  cars: [] as CarportCar[],
  logs: {} as Partial<Record<ClanDonationLogType, ClanLogEntry[]>>,
  skillLogs: {} as Record<number, ClanSkillDonation[] | undefined>,
}));

export function writeLog(
  clan: Clan,
  type: ClanDonationLogType,
  operator: Player,
  item_id: number,
  number: number,
  receiver?: Player,
): void {
  const { logs } = treasury(operator.world, clan);
  const { rid: operator_rid, nick: operator_nick } = operator.role;
  const line = {
    operator_rid,
    operator_nick,
    receiver_nick: receiver?.role.nick ?? '',
    item_id,
    number,
    time: operator.seconds,
  };
  logs[type] = withLine(logs[type] ?? [], line);
}

export function storeItems(
  clan: Clan,
  giver: Player,
  { item_id, number, expire_time }: Omit<BagItem, 'is_clan'>,
): void {
  const { items } = treasury(giver.world, clan);
  const stack = items.find((one) => one.item_id === item_id && one.expire_time === expire_time);
  if (stack) stack.number += number;
  else items.push({ item_id, number, expire_time, is_clan: 1 });
  writeLog(clan, ClanDonationLogType.LOG_TYPE_DRAWING, giver, item_id, number);
  writeLog(clan, ClanDonationLogType.LOG_TYPE_PUT_IN, giver, item_id, number);
}

export function storeCar(clan: Clan, giver: Player, car_id: number, expiry_time: number): void {
  treasury(giver.world, clan).cars.push({ id: giver.world.newId(), car_id, expiry_time, receive_type: 1 });
  writeLog(clan, ClanDonationLogType.LOG_TYPE_PUT_IN, giver, car_id, 1);
}
