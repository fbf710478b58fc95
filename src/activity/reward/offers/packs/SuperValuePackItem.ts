/*
 * Draws one prize of a super-value pack on a background chosen by stage.
 */
import type { Image } from '../../../../engine/kit/Image.ts';
import { PackItem } from './PackItem.ts';

const GRAND = 4;

export class SuperValuePackItem extends PackItem {
  declare m_imgBg: Image;

  constructor() {
    super('SuperValuePackItemSkin');
  }

  protected override dataChanged(): void {
    super.dataChanged();
    // An exact match: stage 4 is grand; other stages and empty rows are plain.
    const isGrand = this.data?.stage === GRAND;
    this.m_imgBg.source = isGrand ? 'FActivity_SuperValuePack_ItemBg2_png' : 'FActivity_SuperValuePack_ItemBg_png';
  }
}
