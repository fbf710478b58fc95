import { atLogout } from '../../core/atLogout.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { ClanBattleMember, ClanBattleOpponent, GResClanCompetitionChallengePlayer } from '../../net/messages.ts';
import type { GResClanCompetitionExchange } from '../../net/messages.ts';
import { query, request } from '../../net/request.ts';

const SCORE_GAINED = 732507;

type Setting = 'Need_Clan_Level' | 'Group_Reward_Need_Win' | 'Like_Need_Win' | 'Like_Get_Reward' | 'BeLike_Get_Reward';

const tellGain = (score: number): void => lumo.MessageTip.AddMessageInfo(text(SCORE_GAINED, score));

/** The day's battle against another clan, and the score that buys in its shop. */
export class ClanBattleModel {
  static my_score = 0;
  /** A `ClanBattleState`, or 0 before the server has been heard. */
  static clanBattleState = 0;
  static bonusReward = 0;
  static clanWinCount = 0;
  static myChallengeRemainCount = 0;
  static clanTeamMember: ClanBattleMember[] = [];
  static opponentTeamMember: ClanBattleOpponent[] = [];

  static {
    atLogout(() => {
      this.my_score = this.clanBattleState = this.bonusReward = this.clanWinCount = this.myChallengeRemainCount = 0;
      this.clanTeamMember = [];
      this.opponentTeamMember = [];
    });
  }

  static setting(key: Setting): number {
    return Number(Config.ClanBattleSystem[key]?.Value);
  }

  /** By the clock; how it stands is the server's to say. */
  static get isInHours(): boolean {
    return lumo.ActivityData.IsDailyOpen('Clan_Allsever_Battle_Date_For_Week', 'Clan_Allsever_Battle_Time');
  }

  static getClanCompetitionInfo() {
    return query(ConfigProto.GReqClanCompetitionInfo, {}, (info) => {
      this.my_score = info.my_score || this.my_score;
      this.clanBattleState = info.status;
      this.bonusReward = info.reward;
      this.clanWinCount = info.winning_times;
      this.myChallengeRemainCount = info.challenge_times;
      notify(lumo.ClanCommand.refresh_ClanBattle_ChallengeView, info);
      notify(lumo.ClanCommand.refresh_ClanActivitySubView);
    });
  }

  static getOpponentTeamMemberInfo() {
    return query(ConfigProto.GReqClanCompetitionPlayersInfo, {}, ({ number, challenge_times, list }) => {
      this.clanWinCount = number;
      this.myChallengeRemainCount = challenge_times;
      this.opponentTeamMember = list;
      notify(lumo.ClanCommand.refresh_ClanBattle_OpponentView);
    });
  }

  static challengePlayer(rid: number) {
    const reads = (): unknown => this.getOpponentTeamMemberInfo();
    const answered = ({ battle, my_score }: GResClanCompetitionChallengePlayer): void => {
      const gain = my_score - this.my_score;
      const callback = (): void => tellGain(gain);
      notify(lumo.ClanCommand.AthleticeVsView, { battle, callback });
      this.my_score = my_score;
    };
    return request(ConfigProto.GReqClanCompetitionChallengePlayer, { rid }, { answered, reads });
  }

  static getClanTeamMemberInfo() {
    return query(ConfigProto.GReqClanCompetitionMemberInfo, {}, ({ list }) => {
      this.clanTeamMember = list;
      notify(lumo.ClanCommand.refresh_ClanBattle_MemberView);
    });
  }

  static praisedClanMember(rid: number) {
    const answered = (): void => {
      const gain = this.setting('Like_Get_Reward');
      // The answer names no score, and the shop next door must not show the old one.
      this.my_score += gain;
      this.getClanTeamMemberInfo();
      tellGain(gain);
    };
    const reads = (): unknown => [this.getClanCompetitionInfo(), this.getClanTeamMemberInfo()];
    return request(ConfigProto.GReqSportClanCompetitionMember, { rid }, { answered, reads });
  }

  static exchangeItem(type: number, count: number) {
    const tell = (): void => notify(lumo.ClanCommand.refresh_ClanBattle_ShopView);
    const answered = ({ reward }: GResClanCompetitionExchange): void => {
      this.my_score = reward;
      tell();
    };
    const reads = (): void => this.getClanCompetitionInfo().for({}, tell);
    const order = { item_id: type, item_num: count };
    return request(ConfigProto.GReqClanCompetitionExchange, order, { pays: true, answered, reads });
  }
}
