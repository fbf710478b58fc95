/*
 * Draws one place of a team, taken or free, and answers taps on it. setInfo stores the member,
 * sets the state and calls updateInfo or updateView; clickRole later reads the stored member to
 * choose between a search and a menu. Rights are read from CrossWarData at the time of each call,
 * so a new leader or a passed deadline shows in the drawing only after the next setInfo.
 */
import { notify } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { WarMember } from '../../../net/messages.ts';
import type { CCImage } from '../../../ui/controls/CCImage.ts';
import { toggleMenu } from '../../../ui/menu/rowMenu.ts';
import type { MenuEntry } from '../../../ui/menu/UIMenu.ts';
import { UIMenuType } from '../../../ui/menu/UIMenuType.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import { TeamStateType } from '../stages.ts';

/** The menu stands over the point that lies this far from the slot's size. */
const MENU_AT = { x: 187, y: 190 };

/** One place of a team. The daily team fight replaces `updateInfo`, `updateView` and `clickRole`. */
export class CrossWarIconItem<Member extends { rid: number } = WarMember> extends CComponent {
  declare Icon: Group;
  declare img_vacancy: Image;
  declare img_add: Image;
  declare img_role: CCImage;
  /** The leader's badge. */
  declare img_head: Image;
  declare label_name: Label;
  declare label_score: Label;

  data: Member | null = null;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('CrossWar', 'CrossWarTeamIconSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.Icon, this.clickRole, { spring: true });
    this.atEnd(() => (this.data = null));
  }

  setInfo(member: Member | null): void {
    this.data = member;
    this.currentState = member ? 'normal' : 'empty';
    // The slot's index in its parent picks one of five pictures: the seventh slot, index 6, gets
    // number 1. No parent counts as index 0, and a negative index is raised to 0, as its remainder
    // would stay negative.
    this.img_vacancy.source = `FCrossWar_Vacancy${Math.max(0, this.parent?.getChildIndex(this) ?? 0) % 5}_png`;
    if (member) this.updateInfo();
    else this.updateView();
  }

  /**
   * The cast holds only for WarMember, so a subclass with another Member must replace the methods
   * that read this.
   */
  private get member(): WarMember | null {
    return this.data as WarMember | null;
  }

  /** Draws a member. */
  updateInfo(): void {
    const { rid, nick, role_score, head, head_url } = this.member!;
    this.label_name.text = nick;
    this.label_score.text = lumo.Utils.ConvertNumberCommon(role_score);
    this.img_head.visible = rid === lumo.CrossWarData.getTeamLeaderId();
    lumo.IconHelper.loadRoleHeadImage(this.img_role, head, rid, head_url);
  }

  /** Draws a free place. */
  updateView(): void {
    const war = lumo.CrossWarData;
    // The deadline hides the sign for leaders and teamless players alike.
    this.img_add.visible = (war.isLeader() || war.getTeamState() === TeamStateType.NoTeam) && !war.isPastDeadline();
  }

  clickRole(): void {
    const [war, member] = [lumo.CrossWarData, this.member];
    if (!war.getTeamList().length) return;
    if (!member) {
      if (war.isLeader() && !war.isPastDeadline()) notify(lumo.CrossWarCommand.CROSSWAR_SEARCH);
      return;
    }
    const { rid, nick } = member;
    // The own place opens no menu.
    if (rid === lumo.RoleData.RoleID) return;
    // A plain member gets this entry alone; a leader gets ChangeLeader too, and FireMember until
    // isAfterApply holds.
    const entries: MenuEntry[] = [[UIMenuType.OtherRoleInfo, [rid]]];
    if (war.isLeader()) entries.push([UIMenuType.ChangeLeader, [rid, nick]]);
    if (war.isLeader() && !war.isAfterApply) entries.push([UIMenuType.FireMember, [rid]]);
    this.showMenu(entries);
  }

  protected showMenu(entries: readonly MenuEntry[]): void {
    // A slot 150 wide and 160 high gives x 37 and y 30; a larger slot gets smaller offsets.
    toggleMenu(this, entries, { x: MENU_AT.x - this.width, y: MENU_AT.y - this.height, above: true });
  }
}
