/*
 * Finds the `ClanSkill` row for a type and level, or undefined where none matches.
 */
import type { Row } from '../../core/tables/Config.ts';
import { GameConfig } from '../../core/tables/GameConfig.ts';

export class ConfigClanSkill {
  static GetConfigByKey(type: number, level: number): Row<'ClanSkill'> | undefined {
    return GameConfig.selectOne('ClanSkill', { Type: type, Level: level }) ?? undefined;
  }
}
