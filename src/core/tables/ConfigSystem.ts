import type { Cell } from './Config.ts';
import { GameConfig } from './GameConfig.ts';

/** Named constants of the game. */
export class ConfigSystem {
  static getValue(key: string): Cell {
    return GameConfig.selectOne('System', { Key: key })?.Value;
  }
}
