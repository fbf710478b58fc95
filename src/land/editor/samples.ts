import { give, MoneyEvent } from '../../../practice/kit/index.ts';
import { bareShop, emptyBlock, emptyPlot } from '../../../practice/land/sites.ts';
import type { Player } from '../../../practice/Player.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';
import { EXPANSION_CARD } from './costs.ts';

const SITE = { x: 4, y: 4 };
const [BAKERY, PLOT_BUILDING] = [1002, 2008];

const withEmptyBlock = (player: Player): void => void emptyBlock(player, SITE);
const withShop = (player: Player): void => void bareShop(player, SITE, BAKERY);

async function openEditor(game: Visitor, type?: number, tab = 0): Promise<void> {
  lumo.Utils.jumpArea(lumo.AppConfig.MAP_TOWN, SITE.y, SITE.x, 0);
  await game.wait(3000);
  // A block of which the map has not heard cannot be tapped.
  if (lumo.BlockData.GetCellData(SITE.x, SITE.y))
    await game.open(lumo.SceneOperCommand.BLOCK_BUILD, lumo.TileGID.create(SITE.y, SITE.x));
  await choose(game, type, tab);
}

async function choose(game: Visitor, type?: number, tab = 0): Promise<void> {
  const editor = game.view('BlockLayout');
  if (tab) await game.tap(editor.TabList.rowAt(tab));
  if (type) await game.tap(editor.shelf.reveal(type));
  if (game.find('UIDialog')) await game.confirm();
}

const drawing = (id: number) => (player: Player) => {
  withEmptyBlock(player);
  give(player, { item: [{ id, num: 2 }] }, MoneyEvent.BuildingPublicAdd);
};

export const samples: Samples = {
  'BlockLayout.empty': { arrange: withEmptyBlock, open: (game) => openEditor(game) },
  BlockLayout: { arrange: withEmptyBlock, open: (game) => openEditor(game, BAKERY) },
  'BlockLayout.public': { arrange: drawing(100), open: (game) => openEditor(game, 2001, 1) },
  'BlockLayout.residence': { arrange: withEmptyBlock, open: (game) => openEditor(game, 5001, 2) },
  'BlockLayout.company': { like: 'tycoon', arrange: withEmptyBlock, open: (game) => openEditor(game, 2071, 4) },
  'BlockLayout.plot': {
    like: 'tycoon',
    arrange: (player) => void emptyPlot(player),
    async open(game) {
      const { x, y, map_type, server_id } = lumo.SceneData.LandList.at(-4)!;
      lumo.Utils.jumpArea(map_type, y, x, server_id);
      await game.wait(4000);
      await game.open(lumo.SceneOperCommand.BLOCK_BUILD, lumo.TileGID.create(y, x));
      await choose(game, PLOT_BUILDING, 1);
    },
  },
  'BlockLayout.garden': { arrange: withShop, open: (game) => openEditor(game) },
  'BlockLayout.planted': {
    arrange: withShop,
    async open(game) {
      await openEditor(game);
      await game.tap(game.view('BlockLayout').OneKeyEnv);
      await game.wait(1500);
    },
  },
  'BlockLayout.attraction': { arrange: withShop, open: (game) => openEditor(game, 4012, 1) },
  'BlockLayout.expansion': {
    arrange(player) {
      withShop(player);
      give(player, { item: [{ id: EXPANSION_CARD, num: 20 }] }, MoneyEvent.BuildingShopAdd);
    },
    async open(game) {
      lumo.Utils.jumpArea(lumo.AppConfig.MAP_TOWN, SITE.y, SITE.x, 0);
      await game.wait(3000);
      const tileGid = lumo.TileGID.create(SITE.y, SITE.x);
      const shopData = lumo.ShopData.GetShopData(
        lumo.SceneData.GetBlockData(SITE.x, SITE.y)!.buildings[0].building_id,
      )!;
      await game.open(lumo.SceneOperCommand.EXPAND_BUILD, { tileGid, shopData, isExpand: true });
    },
  },
};
