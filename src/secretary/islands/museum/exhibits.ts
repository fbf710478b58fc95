/*
 * Builds the museum's exhibits and works out how many people a building draws. exhibitsOf joins
 * each building's table row with its present and next museum rows, the drawings in the bag and the
 * research level, afresh on each call. populationAt takes such a building with either museum row,
 * so the same sum serves both the present and the next level.
 */
import type { Row } from '../../../core/tables/Config.ts';
import { lumo } from '../../../lumo.ts';
import { BuildingType } from '../../../ui/sharedEnums.ts';

/** A type of building in the museum's list. */
export interface Exhibit {
  building_config: Row<'BuildingPublic'>;
  museum_config: Row<'MapDubaiBuildingMuseum'> | null;
  museum_config_next: Row<'MapDubaiBuildingMuseum'> | null;
  is_max: boolean;
  /** Drawings in the bag. */
  have_num: number;
  isLock: boolean;
}

const FIRST_SPECIAL_TYPE = 2050;

/** Those with the most drawings to spend come first, those at the top last. */
export function exhibitsOf(kind: BuildingType): Exhibit[] {
  const { BagData, Config, ConfigBuildingShop, DepartmentData, GameConfig, PublicData } = lumo;
  const research = DepartmentData.getDepartmentItem(DepartmentData.DT_DEVELOPMENT).level;
  const isListed = (type: number): boolean =>
    kind === BuildingType.Public ? type < FIRST_SPECIAL_TYPE : ConfigBuildingShop.IsActivity(type);
  const all = Object.values(Config.BuildingPublic)
    .filter(({ PublicType }) => isListed(PublicType))
    .map((building_config): Exhibit => {
      const { PublicType: BuildingId, NeedDrawing, BuildNeedResearchLevel } = building_config;
      // A level without a row gives null; for the level after the present one, that is what marks
      // the top.
      const rowAt = (Level: number) => GameConfig.selectOne('MapDubaiBuildingMuseum', { BuildingId, Level }) ?? null;
      const level = PublicData.getMuseumLevel(BuildingId);
      const next = rowAt(level + 1);
      return {
        building_config,
        museum_config: rowAt(level),
        museum_config_next: next,
        is_max: !next,
        have_num: BagData.GetNum(NeedDrawing),
        isLock: research < BuildNeedResearchLevel,
      };
    });
  // Counts of 2, 7 and 4 come out as 7, 4, 2, locked ones included. The filter makes a new array,
  // so sorting leaves all untouched.
  const rising = all.filter(({ is_max }) => !is_max).sort((a, b) => b.have_num - a.have_num);
  return [...rising, ...all.filter(({ is_max }) => is_max)];
}

/** The people that a building draws over its whole area at a museum level: by itself, and by its directors. */
export function populationAt(building: Row<'BuildingPublic'>, museum: Exhibit['museum_config']) {
  const { PublicType, PopulationPerLand, RadiationSize } = building;
  const area = RadiationSize * RadiationSize;
  const bonus = lumo.PublicData.getMuseumDirectorBonus(PublicType, museum?.Level ?? 0);
  // Each director is rounded down before adding: two that give 3 at a bonus of 1.5 make 4 + 4 = 8,
  // not 9.
  const directors = (lumo.GameConfig.select('BuildingPublicDirector', { PublicType }) ?? []).reduce(
    (sum, { DirectorAddPopulationPerLand }) => sum + Math.floor(DirectorAddPopulationPerLand * bonus),
    0,
  );
  // The addition is in thousandths: 15 per cell with 250 gives 18.75, cut to 18, and a
  // RadiationSize of 10 makes that 1800.
  const base = Math.floor(PopulationPerLand * (1 + (museum?.BaseAddAddition ?? 0) / 1000));
  return { base: Math.floor(area * base), directors: Math.floor(area * directors) };
}
