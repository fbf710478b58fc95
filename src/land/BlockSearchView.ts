import type { Label } from '../engine/kit/Label.ts';
import { lumo } from '../lumo.ts';
import { BasePanel } from '../ui/panel/BasePanel.ts';
import type { ComButton } from '../ui/controls/ComButton.ts';
import type { Rich } from '../ui/pieces/Rich.ts';

export interface Search {
  searchType: string;
  /** Begins the search, and takes the price. */
  callback: () => void;
}

const HOUR = 3600;

/** Says what a survey of the district costs and how long its result holds, before it begins. */
export class BlockSearchView extends BasePanel<Search> {
  declare m_pContent: Label;
  declare m_pPrice: Rich;
  declare m_pSearchBtn: ComButton;

  constructor(search: Search) {
    super(search);
    this.initApp('sceneOper/BlockSearchViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { Config, Language, SceneData, UpManager, Utils } = lumo;
    const { searchType, callback } = this.viewData;
    const district = Config.District[SceneData.MapType];
    if (searchType === 'Population' && district) {
      const hours = Math.floor(district.PopulationCheckTime / HOUR);
      this.m_pContent.text = Utils.stringFormat(Language.getLanguageNum(599043), hours);
      this.m_pPrice.text = Utils.getRichGold() + Utils.ConvertNumberCommon(district.PopulationCheckGold);
    }
    this.tap(this.m_pSearchBtn, () => {
      UpManager.history();
      callback();
    });
  }
}
