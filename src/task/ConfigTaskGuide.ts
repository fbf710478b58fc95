import type { Row } from '../core/tables/Config.ts';
import { lumo } from '../lumo.ts';

const STEPS_A_TARGET = 100;
const ARROW = 2;

/** The guide's steps as far as a server publishes them in a table. */
export class ConfigTaskGuide {
  static GetConfigByKey(index: number, step: number): Row<'TaskGuide'> | undefined {
    return lumo.GameConfig.selectOne('TaskGuide', { Index: index, Step: step }) ?? undefined;
  }

  static GetGuidanceList(target: number, step: number): Row<'TaskGuide'>[] {
    const rows = lumo.Config.TaskGuide.filter(({ Index }) => Number(Index) === STEPS_A_TARGET * target + step);
    return rows.sort((a, b) => Number(a.Step) - Number(b.Step));
  }

  /** Those that point at a place on the map. */
  static GetSceneArrowConfig(target: number, step: number): Row<'TaskGuide'>[] {
    return this.GetGuidanceList(target, step).filter(
      ({ Type, PanelName }) => Number(Type) === ARROW && (PanelName as { map?: unknown } | null)?.map !== undefined,
    );
  }
}
