import { debug } from '../core/debug.ts';
import { lateScreens } from '../core/lateScreens.ts';
import { AppConfig } from '../core/platform/AppConfig.ts';
import { runEach } from '../core/runEach.ts';
import { clock } from '../engine/time/Clock.ts';
import { Timer } from '../engine/time/Timer.ts';
import { Tween } from '../engine/time/Tween.ts';
import { ConfigProto } from './ConfigProto.ts';
import { type AnswerCallback, CSocketCallback } from './CSocketCallback.ts';
import { entry } from '../core/platform/entry.ts';
import { lumo } from '../lumo.ts';
import type { AnswerTo, AnyRequest, GResLogin, RequestId } from './messages.ts';
import { Packet } from './Packet.ts';
import { ProtoBuilder } from './ProtoBuilder.ts';
import { LineWatch } from './LineWatch.ts';
import { abandonRequests, answerRequest, askAfterAnswers, askForWord, isWaiting, resumeRequests } from './request.ts';
import { Transport } from './Transport.ts';

// oxlint-disable-next-line no-explicit-any
type Callback<M> = (answer: AnswerTo<M>, id: number, param: any) => void;

/** Seconds between two checks for answers that never came. */
const CHECK = 1;
/** For so many milliseconds after a return it may still turn out that the line has died meanwhile. */
const AFTERMATH = 60_000;
/** After so many of absence that is likely: what joins a phone with the server forgets a line that says nothing. */
const LONG = 60_000;

/** These wait for no screen: they are about the city alone, or say why the player is thrown out. */
const AT_ONCE: ReadonlySet<number> = new Set([
  ...[ConfigProto.PRO_REQ_ENTERMAP, ConfigProto.PRO_REQ_LANDLIST].map(ConfigProto.getResProtocol),
  ...[ConfigProto.GResLoginForbid, ConfigProto.GResForcedOffline, ConfigProto.GResDuplicateLogin],
]);

/** The one connection to the game server. A closed one is thrown away: ask `getInstance` again. */
export class CSocket {
  /** Seconds between two ticks of the game's timers. */
  static readonly TIMER = 30;
  static readonly TRY_ERR_NUM = 3;

  /** Reconnections tried since the last one that worked. */
  static tryErrNum = 0;
  /** When the host platform hid the game, by the wall clock; 0 while it is shown. */
  static wxOnHideTime = 0;
  /** Until then an absence is to blame when a line ends: without end while nobody sees the game. */
  private static absentUntil = -Infinity;
  /** By the wall clock, which also counts a device's sleep. */
  private static leftAt = Infinity;
  /** When the game's timers were ticked last, by the wall clock, on whichever connection. */
  private static tickedAt = 0;

  private static instance: CSocket | null = null;

  private readonly m_pSocket = new Transport({
    opened: () => this.onConnected(),
    received: (data) => this.onReceive(data),
    closed: () => this.onClose(),
    failed: () => this.onError(),
  });
  private readonly m_pHeartbeatTimer = new Timer(CSocket.TIMER * 1000);
  private readonly m_pCheckTimer = new Timer(CHECK * 1000);
  private readonly watch = new LineWatch(() => this.onSilence());
  private m_bIsConnected = false;
  private m_bIsShowClose = true;
  /** By answer id, oldest first. */
  private m_pRequestCalls = new Map<number, CSocketCallback[]>();
  /** Came while nothing could open a screen yet. */
  private early: (() => void)[] = [];
  private m_pIp = '';
  private m_iPort = 0;
  private m_pConnectedCallback: (() => void) | null = null;
  private m_pConnectedObj: object | null = null;
  private m_pResLogin: GResLogin | null = null;

  private constructor() {
    this.m_pHeartbeatTimer.on(Timer.TIMER, this.onTimer, this);
    this.m_pCheckTimer.on(Timer.TIMER, this.onCheckTimer, this);
  }

  static getInstance(): CSocket {
    return (this.instance ??= new CSocket());
  }

  static requestWithCallback<M extends AnyRequest | null>(
    message: M,
    callback?: Callback<M> | null,
    receiver?: object | null,
  ): void {
    this.getInstance().requestWithCallback(message, callback, receiver);
  }

  static requestWithProtocol<I extends RequestId>(
    id: I,
    callback?: Callback<{ protocol: I }> | null,
    receiver?: object | null,
  ): void;
  static requestWithProtocol(id: number, callback?: AnswerCallback | null, receiver?: object | null): void;
  static requestWithProtocol(id: number, callback?: AnswerCallback | null, receiver?: object | null): void {
    this.getInstance().requestWithProtocol(id, callback, receiver);
  }

