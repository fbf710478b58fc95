import { freshAtLogout } from '../../../core/atLogout.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { GPokerGroup, GPokerGroupRankReward, PokerRankBean } from '../../../net/messages.ts';
import { type Failure, query, request } from '../../../net/request.ts';
import { usesUp } from '../../data/prices.ts';
import { HandType } from './hands.ts';

export enum PokerType {
  FangKuai = 1,
  MeiHua = 2,
  HongTao = 3,
  HeiTao = 4,
}

/** A card of an example. A shaded one does not count for the hand. */
export interface ShownCard {
  type: number;
  num: number;
  isShade?: true;
}

/** An example of each hand; what follows the bar does not count. */
const EXAMPLES: Record<HandType, string> = {
  [HandType.RoyalFlush]: '4-10 4-11 4-12 4-13 4-14',
  [HandType.StraightFlush]: '3-6 3-7 3-8 3-9 3-10',
  [HandType.FourOfAKind]: '4-14 3-14 2-14 1-14|4-2',
  [HandType.FullHouse]: '4-13 3-13 2-13 2-2 3-2',
  [HandType.Flush]: '4-2 4-3 4-7 4-9 4-10',
  [HandType.Straight]: '4-5 3-6 2-7 1-8 1-9',
  [HandType.ThreeOfAKind]: '4-10 3-10 1-10|4-13 1-2',
  [HandType.TwoPairs]: '4-13 3-13 2-9 3-9|4-14',
  [HandType.OnePair]: '3-5 2-5|4-12 3-13 1-4',
  [HandType.HighCard]: '4-14|3-11 3-9 2-4 2-3',
};

const askDetails = (): unknown => lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.PokerGame]);

/** The poker activity as the server last told it. */
export class PokerData {
  /** The message that told it. */
  static record: object | null = null;
  static startTime = 0;
  static endTime = 0;
  /** Until then it is played; afterwards only the results stand. */
  static show_time = 0;
  /** Free deals and changes left today; from 0 down the next one costs gold. */
  static open_times = 0;
  static change_times = 0;
  static group: GPokerGroup | null = null;
  static score = 0;
  static best_group: GPokerGroup | null = null;
  static nick: string | null = '';
  static reward: GPokerGroupRankReward[] = [];
  static rankList: PokerRankBean[] = [];
  static myRank = -1;
  /** The hand has just been dealt, and is to be turned up card by card. */
  static isNew = false;
  /** A card is being turned over. */
  static isClick = false;

  static {
    // The next company's server may have no such activity, and then says nothing of it.
    freshAtLogout(this);
  }

  static isOpen(): boolean {
    return this.endTime > 0 && this.endTime > lumo.Utils.getServerTime();
  }

  static GReqPokerRestart() {
    const terms = usesUp(() => this.record, askDetails);
    // The hand may be told before the answer.
    this.isNew = true;
    const failed = (why: Failure): void => {
      this.isNew = false;
      terms.failed(why);
    };
    return request(ConfigProto.GReqPokerRestart, {}, { ...terms, failed });
  }

  static GReqPokerChange(index: number) {
    const terms = usesUp(() => this.record, askDetails);
    return request(ConfigProto.GReqPokerChange, { index }, terms);
  }

  static GReqPokerReward() {
    const terms = usesUp(() => this.record, askDetails);
    return request(ConfigProto.GReqPokerReward, {}, terms);
  }

  static GReqPokerRank() {
    return query(ConfigProto.GReqPokerRank, {}, ({ tops, rank }) => {
      this.rankList = tops;
      this.myRank = rank;
      notify(lumo.ActivityCommand.PokerGameRank_Refresh);
    });
  }

  static getPokerTypeImage(suit: number, isBig = false): string {
    return `${PokerType[suit]}_${isBig ? 'big' : 'small'}_png`;
  }

  static getPokerNumImage(suit: number, num: number): string {
    const isRed = suit === PokerType.FangKuai || suit === PokerType.HongTao;
    return `${isRed ? 'red' : 'black'}_${num}_png`;
  }

  static getShowPoker(type: number): ShownCard[] | undefined {
    const cards = (example: string): ShownCard[] =>
      example.split(' ').map((card) => {
        const [suit, num] = card.split('-').map(Number);
        return { type: suit, num };
      });
    const [counting, rest] = EXAMPLES[type as HandType]?.split('|') ?? [];
    if (!counting) return undefined;
    return [...cards(counting), ...(rest ? cards(rest).map((card) => ({ ...card, isShade: true as const })) : [])];
  }
}
