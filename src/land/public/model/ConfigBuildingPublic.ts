/*
 * Answers questions about public buildings from the configuration tables: which posts a type has,
 * which drawing and pieces it needs, and how much staff room it gives. The lookups are static and
 * keep no state. Type, drawing and piece are linked through NeedDrawing and PublicDrawingType, so
 * each can be found from the others. The sums for the company's own buildings read PublicData and
 * rest on staffRoomOf. Missing rows give 0, null or an empty list and do not throw.
 */
import type { PublicBuildingRecord } from '../../../core/initialRequests.ts';
import { Config, type Row } from '../../../core/tables/Config.ts';
import { GameConfig } from '../../../core/tables/GameConfig.ts';
import { lumo } from '../../../lumo.ts';

export type DirectorRow = Row<'BuildingPublicDirector'>;
type ChipRow = Row<'BuildingPublicChip'>;

/**
 * Copies the rows into a fresh array, which is empty when the table has none for this drawing.
 */
const chipsOf = (drawing: number): ChipRow[] => [
  ...(GameConfig.select('BuildingPublicChip', { PublicDrawingType: drawing }) ?? []),
];

/** The tables of public buildings: their posts, their drawings, and the room for staff that two of them give. */
export class ConfigBuildingPublic {
  static GetDirectorConfigWithType(type: number, post: number): DirectorRow | null {
    return this.GetDirectorListWithType(type).find(({ Director }) => Director === post) ?? null;
  }

  static GetDirectorListWithType(type: number): DirectorRow[] {
    const posts = GameConfig.select('BuildingPublicDirector', { PublicType: type }) ?? [];
    // Sorts a copy, since sort works in place and would otherwise reorder the array that select
    // handed out.
    return [...posts].sort((a, b) => a.Director - b.Director);
  }

  /** The posts that are open from the start. */
  static GetDefaultMaxDirector(type: number): number {
    // A post with a price of 0 or below counts as open.
    return this.GetDirectorListWithType(type).filter((post) => post.AddDirectorNeedSilver <= 0).length;
  }

  // ── Drawings and their pieces ──────────────────────────────────────────────────────────────────────────────────

  static GetPublicTypeWithItemType(drawing: number): number {
    return GameConfig.selectOne('BuildingPublic', { NeedDrawing: drawing })?.PublicType ?? 0;
  }

  static GetPublicTypeWithChipType(chip: number): number {
    // If several rows name the same piece, the last one decides the drawing.
    const row = GameConfig.select('BuildingPublicChip', { PublicChipType: chip })?.at(-1);
    return row ? this.GetPublicTypeWithItemType(row.PublicDrawingType) : 0;
  }

  static GetPartTypeWithItemType(drawing: number): number[] {
    return chipsOf(drawing).map(({ PublicChipType }) => PublicChipType);
  }

  static GetPartTypeWithPublicType(type: number): number[] {
    return this.GetPartConfigWithPublicType(type).map(({ PublicChipType }) => PublicChipType);
  }

  /**
   * Goes from the type to its drawing and then to the pieces; an unknown type has none.
   */
  static GetPartConfigWithPublicType(type: number): ChipRow[] {
    const row = Config.BuildingPublic[type];
    return row ? chipsOf(row.NeedDrawing) : [];
  }

  // ── Company buildings ──────────────────────────────────────────────────────────────────────────────────────────

  /** The company building and the headquarters house staff, where all others draw people. */
  static housesStaff(type: number): boolean {
    return lumo.ConfigBuildingShop.IsCompanyBuilding(type) || lumo.ConfigBuildingShop.IsCompanyHeadquarters(type);
  }

  /** How many more staff such a building allows with so many directors. */
  static staffRoomOf({ building_type, director_num }: Pick<PublicBuildingRecord, 'building_type' | 'director_num'>) {
    if (!this.housesStaff(building_type)) return 0;
    // Counts posts by number, up to director_num, and not by who holds them. With 10 from the
    // building and three posts of 5 each, two directors give 10 + 5 + 5 = 20, and none give 10.
    return this.GetDirectorListWithType(building_type)
      .filter(({ Director }) => Director <= director_num)
      .reduce((sum, post) => sum + post.DirectorAddStaffNum, Config.BuildingPublic[building_type]?.AddStaffNum ?? 0);
  }

  static GetCompanyBuildingAddition(): number {
    // No filter is needed here, because staffRoomOf gives 0 for buildings that do not house staff.
    return lumo.PublicData.buildings.reduce((sum, building) => sum + this.staffRoomOf(building), 0);
  }

  static GetCompanyBuildingAdditionByBuildingId(buildingId: number): number {
    const building = lumo.PublicData.GetShopData(buildingId);
    return building ? this.staffRoomOf(building) : 0;
  }

  static haveHeadOffice(): boolean {
    return lumo.PublicData.buildings.some(({ building_type }) =>
      lumo.ConfigBuildingShop.IsCompanyHeadquarters(building_type),
    );
  }
}
