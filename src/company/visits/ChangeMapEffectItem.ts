/*
 * Shows one map effect as a list row: its picture, its name with a coloured note, where it comes
 * from, and a check mark. The row keeps no state of its own; dataChanged draws it anew from the
 * item and from the effect now in use in lumo.RoleData.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';

export interface MapEffect {
  id: number;
  isOwned: boolean;
  isMarked: boolean;
}

/**
 * The last two are bases to which the effect's id is added: id 2 reads 731432 for its source and
 * 731462 for its name. From id 30 on, the sources would run into the names.
 */
const TEXT = { inUse: 731422, notOwned: 731423, source: 731427, sources: 731430, names: 731460 };

export class ChangeMapEffectItem extends ListItemRenderer<MapEffect> {
  declare imgMark: Image;
  declare imgIcon: Image;
  declare lblName: Rich;
  declare lblSource: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('role', 'VipVisitor/ChangeMapEffectItem');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { Utils, UIColorTypeStr: colour } = lumo;
    const { id, isOwned, isMarked } = this.data;
    // In use is judged by lumo.RoleData and not by the mark, so a row can be marked without being
    // in use. When both notes would apply, this one wins.
    const inUse = id === lumo.RoleData.special_effects ? Utils.getColorStr(text(TEXT.inUse), colour.Green) : '';
    const notOwned = isOwned ? '' : Utils.getColorStr(text(TEXT.notOwned), colour.Red);
    this.imgMark.source = isMarked ? 'FCommon_CheckOn_png' : 'FCommon_CheckOff_png';
    this.imgIcon.source = `FActivity_CloudEffIcon_${id}_png`;
    this.lblName.text = text(TEXT.names + id) + (inUse || notOwned);
    this.lblSource.text = text(TEXT.source) + text(TEXT.sources + id);
  }
}
