/*
 * Builds the control steps of guides as rows for the guide table. Small makers turn a button, a
 * map place or a panel into a step without numbers, and the caller's fields are spread last so
 * that they replace the defaults. A class method joins such steps into a list and passes it to
 * `add`, which gives them the guide's id and consecutive step numbers and pushes them to
 * `lumo.GuideCfg.CsvConfig`. That array must exist by then, or the rows go nowhere. Conditions in
 * `If` are stored here as text and not evaluated, so a step that will not apply still takes a
 * number.
 */
import type { Point } from '../../../engine/geometry.ts';
import { lumo } from '../../../lumo.ts';
import { ArrowPos, GuideType, GuideUI, NodeType } from '../guideTypes.ts';
import type { GuideRow, MapKey } from './rows.ts';

/**
 * A step that belongs to no guide yet. `add` supplies `Id` and `Step`, so the same step can stand
 * at different places in several guides.
 */
type Step = Omit<GuideRow, 'Id' | 'Step'>;
/**
 * Fields laid over a maker's defaults: `status('grpVip', { ArrowPos: TOP })` would carry TOP in
 * place of the default BOTTOM.
 */
type More = Partial<Step>;

const { TOP, BOTTOM, LEFT, RIGHT } = ArrowPos;
/**
 * Ids for the `npc` member of a `MapKey`, which the landmark steps put into their key.
 */
const LANDMARK = { bank: 3001, stocks: 3002, trade: 3004, square: 3007, charity: 3011, bourse: 3015 };
/**
 * Has to stand above the class, because `LAND_LEFT_OFFSET` reads it while the class is being
 * defined. A const further down would throw there.
 */
const LAND_OFFSET = 60;
const TOWN_HALL = 2001;

const LISTED: More = { NodeType: NodeType.List };
const KEPT: More = { IsKeep: true };
const FORCED: More = { GuideForce: true };
/**
 * Holds up to and including company level 5: the table test has it true at 5 and false at 6. The
 * bound of `isLow3Level` is different, as that one already fails at 3.
 */
const UP_TO_5: More = { If: 'isLow5Level' };
const THAT_SHOP: More = { If: 'isTheShop' };

const tool = (Key: string, more?: More): Step => ({ Type: GuideType.Tool, Key, ...more });
const status = (Key: string, more?: More): Step => ({ Type: GuideType.Status, Key, ArrowPos: BOTTOM, ...more });
const map = (Key: MapKey, more?: More): Step => ({ Type: GuideType.Map, Key, ...more });
/**
 * With a tile in `Param`, such as x 1, y 6 for guide 2001, the step proposes one plot. Without it
 * the key gives just the kind of plot.
 */
const land = (block: MapKey['block'], more?: More): Step =>
  map({ block }, { ArrowPos: BOTTOM, offsetY: LAND_OFFSET, ...more });
const landmark = (npc: number, more?: More): Step => map({ npc }, { offsetY: -100, ...more });
/** The panel chooses the control. */
const panel = (ui: GuideUI, more?: More): Step => ({ Type: GuideType.Panel, GuideUI: ui, ...more });
const member = (ui: GuideUI, Key: string, more?: More): Step => panel(ui, { Key, ...more });
const tab = (ui: GuideUI, Param: number, more?: More): Step => ({
  Type: GuideType.PopTab,
  GuideUI: ui,
  Param,
  ...more,
});
/**
 * Stands last in the lists that use it, since `After` makes it the step that a completed task
 * jumps to.
 */
const close = (more?: More): Step => ({ Type: GuideType.PopClose, After: true, ArrowPos: BOTTOM, ...more });
/** Whoever chooses another tab is led back to this one. */
const onTab = (TabParam: number): More => ({ TabBack: true, TabParam });
/**
 * Spreading the empty list adds nothing, so the steps behind an omitted stretch move up and the
 * numbers keep no gap. The step arguments are built even when they are not wanted, so they must be
 * free of side effects.
 */
const only = (wanted: boolean, ...steps: Step[]): Step[] => (wanted ? steps : []);

/** Numbers the steps on from the first, and answers the next free number. */
function add(Id: number, first: number, steps: Step[]): number {
  // `Id` and `Step` come after the spread, so nothing in a step can override them. Three steps
  // from 50 on become 50, 51 and 52, and the answer is 53; an empty list answers `first`
  // unchanged.
  GuideStepMaker.pushCondig(steps.map((step, i) => ({ ...step, Id, Step: first + i })));
  return first + steps.length;
}

