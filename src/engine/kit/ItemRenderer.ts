import { fillForAnother } from './Image.ts';
import { Pressable } from './Pressable.ts';

/** One row of a list. The list gives it an item; its skin may be bound to the item's fields. */
export class ItemRenderer<T = unknown> extends Pressable {
  /** Place in the list. */
  itemIndex = -1;
  private _data: T | null = null;
  private _selected = false;

  get data(): T | null {
    return this._data;
  }

  /** Also told when the same item is set again: its fields may have changed. */
  set data(data: T | null) {
    const isOther = data !== this._data;
    this._data = data;
    const fill = (): void => {
      this.showData();
      this.dataChanged();
    };
    if (isOther) fillForAnother(fill);
    else fill();
  }

  /** The row has an item to show, or none any more. */
  protected dataChanged(): void {}

  /** A row that has failed is not seen until it gets its next item. */
  takeAway(): boolean {
    this.visible = false;
    this.inLayout = false;
    return true;
  }

  get selected(): boolean {
    return this._selected;
  }

  set selected(selected: boolean) {
    if (selected === this._selected) return;
    this._selected = selected;
    this.applyState();
    this.selectionChanged();
  }

  protected selectionChanged(): void {}

  protected override skinData(): unknown {
    return this._data;
  }

  protected override skinState(): string {
    if (!this.enabled && this.hasState('disabled')) return 'disabled';
    if (this._selected && this.hasState('selected')) return 'selected';
    if (this.pressed && this.hasState('down')) return 'down';
    return this.currentState;
  }
}
