import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { resources } from '../../engine/resource/Resources.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { StaffHead, type StaffFace } from './StaffHead.ts';

/** A member on a card that is all portrait, before the light of his talent. */
export class StaffPortrait extends StaffHead {
  declare m_pBody: Image;
  declare m_pLook: Group;

  /** Begins to load what cards of them will show. */
  static prepare(staff: readonly StaffFace[], priority: number): void {
    const { IconHelper } = lumo;
    const pictures = staff.flatMap(({ head, savvy }) => [
      IconHelper.getStaffBodyIcon(head),
      IconHelper.getStaffEffSavvyBg(savvy),
    ]);
    for (const picture of pictures) resources.load(picture, () => {}, { priority });
  }

  protected override usualSkin(): AnySkin {
    return lumo.StaffPortraitSkin;
  }

  /** Where a tap on the card chooses him, only the glass on it opens his profile. */
  set chooses(chooses: boolean) {
    this.m_pLook.visible = chooses;
    this.m_pHeadBg.touchEnabled = !chooses;
  }

  protected override get opener(): DisplayObject {
    return this.m_pLook.visible ? this.m_pLook : this;
  }

  protected override showHead({ head }: StaffFace): void {
    this.m_pBody.source = lumo.IconHelper.getStaffBodyIcon(head);
  }

  override setHeadBg(savvy: number): void {
    this.m_pHeadBg.source = lumo.IconHelper.getStaffEffSavvyBg(savvy);
  }
}
