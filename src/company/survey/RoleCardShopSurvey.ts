import { Config } from '../../core/tables/Config.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { known, notify, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { SurveyedShop } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { SelectTag, TagEntry } from '../../ui/filter/SelectTag.ts';
import type { UIOrganizeHelper } from '../../ui/filter/UIOrganizeHelper.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { ArraySort } from '../../ui/sharedEnums.ts';
import type { SurveyRow } from './RoleCardShopSurveyItem.ts';
import { ShopSurvey } from './ShopSurvey.ts';

const TEXT = { noneFits: 599622, shopCount: 712104, noSurvey: 712108, noShops: 712109 };
/** Each breaks the ties of the one before. */
const ORDERS = [
  { key: 'income', field: 'expected_income', choices: 'SOC_INCOME' },
  { key: 'population', field: 'have_population', choices: 'SOC_CUSTOMER' },
  { key: 'level', field: 'level', choices: 'SOC_LEVEL' },
] as const;
const RISING = 1;

/** The shops of the companies under survey, one company at a time. */
export class RoleCardShopSurvey extends BasePanel<number | undefined> {
  declare companies: SelectTag;
  declare btnSort: ComButton;
  declare btnSurvey: ComButton;
  declare lblHint: Label;
  declare shops: ListBox<SurveyRow>;

  private choices!: UIOrganizeHelper;
  /** 0 for none. */
  private selected = 0;
  /** The combo also tells of the choices that this view makes. */
  private isFilling = false;

  constructor(rid?: number) {
    super(rid);
    this.initApp('role/RoleCardShopSurvey');
  }

  override onCreate(): void {
    super.onCreate();
    const { RoleCommand } = lumo;
    this.offerChoices();
    this.companies.addSelectListener(this, () => {
      const rid = Number(this.companies.selectData?.value);
      if (!this.isFilling && rid !== this.selected) this.load(rid);
    });
    this.tap(this.btnSurvey, () => notify(RoleCommand.ShopSurveyView));
    this.hear(RoleCommand.CanSelectCompany, this.showCompanies);
    this.hear(RoleCommand.ShopSurveyRefresh, this.showShops);
    this.every(1000, this.tick);
    this.onrefresh();
  }

  override onrefresh(): void {
    if (!whereabouts.isRenewing) this.selected = this.viewData ?? 0;
    ShopSurvey.GeqShopSurveyCompanyList();
  }

  private offerChoices(): void {
    const { ShopOrderConfig, ShopFilterConfig } = lumo;
    const options = new lumo.BuildingUtil();
    const choices = (this.choices = new lumo.UIOrganizeHelper());
    choices.setDatas({
      order: ORDERS.map(({ key, choices }) => ({
        key,
        data: options.GetComboOrderData(ShopOrderConfig[choices]),
        index: 0,
      })),
      filter: [
        { key: 'map_type', data: options.GetComboFilterData(ShopFilterConfig.SFC_AREA), index: 0 },
        { key: 'industry', data: options.GetComboFilterData(ShopFilterConfig.SFC_COMPANY), index: 0 },
      ],
    });
    choices.addSureFilterListener(this, this.showShops);
    this.tap(this.btnSort, () => choices.OpenView(this.btnSort, 8, false));
    this.atEnd(() => choices.onDestroy());
  }

  // ── Companies ──────────────────────────────────────────────────────────────────────────────────────────────────

  private showCompanies(): void {
    const { CompanyList } = ShopSurvey;
    const index = Math.max(
      0,
      CompanyList.findIndex(({ target_rid }) => target_rid === this.selected),
    );
    this.isFilling = true;
    this.companies.dataSource = companyEntries();
    this.companies.selectIndex = index;
    this.isFilling = false;
    this.load(CompanyList.at(index)?.target_rid ?? 0);
  }

  private load(rid: number): void {
    this.selected = rid;
    this.showShops();
    if (rid) ShopSurvey.GReqShopSurveyList(rid);
  }

  private tick(): void {
    const { companies } = this;
    const running = ShopSurvey.CompanyList.filter(({ end_time }) => end_time > lumo.Utils.getServerTime());
    if (running.length < ShopSurvey.CompanyList.length) {
      ShopSurvey.CompanyList = running;
      this.showCompanies();
    } else if (running.length && running.length === companies.datas.length) {
      const index = companies.selectIndex;
      companies.onTimerUpdate(companyEntries());
      this.isFilling = true;
      companies.selectIndex = index;
      this.isFilling = false;
    }
  }

  // ── Shops ──────────────────────────────────────────────────────────────────────────────────────────────────────

  private showShops(): void {
    const rid = this.selected;
    const known = ShopSurvey.ShopSurveyList[rid];
    this.lblHint.text = text(rid ? 'shopSurvey.hint' : 'shopSurvey.begin');
    if (!known) {
      this.shops.empty = text(TEXT.noSurvey);
      this.shops.items = rid ? null : [];
      return;
    }
    const { list, clanId, clanLevel } = known;
    const rows = list.filter((shop) => this.passes(shop)).map((shop) => ({ ...shop, rid, clanId, clanLevel }));
    const { Sort } = this.choices;
    const used = ORDERS.filter(({ key }) => Sort[key]);
    const directions = used.map(({ key }) => (Sort[key] === RISING ? ArraySort.UPPER : ArraySort.LOWER));
    lumo.SortTools.MoreKeysSorter(
      rows,
      used.map(({ field }) => field),
      directions,
    );
    this.shops.empty = text(list.length ? TEXT.noneFits : TEXT.noShops);
    this.shops.items = rows;
  }

  private passes(shop: SurveyedShop): boolean {
    const { map_type, industry } = this.choices.Filter;
    const itsIndustry = Config.BuildingShop[shop.building_type]?.IndustryId;
    return (!map_type || map_type === shop.map_type) && (!industry || industry === itsIndustry);
  }
}

function companyEntries(): TagEntry[] {
  const now = lumo.Utils.getServerTime();
  const entries = ShopSurvey.CompanyList.map(({ target_rid, target_nick, shop_number, end_time }) => ({
    title: known`${target_nick}${text(TEXT.shopCount, shop_number)}`,
    value: target_rid,
    time: lumo.TimeUtil.FormatTime(Math.max(0, end_time - now), 3),
    timeVisible: true,
  }));
  return entries.length ? entries : [{ title: text(TEXT.noSurvey), value: 0 }];
}
