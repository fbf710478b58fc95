import type { Image } from '../../engine/kit/Image.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { ActivityReItem } from './ActivityReItem.ts';

/** A reward on a poster: it can do without its plate, and carry its name. */
export class ActivityReItemUnCommon extends ActivityReItem {
  declare itemBg: Image;

  protected override usualSkin(): AnySkin {
    return lumo.ActivityReItemUnCommonSkin;
  }

  hideItemBg(): void {
    this.takeUsualSkin();
    this.itemBg.visible = false;
  }

  showLabelName(colour: number): void {
    this.takeUsualSkin();
    this.lbl_name.textColor = colour;
    this.lbl_name.visible = true;
  }
}
