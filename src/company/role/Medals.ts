import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { MedalType } from './MedalType.ts';

const NAMES = 110110;
const CONDITIONS = 110130;

/** How the table's number of a condition reads, where not as it stands. */
const FIGURES: { [Medal in MedalType]?: (value: number) => number | string } = {
  [MedalType.MTHardWorking]: (seconds) => seconds / 60,
  [MedalType.MTLove]: (cash) => lumo.Utils.formatNumber(cash, 0),
  [MedalType.MTLeader]: (tenths) => tenths / 10,
  [MedalType.MTTutor]: (tenths) => tenths / 10,
};

/** What screens and celebrations say about the medals. */
export class Medals {
  static readonly ALL = Object.values(MedalType).filter((medal) => typeof medal === 'number');

  static isHeld(medal: MedalType): boolean {
    return (lumo.RoleData.getMedalData(medal)?.end_time ?? 0) > lumo.Utils.getServerTime();
  }

  static nameOf(medal: MedalType): string {
    return text(NAMES + medal);
  }

  static conditionOf(medal: MedalType): string {
    const value = Config.RoleMedal[medal]?.ConditionalValue ?? 0;
    return text(CONDITIONS + medal, FIGURES[medal]?.(value) ?? value);
  }
}
