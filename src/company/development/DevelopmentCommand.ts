/*
 * Opens the popups for research and for the team in answer to their notes, and declares the
 * further notes of this feature. The two that answer share one check of whether the feature is
 * open; the others have no handler here and only fix a name and, where there is one, the type of
 * what they carry.
 */
import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { GResPublicPressureInfo, PressureRecord } from '../../net/messages.ts';
import type { ResearchWish } from './DevelopmentCompositePanel.ts';

const TITLE = { research: 600801, team: 601009 };
const TAB = { research: 721251, team: 508544, records: 715080 };

/** Tells the player the level, while it is not. */
const isOpen = (): boolean => lumo.ConfigFunctionLimit.FunctionIsOpen('DevelopmentCompositePanel');

export class DevelopmentCommand extends FeatureCommand {
  static readonly DevelopmentResearchPanel = this.answers('DevelopmentResearch', (wish: ResearchWish) => {
    if (!isOpen()) return;
    lumo.UpManager.tabOneView(text(TITLE.research), text(TAB.research), 'DevelopmentCompositePanel', wish);
  });
  /** With a seat's number, the team's editor goes on to its choice of staff. */
  static readonly DepartmentStaffView = this.answers<number | undefined>('DepartmentStaffView', () => {
    // Returning without a word is enough, as the check itself informs the player.
    if (!isOpen()) return;
    const tabs = lumo.UpManager.tabTitles([TAB.team, TAB.records]);
    // Titles and views are matched by position, so both lists must keep the same order. The 0
    // opens the team's tab first.
    lumo.UpManager.tabView(text(TITLE.team), tabs, ['DevelopmentStaffList', 'DevelopmentStrikeRecord'], 0);
  });

  static readonly DevelopmentStrikeView = note('DevelopmentStrikeView');
  static readonly DepartmentNegoSet = note('DepartmentNegoSet');
  static readonly Refresh_DevelopmentResearchPanel = note('Refresh_DevelopmentResearch');
  static readonly Refresh_DevelopmentCompositePanel = note('Refresh_DevelopmentComposite');
  static readonly Refresh_DepartmentNegoInfo = note('Refresh_DepartmentNegoInfo');
  /**
   * This note and the next carry their data along; the refresh notes above come without any.
   */
  static readonly Refresh_DevelopmentStrikeView = note<GResPublicPressureInfo>('Refresh_DevelopmentStrikeView');
  static readonly Refresh_PublicPressureRecordList = note<PressureRecord[]>('Refresh_PublicPressureRecordList');
}
