import type { Label } from '../../engine/kit/Label.ts';
import type { OfficialVote } from '../../net/messages.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { DataUserOfficialInfo as Store } from '../model/DataUserOfficialInfo.ts';
import { RecordKind, type VoteRow } from './clanSums.ts';
import { VoteInfoItem } from './VoteInfoItem.ts';

/** Who voted on a holder, or who backs the player: the newest first. */
export class VoteInfoView extends BasePanel<{ type: number }> {
  declare record_list: ListBox<VoteRow>;
  /** The line of the empty list. */
  declare no_label: Label;

  constructor(data: { type: number }) {
    super(data);
    this.initApp('Official/VoteInfoSkin');
  }

  protected get voteType(): RecordKind {
    return this.viewData.type;
  }

  protected get rowClass(): new () => VoteInfoItem {
    return VoteInfoItem;
  }

  protected get records(): OfficialVote[] {
    return (this.voteType === RecordKind.Votes ? Store.VoteRecord : Store.RaiseRecord).sort((a, b) => b.time - a.time);
  }

  override onCreate(): void {
    super.onCreate();
    this.record_list.rowClass = this.rowClass;
    this.onrefresh();
  }

  override onrefresh(): void {
    const rows = this.getRecordList();
    this.record_list.items = rows;
    this.no_label.visible = !rows.length;
  }

  protected getRecordList(): VoteRow[] {
    if (this.voteType === RecordKind.Votes) return this.records;
    // What a backer's record leaves out would read as a vote against.
    return this.records.map((record) => ({ ...record, type: undefined }));
  }
}
