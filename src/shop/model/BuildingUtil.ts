import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

export enum ShopOrderConfig {
  SOC_INCOME = 2,
  SOC_CUSTOMER = 3,
  SOC_LEVEL = 4,
}

export enum ShopFilterConfig {
  SFC_STATE = 3,
  SFC_AREA = 4,
  SFC_COMPANY = 5,
  SFC_POP = 6,
}

export enum PublicOrderConfig {
  SOC_POPULATION = 1,
}

export enum PublicFilterConfig {
  SFC_SIZE = 1,
  SFC_AREA = 2,
}

type Order = ShopOrderConfig | PublicOrderConfig;
type Filter = ShopFilterConfig | PublicFilterConfig;
type Choice = readonly [title: number, value: number];

export type BuildingOption = {
  title: string;
  value: number;
  sort?: number;
};

const ORDER_TITLES: Record<Order, number> = {
  [PublicOrderConfig.SOC_POPULATION]: 599686,
  [ShopOrderConfig.SOC_INCOME]: 599679,
  [ShopOrderConfig.SOC_CUSTOMER]: 599680,
  [ShopOrderConfig.SOC_LEVEL]: 599678,
};

const choices = (titles: number[], values = titles.map((_, n) => n)): Choice[] =>
  titles.map((title, n) => [title, values[n]]);
const areas = (...mapTypes: number[]): Choice[] => [[599698, 0], ...mapTypes.map((map): Choice => [500100 + map, map])];

const FILTERS: Record<Filter, readonly Choice[]> = {
  [PublicFilterConfig.SFC_SIZE]: choices([599687, 599688, 599689]),
  [PublicFilterConfig.SFC_AREA]: areas(1, 2, 3, 4, 5),
  [ShopFilterConfig.SFC_STATE]: choices(
    [599660, 599664, 599663, 599661, 599668, 599670, 599669, 599667],
    [0, 4, 3, 1, 8, 10, 9, 7],
  ),
  [ShopFilterConfig.SFC_AREA]: areas(1, 2, 3, 4, 5, 50),
  [ShopFilterConfig.SFC_COMPANY]: choices([599694, 500291, 500292, 500293, 500294]),
  [ShopFilterConfig.SFC_POP]: choices([599671, 599665, 599662, 599666]),
};

/** How lists of shops and of public buildings can be sorted and filtered. */
export class BuildingUtil {
  private orders: Partial<Record<Order, BuildingOption[]>> = {};
  private filters: Partial<Record<Filter, BuildingOption[]>> = {};

  /** Not at all, upwards, downwards. */
  GetComboOrderData(order: Order): BuildingOption[] {
    const title = text(ORDER_TITLES[order]);
    return (this.orders[order] ??= [
      { title, value: 0 },
      { title, value: 1, sort: lumo.ArraySort.UPPER },
      { title, value: 2, sort: lumo.ArraySort.LOWER },
    ]);
  }

  GetComboFilterData(filter: Filter): BuildingOption[] {
    return (this.filters[filter] ??= FILTERS[filter].map(([title, value]) => ({ title: text(title), value })));
  }

  removeCacheData(): void {
    this.orders = {};
    this.filters = {};
  }
}
