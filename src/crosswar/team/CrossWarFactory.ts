import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { destroyPanel } from '../../ui/panel/destroyPanel.ts';
import { ProgressState } from './stages.ts';

const { BeforeStart, PointRace, MatchRace, WeedOut_8 } = ProgressState;

/** The stage whose view shows the given one. */
const viewOf = (stage: ProgressState): ProgressState =>
  stage === PointRace || stage === MatchRace ? stage : WeedOut_8;

/** The war panel's middle tab: the groups' chart, the match race's or the bracket, as the season stands. */
export class CrossWarFactory extends BasePanel {
  /** The stage whose view it shows. */
  lastState = BeforeStart;
  view: BasePanel | null = null;
  private shownStage = BeforeStart;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('CrossWar/CrossWarBasePanelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.CrossWarCommand.CROSSWAR_TEAM_VIEW_REFRESH, this.followStage);
    this.onrefresh();
  }

  /** Who watches while a new round begins is taken along. */
  private followStage(): void {
    lumo.CrossWarData.updateStage();
    lumo.CrossWarData.updateTitleStage();
    if (!this.isTabbedAway && lumo.CrossWarData.titleState !== this.shownStage) this.onrefresh();
  }

  /** The view has been left behind, by however many stages or by a new season. */
  isChange(): boolean {
    return viewOf(lumo.CrossWarData.titleState) !== this.lastState;
  }

  override onrefresh(): void {
    const stage = (this.shownStage = lumo.CrossWarData.titleState);
    if (this.view && !this.isChange()) return this.view.onrefresh();
    this.dropView();
    this.lastState = viewOf(stage);
    if (stage === PointRace) this.view = new lumo.CrossWarScoreRank();
    else this.view = stage === MatchRace ? new lumo.CrossWarMatchRank() : new lumo.CrossWarWeedOut();
    this.view.top = this.view.bottom = 0;
    this.addChild(this.view);
  }

  override onGotoOther(): void {
    this.view?.onGotoOther();
  }

  private dropView(): void {
    if (!this.view) return;
    destroyPanel(this.view);
    this.view.removeFromParent();
    this.view = null;
  }
}
