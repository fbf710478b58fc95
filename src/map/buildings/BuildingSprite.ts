import { lumo } from '../../lumo.ts';
import type { BuildingType } from '../../ui/sharedEnums.ts';
import type { TileGID } from '../../core/TileGID.ts';
import { CacheGameObject } from '../blocks/CacheGameObject.ts';

/** Anything drawn on a land block: where it stands, and how much room it takes. */
export class BuildingSprite extends CacheGameObject {
  m_pCreateBuildType: BuildingType = 0;
  /** The place last set by `setX` and `setY`. */
  m_pSetX = 0;
  m_pSetY = 0;
  row = -1;
  col = -1;
  /** Its cell on the block. */
  chunkGid: TileGID | null = lumo.TileGID.create(-1, -1);
  roleID = 0;
  buildingId = 0;
  /** In cells. */
  sizeWidth = 0;
  sizeHeight = 0;
  /** The base picture's size. */
  buildWidth = 0;
  buildHeight = 0;
  /** How high above the anchor its boards hang. */
  offsetHeight = 0;
  /** How high a shop with the sign on its roof reaches above its anchor; 0 for all other buildings. */
  signTop = 0;
  /** The block's corner on the map. */
  vertex: object | null = null;

  get createBuildType(): BuildingType {
    return this.m_pCreateBuildType;
  }

  setX(x: number): void {
    this.m_pSetX = x;
    this.x = x;
  }

  setY(y: number): void {
    this.m_pSetY = y;
    this.y = y;
  }

  setPostion(x: number, y: number): void {
    this.x = x;
    this.y = y;
  }

  get scaleSprite(): number {
    return lumo.PluginCreate.scaleWithCreate(this.createBuildType);
  }

  setSpriteScale(scale: number): void {
    this.scaleX = this.scaleY = scale * this.scaleSprite;
  }

  /** Whether it covers several blocks. */
  isGroup(): boolean {
    return Math.max(this.sizeWidth, this.sizeHeight) > lumo.AppConfig.MAP_BLOCK_SIZE;
  }

  override destroy(final?: boolean): void {
    super.destroy(final);
    // The next use may be a lamp, which stands on no block.
    this.row = this.col = -1;
    this.chunkGid = null;
    this.vertex = null;
  }
}
