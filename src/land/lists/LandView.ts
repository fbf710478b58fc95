import { IMiniMapType } from '../../core/shared/mapTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { rich, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { goTo } from '../block/places.ts';
import { type IdleLand, isKeptForGood } from './BlockItemView.ts';

const TEXT = { tips: 599104, noLand: 599128, noIdleLand: 599129 };
const DAY = 86400;

/** The player's blocks on which nothing stands. */
export class LandView extends BasePanel {
  declare list: ListBox<IdleLand>;
  declare TipsLbl: Rich;
  declare NoticeLbl: Label;
  declare m_pSortBtn: ComButton;

  constructor() {
    super();
    this.initApp('building/PublicListSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const offline = Number(Config.CompanySystem.Public_Oppugn_Offline_Time?.Value ?? 0);
    this.TipsLbl.text = rich(TEXT.tips, Math.floor(offline / DAY));
    this.m_pSortBtn.visible = false;
    this.list.rowClass = lumo.BlockItemView;
    this.list.onItemTap(goTo);
    this.hear(lumo.BuildingCommand.LandView_REFRESH, this.initData);
    this.hear(lumo.BuildingCommand.BUILDING_LIST_REFRESH, this.initData);
    lumo.LandData.refreshLists();
    this.initData();
  }

  initData(): void {
    const lands = lumo.BlockData.BlockDataList;
    const now = lumo.Utils.getServerTime();
    this.NoticeLbl.text = text(lands.length ? TEXT.noIdleLand : TEXT.noLand);
    this.list.items = lands
      .filter(({ type }) => type === IMiniMapType.Buy)
      .map((land) => ({ ...land, recycle_time: land.empty_time - now }))
      .filter((land) => land.recycle_time > 0 || isKeptForGood(land));
  }
}