  /** For the host platform: the game has been hidden. */
  static onWxHide(): void {
    this.wxOnHideTime = clock.date();
    this.tryErrNum = 0;
    this.onLeave();
  }

  /** For the host platform: the game is shown again. */
  static onWxShow(): void {
    this.onReturn();
    this.resume();
  }

  /** Nobody sees the game any more. A phone cuts the line of such a page, and nobody minds its silence. */
  static onLeave(): void {
    this.absentUntil = Infinity;
    this.leftAt = clock.date();
  }

  /** The player is back, perhaps in a tunnel: after a short absence the line is only asked for a word. */
  static onReturn(): void {
    this.absentUntil = clock.now() + AFTERMATH;
    const isLong = clock.date() - this.leftAt >= LONG;
    if (!this.instance?.m_pResLogin) this.instance?.retry();
    else if (isLong) this.instance.watch.hurry();
    else askForWord();
  }

  /** The network is back: a line that has died meanwhile is not waited for. */
  static onOnline(): void {
    this.absentUntil = Math.max(this.absentUntil, clock.now() + AFTERMATH);
    if (this.instance?.m_pResLogin) this.instance.watch.hurry();
    // An attempt from before may hang for long.
    else if (this.instance?.isSuccessor) this.instance.open();
  }

  /** On iOS a hidden game's connection dies silently. */
  static isWxHide(): boolean {
    return this.wxOnHideTime !== 0 && lumo.SourceUtils.isIOS();
  }

  /** Brings the connection back after the game was hidden; false when it has to be taken as it is. */
  private static resume(): boolean {
    if (this.wxOnHideTime === 0) return false;
    const away = clock.date() - this.wxOnHideTime;
    this.wxOnHideTime = 0;
    if (!lumo.SourceUtils.isIOS()) return false;
    if (away < lumo.SourceUtils.getReloadTime()) {
      if (!this.instance?.m_bIsConnected) return false;
      this.instance.onError();
      return true;
    }
    if (lumo.LoadControl.IS_LOADING) return false;
    entry().reloadGame();
    this.getInstance().close();
    return true;
  }

  setConnectInfo(ip: string, port: number): void {
    this.m_pIp = ip;
    this.m_iPort = port;
  }

  /** The callback runs once the login has been accepted. */
  connect(callback: (() => void) | null = null, receiver: object | null = null): void {
    this.m_pConnectedCallback = callback;
    this.m_pConnectedObj = receiver;
    this.open();
  }

  private open(): void {
    // Whoever plays on another device meanwhile would be thrown out by a page that nobody looks at.
    if (this.isSuccessor && CSocket.absentUntil === Infinity) return;
    lumo.GameInfo.startErrorCheck(2);
    this.m_bIsConnected = false;
    this.m_pRequestCalls.clear();
    this.m_pSocket.open(`${isSecure() ? 'wss' : 'ws'}://${this.m_pIp}:${this.m_iPort}`);
  }

  /** Ends the connection without a dialog. */
  close(): void {
    // One that is still being made must not log in when the player has left.
    this.m_pSocket.close();
    if (!this.m_bIsConnected) return this.stopHeartbeat();
    this.m_bIsShowClose = false;
    this.onClose();
  }

  isConnected(): boolean {
    return this.m_bIsConnected;
  }

  getRspLogin(): GResLogin | null {
    return this.m_pResLogin;
  }

  setRoleId(rid: number): void {
    lumo.RoleData.RoleID = rid;
    if (this.m_pResLogin) this.m_pResLogin.rid = rid;
    lumo.DotUtils.sendDot(lumo.RoleDot.D_CREATE);
  }

  /** A callback needs a receiver and the other way round; without the pair the answer is handled as a push. */
  requestWithCallback<M extends AnyRequest | null>(
    message: M,
    callback?: Callback<M> | null,
    receiver?: object | null,
    param?: unknown,
  ): void {
    if (!message) return;
    if (callback && receiver) {
      const answer = ConfigProto.getResProtocol(message.protocol);
      const waiting = this.m_pRequestCalls.get(answer) ?? [];
      waiting.push(new CSocketCallback(callback as AnswerCallback, receiver, param));
      this.m_pRequestCalls.set(answer, waiting);
    }
    this.sendData(message.protocol, message);
  }

  requestWithProtocol<I extends RequestId>(
    id: I,
    callback?: Callback<{ protocol: I }> | null,
    receiver?: object | null,
  ): void;
  requestWithProtocol(id: number, callback?: AnswerCallback | null, receiver?: object | null): void;
  requestWithProtocol(id: number, callback?: AnswerCallback | null, receiver?: object | null): void {
    this.requestWithCallback(ProtoBuilder.newClazz(id), callback, receiver);
  }

