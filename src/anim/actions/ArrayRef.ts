/** Keys, each with the number of times it was added. */
export class ArrayRef {
  private readonly counts = new Map<string, number>();

  add(key: string): void {
    this.counts.set(key, this.getVal(key) + 1);
  }

  remove(key: string): void {
    const count = this.getVal(key) - 1;
    if (count > 0) this.counts.set(key, count);
    else this.counts.delete(key);
  }

  /** How often: 0 for a key that is not in it. */
  contains(key: string): number {
    return this.getVal(key);
  }

  getVal(key: string): number {
    return this.counts.get(key) ?? 0;
  }

  get keys(): string[] {
    return [...this.counts.keys()];
  }

  get length(): number {
    return this.counts.size;
  }

  removeAll(): void {
    this.counts.clear();
  }
}
