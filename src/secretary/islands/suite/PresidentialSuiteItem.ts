/*
 * Draws a secretary's head from her entry in the strip. Frame, portrait and lock follow
 * `isActive`, the mark of choice follows `isSelect`, and each is set on every change, so nothing
 * of an earlier entry remains.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import { lumo } from '../../../lumo.ts';
import type { SecretaryEntry } from './secretaries.ts';

/** A secretary's head in the strip. */
export class PresidentialSuiteItem extends ListItemRenderer<SecretaryEntry> {
  declare imgFrame: Image;
  declare imgHead: Image;
  declare imgState: Image;
  declare imgChosen: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('sceneOper/island', 'PresidentialSuiteItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, isActive, isSelect } = this.data;
    this.imgFrame.source = lumo.IconHelper.getStaffHeadBg(Number(isActive));
    // Type 2 gives SecretaryHead_2_png when active and SecretaryHead_2_Black_png when not.
    this.imgHead.source = `SecretaryHead_${type}${isActive ? '_png' : '_Black_png'}`;
    this.imgState.source = isActive ? 'img_unlock_png' : 'img_lock_png';
    this.imgChosen.visible = isSelect;
  }
}
