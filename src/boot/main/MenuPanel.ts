import { text } from '../../core/words.ts';
import { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Point } from '../../engine/geometry.ts';
import { Image, type ImageSource } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { attempt } from '../../engine/faults.ts';
import type { Stop } from '../../core/chores.ts';
import { Ease, Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel, type GuideStep } from '../../ui/panel/BasePanel.ts';
import type { CCImage } from '../../ui/controls/CCImage.ts';
import type { CCRichText } from '../../ui/text/CCRichText.ts';
import { MainButton } from './MainButton.ts';
import { type MenuButton, MenuBtnData } from './MenuBtnData.ts';
import { barButtons, refreshes } from './menuButtons.ts';
import { MenuPanelMediator } from './MenuPanelMediator.ts';
import type { MoneyBar } from './MoneyBar.ts';

type Format = (value: number) => string;

/** How long a grid of at least so many buttons takes to open, a button. */
const BUTTON_TIME = 80;
const ONLINE_AWARD = 'OLAwardBtn';
/** Heights of the bar without its activities, and of a single row of money. */
const HEADER = 142;
const ROW = 44;

/** The upper part of the main screen's frame: who plays, what the company has, and the activities. */
export class MenuPanel extends BasePanel {
  static readonly Name = 'MenuPanel';
  static readonly FillImageName = 'FillImage';
  static MainUIView: MenuPanel | null = null;
  private static cover: Image | null = null;

  declare lblCompany: Label;
  declare lb_Level: Label;
  declare labelVip: Label;
  declare grpVip: Group;
  declare redSpot: Image;
  declare img_logo: CCImage;
  declare img_LogoMask: DisplayObject;
  declare Img_HangerBack: Image;
  declare Img_HangerFont: Image;
  declare cptPreIncome: MoneyBar;
  declare cptSiliver: MoneyBar;
  declare cptGold: MoneyBar;
  declare cptCash: MoneyBar;
  declare cptBindingGold: MoneyBar;
  /** The company's land, whatever its name says. */
  declare lblStaffNum: Label;
  declare lblShopNum: Label;
  declare m_gpBtn: Group;
  declare m_gpActBtn: Group;
  declare m_gpArrow: Group;
  declare m_imgArrow: Image;
  /** Says, while the grid is closed, that there is more. */
  declare m_gpNewAct: Group;
  declare m_lbBtnRedSpot: Image;
  declare m_lblBtnNum: Label;

  /** What each bar was told last. */
  private shown: Partial<Record<Balance, number>> = {};
  /** What it shows or is counting to: less, while a gain flies in. */
  private counted: Partial<Record<Balance, number>> = {};
  private shownVip: number | null = null;
  private vipText: CCRichText | null = null;
  private isOpen = true;
  private isPlaying = false;
  private readonly buttons = new Map<string, MainButton>();
  private awardTimer: Stop | null = null;

  constructor() {
    super();
    this.initApp('main/MainTopSkin');
  }

  /** Puts a new bar in the place of the old one. */
  static show(): void {
    const { menuLevel } = lumo.ApplicationMediator.app();
    const old = menuLevel.getChildByName(MenuPanel.Name) as MenuPanel | null;
    old?.onDestroy();
    old?.removeFromParent();
    const bar = new MenuPanel();
    bar.name = MenuPanel.Name;
    MenuPanel.MainUIView = bar;
    menuLevel.addChild(bar);
    if (lumo.AppConfig.isPHX) MenuPanel.leaveNotch(bar);
  }

  /** The strip beside a notch stays free of everything but a plain cover. */
  private static leaveNotch(bar: MenuPanel): void {
    const { menuLevel } = lumo.ApplicationMediator.app();
    bar.y = lumo.AppConfig.BangHeight;
    MenuPanel.cover?.removeFromParent();
    const cover = new Image('FCommonEx1_TopCover_jpg');
    hurry(cover.source);
    cover.name = MenuPanel.FillImageName;
    cover.width = bar.width;
    cover.height = lumo.AppConfig.BangHeight;
    MenuPanel.cover = menuLevel.addChild(cover);
  }

  protected override get patience(): number {
    return lumo.LoadControl.barPatience;
  }

  override mediator(): MenuPanelMediator {
    return new MenuPanelMediator(this);
  }

