/*
 * Fills the labels that its subclasses' screens have in common. The record gives the name, level
 * and storage, while the level's table row gives the seat limit and the addition.
 */
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ConsortiumRecord, LevelRow } from './records.ts';

const LEVEL = 330101;

/** A screen that opens with a consortium's name and figures. */
export class ConsortiumCard<Data = unknown> extends BasePanel<Data> {
  declare lblTitle: Label;
  declare lblLevel: Label;
  declare lblMembers: Label;
  declare lblAddition: Label;
  declare lblStorage: Label;

  /**
   * The member count is a parameter because callers take it from different places:
   * ConsortiumJoinView from the record, ConsortiumManagerPanel from ConsortiumData.
   */
  protected showCard(record: ConsortiumRecord, row: LevelRow, members: number): void {
    this.lblTitle.text = record.consortium_name;
    this.lblLevel.text = text(LEVEL, record.level);
    this.lblMembers.text = lumo.Utils.stringFormat(' %s/%s', members, row.MemberNum);
    // The table counts in tenths of a percent, so an Addition of 15 shows as 1.5%.
    this.lblAddition.text = `${row.Addition / 10}%`;
    this.lblStorage.text = lumo.Utils.ConvertNumberCommon(record.storage);
  }
}
