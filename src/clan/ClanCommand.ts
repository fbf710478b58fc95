import { gathered } from '../core/FeatureCommand.ts';
import { note, notify, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { GResClanAutoMailList } from '../net/messages.ts';
import { ClanArenaCommand } from './ClanArenaCommand.ts';
import { ClanContestCommand } from './ClanContestCommand.ts';
import { ClanEconomyCommand } from './ClanEconomyCommand.ts';
import { asClanView, inClan } from './inClan.ts';
import type { ClanWanted } from './list/RoleClanInfoPanel.ts';
import type { Appointee } from './members/AppointVicePresident.ts';
import type { RuleEdit } from './office/ruleEdits.ts';

const CLAN = 300000;
const ACTIVITIES_TAB = 3;

type OnePage =
  | 'ClanUpgradeView'
  | 'HeadUpgradeView'
  | 'ClanMemberVerifyView'
  | 'ClanHeadView'
  | 'ClanSetPowerView'
  | 'ClanRulesPanel'
  | 'ClanCashLogView';

/** Opens the clan's screens. Here are those of membership and administration. */
export class ClanCommand extends gathered(ClanArenaCommand, ClanContestCommand, ClanEconomyCommand) {
  static readonly ClanListPanel = this.answers(
    'ClanListPanel',
    asClanView(() => lumo.UpManager.tabOneView(text(300200), text(300201), 'ClanListPanel')),
  );
  static readonly CreateClanPanel = this.answers('CreateClanPanel', () =>
    lumo.UpManager.popSmallView(new lumo.CreateClanPanel(), text(300206)),
  );
  static readonly RoleClanInfoPanel = this.answers('RoleClanInfoPanel', (wanted: ClanWanted) =>
    lumo.UpManager.popSmallView(new lumo.RoleClanInfoPanel(wanted), text(300001)),
  );

  static readonly ClanInfoSubView = this.answers('ClanInfoSubView', inClan(showHub));
  static readonly ClanUpgradeView = this.onePage('ClanUpgradeView', CLAN, 300601);
  static readonly HeadUpgradeView = this.onePage('HeadUpgradeView', CLAN, 300700);
  static readonly ClanMemberVerifyView = this.onePage('ClanMemberVerifyView', 303001, 303002);
  static readonly ClanHeadView = this.onePage('ClanHeadView', CLAN, 300521);
  static readonly ClanSetPowerView = this.onePage('ClanSetPowerView', 322700, 301200);
  static readonly ClanRulesPanel = this.onePage('ClanRulesPanel', 301100, 301101);
  static readonly ClanCashLogView = this.onePage('ClanCashLogView', 320700, 320701);
  static readonly ClanNoticePanel = this.answers(
    'ClanNoticePanel',
    inClan(() => lumo.UpManager.popSmallView(new lumo.ClanNoticePanel(), text(300900))),
  );
  static readonly ClanMailView = this.answers(
    'ClanMailView',
    inClan((tab: number | undefined) =>
      lumo.UpManager.tabView(text(CLAN), [text(303201), text(303301)], ['ClanMailView', 'ClanAutoMailView'], tab),
    ),
  );
  static readonly AppointVicePresident = this.answers(
    'AppointVicePresident',
    inClan((member: Appointee) => lumo.UpManager.popSmallView(new lumo.AppointVicePresident(member), text(711001))),
  );
  static readonly CheckImpeachmentView = this.answers(
    'CheckImpeachmentView',
    inClan((vip: unknown) => lumo.UpManager.popSmallView(new lumo.CheckImpeachmentView(vip), text(306500))),
  );
  static readonly ImpeachmentView = this.answers(
    'ImpeachmentView',
    inClan((vip: unknown) => lumo.UpManager.popView(new lumo.ImpeachmentView(vip), text(306000))),
  );

  static readonly refresh_ClanListPanel = note('refresh_ClanListPanel');
  static readonly refresh_ClanInfoSubView = note('refresh_ClanInfoSubView');
  static readonly refresh_ClanMainView = note('refresh_ClanMainView');
  static readonly refresh_ClanUpgradeView = note('refresh_ClanUpgradeView');
  static readonly refresh_ClanCashLogView = note('refresh_ClanCashLogView');
  static readonly refresh_TeamStaff = note('refresh_TeamStaff');
  static readonly refresh_ClanSetPowerView = note('refresh_ClanSetPowerView');
  static readonly refresh_ImpeachmentView = note('refresh_ImpeachmentView');
  static readonly refresh_ClanMemberVerifyView = note('refresh_ClanMemberVerifyView');
  static readonly refresh_ClanRulesPanel = note<RuleEdit | undefined>('refresh_ClanRulesPanel');
  static readonly refresh_ClanAutoMailView = note<GResClanAutoMailList>('refresh_ClanAutoMailView');

  private static onePage(view: OnePage, title: number, tab: number) {
    return this.answers(
      view,
      inClan(() => lumo.UpManager.tabOneView(text(title), text(tab), view)),
    );
  }
}

function showHub(): void {
  const { ClanMudule, RedPoint, RedPointType, UpManager } = lumo;
  const hub = UpManager.tabView(
    text(CLAN),
    UpManager.tabTitles([320100, 300002, 300003, 320400]),
    ['ClanInfoSubView', 'ClanRolesSubView', 'ClanSkillSubView', 'ClanActivitySubView'],
    ClanMudule.INFO_TAG,
  );
  ClanMudule.INFO_TAG = 0;
  if (!hub) return;
  lumo.MainTaskModule.ReqTaskFinishByKey('openClanView');
  notify(lumo.ToolBarCommand.HideRedPoint, RedPointType.ClanJoin);
  hub.markTab(ACTIVITIES_TAB, () => RedPoint.isLit(RedPointType.ClanOfficialWelfare));
}
