/*
 * Draws one class of faces: its stars, its bonus, how many have been collected, and the faces
 * themselves with the missing ones dimmed. It is redrawn in full whenever its data changes.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Star } from '../../ui/controls/Star.ts';
import { colours } from '../../ui/skins/look.ts';

/**
 * `heads` and `collected` hold the same kind of icon number, so that one can be looked up in the
 * other.
 */
export interface StaffClass {
  star: number;
  heads: number[];
  collected: readonly number[];
}

const FACE_SIZE = 94;

/** The faces of one class, and what the whole set is worth. */
export class StaffCollectItem extends ListItemRenderer<StaffClass> {
  declare m_pStar: Star;
  declare Lbl_Addition: Label;
  declare Lbl_Count: Label;
  declare Group_Heads: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('staff', 'StaffCollectItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { star, heads, collected } = this.data;
    this.m_pStar.setStaffStar(star);
    // Kept in tenths, 15 being 1.5; a class without an entry shows 0.
    this.Lbl_Addition.text = text('staff.collect.addition', (Config.StaffCollection[star]?.Addition ?? 0) / 10);
    // Just the lengths are compared, so `collected` must hold no duplicates.
    this.Lbl_Addition.textColor = collected.length === heads.length ? colours.met : colours.soft;
    this.Lbl_Count.text = `${collected.length} / ${heads.length}`;
    // Rows are used again for other classes, so the old faces must go first.
    this.Group_Heads.removeChildren();
    for (const head of heads) {
      const isMissing = !collected.includes(head);
      const look = { source: lumo.IconHelper.getStaffHead(head, isMissing), alpha: isMissing ? 0.45 : 1 };
      this.Group_Heads.addChild(Object.assign(new Image(), look, { width: FACE_SIZE, height: FACE_SIZE }));
    }
  }
}
