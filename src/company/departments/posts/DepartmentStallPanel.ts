/*
 * Builds one list of candidates for one post and turns the chosen row into a request. The post is
 * read once at construction; each refresh then copies idle staff through asCandidate, sorts them,
 * and checks a row again by the remembered chosenId. Taps, news of the bag or menu, and a
 * dismissal elsewhere come back through choose, showHunt and onrefresh. The appointment runs
 * through IsCompetentForStaff, which shows the player the reason for a refusal by itself. On the
 * competition map (inBcMap) staff come from ActivityBcData, and both hiring and hunting are left
 * out.
 */
import { GameConfig } from '../../../core/tables/GameConfig.ts';
import { notify, rich, text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { List } from '../../../engine/kit/List.ts';
import type { Vacancy } from '../../../land/public/model/records.ts';
import { lumo } from '../../../lumo.ts';
import type { StaffModel } from '../../../staff/model/StaffModel.ts';
import type { StaffOrganizer } from '../../../staff/widgets/StaffOrganizer.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { Star } from '../../../ui/controls/Star.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../../ui/panel/closeWindow.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../../ui/text/RichTextEvent.ts';
import type { PostWish } from '../DepartmentCommand.ts';
import { levelText } from '../figures.ts';
import { asCandidate, type Candidate, masters, type Post, postToFill } from './candidates.ts';
import { IsCompetentForStaff, offer } from './competence.ts';
import { huntOffer, HuntPayment } from './huntOffer.ts';

const TEXT = { appoint: 599416, hire: 602012, chooseFirst: 603101, aboutHunts: 508865, notice: 720153, go: 720255 };

/**
 * Each `||` falls through only when the difference before it is 0, so a later figure merely breaks
 * ties. Two candidates with 2 fitting skills each are ranked by cond_status_skill_lv, and a
 * seven-star one with 1 fitting skill still comes after both.
 */
const bestFirst = (a: Candidate, b: Candidate): number =>
  b.cond_status_skill_num - a.cond_status_skill_num ||
  b.cond_status_skill_lv - a.cond_status_skill_lv ||
  b.stars - a.stars ||
  b.level - a.level;

/** Chooses who takes a department's post or a director's, and leads a candidate who falls short to his training. */
export class DepartmentStallPanel extends BasePanel<PostWish | Vacancy | undefined> {
  /**
   * The `declare` fields emit no code of their own; the skin has parts of the same names, so
   * renaming one here means renaming the part too.
   */
  declare needStars: Star;
  declare lblNeedLevel: Label;
  /** Shown while the candidate falls short. */
  declare imgStarMark: Image;
  declare imgLevelMark: Image;
  declare grpNeedSkills: Group;
  declare needSkills: List;
  declare btnFilter: ComButton;
  declare candidates: ListBox<Candidate>;
  declare huntPrice: Rich;
  declare btnHunt: ComButton;
  declare m_pJobBtn: ComButton;

  /** Kept: another may be looked at before the player comes back to this one. */
  protected readonly post = postToFill();
  private organizer!: StaffOrganizer;
  /** Whom the player chose last; he stays chosen when the list is built anew. */
  private chosenId = 0;

  constructor(wish?: PostWish | Vacancy, skin = 'department/departmentStallSkin') {
    super(wish);
    this.initApp(skin);
  }

  /**
   * Read from the rows' isCheck marks, which choose sets on one row at most; undefined while the
   * list is empty.
   */
  private get chosen(): Candidate | undefined {
    return this.candidates.items.find(({ isCheck }) => isCheck);
  }

  override onCreate(): void {
    super.onCreate();
    const { StaffData, DepartmentCommand } = lumo;
    if (lumo.SceneData.inBcMap) this.currentState = 'bc';
    const { viewData: wish } = this;
    // The staff_id that the opener passed, or 0 when it passed none. StaffData.curStaffId outlives
    // this panel, so it is kept only if it names that same member; otherwise the list would scroll
    // to somebody left over from another screen.
    const replaced = wish && typeof wish === 'object' && 'staff_id' in wish ? wish.staff_id : 0;
    if (replaced !== StaffData.curStaffId) StaffData.curStaffId = 0;
    // Both values live in the shared StaffData, so they are cleared on closing lest the next
    // screen inherit this post's demands.
    this.atEnd(() => {
      StaffData.curStaffId = 0;
      StaffData.clearNeedSkills();
    });

    const preset = lumo.StaffFilterUtil.departmentFilterData;
    // Must exist before the first onrefresh at the end of this method, because showCandidates
    // arranges its rows through it.
    this.organizer = new lumo.StaffOrganizer(this, this.btnFilter, preset, () => this.onrefresh());
    this.hear(DepartmentCommand.refresh_DepartmentStallPanel, this.onrefresh);
    this.hear(DepartmentCommand.CheckDepartmentFromExpel, this.chooseExpelled);
    for (const news of [lumo.BagCommand.REFRESH_LIST, lumo.MenuCommand.UPDATEINFO]) this.hear(news, this.showHunt);
    this.candidates.onItemTap((candidate) => this.choose(candidate));
    this.tap(this.m_pJobBtn, this.appoint);
    this.tap(this.btnHunt, this.hunt);
    this.listen(this.huntPrice, RichTextEvent.Link, () =>
      offer(TEXT.aboutHunts, TEXT.go, () => notify(lumo.RoleCommand.ROLE_VIP), text(TEXT.notice)),
    );
    this.onrefresh();
  }

  override onrefresh(): void {
    const { post } = this;
    // The answer that said so may have been lost.
    const isSeated = !post.director && lumo.StaffData.staff_list[this.chosenId]?.position === post.position;
    // Tested before the list is rebuilt: showCandidates may check another row and overwrite
    // chosenId, and the seated member would then go unnoticed.
    if (isSeated) return closeWindow(this);
    lumo.StaffData.setNeedSkills(post.skills, post.skillLevel);
    this.needStars.setStaffStar(post.stars, true);
    this.lblNeedLevel.text = levelText(post.level);
    this.grpNeedSkills.visible = post.skills.length > 0;
    this.showHunt();
    this.showCandidates();
    // With nobody idle the button reads as hiring, in step with appoint, which then sends
    // STAFF_HIRE. The competition map keeps the usual caption.
    const mustHire = !lumo.SceneData.inBcMap && lumo.StaffData.GetIdleStaffNum() === 0;
    this.m_pJobBtn.text = text(mustHire ? TEXT.hire : TEXT.appoint);
    this.showGuideWithType(lumo.GuideUI.DepartmentStaffPanel);
  }

  // ── Candidates ─────────────────────────────────────────────────────────────────────────────────────────────────

  private showCandidates(): void {
    // The rows are fresh copies each time, so a choice has to be carried over by staff_id and not
    // by object.
    const { StaffData } = lumo;
    const records: StaffModel[] = lumo.SceneData.inBcMap
      ? lumo.ActivityBcData.getIdleStaff()
      : StaffData.GetSatisfyDepartmentList();
    // An order that the player has chosen goes before this one.
    const rows = this.organizer.arrange(records.map((record) => asCandidate(record, this.post)).sort(bestFirst));
    const rowOf = (staffId: number): number => rows.findIndex(({ staff_id }) => staff_id === staffId);
    // A chosen member who is gone or filtered out gives -1, which becomes 0: the first row is
    // checked instead, and choose then remembers that one.
    const chosen = Math.max(0, rowOf(this.chosenId));
    const lastSeen = rowOf(StaffData.curStaffId);
    // Used up once found, so that later refreshes scroll to the chosen row again. While the member
    // is not among the rows the id is kept for another try.
    if (lastSeen >= 0) StaffData.curStaffId = 0;
    // The new rows are passed along because the list box still holds the old ones; with no rows
    // the candidate is undefined.
    this.choose(rows[chosen], rows);
    // The row above stays in view, so that nobody takes the chosen one for the first.
    this.later(() => this.candidates.scrollToItem(lastSeen >= 0 ? lastSeen : Math.max(0, chosen - 1)));
  }

  /**
   * Rows are compared by identity, so the candidate must come from `rows` itself. An undefined
   * candidate unchecks everyone but leaves chosenId as it was, so the member can be found again
   * when the list fills.
   */
  private choose(candidate: Candidate | undefined, rows = this.candidates.items): void {
    for (const row of rows) row.isCheck = row === candidate;
    this.candidates.items = rows;
    if (candidate) this.chosenId = candidate.staff_id;
    this.showFit(candidate);
  }

  /** Marks what the post asks for and the candidate lacks. */
  protected showFit(candidate: Candidate | undefined): void {
    // With nobody chosen nothing is marked. Otherwise a skill turns grey unless masters finds it
    // at the post's level: where level 3 is asked, a skill at level 2 is as grey as one not
    // learnt.
    const { post } = this;
    this.imgLevelMark.visible = !!candidate && candidate.level < post.level;
    this.imgStarMark.visible = !!candidate && candidate.stars < post.stars;
    this.needSkills.dataSource = post.skills.map((skill_id) => ({
      skill_id,
      level: post.skillLevel,
      isGray: !!candidate && !masters(candidate, skill_id),
    }));
  }

  /**
   * The filter is set to idle staff so that the newly freed member can be listed, and chosenId is
   * set before the refresh that looks for it.
   */
  private chooseExpelled({ staff_id }: { staff_id: number }): void {
    this.organizer.wish({ filter: { position: lumo.StaffPositionFilter.Idle } });
    this.chosenId = staff_id;
    this.onrefresh();
  }

  private appoint(): void {
    const { StaffData } = lumo;
    const { chosen, post } = this;
    if (lumo.SceneData.inBcMap) return this.appointInCompetition();
    // Looked up again by id, since the chosen row is a copy with its skills rearranged. A member
    // no longer on the roster is treated like no choice at all.
    const staff = chosen && StaffData.staff_list[chosen.staff_id];
    if (!chosen || !staff || StaffData.GetIdleStaffNum() === 0) return notify(lumo.StaffCommand.STAFF_HIRE);
    if (!IsCompetentForStaff(chosen, staff, post)) return;
    // A director's request goes out without closing the panel here; a department's closes it in
    // the callback of the request.
    if (post.director) {
      lumo.PublicData.StaffSetPositionReq(staff, post.position, post.building_id);
    } else {
      lumo.TaskGuide.stopGuide(true);
      StaffData.ReqStaffSetPosition(staff, post.position).for(this, () => closeWindow(this));
    }
  }

  /** Its staff cannot be trained, so nothing is asked of them. */
  private appointInCompetition(): void {
    const { chosen, post } = this;
    if (chosen) lumo.ActivityBcModule.GReqBcStaffSetPosition(chosen.staff_id, post.building_id, post.position);
    else if (lumo.ActivityBcData.getIdleStaff().length) lumo.MessageTip.AddMessageError2Tag(TEXT.chooseFirst);
  }

  // ── The hunt for a director ────────────────────────────────────────────────────────────────────────────────────

  /** The table's row of the post, if a headhunter takes it on. None works for a competition. */
  protected get huntRow(): Post['director'] {
    // Null means no hunt, and showHunt hides the price and button on it. The test for Closed reads
    // the row that came with the post, while price and odds come from the table's row of the same
    // PublicType and Director, if there is one.
    const { director } = this.post;
    if (!director || lumo.SceneData.inBcMap || director.HuntingOpen === HuntPayment.Closed) return null;
    const { PublicType, Director } = director;
    return GameConfig.selectOne('BuildingPublicDirector', { PublicType, Director }) ?? director;
  }

  private showHunt(): void {
    const row = this.huntRow;
    this.btnHunt.visible = this.huntPrice.visible = !!row;
    if (row) this.huntPrice.text = huntOffer(row) + rich('department.huntHelp');
  }

  private hunt(): void {
    // The assertion rests on showHunt, which hides this button whenever huntRow is null.
    const row = this.huntRow!;
    const { position, building_id } = this.post;
    // Gold is sent only when the hunt is paid in gold; for tickets it is 0, whatever HuntingCost
    // holds.
    const gold = row.HuntingOpen === HuntPayment.Gold ? row.HuntingCost : 0;
    lumo.PublicData.GReqBuildingPublicDirectorHunting(position, building_id, row, gold);
  }

  override getGuideNode(): DisplayObject | null {
    // Points at the first row until somebody is chosen, then at the button. An empty list has no
    // row, so the button serves there too.
    return (!this.chosen && this.candidates.list.rowAt(0)) || this.m_pJobBtn;
  }
}
