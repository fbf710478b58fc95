import { ImageCache } from './ImageCache.ts';

/** Cars and passers-by: the first characters of a picture's key name the sheet with all its directions. */
export class DynamicCache extends ImageCache {
  constructor(
    capacity = 30,
    private readonly m_iEnd = 2,
  ) {
    super(capacity);
  }

  protected override tracked(key: string): string {
    return `mapCar_${key.slice(0, this.m_iEnd)}_json`;
  }
}
