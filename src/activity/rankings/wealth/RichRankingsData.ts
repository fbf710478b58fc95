import { freshAtLogout } from '../../../core/atLogout.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { GResSendWorldRichTopRewardInfo, WorldRichTop } from '../../../net/messages.ts';
import { query, request } from '../../../net/request.ts';

/** Who spends the most gold, across all servers. */
export class RichRankingsData {
  /** By the kind of ranking: 2 of today, 3 of yesterday, 4 of all days. */
  static RichTodayList: Record<number, WorldRichTop[] | undefined> = {};
  static RichRankingAwardInfo: Record<number, GResSendWorldRichTopRewardInfo | undefined> = {};
  static start_time = 0;
  static end_time = 0;

  static readonly clear = freshAtLogout(this);

  static RankisOpen(): boolean {
    return this.end_time > 0 && this.end_time > lumo.Utils.getServerTime();
  }

  static GReqSendWorldRichTopRewardInfo(type: number) {
    const shows = (info: GResSendWorldRichTopRewardInfo) => (this.RichRankingAwardInfo[type] = info);
    return request(ConfigProto.GReqSendWorldRichTopRewardInfo, { type }, { again: true, shows });
  }

  static GReqSendWorldRichTop(type: number) {
    return query(ConfigProto.GReqSendWorldRichTop, { type }, ({ list }) => {
      this.RichTodayList[type] = list;
      notify(lumo.ActivityCommand.RichToday_refresh);
    });
  }
}
