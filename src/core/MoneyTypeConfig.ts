/** The kinds of money, as numbered by the server. */
export class MoneyTypeConfig {
  static readonly MTC_CASH = 1;
  static readonly MTC_SILVER = 2;
  static readonly MTC_GOLD = 3;
  static readonly MTC_BINDING_GOLD = 4;
  static readonly MTC_PERSONAL_CASH = 5;
  /** Expected income. */
  static readonly MTC_ADVANCE = 6;
  static readonly MTC_CLAN = 7;
  /** Only in rewards and their effects. */
  static readonly OTHER_ITEM = 10001;
  static readonly REPUTATION = 10002;
}

/** Field names of the server's money records. */
export class ServerMoneyType {
  static readonly cash = MoneyTypeConfig.MTC_CASH;
  static readonly silver = MoneyTypeConfig.MTC_SILVER;
  static readonly gold = MoneyTypeConfig.MTC_GOLD;
  static readonly binding_gold = MoneyTypeConfig.MTC_BINDING_GOLD;
  static readonly personal_cash = MoneyTypeConfig.MTC_PERSONAL_CASH;
}
