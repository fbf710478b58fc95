import { Config, type Row } from '../core/tables/Config.ts';
import { AppConfig } from '../core/platform/AppConfig.ts';
import { lumo } from '../lumo.ts';

type SizeRow = Row<'BuildingSize'>;

/** The ids that sizes can have. */
const SIZE_IDS = [1, 2, 3, 4, 5];

let source: unknown;
/** Rows by building type: the map asks for them at every block that it draws. */
let byType = new Map<number, SizeRow[]>();

/** How much ground buildings take. */
export class ConfigBuildingSize {
  static GetConfigByKey(type: number, sizeId: number): SizeRow | null {
    return this.GetConfigByShopId(type).find(({ SizeId }) => SizeId === sizeId) ?? null;
  }

  /** All sizes of a building, in the table's order. */
  static GetConfigByShopId(type: number): SizeRow[] {
    if (source !== Config.BuildingSize) {
      source = Config.BuildingSize;
      byType = new Map();
      for (const row of Object.values(Config.BuildingSize)) {
        byType.set(row.Type, [...(byType.get(row.Type) ?? []), row]);
      }
    }
    return byType.get(type) ?? [];
  }

  /** How many sizes the company may already build. */
  static GetSizeCountByType(type: number): number {
    const { CompanyLevel } = lumo.RoleData;
    const isOpen = (size: number): boolean => {
      const row = this.GetConfigByKey(type, size);
      return row !== null && row.NeedCompanyLevel <= CompanyLevel;
    };
    return SIZE_IDS.filter(isOpen).length;
  }

  /** Whether a building covers several blocks. */
  static GetIsGroupBuilding(type: number, sizeId: number): boolean {
    const row = this.GetConfigByKey(type, sizeId);
    return row !== null && Math.max(row.SizeWidth, row.SizeHeight) > AppConfig.MAP_BLOCK_SIZE;
  }
}
