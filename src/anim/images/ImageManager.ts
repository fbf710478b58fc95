import { atLogout } from '../../core/atLogout.ts';
import type { ImageSource } from '../../engine/kit/Image.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { TextureSource } from '../../engine/resource/Texture.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import { DynamicCache } from './DynamicCache.ts';
import { ImageCache } from './ImageCache.ts';
import { ResRef } from './ResRef.ts';
import { ShopBuildCache } from './ShopBuildCache.ts';

/** Shown by so many screens that they always stay. */
const SHARED = [
  'PlayerHalf_',
  'loading_jpg',
  'FActivity_BcConsumePoint_png',
  'FCommon_',
  'FMainUI_',
  'FLogin_',
  'FNpc_',
  'FBlackMarket_Entry',
  'FRoleHanger_',
  'FBoardItem_',
];

/** Decides how long loaded pictures stay in memory. */
export class ImageManager {
  /** Ground of the city and town maps, and the sea around the islands. */
  static readonly mapCache = new ImageCache(48);
  /** The islands from afar. */
  static readonly scaleMapCache = new ImageCache(40);
  static readonly islandBlockCache = new ImageCache(40);
  static readonly islandDecorationCache = new ImageCache(60);
  static readonly mapCarCache = new DynamicCache(3, 2);
  static readonly mapPersonCache = new DynamicCache(3, 3);
  static readonly tradeMapCache = new ImageCache(4);
  static readonly shopCache = new ShopBuildCache(48);

  /** Calls the waiting pass off. */
  private static animHandle: (() => void) | null = null;

  /** Gives back one use of a picture, sheet or group; without `release` takes one. */
  static putUI(resource: ImageSource | TextureSource, release = true): void {
    if (resource instanceof TextureSource) {
      if (release) resource.destroy();
    } else if (typeof resource === 'string' && resource && !ImageManager.passCached(resource)) {
      ResRef.putRef(resource, release);
    }
  }

  static passCached(key: string): boolean {
    return SHARED.some((part) => key.includes(part));
  }

  /** Destroys what nobody uses any more, once no panel has closed for a moment. */
  static cleanUI(): void {
    ImageManager.animHandle?.();
    ImageManager.animHandle = clock.after(300, () => {
      ResRef.destroyRes();
      resources.trim();
    });
  }

  static destroyStaffHalf(): void {
    if (lumo.NativeHelper.isNative()) ImageManager.putUI('StaffHalf');
  }

  /** The maps of the trade sea and of the islands from afar empty their own caches. */
  static readonly removeAll = atLogout(() => {
    const { mapCache, shopCache, mapCarCache, mapPersonCache, islandBlockCache, islandDecorationCache } = ImageManager;
    for (const cache of [mapCache, shopCache, mapCarCache, mapPersonCache, islandBlockCache, islandDecorationCache]) {
      cache.removeAll();
    }
  });

  /** A picture failed to load: the next request tries again. */
  static removeSyncKey(key: string): void {
    for (const cache of Object.values(ImageManager)) if (cache instanceof ImageCache) cache.removeSyncKey(key);
  }
}
