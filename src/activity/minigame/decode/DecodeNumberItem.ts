import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';

/** "-1" is the empty cell at either end of a wheel. */
export interface WheelCell {
  number: number | '-1';
  lock: boolean;
}

/** One figure on a wheel of the lock: green while it can be turned. */
export class DecodeNumberItem extends ListItemRenderer<WheelCell> {
  declare img_number: Image;

  protected override usualSkin(): AnySkin {
    return lumo.DecodeNumberItemSkin;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { number, lock } = this.data;
    this.img_number.source = number === '-1' ? '' : `DecodeGame_Number${lock ? 'Black' : 'Green'}_${number}_png`;
  }
}
