import { AppFacade } from '../../core/AppFacade.ts';
import { AppConfig, type ListedServer } from '../../core/platform/AppConfig.ts';
import { RoleDot } from '../../core/RoleDot.ts';
import { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Stage } from '../../engine/display/Stage.ts';
import type { Box } from '../../engine/kit/Box.ts';
import type { ToggleButton } from '../../engine/kit/Button.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { showWhenWhole } from '../../engine/resource/showWhenWhole.ts';
import { sounds } from '../../engine/sound/Sounds.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { LoadControl } from '../LoadControl.ts';
import { SettingCommand } from '../settings/SettingCommand.ts';
import type { ServerListPanel } from './ServerListPanel.ts';

/** Where the central group stands on the design screen. */
const GROUP_TOP = 784;
/** What the agreement's line may take of the screen, its box aside. */
const AGREEMENT_WIDTH = 680;
/** The backgrounds reach over nearly every phone; the few longer ones get them a little larger. */
const BACKGROUND_HEIGHT = 1624;
/** Distances of the platforms' login buttons from the middle, by how many there are. */
const PLACES = [[], [0], [-160, 160], [-240, 0, 240]];
/** Logo and background of some channels; an empty background leaves the usual one. */
const CHANNEL_LOOKS: Record<string, [logo: string, background: string]> = {
  apkpelago: ['logo_pelago2', 'k315'],
  ubxandroid: ['logo_pelago7', ''],
  tosku: ['logo_pelago8', 'tosku'],
  ubx: ['logo_pelago9', 'ubx'],
  pelago9: ['logo_pelago10', 'k315_ios'],
  pelago11: ['logo_pelago11', 'tulqe'],
  pelago12: ['logo_pelago12', 'nevoh'],
  pelago13: ['logo_pelago13', 'rimu'],
  brovandroid: ['logo_empty', ''],
};
/** Store packages whose players are told of a newer one. */
const VERSION_NOTICES = ['orvantios2', 'orvantios', 'kivoios14'];
/** Starts that ended while the click sound was being loaded; after so many the device plays no effects any more. */
const CRASHES = 2;

/**
 * The first screen: the city, the game's name, and a bar until the login button can be pressed. It passes every press on
 * to the load controller.
 */
export class LoadingUI extends CComponent {
  declare m_pGroup: Group;
  declare m_topGroup: Group;
  declare m_bottomGroup: Group;
  declare m_pLogoImg: Image;
  declare m_pBgImg: Image;
  declare m_pProgressGroup: Group;
  declare m_pProgressImg: Image;
  declare m_pProgressMask: Box;
  declare m_pProgressBg?: Image;
  declare m_pProgressStar: Image;
  declare m_pStateLbl: Label;
  declare m_pLoginBtn: Group;
  declare labelDisplay: Label;
  declare m_pSwichBtn: Group;
  declare labelDisplay1: Label;
  declare m_pLoginQQBtn: Group;
  declare labelDisplay2: Label;
  declare m_pLoginWxBtn: Group;
  declare labelDisplay3: Label;
  declare m_pLoginByOther?: Group;
  declare labelDisplay5?: Label;
  declare m_pSelServerGrp: Group;
  declare m_pServerName: Label;
  declare m_pServerTip: Label;
  declare userProto_group: Group;
  declare m_agreeCb: ToggleButton;
  declare m_companyTxt?: Label;
  declare m_userTxt?: Label;
  declare m_pTip0: Label;
  declare m_pTip1: Label;
  declare m_pTip2: Label;
  declare m_pVerLbl0?: Label;
  declare m_pVerLbl1: Label;
  declare m_pVerLbl2: Label;
  declare m_pVerLbl3: Label;
  declare m_pVersionLbl: Label;
  declare m_pContactLbl: Label;
  declare m_ageTips: Image;
  declare m_login_img?: Group;
  declare clear_btn?: Group;

  private versionUpdateIsShow = false;
  private servers: ServerListPanel | null = null;
  /** What is known to be done, of how much. */
  private done = 0;
  private total = 1;
  /** The bar's movement from there to the next thing: since when, and in how many steps it goes half the way. */
  private simulation: { start: number; steps: number; time: number } | null = null;

