import { CacheObject, type Reusable } from './CacheObject.ts';

/** Lends out what stands on the map. Only those who ask `isCanCreate` first are bound by the capacity. */
export class SpriteCache<T extends Reusable = Reusable> {
  readonly m_pCacheObject = new CacheObject<T>();

  constructor(readonly m_pCapacity = 10) {}

  createObject<Wanted extends T>(Type: new () => Wanted): Wanted {
    return this.m_pCacheObject.createObject(Type) as Wanted;
  }

  isCanCreate(): boolean {
    return this.m_pCacheObject.capacity < this.m_pCapacity;
  }

  removeObject(object: T, takeOff = false): void {
    this.m_pCacheObject.RemoveObject(object);
    if (takeOff) object.removeFromParent();
  }

  cleanAll(): void {
    this.m_pCacheObject.RemoveObjects();
  }
}
