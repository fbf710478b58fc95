import { Container } from '../../engine/display/Container.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { lumo } from '../../lumo.ts';
import type { MapBlockPos } from '../../map/blocks/MapBlockPos.ts';
import type { MapBuilding } from '../../map/blocks/MapBuilding.ts';
import type { CreateBuildings } from '../../map/buildings/CreateBuildings.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';

const MARGIN = 15;
const SCALE = 0.85;
/** A building of four blocks is shrunk and pushed onto the one. */
const BIG = { scale: 0.4, shift: -130 };
const ABOVE_GROUND = 4096;

/** Draws the buildings of a block in a panel, where `placeholder` lies. */
export class UIBlockHelper extends Container {
  private sprites: CreateBuildings[] = [];
  private readonly grid: MapBlockPos;

  /** `onDrawn` is told whenever a picture has come. */
  constructor(
    placeholder: Image,
    private readonly onDrawn: () => void,
  ) {
    super();
    const cells = lumo.AppConfig.MAP_BLOCK_SIZE;
    this.grid = new lumo.MapBlockPos(placeholder.width / cells, placeholder.height / cells);
    this.x = placeholder.x + MARGIN;
    this.y = placeholder.y + MARGIN;
    placeholder.visible = false;
  }

  /** A block of the map on show. */
  CreateBlock(col: number, row: number): void {
    const block = lumo.SceneData.GetBlockData(col, row);
    if (block) this.draw(block.buildings);
  }

  draw(buildings: readonly MapBuilding[]): void {
    this.Clear();
    for (const building of buildings.toSorted((a, b) => a.pos_x - b.pos_x || b.pos_y - a.pos_y)) {
      this.sprites.push(this.addChild(this.spriteOf(building)));
    }
    this.onDrawn();
  }

  Clear(): void {
    this.removeChildren();
    for (const sprite of this.sprites.splice(0)) sprite.destroy();
  }

  private spriteOf(building: MapBuilding): CreateBuildings {
    const { building_id, building_type, scale_size, level, pos_x, pos_y } = building;
    const kind = lumo.ConfigBuildingShop.GetShopType(building_type);
    const size = lumo.ConfigBuildingSize.GetConfigByKey(building_type, scale_size);
    const sprite = new lumo.CreateBuildings();
    sprite.chunkGid = lumo.TileGID.create(pos_y, pos_x);
    sprite.buildingId = building_id;
    sprite.loaderCallback = this.onDrawn;
    sprite.create(
      kind,
      building_type,
      scale_size,
      level,
      -1,
      true,
      kind === BuildingType.Public && isAssociated(building),
    );
    sprite.sizeWidth = size?.SizeWidth ?? 1;
    sprite.sizeHeight = size?.SizeHeight ?? 1;
    const { x, y } = this.grid.getOnePosition(0, 0, sprite);
    const { scale, shift } = sprite.isGroup() ? BIG : { scale: 1, shift: 0 };
    sprite.setSpriteScale(scale * SCALE);
    sprite.setPostion(x + shift, y);
    sprite.sort_value = lumo.Utils.GenSortLayerBuilding(pos_x, pos_y) + ABOVE_GROUND;
    sprite.isNew = false;
    return sprite;
  }
}

/** The record of the building's own panel is newer than the map's. */
function isAssociated({ building_id, is_associated }: MapBuilding): boolean {
  const { from_other, other_data, PublicDataList } = lumo.PublicData;
  const record = from_other ? other_data : PublicDataList[building_id];
  return Boolean(record?.building_id === building_id ? record.is_associated : is_associated);
}
