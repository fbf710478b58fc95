import { company } from '../../../practice/company.ts';
import { type Player, refuse, tried } from '../../../practice/kit/index.ts';
import { DISTRICTS } from '../../../practice/land/district.ts';
import { raisePublic } from '../../../practice/public/share.ts';
import { findHouse } from '../../../practice/robbing/duels.ts';
import { controversies, presence, shopsNear } from '../../../practice/robbing/pressure.ts';
import { teams } from '../../../practice/robbing/teams.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const HALL = 2007;
const DAY = 86400;

/** A rival who left so many days ago has a public building beside the player's first shop. Gives its id. */
export function neglectHall(player: Player, days: number, controversy = 0, isStrong = false): number {
  const { world } = player;
  const rivals = world.rivals.toSorted((a, b) => a.role.company_level - b.role.company_level);
  const shop = company(player).shops.find(({ map_type }) => map_type === DISTRICTS[0])!;
  let hall = 0;
  for (const owner of isStrong ? rivals.toReversed() : rivals) {
    const hasNoShopNear = tried(() => {
      hall = raisePublic(owner, shop, HALL).public_id;
      if (shopsNear(findHouse(player, hall)!)) refuse('refused.noBuilding');
      presence(owner).at = player.seconds - days * DAY;
    });
    if (hasNoShopNear) break;
  }
  controversies(world).buildings[hall] = controversy;
  return hall;
}

export async function openCampaign(game: Visitor): Promise<void> {
  const { AppConfig, PublicData, SceneData, ShopData, UpManager, Utils } = lumo;
  const { map_type, server_id, x, y } = ShopData.shops.find((shop) => shop.map_type === AppConfig.MAP_TOWN + 1)!;
  Utils.jumpArea(map_type, y, x, server_id);
  await game.wait(4000);
  const away = ({ col, row }: { col: number; row: number }): number => Math.hypot(col - x, row - y);
  const [{ roleInfo, buildings, col, row }] = Object.values(SceneData.CellGameData)
    .filter((block) => block.roleInfo.rid !== lumo.RoleData.RoleID && block.buildings[0]?.building_type === HALL)
    .sort((a, b) => away(a) - away(b));
  PublicData.SetShopBuildingId(roleInfo.rid, buildings[0].building_id, map_type, server_id, col, row);
  await game.wait(600);
  await game.tap([4, 3, 2].map((tab) => UpManager.getTabViewWithIndex(tab)).find(Boolean)!);
}

const openTeam = (game: Visitor) => game.open(lumo.DevelopmentCommand.DepartmentStaffView);

async function openRecords(game: Visitor): Promise<void> {
  await openTeam(game);
  await game.tap(lumo.UpManager.getTabViewWithIndex(1)!);
}

export const samples: Samples = {
  DevelopmentStrikeView: { like: 'tycoon', arrange: (player) => void neglectHall(player, 9, 500), open: openCampaign },
  'DevelopmentStrikeView.unmet': { arrange: (player) => void neglectHall(player, 2), open: openCampaign },

  DevelopmentStaffList: openTeam,
  DevelopmentStaffSubView: {
    arrange: (player) => void (teams(player).seats = {}),
    async open(game) {
      await openTeam(game);
      await game.tap(game.view('DevelopmentStaffList').m_pListView.list.visibleRows[0]);
    },
  },
  DevelopmentStrikeRecord: { like: 'tycoon', open: openRecords },
  'DevelopmentStrikeRecord.empty': openRecords,
};
