import type { IBuildEffectType } from '../../core/shared/mapTypes.ts';
import type { MapBuilding } from '../blocks/MapBuilding.ts';
import type { TileVertex } from '../ground/TileVertex.ts';

/** A building that is being put up. */
export class BuildEffectData {
  /** Told when the building stands. */
  callback: ((data: BuildEffectData) => unknown) | null = null;
  target: unknown = null;
  /** Its block, or the first one of its plot. */
  declare tile: TileVertex;
  declare buildInfo: MapBuilding;

  constructor(readonly type: IBuildEffectType) {}
}
