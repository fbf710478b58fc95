import { type Dictionary, dictionary } from './tables/KeyedTable.ts';

export class Node<T = unknown> {
  prev: Node<T> | null = null;
  next: Node<T> | null = null;

  constructor(
    public key: string,
    public data: T,
  ) {}
}

/** Keeps the entries used last. What is pushed out is handed back, so that the caller can release it. */
export class LRUCache<T = unknown> {
  private table: Dictionary<Node<T>> = dictionary();
  private size = 0;
  /** Two empty ends: the entry after the head was used last, the one before the tail is the next to go. */
  private head = new Node<T>('', null as T);
  private tail = new Node<T>('', null as T);

  constructor(private capacity: number) {
    this.removeAll();
  }

  get(key: string | number): T | '' {
    const node = this.table[key];
    if (!node) return '';
    this.touch(node);
    return node.data;
  }

  pack(key: string | number, data: T): Node<T> | null | undefined {
    if (this.capacity <= 0) return undefined;
    const known = this.table[key];
    if (known) {
      known.data = data;
      this.touch(known);
      return null;
    }
    const node = new Node(String(key), data);
    this.table[key] = node;
    this.size++;
    this.attach(this.head, node);
    const oldest = this.tail.prev!;
    if (this.size <= this.capacity) return null;
    this.remove(oldest.key);
    return oldest;
  }

  remove(key: string | number): void {
    const node = this.table[key];
    if (!node) return;
    this.detach(node);
    delete this.table[key];
    this.size--;
  }

  removeAll(): void {
    this.table = dictionary();
    this.size = 0;
    this.head.next = this.tail;
    this.tail.prev = this.head;
  }

  count(): number {
    return this.size;
  }

  hashmap(): Dictionary<Node<T>> {
    return this.table;
  }

  print(): void {
    console.log(this.table);
  }

  private touch(node: Node<T>): void {
    this.detach(node);
    this.attach(this.head, node);
  }

  private attach(before: Node<T>, node: Node<T>): void {
    node.prev = before;
    node.next = before.next;
    before.next!.prev = node;
    before.next = node;
  }

  private detach(node: Node<T>): void {
    node.prev!.next = node.next;
    node.next!.prev = node.prev;
    node.prev = node.next = null;
  }
}
