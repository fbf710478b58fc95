import { ITileAction } from '../../core/shared/mapTypes.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { AT_ONCE, resources } from '../../engine/resource/Resources.ts';
import { MOMENT } from '../../engine/resource/showWhenWhole.ts';
import { lumo } from '../../lumo.ts';
import type { GResLandReset } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { GuideStep } from '../../ui/panel/BasePanel.ts';
import { returnToMap } from '../../ui/panel/closeWindow.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { DetailsTopic } from '../details/layout.ts';
import { SituationViewBtnType } from '../model/enums.ts';
import type { OtherShop, ShopAddress, ShopRecord } from '../model/records.ts';
import * as deeds from './deeds.ts';
import { isOwn, ShopBoard } from './ShopBoard.ts';
import { StatusTips } from './StatusTips.ts';

const TEXT = {
  upgrade: 508750,
  publicity: 508740,
  staff: 508748,
  moveStaffIn: 508878,
  hire: 508879,
  expand: 508751,
  strike: 598540,
  rob: 508746,
  closedBy: 741587,
  gone: 400755,
};
const TAB = { details: 1, additions: 2 };

/** One shop at a glance, and the way to all that can be done with it: the player's own, a rival's, or a competition's. */
export class SituationPanel extends ShopBoard {
  declare uButtomBtn1: ComButton;
  declare uButtomBtn2: ComButton;
  declare uButtomBtn3: ComButton;
  declare uButtomBtn4: ComButton;
  declare RenameBtn: Group;
  declare RemoveBtn: Group;
  declare RemoveImg: Image;
  declare MortgageBtn: Group;
  declare MortgageImg: Image;
  declare DefandBtn: Group;
  declare PopulationBtn: Group;
  declare m_imgLook: Image;
  declare m_gpLimit: Group;
  declare m_lblLimit: Rich;
  declare m_imgClosure: Image;
  declare SalesAddition: Group;
  declare ConsumeWilling: Group;
  declare Competiveness: Group;
  declare Population: Group;

  shop_data: ShopRecord | OtherShop | null = null;
  isFromOther = false;
  isOnce = false;
  cherk_btn_type: SituationViewBtnType | null = null;
  private readonly address: ShopAddress = deeds.openAddress();

  constructor() {
    super();
    this.initApp('shop/Situation');
  }

  override onCreate(): void {
    super.onCreate();
    const { SceneData, ShopCommand, ShopData } = lumo;
    this.isFromOther = ShopData.from_other;
    this.currentState = this.isFromOther ? 'other' : 'own';
    if (SceneData.inBcMap)
      for (const part of [this.StaffHobbyBtn, this.ClanLevelBtn, this.RenameBtn]) part.visible = false;
    this.hear(ShopCommand.SITUATION_VIEW_REFRESH, this.fill);
    this.hear(ShopCommand.SHOP_UPGRADE_SUC, this.onrefresh);
    this.hear(ShopCommand.refresh_shop_removed, this.closeIfReset);
    this.atEnd(() => this.forgetShop());
    if (this.isFromOther) this.openOther();
    else this.openOwn();
    this.fill();
  }

  override onrefresh(): void {
    const { MapBlockManager, ShopData } = lumo;
    const shop = ShopData.GetShopData(this.address.building_id);
    if (shop) MapBlockManager.updateBoard(shop.building_id, { level: shop.level });
    if (this.isFromOther) this.askOther();
    else if (ShopData.needRefreshDetail) deeds.askOwn(this, this.address);
    this.fill();
    this.showGuideWithType(lumo.GuideUI.SituatinPanel);
  }

  /** They stand behind a button of this page. With any lower priority they would wait for the celebrations beyond it. */
  private fetchStaff(): void {
    if (resources.isLineDear) return;
    lumo.StaffPortrait.prepare(lumo.StaffData.GetBuildStaffList(this.address.building_id, false), AT_ONCE);
  }

  override getGuideNode(step: GuideStep & { ArrowPos?: number }): DisplayObject | null {
    const { ArrowPos, TaskGuidanceUtil, UpManager } = lumo;
    const isDone = TaskGuidanceUtil.isShopDone();
    step.ArrowPos = isDone ? ArrowPos.BOTTOM : ArrowPos.TOP;
    if (isDone) return UpManager.getCloseBtn();
    if (!deeds.hasStaff(this.address)) return this.uButtomBtn3;
    // A shop that too few know cannot be upgraded yet.
    const isUnknown = this.shop_data && lumo.ShopData.IsCanUpgrade(this.shop_data);
    return isUnknown ? this.uButtomBtn2 : this.uButtomBtn1;
  }