/** One method for each kind of guide: it adds that kind's steps to the table, for a guide and from a step on. */
export class GuideStepMaker {
  static readonly LAND_LEFT_OFFSET = LAND_OFFSET;

  /**
   * Stores the row objects themselves, in the order given. Rows are written into later, so one
   * object must not serve two places; `add` makes a fresh one for each step.
   */
  static pushCondig(rows: GuideRow[]): void {
    lumo.GuideCfg.CsvConfig?.push(...rows);
  }

  // ── Main screen ────────────────────────────────────────────────────────────────────────────────────────────────

  static mainUIBtn(id: number, first: number, button: string, side = TOP): void {
    add(id, first, [tool(button, { ArrowPos: side })]);
  }

  static taskMainView(id: number, first: number): void {
    add(id, first, [panel(GuideUI.TaskMainView)]);
  }

  static taskInvestView(id: number, first: number): void {
    add(id, first, [member(GuideUI.TaskInvestView, 'AcceptBtn', { ArrowPos: RIGHT })]);
  }

  /**
   * Answers the next free number so that a caller can carry on behind it. With section 0 there is
   * the button alone and 50 leads to 51; with another section the list entry follows and 50 leads
   * to 52.
   */
  static businessBtn(id: number, first: number, section: number, name = ''): number {
    return add(id, first, [
      tool('BusinessBtn', { ArrowPos: RIGHT }),
      ...only(section !== 0, panel(GuideUI.BusinessView, { ...LISTED, Key: section, Param: name })),
    ]);
  }

  static npcBuild(id: number, first: number, npcType: number): void {
    add(id, first, [landmark(npcType)]);
  }

  static incomeView(id: number, first: number): void {
    add(id, first, [status('cptPreIncome', { offsetX: 105 })]);
  }

  static concernBtn(id: number, first: number): void {
    add(id, first, [status('ConcernBtn')]);
  }

  /**
   * With `full` the guide goes on from the button into the activity centre and its fund: guide
   * 49001 has steps 50 to 52, guide 49000 has 50 alone.
   */
  static ventureFunc(id: number, first: number, full = false): void {
    add(id, first, [
      { Type: GuideType.ActBtn, GuideUI: GuideUI.ActBtn, Param: 'ActBtn', ArrowPos: BOTTOM },
      ...only(
        full,
        panel(GuideUI.ActivityCenter, { ...LISTED, Param: 2, ArrowPos: BOTTOM }),
        member(GuideUI.ActivityFund, 'Btn_Sure'),
      ),
    ]);
  }

  // ── Staff ──────────────────────────────────────────────────────────────────────────────────────────────────────

  static staffRecruit(id: number, first: number, withClose = false): void {
    // The hiring step applies below company level 3 but is numbered in any case, so the closing
    // step of guide 1001 is 53 whatever the level.
    add(id, first, [
      tool('StaffBtn'),
      member(GuideUI.StaffCenter, 'Btn_Recruit', onTab(0)),
      panel(GuideUI.StaffHire, { ...LISTED, Param: 0, If: 'isLow3Level' }),
      ...only(withClose, close()),
    ]);
  }

  static staffKeeper(id: number, first: number): void {
    add(id, first, [...staffCentre(7), member(GuideUI.StaffList, 'Btn_Train')]);
  }

  static staffUpgrade(id: number, first: number): void {
    add(id, first, [
      ...staffCentre(3),
      panel(GuideUI.StaffList, { Param: 9 }),
      member(GuideUI.StaffTrainUp, 'Btn_Cash', { ...UP_TO_5, ...KEPT }),
    ]);
  }

  static staffUpgradeStar(id: number, first: number): void {
    add(id, first, [
      tool('StaffBtn'),
      tab(GuideUI.StaffCenter, 1),
      panel(GuideUI.StaffList, { ...LISTED, Param: 0 }),
      member(GuideUI.StaffInfoAttribute, 'Btn_UpStar'),
    ]);
  }

  static talkUpgrade(id: number, first: number): void {
    add(id, first, [...staffCentre(4), member(GuideUI.EditTeamSubView, 'AppointBtn')]);
  }

