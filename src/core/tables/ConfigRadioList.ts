import { Config, type Row } from './Config.ts';
import { GameConfig } from './GameConfig.ts';
import { RadioListKey } from './RadioListKey.ts';

type Option = Row<'RadioList'>;

/** Option rows of choice lists: one list a key, one option a type. */
export class ConfigRadioList {
  static readonly ROLE_SKILL_SILVER = 'Role_Skill_Silver';

  /** List key → option type → option; made when it is asked for, and again after new rows. */
  static RadioListMap: Map<string, Map<string, Option>> | null = null;
  static #indexed: Option[] | undefined;

  static getList(key: string): Option[] | null {
    return GameConfig.select('RadioList', { Key: key });
  }

  static GetConfigMapByKey(key: string, type: number | string): Option | undefined {
    if (ConfigRadioList.#indexed !== Config.RadioList) ConfigRadioList.RadioListMap = null;
    ConfigRadioList.#indexed = Config.RadioList;
    ConfigRadioList.RadioListMap ??= ConfigRadioList.#index();
    return ConfigRadioList.RadioListMap.get(key)?.get(String(type));
  }

  static GetConfigByKey(key: string, type: number | string): Option | undefined {
    return GameConfig.selectOne('RadioList', { Key: key, Type: type }) ?? undefined;
  }

  /** The share of the price that a shop pays for a purchase of this kind, as a fraction. */
  static GetShopPurchaseRate(type: number | string): number {
    const option = ConfigRadioList.GetConfigMapByKey(RadioListKey.RLK_SHOP_PURCHASE_CASH, type);
    if (!option) throw new Error(`ConfigRadioList Error . PurchaseRatio is ! Exist! \t${type}`);
    return option.Value / 1000;
  }

  static #index(): Map<string, Map<string, Option>> {
    const index = new Map<string, Map<string, Option>>();
    for (const option of Config.RadioList) {
      const list = index.get(String(option.Key)) ?? new Map<string, Option>();
      index.set(String(option.Key), list.set(String(option.Type), option));
    }
    return index;
  }
}