  constructor(
    readonly m_pLoadControl: LoadControl,
    waitsForPictures = false,
  ) {
    super();
    if (waitsForPictures) showWhenWhole(this);
    const { NativeHelper, Utils } = lumo;
    const file = NativeHelper.isNative()
      ? 'LoginViewNavSkin'
      : AppConfig.IsWxGame
        ? 'LoginViewWxSkin'
        : 'LoginViewSkin';
    this.skinName = Utils.getAppSkin('setting', file);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { EventManager, NativeHelper, SettingData, Sound } = lumo;
    this.m_pLoginBtn.visible = false;
    this.m_pSwichBtn.visible = false;
    this.userProto_group.visible = false;
    this.m_pProgressImg.mask = this.m_pProgressMask;
    this.setProgress(0, 1);
    this.m_pStateLbl.text = lumo.Language.getLanguage('load_first');
    EventManager.addTouchScaleListener(this.m_pLoginBtn, this, this.loginBtnClick);
    EventManager.addTouchScaleListener(this.m_pSwichBtn, this, () => this.m_pLoadControl.switchClick());
    EventManager.addTouchTapListener(this.m_pSelServerGrp, this, this.onServerTap);
    EventManager.addTouchTapListener(this.m_ageTips, this, this.onAgeTap);
    this.stage?.on(DisplayObject.RESIZE, this.resize, this);
    this.bindPlatformButtons();
    if (this.clear_btn) EventManager.addTouchTapListener(this.clear_btn, this, () => lumo.LocalData.setOpenId(''));
    this.resize();
    SettingData.initSetting();
    if (NativeHelper.isNative()) this.guardEffects();
    Sound.fetch('BtnClick');
    this.setAgreecb();
    if (this.m_companyTxt) EventManager.addTouchTapListener(this.m_companyTxt, this, this.onPrivacyTap);
    if (this.m_userTxt) EventManager.addTouchTapListener(this.m_userTxt, this, this.onAgreementTap);
    this.setVersionInfoText();
    NativeHelper.sendMessage('LoadGameFinished');
  }

  private bindPlatformButtons(): void {
    const { m_pLoadControl: control } = this;
    const buttons: [Group | undefined, () => void][] = [
      [this.m_pLoginQQBtn, () => control.loginByQQClick()],
      [this.m_pLoginWxBtn, () => control.loginByWeichatClick()],
      [this.m_pLoginByOther, () => control.loginByOther()],
    ];
    for (const [button, login] of buttons) {
      if (!button) continue;
      button.visible = false;
      lumo.EventManager.addTouchScaleListener(button, this, () => this.checkLogin() && login());
    }
  }

  /** Some devices die of their first sound effect: who did so twice goes on without. */
  private guardEffects(): void {
    const { LocalData, SettingData } = lumo;
    if (!SettingData.EffectIsPlay) return;
    const crashes = Number(LocalData.getData(SettingData.IsEffectCrash));
    if (crashes >= CRASHES) {
      SettingData.IsCloseEffect = true;
      return;
    }
    LocalData.setData(SettingData.IsEffectCrash, crashes + 1);
    // A sound that cannot be had was survived as well.
    sounds.load('BtnClick_mp3', () => LocalData.setData(SettingData.IsEffectCrash, 0));
  }

  // ── Progress ───────────────────────────────────────────────────────────────────────────────────────────────────

  /** Tells the bar how many things are done, of how many. */
  showDone(done: number, total: number): void {
    this.done = done;
    this.total = total;
    if (this.simulation) this.simulation.start = clock.now();
    this.setProgress(done, total);
  }

  /**
   * Lets the bar move while nobody can say how far something is: towards the next thing that will be done, ever slower,
   * and never up to it.
   */
  simulationLoad(steps: number, time = 5): void {
    this.stopLoader();
    this.simulation = { start: clock.now(), steps, time };
    clock.addFrame(this.moveOn, this);
  }

