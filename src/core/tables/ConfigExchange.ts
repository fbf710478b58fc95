import type { Cell } from './Config.ts';
import { GameConfig } from './GameConfig.ts';

const FRACTIONAL_RATES = ['Silver_VIP', 'Gold_VIP'];

/** Exchange rates between two quantities, as the pair of amounts that are worth the same. */
export class ConfigExchange {
  static getExchage(key: string): [Cell, Cell] {
    const row = GameConfig.selectOne(FRACTIONAL_RATES.includes(key) ? 'ExchangeFloat' : 'Exchange', { Key: key });
    return [row?.Value1, row?.Value2];
  }
}
