import { atLogout, freshAtLogout } from '../../../core/atLogout.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { notify, text } from '../../../core/words.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { letGo } from '../../../net/holds.ts';
import type { GResGetRedPackReward, GResRedPacketDetail, RedPacket, RedPacketLog } from '../../../net/messages.ts';
import { isWaiting, query, request } from '../../../net/request.ts';
import { noted } from '../../data/noted.ts';

export enum RedPacketState {
  /** An empty place of the grid. */
  Nothing = 0,
  CanGet = 1,
  HasGet = 2,
  HasOver = 3,
  WaitGet = 4,
}

export type RankedLog = RedPacketLog & { isBest: boolean; isSelf: boolean };

/** A packet that is looked into. Who has just taken a share knows the others', and need not ask. */
export interface OpenedPacket {
  packet: RedPacket;
  shares?: Shares;
}

export type Shares = Pick<GResRedPacketDetail, 'logs' | 'total_num' | 'total_value'>;

const TEXT = { packet: 717910, tooLate: 717951 };
const BUTTON = 'RedPacketBtn';
/** The bubble of a packet stands on these lines. */
const ROOM_FOR_BUBBLE = '\n\n\n';

/** Packets of money that are sent to everybody, each at its time. */
export class RedPacketData {
  static startTime = 0;
  static endTime = 0;
  /** In the order in which they are sent. */
  static redPacketList: RedPacket[] = [];
  /** Who has taken how much of the packet that was asked for last, and both sums. */
  static redPacketLogs: RedPacketLog[] = [];
  static total_num = 0;
  static total_value = 0;
  /** Those that the chat has announced; a click opens the bubble for good. */
  static chatRedPacketData: Record<number, { item: RedPacket; click: boolean } | undefined> = {};
  /** Stops the clock that announces packets. */
  private static countTimer: (() => void) | null = null;
  /** All that were sent until then have been announced. */
  private static announcedUntil = 0;

  static {
    atLogout(() => this.removeTimer());
  }

  static readonly clear = freshAtLogout(this);

  static isOpen(): boolean {
    return this.endTime > lumo.Utils.getServerTime();
  }

  static getRedPacketList(): RedPacket[] {
    return this.redPacketList;
  }

  static stateOf({ type, send_time, is_reward, is_over }: RedPacket): RedPacketState {
    if (type < 0) return RedPacketState.Nothing;
    if (send_time >= lumo.Utils.getServerTime()) return RedPacketState.WaitGet;
    if (is_reward) return RedPacketState.HasGet;
    return is_over ? RedPacketState.HasOver : RedPacketState.CanGet;
  }

  /** The next to be sent. */
  static getRedPacketCountItem(): RedPacket | undefined {
    const now = lumo.Utils.getServerTime();
    return this.redPacketList.find(({ send_time }) => send_time >= now);
  }

  static hasRedPacketReward(): boolean {
    const now = lumo.Utils.getServerTime();
    return this.redPacketList.some(({ send_time, is_over, is_reward }) => send_time <= now && !is_over && !is_reward);
  }

  static canGetRedPacket(): boolean {
    const now = lumo.Utils.getServerTime();
    return this.redPacketList.some(({ send_time }) => send_time > now);
  }

  // ── Opening one ──

  static GReqRedPacketDetail(type: number) {
    return query(ConfigProto.GReqRedPacketDetail, { type }, (told) => this.keep(told));
  }

  private static keep({ logs, total_num, total_value }: Shares): void {
    Object.assign(this, { redPacketLogs: logs, total_num, total_value });
  }

  /** What is won reaches the money bar when the packet has opened. */
  static GReqGetRedPackReward(packet: RedPacket): void {
    const { type } = packet;
    // Another tap while it opens would come too late for the packet, and say so.
    if (isWaiting(ConfigProto.GReqGetRedPackReward, { type })) return;
    this.GReqRedPacketDetail(type).for({}, (shares) => {
      const answered = (answer: GResGetRedPackReward): void => this.showShare({ packet, shares }, answer);
      request(
        ConfigProto.GReqGetRedPackReward,
        { type },
        { hold: ['coins'], ...noted(ActivityTyps.RichRedPacket, answered) },
      );
    });
  }