  static clanTalkStaffLevel(id: number, first: number): void {
    add(id, first, [
      ...staffCentre(4),
      member(GuideUI.EditTeamSubView, 'BottomBtn'),
      member(GuideUI.StaffList, 'Btn_Train'),
      panel(GuideUI.StaffTrainUp),
    ]);
  }

  // ── Land and building ──────────────────────────────────────────────────────────────────────────────────────────

  static buyNewLand(id: number, first: number, landTile?: Point, buy = false): void {
    // Without `buy` the guide ends at the plot, and the purchase button gets no step.
    add(id, first, [land('unbuyed', { Param: landTile }), ...only(buy, member(GuideUI.BlockBuy, 'BtnBuy'))]);
  }

  /** The kind of shop is the task's business, and is read when the guide runs. */
  static createShopAndAdjustWithNoLand(
    id: number,
    first: number,
    _shop: number,
    landTile?: Point,
    _flag = false,
  ): void {
    // The first two steps apply while the player has no empty land, because the "-" reverses
    // `haveMyEmptyLand`. The names in one `If` must hold together, so the purchase button also
    // needs a level below 3. A player who owns empty land starts in effect at the third step,
    // which keeps its number 52.
    add(id, first, [
      land('unbuyed', { Param: landTile, If: '-haveMyEmptyLand', ...KEPT }),
      member(GuideUI.BlockBuy, 'BtnBuy', { If: '-haveMyEmptyLand,isLow3Level' }),
      land('empty'),
      member(GuideUI.BlockInfo, 'BtnBuild', { ArrowPos: RIGHT }),
      panel(GuideUI.BlockLayout, { Param: 0, If: '-haveShop,isLow3Level', offsetY: 10 }),
    ]);
  }

  static createShopAndAdjust(id: number, first: number, _shop: number): void {
    // Both steps carry the same condition, so once `haveShop` holds neither of them applies.
    add(id, first, [land('empty', { If: '-haveShop' }), member(GuideUI.BlockInfo, 'BtnBuild', { If: '-haveShop' })]);
  }

  static createPublic(id: number, first: number, landTile?: Point): void {
    // There is no step for the purchase between the unbought plot and the empty one. `KEPT` has to
    // carry the guide over that stretch, where no arrow shows.
    add(id, first, [
      land('unbuyed', { Param: landTile, If: '-haveMyEmptyLand', ...KEPT }),
      land('empty'),
      member(GuideUI.BlockInfo, 'BtnBuild'),
      panel(GuideUI.BlockLayout, { Param: 1, offsetY: 10 }),
    ]);
  }

  static envirShop(id: number, first: number, counts?: Record<number, number>): void {
    // The row holds the `counts` object that was passed in, not a copy. A guide that passes none,
    // such as 37000, has `Param2` undefined.
    add(id, first, [
      map({ shopEnvi: 1 }, { ArrowPos: TOP, offsetY: -130 }),
      tab(GuideUI.SituatinPanel, 3),
      member(GuideUI.BlockInfo, 'BtnBuild'),
      panel(GuideUI.BlockLayout, { Param: 2, Param2: counts, offsetY: 10, IsEvir: true, If: 'isLow8Level' }),
    ]);
  }

  static publicDirNum(id: number, first: number, full = false): void {
    add(id, first, [
      map({ publicDir: 1 }),
      ...only(full, ...newPost(), member(GuideUI.DepartmentStaffPanel, 'm_pJobBtn')),
    ]);
  }

  static buildingSetExecutives(id: number, first: number): void {
    add(id, first, [map({ buildingType: TOWN_HALL }), ...newPost(), panel(GuideUI.DepartmentStaffPanel)]);
  }

  static createShopInCity(id: number, first: number): void {
    add(id, first, district('EmpolderArea', '-isInDevelopment'));
  }

  static clanArea(id: number, first: number): void {
    add(id, first, district('ClanArea', '-isInClanArea'));
  }

  // ── Shops ──────────────────────────────────────────────────────────────────────────────────────────────────────

  static setShopKeeper(id: number, first: number, withClose = true): void {
    // `withClose` is true unless told otherwise, while in `staffRecruit` it is false. From 50 on
    // the steps run to 54 with the closing step and to 53 without it.
    add(id, first, [
      map({ shopKeeper: 1 }),
      member(GuideUI.SituatinPanel, 'uButtomBtn3'),
      panel(GuideUI.StaffAdjust, UP_TO_5),
      panel(GuideUI.ShopStaffPanel, { ...LISTED, ...UP_TO_5 }),
      ...only(withClose, close()),
    ]);
  }

