import type { Group } from '../../engine/display/Group.ts';
import { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Rect } from '../../engine/geometry.ts';
import { attempt } from '../../engine/faults.ts';
import { Image } from '../../engine/kit/Image.ts';
import { Label } from '../../engine/kit/Label.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { clearBars, isClear } from '../../ui/windows/bars.ts';
import type { CCRichText } from '../../ui/text/CCRichText.ts';
import { MainButton } from './MainButton.ts';
import { RedPoint, type RedPointRecord } from './RedPoint.ts';
import { RedPointType } from './RedPointType.ts';
import type { TaskInfoToolBarView } from './TaskInfoToolBarView.ts';
import { ToolBarMediator } from './ToolBarMediator.ts';
import { bottomButtons, leftButtons, rightButtons, type ToolButton } from './toolButtons.ts';

/** As much of a line of the chat as the tool bar shows. */
interface ChatLine {
  chat_type?: number;
  chat_msg: { chat_data: string | null };
  chat_role?: { nick?: string | null } | null;
}

/** Athletics need more than what their own row in the table asks. */
const ATHLETICS_LEVEL = 7;
/** The competition's end is announced in its last ten minutes. */
const LAST_MINUTES = 600;
const COUNT_DOWN = 'CountDown';
/** What a button leaves free above its picture. */
const BUTTON_EDGE = 12;
/** Of a button in the row below, a window's foot may cover so much: no more than its tip. */
const BUTTON_TIP = 18;

/** The lower half of the main screen's frame: features below and at both sides, the chat's last line, the task strip. */
export class ToolBarPanel extends BasePanel {
  static readonly Name = 'ToolBarPanel';
  private static shown: ToolBarPanel | null = null;

  declare ToolBarMenu: Group;
  /** What it stands on. */
  declare dock: Image;
  declare LefIconMenu: Group;
  declare RightIconMenu: Group;
  declare grpChat: Group;
  declare grp_chat: Group;
  declare lblChat: Label;
  declare taskInfo: TaskInfoToolBarView;

  /** Online messages wait. */
  isNoticeShow = false;
  noticeLabel: Label | null = null;
  noticeBg: Image | null = null;
  private chatText: CCRichText | null = null;
  private readonly buttons = new Map<string, MainButton>();

  constructor() {
    super();
    this.initApp('main/ToolBarPanel');
  }

  /** Puts a new bar in the place of the old one. */
  static show(): void {
    const { menuLevel } = lumo.ApplicationMediator.app();
    const old = menuLevel.getChildByName(ToolBarPanel.Name) as ToolBarPanel | null;
    old?.onDestroy();
    old?.removeFromParent();
    const bar = new ToolBarPanel();
    bar.name = ToolBarPanel.Name;
    ToolBarPanel.shown = bar;
    menuLevel.addChild(bar);
  }

  /**
   * Buttons that these windows half cover are not painted. They are there to be tapped as soon as a window goes. One whose
   * foot only touches their upper edge covers nothing of them.
   */
  static keepBeside(popups: readonly Rect[]): void {
    const bar = ToolBarPanel.shown;
    if (!bar) return;
    const row = bar.ToolBarMenu.children;
    const [beside, below] = [BUTTON_EDGE, BUTTON_TIP].map((edge) =>
      popups.map(({ x, y, width, height }) => new Rect(x, y, width, height - edge)),
    );
    const isFree = (button: DisplayObject): boolean => isClear(button, row.includes(button) ? below : beside);
    // The outer ones stand higher. The others are not left alone between them.
    const areEndsFree = [...row.slice(0, 1), ...row.slice(-1)].every(isFree);
    for (const button of [...bar.buttons.values(), bar.taskInfo])
      button.alpha = isFree(button) && (areEndsFree || !row.includes(button)) ? 1 : 0;
  }

  protected override get patience(): number {
    return lumo.LoadControl.barPatience;
  }

  override mediator(): ToolBarMediator {
    return new ToolBarMediator(this);
  }