  private moveOn(now: number): void {
    const { start, steps, time } = this.simulation!;
    const gone = (now - start) / time;
    const next = Math.floor(this.done) + 1;
    this.setProgress(this.done + ((next - this.done) * gone) / (gone + steps), this.total);
  }

  stopLoader(): void {
    clock.removeFrame(this.moveOn, this);
    this.simulation = null;
  }

  /** On an iPad the bar is always full. */
  setProgress(value: number, maximum: number): void {
    const { width } = this.m_pProgressGroup;
    const filled = lumo.SourceUtils.isIpad10Following ? width : (width * Math.min(value, maximum)) / maximum;
    this.m_pProgressMask.width = filled;
    if (this.m_pProgressBg) this.m_pProgressBg.width = width;
    const star = this.m_pProgressStar;
    star.x = filled - star.width;
    star.visible = star.x >= 0;
  }

  setTip(text: string): void {
    if (!text) return;
    this.m_pStateLbl.text = text;
    lumo.NativeHelper.setLoadTip(text);
  }

  /** While something is loaded there is a bar; otherwise there are buttons. */
  showProgress(busy = true): void {
    if (!this.m_pLoginBtn) return;
    const { SourceUtils, NativeHelper, Utils } = lumo;
    const canSwitch = Utils.isCanSwitch();
    this.m_pProgressGroup.visible = busy;
    this.m_pStateLbl.visible = busy;
    this.userProto_group.visible = !busy && asksForAgreement();
    this.m_pLoginBtn.visible = !busy;
    this.m_pSwichBtn.visible = !busy && canSwitch;
    this.m_pSelServerGrp.visible = !busy && Number(AppConfig.Server.id) !== 0;
    if (SourceUtils.isWxQQ()) this.showPlatformButtons(busy);
    else if (NativeHelper.isNative()) for (const button of this.platformButtons) button.visible = false;
    if (!canSwitch) this.m_pLoginBtn.horizontalCenter = 0;
    // The shell may log in by itself while the player still chooses.
    if (busy) this.servers?.onDestroy();
  }

  private get platformButtons(): Group[] {
    return [this.m_pLoginQQBtn, this.m_pLoginWxBtn, this.m_pLoginByOther].filter((button) => button !== undefined);
  }

  private showPlatformButtons(busy: boolean): void {
    const { SourceUtils, NativeHelper } = lumo;
    const { PLATFORM, isWXAppInstalled } = AppConfig;
    this.m_pSwichBtn.visible = false;
    if (lumo.RoleData.isCacheLogin) {
      for (const button of this.platformButtons) button.visible = false;
      this.m_pLoginBtn.visible = !busy;
      if (NativeHelper.IsLoginSuccess && PLATFORM === 'ysdkandroid') this.m_pSwichBtn.visible = !busy;
      else this.m_pLoginBtn.horizontalCenter = 0;
      return;
    }
    this.m_pLoginBtn.visible = false;
    this.m_pLoginQQBtn.visible = !busy && PLATFORM !== 'kivoios14';
    this.m_pLoginWxBtn.visible = !busy && Boolean(isWXAppInstalled);
    if (this.m_pLoginByOther) this.m_pLoginByOther.visible = !busy && SourceUtils.isIOS();
    const shown = this.platformButtons.filter((button) => button.visible);
    shown.forEach((button, i) => (button.horizontalCenter = PLACES[shown.length][i]));
  }

  // ── Login ──────────────────────────────────────────────────────────────────────────────────────────────────────

  showLogin(): void {
    const { DotUtils, NativeHelper, SourceUtils, Language } = lumo;
    DotUtils.sendDot(RoleDot.D_ON_SERVER);
    NativeHelper.destroyNativeSplash();
    this.showServer();
    this.setAgreecb();
    this.labelDisplay.text = Language.getLanguage('loginBtn') || '登录游戏';
    this.labelDisplay1.text = Language.getLanguage('switchBtn');
    if (this.m_pLoginQQBtn) this.labelDisplay2.text = Language.getLanguage('qqLoginBtn');
    if (this.m_pLoginWxBtn) this.labelDisplay3.text = Language.getLanguage('wxLoginBtn');
    if (this.labelDisplay5) this.labelDisplay5.text = Language.getLanguage('touristLoginBtn');
    if (!AppConfig.IsWxGame) {
      this.setVersionHide();
      this.m_pBgImg.source = 'loading_ios_jpg';
    }
    this.showProgress(false);
    this.stopLoader();
    this.setVersionText();
    this.setTipLan();
    if (SourceUtils.isPramm()) this.m_pLogoImg.source = 'FLogin_logoPramm_png';
  }