  static shopPublicize(id: number, first: number): void {
    // The closing step has the same condition as the two panels before it, so above level 5 all
    // three fall away together and `m_pPublicBtn` is the last control pointed out.
    add(id, first, [
      tool('ShopBtn'),
      member(GuideUI.ShopList, 'm_pPublicBtn'),
      panel(GuideUI.ShopPublicize, { Param: 1, ...UP_TO_5, ...KEPT }),
      panel(GuideUI.ShopPublicizeChoose, { ...UP_TO_5, ...KEPT }),
      close(UP_TO_5),
    ]);
  }

  static shopPublicizeOnInfo(id: number, first: number, shop: number, choose = false): void {
    // `onTab(0)` and `THAT_SHOP` set different fields, so both survive the spreads. Two sets that
    // each have an `If` would not be joined: the later one would replace the earlier.
    add(id, first, [
      map({ shop }),
      member(GuideUI.SituatinPanel, 'uButtomBtn2', { ...onTab(0), ...THAT_SHOP }),
      panel(GuideUI.ShopPublicize, { Param: 1, ...onTab(0), ...THAT_SHOP }),
      panel(GuideUI.ShopPublicizeChoose, { Param: choose, ...THAT_SHOP }),
    ]);
  }

  static shopUpgrade(id: number, first: number, _flag = false, withShop = true, _count = 1): void {
    // Without `withShop` just the map step remains. The two `KEPT` panels let the guide go on
    // while their arrow is hidden.
    add(id, first, [
      map({ shopLevel: 1 }),
      ...only(
        withShop,
        panel(GuideUI.SituatinPanel),
        panel(GuideUI.ShopCommissionPanel, KEPT),
        panel(GuideUI.ShopUpgradeLeft, KEPT),
      ),
    ]);
  }

  static shopPurchase(id: number, first: number): void {
    // `TabParam` counts within the step's own panel, hence 0 in the shop list and 1 in the
    // purchase panel.
    add(id, first, [
      tool('ShopBtn'),
      member(GuideUI.ShopList, 'm_pPurchaseBtn', onTab(0)),
      panel(GuideUI.ShopPurchase, onTab(1)),
      panel(GuideUI.ShopPublicizeChoose),
    ]);
  }

  static collectShopIncome(id: number, first: number, shop: number): void {
    add(id, first, [map({ shop }, { offsetY: -120 })]);
  }

  static upgradeShopKeeper(id: number, first: number, shop: number): void {
    add(id, first, [...keeperCard(shop, 'Btn_UpLevel'), member(GuideUI.StaffTrainUp, 'Btn_Gold', THAT_SHOP)]);
  }

  static upgradeShopKeeperStar(id: number, first: number, shop: number): void {
    add(id, first, [
      ...keeperCard(shop, 'Btn_UpStar'),
      member(GuideUI.StaffStarUpgrade, 'Btn_GoldUp', { ArrowPos: LEFT, ...THAT_SHOP }),
    ]);
  }

  // ── Company and founder ────────────────────────────────────────────────────────────────────────────────────────

  static companyUpgrade(id: number, first: number, _flag = false): void {
    add(id, first, [tool('CompanyBtn'), member(GuideUI.CompanyInfo, 'm_pUpgradeBtn', { ...onTab(0), ...UP_TO_5 })]);
  }

  static companyDividend(id: number, first: number): void {
    // The dividend button is sought on the tab that the step before opens, so the three 2s must
    // change together.
    add(id, first, [
      tool('CompanyBtn'),
      tab(GuideUI.CompanyInfo, 2, onTab(2)),
      member(GuideUI.CompanyStockPanel, 'm_pDividendBtn', onTab(2)),
    ]);
  }

  static departmentUpgrade(id: number, first: number, full = false): void {
    add(id, first, [
      ...departments(),
      ...only(
        full,
        panel(GuideUI.DepartmentUpgradeLeft),
        panel(GuideUI.DepartmentUpgrade),
        panel(GuideUI.DepartmentStaffPanel),
      ),
    ]);
  }

  static developmentResearch(id: number, first: number, full = false): void {
    // The short form is the business button alone, because section 0 adds no list entry.
    if (full) add(id, first, laboratory('SilverResearchBtn'));
    else this.businessBtn(id, first, 0);
  }

