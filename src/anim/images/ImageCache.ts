import { LRUCache } from '../../core/LRUCache.ts';
import { runEach } from '../../core/runEach.ts';
import { AT_ONCE, resources } from '../../engine/resource/Resources.ts';
import type { Texture } from '../../engine/resource/Texture.ts';
import { release, retain } from '../celebration/release.ts';

type Deliver<T> = (texture: Texture, data: T) => unknown;

interface Request {
  key: string;
  compFunc: Deliver<unknown>;
  thisObject: unknown;
  data: unknown;
}

/** Keeps the map pictures used last, and destroys the resources of the others. */
export class ImageCache {
  protected readonly m_pCache: LRUCache<unknown>;
  /** Who waits for a picture that is being loaded. */
  private readonly m_pAsyncDic = new Map<string, Request[]>();

  constructor(capacity = 30) {
    this.m_pCache = new LRUCache(capacity);
  }

  /** What is kept and destroyed for a picture: itself, or the sheet it lies in. */
  protected tracked(key: string): string {
    return key;
  }

  /**
   * Hands the picture over, at once when it is loaded. Whoever asks while it is on its way shares that load; with
   * `replace` only the newest of them is answered.
   */
  getResAsync<T>(
    key: string,
    deliver: Deliver<T>,
    receiver?: unknown,
    data?: T,
    replace = false,
    priority = AT_ONCE,
  ): void {
    const ready = resources.get(key);
    if (ready) {
      this.pack(key);
      deliver.call(receiver, ready, data as T);
      return;
    }
    const request: Request = { key, compFunc: deliver as Deliver<unknown>, thisObject: receiver, data };
    const waiting = this.m_pAsyncDic.get(key);
    if (waiting && !replace) waiting.push(request);
    else this.m_pAsyncDic.set(key, [request]);
    // Who needs it sooner than those that wait already hurries it on for all of them.
    if (!waiting || priority > AT_ONCE) resources.load(key, (texture) => this.arrived(key, texture), { priority });
  }

  private arrived(key: string, texture: Texture | null): void {
    const waiting = this.m_pAsyncDic.get(key);
    // After a failure the next request has to load again.
    this.m_pAsyncDic.delete(key);
    if (!waiting || !texture) return;
    this.pack(key);
    const steps = waiting.map(
      ({ compFunc, thisObject, data }) =>
        () =>
          compFunc.call(thisObject, texture, data),
    );
    runEach(`handing ${key} over`, steps);
  }

  getRes(key: string): Texture | null {
    this.pack(key);
    return resources.get(key);
  }

  /** Makes the key the one used last. */
  pack(key: string, value: unknown = true): void {
    const tracked = this.tracked(key);
    retain(tracked);
    const pushedOut = this.m_pCache.pack(tracked, value);
    if (pushedOut) release(pushedOut.key);
  }

  exist(key: string): boolean {
    return this.m_pCache.get(this.tracked(key)) !== '';
  }

  existRes(key: string): boolean {
    return resources.item(key) !== null;
  }

  remove(key: string): void {
    this.drop(this.tracked(key));
  }

  /** What is still on its way would hold up the pictures of whatever comes next. */
  removeAll(): void {
    for (const key of [...this.m_pAsyncDic.keys()]) resources.destroy(key);
    for (const key of Object.keys(this.m_pCache.hashmap())) this.drop(key);
  }

  /** Forgets who waits for a picture, so that the next request loads it anew. */
  removeSyncKey(key: string): void {
    this.m_pAsyncDic.delete(key);
  }

  private drop(tracked: string): void {
    retain(tracked);
    resources.destroy(tracked);
    this.m_pCache.remove(tracked);
  }
}
