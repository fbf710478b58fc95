import { lumo } from '../lumo.ts';

/** Objects of one class that wait to be used again. They come back as they were left: whoever borrows prepares them. */
export class ObjectPool {
  static readonly pool: Record<string, ObjectPool> = Object.create(null);

  /** Oldest first. */
  list: object[] = [];

  /** The name may carry the namespace, as in "lumo.CCImage". */
  constructor(readonly className: string) {}

  static getPool(className: string): ObjectPool {
    return (ObjectPool.pool[className] ??= new ObjectPool(className));
  }

  /** Hands every waiting object to the callback, then forgets them. */
  static clearPool<T extends object>(
    className: string,
    callback?: ((object: T) => unknown) | null,
    receiver?: unknown,
  ) {
    const pool = ObjectPool.pool[className];
    if (!pool) return;
    const objects = pool.list;
    pool.list = [];
    for (const object of objects) callback?.call(receiver, object as T);
  }

  borrowObject<T extends object>(): T {
    return (this.list.shift() ?? lumo.SourceUtils.newClass(this.className.replace(/^lumo\./, ''))) as T;
  }

  returnObject(object: object): void {
    this.list.push(object);
  }
}