  override onCreate(): void {
    super.onCreate();
    if (this.stage) this.listen(this.stage, DisplayObject.RESIZE, this.resize);
    this.chatText = new lumo.CCRichText(this.lblChat);
    this.chatText.touchEnabled = this.chatText.touchChildren = false;
    this.chatText.imageScale = 0.6;
    this.chatText.limitHeight(1);
    this.grpChat.addChild(this.chatText);
    this.isNoticeShow = lumo.OnlineMessageModule.MessageList.length > 0;
    this.tap(this.grpChat, () => notify(lumo.ChatCommand.CHAT));
    this.tap(this.taskInfo.groupInfo, this.onClickTaskTip);
    this.later(() => lumo.SecretaryData.CheckMesssagePop());
    this.refreshButton();
    this.atEnd(() => this.dropButtons());
    const welcome = { chat_data: text(756101) };
    this.UpdateChatInfo({ chat_type: lumo.ChatTypeConfig.Boardcast, chat_msg: welcome });
  }

  /** Stands on the lower edge of the stage, whose height follows the window. */
  override resize(): void {
    const { menuLevel, stageHeight } = lumo.ApplicationMediator.app();
    menuLevel.height = stageHeight;
    this.x = 0;
    this.y = stageHeight - this.height - lumo.AppConfig.gestureBar;
  }

  // ── Buttons ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Builds all buttons anew, for the map, the level and whatever else decides about them. */
  refreshButton(): void {
    this.dropButtons();
    this.buildRow(this.filterCompanyOpen(bottomButtons()));
    const left = this.filterCompanyOpen(leftButtons());
    const backs = left.some(({ name }) => name === 'BackBtn') && this.offersWayBack();
    const hidden = [this.isNoticeShow ? '' : 'NoticeBtn', backs ? 'MapBtn' : 'BackBtn'];
    this.buildColumn(
      this.LefIconMenu,
      left.filter(({ name }) => !hidden.includes(name)),
    );
    const isGrown = lumo.RoleData.CompanyLevel >= ATHLETICS_LEVEL;
    this.buildColumn(
      this.RightIconMenu,
      this.filterCompanyOpen(rightButtons()).filter(({ name }) => isGrown || name !== 'AthleticsBtn'),
    );
    this.updateMapName();
    this.setButtonRedPoint('NoticeBtn', true);
    this.updateSecretaryRedPoint();
    this.refreshRedPoint();
    this.layOutColumns();
    this.taskInfo.update();
    this.updateCompanyLvTip();
    clearBars();
  }

  private dropButtons(): void {
    for (const [name, button] of this.buttons) {
      lumo.EventManager.removeEventListener(button);
      Reflect.deleteProperty(this, name);
    }
    this.buttons.clear();
  }

  /** Those that the company's level shows, and whose unlocking was celebrated. */
  private filterCompanyOpen(buttons: ToolButton[]): ToolButton[] {
    const level = lumo.RoleData.CompanyLevel;
    const celebrated = lumo.EffectsNotify.buttonsToCome;
    return buttons.filter(
      ({ name }) => level >= lumo.ConfigFunctionLimit.GetBtnVisibleCompanyLevel(name) && !celebrated.includes(name),
    );
  }

  /** Who is only looking can always leave; in the clan's district the map's button does it once there is one. */
  private offersWayBack(): boolean {
    const scene = lumo.SceneData;
    const mapLevel = lumo.ConfigFunctionLimit.GetBtnVisibleCompanyLevel('MapBtn');
    const inClanDistrict = scene.MapType === lumo.AppConfig.MAP_CITY_E;
    return scene.isOnlyLook || (inClanDistrict && lumo.RoleData.CompanyLevel < mapLevel);
  }

  private buildRow(buttons: ToolButton[]): void {
    const row = this.ToolBarMenu;
    const isSuper = lumo.SourceUtils.isSuper();
    const gap = isSuper ? 5 : 18;
    row.removeChildren();
    const isRaised = buttons.length === 6 && !isSuper;
    this.dock.source = `FMainUI_Dock${isRaised ? 'Raised' : ''}_png`;
    buttons.forEach((record, i) => {
      const button = this.make(record, 'MainIconSkin');
      const isOuter = i === 0 || i === 5;
      button.x = (button.width + gap) * i + button.width / 2;
      button.y = 50 + button.height / 2 - (isRaised && isOuter ? 18 : 0);
      row.addChild(button);
      row.width = (button.width + gap) * buttons.length - gap;
    });
  }

