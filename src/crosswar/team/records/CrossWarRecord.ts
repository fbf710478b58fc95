import { text } from '../../../core/words.ts';
import { Collection } from '../../../engine/kit/Collection.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { List } from '../../../engine/kit/List.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { CrossWarRecordItem } from './CrossWarRecordItem.ts';

const NO_BATTLES = 714955;

/** The battles of the player's team. The daily team fight keeps the look and replaces the rest. */
export class CrossWarRecord extends BasePanel {
  declare list_record: List;
  declare label_tip: Label;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('CrossWar/CrossWarRecordSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.list_record.rowClass = CrossWarRecordItem;
    this.label_tip.text = text(NO_BATTLES);
    lumo.CrossWarModule.reqRecord();
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'CrossWarRecordMediator');
  }

  override regNotification(): string[] {
    return [lumo.CrossWarCommand.RECORD_REFRESH];
  }

  override refreshPanel(records: readonly unknown[]): void {
    this.updateData(records);
  }

  updateData(records: readonly unknown[]): void {
    this.label_tip.visible = records.length === 0;
    this.list_record.dataSource = new Collection(records);
  }
}
