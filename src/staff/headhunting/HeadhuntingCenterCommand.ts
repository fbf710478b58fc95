import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { PoachType } from './poachTypes.ts';

const TITLE = 292000;
const TABS = ['poach.tab.recommended', 'poach.tab.targets', 'poach.tab.lost'];

export class HeadhuntingCenterCommand extends FeatureCommand {
  static readonly MAIN = this.answers('HeadhuntingCenter_main', (tab: number | undefined) => showCentre(tab ?? 0));
  static readonly SECOND = this.answers('HeadhuntingCenter_second', () => showCentre(1));

  /** A search for companies has its answer. */
  static readonly REFRESH_COMPANYSURVEY = note('refresh_companysurvey');
  /** The day's count, the cooldown or a list has changed. */
  static readonly REFRESH_POACH_TIMES = note('refresh_poach_times');
}

function showCentre(tab: number): void {
  const { UpManager } = lumo;
  const centre = UpManager.tabView(
    text(TITLE),
    UpManager.tabTitles(TABS),
    ['RecommendPanelView', 'TargetCompanyPanelView', 'HoppingStaffPanelView'],
    tab,
  );
  if (!centre) return;
  const leavers = PoachType.Lost - 1;
  if (lumo.RedPoint.isLit(lumo.RedPointType.StaffPoach) && tab !== leavers) centre.showTagTips([leavers]);
  lumo.MainTaskModule.ReqTaskFinishByKey('openStaffPoachView');
}
