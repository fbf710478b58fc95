import { EventDispatcher } from '../events.ts';

/** A list of items that tells its views of every change. */
export class Collection<T = unknown> extends EventDispatcher {
  static readonly CHANGE = 'collectionChange';
  private items: T[];

  constructor(items: readonly T[] = []) {
    super();
    this.items = [...items];
  }

  get length(): number {
    return this.items.length;
  }

  /** The items themselves, in order; not to be changed. */
  get source(): readonly T[] {
    return this.items;
  }

  set source(items: readonly T[]) {
    this.items = [...items];
    this.refresh();
  }

  getItemAt(index: number): T | null {
    return this.items[index] ?? null;
  }

  getItemIndex(item: T): number {
    return this.items.indexOf(item);
  }

  replaceItemAt(item: T, index: number): void {
    if (index < 0 || index >= this.items.length) return;
    this.items[index] = item;
    this.refresh();
  }

  removeAll(): void {
    if (!this.items.length) return;
    this.items = [];
    this.refresh();
  }

  /** The item's own fields changed: its row shows it anew. */
  itemUpdated(item: T): void {
    if (this.items.includes(item)) this.refresh();
  }

  /** All rows show their items anew. */
  refresh(): void {
    this.emit(Collection.CHANGE);
  }
}
