import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { PressureRecord } from '../../net/messages.ts';
import { FightRecordRow, type Story } from '../../shop/robbing/records/FightRecordRow.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';

const EMPTY = 715006;
/** By who campaigned, and how it ended for the player. */
const WORDING = { own: { won: 715081, lost: 715082 }, other: { won: 715083, lost: 715084 } };

/** Past campaigns, the player's own and those against him. */
export class DevelopmentStrikeRecord extends BasePanel {
  declare m_pListView: ListBox<PressureRecord>;

  constructor() {
    super();
    this.initApp('Robbed/Record/RobbedRecordBaseSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pListView.rowClass = DevelopmentStrikeRecordItem;
    this.m_pListView.empty = text(EMPTY);
    this.hear(lumo.DevelopmentCommand.Refresh_PublicPressureRecordList, this.updateData);
    this.onrefresh();
  }

  override onrefresh(): void {
    lumo.DevelopmentData.GReqPublicPressureRecordList();
  }

  updateData(records: PressureRecord[]): void {
    this.m_pListView.items = records;
  }
}

export class DevelopmentStrikeRecordItem extends FightRecordRow<PressureRecord> {
  constructor() {
    super('development', 'DevelopmentStrikeRecordItem');
  }

  getDescription(hasAttacked: boolean, hasWon: boolean): number {
    return WORDING[hasAttacked ? 'own' : 'other'][hasWon ? 'won' : 'lost'];
  }

  protected override getInfomationByData(record: PressureRecord, hasAttacked: boolean, hasWon: boolean): Story {
    return {
      wording: this.getDescription(hasAttacked, hasWon),
      buildingType: record.building_type,
      buildingName: lumo.ConfigBuildingShop.GetPublicTypeLanguageID(record.building_type),
      figure: Math.floor(record.controversy / 10),
    };
  }

  protected override onClickSeeBtn(recordId: number): void {
    lumo.DevelopmentData.GReqPublicPressureRecordDetail(recordId);
  }
}