  // ── Opening and closing ────────────────────────────────────────────────────────────────────────────────────────

  private openOwn(): void {
    this.after(MOMENT, this.fetchStaff);
    const { RoleCommand, ShopCommand, UpManager } = lumo;
    const tips = new StatusTips(this, this.address.building_id);
    const tap = (control: DisplayObject, deed: (shop: ShopRecord) => void): void =>
      this.tap(control, (event) => {
        event.stopPropagation();
        tips.hide();
        if (this.shop_data && isOwn(this.shop_data)) deed(this.shop_data);
      });
    tap(this.uButtomBtn1, deeds.upgrade);
    tap(this.uButtomBtn2, deeds.advertise);
    tap(this.uButtomBtn3, deeds.manageStaff);
    tap(this.uButtomBtn4, deeds.expand);
    tap(this.uPopPlusBtn, deeds.advertise);
    tap(this.uStaffPlusBtn, deeds.addStaff);
    tap(this.uCapacityPlusBtn, deeds.restock);
    tap(this.RenameBtn, () => notify(ShopCommand.SHOP_RENAME_VIEW));
    tap(this.RemoveBtn, deeds.pullDown);
    tap(this.MortgageBtn, deeds.showPledges);
    tap(this.DefandBtn, deeds.defend);
    tap(this.PopulationBtn, deeds.giveUpRobbing);
    tap(this.m_gpNetMargin, (shop) => notify(ShopCommand.Shop_ProfitRate_Panel, shop.building_id));
    tap(this.SalesAddition, () => UpManager.currentTagPanal?.selectTab(TAB.additions));
    tap(this.ConsumeWilling, () => showDetails(DetailsTopic.Willingness));
    tap(this.Population, () => showDetails(DetailsTopic.Population));
    tap(this.Competiveness, deeds.showCompetitors);
    this.listen(this.m_lblLimit, RichTextEvent.Link, () => {
      const official = lumo.ShopData.GetShopData(this.address.building_id)?.official_rid;
      if (official) notify(RoleCommand.ROLE_CARDINFO, official);
    });
    deeds.askOwn(this, this.address);
  }

  private openOther(): void {
    const { PublicData, RobbedCommand, RoleCommand } = lumo;
    const tap = (control: DisplayObject, deed: (target: { shop_detail: OtherShop; rid: number }) => void): void =>
      this.tap(control, () => {
        const shop = this.shop_data;
        if (shop && !isOwn(shop)) deed({ shop_detail: shop, rid: shop.rid });
      });
    tap(this.uButtomBtn1, (target) => notify(RobbedCommand.StrikeShopPanel, target));
    tap(this.uButtomBtn2, (target) => notify(RobbedCommand.RobbedShopBaseView, target));
    tap(this.m_imgLook, ({ rid }) => {
      PublicData.rid = rid;
      notify(RoleCommand.ROLE_CARDINFO, rid);
    });
    this.askOther();
  }

  private askOther(): void {
    if (this.record) return;
    lumo.ShopData.askOtherShop().for(this, () => {
      if (!this.record) lumo.MessageTip.AddMessageError2Tag(TEXT.gone);
    });
  }

  private closeIfReset({ lands }: GResLandReset): void {
    const { BlockData, MapCommand, MessageTip } = lumo;
    const { map_type, x, y } = this.address;
    if (!lands.some((land) => land.map_type === map_type && land.x === x && land.y === y)) return;
    MessageTip.AddMessageError2Tag(TEXT.gone);
    returnToMap(this);
    const tile = BlockData.vertexOf(deeds.tileOf(this.address));
    if (tile) notify(MapCommand.MAP_TILE_ACTION, { tile, act: ITileAction.BLOCKDISCARD, data: false });
  }

  private forgetShop(): void {
    const { DotUtils, ShopData, StaffData } = lumo;
    const { building_id } = this.address;
    DotUtils.sendCloseShopDot(building_id);
    this.shop_data = StaffData.currShopData = null;
    // What was done here may count in the figures of a shop whose window lies below.
    ShopData.needRefreshDetail = true;
    if (ShopData.other_shop_data?.building_id === building_id) ShopData.other_shop_data = null;
  }

  // ── Filling ────────────────────────────────────────────────────────────────────────────────────────────────────

