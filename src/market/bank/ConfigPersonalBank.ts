import { ConfigBankPurchase } from './ConfigBankPurchase.ts';

const LONGEST_LADDER = 999;

export class ConfigPersonalBank {
  /** The last step of a price ladder; it serves every further purchase. */
  static GetTopByType(type: number): number {
    let top = 0;
    while (top < LONGEST_LADDER && ConfigBankPurchase.GetConfigByKey(type, top + 1)) top++;
    return top;
  }
}