  private static showShare({ packet, shares }: Required<OpenedPacket>, answer: GResGetRedPackReward): void {
    const { result, log, value } = answer;
    if (result !== 0) {
      lumo.MessageTip.AddMessageInfo2Tag(TEXT.tooLate);
      notify(lumo.ActivityCommand.RedPacketResultView_Open, { packet });
      // Nothing may be left for which the button has its dot.
      lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.RichRedPacket]);
      return letGo('coins');
    }
    const { logs, total_num, total_value } = shares;
    const now = { logs: log ? [...logs, log] : logs, total_num: total_num + 1, total_value: total_value + value };
    this.keep(now);
    const listed = this.redPacketList.find(({ type }) => type === packet.type);
    for (const one of [listed, this.chatRedPacketData[packet.type]?.item]) if (one) one.is_reward = true;
    lumo.MenuBtnData.RefreshBtn(BUTTON);
    lumo.EffectManager.startupEffect(lumo.IEffectType.RichRedPacketShow, { packet, shares: now });
  }

  /** The player's own share and the largest come first, the others as they were taken. */
  static getRedPacketLogs(logs: readonly RedPacketLog[] = this.redPacketLogs): RankedLog[] {
    const best = logs.toSorted((a, b) => b.value - a.value).at(0);
    const own = logs.find(({ rid }) => rid === lumo.RoleData.RoleID);
    const first = [...new Set([own, best])].filter((log) => log !== undefined);
    const others = logs.filter(({ rid }) => !first.some((log) => log.rid === rid)).sort((a, b) => a.time - b.time);
    return [...first, ...others].map((log) => ({ ...log, isBest: log === best, isSelf: log === own }));
  }

  // ── Announcing them ──

  static initCountTimer(): void {
    if (this.countTimer || !this.getRedPacketCountItem()) return;
    this.announcedUntil = lumo.Utils.getServerTime() - 1;
    const tick = (): void => {
      this.countTimer = clock.after(1000, tick);
      this.updateTimer();
    };
    this.countTimer = clock.after(1000, tick);
  }

  static updateTimer(): void {
    const [since, now] = [this.announcedUntil, lumo.Utils.getServerTime()];
    this.announcedUntil = now;
    for (const packet of this.redPacketList)
      if (packet.send_time > since && packet.send_time <= now) this.announce(packet);
    if (this.getRedPacketCountItem()) return;
    this.removeTimer();
    // Only the next few are listed. If there are more, their details set the clock going again.
    if (this.isOpen()) lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.RichRedPacket]);
  }

  static removeTimer(): void {
    this.countTimer?.();
    this.countTimer = null;
  }

  private static announce(packet: RedPacket): void {
    const { ChatContentConfig, ChatModel, ChatTypeConfig, GameCommand, MenuBtnData } = lumo;
    this.chatRedPacketData[packet.type] = { item: packet, click: false };
    MenuBtnData.RefreshBtn(BUTTON);
    const line = {
      chat_role: { nick: '' },
      chat_type: ChatTypeConfig.System,
      content_type: ChatContentConfig.RedPacket,
      chat_msg: { chat_data: `[${text(TEXT.packet)}]${ROOM_FOR_BUBBLE}`, redPacketType: packet.type },
    };
    ChatModel.RecvMsg(line);
    notify(GameCommand.MainChatRecv, line);
  }

  static updateChatRedPacketState(): void {
    for (const item of this.redPacketList) {
      if (item.is_reward && this.chatRedPacketData[item.type])
        this.chatRedPacketData[item.type] = { item, click: true };
    }
  }
}