  private get record(): ShopRecord | OtherShop | undefined {
    const { building_id } = this.address;
    const other = lumo.ShopData.other_shop_data;
    if (!this.isFromOther) return lumo.ShopData.GetShopData(building_id);
    return other?.building_id === building_id ? other : undefined;
  }

  private fill(): void {
    const shop = this.record;
    if (!shop) return;
    this.shop_data = shop;
    this.showShop(shop);
    if (isOwn(shop)) {
      this.showOwnButtons(shop);
      this.showMarks(shop);
    } else {
      this.showAttacks(shop);
    }
    if (this.isOnce) return;
    this.isOnce = true;
    this.showPicture(shop);
    lumo.Sound.loadSound(`Shop${shop.building_type}`, true);
    this.showGuideWithType(lumo.GuideUI.SituatinPanel);
  }

  private showOwnButtons(shop: ShopRecord): void {
    const { BlockData, SceneData, ShopData, StaffData } = lumo;
    const { inBcMap } = SceneData;
    const hasStaff = deeds.hasStaff(shop);
    const wasTapped = SceneData.isClickBlock && BlockData.isOnShownMap(deeds.tileOf(this.address));
    const newStaff = inBcMap || StaffData.GetIdleStaffNum() > 0 ? TEXT.moveStaffIn : TEXT.hire;
    if (hasStaff) this.cherk_btn_type = SituationViewBtnType.SVBT_CLARK;
    offer(this.uButtomBtn1, TEXT.upgrade, hasStaff && !inBcMap, ShopData.IsCanUpgrade(shop));
    offer(this.uButtomBtn2, TEXT.publicity, hasStaff && !deeds.isFamous(shop));
    offer(this.uButtomBtn3, hasStaff ? TEXT.staff : newStaff, true);
    offer(
      this.uButtomBtn4,
      TEXT.expand,
      !ShopData.isLargest(shop) && !inBcMap && wasTapped,
      !ShopData.isShopCanExpand(shop),
    );
    this.uButtomBtn3.changeCurrentState(hasStaff ? 'SBlue' : 'SYellow');
  }

  /** Nobody is robbed in a town or a clan's district, and nobody troubled at all on an island. */
  private showAttacks({ map_type, robbed_clan_id }: OtherShop): void {
    const { MAP_CITY_E, MAP_ISLAND, MAP_TOWN } = lumo.AppConfig;
    const isHome = map_type === MAP_TOWN || map_type === MAP_CITY_E;
    const isOpen = !isHome && map_type !== MAP_ISLAND;
    const isOfOwnClan = robbed_clan_id === lumo.ClanInfo.ClanId;
    offer(this.uButtomBtn1, TEXT.strike, isOpen || (isHome && isOfOwnClan));
    offer(this.uButtomBtn2, TEXT.rob, isOpen);
  }

  /** What hangs over the shop: a pledge, a robbing, an official's seal. */
  private showMarks(shop: ShopRecord): void {
    const { NetArgDecoder, RobbedData, ShopData } = lumo;
    if (shop.is_config) this.RemoveImg.source = 'FActivity_BcForbid_png';
    this.MortgageBtn.visible = shop.mortgage_time > 0;
    this.MortgageImg.source = ShopData.isSeized(shop) ? 'FOtherView_NoMortgage_png' : 'FOtherView_Mortgage_png';
    this.DefandBtn.visible = Boolean(RobbedData.GetSelfRobbedData(shop.building_id));
    this.PopulationBtn.visible = Boolean(RobbedData.GetOtherRobbedDataWithType(shop.building_type, shop.map_type));
    for (const button of [this.DefandBtn, this.PopulationBtn]) this.pulse(button, button.visible);

    const isClosed = ShopData.isSealUp(shop.building_id);
    this.m_gpLimit.visible = this.m_imgClosure.visible = isClosed;
    if (!isClosed) return;
    const post = NetArgDecoder.OfficialHandler([String(shop.official_id)]);
    this.m_lblLimit.text = rich(TEXT.closedBy, markup(post), '', shop.official_nick ?? '');
  }
}

function offer(button: ComButton, caption: number, visible: boolean, gray = false): void {
  Object.assign(button, { text: text(caption), visible, gray });
}

function showDetails(topic: DetailsTopic): void {
  lumo.ShopDetailsPanel.scrollHeight = topic;
  lumo.UpManager.currentTagPanal?.selectTab(TAB.details);
}
