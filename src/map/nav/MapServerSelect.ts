/*
 * Lists the servers on which one district exists and travels to the one tapped. The rows are built
 * from the scene's server list, the player's lands and the wealth cache. If the cache is still
 * empty, the list is shown without wealth first and rebuilt when the answer arrives.
 */
import type { Image } from '../../engine/kit/Image.ts';
import { type ItemTapEvent, List } from '../../engine/kit/List.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import type { Scroller } from '../../engine/kit/Scroller.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { request } from '../../net/request.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { pictureOf } from './MapDistrict.ts';

/**
 * The list grows with its rows up to the fifth: 3 servers make it 336 high, 8 make it 560, and the
 * rest is scrolled to.
 */
const [ROW_PITCH, MOST_ROWS] = [112, 5];

/** A district of one server. */
export interface ServerDistrict {
  text: string;
  server_id: number;
  /** How many lands the player has there. */
  landCount: number;
  /** "" while nobody has told. */
  wealth: number | '';
}

/** A district exists once on every server: the player chooses where to go. */
export class MapServerSelect extends BasePanel<number> {
  declare serverList: List;
  declare scroller: Scroller;
  declare imgDistrict: Image;

  constructor(readonly mapType: number) {
    super(mapType);
    this.initApp('maparea/MapServerSelect');
  }

  override onCreate(): void {
    super.onCreate();
    this.imgDistrict.source = pictureOf(this.mapType);
    this.serverList.rowClass = lumo.MapServerSelectItem;
    this.listen(this.serverList, List.ITEM_TAP, this.onServer);
    this.showServers();
    // Known wealth is already in the rows, so nothing needs to be asked.
    if (lumo.WorldWealthCache.isKnown) return;
    request(lumo.ConfigProto.PRO_REQ_DISTRICTINFO).for(this, {
      shows: ({ list }) => {
        lumo.WorldWealthCache.take(list);
        this.showServers();
      },
    });
  }

  /**
   * Builds all rows anew, so it can be called again at any time. A missing wealth becomes 0 once
   * the cache is known and "" before that.
   */
  private showServers(): void {
    const { SceneData, WorldWealthCache } = lumo;
    const { mapType } = this;
    const rows = SceneData.GetCurMapServerFilterData(mapType).map(({ server_id }) => ({
      text: text(718100 + mapType, server_id),
      server_id,
      landCount: lumo.BlockData.getBlockInServer(mapType, server_id).length,
      wealth: WorldWealthCache.getWealth(`${server_id}_${mapType}`) || (WorldWealthCache.isKnown ? 0 : ''),
    }));
    this.scroller.height = Math.min(rows.length, MOST_ROWS) * ROW_PITCH;
    this.serverList.dataSource = new Collection(rows);
  }

  private onServer({ item }: ItemTapEvent): void {
    const { MapModel } = lumo;
    lumo.TaskData.IsChangeMapContinue = true;
    // Both flags are set before the jump starts, in the same order as for a direct journey from
    // the picker.
    MapModel.needClosePop = true;
    MapModel.jumpArea(this.mapType, (item as ServerDistrict).server_id);
  }
}
