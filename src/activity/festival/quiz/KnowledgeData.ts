import { freshAtLogout } from '../../../core/atLogout.ts';
import { atMidnight } from '../../../core/atMidnight.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { GResAnswerInfo, GResAnswerScoreRanking, GResAnswerStart, QuizRank } from '../../../net/messages.ts';
import { request } from '../../../net/request.ts';

/** The tab that the quiz opens at. */
export type QuizTab = { index?: number } | undefined;

type Pages = Record<number, QuizRank[]>;

/** Start and end of the quiz as times of day. */
export const quizHours = (): string[] => String(lumo.Config.SystemStr.Answer_Time?.Value ?? '').split('*');

/** The run is over once its last question has been answered. */
export const isUnderWay = ({ remain_count, choose_option }: GResAnswerStart): boolean =>
  remain_count >= 0 && !choose_option;

/** The daily quiz: whether it is open, the player's run, and who is ahead. */
export class KnowledgeData {
  /** The current question, and how the run stands. */
  static question_data: GResAnswerStart | null = null;
  /** By the number of the page, from 1. */
  static cur_rank_list: Pages = {};
  static last_rank_list: Pages = {};
  /** The last page that was asked for is empty: there are no more. */
  static isNull = false;
  /** Who holds the medals, in the order of their ranks. */
  static medal_list: string[] | null = null;
  /** Until the player comes back to a run that has begun. */
  static open_pop = true;

  static {
    atMidnight(() => (this.open_pop = true));
  }

  static readonly clear = freshAtLogout(this);

  /** The seconds left, while there are any. */
  static isOpen(): number | false {
    const [start = '', end = ''] = quizHours();
    return Number(lumo.TimeUtil.TimeRange(start, end, lumo.Utils.getServerTime(), true)) || false;
  }

  static checkKnowPop(): boolean {
    const level = Number(lumo.Config.System.Answer_Open_Level?.Value);
    return Boolean(this.isOpen()) && this.open_pop && lumo.RoleData.CompanyLevel >= level;
  }

  /** Leads into the run that has begun, or to the page before it. */
  static GReqAnswerInfo(tab?: QuizTab): void {
    const shows = ({ prior_title_list }: GResAnswerInfo): void => void (this.medal_list = prior_title_list);
    const answered = ({ start_mark }: GResAnswerInfo): void => {
      if (!start_mark || !this.isOpen()) return notify(lumo.KnowCommand.Main_Explain, tab);
      this.open_pop = false;
      lumo.MenuBtnData.RefreshBtn('DailyActivityBtn');
      this.GResAnswerStart(tab);
    };
    request(ConfigProto.GReqAnswerInfo, {}, { shows, answered });
  }

  static GResAnswerStart(tab?: QuizTab): void {
    const cameFrom = lumo.UpManager.CurrentPanel;
    const answered = (state: GResAnswerStart): void => {
      this.question_data = state;
      // What the player came from gives way, but not what he has opened since.
      if (cameFrom && lumo.UpManager.CurrentPanel === cameFrom) lumo.UpManager.history(false);
      notify(lumo.KnowCommand.Main_Answer, tab);
    };
    request(ConfigProto.GReqAnswerStart, {}, { answered });
  }

  static GReqAnswerScoreRanking(page: number): void {
    const show = (): void => notify(lumo.KnowCommand.Main_Rank_Refresh);
    const take = ({ period, list }: GResAnswerScoreRanking): void => {
      this.isNull = list.length === 0;
      const pages = period ? this.cur_rank_list : this.last_rank_list;
      // The list may have begun anew since a further page was asked for.
      if (list.length && (page === 1 || pages[page - 1])) pages[page] = list;
      show();
    };
    const failed = (why: string): void => void (why !== 'disconnected' && show());
    const part = page === 1 ? { shows: take } : { answered: take };
    request(ConfigProto.GReqAnswerScoreRanking, { current_page_num: page }, { ...part, failed });
  }
}
