import { ClanBattleState } from '../../core/shared/clanHours.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ClanBattleOpponent, GResClanCompetitionInfo } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Countdown } from '../../ui/pieces/Countdown.ts';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { ClanBattleModel } from './ClanBattleModel.ts';

const TEXT = {
  score: 732402,
  end: 732403,
  notBegun: 732404,
  over: 732405,
  wins: 732406,
  goalReached: 732407,
  reward: 732408,
  challenges: 732409,
  period: 732410,
  noChallenges: 732481,
  noOpponent: 732482,
  notNow: 732483,
  drawnLater: 320485,
};
const PLACES = [0, 1, 2] as const;
const UNKNOWN = ['PlayerHalf_EmptyRole_png', 'FClanBattle_Unknown1_png', 'FClanBattle_Unknown2_png'];
const TEAM_TAB = 1;

const hours = (): string[] => String(Config.SystemStr.Clan_Allsever_Battle_Time?.Value).split('*');
const isResting = (state: number): boolean => state === ClanBattleState.NotBegun || state === ClanBattleState.Over;

/** The day's battle: the other clan's first three, the time, and how far the own clan has come. */
export class ClanBattle_ChallengeView extends BasePanel {
  declare lblScore: Label;
  declare lblEnd: Countdown;
  declare lblClan: Label;
  declare lblServer: Label;
  declare lblHint: Label;
  declare grpPeriod: Group;
  declare lblPeriod: Label;
  declare lblChallenges: Label;
  declare grpInfo: Group;
  declare lblWins: Rich;
  declare lblReward: Rich;
  declare goal: Meter;
  declare imgRole0: Image;
  declare imgRole1: Image;
  declare imgRole2: Image;
  declare lblRole0: Label;
  declare lblRole1: Label;
  declare lblRole2: Label;
  declare btnChallenge: ComButton;

  constructor() {
    super();
    this.initApp('clan/ClanBattle/ClanBattle_ChallengeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.lblScore.text = text(TEXT.score) + ClanBattleModel.my_score;
    this.lblEnd.wording = `${text(TEXT.end)}%s`;
    this.lblEnd.format = lumo.Utils.formatTime;
    this.showOpponents([]);
    this.tap(this.btnChallenge, this.challenge);
    this.hear(lumo.ClanCommand.refresh_ClanBattle_ChallengeView, this.show);
    this.refreshOnChange(() => ClanBattleModel.isInHours);
    this.onrefresh();
  }

  override onrefresh(): void {
    ClanBattleModel.getClanCompetitionInfo();
  }

  private show({ status, other_clan_name, server_name, other_list }: GResClanCompetitionInfo): void {
    const rests = isResting(status);
    const isToCome = status === ClanBattleState.NotBegun;
    const isDrawn = !isToCome && status !== ClanBattleState.Unopposed;
    const [start, end] = hours();
    const [hour, minute, second = 0] = end.split(':').map(Number);
    this.lblScore.text = text(TEXT.score) + ClanBattleModel.my_score;
    this.lblEnd.ended = text(TEXT.end) + text(isToCome ? TEXT.notBegun : TEXT.over);
    this.lblEnd.until = rests ? 0 : lumo.Utils.getCurDayTime(hour, minute, second);
    this.lblPeriod.text = rests ? text(TEXT.period, start, end) : '';
    this.lblHint.text = isToCome ? text(TEXT.drawnLater) : '';
    this.btnChallenge.gray = rests;
    this.grpPeriod.visible = rests;
    this.grpInfo.visible = !rests;
    this.lblChallenges.text = rests ? '' : challengesLeft();
    if (!rests) this.showGoal();

    const isOpposed = isDrawn && Boolean(other_clan_name || other_list.length);
    this.lblClan.text = isOpposed ? other_clan_name : isToCome ? '' : text(TEXT.noOpponent);
    this.lblServer.text = isOpposed ? server_name : '';
    this.showOpponents(isDrawn ? other_list : []);
  }

  private showGoal(): void {
    const { clanWinCount: wins, bonusReward } = ClanBattleModel;
    const needed = ClanBattleModel.setting('Group_Reward_Need_Win');
    this.lblWins.text = wins < needed ? rich(TEXT.wins) + wins : rich(TEXT.goalReached);
    this.lblReward.text = rich(TEXT.reward, needed, bonusReward);
    this.goal.progress = [Math.min(wins, needed), needed];
  }

  private showOpponents(opponents: readonly ClanBattleOpponent[]): void {
    for (const place of PLACES) {
      const opponent = opponents.at(place);
      const picture = this[`imgRole${place}`];
      picture.source = opponent ? lumo.IconHelper.getRoleBodyImg(opponent.head) : UNKNOWN[place];
      this[`lblRole${place}`].text = opponent?.nick ?? '';
    }
  }

  private challenge(): void {
    const { ClanCommand, ClanUtil, MessageTip, StaffData } = lumo;
    if (isResting(ClanBattleModel.clanBattleState)) MessageTip.AddMessageInfo2Tag(TEXT.notNow);
    else if (ClanUtil.checkTeamEnable(StaffData.GetAthleticsStaff())) notify(ClanCommand.ClanBattleOpponentsList);
    else ClanUtil.showTeamCheck(TEAM_TAB);
  }
}

function challengesLeft(): string {
  const left = ClanBattleModel.myChallengeRemainCount;
  return left > 0 ? text(TEXT.challenges) + left : text(TEXT.noChallenges);
}
