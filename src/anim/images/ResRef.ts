import { debug } from '../../core/debug.ts';
import { LRUCache } from '../../core/LRUCache.ts';
import { ArrayRef } from '../actions/ArrayRef.ts';
import { release, retain } from '../celebration/release.ts';

/**
 * Counts who shows which picture. The keys released last stay loaded; those they push out are destroyed together, when
 * somebody asks for it.
 */
export class ResRef {
  static readonly $cacheSize = 30;
  /** After more than so many a pass ends. */
  static readonly $capacity = 64;
  /** Keys in use. */
  static readonly $lists = new ArrayRef();
  /** Keys released last. */
  static readonly $caches = new LRUCache<number>(ResRef.$cacheSize);
  /** Keys to destroy, the oldest first. */
  static readonly $removes: string[] = [];

  static putRef(key: string, released = true): void {
    if (released) ResRef.removeRef(key);
    else ResRef.addRef(key);
  }

  static addRef(key: string): void {
    retain(key);
    ResRef.$caches.remove(key);
    ResRef.$lists.add(key);
  }

  static removeRef(key: string): void {
    ResRef.$lists.remove(key);
    if (ResRef.$lists.contains(key)) return;
    const pushedOut = ResRef.$caches.pack(key, 1);
    if (pushedOut) ResRef.$removes.push(pushedOut.key);
  }

  static destroyRes(): void {
    const destroyed = new Set<string>();
    for (let left = ResRef.$removes.length; left > 0 && destroyed.size <= ResRef.$capacity; left--) {
      const key = ResRef.$removes.shift()!;
      if (ResRef.$lists.contains(key) || destroyed.has(key)) continue;
      destroyed.add(key);
      debug('destroyRes:', key, release(key));
    }
  }
}
