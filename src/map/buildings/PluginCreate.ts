import type { Texture } from '../../engine/resource/Texture.ts';
import { lumo } from '../../lumo.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import type { CreateBuildings } from './CreateBuildings.ts';

type Builder = (sprite: CreateBuildings, bottom: Texture) => void;

/** How much larger than drawn each kind of building is shown, and the buildings that are put together in a way of their own. */
export class PluginCreate {
  static readonly SCALE_CREATE_SHOP = 1.7;
  static readonly SCALE_CREATE_PUBLIC = 1.2;
  static readonly SCALE_CREATE_NPC = 1.2;
  static readonly SCALE_CREATE_DYNAMIC = 1.316;
  static readonly SCALE_CREATE_CHUNK = 1.2;
  static readonly SCALE_CREATE_ENV = 1;
  static readonly SCALE_CREATE_CHUNKDECORATE = 1.7;
  static readonly SCALE_CREATE_DEFAULT = 1;

  static scaleWithCreate(kind: BuildingType): number {
    switch (kind) {
      case BuildingType.Shop:
        return PluginCreate.SCALE_CREATE_SHOP;
      case BuildingType.Public:
      case BuildingType.Official:
      case BuildingType.Activity:
      case BuildingType.CompanyBuilding:
        return PluginCreate.SCALE_CREATE_PUBLIC;
      case BuildingType.Npc:
        return PluginCreate.SCALE_CREATE_NPC;
      case BuildingType.Dynamic:
        return PluginCreate.SCALE_CREATE_DYNAMIC;
      case BuildingType.Chunk:
        return PluginCreate.SCALE_CREATE_CHUNK;
      case BuildingType.Environment:
        return PluginCreate.SCALE_CREATE_ENV;
      case BuildingType.ChunkDecorate:
        return PluginCreate.SCALE_CREATE_CHUNKDECORATE;
      default:
        return PluginCreate.SCALE_CREATE_DEFAULT;
    }
  }

  /** Whether the building has a builder of its own, which then has drawn it. */
  static hook_type(sprite: CreateBuildings, bottom: Texture): boolean {
    const builder = (PluginCreate as unknown as Record<string, Builder | undefined>)[`create_${sprite.buildType}`];
    builder?.(sprite, bottom);
    return builder !== undefined;
  }

  /** The company's tower grows with the company, and with the visited one in its own town. */
  static create_3050(this: void, sprite: CreateBuildings, bottom: Texture): void {
    const { Config, RoleData, SceneData } = lumo;
    const level = SceneData.isOnlyLook ? Number(SceneData.visitData?.company_level ?? 1) : RoleData.CompanyLevel;
    const perFloor = Number(Config.CompanySystem.Company_Level_Per_Floor?.Value ?? 0) || Infinity;
    const name = `npc_${sprite.buildType}`;
    sprite.stack(bottom, `${name}_Mid`, 1 + Math.floor(level / perFloor), `${name}_Top`, 1 / 1.44);
    sprite.anchorX = Math.floor(sprite.buildWidth / 2);
    sprite.anchorY = Math.floor(sprite.buildHeight / 2);
    sprite.offsetHeight = 200;
  }
}
