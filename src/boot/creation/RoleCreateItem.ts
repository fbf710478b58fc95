import type { Image } from '../../engine/kit/Image.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

const PLACES = 6;

/** Adds the same to red, green and blue. */
const brighter = (by: number): readonly number[] => {
  const v = by / 255;
  return [1, 0, 0, 0, v, 0, 1, 0, 0, v, 0, 0, 1, 0, v, 0, 0, 0, 1, 0];
};
const DARK = brighter(-50);
const LIGHT = brighter(10);

/** One of the six people whom a player can be. */
export class RoleCreateItem extends CComponent {
  declare ImgIcon: Image;

  /** 1 to 6. */
  roleId = 0;
  private _pos = 0;

  protected override usualSkin(): AnySkin {
    return lumo.RoleCreateItemSkin;
  }

  /** Where on the carousel the person stands; 0 is in front. */
  get pos(): number {
    return this._pos;
  }

  set pos(pos: number) {
    this._pos = pos % PLACES;
  }

  onrefresh(): void {
    this.ImgIcon.source = lumo.IconHelper.getRoleBodyImg(this.roleId);
    this.ImgIcon.scaleX = this.ImgIcon.scaleY = 1;
  }

  set setDark(isDark: boolean) {
    this.ImgIcon.colourMatrix = isDark ? DARK : LIGHT;
  }
}
