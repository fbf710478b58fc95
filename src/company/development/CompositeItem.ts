/*
 * Draws the card of one public building from its entry, greyed and with the level it opens at
 * while locked, otherwise with the progress of its pieces.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Row } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { YProgressBar } from '../../ui/bars/YProgressBar.ts';
import { colours } from '../../ui/skins/look.ts';

const OPENS_AT = 721203;

export interface CompositeEntry {
  type: number;
  config_info: Row<'BuildingPublic'>;
  /** The kinds of pieces of which the bag holds one, and how many kinds there are. */
  have_part_count: number;
  part_count: number;
  islock: boolean;
  isCheck: boolean;
}

/**
 * Compares kinds of pieces and leaves the lock out of account, so a locked building can count as
 * complete. With no kinds at all, 0 >= 0 is complete too.
 */
export const isComplete = (entry: CompositeEntry): boolean => entry.have_part_count >= entry.part_count;

/** A building's card in the strip above the bench. */
export class CompositeItem extends ListItemRenderer<CompositeEntry> {
  declare imgBg: Image;
  declare imgIcon: Image;
  declare imgLock: Image;
  declare lblName: Label;
  declare lblLock: Label;
  declare progress: YProgressBar;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('development', 'CompositeItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, config_info, have_part_count, part_count, islock, isCheck } = this.data;
    // The prefix goes before the whole picture name: a locked card that is checked uses
    // gray_FCommon_ListItemSelBg2_png.
    const grey = islock ? 'gray_' : '';
    this.imgBg.source = grey + (isCheck ? 'FCommon_ListItemSelBg2_png' : 'FCommon_ListItemBg_png');
    this.imgIcon.source = grey + lumo.IconHelper.getBuildingIcon(type);
    this.lblName.text = text(lumo.ConfigBuildingShop.GetPublicTypeLanguageID(type));
    this.lblName.textColor = islock ? colours.soft : colours.text;
    this.imgLock.visible = this.lblLock.visible = islock;
    this.lblLock.text = text(OPENS_AT, config_info.NeedResearchLevel);
    // The lock and the bar exclude each other. Both are filled on every change of data, so a card
    // that is used again shows nothing left from another building.
    this.progress.visible = !islock;
    this.progress.initView(have_part_count, part_count);
  }
}