  override onCreate(): void {
    super.onCreate();
    if (lumo.AppConfig.Reviewing) this.m_gpBtn.visible = false;
    this.vipText = new lumo.CCRichText(this.labelVip);
    this.grpVip.addChild(this.vipText);
    this.vipText.textAlign = true;
    this.UpdateRoleInfo();
    this.m_gpActBtn.touchEnabled = false;
    this.Img_HangerFont.touchEnabled = false;
    this.m_gpNewAct.visible = false;
    this.showArrow();
    this.refreshActivity();
    this.tap(this.m_gpArrow, this.onTapArrow);
  }

  protected override onLeaveStage(): void {
    for (const name of [...this.buttons.keys()]) this.removeMenuBtn(name, false);
    this.removeNewTimer();
    super.onLeaveStage();
  }

  /** A window begins at that height of the screen. What it would half cover is away, and the money stands in a row. */
  keepAbove(y: number): void {
    const room = y - this.y;
    this.currentState = room >= this.height ? '' : room >= HEADER ? 'overHeader' : room >= ROW ? 'row' : 'covered';
  }

  // ── Who plays, and what the company has ────────────────────────────────────────────────────────────────────────

  /** Without `animate` the cash is not counted up; a bar's first amount never is. */
  UpdateRoleInfo(animate = false): void {
    const { RoleData, Utils } = lumo;
    this.lblCompany.text = RoleData.Nick;
    this.lb_Level.text = RoleData.CompanyLevel;
    const contest = lumo.SceneData.inBcMap ? contestFile() : undefined;
    this.setIcons(contest !== undefined);
    const grouped: Format = (value) => Utils.formatNumber2(value);
    const short: Format = (value) => (contest ? Utils.currencyForamt(value) : Utils.ConvertNumberCommon(value));
    this.showBalance('cptPreIncome', contest?.game.incomme ?? lumo.ShopData.ExpIncome, grouped);
    this.showBalance('cptSiliver', contest?.game.staff_nums ?? RoleData.Silver, grouped);
    this.showBalance('cptGold', contest?.wealth ?? RoleData.Gold, grouped);
    this.showBalance('cptCash', contest?.game.bc_points ?? RoleData.Cash, short, animate);
    this.showBalance('cptBindingGold', RoleData.BindingGold, short);
    this.updateHeadWindow();
    this.lblStaffNum.text = contest?.lands ?? lumo.BlockData.BlockDataList.length;
    this.lblShopNum.text = contest?.shops ?? Object.keys(lumo.ShopData.ShopDataList).length;
    this.showVip();
    this.setVipPop();
  }

  /** The competition has points of its own in the bars, and no more of them can be had here. */
  private setIcons(isContest: boolean): void {
    const icons = isContest
      ? { cptSiliver: 'FActivity_BcStaff_png', cptGold: 'FActivity_BcExp_png', cptCash: 'FActivity_BcConsumePoint_png' }
      : { cptSiliver: 'FCommon_Silver_png', cptGold: 'FCommon_Gold_png', cptCash: 'FCommon_Cash_png' };
    for (const [bar, icon] of Object.entries(icons)) this[bar as Balance].icon = icon;
    for (const bar of BALANCES) this[bar].canAdd = !isContest;
    if (lumo.SourceUtils.isWechatLimit()) this.cptGold.canAdd = false;
  }

  private showBalance(bar: Balance, amount: number | string, format: Format, counts = true): void {
    const label = this[bar].lb_Num;
    const [before, now] = [this.shown[bar], Number(amount)];
    this.shown[bar] = now;
    if (before === undefined || !counts) {
      lumo.UIAnimUtil.removeAction(label);
      label.text = format(now);
      this.counted[bar] = now;
      return;
    }
    // Income is worked out to fractions that nobody sees.
    const step = bar === 'cptPreIncome' ? 1 : Number.EPSILON;
    if (Math.abs(now - before) >= step) this.countUp(bar, before, now, format);
  }

  /** A gain flies in first, and the figure grows when it has arrived. */
  private countUp(bar: Balance, from: number, to: number, format: Format): void {
    const label = this[bar].lb_Num;
    const pop = (): void => {
      if (!this.stage) return;
      Tween.removeTweens(label);
      Tween.get(label)
        .to({ scaleX: 1.6, scaleY: 1.6 }, 200)
        .to({ scaleX: 1, scaleY: 1 }, 200)
        .call(() => {
          // While the gain flew the amount may have changed again, and may have been counted to.
          const [start, end] = [this.counted[bar] ?? from, this.shown[bar] ?? to];
          this.counted[bar] = end;
          if (start !== end) lumo.UIAnimUtil.DoMoneyValue(label, start, end, 1, format);
        });
    };
    const fliesIn = to > from && (bar === 'cptCash' || !lumo.SceneData.inBcMap);
    if (fliesIn) lumo.GainEffectManager.getInstance().AddMessage(MONEY_TYPES[bar], to - from, pop);
    else pop();
  }

