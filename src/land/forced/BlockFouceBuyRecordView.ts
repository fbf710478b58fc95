import type { TileGID } from '../../core/TileGID.ts';
import { lumo } from '../../lumo.ts';
import type { LandTalk } from '../../net/messages.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';

/** Who has negotiated for a block of the player's, and how far he has come. */
export class BlockFouceBuyRecordView extends BasePanel<TileGID> {
  declare list_record: ListBox<LandTalk>;

  constructor(private readonly tile: TileGID) {
    super(tile);
    this.initApp('sceneOper/BlockFouceBuyRecordSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.list_record.rowClass = lumo.BlockFouceBuyRecordItem;
    this.onrefresh();
  }

  override onrefresh(): void {
    lumo.SceneOperModel.getFouceBuyRecordList(this.tile).for(this, {
      shows: ({ map_type, data }) => {
        if (map_type === this.tile.mapType) this.list_record.items = data.toSorted((a, b) => b.time - a.time);
      },
    });
  }
}
