/*
 * Shows a tree of seats as a page of a tabbed popup, where the tab picks the election group and
 * the tree type stays fixed. Each refresh reads the store anew and hands the seats to the tree
 * panel, passing itself along as the owner of the countdowns. The page also fits its height to the
 * tab and centres the tree in it.
 */
import { notify } from '../../core/words.ts';
import { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Scroller } from '../../engine/kit/Scroller.ts';
import { lumo } from '../../lumo.ts';
import { ConfigOfficial } from '../model/ConfigOfficial.ts';
import { DataUserOfficialInfo as Store } from '../model/DataUserOfficialInfo.ts';
import type { OfficialType } from '../model/enums.ts';
import { presidentOf } from '../model/posts.ts';
import { popupOf } from '../popupOf.ts';
import type { OfficialTreeCardPanel } from './OfficialTreeCardPanel.ts';
import { SeatPanel } from './SeatPanel.ts';
import { NO_TIME, vacantSeat } from './seats.ts';

/** One election group of a tree, below the tree's president. */
export class OfficialMainTreeView extends SeatPanel<OfficialType> {
  declare MainTree: OfficialTreeCardPanel;
  declare room: Group;
  declare scroller_V: Scroller;
  declare group_V: Group;

  /**
   * Field initialisers run once super(tree) has returned and before initApp, so viewData is read
   * between the two.
   */
  readonly officialType = this.viewData;
  /** Its tab, which chooses the group. */
  index = 0;
  protected readonly timeUpText = NO_TIME;

  constructor(tree: OfficialType) {
    super(tree);
    this.initApp('Official/OfficialElectionMainViewSkin1');
  }

  override onCreate(): void {
    super.onCreate();
    const bar = lumo.PopUpComponent.getPopUpComponent(popupOf(this));
    if (bar) bar.isSuper = true;
    bar?.addBackListener(null, backToHall);
    this.hear(lumo.OfficialCommand.ELECTION_MAIN_REFRESH, this.fill);
    this.listen(this.stage!, DisplayObject.RESIZE, this.followStage);
    this.onrefresh();
    lumo.TaskGuide.talkOf(lumo.GuideId.FirstOfficials);
    lumo.MainTaskModule.ReqTaskFinishByKey(lumo.TaskKey.openOfficialMainView);
  }

  override onrefresh(): void {
    // Outside a popup the first group is shown.
    this.index = popupOf(this)?.curViewIndex ?? 0;
    this.fill();
  }

  override resize(): void {
    this.height = lumo.UpManager.getTabFullHeight();
    // The window ends so much above the foot of its page.
    this.room.height = this.height - lumo.AppConfig.notch;
    // Centres the tree in a taller room: 1300 against 1136 gives a top of 82. In a lower room the
    // top stays 0 and the tree is scrolled.
    this.group_V.top = Math.max(0, (this.room.height - this.MainTree.height) / 2);
  }

  /** The window takes its height from its page. */
  private followStage(): void {
    // The page goes first, because the popup is then measured by it.
    this.resize();
    lumo.UpManager.resize(popupOf(this));
  }

  private fill(): void {
    const { officialType } = this;
    // A sitting president goes before an election for the chair; with neither, a vacant seat is
    // shown.
    const chair = Store.GetPresidentOfficerInfo(officialType) ?? Store.GetPresidentElectionInfo(officialType);
    const sub_id_table = ConfigOfficial.subTypesOf(officialType);
    // Must come before the cards are filled: they register their countdowns with this panel as
    // they are shown, and clearing later would drop the new ones.
    this.forgetCountdowns();
    this.MainTree.setChairData(chair ?? vacantSeat(presidentOf(officialType)), this);
    this.MainTree.dataChanged(this.index, { sub_id_table, officialType, partNode: this });
  }

  protected override onTimeUp(): void {
    lumo.OfficialModule.ReqOfficialInfo();
    // Redraws at once from what the store holds, without waiting for the answer. A seat whose time
    // has passed registers no new countdown, so this doesn't repeat every second.
    this.fill();
  }
}

function backToHall(): void {
  lumo.UpManager.closeAll(false);
  notify(lumo.OfficialCommand.OFFICIAL_HALL);
}

// A tabbed popup knows its pages by their classes.
export class OfficialMainTreeView1 extends OfficialMainTreeView {}
export class OfficialMainTreeView2 extends OfficialMainTreeView {}
export class OfficialMainTreeView3 extends OfficialMainTreeView {}
export class OfficialMainTreeView4 extends OfficialMainTreeView {}
