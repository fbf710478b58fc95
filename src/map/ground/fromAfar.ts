import { Rect } from '../../engine/geometry.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { Texture } from '../../engine/resource/Texture.ts';
import type { TileMap } from './TileMap.ts';

/** By the name of the picture that each stands in for. */
const parts = new Map<string, Texture>();

/**
 * One picture of the ground as it looks from afar, large and soft, while the sharp one is on its way. All of them are cut
 * from a small picture of the whole ground; null while that is not there either.
 */
export function fromAfar(map: TileMap, row: number, col: number): Texture | null {
  const key = map.getMapNameByRC(row, col);
  const known = parts.get(key);
  if (known && !known.destroyed) return known;
  const name = `${map.m_pSourcePrefix}afar_jpg`;
  const whole = resources.knows(name) ? resources.get(name) : null;
  if (!whole) return null;
  const { source } = whole;
  const scale = source.width / whole.width;
  // It shows a little more than the ground on every side.
  const [left, top] = [(whole.width - map.m_pWidth) / 2, (whole.height - map.m_pHeight) / 2];
  // Like the sharp ones, each reaches a little under the next.
  const [width, height] = [map.m_pTileWidth + 1, map.m_pTileHeight + 1];
  const [x, y] = [left + col * map.m_pTileWidth, top + row * map.m_pTileHeight];
  const part = new Texture(source, new Rect(x * scale, y * scale, width * scale, height * scale), width, height);
  parts.set(key, part);
  return part;
}