  static developmentComposite(id: number, first: number): void {
    add(id, first, laboratory('ComposBtn'));
  }

  static roleBtn(id: number, first: number): void {
    add(id, first, [ownHead()]);
  }

  static roleSkillUpgrade(id: number, first: number): void {
    add(id, first, [ownHead(), tab(GuideUI.RoleInfo, 1, { offsetX: -20 })]);
  }

  static roleVipUpgrade(id: number, first: number): void {
    add(id, first, [status('grpVip')]);
  }

  // ── Markets ────────────────────────────────────────────────────────────────────────────────────────────────────

  static bankCreditLoan(id: number, first: number): void {
    add(id, first, [landmark(LANDMARK.bank), member(GuideUI.BankCreditLoan, 'cb_loanBtn')]);
  }

  static bankPledgeLoan(id: number, first: number): void {
    add(id, first, [
      landmark(LANDMARK.bank),
      tab(GuideUI.BankCreditLoan, 1),
      member(GuideUI.BankPledgeLoan, 'cb_select_shop', onTab(1)),
      panel(GuideUI.PledgeShop),
    ]);
  }

  static stockBuy(id: number, first: number, short = false): void {
    // `void` drops the number that `add` answers, so that the early return fits a method without a
    // result.
    if (short) return void add(id, first, [tool('StockBtn')]);
    // The landmark and the button are alternatives but take a number each: guide 10001 has them at
    // 50 and 51, and the two panels at 52 and 53.
    add(id, first, [
      ...landmarkOrButton(LANDMARK.stocks, 'StockBtn'),
      panel(GuideUI.StockListAll, onTab(0)),
      panel(GuideUI.StockView),
    ]);
  }

  static stockIncome(id: number, first: number): void {
    this.npcBuild(id, first, LANDMARK.stocks);
  }

  static tradeQihang(id: number, first: number, short = false): void {
    if (short) return void add(id, first, [tool('TradeBtn')]);
    // Guide 11001 gets seven rows here, 50 to 56. The boat purchase at 53 applies while the player
    // has no ship, and is otherwise passed over without moving the numbers behind it.
    add(id, first, [
      ...landmarkOrButton(LANDMARK.trade, 'TradeBtn'),
      panel(GuideUI.TradeMapView),
      member(GuideUI.TradeBuyBoat, 'Btn_Left', { If: '-haveShip' }),
      panel(GuideUI.TradePortContent, { Param: 100 }),
      panel(GuideUI.TradePortView),
      member(GuideUI.PortTravelView, 'm_pButton'),
    ]);
  }

  // ── Clan and society ───────────────────────────────────────────────────────────────────────────────────────────

  static createOrJoinClan(id: number, first: number): void {
    add(id, first, [tool('ClanBtn')]);
  }

  static clanDonate(id: number, first: number, page = 0): void {
    // Page 0 means that no tab step is added, so this method cannot ask for a tab 0.
    add(id, first, [...clanFunction(3), ...only(page > 0, tab(GuideUI.ClanDonate, page))]);
  }

  static clanSliverChange(id: number, first: number): void {
    add(id, first, clanFunction(5));
  }

  static clanHead(id: number, first: number): void {
    add(id, first, clanFunction(1));
  }

  static clanPveWin(id: number, first: number): void {
    this.clanActivityTab(id, first, 2);
  }

  /**
   * Here -1 means no contest, unlike the page in `clanDonate`: a row of 0 would still add the
   * step.
   */
  static clanActivityTab(id: number, first: number, row = -1): void {
    add(id, first, [
      tool('ClanBtn'),
      tab(GuideUI.ClanSubInfo, 3),
      ...only(row !== -1, panel(GuideUI.ClanActivity, { Param: row, ...onTab(3) })),
    ]);
  }

  static clanNegotiationStaffLevel(id: number, first: number): void {
    this.clanActivityTab(id, first);
  }

  static charityMainView(id: number, first: number): void {
    // The reward panel takes part in the guide, yet `Hidden` keeps the arrow away from it.
    add(id, first, [landmark(LANDMARK.charity), panel(GuideUI.CharityReward, { ...onTab(0), Hidden: true })]);
  }

  static entrepreneurSquare(id: number, first: number): void {
    this.npcBuild(id, first, LANDMARK.square);
  }

