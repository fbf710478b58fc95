/*
 * Lists the staff who could take one post, marks one of them and either appoints him or leads the
 * player to what he lacks. Each refresh reads the post from `ShopData.commission_position`, sorts
 * the candidates anew and passes through `choose`, which also serves a tap on a row. The choice
 * lives in `m_selectStaffId`, so it outlasts a rebuilt list, and `appoint` looks that id up again
 * among the current staff. With an empty list the same button leads to hiring or moving staff in.
 */
import { RoleDot } from '../../core/RoleDot.ts';
import { notify, rich, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { StaffModel } from '../../staff/model/StaffModel.ts';
import type { StaffOrganizer } from '../../staff/widgets/StaffOrganizer.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Star } from '../../ui/controls/Star.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { jobOf, jobs, starsAsked } from '../model/formulas.ts';
import { leadOn } from '../status/deeds.ts';
import { demandsOf, hunt, huntLine, openShop, positionOf, postName } from './posts.ts';

/** `fit` counts 1 for the level and 2 for the stars. */
type Candidate = StaffModel & { fit: number; list_type: number; isCheck?: boolean };

const TEXT = {
  appoint: 599416,
  moveStaffIn: 508878,
  hire: 508879,
  chooseFirst: 508884,
  fewStars: 508868,
  lowLevel: 508870,
  stillInShop: 508889,
  aboutHunts: 508865,
  improve: 311024,
  ok: 720251,
  go: 720255,
  notice: 720153,
};

/** Of those who fit alike, whoever is least wasted on the post comes first. */
const justEnoughFirst = (a: Candidate, b: Candidate): number =>
  b.fit - a.fit || a.stars - b.stars || a.savvy - b.savvy || b.level - a.level;

/** Chooses who takes a supervisor's post in the open shop, and leads a candidate who falls short to his training. */
export class ShopCommissionPanel extends BasePanel {
  declare lblPost: Label;
  declare needStars: Star;
  declare lblNeedLevel: Label;
  /** Shown while the candidate falls short. */
  declare Lbl_StarCond: Image;
  declare Lbl_LevelCond: Image;
  declare btnFilter: ComButton;
  declare candidates: ListBox<Candidate>;
  declare huntPrice: Rich;
  declare btnHunt: ComButton;
  declare btnCommission: ComButton;

  /** The job number. */
  position_id: number = jobs.firstSupervisor;
  /** He stays chosen when the list is built anew. */
  m_selectStaffId = 0;
  private organizer!: StaffOrganizer;

  constructor() {
    super();
    this.initApp('shop/ShopCommissionSkin');
  }

  /**
   * This is the value to compare with a candidate's `stars`. The star display takes the
   * unconverted `SupervisorStar` instead.
   */
  get need_star(): number {
    return starsAsked(demandsOf(this.position_id));
  }

  get need_level(): number {
    return demandsOf(this.position_id).SupervisorLevel;
  }

  /** -1 while there is nobody. */
  get m_selectIndex(): number {
    return this.candidates.items.findIndex(({ isCheck }) => isCheck);
  }

  override onCreate(): void {
    super.onCreate();
    const { RoleCommand, ShopCommand, StaffFilterUtil } = lumo;
    const preset = StaffFilterUtil.departmentFilterData;
    // Has to exist before the first `onrefresh` below, which arranges its rows with it. It also
    // calls for a refresh itself when the player changes the filter or the order.
    this.organizer = new lumo.StaffOrganizer(this, this.btnFilter, preset, () => this.onrefresh());
    this.hear(ShopCommand.refresh_ShopCommissionPanel, this.onrefresh);
    this.hear(lumo.MenuCommand.UPDATEINFO, this.showHuntPrice);
    this.hear(ShopCommand.CheckCommissionFromExpel, ({ staff_id }) => {
      // Set before the refresh, because the rebuilt list looks for this id. The filter goes to
      // idle staff so that the person can be found in it.
      this.m_selectStaffId = staff_id;
      this.organizer.wish({ filter: { position: lumo.StaffPositionFilter.Idle } });
      this.onrefresh();
    });
    // A tap passes the rows as they stand, so choosing somebody does not sort the list again.
    this.candidates.onItemTap((candidate) => this.choose(candidate, this.candidates.items));
    // The button has two uses, and its text is set to match in `showCandidates`.
    this.tap(this.btnCommission, () => (this.candidates.items.length ? this.appoint() : findStaff()));
    this.tap(this.btnHunt, () => hunt(this.position_id));
    this.listen(this.huntPrice, RichTextEvent.Link, () =>
      leadOn(rich(TEXT.aboutHunts), () => notify(RoleCommand.ROLE_VIP), TEXT.go, text(TEXT.notice)),
    );
    this.onrefresh();
  }

  override onrefresh(): void {
    // When no job comes out of the stored position, the panel keeps the post it had, at first that
    // of the first supervisor.
    this.position_id = jobOf(lumo.ShopData.commission_position) || this.position_id;
    this.lblPost.text = postName(this.position_id);
    this.needStars.setStaffStar(demandsOf(this.position_id).SupervisorStar, true);
    this.lblNeedLevel.text = text('shopWork.askedLevel', this.need_level);
    this.showHuntPrice();
    this.showCandidates();
  }

  override getGuideNode(): DisplayObject | null {
    // Points to the first row while nobody is marked, and to the button once somebody is or when
    // there is no row at all.
    return (this.m_selectIndex < 0 && this.candidates.list.rowAt(0)) || this.btnCommission;
  }

  private showHuntPrice(): void {
    this.huntPrice.text = huntLine(this.position_id) + rich('department.huntHelp');
  }

  private showCandidates(): void {
    const { StaffData } = lumo;
    const everybody = StaffData.GetSatisfyDepartmentList().map((record) => this.asCandidate(record));
    // An order that the player has chosen goes before this one.
    const rows = this.organizer.arrange(everybody.sort(justEnoughFirst));
    // Somebody who has left the list, or was filtered out, gives -1, which becomes 0: the choice
    // then falls on the first row.
    const chosen = Math.max(
      0,
      rows.findIndex(({ staff_id }) => staff_id === this.m_selectStaffId),
    );
    // The same question decides in `findStaff` where the button leads, so the two must change
    // together.
    const withoutAnybody = StaffData.GetIdleStaffNum() > 0 ? TEXT.moveStaffIn : TEXT.hire;
    this.btnCommission.text = text(rows.length ? TEXT.appoint : withoutAnybody);
    // For an empty list this passes `undefined`, which clears the rows and both warnings.
    this.choose(rows[chosen], rows);
    // Put off until the new rows are in place. The first two rows count as visible from the top,
    // so only a choice from the third row on scrolls the list.
    this.later(() => this.candidates.scrollToItem(chosen > 1 ? chosen : 0));
  }

  private asCandidate(record: StaffModel): Candidate {
    // Enough level alone gives 1, enough stars alone 2, both 3. Somebody with the stars but not
    // the level thus ranks above the reverse case.
    const fit = Number(record.level >= this.need_level) + 2 * Number(record.stars >= this.need_star);
    const list_type = lumo.DepartmentStaffItem.LIST_TYPE_SHOP_COMMISSION;
    return Object.assign(lumo.StaffModel.loadData(record), { fit, list_type });
  }

  private choose(candidate: Candidate | undefined, rows: readonly Candidate[]): void {
    // Marks are set before the rows are handed to the list, and exactly one row, or none, ends up
    // marked.
    for (const row of rows) row.isCheck = row === candidate;
    this.candidates.items = rows;
    // Without a candidate the old id is kept, so the person is chosen again if he returns to the
    // list.
    if (candidate) this.m_selectStaffId = candidate.staff_id;
    this.Lbl_LevelCond.visible = !!candidate && candidate.level < this.need_level;
    this.Lbl_StarCond.visible = !!candidate && candidate.stars < this.need_star;
    this.showGuideWithType(lumo.GuideUI.ShopCommissionPanel);
  }

  /**
   * The hurdles are taken one at a time, stars before level: somebody short of both is first led
   * to the star upgrade. The request is sent only for a person who meets both demands and is
   * neither clerk nor keeper.
   */
  private appoint(): void {
    const { ShopData, StaffCommand, StaffData, StaffPost } = lumo;
    // Looked up by id rather than taken from the row, so the checks use the staff data as it is
    // now.
    const staff = StaffData.staff_list[this.m_selectStaffId];
    if (!staff) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.chooseFirst);
    lumo.DotUtils.sendTPUpShopDot(RoleDot.D_BTN_COMMISSION);
    const { staff_id } = staff;
    if (staff.stars < this.need_star) {
      const wish = { staff_id, asked: this.need_star };
      leadOn(rich(TEXT.fewStars), () => notify(StaffCommand.STAFF_STARUPGRADE, wish), TEXT.improve);
    } else if (staff.level < this.need_level) {
      const wish = { list: [staff], asked: this.need_level };
      leadOn(rich(TEXT.lowLevel), () => notify(StaffCommand.STAFF_TRAIN_UP, wish), TEXT.improve);
    } else if (staff.position === StaffPost.CLERK || staff.position === StaffPost.KEEPER) {
      // Whoever still works in a shop as clerk or keeper is not appointed from here; the player is
      // led to his page instead.
      leadOn(rich(TEXT.stillInShop), () => notify(StaffCommand.STAFF_INFO, staff), TEXT.ok);
    } else {
      ShopData.StaffSetPositionReq(staff, positionOf(this.position_id));
    }
  }
}

function findStaff(): void {
  const { StaffCommand, StaffData } = lumo;
  const shop = openShop();
  // With no shop open there is nowhere to move anybody, and with no idle staff there is nobody to
  // move. Both cases lead to hiring.
  if (!shop || !StaffData.GetIdleStaffNum()) notify(StaffCommand.STAFF_HIRE);
  else notify(StaffCommand.STAFF_ADJUST_IN, { building_id: shop.building_id, building_type: shop.building_type });
}