  setServerData(server: ListedServer): void {
    AppConfig.CurServer = server;
    this.showServer();
  }

  showServer(): void {
    const { area_name, name } = AppConfig.Server;
    this.m_pServerName.text = `${area_name ?? ''} ${name}`.trim();
    this.m_pServerTip.text = lumo.Language.getLanguage('clickChooseSer');
    lumo.Utils.followLabelAndAutoWith(this.m_pServerName, this.m_pServerTip, 10);
  }

  /** Whether the player may enter now; says why not. */
  checkLogin(): boolean {
    if (lumo.SourceUtils.isServerUpdate()) {
      clock.callLater(() =>
        lumo.MessageTip.AddMessageError(AppConfig.Server.msg || lumo.Language.getLanguage('maintenance')),
      );
      return false;
    }
    return !lumo.SourceUtils.checkContentUpdate();
  }

  private loginBtnClick(): void {
    if (Number(AppConfig.Server.id) === 0) {
      this.m_pLoadControl.m_pMain.reloadGame();
      return;
    }
    if (!this.checkLogin()) return;
    if (!this.m_agreeCb.selected && asksForAgreement()) {
      lumo.MessageTip.AddMessageInfo2Tag('readTip');
      return;
    }
    lumo.Sound.loadSound('GameStartBtnClk', true);
    this.m_pLoadControl.loginClick();
    lumo.LocalData.setData(lumo.SettingData.IsAgreeCb + AppConfig.OPEN_ID, 1);
  }

  /** Tables and texts are in: the session begins. */
  doEnterGame(): void {
    if (this.m_pLoadControl.isLoadedFinished()) lumo.GameMain.startup(this.m_pLoadControl);
  }

  /** Ticked for whoever has agreed on this device before. */
  private setAgreecb(): void {
    const openId = lumo.LocalData.getOpenId();
    const agreed = openId && lumo.LocalData.getData(lumo.SettingData.IsAgreeCb + openId);
    if (!openId) this.m_agreeCb.selected = false;
    else if (Number(agreed)) this.m_agreeCb.selected = Number(agreed) === 1;
  }

  private onServerTap(): void {
    this.servers = lumo.ApplicationMediator.app().popUpLevel.addChild(new lumo.ServerListPanel());
  }

  private onAgeTap(): void {
    AppFacade.sendNotification(SettingCommand.AgeTipsView);
  }

  private onPrivacyTap(): void {
    lumo.UpManager.popView(new lumo.UserPrivacyView(), lumo.Language.getLanguage('privacyTitle'));
  }

  private onAgreementTap(): void {
    lumo.UpManager.popView(new lumo.UserProtoView(), lumo.Language.getLanguage('protoTitle'));
  }

  // ── Looks and texts ────────────────────────────────────────────────────────────────────────────────────────────

  changeLoadingStyle(): void {
    const { LogoName, LoadingBgName } = lumo.NativeHelper;
    if (LogoName) {
      this.m_pLogoImg.source = `${LogoName}_png`;
      if (LoadingBgName) this.m_pBgImg.source = `${LoadingBgName}_png`;
      return;
    }
    const look = Object.hasOwn(CHANNEL_LOOKS, AppConfig.PLATFORM) && CHANNEL_LOOKS[AppConfig.PLATFORM];
    if (!look) return;
    const [logo, background] = look;
    this.m_pLogoImg.source = `FLogin_${logo}_png`;
    if (background) this.m_pBgImg.source = `loading_${background}_png`;
    if (AppConfig.PLATFORM === 'brovandroid') this.showRegistration(false);
  }

  showLogo(): void {
    this.m_pLogoImg.visible = true;
  }

