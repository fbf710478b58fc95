/*
 * Shows the player's shops on one map, filtered and sorted by options that all tabs share.
 * Creation, refreshes and a confirmed choice all end in `initData`, which filters the shops of
 * every map, makes rows of those on its own, sorts them and sets the dots on the tabs. Choices are
 * stored as places in the static `FilterData`, and `chosen` turns them into values each time they
 * are needed. A tapped row is passed on through `ShopData` to the situation panel.
 */
import { RoleDot } from '../../core/RoleDot.ts';
import { notify, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { UIOrganizeHelper } from '../../ui/filter/UIOrganizeHelper.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { destroyPanel } from '../../ui/panel/destroyPanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { type BuildingPreset, presetWith } from '../BuildingCommand.ts';
import type { ShopRecord } from '../model/records.ts';
import { PUBLICITY_TAB, PURCHASES_TAB } from '../status/deeds.ts';
import { type ListedShop, ShopMarker } from './BuildingListItem.ts';
import { BuildingMediator } from './BuildingMediator.ts';
import { customerLimitOf, passes } from './filters.ts';

type Kind = keyof BuildingPreset;

const TEXT = { noShops: 599382, noneFits: 599622 };
/** The field that each order goes by, the weightiest first. */
const ORDERS = [
  ['income', 'expected_income'],
  ['population', 'real_population'],
  ['level', 'level'],
] as const;

/** The player's shops on one map. */
export abstract class BuildingListPanel extends BasePanel<BuildingPreset | undefined> {
  /** The places of the chosen options, by key. It holds for all tabs, until the list closes. */
  static FilterData: Record<Kind, Record<string, number>> | null = null;

  declare lblCount: Label;
  declare list: ListBox<ListedShop>;
  declare m_pSortBtn: ComButton;
  declare m_pPublicBtn: ComButton;
  declare m_pPurchaseBtn: ComButton;

  /**
   * Set by each subclass after this constructor has run, so the constructor can't read it, nor an
   * overridden `emptyPicture`.
   */
  protected abstract readonly mapType: number;
  /** Where the cat waits for the first shop there. */
  protected readonly emptyPicture: string = 'FCat_Shop_png';
  private readonly preset: BuildingPreset;
  /** Made when it is first asked for. */
  private organizer: UIOrganizeHelper | null = null;

  constructor(preset?: BuildingPreset) {
    super(preset);
    // A preset without filters is replaced as a whole, its orders included.
    this.preset = preset?.filter ? preset : presetWith();
    this.initApp('building/buildingListSkin');
  }

  override mediator(): BuildingMediator {
    return new BuildingMediator(this);
  }

  override onCreate(): void {
    super.onCreate();
    const { DotUtils, ShopCommand } = lumo;
    this.list.emptyPicture = this.emptyPicture;
    this.list.onItemTap((shop) => this.openShop(shop));
    this.tap(this.m_pSortBtn, this.offerChoices);
    this.tap(this.m_pPurchaseBtn, () => notify(ShopCommand.SHOP_PUBLICIZE_VIEW, PURCHASES_TAB));
    this.tap(this.m_pPublicBtn, () => {
      DotUtils.sendTPPublicDot(RoleDot.D_BTN_PUBLIC_L);
      notify(ShopCommand.SHOP_PUBLICIZE_VIEW, PUBLICITY_TAB);
    });
    // The choices are static and would otherwise outlive the list; the organizer is destroyed
    // along with it, if it was ever made.
    this.atEnd(() => {
      BuildingListPanel.FilterData = null;
      if (this.organizer) destroyPanel(this.organizer);
    });
    this.onrefresh();
  }

  override onrefresh(): void {
    this.initData();
    this.showGuideWithType(lumo.GuideUI.ShopList);
  }

  override refreshPanel(): void {
    this.initData();
  }

  initData(): void {
    const { shops } = lumo.ShopData;
    const filter = this.chosen('filter');
    // All maps are filtered here, not just this one, because the dots on the other tabs need the
    // result too.
    const passing = shops.filter((shop) => this.CanFilter(shop, filter));
    const rows = passing.filter(({ map_type }) => map_type === this.mapType).map(asRow);
    // Depends on owning any shop at all, so a filter that hides every row leaves both buttons
    // usable.
    this.m_pPublicBtn.disabled = this.m_pPurchaseBtn.disabled = !shops.length;
    this.lblCount.text = text('shopWork.shopCount', rows.length);
    this.list.empty = text(shops.length ? TEXT.noneFits : TEXT.noShops);
    this.list.items = this.sortShopList(rows);
    this.refreshTabRedPoint(passing);
  }

  /**
   * `initData` passes the filter in, so that it is worked out once and not again for each shop.
   */
  CanFilter(shop: ShopRecord, filter = this.chosen('filter')): boolean {
    return passes(shop, filter);
  }

  sortShopList(rows: ListedShop[]): ListedShop[] {
    const directions = this.chosen('order');
    // An order with direction 0 drops out. If only income and level have one, the sorter gets
    // `expected_income` and `level`, with the two directions in the same places.
    const orders = ORDERS.filter(([key]) => directions[key]);
    // The sorter's result isn't used: it has to rearrange `rows` itself.
    lumo.SortTools.MoreKeysSorter(
      rows,
      orders.map(([, field]) => field),
      orders.map(([key]) => directions[key]),
    );
    return rows;
  }

  /** A dot on every map that has a crowded shop. */
  private refreshTabRedPoint(shops: readonly ShopRecord[]): void {
    const { SceneData, ShopData, UpManager } = lumo;
    // A list that lies covered still hears of changes, and must not mark the tabs of what covers it.
    const popup = UpManager.currentTagPanal;
    if (SceneData.inBcMap || !popup?.contains(this)) return;
    // These shops have passed the filter, so a crowded shop that is filtered out gives its map no
    // dot.
    const crowded = shops.filter((shop) => ShopData.getHotState(shop) > 0).map(({ map_type }) => map_type);
    // A tab is known by its place among the map numbers. With keys 1, 2 and 5, a crowded shop on
    // map 5 marks tab 2. The keys are strings and must become numbers before they are compared.
    for (const [tab, map] of Object.keys(ShopData.getShopAreaCount()).entries()) {
      if (crowded.includes(Number(map))) popup.showTagTips([tab]);
      else popup.hideTagTips(tab);
    }
  }

  /** The values of the chosen options, by key. */
  private chosen(kind: Kind): Record<string, number> {
    // A stored place of 0 is a real choice, so only a missing one falls back to the option's own
    // `index`. With place 2 stored, the result is `data[2].value`.
    const places = BuildingListPanel.FilterData?.[kind];
    return Object.fromEntries(
      this.preset[kind].map(({ key, data, index }) => [key, data[places?.[key] ?? index].value]),
    );
  }

  private offerChoices(): void {
    const organizer = (this.organizer ??= this.makeOrganizer());
    // Another tab may have changed the choices since this organizer was last open.
    if (BuildingListPanel.FilterData) organizer.setDateIndex(BuildingListPanel.FilterData);
    organizer.OpenView(this.m_pSortBtn, 8, false);
  }

  private makeOrganizer(): UIOrganizeHelper {
    const organizer = new lumo.UIOrganizeHelper();
    organizer.setDatas(this.preset);
    organizer.addSureFilterListener(this, () => {
      // Stored before `initData`, which reads it back through `chosen`. Only this tab is redrawn
      // at once; another reads the new choice at its next `initData`.
      BuildingListPanel.FilterData = organizer.getCurrentFilterIndex();
      this.initData();
    });
    return organizer;
  }

  private openShop(shop: ListedShop): void {
    lumo.SceneData.isClickBlock = false;
    // A shallow copy, so fields set on it later don't change the row in the list.
    lumo.ShopData.OPEN_SITUATION_DATA = { ...shop };
    lumo.ShopCommand.showSituationPanel();
  }
}

/**
 * Makes a row from a copy, leaving the game's record untouched. The larger of the two customer
 * counts is taken, never below 0, and capped by the shop's limit: counts of 80 and 120 with a
 * limit of 100 give `real_population` 100 and `population_limit` true. Every bubble starts closed,
 * so building the rows anew closes an open one.
 */
function asRow(shop: ShopRecord): ListedShop {
  const customers = Math.max(0, shop.have_population, shop.population);
  const limit = customerLimitOf(shop);
  return {
    ...shop,
    real_population: Math.min(customers, limit),
    population_limit: customers > limit,
    state: lumo.ShopData.getHotState(shop),
    tipType: ShopMarker.None,
  };
}
