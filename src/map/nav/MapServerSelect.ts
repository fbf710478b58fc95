import { type ItemTapEvent, List } from '../../engine/kit/List.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';

/** A district of one server. */
export interface ServerDistrict {
  text: string;
  server_id: number;
  /** How many lands the player has there. */
  landCount: number;
  wealth: number;
}

/** A district exists once on every server: the player chooses where to go. */
export class MapServerSelect extends BasePanel<number> {
  declare serverList: List;

  constructor(readonly mapType: number) {
    super(mapType);
    this.initApp('maparea/MapServerSelect');
  }

  override onCreate(): void {
    super.onCreate();
    const { SceneData, WorldWealthCache } = lumo;
    const { mapType } = this;
    const rows = SceneData.GetCurMapServerFilterData(mapType).map(({ server_id }) => ({
      text: text(718100 + mapType, server_id),
      server_id,
      landCount: lumo.BlockData.getBlockInServer(mapType, server_id).length,
      wealth: WorldWealthCache.getWealth(`${server_id}_${mapType}`),
    }));
    this.serverList.rowClass = lumo.MapServerSelectItem;
    this.serverList.dataSource = new Collection(rows);
    this.listen(this.serverList, List.ITEM_TAP, this.onServer);
  }

  private onServer({ item }: ItemTapEvent): void {
    const { MapModel } = lumo;
    lumo.TaskData.IsChangeMapContinue = true;
    MapModel.needClosePop = true;
    MapModel.jumpArea(this.mapType, (item as ServerDistrict).server_id);
  }
}
