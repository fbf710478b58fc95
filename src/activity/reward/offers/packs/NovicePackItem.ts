/*
 * Draws one prize of a pack on a background chosen by stage.
 */
import type { Image } from '../../../../engine/kit/Image.ts';
import { PackItem } from './PackItem.ts';

const LAST_PLAIN = 3;

export class NovicePackItem extends PackItem {
  declare m_imgBg: Image;

  constructor() {
    super('NovicePackItemSkin');
  }

  protected override dataChanged(): void {
    super.dataChanged();
    // A row without data counts as stage 0. Stages 0 to 3 are plain, 4 and up grand.
    const isGrand = (this.data?.stage ?? 0) > LAST_PLAIN;
    this.m_imgBg.source = isGrand ? 'FActivity_Gift_ItemBg4_png' : 'FActivity_Gift_ItemBg_png';
  }
}
