import { Collection } from '../engine/kit/Collection.ts';
import type { ItemRenderer } from '../engine/kit/ItemRenderer.ts';
import type { Label } from '../engine/kit/Label.ts';
import type { List } from '../engine/kit/List.ts';
import { classByName, lumo } from '../lumo.ts';
import { BasePanel } from '../ui/panel/BasePanel.ts';

/** The battle records of a team war. */
export class CrossWarRecord extends BasePanel {
  declare list_record: List;
  declare label_tip: Label;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('CrossWar/CrossWarRecordSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.list_record.rowClass = classByName('CrossWarRecordItem') as (new () => ItemRenderer) | null;
    this.label_tip.text = lumo.Language.getLanguage(714955);
    this.hear(lumo.CrossWarCommand.RECORD_REFRESH, this.updateData);
    lumo.CrossWarModule.reqRecord();
  }

  updateData(records: readonly unknown[]): void {
    this.label_tip.visible = records.length === 0;
    this.list_record.dataSource = new Collection(records);
  }
}
