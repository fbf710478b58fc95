import type { Row } from './Config.ts';
import { GameConfig } from './GameConfig.ts';

/** Named constants of the game. */
export class ConfigSystem {
  static getValue(key: string): Row<'System'>['Value'] | undefined {
    return GameConfig.selectOne('System', { Key: key })?.Value;
  }
}
