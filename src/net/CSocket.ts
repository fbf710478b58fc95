import { debug } from '../core/debug.ts';
import { stateIds } from '../core/initialRequests.ts';
import { lateScreens } from '../core/lateScreens.ts';
import { runEach } from '../core/runEach.ts';
import { resources } from '../engine/resource/Resources.ts';
import { clock } from '../engine/time/Clock.ts';
import { Timer } from '../engine/time/Timer.ts';
import { Tween } from '../engine/time/Tween.ts';
import { ConfigProto } from './ConfigProto.ts';
import { type AnswerCallback, CSocketCallback } from './CSocketCallback.ts';
import { isOnIPhone } from '../core/platform/browser.ts';
import { entry } from '../core/platform/entry.ts';
import { lumo } from '../lumo.ts';
import type { AnswerTo, AnyRequest, GResLogin, RequestId, RequestOf } from './messages.ts';
import { Absence } from './Absence.ts';
import { LineWatch } from './LineWatch.ts';
import { banText, loginRequest } from './login.ts';
import { Packet } from './Packet.ts';
import { ProtoBuilder } from './ProtoBuilder.ts';
import { abandonRequests, answerRequest, resumeRequests } from './endings.ts';
import { interruptRequests } from './queue.ts';
import { askAfterAnswers, askForWord, isWaiting } from './request.ts';
import { Transport } from './Transport.ts';

// oxlint-disable-next-line no-explicit-any
type Callback<M> = (answer: AnswerTo<M>, id: number, param: any) => void;

/** Seconds between two checks for answers that never came. */
const CHECK = 1;
/** A line that ends within so many milliseconds has led to nothing. */
const BRIEF = 5000;

/** After so many milliseconds without a word the server is asked for one: proxies and phone networks end a quiet line. */
const QUIET = 20_000;

/** These wait for no screen: they are about the city alone, or say why the player is thrown out. */
const AT_ONCE: ReadonlySet<number> = new Set([
  ...[ConfigProto.PRO_REQ_ENTERMAP, ConfigProto.PRO_REQ_LANDLIST].map(ConfigProto.getResProtocol),
  ...[ConfigProto.GResLoginForbid, ConfigProto.GResForcedOffline, ConfigProto.GResDuplicateLogin],
]);

/** Where the player's session stands with its line. */
type State =
  /** There is no session, or it has ended. */
  | 'none'
  /** It begins with the answer to the login. */
  | 'beginning'
  | 'standing'
  /** The line has broken. The session goes on, and what the player does waits, until another stands. */
  | 'mending';

/** The one connection to the game server. A closed one is thrown away: ask `getInstance` again. */
export class CSocket {
  /** Seconds between two ticks of the game's timers. */
  static readonly TIMER = 30;
  static readonly TRY_ERR_NUM = 3;

  /** Reconnections tried since the last one that worked. */
  static tryErrNum = 0;
  /** So many in a row have ended at once since the player left last: the server lets him in and hangs up. */
  private static briefLines = 0;
  /** When the host platform hid the game, by the wall clock; 0 while it is shown. */
  static wxOnHideTime = 0;
  private static absence = new Absence();
  /** When the game's timers were ticked last, by the wall clock, on whichever connection. */
  private static tickedAt = 0;

  private static instance: CSocket | null = null;

