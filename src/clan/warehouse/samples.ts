/*
 * Sample scenes open each of the warehouse's windows, pairing a rank in the clan with a way to
 * open the window. Two of them also change the practice treasury, one to empty it and one to fill
 * the log of allotments. Beside them stands a pair of readings of the allotment points, one from
 * the client and one from the practice server.
 */
import { membersOf, ownClan } from '../../../practice/clan/clans.ts';
import { membership } from '../../../practice/clan/membership.ts';
import { treasury, writeLog } from '../../../practice/clan/treasury.ts';
import type { Player } from '../../../practice/kit/index.ts';
import type { Books, Samples } from '../../../tests/tour/sample.ts';
import { ClanDonationLogType, ClanPosition } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';
import { as, onTab, type Open, president } from '../donation/samples.ts';

const { VicePresident, Director, Member } = ClanPosition;
/**
 * A function, so that the id is read when a scene opens and not when this module loads.
 */
const ownRid = (): number => Number(lumo.RoleData.RoleID);
const warehouse: Open = (game) => game.open(lumo.ClanCommand.ClanWarehouseItemListView);
/**
 * Overwrites these three fields in the clan's own treasury object; its other fields stay.
 */
const emptied = (player: Player) =>
  Object.assign(treasury(player.world, ownClan(player)), { items: [], cars: [], logs: {} });

/** Some of what the members have given has gone to others. */
function handedOut(player: Player): void {
  const clan = ownClan(player);
  // The first member listed is taken for the giver.
  const [president, ...others] = membersOf(player.world, clan);
  const { items } = treasury(player.world, clan);
  // The third receiver gets three of `items[2]`, so the treasury needs an item for each member
  // served.
  for (const [n, member] of others.slice(0, 3).entries())
    writeLog(clan, ClanDonationLogType.LOG_TYPE_ALLOT, president, items[n].item_id, n + 1, member);
}

export const samples: Samples = {
  ClanWarehouseItemListView: president(warehouse),
  'ClanWarehouseItemListView.empty': as(Member, warehouse, emptied),
  ClanWarehouseCarList: as(VicePresident, onTab(warehouse, 1)),
  ClanWarehousePutInLogView: as(Member, onTab(warehouse, 2)),
  ClanWarehouseAllotLogView: as(Director, onTab(warehouse, 3), handedOut),
  ClanWarehouseAllotView: president((game) => game.open(lumo.ClanCommand.ClanWarehouseAllotItemView, ownRid())),
  ClanWarehouseAllotCarView: president((game) => game.open(lumo.ClanCommand.ClanWarehouseAllotCarView, ownRid())),
};

export const books: Books = {
  allotmentPoints: {
    // Without a clan, or before the points are known, this counts 0.
    client: () => (lumo.ClanInfo.ClanId ? (lumo.ClanInfo.DistributePoint ?? 0) : 0),
    server: (player) => membership(player).distribute_point,
  },
};