  sendData(id: number, message: AnyRequest): void {
    const packet = new Packet();
    packet.onWrite(id, ProtoBuilder.encode(message));
    // Before the login has been accepted the server hears nothing else.
    const isHeard = this.m_pResLogin !== null || id === ConfigProto.PRO_REQ_LOGIN;
    if (!isHeard || !this.m_pSocket.send(packet.buffer)) debug(`not connected, ${id} is not sent`);
    packet.onClear();
  }

  private onReceive(data: unknown): void {
    this.watch.hear();
    const packet = new Packet();
    const fault = packet.onReacive(data);
    if (fault) {
      debug(`dropped a frame: ${fault}`);
      return;
    }
    const { protocol, buffer } = packet;
    const message = ProtoBuilder.decode(protocol, buffer);
    if (!message) {
      // A body that cannot be read has been reported already.
      if (!ConfigProto.getProtocol(protocol)) debug(`没有配该协议:${protocol}`);
      return;
    }
    if (lateScreens.isAwaited && !AT_ONCE.has(protocol)) {
      if (this.early.push(() => this.take(protocol, message)) === 1) lateScreens.whenThere(() => this.takeEarly());
    } else this.take(protocol, message);
  }

  private takeEarly(): void {
    const steps = this.early;
    this.early = [];
    runEach('early messages', steps);
  }

  private take(protocol: number, message: object): void {
    // The newest request is served first: older ones of the same id may have ended in an error answer.
    const waiting = this.m_pRequestCalls.get(protocol)?.pop();
    if (waiting) {
      waiting.call(message, protocol);
      waiting.clear();
    } else if (!answerRequest(protocol, message)) this.parseProtocol(protocol, message);
  }

  private parseProtocol(id: number, message: object): void {
    lumo.PushNotify.nofify(id, message);
  }

  private onConnected(): void {
    lumo.GameInfo.clearTimeout();
    this.m_bIsConnected = true;
    this.m_bIsShowClose = true;
    CSocket.tryErrNum = 0;
    const message = Object.assign(ProtoBuilder.newClazz(ConfigProto.PRO_REQ_LOGIN), {
      time: AppConfig.time || lumo.Utils.getTime(),
      platform: AppConfig.PLATFORM,
      device_type: lumo.BuyGoldData.OSType(),
      open_id: String(AppConfig.OPEN_ID || lumo.LocalData.getOpenId()),
      push_id: AppConfig.PUSH_ID,
      app_name: AppConfig.APP_NAME,
      is_focus: AppConfig.is_focus,
      login_type: Number(AppConfig.login_type),
      head_url: lumo.RoleData.Head_img ? 1 : 0,
      account_type: AppConfig.account_type,
      server_id: Number(AppConfig.Server.id),
      sign: AppConfig.sign || '',
      token: AppConfig.TOKEN,
    });
    this.requestWithCallback(message, this.onResLogin, this);
  }

  private onResLogin(login: GResLogin): void {
    if (login.forbid_time > login.server_time / 1000) {
      lumo.PushNotify.showDisconnect(banText());
      return;
    }
    this.m_pResLogin = login;
    lumo.RoleData.RoleID = Number(login.rid);
    lumo.RoleData.isHead = login.isUseHead === 1;
    if (!lumo.RoleData.isHead) lumo.RoleData.Head_img = '';
    lumo.Utils.ServerTime = Number(login.server_time);
    lumo.Utils.ServerTimeStamp = clock.date();
    const { m_pConnectedCallback: callback, m_pConnectedObj: receiver } = this;
    this.m_pConnectedCallback = null;
    this.m_pConnectedObj = null;
    resumeRequests(!callback);
    if (callback) {
      CSocket.tickedAt = clock.date() - CSocket.TIMER * 1000;
      lumo.PushNotify.clear();
      callback.call(receiver);
      // The callback may have closed the connection again.
      if (this.m_bIsConnected) this.startHeartbeat();
      return;
    }
    // The same session goes on, but whoever held back gains waits in vain for the answer that would release them.
    lumo.PushNotify.openGates();
    // A reconnection in the middle of the state load: ask for what is missing.
    if (lumo.LoadControl.IS_LOADING) lumo.ApplicationFacade.sendNotification(lumo.GameCommand.GAME_LOADING);
    else lumo.GameInfo.catchUp();
    // Land that was asked for on the old line will not come.
    lumo.Utils.refreshMap();
    this.startHeartbeat();
  }

  private startHeartbeat(): void {
    this.onTimer();
    this.m_pHeartbeatTimer.start();
    this.startCheckTimer();
  }