  /** The next amounts are set without counting. */
  ResetMoney(): void {
    this.shown = {};
  }

  private showVip(): void {
    const { RoleData, SourceUtils } = lumo;
    const level = RoleData.VipLevel;
    if (this.shownVip && this.shownVip === level) return;
    this.shownVip = level;
    const digits = [...String(level)].map((digit) => `[img]FMainUI_VIP_${digit}_png[/img]`);
    this.vipText!.text = SourceUtils.isSuper() ? text(119109, level) : `[img]FMainUI_VIP_png[/img]${digits.join('')}`;
  }

  setVipPop(): void {
    this.redSpot.visible = false;
  }

  updateHeadWindow(): void {
    const { RoleData, IconHelper, ImageQLoader } = lumo;
    const admin = RoleData.isGGMM();
    const hanger = admin ? 0 : RoleData.hangerID;
    if (admin) {
      ImageQLoader.remove(this.img_logo);
      this.img_logo.source = admin;
    } else {
      IconHelper.loadRoleHeadImage(this.img_logo, RoleData.Head, Number(RoleData.RoleID), RoleData.Head_img.length);
    }
    hurry(this.img_logo.source);
    this.Img_HangerBack.source = hanger ? `FRoleHanger_CB_${hanger}_png` : '';
    this.Img_HangerFont.source = hanger ? `FRoleHanger_CF_${hanger}_png` : '';
  }

  // ── Where gains fly to, on the screen ──────────────────────────────────────────────────────────────────────────

  get CashScreenPos(): Point {
    return this.targetOf(this.cptCash);
  }

  get SiliverScreenPos(): Point {
    return this.targetOf(this.cptSiliver);
  }

  get GoldScreenPos(): Point {
    return this.targetOf(this.cptGold);
  }

  get PreIncomeScreenPos(): Point {
    return this.targetOf(this.cptPreIncome);
  }

  get RoleHeadPos(): Point {
    return this.img_logo.localToGlobal(this.img_logo.x, this.img_logo.y);
  }

  private targetOf(bar: MoneyBar): Point {
    const { x, y } = bar.getChildAt(2)!;
    return bar.localToGlobal(x, y);
  }

  // ── Activities ─────────────────────────────────────────────────────────────────────────────────────────────────

  /** Offers every button that the game knows to the registry, and shows what it has. */
  refreshActivity(): void {
    // The server may have told of an event before the company's level was known, or before its first day.
    MenuBtnData.offerAgain();
    for (const key of ['DailyActivityBtn', 'ActivityRecharge', 'ActivityBcBtn', 'LuckyShopBtn']) {
      MenuBtnData.initBtn(key, false);
    }
    for (const button of barButtons()) MenuBtnData.AddBtn(button);
    let hasNew = false;
    for (const button of [...(MenuBtnData.btnList?.values() ?? [])]) {
      MenuBtnData.RefreshBtn(button.name);
      if (this.buttons.has(button.name) || !MenuBtnData.btnList?.has(button.name)) continue;
      this.addMenuBtn(button, false);
      hasNew = true;
    }
    if (hasNew) this.UpdateMenuBtnPosition();
    this.showGrid();
    if (this.buttons.has(ONLINE_AWARD) && isAwardOpen()) this.updateOLBtn();
  }

  addMenuBtn(record: MenuButton, relayout = true): void {
    const { name } = record;
    if (this.buttons.has(name)) return;
    const button = MainButton.create(name, name === ONLINE_AWARD ? 'OLAwardIconSkin' : 'ActIconSkin');
    button.show(record.icon, record.lan);
    hurry(record.icon);
    button.redSpot.visible = record.point(true);
    this.m_gpActBtn.addChild(button);
    // The record is replaced when the activity changes: its tap is looked up when it comes.
    const onTap = (): boolean => attempt(this, () => MenuBtnData.btnList?.get(name)?.command());
    lumo.EventManager.addTouchScaleListener(button, this, onTap);
    if (record.effct(true)) glow(button, true);
    this.buttons.set(name, button);
    // The guide points at buttons by their names.
    Object.assign(this, { [name]: button });
    if (relayout) this.UpdateMenuBtnPosition();
    this.updateRedNum();
  }

