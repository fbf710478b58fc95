import { BasePanel } from '../../ui/panel/BasePanel.ts';

/** The first tab of a stage's popup. Its figures are pushed, and the popup knows only those it was opened with. */
export class PCWStageView<Data = unknown> extends BasePanel<Data> {
  /** Made anew at midnight, it would show how things stood when the popup was opened. */
  override get losesWhenRemade(): boolean {
    return true;
  }
}
