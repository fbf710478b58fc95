import { NO_HEAD } from '../../anim/images/ImageQLoader.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import type { CCImage } from '../controls/CCImage.ts';
import { openMenu } from '../menu/rowMenu.ts';
import type { MenuEntry } from '../menu/UIMenu.ts';
import { CComponent } from '../panel/CComponent.ts';

/** What the server's records tell of a role's looks. */
export interface RoleLooks {
  head: number | null;
  rid?: number | null;
  head_url?: number | boolean | null;
  hanger_id?: number | null;
}

/** A role's head, with the frame that the role wears; it can open the menu of what can be done with the role. */
export class RoleHead extends CComponent {
  declare Icon: CCImage;
  declare Window: Image;
  declare RoleHeadBg: Image;

  protected override usualSkin(): AnySkin {
    return lumo.RoleHeadSkin;
  }

  set role(role: RoleLooks | null) {
    if (role) this.setHeadOrDefault(role.head || NO_HEAD, role.rid ?? 0, role.head_url ?? 0, role.hanger_id ?? 0);
  }

  setHead(picture: string): void {
    // A head that is still being fetched belongs to the role shown before.
    lumo.ImageQLoader.remove(this.Icon);
    this.Icon.source = picture;
  }

  setHeadwithHanger(picture: string, hanger = 0): void {
    this.setHead(picture);
    this.setWindow(hanger);
  }

  setHeadId(head: number, rid = 0, remote: number | boolean = 0, hanger = 0): void {
    lumo.IconHelper.loadRoleHeadImage(this.Icon, head, rid, remote);
    this.setWindow(hanger);
  }

  setHeadOrDefault(head: number, rid: number, remote: number | boolean, hanger = 0): void {
    if (head === NO_HEAD) this.setHeadwithHanger('FRoleHead_RoleHeadDefault_png', hanger);
    else this.setHeadId(head, rid, remote, hanger);
  }

  looksLike({ Icon, Window, RoleHeadBg }: RoleHead): void {
    this.setHead(Icon.source as string);
    this.Icon.horizontalCenter = Icon.horizontalCenter;
    this.Window.source = Window.source;
    this.RoleHeadBg.source = RoleHeadBg.source;
  }

  changeHeadBg(picture: string): void {
    this.RoleHeadBg.source = picture;
  }

  setWindow(hanger: number | null | undefined): void {
    this.Window.source = hanger ? `FRoleHanger_RF_${hanger}_png` : '';
    this.RoleHeadBg.source = hanger ? `FRoleHanger_RB_${hanger}_png` : 'FCommon_HeadBg_png';
    this.Icon.horizontalCenter = hanger ? 6 : 0;
  }

  showMenu(entries: readonly MenuEntry[], withInvitation = true): void {
    openMenu(this, entries, { x: this.width, withInvitation });
  }

  /** A head inside a row that is used again still has its look when it returns. */
  protected override cleanUp(): void {
    super.cleanUp(false);
  }
}
