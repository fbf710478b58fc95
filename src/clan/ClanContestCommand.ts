import { FeatureCommand } from '../core/FeatureCommand.ts';
import { DepartmentSign } from '../core/shared/companyTypes.ts';
import { Config } from '../core/tables/Config.ts';
import { note, text } from '../core/words.ts';
import type { Replay } from '../contest/replay/battle.ts';
import { lumo } from '../lumo.ts';
import type { ClanGveProgress, GResStaffCapability } from '../net/messages.ts';
import { type ViewName } from '../ui/panel/viewNames.ts';
import { inClan } from './inClan.ts';
import type { ClanGveStage } from './model/records.ts';

const TEXT = { team: 307900, crew: 690103, hotel: 726201, teamNotOpen: 290139, advice: 307400, clanTooLow: 18050 };
const TEAM_NAMES: Record<number, number | undefined> = {
  [DepartmentSign.NEGOTIATION_TEAM]: 307413,
  [DepartmentSign.PUBLICK_DEPARTMENT]: 307414,
  [DepartmentSign.MARKETING_DEPARTMENT]: 307415,
  [DepartmentSign.DEVELOPMENT_DEPARTMENT]: 307418,
};

const CONTESTS = {
  AthleticsSubView: { title: 307100, tab: 308100, view: 'AthleticsSubView' },
  TeamAthleticsSubView: { title: 307200, tab: 307200, view: 'TeamAthleticsSubView' },
  ClanLandmarkView: { title: 312000, tab: 312200, view: 'ClanLandmarkPanel' },
} as const;
const TEAM_TAB = 1;

type Tab = number | false | undefined;
type StageWish = { stage: number };

/** The share of `ClanCommand` that opens the contests, and what every staff fight needs. */
export class ClanContestCommand extends FeatureCommand {
  static readonly EditTeamSubView = this.answers('EditTeamSubView', showTeams);
  static readonly AthleticeVsView = this.answers('AthleticeVsView', (replay: Replay) =>
    lumo.UpManager.popView(new lumo.AthleticeVsView(replay), '', lumo.UpManager.STYLE_FULL),
  );
  static readonly TalkFailTip = this.answers('TalkFailTip', (sign: DepartmentSign) => {
    const team = TEAM_NAMES[sign];
    lumo.UpManager.tabOneView(text(TEXT.advice), team ? text(team) : '', 'TalkFailTipView', sign);
  });

  static readonly AthleticsSubView = this.answers<Tab>(
    'AthleticsSubView',
    inClan((tab) => showContest('AthleticsSubView', tab)),
  );
  static readonly TeamAthleticsSubView = this.answers<Tab | StageWish>(
    'TeamAthleticsSubView',
    inClan((wish) => showContest('TeamAthleticsSubView', wish)),
  );
  static readonly TeamAthleticsChallengeView = this.answers<number>(
    'TeamAthleticsChallengeView',
    inClan(() => {}),
  );
  static readonly ClanLandmarkView = this.answers<Tab>(
    'ClanLandmarkView',
    inClan((tab) => showContest('ClanLandmarkView', tab)),
  );
  static readonly ClanLandmarkMainView = this.answers('ClanLandmarkMainView', inClan(showLandmark));

  /** A seat's number opens the choice of staff for it; "se" goes back to the team; without either, somebody moved. */
  static readonly refresh_EditTeamSubView = note<number | 'se' | undefined>('refresh_EditTeamSubView');
  static readonly refresh_EditTeamScore = note<GResStaffCapability>('refresh_EditTeamScore');
  static readonly refresh_TeamAthleticsSubView = note<'tab' | ClanGveProgress[] | ClanGveStage>(
    'refresh_TeamAthleticsSubView',
  );
  static readonly refresh_ClanLandmarkPanel = note('refresh_ClanLandmarkPanel');
}

function showTeams(): void {
  const { BlackMarketData, ConfigFunctionLimit, IslandsModel, MessageTip, RoleData, UpManager } = lumo;
  const level = ConfigFunctionLimit.GetBtnVisibleCompanyLevel('ClanBtn');
  if (RoleData.CompanyLevel < level) return MessageTip.AddMessageInfo2Tag(TEXT.teamNotOpen);
  const pages: [tab: number, view: ViewName][] = [[TEXT.team, 'EditTeamSubView']];
  if (BlackMarketData.isOpenBlackMarket()) pages.push([TEXT.crew, 'BmBoatSailor']);
  if (IslandsModel.isOpenDubaiHotel()) pages.push([TEXT.hotel, 'DubaiHotelTeamSubView']);
  const [tabs, views] = [pages.map(([tab]) => text(tab)), pages.map(([, view]) => view)];
  UpManager.tabView(text(TEXT.team), tabs, views);
}

function showContest(name: keyof typeof CONTESTS, wish: Tab | StageWish): void {
  const { title, tab, view } = CONTESTS[name];
  const stage = wish && typeof wish === 'object' ? wish : undefined;
  const index = wish === TEAM_TAB ? TEAM_TAB : 0;
  lumo.ClanData.curr_activity = name;
  if (!stage && index !== TEAM_TAB) lumo.ClanUtil.showTeamCheck(TEAM_TAB);
  lumo.UpManager.tabView(text(title), [text(tab), text(TEXT.team)], [view, 'EditTeamSubView'], index, stage);
}

function showLandmark(type: number): void {
  const row = Config.ClanLandmark[type];
  if (!row) return;
  if (lumo.ClanInfo.ClanLevel < row.NeedClanLevel) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.clanTooLow);
  const { title, tab } = CONTESTS.ClanLandmarkView;
  lumo.UpManager.tabOneView(text(title), text(tab), 'ClanLandmarkMainView', row.Type);
}
