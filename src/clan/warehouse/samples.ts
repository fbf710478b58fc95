import { ownClan } from '../../../practice/clan/clans.ts';
import { membership } from '../../../practice/clan/membership.ts';
import { treasury } from '../../../practice/clan/treasury.ts';
import type { Player } from '../../../practice/kit/index.ts';
import type { Books, Samples } from '../../../tests/tour/sample.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';
import { as, onTab, type Open, president } from '../donation/samples.ts';

const { VicePresident, Director, Member } = ClanPosition;
const ownRid = (): number => Number(lumo.RoleData.RoleID);
const warehouse: Open = (game) => game.open(lumo.ClanCommand.ClanWarehouseItemListView);
const emptied = (player: Player) =>
  Object.assign(treasury(player.world, ownClan(player)), { items: [], cars: [], logs: {} });

export const samples: Samples = {
  ClanWarehouseItemListView: president(warehouse),
  'ClanWarehouseItemListView.empty': as(Member, warehouse, emptied),
  ClanWarehouseCarList: as(VicePresident, onTab(warehouse, 1)),
  ClanWarehousePutInLogView: as(Member, onTab(warehouse, 2)),
  ClanWarehouseAllotLogView: as(Director, onTab(warehouse, 3)),
  ClanWarehouseAllotView: president((game) => game.open(lumo.ClanCommand.ClanWarehouseAllotItemView, ownRid())),
  ClanWarehouseAllotCarView: president((game) => game.open(lumo.ClanCommand.ClanWarehouseAllotCarView, ownRid())),
};

export const books: Books = {
  allotmentPoints: {
    client: () => (lumo.ClanInfo.ClanId ? (lumo.ClanInfo.DistributePoint ?? 0) : 0),
    server: (player) => membership(player).distribute_point,
  },
};