  private buildColumn(column: Group, buttons: ToolButton[]): void {
    column.removeChildren();
    for (const record of buttons) {
      const button = this.make(record, 'MainSmallIconSkin');
      button.labelDisplay.size = record.size ?? 26;
      column.addChild(button);
    }
  }

  private make({ name, icon, lan }: ToolButton, skin: string): MainButton {
    const button = MainButton.create(name, skin);
    button.show(icon, lan);
    button.gray = lumo.RoleData.CompanyLevel < lumo.ConfigFunctionLimit.GetBtnGrayCompanyLevel(name);
    button.anchorX = button.width / 2;
    button.anchorY = button.height / 2;
    lumo.EventManager.addTouchScaleListener(button, this, () => attempt(this, () => this.execute(name)));
    this.buttons.set(name, button);
    // The guide points at buttons by their names.
    Object.assign(this, { [name]: button });
    return button;
  }

  /** Stacked upwards from the bottom. */
  layOutColumns(): void {
    for (const column of [this.LefIconMenu, this.RightIconMenu]) {
      let y = column.height - 50;
      for (const button of [...column.children].reverse()) {
        button.x = 45;
        button.y = y;
        y -= button.height + 20;
      }
    }
  }

  /** A grey button only says which level it needs. */
  execute(name: string): void {
    if (!lumo.TaskData.CheckCompanyLevelReached(name)) return;
    const all = [...bottomButtons(), ...leftButtons(), ...rightButtons()];
    all.find((record) => record.name === name)?.tap();
  }

  updateMapName(): void {
    const name = lumo.Language.IsExist(500100 + lumo.SceneData.MapType);
    const button = this.buttons.get('MapBtn');
    if (button && name) button.showLongName(name);
    MainButton.nameAlike(this.ToolBarMenu.children);
    MainButton.nameAlike([...this.LefIconMenu.children, ...this.RightIconMenu.children]);
  }

  setToolBarVisible(shown: boolean): void {
    for (const group of [this.ToolBarMenu, this.LefIconMenu, this.RightIconMenu]) group.visible = shown;
  }

  // ── Red dots ───────────────────────────────────────────────────────────────────────────────────────────────────

  setButtonRedPoint(name: string | undefined, shown: boolean): void {
    const button = this.buttons.get(name ?? '');
    if (button) button.redSpot.visible = shown;
  }

  showRedPoint(record: RedPointRecord): void {
    const type = record.red_point_type;
    if (!RedPoint.checkFunctionOpen(type)) return;
    RedPoint.setData(record);
    this.setButtonRedPoint(RedPoint.getToolBarButton2Type(type), true);
  }

  hideRedPoint(type: number): void {
    RedPoint.removePoint(type);
    const remains = RedPoint.isBusinessRedPoint(type)
      ? RedPoint.checkBusinessRedPoint()
      : RedPoint.isClanRedPoint(type) && RedPoint.checkClanRedPoint();
    this.setButtonRedPoint(RedPoint.getToolBarButton2Type(type), remains);
    this.updateTradeRedPoint();
  }

  refreshRedPoint(): void {
    this.updateTradeRedPoint();
    // What lit them may be gone, with the account before.
    for (const name of ['BusinessBtn', 'Daily']) this.setButtonRedPoint(name, false);
    for (const type of RedPoint.litTypes) this.setButtonRedPoint(RedPoint.getToolBarButton2Type(type), true);
    if (lumo.SquareModule.isSquareReward()) RedPoint.showRedPointByType(RedPointType.Square);
    if (lumo.CharityData.isLotteryWin()) RedPoint.showRedPointByType(RedPointType.Lottery);
    if (lumo.ShopData.hasZeroInventory()) RedPoint.showRedPointByType(RedPointType.Purchase);
    this.updateCompanyLvTip();
    this.updateShopRedPoint();
    this.setButtonRedPoint('StockBtn', lumo.StockData.LeftTimes > 0);
    this.setButtonRedPoint('ClanBtn', RedPoint.checkClanRedPoint());
  }

  private updateTradeRedPoint(): void {
    this.setButtonRedPoint('TradeBtn', lumo.TradeData.isBoatHaveLeftTimes());
  }

