import { BagItemPanel } from './BagItemPanel.ts';
import { type BagRow, isChip } from './bagRows.ts';

/** The bag with only the pieces of drawings. */
export class BagPiecePanel extends BagItemPanel {
  protected override arranged(rows: BagRow[]): BagRow[] {
    return rows.filter(isChip).sort((a, b) => b.item_id - a.item_id || b.expire_time - a.expire_time);
  }
}
