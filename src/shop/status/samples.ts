import { company } from '../../../practice/company.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

/** Opens the player's nth shop, as a row of the list does. */
export async function openShop(game: Visitor, n = 0, tab = 0): Promise<void> {
  lumo.ShopData.OPEN_SITUATION_DATA = { ...lumo.ShopData.shops[n] };
  await game.open(lumo.ShopCommand.SITUATION_VIEW, tab);
}

/** Opens the first shop of another company on the map, as a tap does. */
export async function openRivalShop(game: Visitor): Promise<void> {
  const { RoleData, SceneData, ShopData } = lumo;
  for (const { roleInfo, buildings, col: x, row: y } of Object.values(SceneData.CellGameData)) {
    const shop = buildings.find(({ building_type }) => lumo.Config.BuildingShop[building_type]);
    if (!shop || roleInfo.rid === RoleData.RoleID) continue;
    const [map_type, server_id] = [SceneData.MapType, SceneData.serverId];
    ShopData.OPEN_SITUATION_DATA = { building_id: shop.building_id, rid: roleInfo.rid, map_type, server_id, x, y };
    return game.open(lumo.ShopCommand.SITUATION_VIEW, 0);
  }
}

const allow = { aged: { uTopLbl5: 'The shop sells on, and the page tells the stock of when it asked.' } };

export const samples: Samples = {
  SituationPanel: { open: (game) => openShop(game, 2), allow },
  'SituationPanel.crowded': { like: 'tycoon', open: (game) => openShop(game, 0), allow },
  'SituationPanel.closed': { like: 'tycoon', open: (game) => openShop(game, 3), allow },
  'SituationPanel.empty': {
    arrange(player) {
      const shop = company(player).shops.at(-5)!;
      Object.assign(shop, { inventory: 0, popularity: 100, mortgage_time: player.seconds + 3600 });
    },
    open: (game) => openShop(game, lumo.ShopData.shops.length - 5),
  },
  'SituationPanel.help': {
    async open(game) {
      await openShop(game, 1);
      await game.tap(game.view('SituationPanel').ShopEnvirBtn);
    },
    allow,
  },
  'SituationPanel.rival': openRivalShop,
};