  /** The company could rise, or a department lags behind it. */
  updateCompanyLvTip(): void {
    const canGrow =
      lumo.ConfigCompanyLevel.checkCompanyCanUpgrade() ||
      lumo.ConfigCompanyLevel.getNeedRedPointDepartments().length > 0;
    this.setButtonRedPoint('CompanyBtn', Boolean(canGrow));
  }

  updateShopRedPoint(): void {
    const scene = lumo.SceneData;
    if (scene.inBcMap || scene.isOnlyLook || !Object.keys(lumo.GameData.ShopList).length) return;
    const isCrowded = Object.values(lumo.GameData.ShopList).some((shop) => lumo.ShopData.getHotState(shop) === 1);
    this.setButtonRedPoint('ShopBtn', Boolean(isCrowded));
  }

  updateSecretaryRedPoint(): void {
    const { Secre_Red, isSupportCalling } = lumo.SecretaryData;
    this.setButtonRedPoint('SecretaryBtn', Secre_Red || isSupportCalling);
  }

  /** Also for a button that has yet to come: it then comes with its dot. */
  CheckDailyMessagePop(): void {
    const isDone = lumo.TaskData.CheckAchievementMessagePop() || lumo.TaskData.CheckDailyMessagePop();
    if (isDone) RedPoint.showRedPointByType(RedPointType.TaskDaily);
    else this.hideRedPoint(RedPointType.TaskDaily);
  }

  // ── Chat line and task strip ───────────────────────────────────────────────────────────────────────────────────

  /**
   * The channel in its colour, who speaks, and as much as fits of what is said. Its own colours are made for the chat's
   * light ground, and its links are followed there.
   */
  UpdateChatInfo({ chat_type = 0, chat_msg, chat_role }: ChatLine): void {
    const { Utils, ChatConfig } = lumo;
    if (!chat_msg.chat_data) return;
    const words = chat_msg.chat_data.trimEnd().replace(/<\/?(?:color|clk|u)\b[^<>]*>/gi, '');
    const said = Utils.cleanRich(lumo.ChatUtil.ConvertFaceStr(words));
    const name = ChatConfig.ChatContentText[chat_type];
    const channel = name ? text(name) : '';
    const colour = ChatConfig.ChatContentColorStr[chat_type] ?? '000000';
    const tag = channel && `<color=#${colour}>[${channel}]</color>  `;
    const line = chat_role?.nick ? text('chat.says', Utils.escapeRich(chat_role.nick), said) : said;
    this.chatText!.subText = `${tag}${line}`;
    this.grpChat.visible = true;
  }

  showChatNotice(shown: boolean): void {
    this.grp_chat.visible = shown;
  }

  private onClickTaskTip(): void {
    const scene = lumo.SceneData;
    if (scene.inBcMap || scene.isOnlyLook) {
      lumo.MessageTip.AddMessageError2Tag(scene.clanId > 0 ? 321414 : 731499);
    } else {
      this.taskInfo.onClick();
    }
  }

  // ── End of the business competition ────────────────────────────────────────────────────────────────────────────

  addCountDown(): void {
    const { TimerQueue, Config, Utils } = lumo;
    const end = lumo.ActivityBcData.start_time + Number(Config.CompetitionSystem.Activity_Time?.Value ?? 0);
    if (end - Utils.getServerTime() > LAST_MINUTES) return;
    TimerQueue.callAt(COUNT_DOWN, end, () => this.addCountDownNode());
  }

  addCountDownNode(): void {
    const { popUpLevel, stageWidth } = lumo.ApplicationMediator.app();
    this.removeNotice();
    const label = new Label(text(370109));
    label.size = 24;
    const background = new Image('FLogin_AgreementBg_png');
    background.grid = [40, 22, 6, 14];
    background.width = label.width;
    background.height = 40;
    label.x = background.x = (stageWidth - label.width) / 2;
    label.y = 208;
    background.y = 200;
    this.noticeBg = popUpLevel.addChild(background);
    this.noticeLabel = popUpLevel.addChild(label);
  }

  /** Also one that waits for its time: it would appear in the city. */
  removeNotice(): void {
    lumo.TimerQueue.removeTimerEventByName(COUNT_DOWN);
    this.noticeLabel?.removeFromParent();
    this.noticeBg?.removeFromParent();
    this.noticeLabel = this.noticeBg = null;
  }
}
