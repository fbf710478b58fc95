/*
 * Shows the VIP level, the progress to the next and the sales bonus of both, read from
 * `lumo.RoleData` and the VIP table. Nothing here listens for changes: the panel that holds it
 * calls `show` after each one, with `rising` when points were just gained.
 */
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { Meter } from '../../ui/pieces/Meter.tsx';

const CURRENT_ADDITION = 119607;
const RISE = 500;

/** The VIP level on its crest, the way to the next one, and what both add to the shops' sales. */
export class VipStanding extends CComponent {
  declare group_VipLv: Group;
  declare imgTens: Image;
  declare imgOnes: Image;
  declare lblLevel: Label;
  declare m_pProgress: Meter;
  declare lbl_CurAdd: Label;
  declare group_NextAdd: Group;
  declare lbl_NextAdd: Label;

  /**
   * No level matches -1, so a first rising bar starts from 0.
   */
  private shownLevel = -1;

  protected override usualSkin(): AnySkin {
    return lumo.VipStandingSkin;
  }

  /** With `rising` the bar runs up to its new value. */
  show(rising = false): void {
    const { VipLevel: level, VipProgress } = lumo.RoleData;
    const [now, next] = [Config.Vip[level], Config.Vip[level + 1]];
    // Level 12 shows the pictures 1 and 2 at 0.8 of the size to fit the crest; level 7 shows its 7
    // alone at full size.
    this.imgTens.visible = level >= 10;
    this.imgTens.source = `FMall_Num_${Math.floor(level / 10)}_png`;
    this.imgOnes.source = `FMall_Num_${level % 10}_png`;
    this.group_VipLv.scaleX = this.group_VipLv.scaleY = level >= 10 ? 0.8 : 1;
    this.lblLevel.text = `VIP${level}`;
    // The table counts in thousandths: 15 reads 1.5%.
    this.lbl_CurAdd.text = `${text(CURRENT_ADDITION)}${(now?.ShopSalesAddition ?? 0) / 10}%`;
    this.group_NextAdd.visible = next !== undefined;
    this.lbl_NextAdd.text = `${(next?.ShopSalesAddition ?? 0) / 10}%`;

    const bar = this.m_pProgress;
    // Without a next level the bar takes the current level's total for both figures and stands
    // full.
    const total = (next ?? now)?.Total ?? 0;
    const value = next ? VipProgress : total;
    // The old bar value means something just within the same level; after a rise the bar starts
    // again from 0.
    const from = level === this.shownLevel ? bar.value : 0;
    this.shownLevel = level;
    bar.labelFunction = (...figures) =>
      figures.map((figure) => lumo.NumberUtil.ConvertNumberWithoutUnit(figure)).join(' / ');
    // Duration 0 puts the bar at its starting point without a slide, and the one set after it
    // applies to the run up to `value`.
    bar.slideDuration = 0;
    bar.progress = [rising ? from : value, total];
    bar.slideDuration = RISE;
    bar.value = value;
  }
}