  private readonly m_pSocket = new Transport({
    opened: () => this.onConnected(),
    received: (data) => this.onReceive(data),
    closed: (isBroken) => this.onClose(isBroken),
    failed: () => this.onError(),
  });
  private readonly m_pHeartbeatTimer = new Timer(CSocket.TIMER * 1000);
  private readonly m_pCheckTimer = new Timer(CHECK * 1000);
  private readonly watch = new LineWatch(() => this.onSilence());
  /** What may be sent, and what it means when the line ends, follows from it. */
  private state: State = 'none';
  private connectedAt = -Infinity;
  private heardAt = -Infinity;
  /** The word that was asked for last only keeps the line from falling quiet: nobody minds how long it takes. */
  private isIdle = false;
  private m_bIsConnected = false;
  /** False once the client ends the session itself. */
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
    callback?: Callback<RequestOf<I>> | null,
    receiver?: object | null,
  ): void {
    this.getInstance().requestWithProtocol(id, callback, receiver);
  }

  static get hasSession(): boolean {
    return this.instance !== null && this.instance.state !== 'none';
  }

  static get isMending(): boolean {
    return this.instance?.state === 'mending';
  }

  setConnectInfo(ip: string, port: number): void {
    this.m_pIp = ip;
    this.m_iPort = port;
  }

  /** The callback runs once the login has been accepted. */
  connect(callback: (() => void) | null = null, receiver: object | null = null): void {
    this.state = 'beginning';
    CSocket.briefLines = 0;
    this.m_pConnectedCallback = callback;
    this.m_pConnectedObj = receiver;
    this.open();
  }

  private open(): void {
    // Whoever plays on another device meanwhile would be thrown out by a page that nobody looks at.
    if (this.state === 'mending' && CSocket.absence.isNow) return;
    lumo.GameInfo.startErrorCheck(2);
    this.m_bIsConnected = false;
    this.m_pRequestCalls.clear();
    this.m_pSocket.open(`${isSecure() ? 'wss' : 'ws'}://${this.m_pIp}:${this.m_iPort}`);
  }

  /** Ends the session without a dialog. */
  close(): void {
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
    callback?: Callback<RequestOf<I>> | null,
    receiver?: object | null,
  ): void {
    this.requestWithCallback(ProtoBuilder.newClazz(id), callback, receiver);
  }

  sendData(id: number, message: AnyRequest): void {
    const packet = new Packet();
    packet.onWrite(id, ProtoBuilder.encode(message));
    // The server does not know yet whose session goes on.
    const isHeard = this.state !== 'mending' || id === ConfigProto.PRO_REQ_LOGIN;
    if (!isHeard || !this.m_pSocket.send(packet.buffer)) debug(`not connected, ${id} is not sent`);
    packet.onClear();
  }

  private onReceive(data: unknown): void {
    this.heardAt = clock.now();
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
    // Nor does the login that a new line begins with.
    if (lateScreens.isAwaited && !AT_ONCE.has(protocol) && this.state === 'standing') {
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
    this.connectedAt = clock.now();
    CSocket.tryErrNum = 0;
    // The browser tells only of its network, and pictures that have failed rest ever longer.
    resources.lineIsBack();
    this.requestWithCallback(loginRequest(), this.onResLogin, this);
  }

  private onResLogin(login: GResLogin): void {
    if (login.forbid_time > login.server_time / 1000) {
      lumo.PushNotify.showDisconnect(banText());
      return;
    }
    this.state = 'standing';
    this.m_pResLogin = login;
    lumo.RoleData.RoleID = Number(login.rid);
    lumo.RoleData.isHead = login.isUseHead === 1;
    if (!lumo.RoleData.isHead) lumo.RoleData.Head_img = '';
    lumo.Utils.ServerTime = Number(login.server_time);
    lumo.Utils.ServerTimeStamp = clock.date();
    const { m_pConnectedCallback: callback, m_pConnectedObj: receiver } = this;
    this.m_pConnectedCallback = null;
    this.m_pConnectedObj = null;
    if (callback) {
      // Whatever was asked without a session.
      abandonRequests();
      CSocket.tickedAt = clock.date() - CSocket.TIMER * 1000;
      lumo.PushNotify.clear();
      callback.call(receiver);
    } else this.goOn();
    // Either may have closed the connection again.
    if (this.state === 'standing') this.startHeartbeat();
  }

  /** The same session over a new line. */
  private goOn(): void {
    // Whoever held back gains may wait in vain for the news that would release them.
    lumo.PushNotify.openGates();
    resumeRequests(() => {
      if (lumo.LoadControl.IS_LOADING) lumo.ApplicationFacade.sendNotification(lumo.GameCommand.GAME_LOADING);
      else lumo.GameInfo.catchUp();
    }, stateIds);
    lumo.Utils.refreshMap();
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
    if (CSocket.absence.isNow) return;
    // It has a watch of its own; whoever founds a company before it has this one.
    const isWatched = !lumo.GameInfo.isLoading;
    if (this.state === 'mending') {
      // There may have been no network yet.
      if (this.m_pSocket.isClosed) this.open();
      if (isWatched) this.watch.tick(true);
      return;
    }
    // An answer may be here and wait for its screen.
    if (lateScreens.isAwaited) return;
    // The login waits for every answer.
    if (!lumo.LoadControl.IS_LOADING) {
      for (const [id, calls] of this.m_pRequestCalls) {
        const left = calls.filter((call) => !call.isExpire());
        this.m_pRequestCalls.set(id, left);
      }
    }
    const isAsked = isWaiting(ConfigProto.PRO_REQ_HEARTBEAT);
    if (isWatched) this.watch.tick(isAsked && !this.isIdle);
    // Only now: a word that has come since the last check is not to be taken for silence because of the next question.
    const oldest = Math.min(...[...this.m_pRequestCalls.values()].flat().map(({ m_iTime }) => m_iTime));
    if (askAfterAnswers(oldest)) this.isIdle = false;
    else if (!isAsked && clock.now() - this.heardAt >= QUIET) {
      this.isIdle = true;
      askForWord();
    }
  }

  stopHeartbeat(): void {
    this.m_pHeartbeatTimer.stop();
    this.m_pCheckTimer.stop();
    this.watch.stop();
    this.m_pRequestCalls = new Map();
  }

  // ── The end of a line ──────────────────────────────────────────────────────────────────────────────────────────────

  private onClose(isBroken = false): void {
    const { m_bIsShowClose } = this;
    if (m_bIsShowClose && this.mend(isBroken)) return;
    this.onClear();
    abandonRequests();
    if (m_bIsShowClose) lumo.PushNotify.showDisconnect(lumo.Language.getLanguage(730007));
  }

  private onError(): void {
    if (!this.mend(true)) this.giveUp();
  }

  private onSilence(): void {
    if (this.state === 'mending') this.giveUp();
    else this.onError();
  }

  /** Whether the session goes on over another line. One that the network breaks is mended on iOS at any time. */
  private mend(isBroken: boolean): boolean {
    // The next check tries again, until the watch has no patience left.
    if (this.state === 'mending') return true;
    const isBrief = clock.now() - this.connectedAt < BRIEF;
    CSocket.briefLines = isBrief ? CSocket.briefLines + 1 : 0;
    const tries = Math.max(CSocket.tryErrNum, CSocket.briefLines);
    const hasTries = this.m_bIsConnected && tries < CSocket.TRY_ERR_NUM;
    const isMended = CSocket.absence.isToBlame || (isBroken && cutsLines());
    if (!hasTries || !isMended) return false;
    CSocket.tryErrNum++;
    this.replace();
    return true;
  }

  /** Has another line take the place of this one. Whoever still waits for the login gets it from there. */
  replace(callback = this.m_pConnectedCallback, receiver = this.m_pConnectedObj): void {
    this.onClear();
    interruptRequests();
    const next = CSocket.getInstance();
    next.state = 'mending';
    next.setConnectInfo(this.m_pIp, this.m_iPort);
    next.m_pConnectedCallback = callback;
    next.m_pConnectedObj = receiver;
    next.startCheckTimer();
    next.open();
  }

  private onClear(): void {
    this.stopHeartbeat();
    this.m_pSocket.close();
    this.early = [];
    this.m_pResLogin = null;
    this.state = 'none';
    if (this.m_bIsConnected && CSocket.instance === this) CSocket.instance = null;
    this.m_bIsConnected = false;
    this.m_bIsShowClose = true;
  }

  private giveUp(): void {
    this.close();
    this.onTip();
  }

  private onTip(): void {
    const { Language, UpManager, ApplicationMediator } = lumo;
    Tween.removeAllTweens();
    ApplicationMediator.app().effectLevel.removeChildren();
    UpManager.lastWord(Language.getLanguage(730007), () => entry().reloadGame(), Language.getLanguage(730008));
  }

  // ── Absence ────────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Nobody sees the game any more. A phone cuts the line of such a page, and nobody minds its silence. */
  static onLeave(): void {
    this.absence.begin();
    this.briefLines = 0;
  }

  /** The player is back, perhaps in a tunnel: after a short absence the line is only asked for a word. */
  static onReturn(): void {
    const isLong = this.absence.end();
    this.instance?.makeSure(isLong);
  }

  /** The network is back: a line that has died meanwhile is not waited for. */
  static onOnline(): void {
    this.absence.networkIsBack();
    this.instance?.makeSure(true);
  }

  makeSure(isDoubtful: boolean): void {
    if (this.state === 'mending') {
      this.watch.stop();
      // An attempt from before may hang for long.
      this.open();
    } else if (this.state === 'standing') {
      this.isIdle = false;
      if (isDoubtful) this.watch.hurry();
      else askForWord();
    }
  }

  /** For the host platform: the game has been hidden. */
  static onWxHide(): void {
    this.wxOnHideTime = clock.date();
    this.tryErrNum = 0;
    this.onLeave();
  }

  /** For the host platform: the game is shown again. */
  static onWxShow(): void {
    if (this.wxOnHideTime === 0) return;
    const away = clock.date() - this.wxOnHideTime;
    const isLineDead = this.isWxHide();
    this.wxOnHideTime = 0;
    if (isLineDead && away >= lumo.SourceUtils.getReloadTime() && !lumo.LoadControl.IS_LOADING) {
      entry().reloadGame();
      this.getInstance().close();
    }
    this.onReturn();
    if (isLineDead && this.instance?.m_bIsConnected) this.instance.onError();
  }

  /** On iOS a hidden game's connection dies silently. */
  static isWxHide(): boolean {
    return this.wxOnHideTime !== 0 && cutsLines();
  }
}

/** iOS does, to an app as to a page in the browser. */
function cutsLines(): boolean {
  return lumo.SourceUtils.isIOS() || isOnIPhone();
}

/** A page that came over https may not open a plain socket. */
function isSecure(): boolean {
  return lumo.SourceUtils.isUseHttps() || globalThis.location?.protocol === 'https:';
}
