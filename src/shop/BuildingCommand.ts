import { FeatureCommand } from '../core/FeatureCommand.ts';
import { note, notify, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { viewNamed } from '../ui/panel/viewNames.ts';
import { type BuildingOption, BuildingUtil, ShopFilterConfig, ShopOrderConfig } from './model/BuildingUtil.ts';

/** How the lists of shops are sorted and filtered when they open; `index` is the chosen option. */
export type BuildingPreset = Record<'order' | 'filter', { key: string; data: BuildingOption[]; index: number }[]>;

const AREA_NAMES = 500100;

/** Opens the lists of what the company has built. */
export class BuildingCommand extends FeatureCommand {
  static readonly BUILDING_VIEW = this.answers('building_view', showShops);
  static readonly LandView = this.answers('LandView', (wish: { tabs?: number } | undefined) => {
    const pages = ['PublicListPanel', 'LandView'] as const;
    lumo.UpManager.tabView(text(599100), [text(599631), text(599101)], pages, wish?.tabs ?? 0);
    lumo.UpManager.setTitleIcon('Block');
  });
  static readonly IncomeGuideLack = this.answers('IncomeGuideLack', ({ key, index }: { key: string; index: number }) =>
    notify(this.BUILDING_VIEW, presetWith(key, index)),
  );
  static readonly LandView_REFRESH = this.answers('landView_refresh');
  static readonly BUILDING_LIST_REFRESH = note('BUILDING_LIST_REFRESH');
}

/** A tab for each map on which the player has shops. */
function showShops(preset: BuildingPreset | undefined): void {
  const { AppConfig, ShopData, ShopModule, UpManager } = lumo;
  ShopModule.ShopListRefreshReq();
  const maps = Object.keys(ShopData.getShopAreaCount()).map(Number);
  if (!maps.length) maps.push(AppConfig.MAP_TOWN);
  const titles = maps.map((map) => text(AREA_NAMES + map));
  // The lists are about all shops, also above the window of one.
  ShopData.building_id = 0;
  UpManager.tabView(
    text(599600),
    titles,
    maps.map((map) => viewNamed(`BuildingListPanel${map}`)),
    0,
    preset,
  );
}

/** Every choice is on its first option, but for the one that is named. */
export function presetWith(chosenKey = '', chosen = 0): BuildingPreset {
  const options = new BuildingUtil();
  const entry = (key: string, data: BuildingOption[]) => ({ key, data, index: key === chosenKey ? chosen : 0 });
  return {
    order: [
      entry('income', options.GetComboOrderData(ShopOrderConfig.SOC_INCOME)),
      entry('population', options.GetComboOrderData(ShopOrderConfig.SOC_CUSTOMER)),
      entry('level', options.GetComboOrderData(ShopOrderConfig.SOC_LEVEL)),
    ],
    filter: [
      entry('state', options.GetComboFilterData(ShopFilterConfig.SFC_STATE)),
      entry('pop', options.GetComboFilterData(ShopFilterConfig.SFC_POP)),
      entry('industry', options.GetComboFilterData(ShopFilterConfig.SFC_COMPANY)),
    ],
  };
}
