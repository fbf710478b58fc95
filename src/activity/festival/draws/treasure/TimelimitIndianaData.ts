import { freshAtLogout } from '../../../../core/atLogout.ts';
import { ActivityDot } from '../../../../core/ActivityDot.ts';
import { notify, text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import type * as Message from '../../../../net/messages.ts';
import { query, request } from '../../../../net/request.ts';
import { treasureRefresh } from './treasureRefresh.ts';

const TEXT = { button: 716800, title: 716801, notRunning: 716907, soldOut: 716908 };
const BOUGHT = 1;
const REFUSALS: Record<number, number | undefined> = { 2: TEXT.notRunning, 3: TEXT.soldOut };
/** What a treasure's details are asked for. Who taps again meanwhile waits for the same. */
const PURPOSE = { refresh: {}, open: {} };

export interface TreasureRound extends Message.GResSnatchTreasureInfo {
  /** Gold that the player has spent in it, once that is known. */
  useMoney?: number;
}

export interface TreasureTab {
  /** Of the treasure; 0 for the page about them all. */
  key: number;
  itemId: number;
  icon: string;
  title: string;
  isSelect?: boolean;
}

/** All shares are sold, and the server has yet to draw one of them. */
export const awaitsDraw = ({ isGet, allTime, timeLimit }: Message.GResItemDetailInfo): boolean =>
  !isGet && allTime >= timeLimit;

/** Treasures in shares, round by round. The server draws who wins them. */
export class TimelimitIndianaData {
  static startTime: number | undefined = undefined;
  static endTime = 0;
  /** By their numbers, from 1. */
  static rounds: (TreasureRound | undefined)[] = [];

  static readonly clear = freshAtLogout(this);

  static getSnatchTreasureActivityInfo(message: Message.GResSnatchTreasureActivityInfo): void {
    this.startTime = message.activitystartTime;
    this.endTime = message.activityendTime;
    const before = this.rounds;
    this.rounds = [];
    for (const round of message.roundInfos) {
      // What the player has spent is told apart.
      const known = before[round.round];
      const useMoney = known?.startTime === round.startTime ? known.useMoney : undefined;
      this.rounds[round.round] = { ...round, useMoney };
    }
    const name = 'TimelimitIndiana';
    const button = {
      name,
      icon: 'FActivity_Indiana_png',
      lan: TEXT.button,
      visible: () => this.isOpen(),
      point: () => this.getCurRound(true) > 0,
      effct: () => false,
      actTid: ActivityDot.TimelimitIndiana,
      command: () => notify(lumo.ActivityCommand.TimelimitIndiana),
    };
    lumo.MenuBtnData.AddBtn(button, true);
    // The dot follows the rounds.
    const windows = message.roundInfos.map(({ startTime: start, endTime: end }) => ({ start, end }));
    const real = windows.filter(({ start, end }) => start < end);
    if (real.length) lumo.MenuBtnData.AddTimeConfig(name, real);
  }

  static isOpen(): boolean {
    const now = lumo.Utils.getServerTime();
    return this.startTime !== undefined && this.startTime < now && now < this.endTime;
  }

  /** The round that runs; in a pause the one to come, unless `strict`; else 0. */
  static getCurRound(strict = false): number {
    const now = lumo.Utils.getServerTime();
    const rounds = this.rounds.filter((one) => one !== undefined);
    const running = rounds.find(({ startTime, endTime }) => startTime <= now && now < endTime);
    if (running || strict) return running?.round ?? 0;
    const next = rounds.find(({ round, startTime }) => {
      const before = this.rounds[round - 1];
      return before !== undefined && before.endTime <= now && now < startTime;
    });
    return next?.round ?? 0;
  }

  static getCurRoundItemList(): TreasureTab[] {
    const { IconHelper } = lumo;
    const about = { key: 0, itemId: 0, icon: 'FActivity_IndianaIcon_png', title: text(TEXT.title) };
    const treasures = this.rounds[this.getCurRound()]?.itemInfos ?? [];
    return [
      about,
      ...treasures.map(({ key, itemId }) => {
        return { key, itemId, icon: IconHelper.getItemIcon(itemId), title: IconHelper.getItemName(itemId) };
      }),
    ];
  }

  static views(): Record<number, 'IndianaInfoPanel' | 'IndianaPanel'> {
    const treasures = this.rounds[this.getCurRound()]?.itemInfos ?? [];
    return { 0: 'IndianaInfoPanel', ...Object.fromEntries(treasures.map(({ key }) => [key, 'IndianaPanel' as const])) };
  }

  static getRoundMoneyInfo(): void {
    query(ConfigProto.GReqRoundMoneyInfo, {}, ({ roundMoneyDetailInfos: spent }) => {
      for (const round of this.rounds) if (round) round.useMoney = 0;
      for (const { round, useMoney } of spent) {
        const known = this.rounds[round];
        if (known) known.useMoney = useMoney;
      }
      notify(lumo.ActivityCommand.IndianaCostRefresh);
    });
  }

  /** `refreshOnly` is for a treasure whose page is open; else its page opens, or its result when the round is over. */
  static getItemDetailInfo(round: number, key: number, refreshOnly: boolean | number = false): void {
    if (round === 0) return this.getItemDetailInfo(1, 1, refreshOnly);
    const known = this.rounds[round];
    if (!known) return;
    const isOver = known.endTime <= lumo.Utils.getServerTime();
    // After a silence it may be the answer to an earlier question.
    const shows = (detail: Message.GResItemDetailInfo): void => notify(treasureRefresh(detail.key), detail);
    const answered = (detail: Message.GResItemDetailInfo): void => {
      const { ActivityCommand } = lumo;
      if (!isOver) return notify(ActivityCommand.IndianaDetailPanel, detail);
      notify(ActivityCommand.ChangeToDetailPanel, 0);
      notify(ActivityCommand.IndianaResult, detail);
    };
    const detail = this.loadDetail(round, key);
    if (refreshOnly) detail.for(PURPOSE.refresh, { shows });
    else detail.for(PURPOSE.open, { shows, answered });
  }

  static loadDetail(round: number, key: number) {
    return request(ConfigProto.GReqItemDetailInfo, { round, key });
  }

  static buyTimes(round: number, key: number, times: number) {
    return request(
      ConfigProto.GReqSnatchTreasureBuy,
      { round, key, time: times },
      {
        answered: ({ isSuccess, useMoney }, isKnown) => {
          const known = this.rounds[round];
          if (isSuccess === BOUGHT && known && !isKnown) known.useMoney = (known.useMoney ?? 0) + useMoney;
          const refusal = REFUSALS[isSuccess];
          if (refusal) lumo.MessageTip.AddMessageError2Tag(refusal);
          this.getItemDetailInfo(round, key, times);
        },
        addsTo: () => this.rounds[round]?.useMoney ?? 0,
        reads: () => {
          this.getRoundMoneyInfo();
          this.getItemDetailInfo(round, key, times);
        },
      },
    );
  }
}
