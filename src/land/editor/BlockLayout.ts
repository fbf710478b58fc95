/*
 * Lets the player pick a building from tabbed lists, read its facts, try it out on the block and
 * send the request to build it. Opening makes the board and the decorator, reads what stands on
 * the block and then fills the tabs and the shelf. A tapped offer goes from listViewClick through
 * choose and chooseSize to shopBuild, which puts a trial sprite on the board, and confirming reads
 * that sprite back from the board. Type, size, kind and money of the choice are kept in fields
 * between these steps. Closing gives the hidden bars back.
 */
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { RoleDot } from '../../core/RoleDot.ts';
import { Config, type Row } from '../../core/tables/Config.ts';
import { notify, rich, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { List } from '../../engine/kit/List.ts';
import type { TabBar } from '../../engine/kit/TabBar.ts';
import { Ease } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import type { MapBuilding } from '../../map/blocks/MapBuilding.ts';
import type { CreateBuildings } from '../../map/buildings/CreateBuildings.ts';
import type { GResShopCompeteInfo, Shop } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { YTabBar } from '../../ui/controls/YTabBar.ts';
import { BasePanel, type GuideStep } from '../../ui/panel/BasePanel.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import { whichBuilding } from '../block/places.ts';
import type { LayoutWish } from '../SceneOperCommand.ts';
import { BlockBoard } from './BlockBoard.ts';
import { type BlockCheckMark, BlockRadioItem, IBlockCheckMark } from './BlockCheckMark.ts';
import type { BuildingFactsCard } from './BuildingFactsCard.ts';
import type { BuildingShelf } from './BuildingShelf.ts';
import {
  competes,
  type EditorTab,
  expansionOffers,
  lockOf,
  type Offer,
  offersOf,
  sizeLike,
  tabsFor,
} from './catalogue.ts';
import { EXPANSION_CARD } from './costs.ts';
import { Decorator } from './Decorator.ts';
import * as facts from './facts.ts';
import { guideTarget } from './guideTarget.ts';
import { offerWayOut } from './permits.ts';
import { environmentPrice, officialObstacle } from './prices.ts';
import { SceneOperInfo } from './SceneOperInfo.ts';
import type { ShopEnvAddItem } from './ShopEnvAddItem.ts';

type Size = Row<'BuildingSize'>;

const TEXT = {
  noSpot: 599999,
  illegalSpot: 599998,
  useless: 599950,
  competing: 599837,
  sizeLocked: 599847,
  /** Plus the size's id. */
  sizeName: 505000,
  industries: ['420161', '420162', '420163', '420164'],
  staffFull: 599833,
  toCompany: 599834,
  tooFewStaff: 599835,
  toHiring: 599836,
  wrongPost: 741663,
  wrongMap: 741665,
  buyCards: 711206,
  cardName: 900000 + EXPANSION_CARD,
  notOnSale: 730123,
  clearsBlock: 508772,
  expandAnyway: 508773,
  notice: 720153,
  go: 720255,
} as const;

/**
 * No tab gets wider than the first figure, and the tabs together share the second.
 */
const TAB_WIDTH = { usual: 175, bar: 725 };
/**
 * Compared with size ids: an enlarged shop is offered nothing above this one, even if the tables
 * hold larger sizes for its type.
 */
const LARGEST_EXPANSION = 3;
const FAINT = 0.5;

/**
 * The editor of one block. It builds on an empty block, decorates one that is built on, or enlarges a shop; which of
 * the three is settled when it opens.
 */
export class BlockLayout extends BasePanel<LayoutWish | undefined> {
  declare grpTop: Group;
  declare imgReturn: Image;
  declare grpGuide: Group;
  declare lblGuide: Label;
  declare card: BuildingFactsCard;
  declare grpDock: Group;
  declare imgHead: Image;
  declare grpEnvironment: Group;
  declare envItem: ShopEnvAddItem;
  declare imgRemove: ComButton;
  declare grpOneKey: Group;
  declare OneKeyEnv: ComButton;
  declare OneKeyEnvEff: Image;
  declare grpSize: Group;
  declare grpShop: Group;
  declare imgCancel: Image;
  declare imgConfirm: Image;
  declare grp_expand: Group;
  declare lblSizeNow: Label;
  declare grp_expandSize: Group;
  declare img_expandCf: ComButton;
  declare TabList: YTabBar;
  declare tabIndustry: TabBar;
  declare shelf: BuildingShelf;

  /**
   * Stays undefined when onCreate finds no vertex for the block, which is why resize and
   * returnClick test it before use.
   */
  board!: BlockBoard;
  decorator!: Decorator;
  m_pCreateBuildType = BuildingType.Shop;
  /** The chosen type, 0 for none. */
  m_pShopId = 0;
  /**
   * Survives forgetChoice, which clears the type and leaves this alone.
   */
  m_pSizeId = 1;
  /**
   * Follows the open tab, and is replaced by the item's own money when an environment item is
   * chosen.
   */
  m_pBuildMoneyType: number = MoneyTypeConfig.MTC_CASH;
  /** The block has its shop or public building, and is only decorated. */
  m_pisSpecialBuilded = false;
  /** The type of the block's shop, 0 for none. */
  m_pBuildShopType = 0;
  /** The cards that the chosen size costs. */
  expendCost = 0;
  /**
   * Set by returnClick, which can be reached twice on one closing: from Layout_Return and again
   * from onDestroy.
   */
  m_pIsClosed = false;
  /** The shop that is being enlarged, as it was before: the news of its new size may precede the answer. */
  private readonly shopData: Shop | null;
  /**
   * Taken when the panel is made, so assigning another tile to the model later does not turn this
   * editor to a different block.
   */
  readonly tile = lumo.SceneOperModel.tileGid;
  /** The guide goes on even after a competing type was chosen. */
  private readonly m_pIsExpand: boolean;
  /** The map below is what the player builds on. */
  override readonly leavesDaylight = true;
  /**
   * Must keep the order of TabList's data, because the open tab is looked up here by the selected
   * index.
   */
  private tabs: readonly EditorTab[] = [];
  private sizeButtons: BlockCheckMark[] = [];

  /**
   * Two separate switches come in with the wish. Enlarging needs both isExpand and shopData, and
   * without the shop the editor opens as an ordinary one. The field expand merely decides whether
   * the guide resumes after the question about a competing type. The copy of the shop is shallow.
   */
  constructor(wish?: LayoutWish) {
    super(wish);
    this.shopData = wish?.isExpand && wish.shopData ? { ...wish.shopData } : null;
    this.m_pIsExpand = Boolean(wish?.expand);
    this.initApp('sceneOper/BlockLayoutSkin');
  }

  get isExpand(): boolean {
    return this.shopData !== null;
  }

  /**
   * Looked up in BlockData at each use, so it follows the records once an answer has changed them.
   * A block without a record counts as empty.
   */
  get buildings(): readonly MapBuilding[] {
    return lumo.BlockData.getBlockData(this.tile)?.buildings ?? [];
  }

  get standingTypes(): number[] {
    return this.buildings.map((building) => building.building_type);
  }

  /**
   * Duplicates count one by one: with standing types 5, 5 and 7 the number for 5 is 2.
   */
  GetBuildingNum(type: number): number {
    return this.standingTypes.filter((one) => one === type).length;
  }

  private get tab(): EditorTab {
    return this.tabs[this.TabList.selectedIndex];
  }

  // ── Opening and closing ────────────────────────────────────────────────────────────────────────────────────────

  override mediator() {
    return new lumo.SceneOperMediator(this);
  }

  /**
   * The order of the steps matters. The wiring picks up the decorator, so that has to exist first,
   * and showTabs chooses its tabs by m_pisSpecialBuilded, which showBuilds works out.
   */
  override onCreate(): void {
    super.onCreate();
    const vertex = lumo.BlockData.vertexOf(this.tile);
    if (!vertex) {
      // The block lies outside what the map has laid out.
      lumo.MessageTip.AddMessageInfo2Tag('editor.outOfView');
      lumo.UpManager.dismiss(this);
      return;
    }
    SceneOperInfo.initBit();
    // Index 0 puts the board beneath the panel's other children, so head, dock and card stay on
    // top of it.
    this.board = this.addChildAt(new BlockBoard(vertex), 0);
    // A refused move redraws the block from its record, which puts the dragged sprite back where
    // it stood.
    this.board.onMove = (sprite) =>
      lumo.SceneOperModel.BuildingMoveReq(this.tile, sprite).for(this, { failed: () => this.showBuilds() });
    this.decorator = new Decorator(this);
    showSurroundings(false);
    this.resize();
    this.wire();
    this.showBuilds();
    this.decorator.handleEnvAddItem();
    this.showTabs();
    // Also true while a shop is being enlarged, because showBuilds then works with an empty list.
    if (!this.m_pisSpecialBuilded) {
      lumo.CompeteModel.getBlockCompetition(this.tile).for(this, {
        shows: (answer) => this.UpdateCompetitionInfo(answer),
      });
    }
    for (const news of [lumo.BagCommand.REFRESH_LIST, lumo.MenuCommand.UPDATEINFO]) this.hear(news, this.showMeans);
    // The wished type is searched among the shelf's offers, so this has to follow showTabs, which
    // fills them.
    this.later(this.chooseWished);
    this.ExecuteOpenAnim();
  }

  private wire(): void {
    const { decorator, shelf } = this;
    /** The fill works the list itself, and is not to be disturbed. */
    const calmly = (act: () => void) => () => decorator.isOneKeyBuilding || act();
    const spring = { spring: true };
    this.tap(
      this.imgReturn,
      calmly(() => this.Layout_Return()),
      spring,
    );
    this.tap(
      this.imgConfirm,
      calmly(() => this.buildingAdd()),
      spring,
    );
    this.tap(
      this.imgCancel,
      calmly(() => this.cancelBuild()),
      spring,
    );
    this.tap(this.imgRemove, () => decorator.removeAll());
    this.tap(this.OneKeyEnv, () => decorator.oneKeyEnvClick());
    this.tap(this.img_expandCf, this.clickExpand);
    // A tap on the help icon is left out, or the same tap that opens the tip would close it again
    // here.
    this.listen(this, TouchEvent.TAP, ({ target }) => target === this.card.imgHelp || this.card.hideHelp());

    for (const bar of [this.TabList, this.tabIndustry]) {
      // Cancelling the CHANGING event keeps the old tab selected. While a shop is enlarged, or the
      // fill is running, neither bar may switch.
      this.listen(
        bar,
        List.CHANGING,
        (event) => (this.isExpand || decorator.isOneKeyBuilding) && event.preventDefault(),
      );
    }
    this.listen(this.TabList, List.CHANGE, this.switchTab);
    this.listen(this.tabIndustry, List.CHANGE, () => shelf.setCurrIndex(this.tabIndustry.selectedIndex, false));
    shelf.onChoose = (offer) => decorator.isOneKeyBuilding || this.listViewClick(offer);
    // Keeps the industry tab in step with a swiped shelf and remembers the page in the model, from
    // where selectTab takes it again. On the other tabs, and when enlarging, pages do not stand
    // for industries, so they must not overwrite the remembered one.
    shelf.onPage = (page) => {
      if (this.tab.kind !== BuildingType.Shop || this.isExpand) return;
      lumo.SceneOperModel.BlockLayoutShopPage = this.tabIndustry.selectedIndex = page;
    };
  }

  private ExecuteOpenAnim(): void {
    const { imgReturn, imgHead, grpDock, grpGuide } = this;
    // The resting position has to be read before the button is shifted up by 200, since the tween
    // leads back to it.
    const { y } = imgReturn;
    imgReturn.y = y - 200;
    this.tween(imgReturn).to({ y }, 200);
    Object.assign(grpDock, { bottom: -grpDock.height, alpha: 0 });
    // The head comes with its words.
    grpGuide.alpha = imgHead.alpha = 0;
    this.tween(imgHead).to({ alpha: 1 }, 100);
    // The dock starts one full height below its place: at a height of 300 it slides from bottom
    // -300 to 0. The guide waits for the end, when its targets have stopped moving.
    this.tween(grpDock)
      .to({ bottom: 0, alpha: 1 }, 100, Ease.sineOut)
      .call(() => {
        grpGuide.alpha = 1;
        this.showGuide();
      });
  }

  /**
   * The shop to be enlarged goes before a recommended type. A type that the open tab does not
   * offer is passed over without a message. The choice runs through listViewClick, so locks and
   * the question about competing types apply as they do to a tap.
   */
  private chooseWished(): void {
    const type = this.shopData?.building_type ?? this.viewData?.recommend;
    const offer = this.shelf.offers.find((one) => one.type === type);
    if (!offer) return;
    this.shelf.reveal(offer.type);
    this.listViewClick(offer);
  }

  /** On a low screen head and dock shrink, and leave the block its room. */
  override resize(): void {
    const { stageWidth, stageHeight, screenScale } = lumo.ApplicationMediator.app();
    const { notch } = lumo.AppConfig;
    this.width = stageWidth;
    this.height = stageHeight - notch;
    this.imgHead.top = -notch;
    for (const part of [this.grpTop, this.grpDock]) {
      // The width is divided by the scale so that the shrunk part still spans the stage: 750 at a
      // scale of 0.8 gives 937.5, which is drawn 750 wide.
      Object.assign(part, { width: stageWidth / screenScale, scaleX: screenScale, scaleY: screenScale });
    }
    lumo.UpManager.setPanelPosition(this);
    // Redraws in the mode that is on now, big or not. Before the board exists, or after it was
    // closed, there is nothing to draw.
    if (this.board && !this.m_pIsClosed) this.board.drawToMap(this.board.isBig);
  }

  override onrefresh(): void {
    this.showGuide();
  }

  Layout_Return(_hasBuilt = false): void {
    this.returnClick();
    lumo.UpManager.dismiss(this);
  }

  /**
   * Undoes what onCreate did to the surroundings, and does so once. If onCreate gave up for want
   * of a vertex there is no board, and the bars were not hidden yet, so nothing needs undoing.
   */
  private returnClick(): void {
    if (this.m_pIsClosed || !this.board) return;
    this.m_pIsClosed = true;
    this.board.close();
    // The facts card reads the wealth of the area from here, and the next block must not be judged
    // by this one's figure.
    lumo.CompeteModel.CompeteData = null;
    showSurroundings(true);
  }

  /**
   * Covers a panel that is taken away without Layout_Return; after a normal return the call does
   * nothing.
   */
  override onDestroy(): void {
    this.returnClick();
    super.onDestroy();
  }

  /** What stands on the block, as its record has it. A shop that is enlarged has the block to itself. */
  showBuilds(): void {
    const buildings = this.isExpand ? [] : this.buildings;
    // Gives the type of the first building of that kind, or 0 if none stands here.
    const first = (kind: BuildingType): number =>
      buildings.find((one) => lumo.ConfigBuildingShop.GetShopType(one.building_type) === kind)?.building_type ?? 0;
    this.m_pBuildShopType = first(BuildingType.Shop);
    // A public building also makes the block special but leaves m_pBuildShopType at 0, so
    // selectTab keeps the environment group hidden for it.
    this.m_pisSpecialBuilded = Boolean(this.m_pBuildShopType || first(BuildingType.Public));
    this.board.showBuilds(buildings);
    this.board.fadeShops(FAINT);
  }

  // ── Tabs ───────────────────────────────────────────────────────────────────────────────────────────────────────

  private showTabs(): void {
    const { TabList, tabIndustry } = this;
    this.tabs = tabsFor(this.m_pisSpecialBuilded);
    TabList.dataSource = this.tabs.map(({ title }, index) => ({
      title: text(title),
      enabled: !this.isExpand || !index,
    }));
    // With four tabs the share is 725 / 4 = 181.25, so the usual 175 holds; with five it is 145.
    // The gap is then taken off, because it lies between the tabs and belongs to the bar's width
    // too.
    TabList.tabWidth = Math.min(TAB_WIDTH.usual, TAB_WIDTH.bar / this.tabs.length) - TabList.gap;
    tabIndustry.dataSource = TEXT.industries.map((key) => text(key));
    TabList.selectedIndex = tabIndustry.selectedIndex = 0;
    this.selectTab();
  }

  /**
   * Clears up after the old tab before the new one is shown: the big grid, the choice, the trial
   * sprite and whatever the board takes back. If a sprite still stands wrongly after that, the
   * block is redrawn from its record. selectTab comes last because showBuilds may change the flags
   * that it reads.
   */
  private switchTab(): void {
    const { board } = this;
    if (board.isBig) board.drawToMap();
    this.forgetChoice();
    board.discard();
    board.takeBack();
    if (board.m_pBuildLists.some((sprite) => !sprite.isRight)) this.showBuilds();
    this.selectTab();
  }

  private selectTab(): void {
    const { kind, hint, money } = this.tab;
    const { shopData, decorator } = this;
    const isShops = kind === BuildingType.Shop;
    this.m_pCreateBuildType = kind;
    this.m_pBuildMoneyType = money;
    this.lblGuide.text = text(hint);
    // The shop that is enlarged stands first, so the pages are no longer those of the industries.
    this.tabIndustry.visible = isShops && !shopData;
    this.grpEnvironment.visible = this.m_pBuildShopType > 0;
    this.imgRemove.visible = kind === BuildingType.Official && decorator.hasItems;
    if (this.m_pisSpecialBuilded) decorator.showTab(kind);
    // When enlarging, the shelf is built around the type of that one shop; otherwise it follows
    // the tab's kind and the shop that already stands here.
    const offers = shopData ? expansionOffers(shopData.building_type) : offersOf(kind, this.m_pBuildShopType);
    // The remembered page serves just the shop tab of a new building; the other lists open at
    // their first page.
    this.shelf.show(offers, isShops && !shopData ? lumo.SceneOperModel.BlockLayoutShopPage : 0, isShops);
    lumo.TaskGuide.hideArrow();
    this.showGuide();
  }

  private UpdateCompetitionInfo(answer: GResShopCompeteInfo): void {
    const { CompeteModel } = lumo;
    // Must be set before the card is refreshed below, because the card takes the wealth from it.
    CompeteModel.CompeteData = answer;
    // Turns the list into a lookup by type: shops of types 12, 15 and 12 become { 12: 1, 15: 1 }.
    CompeteModel.CompeteType = Object.fromEntries(answer.shop_infos.map((shop) => [shop.building_type, 1]));
    for (const row of this.shelf.rows) row.setCompete();
    this.card.refreshedHelpTip();
    // The arrow may rest on a type that has turned out to compete.
    this.showGuide();
  }

  // ── Choosing ───────────────────────────────────────────────────────────────────────────────────────────────────

  listViewClick(offer: Offer): void {
    // While enlarging, a grey offer is ignored without a word. Otherwise grey is answered before
    // any lock, and a lock gives its own reason.
    if (offer.isGray && this.isExpand) return;
    const refusal = offer.isGray ? rich(TEXT.useless) : lockOf(offer)?.reason;
    if (refusal !== undefined) {
      lumo.MessageTip.AddMessageError(refusal);
      return;
    }
    const isNewShop = offer.kind === BuildingType.Shop && !this.isExpand;
    if (isNewShop) lumo.DotUtils.sendTPBuildShopDot(RoleDot.D_BTN_SHOP_C);
    if (isNewShop && competes(offer.type)) {
      // Nothing has been changed at this point, so a player who declines keeps the earlier choice
      // and its trial sprite.
      lumo.UpManager.dialog(rich(TEXT.competing), (ok) => {
        if (ok) this.choose(offer);
        if (this.m_pIsExpand) this.showGuide();
      });
      return;
    }
    this.choose(offer);
    this.showGuide();
  }

  private choose({ kind, type }: Offer): void {
    // Worked out before the fields below are overwritten, since sizeLike needs the type and size
    // chosen before. An enlarged shop starts with the next size: from 1 it proposes 2.
    const sizeId = this.shopData
      ? this.shopData.scale_size + 1
      : sizeLike({ type: this.m_pShopId, sizeId: this.m_pSizeId }, type);
    this.board.discard();
    this.m_pCreateBuildType = kind;
    this.m_pShopId = type;
    this.shelf.select(type);
    // The buttons must be there before chooseSize runs, because it sets their states and places a
    // shop only if one of them is down.
    if (kind === BuildingType.Shop) this.offerSizes();
    if (kind === BuildingType.Environment) this.m_pBuildMoneyType = environmentPrice(type)?.money ?? 0;
    this.chooseSize(sizeId);
    // Comes after chooseSize, which has put the item's sprite on the board by then.
    if (kind === BuildingType.Environment) this.decorator.enqueue();
  }

  /** Tells of the chosen building in that size, and places it unless the size is still closed. */
  private chooseSize(sizeId: number): void {
    const { m_pCreateBuildType: kind, board } = this;
    this.m_pSizeId = sizeId;
    this.card.hideHelp();
    const size = this.showFacts();
    // Without a table row or facts there is nothing to place, so the choice is dropped again.
    if (!size) {
      this.forgetChoice();
      return;
    }
    const isShop = kind === BuildingType.Shop;
    this.grpGuide.visible = this.imgRemove.visible = false;
    this.grpSize.visible = !this.isExpand;
    this.grpShop.visible = isShop && !this.isExpand;
    this.grp_expand.visible = this.isExpand;
    for (const button of this.sizeButtons) {
      // Closed goes before chosen. At company level 5, with sizes 1 to 3 needing levels 1, 3 and
      // 8, choosing size 2 gives up, down, disabled; choosing size 3 gives up, up, disabled.
      button.currentState = !button.isOpen ? 'disabled' : button.sizeId === sizeId ? 'down' : 'up';
    }
    // With no button down the chosen size is closed: its facts stay on show but no sprite is
    // placed. The test is for shops alone, because the buttons of an earlier shop remain in the
    // list when another kind is chosen.
    if (isShop && !this.sizeButtons.some((button) => button.currentState === 'down')) return;
    const isBig = SceneOperInfo.GetBuildingIsNeedGroup(size.SizeWidth, size.SizeHeight);
    // The map is redrawn when the mode really changes, not at each choice.
    if (isBig !== board.isBig) board.drawToMap(isBig);
    this.shopBuild();
  }

  /** What can be paid, and which drawings there are. */
  private showMeans(): void {
    this.showFacts();
    for (const row of this.shelf.rows) row.ItemOnView();
  }

  /** Of the chosen building; null where the tables have none. */
  private showFacts(): Size | null {
    const size = lumo.ConfigBuildingSize.GetConfigByKey(this.m_pShopId, this.m_pSizeId);
    const told = size && this.factsOf(size);
    if (!told) return null;
    const isNewShop = this.m_pCreateBuildType === BuildingType.Shop && !this.isExpand;
    // For anything but a new shop the card gets null, which hides its help icon and keeps the
    // first line in the plain colour.
    this.card.show(told, isNewShop ? (Config.BuildingShop[size.Type]?.Cpi ?? null) : null);
    return size;
  }

  private factsOf(size: Size): facts.Facts | null {
    if (this.shopData) {
      const told = facts.expansionFacts(this.shopData, size);
      // Remembered for clickExpand, which compares it with the cards in the bag. It is renewed
      // whenever the facts are shown, and is 0 where there are none.
      this.expendCost = told?.cards ?? 0;
      return told;
    }
    switch (this.m_pCreateBuildType) {
      case BuildingType.Shop:
        return facts.shopFacts(size);
      case BuildingType.Official:
        return facts.officialFacts(size);
      case BuildingType.CompanyBuilding:
        return facts.companyFacts(size);
      case BuildingType.Environment:
        return facts.environmentFacts(size, this.standingTypes);
      default:
        return facts.publicFacts(size);
    }
  }

  private shopBuild(): void {
    const { isRight } = this.board.place(this.m_pCreateBuildType, this.m_pShopId, this.m_pSizeId, this.isExpand);
    // Enlarging reports a bad spot when it is confirmed, in clickExpand, and the automatic fill
    // would otherwise raise this message by itself.
    if (!isRight && !this.isExpand && !this.decorator.isOneKeyBuilding)
      lumo.MessageTip.AddMessageError2Tag(TEXT.noSpot);
    // Whoever has chosen mostly buys.
    if (this.m_pCreateBuildType !== BuildingType.Environment) lumo.BuildingEffect.prepare(this.board.isBig);
  }

  /** A button for each size of the chosen shop; when it is enlarged, for those that it can grow to. */
  private offerSizes(): void {
    const now = this.shopData?.scale_size;
    const all = lumo.ConfigBuildingSize.GetConfigByShopId(this.m_pShopId);
    // A shop of size 1 gets buttons for 2 and 3, one of size 2 for 3 alone, and one of size 3 for
    // none. A new shop gets the full list.
    const sizes = now ? all.filter(({ SizeId }) => SizeId > now && SizeId <= LARGEST_EXPANSION) : all;
    const row = now ? this.grp_expandSize : this.grpShop;
    if (now) this.lblSizeNow.text = text(TEXT.sizeName + now);
    row.removeChildren();
    this.sizeButtons = sizes.map((size, n) => {
      const button = row.addChild(new BlockRadioItem());
      button.size = size;
      button.text = text(TEXT.sizeName + size.SizeId);
      // The last place is tested first: three sizes give START, CENTER, END, while a single one
      // gives END.
      button.state = n === sizes.length - 1 ? IBlockCheckMark.END : n ? IBlockCheckMark.CENTER : IBlockCheckMark.START;
      // In the business competition the company's level does not close a size.
      button.needCompanyLv = lumo.SceneData.inBcMap ? 0 : size.NeedCompanyLevel;
      button.callback = () => this.shopSizeClick(button);
      return button;
    });
  }

  /**
   * The player gets the needed level as a message for a closed size, and the choice stays as it
   * was.
   */
  private shopSizeClick({ isOpen, needCompanyLv, sizeId }: BlockCheckMark): void {
    if (isOpen) this.chooseSize(sizeId);
    else lumo.MessageTip.AddMessageInfo(rich(TEXT.sizeLocked, needCompanyLv));
  }

  cancelBuild(): void {
    // On a block that is already built on, the decorator takes its items back; elsewhere there is
    // just the trial sprite to drop.
    const { board } = this;
    this.forgetChoice();
    if (this.m_pisSpecialBuilded) this.decorator.takeBack();
    else board.discard();
    this.showGuide();
  }

  /**
   * Resets the choice and the parts of the panel that belong to it, but leaves the sprite on the
   * board: cancelBuild and switchTab see to that themselves.
   */
  private forgetChoice(): void {
    this.m_pShopId = 0;
    this.decorator.stopWobble();
    this.grpGuide.visible = true;
    this.card.visible = this.grpSize.visible = this.grpShop.visible = this.grp_expand.visible = false;
    this.shelf.select(0);
    this.board.letStandingMove(true);
  }

  // ── Confirming ─────────────────────────────────────────────────────────────────────────────────────────────────

  private buildingAdd(): void {
    const sprite = this.board.m_pCreateBuilds;
    this.decorator.stopWobble();
    // Here the block is merely decorated, so the decorator does the confirming and the checks
    // below do not apply.
    if (this.m_pisSpecialBuilded) {
      this.decorator.confirm();
      return;
    }
    // Staff comes first, then the office, then the spot, so the player hears of one obstacle at a
    // time.
    if (this.m_pCreateBuildType === BuildingType.Shop && !this.hasStaff()) return;
    if (sprite?.createBuildType === BuildingType.Official && !holdsOffice(sprite)) return;
    // Also catches the case of no sprite at all, as when nothing is chosen or the chosen size is
    // closed.
    if (!sprite?.isRight) {
      lumo.MessageTip.AddMessageError2Tag(TEXT.illegalSpot);
      return;
    }
    lumo.DotUtils.sendTPBuildShopDot(RoleDot.D_BTN_BUILD_SHOP);
    lumo.SceneOperModel.BuildingAddReq(this.tile, sprite, this.m_pBuildMoneyType);
  }

  /** A new shop needs idle hands; without them the player is shown where to find some. */
  private hasStaff(): boolean {
    const { StaffData } = lumo;
    // A size without a table row counts as needing nobody, and the spot check in buildingAdd then
    // stops the order.
    const needed = lumo.ConfigBuildingSize.GetConfigByKey(this.m_pShopId, this.m_pSizeId)?.NeedFreeStaff ?? 0;
    if (lumo.SceneData.inBcMap || StaffData.GetIdleStaffNum() >= needed) return true;
    // A positive count leads the player to hiring; at 0 there is no room for more people, and the
    // way leads to the company instead.
    if (StaffData.GetLoseStaffMaxCount() > 0) {
      offerWayOut(rich(TEXT.tooFewStaff), () => notify(lumo.StaffCommand.STAFF_HIRE), text(TEXT.toHiring));
    } else {
      offerWayOut(rich(TEXT.staffFull), () => notify(lumo.CompanyCommand.COMPANY), text(TEXT.toCompany));
    }
    return false;
  }

  private clickExpand(): void {
    const { shopData, m_pSizeId: sizeId } = this;
    const sprite = this.board.m_pCreateBuilds;
    const button = this.sizeButtons.find((one) => one.sizeId === sizeId);
    if (!shopData || !button) return;
    // chooseSize places no sprite for a closed size, so the button's own answer tells which level
    // is missing.
    if (!sprite) this.shopSizeClick(button);
    else if (lumo.BagData.GetNum(EXPANSION_CARD) < this.expendCost) this.offerCards();
    else if (sprite.colourMatrix) lumo.MessageTip.AddMessageError2Tag(TEXT.illegalSpot);
    else {
      const send = (): unknown => lumo.SceneOperModel.GReqShopExpand(sizeId, shopData, sprite);
      // The shop itself is one of the buildings in the record, so more than one means that
      // something else stands there too. The board does not show it while enlarging, hence the
      // question.
      if (this.buildings.length > 1)
        lumo.UpManager.ask(rich(TEXT.clearsBlock, whichBuilding(shopData)), text(TEXT.expandAnyway), send);
      else send();
    }
  }

  private offerCards(): void {
    // Asked first, so that the player is not sent to the mall for a card that it does not sell.
    if (!lumo.MallData.canBuy(EXPANSION_CARD)) {
      lumo.MessageTip.AddMessageError2Tag(TEXT.notOnSale);
      return;
    }
    const toMall = (): void => notify(lumo.MallCommand.MALL_BUYTOOL, { id: EXPANSION_CARD });
    lumo.UpManager.offer(rich(TEXT.buyCards, text(TEXT.cardName)), text(TEXT.go), toMall, text(TEXT.notice));
  }

  // ── The tutorial ───────────────────────────────────────────────────────────────────────────────────────────────

  showGuide(): void {
    this.showGuideWithType(lumo.GuideUI.BlockLayout);
  }

  override getGuideNode(step: GuideStep): DisplayObject | null {
    return guideTarget(this, step);
  }
}

/** The bars, and the town's black market, make way for the editor. */
function showSurroundings(visible: boolean): void {
  const map = lumo.Utils.getMapObject();
  if (map instanceof lumo.TownMap) map.setBlackMarketVisible(visible);
  // In the business competition the menu bar stays hidden even when the editor closes, while the
  // tool bar comes back on either map.
  notify(lumo.MenuCommand.SetMenuToolBarVisible, visible && !lumo.SceneData.inBcMap);
  notify(lumo.ToolBarCommand.SetToolBarVisible, visible);
}

/**
 * True when officialObstacle finds nothing in the way; a wrong map or a missing post is told to
 * the player here, so the caller can simply stop.
 */
function holdsOffice({ buildType }: CreateBuildings): boolean {
  const obstacle = officialObstacle(buildType);
  if (obstacle === 'map') lumo.MessageTip.AddMessageInfo2Tag(TEXT.wrongMap);
  if (obstacle === 'post') {
    const post = Number(Config.OfficialPrivilegeBuilding[buildType]?.NeedOfficial);
    lumo.MessageTip.AddMessageError(rich(TEXT.wrongPost, lumo.ConfigOfficial.postName(post)));
  }
  return obstacle === null;
}
