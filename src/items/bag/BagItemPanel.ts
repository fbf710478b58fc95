/*
 * Lists the bag's stacks as rows, narrowed by a search word, and keeps the list current while the
 * window is open. Opening it, a new search and the timer all lead to onrefresh, which builds the
 * rows from the stored word, orders them, writes the occupancy and sets the next timer. The word
 * in searched is kept apart from the input box, so a refresh ignores text that is still being
 * typed. A subclass can list other rows by overriding arranged.
 */
import { expires } from '../../core/lasting.ts';
import { markup, rich, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { Scroller } from '../../engine/kit/Scroller.ts';
import { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { BagItemPanelMediator } from './BagItemPanelMediator.ts';
import { type BagRow, bagRows, isChip, secondsUntilChange } from './bagRows.ts';

const TEXT = { empty: 730125, nothingFound: 730194, occupancy: 730127 };

/** The bag: what can be used first, the pieces of drawings last. */
export class BagItemPanel extends BasePanel {
  declare itemNameInput: TextInput;
  declare searchBtn: ComButton;
  declare m_itemList: ListBox<BagRow>;
  declare m_Scroller: Scroller;
  declare lblRate: Rich;
  declare lblEmpty: Label;

  private searched = '';
  private stopWaiting: (() => void) | null = null;

  constructor() {
    super();
    this.initApp('bag/ItemPanelSkin');
  }

  override mediator(): BagItemPanelMediator {
    return new BagItemPanelMediator(this);
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.searchBtn, this.search);
    this.listen(this.itemNameInput, TextInput.ENTER, this.search);
    this.onrefresh();
  }

  override onrefresh(): void {
    const word = this.searched;
    const rows = this.arranged(bagRows(word));
    this.lblEmpty.text = text(word ? TEXT.nothingFound : TEXT.empty);
    this.showRows(rows);
    this.showOccupancy();
    this.awaitChange();
  }

  /** Which of the rows are listed, and in which order. */
  protected arranged(rows: BagRow[]): BagRow[] {
    // The flags become 0 or 1, so pieces sink below everything else before the other keys count.
    // Piece 301 therefore comes after 9004 in spite of its lower id.
    return rows.sort(
      (a, b) =>
        Number(isChip(a)) - Number(isChip(b)) ||
        b.useType - a.useType ||
        a.item_id - b.item_id ||
        b.expire_time - a.expire_time,
    );
  }

  /** Whoever looked at the last rows goes on doing so. */
  private showRows(rows: BagRow[]): void {
    const { scrollY, maxScrollY } = this.m_Scroller;
    // Read before the new rows go in, since they can change the extent. A list too short to scroll
    // stands at 0 of 0 and must not count as being at its end.
    const wasAtEnd = maxScrollY > 0 && scrollY >= maxScrollY - 1;
    const before = this.m_itemList.items.length;
    this.m_itemList.items = rows;
    if (wasAtEnd && rows.length > 0 && rows.length !== before) this.m_itemList.scrollToItem(rows.length - 1);
  }

  private showOccupancy(): void {
    const [count, limit] = [lumo.BagData.GetItemCount(), lumo.BagData.GetItemLimit()];
    // A bag that is exactly full is red too: 2 of 2 as well as 3 of 2.
    const shown = count >= limit ? markup`<color=${lumo.UIColorTypeStr.Red}>${count}</color>` : count;
    this.lblRate.text = rich(TEXT.occupancy, shown, limit);
  }

  /** Stacks that are not listed take up places too. */
  private awaitChange(): void {
    // Each refresh replaces the timer of the one before; otherwise they would pile up.
    this.stopWaiting?.();
    const expiries = lumo.BagData.liveStacks().flatMap(({ expire_time }) => (expires(expire_time) ? expire_time : []));
    // Math.min of an empty list would be Infinity.
    if (!expiries.length) return;
    const now = lumo.Utils.getServerTime();
    const seconds = Math.min(...expiries.map((expiry) => secondsUntilChange(expiry - now)));
    // In the last minute before a change every second counts, as the clocks may be a little apart.
    this.stopWaiting = this.after(1000 * (seconds <= 60 ? 1 : seconds), this.onrefresh);
  }

  private search(): void {
    const word = this.itemNameInput.text;
    if (word === this.searched || lumo.BagData.GetTotle() === 0) return;
    this.searched = word;
    this.onrefresh();
    // Comes after the refresh, because showRows may just have scrolled to the last row.
    this.m_Scroller.scrollY = 0;
  }
}
