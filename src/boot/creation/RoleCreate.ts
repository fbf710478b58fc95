import { hostPlatform } from '../../core/hostPlatform.ts';
import { AppConfig } from '../../core/platform/AppConfig.ts';
import { queryTail } from '../../core/platform/query.ts';
import { RoleDot } from '../../core/RoleDot.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { TextInput } from '../../engine/kit/TextInput.ts';
import { Ease, Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import type { GReqInit, GResInit } from '../../net/messages.ts';
import { isWaiting, request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { Direction } from '../../ui/sharedEnums.ts';
import { CreationScreen } from './CreationScreen.ts';
import type { RoleCreateItem } from './RoleCreateItem.ts';

interface Place {
  x: number;
  y: number;
  scale: number;
  /** Order of drawing: higher ones stand in front. */
  z: number;
  visible: boolean;
}

/** Where the six stand, by `pos`. The first is the chosen one; one of them is always out of sight. */
const PLACES: readonly Place[] = [
  { x: 375, y: 1200, scale: 1.5, z: 5, visible: true },
  { x: 100, y: 1080, scale: 1.3, z: 4, visible: true },
  { x: -175, y: 940, scale: 0.8, z: 2, visible: true },
  { x: 1200, y: 820, scale: 0.6, z: 0, visible: false },
  { x: 925, y: 940, scale: 0.8, z: 1, visible: true },
  { x: 650, y: 1080, scale: 1.3, z: 3, visible: true },
];
const ENDS = [2, 3];
const INFO_TOP = 914;
const TURN = 500;
/** A finger that moves no farther has tapped. */
const TAP = 20;
/** First of the texts about the people; each has ten keys. */
const TEXTS = 112000;
const CHINESE = 1;

/** What the platform server knows of whoever invited the player. */
interface Investor {
  error?: string | number;
  rid?: number;
}

/** A new player chooses who to be, and names the company. */
export class RoleCreate extends CreationScreen {
  declare Group_Main: Group;
  declare Group_RoleShow: Group;
  declare Group_RoleInfo: Group;
  declare Lbl_Name: Label;
  declare Lbl_Name1: Label;
  declare Lbl_Name2: Label;
  declare Lbl_Name3: Label;
  declare Group_Input: Group;
  declare input_Name: TextInput;
  declare img_Rand: Image;
  declare Btn_Sure: ComButton;
  declare RoleCreateBg: Image;

  /** A turn of the carousel is running. */
  m_bIsMove = false;
  m_iMoveDirection: Direction | 0 = 0;
  /** Where the finger came down. */
  m_iPreX = 0;
  /** Until the player has written a name, each person brings one along. */
  autoChangeName = true;
  /** The name that makes room while the player writes. */
  private suggestion = '';
  m_pCreateData: Partial<GReqInit> | null = null;

  static prepare(priority?: number): void {
    void CreationScreen.fetch('FLogin_RoleCreateBg_jpg', ['FRoleCreate', 'PlayerHalf_Role'], priority);
  }

  constructor() {
    super();
    this.initApp('role/RoleCreate');
  }

  protected get body(): Group {
    return this.Group_Main;
  }

  protected get background(): Image {
    return this.RoleCreateBg;
  }

  private get roles(): RoleCreateItem[] {
    return Array.from({ length: PLACES.length }, (_, i) => this.Group_RoleShow.getChildByName(`role${i + 1}`)).filter(
      (item) => item !== null,
    ) as RoleCreateItem[];
  }

  private get chosen(): RoleCreateItem | undefined {
    return this.roles.find(({ pos }) => pos === 0);
  }

  private get actor(): number {
    return this.chosen?.roleId ?? 1;
  }

  override onCreate(): void {
    super.onCreate();
    const { EventManager } = lumo;
    this.initRoles();
    EventManager.addEventListener(this.Group_RoleShow, TouchEvent.BEGIN, this, this.onTouchBegin);
    EventManager.addEventListener(this.Group_RoleShow, TouchEvent.MOVE, this, this.onTouchMove);
    EventManager.addEventListener(this.Group_RoleShow, TouchEvent.END, this, this.onTouchEnd);
    EventManager.addEventListener(this.Group_RoleShow, TouchEvent.RELEASE_OUTSIDE, this, this.onTouchLeft);
    EventManager.addEventListener(this.input_Name, TextInput.FOCUS_IN, this, this.onNameEntered);
    EventManager.addEventListener(this.input_Name, TextInput.FOCUS_OUT, this, this.onNameLeft);
    EventManager.addTouchScaleStopBubbleListener(this.Btn_Sure, this, this.onBtnClick);
    EventManager.addTouchScaleStopBubbleListener(this.img_Rand, this, () => this.getRandName(true));
    if (AppConfig.FUID) this.getInvestorInfo(AppConfig.FUID);
    if (AppConfig.IsChecking) this.RoleCreateBg.source = 'FInvestor_LoginBg1_png';
    this.getRandName();
    this.onrefresh();
    this.speak();
  }

  protected fetchNext(): void {
    void lumo.SecretaryCreateView.prepare().then(() => {
      // By now the next screen may want the line for itself.
      if (lumo.UpManager.CurrentPanel === this) CreationScreen.fetchBeginning();
    });
  }

  // ── The carousel ───────────────────────────────────────────────────────────────────────────────────────────────

  private initRoles(): void {
    this.Group_Input.visible = true;
    this.Btn_Sure.text = lumo.Language.getLanguageNum(111906);
    this.input_Name.prompt = text('createRolePrompt', this.longest);
    this.Group_RoleInfo.y = INFO_TOP;
    for (const item of this.roles) {
      const { x, y, scale, visible } = PLACES[item.pos];
      item.onrefresh();
      Object.assign(item, { x, y, scaleX: scale, scaleY: scale, visible, setDark: item.pos !== 0 });
    }
    this.orderByDepth();
    this.showWhenLoaded(this.Group_RoleShow, 'PlayerHalf_Role');
  }

  /** The one in front covers the others. */
  private orderByDepth(): void {
    const { roles, Group_RoleShow: show } = this;
    const others = show.children.filter((child) => !roles.includes(child as RoleCreateItem));
    show.arrange([...others, ...roles.toSorted((a, b) => PLACES[a.pos].z - PLACES[b.pos].z)]);
  }

  protected get voice(): string {
    return `SoundRole${this.actor}`;
  }

  override onrefresh(): void {
    const first = TEXTS + 10 * this.actor;
    [this.Lbl_Name, this.Lbl_Name1, this.Lbl_Name2, this.Lbl_Name3].forEach((label, i) => {
      label.text = lumo.Language.getLanguageNum(first + i);
    });
  }

  private onTouchBegin({ stageX }: TouchEvent): void {
    this.m_iPreX = stageX;
    this.m_iMoveDirection = 0;
  }

  private onTouchMove({ stageX }: TouchEvent): void {
    if (this.m_iMoveDirection === 0 && Math.abs(stageX - this.m_iPreX) <= TAP) return;
    this.m_iMoveDirection = stageX < this.m_iPreX ? Direction.DIRECTION_LEFT : Direction.DIRECTION_RIGHT;
  }

  /** A tap brings the person on that side to the front. */
  private onTouchEnd(): void {
    const isRight = this.m_iPreX > this.width / 2;
    this.m_iMoveDirection ||= isRight ? Direction.DIRECTION_LEFT : Direction.DIRECTION_RIGHT;
    this.moveRole();
    this.m_iMoveDirection = 0;
  }

  /** A swipe may end beside the people. */
  private onTouchLeft(): void {
    if (this.m_iMoveDirection) this.onTouchEnd();
  }

  private moveRole(): void {
    if (this.m_bIsMove) return;
    this.m_bIsMove = true;
    const { roles } = this;
    const step = this.m_iMoveDirection === Direction.DIRECTION_LEFT ? 1 : 5;
    if (this.chosen) this.chosen.setDark = true;
    for (const item of roles) {
      const before = item.pos;
      item.pos += step;
      const { x, y, scale } = PLACES[item.pos];
      // From the one end of the row to the other it would run through the picture, behind everybody else.
      item.visible = !ENDS.includes(before) || !ENDS.includes(item.pos);
      const turn = Tween.get(item).to({ x, y, scaleX: scale, scaleY: scale }, TURN, Ease.cubicInOut);
      if (item === roles.at(-1)) turn.call(this.onTurned, this);
    }
    this.orderByDepth();
    lumo.Sound.fetch(this.voice);
    if (this.chosen) this.chosen.setDark = false;
  }

  private onTurned(): void {
    this.getRandName();
    this.onrefresh();
    this.m_bIsMove = false;
    lumo.Sound.stopAllEffect();
    lumo.Sound.play(this.voice);
  }

  // ── The name ───────────────────────────────────────────────────────────────────────────────────────────────────

  private onNameEntered(): void {
    if (!this.autoChangeName) return;
    this.suggestion = this.input_Name.text;
    this.input_Name.text = '';
  }

  private onNameLeft(): void {
    if (this.input_Name.text) this.autoChangeName = false;
    else if (this.autoChangeName) this.input_Name.text = this.suggestion;
  }

  getRandName(isForced = false): void {
    if (!isForced && !this.autoChangeName) return;
    const wish = { actor: this.actor, language: CHINESE };
    // The name on its way may be one that comes along by itself, and gives way to what the player writes.
    request(lumo.ConfigProto.PRO_REQ_ROLENAME, wish, { again: isForced }).for(this, ({ name }) => {
      // The player may have begun to write meanwhile.
      const isOwn = !this.autoChangeName || this.input_Name.focused;
      if (name && (isForced || !isOwn)) this.input_Name.text = name;
    });
  }

  // ── Founding the company ───────────────────────────────────────────────────────────────────────────────────────

  private onBtnClick(): void {
    if (!this.hasComeIn(this.Group_RoleShow)) return;
    lumo.DotUtils.sendDot(RoleDot.D_CHOICE);
    if (AppConfig.IsWxGame) hostPlatform().checkAppletMsg?.(this.input_Name.text, this, this.requestCreateRole);
    else this.requestCreateRole();
  }

  /** Of a name, in letters: an ideograph counts three. */
  private get longest(): number {
    return Number(lumo.Config.System.Register_Character_Length?.Value);
  }

  /** Text key of what is wrong with a name, 0 for a good one. */
  private faultOf(name: string, most: number): number {
    const { Utils } = lumo;
    if (!name) return 111913;
    if (Utils.checkStringLength(name) > most) return 111936;
    return Utils.hasNameEnable(name) ? 0 : 111937;
  }

  requestCreateRole(): void {
    if (isWaiting(lumo.ConfigProto.PRO_REQ_ROLECREATE)) return;
    const nick = this.input_Name.text.trim();
    const most = this.longest;
    const fault = this.faultOf(nick, most);
    if (fault) {
      lumo.MessageTip.AddMessageError2Tag(fault, most);
      return;
    }
    const { ConfigProto, RoleData } = lumo;
    const { TOKEN, PUSH_ID, APP_NAME, PLATFORM, login_type, account_type, channel, Server } = AppConfig;
    this.m_pCreateData = {
      nick,
      token: TOKEN,
      push_id: PUSH_ID,
      app_name: APP_NAME,
      lang: CHINESE,
      platform: PLATFORM,
      device_type: lumo.BuyGoldData.OSType(),
      actor: this.actor,
      login_type: Number(login_type),
      account_type: Number(account_type),
      investor_id: RoleData.investor_id,
      channel: String(channel ?? ''),
      server_id: Number(Server.id),
    };
    RoleData.Head = this.actor;
    request(ConfigProto.PRO_REQ_ROLECREATE, this.m_pCreateData).for(this, {
      answered: (answer) => this.onRoleInit(answer),
      failed: (why) => why === 'silence' && this.findOut('rid', (rid) => this.onRoleInit({ rid })),
    });
  }

  private onRoleInit({ rid, create_time }: Partial<GResInit> & { rid: number }): void {
    const { Utils, RoleData, NativeHelper, CSocket, SourceUtils } = lumo;
    const nick = this.m_pCreateData?.nick ?? '';
    const created = (AppConfig.CompanyCreateTime = create_time || Utils.getTime());
    Utils.sendRoleStatusReport(2, rid, nick);
    Utils.logCreateRole_Dovrel(rid, nick);
    hostPlatform().signLog?.(rid, nick, created);
    const { id, name } = AppConfig.Server;
    const now = String(Utils.getServerTime());
    NativeHelper.setGameRoleInfo(1, id, name, nick, rid, 0, 0, 1, RoleData.Head, 0, '', String(created), true, now);
    CSocket.getInstance().setRoleId(rid);
    RoleData.Nick = nick;
    notify(lumo.SecretaryCommand.SECRETARY_CREATE);
    if (SourceUtils.isWanBaOrWeiXin()) AppConfig.reportRegister?.();
    RoleData.sendRoleCreateReport();
  }

  // ── Who invited the player ─────────────────────────────────────────────────────────────────────────────────────

  private getInvestorInfo(account: string): void {
    const { SourceUtils, HttpClient } = lumo;
    const query: [string, unknown][] = [
      ['open_id', account],
      ['server_id', AppConfig.Server.id],
      ['platform', AppConfig.PLATFORM],
    ];
    if (SourceUtils.isComposePlatform()) query.push(['mplist', SourceUtils.getMplist()]);
    HttpClient.get(this.onInvestor, this, `action=user.investor${queryTail(query)}`);
  }

  private onInvestor(reply: Investor): void {
    if (reply.error && reply.error !== '0') {
      lumo.MessageTip.AddMessageError2Tag(reply.error);
      return;
    }
    lumo.RoleData.investor_id = Number(reply.rid) || 0;
    lumo.RoleData.currRoleInvestorInfo = reply;
  }

  override onDestroy(): void {
    for (const item of this.roles) {
      Tween.removeTweens(item);
      item.removeFromParent();
    }
    super.onDestroy();
    this.removeChildren();
    lumo.ImageManager.putUI('PlayerHalf_Role');
  }
}
