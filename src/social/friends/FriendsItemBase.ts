import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { TouchEvent } from '../../engine/events.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { aboutPlayer, toggleMenu } from '../../ui/menu/rowMenu.ts';
import type { MenuEntry } from '../../ui/menu/UIMenu.ts';

const LEVEL = 740620;
/** From the head to its menu. */
const BESIDE = 24;

/** Friends and rivals are told with the same facts under different names. */
type ListedRole = { rid: number; head_url: number; hanger_id: number; gm?: number | null } & (
  | { name: string | null; level: number; head_id: number }
  | { nick: string | null; company_level: number; head: number }
);

const factsOf = (role: ListedRole) =>
  'name' in role
    ? { name: role.name, level: role.level, head: role.head_id }
    : { name: role.nick, level: role.company_level, head: role.head };

export const nameLine = (name: string | null, level: number): string => `${name ?? ''} ${text(LEVEL, level)}`;

/** A player in one of the lists: head, name, and the role menu on a tap. */
export class FriendsItemBase<Role extends ListedRole = ListedRole> extends ListItemRenderer<Role> {
  declare roleHead: RoleHead;
  declare Name: Label;

  constructor(skin = 'FriendsItemSkin') {
    super();
    this.skinName = lumo.Utils.getAppSkin('SocialFriends', skin);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this, this.touchThis);
  }

  touchThis(event: TouchEvent): void {
    event.stopPropagation();
    if (!this.data) return;
    const { roleHead: head } = this;
    const edge = head.localToGlobal(head.width + BESIDE, 0);
    const { x } = this.globalToLocal(edge.x, edge.y);
    toggleMenu(this, this.menuOf(this.data), { x, withInvitation: true });
  }

  protected menuOf(role: Role): MenuEntry[] {
    return aboutPlayer(role.rid, factsOf(role).level);
  }

  /** A button of the row acts on its player, and opens no menu. */
  protected onButton(button: ComButton, act: (role: Role) => unknown): void {
    this.tap(button, (event) => {
      event.stopPropagation();
      if (this.data) act(this.data);
    });
  }

  protected override dataChanged(): void {
    const role = this.data;
    if (!role) return;
    const { name, level, head } = factsOf(role);
    if (role.gm) this.roleHead.setHeadwithHanger('FRoleHead_Admin_png');
    else this.roleHead.setHeadId(head, role.rid, role.head_url, role.hanger_id);
    this.Name.text = nameLine(name, level);
    this.fill(role);
  }

  /** What the row shows beside head and name. */
  protected fill(_role: Role): void {}
}
