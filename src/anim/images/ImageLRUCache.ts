import type { Texture } from '../../engine/resource/Texture.ts';

/** The heads downloaded last, by the player's role id. */
export class ImageLRUCache {
  static readonly MAX = 200;
  /** In order of arrival. */
  private static readonly m_pLinkedHashMap = new Map<number, Texture>();

  /** Hands back the role id whose picture had to go for it, so that the caller can release it. */
  static add(rid: number, picture: Texture): number | undefined {
    const heads = ImageLRUCache.m_pLinkedHashMap;
    heads.set(rid, picture);
    if (heads.size <= ImageLRUCache.MAX) return undefined;
    const [oldest] = heads.keys();
    heads.delete(oldest);
    return oldest;
  }

  static get(rid: number): Texture | undefined {
    return ImageLRUCache.m_pLinkedHashMap.get(rid);
  }

  /** Empties the store and hands back whose pictures were in it. */
  static remove(): number[] {
    const rids = [...ImageLRUCache.m_pLinkedHashMap.keys()];
    ImageLRUCache.m_pLinkedHashMap.clear();
    return rids;
  }
}
