import { SpriteCache } from './SpriteCache.ts';

/** The caches of the map's sprites; each holds one class of them. */
export class ObjectCachePool {
  static readonly MAP_CAR_CACHE = 3;
  static readonly buildingCache = new SpriteCache();
  static readonly carCache = new SpriteCache(ObjectCachePool.MAP_CAR_CACHE);
  static readonly personCache = new SpriteCache();
}
