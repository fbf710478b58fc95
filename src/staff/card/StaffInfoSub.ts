/*
 * Fills the lower half of a card from `info` and carries out what its buttons offer. `onrefresh`
 * draws skills, post and cards, and hides Btn_Change and Btn_Leave where they have nothing to do.
 * A tap reads `info` at that moment, so it acts on whoever is set then. `replacementFor` decides
 * both whether Btn_Change shows and what it opens, so the two cannot disagree. The screens are
 * opened by notifications, some of which need shared data written first.
 */
import { notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { askToDismiss } from '../dismissal/dismissal.ts';
import { isSupervisor, kindOfPost, slotOfPost, StaffPost, StaffPostKind } from '../model/posts.ts';
import type { StaffModel, StaffSkillEntry } from '../model/StaffModel.ts';
import { StaffSeating } from '../model/StaffSeating.ts';
import { StaffUtil } from '../model/StaffUtil.ts';

const CARD_SIZE = 40;
/** A row of them shows, and what he has learned fills it from the left. */
const EMPTY_SOCKETS: StaffSkillEntry[] = Array.from({ length: 7 }, () => ({ skill_id: 0, level: 0 }));

/** The lower half of a card: skills, post and cards, and what can be done with him. */
export class StaffInfoSub extends BasePanel {
  declare Group_Skills: Group;
  declare m_pSkills: ListBox<StaffSkillEntry>;
  declare Lbl_NoSkills: Label;
  declare Group_Duty: Group;
  declare Lbl_Post: Label;
  declare Lbl_Workplace: Label;
  declare Group_Cards: Group;
  declare Btn_Change: ComButton;
  declare Btn_Leave: ComButton;
  declare Group_Actions: Group;
  declare Btn_Fire: ComButton;
  declare Btn_Train: ComButton;
  declare Btn_Skill: ComButton;

  /**
   * While this is null a refresh draws nothing and taps do nothing. Setting it redraws nothing by
   * itself: `onrefresh` has to follow.
   */
  info: StaffModel | null = null;

  constructor() {
    super();
    this.initApp('staff/staffInfo/StaffInfoSubSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const on = (button: ComButton, act: (staff: StaffModel) => unknown): void =>
      this.tap(button, () => this.info && act(this.info));
    // The post is looked up again at the tap; where it has no replacement screen, the `?.` call
    // does nothing.
    on(this.Btn_Change, (staff) => replacementFor(staff)?.(staff));
    on(this.Btn_Leave, leavePost);
    on(this.Btn_Fire, (staff) => askToDismiss([staff]));
    on(this.Btn_Train, (staff) => notify(lumo.StaffCommand.STAFF_TRAIN_BASE, { list: [staff] }));
    on(this.Btn_Skill, openSkills);
  }

  override onrefresh(): void {
    const staff = this.info;
    if (!staff) return;
    // Three skills take `slice(3)`, four sockets, so seven tiles show; with seven or more the
    // slice is empty and the skills stand alone. The spread makes a new array, so `staff.skill` is
    // not padded.
    this.m_pSkills.items = [...staff.skill, ...EMPTY_SOCKETS.slice(staff.skill.length)];
    this.m_pSkills.visible = staff.skill.length > 0;
    this.Lbl_NoSkills.visible = !staff.skill.length;
    this.Lbl_Post.text = lumo.StaffData.GetStaffTitle(staff.position);
    this.Lbl_Workplace.text = StaffUtil.workplaceOf(staff);
    this.Lbl_Workplace.visible = this.Lbl_Workplace.text !== '';
    this.Btn_Change.visible = replacementFor(staff) !== null;
    this.Btn_Leave.visible = staff.position !== StaffPost.IDLE;
    this.showCards(staff.card_list);
  }

  /** The competition's staff are only looked at, and have twenty skills. */
  showBcType(): void {
    this.currentState = 'Bc';
    this.Group_Duty.visible = this.Group_Actions.visible = false;
  }

  private showCards(cards: readonly number[]): void {
    // Without this a second refresh would add the same cards again.
    this.Group_Cards.removeChildren();
    for (const card of cards) {
      const source = lumo.IconHelper.getItemIcon(card);
      const picture = Object.assign(new Image(), { source, width: CARD_SIZE, height: CARD_SIZE, touchEnabled: true });
      // The table holds tenths: 25 is shown as 2.5. A card without an entry counts as 0.
      const bonus = (lumo.Config.Equipment[card]?.StaffScoreAddition ?? 0) / 10;
      lumo.TipsManager.registerTips(this.Group_Cards.addChild(picture), text('staff.cardBonus', bonus));
    }
  }
}

function openSkills(info: StaffModel): void {
  const { STAFF_SKILL_UP, STAFF_SKILL_LEARN } = lumo.StaffCommand;
  // With no skill there is nothing to raise, so the screen for learning opens instead.
  notify(info.skill.length ? STAFF_SKILL_UP : STAFF_SKILL_LEARN, { info, order_skill: 0 });
}

/**
 * A team member leaves after the player has agreed in a dialog; others leave at once.
 */
function leavePost(staff: StaffModel): void {
  const leave = (): unknown => StaffSeating.leavePost(staff.staff_id);
  if (!StaffUtil.isTeamMember(staff)) leave();
  else lumo.UpManager.dialog(rich('staff.leavesTeam', StaffUtil.nameOf(staff)), (agreed) => agreed && leave());
}

/** Opens the screen that fills his post with somebody else; null for posts that have none. */
function replacementFor({ position }: StaffModel): ((staff: StaffModel) => void) | null {
  // Returns the opener without running it, so that `onrefresh` can ask merely whether there is
  // one.
  if (kindOfPost(position) === StaffPostKind.Department) {
    return (staff) => notify(lumo.DepartmentCommand.DEPARTMENT_STAFF, staff);
  }
  if (kindOfPost(position) === StaffPostKind.Director) return replaceDirector;
  return isSupervisor(position) ? replaceSupervisor : null;
}

/**
 * Both lookups come before the first write: if building or post is not found, PublicData stays as
 * it was and no screen opens.
 */
function replaceDirector({ building_id, position }: StaffModel): void {
  const { PublicData } = lumo;
  const building = PublicData.GetShopData(building_id);
  const post =
    building && lumo.ConfigBuildingPublic.GetDirectorConfigWithType(building.building_type, slotOfPost(position));
  if (!building || !post) return;
  const { map_type, server_id, x, y } = building;
  // The notification below carries no data, so building and post must lie in PublicData before it
  // goes out.
  PublicData.SetShopBuildingId(lumo.GameData.rid, building_id, map_type, server_id, x, y);
  PublicData.tmp_data = post;
  notify(lumo.PublicCommand.PublicStaffPosition);
}

function replaceSupervisor({ building_id, position }: StaffModel): void {
  // Set before the notification, which itself carries just the position.
  lumo.ShopData.building_id = building_id;
  notify(lumo.ShopCommand.ShopCommissionPanel, position);
}
