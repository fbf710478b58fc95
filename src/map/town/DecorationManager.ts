/*
 * Sets up the small things of the streets only where the map is in view. The constructor sorts the
 * table of decorations by ground tile, so that a call has to look only at those on the tiles it is
 * given. Sprites left behind go back to the shared cache first, and then the missing ones are
 * taken from it.
 */
import type { Container } from '../../engine/display/Container.ts';
import { Rect } from '../../engine/geometry.ts';
import { lumo } from '../../lumo.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import type { MapBase } from '../ground/MapBase.ts';
import type { MapBitmap } from '../ground/MapBitmap.ts';
import type { MapCreateSprite } from '../buildings/MapCreateSprite.ts';
import { clamp } from '../ground/TileMap.ts';
import { showRect } from './showRect.ts';

/** Lamps, traffic lights, trees and boats: set up around the screen, and put away when they are left behind. */
export class DecorationManager {
  /** By the picture of the ground on which they stand. */
  m_pDecorations = new Map<string, number[]>();
  /** By place: on a ground that repeats, each copy is one of its own. */
  m_pObjects = new Map<string, MapCreateSprite>();
  m_pRect = new Rect();

  constructor(
    private readonly tileWidth: number,
    private readonly tileHeight: number,
    columns: number,
    rows: number,
  ) {
    // A place on or beyond the far edge counts to the last tile: with 4 columns of 512, x 2050
    // gives 4 and is brought back to 3.
    const cell = (at: number, size: number, count: number): number => clamp(Math.trunc(at / size), count - 1);
    this.decorations.forEach(([x, y], n) => {
      // Row before column, the same order in which showDecorations looks it up.
      const key = `${cell(y, tileHeight, rows)},${cell(x, tileWidth, columns)}`;
      this.m_pDecorations.set(key, [...(this.m_pDecorations.get(key) ?? []), n]);
    });
  }

  /**
   * The constructor keeps indexes into this table, so a manager fits only the type of map for
   * which it was made.
   */
  get decorations() {
    const { AppConfig, SceneData } = lumo;
    return SceneData.MapType === AppConfig.MAP_TOWN ? AppConfig.DreamIsland_Decoration : AppConfig.City_Decoration;
  }

  showDecorations(map: MapBase, layer: Container, ground: readonly MapBitmap[]): void {
    const { MapCreateSprite, ObjectCachePool } = lumo;
    this.m_pRect = showRect(map);
    for (const [key, sprite] of this.m_pObjects) {
      if (this.m_pRect.contains(sprite.x, sprite.y)) continue;
      ObjectCachePool.buildingCache.removeObject(sprite, true);
      this.m_pObjects.delete(key);
    }
    const { decorations } = this;
    for (const { r, c, loopRow, loopCol } of ground) {
      for (const n of this.m_pDecorations.get(`${r},${c}`) ?? []) {
        // Moves the place to the copy of the tile: with tiles 512 wide, column 1 shown as column 5
        // shifts it by 4 * 512 = 2048.
        const x = decorations[n][0] + (loopCol - c) * this.tileWidth;
        const y = decorations[n][1] + (loopRow - r) * this.tileHeight + 8;
        // Holds the shifted place, so copies differ, and the index, so two things on one spot do
        // too.
        const key = `${x},${y},${n}`;
        if (this.m_pObjects.has(key) || !this.m_pRect.contains(x, y)) continue;
        const sprite = ObjectCachePool.buildingCache.createObject(MapCreateSprite);
        sprite.showChunkWithName(`Chunk_${decorations[n][2]}`, BuildingType.ChunkDecorate);
        sprite.setPostion(x, y);
        layer.addChild(sprite);
        this.m_pObjects.set(key, sprite);
      }
    }
  }

  /** The sprites go with their cache. */
  $onRemoveFromStage(): void {
    // After this no tile has decorations any more, so showing again needs a new manager.
    this.m_pDecorations.clear();
    this.m_pObjects.clear();
  }
}