  login_img_vis(visible: boolean): void {
    if (this.m_login_img) this.m_login_img.visible = visible;
  }

  private setTipLan(): void {
    const { Language, Utils } = lumo;
    this.m_pTip0.text = Language.getLanguage('trust');
    this.m_pTip1.text = Language.getLanguage('health1');
    this.m_pTip2.text = Language.getLanguage('health2');
    if (this.m_companyTxt) Utils.setRichLabel(this.m_companyTxt, Language.getLanguage('company'));
    if (this.m_userTxt) Utils.setRichLabel(this.m_userTxt, Language.getLanguage('userTips'));
    this.fitAgreement();
    this.setVersionInfoText();
  }

  /** Its line is as long as the language makes it, and grows with the group on a tall, narrow screen. */
  private fitAgreement(): void {
    const line = this.userProto_group;
    line.scaleX = line.scaleY = Math.min(1, AGREEMENT_WIDTH / (line.width * this.m_pGroup.scaleX));
  }

  /** Channels that must name their publisher's registration set its lines here. */
  private setVersionInfoText(): void {
    const isChecked = AppConfig.PLATFORM === 'zolbios1' && AppConfig.IsChecking;
    if (isChecked || AppConfig.hideCopyrightInfo) this.showRegistration(false);
  }

  setVersionHide(): void {
    this.showRegistration(false);
  }

  private showRegistration(visible: boolean): void {
    for (const line of [this.m_pVerLbl0, this.m_pVerLbl1, this.m_pVerLbl2, this.m_pVerLbl3]) {
      if (line) line.visible = visible;
    }
  }

  setVersionText(): void {
    const isNative = lumo.NativeHelper.isNative();
    this.m_pVersionLbl.text = isNative
      ? `${lumo.Language.getLanguage('versionNumber')} ${AppConfig.Packaged_Version}`
      : '';
    this.m_pContactLbl.text = isNative ? lumo.Language.getLanguage(contactKey()) : '';
    if (this.versionUpdateIsShow) return;
    this.versionUpdateIsShow = true;
    this.showVersionUpdateView();
  }

  showVersionUpdateView(): void {
    if (VERSION_NOTICES.includes(AppConfig.PLATFORM)) AppFacade.sendNotification(SettingCommand.VersionUpdateView);
  }

  resize(): void {
    const stage = this.stage as Stage;
    this.width = stage.width;
    this.height = stage.height;
    // An app may tell of its notch when the screen stands. The page then grows behind it.
    if (AppConfig.isPHX) {
      this.m_topGroup.top = 60;
      this.m_bottomGroup.bottom = 40;
    }
    const scale = stage.height / AppConfig.CONTENT_HEIGHT;
    this.m_pGroup.scaleX = this.m_pGroup.scaleY = scale;
    this.m_pGroup.y = GROUP_TOP * scale;
    this.fitAgreement();
    this.m_pBgImg.scaleX = this.m_pBgImg.scaleY = Math.max(1, stage.height / BACKGROUND_HEIGHT);
  }

  onDestroy(): void {
    lumo.EventManager.removeEventListeners(this);
    this.stage?.off(DisplayObject.RESIZE, this.resize, this);
    this.removeFromParent();
    resources.destroy('lanuch');
  }

  protected override onLeaveStage(): void {
    this.stopLoader();
    super.onLeaveStage();
  }
}

/** These platforms have the player accept their own. */
function asksForAgreement(): boolean {
  return !AppConfig.IsWxGame && AppConfig.PLATFORM !== 'brovandroid';
}

function contactKey(): string {
  const { PLATFORM, channel } = AppConfig;
  if (['kandaios', 'kandaandroid'].includes(PLATFORM)) return '';
  if (PLATFORM === 'quickhunfu' && Number(channel) === 15) return '';
  if (PLATFORM === 'apkpelago') return 'contactQQPelago';
  if (PLATFORM === 'ubx' || PLATFORM === 'ubxandroid') return 'contactQQubx';
  return PLATFORM.includes('znrios') ? 'contactQQZennor' : 'contactQQ';
}
