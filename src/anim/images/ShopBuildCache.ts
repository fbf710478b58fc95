import { resources } from '../../engine/resource/Resources.ts';
import { ImageCache } from './ImageCache.ts';

/** Buildings are kept by sheet: one holds the bottom, middle and top of a building, or several small things. */
export class ShopBuildCache extends ImageCache {
  protected override tracked(key: string): string {
    return resources.fileOf(key);
  }
}
