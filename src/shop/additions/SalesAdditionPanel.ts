import { Config, type Row } from '../../core/tables/Config.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import { SalesAdditionType as Source } from '../model/enums.ts';
import { sumOf } from '../model/formulas.ts';
import type { ShopRecord } from '../model/records.ts';
import { askOwn, openAddress } from '../status/deeds.ts';
import { waysToRaise } from './waysToRaise.ts';

type SourceRow = Row<'BuildingShopAddition'>;

const GROUP_NAMES = 500483;
const SOURCE_NAMES = 502000;

const outOf = (value: number, cap: number): string => `${value}%/${cap}%`;

/** The sources by their kind. Only the first of a kind shows without an `Index`. */
function groupedSources(): SourceRow[][] {
  const shown = Object.values(Config.BuildingShopAddition).filter(
    (row) => !lumo.SceneData.inBcMap || row.IsShowCompetition,
  );
  const groups = new Map<number, SourceRow[]>();
  for (const row of shown.sort((a, b) => a.TypeIndex - b.TypeIndex)) {
    const group = groups.get(row.TypeIndex);
    if (!group) groups.set(row.TypeIndex, [row]);
    else if (row.Index) group.push(row);
  }
  return [...groups.values()].map((group) => group.sort((a, b) => a.Index - b.Index));
}

/** Where an own shop's sales addition comes from, and where each part of it is raised. */
export class SalesAdditionPanel extends BasePanel {
  declare totalAddPro: Meter;
  declare m_pGroup: Group;
  groups: AdditionGroup[] = [];
  private readonly address = openAddress();

  constructor() {
    super();
    this.initApp('shop/SalesAdditionSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.groups = groupedSources().map((sources) => this.m_pGroup.addChild(new AdditionGroup(sources)));
    for (const row of this.groups.flatMap(({ rows }) => rows))
      this.tap(row.ItemUpBtn, () => this.follow(row.source), { spring: true });
    this.hear(lumo.ShopCommand.SALES_ADDITION_REFRESH, this.fill);
    this.hear(lumo.ShopCommand.SITUATION_VIEW_REFRESH, this.fill);
    this.fill();
    lumo.ShopData.ShopSalesAdditionReq();
  }

  override onrefresh(): void {
    if (lumo.ShopData.needRefreshDetail) askOwn(this, this.address);
    this.fill();
  }

  private fill(): void {
    const { ShopData } = lumo;
    const shop = ShopData.GetShopData(this.address.building_id);
    if (!shop) return;
    ShopData.catchUpAddition(shop);
    const total = Math.floor((shop.sales_addition ?? shop.addition) / 10);
    const cap = Math.floor(ShopData.GetShopAdditionUpperLimit(shop.building_id) / 10);
    this.totalAddPro.progress = [total, cap];
    this.totalAddPro.figure.text = outOf(total, cap);
    for (const group of this.groups) group.show(shop);
  }

  private follow(source: Source): void {
    const shop = lumo.ShopData.GetShopData(this.address.building_id);
    const layout = lumo.ShopData.getShopAddDescIndex(source);
    if (layout >= 0) notify(lumo.ShopCommand.SHOP_ADD_DESCRIPTION, layout);
    else if (shop) waysToRaise[source]?.(shop);
  }
}

/** The sources of one kind. */
export class AdditionGroup extends CComponent {
  declare TitleLabel: Label;
  declare TotalValueLabel: Label;
  declare contentGroup: Group;
  readonly rows: AdditionRow[];

  constructor(sources: readonly SourceRow[]) {
    super();
    this.skinName = lumo.Utils.getAppSkin('shop', 'AdditionItemViewSkin');
    this.TitleLabel.text = text(GROUP_NAMES + sources[0].TypeIndex);
    this.rows = sources.map(({ Id }) => this.contentGroup.addChild(new AdditionRow(Id)));
  }

  show(shop: ShopRecord): void {
    for (const row of this.rows) row.show(shop);
    const caps = sumOf(this.rows, ({ cap }) => cap);
    this.TotalValueLabel.text = outOf(
      sumOf(this.rows, ({ value }) => value),
      caps,
    );
  }
}

export class AdditionRow extends CComponent {
  declare ItemTitleLabel: Label;
  declare plate: Image;
  declare ItemIcon: Image;
  declare ItemPro: Meter;
  declare ItemValueLabel: Label;
  declare ItemUpBtn: Group;
  declare buttonImage: Image;
  /** Both in percent. */
  value = 0;
  cap = 0;

  constructor(readonly source: Source) {
    super();
    this.skinName = lumo.Utils.getAppSkin('shop', 'AdditionItemSkin');
    this.ItemTitleLabel.text = text(SOURCE_NAMES + source);
    this.ItemIcon.source = `ShopAddition_${source}_png`;
  }

  show(shop: ShopRecord): void {
    const { SceneData, ShopData } = lumo;
    const { source } = this;
    const { building_id: id } = shop;
    this.value = ShopData.getShopAdditionValue(id, source);
    this.cap =
      source === Source.SAT_ANSWER
        ? ShopData.CalculateShopLimitAdd(id, source) / 10
        : ShopData.getShopLimitValue(id, source);
    this.plate.source = this.value >= this.cap ? 'FShop_SourceFull_png' : 'FShop_Source_png';
    this.ItemPro.progress = [this.value, this.cap];
    this.ItemPro.colour = this.value >= this.cap ? 'yellow' : 'green';
    this.ItemValueLabel.text = outOf(this.value, this.cap);

    const isDrawn = ShopData.getShopAddDescIndex(source) >= 0;
    const isBarred = SceneData.inBcMap || (source === Source.SAT_SHOP_LEVEL && ShopData.IsCanUpgrade(shop));
    this.ItemUpBtn.visible = isDrawn || (source in waysToRaise && !isBarred);
    this.buttonImage.source = isDrawn ? 'FCommon_TextSearchBtn_png' : 'FShop_Raise_png';
  }
}
