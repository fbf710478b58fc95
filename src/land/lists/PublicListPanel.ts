import { Config } from '../../core/tables/Config.ts';
import { notify, rich, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { UIOrganizeHelper } from '../../ui/filter/UIOrganizeHelper.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import type { OwnBuilding } from '../model/BlockData.ts';
import type { PublicRow } from './PublicListItem.ts';

const TEXT = { tips: 599103, none: 599651, noneFits: 599652 };
const DAY = 86400;
const RISING = 1;

/** The player's public buildings. The business competition lists its own through an heir. */
export class PublicListPanel extends BasePanel {
  declare list: ListBox<PublicRow>;
  declare TipsLbl: Rich;
  declare NoticeLbl: Label;
  declare m_pSortBtn: ComButton;

  private choices!: UIOrganizeHelper;

  constructor() {
    super();
    this.initApp('building/PublicListSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.TipsLbl.text = rich(TEXT.tips, Math.floor(Number(Config.System.Land_Recycle_Time?.Value) / DAY));
    this.offerChoices();
    this.list.rowClass = lumo.PublicListItem;
    this.list.onItemTap((building) => this.open(building));
    this.hear(lumo.BuildingCommand.BUILDING_LIST_REFRESH, this.initData);
    this.initData();
  }

  override onrefresh(): void {
    this.initData();
  }

  private offerChoices(): void {
    const { PublicFilterConfig, PublicOrderConfig } = lumo;
    const options = new lumo.BuildingUtil();
    const choices = (this.choices = new lumo.UIOrganizeHelper());
    choices.setDatas({
      order: [{ key: 'popu', data: options.GetComboOrderData(PublicOrderConfig.SOC_POPULATION), index: 0 }],
      filter: [
        { key: 'size', data: options.GetComboFilterData(PublicFilterConfig.SFC_SIZE), index: 0 },
        { key: 'area', data: options.GetComboFilterData(PublicFilterConfig.SFC_AREA), index: 0 },
      ],
    });
    choices.addSureFilterListener(this, this.initData);
    this.tap(this.m_pSortBtn, () => choices.OpenView(this.m_pSortBtn));
    this.atEnd(() => choices.onDestroy());
  }

  initData(): void {
    const { PublicData } = lumo;
    const buildings: OwnBuilding[] = Object.values(PublicData.PublicDataList);
    const rows = buildings
      .filter((building) => this.CanFilter(building))
      .map((building) => ({
        ...building,
        effect_polulation: this.populationOf(building.building_type, building.building_id),
      }));
    this.NoticeLbl.text = text(buildings.length ? TEXT.noneFits : TEXT.none);
    this.list.items = this.SortPublicList(rows);
    this.showGuideWithType(lumo.GuideUI.PublicListPanel);
  }

  protected populationOf(type: number, buildingId: number): number {
    return lumo.PublicData.GetPublicAddPolulation(type, buildingId);
  }

  CanFilter({ building_type, scale_size, map_type }: OwnBuilding): boolean {
    const { size, area } = this.choices.m_pFilter;
    return (!size || size === this.GetPublicSizeType(building_type, scale_size)) && (!area || area === map_type);
  }

  SortPublicList(rows: PublicRow[]): PublicRow[] {
    const direction = this.choices.m_pSort.popu === RISING ? 1 : -1;
    return rows.sort((a, b) => direction * (a.effect_polulation - b.effect_polulation));
  }

  /** How many blocks wide it is. */
  GetPublicSizeType(type: number, sizeId: number): number {
    const width = lumo.ConfigBuildingSize.GetConfigByKey(type, sizeId)?.SizeWidth ?? 0;
    return width / Number(Config.System.Land_Size_Width?.Value);
  }

  protected open({ building_id, map_type, server_id, x, y }: PublicRow): void {
    lumo.PublicData.SetShopBuildingId(lumo.RoleData.RoleID ?? 0, building_id, map_type, server_id, x, y);
    notify(lumo.PublicCommand.PublicBuildingInfoPanel, undefined);
  }
}
