import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';

/** Car ids begin anew after so many kinds. */
const KINDS = 50;
const NAMES = 119500;

/** A parking place on a role's card, with its car or without one. */
export class RoleCardCarItem extends ListItemRenderer<{ car_id?: number }> {
  declare carBg: Image;
  declare carImg: Image;
  declare labelBg: Image;
  declare label: Label;
  declare parkBg: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('role', 'RoleCardCarItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { car_id } = this.data;
    // There is a car of number 0.
    const hasCar = typeof car_id === 'number';
    for (const part of [this.carBg, this.carImg, this.labelBg, this.label]) part.visible = hasCar;
    this.parkBg.visible = !hasCar;
    if (!hasCar) return;
    this.carImg.source = lumo.IconHelper.getCarIcon(car_id);
    this.label.text = lumo.Language.getLanguageNum(NAMES + (car_id % KINDS));
  }
}