  /** A hidden page is woken once a minute, and a device may have slept: the time counts, not the ticks. */
  private onTimer(): void {
    const now = clock.date();
    const passed = Math.round((now - CSocket.tickedAt) / 1000);
    CSocket.tickedAt = now;
    // The clock may have been set back.
    lumo.TimerQueue.timer(Math.max(0, passed));
  }

  startCheckTimer(): void {
    this.m_pCheckTimer.start();
  }

  private onCheckTimer(): void {
    if (CSocket.absentUntil === Infinity) return;
    this.retry();
    // An answer may be here and wait for its screen.
    if (lateScreens.isAwaited) return;
    // The login waits for every answer.
    if (!lumo.LoadControl.IS_LOADING) {
      for (const [id, calls] of this.m_pRequestCalls) {
        const left = calls.filter((call) => !call.isExpire());
        this.m_pRequestCalls.set(id, left);
      }
    }
    // It has a watch of its own; whoever founds a company before it has this one.
    if (!lumo.GameInfo.isLoading) this.watch.tick(!this.m_pResLogin || isWaiting(ConfigProto.PRO_REQ_HEARTBEAT));
    // Only now: a word that has come since the last check is not to be taken for silence because of the next question.
    if (this.m_pResLogin) {
      askAfterAnswers(Math.min(...[...this.m_pRequestCalls.values()].flat().map(({ m_iTime }) => m_iTime)));
    }
  }

  stopHeartbeat(): void {
    this.m_pHeartbeatTimer.stop();
    this.m_pCheckTimer.stop();
    this.watch.stop();
    this.m_pRequestCalls = new Map();
    abandonRequests();
  }

  // ── The end of a line ──────────────────────────────────────────────────────────────────────────────────────────────

  /** The player has only been away: the session goes on over a new line, unless an app has used up all tries. */
  private static get isForgiven(): boolean {
    return clock.now() < CSocket.absentUntil && CSocket.tryErrNum < CSocket.TRY_ERR_NUM;
  }

  /** This line takes the place of another, and does not stand yet. */
  private get isSuccessor(): boolean {
    return this.m_pCheckTimer.running && !this.m_pResLogin;
  }

  /** There may have been no network yet. It is tried until it stands, or the watch has no patience left. */
  private retry(): void {
    if (this.isSuccessor && this.m_pSocket.isClosed) this.open();
  }

  private onClose(): void {
    if (CSocket.isWxHide() && CSocket.resume()) return;
    if (this.m_bIsShowClose && CSocket.isForgiven) return this.onError();
    this.m_bIsConnected = false;
    this.early = [];
    this.stopHeartbeat();
    const showClose = this.m_bIsShowClose;
    this.onClear();
    if (showClose) lumo.PushNotify.showDisconnect(lumo.Language.getLanguage(730007));
  }

  private onClear(): void {
    this.m_pSocket.close();
    this.m_pResLogin = null;
    if (CSocket.instance === this) CSocket.instance = null;
  }

  private onError(): void {
    if (CSocket.isWxHide() && CSocket.resume()) return;
    const { isForgiven } = CSocket;
    const { m_bIsConnected, m_pIp, m_iPort } = this;
    // The next check tries again.
    if (isForgiven && this.isSuccessor) return;
    this.close();
    const isMended = isForgiven || (lumo.SourceUtils.isIOS() && CSocket.tryErrNum < CSocket.TRY_ERR_NUM);
    if (!m_bIsConnected || !isMended) {
      this.onTip();
      return;
    }
    CSocket.tryErrNum++;
    const next = CSocket.getInstance();
    next.setConnectInfo(m_pIp, m_iPort);
    next.startCheckTimer();
    // Whoever still waits for the login gets it from the new line.
    next.connect(this.m_pConnectedCallback, this.m_pConnectedObj);
  }

  private onSilence(): void {
    // A new line that says nothing either would be followed by others for ever.
    if (!this.m_pResLogin) CSocket.tryErrNum = CSocket.TRY_ERR_NUM;
    this.onError();
  }

  private onTip(): void {
    const { Language, UpManager, ApplicationMediator } = lumo;
    Tween.removeAllTweens();
    ApplicationMediator.app().effectLevel.removeChildren();
    UpManager.lastWord(Language.getLanguage(730007), () => entry().reloadGame(), Language.getLanguage(730008));
  }
}

/** A page that came over https may not open a plain socket. */
function isSecure(): boolean {
  return lumo.SourceUtils.isUseHttps() || globalThis.location?.protocol === 'https:';
}

function banText(): string {
  const channel = lumo.SourceUtils.isApk() ? AppConfig.PLATFORM : 'h5';
  const row = lumo.Config.SystemStr[channel];
  return lumo.Language.getLanguage(row ? 756110 + Number(row.Value) : 756119);
}
