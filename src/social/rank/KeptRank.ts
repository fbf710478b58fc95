/*
 * Shows one of the lists kept in `RankData` in the common ranking window. One type parameter binds
 * list, request and row class, so that a subclass can't pair a list with another's request.
 */
import { type Note, text } from '../../core/words.ts';
import type { ItemRenderer } from '../../engine/kit/ItemRenderer.ts';
import { RankBase } from './RankBase.ts';
import { type KeptList, RankData, type Sources } from './RankData.ts';

type RowOf<Field extends KeptList> = (typeof RankData)[Field][number];

interface Kept<Field extends KeptList> {
  field: Field;
  protocol: Sources[Field];
  arrived: Note;
  rowClass: new () => ItemRenderer<RowOf<Field>>;
  /** Numbers of texts. */
  caption: number;
  notice: number;
  withMenu: boolean;
}

/** A ranking that `RankData` keeps: it is asked for only while there is none. */
export class KeptRank<Field extends KeptList> extends RankBase<RowOf<Field>> {
  protected showKept({ field, protocol, arrived, rowClass, caption, notice, withMenu }: Kept<Field>): void {
    this.initRank(text(notice), rowClass, withMenu);
    this.refreshTime_label.text = text(caption);
    const show = (): void => this.setData(RankData[field]);
    // Heard before the request goes out, as the note alone tells of the answer. `show` reads the
    // field anew because the answer replaces the array.
    this.hear(arrived, show);
    // An empty answer counts as none, so the next window asks again.
    if (RankData[field].length) show();
    else RankData.getRankData(protocol, arrived, field);
  }
}
