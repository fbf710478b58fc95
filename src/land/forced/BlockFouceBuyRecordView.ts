import type { TileGID } from '../../core/TileGID.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { FouceBuyRecord } from '../model/LandRequests.ts';

/** Who has negotiated for a block of the player's, and how far he has come. */
export class BlockFouceBuyRecordView extends BasePanel<TileGID> {
  declare list_record: ListBox<FouceBuyRecord>;

  constructor(private readonly tile: TileGID) {
    super(tile);
    this.initApp('sceneOper/BlockFouceBuyRecordSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { SceneOperCommand } = lumo;
    this.list_record.rowClass = lumo.BlockFouceBuyRecordItem;
    this.hear(SceneOperCommand.BLOCK_FOUCE_BUY_RECORD_REFRESH, (records) => (this.list_record.items = records));
    this.onrefresh();
  }

  override onrefresh(): void {
    lumo.SceneOperModel.getFouceBuyRecordList(this.tile);
  }
}
