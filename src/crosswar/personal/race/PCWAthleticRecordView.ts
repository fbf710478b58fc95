/*
 * Lists the player's battles in a box whose rows are PCWAthleticRecordItem. The records come in
 * with the constructor, and onCreate ends in onrefresh, so the first filling and a later one go
 * the same way.
 */
import type { Label } from '../../../engine/kit/Label.ts';
import type { List } from '../../../engine/kit/List.ts';
import type { CombatRecord, GResIndividualCombatRecord } from '../../../net/messages.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { PCWAthleticRecordItem } from './PCWAthleticRecordItem.ts';

/** The player's battles of this season, the newest first. */
export class PCWAthleticRecordView extends BasePanel<GResIndividualCombatRecord> {
  declare box: ListBox<CombatRecord>;
  declare list_record: List;
  declare lbl_emptyTip: Label;

  constructor(records: GResIndividualCombatRecord) {
    super(records);
    this.initApp('PersonalCrossWar/PCWAthleticRecordViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.box.rowClass = PCWAthleticRecordItem;
    this.onrefresh();
  }

  override onrefresh(): void {
    // toSorted makes a new array, so battle_info keeps its own order. Times 10, 30, 20 are shown
    // as 30, 20, 10.
    this.box.items = this.viewData.battle_info.toSorted((a, b) => b.time - a.time);
  }
}
