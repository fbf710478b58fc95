import { EngineEvent, EventDispatcher } from '../events.ts';

class CollectionEvent extends EngineEvent {
  constructor(
    readonly kind: 'add' | 'remove' | 'replace' | 'update' | 'reset',
    readonly index: number,
  ) {
    super(Collection.CHANGE);
  }
}

declare module '../events.ts' {
  interface EventTypes {
    collectionChange: CollectionEvent;
  }
}

/** A list of items that tells its views what changes. */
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
    this.changed('reset');
  }

  getItemAt(index: number): T | null {
    return this.items[index] ?? null;
  }

  getItemIndex(item: T): number {
    return this.items.indexOf(item);
  }

  addItem(item: T): void {
    this.addItemAt(item, this.items.length);
  }

  addItemAt(item: T, index: number): void {
    const at = Math.max(0, Math.min(index, this.items.length));
    this.items.splice(at, 0, item);
    this.changed('add', at);
  }

  replaceItemAt(item: T, index: number): void {
    if (index < 0 || index >= this.items.length) return;
    this.items[index] = item;
    this.changed('replace', index);
  }

  removeItemAt(index: number): T | null {
    if (index < 0 || index >= this.items.length) return null;
    const [item] = this.items.splice(index, 1);
    this.changed('remove', index);
    return item;
  }

  removeItem(item: T): void {
    this.removeItemAt(this.items.indexOf(item));
  }

  removeAll(): void {
    if (!this.items.length) return;
    this.items = [];
    this.changed('reset');
  }

  /** The item's own fields changed: its row shows it anew. */
  itemUpdated(item: T): void {
    const at = this.items.indexOf(item);
    if (at >= 0) this.changed('update', at);
  }

  /** Everything may have changed: all rows show their items anew. */
  refresh(): void {
    this.changed('reset');
  }

  private changed(kind: CollectionEvent['kind'], index = -1): void {
    this.dispatch(new CollectionEvent(kind, index));
  }
}
