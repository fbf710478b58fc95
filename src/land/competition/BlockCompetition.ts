/*
 * Lists the shops that compete with the player's shop on a block. Opening the window finds that
 * shop and asks the server; the answer is filtered, sorted and handed to the list. The building
 * types found are also left in the shared CompeteModel.CompeteType, which is cleared when the
 * window ends.
 */
import { Config } from '../../core/tables/Config.ts';
import type { TileGID } from '../../core/TileGID.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { GResLandCompetitionList } from '../../net/messages.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';

const NO_COMPETITORS = 599072;

/** The shops that would share their customers with one on the tapped block. */
export class BlockCompetition extends BasePanel<TileGID> {
  declare lblAbout: Label;
  declare ListView: ListBox;
  declare lblListTip: Label;

  constructor(protected readonly tile: TileGID) {
    super(tile);
    this.initApp('sceneOper/CompeteViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.atEnd(() => (lumo.CompeteModel.CompeteType = null));
    const { buildings = [] } = lumo.BlockData.getBlockData(this.tile) ?? {};
    // Takes the first building whose type is in the shop table; 0 stands for a block without a
    // shop or without data.
    this.ask(buildings.find(({ building_type }) => Config.BuildingShop[building_type])?.building_id ?? 0);
  }

  protected ask(ownShopId: number): void {
    this.lblAbout.text = text('land.aboutCompetition');
    this.ListView.rowClass = lumo.CompetitionItem;
    lumo.SceneOperModel.BlockCompetitionListReq(
      this.tile,
      false,
      (answer) => this.showCompetitors(answer, ownShopId),
      this,
    );
  }

  private showCompetitors({ compete_shops, server_id }: GResLandCompetitionList, ownShopId: number): void {
    // The answer names the server once for the whole list, so it is copied into each row. Fewest
    // shared blocks come first, then the weaker shop: pairs of blocks and strength (4, 900), (2,
    // 500), (2, 300) become (2, 300), (2, 500), (4, 900).
    const shops = compete_shops
      .filter(({ building_id }) => building_id !== ownShopId)
      .map((shop) => ({ ...shop, server_id }))
      .sort((a, b) => a.compete_land_num - b.compete_land_num || a.competive - b.competive);
    // Several shops of one type fold into a single key.
    lumo.CompeteModel.CompeteType = Object.fromEntries(shops.map(({ building_type }) => [building_type, 1]));
    this.RefreshBlockData(shops, NO_COMPETITORS);
  }

  protected RefreshBlockData(rows: readonly unknown[], emptyTip: number): void {
    this.lblListTip.text = text(emptyTip);
    this.ListView.items = rows;
  }
}
