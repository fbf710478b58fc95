import type { Row } from '../core/tables/Config.ts';
import { figure, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';

const TEXT = { title: 41000000, description: 42000000, way: 43000000, progress: 743905, how: 743906 };
const STEP_ARROW = '[img]FCommon_StockArrowLeft_png[/img] ';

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

  static getTitle(id: number): string {
    return text(TEXT.title + id);
  }

  /** What there is to do, in a sentence. */
  static getDescription(id: number): string {
    const task = this.getConfigByTaskId(id);
    const { value = 0, type = 0 } = task?.Condition ?? {};
    const say = (texts: typeof TYPE_TEXTS, of: number): string =>
      (texts[String(task?.Key)] ?? ((number) => String(lumo.Utils.ConvertNumberCommon(number))))(of);
    const kind = Number(type) ? say(TYPE_TEXTS, Number(type)) : '';
    return text(TEXT.description + id, say(VALUE_TEXTS, Number(value)), kind);
  }

  /** "3/10", never beyond the target. */
  static getProgressText(id: number, progress: number): string {
    const target = lumo.ConfigTask.GetTaskConditionValue(id);
    return text(TEXT.progress, ...[Math.min(progress, target), target].map(figure));
  }

  /** The way through the menus, as mark-up. */
  static getGuideHint(id: number): string {
    return (text(TEXT.how) + text(TEXT.way + id)).replaceAll('-', STEP_ARROW);
  }
}