  refreshMenuBtn(name: string, type: number = refreshes.spot, auto = false): void {
    const record = MenuBtnData.btnList?.get(name);
    const button = this.buttons.get(name);
    if (!record || !button) return;
    if (type === refreshes.all) {
      button.show(record.icon, record.lan);
      MainButton.nameAlike([...this.buttons.values()]);
    }
    if (type !== refreshes.spot) glow(button, record.effct(false) || (auto && isGlowing(button)));
    if (type === refreshes.glow) return;
    button.redSpot.visible = record.point(false);
    this.updateRedNum();
  }

  removeMenuBtn(name: string, relayout = true): void {
    const button = this.buttons.get(name);
    if (!button) return;
    if (name === ONLINE_AWARD) this.removeNewTimer();
    lumo.EventManager.removeEventListener(button);
    Tween.removeTweens(button);
    glow(button, false);
    button.removeFromParent();
    this.buttons.delete(name);
    Reflect.deleteProperty(this, name);
    if (!relayout) return;
    this.UpdateMenuBtnPosition();
    this.updateRedNum();
  }

  /** Columns grow to the left, rows downwards; a closed grid keeps its first buttons only. */
  UpdateMenuBtnPosition(): void {
    for (const [button, record] of this.cells()) {
      const cell = this.isOpen ? record.pos : record.outsidePos;
      button.visible = cell !== undefined;
      if (!cell) continue;
      const { width, height } = button;
      button.anchorX = Math.ceil(height / 2);
      button.anchorY = Math.ceil(width / 2);
      button.x = cellX(button, cell[0]);
      button.y = Math.ceil(height / 2) + cell[1] * (height + 10);
    }
    MainButton.nameAlike([...this.buttons.values()]);
    this.showGrid();
  }

  /** The arrow is of use only where there are buttons. */
  private showGrid(): void {
    this.m_gpArrow.visible = this.buttons.size > 0;
  }

  private cells(): [MainButton, MenuButton][] {
    return [...(MenuBtnData.btnList?.values() ?? [])].flatMap((record) => {
      const button = this.buttons.get(record.name);
      return button ? [[button, record] as [MainButton, MenuButton]] : [];
    });
  }

  /** How many activities have something new. */
  updateRedNum(): void {
    const names = [...(MenuBtnData.btnList?.keys() ?? [])];
    if (names.some((name) => !this.buttons.has(name))) return;
    const count = names.filter((name) => this.buttons.get(name)!.redSpot.visible).length;
    this.m_lblBtnNum.text = count;
    this.m_lblBtnNum.visible = this.m_lbBtnRedSpot.visible = count > 0;
  }

  // ── Opening and closing the grid ───────────────────────────────────────────────────────────────────────────────

  private onTapArrow(): void {
    lumo.TaskGuide.hideArrow();
    if (this.isPlaying) return;
    if (this.isOpen) this.slide(false);
    else {
      this.m_gpNewAct.visible = false;
      this.slide(true);
    }
    this.showArrow();
  }

  private showArrow(): void {
    this.m_imgArrow.source = this.isOpen ? 'FMainUI_RightArrow_png' : 'FMainUI_Activities_png';
  }

  /** The buttons come out of the arrow one column after the other, and go back into it. */
  private slide(opens: boolean): void {
    this.isOpen = opens;
    this.isPlaying = true;
    this.m_imgArrow.touchEnabled = false;
    if (opens) this.UpdateMenuBtnPosition();
    const cells = this.cells();
    const time = BUTTON_TIME * Math.max(MenuBtnData.maxCol, cells.length);
    const step = time / 12;
    const arrow = this.m_gpActBtn.globalToLocal(this.m_imgArrow.globalBounds.x, 0).x;
    const columns = Math.max(0, ...cells.map(([, { pos }]) => pos![0])) + 1;
    for (const [button, { pos }] of cells) {
      const [column] = pos!;
      const tween = Tween.get(button);
      if (opens) {
        button.visible = false;
        button.x = arrow;
        tween.wait((columns - 1 - column) * step).set({ visible: true });
        tween.to({ x: cellX(button, column) }, time, Ease.backOut);
      } else {
        tween.wait(column * step).to({ x: arrow }, time, Ease.backIn);
        tween.set({ visible: false });
      }
    }
    // Buttons can be taken away, or stopped, on their way.
    if (cells.length > 0)
      Tween.get(this.m_gpActBtn)
        .wait(time + (columns - 1) * step)
        .call(() => this.onSlid());
    else this.onSlid();
  }

