/*
 * Shows the staff as sorted and filtered by a StaffOrganizer, and leads on to training and
 * dismissal. A wish handed in as view data restarts the organizer once; after that the player's
 * own choice stands until a different wish comes. `showStaff` draws list, heading and button
 * states together, both on a refresh and on RefreshStaffInfo. Training takes the staff shown, so
 * the filters decide who is passed on.
 */
import { RoleDot } from '../../core/RoleDot.ts';
import { notify, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel, type GuideStep } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { StaffFilterUtil, type StaffFilterWish } from '../model/StaffFilterUtil.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffOrganizer } from '../widgets/StaffOrganizer.ts';
import type { StaffRosterCard } from './StaffRosterCard.ts';

/** The whole roster, sorted and filtered; the strongest first where no order is chosen. */
export class StaffList extends BasePanel<StaffFilterWish | undefined> {
  declare Lbl_Shown: Label;
  declare m_pRightView: ComButton;
  declare m_pList: ListBox<StaffModel>;
  declare Btn_Fire: ComButton;
  declare Btn_Train: ComButton;

  private organizer!: StaffOrganizer;
  /** The popup hands its data over at every change of tab: a wish counts once. */
  private granted: StaffFilterWish | undefined;

  constructor(wish?: StaffFilterWish) {
    super(wish);
    this.initApp('staff/staffCenter/StaffListSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // Must exist before the `onrefresh` at the end of this method, which uses it. At a change of
    // choice the list is redrawn and goes back to its top.
    this.organizer = new StaffOrganizer(this, this.m_pRightView, StaffFilterUtil.allFilterData, () => {
      this.onrefresh();
      this.m_pList.scroller.scrollY = 0;
    });
    this.m_pList.onItemTap((staff) => notify(lumo.StaffCommand.STAFF_INFO, staff));
    this.tap(this.Btn_Train, this.train);
    this.tap(this.Btn_Fire, () => notify(lumo.StaffCommand.STAFF_FIRE));
    this.hear(lumo.StaffCommand.RefreshStaffInfo, this.showStaff);
    this.onrefresh();
  }

  override onrefresh(): void {
    // Compared by identity: the same object again is ignored, while a new object with equal
    // contents counts as a new wish.
    if (this.viewData && this.viewData !== this.granted) {
      this.granted = this.viewData;
      this.organizer.startAgain(StaffFilterUtil.startingOn(StaffFilterUtil.allFilterData, this.granted));
      this.m_pList.scroller.scrollY = 0;
    }
    this.showStaff();
    this.showGuideWithType(lumo.GuideUI.StaffList);
  }

  private showStaff(): void {
    const { everybody } = lumo.StaffData;
    // Sorted by score before the organizer sees them, 90 ahead of 70, so that this order is there
    // when it has none of its own.
    const shown = this.organizer.arrange(everybody.sort((a, b) => b.score - a.score));
    // Tells an empty company from filters that let nobody through.
    const reason = text(everybody.length ? 'staff.nobodyPasses' : 'staff.nobodyYet');
    this.m_pList.empty = reason;
    this.m_pList.items = shown;
    // With no filter on, the join gives an empty string and the title of button 1 stands in.
    const filters = this.organizer.filters.join(' · ') || text('staff.center.1');
    this.Lbl_Shown.text = text('staff.shown', filters, shown.length);
    // Training depends on who is shown, dismissal on who is employed: if 30 work here and the
    // filters pass none, Btn_Train is blocked and Btn_Fire is not.
    this.Btn_Train.whyNot = shown.length ? null : reason;
    this.Btn_Fire.whyNot = everybody.length ? null : reason;
  }

  private train(): void {
    lumo.DotUtils.sendTPStaffTrainDot(RoleDot.D_BTN_TRAIN_L);
    notify(lumo.StaffCommand.STAFF_TRAIN_UP, { list: this.m_pList.items });
  }

  override getGuideNode(step: GuideStep): DisplayObject | null {
    const { NodeType, ArrowPos } = lumo;
    if (step.NodeType === NodeType.List) {
      this.m_pList.scrollToItem(Number(step.Param));
      // The row scrolled to may not be built yet; laying out now lets `rowAt` find it. If there is
      // still none, the guide gets null.
      this.m_pList.validateNow();
      return (this.m_pList.list.rowAt(Number(step.Param)) as StaffRosterCard | null)?.Img_Body ?? null;
    }
    // If the wanted filter is on, the guide points at Btn_Train; otherwise it sends the player to
    // the first tab. The arrow's side is written into the step itself.
    const showsThem = this.organizer.choice.filter?.position?.value === step.Param;
    step.ArrowPos = showsThem ? ArrowPos.TOP : ArrowPos.BOTTOM;
    return showsThem ? this.Btn_Train : lumo.UpManager.getTabViewWithIndex(0);
  }
}
