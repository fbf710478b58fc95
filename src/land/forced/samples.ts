import { negotiate, talksFor } from '../../../practice/land/takeovers.ts';
import { neighbourShop } from '../../../practice/land/takeoverSites.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';
import { AGREED } from './prices.ts';

const FRONTIER = 2;

/** As from the block's own tab. */
async function talk(game: Visitor): Promise<void> {
  const shops = Object.values(lumo.ShopData.ShopDataList).filter(({ map_type }) => map_type === FRONTIER);
  const { x, y } = shops.find((shop) => !lumo.BlockData.GetCellData(shop.x + 1, shop.y))!;
  lumo.SceneData.isClickBlock = true;
  await game.open(lumo.SceneOperCommand.BLOCK_INFO, lumo.TileGID.create(y, x + 1));
  await game.tap(game.view('BlockInfo').BtnView);
}

const records = (index: number) => async (game: Visitor) => {
  const { x, y } = lumo.BlockData.BlockDataList.filter(({ map_type }) => map_type === FRONTIER)[index];
  await game.open(lumo.SceneOperCommand.BLOCK_INFO, lumo.TileGID.create(y, x));
  lumo.UpManager.currentTagPanal?.selectTab(1);
  await game.wait(400);
};

export const samples: Samples = {
  BlockFouceBuyTalks: { arrange: (player) => void neighbourShop(player, 'weak'), open: talk },
  'BlockFouceBuyTalks.lost': {
    arrange(player) {
      const { rival, ...place } = neighbourShop(player, 'strong');
      talksFor(player, rival, place).rob_rate = AGREED / 2;
      negotiate(player, rival, place);
    },
    open: talk,
  },
  'BlockFouceBuyTalks.agreed': {
    arrange(player) {
      const { rival, ...place } = neighbourShop(player, 'weak');
      talksFor(player, rival, place).rob_rate = AGREED;
    },
    open: talk,
  },
  BlockFouceBuyRecordView: records(0),
  'BlockFouceBuyRecordView.empty': records(1),
};
