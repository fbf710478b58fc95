import { FeatureCommand } from '../core/FeatureCommand.ts';
import { note, notify, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { GResLandReset } from '../net/messages.ts';
import { BuildingType } from '../ui/sharedEnums.ts';
import { type ViewName, viewNamed } from '../ui/panel/viewNames.ts';
import { ShopListViewContentType } from './model/enums.ts';
import type { ShopRecord } from './model/records.ts';
import { tileOf } from './status/deeds.ts';
import { neglectedJob } from './upgrade/posts.ts';

/** What the shops are chosen for, and which; a purchase also brings its price at each ratio. */
export type ShopChoice =
  | [ShopListViewContentType.SLVCT_PUBLICIZE, readonly { shop_data: ShopRecord }[]]
  | [ShopListViewContentType.SLVCT_PURCHASE, readonly ShopRecord[], prices: readonly number[]];

type Tab = number | undefined;

const SHOP_TITLE = 508700;
const SUPPLY_TITLE = 599300;
const STAFF_TAB = 508732;
const ADDITION_NAMES = 502000;
/** The place of the supervisors' page among the upgrade's tabs. */
export const SUPERVISORS_TAB = 1;
export const SUPERVISORS_DOT = 'ShopUpgradePanel';

/** Opens the screens of one shop. */
export class ShopCommand extends FeatureCommand {
  static readonly SITUATION_VIEW = this.answers('situation_view', (tab: Tab) => this.showSituationPanel(tab));
  static readonly SHOP_RENAME_VIEW = this.answers('SHOP_RENAME_VIEW', () =>
    lumo.UpManager.popSmallView(new lumo.ShopRemamePanel(), text(508721)),
  );
  // The tab's number is not handed on: the pages would take it for a building's id.
  static readonly SHOP_PUBLICIZE_VIEW = this.answers('shop_publicize_view', (tab: Tab) => {
    const pages = ['ShopPublicizePanel', 'ShopPurchasesPanel'] as const;
    lumo.UpManager.tabView(text(SUPPLY_TITLE), [text(599301), text(599341)], pages, tab ?? 0);
  });
  static readonly shop_upgrade_view = this.answers(
    'shop_upgrade_view',
    (wish: { index?: number; shopId?: number } | undefined) => {
      const { ShopData, UpManager } = lumo;
      const pages = ['ShopUpgradeLeft', 'ShopUpgradePanel'] as const;
      const titles = [text(508801), text(508851)];
      const view = UpManager.tabView(text(SHOP_TITLE), titles, pages, wish?.index ?? 0, ShopData.building_id);
      // Once a supervisor is chosen, the way back leads past the choice.
      const choice = view && UpManager.openPanel('ShopCommissionPanel');
      if (choice) UpManager.dismiss(choice);
      notify(this.CheckManagerUpgradeRedPoint, wish?.shopId);
    },
  );
  static readonly shop_staff_panel = this.answers('shop_staff_panel', (tab: Tab) => {
    const posts = lumo.SceneData.inBcMap ? 'BcManagerList' : 'ShopJobList';
    const pages = ['ShopStaffPanel', posts] as const;
    lumo.UpManager.tabView(
      text(SHOP_TITLE),
      [text(STAFF_TAB), text(200102)],
      pages,
      tab ?? 0,
      lumo.ShopData.building_id,
    );
  });
  static readonly shop_staff_panel2 = this.answers<Tab>('shop_staff_panel2', () =>
    lumo.UpManager.tabView(text(SHOP_TITLE), [text(STAFF_TAB)], ['ShopStaffPanel'], 0, lumo.ShopData.building_id),
  );
  /** With a supervisor's job number, or the whole post. */
  static readonly ShopCommissionPanel = this.answers('ShopCommissionPanel', (post: number) => {
    lumo.ShopData.commission_position = post;
    lumo.UpManager.tabView(text(SHOP_TITLE), [text(599416)], ['ShopCommissionPanel'], 0, [
      lumo.ShopData.building_id,
      post,
    ]);
  });
  static readonly SHOP_CHOOSE_VIEW = this.answers('ShopChooseViewPanel', (choice: ShopChoice) => {
    const [type, rows] = choice;
    lumo.ShopData.setPreUsedData(type, rows);
    const tab = text(type === ShopListViewContentType.SLVCT_PURCHASE ? 599620 : 599315);
    lumo.UpManager.tabView(text(SUPPLY_TITLE), [tab], ['ShopChoosePanel'], 0, choice);
  });
  static readonly SHOP_ADD_DESCRIPTION = this.answers('ShopAddDescription', (index: number) => {
    const layout = lumo.ShopData.getShopAddDescByIndex(index);
    lumo.UpManager.popSmallView(new lumo.ShopAddDescription(layout), text(ADDITION_NAMES + layout.addId));
  });
  static readonly CheckManagerUpgradeRedPoint = this.answers('CheckManagerUpgradeRedPoint', markVacantPosts);
  static readonly Shop_ProfitRate_Panel = this.answers<number | undefined>('Shop_PrfitRate_Panel', () =>
    lumo.UpManager.popSmallView(new lumo.ShopProfitRatePanel(), text(402160)),
  );

  static readonly SITUATION_VIEW_REFRESH = note('situation_view_refresh');
  static readonly SHOP_DETAIL_REFRESH = note('SHOP_DETAIL_REFRESH');
  static readonly SALES_ADDITION_REFRESH = note('SALES_ADDITION_REFRESH');
  static readonly SHOP_UPGRADE_SUC = note('SHOP_UPGRADE_SUC');
  static readonly refresh_shop_removed = note<GResLandReset>('refresh_shop_removed');
  static readonly refresh_purchase_panel = note<'list' | undefined>('refresh_purchase_panel');
  static readonly refresh_staff_panel = note('refresh_staff_panel');
  static readonly refresh_shop_upgrade_panel = note('refresh_shop_upgrade_panel');
  static readonly refresh_shop_upgrade_left_panel = note('refresh_shop_upgrade_left_panel');
  static readonly refresh_ShopCommissionPanel = note('refresh_ShopCommissionPanel');
  static readonly CheckCommissionFromExpel = note<{ staff_id: number }>('CheckCommissionFromExpel');

  /** Opens the shop that `OPEN_SITUATION_DATA` names. */
  static showSituationPanel(tab = 0, withLand = true): void {
    const { BlockData, SceneData, SceneOperModel, ShopData, UpManager } = lumo;
    const address = ShopData.OPEN_SITUATION_DATA;
    if (!address) return;
    const isOwn = SceneData.inBcMap || !ShopData.IsShopFromOther(address.building_id);
    const tabs: [title: number, page: ViewName][] = [[508701, 'SituationPanel']];
    if (isOwn) tabs.push([504000, 'ShopDetailsPanel'], [500481, 'SalesAdditionPanel']);
    if (withLand) tabs.push([500001, SceneData.inBcMap ? 'BcBlockInfo' : 'BlockInfo']);
    ShopData.SetShopBuildingId(address.building_id);
    // For the block tab, whichever tab comes first.
    SceneOperModel.tileGid = tileOf(address);
    BlockData.currentBuildingData = { building_id: address.building_id, type: BuildingType.Shop };
    UpManager.tabView(
      text(SHOP_TITLE),
      tabs.map(([title]) => text(title)),
      tabs.map(([, page]) => viewNamed(page)),
      tab,
      address.building_id,
    );
  }
}

/** A red dot on the supervisors' tab while a post is vacant; the highest one is for the next level and does not count. */
function markVacantPosts(buildingId: number | undefined): void {
  const { ShopData, UpManager } = lumo;
  const shop = buildingId ? ShopData.GetShopData(buildingId) : undefined;
  if (!shop) return;
  if (neglectedJob(shop)) UpManager.showTagTips(UpManager.currentTagPanal, SUPERVISORS_DOT, [SUPERVISORS_TAB]);
  else UpManager.hideTagTips(SUPERVISORS_DOT, SUPERVISORS_TAB);
}
