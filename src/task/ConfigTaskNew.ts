import type { Row } from '../core/tables/Config.ts';
import { lumo } from '../lumo.ts';

/** What a kind of task counts: how its condition's type is said. */
const TYPE_TEXTS: Record<string, (type: number) => string> = {
  land: (map) => text(500100 + map),
  shopNum: (map) => text(500100 + map),
  entrepreneurSquare: (award) => text(721020 + award),
  departmentLevel: (department) => lumo.DepartmentData.getDepartmentName(department),
  shopEnvirsAddition: (tenths) => `${tenths / 10}%`,
  publicBuilding: (building) => text(500300 + building - 2000),
};

/** Levels that players know by a name. */
const VALUE_TEXTS: Record<string, (value: number) => string> = {
  roleHonor: (level) => text(110000 + level),
  clanTitle: (level) => text(300720 + level),
};

/** The table of the main tasks. */
export class ConfigTaskNew {
  static getConfigByTaskId(id: number | string): Row<'TaskNew'> | undefined {
    return lumo.Config.TaskNew[id];
  }

  /** What there is to do, in a sentence. */
  static getDescription(id: number): string {
    const task = this.getConfigByTaskId(id);
    const { value = 0, type = 0 } = task?.Condition ?? {};
    const say = (texts: typeof TYPE_TEXTS, of: number): string =>
      (texts[String(task?.Key)] ?? ((number) => String(lumo.Utils.ConvertNumberCommon(number))))(of);
    const kind = Number(type) ? say(TYPE_TEXTS, Number(type)) : '';
    return lumo.Utils.stringFormat(text(42000000 + id), say(VALUE_TEXTS, Number(value)), kind);
  }
}

function text(key: number): string {
  return lumo.Language.getLanguageNum(key);
}
