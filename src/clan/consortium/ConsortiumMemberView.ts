/*
 * Shows the members of the player's consortium, and a menu over a tapped row. The rows are drawn
 * at once from what ConsortiumModule holds, then the list is requested again; its answer comes
 * back as MEMBER_REFRESH, which draws them anew. ConsortiumData.IsElder decides who carries the
 * president's mark and what the player may do here.
 */
import { notify } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { aboutPlayer, toggleMenu } from '../../ui/menu/rowMenu.ts';
import { UIMenuType } from '../../ui/menu/UIMenuType.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { ConsortiumData } from './ConsortiumData.ts';
import { ConsortiumMemberItem, type ListedMember } from './ConsortiumMemberItem.ts';
import { ConsortiumModule } from './ConsortiumModule.ts';

const presides = (): boolean => ConsortiumData.IsElder(lumo.RoleData.RoleID);

/** The second tab: the members, their president first. */
export class ConsortiumMemberView extends BasePanel {
  declare box: ListBox<ListedMember>;
  /** The president's; for the others the list takes its room. */
  declare actions: Group;
  declare btnVerify: ComButton;

  consortium_member: ListedMember[] = [];

  constructor() {
    super();
    this.initApp('Consortium/ConsortiumMemberSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ConsortiumCommand } = lumo;
    this.box.rowClass = ConsortiumMemberItem;
    this.box.onItemTap((member, _place, row) => this.showMenu(member, row));
    this.tap(this.btnVerify, () => notify(ConsortiumCommand.VERIFY));
    // Listening starts before onrefresh() asks, so the answer finds its listener.
    this.hear(ConsortiumCommand.MEMBER_REFRESH, this.show);
    this.show();
    // Those that are known may be from before a donation.
    this.onrefresh();
  }

  override onrefresh(): void {
    ConsortiumModule.GReqConsortiumMember();
  }

  private show(): void {
    this.actions.visible = presides();
    const members = ConsortiumModule.GetConsortiumMember();
    // Null means that no list is held; the box then stays as it is, and merely the buttons have
    // been set.
    if (!members) return;
    // Copies take the flag, so the module's records stay untouched. The sort is stable: [a,
    // president, b] becomes [president, a, b], and the others keep the order of the answer.
    this.box.items = this.consortium_member = members
      .map((member) => ({ ...member, is_head: ConsortiumData.IsElder(member.rid) }))
      .sort((a, b) => Number(b.is_head) - Number(a.is_head));
  }

  private showMenu({ rid, level, nick }: ListedMember, row: DisplayObject): void {
    // The player's own row opens no menu.
    if (rid === lumo.RoleData.RoleID) return;
    const entries = aboutPlayer(rid, level);
    entries.push([UIMenuType.GiveGold, [rid, nick]]);
    // Asked at the moment of the tap, so a presidency that changed while the page was open counts.
    if (presides()) entries.push([UIMenuType.ExpelConsortium, [rid, nick]]);
    toggleMenu(row, entries, { x: row.width / 3 });
  }
}
