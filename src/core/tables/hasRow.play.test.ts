import { expect, onTestFinished, test } from 'vitest';
import { ownClan } from '../../../practice/clan/clans.ts';
import { storeCar } from '../../../practice/clan/treasury.ts';
import { fleet } from '../../../practice/trade/fleet.ts';
import { play } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';
import { TradeMapState } from '../../trade/tradeTypes.ts';
import { Config } from './Config.ts';

const NEWER = 990;
const BOAT = 5;

test('what the server has got since the login closes no window', async () => {
  const game = await play({
    like: 'tycoon',
    given(player) {
      storeCar(ownClan(player), player, NEWER, 2e9);
      fleet(player).boats.find(({ boat_id }) => boat_id === BOAT)!.goods_id = NEWER;
    },
  });

  const [newest, row] = Object.entries(Config.Stock).at(-1)!;
  delete Config.Stock[newest];
  onTestFinished(() => void (Config.Stock[newest] = row));
  await lumo.StockModule.ReqStockList();
  await game.open(lumo.StockCommand.StockListAll);
  await game.open(lumo.StockCommand.StockAutoBottom);
  expect(game.shows(lumo.StockAutoBottom)).toBe(true);

  await game.open(lumo.ClanCommand.ClanWarehouseAllotCarView, lumo.RoleData.RoleID);
  expect(game.view(lumo.ClanWarehouseAllotCarView).goods.items.length).toBeGreaterThan(0);

  const shop = { building_id: 7, building_type: NEWER, map_type: 1, server_id: 1, x: 9, y: 9, level: 1, scale_size: 1 };
  await game.push('GResShopListRefresh', { list: [shop] });
  await game.open(lumo.BuildingCommand.BUILDING_VIEW);
  expect(game.shows(lumo.BuildingListPanel1)).toBe(true);

  await game.open(lumo.TradeCommand.TRADE_MAP, {});
  const view_data = { boat_id: BOAT, port_id: lumo.TradeData.boat_list[BOAT].end_harbour };
  await game.open(lumo.TradeCommand.TRADE_MAP_SWITCH_STATE, { map_state: TradeMapState.TRAVEL, view_data });
  expect(game.shows(lumo.TradeMapView)).toBe(true);
});