  private onSlid(): void {
    this.isPlaying = false;
    this.m_imgArrow.touchEnabled = true;
    if (this.isOpen) this.UpdateMenuBtnPosition();
    else for (const button of this.buttons.values()) button.visible = false;
    this.showGuideWithType(lumo.GuideUI.ActBtn);
    if (this.isOpen) return;
    this.m_gpNewAct.visible = true;
    this.m_gpActBtn.alpha = 0;
    Tween.get(this.m_gpActBtn).to({ alpha: 1 }, 500);
  }

  override getGuideNode(step: GuideStep & { Param?: string; ArrowPos?: number }): DisplayObject | null {
    step.ArrowPos = this.isOpen ? lumo.ArrowPos.BOTTOM : lumo.ArrowPos.RIGHT;
    return this.isOpen ? (this.buttons.get(step.Param ?? '') ?? null) : this.m_imgArrow;
  }

  setMenuToolBarVisible(shown: boolean): void {
    this.m_gpBtn.visible = shown && !lumo.AppConfig.Reviewing;
  }

  // ── Single buttons ─────────────────────────────────────────────────────────────────────────────────────────────

  UpdataInviteFriendsRedPoint(shown: boolean): void {
    const button = this.buttons.get('InviteBtn');
    if (button) button.redSpot.visible = shown;
  }

  doRedBtnAni(_start: boolean): void {
    const button = this.buttons.get('RedWarsBtn');
    if (!button) return;
    Tween.removeTweens(button);
    button.rotation = 0;
  }

  /** Starts the countdown to the next gift for staying online, or takes its button away. */
  updateOLBtn(start = true): void {
    if (!start || !isAwardOpen()) {
      MenuBtnData.RemoveBtn(ONLINE_AWARD);
      return;
    }
    if (!this.buttons.has(ONLINE_AWARD)) return;
    this.awardTimer ??= this.countSeconds(this.updateOLCDTime);
    this.updateOLCDTime();
  }

  updateOLCDTime(passed = 0): void {
    const button = this.buttons.get(ONLINE_AWARD);
    const remaining = Math.max(0, awardTime() - passed);
    lumo.OnlineAwardData.updateTime(remaining);
    if (remaining > 0) {
      button?.rename(lumo.TimeUtil.FormatTime(remaining, 3));
    } else {
      button?.rename(text(722501));
      this.removeNewTimer();
      MenuBtnData.RefreshBtn(ONLINE_AWARD);
    }
  }

  removeNewTimer(): void {
    this.awardTimer?.();
    this.awardTimer = null;
  }
}

const BALANCES = ['cptPreIncome', 'cptSiliver', 'cptGold', 'cptCash', 'cptBindingGold'] as const;
type Balance = (typeof BALANCES)[number];

/** Kinds of money, as the server numbers them. */
const MONEY_TYPES: Record<Balance, number> = {
  cptPreIncome: 6,
  cptSiliver: 2,
  cptGold: 3,
  cptCash: 1,
  cptBindingGold: 4,
};

interface ContestFile {
  shops: number;
  game: { incomme: number; staff_nums: number; bc_points: number };
  wealth: number;
  lands: number;
}

function contestFile(): ContestFile {
  const file = lumo.ActivityBcData.FileData[lumo.ActivityBcData.curVisitFile ?? 0];
  return {
    shops: Object.keys(lumo.ActivityBcData.shopList ?? {}).length,
    game: file?.game ?? { incomme: 0, staff_nums: 0, bc_points: 0 },
    wealth: lumo.ActivityBcData.wealth_index,
    lands: lumo.ActivityBcData.LandCount,
  };
}

/** The city loads at the same time, with pictures by the dozen: the bar's own few go first. */
function hurry(source: ImageSource): void {
  if (typeof source === 'string' && resources.knows(source)) resources.load(source, () => {}, { priority: FIRST });
}
const FIRST = 1000;

function cellX({ width }: MainButton, column: number): number {
  return 100 - width / 2 - column * (width + 16);
}

const isAwardOpen = (): boolean => lumo.OnlineAwardData.isOpen();
const awardTime = (): number => lumo.OnlineAwardData.getOLAwardData()?.lack_time ?? 0;

const isGlowing = (button: MainButton): boolean => Boolean(lumo.BtnBgEffectUtil.getEffect(button));

/** The light reaches beyond the button: it stays behind the names of those beside it. */
function glow(button: MainButton, glows: boolean): void {
  if (!glows) return lumo.BtnBgEffectUtil.removeEffect(button);
  lumo.BtnBgEffectUtil.addEffect(button);
  button.parent?.setChildIndex(button, 0);
}