  static addFriend(id: number, first: number): void {
    // The inner call runs first, adds steps 50 and 51 and answers 52, which becomes the number of
    // the apply button. The guide would have a clash of numbers if both calls began at `first`.
    add(id, this.businessBtn(id, first, 1, 'Friend'), [member(GuideUI.FriendsListView, 'ApplyBtn')]);
  }

  static openOfficial(id: number, first: number): void {
    add(id, this.businessBtn(id, first, 3, 'Official'), [member(GuideUI.OfficialGuildHallView, 'TradeElectionBtn')]);
  }

  // ── Tours, from which nobody strays ────────────────────────────────────────────────────────────────────────────

  static guideToHeishi(id: number, first: number): void {
    add(id, first, [map({ heishi: 1 }, { offsetY: -30, ...FORCED })]);
  }

  /** Each room has its dialogue in the gap before the step that leads back out of it. */
  static heishiTrace(id: number): void {
    const door = (Key: string): Step => ({ Type: GuideType.Panel, Key, ...FORCED });
    // One object can serve three rooms because `add` copies it into a new row each time.
    const back: Step = { Type: GuideType.PopBack, ArrowPos: BOTTOM, ...FORCED };
    add(id, 50, [door('btn_boat')]);
    add(id, 150, [back, door('btn_sailor')]);
    add(id, 250, [back, door('btn_store')]);
    add(id, 350, [back, door('btn_sailor')]);
  }

  static guideToBourse(id: number, first: number): void {
    add(id, first, [map({ npc: LANDMARK.bourse }, FORCED)]);
  }

  static BourseTrace(id: number, first: number, page: number): void {
    // Called twice for the same guide, with different first numbers. Rows are only appended, so
    // the page steps at 50 and 100 stand side by side.
    add(id, first, [tab(GuideUI.Bourse, page, { ArrowPos: BOTTOM, ...FORCED })]);
  }
}

// ── Stretches of the way that several guides share ─────────────────────────────────────────────────────────────────

const ownHead = (): Step => status('img_logo', { offsetY: -10 });

/**
 * The helpers down here are consts set after the class. That works because the methods read them
 * when they are called, so no guide may be made before this module has been evaluated.
 */
const staffCentre = (button: number): Step[] => [
  tool('StaffBtn'),
  panel(GuideUI.StaffCenterContent, { Param: button }),
];

/**
 * Ends on the keeper's card with the button that the caller names, and the caller adds the panel
 * which that button leads to. The steps behind the map carry `isTheShop`, so they do not apply in
 * another shop.
 */
const keeperCard = (shop: number, button: string): Step[] => [
  map({ shop }),
  member(GuideUI.SituatinPanel, 'uButtomBtn3', { ...onTab(0), ...THAT_SHOP }),
  panel(GuideUI.ShopStaffPanel, { ArrowPos: BOTTOM, ...THAT_SHOP }),
  member(GuideUI.StaffInfoAttribute, button, THAT_SHOP),
];

const newPost = (): Step[] => [
  member(GuideUI.PublicBuildingInfo, 'm_pPosition'),
  member(GuideUI.PublicAddPosition, 'ConfirmBtn'),
];

/**
 * Both steps share one condition, so the map button and the area on the map drop out together once
 * the player is there.
 */
const district = (area: string, If: string): Step[] => [tool('MapBtn', { If }), member(GuideUI.MapArea, area, { If })];

/**
 * `more` is spread last, so `laboratory` can give the list step a `Key` and `Param` without losing
 * the tab it is tied to.
 */
const departments = (more?: More): Step[] => [
  tool('CompanyBtn'),
  tab(GuideUI.CompanyInfo, 1),
  panel(GuideUI.DepartmentList, { ...LISTED, ...onTab(1), ...more }),
];

const laboratory = (button: string): Step[] => [
  ...departments({ Key: 0, Param: 7 }),
  member(GuideUI.DevelopmentPanel, button),
];

/**
 * The two conditions are exact opposites, so one of the steps applies and the other does not,
 * wherever the player is.
 */
const landmarkOrButton = (npc: number, button: string): Step[] => [
  landmark(npc, { If: 'isInTown' }),
  tool(button, { If: '-isInTown' }),
];

/**
 * `icon` picks the entry in the clan's function list: 1, 3 and 5 are in use.
 */
const clanFunction = (icon: number): Step[] => [
  tool('ClanBtn'),
  panel(GuideUI.ClanSubInfo, { ...LISTED, Param: icon, ...onTab(0) }),
];
