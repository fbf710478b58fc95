import type { Row } from '../../core/tables/Config.ts';
import { GameConfig } from '../../core/tables/GameConfig.ts';

/** The price ladder of the personal bank: type 1 sells silver, 2 cash. */
export class ConfigBankPurchase {
  static GetConfigByKey(type: number, number: number): Row<'BankPurchase'> | undefined {
    return GameConfig.selectOne('BankPurchase', { Type: type, Number: number }) ?? undefined;
  }
}
