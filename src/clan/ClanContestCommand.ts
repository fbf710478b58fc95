import { DepartmentSign } from '../core/shared/companyTypes.ts';
import { sayMissing } from '../core/unbuilt.ts';
import { note, text } from '../core/words.ts';
import type { Replay } from '../contest/replay/battle.ts';
import { lumo } from '../lumo.ts';
import type { GResStaffCapability } from '../net/messages.ts';
import { type ViewName } from '../ui/panel/viewNames.ts';
import { ClanArenaCommand } from './ClanArenaCommand.ts';
import { inClan } from './inClan.ts';

const TEXT = { team: 307900, crew: 690103, hotel: 726201, teamNotOpen: 290139, advice: 307400 };
const TEAM_NAMES: Record<number, number | undefined> = {
  [DepartmentSign.NEGOTIATION_TEAM]: 307413,
  [DepartmentSign.PUBLICK_DEPARTMENT]: 307414,
  [DepartmentSign.MARKETING_DEPARTMENT]: 307415,
  [DepartmentSign.DEVELOPMENT_DEPARTMENT]: 307418,
};

/** The share of `ClanCommand` that opens the contests, and what every staff fight needs. */
export class ClanContestCommand extends ClanArenaCommand {
  static readonly EditTeamSubView = this.answers('EditTeamSubView', showTeams);
  static readonly AthleticeVsView = this.answers('AthleticeVsView', (replay: Replay) =>
    lumo.UpManager.popView(new lumo.AthleticeVsView(replay), '', lumo.UpManager.STYLE_FULL),
  );
  static readonly TalkFailTip = this.answers('TalkFailTip', (sign: DepartmentSign) => {
    const team = TEAM_NAMES[sign];
    lumo.UpManager.tabOneView(text(TEXT.advice), team ? text(team) : '', 'TalkFailTipView', sign);
  });

  static readonly AthleticsSubView = this.answers('AthleticsSubView', inClan(sayMissing));
  static readonly ClanLandmarkView = this.answers<unknown>('ClanLandmarkView', inClan(sayMissing));
  static readonly ClanLandmarkMainView = this.answers<unknown>('ClanLandmarkMainView', inClan(sayMissing));
  static readonly TeamAthleticsSubView = this.answers<unknown>('TeamAthleticsSubView', inClan(sayMissing));

  /** A seat's number opens the choice of staff for it; "se" goes back to the team. */
  static readonly refresh_EditTeamSubView = note<number | 'se'>('refresh_EditTeamSubView');
  static readonly refresh_EditTeamScore = note<GResStaffCapability>('refresh_EditTeamScore');
  static readonly refresh_TeamAthleticsSubView = note<'tab'>('refresh_TeamAthleticsSubView');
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
