/*
 * Connects the team fight's commands to the screens they open. Pages that stand alone go through
 * opens, while the team's own window depends on whether the player leads and gets its tabs from
 * showTeam. That window's name is later used to recognise it when the dot for unread applications
 * is set.
 */
import { FeatureCommand } from '../../../core/FeatureCommand.ts';
import { note, notify, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { GResGveApplyList } from '../../../net/messages.ts';
import { GVEData } from './GVEData.ts';
import type { GveBattle } from './GVEModule.ts';

const TITLE = { teamFight: 723600, result: 1 };
const TAB = { chapters: 723601, team: 723602, applications: 723603, records: 723604, lineUp: 723629, search: 723642 };
/**
 * Tab 1 is the second one, which holds GVETeamVerify in the leader's window. Reordering those tabs
 * means changing this number as well.
 */
const APPLICATIONS = { key: 'GVETeamVerify', tab: 1 };

type LonePage = `GVE${'List' | 'TeamEdit' | 'Search'}`;

/**
 * Returns a function, so the words are looked up when the command runs and not while the class is
 * being set up.
 */
const opens = (tab: number, view: LonePage) => (): void =>
  lumo.UpManager.tabOneView(text(TITLE.teamFight), text(tab), view);

/** The daily team fight's screens. */
export class GVECommand extends FeatureCommand {
  static readonly GVELraderMainViews = ['GVEMain', 'GVETeamVerify', 'GVERecord'] as const;
  static readonly GVEMemberMainViews = ['GVEMain', 'GVERecord'] as const;

  static readonly GVEList = this.answers('GVEList', opens(TAB.chapters, 'GVEList'));
  /** The answer opens the team, or refreshes it. Who is in none, or no longer, can look for one. */
  static readonly GVEMyTeam = this.answers('GVEMyTeam', () =>
    lumo.GVEModule.GReqGveMyTeam().for({}, () => GVEData.CurTypeId || notify(this.GVEList)),
  );
  static readonly GVEMainView = this.answers('GVEMainView', showTeam);
  static readonly GVETeamVerify = this.answers('GVETeamVerify');
  static readonly GVETeamList = this.answers('GVETeamList', (chapter: number) =>
    lumo.UpManager.tabOneView(text(TITLE.teamFight), text(TAB.chapters), 'GVETeamList', chapter),
  );
  static readonly GVETeamEdit = this.answers('GVETeamTeamEdit', opens(TAB.lineUp, 'GVETeamEdit'));
  static readonly GVESearch = this.answers('GVESearch', opens(TAB.search, 'GVESearch'));
  static readonly BattleResult = this.answers('BattleResult', (battle: GveBattle) =>
    lumo.UpManager.popView(new lumo.GVEEffectBattleResultPanel(battle), text(TITLE.result), lumo.UpManager.STYLE_FULL),
  );

  static readonly refresh_GVETeamVerify = note<GResGveApplyList>('refresh_GVETeamVerify');
  static readonly refresh_GVEMain = note('refresh_GVEMain');
  static readonly refresh_GVETeamEdit = note('refresh_GVETeamEdit');
  static readonly refresh_GVESearch = note('refresh_GVESearch');
}

function showTeam(): void {
  const { UpManager } = lumo;
  const title = text(TITLE.teamFight);
  if (GVEData.isLeader()) {
    // Titles and views are matched by position, so both lists must keep the same order and length.
    const tabs = UpManager.tabTitles([TAB.team, TAB.applications, TAB.records]);
    UpManager.tabView(title, tabs, [...GVECommand.GVELraderMainViews]);
  } else {
    UpManager.tabView(title, UpManager.tabTitles([TAB.team, TAB.records]), [...GVECommand.GVEMemberMainViews]);
  }
  // Comes after the window is opened, because the dot is set on whichever tabbed panel is current.
  markApplications();
}

/** A dot on the leader's tab while nobody has read them. */
export function markApplications(): void {
  const { UpManager, PopTabView } = lumo;
  const panel = UpManager.CurrentTagPanel;
  // The leader's window is named GVEMain_GVETeamVerify_GVERecord. A member's is GVEMain_GVERecord
  // and does not match, so no dot lands on the wrong tab.
  const isTeam = panel?.name === GVECommand.GVELraderMainViews.join('_');
  if (GVEData.isLeader() && GVEData.NewApply === 1 && isTeam && panel instanceof PopTabView)
    UpManager.showTagTips(panel, APPLICATIONS.key, [APPLICATIONS.tab]);
}

/**
 * Takes away the dot but leaves GVEData.NewApply as it is; while that is still 1, markApplications
 * would set the dot again.
 */
export function unmarkApplications(): void {
  lumo.UpManager.hideTagTips(APPLICATIONS.key, APPLICATIONS.tab);
}
